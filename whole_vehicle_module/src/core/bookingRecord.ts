// A whole-vehicle booking, as the server sends it.
import { addressComponents } from '@common/api/addressComponents';
import {
  amount,
  code,
  flag,
  given,
  id,
  list,
  needed,
  number,
  type Read,
  record,
  shown,
  shownPosition,
  text,
  time,
} from '@common/api/read';
import type { FtlStatus, FtlTimeType, LOCATION_STATUS } from '@common/booking/enums';
import type { TALLY_STATUS } from './enums';
import { vehicleTypeSettings } from './services';

/** The server may know more values than this version of the app. */
export type Known<Value extends string> = Value | (string & {});
type TallyStatus = (typeof TALLY_STATUS)[keyof typeof TALLY_STATUS];

const texts = list(text);

/** One time, or the earliest and the latest of a window. */
const estimate = list<number | string>(time);

/** The server puts these into the booking or into its `tally_info`. */
const tallyFields = {
  tally_enabled: flag,
  current_estimate_status: code<Known<TallyStatus>>(),
  current_estimate_values: estimate,
  original_estimate_values: estimate,
  last_drop_off_arrived_at: time,
  /** Seconds. */
  original_transit_time: number,
};
const tallyInfo = record(tallyFields);

export const photo = record({ image_url: text });
const photos = list(shown(photo));

export const stopContact = record({ contact_id: id, location_name: text });

/** How much a stop has of an extra service that is chosen for each. */
export const extraAtStop = record({
  /** Its own id in a booking that is edited. */
  id,
  extra_requirement_id: id,
  unit_price: amount,
  selected_amount: number,
});

/** One stop. */
export const bookingLocation = record({
  id,
  name: text,
  ...shownPosition,
  address_components: addressComponents,
  /** The types of the parts that make up the short address. */
  shorten_address: texts,
  arrived_at: time,
  departure_time: flag,
  signature_url: text,
  /** 0 when not signed. */
  signature_updated_at: time,
  has_signature: flag,
  /** Set once the stop is finished. */
  status: code<Known<keyof typeof LOCATION_STATUS>>(),
  tally_info: tallyInfo,
  recipient_id: id,
  recipient_name: text,
  recipient_name_original: text,
  recipient_phone: text,
  recipient_avatar: text,
  is_payer: flag,
  is_phone_mask: flag,
  contact_id: id,
  /** The customer's note to the driver. */
  description: text,
  contact: stopContact,
  extra_requirement_locations: list(extraAtStop),
  need_cod: flag,
  need_pod: flag,
  cod_note: text,
  pod_note: text,
  cod_invoice_fees: amount,
  /** The cash amount as it is shown; its first word is the currency's sign. */
  format_fee_by_country: text,
  cod_photos: photos,
  pod_photos: photos,
  proof_of_delivery_photos: photos,
  failed_delivery_photos: photos,
  failed_delivery_reason: text,
  driver_note: text,
});

/** Stops are known by their places. */
export const bookingStops = list(bookingLocation, {});

/** One thing that the driver paid on the way and claims back. */
export const reimbursementItem = record({
  id,
  fees: amount,
  /** False once disputed. */
  is_confirmed: flag,
  can_dispute: flag,
  auto_disputed: flag,
  vehicle_type_reimbursement_id: id,
  reimbursement_name: text,
  position: number,
  waiting_time_minutes: number,
  photo_urls: texts,
});
const claims = list(reimbursementItem);

/** The claims of one stop. */
export const locationReimbursement = record({
  id,
  /** The stop's address. */
  name: text,
  tolls: claims,
  parking: claims,
  waiting_time: claims,
  custom: claims,
});

/** One entry for each stop; some are null. */
const claimsByStop = list<Read<typeof locationReimbursement> | null>(locationReimbursement, null);

/** A company's own kind of reimbursement, as it was booked or as the price lists it. */
export const customReimbursement = record({
  id,
  vehicle_type_reimbursement_id: id,
  reimbursement_name: text,
  /** Null until the amount is known. */
  fees: amount,
  amount,
  selectedAmount: amount,
  allowUserEnterAmount: flag,
  isConfirmed: flag,
});

/** What the price's line of an extra service or a badge is made of. */
const lineFields = {
  name: text,
  unit_price: amount,
  selected_amount: number,
  pricing_method: code(),
  name_on_pricing_list: text,
  display_level_price: given<string | number>(),
  is_flat: flag,
  is_flat_per_location: flag,
  is_per_unit_fee: flag,
};
export const pricedExtra = record(lineFields);
const bookedExtras = list(record({ ...lineFields, id, extra_requirement_id: id }));

export const bookingAttachment = record({
  id,
  document_url: text,
  document_file_name: text,
  document_content_type: text,
});

/** Where the signed documents are sent back to, and how far they have come. */
export const bookingTracking = record({
  recipient_name: text,
  address_1: text,
  recipient_phone: text,
  city: text,
  state: text,
  postal_code: text,
  notes: text,
  ...shownPosition,
  status: text,
});

export const subAccountTag = record({ id, sub_account_id: id, sub_account_name: text });

export const dynamicText = shown(record({ text, hyperlink_url: text }));

const vehicle = record({
  plate_number: text,
  vehicle_attributes: record({ plate_number: text }),
  vehicle_attributes_array: list(shown(record({ key: text, value: text }))),
});
const vehicles = list(vehicle);
export const bookingDriver = record({
  id,
  name: text,
  phone: text,
  driver_image_url: text,
  vehicles,
  last_known_position_lat: shownPosition.latitude,
  last_known_position_lng: shownPosition.longitude,
  last_known_position_bearing: number,
});
export const fleetPartner = record({ id, name: text, phone: text, photo_url: text, beta: flag });

/** Read by what it contains: "online_payment", "payment_2c2p", "cash". Some services give a list. */
export const paymentMethod = needed<string>((value, path) =>
  Array.isArray(value) ? value.join() : code()(value, path),
);

/** The stops that a fare covers are numbered on from one to the next. */
const route = record({ type: code(), name: text, fee: amount, details: list(text, '') });
/** The fare of a long haul. */
export const distanceFeeDetails = record({
  /** Extra services are charged for each. */
  total_working_days: number,
  free_inside_zone_stops: flag,
  routes: shown(list(route)),
});
/** Why an amount was settled. */
export const settlementReasons = shown(list(record({ reason: text })));

/** A line of a price. Without it the others are still true. */
export const line = shown(amount);

/** Plain numbers in the booking's currency. */
const price = {
  currency: text,
  /** "customized_total_price" for special pricing. */
  booking_type: code(),
  total_fees: amount,
  display_total_fees: amount,
  subtotal: amount,
  paid_amount: line,
  paid_at: time,
  payment_type: code(),
  payment_method_for_non_bp: paymentMethod,
  payment_pricing: given<unknown>(),
  use_credit: flag,

  /** Kilometres. */
  total_distance: number,
  distance_fees: amount,
  way_point_fees: amount,
  distance_fee_details: distanceFeeDetails,
  /** Days. */
  full_day_selected_amount: number,
  after_hour_service_fees: line,
  surcharges_fees: line,
  surcharges_adjustments: line,
  cod_pod_fees: amount,
  out_of_service_area_fee: line,
  /** A part of the price is still to be decided. */
  show_tbd: flag,
  demand_adjustment_dynamic_text: dynamicText,
  special_adjustment_dynamic_text: dynamicText,
  settlement_details: record({ amount, transactions: settlementReasons }),
  booking_extra_requirements: bookedExtras,
  booking_extra_requirements_negative_position: bookedExtras,
  booking_badges: list(
    record({
      ...lineFields,
      id,
      badgeable_relation_type: code<Known<'VehicleTypeBadge' | 'CompanyBadge'>>(),
      badgeable_relation_id: id,
    }),
  ),

  discount_id: id,
  discount_amount: amount,
  /** The code as it was typed. */
  discount_code_info: text,
  first_time_discount_message: text,
  company_type_discount: line,
  business_credit_amount: line,
  credit_amount: amount,
  cashback_credit_used: amount,
  cash_back_amount: line,
  round_trip_discount: flag,
  round_trip_discount_amount: line,
  /** What the customer is given for the trouble of a cancelled booking. */
  customer_sorry_credit_amount: line,

  payment_service_fee: line,
  payment_service_count: number,
  tip_payment_service_fee: line,
  vendor_tipping_amount: line,
  refund_to_wallet: line,
  top_up_to_wallet: line,
};

const reimbursements = {
  allow_tolls_fees: flag,
  allow_parking_fees: flag,
  allow_waiting_time_fees: flag,
  tolls_fees: line,
  parking_fees: line,
  waiting_time_fees: line,
  waiting_time_intracity: flag,
  /** Minutes. */
  over_waiting_time_intracity: number,
  custom_reimbursements: list(customReimbursement),
  custom_reimbursements_info: list(customReimbursement),
  free_reimbursements: line,
  free_reimbursement_max_cap: amount,
  location_reimbursements: claimsByStop,
  reimbursement_status: code(),
  need_confirmation: flag,
  waiting_for_customer_confirmation: flag,
  auto_confirm_at: time,
};

export const bookingRecord = record({
  id: needed(id),
  customer_id: id,
  /** Absent, null or 0 for a private customer, who pays herself. */
  company_id: needed(id),
  /** Booked together with others. */
  batch_id: id,
  visitor_id: code(),
  quick_choice_id: id,
  country_code: code(),
  status: code<Known<FtlStatus>>(),

  time_type: code<Known<FtlTimeType>>(),
  /** As the customer picked it. */
  display_time_type: code<Known<FtlTimeType>>(),
  pickup_time: time,
  accepted_at: time,
  completed_at: time,
  canceled_at: time,
  updated_at: time,
  ...tallyFields,
  tally_info: tallyInfo,
  vehicle_type_transit_time_enabled: flag,

  /** Has an edit that the driver must agree to. */
  is_major: flag,
  review_changes_timeout_at: time,
  driver_accept_changed_request: given<boolean | number | string>(),
  allow_customer_cancel: flag,
  is_driver_cancel: flag,
  canceled_by_driver: flag,
  canceled_by_customer: flag,
  canceled_status_was: code<Known<FtlStatus>>(),
  recovery_status: code<Known<'decline_recovery'>>(),
  /** The customer had chosen the driver. */
  is_assign_driver_booking: flag,
  send_first_to_favorite: flag,
  number_driver_timeout: number,

  service_type: record({
    id,
    name: text,
    area_id: id,
    active_icon_url: text,
    top_view_icon_url_customize: text,
    top_view_icon_size: given<number | string>(),
  }),
  vehicle_type: record({
    id,
    name: text,
    settings: shown(vehicleTypeSettings),
    full_day_megazone_blog_link: text,
  }),
  vehicle,
  vehicles,
  driver_id: id,
  driver: bookingDriver,
  fleet_partner: fleetPartner,
  /** The customer's mark on the driver. */
  reference_type: code<Known<'favorite' | 'banned' | ''>>(),
  chat_enable: flag,
  media_chat_enable: flag,
  customer_service_phone_number: text,
  business_service_phone_number: text,

  /** In route order, the pickup first. */
  locations: bookingStops,
  /** Positions in `locations` at which the signed-in user receives. */
  recipient_dropoffs: list(number),
  require_signatures: flag,
  tracking_url: text,
  recipient_short_url: text,

  note: text,
  job_order_number: text,
  booking_attachments: list(bookingAttachment),
  /** The signed documents come back by courier, to one address. */
  new_gen_pod: flag,
  booking_tracking: shown(bookingTracking),
  booking_tracking_code: text,
  pod_shipping_courier: record({ carrier_name: text, tracking_url: text }),

  sub_account_tag: subAccountTag,
  marked_as_favorite: flag,
  rating: number,
  review: text,
  is_rated: flag,

  ...price,
  ...reimbursements,
});
