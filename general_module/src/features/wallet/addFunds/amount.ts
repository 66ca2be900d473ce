import { getFeeNumberString, getFeeString } from '@general/features/myBookings/rules/money';
import { translate } from '@general/translate';
import type { Topup } from '../types';

type Fee = Pick<Topup, 'adminstativeFeeValue' | 'adminstrativeFeeType'>;

export const isFixedFee = (fee: Fee) => fee.adminstrativeFeeType === 'amount';

/** What is charged. The fee is always added: the other settings only choose the note about it. */
export const getFullAmount = (topup: Fee & Pick<Topup, 'topUpValue'>) => {
  const value = Number(topup.topUpValue);
  if (!(value > 0)) return 0;
  const fee = topup.adminstativeFeeValue;
  return Math.ceil(value + (isFixedFee(topup) ? fee : (value * fee) / 100));
};

/** The amount that a text in the field stands for; none if the field must refuse the text. */
export const readAmount = (text: string, currency: string) => {
  if (text === '') return '';
  if (!/^[\d.,]+$/.test(text) || !/\d/.test(text)) return;
  const bare = getFeeNumberString(text, currency);
  // The field shows whole numbers, and what it shows is what counts.
  return Number.isNaN(Number(bare)) ? bare : String(Math.round(Number(bare)));
};

export const amountError = (
  { topUpValue, minTopupValue: min, maxTopupValue: max }: Topup,
  currency: string,
) => {
  const amount = Number(topUpValue);
  if (!(amount > 0)) return translate('walletDetail.required');
  if (amount < min) {
    return translate('walletDetail.minimum', { value: getFeeString(min, currency) });
  }
  if (max !== 0 && amount > max) {
    return translate('walletDetail.maximum', { value: getFeeString(max, currency) });
  }
};
