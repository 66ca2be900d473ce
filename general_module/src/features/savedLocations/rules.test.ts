import '@app/texts';
import { getCountries, getExampleNumber } from 'libphonenumber-js/max';
import examples from 'libphonenumber-js/mobile/examples';
import { getAddressWarning, levelsOf } from './form/addressWarning';
import { findCountry, findFaults, startDraft, withHandOver } from './form/formRecord';
import { getPhoneNumber } from './form/validation';
import { getLocationByAlphabet } from './list/sections';
import { positionOf } from './records';

describe('sections', () => {
  const filled = (names: (string | null)[], language: string) =>
    getLocationByAlphabet(
      names.map((location_name) => ({ location_name })),
      undefined,
      language,
    ).flatMap(({ title, data }) =>
      data.length ? [[title, data.map((one) => one.location_name)]] : [],
    );

  test('Latin: letters are sorted, the rest stays as it was loaded', () => {
    expect(filled(['Émile', 'Avenue', '7 Seas', 'atelier', 'ร้าน', null], 'en')).toEqual([
      ['A', ['atelier', 'Avenue']],
      ['#', ['Émile', '7 Seas', 'ร้าน', null]],
    ]);
  });

  test('Thai: what begins with another Thai sign comes first under "#"', () => {
    expect(filled(['apple', 'โกดัง', 'Zoo', 'ฤดู', 'ร้าน', 'เรือ'], 'th')).toEqual([
      ['ร', ['ร้าน']],
      ['#', ['โกดัง', 'ฤดู', 'เรือ', 'Zoo', 'apple']],
    ]);
  });

  test('every letter has one, with the locations of one account', () => {
    const all = [0, null, '', 7, '7', 8].map((company_id, id) => ({ id, company_id }));
    const ids = (companyId?: number) =>
      getLocationByAlphabet(all, companyId).flatMap(({ data }) => data.map(({ id }) => id));
    expect([ids(), ids(7)]).toEqual([
      [0, 1, 2],
      [3, 4],
    ]);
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
    expect(getAddressWarning([{ types: ['political', 'country'] }], levels)).toBe(
      lacking && `Please use a more specific address that includes ${lacking}.`,
    );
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
  const countryCodeObj = findCountry('id', 'vi') ?? { code: '', dial_code: '', name: '' };
  const record = { location_name: 'Shop', address: 'Street', name: 'Rina', phone: '81234567890' };
  expect(findFaults({ ...record, countryCodeObj, ...fields })).toEqual(faults);
});

test('a stored number of any country can be saved unchanged, as that country’s', () => {
  const saved = getCountries().flatMap((country) => {
    const phone = getExampleNumber(country, examples)?.number ?? '';
    const { record } = startDraft({ phone }, 'en');
    const { countryCodeObj } = record;
    if (!phone || !countryCodeObj) return `${country} has no country`;
    const isValid = !findFaults({ ...record, countryCodeObj }).includes('phone');
    return isValid && getPhoneNumber(record.phone, countryCodeObj) === phone ? [] : country;
  });
  expect(saved).toEqual([]);
  const codeOf = (phone: string) => startDraft({ phone }, 'en').record.countryCodeObj?.code;
  expect(['+4740612345', '+447400123456', '+12015550123'].map(codeOf)).toEqual(['NO', 'GB', 'US']);
});

test('the same address with another pin moves the position, and nothing that was typed', () => {
  const picked = { address: 'Street', name: 'Rina', location: { latitude: 1, longitude: 2 } };
  const first = withHandOver(startDraft(undefined, 'en'), picked, 'en');
  const typed = { ...first, record: { ...first.record, name: 'Dewi' } };
  const moved = withHandOver(typed, { ...picked, location: { latitude: 3, longitude: 4 } }, 'en');
  expect(moved.record).toMatchObject({ name: 'Dewi', latitude: 3, longitude: 4 });
  expect(withHandOver(typed, { name: 'Nobody' }, 'en')).toBe(typed);
});

test.each([
  ['66', 'TH'],
  ['+65', 'SG'],
  ['62', 'ID'],
  ['', 'ID'],
])('a number with the dial code "%s" at a stop in Indonesia is one of %s', (dialCode, code) => {
  const stop = {
    address: 'Street',
    countryCode: 'ID',
    phone: { phoneNumber: '812345678', dialCode },
  };
  expect(withHandOver(startDraft(undefined, 'en'), stop, 'en').record.countryCodeObj?.code).toBe(
    code,
  );
});

test.each([
  ['a number keeps its own country', '+66812345678', undefined, '812345678', 'TH'],
  ['an empty field takes that of the address', undefined, undefined, undefined, 'ID'],
  ['another number brings it along', '+66812345678', '215550100', '215550100', 'ID'],
])('with an address in Indonesia, %s', (_, stored, brought, phone, code) => {
  const address = { address: 'Street', countryCode: 'id', phone: { phoneNumber: brought } };
  const { record } = withHandOver(startDraft({ phone: stored }, 'en'), address, 'en');
  expect([record.phone, record.countryCodeObj?.code]).toEqual([phone, code]);
});

test.each([
  ['-6,2', 180, { latitude: -6.2, longitude: 180 }],
  [90.1, 0, undefined],
  [1, null, undefined],
  ['', 1, undefined],
])('the position %j, %j', (latitude, longitude, position) => {
  expect(positionOf({ latitude, longitude })).toEqual(position);
});
