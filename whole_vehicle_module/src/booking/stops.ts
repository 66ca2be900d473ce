import { FTL_STATUS, FTL_TIME_TYPE, LOCATION_STATUS } from '@common/booking/enums';
import { convertSecondsTooMillis } from '@common/booking/stamps';
import { isFinishedLocation, isOpenForDriver, isSigned } from '@common/booking/stopWalk';
import { TRAILING_POSITION, USER_ROLE } from '@vehicle/core/enums';
import type { BookingLocation, VehicleBookingRecord } from '@vehicle/core/types';
import { getCurrentTimestampMillis, TIME_1_HOURS } from './dates';

type Booking = VehicleBookingRecord;

/** Unlike the driver, a recipient is done with a stop as soon as it is signed or finished. */
export const isOpenForRecipient = (stop: BookingLocation) =>
  !isSigned(stop) && !isFinishedLocation(stop.status);

/** The stop that the driver is heading to. */
export const getBookingCurrentDestinationLocation = ({ locations }: Booking) =>
  locations?.find(isOpenForDriver);

/** Its position; 0 also when no stop is left. */
export const getBookingCurrentDestinationIndex = ({ locations }: Booking) =>
  Math.max(0, locations?.findIndex(isOpenForDriver) ?? 0);

/** The stops at which the signed-in customer receives. */
export const getMyDestinations = ({ locations, recipient_dropoffs }: Booking) =>
  (locations ?? []).filter((_, index) => recipient_dropoffs?.includes(index));

export const getMyLastDestination = (booking: Booking) => getMyDestinations(booking).at(-1);

export const isMyLastDestinationCompleted = (booking: Booking) => {
  const last = getMyLastDestination(booking);
  return Boolean(last?.signature_updated_at) && last?.status === LOCATION_STATUS.delivered;
};

const isSeenByRecipient = ({ isInbound, userRole }: Booking) =>
  Boolean(isInbound) && userRole === USER_ROLE.RECIPIENT;

/** For a recipient, the own stop that comes next, or -1; for everybody else the driver's. */
export const getMyDestinationIndex = (booking: Booking) => {
  if (!isSeenByRecipient(booking)) return getBookingCurrentDestinationIndex(booking);
  const { locations, recipient_dropoffs } = booking;
  return (locations ?? []).findIndex(
    (stop, index) => recipient_dropoffs?.includes(index) && isOpenForRecipient(stop),
  );
};

export const getMyCurrentDestinationLocation = (booking: Booking) =>
  isSeenByRecipient(booking)
    ? booking.locations?.[getMyDestinationIndex(booking)]
    : getBookingCurrentDestinationLocation(booking);

/** Negative when the recipient has no open stop left. */
export const getNumberDestinationBeforeRecipient = (booking: Booking) =>
  getMyDestinationIndex(booking) - getBookingCurrentDestinationIndex(booking);

export const isSameInboundAndOutboundDestination = (booking: Booking) =>
  getNumberDestinationBeforeRecipient(booking) === 0;

// --- The map ---

export const getPinMarkerType = (index: number, count: number) => {
  if (index === 0) return 'from';
  return count > 2 ? 'order' : 'to';
};

/** The point of the stops-before label that sits on the driver, in parts of its size. */
export const getTooltipAnchor = (position?: string) => {
  switch (position) {
    case TRAILING_POSITION.LEFT:
      return { x: 1, y: 0.5 };
    case TRAILING_POSITION.RIGHT:
      return { x: 0, y: 0.5 };
    case TRAILING_POSITION.TOP:
      return { x: 0.5, y: 1 };
    default:
      return { x: 0.5, y: 0 };
  }
};

// --- Whether the driver may be followed ---

/** The hours before the pickup from which the driver is followed, as the vehicle type has them. */
export const trackingHours = ({ vehicle_type }: Booking) =>
  vehicle_type?.settings?.sending_eta_sms_period;

/** Without hours of its own, a vehicle type's drivers are dispatched two hours ahead. */
export const dispatchHours = (booking: Booking) => trackingHours(booking) || 2;

/** Whether the driver is on the way, or should be. */
export const isShowDriverMarker = (booking: Booking) => {
  if (booking.status === FTL_STATUS.delivery_in_progress) return true;
  // A stop that came without its stamp counts as signed here: the driver must not vanish.
  const wasSigned = ({ has_signature, signature_updated_at }: BookingLocation) =>
    has_signature || signature_updated_at !== 0;
  if (booking.locations?.some(wasSigned)) return true;
  if (booking.time_type === FTL_TIME_TYPE.IMMEDIATE) return true;
  const dispatched =
    convertSecondsTooMillis(booking.pickup_time) - dispatchHours(booking) * TIME_1_HOURS;
  return dispatched <= getCurrentTimestampMillis();
};

/** An accepted booking whose pickup is still far off. Without hours it never is. */
export const isEarlyToTracking = (booking: Booking) => {
  const { status, pickup_time } = booking;
  if (status !== FTL_STATUS.driver_accept_booking && status !== FTL_STATUS.fleet_accept_booking) {
    return false;
  }
  const hours = trackingHours(booking) ?? Number.POSITIVE_INFINITY;
  return convertSecondsTooMillis(pickup_time) - getCurrentTimestampMillis() > hours * TIME_1_HOURS;
};

export const isShowDriver = (booking: Booking) =>
  isShowDriverMarker(booking) &&
  !isEarlyToTracking(booking) &&
  !(isSeenByRecipient(booking) && getBookingCurrentDestinationIndex(booking) === 0);

/** Whether to tell a recipient how many stops come first. Reads `isShowDriver` of the record. */
export const isShowTrailingText = (booking: Booking) =>
  Boolean(booking.isShowDriver && booking.isInbound) &&
  !isSameInboundAndOutboundDestination(booking) &&
  booking.userRole !== USER_ROLE.SENDER &&
  !(booking.userRole === USER_ROLE.RECIPIENT && getBookingCurrentDestinationIndex(booking) === 0);

/** A shared booking none of whose own stops carries the customer's phone. */
export const isExternalInboundBooking = (booking: Booking, userPhone: string | undefined) => {
  const mine = getMyDestinations(booking);
  return (
    Boolean(booking.isInbound) &&
    mine.length > 0 &&
    !mine.some(({ recipient_phone }) => recipient_phone === userPhone)
  );
};

// --- Payment ---

export const isUsedCash = ({ total_fees }: Booking) => Number(total_fees) > 0;

export const isBookingPayByOnlinePayment = ({ payment_method_for_non_bp }: Booking) =>
  Boolean(payment_method_for_non_bp?.includes('online_payment'));
