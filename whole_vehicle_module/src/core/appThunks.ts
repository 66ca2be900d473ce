import { updateAppCountryCode, updateAppCurrentAreaId } from '@common/state/actions';
import { createLatest } from '@common/state/latest';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import {
  type BookingRequest,
  getBookingDetail,
} from '@vehicle/features/bookingDetail/getBookingDetail';
import { areaKeepTrackingApi } from '@vehicle/features/firstStep/api';
import { getAppSettings } from '@vehicle/features/firstStep/getAppSettings';
import { showNetWorkerErrorModal } from './appSlice';
import { getNetworkInfo } from './network';
import { VehicleNativeFunction } from './VehicleNativeFunction';

/** Loads the booking that is to be shown. Without a network the live map's dialog offers a retry. */
export const fetchInitData = createAppThunk(
  'APP/INIT_FETCH',
  async (
    { getBookingDetailParams }: { getBookingDetailParams: BookingRequest },
    { dispatch, rejectWithValue },
  ) => {
    try {
      const { isConnected } = await getNetworkInfo();
      if (isConnected) return await dispatch(getBookingDetail(getBookingDetailParams)).unwrap();
      dispatch(showNetWorkerErrorModal());
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);

type ServiceArea = { areaId?: Id | null; countryCode?: string; isLCL?: boolean };

/** Nobody waits for the outcome, so a failure says nothing. */
export const createSilentThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: null;
}>();

const latestArea = createLatest();

/** Makes an area the current one. A newer call overtakes an older one that is still on its way. */
export const updateServiceArea = createSilentThunk(
  'VEHICLE/APP/UPDATE_SERVICE_AREA',
  async (
    { areaId, countryCode = '', isLCL = false }: ServiceArea,
    { dispatch, rejectWithValue },
  ) => {
    if (!areaId) return rejectWithValue(null);
    const isNewest = latestArea.begin();
    try {
      dispatch(updateAppCurrentAreaId(areaId));
      dispatch(updateAppCountryCode(countryCode));
      await areaKeepTrackingApi(areaId);
      if (!isNewest()) return rejectWithValue(null);

      dispatch(getAppSettings({ areaId, isLCL }));
      VehicleNativeFunction.updateAreaIdForIOS(areaId);
      if (countryCode) VehicleNativeFunction.updateCountryCodeForIOS(countryCode);
      return { areaId, countryCode };
    } catch {
      return rejectWithValue(null);
    }
  },
);
