import type { Store, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';

export type Id = number | string;

/** A record from a server or the host: any of its fields may be null or left out. */
export type Received<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export type Company = Received<{
  id: Id;
  name: string;
  photo_url: string;
  email: string;
  company_type_id: Id;
}>;

/** The settings of a company that the customer belongs to. */
export type JoinedCompany = {
  id: Id;
  check_pod_by_default?: boolean | null;
  can_toggle_pod?: boolean | null;
  default_note?: string | null;
  booking_attachments?: unknown[] | null;
  [key: string]: unknown;
};

/** The host's user record, taken over whole. `access_token` always holds the "Bearer " prefix. */
export type UserInfo = Received<{
  access_token: string;
  id: Id;
  name: string;
  first_name: string;
  last_name: string;
  business_name: string;
  email: string;
  phone: string;
  referral_code: string;
  customer_type: string;
  allow_post_payment: boolean;
  photo_url: string;
  country_code: string;
  company: Company;
  employs: { company?: Company | null; is_selected?: boolean; invited_email?: string | null }[];
  joinedCompany: JoinedCompany;
}> &
  Record<string, unknown>;

type SupportPhone = Received<{ country_code: string; phone_number: string }>;

/** The customer settings of the catalogue service: switches, limits, links and texts. */
export type ServerConfig = Received<{
  turn_on_front_page: boolean;
  joined_companies: JoinedCompany[];
  current_country_code: string;
  customer_service_phone_numbers: SupportPhone[];
  contact_cs_business_chat_service: boolean;
  contact_cs_individual_chat_service: boolean;
  contact_cs_business_call_service: boolean;
  contact_cs_individual_call_service: boolean;
  show_customer_faqs: boolean;
  allow_user_delete_account: boolean;
  enable_referral_function: boolean;
  /** The kinds of customer that have a wallet: "individual", "business". */
  enabled_ewallet: string[];
  privacy_policy_link: string;
  my_locations_maximum_items_to_copy: number;
  my_locations_reminder_large_copy: number;
  cs_working_hours: Received<{ date: string; from: string; to: string }>[];
  /** Minutes that a private customer has to dispute reimbursements. */
  paid_reimbursement_confirmation_timeout_after: number;
  ceb_enabled_feature: boolean;
  /** The terms, for business and for private customers. */
  tc_link: Received<{ bp: string; non_bp: string }>;
  enable_booking_dispatching_service: boolean;
  dynamic_texts: Record<string, Received<{ text: string }> | null | undefined>;
  default_center_lat_lng: string;
  default_note: string;
  booking_attachments: unknown[];
  document_return_address: Record<string, unknown>;
  enable_grey_out_on_document_return: boolean;
  enable_cod_pod_new_rule: boolean;
  remaining_characters_in_note_fields: number | string;
  driver_preference_blog_link: Record<string, Received<{ local: string; en: string }> | null>;
  customer_number_dropping_of_destination: number | string;
  business_account_number_dropping_of_destination: number | string;
  minimal_amount_of_favorite_drivers_to_selection: number | string;
  components_specific_address: string[];
  components_validation_1: string[];
  components_validation_2: string[];
  address_component_for_displaying_for_popup: string[];
  allow_pickup_inside_extend_area_for_scheduled_booking: boolean;
  allow_drop_off_inside_extend_area_for_immediate_booking: boolean;
  route_optimization_location_threshold: number | string;
  route_optimization_usecase_by_threshold: string;
  show_more_autocomplete_result: boolean;
  enable_trial_kvln_maps: boolean;
  kvln_maps_trial_usecase_name: string;
  enable_full_day_megazone: boolean;
  full_day_megazone_main_radius: number | string;
  full_day_megazone_blog_link: string;
  customer_service_phone_number: string;
  business_service_phone_number: string;
  enable_network_effect: boolean;
  enable_no_signal_icon: boolean;
  time_limit_to_display_no_signal_icon: number | string;
  update_booking_interval: number | string;
  enable_parking_tolls_feature: boolean;
  customer_assign_driver_toggle: boolean;
  show_phone_number_to_driver: boolean;
  booking_previous_require_signatures: boolean;
  default_payer_is_destination: boolean;
  ceb_waiting_accept_timer: number | string;
  show_country_on_address: boolean;
  enable_display_address_component_configurations: boolean;
  address_component_for_displaying: string[];
  address_component_booking_card: string[];
  allow_post_payment: boolean;
  allow_add_funds_for_bp: boolean;
  enable_send_cargo_tab: boolean;
  maritime_ph_jotform_link: string;
}>;

export type AppHeader = {
  'Accept-Language'?: string | null;
  Authorization?: string | null;
  'App-Version'?: string | null;
  'Fcm-Token'?: string | null;
  [key: string]: unknown;
};

export type FullScreenViewName =
  '' | 'LOADING' | 'ERROR' | 'SUPPORT_CONTACT' | 'BOOKING_CANCELED' | 'LIMIT_COD';

export type FullScreenLayout = {
  viewModalName?: FullScreenViewName;
  errorMsg?: string;
  modalProps?: { bookingId?: Id };
};

type FrontPageEntry = Received<
  Record<'title' | 'content' | 'url' | 'moe_event' | 'appsflyer_event', string>
>;
export type FrontPageCard = FrontPageEntry &
  Received<{ data_type: string; target: string; image: string | number; label: string }>;
export type FrontPageNews = FrontPageEntry & Received<{ image: string; image_position: string }>;
export type MainServices = Received<{
  name: string;
  body: (FrontPageCard | null)[];
  /** The pictures are the app's own, not addresses. */
  isLocal: boolean;
  show: boolean;
}>;
export type FrontPageContent = Received<{
  main_services: MainServices;
  what_new: Received<{ name: string; show: boolean; body: (FrontPageNews | null)[] }>;
  background_image: string;
}> &
  Record<string, unknown>;

/** An information popup whose texts the server writes. Its kind and its items' roles are codes. */
export type ServerPopup = {
  popup_type?: string | null;
  icon?: string | null;
  popup_items?:
    | {
        item_type: string;
        content?: string | null;
        link_text?: string | null;
        link_url?: string | null;
        highlight_text?: string | null;
        highlight_color?: string | null;
      }[]
    | null;
};

export type MapStyle = Record<string, unknown>;

export type SettingState = {
  fullScreenLayout: FullScreenLayout;
  serverConfig: ServerConfig;
  appHeader: AppHeader;
  frontPage: FrontPageContent | null;
  mapStyles: MapStyle[] | null;
  flagEventListener: boolean;
  deviceHeight: number;
  freshChatUnreadMessage: number;
  currentAreaId: Id | null;
  currentCountryCode: string | null;
  didShowNotificationPermissionPopup: boolean;
  didShowLocationPermissionPopup: boolean;
  didBlockedNotification: boolean;
  creditInfo?: Record<string, unknown>;
  /** Goes on with what waited for the new password. */
  forgotPasswordCallback?: (isCompanyEmployee?: boolean) => void;
};

/**
 * The one store's state. Each feature module adds its key by declaration merging:
 * `declare module '@common/state/types' { interface RootState { vehicle: VehicleState } }`
 */
export interface RootState {
  user: UserInfo;
  setting: SettingState;
}

/** The plain failure record of every server call. Status 4004 means that there is no network. */
export type ApiError = { message?: string; status?: number; errorCode?: Id; data?: unknown };

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
export type AppStore = Store<RootState> & { dispatch: AppDispatch };
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;
