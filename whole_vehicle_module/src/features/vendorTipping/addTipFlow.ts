import { isEarlierDone, isUnknown } from '@common/api/unheard';
import { showLoading } from '@common/state/showLoading';
import type { AppThunk } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { Toast } from '@common/ui/Toast';
import { trackingMoEngage } from '@vehicle/booking/commands/trackingMoEngage';
import { isDropped } from '@vehicle/booking/state/failures';
import { fetchVendorTippingSetting, getBookingDetailByKeys } from '@vehicle/booking/state/loads';
import { fetchCustomerPayment } from '@vehicle/booking/state/paymentLoads';
import { isBookingPayByOnlinePayment } from '@vehicle/booking/stops';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { closeLayerNamed, openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { updateTouchAddTip } from './actions';
import { addTip, presignPayment, verifyTippingAsyncThunk } from './operations';

const PAUSE_MS = 300;
/** The booking's screen opens the payment as soon as it is ready. This is for when it never is. */
const PAYMENT_PATIENCE_MS = 6000;

const pause = () => new Promise<void>((goOn) => VehicleNativeFunction.delay(PAUSE_MS, goOn));

const closeSheet = () => closeLayerNamed(LAYER_NAME.VENDOR_TIPPING);

const handlePaymentPresign =
  (hideLoading: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateTouchAddTip(true));
    await dispatch(presignPayment);
    dispatch(closeSheet());
    setTimeout(hideLoading, PAYMENT_PATIENCE_MS);
  };

const refreshBookingDetails: AppThunk<Promise<unknown>> = (dispatch) =>
  Promise.all([
    dispatch(getBookingDetailByKeys(['total_fees', 'vendor_tipping_amount', 'credit_amount'])),
    dispatch(fetchVendorTippingSetting({})),
  ]);

const showSuccessMessage =
  (hideLoading: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(closeSheet());
    setTimeout(() => Toast.show(translate('addedTip')), 200);
    await pause();
    hideLoading();
  };

const giveTip =
  (amount: number, hideLoading: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const booking = getState().vehicle.booking.detail;
    await pause();
    dispatch(trackingMoEngage(MOENGAGE_EVT.CONFIRM_ADD_TIP_CLICKED, { tipAmount: amount }));

    const isOnline = Boolean(booking && isBookingPayByOnlinePayment(booking));
    if (
      isOnline &&
      verifyTippingAsyncThunk.rejected.match(await dispatch(verifyTippingAsyncThunk()))
    ) {
      await pause();
      hideLoading();
      dispatch(openLayer({ name: LAYER_NAME.ACTION_NEEDED }));
      return;
    }
    // A notification may have opened another booking, and the tip is not meant for that.
    if (getState().vehicle.booking.detail?.id !== booking?.id) return hideLoading();

    const added = await dispatch(addTip({ amount }));
    if (addTip.rejected.match(added)) {
      // It may have been added, and must not be with the next press.
      if (isUnknown(added.payload)) dispatch(closeSheet());
      if (isEarlierDone(added.payload)) void dispatch(fetchVendorTippingSetting({}));
      if (!isDropped(added.payload)) console.log('addTip failed', added.payload?.status);
      return hideLoading();
    }
    if (isOnline) {
      // Its payment couldn't be read there.
      if (!added.payload?.payment) await dispatch(fetchVendorTippingSetting({}));
      return dispatch(handlePaymentPresign(hideLoading));
    }
    await dispatch(refreshBookingDetails);
    await dispatch(showSuccessMessage(hideLoading));
  };

const tips = createShared<void>();

/** Registers a tip. One that is paid online is presigned, and the booking's screen takes over. */
export const submitTip =
  (amount: number): AppThunk<Promise<void>> =>
  // The loading view takes a moment to cover the button.
  (dispatch) =>
    tips.join(async () => {
      const hideLoading = dispatch(showLoading);
      try {
        await dispatch(giveTip(amount, hideLoading));
      } catch (error) {
        dispatch(closeSheet());
        hideLoading();
        console.log('addTip error', error);
      }
    });

/** After the gateway has refused the terms of a tip: the payment brings the new ones. */
export const reloadTippingTerms: AppThunk<Promise<void>> = async (dispatch) => {
  const hideLoading = dispatch(showLoading);
  await pause();
  await dispatch(fetchCustomerPayment(''));
  hideLoading();
};
