import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import type { Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { BOOKING_INCLUDE } from './bookingInclude';

type BookingReply = { object?: VehicleBookingRecord | null };

/** The token with which a recipient reads a booking that belongs to its sender. */
export const getFollowTokenApi = (bookingId: Id) =>
  Axios.request<{ follow_token?: string }>({
    url: `${API_URL.CORE_API}/bookings/${segment(bookingId)}/get_follow_token`,
  });

export const getBookingDetailApi = (bookingId: Id, follow_token?: string) =>
  Axios.request<BookingReply | undefined>({
    url: `${API_URL.GET_BOOKING_DETAIL}/${segment(bookingId)}`,
    params: { follow_token, include: BOOKING_INCLUDE },
  });

/** The booking without opening it. */
export const fetchBooking = async (bookingId: Id) =>
  (await getBookingDetailApi(bookingId))?.object ?? undefined;

export type DriverAssignment = { driver_name?: string } | null;

/** The driver whom the customer chose for the booking. */
export const getDriverAssignmentApi = async (bookingId: Id) => {
  const { object } = await Axios.request<{ object: { assign_driver_booking?: DriverAssignment } }>({
    url: `${API_URL.GET_SECTION_TYPE_BOOKING_DETAIL}/${segment(bookingId)}`,
  });
  return object.assign_driver_booking;
};

export const markAsFavoriteApi = (id: Id, how?: { is_last_brisel_stage_cancel: boolean }) =>
  Axios.request({
    url: API_URL.FAVORITE(id),
    method: 'PUT',
    data: { id, marked_as_favorite: true, ...how },
  });
