// What a booking is charged for, line by line.
import { FTL_STATUS, type FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { handleLeftTxt, handleRightTxt } from '@vehicle/booking/price/extraLine';
import type {
  CustomReimbursementRecord,
  PricedExtra,
  VehicleBookingRecord,
} from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { type Amounts, isNonZero } from '@vehicle/ui/price/amounts';
import { freeLine, line, present } from '@vehicle/ui/price/lines';

type Booking = VehicleBookingRecord;

export const hasCustomPrice = ({ booking_type }: Booking) =>
  booking_type === 'customized_total_price';

const toLine = (item: PricedExtra, booking: Booking, { orFree }: Amounts) =>
  line(
    handleLeftTxt(item, booking.time_type),
    orFree(
      handleRightTxt(item, {
        timeType: booking.time_type,
        fullDaySelectedAmount: booking.full_day_selected_amount,
        totalWorkingDays: booking.distance_fee_details?.total_working_days,
      }),
    ),
  );

/** The extras that hang under a full day's fare. A flat one, or an option, is paid once. */
export const getFullDayLines = (booking: Booking, { orFree }: Amounts) =>
  (booking.booking_extra_requirements_negative_position ?? []).map((item) => {
    const isOnce = item.is_flat || item.pricing_method === 'by_options';
    const times = (item.selected_amount ?? 0) * (booking.full_day_selected_amount || 1);
    return line(
      handleLeftTxt(item, booking.time_type),
      orFree((item.unit_price ?? 0) * (isOnce ? 1 : times)),
    );
  });

export const getExtraLines = (booking: Booking, amounts: Amounts) =>
  (booking.booking_extra_requirements ?? []).map((item) => ({
    ...toLine(item, booking, amounts),
    ...(hasCustomPrice(booking) && { rightTxt: translate('included') }),
  }));

export const getPapersLine = (booking: Booking, { orFree }: Amounts) => {
  if (!booking.locations?.some(({ need_cod, need_pod }) => need_cod || need_pod)) return false;
  // By the kind of booking, not by its time type.
  const isLongHaul = booking.booking_type === 'long_haul';
  return line(
    translate(isLongHaul || booking.new_gen_pod ? 'POD' : 'POD/COD'),
    orFree(isLongHaul ? 0 : booking.cod_pod_fees),
  );
};

export const getBadgeLines = (booking: Booking, amounts: Amounts) =>
  ['VehicleTypeBadge', 'CompanyBadge'].flatMap((type) =>
    (booking.booking_badges ?? [])
      .filter(({ badgeable_relation_type }) => badgeable_relation_type === type)
      .map((badge) => toLine(badge, booking, amounts)),
  );

// --- Reimbursements ---

export const isCalledOff = oneOf<FtlStatus>(
  'canceled',
  'canceled_rebook',
  'assigning_driver_timeout',
  'driver_declined_booking',
);
const isFinal = ({ status }: Booking) => status === FTL_STATUS.completed || isCalledOff(status);

const getFeeLines = (booking: Booking, { orTBD }: Amounts) => {
  const isToBeDecided = booking.show_tbd && !isFinal(booking);
  const fees = [
    ['Tolls', booking.allow_tolls_fees, booking.tolls_fees],
    ['parking/GateFees', booking.allow_parking_fees, booking.parking_fees],
    ['extraWaitTime', booking.allow_waiting_time_fees, booking.waiting_time_fees],
  ] as const;
  return fees
    .filter(([, isAllowed, fee]) => isAllowed && (isNonZero(fee) || isToBeDecided))
    .map(([label, , fee]) => line(translate(label), orTBD(fee)));
};

/** Until its `fees` are set, what the customer has chosen stands for them. */
const amountOf = (item: CustomReimbursementRecord) => {
  if (item.fees !== null) return Number(item.fees) || 0;
  const selected = Number(item.selectedAmount) || 0;
  return item.allowUserEnterAmount ? selected : selected * (Number(item.amount) || 0);
};

const counts = (item: CustomReimbursementRecord, booking: Booking) => {
  if (!isFinal(booking)) return true;
  const isConfirmed = booking.status === FTL_STATUS.completed && item.isConfirmed;
  return amountOf(item) > 0 && (booking.status === FTL_STATUS.canceled || isConfirmed);
};

/** One line for each name. */
const getCustomLines = (booking: Booking, { orTBD }: Amounts) => {
  const sums = new Map<string | null | undefined, number>();
  for (const item of booking.custom_reimbursements_info ?? []) {
    if (!counts(item, booking)) continue;
    sums.set(item.reimbursement_name, (sums.get(item.reimbursement_name) ?? 0) + amountOf(item));
  }
  return [...sums].map(([name, sum]) => line(name, orTBD(sum)));
};

export const getReimbursementLines = (booking: Booking, amounts: Amounts) => {
  const { free_reimbursements: free, free_reimbursement_max_cap: cap } = booking;
  return present(
    ...getFeeLines(booking, amounts),
    ...getCustomLines(booking, amounts),
    isNonZero(free) && isNonZero(cap) && freeLine(free, cap, amounts),
  );
};
