/*
 * Holds the saved locations, the ticks for copying and the record that the host hands over. A list
 * request notes its key and request id in `asked` when it starts, and its answer counts only while
 * that id is still the noted one. Adding, changing and deleting then alter the held rows in place,
 * without loading the list again. A logout puts everything back to the initial state, which also
 * disowns the requests that are still under way.
 */
import { logoutAction } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { convertJSON } from '@common/utils/convertJSON';
import { isSameId } from '@common/utils/isSameId';
import type { Product } from '@general/core/types';
import {
  createAction,
  createSlice,
  isPending,
  isRejected,
  type PayloadAction,
} from '@reduxjs/toolkit';
import {
  addLocation,
  copyLocation,
  deleteLocation,
  fetchMyLocation,
  getLocationDetail,
  updateLocation,
} from './operations';
import type { HandOverRecord, ListRequest, SavedLocationRecord } from './types';

/** The host sends it by its type. Without a record it clears the one that is held. */
export const onEditAddressFieldOnMyLocationFromNative = createAction<HandOverRecord | undefined>(
  'GENERAL/EDIT_ADDRESS_FIELD_ON_MY_LOCATION_FROM_NATIVE',
);

export type SavedLocationsState = {
  loading: boolean;
  /** The last list that was asked for didn't come: that there are no rows says nothing. */
  hasFailed?: boolean;
  data: SavedLocationRecord[];
  selectedId: Id | null;
  isCopying: boolean;
  /** In the order in which they were ticked. */
  selectedCopyIds: Id[];
  tracking: { product?: Product };
  addressFromNative?: HandOverRecord | null;
  /** The list that was asked for last. No other answer counts. */
  asked?: { key: string; requestId: string };
};

/**
 * There is no `asked` here, so after a reset or a logout an earlier list request matches nothing
 * and its answer is dropped.
 */
const initialState: SavedLocationsState = {
  loading: false,
  data: [],
  selectedId: null,
  isCopying: false,
  selectedCopyIds: [],
  tracking: {},
};

/**
 * The loading hook compares this key with that of the list asked for last. Type "both" and company
 * 501 give "both 501"; without a company the part after the space is empty.
 */
export const listKeyOf = ({ fetchType, companyId }: ListRequest) =>
  `${fetchType} ${companyId ?? ''}`;

export const locationsSlice = createSlice({
  name: 'GENERAL/location',
  initialState,
  reducers: {
    setLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.loading = payload;
    },
    setSelectedId: (state, { payload }: PayloadAction<Id | null | undefined>) => {
      state.selectedId = payload ?? null;
    },
    resetLocationState: () => initialState,
    setIsCopy: (state, { payload }: PayloadAction<boolean>) => {
      state.isCopying = payload;
      // Leaving the copy mode drops the ticks, so that the next copying starts with none.
      if (!payload) state.selectedCopyIds = [];
    },
    copyAllLocations: (state) => {
      // A record without an id becomes an empty array, which flatMap removes: ids 1, none and 3
      // give [1, 3].
      state.selectedCopyIds = state.data.flatMap(({ id }) => id ?? []);
    },
    unCopyAllLocations: (state) => {
      state.selectedCopyIds = [];
    },
    toggleCopyLocation: ({ selectedCopyIds }, { payload }: PayloadAction<Id>) => {
      const at = selectedCopyIds.indexOf(payload);
      if (at < 0) selectedCopyIds.push(payload);
      else selectedCopyIds.splice(at, 1);
    },
    resetNativeLocation: (state) => {
      delete state.addressFromNative;
    },
    setAddressFromNative: (
      state,
      { payload }: PayloadAction<object | string | null | undefined>,
    ) => {
      state.addressFromNative = convertJSON<HandOverRecord>(payload);
    },
    setTracking: (state, { payload }: PayloadAction<Product>) => {
      state.tracking.product = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(onEditAddressFieldOnMyLocationFromNative, (state, { payload }) => {
        state.addressFromNative = payload;
      })
      .addCase(fetchMyLocation.pending, (state, { meta: { arg, requestId } }) => {
        state.loading = true;
        state.hasFailed = false;
        // A newer request overwrites the older one here, and this alone is what makes the older
        // answer stale.
        state.asked = { key: listKeyOf(arg), requestId };
      })
      .addCase(fetchMyLocation.fulfilled, (state, { payload, meta }) => {
        // If A was overtaken by B, A's answer stops here and leaves `loading` true, because B is
        // still on its way.
        if (state.asked?.requestId !== meta.requestId) return;
        state.data = payload;
        state.loading = false;
      })
      .addCase(fetchMyLocation.rejected, (state, { meta }) => {
        // The rows already held stay after a failure; only the flag tells that they are not the
        // answer to the last request.
        if (state.asked?.requestId !== meta.requestId) return;
        state.loading = false;
        state.hasFailed = true;
      })
      .addCase(addLocation.fulfilled, (state, { payload }) => {
        // To a list that has come: alone it would seem to be the only one, or be another customer's.
        const isHeld = state.data.length > 0 || (state.asked && !state.hasFailed);
        // After a logout there are neither rows nor `asked`, so a late answer adds nothing. A list
        // that came back empty still has `asked` without a failure, and takes its first row.
        if (payload && isHeld) state.data.push(payload);
        state.loading = false;
      })
      .addCase(updateLocation.fulfilled, (state, { payload }) => {
        const known = payload && state.data.find(({ id }) => isSameId(id, payload.id));
        // Fields that the answer doesn't carry keep their old value. An unknown id changes no row.
        if (known) Object.assign(known, payload);
        state.loading = false;
      })
      .addCase(deleteLocation.fulfilled, (state, { payload }) => {
        // The payload is the id that the operation was called with.
        state.data = state.data.filter(({ id }) => !isSameId(id, payload));
        state.selectedId = null;
        state.loading = false;
      })
      .addCase(copyLocation.fulfilled, (state) => {
        // Only a success ends the copy mode. A refused copy leaves the mode and the ticks as they
        // are, ready for another try.
        state.isCopying = false;
        state.selectedCopyIds = [];
        state.selectedId = null;
      })
      .addCase(getLocationDetail.fulfilled, (state) => {
        state.selectedCopyIds = [];
      })
      .addCase(logoutAction, () => initialState)
      .addMatcher(isPending(addLocation, updateLocation, deleteLocation), (state) => {
        // Copying and fetching the details are not among these, so they leave `loading` alone.
        state.loading = true;
      })
      .addMatcher(isRejected(addLocation, updateLocation, deleteLocation), (state) => {
        state.loading = false;
      }),
});

export const {
  setLoading,
  setSelectedId,
  resetLocationState,
  setIsCopy,
  copyAllLocations,
  unCopyAllLocations,
  toggleCopyLocation,
  resetNativeLocation,
  setAddressFromNative,
  setTracking,
} = locationsSlice.actions;
