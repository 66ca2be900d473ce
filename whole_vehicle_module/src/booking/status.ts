/*
 * Turns the state of a booking into the one line that tells a customer where it stands. A header
 * is found by elimination: the payment comes first, then edits under review, the way to the
 * pickup, the road, and last the remaining statuses, so an earlier check hides the later ones. The
 * helpers mostly give the name of a stage, which is looked up in the translated texts at the very
 * end. Shared bookings have functions of their own, because sender and recipient are told
 * different things about the same route. Nothing is stored here, but the stage before the pickup
 * depends on the clock and can change while the record stays the same.
 */
import { FTL_STATUS, FTL_TIME_TYPE, type FtlStatus } from '@common/booking/enums';
import { convertSecondsTooMillis } from '@common/booking/stamps';
import {
  isCanceledBeforeStart,
  isCanceledForGood,
  isPaymentFailed,
  isStatusAssigning,
  isStatusCompleted,
  isStatusEnRouteToPickup,
  isStatusInProgress,
  isWaitingForPayment,
  oneOf,
} from '@common/booking/statusGroups';
import { isFinishedLocation, isSigned } from '@common/booking/stopWalk';
import { USER_ROLE } from '@vehicle/core/enums';
import { type FtlStage, getFTLStage } from '@vehicle/core/stages';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { getCurrentTimestampMillis, TIME_1_HOURS } from './dates';
import { isMyLastDestinationCompleted, trackingHours } from './stops';

type Booking = VehicleBookingRecord;
type Status = string | null | undefined;

/**
 * Waiting for payment is told only while a driver is being looked for, and never on a shared
 * booking.
 */
export const isPaymentExistOnBookingCard = (booking: Booking, paymentStatus: Status) =>
  isStatusAssigning(booking.status) && isWaitingForPayment(paymentStatus) && !booking.isInbound;

const canReviewEdits = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'fleet_timeout',
);
/** Whether the driver has yet to agree to the customer's changes. */
export const isSubmittingEdits = ({
  status,
  reviewChangesTimeoutAt,
  isMajor,
}: {
  status: Status;
  /**
   * Only its presence counts, and it isn't compared with the clock; 0 and null mean that no review
   * is running.
   */
  reviewChangesTimeoutAt?: number | string | null;
  isMajor?: boolean | null;
}) => canReviewEdits(status) && Boolean(reviewChangesTimeoutAt && isMajor);

// --- What the headers say ---

const stageBeforePickup = (booking: Booking): FtlStage => {
  // The arrival is checked before the time type, or an immediate booking would never get to "at
  // pickup".
  if (booking.locations?.[0]?.arrived_at) return 'AT_PICKUP';
  if (booking.time_type === FTL_TIME_TYPE.IMMEDIATE) return 'GOING_TO_PICKUP';
  // Unlike on the map, no hours means none here.
  const hours = trackingHours(booking) || 0;
  // The moment from which the driver counts as on the way. A pickup in one hour with 2 tracking
  // hours gives an hour ago, so the driver is going; with 0 hours it is the pickup time itself.
  const departure = convertSecondsTooMillis(booking.pickup_time) - hours * TIME_1_HOURS;
  return departure <= getCurrentTimestampMillis() ? 'GOING_TO_PICKUP' : 'CONFIRMED';
};

/**
 * Expects that the statuses on the way to the pickup and on the road are already dealt with.
 * Undefined means that the status has no text.
 */
const stageOfRest = (booking: Booking, showReassigning: boolean): FtlStage | undefined => {
  const { status } = booking;
  if (status === FTL_STATUS.fleet_timeout) return 'CONFIRMED';
  if (isStatusCompleted(status)) {
    return booking.need_confirmation || booking.waiting_for_customer_confirmation
      ? 'AWAITING_REIMBURSEMENT'
      : 'COMPLETED';
  }
  if (isCanceledForGood(status)) {
    // The driver's cancelling goes first, so with both flags set the driver is named.
    if (booking.canceled_by_driver) return 'DRIVER_CANCELED';
    return booking.canceled_by_customer ? 'CUSTOMER_CANCELED' : 'CANCELED';
  }
  if (isCanceledBeforeStart(status)) return 'CANCELED';
  if (status === FTL_STATUS.waiting_for_customer) return 'WAITING_FOR_CUSTOMER';
  if (!isStatusAssigning(status)) return;
  // Either a driver who backed out or a major edit makes it a repeated search, but only for
  // callers that ask for the difference.
  return showReassigning && (booking.canceled_by_driver || booking.is_major)
    ? 'RE_ASSIGNING'
    : 'ASSIGNING';
};

/** On the road. Stops are numbered only where there are several to tell apart. */
const roadText = ({ locations }: Booking) => {
  // Fetched anew on each call instead of once for the module, so that the texts follow a change of
  // language.
  const stage = getFTLStage();
  const stops = locations ?? [];
  if (stops.length === 0) return stage.IN_PROGRESS;
  // With a pickup and one destination, a number would tell nothing.
  if (stops.length <= 2) {
    return stops.at(-1)?.arrived_at ? stage.AT_DESTINATION : stage.GOING_TO_DESTINATION;
  }
  // Walks back from the last stop, so the furthest progress wins. Of four stops with 0 and 1
  // signed, stop 3 gives nothing, and at stop 2 the signature of stop 1 gives "destination 2". The
  // pickup at 0 is never a destination.
  for (let index = stops.length - 1; index > 0; index--) {
    if (stops[index]?.arrived_at) return `${stage.AT_DESTINATION} ${index}`;
    if (stops[index - 1]?.signature_updated_at) return `${stage.GOING_TO_DESTINATION} ${index}`;
  }
  return `${stage.GOING_TO_DESTINATION} 1`;
};

/** The stage of a booking in one line, or nothing for a status without one. */
export const getStatusHeader = (
  booking: Booking | null | undefined,
  showReassigning = false,
  paymentStatus?: Status,
): string => {
  if (!booking) return '';
  const stage = getFTLStage();
  // Goes before every look at the booking's status, so even a completed booking shows the expired
  // payment.
  if (isPaymentFailed(paymentStatus)) return stage.PAYMENT_EXPIRED;
  if (isPaymentExistOnBookingCard(booking, paymentStatus)) return stage.WAITING_FOR_PAYMENT;

  const { status, review_changes_timeout_at, is_major } = booking;
  const edits = { status, reviewChangesTimeoutAt: review_changes_timeout_at, isMajor: is_major };
  // Has to come before the next check: an accepted booking with open edits would otherwise show
  // the stage of its pickup.
  if (isSubmittingEdits(edits)) return stage.SUBMITTING_EDIT;
  if (isStatusEnRouteToPickup(status)) return stage[stageBeforePickup(booking)];
  if (isStatusInProgress(status)) return roadText(booking);
  const rest = stageOfRest(booking, showReassigning);
  return rest ? stage[rest] : '';
};

/** The same for a booking that its sender shares with its recipients. */
export const getInboundStatus = (booking: Booking): string => {
  const stage = getFTLStage();
  if (isStatusCompleted(booking.status)) return stage.COMPLETED;
  if (isCanceledForGood(booking.status)) return stage.CANCELED;
  // Everybody but the sender is treated as a recipient, also where no role is set. For them their
  // own last stop decides, not the whole route.
  if (booking.userRole !== USER_ROLE.SENDER) {
    return isMyLastDestinationCompleted(booking) ? stage.COMPLETED : translate('incomingDelivery');
  }
  const pickup = booking.locations?.[0];
  // Either sign is enough, so a pickup that was finished without a signature still counts as
  // ongoing.
  const isPickedUp = isSigned(pickup) || isFinishedLocation(pickup?.status);
  return translate(isPickedUp ? 'ongoingDelivery' : 'toPickup');
};

/** What stands in the place of a shared booking's time type. */
export const getInboundPickupStatus = (booking: Booking) => {
  // The own stop is looked at before the cancelling: whoever has received their goods reads
  // "completed" even if the booking was canceled later.
  if (isMyLastDestinationCompleted(booking) || isStatusCompleted(booking.status)) {
    return translate('inboundCompleted');
  }
  return translate(isCanceledForGood(booking.status) ? 'inboundCanceled' : 'inbound');
};

export const getPickupType = (timeType: Status) => {
  switch (timeType) {
    case FTL_TIME_TYPE.IMMEDIATE:
      return translate('timeType.immediate');
    case FTL_TIME_TYPE.FULL_DAY:
      return translate('timeType.fullDay');
    case FTL_TIME_TYPE.LONG_HAUL:
      return translate('timeType.longHaul');
    // Also the answer for a missing or unknown time type.
    default:
      return translate('timeType.schedule');
  }
};
