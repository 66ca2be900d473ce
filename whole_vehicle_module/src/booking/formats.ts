import { COUNTRY_CODE } from '@common/booking/enums';
import type { CountryDialCodeRecord } from '@common/utils/countries';
import { formatPriceByMarket } from '@common/utils/formatPrice';
import { phoneUtils, withDialCode } from '@common/utils/phone';

type Amount = number | string | null | undefined;
type Text = string | null | undefined;

const attempt = <Result, Fallback>(read: () => Result, fallback: Fallback) => {
  try {
    return read();
  } catch {
    return fallback;
  }
};

// --- Prices ---

/**
 * A whole amount as the market writes it. The common module's function of this name reads "ID" and
 * "id" alike; here "ID" is no market, and its amounts have commas and no sign.
 */
export const formatPriceByCountryV2 = formatPriceByMarket;

// --- Distances and fees ---

const LOCALES = new Map<Text, string>([
  [COUNTRY_CODE.PH, 'ph-PH'],
  [COUNTRY_CODE.VN, 'vi-VN'],
  [COUNTRY_CODE.TH, 'th-TH'],
  [COUNTRY_CODE.ID, 'id-ID'],
]);

export const getLocaleStringByCountryCode = (country: Text) =>
  LOCALES.get(country?.toLowerCase()) ?? '';

const CURRENCY_LOCALES = new Map<Text, string>([
  ['₱', 'ph-PH'],
  ['฿', 'th-TH'],
  ['₫', 'vi-VN'],
  ['Đ', 'vi-VN'],
]);

export const getLocaleStringBySymbolCurrency = (symbol: Text) =>
  CURRENCY_LOCALES.get(symbol) ?? 'id-ID';

/** Throws for what is no number or no locale: the phones' own formatters may take the device's. */
const formatNumber = (value: Amount, locale: string, maximumFractionDigits: number) => {
  const number = Number(value ?? Number.NaN);
  if (!locale || Number.isNaN(number)) throw new Error('This is no number of a market');
  // "ph" is no language: without the second choice it would take the device's.
  return new Intl.NumberFormat([locale, 'en-PH'], { maximumFractionDigits }).format(number);
};

/** "1.234,6" for Indonesia. What cannot be formatted comes back as it is. */
export const formatDistanceNumber = <Value extends Amount>(country: Text, value: Value) =>
  attempt(() => formatNumber(value, getLocaleStringByCountryCode(country), 1), value);

/** As above, but nothing for an unknown market or distance. */
export const formatDistance = (country: Text, value: Amount) => {
  const locale = getLocaleStringByCountryCode(country);
  return locale && attempt(() => formatNumber(value, locale, 1), undefined);
};

/** A fee's record names its currency and no market. */
export const formatFeeWithoutSymbolCurrency = (fee: Amount, symbol: Text) =>
  attempt(() => formatNumber(fee, getLocaleStringBySymbolCurrency(symbol), 0), undefined);

// --- Phones ---

/** Without a region, only the international form can be read. */
export const getNationalNumber = (phone: string, region?: Text): string =>
  attempt(() => phoneUtils.parse(phone, region).nationalNumber, phone);

export const getPhoneNumber = (phone: string, region?: Text): { dialCode: string; phone: string } =>
  attempt(
    () => {
      const { countryCallingCode, nationalNumber } = phoneUtils.parse(phone, region);
      return { dialCode: countryCallingCode, phone: nationalNumber };
    },
    { dialCode: '', phone },
  );

/** "ID" for 62. */
export const getCodeFromDialCode = (dialCode: number | string) =>
  attempt(() => phoneUtils.getRegion(dialCode), '');

export { getDialCodeFromPhone, getPhoneWithoutDialCode } from '@common/utils/phone';

/** The number in its international form. One that was typed with a code of its own keeps it. */
export const getPhoneNumberV2 = (
  { dial_code }: Pick<CountryDialCodeRecord, 'dial_code'>,
  phone: string,
): string => attempt(() => phoneUtils.parse(withDialCode(phone, dial_code)).number, '');
