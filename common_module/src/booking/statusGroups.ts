/*
 * Sorts booking and payment statuses into named groups, each a yes-or-no check that oneOf builds
 * from a fixed list. The groups overlap, so one status can pass several checks. Some checks
 * combine others: cancellation joins two groups, and payment expiry looks at the booking status
 * only when the payment status is `failed`.
 */
import { type FtlStatus, PAYMENT_STATUS_ENUM, type PaymentStatus } from './enums';

type Status = string | null | undefined;

/**
 * The match is exact, and null, undefined or an unknown status gives false. The cast only
 * satisfies the compiler; the type argument is what ties the listed names to a known union.
 */
export const oneOf =
  <Known extends string>(...known: Known[]) =>
  (status: Status) =>
    known.includes(status as Known);

export const isStatusEnRouteToPickup = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'booked',
);
export const isStatusInProgress = oneOf<FtlStatus>('delivery_in_progress', 'in_progress');
export const isStatusCompleted = oneOf<FtlStatus>('delivery_completed', 'completed');
export const isCanceledForGood = oneOf<FtlStatus>('canceled', 'un_listed', 'canceled_rebook');
export const isCanceledBeforeStart = oneOf<FtlStatus>(
  'cancel_to_edit',
  'assigning_driver_timeout',
  'driver_declined_booking',
);
export const isStatusCancelled = (status: Status) =>
  isCanceledForGood(status) || isCanceledBeforeStart(status);
export const isStatusAssigning = oneOf<FtlStatus>(
  'recovering',
  'cs_finding_driver',
  'locating_driver_timeout',
  'locating_driver',
  'assigning_driver',
  'waiting_approval',
  'approved',
);
/** As above, with "locating_timeout" in the place of "locating_driver_timeout". */
export const isUnassigned = oneOf<FtlStatus>(
  'recovering',
  'cs_finding_driver',
  'locating_timeout',
  'locating_driver',
  'assigning_driver',
  'waiting_approval',
  'approved',
);
/**
 * Not a union of the groups above: `locating_driver` is in it and also counts as assigning, while
 * `booked` and `in_progress` are left out.
 */
export const isOnGoingBooking = oneOf<FtlStatus>(
  'locating_driver',
  'assigning_driver',
  'cs_finding_driver',
  'driver_accept_booking',
  'fleet_accept_booking',
  'delivery_in_progress',
  'waiting_for_customer',
  'fleet_timeout',
  'recovering',
);

export const isPaymentFailed = oneOf<PaymentStatus>(
  PAYMENT_STATUS_ENUM.virtual_account_timeout,
  PAYMENT_STATUS_ENUM.presigned_timeout,
  PAYMENT_STATUS_ENUM.failed,
);
/**
 * Joins both lists, so either spelling of the timeout counts. `locating_near_driver` is compared
 * by itself because FtlStatus does not contain it. With a failed payment, `locating_driver`
 * therefore gives an expired payment and `delivery_in_progress` does not.
 */
const isWithoutDriver = (status: Status) =>
  status === 'locating_near_driver' || isStatusAssigning(status) || isUnassigned(status);

/**
 * Nobody can pay the booking any more. A payment that has failed ends the search for a driver, and
 * no more than that.
 */
export const isPaymentExpired = (status: Status, paymentStatus: Status) =>
  paymentStatus === PAYMENT_STATUS_ENUM.failed
    ? isWithoutDriver(status)
    : isPaymentFailed(paymentStatus);
/**
 * `paid` and `created` are neither here nor among the failed ones, so both checks give false for
 * them.
 */
export const isWaitingForPayment = oneOf<PaymentStatus>(
  PAYMENT_STATUS_ENUM.virtual_account_created,
  PAYMENT_STATUS_ENUM.presigned,
  PAYMENT_STATUS_ENUM.initiated,
);
