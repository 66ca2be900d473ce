import { Axios } from '@common/api/httpClient';
import { answer, code, record, shown } from '@common/api/read';
import type { Id } from '@common/state/types';
import { payment } from '@vehicle/booking/state/answers';
import { API_URL } from '@vehicle/core/endpoints';
import type { TippingSettings } from '@vehicle/core/paymentMethod';

/** The tip has been added, whatever can be read of it: adding it again would give two. */
const addedTip = shown(record({ payment: shown(payment) }));
/** The card page. */
const presignedTip = record({ host: code() });

export const addTipApi = async (bookingId: Id, data: object) =>
  Axios.request({ url: API_URL.SUBMIT_VENDOR_TIPPING(bookingId), method: 'POST', data }).then(
    answer('added tip', addedTip),
  );

/** Whether the settings that the customer was shown still hold. */
export const verifyTippingApi = async (uuid: Id, data: TippingSettings) =>
  Axios.request({ url: API_URL.VERIFY_TIPPING(uuid), method: 'POST', data });

const presign = (url: string, data: object, customerId: Id) =>
  Axios.request({
    url,
    method: 'POST',
    data,
    headers: { 'x-owner': 'customer', 'x-owner-id': customerId, 'x-use-case': 'bookings' },
  }).then(answer('presigned tip', presignedTip));

export const presignPaymentTippingApi = (body: object, customerId: Id) =>
  presign(API_URL.PRESIGN_PAYMENT_TIPPING, body, customerId);

export const presignPaymentTipping2C2PApi = async (body: object, customerId: Id, country: string) =>
  presign(API_URL.PRESIGN_PAYMENT_TIPPING_2C2P(country), body, customerId);
