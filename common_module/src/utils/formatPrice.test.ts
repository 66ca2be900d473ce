import { formatPriceByCountryV2 } from './formatPrice';

test.each<[number | string | undefined, string | undefined, boolean, string]>([
  [2500, 'ID', false, 'Rp 2.500'],
  [1500, undefined, false, '₱ 1,500'],
  [1_234_567, 'sg', false, ' 1,234,567'],
  [999, 'th', true, '999'],
  [1234.5, 'id', true, '1.235'],
  [-2.5, 'th', true, '-3'],
  [-0.4, 'th', true, '0'],
  ['1.500', 'id', true, '2'],
  ['1,000', 'th', true, '0'],
  [undefined, 'vn', false, '₫ 0'],
])('%j in %j', (amount, country, hideCurrency, price) => {
  expect(formatPriceByCountryV2(amount, country, hideCurrency)).toBe(price);
});
