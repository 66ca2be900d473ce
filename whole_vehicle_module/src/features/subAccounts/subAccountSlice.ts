import type { Id } from '@common/state/types';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { clearDataAfterSwitchAccount } from '../createBooking/state/createBookingSlice';
import type { SubAccountRecord } from './api';
import { getSubAccounts } from './operations';

/** `title` is the key of a text; `params` go to the server. */
export const sorts = [
  { id: 'default-1', title: 'sortKey.default', params: { sort_by: 'position', sort_dir: 'asc' } },
  { id: 'a-z-2', title: 'sortKey.a_z', params: { sort_by: 'name', sort_dir: 'asc' } },
  {
    id: 'recently-used-3',
    title: 'sortKey.recentlyUsed',
    params: { sort_by: 'last_used_at', sort_dir: 'desc' },
  },
] as const;
export type SortOption = (typeof sorts)[number];

export type SubAccountState = {
  /** Null until the first answer. */
  list: Record<Id, SubAccountRecord> | null;
  ids: Id[];
  selectedSortTag: SortOption;
  searchKey: string;
  /** The newest request for the list. Any other answer is late. */
  requestId?: string;
};

const initialState: SubAccountState = {
  list: null,
  ids: [],
  selectedSortTag: sorts[0],
  searchKey: '',
};

/** The customer's sub-account tags, their order and the search for one. */
export const subAccountSlice = createSlice({
  name: 'vehicle/subAccount',
  initialState,
  reducers: {
    onSearchTag: (state, { payload }: PayloadAction<string | undefined>) => {
      state.searchKey = payload || '';
    },
    setSortTag: (state, { payload }: PayloadAction<SortOption>) => {
      state.selectedSortTag = payload;
    },
    resetSortTag: (state) => {
      state.selectedSortTag = initialState.selectedSortTag;
      state.searchKey = '';
    },
  },
  extraReducers: (builder) =>
    builder
      // If the new account's tags fail to load, the other's must be neither offered nor booked.
      .addCase(clearDataAfterSwitchAccount, (state) => {
        state.list = null;
        state.ids = [];
      })
      .addCase(getSubAccounts.pending, (state, { meta }) => {
        state.requestId = meta.requestId;
      })
      .addCase(getSubAccounts.fulfilled, (state, { meta, payload }) => {
        if (meta.requestId !== state.requestId) return;
        state.ids = payload.map(({ id }) => id);
        state.list = Object.fromEntries(payload.map((tag) => [tag.id, tag]));
      }),
});

export const { onSearchTag, setSortTag, resetSortTag } = subAccountSlice.actions;
