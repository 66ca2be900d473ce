/*
 * Ends the review: it confirms the claims and then decides where the customer goes next. A cash
 * payer outside a business booking first gets the driver popup, whose onback runs the same
 * confirmation that others start at once.
 */
import { MY_BOOKING_TAB } from '@common/booking/enums';
import { Modules } from '@common/navigation/routes';
import { confirmReimbursementsFTL } from '@common/state/actions';
import { isBpBooking } from '@common/state/business';
import type { AppThunk, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { closeLayer, openLayer, resetLayer, setWentFrom } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { navigateToMyBookings } from '@vehicle/core/myBookings';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { ConfirmReimbursement } from './operations';

const isDriverPopupOpen = ({ vehicle }: RootState) =>
  vehicle.app.layerFullScreen.name === LAYER_NAME.REIMBURSEMENT_DRIVER;

/**
 * Checks the name of the open layer first, so that a different layer is not closed by mistake.
 */
export const closeDriverPopup: AppThunk = (dispatch, getState) => {
  if (isDriverPopupOpen(getState())) dispatch(closeLayer());
};

const isPaidInHand = (booking: VehicleBookingRecord) =>
  !isBpBooking(booking) && Boolean(booking.payment_method_for_non_bp?.includes('cash'));

const confirmAndLeave =
  (booking: VehicleBookingRecord, leave: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read before the request, since the state may change while it runs and the branches below
    // clear it.
    const isFromList = getState().vehicle.app.wentFrom === Modules.GENERAL_MODULE;
    // After a failed confirmation the customer stays on the screen, and no popup is closed.
    if (!ConfirmReimbursement.fulfilled.match(await dispatch(ConfirmReimbursement()))) return;
    // The list is told before the check below, because its entry is out of date even if another
    // booking is now open.
    if (isFromList) dispatch(confirmReimbursementsFTL({ id: booking.id }));
    // A notification may have opened another booking meanwhile.
    if (!isSameId(getState().vehicle.booking.detail?.id, booking.id)) return;

    // Cash and list visits go on to leave(). A business or credit booking opened elsewhere returns
    // early, since navigating to the bookings already leaves the screen.
    if (isPaidInHand(booking)) {
      if (isDriverPopupOpen(getState())) dispatch(resetLayer());
      if (!isFromList) dispatch(getBookingDetail({}));
      dispatch(setWentFrom(''));
    } else if (isFromList) {
      dispatch(setWentFrom(''));
    } else if (isBpBooking(booking) || booking.payment_type === 'Credit') {
      return dispatch(navigateToMyBookings(MY_BOOKING_TAB.ON_GOING));
    }
    leave();
  };

/** Who pays in cash is first asked to hand the total to the driver. */
export const finishReview =
  (leave: () => void): AppThunk =>
  (dispatch, getState) => {
    const booking = getState().vehicle.booking.detail;
    if (!booking) return;
    const onback = () => void dispatch(confirmAndLeave(booking, leave));
    if (!isPaidInHand(booking)) return onback();
    dispatch(openLayer({ name: LAYER_NAME.REIMBURSEMENT_DRIVER, childProps: { onback } }));
  };
