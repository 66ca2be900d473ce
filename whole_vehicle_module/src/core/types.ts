import type { FtlStatus, FtlTimeType, LOCATION_STATUS } from '@common/booking/enums';
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';
import type { TALLY_STATUS, USER_ROLE } from './enums';
import type {
  ExtraRequirementLocation,
  FirstStepLocation,
  VehicleTypeSettings,
} from './firstStepTypes';

// --- The booking, as the server sends it ---

/** The server may know more values than this version of the app. */
export type Known<Value extends string> = Value | (string & {});
type TallyStatus = (typeof TALLY_STATUS)[keyof typeof TALLY_STATUS];
/** One time, or the earliest and the latest of a window. */
export type EstimateValues = (number | string)[];

/** The server puts these into the booking or into its `tally_info`. */
type TallyFields = {
  tally_enabled?: boolean | null;
  current_estimate_status?: Known<TallyStatus> | null;
  current_estimate_values?: EstimateValues | null;
  original_estimate_values?: EstimateValues | null;
  last_drop_off_arrived_at?: number | null;
  /** Seconds. */
  original_transit_time?: number | null;
};

export type BookingPhoto = { image_url?: string | null };

/** The saved location that a stop is linked to. */
export type StopContact = {
  contact_id?: Id | null;
  location_name?: string | null;
  [field: string]: unknown;
};

/** One stop. Times are seconds as a rule. */
export type BookingLocation = {
  id?: Id;
  name?: string | null;
  latitude?: number;
  longitude?: number;
  address_components?: AddressComponent[] | null;
  /** The types of the parts that make up the short address. */
  shorten_address?: string[] | null;
  arrived_at?: number | null;
  departure_time?: number | null;
  signature_url?: string | null;
  /** 0 when not signed. */
  signature_updated_at?: number | null;
  has_signature?: boolean | null;
  /** Set once the stop is finished. */
  status?: Known<keyof typeof LOCATION_STATUS> | null;
  tally_info?: TallyFields | null;
  recipient_id?: Id | null;
  recipient_name?: string | null;
  recipient_name_original?: string | null;
  recipient_phone?: string | null;
  recipient_avatar?: string | null;
  is_payer?: boolean | null;
  is_phone_mask?: boolean | null;
  contact_id?: Id | null;
  /** The customer's note to the driver. */
  description?: string | null;
  contact?: StopContact | null;
  extra_requirement_locations?: (ExtraRequirementLocation & { id?: Id })[] | null;
  need_cod?: boolean | null;
  need_pod?: boolean | null;
  cod_note?: string | null;
  pod_note?: string | null;
  cod_invoice_fees?: number | null;
  /** The cash amount as it is shown; its first word is the currency's sign. */
  format_fee_by_country?: string | null;
  cod_photos?: BookingPhoto[] | null;
  pod_photos?: BookingPhoto[] | null;
  proof_of_delivery_photos?: BookingPhoto[] | null;
  failed_delivery_photos?: BookingPhoto[] | null;
  failed_delivery_reason?: string | null;
  driver_note?: string | null;
};
export type BookingLocationRecord = BookingLocation;

/** One thing that the driver paid on the way and claims back. */
export type ReimbursementItem = {
  id?: Id;
  fees?: number | null;
  /** False once disputed. */
  is_confirmed?: boolean | null;
  can_dispute?: boolean | null;
  auto_disputed?: boolean | null;
  vehicle_type_reimbursement_id?: Id | null;
  reimbursement_name?: string | null;
  position?: number | null;
  waiting_time_minutes?: number | null;
  photo_urls?: string[] | null;
};

/** The claims of one stop. */
export type LocationReimbursement = {
  id?: Id;
  /** The stop's address. */
  name?: string | null;
  tolls?: ReimbursementItem[] | null;
  parking?: ReimbursementItem[] | null;
  waiting_time?: ReimbursementItem[] | null;
  /** The review merges `waiting_time` into one entry without an id; these are the served ones. */
  waitingTimeItems?: ReimbursementItem[];
  custom?: ReimbursementItem[] | null;
};

/** A company's own kind of reimbursement, as it was booked or as the price lists it. */
export type CustomReimbursementRecord = {
  id?: Id;
  vehicle_type_reimbursement_id?: Id | null;
  reimbursement_name?: string | null;
  /** Null until the amount is known. */
  fees?: number | null;
  amount?: number | null;
  selectedAmount?: number | null;
  allowUserEnterAmount?: boolean | null;
  isConfirmed?: boolean | null;
};

/** What the price's line of an extra service or a badge is made of. */
export type PricedExtra = {
  name?: string | null;
  unit_price?: number | null;
  selected_amount?: number | null;
  pricing_method?: string | null;
  name_on_pricing_list?: string | null;
  display_level_price?: string | number | null;
  is_flat?: boolean | null;
  is_flat_per_location?: boolean | null;
  is_per_unit_fee?: boolean | null;
};
type BookingExtraRequirement = PricedExtra & { id?: Id; extra_requirement_id?: Id | null };
type BookingBadge = PricedExtra & {
  id?: Id;
  badgeable_relation_type?: Known<'VehicleTypeBadge' | 'CompanyBadge'> | null;
  badgeable_relation_id?: Id | null;
};

export type BookingAttachment = {
  id?: Id;
  document_url?: string | null;
  document_file_name?: string | null;
  document_content_type?: string | null;
};

/** Where the signed documents are sent back to, and how far they have come. */
export type BookingTrackingRecord = {
  recipient_name?: string | null;
  address_1?: string | null;
  recipient_phone?: string | null;
  city?: string | null;
  state?: string | null;
  postal_code?: string | null;
  notes?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  status?: string | null;
};

export type SubAccountTag = { id?: Id; sub_account_id?: Id; sub_account_name?: string | null };

type DynamicText = { text?: string | null; hyperlink_url?: string | null };

type BookingVehicle = {
  plate_number?: string | null;
  vehicle_attributes?: { plate_number?: string | null; [attribute: string]: unknown } | null;
  vehicle_attributes_array?: { key: string; value?: unknown }[] | null;
};
export type BookingDriver = {
  id?: Id;
  name?: string | null;
  phone?: string | null;
  driver_image_url?: string | null;
  vehicles?: BookingVehicle[] | null;
  last_known_position_lat?: number | null;
  last_known_position_lng?: number | null;
  last_known_position_bearing?: number | null;
};
export type FleetPartner = {
  id?: Id;
  name?: string | null;
  phone?: string | null;
  photo_url?: string | null;
  beta?: boolean | null;
};

/** Plain numbers in the booking's currency. */
type BookingPrice = {
  currency?: string | null;
  /** "customized_total_price" for special pricing. */
  booking_type?: string | null;
  total_fees?: number | null;
  display_total_fees?: number | string | null;
  subtotal?: number | null;
  paid_amount?: number | null;
  paid_at?: number | null;
  payment_type?: string | null;
  /** Read by what it contains: "online_payment", "payment_2c2p", "cash". */
  payment_method_for_non_bp?: string | null;
  payment_pricing?: Record<string, unknown> | null;
  use_credit?: boolean | null;

  /** Kilometres. */
  total_distance?: number | null;
  distance_fees?: number | null;
  way_point_fees?: number | null;
  distance_fee_details?: {
    total_working_days?: number | null;
    free_inside_zone_stops?: number | null;
    routes?:
      | { type?: string | null; name?: string | null; fee?: number | null; details?: unknown }[]
      | null;
  } | null;
  /** Days. */
  full_day_selected_amount?: number | null;
  after_hour_service_fees?: number | null;
  surcharges_fees?: number | null;
  surcharges_adjustments?: number | null;
  cod_pod_fees?: number | null;
  out_of_service_area_fee?: number | null;
  /** A part of the price is still to be decided. */
  show_tbd?: boolean | null;
  demand_adjustment_dynamic_text?: DynamicText | null;
  special_adjustment_dynamic_text?: DynamicText | null;
  settlement_details?: {
    amount?: number | null;
    transactions?: { reason?: string | null }[] | null;
  } | null;
  booking_extra_requirements?: BookingExtraRequirement[] | null;
  booking_extra_requirements_negative_position?: BookingExtraRequirement[] | null;
  booking_badges?: BookingBadge[] | null;

  discount_id?: Id | null;
  discount_amount?: number | null;
  /** The code as it was typed. */
  discount_code_info?: string | null;
  first_time_discount_message?: string | null;
  company_type_discount?: number | null;
  business_credit_amount?: number | null;
  credit_amount?: number | null;
  cashback_credit_used?: number | null;
  cash_back_amount?: number | null;
  round_trip_discount?: boolean | null;
  round_trip_discount_amount?: number | null;
  /** What the customer is given for the trouble of a cancelled booking. */
  customer_sorry_credit_amount?: number | string | null;

  payment_service_fee?: number | null;
  payment_service_count?: number | null;
  tip_payment_service_fee?: number | null;
  vendor_tipping_amount?: number | null;
  refund_to_wallet?: number | null;
  top_up_to_wallet?: number | null;
};

type BookingReimbursements = {
  allow_tolls_fees?: boolean | null;
  allow_parking_fees?: boolean | null;
  allow_waiting_time_fees?: boolean | null;
  tolls_fees?: number | null;
  parking_fees?: number | null;
  waiting_time_fees?: number | null;
  waiting_time_intracity?: number | boolean | null;
  /** Minutes. */
  over_waiting_time_intracity?: number | null;
  custom_reimbursements?: CustomReimbursementRecord[] | null;
  custom_reimbursements_info?: CustomReimbursementRecord[] | null;
  free_reimbursements?: number | null;
  free_reimbursement_max_cap?: number | null;
  /** One entry for each stop. */
  location_reimbursements?: (LocationReimbursement | null)[] | null;
  reimbursement_status?: string | null;
  need_confirmation?: boolean | null;
  waiting_for_customer_confirmation?: boolean | null;
  auto_confirm_at?: number | null;
};

/** What the app adds to the booking that is open. */
type ClientFields = {
  /** Failed stops; of a followed booking only the customer's own. */
  decilineLocationAmount?: number;
  /** Only of a followed booking that has a paying stop. */
  isPayer?: boolean;
  /** Opened through a follow token. */
  isInbound?: boolean;
  userRole?: USER_ROLE;
  isShowDriver?: boolean;
  isShowTrailingText?: boolean;
  /** The driver has been paid: nothing is left to confirm. Lasts until the next load. */
  hideReimbursement?: boolean;
  /** What returns to the customer's credit if the paid booking is cancelled. */
  payment_refund_fee?: number | null;
};

type BookingFields = {
  id?: Id;
  customer_id?: Id | null;
  /** Absent, null or 0 for a private customer. */
  company_id?: Id | null;
  /** Booked together with others. */
  batch_id?: Id | null;
  visitor_id?: string | null;
  quick_choice_id?: Id | null;
  country_code?: string | null;
  status?: Known<FtlStatus> | null;

  time_type?: Known<FtlTimeType> | null;
  /** As the customer picked it. */
  display_time_type?: Known<FtlTimeType> | null;
  pickup_time?: number | null;
  accepted_at?: number | null;
  completed_at?: number | null;
  canceled_at?: number | null;
  updated_at?: number | null;
  tally_info?: TallyFields | null;
  vehicle_type_transit_time_enabled?: boolean | null;

  /** Has an edit that the driver must agree to. */
  is_major?: boolean | null;
  review_changes_timeout_at?: number | null;
  driver_accept_changed_request?: boolean | number | string | null;
  allow_customer_cancel?: boolean | null;
  is_driver_cancel?: boolean | null;
  canceled_by_driver?: boolean | null;
  canceled_by_customer?: boolean | null;
  canceled_status_was?: Known<FtlStatus> | null;
  recovery_status?: Known<'decline_recovery'> | null;
  /** The customer had chosen the driver. */
  is_assign_driver_booking?: boolean | null;
  number_driver_timeout?: number | null;

  service_type?: {
    id?: Id;
    name?: string | null;
    area_id?: Id | null;
    active_icon_url?: string | null;
    top_view_icon_url_customize?: string | null;
    top_view_icon_size?: number | string | null;
  } | null;
  vehicle_type?: {
    id?: Id;
    name?: string | null;
    settings?: VehicleTypeSettings | null;
    full_day_megazone_blog_link?: string | null;
  } | null;
  vehicle?: BookingVehicle | null;
  vehicles?: BookingVehicle[] | null;
  driver_id?: Id | null;
  driver?: BookingDriver | null;
  fleet_partner?: FleetPartner | null;
  /** The customer's mark on the driver. */
  reference_type?: Known<'favorite' | 'banned' | ''> | null;
  chat_enable?: boolean | null;
  media_chat_enable?: boolean | null;
  customer_service_phone_number?: string | null;
  business_service_phone_number?: string | null;

  /** In route order, the pickup first. */
  locations?: BookingLocation[] | null;
  /** Positions in `locations` at which the signed-in user receives. */
  recipient_dropoffs?: number[] | null;
  require_signatures?: boolean | null;
  tracking_url?: string | null;
  recipient_short_url?: string | null;

  note?: string | null;
  job_order_number?: string | null;
  booking_attachments?: BookingAttachment[] | null;
  /** The signed documents come back by courier, to one address. */
  new_gen_pod?: boolean | null;
  booking_tracking?: BookingTrackingRecord | null;
  booking_tracking_code?: string | null;
  pod_shipping_courier?: { carrier_name?: string | null; tracking_url?: string | null } | null;

  sub_account_tag?: SubAccountTag | null;
  marked_as_favorite?: boolean | null;
  rating?: number | null;
  review?: string | null;
  is_rated?: boolean | null;
};

/** A whole-vehicle booking: the server's fields as they come. Times are seconds as a rule. */
export type VehicleBookingRecord = BookingFields &
  TallyFields &
  BookingPrice &
  BookingReimbursements &
  ClientFields;

/** What the host needs to open the chat with driver or fleet. */
export type DriverChatPayload = {
  driver?: { id: number; name?: string; phone?: string; driver_image_url?: string };
  fleet_partner?: {
    id: number;
    name?: string;
    phone?: string;
    driver_image_url?: string;
    beta?: boolean;
  };
  ftl_relation_id: string;
  is_inbound: boolean;
  prefillText?: string;
  media_chat_enable?: boolean;
  options?: { wentFrom: 'bookingDetails' };
};

/** The sheet that says what is wrong with a location. */
export type OsaModalRequest = {
  isVisible: boolean;
  /** Outside the service area. */
  isOSA?: boolean;
  /** Outside the full-day zone. */
  isFMZErr?: boolean;
  /** The address was not recognised. */
  isDistanceErr?: boolean;
  isOutSideCountryErr?: boolean;
  /** An immediate booking reaches an extended area: offers to schedule it. */
  isChangeTimeType?: boolean;
  isPickup?: boolean;
  /** Picked for sea freight. */
  isLCL?: boolean;
  location?: Partial<FirstStepLocation>;
  locationKey?: string;
  locationIndex?: number;
  countryCode?: string;
  screen?: string;
};
