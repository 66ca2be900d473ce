import type { MapPoint } from '@common/platform/map/types';
import { logoutAction } from '@common/state/actions';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A contact of the core service. The module reads none of its fields. */
export type SavedLocation = Record<string, unknown>;

type LocationsState = {
  /** The customer's own first, then the company's. */
  locations: SavedLocation[];
  /** Where the device was when the module opened. Empty when the host could not say. */
  initLocation?: Partial<MapPoint>;
};

export const FETCH_MY_LOCATIONS = 'MARITIME/FETCH_MY_LOCATIONS';
const myLocationsLoaded = createAction<SavedLocation[]>(`${FETCH_MY_LOCATIONS}/fulfilled`);

export const ADD_LOCATION = 'MARITIME/ADD_LOCATION';
const locationAdded = createAction<SavedLocation | undefined>(`${ADD_LOCATION}/fulfilled`);

export const setCurrentLocation = createAction<Partial<MapPoint>>('MARITIME/SET_CURRENT_LOCATION');

const initialState: LocationsState = { locations: [] };

export const locationsSlice = createSlice({
  name: 'MARITIME/location',
  initialState,
  reducers: {
    setDefaultLocation: (state, { payload }: PayloadAction<Partial<MapPoint>>) => {
      state.initLocation = payload;
    },
    resetLocationState: () => initialState,
  },
  extraReducers: (builder) =>
    builder
      .addCase(myLocationsLoaded, (state, { payload }) => {
        state.locations = payload;
      })
      .addCase(locationAdded, (state, { payload }) => {
        if (payload) state.locations.push(payload);
      })
      .addCase(setCurrentLocation, (state, { payload }) => {
        state.initLocation = payload;
      })
      .addCase(logoutAction, (state) => {
        state.locations = [];
      }),
});

export const { setDefaultLocation, resetLocationState } = locationsSlice.actions;
