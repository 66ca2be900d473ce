import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { debounce } from '@common/utils/throttle';
import { GeneralTracking } from '@general/core/analytics';
import { showError } from '@general/core/appSlice';
import { API_URL } from '@general/core/endpoints';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { selectCompanyId } from '@general/core/hooks';
import type { Scope } from '../constants';
import { formatTimeFetchMyBooking as day } from '../rules/dates';
import type { BookingCardRecord as Card, SubAccountRecord } from '../types';
import { type ServerBooking, toCard } from './projection';
import type { BatchBookingSummary, Page, PageRequest, TagChange } from './slice';

const askForLogin = debounce(() => GeneralHostBridge.showLoginScreen(), 5000, {
  leading: true,
  trailing: false,
});
export const openLoginScreen = createAppThunk('OPEN_LOGIN_SCREEN', () => {
  askForLogin();
});

type Tools = { getState: () => RootState; dispatch: AppDispatch; requestId: string };

const operation = <Result, Arg = void>(
  type: string,
  run: (arg: Arg, tools: Tools) => Promise<Result>,
  showsFailure = false,
) =>
  createAppThunk<Result, Arg>(`GENERAL/${type}`, async (arg, tools) => {
    try {
      return await run(arg, tools);
    } catch (error) {
      const failure = error as ApiError;
      if (failure.status === 401) tools.dispatch(openLoginScreen());
      else if (showsFailure) tools.dispatch(showError(failure.message ?? ''));
      return tools.rejectWithValue(failure);
    }
  });

const get = async <Reply>(url: string, params?: object) =>
  (await Axios.request({ url, params })) as Reply | null;
/** A text is the server's own suffix for the next page. */
const getPage = async <Item>(url: string, query: object | string) => {
  type Reply = {
    data?: Item[] | null;
    pagination?: { total_count?: number; total?: number; next_page?: string | null } | null;
  };
  const reply = await (typeof query === 'string'
    ? get<Reply>(url + query)
    : get<Reply>(url, query));
  const paging = reply?.pagination;
  return {
    list: reply?.data ?? [],
    total: paging?.total_count ?? paging?.total ?? 0,
    nextPage: paging?.next_page ?? '',
  };
};
const NO_CARDS: Page = { list: [], total: 0, nextPage: '' };

const searchOf = (state: RootState) => {
  const { filter } = state.general.myBookings;
  const company = selectCompanyId(state);
  const byKind = filter?.option === 'booking_type';
  const text =
    !byKind && filter?.option && filter.key
      ? { filter_option: filter.option, filter_key: filter.key }
      : undefined;
  const query = {
    per_page: 5,
    include: ['payment'],
    ...(company ? { company_ids: [company] } : {}),
    ...text,
  };
  return { filter, byKind, kind: byKind ? filter.key : undefined, text, query };
};

export const getMyBookings = operation<
  Page,
  PageRequest & { scope: Scope; cb?: (nextPage: string) => void }
>('GET_MY_BOOKINGS', async ({ scope, nextPage, cb }, { getState, requestId }) => {
  const { filter, kind, text, query } = searchOf(getState());
  const upcoming = scope === 'upcoming';
  const dates = filter?.dateRange;
  let page = NO_CARDS;
  if (!(upcoming && kind === 'inbound')) {
    GeneralTracking.trackingFilterBookings(filter);
    const booking_type = kind || (upcoming && !text ? 'outbound' : undefined);
    page = await getPage<Card>(
      API_URL.GET_MY_BOOKINGS,
      nextPage || {
        scope,
        ...query,
        ...(dates && { from_time: day(dates.fromTime), to_time: day(dates.toTime) }),
        sort_dir: upcoming ? 'asc' : 'desc',
        sort_by: upcoming ? 'pickup_time' : 'updated_at',
        ...(booking_type && { booking_type }),
      },
    );
  }
  if (getState().general.myBookings.bookings[scope].requestId === requestId) cb?.(page.nextPage);
  return {
    ...page,
    list: page.list.filter((card) => !card.is_ltl),
    isNotSearch: !filter || (kind === 'all' && !dates),
  };
});

export const getInboundBookings = operation<Page, PageRequest>(
  'GET_INBOUND_BOOKINGS',
  async ({ nextPage }, { getState }) => {
    const { filter, byKind, kind, query } = searchOf(getState());
    if (byKind && kind !== 'inbound' && kind !== 'all') return NO_CARDS;
    const page = await getPage<Card>(
      API_URL.GET_MY_BOOKINGS,
      nextPage || { scope: 'upcoming', ...query, sort_dir: 'asc', booking_type: 'inbound' },
    );
    return { ...page, isNotSearch: !filter || kind === 'all' };
  },
);

export const getBatchDetailById = operation<BatchBookingSummary, { batchId: Id }>(
  'GET_BATCH_DETAIL_BY_ID',
  async ({ batchId }) => {
    type Batch = {
      id?: Id;
      name?: string;
      total_fee?: number;
      currency?: string;
      bookings_count?: number;
      status_summary_v2?: Record<string, number>;
    };
    const batch =
      (await get<{ object?: Batch }>(API_URL.BATCH_DETAIL + segment(batchId)))?.object ?? {};
    return {
      id: batch.id,
      name: batch.name,
      totalFee: batch.total_fee ?? 0,
      currency: batch.currency,
      bookingsCount: batch.bookings_count,
      statusSummaryV2: { totalBookings: batch.bookings_count ?? 0, ...batch.status_summary_v2 },
    };
  },
);

const INCLUDE = [
  'locations',
  'service_type',
  'vehicle_type',
  'vehicle',
  'driver.vehicles',
  'fleet_partner',
  'reimbursements',
  'extra_requirements',
  'badges',
  'customer.show_phone_number_to_driver',
  'tally_info',
];
const BOOKING_INCLUDE = [
  ...INCLUDE,
  'discount_code',
  'discount_code_info',
  'locations.contact',
  'booking_attachments',
  'customer_cancel_log',
  'settlements',
  'require_signatures',
  'tally_enabled',
  'original_estimate_values',
  'current_estimate_values',
  'current_estimate_status',
  'vehicle_type_threshold_early_delay_status',
  'last_drop_off_arrived_at',
  'sub_account_tag',
  'confirm_reimbursements',
  'locations.recipient_id',
  'locations.recipient_avatar',
];

export const getBatchBookings = operation<Page, { batchId: Id; refresh?: boolean }>(
  'GET_BATCH_BOOKINGS',
  async ({ batchId, refresh }, { getState }) => {
    const {
      batchBookingFilter: bucket,
      bookings: { batch },
    } = getState().general.myBookings;
    if (!refresh && !batch.nextPage) return { ...NO_CARDS, total: batch.total };
    const first = {
      batch_id: batchId,
      include: [...INCLUDE, 'distance_fee_details'],
      per_page: 5,
      ...(bucket !== 'totalBookings' && { batch_booking_status_v2: bucket }),
    };
    const page = await getPage<ServerBooking>(
      API_URL.GET_ME_BOOKINGS,
      refresh ? first : batch.nextPage,
    );
    return { ...page, list: page.list.map(toCard) };
  },
);

const bookingUrl = (id?: Id | null) => `${API_URL.BOOKINGS}/${segment(id ?? '')}`;

export const getBookingById = operation<Card, { bookingId: Id; callback?: () => void }>(
  'GET_BOOKING_BY_ID',
  async ({ bookingId, callback }) => {
    const reply = await get<{ object?: ServerBooking }>(bookingUrl(bookingId), {
      include: BOOKING_INCLUDE,
    });
    if (!reply?.object) throw {};
    callback?.();
    return toCard(reply.object);
  },
);

export const getSubAccounts = operation<SubAccountRecord[]>(
  'GET_SUB_ACCOUNTS',
  async (_, { getState }) => {
    const company_id = selectCompanyId(getState());
    const query = {
      ...getState().general.myBookings.selectedSortTag.params,
      ...(company_id ? { company_id } : {}),
    };
    return (await getPage<SubAccountRecord>(API_URL.GET_SUB_ACCOUNTS, query)).list;
  },
);

export const updateSubAccountTag = operation<void, Required<TagChange>>(
  'UPDATE_SUB_ACCOUNT_TAG',
  async ({ booking, subAccountTag }) => {
    const reply = await Axios.request({
      method: 'PUT',
      url: `${bookingUrl(booking.id)}/sub_account_tag`,
      data: {
        sub_account_tag_attributes: { sub_account_id: subAccountTag.id },
      },
    });
    if (reply !== 200) throw { message: "Can't not update the tag" };
  },
  true,
);

export const deleteSubAccount = operation<void, Omit<TagChange, 'subAccountTag'>>(
  'DELETE_SUB_ACCOUNT',
  async ({ booking }) => {
    const reply = await Axios.request({
      method: 'DELETE',
      url: `${bookingUrl(booking.id)}/sub_account_tag`,
    });
    if (reply !== 200) throw { message: "Can't not delete the tag" };
  },
  true,
);
