/*
 * Defines the side menu as data: which rows there are, in what order, what each reports and what
 * it does when pressed. `rowsFor` picks the rows for the user's state, and the caller runs the
 * chosen row's `act` with the login state and the booking callback. Rows that guests see but can't
 * fully use ask for a login inside `act`.
 */
import type { IconName } from '@common/icons/Icons';
import { openRoute } from '@common/navigation/navigation';
import {
  COMMON_STACK,
  DRIVER_PREFERENCE_STACK,
  Modules,
  MY_LOCATION_STACK,
} from '@common/navigation/routes';
import { MOENGAGE_EVT } from '../core/constants';
import { openMyBookings } from '../core/destinations';
import { PortalHostBridge } from '../core/PortalHostBridge';
import type { PortalTextKey } from '../lang';

export const menuKeys = {
  HOME: 'Home',
  MY_BOOKINGS: 'MyBookings',
  MY_LOCATIONS: 'MyLocations',
  WALLET: 'Wallet',
  NOTIFICATIONS: 'Notifications',
  DRIVER_PREF: 'DriverPreferences',
  REFER_FRIENDS: 'ReferFriends',
  SETTING: 'Settings',
  ABOUT: 'About',
} as const;
type MenuKey = (typeof menuKeys)[keyof typeof menuKeys];

/**
 * A new row stays hidden from guests until its key is added here.
 */
const nonLoginKeys: MenuKey[] = [
  menuKeys.HOME,
  menuKeys.MY_BOOKINGS,
  menuKeys.NOTIFICATIONS,
  menuKeys.SETTING,
  menuKeys.ABOUT,
];

export type MenuRow = {
  id: MenuKey;
  label: PortalTextKey;
  /**
   * Limits the icons to names that begin with "Menu", so a wrong name fails the type check.
   */
  icon: Extract<IconName, `Menu${string}`>;
  event: string;
  isFocused?: boolean;
  act: (context: { isSignedIn: boolean; onNewBooking?: () => void }) => void;
};

/**
 * Returns a function, so the module opens on the press and not while the list is being built.
 */
const general = (stack: string) => () => openRoute(Modules.GENERAL_MODULE, { stack });
/**
 * Given to the login calls as their callback where nothing has to happen in the drawer, which the
 * press has already told to close.
 */
const stay = () => {};

const drawerList: MenuRow[] = [
  {
    id: menuKeys.HOME,
    label: 'menuHomeBooking',
    icon: 'MenuHome',
    event: MOENGAGE_EVT.SELECT_HOME_NEW_BOOKING,
    isFocused: true,
    // Without a callback from the host screen, the press has no effect beyond closing the drawer
    // and the report.
    act: ({ onNewBooking }) => onNewBooking?.(),
  },
  {
    id: menuKeys.MY_BOOKINGS,
    label: 'menuMyBookings',
    icon: 'MenuMyBookings',
    event: MOENGAGE_EVT.SELECT_MY_BOOKINGS,
    act: ({ isSignedIn }) =>
      isSignedIn
        ? openMyBookings()
        : PortalHostBridge.showLoginPopupFromLeftMenu(menuKeys.MY_BOOKINGS, stay),
  },
  {
    id: menuKeys.MY_LOCATIONS,
    label: 'menuMyLocations',
    icon: 'MenuMyLocations',
    event: MOENGAGE_EVT.SELECT_MY_LOCATION,
    act: general(MY_LOCATION_STACK.MY_LOCATION_SCREEN),
  },
  {
    id: menuKeys.WALLET,
    label: 'menuWallet',
    icon: 'MenuWallet',
    event: MOENGAGE_EVT.SELECT_WALLET,
    act: () => openRoute(Modules.WALLET),
  },
  {
    id: menuKeys.NOTIFICATIONS,
    label: 'menuNotifications',
    icon: 'MenuNotifications',
    event: MOENGAGE_EVT.SELECT_NOTIFICATIONS,
    act: ({ isSignedIn }) =>
      isSignedIn
        ? openRoute(Modules.NOTIFICATION_CENTER)
        : PortalHostBridge.showLoginNotification(menuKeys.NOTIFICATIONS, stay),
  },
  {
    id: menuKeys.DRIVER_PREF,
    label: 'menuDriverPref',
    icon: 'MenuDriverPreferences',
    event: MOENGAGE_EVT.SELECT_DRIVER_PREFERENCES,
    act: general(DRIVER_PREFERENCE_STACK.DRIVER_PREFERENCE),
  },
  {
    id: menuKeys.REFER_FRIENDS,
    label: 'menuReferFriends',
    icon: 'MenuReferFriends',
    event: MOENGAGE_EVT.SELECT_REFER_FRIENDS,
    act: () => PortalHostBridge.openReferFriendsScreen(),
  },
  {
    id: menuKeys.SETTING,
    label: 'menuSettings',
    icon: 'MenuSettings',
    event: MOENGAGE_EVT.SELECT_SETTINGS,
    act: general(COMMON_STACK.SETTING_SCREEN),
  },
  {
    id: menuKeys.ABOUT,
    label: 'menuAbout',
    icon: 'MenuAbout',
    event: MOENGAGE_EVT.SELECT_ABOUT,
    act: general(COMMON_STACK.ABOUT_SCREEN),
  },
];

/**
 * Keeps the order of `drawerList`. A signed-in user gets all nine rows, or eight when `canRefer`
 * is false; a guest gets the five of `nonLoginKeys`, whatever `canRefer` says.
 */
export const rowsFor = (isSignedIn: boolean, canRefer: boolean) =>
  drawerList.filter(({ id }) =>
    isSignedIn ? canRefer || id !== menuKeys.REFER_FRIENDS : nonLoginKeys.includes(id),
  );
