/*
 * Builds the module's stack of screens from one table that maps each route name to a function
 * giving its component. The names are read from the table once, and each becomes a `Screen`, so a
 * new screen needs an entry there and a type in `GeneralScreens`. The launch parameters decide
 * where the stack begins and what some of the screens are given at first.
 */
import { wrapScreen } from '@common/ui/ScreenWrapper';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import {
  EDIT_UPDATE_ENUM,
  type GeneralLaunchParams,
  type GeneralRouteName,
  type GeneralScreens,
} from './core/navigation';

const { Navigator, Screen } = createNativeStackNavigator<GeneralScreens>();

/** Each is loaded when it is first opened. The first one opens when no other is named. */
const SCREENS: Record<GeneralRouteName, () => ComponentType> = {
  // `require` gives the whole file's exports, hence the name picked after it. The path has to be
  // written out, since the bundler can't follow one that is put together at run time.
  DriverPreference: () =>
    require('./features/drivers/DriverPreferencesScreen').DriverPreferencesScreen,
  RecentDriver: () => require('./features/drivers/RecentDriverScreen').RecentDriverScreen,
  MyLocationScreen: () =>
    require('./features/savedLocations/list/MyLocationScreen').MyLocationScreen,
  AddEditScreen: () =>
    require('./features/savedLocations/form/EditAndUpdateLocationScreen')
      .EditAndUpdateLocationScreen,
  SearchAddress: () =>
    require('./features/savedLocations/search/SearchAddressScreen').SearchAddressScreen,
  MyBookingsScreen: () => require('./features/myBookings/MyBookingsScreen').MyBookingsScreen,
  SearchBookingsScreen: () =>
    require('./features/myBookings/search/SearchBookingsScreen').SearchBookingsScreen,
  SelectSubAccountTagScreen: () =>
    require('./features/myBookings/tags/SelectSubAccountTagScreen').SelectSubAccountTagScreen,
  BatchBookingDetailScreen: () =>
    require('./features/myBookings/batch/BatchBookingDetailScreen').BatchBookingDetailScreen,
  ReplacementScreen: () => require('./features/myBookings/ReplacementScreen').ReplacementScreen,
  FreshChatScreen: () => require('./features/customerService/FreshChatScreen').FreshChatScreen,
  SettingScreen: () => require('./features/settings/SettingScreen').SettingScreen,
  AboutScreen: () => require('./features/about/AboutScreen').AboutScreen,
  WebViewScreen: () => require('./features/about/WebViewScreen').WebViewScreen,
};
/**
 * Keys keep the order in which they are written, so the table's first entry is also the first
 * `Screen`. Moving another entry to the top changes the screen that opens by default.
 */
const NAMES = Object.keys(SCREENS) as GeneralRouteName[];

/**
 * The module's root hands over all of its parameters, and these are the ones used here.
 */
type NavigationsProps = Pick<
  GeneralLaunchParams,
  'stack' | 'notification' | 'wentFrom' | 'itemAtIndex' | 'locationKey' | 'locationIndex'
>;

/**
 * The navigator reads its initial route only when it mounts. A later `stack` therefore doesn't
 * move the user: with 'AboutScreen' open, new parameters naming 'SettingScreen' change nothing
 * here.
 */
export const Navigations = ({
  stack,
  notification,
  wentFrom,
  itemAtIndex,
  locationKey,
  locationIndex,
}: NavigationsProps) => {
  // What a screen has when it is opened without parameters of its own; those given on navigating
  // are laid over these. A screen that isn't listed gets undefined.
  const initialParams: Partial<GeneralScreens> = {
    RecentDriver: { wentFrom },
    MyLocationScreen: { itemAtIndex, locationKey, locationIndex },
    AddEditScreen: { type: EDIT_UPDATE_ENUM.ADD },
    SearchAddress: { locationIndex: 1 },
    MyBookingsScreen: { notification, wentFrom },
  };
  // `find` lets through only names in the table. For 'Networking' or no `stack` it gives
  // undefined, and the navigator falls back to its first screen.
  return (
    <Navigator
      initialRouteName={NAMES.find((name) => name === stack)}
      screenLayout={wrapScreen}
      screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'slide_from_right' }}
    >
      {NAMES.map((name) => (
        <Screen
          key={name}
          name={name}
          getComponent={SCREENS[name]}
          initialParams={initialParams[name]}
        />
      ))}
    </Navigator>
  );
};
