/*
 * Sends the HTTP requests that concern one vehicle booking, its sections, payments, cancellation
 * and reimbursements. Most calls go through three small senders for GET, PUT and POST, and the
 * response is then handed to a reader that `answer` makes from a label and an expected shape.
 * Section requests share one generic function, which finds the shape by the section's name. Some
 * writes have no reader and pass the raw response on. Nothing is kept between calls. A failure
 * rejects, except in the few functions that turn it into undefined.
 */
import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer, code, list, type Read, record, shown } from '@common/api/read';
import { readSuccess } from '@common/api/replies';
import { serverPopup } from '@common/api/serverPopup';
import type { Id } from '@common/state/types';
import { bookingLocation } from '@vehicle/core/bookingRecord';
import { API_URL } from '@vehicle/core/endpoints';
import { SECTION_TYPE } from '@vehicle/core/enums';
import { paymentMethod, tippingSettings } from '@vehicle/core/paymentMethod';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import * as answers from './answers';
import { BOOKING_INCLUDE } from './bookingInclude';
import type { CpodUpdateRequest } from './types';

type Query = Record<string, unknown>;

/**
 * With no method given, Axios sends a GET. It leaves undefined parameters out of the address, so
 * optional fields can be passed as they are.
 */
const get = (url: string, params?: Query) => Axios.request({ url, params });
const put = (url: string, data?: unknown) => Axios.request({ url, method: 'PUT', data });
const post = (url: string, data?: unknown) => Axios.request({ url, method: 'POST', data });

/**
 * Its result is spread into a query, so a missing token has to give an empty object: the parameter
 * is then absent rather than blank.
 */
const following = (token?: string) => (token ? { follow_token: token } : {});
/**
 * Reading the booking, getting its follow token and saving a rating all build on this address, so
 * a change here moves them together.
 */
const bookingAt = (id: Id) => `${API_URL.GET_BOOKING_DETAIL}/${segment(id)}`;
/**
 * Handed to `catch`, it makes a rejected request resolve to undefined.
 */
const nothing = () => undefined;

// --- The booking ---

/** The token with which a recipient reads a booking that belongs to its sender. */
export const getFollowTokenApi = async (bookingId: Id) =>
  get(`${bookingAt(bookingId)}/get_follow_token`).then(
    answer('follow token', record({ follow_token: code() })),
  );

/**
 * Made once and shared by the full read, the read by keys, the rating and the favourite mark,
 * which all get a booking back.
 */
const readBooking = answer('booking', answers.bookingReply);

export const getBookingDetailApi = async (bookingId: Id, token = '') =>
  get(bookingAt(bookingId), { ...following(token), include: BOOKING_INCLUDE }).then(readBooking);

/** The booking without opening it. */
export const fetchBooking = async (bookingId: Id) =>
  (await getBookingDetailApi(bookingId))?.object ?? undefined;

/**
 * The wanted field names go to the server as `only`, and no `include` is sent. The record may lack
 * everything else, so merge it into a held one instead of replacing that.
 */
export const getBookingDetailByKeysApi = async (
  bookingId: Id,
  token: string,
  only: (keyof VehicleBookingRecord)[],
) => get(bookingAt(bookingId), { ...following(token), only }).then(readBooking);

export const getBookingDetailOnlyUseCredit = (bookingId: Id) =>
  getBookingDetailByKeysApi(bookingId, '', ['use_credit']);

export const ftlPreparationBookingApi = async (bookingId: Id, query: Query) =>
  get(API_URL.FETCH_FTL_PREPARATION(bookingId), query).then(
    answer('foot notes', answers.footNotes),
  );

export const getPopupAreaBySectionApi = (query: { section_type: string; area_id: Id }) =>
  get(API_URL.GET_POPUP_AREA_BY_SECTION_TYPE, query).then(
    answer('popups', record({ data: list(serverPopup) })),
  );

// --- Its sections ---

const sectionOf = (id: Id) => `${API_URL.GET_SECTION_TYPE_BOOKING_DETAIL}/${segment(id)}`;

/**
 * Taken from the map of shapes, so a section added there can be requested here with its type
 * known.
 */
type Sections = typeof answers.sections;
type SectionQuery<Name> = Query & { section_type: Name };

/**
 * `section_type` does two jobs: it is sent to the server and it picks the shape, so the request
 * and the reading of its reply can't drift apart.
 */
export const getSection = async <Name extends keyof Sections>(
  bookingId: Id,
  query: SectionQuery<Name>,
  token?: string,
) => {
  const section: Sections[Name] = answers.sections[query.section_type];
  // The query is spread last, so a `follow_token` inside it would win over the argument.
  const reply = await get(sectionOf(bookingId), { ...following(token), ...query });
  // The reader is made anew for each call, because its label and shape depend on the section.
  return answer(query.section_type, record({ object: section }))(reply);
};

/** A failure gives nothing. */
export const getSectionTypeBookingApi = <Name extends keyof Sections>(
  bookingId: Id,
  token: string,
  query: SectionQuery<Name>,
) => getSection(bookingId, query, token).catch(nothing);

/**
 * This and the next three functions fix the section's name, from which the result's type follows.
 * They go straight to `getSection`, so a failure reaches their caller.
 */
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
  // Two kinds of absence end alike: a failed request gives no reply at all, and a null `object` in
  // a good reply is turned into undefined as well.
  return (await getSectionTypeBookingApi(bookingId, '', query))?.object ?? undefined;
};

/**
 * The request that uses this names no section, yet its reply is read with the shape of one.
 */
const readAssignment = answer(
  'driver assignment',
  record({ object: answers.sections.customer_assigned_driver }),
);

/** The driver whom the customer chose for the booking. */
export const getDriverAssignmentApi = async (bookingId: Id) =>
  readAssignment(await get(sectionOf(bookingId)))?.object?.assign_driver_booking;

// --- The payment gateway ---

const readPaymentMethod = answer('payment method', paymentMethod);

/**
 * The country travels as a header, not in the query. Null is turned into undefined, so that a
 * booking without a country sets no value.
 */
export const getDetailPaymentMethodSettingApi = async (uuid: Id, countryCode?: string | null) =>
  Axios.request({
    url: `${API_URL.PAYMENT_GATEWAY}/${segment(uuid)}/customer`,
    headers: { booking_country_code: countryCode ?? undefined },
  }).then(readPaymentMethod);

/** A failure gives nothing. */
export const getOnlinePaymentDetailSettingApi = async (uuid: Id, token = '') => {
  try {
    // Built inside the block, so an error thrown while making the address also ends in undefined.
    const url = API_URL.GET_ONLINE_PAYMENT_SETTING(uuid);
    // The `await` is needed: if the promise were returned without it, a rejection would slip past
    // the `catch` and reach the caller.
    return await get(url, following(token)).then(readPaymentMethod);
  } catch {
    return undefined;
  }
};

export const getPaymentSettingTippingApi = async (uuid: Id, bookingCountryCode: string) =>
  Axios.request({
    url: API_URL.TIPPING_SETTING(uuid),
    headers: { booking_country_code: bookingCountryCode },
  }).then(answer('tipping settings', tippingSettings));

/**
 * The object is passed on as the query, so its field names are the parameter names and can't be
 * renamed freely.
 */
export const virtualAccountInstructionApi = (query: {
  virtualAccountNumber: string;
  bankCode: string;
}) =>
  get(API_URL.VIRTUAL_ACCOUNT_INSTRUCTION, query).then(
    answer('account instructions', answers.accountInstructions),
  );

// --- Cancelling and trying again. With the dispatching service, the gateway answers. ---

export type Cancelability = Read<typeof answers.cancelability>;

/**
 * A null or undefined flag takes the plain address. `cancelBookingApi` follows the same rule, so a
 * check and a cancellation with the same flag go to the same side.
 */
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
  Axios.request({
    url: isDispatching
      ? API_URL.CANCEL_BOOKING_ENTRY(bookingId)
      : API_URL.CANCEL_BOOKING(bookingId),
    method: 'cancelation_reason_ids' in data ? 'PUT' : 'POST',
    data,
  }).then(answer('cancellation', answers.cancellation));

export const finePaymentApi = async (cancelLogId: Id) =>
  put(API_URL.FINE_PAYMENT(cancelLogId), { status: 'customer_paid', id: cancelLogId });

/**
 * Here the address takes the booking and the body takes the log, whereas `finePaymentApi` puts the
 * log in both. Both arguments are of type `Id`, so the compiler won't notice if they are swapped.
 */
export const finePaymentEntryApi = async (cancelLogId: Id, bookingId: Id) =>
  put(API_URL.FINE_PAYMENT_ENTRY(bookingId), {
    status: 'customer_paid',
    bookingCancelLogID: cancelLogId,
  });

export type ActionReason = Read<typeof answers.actionReason>;

/** The reasons that are offered for a cancellation or a poor rating. */
export const actionReasonsApi = async (areaId: Id, query: Query) =>
  get(API_URL.ACTION_REASONS(areaId), query).then(
    answer('reasons', record({ data: list(shown(answers.actionReason)) })),
  );

export const cancelToEditApi = async (bookingId: Id) => put(API_URL.CANCEL_TO_EDIT(bookingId));

export const retryBookingApi = async (bookingId: Id) =>
  post(API_URL.RETRY_BOOKING(bookingId)).then(answer('retried booking', answers.retriedBooking));

export const reAssignBookingApi = async (bookingId: Id) =>
  post(API_URL.RE_ASSIGN_BOOKING(bookingId));

export const requestRecoveryApi = async (bookingId: Id) => put(API_URL.REQUEST_RECOVERY(bookingId));

// --- Changes ---

export type Rating = { rating: number; rating_reason_ids?: Id[]; review?: string };

/**
 * The rating is written to the booking's own address, and the reply is read as a booking again.
 * Fields left undefined, such as a missing `review`, drop out of the JSON.
 */
export const submitRatingApi = async (bookingId: Id, rating: Rating) =>
  put(bookingAt(bookingId), rating).then(readBooking);

/**
 * The id is used for the address and stays in the body too, since the whole object is sent.
 */
export const updateFavoriteBookingApi = async (body: {
  id: Id;
  marked_as_favorite: boolean;
  is_last_brisel_stage_cancel?: boolean;
}) => put(API_URL.FAVORITE(body.id), body).then(readBooking);

/**
 * The address takes no id, so whatever the server has to know must be in `body`.
 */
export const updatePreferenceListDriverApi = (body: object) =>
  put(API_URL.UPDATE_PREFERENCE_LIST_DRIVERS, body).then(readSuccess);

/** The note travels in the query, however long it is. */
export const updateLocationsApi = async (
  stopId: Id,
  kind: 'note',
  params: { description: string },
) =>
  Axios.request({ url: API_URL.UPDATE_LOCATIONS(stopId, kind), method: 'PUT', params }).then(
    answer('stop', record({ object: shown(bookingLocation) })),
  );

export const updateCpodApi = async (bookingId: Id, body: CpodUpdateRequest) =>
  put(API_URL.UPDATE_CPOD(bookingId), body);

// --- Reimbursements ---

export const fetchReimbursementInfoApi = async (bookingId: Id) =>
  get(API_URL.REIMBURSEMENTS(bookingId)).then(answer('reimbursements', answers.reimbursements));

/**
 * The three confirmations differ in their address alone. `body` is a bare `object`, so the
 * compiler won't notice one that was meant for another variant.
 */
export const confirmReimbursementApi = async (bookingId: Id, body: object) =>
  put(API_URL.CONFIRM_REIMBURSEMENT(bookingId), body);

export const confirmReimbursementFullDayApi = async (bookingId: Id, body: object) =>
  put(API_URL.CONFIRM_REIMBURSEMENT_FULLDAY(bookingId), body);

export const confirmReimbursementV2Api = async (bookingId: Id, body: object) =>
  put(API_URL.CONFIRM_REIMBURSEMENT_V2(bookingId), body);
