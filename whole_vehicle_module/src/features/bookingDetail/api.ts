import { BOOKING_INCLUDE } from '@common/api/bookingInclude';
import { Axios } from '@common/api/httpClient';
import type { Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';
import type { VehicleBookingRecord } from '@vehicle/core/types';

export type BookingReply = { object?: VehicleBookingRecord | null };

/** The token with which a recipient reads a booking that belongs to its sender. */
export const getFollowTokenApi = (bookingId: Id) =>
  Axios.request<{ follow_token?: string }>({
    url: `${API_URL.CORE_API}/bookings/${bookingId}/get_follow_token`,
  });

export const getBookingDetailApi = (bookingId: Id, follow_token?: string) =>
  Axios.request<BookingReply | undefined>({
    url: `${API_URL.GET_BOOKING_DETAIL}/${bookingId}`,
    params: { follow_token, include: BOOKING_INCLUDE },
  });

/** The booking without opening it. */
export const fetchBooking = async (bookingId: Id) =>
  (await getBookingDetailApi(bookingId))?.object ?? undefined;
