import { FTL_STATUS, type FtlStatus } from '@common/booking/enums';
import { isStatusCancelled, isStatusCompleted, oneOf } from '@common/booking/statusGroups';

export const checkCompletedStatusBooking = isStatusCompleted;

/** Unlike the lists of bookings, the booking's own screens know both spellings. */
export const checkCancelled = (status?: string | null) =>
  isStatusCancelled(status) || status === FTL_STATUS.cancelled;

/** Whether an edit first cancels the booking. */
export const checkIsCancelToEdit = oneOf<FtlStatus>(
  'locating_driver',
  'assigning_driver',
  'cs_finding_driver',
  'locating_driver_timeout',
  'waiting_for_customer',
  'fleet_timeout',
  'recovering',
);

export const checkIsOnGoing = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'booked',
  'fleet_timeout',
  'delivery_in_progress',
  'in_progress',
);
