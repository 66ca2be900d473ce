/*
 * Builds the list queries from scope, user and filter, and sends them along with the requests for
 * batches, single bookings and sub-account tags. A query builder that returns undefined means that
 * this list needs no request. The filter keeps a booking type and a text search in the same option
 * and key pair, so kindOf and textSearchOf tell the two apart for the builders.
 */
import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer } from '@common/api/read';
import { checkBpUser } from '@common/state/business';
import type { Id, UserInfo } from '@common/state/types';
import { GeneralTracking } from '@general/core/analytics';
import { API_URL } from '@general/core/endpoints';
import {
  BOOKING_KEY,
  BOOKING_TYPE,
  SCOPE,
  type Scope,
  SEARCH_OPTION,
  SORT_DIR,
} from '../constants';
import { formatTimeFetchMyBooking } from '../rules/dates';
import type { MyBookingsFilter } from '../types';
import { bookings, cards, oneBatch, oneBooking, subAccounts } from './answers';

export const PER_PAGE = 5;

/** A text is the server's own suffix for a further page, and needs no query beside it. */
const getPage = (url: string, query: object | string) =>
  Axios.request(typeof query === 'string' ? { url: url + query } : { url, params: query });

type Search = { userInfo?: UserInfo | null; filter?: MyBookingsFilter | null };

const isByKind = (filter: Search['filter']) => filter?.option === SEARCH_OPTION.BOOKING_TYPE;
/**
 * Gives the key of a booking type filter. Another option, a missing filter or an empty key all
 * become undefined, which lets callers fall back with ??.
 */
export const kindOf = (filter: Search['filter']) => (isByKind(filter) && filter?.key) || undefined;
/**
 * True for no filter at all, or for ALL without dates. ALL with a date range is a search, and so
 * is a filter of dates alone, since its kind is undefined.
 */
export const isNoSearch = (filter: Search['filter']) =>
  !filter || (kindOf(filter) === BOOKING_KEY.ALL && !filter.dateRange);

// The client gives list keys their brackets, and leaves out what is undefined.
const companiesOf = (user: Search['userInfo']) =>
  checkBpUser(user) ? [user?.company?.id] : undefined;

/**
 * Needs both option and key. A booking type is left out because it travels as booking_type
 * instead.
 */
const textSearchOf = (filter: Search['filter']) =>
  filter?.option && filter.key && !isByKind(filter)
    ? { filter_option: filter.option, filter_key: filter.key }
    : undefined;

/** Nothing when the Ongoing tab is to show inbound bookings alone. */
export const getMyBookingsParams = ({ scope, userInfo, filter }: Search & { scope: Scope }) => {
  // Upcoming bookings come with the earliest pickup first, the other scopes with the latest change
  // first.
  const isUpcoming = scope === SCOPE.UP_COMING;
  const kind = kindOf(filter);
  if (isUpcoming && kind === BOOKING_KEY.INBOUND) return undefined;
  // Also decides the default kind. In the upcoming scope a driver name search leaves booking_type
  // undefined and so isn't confined to outbound, while dates alone still give OUTBOUND. The other
  // scopes send a kind only when one was chosen.
  const text = textSearchOf(filter);
  const dates = filter?.dateRange;
  return {
    scope,
    per_page: PER_PAGE,
    ...(dates && {
      from_time: formatTimeFetchMyBooking(dates.fromTime),
      to_time: formatTimeFetchMyBooking(dates.toTime),
    }),
    sort_dir: isUpcoming ? SORT_DIR.ASC : SORT_DIR.DESC,
    sort_by: isUpcoming ? 'pickup_time' : 'updated_at',
    include: ['payment'],
    company_ids: companiesOf(userInfo),
    booking_type: kind ?? (isUpcoming && !text ? BOOKING_TYPE.OUTBOUND : undefined),
    ...text,
  };
};

/** Nothing when the customer looks for another kind of booking. Dates don't narrow this list. */
export const getInboundParams = ({ userInfo, filter }: Search) => {
  const kind = kindOf(filter);
  // A booking type filter with an empty key has an undefined kind and is refused here as well. No
  // filter, or a text search, passes.
  if (isByKind(filter) && kind !== BOOKING_KEY.INBOUND && kind !== BOOKING_KEY.ALL)
    return undefined;
  return {
    scope: SCOPE.UP_COMING,
    per_page: PER_PAGE,
    sort_dir: SORT_DIR.ASC,
    include: ['payment'],
    booking_type: BOOKING_TYPE.INBOUND,
    company_ids: companiesOf(userInfo),
    ...textSearchOf(filter),
  };
};

export const getBookingCardsApi = (query: object | string) =>
  getPage(API_URL.GET_MY_BOOKINGS, query).then(answer('booking cards', cards));

/**
 * Returns undefined instead of a promise when no request is wanted, so a caller must await the
 * result or test it before chaining.
 */
export const getMyBookingsApi = (wanted: Search & { scope: Scope; nextPage?: string }) => {
  const query = getMyBookingsParams(wanted);
  // The query is built even when nextPage will replace it, because its absence has to stop a
  // further page too.
  if (!query) return undefined;
  // Comes after the check, so a list that sends nothing is not tracked. Further pages are tracked
  // like first ones.
  GeneralTracking.trackingFilterBookings(wanted.filter);
  return getBookingCardsApi(wanted.nextPage || query);
};

export const getBatchDetailByIdApi = (batchId: Id) =>
  Axios.request({ url: API_URL.BATCH_DETAIL + segment(batchId) }).then(answer('batch', oneBatch));

/**
 * These replies hold full bookings, so they need the bookings reader and not the one for cards.
 */
export const getBatchBookingsApi = (query: object | string) =>
  getPage(API_URL.GET_ME_BOOKINGS, query).then(answer('bookings', bookings));

type OfBooking = { bookingId?: Id | null };
const bookingUrl = (id: OfBooking['bookingId']) => `${API_URL.BOOKINGS}/${segment(id ?? '')}`;

export const getBookingByIdApi = ({ bookingId, params }: OfBooking & { params: object }) =>
  Axios.request({ url: bookingUrl(bookingId), params }).then(answer('booking', oneBooking));

export const getSubAccountsApi = (query: object) =>
  getPage(API_URL.GET_SUB_ACCOUNTS, query).then(answer('sub-accounts', subAccounts));

/**
 * The reply is not passed through a reader here or in the delete below; the operations compare it
 * as it comes.
 */
export const updateSubAccountApi = ({
  bookingId,
  subAccountId,
}: OfBooking & { subAccountId?: Id | null }) =>
  Axios.request({
    method: 'PUT',
    url: `${bookingUrl(bookingId)}/sub_account_tag`,
    data: { sub_account_tag_attributes: { sub_account_id: subAccountId } },
  });

export const deleteSubAccountApi = ({ bookingId }: OfBooking) =>
  Axios.request({ method: 'DELETE', url: `${bookingUrl(bookingId)}/sub_account_tag` });
