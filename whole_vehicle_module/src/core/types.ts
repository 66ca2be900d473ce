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
};

/** One stop. Times are seconds as a rule. */
export type BookingLocation = {
  id?: Id;
  name?: string | null;
  latitude?: number;
  longitude?: number;
  address_components?: AddressComponent[] | null;
  arrived_at?: number | null;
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
  is_payer?: boolean | null;
  is_phone_mask?: boolean | null;
  contact_id?: Id | null;
  description?: string | null;
  contact?: Record<string, unknown> | null;
  extra_requirement_locations?: (ExtraRequirementLocation & { id?: Id })[] | null;
  need_cod?: boolean | null;
  need_pod?: boolean | null;
  cod_note?: string | null;
  pod_note?: string | null;
  cod_invoice_fees?: number | null;
};

type BookingVehicle = {
  plate_number?: string | null;
  vehicle_attributes?: { plate_number?: string | null; [attribute: string]: unknown } | null;
  vehicle_attributes_array?: { key: string; value?: unknown }[] | null;
};
type BookingDriver = {
  id?: Id;
  name?: string | null;
  phone?: string | null;
  driver_image_url?: string | null;
  vehicles?: BookingVehicle[] | null;
};
type FleetPartner = {
  id?: Id;
  name?: string | null;
  phone?: string | null;
  photo_url?: string | null;
};

/**
 * A whole-vehicle booking: the server's fields as they come, then what booking detail adds. Times
 * are seconds as a rule.
 */
export type VehicleBookingRecord = TallyFields & {
  id?: Id;
  /** Booked together with others. */
  batch_id?: Id | null;
  status?: Known<FtlStatus> | null;
  time_type?: Known<FtlTimeType> | null;
  display_time_type?: Known<FtlTimeType> | null;
  pickup_time?: number | null;
  accepted_at?: number | null;
  completed_at?: number | null;
  canceled_at?: number | null;
  updated_at?: number | null;
  review_changes_timeout_at?: number | null;
  is_major?: boolean | null;
  need_confirmation?: boolean | null;
  waiting_for_customer_confirmation?: boolean | null;
  canceled_by_driver?: boolean | null;
  canceled_by_customer?: boolean | null;
  /** The customer had chosen the driver. */
  is_assign_driver_booking?: boolean | null;
  /** What the customer is given for the trouble of a cancelled booking. */
  customer_sorry_credit_amount?: number | string | null;
  country_code?: string | null;
  currency?: string | null;
  total_distance?: number | null;
  total_fees?: number | null;
  display_total_fees?: number | string | null;
  payment_type?: string | null;
  payment_method_for_non_bp?: string | null;
  tally_info?: TallyFields | null;
  vehicle_type_transit_time_enabled?: boolean | null;
  service_type?: { id?: Id; name?: string; active_icon_url?: string } | null;
  vehicle_type?: { id?: Id; name?: string; settings?: VehicleTypeSettings | null } | null;
  vehicle?: BookingVehicle | null;
  driver?: BookingDriver | null;
  fleet_partner?: FleetPartner | null;
  /** Positions in `locations` at which the signed-in user receives. */
  recipient_dropoffs?: number[] | null;
  /** In route order, the pickup first. */
  locations?: BookingLocation[] | null;
  demand_adjustment_dynamic_text?: { text?: string; hyperlink_url?: string } | null;

  /** Opened through a follow token. */
  isInbound?: boolean;
  userRole?: USER_ROLE;
  isShowDriver?: boolean;
  isShowTrailingText?: boolean;
};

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
  prefillText: string;
  media_chat_enable?: boolean;
  options: { wentFrom: 'bookingDetails' };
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
