/*
 * Decides what the customer sees when the booking takes on a new status. reactToStatus sorts by
 * that status: a search for a driver closes popups, a refusal or timeout opens the one for an
 * unavailable driver, and a cancellation goes to reactToCancel. Other statuses lead to nothing
 * here.
 */
import { FTL_STATUS, MY_BOOKING_TAB } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { checkNavigateToMyBookingThunk } from '@vehicle/booking/commands/reactions';
import { closeLayer } from '@vehicle/core/appSlice';
import { navigateToMyBookings } from '@vehicle/core/myBookings';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { isCustomerCancelling } from '@vehicle/features/cancellation/cancel';
import { closePopupIfNeed } from '@vehicle/features/cancellation/changes';
import { editFetchCheckingCancel } from '@vehicle/features/cancellation/retry';
import { openCanceled, openDriverNotAvailable } from './popups';

/** The chosen driver has other work at the time to which the booking was moved. */
const isDriverBlocked = (booking: VehicleBookingRecord) =>
  booking.is_major &&
  booking.is_assign_driver_booking &&
  !booking.canceled_by_driver &&
  !booking.canceled_by_customer &&
  !booking.driver_accept_changed_request;

/**
 * The first test that fits wins, so their order matters: a booking canceled by the driver gets the
 * canceled popup even if its canceled_status_was has a case below.
 */
const reactToCancel =
  (booking: VehicleBookingRecord): AppThunk<unknown> =>
  (dispatch) => {
    // The customer's own cancellation, still under way, gets no reaction from here.
    if (dispatch(isCustomerCancelling)) return;
    if (booking.recovery_status === 'decline_recovery') return dispatch(navigateToMyBookings());
    if (booking.is_driver_cancel) return dispatch(openCanceled());
    if (isDriverBlocked(booking)) return dispatch(openDriverNotAvailable({ isBlockingTime: true }));

    switch (booking.canceled_status_was) {
      case FTL_STATUS.locating_driver:
        // If the customer canceled, the thunk takes over; otherwise the way leads to the saved
        // bookings.
        return booking.canceled_by_customer
          ? dispatch(checkNavigateToMyBookingThunk)
          : dispatch(navigateToMyBookings(MY_BOOKING_TAB.SAVED));
      case FTL_STATUS.cs_finding_driver:
        return dispatch(editFetchCheckingCancel);
      // Does nothing on purpose of the case: without it, the default would lead away from the
      // booking.
      case FTL_STATUS.driver_accept_booking:
        return;
      default:
        return dispatch(checkNavigateToMyBookingThunk);
    }
  };

/** What follows when the booking has reached another status before the customer's eyes. */
export const reactToStatus =
  (booking: VehicleBookingRecord): AppThunk<unknown> =>
  (dispatch) => {
    switch (booking.status) {
      case FTL_STATUS.locating_driver:
      case FTL_STATUS.recovering:
      case FTL_STATUS.cs_finding_driver:
      case FTL_STATUS.assigning_driver:
      case FTL_STATUS.locating_driver_timeout:
        return dispatch(closePopupIfNeed);
      case FTL_STATUS.assigning_driver_timeout:
      case FTL_STATUS.driver_declined_booking:
        // Closes what is open first. The new popup follows after its load and a wait of 300, so
        // the two don't overlap.
        dispatch(closeLayer());
        return dispatch(openDriverNotAvailable(undefined, 300));
      case FTL_STATUS.canceled:
        return dispatch(reactToCancel(booking));
    }
  };
