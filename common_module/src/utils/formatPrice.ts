const CURRENCY_SIGNS: Record<string, string | undefined> = { id: 'Rp', th: '฿', ph: '₱', vn: '₫' };

/** A whole amount as the country writes it: 2500 gives "Rp 2.500" for "ID". */
export const formatPriceByCountryV2 = (
  amount: number | string | null = 0,
  countryCode?: string | null,
  hideCurrency = true,
) => {
  const country = (countryCode || 'ph').toLowerCase();
  const value = Number(amount);
  const rounded = Number.isFinite(value) ? Math.round(Math.abs(value)) : 0;
  const separator = country === 'id' || country === 'vn' ? '.' : ',';
  const digits = BigInt(rounded)
    .toString()
    .replace(/\B(?=(\d{3})+$)/g, separator);
  const price = value < 0 && rounded > 0 ? `-${digits}` : digits;
  return hideCurrency ? price : `${CURRENCY_SIGNS[country] ?? ''} ${price}`;
};
