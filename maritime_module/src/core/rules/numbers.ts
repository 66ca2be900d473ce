export { metresBetween as getDistanceBetween2Coordinate } from '@common/utils/distance';

type Amount = number | string;

export const isNumber = (value: unknown) => /^\d+$/.test(String(value));
export const positiveValue = (value: unknown) => /^\d+(\.\d{1,2})?$/.test(String(value));

/** What stands from the first point on stays as it is. */
const groupDigits = (value: Amount, separator: string) =>
  String(value).replace(/^[^.]*/, (whole) => whole.replace(/\B(?=(\d{3})+(?!\d))/g, separator));

export const formatMetricsWithCommas = (value: Amount = '0') => groupDigits(value, ',');
export const formatMetricsWithCommasDecimal = (value: Amount = '') => groupDigits(value, ',');
export const formatPriceWithCommas = (value: Amount = '0') => groupDigits(value, '.');
export const formatPrice = (value: Amount) => formatMetricsWithCommas(value);

export const roundDecimalToMatch = (value: number, decimals = 2) =>
  Number.isInteger(value) ? String(value) : value.toFixed(decimals);

/** A typed amount, as long as it is or may become a positive number. No value refuses the key. */
export const nonZeroNumberWithText = (text: string, hasDecimals?: boolean) => {
  if (hasDecimals && text.endsWith('.')) return text.endsWith('..') ? undefined : text;
  if (Number(text) < 0) return undefined;
  return Number(text) > 0 ? text : '';
};

export const roundTextToNumberTwoDigit = (text?: string | null) =>
  Number(text) ? String(Math.round(Number((Number(text) * 100).toPrecision(15))) / 100) : 0;

export const getTwoDigitNumber = (number: number) => (number < 10 ? `0${number}` : String(number));
