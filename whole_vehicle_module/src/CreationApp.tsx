/*
 * Hosts the creation of a booking as a native stack of its steps and side screens inside the layer
 * for full-screen popups. Mounting loads the sub-accounts and the visitor once. The route params
 * choose the first screen, and each new params object also goes through `receive`, which turns it
 * into changes of the store: a place for a stop, a booking to duplicate or a new booking to renew.
 */
import {
  type CreationStackParams,
  innerScreen,
  openInnerScreen,
} from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { guardScreen } from '@common/ui/ErrorBoundary';
import { delay } from '@common/utils/delay';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { setVisitorThunk } from './features/createBooking/account/visitor';
import { prepareDataToDuplicateThunk } from './features/createBooking/again/bookingAgain';
import { type NewBookingRecord, renewBooking } from './features/createBooking/again/renewBooking';
import { updateTally } from './features/createBooking/price/tally';
import { clearRouteCacheData } from './features/createBooking/state/firstStepSlice';
import {
  checkOSAPickupThunk,
  updateFirstStepLocationThunk,
} from './features/createBooking/stops/pickedLocation';
import { FavoriteOrAssignDriverScreen } from './features/driverPreference/FavoriteOrAssignDriverScreen';
import type { DriverListParams } from './features/driverPreference/routes';
import { FirstStepWrapper } from './features/firstStep/screens/shell/FirstStepWrapper';
import type { FirstStepParams } from './features/locationProvider/types';
import { BookingStepThreeScreen } from './features/stepThree/BookingStepThreeScreen';
import { BookingStepTwoScreen } from './features/stepTwo/BookingStepTwoScreen';
import {
  ExtraPerLocation,
  type ExtraPerLocationParams,
} from './features/stepTwo/extras/ExtraPerLocation';
import { getSubAccounts } from './features/subAccounts/operations';
import { type SubAccountParams, SubAccountScreen } from './features/subAccounts/SubAccountScreen';
import { LayerFullScreen } from './popups/LayerFullScreen';
import { LocationPermissionCustomPopup } from './ui/dialogs/LocationPermissionCustomPopup';
import { WebViewScreen, type WebViewScreenParams } from './ui/WebViewScreen';

/**
 * The names double as the keys of `SCREENS`, so a screen added here without a component there
 * doesn't compile.
 */
type Screens = {
  FirstStepScreen: CreationStackParams | undefined;
  BookingStepTwoScreen: undefined;
  ExtraPerLocation: ExtraPerLocationParams;
  FavoriteOrAssignedDriverScreen: DriverListParams;
  BookingStepThreeScreen: undefined;
  WebViewScreen: WebViewScreenParams | undefined;
  SubAccountScreen: SubAccountParams;
};
const Stack = createNativeStackNavigator<Screens>();

/** Each screen is loaded when it is first shown. */
const SCREENS: Record<keyof Screens, () => ComponentType> = {
  FirstStepScreen: () => FirstStepWrapper,
  BookingStepTwoScreen: () => BookingStepTwoScreen,
  ExtraPerLocation: () => ExtraPerLocation,
  FavoriteOrAssignedDriverScreen: () => FavoriteOrAssignDriverScreen,
  BookingStepThreeScreen: () => BookingStepThreeScreen,
  WebViewScreen: () => WebViewScreen,
  SubAccountScreen: () => SubAccountScreen,
};
const NAMES = Object.keys(SCREENS) as (keyof Screens)[];

/**
 * A `stack` can name something that is no screen of this navigator; `CreationApp` then starts at
 * the first step.
 */
const isScreen = (name?: string): name is keyof Screens => name !== undefined && name in SCREENS;

/** Puts a place that was picked for a stop into it, and brings the estimate up to date. */
const takePlace =
  (place: FirstStepParams['geoLocation']): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A saved pickup goes through the area check, which is awaited, so the estimate is not touched
    // while the check still runs. Other places are stored directly.
    if (place?.shouldCheckPickup) await dispatch(checkOSAPickupThunk(place.data));
    else if (place) dispatch(updateFirstStepLocationThunk(place));
    // This part is reached without a place too, so any `firstStepParams` refresh the estimate and
    // clear the cached route.
    await delay(200);
    dispatch(updateTally);
    dispatch(clearRouteCacheData());
  };

/** What other screens and the host bring for the first step. */
const receive =
  ({ stack, firstStepParams, duplicateBookingId, newBooking }: CreationStackParams): AppThunk =>
  (dispatch) => {
    // Params for another screen end here, and a duplicate or new booking they carry is ignored
    // with them.
    if (stack !== CREATE_STACK.FIRST_STEP_SCREEN) return;
    // Moves to the first step only if a different inner screen is showing. If none is reported
    // yet, `initialRouteName` has the choice.
    const shown = innerScreen();
    if (shown && shown !== stack) openInnerScreen(stack);
    // The three parts are independent, so one params object can bring several. `takePlace` is not
    // awaited: the dispatches below start while its check or delay is still running.
    if (firstStepParams) dispatch(takePlace(firstStepParams.geoLocation));
    if (duplicateBookingId) dispatch(prepareDataToDuplicateThunk(duplicateBookingId, true));
    if (newBooking) dispatch(renewBooking(newBooking as NewBookingRecord));
  };

type CreationAppProps = { route: { params?: CreationStackParams } };

/** Booking creation: its steps, and the popups over them. */
export const CreationApp = ({ route: { params } }: CreationAppProps) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getSubAccounts());
    dispatch(setVisitorThunk());
  }, []);
  // Runs by the identity of `params`: a new object with equal contents is received again, while a
  // redraw with the same object does nothing.
  useEffect(() => {
    if (params) dispatch(receive(params));
  }, [params]);

  // The navigator reads `initialRouteName` only when it mounts, so later params change the screen
  // through `receive`. The first step alone gets the route's params as its initial ones. The
  // permission popup comes after the layer and is therefore drawn over it.
  return (
    <View style={styles.screen}>
      <LayerFullScreen>
        <Stack.Navigator
          initialRouteName={isScreen(params?.stack) ? params.stack : 'FirstStepScreen'}
          screenLayout={guardScreen}
          screenOptions={{
            headerShown: false,
            animation: 'slide_from_right',
            animationTypeForReplace: 'push',
          }}
        >
          {NAMES.map((name) => (
            <Stack.Screen
              key={name}
              name={name}
              getComponent={SCREENS[name]}
              initialParams={name === 'FirstStepScreen' ? params : undefined}
            />
          ))}
        </Stack.Navigator>
      </LayerFullScreen>
      <LocationPermissionCustomPopup />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
