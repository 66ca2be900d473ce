/*
 * Holds the requests about a cancelled booking: reading it, reading its driver assignment and
 * marking it as a favourite. Each unwraps or passes on the reply and leaves failures to the caller
 * as a rejected promise.
 */
import { BOOKING_INCLUDE } from '@common/api/bookingInclude';
import { Axios } from '@common/api/httpClient';
import { env } from '@common/env';
import type { Id } from '@common/state/types';

export type CancelledBooking = {
  id: Id;
  is_assign_driver_booking?: boolean;
  /**
   * Can arrive as a number or as text, so convert it before comparing or calculating.
   */
  customer_sorry_credit_amount?: number | string | null;
  country_code?: string | null;
  service_type?: { active_icon_url?: string | null } | null;
  vehicle_type?: { name?: string } | null;
  pickup_time?: number | null;
};
export type DriverAssignment = { driver_name?: string } | null;

export const getCancelledBookingApi = async (bookingId: Id) => {
  const { object } = await Axios.request<{ object: CancelledBooking }>({
    url: `${env.CORE_SERVICE_V3}/bookings/${bookingId}`,
    params: { include: BOOKING_INCLUDE },
  });
  return object;
};

/**
 * Uses the customer's own booking path and keeps just the assignment, which may be null or
 * undefined when the reply has none.
 */
export const getDriverAssignmentApi = async (bookingId: Id) => {
  const { object } = await Axios.request<{ object: { assign_driver_booking?: DriverAssignment } }>({
    url: `${env.CORE_SERVICE_V3}/customers/bookings/${bookingId}`,
  });
  return object.assign_driver_booking;
};

export const markAsFavoriteApi = (id: Id) =>
  Axios.request({
    method: 'PUT',
    url: `${env.CORE_SERVICE_V3}/bookings/${id}/favorite`,
    data: { id, marked_as_favorite: true },
  });
