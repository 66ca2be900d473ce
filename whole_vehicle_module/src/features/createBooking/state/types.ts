import type { AddressComponent } from '@common/state/actions';
import type { Id, ServerPopup } from '@common/state/types';
import type { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';

/** A list as the state keeps it: the server's order, and each item by its id. */
export type KeyedList<Item> = { data: { ids: Id[]; byId: Record<Id, Item> } };

/** Chosen, typed or counted; typed amounts carry the separators of the country. */
export type SelectedAmount = number | string | null;

export type PricingOption = {
  id: Id;
  fees?: number;
  level_price?: number | string;
  display_level_price?: string;
  display_fees?: string;
  display_fees_without_currency?: string;
  position?: number;
  isSelected?: boolean;
};

/** An extra service that can be booked with a vehicle type. */
export type ExtraRequirement = {
  id: Id;
  /** The same service has the same one in every company. */
  extra_requirement_id?: Id;
  name?: string;
  unit_price?: number;
  /** The largest quantity. Above 1 it is counted. */
  amount?: number;
  /** Without one, the server's default applies. */
  selected_amount?: SelectedAmount;
  check_by_default?: boolean;
  can_toggle?: boolean;
  is_flat?: boolean;
  /** Long haul: by the unit, not by the working day. */
  is_per_unit_fee?: boolean;
  /** Long haul: chosen for each stop. */
  is_flat_per_location?: boolean;
  pricing_method?: 'by_options' | (string & {});
  pricings?: PricingOption[];
  /** Whether "None" heads the options, by kind of time type. */
  allow_none_option_pricing_list?: {
    full_day?: boolean;
    long_haul?: boolean;
    regular_booking?: boolean;
  } | null;
  section_dropdown?: boolean;
  hide_from_services_selection?: boolean;
  position?: number;
  allow_to_edit_when_customer_edit_booking?: boolean;
  popups?: ServerPopup[];
  popup_icon_url?: string;

  // --- Added by the app ---
  /** The option that was chosen before the list was loaded again. */
  pricingSelectedId?: Id;
  /** The extra's own id in the booking that is edited. */
  editExtraId?: Id;
  isEditting?: boolean;
  extra_requirement_pricing_id?: Id;
  display_level_price?: string;
};

export type CustomReimbursement = {
  id: Id;
  /** The same reimbursement has the same one in every company. */
  custom_reimbursement_id?: Id;
  name?: string;
  amount?: number;
  /** Above 1 it is counted, up to this number. */
  unit?: number;
  allow_user_to_enter_amount?: boolean;
  customer_maximum_cap_per_location?: number;
  check_by_default?: boolean;
  can_toggle?: boolean;
  hide_from_more_options?: boolean;
  selected_amount?: SelectedAmount;
  isEditting?: boolean;
  isDuplicate?: boolean;
};

export type Badge = {
  id: Id;
  name?: string;
  selected_amount?: SelectedAmount;
  check_by_default?: boolean;
  [field: string]: unknown;
};

type FullDayPricing = {
  unit_price?: number;
  /** Days; without one it is a single day. */
  selected_amount?: number;
  [field: string]: unknown;
};

export type FeeSwitches = {
  allow_tolls_fees?: boolean | null;
  allow_parking_fees?: boolean | null;
  allow_waiting_time_fees?: boolean | null;
};
export type CompanySettings = FeeSwitches & {
  lock_check_tolls_fees?: boolean;
  lock_check_parking_fees?: boolean;
  lock_check_waiting_time_fees?: boolean;
};

/** What the server says beside its lists. */
type ExtraServicesRest = {
  full_day_pricing?: FullDayPricing | null;
  company_settings?: CompanySettings | null;
  vehicle_type_settings?: Record<string, unknown> | null;
  auto_expand_more_options_reimbursement?: boolean;
};

/** The extras that a vehicle type offers, as the server lists them. */
export type ExtraServicesReply = ExtraServicesRest & {
  extra_requirements?: { data?: ExtraRequirement[] | null } | null;
  /** A second group, which stands before the others. */
  extra_requirements_negative_position?: { data?: ExtraRequirement[] | null } | null;
  custom_reimbursements?: CustomReimbursement[] | null;
  company_badges?: { data?: Badge[] | null } | null;
  vehicle_type_badges?: { data?: Badge[] | null } | null;
};

export type ExtraServices = ExtraServicesRest & {
  extra_requirements?: KeyedList<ExtraRequirement>;
  extra_requirements_negative_position?: KeyedList<ExtraRequirement>;
  custom_reimbursements?: KeyedList<CustomReimbursement>;
  company_badges?: KeyedList<Badge>;
  vehicle_type_badges?: KeyedList<Badge>;
};

/** The extras with what they add up to. */
export type ExtraServicesResult = ExtraServices & {
  countMoreSectionSelected: number;
  totalExtrasPrice: number;
  totalReimbursementPrice: number;
  hasReimbursements: boolean;
  /** Earlier choices were dropped. */
  resetExtraServices: boolean;
};

export type AssignDriverType = (typeof ASSIGN_DRIVER_TYPE)[keyof typeof ASSIGN_DRIVER_TYPE];

/** A driver whom the customer may choose. */
export type PreferenceDriver = {
  id: Id;
  name?: string;
  referral_code?: string;
  driver_image_url?: string | null;
  fleet_partner_id?: Id | null;
  fleet_partner_name?: string | null;
  is_requirement_met?: boolean;
  is_favorite_driver?: boolean;
  /** The free time that was picked for this booking. */
  assignedTime?: string;
  showBlock?: boolean;
  [field: string]: unknown;
};

export type PreferenceDriverList = {
  /** Null until the first page has come. */
  data: { title: string; data: PreferenceDriver[]; hideHeader?: boolean }[] | null;
  pagination?: {
    next_page: string | null;
    page: number;
    per_page: number;
    previous_page: string | null;
    total_count: number;
  };
  message?: string | null;
  recently_assigned_driver_id?: Id | null;
  isSearching?: boolean;
  isRefreshing?: boolean;
};

/** A file of the booking. An empty record is an empty slot. */
export type AttachmentSlot = {
  id?: Id;
  document_uri?: string;
  document_content_type?: string;
  document_file_name?: string;
  document_file_size?: number;
  [field: string]: unknown;
};

/** Where signed documents go back to. */
export type DocumentReturnAddress = {
  latitude?: number;
  longitude?: number;
  recipient_name?: string;
  recipient_phone?: string;
  address?: string;
  address_1?: string;
  postal_code?: string;
  city?: string;
  state?: string;
  notes?: string;
  address_components?: AddressComponent[] | null;
  [field: string]: unknown;
};

/** What a booking is going to cost, how far it goes and how long it takes. */
export type TallyResponse = {
  subtotal?: number;
  currency?: string;
  /** Kilometres. */
  total_distance?: number;
  /** Seconds. */
  transit_time?: number;
  worst_transit_time?: number;
  eta_locations_id?: Id;
  surge_ai?: unknown;
  surcharges_fees?: number | null;
  surcharges_adjustments?: number | null;
  distance_fees?: number | null;
  way_point_fees?: number | null;
};

export type DiscountCodeState = {
  code: string;
  status: 'valid' | 'error';
  discountInvalidMessage?: string;
};

/** The last price. Step three reads the rest of `object`. */
export type PricingResponse = {
  quote_id?: Id;
  has_update_price?: boolean;
  object?: { use_credit?: boolean; [field: string]: unknown };
  [field: string]: unknown;
};
