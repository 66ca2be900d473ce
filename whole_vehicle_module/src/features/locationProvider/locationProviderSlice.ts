import { isIOS } from '@common/platform/os';
import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import { checkTallyDistance } from './checkTallyDistance';
import { LclLocationProviderThunkActions } from './lclLocation';
import {
  enterPlacesSearch,
  getAddressAutocomplete,
  getDevicePosition,
  getLocationDetail,
  getPlaceDetail,
  onPinMap,
  updateSession,
} from './search';
import type { PickedLocation } from './types';

export { updateSession } from './search';

export type LocationProviderState = {
  /** From the first suggestions to the place that is chosen; empty when no search is open. */
  sessionToken: string;
  /** The last point on the map that had an address. */
  locationSelected: PickedLocation | null;
  /** Covers the picker, whose back button then does nothing. */
  screenLoading: boolean;
  /** More results may be offered. */
  showMoreHelp: boolean;
  /** An empty list says so. */
  showEmptyPlaces: boolean;
  /** An entered text is looked up and checked: no suggestions meanwhile. */
  isEntering: boolean;
  /** The address under the pin is looked up. */
  isPining: boolean;
  mapHeight: number;
  /** Dash and gap of the route's legs on the picker's map, in metres. */
  dashLineScaleIOS: number;
  /** The request whose suggestions are awaited. Others come too late. */
  suggestionsRequest: string;
  /** The same for the one place that is looked up or checked. */
  placeRequest: string;
};

const initialState: LocationProviderState = {
  sessionToken: '',
  locationSelected: null,
  screenLoading: false,
  showMoreHelp: false,
  showEmptyPlaces: false,
  isEntering: false,
  isPining: false,
  mapHeight: 0,
  dashLineScaleIOS: 0,
  suggestionsRequest: '',
  placeRequest: '',
};

const uncover = (state: LocationProviderState) => {
  state.screenLoading = false;
  state.isEntering = false;
};

/** The newest look-up is the one that counts, and takes the older one's loading layer away. */
const beginLookUp = (state: LocationProviderState, { requestId }: { requestId: string }) => {
  state.placeRequest = requestId;
  uncover(state);
};

/** The customer has gone on without the place: its answer will find nobody waiting. */
const cancelLookUp = (state: LocationProviderState) => {
  state.placeRequest = '';
  uncover(state);
};

const { checkLclLLocation } = LclLocationProviderThunkActions;
const isChecking = isAnyOf(checkTallyDistance.pending, checkLclLLocation.pending);
const isChecked = isAnyOf(
  checkTallyDistance.fulfilled,
  checkTallyDistance.rejected,
  checkLclLLocation.fulfilled,
  checkLclLLocation.rejected,
);

/** What the screens of the address picker share. */
export const locationProviderSlice = createSlice({
  name: 'locationProvider',
  initialState,
  reducers: {
    updateLocationSelected: (state, { payload }: PayloadAction<PickedLocation | null>) => {
      state.locationSelected = payload;
    },
    /** The picker has closed. Answers that are on their way find nobody waiting. */
    clearLocationProviderData: () => initialState,
    setScreenLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.screenLoading = payload;
    },
    setIsEntering: (state, { payload }: PayloadAction<boolean>) => {
      state.isEntering = payload;
    },
    setEmptyPlaces: (state, { payload }: PayloadAction<boolean>) => {
      state.showEmptyPlaces = payload;
    },
    setIsPining: (state, { payload }: PayloadAction<boolean>) => {
      state.isPining = payload;
      // The pin stands elsewhere now.
      if (payload) cancelLookUp(state);
    },
    setProviderMapHeight: (state, { payload }: PayloadAction<number>) => {
      state.mapHeight = payload;
    },
    updateDashLineScaleIOS: (state, { payload }: PayloadAction<{ latitudeDelta: number }>) => {
      if (!isIOS) return;
      const metres = payload.latitudeDelta * 111 * 1000;
      state.dashLineScaleIOS = state.mapHeight ? (10 * metres) / state.mapHeight : 25;
    },
    /** The customer looks for the place on the map: one that is on its way isn't wanted any more. */
    mapOpened: (state) => cancelLookUp(state),
    /** The customer has typed on, or left the map. */
    searchChanged: (state) => {
      cancelLookUp(state);
      state.isPining = false;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(updateSession, (state, { payload }) => {
        state.sessionToken = payload;
      })

      .addCase(getAddressAutocomplete.pending, (state, { meta }) => {
        state.suggestionsRequest = meta.requestId;
        if (meta.arg.isLoading) state.screenLoading = true;
      })
      .addCase(getAddressAutocomplete.fulfilled, (state, { payload, meta }) => {
        if (payload) {
          state.showEmptyPlaces = true;
          state.showMoreHelp = !meta.arg.isShowMore;
        }
        // The layer may be that of an entered search by now.
        if (meta.arg.isLoading && !state.isEntering) state.screenLoading = false;
      })
      .addCase(getAddressAutocomplete.rejected, (state, { meta }) => {
        state.showEmptyPlaces = false;
        state.showMoreHelp = false;
        if (meta.arg.isLoading) state.screenLoading = false;
      })

      .addCase(getPlaceDetail.pending, (state, { meta }) => {
        beginLookUp(state, meta);
        state.screenLoading = true;
      })
      .addCase(getPlaceDetail.rejected, (state, { meta }) => {
        if (state.placeRequest === meta.requestId) state.screenLoading = false;
      })
      .addCase(getLocationDetail.pending, (state, { meta }) => beginLookUp(state, meta))
      .addCase(getDevicePosition.pending, (state, { meta }) => beginLookUp(state, meta))

      .addCase(enterPlacesSearch.pending, (state, { meta }) => {
        beginLookUp(state, meta);
        state.suggestionsRequest = '';
        state.screenLoading = true;
        state.isEntering = true;
      })
      .addCase(enterPlacesSearch.fulfilled, (state, { payload, meta }) => {
        if (state.placeRequest !== meta.requestId) return;
        state.showEmptyPlaces = true;
        state.showMoreHelp = true;
        if (!payload) uncover(state);
      })
      .addCase(enterPlacesSearch.rejected, (state, { meta }) => {
        if (state.placeRequest !== meta.requestId) return;
        state.showEmptyPlaces = true;
        state.showMoreHelp = false;
        uncover(state);
      })

      .addCase(onPinMap.pending, (state, { meta }) => beginLookUp(state, meta))
      .addCase(onPinMap.fulfilled, (state, { payload, meta }) => {
        if (!payload || state.placeRequest !== meta.requestId) return;
        state.isPining = false;
        state.locationSelected = payload;
      })

      // The check of a place that was found goes on under the same loading layer.
      .addMatcher(isChecking, (state, { meta }) => {
        state.placeRequest = meta.requestId;
        state.screenLoading = true;
      })
      .addMatcher(isChecked, (state, { meta }) => {
        if (state.placeRequest === meta.requestId) uncover(state);
      }),
});

export const locationProviderReducer = locationProviderSlice.reducer;

export const {
  updateLocationSelected,
  clearLocationProviderData,
  setScreenLoading,
  setIsEntering,
  setEmptyPlaces,
  setIsPining,
  setProviderMapHeight,
  updateDashLineScaleIOS,
  mapOpened,
  searchChanged,
} = locationProviderSlice.actions;
