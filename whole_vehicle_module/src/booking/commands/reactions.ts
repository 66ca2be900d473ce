// What follows from news about the open booking.
import type { AppThunk, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import {
  closeLayerNamed,
  openLayer,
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

const isFeeOrReasonOpen = ({ vehicle }: RootState) => {
  const { name } = vehicle.app.layerFullScreen;
  return name === LAYER_NAME.CANCEL_REASON || name === LAYER_NAME.PAY_CANCEL_FEE;
};

/** To the past bookings; a cancellation's fee and reason lead there by themselves. */
export const checkNavigateToMyBookingThunk: AppThunk = (dispatch, getState) => {
  if (!isFeeOrReasonOpen(getState())) dispatch(navigateToMyBookings());
};

type Expiry = LAYER_NAME.PAYMENT_TIME_EXPIRED | LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED;

/** What is unpaid of a booking ends with it, and must not take a cancellation's fee or reason away. */
export const tellOfExpiry =
  (name: Expiry): AppThunk =>
  (dispatch, getState) => {
    if (!isFeeOrReasonOpen(getState())) dispatch(openLayer({ name }));
  };
