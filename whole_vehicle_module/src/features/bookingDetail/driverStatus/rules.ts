/*
 * Decides, from the booking alone, whether its edits are under review, which texts describe the
 * wait and whether it can be followed on the map. The latter two both build on the first.
 */
import { FTL_STATUS, type FtlStatus, LOCATION_STATUS } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { isSubmittingEdits } from '@vehicle/booking/status';
import type { VehicleBookingRecord as Booking } from '@vehicle/core/types';
import type { VehicleTextKey } from '@vehicle/translate';

export const isUnderReview = ({ status, review_changes_timeout_at, is_major }: Booking) =>
  isSubmittingEdits({
    status,
    reviewChangesTimeoutAt: review_changes_timeout_at,
    isMajor: is_major,
  });

/** The title and the description of the wait for a driver. */
export const getLocatingTexts = (booking: Booking): [VehicleTextKey, VehicleTextKey] => {
  const isLocating = booking.status === FTL_STATUS.locating_driver;
  const hasAccepted = booking.driver_accept_changed_request;
  // The first match wins, so the order is part of the rule: a review outranks a cancellation by
  // the driver, which counts only while locating.
  if (isUnderReview(booking)) return ['submittingEdits', 'waitinggForYourDriver'];
  if (isLocating && booking.canceled_by_driver) {
    return ['holdOnAMoment', 'weAreReAssignningYourBooking'];
  }
  if (!booking.is_major) return ['assigning', 'thisWillTake1To3Minutes'];
  if (isLocating && hasAccepted === false) return ['holdOnAMoment', 'reassigningYouBookingBecause'];
  // The loose comparison covers null and undefined, an answer not yet given. A recovering booking
  // without an answer passes this line and gets the last pair.
  if (hasAccepted || (isLocating && hasAccepted == null)) {
    return ['reassigning', 'thisWillTake1To3Minutes'];
  }
  return ['reassigning', 'reassigningYouBookingBecause'];
};

const isOnTheMap = oneOf<FtlStatus>(
  'delivery_in_progress',
  'fleet_timeout',
  'driver_accept_booking',
  'fleet_accept_booking',
  'in_progress',
);

export const canFollow = (booking: Booking) => {
  const { status, isInbound, locations } = booking;
  const last = locations?.at(-1);
  const isEdited =
    status === FTL_STATUS.driver_accept_booking &&
    isUnderReview(booking) &&
    booking.driver_accept_changed_request;
  // Only the last stop tells of arrival, by a signature or by its status. A missing or empty list
  // leaves last undefined, which counts as not arrived.
  const hasArrived = last?.signature_updated_at || last?.status === LOCATION_STATUS.delivered;
  return isOnTheMap(status) && !isEdited && !(isInbound && hasArrived);
};
