import { CREATE_STACK } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import type { ApiError, AppThunk } from '@common/state/types';
import { delay } from '@common/utils/delay';
import { setScrollToTopStep3 } from '@vehicle/core/appSlice';
import { handleNetworkError } from '@vehicle/core/errors';
import { checkingDiscount, fetchDistanceFeeV2 } from '../price/fetchPrice';
import { fetchTally } from '../price/fetchTally';
import {
  fetchSettingByArea,
  fetchWallet,
  getPaymentGateWaySetting,
  getSummaryStep,
} from '../price/priceSettings';
import { setPricingLoading } from '../state/createBookingSlice';
import { updateTimeTypeSelected } from '../state/firstStepSlice';
import { getQuickPickupTime } from '../time/pickupTime';
import { endInFailure, endLoading } from './endings';

export const fetchStepThreeTally = () => fetchTally({ screen: CREATE_STACK.BOOKING_STEP_THREE });

/** A guest has no wallet. */
export const loadWallet: AppThunk<Promise<void>> = async (dispatch, getState) => {
  if (getState().user.id) await dispatch(fetchWallet()).unwrap();
};

/** What step three loads when it opens: the price, after all that it depends on. */
export const initStepThree: AppThunk<Promise<void>> = async (dispatch, getState) => {
  dispatch(setPricingLoading(true));
  const code = getState().vehicle.createBooking.discount?.code;
  try {
    if (code) await dispatch(checkingDiscount({ code }));
    await dispatch(loadWallet);
    await dispatch(fetchSettingByArea()).unwrap();
    await dispatch(getPaymentGateWaySetting()).unwrap();
    await dispatch(fetchDistanceFeeV2()).unwrap();
    await dispatch(getSummaryStep()).unwrap();
  } catch (error) {
    handleNetworkError((error as ApiError).status, () => dispatch(initStepThree));
  }
};

/** Prices the booking as it stands now, in place of a price that no longer holds, and shows it. */
export const reCallPricing: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { firstStep, createBooking } = getState().vehicle;
  const { quickChoice, pickupTime = '' } = firstStep.timeTypeSelected ?? {};
  dispatch(fullViewScreenAction.showAppLoading());
  dispatch(setScrollToTopStep3(true));
  try {
    const soonest = getQuickPickupTime(quickChoice);
    const isLate = quickChoice?.id && soonest.getTime() > Date.parse(pickupTime);
    // Unless an edit has changed it, the driver comes at the booking's own time.
    const isBooked = Date.parse(pickupTime) === Number(createBooking.booked?.pickup_time) * 1000;
    if (isLate && !isBooked) {
      dispatch(updateTimeTypeSelected({ pickupTime: soonest.toISOString() }));
      await dispatch(fetchStepThreeTally());
    }
    await dispatch(loadWallet);
    await dispatch(getPaymentGateWaySetting()).unwrap();
    await dispatch(fetchDistanceFeeV2()).unwrap();
    await delay(1000);
    dispatch(endLoading);
  } catch (error) {
    await dispatch(endInFailure(error, () => dispatch(reCallPricing)));
  }
};
