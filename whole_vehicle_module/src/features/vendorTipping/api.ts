import { Axios } from '@common/api/httpClient';
import type { Id, Received } from '@common/state/types';
import type { BookingPaymentRecord, TippingSettings } from '@vehicle/booking/state/types';
import { API_URL } from '@vehicle/core/endpoints';

export const addTipApi = async (bookingId: Id, data: object) =>
  Axios.request<Received<{ payment: BookingPaymentRecord }> | null>({
    url: API_URL.SUBMIT_VENDOR_TIPPING(bookingId),
    method: 'POST',
    data,
  });

/** Whether the settings that the customer was shown still hold. */
export const verifyTippingApi = async (uuid: Id, data: TippingSettings) =>
  Axios.request({ url: API_URL.VERIFY_TIPPING(uuid), method: 'POST', data });

const presign = (url: string, data: object, customerId: Id) =>
  Axios.request<Received<{ host: string }> | null>({
    url,
    method: 'POST',
    data,
    headers: { 'x-owner': 'customer', 'x-owner-id': customerId, 'x-use-case': 'bookings' },
  });

export const presignPaymentTippingApi = (body: object, customerId: Id) =>
  presign(API_URL.PRESIGN_PAYMENT_TIPPING, body, customerId);

export const presignPaymentTipping2C2PApi = async (body: object, customerId: Id, country: string) =>
  presign(API_URL.PRESIGN_PAYMENT_TIPPING_2C2P(country), body, customerId);
