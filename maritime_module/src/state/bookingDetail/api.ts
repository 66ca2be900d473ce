/*
 * Builds the requests that the booking detail sends to the maritime service and hands their
 * replies back as promises. Every call ends in `send`, and those that alter a booking with a PATCH
 * pass through `change` first. Where `answer` is chained, the reply is run through a reader from
 * `./answers`; elsewhere its type is only declared by the caller. The sea distances are the one
 * thing kept between calls.
 */
import { Axios, type RequestOptions } from '@common/api/httpClient';
import { answer, record } from '@common/api/read';
import { unreadableAnswer } from '@common/api/replies';
import type { Id, Received } from '@common/state/types';
import { maritimeHeader, productHeader, MARITIME_API_URL as URL } from '@maritime/core/endpoints';
import type { LclBookingBody } from '../createBooking/requests/bookingBody';
import type { CreateVaRequest } from '../payment/types';
import * as answers from './answers';

export { updateBookingApi as updateBookingDetailApi } from '../createBooking/api';

type Wrapped<Data> = Received<{ data: Data }>;

/**
 * `options` is spread last, so `headers` given by a caller replace `productHeader` as a whole
 * instead of being merged with it. That is how `maritimeHeader` takes its place in some calls
 * below.
 */
const send = <Reply = unknown>(url: string, options: RequestOptions = {}) =>
  Axios.request<Reply | null>({ url, headers: productHeader, ...options });

const change = <Reply = unknown>(id: Id, subject: string, options?: RequestOptions) =>
  send<Reply>(URL.BOOKING(id, subject), { method: 'PATCH', ...options });

/** Names the generation of the service that keeps the booking. The id may be empty. */
export const getBookingVersion = (bookingId: Id) => send<string>(URL.BOOKING(bookingId, 'version'));

type DetailRequest = { bookingId?: Id | null; bookingNumber?: Id | null; version: string };

/**
 * The id wins when both are given. An empty id counts as none, so { bookingId: '', bookingNumber:
 * 'X' } is looked up by number.
 */
export const getBookingDetailApi = ({ bookingId, bookingNumber, version }: DetailRequest) =>
  send(
    bookingId ? URL.DETAIL(version, bookingId) : URL.DETAIL_BY_NUMBER(version, bookingNumber ?? ''),
  ).then(answer('shipment', record({ data: answers.shipment })));

/**
 * The two requests can't run side by side, because the version is part of the detail's URL. A
 * search by number asks for the version with an empty id.
 */
export const findBooking = async (asked: Omit<DetailRequest, 'version'>) => {
  const version = await getBookingVersion(asked.bookingId ?? '');
  // The declared string is not checked by `send`. An object would be written into the next URL as
  // "[object Object]", so it is refused here together with null and the empty string.
  if (!version || typeof version === 'object') throw unreadableAnswer();
  const detail = (await getBookingDetailApi({ ...asked, version }))?.data;
  if (!detail) throw unreadableAnswer();
  return detail;
};

type Note = Received<{ id: Id; note: string }>;
export type NotesBody = { pickupAddress: Note; destinationAddresses: [Note] };

export const updateLocationNoteApi = (bookingId: Id, data: NotesBody) =>
  change(bookingId, 'location/notes', { data });

export const changeStageToGoingToPickupApi = (bookingId: Id) =>
  change(bookingId, 'going-to-pickup');

export const createVAApi = (bookingId: Id, data: CreateVaRequest) =>
  send(URL.BOOKING(bookingId, 'create-va'), { method: 'POST', data });

type SeaRoute = Wrapped<Received<{ distance: number }>>;
/**
 * Holds promises instead of distances, so that callers who come while a request is still running
 * share it. The key is the finished URL, which makes the order of the ports count wherever the URL
 * does.
 */
const seaRoutes = new Map<string, Promise<SeaRoute | null>>();

/** Ports don't move: each pair is asked once, unless that fails. */
export const estimatePortsDistanceApi = (originPortId: Id, destinationPortId: Id) => {
  const url = URL.SEA_ROUTE(originPortId, destinationPortId);
  const reply = seaRoutes.get(url) ?? send<SeaRoute>(url);
  seaRoutes.set(url, reply);
  // Forgets a failed request so that the next call asks again. The caller still sees the failure,
  // since `reply` itself is returned and not the promise that `catch` makes. A null reply is no
  // failure and stays.
  reply.catch(() => seaRoutes.delete(url));
  return reply;
};

export const updatePaymentMethodApi = (bookingId: Id, paymentMethod: string) =>
  change(bookingId, 'payment-method', { data: { paymentMethod } });

export const cancelBookingApi = (bookingId: Id, cancelReasonId?: Id) =>
  change<Wrapped<Received<{ statusId: number }>>>(bookingId, 'cancel', {
    data: { cancelReasonId },
    headers: maritimeHeader,
  });

export const fetchReimbursementApi = (ftlId: Id) =>
  send(URL.REIMBURSEMENTS(ftlId)).then(answer('sea reimbursements', answers.claims));

export const confirmReimbursementApi = (ftlId: Id, items: object[]) =>
  send(URL.CONFIRM_REIMBURSEMENTS(ftlId), {
    method: 'PUT',
    data: { id: ftlId, reimbursements_attributes: items },
  });

export const confirmReimbursemenEntryApi = (ftlId: Id, data: { locationsAttributes: object[] }) =>
  send(URL.CONFIRM_REIMBURSEMENTS_ENTRY(ftlId), { method: 'PUT', data });

export const cancelToEditApi = (bookingId: Id) =>
  change(bookingId, 'cancel-to-edit', { headers: maritimeHeader }).then(
    answer('shipment to edit', record({ data: answers.cancelledToEdit })),
  );

export const saveBookingApi = (bookingId: Id, isBookmark: boolean) =>
  change(bookingId, 'bookmark', { data: { isBookmark } });

export const editBookingAfterDriverAcceptApi = (bookingId: Id, data: LclBookingBody) =>
  change(bookingId, 'edit', { data, headers: maritimeHeader }).then(
    answer('edited shipment', answers.edited),
  );

export const getDepotInstructionApi = (depotId: Id) =>
  send<Wrapped<Received<{ xPathInstructions: string[]; breakTimeTextCode: string }>>>(
    URL.DEPOT(depotId),
  );
