import { guardScreen } from '@common/ui/ErrorBoundary';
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
  DriverPreference: () => require('./placeholders').DriverPreferencesPlaceholder,
  RecentDriver: () => require('./placeholders').RecentDriverPlaceholder,
  MyLocationScreen: () => require('./placeholders').MyLocationPlaceholder,
  AddEditScreen: () => require('./placeholders').EditAndUpdateLocationPlaceholder,
  SearchAddress: () => require('./placeholders').SearchAddressPlaceholder,
  MyBookingsScreen: () => require('./placeholders').MyBookingsPlaceholder,
  SearchBookingsScreen: () => require('./placeholders').SearchBookingsPlaceholder,
  SelectSubAccountTagScreen: () => require('./placeholders').SelectSubAccountTagPlaceholder,
  BatchBookingDetailScreen: () => require('./placeholders').BatchBookingDetailPlaceholder,
  ReplacementScreen: () => require('./placeholders').ReplacementPlaceholder,
  FreshChatScreen: () => require('./placeholders').FreshChatPlaceholder,
  SettingScreen: () => require('./placeholders').SettingPlaceholder,
  AboutScreen: () => require('./placeholders').AboutPlaceholder,
  WebViewScreen: () => require('./placeholders').WebViewPlaceholder,
};
const NAMES = Object.keys(SCREENS) as GeneralRouteName[];

type NavigationsProps = Pick<
  GeneralLaunchParams,
  'stack' | 'notification' | 'wentFrom' | 'itemAtIndex' | 'locationKey' | 'locationIndex'
>;

export const Navigations = ({
  stack,
  notification,
  wentFrom,
  itemAtIndex,
  locationKey,
  locationIndex,
}: NavigationsProps) => {
  const initialParams: Partial<GeneralScreens> = {
    RecentDriver: { wentFrom },
    MyLocationScreen: { itemAtIndex, locationKey, locationIndex },
    AddEditScreen: { type: EDIT_UPDATE_ENUM.ADD },
    SearchAddress: { locationIndex: 1 },
    MyBookingsScreen: { notification, wentFrom },
  };
  return (
    <Navigator
      initialRouteName={NAMES.find((name) => name === stack)}
      screenLayout={guardScreen}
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
