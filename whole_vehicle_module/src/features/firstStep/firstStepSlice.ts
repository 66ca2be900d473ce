/*
 * Holds the first step's service list, its area's settings, the route results and a few flags of
 * the screen. A loaded service list is split into the services and everything else that came with
 * them. Starting a new booking drops what belongs to the booking but keeps what belongs to the
 * area, so services need no second load.
 */
import { changeUserAtStepOne } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { DISABLED_TYPE } from './enums';

/** The service types of the customer's area, with the area's further settings. */
export type CachedServiceType = {
  area_id?: Id | null;
  country_code?: string | null;
  data?: Record<string, unknown>[];
  [setting: string]: unknown;
};

/**
 * `isOptimizeRoute` tells which of the two routes counts: `routeCacheData` when it is true,
 * `roundTripRoute` otherwise.
 */
type FirstStepState = {
  serviceList: Record<string, unknown>[];
  serviceSetting: Omit<CachedServiceType, 'data'> | null;
  serviceAreaData: Record<string, unknown> | null;
  routeCacheData: Record<string, unknown> | null;
  isOptimizeRoute: boolean;
  roundTripRoute: Record<string, unknown> | null;
  isMapMoving: boolean;
  isUserChanged: boolean;
  /** What the customer tried to change while editing: a `DISABLED_TYPE`, or the name of a row. */
  disabledEditType: string;
};

const initialState: FirstStepState = {
  serviceList: [],
  serviceSetting: null,
  serviceAreaData: null,
  routeCacheData: null,
  isOptimizeRoute: false,
  roundTripRoute: null,
  isMapMoving: false,
  isUserChanged: false,
  disabledEditType: DISABLED_TYPE.NONE,
};

export const firstStepSlice = createSlice({
  name: 'firstStep',
  initialState,
  reducers: {
    // An empty payload leaves the previous services in place. One without `data` empties the list
    // and still replaces the settings.
    setServiceList: (state, { payload }: PayloadAction<CachedServiceType | null | undefined>) => {
      if (!payload) return;
      const { data = [], ...setting } = payload;
      state.serviceList = data;
      state.serviceSetting = setting;
    },
    // Returns a new state instead of changing the draft, so a field added to `initialState` is
    // reset too unless it is named here.
    resetBookingCreationData: ({ serviceList, serviceSetting, serviceAreaData }) => ({
      ...initialState,
      serviceList,
      serviceSetting,
      serviceAreaData,
    }),
    // The flag falls with the cache, so that it never points at a route that is gone.
    clearRouteCacheData: (state) => {
      state.routeCacheData = null;
      state.isOptimizeRoute = false;
    },
    updateRoundTripRoute: (state, { payload }: PayloadAction<FirstStepState['roundTripRoute']>) => {
      state.roundTripRoute = payload;
    },
    setIsMapMoving: (state, { payload }: PayloadAction<boolean>) => {
      state.isMapMoving = payload;
    },
    setDisabledEditType: (state, { payload }: PayloadAction<string>) => {
      state.disabledEditType = payload;
    },
  },
  // The action is shared with the rest of the app, hence its place outside `reducers`.
  extraReducers: (builder) =>
    builder.addCase(changeUserAtStepOne, (state, { payload }) => {
      state.isUserChanged = payload;
    }),
});

export const {
  setServiceList,
  resetBookingCreationData,
  clearRouteCacheData,
  updateRoundTripRoute,
  setIsMapMoving,
  setDisabledEditType,
} = firstStepSlice.actions;
