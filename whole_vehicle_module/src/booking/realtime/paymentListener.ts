import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed } from '@common/booking/statusGroups';
import { listen } from '@common/realtime/listen';
import { updatePaymentFromWholeVehicle } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { useEffect } from 'react';
import { shouldUpdateEditFlowThunk, updatePaymentSuccess2c2p } from '../commands/reactions';
import { useBookingId, useCustomerId } from '../hooks/fields';
import { useVehicleSelector } from '../hooks/store';
import { clearQuotePayment, setIsEditFlow, updatePaymentStatus } from '../state/actions';
import { getBookingDetail } from '../state/getBookingDetail';
import { getWatchedPayment, type VehicleState } from '../state/getters';
import { callWhichPaymentType, fetchCustomerPayment } from '../state/paymentLoads';
import { laterForBooking } from '../state/timers';
import { endFreshPayment } from './listenPaymentFirebase';
import { isPaymentUnderWay, type PaymentEventRecord, paymentPath } from './presigned';
import { paymentSlot } from './slots';

const reloadAfterPayment: AppThunk<Promise<void>> = async (dispatch) => {
  if (!fetchCustomerPayment.fulfilled.match(await dispatch(fetchCustomerPayment('')))) return;
  const outcome = await dispatch(getBookingDetail({}));
  if (!getBookingDetail.fulfilled.match(outcome)) return;
  dispatch(clearQuotePayment());
  dispatch(shouldUpdateEditFlowThunk(false, outcome.payload?.object.is_major));
};

const onPaymentStatus =
  (id: Id, paymentStatus: string): AppThunk =>
  (dispatch) => {
    if (isPaymentFailed(paymentStatus)) {
      paymentSlot.drop();
      dispatch(updatePaymentStatus(paymentStatus));
      dispatch(updatePaymentFromWholeVehicle({ id, paymentStatus }));
      dispatch(setIsEditFlow(false));
      laterForBooking(() => dispatch(openLayer({ name: LAYER_NAME.PAYMENT_TIME_EXPIRED })), 300);
    } else if (paymentStatus === PAYMENT_STATUS_ENUM.paid) {
      paymentSlot.drop();
      dispatch(updatePaymentFromWholeVehicle({ id, paymentStatus }));
      dispatch(updatePaymentSuccess2c2p);
      dispatch(reloadAfterPayment);
    } else {
      dispatch(callWhichPaymentType());
    }
  };

const getOpenPaymentId = (vehicle: VehicleState) => {
  const payment = getWatchedPayment(vehicle);
  return isPaymentUnderWay(payment?.status) ? payment?.id : undefined;
};

/** Follows the booking's payment, or the edit's, while it is under way. */
export const useFirebasePaymentEvent = () => {
  const dispatch = useAppDispatch();
  const bookingId = useBookingId();
  const customerId = useCustomerId();
  const paymentId = useVehicleSelector(getOpenPaymentId);

  useEffect(() => {
    if (!bookingId) return;
    const path = paymentPath(customerId, paymentId);
    return paymentSlot.want(path, () =>
      listen<PaymentEventRecord>(path, (value) => {
        if (value?.status) dispatch(onPaymentStatus(bookingId, value.status));
      }),
    );
  }, [bookingId, customerId, paymentId]);
};

/** Ends the payment's listener, whoever attached it. */
export const unSubscribeFirebaseForPayment = () => {
  endFreshPayment();
  paymentSlot.drop();
};

/** Undoes `unSubscribeFirebaseForPayment`, when the booking stays after all. */
export const reSubscribeFirebaseForPayment = paymentSlot.resume;
