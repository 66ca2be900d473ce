/*
 * Keeps the favourite, banned and recent lists with their loading flags, and the selection made in
 * the first two. Screens change selections directly through the reducers, while loads, additions
 * and removals arrive as thunk actions matched by their type strings. A load writes its result
 * only if it is the latest one for its list. Additions dim the recent list and take the driver out
 * of it; removals dim their own list until a load ends. Logging out resets everything.
 */
import { logoutAction } from '@common/state/actions';
import type { Id, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { sortDriver } from './rules';
import {
  type KeptList,
  type ListName,
  type LoadOptions,
  OPERATION,
  type PreferenceDriver,
} from './types';

type ListState = {
  /** A spinner stands in the list's place. */
  loading: boolean;
  list: PreferenceDriver[];
  refreshing: boolean;
  /** A change is on its way, and the list is dimmed. */
  screenLoading: boolean;
  /**
   * Set when the latest load has ended without a list; it stays as it was while a new load is
   * running.
   */
  hasFailed: boolean;
  /** The load whose answer counts. */
  requestId?: string;
};
type KeptListState = ListState & { isSelection: boolean; selectedDrivers: PreferenceDriver[] };

export type DriverState = Record<KeptList, KeptListState> & {
  recent: ListState;
  /** The driver whose whole fleet is about to become a favourite. */
  addingFleetInfo: (PreferenceDriver & { wentFrom?: string | null }) | null;
  /** `favorites` holds what a referral code has found. */
  isSearching: boolean;
};

const noList: ListState = {
  loading: false,
  list: [],
  refreshing: false,
  screenLoading: false,
  hasFailed: false,
};
const noKeptList: KeptListState = { ...noList, isSelection: false, selectedDrivers: [] };
/**
 * Both kept lists start from the same object. That does no harm, as reducers write to Immer drafts
 * and leave the original untouched.
 */
const initialState: DriverState = {
  favorites: noKeptList,
  banned: noKeptList,
  recent: noList,
  addingFleetInfo: null,
  isSearching: false,
};

/**
 * The argument is optional because a load may be dispatched without options.
 */
type Outcome<Payload = unknown> = PayloadAction<
  Payload,
  string,
  { arg?: LoadOptions; requestId: string }
>;
type About<More = unknown> = PayloadAction<{ type: KeptList } & More>;

export const driverSlice = createSlice({
  name: 'GENERAL/drivers',
  initialState,
  reducers: {
    // The picks are emptied both on entering and on leaving, so selection mode starts with none.
    toggleSelection: (state, { payload }: About<{ isSelection: boolean }>) => {
      state[payload.type].selectedDrivers = [];
      state[payload.type].isSelection = payload.isSelection;
    },
    // Works as a toggle by id: with driver 7 picked, picking 7 again leaves none, and a third time
    // brings him back.
    selectDriver: (state, { payload: { type, driver } }: About<{ driver: PreferenceDriver }>) => {
      const { selectedDrivers } = state[type];
      const place = selectedDrivers.findIndex(({ id }) => isSameId(id, driver.id));
      if (place < 0) selectedDrivers.push(driver);
      else selectedDrivers.splice(place, 1);
    },
    resetSelectedDriver: (state, { payload }: About) => {
      state[payload.type].selectedDrivers = [];
    },
    resetDriverState: () => initialState,
    // The request id goes too, since noList has none, so a load still running can't write its
    // answer.
    clearRecentDrivers: (state) => {
      state.recent = noList;
    },
    setAddingFleetInfo: (state, { payload }: PayloadAction<DriverState['addingFleetInfo']>) => {
      state.addingFleetInfo = payload;
    },
    setIsSearching: (state, { payload }: PayloadAction<boolean>) => {
      state.isSearching = payload;
    },
  },
  extraReducers: (builder) => {
    // Action types are built as strings from OPERATION, so each value there must be the type
    // prefix of its thunk. addCase throws if a type is registered twice, so these values must also
    // differ from one another.
    const on = <Payload>(
      type: string,
      reducer: (state: DriverState, action: Outcome<Payload>) => void,
    ) => builder.addCase<string, Outcome<Payload>>(type, reducer);
    const dim = (type: string, name: ListName, isDimmed: boolean) =>
      on(type, (state) => {
        state[name].screenLoading = isDimmed;
      });

    for (const name of ['favorites', 'banned', 'recent'] as const) {
      const load = OPERATION.load[name];
      // Shared by success and failure: a missing list means failure, while an empty array is a
      // success with no drivers. On failure the old rows stay. The recent list isn't undimmed
      // here, because an addition may still be running; its own outcome does that.
      const end = (state: DriverState, { meta }: Outcome, list?: PreferenceDriver[]) => {
        const held = state[name];
        // If load A is followed by load B, B's id is the one held. A's answer is then dropped,
        // even if it comes last, so an old search can't overwrite a newer one.
        if (held.requestId !== meta.requestId) return;
        Object.assign(held, { loading: false, refreshing: false, hasFailed: !list });
        if (list) held.list = name === 'favorites' ? sortDriver(list) : list;
        // A removal keeps the list dimmed until it has been loaded again.
        if (name !== 'recent') held.screenLoading = false;
      };
      // Both flags are set afresh, so a new load takes over from the one before. A load without
      // options shows neither spinner and leaves the rows in view.
      on(`${load}/pending`, (state, { meta }) => {
        state[name].loading = Boolean(meta.arg?.loading);
        state[name].refreshing = Boolean(meta.arg?.refreshing);
        state[name].requestId = meta.requestId;
      });
      on<PreferenceDriver[]>(`${load}/fulfilled`, (state, action) =>
        end(state, action, action.payload),
      );
      // Reducers are called with state and action alone, so list is undefined and end treats the
      // load as failed.
      on(`${load}/rejected`, end);
    }

    // A removal that succeeds has no case of its own: the dimming lasts until the list's next load
    // ends. Additions dim the recent list, whichever kept list they add to.
    for (const name of ['favorites', 'banned'] as const) {
      dim(`${OPERATION.remove[name]}/pending`, name, true);
      dim(`${OPERATION.remove[name]}/rejected`, name, false);
      dim(`${OPERATION.add[name]}/pending`, 'recent', true);
      dim(`${OPERATION.add[name]}/rejected`, 'recent', false);
      on(
        `${OPERATION.add[name]}/fulfilled`,
        ({ recent }, { payload }: Outcome<{ success?: boolean; driverId: Id }>) => {
          if (payload.success)
            recent.list = recent.list.filter(({ id }) => !isSameId(id, payload.driverId));
          // Runs even if the reply reports no success; the driver then stays in the list, which
          // can be used again.
          recent.screenLoading = false;
        },
      );
    }
    builder.addCase(logoutAction, () => initialState);
  },
});

export const selectDrivers = ({ general }: RootState): DriverState => general.driver;

export const {
  toggleSelection,
  selectDriver,
  resetSelectedDriver,
  resetDriverState,
  clearRecentDrivers,
  setAddingFleetInfo,
  setIsSearching,
} = driverSlice.actions;
