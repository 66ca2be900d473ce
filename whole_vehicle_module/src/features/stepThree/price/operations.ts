// What the customer can change on the price card. Each change is priced anew.
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { fullViewScreenAction } from '@common/state/actions';
import type { AppThunk, Id } from '@common/state/types';
import { VehicleMoengage } from '@vehicle/core/analytics';
import {
  endInFailure,
  endLoading,
  tellFailure,
} from '@vehicle/features/createBooking/confirm/endings';
import {
  checkingDiscount,
  fetchDistanceFeeV2,
} from '@vehicle/features/createBooking/price/fetchPrice';
import {
  clearDiscountCode,
  selectePaymentMethod,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import type { DiscountVerdict } from '@vehicle/features/createBooking/state/types';

type Operation = AppThunk<Promise<void>>;

/**
 * Prices the booking behind the full-screen loading view. Without a change, as after a new payment
 * method, the request gets undefined.
 */
const priceBehindLoading =
  (change?: { useCredit: boolean }): Operation =>
  async (dispatch) => {
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      // unwrap turns a rejected request into a throw; without it the catch would miss the failure
      // and endLoading would follow as if a price had come.
      await dispatch(fetchDistanceFeeV2(change)).unwrap();
      dispatch(endLoading);
    } catch (error) {
      // The retry goes through the loading view again with the same change, so the customer's
      // choice is kept.
      await dispatch(endInFailure(error, () => dispatch(priceBehindLoading(change))));
    }
  };

export const chooseCredit = (useCredit: boolean) => priceBehindLoading({ useCredit });

export const choosePaymentMethod =
  (id: Id): Operation =>
  (dispatch) => {
    // Selected first, so that the store already holds the new method when pricing starts.
    dispatch(selectePaymentMethod({ id }));
    return dispatch(priceBehindLoading());
  };

/**
 * Puts up no loading view of its own, and so ends a failure with tellFailure instead of
 * endInFailure.
 */
const priceQuietly: Operation = async (dispatch) => {
  try {
    await dispatch(fetchDistanceFeeV2()).unwrap();
  } catch (error) {
    await dispatch(tellFailure(error, () => dispatch(priceQuietly)));
  }
};

/**
 * The two trackers in the loop take a lower-case verdict and the text 'null' for a missing id,
 * while VehicleMoengage takes a capitalised verdict and the ids as they are. An invalid code is
 * reported with a value of 0.
 */
const reportCode = (verdict: DiscountVerdict, discount?: number | null) => {
  const { discount_invalid: isInvalid, userId, companyId } = verdict;
  const code = {
    discount_code: verdict.discountCode.toLowerCase(),
    discount_value: isInvalid ? 0 : (discount ?? 0),
  };
  for (const tracker of [PinpointUtils, OpenPanelUtils]) {
    tracker.trackingApplyDiscountCode({
      ...code,
      discount_code_validation: isInvalid ? 'invalid' : 'valid',
      customer_id: userId || 'null',
      company_id: companyId || 'null',
    });
  }
  VehicleMoengage.trackApplyDiscountCode({
    ...code,
    discount_code_validation: isInvalid ? 'Invalid' : 'Valid',
    userID: userId,
    companyID: companyId,
  });
};

export const applyDiscountCode =
  (code: string): Operation =>
  async (dispatch) => {
    try {
      // A verdict marked discount_invalid takes the same path as a valid one: it is priced, then
      // reported.
      const verdict = await dispatch(checkingDiscount({ code })).unwrap();
      // Another code has been applied meanwhile, and asks for its own price.
      if (verdict.discountCode !== code) return;
      const price = await dispatch(fetchDistanceFeeV2()).unwrap();
      // Waits for the new price, which is where the value of the discount comes from.
      reportCode(verdict, price.object?.discount_amount);
    } catch (error) {
      // The retry checks the code again, even if only the pricing failed.
      await dispatch(tellFailure(error, () => dispatch(applyDiscountCode(code))));
    }
  };

export const declineDiscountCode: AppThunk = (dispatch) => {
  dispatch(clearDiscountCode());
  dispatch(fetchDistanceFeeV2());
};

/** A refused code has never been part of the price. */
export const removeDiscountCode: Operation = async (dispatch, getState) => {
  // Has to be read before the code is cleared, or the status would be gone.
  const wasPriced = getState().vehicle.createBooking.discount?.status === 'valid';
  dispatch(clearDiscountCode());
  if (wasPriced) await dispatch(priceQuietly);
};
