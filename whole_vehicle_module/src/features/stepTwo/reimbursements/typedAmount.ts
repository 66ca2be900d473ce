import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import {
  convertSelectedAmount,
  getReimbursementPrice,
} from '@vehicle/features/createBooking/extras/extraRules';
import type { CustomReimbursement } from '@vehicle/features/createBooking/state/types';

/** Separators count. */
const LONGEST = 9;

/** An amount that hasn't been typed here is a plain number: the server's, or an earlier visit's. */
export const showAmount = (item: CustomReimbursement, country: string) => {
  if (typeof item.selected_amount === 'string') return item.selected_amount;
  const amount = getReimbursementPrice(item);
  return amount ? formatPriceByCountryV2(amount, country) : '';
};

/** What the field holds after its text `before` was changed to `typed`. */
export const nextAmountText = (typed: string, before: string, country: string) => {
  // A pasted amount may have grown too long by its separators, and can still be shortened.
  const isTooLong = typed.length > LONGEST && typed.length >= before.length;
  if (isTooLong || /[^\d.,]/.test(typed)) return before;
  if (typed === '0') return '';
  if (/[.,]$/.test(typed)) return typed.slice(0, -1);
  return typed.length < 4 ? typed : formatPriceByCountryV2(convertSelectedAmount(typed), country);
};
