// What a booking is charged for, line by line.
import { FTL_STATUS, type FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import {
  useBookingBadges,
  useBookingExtraRequirements,
  useBookingExtraRequirementsNegativePosition,
  useBookingField,
  useBookingStatus,
  useBookingType,
  useCustomReimbursements,
  useExtraServicesParams,
  useFullDaySelectedAmount,
  useLocations,
  useReimbursementParam,
  useTimeType,
  useTotalWorkingDay,
} from '@vehicle/booking/hooks/fields';
import { handleLeftTxt, handleRightTxt } from '@vehicle/booking/price/extraLine';
import type { CustomReimbursementRecord, PricedExtra } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { isNonZero } from '@vehicle/ui/price/amounts';
import { freeLine, line, present } from '@vehicle/ui/price/lines';
import { useAmounts } from './useAmounts';

/**
 * Goes by the booking type, not the time type. The fare row, the extras and the custom price
 * notice share this test, so they change together.
 */
export const useHasCustomPrice = () => useBookingType() === 'customized_total_price';

/**
 * Calls its hooks once and returns a plain function, which can then be used inside `map` where a
 * hook could not.
 */
const useToLine = () => {
  const { orFree } = useAmounts();
  const days = {
    timeType: useTimeType(),
    fullDaySelectedAmount: useFullDaySelectedAmount(),
    totalWorkingDays: useTotalWorkingDay(),
  };
  return (item: PricedExtra) =>
    line(handleLeftTxt(item, days.timeType), orFree(handleRightTxt(item, days)));
};

/** The extras that hang under a full day's fare. A flat one, or an option, is paid once. */
export const useFullDayLines = () => {
  const { orFree } = useAmounts();
  const timeType = useTimeType();
  // No selected days, or 0, count as one day; otherwise the extras charged by the day would come
  // to nothing.
  const days = useFullDaySelectedAmount() || 1;
  const items = useBookingExtraRequirementsNegativePosition();
  return (items ?? []).map((item) => {
    const isOnce = item.is_flat || item.pricing_method === 'by_options';
    // At a unit price of 50, an amount of 2 over 3 days costs 50 × 6 = 300, while a flat extra
    // costs 50. An extra without a selected amount counts 0 times.
    const times = isOnce ? 1 : (item.selected_amount ?? 0) * days;
    return line(handleLeftTxt(item, timeType), orFree((item.unit_price ?? 0) * times));
  });
};

export const useExtraLines = () => {
  const toLine = useToLine();
  // Under a custom price the extras keep their labels, but "included" replaces the amount. It has
  // to be spread after the line to win; spreading `false` changes nothing.
  const isIncluded = useHasCustomPrice();
  const items = useBookingExtraRequirements();
  return (items ?? []).map((item) => ({
    ...toLine(item),
    ...(isIncluded && { rightTxt: translate('included') }),
  }));
};

export const usePapersLine = () => {
  const { orFree } = useAmounts();
  const { newGenPod, codPodFees } = useExtraServicesParams();
  // By the kind of booking, not by its time type.
  const isLongHaul = useBookingType() === 'long_haul';
  const stops = useLocations();
  // One stop that needs either paper is enough. Otherwise the result is `false` and not a line, so
  // the caller has to filter it out.
  if (!stops?.some(({ need_cod, need_pod }) => need_cod || need_pod)) return false;
  // A long-haul booking passes 0 here whatever `codPodFees` holds.
  return line(
    translate(isLongHaul || newGenPod ? 'POD' : 'POD/COD'),
    orFree(isLongHaul ? 0 : codPodFees),
  );
};

export const useBadgeLines = () => {
  const toLine = useToLine();
  const badges = useBookingBadges() ?? [];
  // One pass for each type puts vehicle badges before company badges, whatever order they came in.
  // A badge of another type gets no line.
  return ['VehicleTypeBadge', 'CompanyBadge'].flatMap((type) =>
    badges.filter(({ badgeable_relation_type }) => badgeable_relation_type === type).map(toLine),
  );
};

// --- Reimbursements ---

type Status = string | null | undefined;

export const isCalledOff = oneOf<FtlStatus>(
  'canceled',
  'canceled_rebook',
  'assigning_driver_timeout',
  'driver_declined_booking',
);
/**
 * From here on nothing is left to be decided: open fees drop out of the list and custom items must
 * pass a stricter test.
 */
const isFinal = (status: Status) => status === FTL_STATUS.completed || isCalledOff(status);

const useFeeLines = () => {
  const { orTBD } = useAmounts();
  const claims = useReimbursementParam();
  const status = useBookingStatus();
  const isToBeDecided = useBookingField('show_tbd') && !isFinal(status);
  const fees = [
    ['Tolls', claims.allowTollFees, claims.tollsFees],
    ['parking/GateFees', claims.allowParkingFees, claims.parkingFees],
    ['extraWaitTime', claims.allowWaitingTimeFees, claims.waitingTimeFees],
  ] as const;
  // An allowed fee without an amount is listed only while it can still be decided. With `show_tbd`
  // set, a toll of 0 has a line during the trip and loses it on completion.
  return fees
    .filter(([, isAllowed, fee]) => isAllowed && (isNonZero(fee) || isToBeDecided))
    .map(([label, , fee]) => line(translate(label), orTBD(fee)));
};

/** Until its `fees` are set, what the customer has chosen stands for them. */
const amountOf = (item: CustomReimbursementRecord) => {
  // Only `null` means not set yet. A fee of 0 is a set fee and does not fall back to the
  // customer's choice.
  if (item.fees !== null) return Number(item.fees) || 0;
  const selected = Number(item.selectedAmount) || 0;
  // What the customer enters is either the money itself, so 120 stays 120, or a count, so 3 at 40
  // each make 120.
  return item.allowUserEnterAmount ? selected : selected * (Number(item.amount) || 0);
};

/**
 * While the booking runs every item counts, even at 0. Afterwards it needs an amount above 0, and
 * then stays if the booking was canceled, or if it was completed and the item confirmed. With the
 * other final statuses none is kept.
 */
const counts = (item: CustomReimbursementRecord, status: Status) => {
  if (!isFinal(status)) return true;
  const isConfirmed = status === FTL_STATUS.completed && item.isConfirmed;
  return amountOf(item) > 0 && (status === FTL_STATUS.canceled || isConfirmed);
};

/** One line for each name. */
const useCustomLines = () => {
  const { orTBD } = useAmounts();
  const status = useBookingStatus();
  const items = useCustomReimbursements();
  // A Map keeps the order in which names first appear. Two items of one name at 100 and 50 become
  // a single line of 150, in the place of the first.
  const sums = new Map<string | null | undefined, number>();
  for (const item of items ?? []) {
    if (!counts(item, status)) continue;
    sums.set(item.reimbursement_name, (sums.get(item.reimbursement_name) ?? 0) + amountOf(item));
  }
  return [...sums].map(([name, sum]) => line(name, orTBD(sum)));
};

export const useReimbursementLines = () => {
  const amounts = useAmounts();
  const { freeReimbursements: free, freeReimbursementMaxCap: cap } = useReimbursementParam();
  const fees = useFeeLines();
  const custom = useCustomLines();
  // The free allowance comes last and needs both its amount and its cap.
  return present(
    ...fees,
    ...custom,
    isNonZero(free) && isNonZero(cap) && freeLine(free, cap, amounts),
  );
};
