/*
 * Thunks for the driver of the open shipment: driving time, preference and picture. They take the
 * driver from the state and not from the caller, and their fulfilled results are stored by the
 * driver slice, except for the two time calculations. As the shipment can change during a request,
 * the preference thunks compare the driver's id before and after it.
 */
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { showError } from '@maritime/core/fullScreen';
import {
  type Drive,
  getRouteInfo,
  calculateTrafficBufferTime as trafficFactor,
} from '@maritime/core/routeInfo';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { getImageFromAWSPathApi } from '../serverConfig/api';
import * as TYPE from './actionTypes';
import * as api from './api';
import { prepareDrivingTimeByCoords } from './mapPoints';
import type { PreferenceChange } from './types';

/** In seconds, from the driver to the next stop. */
export const calculateDrivingTimeByCoords = createAsyncThunk<
  number | undefined,
  void,
  { state: RootState; rejectValue: 0 }
>(TYPE.CALCULATE_DRIVING_TIME, async (_, { getState, rejectWithValue }) => {
  const { origin, des } = prepareDrivingTimeByCoords(getState());
  // With either end unknown no route is asked for, and the payload is 0.
  if (!origin || !des) return rejectWithValue(0);
  const reply = await getRouteInfo(origin, des).catch(() => undefined);
  // A failed request or a reply without a route rejects with 0. A route that lacks a travel time
  // is still fulfilled, with undefined.
  return reply?.route ? (reply.route.travel_time ?? undefined) : rejectWithValue(0);
});

export const calculateTrafficBufferTime = createAppThunk<number, Drive>(
  TYPE.CALCULATE_TRAFFIC_BUFFER,
  trafficFactor,
);

const NO_DRIVER = 'Driver is empty';
const ANOTHER_DRIVER = 'Another driver';

const createDriverThunk = createAsyncThunk.withTypes<{
  state: RootState;
  rejectValue: ApiError | string;
}>();

export const getDriverPreference = createDriverThunk<string | null | undefined>(
  TYPE.GET_DRIVER_PREFERENCE,
  async (_, { getState, rejectWithValue }) => {
    const { driver } = getState().maritime;
    try {
      // Thrown inside the try, so it ends as the rejected payload like a failed request.
      if (!driver.id) throw NO_DRIVER;
      const reply = await api.getDriverPreferenceApi(driver.id, selectCompanyId(getState()));
      // The state is read anew after the wait. An answer for the former driver is rejected, or the
      // slice would store it for the present one.
      if (getState().maritime.driver.id !== driver.id) throw ANOTHER_DRIVER;
      return reply?.status;
    } catch (failure) {
      return rejectWithValue(failure as ApiError | string);
    }
  },
);

export const changeDriverPreference = createDriverThunk<PreferenceChange, PreferenceChange>(
  TYPE.CHANGE_DRIVER_PREFERENCE,
  async ({ preferenceType, actionType }, { dispatch, getState, rejectWithValue }) => {
    const { driver } = getState().maritime;
    try {
      if (!driver.id) throw NO_DRIVER;
      // An undo sends the same item as the change it takes back, with the two destroy flags added.
      const item = {
        driver_id: driver.id,
        item_type: preferenceType,
        company_id: selectCompanyId(getState()),
        ...(actionType === 'undo' && { _destroy: true, destroy_all: true }),
      };
      await api.changeDriverPreferenceApi({ customer_drivers_attributes: [item] });
      // The next shipment's driver is not the one that was banned.
      if (getState().maritime.driver.id !== driver.id) return rejectWithValue(ANOTHER_DRIVER);
      // The slice reads both fields: "add" stores the type, "undo" clears it.
      return { preferenceType, actionType };
    } catch (failure) {
      // A missing driver also lands here and shows this message, whereas a changed driver is
      // rejected above without one.
      dispatch(showError(failure, 'Failed to update driver preference'));
      return rejectWithValue(failure as ApiError | string);
    }
  },
);

export const loadDriverAvatar = createAppThunk<string, { s3Key: string }>(
  TYPE.LOAD_DRIVER_AVATAR,
  async ({ s3Key }) => {
    // The request takes a list of keys. One goes in, so the first entry is the answer.
    const address = (await getImageFromAWSPathApi([s3Key]))?.[0]?.value;
    // Throwing keeps an unusable reply from being fulfilled, and the slice's picture stays as it
    // was.
    if (!address || typeof address !== 'string') throw new Error('No address');
    return address;
  },
);
