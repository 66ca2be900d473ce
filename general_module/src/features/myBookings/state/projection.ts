/*
 * Cuts server bookings and batches down to the fields that the lists keep, and holds two lists of
 * include names. `words` turns each block of names into an array, and `pick` copies just those
 * names out of a record. `toCard` joins three such picks into one card, while `toBatchSummary`
 * renames its fields one by one.
 */
import type { ServerBatch } from './answers';
import type { BatchBookingSummary } from './slice';

/**
 * Line breaks and indents split like spaces, but the text must not start or end with one, or an
 * empty name joins the list.
 */
const words = (text: string) => text.split(/\s+/);
type Fields = Record<string, unknown>;
/**
 * A missing key comes out as undefined, and a null source gives that for every key, so the result
 * has the same keys for any booking.
 */
const pick = (from: Fields | null | undefined, keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, from?.[key]]));

export const BATCH_INCLUDE = words(`locations service_type vehicle_type vehicle driver.vehicles
  fleet_partner reimbursements distance_fee_details extra_requirements badges
  customer.show_phone_number_to_driver tally_info`);
export const BOOKING_INCLUDE =
  words(`vehicle_type service_type fleet_partner driver.vehicles vehicle
  discount_code discount_code_info locations locations.contact booking_attachments reimbursements
  customer_cancel_log settlements require_signatures tally_enabled original_estimate_values
  current_estimate_values current_estimate_status vehicle_type_threshold_early_delay_status
  last_drop_off_arrived_at tally_info sub_account_tag confirm_reimbursements extra_requirements
  badges customer.show_phone_number_to_driver locations.recipient_id locations.recipient_avatar`);

/**
 * `tally_info` and `vehicle` are named here too, but `toCard` overwrites both, so a card has
 * exactly these 41 keys.
 */
const CARD = words(`id batch_id batch_name canceled_by_customer canceled_by_driver chat_enable
  company_id country_code canceled_at pickup_time timeout_at completed_at is_ltl currency
  customer_id media_chat_enable related_booking_id status tally_info time_type driver fleet_partner
  locations vehicle vehicle_type is_confirmed sub_account_tag total_fees recipient_dropoffs
  service_type display_total_fees area_language marked_as_favorite payment_type total_distance
  created_at updated_at ltl_booking_ids ltl_booking_id need_confirmation reimbursement_status`);
const TALLY = words(`current_estimate_status current_estimate_values last_drop_off_arrived_at
  original_estimate_values eta_locations_id original_transit_time tally_enabled
  vehicle_type_threshold_early_delay_status`);
const VEHICLE = words(
  'carge_length carge_height carge_width plate_number vehicle_color vehicle_brand_name',
);

/** The card of a full booking. It has no `payment`. */
export const toCard = (booking: Fields) => ({
  ...pick(booking, CARD),
  tally_info: pick(booking, TALLY),
  vehicle: pick(
    (booking.vehicle as { vehicle_attributes?: Fields } | null)?.vehicle_attributes,
    VEHICLE,
  ),
});

/**
 * `totalBookings` comes first, with 0 for a missing count; a key of that name in the server's own
 * summary would win.
 */
export const toBatchSummary = (batch: ServerBatch): BatchBookingSummary => ({
  id: batch.id ?? undefined,
  name: batch.name,
  totalFee: batch.total_fee,
  currency: batch.currency,
  bookingsCount: batch.bookings_count,
  statusSummaryV2: { totalBookings: batch.bookings_count ?? 0, ...batch.status_summary_v2 },
});
