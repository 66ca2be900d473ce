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

/** What the server puts into the record beside its own fields. */
const INCLUDE = [
  'vehicle_type',
  'service_type',
  'fleet_partner',
  'driver.vehicles',
  'vehicle',
  'discount_code',
  'discount_code_info',
  'locations',
  'locations.contact',
  'booking_attachments',
  'reimbursements',
  'customer_cancel_log',
  'settlements',
  'require_signatures',
  'tally_enabled',
  'original_estimate_values',
  'current_estimate_values',
  'current_estimate_status',
  'vehicle_type_threshold_early_delay_status',
  'last_drop_off_arrived_at',
  'tally_info',
  'sub_account_tag',
  'confirm_reimbursements',
  'extra_requirements',
  'badges',
  'customer.show_phone_number_to_driver',
  'locations.recipient_id',
  'locations.recipient_avatar',
  'locations.tally_info',
];

export const getBookingDetailApi = (bookingId: Id, follow_token?: string) =>
  Axios.request<BookingReply | undefined>({
    url: `${API_URL.GET_BOOKING_DETAIL}/${bookingId}`,
    params: { follow_token, include: INCLUDE },
  });

/** The booking without opening it. */
export const fetchBooking = async (bookingId: Id) =>
  (await getBookingDetailApi(bookingId))?.object ?? undefined;
