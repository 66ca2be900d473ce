import { FTL_TIME_TYPE } from '@common/booking/enums';
import { isIOS } from '@common/platform/os';
import type { ApiError, AppThunk, RootState } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { openLayer, selectIsEditing, setScrollToTopStep3 } from '@vehicle/core/appSlice';
import { ERROR_CODE } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { addDriverToFav } from '../drivers/driverOperations';
import { uploadAttachmentThunk } from '../extras/uploadAttachments';
import { fetchDistanceFeeV2 } from '../price/fetchPrice';
import { reportConfirmPress } from '../reports/stepReports';
import { getPriceRecord, isPriceCurrent } from '../state/selectors';
import { reChoosePickupTime } from '../time/datePicker';
import { getMinPickupTimeV2, isValidBookingTime } from '../time/pickupTime';
import { attempt, isConfirming } from './attempt';
import { endLoading, reportApiError, showSomethingWentWrong } from './endings';
import { fetchStepThreeTally, loadWallet, reCallPricing } from './stepThreeLoads';
import { validatePaymentAndCreateBookingThunk } from './submitBooking';
import type { OnBooked } from './types';

/** Sends the files that the server doesn't have yet. */
export const prepareToUploadAttachment: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const slots = getState().vehicle.createBooking.itemAttachmentFiles ?? [];
  if (slots.every((slot) => slot.id || Object.keys(slot).length === 0)) return;
  try {
    await dispatch(uploadAttachmentThunk()).unwrap();
  } catch (error) {
    const { status, message } = error as ApiError;
    reportApiError(`prepareToUploadAttachment: ${message}`);
    if (status !== ERROR_CODE.NETWORK_ERROR) dispatch(showSomethingWentWrong());
    throw error;
  }
};

/** The booking doesn't depend on it. */
const markedDriverAsFavorite: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { setting, vehicle } = getState();
  const driver = vehicle.createBooking.assignDriver;
  if (!setting.serverConfig.customer_assign_driver_toggle) return;
  if (driver && !driver.is_favorite_driver) await dispatch(addDriverToFav());
};

const getShouldReChoosePickupTime = (state: RootState) => {
  const { timeTypeSelected, vehicleSelected } = state.vehicle.firstStep;
  const { type, pickupTime } = timeTypeSelected ?? {};
  if (selectIsEditing(state) || type === FTL_TIME_TYPE.IMMEDIATE) return false;
  try {
    const lead = getMinPickupTimeV2(type, vehicleSelected?.settings);
    return !pickupTime || !isValidBookingTime(Date.parse(pickupTime), lead);
  } catch (error) {
    reportApiError('Failed To determine if pickup time should be re-chosen');
    throw error;
  }
};

const jobAfterReChoose =
  (onBooked: OnBooked): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const getTotal = () => getPriceRecord(getState().vehicle)?.total_fees;
    const seen = getTotal();
    await dispatch(fetchStepThreeTally());
    await dispatch(loadWallet);
    await dispatch(fetchDistanceFeeV2()).unwrap();
    if (getTotal() === seen) return dispatch(validatePaymentAndCreateBookingThunk(onBooked));
    // It may have been scrolled away, and the press would seem to have done nothing.
    dispatch(setScrollToTopStep3(true));
    Toast.show(translate('weHaveUpdatedYourPrice'));
    dispatch(endLoading);
  };

const confirm =
  (onBooked: OnBooked): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if ((getPriceRecord(state.vehicle)?.total_fees ?? 0) < 0) {
      Toast.show(translate('unfortunatelyTheProcessHasStopped'));
      return dispatch(endLoading);
    }
    await dispatch(prepareToUploadAttachment);
    await dispatch(markedDriverAsFavorite);
    if (!getShouldReChoosePickupTime(state)) {
      return dispatch(validatePaymentAndCreateBookingThunk(onBooked));
    }

    // The picker may be dismissed, and nobody hears of that.
    dispatch(endLoading);
    const goOn = () => void dispatch(attempt(jobAfterReChoose(onBooked)));
    dispatch(reChoosePickupTime(state.vehicle.firstStep.timeTypeSelected?.type, goOn));
  };

/** From the attachments to the booking. Unless it calls `onBooked`, it ends the loading view. */
export const onConfirmProceed = (onBooked: OnBooked) => attempt(confirm(onBooked));

/** A change that the driver has to agree to is asked about first: that dialog leads on itself. */
export const confirmInEditFlow =
  (onBooked: OnBooked): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getPriceRecord(getState().vehicle)?.is_major) return dispatch(onConfirmProceed(onBooked));
    dispatch(openLayer({ name: LAYER_NAME.SUBMIT_EDITS, modalProps: { allowCollapse: false } }));
  };

/** An account that can't book yet is completed by the host first. */
const onVerifyUserInfo =
  (onBooked: OnBooked): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { id, phone, account_type } = getState().user;
    if (isIOS && id && !phone) return VehicleNativeFunction.showVerifyPhoneNumberPopup(() => {});
    const proceed = () => dispatch(onConfirmProceed(onBooked));
    if (account_type === 'partial') VehicleNativeFunction.upgradeToNormalAccount(proceed);
    else await proceed();
  };

/**
 * Confirm of step three. Nobody is booked at a price, or by a way to pay, that she hasn't seen:
 * without them, Confirm loads and shows them.
 */
export const onConfirmBookingThunk =
  (onBooked: OnBooked): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (dispatch(isConfirming)) return;
    const state = getState();
    if (!isPriceCurrent(state.vehicle)) return dispatch(reCallPricing);
    if (selectIsEditing(state)) return dispatch(confirmInEditFlow(onBooked));

    reportConfirmPress(state);
    await dispatch(onVerifyUserInfo(onBooked));
  };
