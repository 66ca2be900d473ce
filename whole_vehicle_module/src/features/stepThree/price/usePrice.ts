/*
 * Gives the rows of the price card their price record, the functions that write its amounts, and
 * the chosen payment method. The record and the functions depend on the same getPriceRecord, so
 * they change together: rows can read fields and write amounts before there is a price without
 * checking for one.
 */
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import {
  getPayment,
  getPriceRecord,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import type { PriceRecord } from '@vehicle/features/createBooking/state/types';
import { type Amounts, amountsIn } from '@vehicle/ui/price/amounts';

const NO_PRICE: PriceRecord = {};

/** The newest price; before the first, one without amounts. */
export const usePrice = () => useVehicleSelector(getPriceRecord) ?? NO_PRICE;

const unknown = () => '-';
/** Without a price nothing is free, and no total is 0. */
const NO_AMOUNTS: Amounts = {
  plain: unknown,
  deducted: unknown,
  orFree: unknown,
  orTBD: unknown,
  adjustment: unknown,
  withCurrency: unknown,
};

export const useAmounts = () => {
  const country = useCountryCode();
  const isPriced = useVehicleSelector((vehicle) => Boolean(getPriceRecord(vehicle)));
  return isPriced ? amountsIn(country) : NO_AMOUNTS;
};

export const useChosenMethod = () => useVehicleSelector(getPayment);
