// How a price card writes its amounts: whole, and without the currency, which its title names.
import { unbroken } from '@common/ui/largeText';
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { translate } from '@vehicle/translate';

export type Amount = number | string | null | undefined;

export const isPositive = (amount: Amount) => Number(amount) > 0;
export const isNonZero = (amount: Amount) => Boolean(Number(amount));

export const amountsIn = (country: string) => {
  const plain = (amount: Amount) => formatPriceByCountryV2(amount, country);
  const deducted = (amount: Amount) => `-${plain(Math.abs(Number(amount)))}`;
  return {
    plain,
    deducted,
    orFree: (amount: Amount) => (isNonZero(amount) ? plain(amount) : translate('free')),
    /** Of a reimbursement: none means that it is still to be decided. */
    orTBD: (amount: Amount) => (isPositive(amount) ? plain(amount) : translate('TBD')),
    /** A special adjustment above 0 is taken off the price, one below is added to it. */
    adjustment: (amount: Amount) => plain(-Number(amount)),
    /** For the middle of a sentence. */
    withCurrency: (amount: Amount) => unbroken(formatPriceByCountryV2(amount, country, false)),
  };
};
export type Amounts = ReturnType<typeof amountsIn>;

export const getPriceTitle = (currency?: string | null) =>
  currency ? `${translate('priceBreakdown')} (${currency})` : translate('priceBreakdown');

/** A gateway's sentence, with the amount in the place of its key. */
export const fillIn = (sentence: string, key: string, amount: string) =>
  sentence.replace(key, () => amount);
