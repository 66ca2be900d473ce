import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import {
  getPayment,
  getPriceRecord,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import type { PriceRecord } from '@vehicle/features/createBooking/state/types';
import { amountsIn } from '@vehicle/ui/price/amounts';

const NO_PRICE: PriceRecord = {};

/** The newest price; before the first, one without amounts. */
export const usePrice = () => useVehicleSelector(getPriceRecord) ?? NO_PRICE;

export const useAmounts = () => amountsIn(useCountryCode());

export const useChosenMethod = () => useVehicleSelector(getPayment);
