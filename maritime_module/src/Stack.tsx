/*
 * Declares the module's navigator and starts the loading of what its screens share. `Navigation`
 * mounts it once set-up is complete, so the requests start together with the first screen. The
 * launch values pick that screen and fill the booking detail's params; a name that isn't known
 * leaves the choice to the navigator.
 */
import { useAppDispatch } from '@common/state/store';
import { guardScreen } from '@common/ui/ErrorBoundary';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import {
  BOOKING_STACK,
  type BookingDetailParams,
  type BookingRoute,
  type BookingScreens,
} from './core/navigation';
import {
  useLoadBankList,
  useLoadCommodities,
  useLoadFootNotes,
  useLoadHandlingUnits,
} from './state/serverConfig/hooks';
import { fetchLCLSettings, fetchMapStyle } from './state/serverConfig/operations';

const { Navigator, Screen } = createNativeStackNavigator<BookingScreens>();

/** Each is loaded when it is first opened. */
const SCREENS: Record<BookingRoute, () => ComponentType> = {
  // The `require` has to stay inside the function: as a top-level import it would load the screen
  // together with this module.
  BookingStep1: () => require('./screens/CreateBookingStepOne').CreateBookingStepOne,
  BookingStep2: () => require('./screens/CreateBookingStepTwo/BookingStepTwo').BookingStepTwo,
  BookingStep3: () =>
    require('./screens/CreateBookingStepThree/BookingStepThreeScreen').BookingStepThreeScreen,
  Full_receipt: () => require('./screens/BookingDetail/BookingDetail').BookingDetail,
  WebView: () => require('./screens/WebView/WebViewScreen').WebViewScreen,
  Payment: () => require('./screens/Payment/PaymentScreen').PaymentScreen,
  LiveTracking: () => require('./screens/LiveTracking/LiveTracking').LiveTracking,
  Review_Reimbursement: () =>
    require('./screens/ReviewReimbursement/ReviewReimbursement').ReviewReimbursement,
};
/**
 * The key order of `SCREENS` counts: given no initial route, the navigator opens the first screen
 * declared, so `BookingStep1` must stay first.
 */
const NAMES = Object.keys(SCREENS) as BookingRoute[];

type StackProps = {
  /** Without one, and for a name that is none of the module's, step one opens. */
  initialScreenName?: string | null;
  /** The booking detail's params. */
  initialScreenProps?: BookingDetailParams | null;
  isOnGoingBooking: boolean;
};

/** The module's screens, and the reference data that they share. */
export const Stack = ({ initialScreenName, initialScreenProps, isOnGoingBooking }: StackProps) => {
  const dispatch = useAppDispatch();
  useLoadFootNotes();
  useLoadHandlingUnits();
  useLoadCommodities();
  useLoadBankList();
  // Unlike the lists above, these two are requested anew whenever the module is opened.
  useEffect(() => {
    dispatch(fetchLCLSettings());
    dispatch(fetchMapStyle());
  }, [dispatch]);

  // The flag is spread last, so it wins over one of the same name in the launch options. Null or
  // missing options spread to nothing.
  const detailParams = { ...initialScreenProps, isOnGoingBooking };
  return (
    <Navigator
      initialRouteName={NAMES.find((name) => name === initialScreenName)}
      screenLayout={guardScreen}
      screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'slide_from_right' }}
    >
      {NAMES.map((name) => (
        <Screen
          key={name}
          name={name}
          getComponent={SCREENS[name]}
          initialParams={name === BOOKING_STACK.BOOKING_DETAIL ? detailParams : undefined}
        />
      ))}
    </Navigator>
  );
};
