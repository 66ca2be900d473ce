const UNITS: Partial<Record<string, string>> = { vn: '₫', th: '฿', id: 'Rp', ph: '₱' };

export const getUnitPrice = (countryCode: string) => UNITS[countryCode];

const FORMATS: Partial<Record<string, [locale: string, currency: string]>> = {
  '₱': ['ph-PH', 'PHP'],
  '฿': ['th-TH', 'THB'],
  '₫': ['vi-VN', 'VND'],
  Đ: ['vi-VN', 'VND'],
};
const FOLLOWED_BY_BLANK = ['₱', '฿', 'Rp', 'rp'];

/** In the platform's own currency format, unlike the amounts of my bookings and the wallet. */
export const getFeeString = (amount: number | null | undefined, symbol = '') => {
  const [locale, currency] = FORMATS[symbol] ?? ['id-ID', 'IDR'];
  const text = amount
    ?.toLocaleString(locale, {
      style: 'currency',
      currency,
      currencyDisplay: 'symbol',
      minimumFractionDigits: 0,
      maximumFractionDigits: 0,
    })
    .replace('PHP', '₱')
    .replace('THB', '฿');
  const shown = symbol || 'Rp';
  return FOLLOWED_BY_BLANK.includes(shown) ? text?.replace(shown, `${shown} `) : text;
};
