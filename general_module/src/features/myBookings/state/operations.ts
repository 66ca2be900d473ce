/*
 * Defines the asynchronous operations that load the booking lists, batches and sub-accounts and
 * change a booking's tag. Each one is built by operation, which adds the type prefix and lets
 * isWanted look at the held state. The runs take filter, user and paging from the store, call the
 * api and return a payload of one fixed form, or throw. Paging leans on the requestId of each
 * list: a further page is wanted only while none is set.
 */
import { unreadableAnswer } from '@common/api/replies';
import { selectCompanyId } from '@common/state/business';
import type { ApiError, Id, Received, RootState } from '@common/state/types';
import { createOperation, type Tools } from '@general/core/operation';
import { BOOKING_KEY, SCOPE, type Scope, STATUS_SUMMARY_V2 } from '../constants';
import { getScopeFromKeyView } from '../rules/predicates';
import type { BookingCardRecord as Card, SubAccountRecord } from '../types';
import * as api from './api';
import { BATCH_INCLUDE, BOOKING_INCLUDE, toBatchSummary } from './projection';
import type { BatchBookingSummary, Page, PageRequest, TagChange } from './slice';

type Held = RootState['general']['myBookings'];
type Options<Arg> = {
  showsFailure?: boolean;
  /** Otherwise nothing is sent, and the state hears nothing. */
  isWanted?: (arg: Arg, held: Held) => boolean;
};

const heldIn = (state: RootState) => state.general.myBookings;

/**
 * Hands isWanted this feature's part of the state instead of the whole. Without an isWanted the ??
 * gives true, so the operation is wanted each time.
 */
const operation = <Result, Arg = void>(
  type: string,
  run: (arg: Arg, tools: Tools) => Promise<Result>,
  { showsFailure, isWanted }: Options<Arg> = {},
) =>
  createOperation<Result, Arg>(
    `GENERAL/${type}`,
    run,
    (arg, state) => isWanted?.(arg, heldIn(state)) ?? true,
    { showsFailure },
  );

type Reply<Item> = Received<{
  data: Item[];
  pagination: Received<{ total_count: number; total: number; next_page: string }>;
}>;
/**
 * Gives a missing or partial reply the form of an empty page: no items, total 0 and an empty
 * nextPage, which callers take as no further page. A total_count of 0 is kept and doesn't fall
 * through to total, because ?? passes over only null and undefined.
 */
const pageOf = <Item>(reply?: Reply<Item>) => ({
  list: reply?.data ?? [],
  total: reply?.pagination?.total_count ?? reply?.pagination?.total ?? 0,
  nextPage: reply?.pagination?.next_page ?? '',
});

/** A further page would overtake a reload, or come twice: it is asked for only of a list at rest. */
const isAtRest = ({ bookings }: Held, scope: Scope) => !bookings[scope].requestId;

export const getMyBookings = operation<
  Page & { scope: Scope; isRefresh?: boolean },
  PageRequest & { scope: Scope; cb?: (nextPage: string) => void }
>(
  'GET_MY_BOOKINGS',
  async ({ scope, nextPage, refreshing, cb }, { getState, requestId }) => {
    // Taken before the request and used again for isNotSearch, so the result describes the filter
    // it was fetched with, even if another is set during the wait.
    const { filter } = heldIn(getState());
    const userInfo = getState().user;
    // When the api sends nothing, await passes the undefined on and the operation still succeeds,
    // with an empty list.
    const page = pageOf(await api.getMyBookingsApi({ scope, userInfo, nextPage, filter }));
    // A newer request for the scope has its own requestId, so a late reply doesn't hand its next
    // page to cb.
    if (heldIn(getState()).bookings[scope].requestId === requestId) cb?.(page.nextPage);
    // Cards marked is_ltl are dropped from the list but not from total, which stays the server's
    // count. A page of 5 cards with one marked gives a list of 4, so a short list doesn't mean the
    // last page.
    return {
      ...page,
      scope,
      list: page.list.filter((card) => !card.is_ltl),
      isRefresh: refreshing,
      isNotSearch: api.isNoSearch(filter),
    };
  },
  { isWanted: ({ scope, nextPage }, held) => !nextPage || isAtRest(held, scope) },
);

export const getInboundBookings = operation<Page & { isRefresh?: boolean }, PageRequest>(
  'GET_INBOUND_BOOKINGS',
  async ({ nextPage, isRefresh }, { getState }) => {
    const { filter } = heldIn(getState());
    const query = api.getInboundParams({ userInfo: getState().user, filter });
    // A missing query stops a further page as well as a first one, and pageOf turns it into an
    // empty page.
    const page = pageOf(query && (await api.getBookingCardsApi(nextPage || query)));
    // Dates don't count here, as this list isn't narrowed by them. ALL with a date range is
    // therefore no search for inbound bookings, though isNoSearch would call it one.
    return { ...page, isRefresh, isNotSearch: !filter || api.kindOf(filter) === BOOKING_KEY.ALL };
  },
  { isWanted: ({ nextPage }, held) => !nextPage || isAtRest(held, SCOPE.UP_COMING_INBOUND) },
);

export const getBatchDetailById = operation<BatchBookingSummary, { batchId: Id }>(
  'GET_BATCH_DETAIL_BY_ID',
  async ({ batchId }) => {
    const batch = (await api.getBatchDetailByIdApi(batchId))?.object;
    // A reply without its object has to fail here, since toBatchSummary works on a batch that is
    // present.
    if (!batch) throw unreadableAnswer();
    return toBatchSummary(batch);
  },
);

export const getBatchBookings = operation<Page, { batchId: Id; refresh?: boolean }>(
  'GET_BATCH_BOOKINGS',
  async ({ batchId, refresh }, { getState }) => {
    // The bucket is the status chosen for the batch's bookings. TOTAL stands for no narrowing, so
    // it is sent as undefined and left out of the query.
    const { batchBookingFilter: bucket, bookings } = heldIn(getState());
    const first = {
      batch_id: batchId,
      include: BATCH_INCLUDE,
      per_page: api.PER_PAGE,
      batch_booking_status_v2: bucket === STATUS_SUMMARY_V2.TOTAL ? undefined : bucket,
    };
    // A further page uses the stored text alone, without the query above, so a newly chosen bucket
    // takes effect only through a refresh.
    return pageOf(await api.getBatchBookingsApi(refresh ? first : bookings.batch.nextPage));
  },
  {
    // Without the server's text the bare address would bring bookings of no batch at all.
    isWanted: ({ refresh }, held) =>
      Boolean(refresh || (held.bookings.batch.nextPage && isAtRest(held, SCOPE.BATCH))),
  },
);

export const getBookingById = operation<Card, { bookingId: Id; callback?: () => void }>(
  'GET_BOOKING_BY_ID',
  async ({ bookingId, callback }) => {
    const reply = await api.getBookingByIdApi({ bookingId, params: { include: BOOKING_INCLUDE } });
    if (!reply?.object) throw unreadableAnswer();
    // Runs only once a booking has been read, but before the result is returned, so the callback
    // can't count on the store holding this booking yet.
    callback?.();
    return reply.object;
  },
);

export const getSubAccounts = operation<SubAccountRecord[]>(
  'GET_SUB_ACCOUNTS',
  async (_, { getState }) => {
    const { params } = heldIn(getState()).selectedSortTag;
    const company_id = selectCompanyId(getState());
    // The company comes after the spread, so it wins over a company_id among the sort tag's
    // params. Only the list is kept; total and next page are dropped.
    return pageOf(await api.getSubAccountsApi({ ...params, company_id })).list;
  },
);

type Changed = { booking: Card; scope?: Scope };

/** The server confirms a change of tag with this body, and with no other. */
const confirmed = (reply: unknown, message: string) => {
  // The comparison is strict, so a text "200" or an object fails too. What is thrown is a plain
  // object with a message, not an Error, so it carries no stack.
  if (reply !== 200) throw { message } satisfies ApiError;
};

export const updateSubAccountTag = operation<
  Changed & { tag: SubAccountRecord },
  Required<TagChange>
>(
  'UPDATE_SUB_ACCOUNT_TAG',
  async ({ booking, subAccountTag: tag, keyView }) => {
    const change = { bookingId: booking.id, subAccountId: tag.id };
    confirmed(await api.updateSubAccountApi(change), "Can't not update the tag");
    // The reply holds nothing but the confirmation, so the booking and tag come from the request.
    // The scope is derived from keyView and may be undefined by its type.
    return { tag, booking, scope: getScopeFromKeyView(keyView) };
  },
  { showsFailure: true },
);

export const deleteSubAccount = operation<Changed, Omit<TagChange, 'subAccountTag'>>(
  'DELETE_SUB_ACCOUNT',
  async ({ booking, keyView }) => {
    // Needs only the booking's id: the address names the booking's tag, so no sub-account is sent.
    const reply = await api.deleteSubAccountApi({ bookingId: booking.id });
    confirmed(reply, "Can't not delete the tag");
    return { booking, scope: getScopeFromKeyView(keyView) };
  },
);
