// The line of a chosen extra service in a price list.
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import type { PricedExtra } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';

/**
 * These two kinds of booking may multiply a fee by days; others go by the selected amount.
 */
const isByTheDay = oneOf(FTL_TIME_TYPE.FULL_DAY, FTL_TIME_TYPE.LONG_HAUL);
const isPicked = ({ pricing_method }: PricedExtra) => pricing_method === 'by_options';

type Days = {
  timeType?: string | null;
  totalWorkingDays?: number | null;
  fullDaySelectedAmount?: number | null;
};

/** Its amount. */
export const handleRightTxt = (
  extra: PricedExtra,
  { timeType, totalWorkingDays, fullDaySelectedAmount }: Days,
) => {
  const unit = extra.unit_price ?? 0;
  const count = extra.selected_amount ?? 0;
  // An option carries its own price, so neither amount nor days multiply it.
  if (isPicked(extra)) return unit;
  if (extra.is_flat_per_location || !isByTheDay(timeType)) return unit * count;
  if (extra.is_flat) return unit;
  if (timeType === FTL_TIME_TYPE.FULL_DAY) {
    // A unit price of 10 for 3 days and 2 pieces gives 60. A missing count is taken as 1, but
    // missing days make the amount 0.
    return unit * (fullDaySelectedAmount ?? 0) * (extra.is_per_unit_fee ? count || 1 : 1);
  }
  // For a long haul, a fee per unit ignores the days: 10 for 2 pieces is 20, while without that
  // flag 4 days make 40.
  return unit * (extra.is_per_unit_fee ? count : (totalWorkingDays ?? 0));
};

/** Its label. */
export const handleLeftTxt = (extra: PricedExtra, timeType?: string | null) => {
  const { name, selected_amount, name_on_pricing_list, display_level_price } = extra;
  if (isPicked(extra)) {
    return `${name_on_pricing_list ?? ''} ${display_level_price || translate('free')}`;
  }
  if ((selected_amount ?? 0) <= 1) return name ?? '-';
  // A flat fee is charged once here, so the label shows no count.
  if (isByTheDay(timeType) && extra.is_flat) return name || '-';
  return `${name || '-'} x${selected_amount}`;
};
