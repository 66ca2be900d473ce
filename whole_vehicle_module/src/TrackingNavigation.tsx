import { guardScreen } from '@common/ui/ErrorBoundary';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { TrackingScreens } from './booking/routes';
import { SubAccountScreen } from './features/subAccounts/SubAccountScreen';
import { WebViewScreen } from './ui/WebViewScreen';

const Stack = createNativeStackNavigator<TrackingScreens>();

/** Each is loaded when it is first opened. */
const SCREENS: Record<keyof TrackingScreens, () => ComponentType> = {
  LiveMapScreen: () => require('./features/liveTracking/LiveMapScreen').LiveMapScreen,
  BookingDetailScreen: () => require('./features/bookingDetail/BookingDetail').BookingDetail,
  WebViewScreen: () => WebViewScreen,
  Payment2c2pScreen: () => require('./features/payment/Payment2c2pScreen').Payment2c2pScreen,
  SubAccountScreen: () => SubAccountScreen,
  PaymentDetailScreen: () => require('./features/payment/PaymentDetailScreen').PaymentDetailScreen,
  ReviewReimbursementScreen: () =>
    require('./features/reimbursements/ReviewReimbursementScreen').ReviewReimbursementScreen,
  CustomerServiceScreen: () =>
    require('./features/customerService/CustomerServiceScreen').CustomerServiceScreen,
};
const NAMES = Object.keys(SCREENS) as (keyof TrackingScreens)[];

export const isTrackingScreen = (name?: string): name is keyof TrackingScreens =>
  NAMES.some((known) => known === name);

type NavigationProps = {
  /** The first screen. Without one, and for a name that is none, the live map opens. */
  screen?: string;
  isLiveMapLoading?: boolean;
  defaultMessageForCs?: string;
};

/** The screens of a booking that exists. */
export const Navigation = ({ screen, isLiveMapLoading, defaultMessageForCs }: NavigationProps) => {
  const params: Partial<TrackingScreens> = {
    LiveMapScreen: { loading: Boolean(isLiveMapLoading) },
    CustomerServiceScreen: { defaultMessage: defaultMessageForCs },
  };
  return (
    <Stack.Navigator
      initialRouteName={isTrackingScreen(screen) ? screen : undefined}
      screenLayout={guardScreen}
      screenOptions={{ headerShown: false, animation: 'slide_from_right' }}
    >
      {NAMES.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={SCREENS[name]}
          initialParams={params[name]}
          // On iOS a swipe would leave the card page without the question that its close control asks.
          options={{ gestureEnabled: name !== 'Payment2c2pScreen' }}
        />
      ))}
    </Stack.Navigator>
  );
};
