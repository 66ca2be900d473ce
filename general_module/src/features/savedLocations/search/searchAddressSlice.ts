/*
 * Keeps the state of the address search and runs its two lookups, one on the map and one in the
 * saved locations. Each lookup notes its request id when it starts and may fill its list only
 * while that id is still the newest. The lists are tracked apart, so one can arrive or fail
 * without the other. Closing the search and logging out both return to the initial state.
 */
import { logoutAction } from '@common/state/actions';
import { createAppThunk } from '@common/state/store';
import { callRequest } from '@general/core/callRequest';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SavedLocationRecord } from '../types';
import { autoCompleteAddressApi, type Prediction, searchAddressInContactApi } from './api';

/**
 * SearchInput shows its own spinner for these requests.
 */
const QUIETLY = { showLoadingIndicator: false };

/**
 * Country and language are read from the state when the search runs. A null or undefined answer is
 * turned into a rejection, so the list shown before stays; an empty array is a valid answer and
 * empties it.
 */
export const autoCompleteAddress = createAppThunk<Prediction[], string>(
  'GENERAL/AUTO_COMPLETE_ADDRESS',
  async (address, { getState, rejectWithValue }) => {
    const { serverConfig, appHeader } = getState().setting;
    const found = await callRequest(autoCompleteAddressApi, QUIETLY, {
      address,
      country: serverConfig.current_country_code,
      language: appHeader['Accept-Language'],
    });
    return found ?? rejectWithValue({});
  },
);

export const searchAddressInContact = createAppThunk<SavedLocationRecord[], string>(
  'GENERAL/SEARCH_CONTACT_ADDRESS',
  async (text, { rejectWithValue }) =>
    (await callRequest(searchAddressInContactApi, QUIETLY, text)) ?? rejectWithValue({}),
);

/**
 * One row type for both sources, which is why AddressItem tests place_id and location_name to see
 * what it was given.
 */
export type AddressRowRecord = SavedLocationRecord & Prediction;
type OpenedAddress = { address?: string | null };

type SearchAddressState = {
  recentLocations: AddressRowRecord[];
  searchResult: { myLocation: SavedLocationRecord[]; mapApi: Prediction[] };
  selectedAddress: OpenedAddress | null;
  shouldShowRecentList: boolean;
  /** The newest request for each of the two lists. No other answer counts. */
  awaited: { myLocation?: string; mapApi?: string };
};

const initialState: SearchAddressState = {
  recentLocations: [],
  searchResult: { myLocation: [], mapApi: [] },
  selectedAddress: null,
  shouldShowRecentList: true,
  awaited: {},
};

export const searchAddressSlice = createSlice({
  name: 'GENERAL/searchAddress',
  initialState,
  reducers: {
    setSelectedAddress: (state, { payload }: PayloadAction<OpenedAddress>) => {
      state.selectedAddress = payload;
    },
    // Forgetting the awaited ids matters as much as emptying the lists: an answer still on its way
    // then matches nothing and cannot refill them.
    emptySearchAddress: (state) => {
      state.searchResult = initialState.searchResult;
      state.shouldShowRecentList = true;
      state.awaited = {};
    },
    resetState: () => initialState,
    setShouldShowRecentList: (state, { payload }: PayloadAction<boolean>) => {
      state.shouldShowRecentList = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(autoCompleteAddress.pending, ({ awaited }, { meta }) => {
        // Say request A starts and then B: this now holds B. If A answers last, its id differs
        // from B and its payload is dropped, so the list keeps the answer to the newer text.
        awaited.mapApi = meta.requestId;
      })
      .addCase(autoCompleteAddress.fulfilled, ({ awaited, searchResult }, { meta, payload }) => {
        if (awaited.mapApi === meta.requestId) searchResult.mapApi = payload;
      })
      .addCase(searchAddressInContact.pending, ({ awaited }, { meta }) => {
        awaited.myLocation = meta.requestId;
      })
      .addCase(searchAddressInContact.fulfilled, ({ awaited, searchResult }, { meta, payload }) => {
        if (awaited.myLocation === meta.requestId) searchResult.myLocation = payload;
      })
      .addCase(logoutAction, () => initialState),
});

export const { setSelectedAddress, emptySearchAddress, resetState, setShouldShowRecentList } =
  searchAddressSlice.actions;
