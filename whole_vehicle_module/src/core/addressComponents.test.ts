/*
 * Runs the address rules on made-up places and settings: which parts are lacking, how the customer
 * is asked for them, which typed text is a coordinate and when two points are one place. Only the
 * test of the wording opens the sandbox, being the one that compares translated texts.
 */
import { openSandbox } from '@sandbox/testing';
import {
  getLazyAddressComponentError,
  getMissingAddressComponentList,
  getValidCoordinate,
  isTheSameLocation,
} from './addressComponents';

/**
 * Each given type comes first in its component, the only position the check reads. So
 * place('locality') still lacks 'political', although it is listed second.
 */
const place = (...firstTypes: string[]) => ({
  addressComponents: firstTypes.map((type) => ({
    long_name: type,
    short_name: type,
    types: [type, 'political'],
  })),
});
const tiers = (...lists: string[][]) => {
  const [components_specific_address, components_validation_1, components_validation_2] = lists;
  return { components_specific_address, components_validation_1, components_validation_2 };
};

// A tier with nothing missing wins, otherwise the last non-empty tier answers: the third row gives
// postal_code, not street_number. Without any tier the result is undefined, not an empty list.
test.each([
  [place(), tiers(), undefined],
  [place('route'), tiers(['street_number', 'route'], ['route']), []],
  [place(), tiers(['street_number'], ['postal_code'], []), ['postal_code']],
  [place('locality'), tiers(['political']), ['political']],
  [place(), tiers(['route', 'route']), ['route']],
])('what the address %j lacks under %j', (location, settings, missing) => {
  expect(getMissingAddressComponentList(location, settings)).toEqual(missing);
});

test('the customer is asked for the missing parts that have a name', () => {
  openSandbox();
  const ask = (types: string[], isSkipped?: boolean) =>
    getLazyAddressComponentError(place('country'), tiers(types), isSkipped);
  const lead = 'Please use a more specific address that includes';
  expect(ask(['country'])).toBe('');
  expect(ask(['postal_code'])).toBe(`${lead} postal code`);
  // plus_code has no name in the texts, so it is dropped before the list is joined.
  expect(ask(['plus_code', 'street_number', 'route', 'postal_code'])).toBe(
    `${lead} street number, street name and postal code`,
  );
  expect(ask(['locality'])).toBe('Please use a more specific address');
  expect(ask(['route'], true)).toBe('');
});

test.each([
  ['10.5, 106.7', '10.5,106.7'],
  ['10.5 106.7', '10.5,106.7'],
  ['  -6.2,106.8  ', '-6.2,106.8'],
  ['+90,-180.000', '+90,-180.000'],
  ['90.5,10', undefined],
  ['10,180.5', undefined],
  ['10,20,30', undefined],
  ['07,10', undefined],
  ['10', undefined],
  ['  ', undefined],
])('"%s" is searched as %s', (typed, coordinate) => {
  expect(getValidCoordinate(typed)).toBe(coordinate);
});

test('two points less than three metres apart are one place', () => {
  // A degree of latitude is about 111,195 metres, so points on one meridian lie the given metres
  // apart.
  const at = (metres: number) => ({ latitude: metres / 111_195, longitude: 106.8 });
  expect(isTheSameLocation(at(0), at(2))).toBe(true);
  expect(isTheSameLocation(at(0), at(3.1))).toBe(false);
});
