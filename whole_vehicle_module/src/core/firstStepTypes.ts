import type { FtlTimeType } from '@common/booking/enums';
import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import type { Id, ServerPopup } from '@common/state/types';
import type { LocationType } from './locationKeys';

export type ExtraRequirementLocation = {
  /** Its own id in a booking that is edited. */
  id?: Id;
  unit_price?: number | null;
  extra_requirement_id?: Id;
  masterId?: Id;
  selected_amount?: number;
  [field: string]: unknown;
};

export type LocationErrorFlags = {
  /** Next was pressed and no stop had been entered. */
  isEmptyErr?: boolean;
  isDistanceErr?: boolean;
  /** Outside the service area. */
  isOSAError?: boolean;
  isOutSideCountryErr?: boolean;
  /** Outside the full-day zone. */
  isFMZErr?: boolean;
  /** Names the address parts that are missing. */
  lazyAddressErr?: string;
};

/** A stop of the first step: pickup, drop-off or return leg. Position 0, 0 means none yet. */
export type FirstStepLocation = LocationErrorFlags & {
  key: string;
  type: LocationType;
  id?: Id;
  address?: string;
  /** What the place is called, where it has a name of its own. */
  locationName?: string;
  latitude?: number;
  longitude?: number;
  addressComponents?: AddressComponent[];
  countryCode?: string;
  contactId?: Id | null;
  contact?: Record<string, unknown> | null;
  description?: string;
  recipientName?: string;
  recipientPhone?: string;
  /** Without its plus. */
  contactDialCode?: string;
  isPhoneMask?: boolean;
  isPayer?: boolean;
  needPod?: boolean;
  needCod?: boolean;
  podNote?: string;
  codNote?: string;
  codInvoiceFees?: number;
  extraRequirementLocations?: ExtraRequirementLocation[];
  isSkipCheckExtService?: boolean;
  isRoundTripLocation?: boolean;
};

export type QuickChoice = {
  id: Id;
  name_on_mobile?: string | null;
  name_on_webapp?: string | null;
  /** Minutes from now. */
  schedule_time?: number | null;
  time_type?: FtlTimeType | null;
};

export type TimeTypeSelection = {
  /** What is booked; a quick choice shows another `displayType`. */
  type: FtlTimeType;
  displayType?: FtlTimeType;
  /** ISO 8601. A plain immediate booking has none. */
  pickupTime?: string;
  quickChoice?: QuickChoice;
  isDataFromDeepLink?: boolean;
};

export type VehicleTypeSettings = {
  immediate_enabled?: boolean | null;
  schedule_enabled?: boolean | null;
  full_day_enabled?: boolean | null;
  long_haul_enabled?: boolean | null;
  show_long_haul_time_type?: boolean | null;
  full_day_is_beta?: boolean | null;
  long_haul_is_beta?: boolean | null;
  eta_within_time?: number | string | null;
  /** Minutes from now to the earliest pickup; `minimum_pickup_time_longhaul` counts hours. */
  minimum_pickup_time_schedule?: number | null;
  minimum_pickup_time_fullday?: number | null;
  minimum_pickup_time_longhaul?: number | null;
  buffer_time_for_pick_time_single?: number | null;
  /** Hours before the pickup at which the recipients are told. */
  sending_eta_sms_period?: number | null;
  /** The time types for which the live map shows an ETA. */
  eta_on_live_tracking_map?: string[] | null;
  /** Kinds of road that it must keep off. */
  route_options_avoid?: string[] | null;
  tally_enabled?: boolean | null;
  transit_time_enabled?: boolean | null;
  /** Hours. */
  full_day_working_time?: number | null;
  enable_round_trip?: string[] | null;
  [setting: string]: unknown;
};

/** A slide about one time type. */
export type TimeTypeExplanation = {
  time_type?: FtlTimeType | null;
  /** The slide to start on. */
  shown_as_default?: boolean | null;
  icon?: string | null;
  title?: string | null;
  content?: string | null;
  /** The part of `content` that is a link. */
  link_text?: string | null;
  link_url?: string | null;
};

export type VehicleType = {
  id: Id;
  name?: string | null;
  is_saver?: boolean | null;
  popups?: ServerPopup[] | null;
  popup_icon_url?: string | null;
  popup_icon_s1_url?: string | null;
  quick_choices?: QuickChoice[] | null;
  time_type_explanations?: TimeTypeExplanation[] | null;
  longhaul_description?: string | null;
  /** A page about the full-day zone. */
  full_day_megazone_blog_link?: string | null;
  settings?: VehicleTypeSettings | null;
};

/** The immediate button is called so, while its time type is "now". */
export type TimeTypeButton = 'immediate' | 'schedule' | 'full_day' | 'long_haul';

export type ServiceType = {
  id: Id;
  name?: string | null;
  active_icon_url?: string | null;
  inactive_icon_url?: string | null;
  is_coming?: boolean | null;
  is_package?: boolean | null;
  popups?: ServerPopup[] | null;
  booking_button_list?: TimeTypeButton[] | null;
  vehicle_types?: VehicleType[] | null;
};

/** The service types of an area, with what else the server says of it. The host keeps one, too. */
export type CachedServiceType = ServiceSetting & { data?: ServiceType[] | null };

export type ServiceSetting = {
  area_id?: Id | null;
  country_code?: string | null;
  currency?: string | null;
  /** How many days ahead a pickup may be. */
  maximum_pickup_time_days?: number | null;
  check_time_zone?: boolean | null;
  /** The offset from UTC, such as +0700. */
  time_zone?: string | null;
  [setting: string]: unknown;
};

export type ServiceAreaData = {
  id?: Id | null;
  name?: string | null;
  booking_step_1_background_image_url?: string | null;
  settings?: {
    enable_tally_and_transit_time?: boolean | null;
    document_return_address?: unknown;
    [setting: string]: unknown;
  } | null;
};

/** What the server says of the stops. Its positions count the stops as sent: 0 is the pickup. */
export type LocationCorrection = {
  is_inside?: boolean | null;
  outside_list?: number[] | null;
  /** Stops in the extended part of a service area. */
  extended_list?: number[] | null;
  /** The notice about extended areas, when one is due. */
  oos_popup_content?: unknown[] | null;
  long_haul_address_valid?: boolean | null;
  change_longhaul_to_schedule?: boolean | null;
  /** How delivery is proven and cash is collected. */
  cod_pod?: 'cpod' | 'new_gen_pod' | (string & {}) | null;
  cod_popup_content?: unknown;
  /** A private customer isn't told of them. */
  hide_sfpod_nonbp?: boolean | null;
  /** Seconds. */
  estimated_working_time?: number | null;
  long_haul_pickup?: { total_working_days?: number | null; [field: string]: unknown } | null;
};

/** The drop-offs in the best order, and in the customer's. */
export type RouteCache = {
  optimizeRoutes: MapPoint[];
  locations: FirstStepLocation[];
  oldLocations: FirstStepLocation[];
};

/** The drawn route of a round trip, and the stops that it was computed for. */
export type RoundTripRoute = { route: MapPoint[]; oldLocations: FirstStepLocation[] };

/** Service, vehicle and time type for which step two was last prepared. */
export type BookingCreating = { serviceId?: Id; vehicleId?: Id; timeType?: FtlTimeType };
