import { Axios } from '@common/api/httpClient';
import { env } from '@common/env';
import type { Id } from '@common/state/types';

export type CancelledBooking = {
  id: Id;
  is_assign_driver_booking?: boolean;
  customer_sorry_credit_amount?: number | string | null;
  country_code?: string | null;
  service_type?: { active_icon_url?: string | null } | null;
  vehicle_type?: { name?: string } | null;
  pickup_time?: number | null;
};
export type DriverAssignment = { driver_name?: string } | null;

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

export const getCancelledBookingApi = async (bookingId: Id) => {
  const { object } = await Axios.request<{ object: CancelledBooking }>({
    url: `${env.CORE_SERVICE_V3}/bookings/${bookingId}`,
    params: { include: INCLUDE },
  });
  return object;
};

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
