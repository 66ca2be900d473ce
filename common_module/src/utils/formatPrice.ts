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

/** A whole amount as the country writes it: 2500 gives "Rp 2.500" for "ID". */
export const formatPriceByCountryV2 = (
  amount: number | string | null = 0,
  countryCode?: string | null,
  hideCurrency = true,
) => {
  const country = (countryCode || 'ph').toLowerCase();
  const price = groupThousands(amount, country === 'id' || country === 'vn' ? '.' : ',');
  return hideCurrency ? price : `${getUnitPrice(country)} ${price}`;
};
