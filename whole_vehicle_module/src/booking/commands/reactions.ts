// What follows from news about the open booking.
import type { AppThunk } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import {
  closeLayerNamed,
  selectNotificationBookingId,
  setNotificationEvent,
} from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { navigateToMyBookings } from '@vehicle/core/myBookings';
import { hideReimbursement } from '../state/actions';
import { getBookingDetail } from '../state/getBookingDetail';
import { laterForBooking } from '../state/timers';

/** The driver has been paid: nothing is left to confirm. */
export const onReceiveFeePushNoti: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { app, booking } = getState().vehicle;
  const bookingId = selectNotificationBookingId(getState());
  if (!bookingId || !isSameId(bookingId, booking.detail?.id)) return;
  if (!getBookingDetail.fulfilled.match(await dispatch(getBookingDetail({})))) return;

  dispatch(hideReimbursement());
  dispatch(setNotificationEvent(undefined));
  if (app.layerFullScreen.name !== LAYER_NAME.REIMBURSEMENT_DRIVER) return;
  laterForBooking(() => dispatch(closeLayerNamed(LAYER_NAME.REIMBURSEMENT_DRIVER)), 200);
};

/** To the past bookings; a cancellation's fee and reason lead there by themselves. */
export const checkNavigateToMyBookingThunk: AppThunk = (dispatch, getState) => {
  const { name } = getState().vehicle.app.layerFullScreen;
  if (name === LAYER_NAME.CANCEL_REASON || name === LAYER_NAME.PAY_CANCEL_FEE) return;
  dispatch(navigateToMyBookings());
};
