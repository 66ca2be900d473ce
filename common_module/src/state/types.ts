import type { Store, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';

export type Id = number | string;

export type Company = {
  id?: Id;
  name?: string;
  photo_url?: string;
  email?: string;
  company_type_id?: Id;
};

/** The settings of a company that the customer belongs to. */
export type JoinedCompany = {
  id: Id;
  check_pod_by_default?: boolean;
  can_toggle_pod?: boolean;
  default_note?: string;
  booking_attachments?: unknown[];
  [key: string]: unknown;
};

/** The host's user record, taken over whole. `access_token` always holds the "Bearer " prefix. */
export type UserInfo = {
  access_token?: string | null;
  id?: Id;
  name?: string;
  first_name?: string;
  last_name?: string;
  business_name?: string;
  email?: string;
  phone?: string;
  referral_code?: string;
  customer_type?: string;
  allow_post_payment?: boolean;
  photo_url?: string;
  country_code?: string;
  company?: Company | null;
  employs?: { company?: Company | null; is_selected?: boolean }[];
  joinedCompany?: JoinedCompany | null;
  [key: string]: unknown;
};

export type SupportPhone = { country_code?: string; phone_number?: string };

/** The customer settings of the catalogue service: switches, limits, links and texts. */
export type ServerConfig = {
  turn_on_front_page?: boolean;
  joined_companies?: JoinedCompany[];
  current_country_code?: string;
  customer_service_phone_numbers?: SupportPhone[];
  contact_cs_business_chat_service?: boolean;
  contact_cs_individual_chat_service?: boolean;
  contact_cs_business_call_service?: boolean;
  contact_cs_individual_call_service?: boolean;
  show_customer_faqs?: boolean;
  my_locations_maximum_items_to_copy?: number;
  my_locations_reminder_large_copy?: number;
  cs_working_hours?: unknown[];
  [key: string]: unknown;
};

export type AppHeader = {
  'Accept-Language'?: string;
  Authorization?: string;
  'App-Version'?: string;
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

export type FrontPageCard = {
  title: string;
  content: string;
  data_type: string;
  url: string;
  target: string;
  moe_event: string;
  image: string | number;
  label: string;
  appsflyer_event: string;
};
export type FrontPageContent = {
  main_services?: { name: string; body: FrontPageCard[]; isLocal: boolean; show: boolean };
  what_new?: { name: string; show: boolean };
  background_image?: string;
  [key: string]: unknown;
};

/** An information popup whose texts the server writes. Its kind and its items' roles are codes. */
export type ServerPopup = {
  popup_type?: string;
  icon?: string | null;
  popup_items?: {
    item_type: string;
    content?: string;
    link_text?: string;
    link_url?: string;
    highlight_text?: string;
    highlight_color?: string;
  }[];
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
