import type { Read } from '@common/api/read';
import type { Store, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type {
  company,
  customer,
  frontPage,
  joinedCompany,
  readHeader,
  readSettings,
} from './answers';

export type Id = number | string;

/** A record from a server or the host: any of its fields may be null or left out. */
export type Received<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export type Company = Read<typeof company>;
export type JoinedCompany = Read<typeof joinedCompany>;

/** The host's user record, taken over whole. `access_token` always holds the "Bearer " prefix. */
export type UserInfo = Read<typeof customer> &
  Received<{ joinedCompany: JoinedCompany }> &
  Record<string, unknown> & {
    /** Nobody is signed in, by the host's own word. After a start that takes a while to come. */
    isGuest?: boolean;
  };

export type ServerConfig = NonNullable<ReturnType<typeof readSettings>>;
export type AppHeader = NonNullable<ReturnType<typeof readHeader>> & Record<string, unknown>;

export type FullScreenViewName =
  '' | 'LOADING' | 'ERROR' | 'SUPPORT_CONTACT' | 'BOOKING_CANCELED' | 'LIMIT_COD';

export type FullScreenLayout = {
  viewModalName?: FullScreenViewName;
  errorMsg?: string;
  modalProps?: { bookingId?: Id };
};

export type FrontPageContent = Read<typeof frontPage>;
export type MainServices = NonNullable<FrontPageContent['main_services']>;
export type FrontPageCard = NonNullable<MainServices['body']>[number];
export type FrontPageNews = NonNullable<NonNullable<FrontPageContent['what_new']>['body']>[number];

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
