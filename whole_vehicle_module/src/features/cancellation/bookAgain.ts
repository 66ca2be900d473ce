// The ways on, for a booking that has lost its driver.
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { openInnerScreen, openRoute } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { whenIdle } from '@common/platform/idle';
import type { AppThunk } from '@common/state/types';
import { createBookingStepOne } from '@vehicle/booking/commands/marks';
import { wasJustMade } from '@vehicle/booking/hooks/useBackDetail';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { setScrollToTopStep3 } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { isBookingAccount } from '../createBooking/account/bookingAccount';
import {
  prepareDataToDuplicateThunk,
  prepareDataToEditThunk,
} from '../createBooking/again/bookingAgain';
import { fetchDistanceFeeV2 } from '../createBooking/price/fetchPrice';
import {
  resetAssignDriver,
  setBookingId,
  setPricingLoading,
} from '../createBooking/state/createBookingSlice';
import { isStillOpen } from './shared';

export const duplicateBooking: AppThunk = (dispatch, getState) => {
  const id = getState().vehicle.booking.detail?.id;
  if (id) dispatch(prepareDataToDuplicateThunk(id));
};

/** The same, counted as a duplicate that was chosen on the booking's detail. */
export const duplicateAndReport: AppThunk = (dispatch, getState) => {
  const id = getState().vehicle.booking.detail?.id;
  if (!id) return;
  dispatch(duplicateBooking);
  VehicleNativeFunction.trackMoengageEvent(
    MOENGAGE_EVT.SELECT_DUPLICATE_ON_BOOKING_DETAILS,
    { 'From Booking ID': id, Product: 'FTL' },
    'moengage',
  );
  for (const tracker of [PinpointUtils, OpenPanelUtils]) {
    tracker.trackingDuplicateOnBookingDetails({ from_booking_id: id, product: 'ftl' });
  }
};

/** Keeps the booking among the saved ones, and goes on only when that has worked. */
export const saveAndThen =
  (next: AppThunk): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = getState().vehicle.booking.detail?.id;
    const isSaved = createBookingStepOne.fulfilled.match(await dispatch(createBookingStepOne()));
    if (isSaved && isStillOpen(getState(), id)) dispatch(next);
  };

/**
 * Back to a step of the form in which the booking was made. Without it, or under another account, a
 * new one is filled: further down may lie another booking's, which would be written over this one.
 */
const returnToStep =
  (step: string, goOn: AppThunk): AppThunk =>
  (dispatch, getState) => {
    const id = getState().vehicle.booking.detail?.id;
    if (!id) return;
    if (!wasJustMade() || !isBookingAccount(getState()))
      return void dispatch(prepareDataToEditThunk(true));
    openRoute(Modules.CREATION_STACK);
    openInnerScreen(step);
    dispatch(setBookingId(id));
    dispatch(goOn);
  };

export const pickAnotherDriver = returnToStep(CREATE_STACK.BOOKING_STEP_TWO, (dispatch) => {
  dispatch(resetAssignDriver());
  const params = { type: ASSIGN_DRIVER_TYPE.ASSIGN };
  whenIdle(() => openInnerScreen(CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER, params));
});

export const askDriverAgain = returnToStep(CREATE_STACK.BOOKING_STEP_THREE, (dispatch) => {
  dispatch(setScrollToTopStep3(true));
  dispatch(setPricingLoading(true));
  dispatch(fetchDistanceFeeV2());
});
