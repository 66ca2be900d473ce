import { globalVariableService } from '@common/state/globalVariables';
import { getStore } from '@common/state/store';
import { useAppChange } from '@common/utils/useAppChange';
import { useFocusEffect } from '@react-navigation/native';
import { clearVisitorId } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { clearStepTwoData } from '@vehicle/features/createBooking/createBookingSlice';
import { useCallback, useEffect, useRef } from 'react';
import { resetBookingCreationData, setOngoingBooking } from '../../firstStepSlice';
import { getAppSettings } from '../../getAppSettings';
import { cancelPrefill } from './prefill';

const reloadSettings = () => void getStore().dispatch(getAppSettings({}));

/** What runs when the first step opens, is returned to, and closes. */
export const useFirstStepPreparationHooks = (onCreate: () => void) => {
  const isFirstTime = useRef(true);

  useAppChange({ onActiveCallback: reloadSettings });

  useFocusEffect(
    useCallback(() => {
      // Without a front page, the launch has just loaded them.
      const isLoaded = isFirstTime.current && !globalVariableService.getIsTurnOnFP();
      isFirstTime.current = false;
      if (!isLoaded) reloadSettings();
    }, []),
  );

  useEffect(() => {
    const { dispatch, getState } = getStore();
    if (getState().vehicle.app.bookingMode === BOOKING_MODE.CREATE) onCreate();
    return () => {
      cancelPrefill();
      dispatch(clearVisitorId());
      dispatch(clearStepTwoData());
      dispatch(resetBookingCreationData());
      dispatch(setOngoingBooking(null));
    };
  }, []);
};
