import { useAppNavigation } from '@common/navigation/navigation';
import { COMMON_STACK as SHARED } from '@common/navigation/routes';
import type { Id } from '@common/state/types';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { KeyView } from '../features/myBookings/constants';
import type { BookingCardRecord } from '../features/myBookings/types';
import type { SavedLocationRecord } from '../features/savedLocations/types';
import type { ChangeConfirmedData, Product } from './types';

// Other modules open these screens by the common tables, so the names come from there.
export {
  DRIVER_PREFERENCE_STACK as DRIVER_STACK,
  MY_BOOKING_STACK,
  MY_LOCATION_STACK as LOCATION_STACK,
} from '@common/navigation/routes';

export const SEARCH_ADDRESS_STACK = { SEARCH_ADDRESS_SCREEN: 'SearchAddress' } as const;

export const COMMON_STACK = {
  FRESHCHAT_SCREEN: SHARED.FRESHCHAT_SCREEN,
  SETTING_SCREEN: SHARED.SETTING_SCREEN,
  ABOUT_SCREEN: SHARED.ABOUT_SCREEN,
  WEBVIEW_SCREEN: SHARED.WEBVIEW_SCREEN,
  // The wallet has a navigator of its own.
  LIST_WALLET_SCREEN: SHARED.WALLET,
  WALLET_DETAIL_SCREEN: 'WalletDetailScreen',
  WALLET_DETAIL_WEBVIEW_SCREEN: 'WalletDetailWebView',
} as const;

export enum EDIT_UPDATE_ENUM {
  ADD = 0,
  EDIT = 1,
}

type Fields = Record<string, unknown>;

/** The screens of the module's navigator, and their parameters. */
export type GeneralScreens = {
  DriverPreference: undefined;
  RecentDriver: Pick<GeneralLaunchParams, 'wentFrom'>;
  MyLocationScreen: Pick<GeneralLaunchParams, 'itemAtIndex' | 'locationKey' | 'locationIndex'>;
  AddEditScreen: { type: EDIT_UPDATE_ENUM; data?: SavedLocationRecord };
  SearchAddress: { location?: { address?: string | null }; locationIndex?: number };
  MyBookingsScreen: Pick<GeneralLaunchParams, 'notification' | 'wentFrom'>;
  SearchBookingsScreen: undefined;
  SelectSubAccountTagScreen: { booking: BookingCardRecord; keyView?: KeyView };
  BatchBookingDetailScreen: { batchId: Id; batchName?: string | null; keyView?: KeyView };
  ReplacementScreen: { bookingId: Id };
  FreshChatScreen: undefined;
  SettingScreen: undefined;
  AboutScreen: undefined;
  WebViewScreen: { title?: string; uri?: string };
};
export type GeneralRouteName = keyof GeneralScreens;

export type GeneralLaunchParams = {
  /** The first screen. The host and pushes may name one that doesn't exist. */
  stack?: string | null;
  /** 0 ongoing, 1 past, 2 saved. */
  tabSelected?: number | string | null;
  /** The product that opened the saved locations. */
  product?: Product | null;
  /** Prefills the form of a saved location: a record, or its JSON text. */
  addLocationData?: object | string | null;
  navigateFrom?: string | null;
  editData?: ChangeConfirmedData | null;
  notification?: Fields | null;
  /** The host's own value, which it gets back with the chosen location. */
  itemAtIndex?: unknown;
  wentFrom?: string | null;
  /** The stop that a chosen location fills. */
  locationKey?: string;
  locationIndex?: number;
};

declare module '@common/navigation/navigation' {
  interface RootParams {
    general_module: (GeneralLaunchParams & { screen?: GeneralRouteName }) | undefined;
  }
}

export const useGeneralNavigation = () => useAppNavigation<GeneralScreens>();

/** The parameters of the calling screen. The host can open any screen by name, without them. */
export const useGeneralParams = <Name extends GeneralRouteName>() =>
  (useRoute<RouteProp<GeneralScreens>>().params ?? {}) as Partial<
    NonNullable<GeneralScreens[Name]>
  >;
