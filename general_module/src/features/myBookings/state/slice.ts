/*
 * Holds the booking lists of each tab and of an open batch, with the filter, the tags, the
 * replacement bookings and the marks for work in progress. A request reaches the state through its
 * pending, fulfilled and rejected actions: pending notes the request's id in the list it is for,
 * and an answer is written only while that id still stands there. Putting a list back to its
 * initial state therefore also drops whatever is on its way to it. Payments, confirmations and
 * tags are written into the cards already held, without a new load.
 */
import {
  confirmReimbursementsFTL,
  confirmReimbursementsLCL,
  forceReloadBookings,
  logoutAction,
  setDefaultTabMyBooking,
  setUserInfo,
  updatePaymentFromWholeVehicle,
} from '@common/state/actions';
import { selectAccount } from '@common/state/business';
import type { Id, UserInfo } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { createSlice, type PayloadAction as With } from '@reduxjs/toolkit';
import type { KeyView, Scope } from '../constants';
import type {
  BookingCardRecord as Card,
  DateRange,
  MyBookingsFilter,
  SubAccountRecord,
} from '../types';

/** `requestId` is the one running request whose answer counts. */
export type BookingListState = {
  /**
   * Undefined until a first answer and again during a full reload, while `[]` means that the
   * server had no cards.
   */
  list?: Card[];
  loading: boolean;
  refreshing: boolean;
  /**
   * Empty when no page follows.
   */
  nextPage: string;
  total: number;
  isHideSearchBar: boolean;
  failed?: boolean;
  requestId?: string;
};
export type Page = { list: Card[]; total: number; nextPage: string; isNotSearch?: boolean };
/**
 * Any one of `refreshing`, `isRefresh` and `refresh` makes the answer replace the list; without
 * them it is appended. `scrollDownToRefresh` only decides whether the old cards stay visible
 * meanwhile.
 */
export type PageRequest = {
  scope?: Scope;
  refreshing?: boolean;
  isRefresh?: boolean;
  refresh?: boolean;
  loading?: boolean;
  scrollDownToRefresh?: boolean;
  nextPage?: string;
};
export type BatchBookingSummary = {
  id?: Id;
  name?: string | null;
  totalFee?: number | null;
  currency?: string | null;
  bookingsCount?: number | null;
  statusSummaryV2: Record<string, number>;
};
/**
 * Without a `subAccountTag` the change is a removal.
 */
export type TagChange = { booking: Card; keyView: KeyView; subAccountTag?: SubAccountRecord };

export const DEFAULT_SORT_TAG = {
  id: 'default-1',
  title: 'sortKey.default',
  params: { sort_by: 'position', sort_dir: 'asc' },
};

type State = {
  bookings: Record<Scope, BookingListState>;
  filter?: MyBookingsFilter;
  batchBookingFilter: string;
  dateRangeOption?: DateRange;
  defaultTab: number;
  subAccounts: {
    loading: boolean;
    list: SubAccountRecord[];
    searchList?: SubAccountRecord[];
    requestId?: string;
  };
  selectedSortTag: typeof DEFAULT_SORT_TAG;
  fullListLoading: Partial<Record<KeyView, boolean>>;
  replacementBookingByIds: Record<string, Card>;
  forceReloadBookings: boolean;
  batchBooking?: BatchBookingSummary;
  /** Whose bookings these are. */
  account?: string;
};

/**
 * One object can serve several tabs, since Immer copies a record before it changes and never
 * writes into this one.
 */
const TAB = { loading: true, refreshing: false, nextPage: '', total: 0, isHideSearchBar: true };
const initialState: State = {
  bookings: {
    upcoming: TAB,
    completed: TAB,
    favorited: TAB,
    upcoming_inbound: { ...TAB, loading: false },
    batch: { ...TAB, list: [], refreshing: true },
  },
  batchBookingFilter: 'totalBookings',
  defaultTab: 0,
  subAccounts: { loading: true, list: [] },
  selectedSortTag: DEFAULT_SORT_TAG,
  fullListLoading: { ongoing: false, past: false, saved: false, batch: false },
  replacementBookingByIds: {},
  forceReloadBookings: false,
};

// Outcomes are matched by name, so that start-up doesn't load the requests.
type Outcome<Payload, Arg> = With<Payload, string, { arg: Arg; requestId: string }>;

/** Of a vehicle's booking, or of a shipment. */
export const identityOf = (card: Card) => String(card.id || card.lcl_booking_id || '');

/** The host and pushes may name a tab that doesn't exist. */
const tabOf = (tab: number) => (tab === 1 || tab === 2 ? tab : 0);
const reloads = (arg: PageRequest) => !!(arg.refreshing || arg.isRefresh || arg.refresh);
/**
 * A booking can be in several lists at once, and a replacement in none of them, so a change has to
 * visit every place.
 */
const cardsOf = (state: State, id?: Id | null) =>
  [
    ...Object.values(state.bookings).flatMap(({ list }) => list ?? []),
    ...Object.values(state.replacementBookingByIds),
  ].filter((card) => isSameId(card.id, id));
/**
 * Ids are compared as text, because callers hand over strings while a card's id may be a number.
 * Only the status is replaced; the other payment fields stay. Nothing happens if the upcoming list
 * doesn't hold the booking.
 */
const setPayment = ({ bookings }: State, id: string, status: string) => {
  const card = bookings.upcoming.list?.find((one) => String(one.id) === id);
  if (card) card.payment = { ...card.payment, status };
};

/** Nothing covers the replacement screen, nor the batch while a tag is being set. */
const markTag = (state: State, change: TagChange, isChanging: boolean) => {
  // So removing a tag in a batch does set the mark, and setting one there does not.
  const { keyView, subAccountTag } = change;
  if (keyView === 'replacement' || (keyView === 'batch' && subAccountTag)) return;
  state.fullListLoading[keyView] = isChanging;
};

/**
 * The tag alone, as the card may have changed since the tag screen was handed it; and into each of
 * the booking's cards, as the list under a batch shows it too.
 */
const writeTag = (state: State, { booking, subAccountTag: tag }: TagChange) => {
  for (const card of cardsOf(state, booking.id)) {
    card.sub_account_tag = tag ? { sub_account_id: tag.id, sub_account_name: tag.name } : null;
  }
};

/** A company switch counts once the user record tells it: only then do requests carry its token. */
const forAccount = (state: State, user?: UserInfo | null): State => {
  // A user record that yields no account, or the same one, leaves the state untouched: a changed
  // name must not empty the lists. A new account keeps only the chosen tab and the filter.
  const account = user ? selectAccount({ user }) : '';
  if (!account || account === state.account) return state;
  return { ...initialState, defaultTab: state.defaultTab, filter: state.filter, account };
};

export const myBookingsSlice = createSlice({
  name: 'GENERAL/myBookings',
  initialState,
  reducers: {
    // The fresh records carry no `requestId`, so answers still on their way, also the one for the
    // tags, no longer match and are ignored. The filter stays.
    clearBookings: (state) => ({
      ...state,
      bookings: initialState.bookings,
      subAccounts: initialState.subAccounts,
    }),
    // Merges, so a new key keeps the date range that was set before; null clears both.
    insertFilter: (state, { payload }: With<MyBookingsFilter | null | undefined>) => {
      state.filter = payload ? { ...state.filter, ...payload } : undefined;
    },
    // Builds a new record even if only the date range was set, so whoever compares filters by
    // reference sees a change.
    clearKeyFilter: (state) => {
      state.filter = state.filter?.dateRange ? { dateRange: state.filter.dateRange } : undefined;
    },
    setDefaultTab: (state, { payload }: With<number>) => {
      state.defaultTab = tabOf(payload);
    },
    // A null range still leaves a filter record, `{ dateRange: null }`, unlike
    // `insertFilter(null)`, which leaves none.
    setDateRangeFilter: (state, { payload }: With<DateRange | null | undefined>) => {
      state.filter = { ...state.filter, dateRange: payload };
    },
    setDateRangeOption: (state, { payload }: With<DateRange>) => {
      state.dateRangeOption = payload;
    },
    updatePaymentStatus: (state, { payload }: With<{ status: string; bookingId: string }>) =>
      setPayment(state, payload.bookingId, payload.status),
    selectBatchBookingType: (state, { payload }: With<string>) => {
      state.batchBookingFilter = payload;
    },
    setSelectedSortTag: (state, { payload }: With<typeof DEFAULT_SORT_TAG>) => {
      state.selectedSortTag = payload;
    },
    resetSortTag: (state) => {
      state.selectedSortTag = DEFAULT_SORT_TAG;
    },
    // Undefined means that no search is on, and `[]` that nothing matched. Case and outer spaces
    // don't count: ' sHo ' becomes 'SHO', which is in 'SHOP'. A tag without a name never matches.
    onSearchTag: ({ subAccounts }, { payload: { key } }: With<{ key?: string }>) => {
      subAccounts.searchList = key
        ? subAccounts.list.filter(({ name }) =>
            name?.toUpperCase().includes(key.toUpperCase().trim()),
          )
        : undefined;
    },
    clearFilterTags: (state) => {
      state.selectedSortTag.params = DEFAULT_SORT_TAG.params;
      state.subAccounts.searchList = undefined;
    },
    removeReplacementBooking: (state, { payload }: With<Id>) => {
      delete state.replacementBookingByIds[payload];
    },
    clearBatchBooking: (state) => {
      state.bookings.batch = initialState.bookings.batch;
    },
  },
  extraReducers: (builder) => {
    const on = <Payload, Arg = void>(
      type: string,
      reduce: (state: State, action: Outcome<Payload, Arg>) => void,
    ) =>
      builder.addCase(`GENERAL/${type}`, (state, action) => {
        // The braces drop what `reduce` returns. Immer throws if a reducer changes its draft and
        // also returns another value, as the ones that end in `Object.assign` on a part of the
        // state would.
        reduce(state, action as Outcome<Payload, Arg>);
      });

    // The second entry fixes the list that a request writes to; without it the request's own
    // `scope` decides, or else `upcoming`.
    for (const [type, fixed] of [
      ['GET_MY_BOOKINGS'],
      ['GET_INBOUND_BOOKINGS', 'upcoming_inbound'],
      ['GET_BATCH_BOOKINGS', 'batch'],
    ] as [string, Scope?][]) {
      const listOf = (state: State, arg: PageRequest) =>
        state.bookings[fixed ?? arg.scope ?? 'upcoming'];
      on<void, PageRequest>(`${type}/pending`, (state, { meta: { arg, requestId } }) => {
        // A newer request overwrites the id of an older one, so of two that overlap only the later
        // can still write.
        const held = listOf(state, arg);
        Object.assign(held, {
          requestId,
          failed: false,
          loading: fixed === 'batch' || !!arg.loading,
        });
        // A further page ends here: the cards shown and their `nextPage` must stay, as its answer
        // is appended to them.
        if (!reloads(arg)) return;
        held.refreshing = true;
        // Cards that stay through a pull keep their next page, for the case that the pull fails.
        if (fixed === 'batch') Object.assign(held, { list: [], total: 0, nextPage: '' });
        else if (!arg.scrollDownToRefresh) Object.assign(held, { list: undefined, nextPage: '' });
      });
      on<Page, PageRequest>(
        `${type}/fulfilled`,
        (state, { meta, payload: { list: page, total, nextPage, isNotSearch } }) => {
          const held = listOf(state, meta.arg);
          // Overtaken by a newer request, or the list was reset meanwhile; that newer request also
          // owns the loading marks.
          if (held.requestId !== meta.requestId) return;
          // With five cards held and a page of five, a further page gives ten, while a reload
          // gives the five new ones.
          const list = reloads(meta.arg) ? page : [...(held.list ?? []), ...page];
          Object.assign(held, {
            list,
            total,
            nextPage,
            loading: false,
            refreshing: false,
            requestId: undefined,
            isHideSearchBar: !!isNotSearch && !list.length,
          });
          // Any tab's answer ends a forced reload; the inbound and batch lists don't.
          if (!fixed) state.forceReloadBookings = false;
        },
      );
      on<unknown, PageRequest>(`${type}/rejected`, (state, { meta }) => {
        const held = listOf(state, meta.arg);
        if (held.requestId !== meta.requestId) return;
        // The list and its `nextPage` are left alone, so the same page can be asked for again.
        Object.assign(held, {
          loading: false,
          refreshing: false,
          failed: true,
          requestId: undefined,
        });
      });
    }

    for (const type of ['UPDATE_SUB_ACCOUNT_TAG', 'DELETE_SUB_ACCOUNT']) {
      on<void, TagChange>(`${type}/pending`, (state, { meta }) => markTag(state, meta.arg, true));
      on<void, TagChange>(`${type}/rejected`, (state, { meta }) => markTag(state, meta.arg, false));
      // The cards change only now, so a failed request has nothing to undo.
      on<void, TagChange>(`${type}/fulfilled`, (state, { meta }) => {
        markTag(state, meta.arg, false);
        writeTag(state, meta.arg);
      });
    }

    on('GET_SUB_ACCOUNTS/pending', ({ subAccounts }, { meta }) =>
      Object.assign(subAccounts, { loading: true, requestId: meta.requestId }),
    );
    // Both ends share one reducer: a failure brings no array, so it empties the list and ends the
    // loading.
    for (const end of ['fulfilled', 'rejected']) {
      on(`GET_SUB_ACCOUNTS/${end}`, ({ subAccounts }, { meta, payload }) => {
        if (subAccounts.requestId === meta.requestId)
          Object.assign(subAccounts, {
            loading: false,
            list: Array.isArray(payload) ? payload : [],
          });
      });
    }
    on<BatchBookingSummary>('GET_BATCH_DETAIL_BY_ID/fulfilled', (state, { payload }) => {
      state.batchBooking = payload;
    });
    // Filed under the id that was asked for, which is also the one `removeReplacementBooking` has
    // to be given.
    on<Card, { bookingId: Id }>('GET_BOOKING_BY_ID/fulfilled', (state, { meta, payload }) => {
      state.replacementBookingByIds[meta.arg.bookingId] = payload;
    });

    builder
      .addCase(forceReloadBookings, (state) => ({
        ...state,
        bookings: initialState.bookings,
        forceReloadBookings: true,
      }))
      .addCase(setDefaultTabMyBooking, (state, { payload }) => {
        state.defaultTab = tabOf(payload?.tabSelected);
      })
      .addCase(updatePaymentFromWholeVehicle, (state, { payload }) => {
        if (payload.paymentStatus) setPayment(state, String(payload.id), payload.paymentStatus);
      })
      .addCase(confirmReimbursementsFTL, ({ bookings: { upcoming } }, { payload }) => {
        // The floor is for a confirmation that comes twice: a total of 1 goes to 0 and stays
        // there.
        upcoming.list = upcoming.list?.filter(({ id }) => !isSameId(id, payload.id));
        upcoming.total = Math.max(0, upcoming.total - 1);
      })
      .addCase(confirmReimbursementsLCL, (state, { payload }) => {
        // Without the check for an id, undefined would equal the missing `vesk_number` of the
        // first card that has none.
        const card =
          payload?.id &&
          state.bookings.upcoming.list?.find((one) => one.vesk_number === payload.id);
        if (card) card.need_confirmation = false;
      })
      .addCase(setUserInfo, (state, { payload }) => forAccount(state, payload))
      .addCase(logoutAction, () => initialState);
  },
});

export const {
  clearBookings,
  insertFilter,
  clearKeyFilter,
  setDefaultTab,
  setDateRangeFilter,
  setDateRangeOption,
  updatePaymentStatus,
  selectBatchBookingType,
  setSelectedSortTag,
  resetSortTag,
  onSearchTag,
  clearFilterTags,
  removeReplacementBooking,
  clearBatchBooking,
} = myBookingsSlice.actions;
