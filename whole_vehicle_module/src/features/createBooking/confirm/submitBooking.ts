import { fullViewScreenAction } from '@common/state/actions';
import type { ApiError, AppThunk, RootState } from '@common/state/types';
import { isSameCustomer } from '@vehicle/core/account';
import {
  clearVisitorId,
  openLayer,
  selectIsEditing,
  setScrollToTopStep3,
} from '@vehicle/core/appSlice';
import { BOOKING_MODE, PAYMENT_VALIDATION } from '@vehicle/core/enums';
import { ERROR_CODE } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { OpenLayerRequest } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { fetchDistanceFeeV2 } from '../price/fetchPrice';
import { reportNewBooking } from '../reports/stepReports';
import { validPaymentMethodThunk } from '../request/onlinePayment';
import { createOrUpdateBookingThunk } from '../request/sendBooking';
import { ABANDONED } from '../state/createLoad';
import { attempt } from './attempt';
import { endInFailure, endLoading, reportApiError, showSomethingWentWrong } from './endings';
import type { OnBooked } from './types';

/** `validated` is the state as it was when the way to pay was checked. */
const onCreateOrUpdate =
  (onBooked: OnBooked, validated: RootState, isPaidOnline: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The phone's back button works behind the loading view: the form may have been left.
    if (!getState().vehicle.createBooking.pricing) throw ABANDONED;
    const sent = await dispatch(createOrUpdateBookingThunk());
    if (!createOrUpdateBookingThunk.fulfilled.match(sent)) {
      const error = (sent.payload ?? {}) as ApiError;
      if (error.status === ERROR_CODE.NETWORK_ERROR) {
        const retry = () => dispatch(attempt(onCreateOrUpdate(onBooked, validated, isPaidOnline)));
        return dispatch(endInFailure(error, retry));
      }
      // The operation shows any other refusal, and takes the loading view down in its own time.
      // An expired session would be given a guest's price; a company's customer would be refused one,
      // and led home without her form.
      if (error.status === 401) return;
      // Behind any other refusal comes the present price, which she has to see.
      dispatch(setScrollToTopStep3(true));
      return void dispatch(fetchDistanceFeeV2());
    }

    // The booking stands, and whoever is here now has no part in it.
    if (!isSameCustomer(validated, getState())) throw ABANDONED;

    dispatch(clearVisitorId());
    const { booking_id: bookingId, payment } = sent.payload ?? {};
    if (!bookingId) {
      const message = translate('unfortunatelyTheProcessHasStopped');
      return void dispatch(fullViewScreenAction.showError(message));
    }

    const { app, createBooking } = validated.vehicle;
    const { pricing } = createBooking;
    const isNormalEdit = selectIsEditing(validated);
    if (!isNormalEdit && app.bookingMode !== BOOKING_MODE.CANCEL_TO_EDIT) {
      reportNewBooking(bookingId, validated);
    }
    // An error that didn't stop the booking may stand in its place, with Confirm behind it.
    dispatch(fullViewScreenAction.showAppLoading());
    // What an edit adds is paid for its quote.
    const toPay = isNormalEdit ? pricing?.payment : payment;
    onBooked({
      paymentType: pricing?.object?.payment_method_for_non_bp,
      payment: (isPaidOnline && toPay) || undefined,
      bookingId,
      isNormalEdit,
      isMajor: Boolean(pricing?.object?.is_major),
    });
  };

const getObstacle = (outcome: string): OpenLayerRequest | undefined => {
  switch (outcome) {
    case PAYMENT_VALIDATION.PAYMENT_GAYWAY_ISSUE_IN_EDIT_MODE:
      return { name: LAYER_NAME.PAYMENT_GAYWAY_ISSUSE };
    case PAYMENT_VALIDATION.PAYMENT_GAYWAY_ISSUE:
      return { name: LAYER_NAME.PAYMENT_GAYWAY_ISSUSE, modalProps: { allowCollapse: false } };
    case PAYMENT_VALIDATION.FORCE_REFRESH_PRICING:
      return {
        name: LAYER_NAME.FORCE_REFRESH_DIALOG,
        childProps: { message: '' },
        modalProps: { allowCollapse: false, turnOnAnimated: false },
      };
  }
};

/** Sends the booking, if it can be paid in the way that was chosen. Fails when the check does. */
export const validatePaymentAndCreateBookingThunk =
  (onBooked: OnBooked): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const outcome = await dispatch(validPaymentMethodThunk())
      .unwrap()
      .catch((error: unknown) => {
        reportApiError('validatePaymentAndCreateBookingThunk');
        throw error;
      });

    switch (outcome) {
      case PAYMENT_VALIDATION.CREATE_BOOKING_WITH_NO_PAYMENT:
        return dispatch(onCreateOrUpdate(onBooked, state, false));
      case PAYMENT_VALIDATION.CREATE_BOOKING_ONLINE_PAYMENT:
      case PAYMENT_VALIDATION.CREATE_BOOKING_ONLINE_IN_EDIT_MODE:
        return dispatch(onCreateOrUpdate(onBooked, state, true));
    }
    dispatch(endLoading);
    const obstacle = getObstacle(outcome);
    if (obstacle) dispatch(openLayer(obstacle));
    else dispatch(showSomethingWentWrong());
  };
