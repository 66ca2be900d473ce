// The chosen extra services as lines of the price.
import type { FtlTimeType } from '@common/booking/enums';
import { handleLeftTxt } from '@vehicle/booking/price/extraLine';
import {
  getAmount,
  getSelectedOption,
  isChosen,
  isPerLocation,
} from '@vehicle/features/createBooking/extras/extraRules';
import {
  getFullDaySelectedAmount,
  getLocationSize,
  getTimeType,
  getTotalWorkingDays,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import type { ExtraRequirement } from '@vehicle/features/createBooking/state/types';
import { convertTimeType } from '@vehicle/features/createBooking/time/timeTypes';
import { line } from '@vehicle/ui/price/lines';
import { getPriceExtraByTimeType } from '../extraPrice';

/**
 * What the label and the amount of an extra depend on besides the extra itself, gathered once so
 * that both use the same values.
 */
type PricedSize = {
  timeType: FtlTimeType;
  locationSize: number;
  fullDaySelectedAmount: number;
  totalWorkingDays: number;
};

/**
 * Gives a new object each time, so as a selector it needs shallowEqual. The time type is already
 * converted here and may differ from what getTimeType returns.
 */
export const getPricedSize = (vehicle: VehicleState): PricedSize => ({
  timeType: convertTimeType(getTimeType(vehicle)),
  locationSize: getLocationSize(vehicle),
  fullDaySelectedAmount: getFullDaySelectedAmount(vehicle),
  totalWorkingDays: getTotalWorkingDays(vehicle),
});

/** The option "None" has no fee to display. */
export const isListed = (extra: ExtraRequirement) =>
  extra.pricing_method === 'by_options'
    ? Boolean(getSelectedOption(extra)?.display_fees)
    : isChosen(extra);

export const toExtraLine = (extra: ExtraRequirement, country: string, size: PricedSize) => {
  const { timeType, locationSize } = size;
  // The label is made from a copy, which leaves the extra in the store untouched. With 3
  // locations, an extra priced per location asks getAmount for 3 and any other for 1.
  const label = handleLeftTxt(
    {
      ...extra,
      selected_amount: getAmount(extra, isPerLocation(extra, timeType) ? locationSize : 1),
      display_level_price: getSelectedOption(extra)?.display_level_price,
    },
    timeType,
  );
  // The amount is worked out from the original extra, not from the copy made for the label. An
  // empty country falls back to 'id'.
  return line(label, getPriceExtraByTimeType(extra, country || 'id', size));
};
