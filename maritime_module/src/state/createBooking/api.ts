/*
 * Wraps the HTTP calls behind the booking form. Requests that go through send carry the product
 * headers, and where a reader from answers is attached, the reply is read by it before the caller
 * gets it. The other calls pass on the response with a type that is merely asserted.
 * lastCompletedApi calls Axios directly, so productHeader is not added there.
 */
import { inBrackets } from '@common/api/addresses';
import { Axios, type RequestOptions } from '@common/api/httpClient';
import { answer, record } from '@common/api/read';
import { readList } from '@common/api/replies';
import type { Id, Received, ServerPopup } from '@common/state/types';
import { productHeader, MARITIME_API_URL as URL } from '@maritime/core/endpoints';
import * as answers from './answers';
import type { LclBookingBody } from './requests/bookingBody';
import type { LastCompletedBooking, LclItemAttachment } from './types';

type Wrapped<Data> = Received<{ data: Data }>;

/**
 * The caller's headers are spread last and win over productHeader when both have the same key.
 * Reply is a promise to the compiler and is not checked when the answer arrives.
 */
const send = <Reply = unknown>({ headers, ...options }: RequestOptions) =>
  Axios.request<Reply | null>({ ...options, headers: { ...productHeader, ...headers } });

export const fetchShipScheduleApi = (data: object) =>
  send({ method: 'POST', url: URL.SHIP_SCHEDULE, data }).then(
    answer('sailings', record({ data: answers.sailings })),
  );

/**
 * The draft is read from the top level of this reply, whereas updateBookingApi reads it from under
 * data, so their readers can't be swapped.
 */
export const createBookingApi = (data: LclBookingBody) =>
  send({ method: 'POST', url: URL.DRAFT, data }).then(answer('draft shipment', answers.draft));

export const updateBookingApi = (data: LclBookingBody) =>
  send({ method: 'PATCH', url: URL.DRAFT, data }).then(
    answer('draft shipment', record({ data: answers.draft })),
  );

export const confirmBookingApi = (data: LclBookingBody) =>
  send<unknown>({ method: 'PATCH', url: URL.CONFIRMATION, data });

/**
 * The id becomes part of the URL, so it is checked before anything is sent. As the function is
 * async, the throw reaches the caller as a rejected promise, just like a failed request. What is
 * thrown is a plain object with a message, not an Error.
 */
export const editBookingHasDriverApi = async (data: LclBookingBody) => {
  if (!data.id) throw { message: 'Cannot edit booking' };
  return send<unknown>({ method: 'PATCH', url: URL.EDIT_WITH_DRIVER(data.id), data });
};

export const fetchTargetPriceApi = (data: object) =>
  send({ method: 'POST', url: URL.PRICING, data }).then(answer('sea price', answers.targetPrice));

export const extraServiceApi = (query: object) =>
  send({ url: `${URL.EXTRA_INFOS}?${inBrackets(query)}` }).then(
    answer('sea extras', answers.extraServices),
  );

export const pickupTimeApi = (data: object) =>
  send({ method: 'POST', url: URL.PICKUP_TIME, data }).then(
    answer('pickup windows', record({ data: answers.pickupWindows })),
  );

export const lastCompletedApi = () =>
  Axios.request<Wrapped<LastCompletedBooking> | null>({ url: URL.LAST_COMPLETED });

/**
 * The country code travels as a header, not as a field of the form data.
 */
export const uploadFilesApi = (countryCode: string, data: FormData) =>
  send<LclItemAttachment[]>({
    method: 'POST',
    url: URL.UPLOAD_ATTACHMENT,
    headers: { 'Content-type': 'multipart/form-data', 'x-country-code': countryCode },
    data,
  });

export const getPopupAreaBySectionApi = (areaId: Id) =>
  send<Wrapped<ServerPopup[]>>({
    url: URL.AREA_POPUPS,
    params: { area_id: areaId, section_type: 'step_2_to_3' },
  }).then(readList);

export const getCurrentServiceAreaApi = (
  latitude: number,
  longitude: number,
  companyId?: Id | null,
) =>
  send<Received<{ object: Received<{ id: Id }> }>>({
    url: URL.CURRENT_SERVICE_AREA,
    params: { latitude, longitude, company_id: companyId },
  });
