/*
 * Pins how amounts, distances, fees and phone numbers are written for each market, and what comes
 * back when the input cannot be read. The fallbacks differ between helpers: the input itself, an
 * empty text or undefined.
 */
import { countryDialCode } from '@common/utils/countries';
import * as formats from './formats';

const record = (wanted: string) => countryDialCode.find(({ code }) => code === wanted)!;

// Amounts are rounded to whole ones, so 999.5 becomes 1,000, and text that is no number counts as
// 0. A market's sign appears only in rows whose third argument is false.
test.each<[Parameters<typeof formats.formatPriceByCountryV2>, string]>([
  [[], '0'],
  [[1234.5, 'id', false], 'Rp 1.235'],
  [[999.5, 'ph', false], '₱ 1,000'],
  [[-1234, 'th'], '-1,234'],
  [['abc', 'vn', false], '₫ 0'],
  // Only the module's own lower-case codes are markets.
  [[1234, 'ID', false], ' 1,234'],
])('the price of %j', (input, text) => {
  expect(formats.formatPriceByCountryV2(...input)).toBe(text);
});

test('distances and fees take the separators of their market', () => {
  expect(
    ['th', 'TH', 'id', 'vn', 'ph'].map((c) => formats.formatDistanceNumber(c, 1234.56)),
  ).toEqual(['1,234.6', '1,234.6', '1.234,6', '1.234,6', '1,234.6']);
  // An unknown market has no locale, so the value is returned untouched, still as text.
  expect(formats.formatDistanceNumber('xx', '12.34')).toBe('12.34');
  expect(formats.formatDistance(undefined, 12)).toBe('');
  // The market is known here but the distance is not, which gives undefined rather than an empty
  // text.
  expect(formats.formatDistance('id', undefined)).toBeUndefined();
  // Symbols outside the table, and a missing one, take the Indonesian form.
  expect(
    ['Rp', undefined, 'Đ', '฿'].map((c) => formats.formatFeeWithoutSymbolCurrency(1234.5, c)),
  ).toEqual(['1.235', '1.235', '1.235', '1,235']);
});

test('a phone is taken apart, or left as it is', () => {
  expect(formats.getPhoneNumber('+66812345678')).toEqual({ dialCode: '66', phone: '812345678' });
  // A national number cannot be read without a region; the next line gives one, and the leading
  // zero goes.
  expect(formats.getPhoneNumber('0812345678')).toEqual({ dialCode: '', phone: '0812345678' });
  expect(formats.getNationalNumber('0812345678', 'th')).toBe('812345678');
  expect(formats.getPhoneWithoutDialCode('+66812345678')).toBe('812345678');
  expect(formats.getCodeFromDialCode(62)).toBe('ID');
  expect(formats.getCodeFromDialCode(0)).toBe('');
});

test("the number's own calling code comes before the market's", () => {
  expect(formats.getDialCodeFromPhone('+66812345678', 'id')).toBe('66');
  expect(formats.getDialCodeFromPhone('09171234567', 'PH')).toBe('63');
  expect(formats.getDialCodeFromPhone('0812345678')).toBe('62');

  expect(formats.getPhoneNumberV2(record('ID'), '0812-3456-7890')).toBe('+6281234567890');
  expect(formats.getPhoneNumberV2(record('ID'), '+66 81 234 5678')).toBe('+66812345678');
  // Text that cannot be parsed gives an empty number.
  expect(formats.getPhoneNumberV2(record('ID'), 'none')).toBe('');
});
