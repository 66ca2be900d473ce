// A booking as the lists of My bookings, of a batch and of the front page tell it.
import { addressComponents } from '@common/api/addressComponents';
import {
  amount,
  code,
  date,
  flag,
  id,
  list,
  needed,
  number,
  type Read,
  type Reader,
  record,
  shown,
  shownPosition,
  text,
  time,
} from '@common/api/read';
import { isRecord } from '@common/api/replies';

/** One time, or the two ends of a window. Left out whole: a part of it would be another one. */
const estimate = list(time, 0);
const tally = shown(
  record({
    tally_enabled: flag,
    current_estimate_status: code(),
    current_estimate_values: estimate,
    original_estimate_values: estimate,
    last_drop_off_arrived_at: time,
  }),
);

const stop = record({
  name: text,
  address_formatter: text,
  address_components: addressComponents,
  ...shownPosition,
  arrived_at: flag,
  signature_updated_at: time,
  has_signature: flag,
  recipient_phone: text,
  tally_info: tally,
});

/** Stops are known by their places. Some services wrap them in a record. */
const stopsOf =
  <Stop extends object>(read: Reader<Stop>) =>
  (value: unknown, path: string) =>
    list(read, {} as NoInfer<Stop>)(isRecord(value) ? (value.data ?? []) : value, path);

const names = {
  /** Of sea freight: the booking of the truck that fetches it. */
  id: needed(id),
  lcl_booking_id: id,
  vesk_number: text,
  /** Sea freight is "D2D" or "P2D". */
  service_type: record({ name: code() }),
  is_ltl: flag,
  company_id: id,
  customer_id: id,
};

const wholeCard = record({
  ...names,
  locations: stopsOf(stop),
  related_booking_id: id,
  batch_id: id,
  /** The front page's name for it. */
  batchId: id,
  batch_name: text,
  sub_account_tag: record({ sub_account_id: id, sub_account_name: text }),

  status: code(),
  time_type: code(),
  pickup_time: time,
  completed_at: time,
  canceled_at: time,
  updated_at: time,
  canceled_by_customer: flag,
  canceled_by_driver: flag,
  tally_info: tally,
  /** The stops at which the customer receives goods. */
  recipient_dropoffs: list(number),

  driver: record({ id, name: text, phone: text, driver_image_url: text }),
  fleet_partner: record({ id, name: text, phone: text, photo_url: text, beta: flag }),
  vehicle: record({
    plate_number: text,
    vehicle_brand_name: text,
    vehicle_make: text,
    vehicle_model: text,
  }),
  vehicle_type: record({
    name: text,
    /** In hours. */
    settings: record({ sending_eta_sms_period: number }),
  }),
  chat_enable: flag,
  media_chat_enable: flag,

  currency: code(),
  country_code: text,
  display_total_fees: amount,
  remaining_payment: amount,
  payment: record({
    id,
    status: code(),
    provider: code(),
    amount,
    expired_at: time,
    /** Set when it is made on a hosted card page. */
    host: code(),
  }),
  need_confirmation: flag,
  reimbursement_status: text,
  reimbursements_timeout_at: time,

  status_id: number,
  ftl_status: code(),
  is_changed_timeline: flag,
  is_paid: flag,
  is_pay_now: flag,
  closing_time: time,
  arrive_final_destination: date,
  vessel_info: record({ id, voyage_number: text, name: text }),
  lcl_depot: record({ name: text, contact_name: text, contact_phone: text }),
});

export type BookingCardRecord = Read<typeof wholeCard>;
export type CardStop = Read<typeof stop>;
export type TallyInfo = NonNullable<Read<typeof tally>>;

const placeNames = record({ locations: shown(stopsOf(record({ name: text }))) });

const nameplate: Reader<BookingCardRecord> = (value, path) => {
  const { locations } = placeNames(value, path);
  const given = value as Record<string, unknown>;
  const named = Object.keys(names).map((name) => [name, given[name]]);
  const places = locations?.map(({ name }) => ({ name }));
  return wholeCard({ ...Object.fromEntries(named), locations: places }, path);
};

/**
 * A booking with an amount that can't be read still has its card, which names it and opens it, and
 * tells nothing else.
 */
export const bookingCard: Reader<BookingCardRecord | undefined> = (value, path) =>
  shown(wholeCard)(value, path) ?? shown(nameplate)(value, path);
