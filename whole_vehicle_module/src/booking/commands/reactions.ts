// What follows from news about the open booking.
import type { FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import type { AppThunk } from '@common/state/types';
import {
  closeLayerNamed,
  selectNotificationBookingId,
  setNotificationEvent,
} from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { navigateToMyBookings } from '@vehicle/core/myBookings';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { isPaymentScreen } from '../routes';
import { hideReimbursement } from '../state/actions';
import { getBookingDetail } from '../state/getBookingDetail';
import { laterForBooking } from '../state/timers';

/** The driver has been paid: nothing is left to confirm. */
export const onReceiveFeePushNoti: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { app, booking } = getState().vehicle;
  const bookingId = selectNotificationBookingId(getState());
  if (!bookingId || String(bookingId) !== String(booking.detail?.id)) return;
  if (!getBookingDetail.fulfilled.match(await dispatch(getBookingDetail({})))) return;

  dispatch(hideReimbursement());
  dispatch(setNotificationEvent(undefined));
  if (app.layerFullScreen.name !== LAYER_NAME.REIMBURSEMENT_DRIVER) return;
  laterForBooking(() => dispatch(closeLayerNamed(LAYER_NAME.REIMBURSEMENT_DRIVER)), 200);
};

const isPastPaying = oneOf<FtlStatus>(
  'locating_driver_timeout',
  'locating_timeout',
  'assigning_driver_timeout',
  'driver_declined_booking',
  'fleet_timeout',
  'canceled',
  'cancelled',
  'completed',
  'delivery_completed',
  'delivery_in_progress',
  'in_progress',
  'undeliverable',
  'cancel_to_edit',
  'canceled_rebook',
  'failed',
);

/** Calls `leave` when a payment screen is on top although there is nothing to pay any more. */
export const handleTimeOutStatusBookingWhenWaitingTippingThunk = (
  booking: VehicleBookingRecord | null | undefined,
  routes: readonly { name: string }[] | undefined,
  leave: () => void,
) => {
  if (isPaymentScreen(routes?.at(-1)?.name) && isPastPaying(booking?.status)) leave();
};

/** To the past bookings; a cancellation's fee and reason lead there by themselves. */
export const checkNavigateToMyBookingThunk: AppThunk = (dispatch, getState) => {
  const { name } = getState().vehicle.app.layerFullScreen;
  if (name === LAYER_NAME.CANCEL_REASON || name === LAYER_NAME.PAY_CANCEL_FEE) return;
  dispatch(navigateToMyBookings());
};
