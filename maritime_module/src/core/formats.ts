import { getUnitPrice, groupThousands } from '@common/utils/formatPrice';
import { phoneUtils } from '@common/utils/phone';

export { getUnitPrice } from '@common/utils/formatPrice';
export { phoneUtils } from '@common/utils/phone';

/** 2500 gives "2.500" for "id". Unlike the common one, it knows lower-case countries only. */
export const formatPriceByCountryV2 = (
  amount: number | string | null = 0,
  countryCode = 'ph',
  hideUnit = true,
) => {
  const price = groupThousands(amount, countryCode === 'id' || countryCode === 'vn' ? '.' : ',');
  return hideUnit ? price : `${getUnitPrice(countryCode)} ${price}`;
};

/** A commodity's name without its remark in parentheses. */
export const formatCommodityAllias = (alias?: string | null) => (alias ?? '').replace(/\(.+\)/, '');

export const validatePhoneNumberWithCountry = (number: string, region: string) => {
  try {
    return phoneUtils.isValidForRegion(phoneUtils.parse(number, region), region);
  } catch {
    return false;
  }
};

/** All the digits of a text as one number; 0 when it has none. */
export const extractNumberFromString = (value: unknown = '') =>
  Number(String(value).replace(/\D/g, ''));
