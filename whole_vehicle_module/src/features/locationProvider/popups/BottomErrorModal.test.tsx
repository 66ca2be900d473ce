/*
 * Renders the error sheet in a sandbox app and checks what each kind of request shows and where
 * its buttons lead. openSheet prepares the store, draws the sheet as on the first step or as on
 * the address picker, and then dispatches the request. The tests press buttons by their text and
 * read the outcome from the store, the current route or the inner screen. Those about time fix the
 * clock first, because both the pickup time and the chooser's delay depend on it.
 */
import { innerScreen, navigationRef, type RootRoute } from '@common/navigation/navigation';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setOSAModalShow } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { OsaModalRequest } from '@vehicle/core/types';
import {
  setLocationPickerList,
  setPickupLocation,
  setServiceList,
  setTimeTypeSelected,
  setVehicleSelected,
  updateVisibleReturnDiscount,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { aQuickChoice, aStop, aVehicle } from '@vehicle/features/createBooking/state/fixtures';
import { Text } from 'react-native';
import { LocationContextProvider, useLocationProviderValues } from '../LocationContext';
import { BottomErrorModal } from './BottomErrorModal';

/**
 * A round hour, so that 60 minutes later is exactly 09:00Z.
 */
const NOW = Date.parse('2026-03-02T08:00:00Z');
/** The route that tests draw on stands for the one that the sheet belongs to. */
const HERE = 'screen' as RootRoute;
const Stack = createNativeStackNavigator();

/**
 * Writes the picker's mode as text, since the map itself isn't drawn here.
 */
const PickerMode = () => <Text>{useLocationProviderValues().showMap ? 'Map' : 'List'}</Text>;

/**
 * Gives back the store and two readers. Without `isPicker` the sheet has no map to switch to and
 * its `close` takes no place back.
 */
const openSheet = async (request: Partial<OsaModalRequest>, isPicker = false) => {
  const { store } = openSandbox();
  store.dispatch(setServiceList({ maximum_pickup_time_days: 10 }));
  // Change To Schedule does nothing without a vehicle, so each test gets one. The time type is
  // left unset for the tests to choose.
  store.dispatch(setVehicleSelected(aVehicle()));
  // The first-step form needs a real stack with both steps, or the tests couldn't see whether
  // Proceed has moved on.
  await renderScreen(
    isPicker ? (
      <LocationContextProvider>
        <PickerMode />
        <BottomErrorModal screen={HERE} />
      </LocationContextProvider>
    ) : (
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="FirstStepScreen">
          {() => <BottomErrorModal screen={HERE} isLocationProvider={false} />}
        </Stack.Screen>
        <Stack.Screen name="BookingStepTwoScreen">{() => null}</Stack.Screen>
      </Stack.Navigator>
    ),
    { from: 'FTL_FIRST_STEP', locationKey: 'location-picker-1', locationIndex: 0 },
  );
  // Dispatched after the first render, so the sheet opens through its store subscription, as a
  // change and not as a starting state.
  await act(() => store.dispatch(setOSAModalShow({ isVisible: true, ...request })));
  return {
    store,
    // Functions and not values, so that a test reads the state after its presses.
    sheet: () => store.getState().vehicle.app.osaModal,
    timeType: () => store.getState().vehicle.firstStep.timeTypeSelected,
  };
};

const press = (text: string) => fireEvent.press(screen.getByText(text));
const route = () => navigationRef.getCurrentRoute();
/**
 * The order is link, back, proceed: `[true, true, false]` means no Proceed button.
 */
const buttons = () =>
  ['link', 'back', 'proceed'].map(
    (name) => screen.queryAllByTestId(`btn_location_error_${name}`).length > 0,
  );

// Some rows set two flags to fix which one wins: the time type beats the distance error, and that
// beats the full-day radius. An empty request counts as outside the area, because `isOSA` defaults
// to true. The second row has no link since the first step has no map.
test.each<[string, Partial<OsaModalRequest>, boolean[]]>([
  ['Change Your Time Type', { isChangeTimeType: true, isDistanceErr: true }, [true, true, false]],
  ['Address is not recognized', { isDistanceErr: true, isFMZErr: true }, [false, true, false]],
  ['Outside Full Day Radius', { isFMZErr: true, isOSA: false }, [true, true, false]],
  ['Selected address is outside our service areas.', {}, [true, true, false]],
  ['Outside Service Area', { isOutSideCountryErr: true }, [false, true, false]],
  ['Outside Service Area', { isLCL: true }, [false, true, false]],
  ['Outside Service Area', { isOSA: false }, [false, true, true]],
])('%s: %j', async (text, request, expected) => {
  const { sheet } = await openSheet(request);
  expect(screen.getByText(text)).toBeTruthy();
  expect(buttons()).toEqual(expected);

  // A press beside the sheet closes it, except for the rows with a distance error.
  await fireEvent.press(screen.getByTestId('app_modal_backdrop'));
  expect(sheet().isVisible).toBe(Boolean(request.isDistanceErr));
});

test('shows only while its own route is on top', async () => {
  await openSheet({});
  // The modal stays mounted while hidden, so its aria state is checked and not its presence.
  const isShown = () => screen.getByTestId('app_modal').props['aria-hidden'] === false;
  expect(isShown()).toBe(true);
  await press('Map of Service Areas');
  expect(route()).toMatchObject({ name: 'web_view', params: { title: 'Map of Service Areas' } });
  // The content lingers for a moment after hiding, hence the wait.
  await waitFor(() => expect(screen.queryByText('Map of Service Areas')).toBeNull());
  // Nothing is dispatched again: the request was visible in the store all along, and just the top
  // route changes.
  await act(() => navigationRef.goBack());
  expect(isShown()).toBe(true);
});

describe('an immediate booking of a place that can only be scheduled', () => {
  beforeEach(() => jest.useFakeTimers({ now: NOW }));
  afterEach(() => jest.useRealTimers());

  // From 08:00, 60 minutes gives 09:00, which is late enough to be stored. 20 minutes is too
  // early, and without a quick choice there is no valid time either, so both end in the chooser.
  test.each([
    [60, '2026-03-02T09:00:00.000Z'],
    [20, undefined],
    [undefined, undefined],
  ])('is scheduled in %s minutes, or at a time that is asked for', async (minutes, pickupTime) => {
    const { store, sheet, timeType } = await openSheet({ isChangeTimeType: true });
    // No time type is set yet, so this press must change nothing and leave the sheet open.
    await press('Change To Schedule');
    expect(sheet().isVisible).toBe(true);

    const quickChoice = minutes ? aQuickChoice(1, { schedule_time: minutes }) : undefined;
    store.dispatch(setTimeTypeSelected({ type: 'now', quickChoice }));
    await press('Change To Schedule');
    expect(sheet().isVisible).toBe(false);
    // The chooser opens 300 ms after the sheet has closed; sooner, the layer would still be empty.
    await act(() => jest.advanceTimersByTime(300));
    const { name } = store.getState().vehicle.app.layerFullScreen;
    if (pickupTime) {
      expect(timeType()).toEqual({ type: 'schedule', displayType: 'schedule', pickupTime });
      expect(name).toBe('');
    } else {
      // Asking for a time doesn't change the type yet.
      expect(timeType()).toMatchObject({ type: 'now' });
      expect(name).toBe(LAYER_NAME.DATE_TIME_PICKER);
    }
  });

  test('gets another address', async () => {
    // Place and key are both needed for the picker to open again.
    const stop = { location: aStop(1), locationKey: 'location-picker-1', locationIndex: 0 };
    const { sheet } = await openSheet({ isChangeTimeType: true, ...stop });
    await press('Change Address');
    expect(sheet().isVisible).toBe(false);
    expect(route()).toMatchObject({ name: 'location_provider', params: stop });
  });
});

describe('who accepts an extra fee goes on to the next step', () => {
  test('with the discount for a way back to the pickup', async () => {
    const { store } = await openSheet({ isOSA: false });
    // The last stop gets the address of stop 0 but keeps the key and type of stop 2, which makes
    // the trip end where it began.
    const { key, type } = aStop(2);
    store.dispatch(setPickupLocation(aStop(0)));
    store.dispatch(setLocationPickerList([aStop(1), aStop(0, { key, type })]));
    store.dispatch(updateVisibleReturnDiscount(true));
    // The request has no location, so Proceed takes up Next instead of handing over a place.
    await press('Proceed');
    await waitFor(() => expect(innerScreen()).toBe('BookingStepTwoScreen'));
    expect(store.getState().vehicle.firstStep.isReturnDiscount).toBe(true);
  });

  test('once she has agreed to what a full day means', async () => {
    const { store } = await openSheet({ isOSA: false });
    const popup_items = [{ item_type: 'vt_fd_title', content: 'Yours for the day' }];
    const popups = [{ popup_type: 'vt_fd_s1', popup_items }];
    store.dispatch(setVehicleSelected(aVehicle({ popups })));
    store.dispatch(setTimeTypeSelected({ type: 'full_day' }));
    await press('Proceed');
    // The confirmation interrupts Next, so the first step has to stay on screen.
    expect(store.getState().vehicle.firstStep.fullDayConfirmPopup.visible).toBe(true);
    expect(innerScreen()).toBe('FirstStepScreen');
  });

  test('not with a phone in another time zone', async () => {
    const { store } = await openSheet({ isOSA: false });
    // The test counts on running in a zone other than +0700.
    store.dispatch(setServiceList({ check_time_zone: true, time_zone: '+0700' }));
    await press('Proceed');
    await waitFor(() =>
      expect(store.getState().vehicle.app.layerFullScreen).toMatchObject({
        name: LAYER_NAME.CONFIRMATION_DIALOG,
        childProps: { type: 'TIME_ZONE' },
      }),
    );
    expect(innerScreen()).toBe('FirstStepScreen');
  });
});

describe('on the address picker', () => {
  const location = aStop(1);

  // The link is there because the picker passes a toggle and starts in list mode.
  test('an unknown address is looked for on the map', async () => {
    await openSheet({ isDistanceErr: true }, true);
    await press('Select On Map');
    expect(screen.getByText('Map')).toBeTruthy();
  });

  // Two ways to the same screen. Proceed navigates by itself, with the request's key and the skip
  // mark. Change To Schedule goes back through the picker: its request has no key, so the key
  // comes from the route's params, and the place isn't marked.
  test.each<[string, Partial<OsaModalRequest>, object]>([
    [
      'Proceed',
      { isOSA: false, locationKey: 'location-picker-1' },
      { isSkipCheckExtService: true },
    ],
    ['Change To Schedule', { isChangeTimeType: true }, {}],
  ])('%s hands the place to the first step', async (button, request, marks) => {
    const { store } = await openSheet({ location, ...request }, true);
    // Without a time type Change To Schedule would stop before handing over the place.
    store.dispatch(setTimeTypeSelected({ type: 'now', quickChoice: aQuickChoice(1) }));
    await press(button);
    expect(route()).toMatchObject({
      name: 'creation_stack',
      params: {
        stack: 'FirstStepScreen',
        firstStepParams: {
          geoLocation: { key: 'location-picker-1', data: { ...location, ...marks } },
        },
      },
    });
  });

  // With no `locationKey` the picker can't be opened for a stop. The place isn't handed back
  // either, so the route stays the same.
  test('a place without a stop is only closed by Change Address', async () => {
    const { sheet } = await openSheet({ location, isChangeTimeType: true }, true);
    await press('Change Address');
    expect(sheet().isVisible).toBe(false);
    expect(route()?.name).toBe('screen');
  });
});
