import { formatPriceByMarket } from '@common/utils/formatPrice';
import { isValidPhoneNumber } from '@common/utils/phone';

export { getUnitPrice } from '@common/utils/formatPrice';
export { phoneUtils } from '@common/utils/phone';

/** 2500 gives "2.500" for "id". Unlike the common one, it knows lower-case countries only. */
export const formatPriceByCountryV2 = formatPriceByMarket;

/** A commodity's name without its remark in parentheses. */
export const formatCommodityAllias = (alias?: string | null) => (alias ?? '').replace(/\(.+\)/, '');

export const validatePhoneNumberWithCountry = (number: string, region: string) =>
  isValidPhoneNumber(number, region);

/** All the digits of a text as one number; 0 when it has none. */
export const extractNumberFromString = (value: unknown = '') =>
  Number(String(value).replace(/\D/g, ''));
