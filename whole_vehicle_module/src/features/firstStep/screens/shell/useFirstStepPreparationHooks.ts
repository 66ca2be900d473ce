import { logoutAction } from '@common/state/actions';
import { globalVariableService } from '@common/state/globalVariables';
import { getStore } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import { useOnLeave } from '@common/ui/ErrorBoundary';
import { useAppChange } from '@common/utils/useAppChange';
import { useFocusEffect } from '@react-navigation/native';
import { addListener } from '@reduxjs/toolkit';
import {
  clearVisitorId,
  resetLayer,
  setBookingMode,
  setOSAModalShow,
} from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerRequest } from '@vehicle/core/layers';
import { isFormOpening } from '@vehicle/features/createBooking/again/fillFirstStep';
import { getAppSettings } from '@vehicle/features/createBooking/services/getAppSettings';
import { clearStepTwoData } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  resetBookingCreationData,
  setOngoingBooking,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { useCallback, useEffect, useRef } from 'react';
import { cancelPrefill } from './prefill';

const reload = () => void getStore().dispatch(getAppSettings({}));

/** Those of all three steps, which go with the first one. */
const OWN_POPUPS: LayerRequest['name'][] = [
  LAYER_NAME.CONFIRMATION_DIALOG,
  LAYER_NAME.DATE_TIME_PICKER,
  LAYER_NAME.CHANGING_BOOKING_DETAILS,
  LAYER_NAME.FIRST_STEP_EYE_POPUP,
  LAYER_NAME.DROP_DOWN,
  LAYER_NAME.OPTIONS_SELECT_FILE,
  LAYER_NAME.CONFIRM_REMOVE_ATTACHMENT,
  LAYER_NAME.REQUIREMENTS_NOT_MET,
  LAYER_NAME.DRIVER_NOT_AVAIBLE_FOR_ASSIGN,
  LAYER_NAME.CONFIRM_UNASSIGN_DRIVER,
  LAYER_NAME.CONFIRM_NEW_PICKUP_TIME,
  LAYER_NAME.ASSIGN_DRIVER_AVAILABLE,
  LAYER_NAME.INVALID_ASSIGN_DRIVER,
  LAYER_NAME.LOCATION_NOTE,
  LAYER_NAME.CHANGE_BILLING_ACCOUNT,
  LAYER_NAME.PAYMENT_GAYWAY_ISSUSE,
  LAYER_NAME.FORCE_REFRESH_DIALOG,
  LAYER_NAME.UPDATE_PRICE,
  LAYER_NAME.SUBMIT_EDITS,
];

/** The next screen that draws popups would show them, as if they were about its own booking. */
const closePopups: AppThunk = (dispatch, getState) => {
  const { layerFullScreen, osaModal } = getState().vehicle.app;
  if (OWN_POPUPS.includes(layerFullScreen.name)) dispatch(resetLayer());
  if (osaModal.isVisible) dispatch(setOSAModalShow({ isVisible: false }));
};

const form = perStore(() => ({
  /** Root views that overlap share it: it is cleared when the last first step goes. */
  openSteps: 0,
  /** It has outlived a first step that failed, or belongs to one that still stands. */
  isInUse: false,
}));

/** What runs when the first step opens, is returned to, and closes. */
export const useFirstStepPreparationHooks = (onCreate: () => void) => {
  const isFirstTime = useRef(true);
  const isTakenOver = useRef(form().isInUse);

  useAppChange({ onActiveCallback: reload });

  // Signing out in the profile empties the form below it: coming back is an opening.
  useEffect(() => {
    const effect = () => {
      cancelPrefill();
      isFirstTime.current = true;
    };
    const listening = addListener({ actionCreator: logoutAction, effect });
    return getStore().dispatch(listening) as unknown as () => void;
  }, []);

  useFocusEffect(
    useCallback(() => {
      const isOpening = isFirstTime.current;
      isFirstTime.current = false;
      // Without a front page, the launch has just loaded them.
      if (!isOpening || globalVariableService.getIsTurnOnFP()) reload();

      // A push opens the step under a booking: it may ask for the phone's location, so it waits.
      const { app, firstStep } = getStore().getState().vehicle;
      const isFilled = isTakenOver.current && isLocated(firstStep.pickupLocation);
      if (isOpening && !isFilled && app.bookingMode === BOOKING_MODE.CREATE) onCreate();
    }, []),
  );

  useEffect(() => {
    form().openSteps += 1;
    form().isInUse = true;
    return () => {
      form().openSteps -= 1;
    };
  }, []);

  useOnLeave(() => {
    if (form().openSteps > 0) return;
    form().isInUse = false;
    const { dispatch } = getStore();
    cancelPrefill();
    dispatch(closePopups);
    // A push or an error can end an edit, too: the next booking must not be taken for one.
    if (!isFormOpening()) dispatch(setBookingMode(BOOKING_MODE.CREATE));
    dispatch(clearVisitorId());
    dispatch(clearStepTwoData());
    dispatch(resetBookingCreationData());
    dispatch(setOngoingBooking(null));
  });
};
