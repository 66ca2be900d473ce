// What the lists tell of a booking. Nothing is kept: each card is read off the record when asked for.
import type { Customer } from '../people';
import { fileOf, isAccepted, isCanceled, isCompleted, isOver, isSearching } from './facts';
import type { Booking, Scene, Stop } from './types';

/** A customer, and the companies that she looks at; none for her own bookings. */
export type Reader = { customer: Customer; companyIds: number[] };

/** A card, and what the lists are narrowed and sorted by. */
export type Listed = {
  card: Record<string, unknown>;
  kind: 'ftl' | 'lcl' | 'inbound';
  isOngoing: boolean;
  isSaved: boolean;
  pickup_time: number;
  updated_at: number;
  texts: Record<'booking_id' | 'driver_name' | 'vehicle_name' | 'job_order_number', unknown>;
};

export const isOwnedBy = (
  { customer, companyIds }: Reader,
  owner: Pick<Booking, 'customer_id' | 'company_id'>,
) =>
  companyIds.length
    ? companyIds.includes(Number(owner.company_id))
    : !owner.company_id && owner.customer_id === customer.id;

const isDeclined = ({ status }: Booking) =>
  status === 'assigning_driver_timeout' || status === 'driver_declined_booking';

/** A delivered booking stays among the ongoing ones until its claims are reviewed. */
const isOngoing = (booking: Booking) =>
  Boolean(booking.need_confirmation) || !(isOver(booking) || isDeclined(booking));

/** Where a booking counts in its batch's summary. */
export const bucketOf = (booking: Booking) => {
  if (booking.need_confirmation) return 'reimburse';
  if (isCompleted(booking)) return 'completed';
  if (isCanceled(booking)) return 'canceled';
  if (isDeclined(booking)) return 'unconfirmed';
  if (booking.status === 'delivery_in_progress') return 'to_at_destination';
  return isAccepted(booking) ? 'to_at_pickup' : 'arranging';
};

/** What the record lacks is null. */
const fieldsOf = (record: unknown, names: string) =>
  Object.fromEntries(
    names.split(/\s+/).map((name) => [name, (record as Record<string, unknown>)[name] ?? null]),
  );
const partOf = (record: unknown, names: string) => (record ? fieldsOf(record, names) : null);

/** Cards tell estimates as texts, where the full record has seconds. */
const asText = (seconds: unknown) => new Date(Number(seconds) * 1000).toISOString();

const tallyOf = (tally: unknown, names: string) => {
  const told = partOf(tally, `${names} original_estimate_values current_estimate_values`);
  if (!told) return null;
  for (const [name, value] of Object.entries(told)) {
    if (Array.isArray(value)) told[name] = value.map(asText);
  }
  return told;
};

const stopOf = (stop: Stop) => ({
  ...fieldsOf(
    stop,
    'id name address_components latitude longitude arrived_at has_signature recipient_phone',
  ),
  address_formatter: stop.address_components ? stop.name : null,
  signature_updated_at: stop.signature_updated_at || null,
  tally_info: tallyOf(stop.tally_info, 'current_estimate_status'),
});

/** Who drives, and what. */
const crewOf = ({ driver, fleet_partner, vehicle, vehicle_type }: Booking) => ({
  driver: partOf(driver, 'id name phone driver_image_url'),
  fleet_partner: partOf(fleet_partner, 'id name phone photo_url beta'),
  vehicle: partOf(
    vehicle?.vehicle_attributes,
    `plate_number vehicle_brand_name vehicle_make vehicle_model vehicle_color carge_length
    carge_height carge_width`,
  ),
  vehicle_type: {
    name: vehicle_type.name,
    settings: partOf(vehicle_type.settings, 'sending_eta_sms_period'),
  },
});

const cardOf = (scene: Scene, booking: Booking) => ({
  ...fieldsOf(
    booking,
    `id status time_type pickup_time created_at updated_at completed_at canceled_at timeout_at
    canceled_by_customer canceled_by_driver need_confirmation reimbursement_status chat_enable
    media_chat_enable currency country_code total_fees display_total_fees total_distance
    payment_type company_id customer_id related_booking_id batch_id batch_name sub_account_tag
    is_ltl marked_as_favorite recipient_dropoffs`,
  ),
  ...crewOf(booking),
  service_type: { name: booking.service_type.name },
  locations: booking.locations.map(stopOf),
  tally_info: tallyOf(
    booking.tally_info && isSearching(booking)
      ? { ...booking.tally_info, current_estimate_status: 'waiting_for_pickup' }
      : booking.tally_info,
    'tally_enabled current_estimate_status last_drop_off_arrived_at original_transit_time',
  ),
  payment: partOf(
    fileOf(scene, booking).payments.booking,
    'id status expired_at provider amount host',
  ),
});

/** The reader's own bookings, and those of others that name her at a stop. */
export const listedBookings = (scene: Scene, reader: Reader): Listed[] =>
  [...scene.world.bookings.values()].flatMap((booking) => {
    const { id, phone } = reader.customer;
    const isOwn = isOwnedBy(reader, booking);
    const stops = booking.locations.flatMap((stop, index) =>
      stop.recipient_phone === phone ? index : [],
    );
    if (!isOwn && (booking.customer_id === id || !stops.length)) return [];
    const card = cardOf(scene, booking);
    // The sender's money and marks are none of the recipient's business.
    const hidden = { payment: null, sub_account_tag: null, batch_id: null, batch_name: null };
    return {
      card: isOwn ? card : { ...card, ...hidden, recipient_dropoffs: stops.filter(Boolean) },
      kind: isOwn ? 'ftl' : 'inbound',
      isOngoing: isOwn ? isOngoing(booking) : isOngoing(booking) && !isOver(booking),
      isSaved: isOwn && Boolean(booking.marked_as_favorite),
      pickup_time: booking.pickup_time,
      updated_at: booking.updated_at ?? 0,
      texts: {
        booking_id: booking.id,
        driver_name: booking.driver?.name,
        vehicle_name: booking.vehicle_type.name,
        job_order_number: booking.job_order_number,
      },
    };
  });
