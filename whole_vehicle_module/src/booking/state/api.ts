import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer, type Read, record } from '@common/api/read';
import { readBareList, readList } from '@common/api/replies';
import type { Id, Received } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';
import { SECTION_TYPE } from '@vehicle/core/enums';
import type { BookingLocation, VehicleBookingRecord } from '@vehicle/core/types';
import * as answers from './answers';
import { BOOKING_INCLUDE } from './bookingInclude';
import type {
  AreaPopups,
  BookingPaymentSetting,
  CpodUpdateRequest,
  DriverAssignment,
  FootNoteRecord,
  FreeReimbursements,
  ReimbursementInfoRecord,
  TippingSettings,
  VirtualAccountInstruction,
} from './types';

type Reply<Record> = { object?: Record | null } | null | undefined;
type Query = Record<string, unknown>;

const get = <Body = unknown>(url: string, params?: Query) => Axios.request<Body>({ url, params });
const put = <Body = unknown>(url: string, data?: unknown) =>
  Axios.request<Body>({ url, method: 'PUT', data });
const post = <Body>(url: string, data?: unknown) =>
  Axios.request<Body>({ url, method: 'POST', data });

const following = (token?: string) => (token ? { follow_token: token } : {});
const bookingAt = (id: Id) => `${API_URL.GET_BOOKING_DETAIL}/${segment(id)}`;
const nothing = () => undefined;

// --- The booking ---

/** The token with which a recipient reads a booking that belongs to its sender. */
export const getFollowTokenApi = async (bookingId: Id) =>
  get<Received<{ follow_token: string }> | null>(`${bookingAt(bookingId)}/get_follow_token`);

const readBooking = answer('booking', answers.bookingReply);

export const getBookingDetailApi = async (bookingId: Id, token = '') =>
  get(bookingAt(bookingId), { ...following(token), include: BOOKING_INCLUDE }).then(readBooking);

/** The booking without opening it. */
export const fetchBooking = async (bookingId: Id) =>
  (await getBookingDetailApi(bookingId))?.object ?? undefined;

export const getBookingDetailByKeysApi = async (
  bookingId: Id,
  token: string,
  only: (keyof VehicleBookingRecord)[],
) => get(bookingAt(bookingId), { ...following(token), only }).then(readBooking);

export const getBookingDetailOnlyUseCredit = (bookingId: Id) =>
  getBookingDetailByKeysApi(bookingId, '', ['use_credit']);

export const ftlPreparationBookingApi = async (bookingId: Id, query: Query) =>
  get<Reply<Received<{ footnotes: FootNoteRecord[] }>>>(
    API_URL.FETCH_FTL_PREPARATION(bookingId),
    query,
  );

export const getPopupAreaBySectionApi = (query: { section_type: string; area_id: Id }) =>
  get<AreaPopups | null>(API_URL.GET_POPUP_AREA_BY_SECTION_TYPE, query).then(readList);

// --- Its sections ---

const sectionOf = (id: Id) => `${API_URL.GET_SECTION_TYPE_BOOKING_DETAIL}/${segment(id)}`;

type Sections = typeof answers.sections;
type SectionQuery<Name> = Query & { section_type: Name };

const getSection = async <Name extends keyof Sections>(
  bookingId: Id,
  query: SectionQuery<Name>,
  token?: string,
) => {
  const section: Sections[Name] = answers.sections[query.section_type];
  const reply = await get(sectionOf(bookingId), { ...following(token), ...query });
  return answer(query.section_type, record({ object: section }))(reply);
};

/** A failure gives nothing. */
export const getSectionTypeBookingApi = <Name extends keyof Sections>(
  bookingId: Id,
  token: string,
  query: SectionQuery<Name>,
) => getSection(bookingId, query, token).catch(nothing);

export const getCustomerLiveTrackingApi = (bookingId: Id) =>
  getSection(bookingId, { section_type: SECTION_TYPE.CUSTOMER_LIVE_TRACKING });

export const getCustomerLiveTrackingDepartInfoApi = (bookingId: Id, token = '') =>
  getSection(bookingId, { section_type: SECTION_TYPE.DEPART_INFO }, token);

export const getPaymentDetailApi = (bookingId: Id) =>
  getSection(bookingId, { section_type: SECTION_TYPE.CUSTOMER_PAYMENT_STATUS });

export const getVendorTippingSetting = (bookingId: Id) =>
  getSection(bookingId, { section_type: SECTION_TYPE.CUSTOMER_VENDOR_TIPPING });

/** Without opening the booking. A failure gives nothing. */
export const fetchDriverAndFleetInfo = async (bookingId: Id) => {
  const query = { section_type: SECTION_TYPE.FLEET_AND_DRIVER };
  return (await getSectionTypeBookingApi(bookingId, '', query))?.object ?? undefined;
};

/** The driver whom the customer chose for the booking. */
export const getDriverAssignmentApi = async (bookingId: Id) =>
  (await get<Reply<{ assign_driver_booking?: DriverAssignment }>>(sectionOf(bookingId)))?.object
    ?.assign_driver_booking;

// --- The payment gateway ---

export const getDetailPaymentMethodSettingApi = async (uuid: Id, countryCode?: string | null) =>
  Axios.request<BookingPaymentSetting | null>({
    url: `${API_URL.PAYMENT_GATEWAY}/${segment(uuid)}/customer`,
    headers: { booking_country_code: countryCode ?? undefined },
  });

/** A failure gives nothing. */
export const getOnlinePaymentDetailSettingApi = async (uuid: Id, token = '') => {
  try {
    const url = API_URL.GET_ONLINE_PAYMENT_SETTING(uuid);
    return await get<BookingPaymentSetting | null>(url, following(token));
  } catch {
    return undefined;
  }
};

export const getPaymentSettingTippingApi = async (uuid: Id, bookingCountryCode: string) =>
  Axios.request<TippingSettings | null>({
    url: API_URL.TIPPING_SETTING(uuid),
    headers: { booking_country_code: bookingCountryCode },
  });

export const virtualAccountInstructionApi = (query: {
  virtualAccountNumber: string;
  bankCode: string;
}) =>
  get<VirtualAccountInstruction | null>(API_URL.VIRTUAL_ACCOUNT_INSTRUCTION, query).then(
    readBareList,
  );

// --- Cancelling and trying again. With the dispatching service, the gateway answers. ---

export type Cancelability = Read<typeof answers.cancelability>;

export const checkCancelApi = async (bookingId: Id, isDispatching?: boolean | null) =>
  get(
    isDispatching ? API_URL.CHECK_CANCEL_BOOKING_ENTRY(bookingId) : API_URL.CHECK_CANCEL(bookingId),
  ).then(answer('cancelability', answers.cancelability));

/** Cancels; or gives the reason for a cancellation that was made. */
export const cancelBookingApi = async (
  bookingId: Id,
  isDispatching: boolean | null | undefined,
  data: { booking_id: Id; save_booking: boolean } | { cancelation_reason_ids: Id[] },
) =>
  Axios.request<Received<{ customer_pay_cancel_fee: boolean | number; cancel_log_id: Id }> | null>({
    url: isDispatching
      ? API_URL.CANCEL_BOOKING_ENTRY(bookingId)
      : API_URL.CANCEL_BOOKING(bookingId),
    method: 'cancelation_reason_ids' in data ? 'PUT' : 'POST',
    data,
  });

export const finePaymentApi = async (cancelLogId: Id) =>
  put(API_URL.FINE_PAYMENT(cancelLogId), { status: 'customer_paid', id: cancelLogId });

export const finePaymentEntryApi = async (cancelLogId: Id, bookingId: Id) =>
  put(API_URL.FINE_PAYMENT_ENTRY(bookingId), {
    status: 'customer_paid',
    bookingCancelLogID: cancelLogId,
  });

export type ActionReason = { id: Id } & Received<{ name: string; content: string }>;

/** The reasons that are offered for a cancellation or a poor rating. */
export const actionReasonsApi = async (areaId: Id, query: Query) =>
  get<Received<{ data: ActionReason[] }> | null>(API_URL.ACTION_REASONS(areaId), query).then(
    readList,
  );

export const cancelToEditApi = async (bookingId: Id) => put(API_URL.CANCEL_TO_EDIT(bookingId));

export const retryBookingApi = async (bookingId: Id) =>
  post<Reply<Received<{ remove_tipping: boolean }>>>(API_URL.RETRY_BOOKING(bookingId));

export const reAssignBookingApi = async (bookingId: Id) =>
  post(API_URL.RE_ASSIGN_BOOKING(bookingId));

export const requestRecoveryApi = async (bookingId: Id) => put(API_URL.REQUEST_RECOVERY(bookingId));

// --- Changes ---

export type Rating = { rating: number; rating_reason_ids?: Id[]; review?: string };

export const submitRatingApi = async (bookingId: Id, rating: Rating) =>
  put(bookingAt(bookingId), rating).then(readBooking);

export const updateFavoriteBookingApi = async (body: {
  id: Id;
  marked_as_favorite: boolean;
  is_last_brisel_stage_cancel?: boolean;
}) => put(API_URL.FAVORITE(body.id), body).then(readBooking);

export const updatePreferenceListDriverApi = (body: object) =>
  put(API_URL.UPDATE_PREFERENCE_LIST_DRIVERS, body);

/** The note travels in the query, however long it is. */
export const updateLocationsApi = async (
  stopId: Id,
  kind: 'note',
  params: { description: string },
) =>
  Axios.request<Reply<BookingLocation>>({
    url: API_URL.UPDATE_LOCATIONS(stopId, kind),
    method: 'PUT',
    params,
  });

export const updateCpodApi = async (bookingId: Id, body: CpodUpdateRequest) =>
  put(API_URL.UPDATE_CPOD(bookingId), body);

// --- Reimbursements ---

export const fetchReimbursementInfoApi = async (bookingId: Id) =>
  get<Received<{
    location_reimbursements: ReimbursementInfoRecord['location_reimbursements'];
    free_reimbursements: FreeReimbursements;
  }> | null>(API_URL.REIMBURSEMENTS(bookingId));

export const confirmReimbursementApi = async (bookingId: Id, body: object) =>
  put(API_URL.CONFIRM_REIMBURSEMENT(bookingId), body);

export const confirmReimbursementFullDayApi = async (bookingId: Id, body: object) =>
  put(API_URL.CONFIRM_REIMBURSEMENT_FULLDAY(bookingId), body);

export const confirmReimbursementV2Api = async (bookingId: Id, body: object) =>
  put(API_URL.CONFIRM_REIMBURSEMENT_V2(bookingId), body);
