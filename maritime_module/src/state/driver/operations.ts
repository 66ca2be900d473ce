import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { createLatest, createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { showError } from '../../core/fullScreen';
import {
  type Drive,
  getRouteInfo,
  calculateTrafficBufferTime as trafficFactor,
} from '../../core/routeInfo';
import { getImageFromAWSPathApi } from '../serverConfig/api';
import * as TYPE from './actionTypes';
import * as api from './api';
import { type AskedDriver, identityOf } from './driverSlice';
import { prepareDrivingTimeByCoords } from './mapPoints';
import type { PreferenceChange } from './types';

const legOf = ({ maritime: { bookingDetail, driver } }: RootState) =>
  `${bookingDetail.id} ${bookingDetail.headerStatusId} ${identityOf(driver)}`;

const routes = createShared<{ leg: string; seconds?: number }>();

/** In seconds, from the driver to the next stop. */
export const calculateDrivingTimeByCoords = createAsyncThunk<
  number | undefined,
  void,
  { state: RootState; rejectValue: 0 }
>(TYPE.CALCULATE_DRIVING_TIME, async (_, { getState, rejectWithValue }) => {
  const { origin, des } = prepareDrivingTimeByCoords(getState());
  if (!origin || !des) return rejectWithValue(0);
  const answer = await routes
    .newest(async () => {
      const leg = legOf(getState());
      const reply = await getRouteInfo(origin, des);
      if (!reply?.route) throw new Error('No route');
      return { leg, seconds: reply.route.travel_time ?? undefined };
    })
    .catch(() => undefined);
  return answer?.leg === legOf(getState()) ? answer.seconds : rejectWithValue(0);
});

export const calculateTrafficBufferTime = createAppThunk<number, Drive>(
  TYPE.CALCULATE_TRAFFIC_BUFFER,
  trafficFactor,
);

const createDriverThunk = createAsyncThunk.withTypes<{
  state: RootState;
  rejectValue: ApiError | string;
  fulfilledMeta: AskedDriver;
}>();

const NO_DRIVER = 'Driver is empty';

const latestPreference = createLatest();

export const getDriverPreference = createDriverThunk<string | null | undefined>(
  TYPE.GET_DRIVER_PREFERENCE,
  async (_, { getState, fulfillWithValue, rejectWithValue }) => {
    const { driver } = getState().maritime;
    if (!driver.id) return rejectWithValue(NO_DRIVER);
    const companyId = selectCompanyId(getState());
    const isCurrent = latestPreference.begin(() => selectCompanyId(getState()) === companyId);
    try {
      const reply = await api.getDriverPreferenceApi(driver.id, companyId);
      return fulfillWithValue(reply?.status, isCurrent() ? { driver: identityOf(driver) } : {});
    } catch (failure) {
      return rejectWithValue(failure as ApiError);
    }
  },
);

const preferenceChanges = createShared<unknown>();

export const changeDriverPreference = createDriverThunk<PreferenceChange, PreferenceChange>(
  TYPE.CHANGE_DRIVER_PREFERENCE,
  async (
    { preferenceType, actionType },
    { dispatch, getState, fulfillWithValue, rejectWithValue },
  ) => {
    const { driver } = getState().maritime;
    const companyId = selectCompanyId(getState());
    try {
      if (!driver.id) throw NO_DRIVER;
      const item = {
        driver_id: driver.id,
        item_type: preferenceType,
        company_id: companyId,
        ...(actionType === 'undo' && { _destroy: true, destroy_all: true }),
      };
      await preferenceChanges.join(
        () => api.changeDriverPreferenceApi({ customer_drivers_attributes: [item] }),
        JSON.stringify(item),
      );
      const isSameOwner = selectCompanyId(getState()) === companyId;
      const isShown = isSameOwner && identityOf(getState().maritime.driver) === identityOf(driver);
      // A reading that is still on its way was made before this change.
      if (isShown) latestPreference.cancel();
      return fulfillWithValue(
        { preferenceType, actionType },
        isShown ? { driver: identityOf(driver) } : {},
      );
    } catch (failure) {
      dispatch(showError(failure, 'Failed to update driver preference'));
      return rejectWithValue(failure as ApiError | string);
    }
  },
);

export const loadDriverAvatar = createAppThunk<string, { s3Key: string }>(
  TYPE.LOAD_DRIVER_AVATAR,
  async ({ s3Key }) => {
    const address = (await getImageFromAWSPathApi([s3Key]))?.[0]?.value;
    if (!address || typeof address !== 'string') throw new Error('No address');
    return address;
  },
);
