// The chosen extra services as lines of the price.
import type { FtlTimeType } from '@common/booking/enums';
import { handleLeftTxt } from '@vehicle/booking/price/extraLine';
import {
  getAmount,
  getPriceForExtra,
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
import { translate } from '@vehicle/translate';
import { amountsIn } from '@vehicle/ui/price/amounts';
import { line } from '@vehicle/ui/price/lines';

type PricedSize = {
  timeType: FtlTimeType;
  locationSize: number;
  fullDaySelectedAmount: number;
  totalWorkingDays: number;
};

export const getPricedSize = (vehicle: VehicleState): PricedSize => ({
  timeType: convertTimeType(getTimeType(vehicle)),
  locationSize: getLocationSize(vehicle),
  fullDaySelectedAmount: getFullDaySelectedAmount(vehicle),
  totalWorkingDays: getTotalWorkingDays(vehicle),
});

const hasOptions = ({ pricing_method }: ExtraRequirement) => pricing_method === 'by_options';

/** The option "None" has no fee to display. */
export const isListed = (extra: ExtraRequirement) =>
  hasOptions(extra) ? Boolean(getSelectedOption(extra)?.display_fees) : isChosen(extra);

export const checkingPlatFormFee = (name?: string) =>
  name === translate('platformFee') || name === 'Booking Fee';

/** What a chosen extra costs: the same as its row on step two says. */
export const getPriceExtraByTimeType = (
  extra: ExtraRequirement,
  country: string,
  { totalWorkingDays: totalWorkingDay, ...size }: PricedSize,
) => {
  if (hasOptions(extra) && !getSelectedOption(extra)) return '';
  return amountsIn(country).orFree(getPriceForExtra({ ...size, totalWorkingDay, extra }));
};

export const toExtraLine = (extra: ExtraRequirement, country: string, size: PricedSize) => {
  const { timeType, locationSize } = size;
  const label = handleLeftTxt(
    {
      ...extra,
      selected_amount: getAmount(extra, isPerLocation(extra, timeType) ? locationSize : 1),
      display_level_price: getSelectedOption(extra)?.display_level_price,
    },
    timeType,
  );
  return line(label, getPriceExtraByTimeType(extra, country || 'id', size));
};
