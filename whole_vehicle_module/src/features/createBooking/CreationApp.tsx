/*
 * Hosts the navigator for creating a booking and feeds route params into the store. On mount the
 * visitor is set first, then the params are received; later params are received as they arrive.
 * Receiving brings the first step to the front, then starts the thunks for a picked place, a
 * duplicate or a renewed booking. These are not awaited, so they can overlap.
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
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { LocationPermissionCustomPopup } from '@vehicle/features/firstStep/screens/next/LocationPermissionCustomPopup';
import { FirstStepWrapper } from '@vehicle/features/firstStep/screens/shell/FirstStepWrapper';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { WebViewScreen, type WebViewScreenParams } from '@vehicle/ui/WebViewScreen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { clearRouteCacheData } from '../firstStep/firstStepSlice';
import { updateTally } from '../firstStep/tally';
import { BookingStepTwoScreen } from './BookingStepTwoScreen';
import { type NewBookingRecord, prepareDataToDuplicateThunk, renewBooking } from './bookingAgain';
import { checkOSAPickupThunk, updateFirstStepLocationThunk } from './pickedLocation';
import { setVisitorThunk } from './visitor';

const Stack = createNativeStackNavigator<{
  FirstStepScreen: CreationStackParams | undefined;
  BookingStepTwoScreen: undefined;
  WebViewScreen: WebViewScreenParams | undefined;
}>();

const TALLY_DELAY = 200;

/** What other screens and the host bring for the first step. */
const receive =
  ({ stack, firstStepParams, duplicateBookingId, newBooking }: CreationStackParams): AppThunk =>
  (dispatch) => {
    // Params for another step, or without a stack, carry nothing into the store. They can still
    // choose the first screen through initialRouteName.
    if (stack !== CREATE_STACK.FIRST_STEP_SCREEN) return;
    const shown = innerScreen();
    // Opened only from another inner screen. When none is shown yet, initialRouteName decides what
    // comes up.
    if (shown && shown !== stack) openInnerScreen(stack);

    const place = firstStepParams?.geoLocation;
    if (place) {
      if (place.shouldCheckPickup) dispatch(checkOSAPickupThunk(place.data));
      else dispatch(updateFirstStepLocationThunk(place));
    }
    if (firstStepParams) {
      // Gives the location thunks above a 200 ms head start before the tally is updated. It runs
      // for any firstStepParams, even without a geoLocation, and isn't cancelled when newer params
      // arrive.
      setTimeout(() => {
        dispatch(updateTally);
        dispatch(clearRouteCacheData());
      }, TALLY_DELAY);
    }
    if (duplicateBookingId) dispatch(prepareDataToDuplicateThunk(duplicateBookingId, true));
    if (newBooking) dispatch(renewBooking(newBooking as NewBookingRecord));
  };

type CreationAppProps = { route: { params?: CreationStackParams } };

/** Booking creation: its steps, and the popups over them. */
export const CreationApp = ({ route: { params } }: CreationAppProps) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setVisitorThunk());
  }, []);
  // Compares params by identity: a new object is received again even if its contents are the same,
  // while a plain rerender does nothing.
  useEffect(() => {
    if (params) dispatch(receive(params));
  }, [params]);

  return (
    <View style={styles.screen}>
      <Stack.Navigator
        initialRouteName={(params?.stack as 'FirstStepScreen') ?? 'FirstStepScreen'}
        screenOptions={{
          headerShown: false,
          animation: 'slide_from_right',
          animationTypeForReplace: 'push',
        }}
      >
        <Stack.Screen name="FirstStepScreen" component={FirstStepWrapper} initialParams={params} />
        <Stack.Screen name="BookingStepTwoScreen" component={BookingStepTwoScreen} />
        <Stack.Screen name="WebViewScreen" component={WebViewScreen} />
      </Stack.Navigator>
      <LayerFullScreen />
      <LocationPermissionCustomPopup />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
