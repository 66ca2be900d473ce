/** The amount as a whole number with its thousands set apart. What is no number counts as 0. */
export const groupThousands = (amount: number | string | null | undefined, separator: string) => {
  const value = Number(amount);
  const rounded = Number.isFinite(value) ? Math.round(Math.abs(value)) : 0;
  const digits = BigInt(rounded)
    .toString()
    .replace(/\B(?=(\d{3})+$)/g, separator);
  return value < 0 && rounded > 0 ? `-${digits}` : digits;
};

const CURRENCY_SIGNS = new Map<unknown, string>([
  ['id', 'Rp'],
  ['th', '฿'],
  ['ph', '₱'],
  ['vn', '₫'],
]);

/** The currency's sign, for lower-case country codes only. */
export const getUnitPrice = (country?: string | null) => CURRENCY_SIGNS.get(country) ?? '';

/** Knows lower-case countries only: "ID" is no market, and its amounts have commas and no sign. */
export const formatPriceByMarket = (
  amount: number | string | null = 0,
  country: string | null = 'ph',
  hideCurrency = true,
) => {
  const price = groupThousands(amount, country === 'id' || country === 'vn' ? '.' : ',');
  return hideCurrency ? price : `${getUnitPrice(country)} ${price}`;
};

/** A whole amount as the country writes it: 2500 gives "Rp 2.500" for "ID". */
export const formatPriceByCountryV2 = (
  amount: number | string | null = 0,
  countryCode?: string | null,
  hideCurrency = true,
) => formatPriceByMarket(amount, (countryCode || 'ph').toLowerCase(), hideCurrency);

const MARKETS = new Set<unknown>(CURRENCY_SIGNS.keys());

/** The decimal mark, for lower-case country codes only. */
export const getDecimalSeparators = (country?: string | null) =>
  country === 'id' || country === 'vn' ? ',' : '.';

/** An amount with up to two decimals: 1234.5 gives "1.234,5" for "ID". Empty without a country. */
export const formatPriceByCountryV3 = (
  amount: number | string | null = 0,
  countryCode?: string | null,
) => {
  const value = typeof amount === 'number' ? amount : Number(amount) || 0;
  if (!countryCode || !Number.isFinite(value)) return '';
  const country = countryCode.toLowerCase();
  if (!MARKETS.has(country)) return value.toLocaleString(undefined, { maximumFractionDigits: 2 });

  // Written out here: the phones' own formatters don't agree on how a half is rounded.
  const cents = Math.round(Number((Math.abs(value) * 100).toPrecision(15)));
  const mark = getDecimalSeparators(country);
  const whole = groupThousands(Math.floor(cents / 100), mark === ',' ? '.' : ',');
  const decimals = String(cents % 100)
    .padStart(2, '0')
    .replace(/0+$/, '');
  return `${value < 0 && cents ? '-' : ''}${whole}${decimals && mark}${decimals}`;
};

/** Reads an amount as the country (in lower case) writes it. Unreadable text is not a number. */
export const convertToRawPriceByCountry = (text: unknown, country: string | null = 'id') => {
  if (typeof text !== 'string') return 0;
  const hasComma = getDecimalSeparators(country) === ',';
  return Number(hasComma ? text.replace(/\./g, '').replace(',', '.') : text.replace(/,/g, ''));
};

/** The digits of a whole amount, still as text. */
export const formatPriceStringToNumber = (text: string) => text.replace(/[.,]/g, '');

/** What a field for whole amounts shows for the typed text. Nothing clears it. */
export const handlePriceTextInput = (text: string, countryCode?: string | null) => {
  if (text === '0') return undefined;
  if (/[.,]$/.test(text)) return text.slice(0, -1);
  if (text.length < 4) return text;
  return formatPriceByCountryV2(formatPriceStringToNumber(text), countryCode);
};

/** What a field for amounts with two decimals shows for the typed text. Empty for no number. */
export const onChangePriceText = (text: string, before = '', country: string | null = 'id') => {
  const mark = getDecimalSeparators(country);
  const hadMark = before.includes(mark);
  if (text === '' || text === '0') return text;
  if (text.endsWith(mark)) return hadMark && text.length > before.length ? before : text;
  if (text.endsWith('.')) return before;
  // Many number pads offer a comma only.
  if (text.endsWith(',')) return hadMark ? before : `${before}.`;

  const decimals = text.split(mark)[1];
  if (decimals) return decimals.length > 2 ? before : text;
  return formatPriceByCountryV3(convertToRawPriceByCountry(text, country), country);
};

const DIAL_CODES = new Map<unknown, string>([
  ['id', '62'],
  ['th', '66'],
  ['ph', '63'],
  ['vn', '84'],
]);

/** A market's calling code; Indonesia's for any other country. */
export const getDialCodeFromCountry = (countryCode?: string | null) =>
  DIAL_CODES.get(countryCode?.toLowerCase()) ?? '62';
