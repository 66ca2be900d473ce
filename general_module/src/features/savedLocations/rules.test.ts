/*
 * Checks the rules of the feature as plain functions, without a screen or a store. The cases
 * follow a location from the list's sections through the form's address and phone checks to the
 * reading of its position. Most are tables in which one row is one input with its expected result.
 */
import '@app/texts';
import { getDialCodeInfo } from '@common/ui/countryList';
import { getAddressWarning, levelsOf } from './form/addressWarning';
import { findFaults, withHandOver } from './form/formRecord';
import { getPhoneNumber, splitPhone } from './form/validation';
import { getLocationByAlphabet } from './list/sections';
import { positionOf } from './records';

/**
 * The fallback country for the phone cases below.
 */
const market = getDialCodeInfo('id', 'vi');

describe('sections', () => {
  // Empty sections are left out, so that the expectations name only the letters that hold
  // something.
  const filled = (names: (string | null)[], language: string) =>
    getLocationByAlphabet(
      names.map((location_name) => ({ location_name })),
      undefined,
      language,
    ).flatMap(({ title, data }) =>
      data.length ? [[title, data.map((one) => one.location_name)]] : [],
    );

  test('Latin: letters are sorted, the rest stays as it was loaded', () => {
    // "É" is not one of the 26 letters, and a missing name has no first letter, so both go to "#"
    // in the order given. The collator puts "atelier" before "Avenue" because t comes before v,
    // whatever the case.
    expect(filled(['Émile', 'Avenue', '7 Seas', 'atelier', 'ร้าน', null], 'en')).toEqual([
      ['A', ['atelier', 'Avenue']],
      ['#', ['Émile', '7 Seas', 'ร้าน', null]],
    ]);
  });

  test('Thai: what begins with another Thai sign comes first under "#"', () => {
    // Two of these names begin with a vowel sign written before its consonant, and "ฤ" isn't in
    // the alphabet either. "Zoo" precedes "apple" because capitals have the lower code units.
    expect(filled(['apple', 'โกดัง', 'Zoo', 'ฤดู', 'ร้าน', 'เรือ'], 'th')).toEqual([
      ['ร', ['ร้าน']],
      ['#', ['โกดัง', 'ฤดู', 'เรือ', 'Zoo', 'apple']],
    ]);
  });

  test('every letter has one, with the locations of one account', () => {
    // Each id is the position in this array, so 0 to 2 are the personal ones and 3 and 4 those of
    // company 7.
    const all = [0, null, '', 7, '7', 8].map((company_id, id) => ({ id, company_id }));
    const ids = (companyId?: number) =>
      getLocationByAlphabet(all, companyId).flatMap(({ data }) => data.map(({ id }) => id));
    expect([ids(), ids(7)]).toEqual([
      [0, 1, 2],
      [3, 4],
    ]);
    // No location belongs to account 9, yet the list isn't empty: 44 Thai letters and "#" make 45
    // sections.
    expect(getLocationByAlphabet(all, 9, 'th')).toHaveLength(45);
    expect(getLocationByAlphabet([])).toEqual([]);
  });
});

test.each<[string[][], string]>([
  [[[], [' country'], ['route']], ''],
  [[['route'], ['postal_code'], ['country', 'subpremise']], 'floor number'],
  [
    [['subpremise'], ['route', 'street_number', 'route', 'postal_code'], []],
    'street name, street number and postal code',
  ],
  [[], ''],
])(
  'an address with only a country, under the levels %j, lacks "%s"',
  ([first, second, third], lacking) => {
    const levels = levelsOf({
      components_specific_address: first,
      components_validation_1: second,
      components_validation_2: third,
    });
    // With nothing lacking the expression is '' itself, which means no warning.
    expect(getAddressWarning([{ types: ['political', 'country'] }], levels)).toBe(
      lacking && `Please use a more specific address that includes ${lacking}.`,
    );
    // Without address components there is nothing to judge, so no level can bring up a warning.
    expect(getAddressWarning([], levels)).toBe('');
  },
);

test.each([
  [{ title: 'x'.repeat(254), email: 'a+b@c-d.co.id' }, []],
  [{ title: 'x'.repeat(255) }, ['title']],
  [{ email: 'a@b' }, ['email']],
  [{ email: 'a b@c.id' }, ['email']],
  [{ phone: '812', name: null }, ['name', 'phone']],
  [{ phone: '+6591234567' }, ['phone']],
])('the faults of a form with %j', (fields, faults) => {
  // This record has no fault of its own, so each fault comes from the fields laid over it. A title
  // of 254 characters passes and one of 255 doesn't.
  const record = { location_name: 'Shop', address: 'Street', name: 'Rina', phone: '81234567890' };
  expect(findFaults({ ...record, countryCodeObj: market, ...fields })).toEqual(faults);
});

test.each([
  ['+6281234567890', 'ID'],
  ['+447400123456', 'GB'],
  ['+4740612345', 'NO'],
  ['+12015550123', 'US'],
  ['+12423591234', 'BS'],
  // The country table lacks it.
  ['+59995181234', ''],
])('the stored number %s is one of "%s", and can be saved unchanged', (stored, code) => {
  const { phone, countryCodeObj } = splitPhone(stored, 'en', market);
  expect(countryCodeObj.code).toBe(code);
  expect(findFaults({ phone, countryCodeObj })).not.toContain('phone');
  // Splitting and joining have to cancel out, even for the number whose country is unknown and
  // whose code is ''.
  expect(getPhoneNumber(phone, countryCodeObj)).toBe(stored);
});

test('another address moves the position, and nothing that was typed', () => {
  const typed = { name: 'Dewi', phone: '812345678', countryCodeObj: getDialCodeInfo('TH', 'en') };
  const location = { latitude: 3, longitude: 4 };
  // The hand-over says "ID", but the phone's country was already chosen as "TH" and has to stay.
  const moved = withHandOver(typed, { address: 'Street', location, countryCode: 'ID' }, 'en');
  expect(moved).toMatchObject({ ...typed, ...location });
  // Without an address the very same object comes back, not a copy.
  expect(withHandOver(typed, { name: 'Nobody' }, 'en')).toBe(typed);
});

test.each([
  ['812345678', '66', 'TH'],
  ['812345678', '+65', 'SG'],
  ['812345678', '62', 'ID'],
  ['812345678', '', 'ID'],
  ['+66812345678', '', 'TH'],
  ['', '', 'ID'],
])('the number %s with the dial code "%s" at a stop in Indonesia is one of %s', (...given) => {
  const [phoneNumber, dialCode, code] = given;
  const stop = { address: 'Street', countryCode: 'id', phone: { phoneNumber, dialCode } };
  // The form starts with "PH", which no case expects, so the resulting country must come from the
  // number, the dial code or the stop.
  const { phone, countryCodeObj } = withHandOver(
    { countryCodeObj: getDialCodeInfo('PH', 'en') },
    stop,
    'en',
  );
  expect([phone, countryCodeObj.code]).toEqual([phoneNumber && '812345678', code]);
});

test.each([
  ['-6,2', 180, { latitude: -6.2, longitude: 180 }],
  [90.1, 0, undefined],
  [1, null, undefined],
  ['', 1, undefined],
])('the position %j, %j', (latitude, longitude, position) => {
  // A decimal comma is read as a point and 180 is still a longitude, while 90.1 is beyond the
  // highest latitude. One bad half discards the whole position.
  expect(positionOf({ latitude, longitude })).toEqual(position);
});
