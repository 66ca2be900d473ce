import { isBpBooking } from '@common/state/business';
import type { RootState } from '@common/state/types';
import type { VehicleBookingRecord as Booking } from '@vehicle/core/types';
import { getDisputeEnd } from '@vehicle/features/reimbursements/disputeWindow';

const hasReimbursements = (booking: Booking) =>
  Boolean(
    (booking.allow_parking_fees && Number(booking.parking_fees) > 0) ||
      (booking.allow_tolls_fees && Number(booking.tolls_fees) > 0) ||
      booking.custom_reimbursements_info?.length ||
      booking.custom_reimbursements?.length,
  );

/** Until when the claims can be reviewed, in milliseconds: 0 if unknown, nothing without claims. */
export const selectReviewDeadline = ({ vehicle: { booking }, setting }: RootState) =>
  booking.detail?.completed_at && hasReimbursements(booking.detail)
    ? (getDisputeEnd(booking.detail, setting.serverConfig) ?? 0)
    : undefined;

/** The key of what the alert says, with so many milliseconds left to review; empty for nothing. */
export const getMainTile = (booking: Booking, remaining: number) => {
  const status = booking.reimbursement_status;
  const isOpen = remaining > 0;
  if (!status) {
    const isAsked = booking.need_confirmation || booking.waiting_for_customer_confirmation;
    return isAsked && !booking.isInbound && isOpen ? 'pleaseReviewReimbursement' : '';
  }
  // Nothing is handed to the driver.
  if (isBpBooking(booking) || booking.total_fees === 0) {
    return status === 'auto_confirmed' || booking.auto_confirm_at ? 'theDriversReimbursements' : '';
  }
  switch (status) {
    case 'auto_confirmed':
      return 'completeBookingByReimbursingYourDriver';
    case 'customer_confirmed':
      return isOpen ? 'waitingForDriverToConfirmReimbursement' : '';
    case 'driver_submitted_claim':
      return isOpen ? 'pleaseReviewReimbursement' : 'completeBookingByReimbursingYourDriver';
    default:
      return '';
  }
};
