/*
 * Follows the payment of a tip over a realtime path and brings the store up to date with its
 * events. The hook opens the listener when a payment under way becomes known, and onTipEvent
 * handles what arrives: it tracks the event, hands it to postOnce and then acts on the status. A
 * failed or paid status calls end, which notes the id and drops the slot, so that this payment is
 * not followed again.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed } from '@common/booking/statusGroups';
import { listen } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { tellOfExpiry } from '@vehicle/booking/commands/reactions';
import { useCustomerId } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import {
  isPaymentUnderWay,
  type PaymentEventRecord,
  paymentNews,
  paymentPath,
  postOnce,
} from '@vehicle/booking/realtime/presigned';
import { tippingSlot } from '@vehicle/booking/realtime/slots';
import { fetchVendorTippingSetting, getBookingDetailByKeys } from '@vehicle/booking/state/loads';
import { fetchCustomerPayment } from '@vehicle/booking/state/paymentLoads';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { LOCAL_EVT } from '@vehicle/core/analytics';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { useEffect, useEffectEvent, useRef } from 'react';
import { updateSettingPaymentTippingStatus } from './actions';
import { createPaymentTippingAsyncThunk, fetchTippingInfo, presignPayment } from './operations';

const reloadAfterTip: AppThunk<Promise<void>> = async (dispatch) => {
  // The other three loads wait for this one but are not awaited themselves, so the promise
  // resolves while they may still be running.
  await dispatch(fetchTippingInfo(''));
  dispatch(
    getBookingDetailByKeys(['total_fees', 'payment_pricing', 'vendor_tipping_amount', 'paid_at']),
  );
  dispatch(fetchVendorTippingSetting({}));
  dispatch(fetchCustomerPayment(''));
};

const onTipEvent =
  (event: PaymentEventRecord, end: () => void): AppThunk =>
  (dispatch, getState) => {
    const { presigned: _, ...told } = event;
    VehicleNativeFunction.trackMoengageEvent(LOCAL_EVT.FIREBASE_PAYMENT_TIPPING, told, 'local');
    // A failed post is swallowed here, so it neither holds up the status handling below nor
    // surfaces as an unhandled rejection.
    postOnce(event, (request) => dispatch(createPaymentTippingAsyncThunk(request)).unwrap()).catch(
      () => {},
    );

    const { status } = event;
    if (!status) return;
    if (isPaymentFailed(status)) {
      end();
      dispatch(updateSettingPaymentTippingStatus(status));
      const expired = tellOfExpiry(LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED);
      laterForBooking(() => dispatch(expired), 300);
    } else if (status === PAYMENT_STATUS_ENUM.paid) {
      end();
      dispatch(updateSettingPaymentTippingStatus(status));
      dispatch(reloadAfterTip);
    } else if (
      status === PAYMENT_STATUS_ENUM.initiated &&
      !getState().vehicle.vendorTipping.touchAddTip
    ) {
      // While touchAddTip is set, the popup does this itself; without the check the same payment
      // could be presigned twice.
      dispatch(presignPayment);
    } else {
      dispatch(fetchTippingInfo(''));
    }
  };

/** Follows the payment of a tip that was under way when it became known, up to its outcome. */
export const useFirebasePaymentTippingEvent = () => {
  const dispatch = useAppDispatch();
  const customerId = useCustomerId();
  const tip = useVehicleSelector(({ vendorTipping }) => vendorTipping.tipping_payment);
  const endedId = useRef<Id | null>(undefined);

  const attach = useEffectEvent(() => {
    // If payment 7 has ended and customerId then changes, the effect runs again with id 7, and the
    // comparison keeps it from listening once more.
    if (!isPaymentUnderWay(tip?.status) || tip?.id === endedId.current) return;
    const path = paymentPath(customerId, tip?.id);
    const end = () => {
      endedId.current = tip?.id;
      tippingSlot.drop();
    };
    return tippingSlot.want(path, () =>
      listen(
        path,
        paymentNews((event) => dispatch(onTipEvent(event ?? {}, end))),
      ),
    );
  });
  // A change of status alone does not run this again; attach reads the status that is current when
  // the id or the customer changes.
  useEffect(() => attach(), [tip?.id, customerId]);
};

export const unSubscribeFirebaseForPaymentTipping = tippingSlot.drop;
