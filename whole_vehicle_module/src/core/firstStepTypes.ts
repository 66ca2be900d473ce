import type { FtlTimeType } from '@common/booking/enums';
import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import type { Id, ServerPopup } from '@common/state/types';
import type { LocationType } from './locationKeys';

export type ExtraRequirementLocation = {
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
  name_on_mobile?: string;
  name_on_webapp?: string;
  /** Minutes from now. */
  schedule_time?: number;
  time_type?: FtlTimeType;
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
  immediate_enabled?: boolean;
  schedule_enabled?: boolean;
  full_day_enabled?: boolean;
  long_haul_enabled?: boolean;
  show_long_haul_time_type?: boolean;
  full_day_is_beta?: boolean;
  long_haul_is_beta?: boolean;
  eta_within_time?: number | string | null;
  /** Minutes from now to the earliest pickup; `minimum_pickup_time_longhaul` counts hours. */
  minimum_pickup_time_schedule?: number;
  minimum_pickup_time_fullday?: number;
  minimum_pickup_time_longhaul?: number;
  buffer_time_for_pick_time_single?: number;
  /** Hours before the pickup at which the recipients are told. */
  sending_eta_sms_period?: number | null;
  tally_enabled?: boolean;
  /** Hours. */
  full_day_working_time?: number;
  enable_round_trip?: string[];
  [setting: string]: unknown;
};

/** A slide about one time type. */
export type TimeTypeExplanation = {
  time_type?: FtlTimeType;
  /** The slide to start on. */
  shown_as_default?: boolean;
  icon?: string | null;
  title?: string;
  content?: string;
  /** The part of `content` that is a link. */
  link_text?: string | null;
  link_url?: string | null;
};

export type VehicleType = {
  id: Id;
  name?: string;
  is_saver?: boolean;
  popups?: ServerPopup[];
  popup_icon_url?: string;
  popup_icon_s1_url?: string;
  quick_choices?: QuickChoice[];
  time_type_explanations?: TimeTypeExplanation[];
  longhaul_description?: string;
  /** A page about the full-day zone. */
  full_day_megazone_blog_link?: string | null;
  settings?: VehicleTypeSettings;
};

/** The immediate button is called so, while its time type is "now". */
export type TimeTypeButton = 'immediate' | 'schedule' | 'full_day' | 'long_haul';

export type ServiceType = {
  id: Id;
  name?: string;
  active_icon_url?: string;
  inactive_icon_url?: string;
  is_coming?: boolean;
  is_package?: boolean;
  popups?: ServerPopup[];
  booking_button_list?: TimeTypeButton[];
  vehicle_types?: VehicleType[];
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
  id?: Id;
  name?: string;
  booking_step_1_background_image_url?: string | null;
  settings?: {
    enable_tally_and_transit_time?: boolean;
    document_return_address?: unknown;
    [setting: string]: unknown;
  } | null;
};

/** What the server says of the stops. Its positions count the stops as sent: 0 is the pickup. */
export type LocationCorrection = {
  is_inside?: boolean;
  outside_list?: number[] | null;
  /** Stops in the extended part of a service area. */
  extended_list?: number[] | null;
  /** The notice about extended areas, when one is due. */
  oos_popup_content?: unknown[] | null;
  long_haul_address_valid?: boolean;
  change_longhaul_to_schedule?: boolean;
  /** How delivery is proven and cash is collected. */
  cod_pod?: 'cpod' | 'new_gen_pod' | (string & {}) | null;
  cod_popup_content?: unknown;
  estimated_working_time?: unknown;
  long_haul_pickup?: { total_working_days?: number; [field: string]: unknown } | null;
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
