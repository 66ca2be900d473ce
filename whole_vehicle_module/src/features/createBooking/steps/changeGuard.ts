import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk, RootState } from '@common/state/types';
import { openLayer, selectIsEditing } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { Keyboard } from 'react-native';
import { hasEnoughFavorites } from '../drivers/favoriteDrivers';
import { onUnAssignDriver, setAssignDriverType } from '../state/createBookingSlice';

const getTypeWithoutDriver = (state: RootState) => {
  const { timeTypeSelected } = state.vehicle.firstStep;
  const isSoon =
    timeTypeSelected?.type === FTL_TIME_TYPE.IMMEDIATE || timeTypeSelected?.quickChoice;
  const isFavorite = !isSoon && hasEnoughFavorites(state);
  return isFavorite ? ASSIGN_DRIVER_TYPE.FAVORITE : ASSIGN_DRIVER_TYPE.ALL;
};

/**
 * Every change of what the booking requires goes through here: the driver who was picked for it may
 * no longer suit. The customer agrees to pick again, or nothing changes. `change` gets the state as
 * it was when it was asked for.
 */
export const showChangeBookingRequirementIfNeeded =
  (change: (state: RootState) => void): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { assignDriverType, assignDriver } = state.vehicle.createBooking;
    const isPicked = assignDriverType === ASSIGN_DRIVER_TYPE.ASSIGN && assignDriver;
    if (!isPicked || selectIsEditing(state)) return change(state);

    Keyboard.dismiss();
    // The popup waits until it has closed before it calls.
    const todo = () => {
      dispatch(onUnAssignDriver(assignDriver));
      dispatch(setAssignDriverType(getTypeWithoutDriver(state)));
      change(state);
    };
    dispatch(
      openLayer({
        name: LAYER_NAME.CHANGING_BOOKING_DETAILS,
        childProps: { todo },
        modalProps: { allowCollapse: false, allowCloseByPressBack: true },
      }),
    );
  };
