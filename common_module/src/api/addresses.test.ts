/*
 * Checks that a value can't alter the path it is put into, and that addresses are told apart as
 * the service's own, web or https ones. The own addresses are built from the configured roots.
 */
import { env } from '@common/env';
import { isHttpsAddress, isOwnAddress, isWebAddress, segment } from './addresses';

test('a value stays one segment of the path', () => {
  // The '%' is encoded too, so '%2e%2e' becomes '%252e%252e' and decoding it once doesn't give
  // '..'.
  expect([7, '../me', '7?all=1#', '%2e%2e'].map(segment)).toEqual([
    '7',
    '..%2Fme',
    '7%3Fall%3D1%23',
    '%252e%252e',
  ]);
  // `encodeURIComponent` leaves dots as they are, so these two can only be refused.
  expect(() => segment('.')).toThrow();
  expect(() => segment('..')).toThrow();
});

test.each([
  [env.CORE_API, true],
  [`${env.CATALOG_V1}/areas?from=a`, true],
  [`${env.maritime.PRICING_API}/x`, true],
  [`${env.AUTH_SERVICE}?a=1`, true],
  [`${env.CORE_API}.evil.example/x`, false],
  [`${env.CORE_API}@evil.example/x`, false],
  [`https://evil.example/?${env.CORE_API}/`, false],
  [`${env.GOOGLE_API}/geocode`, false],
  [env.maritime.MAPBOX, false],
  [`${env.OPENPANEL_API}/track`, false],
  // Roots that an environment lacks are empty.
  ['https://bank.example/', false],
  [undefined, false],
])('%s is the service’s own: %s', (address, isOwn) => {
  expect(isOwnAddress(address)).toBe(isOwn);
});

test.each([
  ['HTTPS://a.example', true, true],
  ['http://a.example', true, false],
  ['javascript:alert("https://a")', false, false],
  ['file:///data/token', false, false],
  ['//a.example', false, false],
  [null, false, false],
])('%s is of the web: %s, and secure: %s', (address, isWeb, isHttps) => {
  expect([isWebAddress(address), isHttpsAddress(address)]).toEqual([isWeb, isHttps]);
});
