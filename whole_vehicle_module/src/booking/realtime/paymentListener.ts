/*
 * Keeps the store in step with a payment that is under way. The hook picks the payment to watch
 * and asks the shared slot for a listener; an event first has the bank's request posted if that is
 * still due, then its status is dispatched. A status in between only dispatches
 * `callWhichPaymentType`, while a paid or failed one drops the listener, updates the store and
 * leads to a reload or to the notice of expiry.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed } from '@common/booking/statusGroups';
import { listen } from '@common/realtime/listen';
import { updatePaymentFromWholeVehicle } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { setForceChangeConfirmPopUp } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect } from 'react';
import { tellOfExpiry } from '../commands/reactions';
import { useBookingId, useCustomerId } from '../hooks/fields';
import { useVehicleSelector } from '../hooks/store';
import { getWatchedPayment } from '../payments';
import { updatePaymentStatus } from '../state/actions';
import { reloadBooking } from '../state/getBookingDetail';
import type { VehicleState } from '../state/getters';
import { callWhichPaymentType, fetchCustomerPayment } from '../state/paymentLoads';
import { laterForBooking } from '../state/timers';
import { endFreshPayment } from './listenPaymentFirebase';
import { isPaymentUnderWay, paymentNews, paymentPath, postOnce, postPresigned } from './presigned';
import { paymentSlot } from './slots';

const reloadAfterPayment =
  (isOfEdit: boolean): AppThunk =>
  (dispatch) => {
    dispatch(fetchCustomerPayment(''));
    // To a major one, the driver has yet to agree.
    const tellOfEdit = (booking?: VehicleBookingRecord) =>
      isOfEdit && !booking?.is_major && dispatch(setForceChangeConfirmPopUp(true));
    // The notice of the edit waits for the reloaded booking, as `is_major` is read from it.
    dispatch(reloadBooking(tellOfEdit));
  };

const onPaymentStatus =
  (id: Id, paymentId: Id | null | undefined, paymentStatus: string): AppThunk =>
  (dispatch, getState) => {
    const isLost = isPaymentFailed(paymentStatus);
    if (!isLost && paymentStatus !== PAYMENT_STATUS_ENUM.paid) {
      return void dispatch(callWhichPaymentType());
    }
    // The status is final. Dropping also remembers the node, so the slot does not attach again
    // while the same views still want it.
    paymentSlot.drop();
    // Read before the dispatches below, which may change the edit's payment.
    const isOfEdit = getState().vehicle.booking.quotePayment?.id === paymentId;
    dispatch(updatePaymentStatus(paymentStatus));
    // The lists show what was booked, which an edit's payment leaves as it is.
    if (!isOfEdit) dispatch(updatePaymentFromWholeVehicle({ id, paymentStatus }));
    if (!isLost) return void dispatch(reloadAfterPayment(isOfEdit));
    laterForBooking(() => dispatch(tellOfExpiry(LAYER_NAME.PAYMENT_TIME_EXPIRED)), 300);
  };

const getOpenPaymentId = (vehicle: VehicleState) => {
  const payment = getWatchedPayment(vehicle);
  // Without an id the path has a missing key, for which the slot attaches nothing, so a settled
  // payment isn't followed.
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
      listen(
        path,
        paymentNews((event) => {
          if (!event) return;
          // The bank may have failed to open the account when the payment was presigned.
          postOnce(event, postPresigned).catch(() => {});
          if (event.status) dispatch(onPaymentStatus(bookingId, paymentId, event.status));
        }),
      ),
    );
  }, [bookingId, customerId, paymentId]);
};

/** Ends the payment's listener, whoever attached it. */
export const unSubscribeFirebaseForPayment = () => {
  // This order matters: ending a fresh payment gives the slot back, which may attach the open
  // booking's listener at once, and the drop then ends that one too. The other way round it would
  // be left listening.
  endFreshPayment();
  paymentSlot.drop();
};

/** Undoes `unSubscribeFirebaseForPayment`, when the booking stays after all. */
export const reSubscribeFirebaseForPayment = paymentSlot.resume;
