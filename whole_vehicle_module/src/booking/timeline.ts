import { FTL_STATUS, FTL_TIME_TYPE } from '@common/booking/enums';
import { convertSecondsTooMillis } from '@common/booking/stamps';
import {
  isStatusAssigning,
  isStatusEnRouteToPickup,
  isStatusInProgress,
} from '@common/booking/statusGroups';
import { TIMELINE_STATUS, TIMELINE_TYPE, USER_ROLE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { getDeliveryEstimateTime } from './bookingInfo';
import { formatDateTimeByCountryCode, TIME_1_HOURS } from './dates';
import {
  dispatchHours,
  getBookingCurrentDestinationIndex,
  getBookingCurrentDestinationLocation,
  isShowDriverMarker,
} from './stops';

type Booking = VehicleBookingRecord;

/** One step of a shared booking, as sender and recipients follow it. */
export type TimelineEntry = {
  type: keyof typeof TIMELINE_TYPE;
  status: keyof typeof TIMELINE_STATUS;
  /** A divider has none. */
  dateTime?: string;
  /** The stop's position, on numbered deliveries. */
  index?: number;
  isShowNumberIcon?: boolean;
  /** The first and the last stop of a run that belongs to other recipients. */
  from?: number;
  to?: number;
  isNextItemDivider?: boolean;
  isPreviousDivider?: boolean;
};
type Step = Omit<TimelineEntry, 'status'>;

const hasOnlyOneDropOff = ({ locations }: Booking) => locations?.length === 2;

const getFirstSteps = (booking: Booking): Step[] => {
  const { accepted_at, country_code, locations, pickup_time, time_type } = booking;
  const timeText = (time: number | null | undefined) =>
    formatDateTimeByCountryCode(time, country_code);
  const isImmediate = time_type === FTL_TIME_TYPE.IMMEDIATE;
  const dueAt =
    (convertSecondsTooMillis(pickup_time) - dispatchHours(booking) * TIME_1_HOURS) / 1000;
  // Nobody was sent before somebody had accepted.
  const dispatchedAt = Math.max(dueAt, accepted_at ?? 0);
  const signedAt = locations?.[0]?.signature_updated_at;
  const pickupText = isImmediate ? translate('ASAP') : timeText(pickup_time);
  return [
    { type: 'BOOKED', dateTime: timeText(accepted_at) },
    { type: 'DRIVER_DISPATCH', dateTime: timeText(isImmediate ? accepted_at : dispatchedAt) },
    { type: 'PICKUP', dateTime: signedAt ? timeText(signedAt) : pickupText },
  ];
};

const getDelivery = (booking: Booking, index: number, isShowNumberIcon: boolean): Step => {
  const dateTime = getDeliveryEstimateTime(booking, booking.locations?.[index]);
  return hasOnlyOneDropOff(booking)
    ? { type: 'DELIVERY_TO', dateTime, isNextItemDivider: false, isPreviousDivider: false }
    : { type: 'DELIVERY_NUMBER', index, dateTime, isShowNumberIcon };
};

const dropOffIndexes = ({ locations }: Booking) =>
  (locations ?? []).map((_, index) => index).slice(1);

const getDeliveryBookingTimelineListMultipleDropOffForSender = (booking: Booking) =>
  dropOffIndexes(booking).map((index) => getDelivery(booking, index, true));

/** Only the own stops; those of others before them are drawn together. */
const getDeliveryBookingTimelineListMultipleDropOffForRecipient = (booking: Booking) => {
  const mine = booking.recipient_dropoffs ?? [];
  const isShowNumberIcon = mine.length !== 1;
  let previous = 0;
  return dropOffIndexes(booking)
    .filter((index) => mine.includes(index))
    .flatMap((index) => {
      const skipped: Step = { type: 'DIVIDER', from: previous + 1, to: index - 1 };
      const hasSkipped = index > previous + 1;
      previous = index;
      const delivery = getDelivery(booking, index, isShowNumberIcon);
      return hasSkipped ? [skipped, delivery] : [delivery];
    });
};

const getDeliveries = (booking: Booking) => {
  switch (booking.userRole) {
    case USER_ROLE.SENDER:
      return getDeliveryBookingTimelineListMultipleDropOffForSender(booking);
    case USER_ROLE.RECIPIENT:
      return getDeliveryBookingTimelineListMultipleDropOffForRecipient(booking);
    default:
      return [];
  }
};

/** The driver has yet to be dispatched. */
const isPreventTrackingDriver = (booking: Booking) => !isShowDriverMarker(booking);

/** Where the booking stands; -1 when everything that is shown lies behind. */
const getCurrentInProgressIndex = (booking: Booking, steps: Step[]) => {
  const { status } = booking;
  const find = (type: Step['type']) => steps.findIndex((step) => step.type === type);

  // "Booked" is told from the moment a driver has accepted.
  if (isStatusAssigning(status) || status === FTL_STATUS.waiting_for_customer) {
    return find('BOOKED');
  }
  if (isStatusEnRouteToPickup(status) || status === FTL_STATUS.fleet_timeout) {
    return find(isPreventTrackingDriver(booking) ? 'DRIVER_DISPATCH' : 'PICKUP');
  }
  if (!isStatusInProgress(status)) return -1;
  if (hasOnlyOneDropOff(booking)) return find('DELIVERY_TO');
  if (!getBookingCurrentDestinationLocation(booking)) return -1;
  const current = getBookingCurrentDestinationIndex(booking);
  if (current === 0) return find('PICKUP');
  return steps.findIndex(
    ({ type, index, from = 0, to = 0 }) =>
      (type === 'DELIVERY_NUMBER' && index === current) ||
      (type === 'DIVIDER' && from <= current && current <= to),
  );
};

const statusAt = (position: number, current: number): TimelineEntry['status'] => {
  if (current === -1 || position < current) return TIMELINE_STATUS.COMPLETED;
  return position === current ? TIMELINE_STATUS.IN_PROGRESS : TIMELINE_STATUS.PENDING;
};

/** The steps of a shared booking. Any other has none. */
export const getBookingTimelineData = (booking: Booking): TimelineEntry[] => {
  if (!booking.isInbound) return [];
  const steps = [...getFirstSteps(booking), ...getDeliveries(booking)];
  const current = getCurrentInProgressIndex(booking, steps);
  const isDivider = (position: number) =>
    current !== -1 && steps[position]?.type === TIMELINE_TYPE.DIVIDER;
  return steps.map((step, position) => ({
    ...step,
    status: statusAt(position, current),
    ...(isDivider(position + 1) && { isNextItemDivider: true }),
    ...(isDivider(position - 1) && { isPreviousDivider: true }),
  }));
};
