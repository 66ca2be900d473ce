/*
 * Decides what a press on a driver type leads to. An immediate booking gets a popup first,
 * whatever else holds; next, a choice with nobody behind it opens the list and leaves the stored
 * type alone. Otherwise the type is stored, directly or, when leaving ASSIGN, after the customer
 * confirms.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { openLayer } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import {
  onUnAssignDriver,
  setAssignDriverType,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import { getTimeType } from '@vehicle/features/createBooking/state/selectors';
import type { AssignDriverType } from '@vehicle/features/createBooking/state/types';
import { getDriverOrFleetInfo } from '../driverInfo';
import type { DriverListType } from '../routes';

const OPENING_DELAY = 200;

/** A press on All, Favorite or Assign. */
export const chooseDriverType =
  (chosen: AssignDriverType, openList: (type: DriverListType) => void): AppThunk =>
  (dispatch, getState) => {
    const { vehicle } = getState();
    const { assignDriverType, assignDriver, favoriteDriverAmount } = vehicle.createBooking;
    // A second press on the current type must not open a popup or report again.
    if (chosen === assignDriverType) return;

    const isFavorite = chosen === ASSIGN_DRIVER_TYPE.FAVORITE;
    const isAssign = chosen === ASSIGN_DRIVER_TYPE.ASSIGN;
    const type = isFavorite ? ASSIGN_DRIVER_TYPE.FAVORITE : ASSIGN_DRIVER_TYPE.ASSIGN;
    // FAVORITE with an amount of 0 has nobody, and so has ASSIGN without a driver. ALL never does,
    // so onNavigate opens no list for it.
    const hasNobody = isFavorite ? !favoriteDriverAmount : isAssign && !assignDriver;
    const modalProps = { allowCollapse: false };
    const report = () => isFavorite && VehicleMoengage.trackingFavoriteDriverSelected();
    const onNavigate = () => {
      // Uses what was found at the press, even if the popup calls it much later.
      if (hasNobody) setTimeout(() => openList(type), OPENING_DELAY);
    };

    if (getTimeType(vehicle) === FTL_TIME_TYPE.IMMEDIATE) {
      const childProps = { type, onNavigate };
      dispatch(openLayer({ name: LAYER_NAME.ASSIGN_DRIVER_AVAILABLE, modalProps, childProps }));
    } else if (hasNobody) {
      report();
      onNavigate();
    } else if (assignDriverType !== ASSIGN_DRIVER_TYPE.ASSIGN) {
      report();
      dispatch(setAssignDriverType(chosen));
    } else {
      const childProps = {
        driverName: assignDriver ? getDriverOrFleetInfo(assignDriver).name : '',
        // Nothing is changed or reported until the popup calls this, so closing it otherwise keeps
        // the driver. He is taken off before the new type is set.
        onUnassignDriver: () => {
          report();
          if (assignDriver) dispatch(onUnAssignDriver(assignDriver));
          dispatch(setAssignDriverType(chosen));
        },
      };
      dispatch(openLayer({ name: LAYER_NAME.CONFIRM_UNASSIGN_DRIVER, modalProps, childProps }));
    }
  };
