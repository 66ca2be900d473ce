/*
 * Pins down how amounts are written and read back per country, and what a price field shows while
 * its customer types. The tables cover whole amounts, amounts with decimals, and single keystrokes
 * given as the text before and after.
 */
import {
  convertToRawPriceByCountry,
  formatPriceByCountryV2,
  formatPriceByCountryV3,
  handlePriceTextInput,
  onChangePriceText,
} from './formatPrice';

// Text goes through Number and not through the country's notation: "1.500" is 1.5 and rounds to 2,
// and "1,000" is NaN and counts as 0. A country without a sign still gets the space in front.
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

// 1.005 * 100 is 100.49999999999999 in floating point; cutting it to 15 digits first gives 100.5,
// which rounds to 101 cents.
test.each<[number, string | undefined, string]>([
  [1_234_567.5, 'ID', '1.234.567,5'],
  [1234.567, 'th', '1,234.57'],
  [1.005, 'ph', '1.01'],
  [0, 'vn', '0'],
  [5, undefined, ''],
])('%j with its decimals in %j', (amount, country, price) => {
  expect(formatPriceByCountryV3(amount, country)).toBe(price);
});

test('a dot groups in one market and divides in another', () => {
  expect(convertToRawPriceByCountry('12.500', 'th')).toBe(12.5);
  expect(convertToRawPriceByCountry('12.500,5', 'id')).toBe(12_500.5);
});

test.each([
  ['1234', '1.234'],
  ['12,', '12'],
  ['0', undefined],
])('%j typed as a whole amount', (text, shown) => {
  expect(handlePriceTextInput(text, 'id')).toBe(shown);
});

// Deleting the 4 of "1,234" leaves "1,23", whose comma only groups in "th", so it is read as 123.
test.each([
  ['id', '123', '1234', '1.234'],
  ['id', '12', '12.', '12'],
  ['id', '12', '12,', '12,'],
  ['id', '12,5', '12,5,', '12,5'],
  ['id', '12,50', '12,501', '12,50'],
  ['th', '12', '12,', '12.'],
  ['th', '1,234', '1,23', '123'],
  ['th', '', 'abc', ''],
])('in %s, %j typed into %j reads %j', (country, before, text, shown) => {
  expect(onChangePriceText(text, before, country)).toBe(shown);
});
