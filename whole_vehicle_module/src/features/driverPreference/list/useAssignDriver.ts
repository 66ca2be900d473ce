/*
 * Turns a press on Assign into a stored driver or a popup. A fleet is taken at once; for a single
 * driver the network is checked, the blocking time fetched and compared with the pickup time. A
 * free driver is stored and the screen left, while a busy one leads to a popup that can put the
 * free times into the store. Failures offer the whole attempt again.
 */
import { useAppDispatch } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useNavigation } from '@react-navigation/native';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import { openLayer } from '@vehicle/core/appSlice';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { handleNetworkError } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { fetchDriverBlockingTime } from '@vehicle/features/createBooking/drivers/driverOperations';
import {
  setAsisgnDriver,
  setAvailableTime,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import type { PreferenceDriver } from '@vehicle/features/createBooking/state/types';
import { useLeave } from '@vehicle/ui/useLeave';
import { useState } from 'react';
import { checkIsDriverAvailable } from '../availability';
import { firstNameOf, isFleet } from '../driverInfo';
import type { DriverListType } from '../routes';

/**
 * Shared with ScheduleConflict, which stores a driver without going through the hook below.
 */
export const reportAssigned = () =>
  VehicleMoengage.trackingEventWithoutData(MOENGAGE_EVT.ASSIGN_DRIVER_SELECTED);

/** Assign: takes a driver who is free at the pickup time, and offers a busy one's free times. */
export const useAssignDriver = (type?: DriverListType) => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const leave = useLeave();
  const press = useFirstPress(1000);
  // The function itself is passed, so React calls it once and the same tracker lasts through later
  // renders.
  const [latest] = useState(createLatest);

  // Only the assign list reports the event here; with another type, or none, the driver is stored
  // without it.
  const take = (driver: PreferenceDriver) => {
    if (type === ASSIGN_DRIVER_TYPE.ASSIGN) reportAssigned();
    dispatch(setAsisgnDriver(driver));
    leave();
  };

  async function assign(driver: PreferenceDriver) {
    // Taken at the start of each attempt, retries included, and asked after the request, so that
    // an answer no longer wanted neither assigns a driver nor opens a popup over another screen.
    const isCurrent = latest.begin(() => screen.isFocused());
    // A fleet sends whoever is free.
    if (isFleet(driver)) return take(driver);
    const retry = () => void assign(driver);
    if ((await checkNetworkToShowPopup(retry)).isLostConnection) return;

    const outcome = await dispatch(fetchDriverBlockingTime({ driverId: driver.id }));
    if (!isCurrent()) return;
    // A failed thunk does not throw on dispatch but resolves to a rejected action, so the outcome
    // has to be looked at.
    if (!fetchDriverBlockingTime.fulfilled.match(outcome)) {
      return handleNetworkError(outcome.payload?.status, retry);
    }
    const { blockingTime: data, step, ETA, pickupTime, timeType } = outcome.payload;
    // Uses the pickup time and estimate that came with the answer, so the blocking time is judged
    // against the values it belongs to.
    if (checkIsDriverAvailable(data, ETA, pickupTime, timeType)) return take(driver);
    dispatch(
      openLayer({
        name: LAYER_NAME.DRIVER_NOT_AVAIBLE_FOR_ASSIGN,
        modalProps: { allowCollapse: false },
        childProps: {
          driverName: firstNameOf(driver.name),
          // Stores the data together with its step, as ScheduleConflict needs both to work out the
          // slots.
          onScheduleTool: () =>
            dispatch(setAvailableTime({ driverId: driver.id, blockingTime: { data, step } })),
        },
      }),
    );
  }

  return (driver: PreferenceDriver) => press(() => void assign(driver));
};
