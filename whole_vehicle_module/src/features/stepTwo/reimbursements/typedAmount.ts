import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { convertSelectedAmount } from '@vehicle/features/createBooking/extras/extraRules';
import type { SelectedAmount } from '@vehicle/features/createBooking/state/types';

/** Separators count. */
const LONGEST = 9;

/** An amount that was carried over from an earlier visit is a plain number. */
export const showAmount = (stored: SelectedAmount | undefined, country: string) => {
  if (typeof stored === 'string') return stored;
  return stored && stored > 0 ? formatPriceByCountryV2(stored, country) : '';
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
