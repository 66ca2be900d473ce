/*
 * Mounts the picker's hooks in a navigation container and checks where a place ends up: with the
 * caller, at the next end of the booking, or still in the picker with its error. A probe component
 * copies the hooks' values into a module variable, and the `check` and `search` helpers call them
 * from there inside act. Each test has to open the picker first, as that fills the variable.
 */
import { navigationRef } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { getStore } from '@common/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { placeCalled } from '@sandbox/chosenPlaces';
import { openSandbox } from '@sandbox/testing';
import { PORTS } from '@sandbox/world/seaFreight';
import { act, render, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { LocationContextProvider, useLocationProviderValues } from './LocationContext';
import { selectPort } from './lclLocation';
import type { LocationProviderParams, PickedLocation } from './types';
import { useCheckLocation } from './useCheckLocation';

const Stack = createNativeStackNavigator();
/**
 * Rendered for the other modules, whose routes matter here only by name and params.
 */
const Nothing = () => null;

type Picker = ReturnType<typeof useCheckLocation> & ReturnType<typeof useLocationProviderValues>;
/**
 * Overwritten at each render of the probe. Read it afresh after an action, since a copy taken
 * earlier keeps old values and old callbacks.
 */
let picker: Picker;
/**
 * The hooks need a component below the context provider to run in; this one renders nothing and
 * only passes their values out.
 */
const Probe = () => {
  const values = { ...useCheckLocation(), ...useLocationProviderValues() };
  picker = values;
  return null;
};
const PickerScreen = () => (
  <LocationContextProvider>
    <Probe />
  </LocationContextProvider>
);

/** The picker, open over the front page. */
const open = async (params: LocationProviderParams) => {
  const all = openSandbox();
  const { host } = all;
  // The last route is the one in focus, so the picker starts open and has the front page beneath
  // it to close to.
  const initialState = {
    routes: [{ name: Modules.PORTAL_MODULE }, { name: Modules.LOCATION_PROVIDER, params }],
  };
  // The given metrics let the safe-area provider render its children at once, without waiting for
  // a native measurement.
  await render(
    <Provider store={getStore()}>
      <SafeAreaProvider
        initialMetrics={{
          frame: { x: 0, y: 0, width: 375, height: 667 },
          insets: { top: 0, right: 0, bottom: 0, left: 0 },
        }}
      >
        <NavigationContainer ref={navigationRef} initialState={initialState}>
          <Stack.Navigator>
            <Stack.Screen name={Modules.LOCATION_PROVIDER} component={PickerScreen} />
            {[Modules.PORTAL_MODULE, Modules.CREATION_STACK, Modules.GENERAL_MODULE].map((name) => (
              <Stack.Screen key={name} name={name} component={Nothing} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>,
  );
  return {
    ...all,
    // A function, so that the events are read when a test asks for them and not when the picker
    // opens.
    tracked: () =>
      host
        .tracked()
        .filter(({ eventName }) => eventName === 'Set Location')
        .map(({ eventData }) => eventData),
  };
};
const shown = () => navigationRef.getCurrentRoute();
/**
 * The async callback makes act wait for the updates that the dispatch sets off.
 */
const setSettings = (payload: object) =>
  act(async () => void getStore().dispatch({ type: 'app/setServerConfig', payload }));

/**
 * Chosen for how the checks treat them: Jakarta is accepted, Surabaya gets isOSAError for the
 * first step, and Bandung gets it for sea freight.
 */
const JAKARTA = placeCalled('melati menteng');
const BANDUNG = placeCalled('braga bandung');
const SURABAYA = placeCalled('darmo surabaya');
const PICKUP = 'location-picker-pickup';

const check = (place: PickedLocation) => act(() => picker.checkLocation(place));
const search = (entry: Parameters<Picker['enterSearch']>[0]) =>
  act(() => picker.enterSearch(entry));

describe('for the first step', () => {
  // Without `as const` the caller's name would widen to string and no longer fit the params type.
  const params = { from: 'FTL_FIRST_STEP', locationKey: PICKUP, locationIndex: -1 } as const;

  test('a good place goes back to its stop, and is remembered', async () => {
    const { sandbox, tracked } = await open(params);
    await check(JAKARTA);
    expect(shown()).toMatchObject({
      name: 'creation_stack',
      params: {
        stack: 'FirstStepScreen',
        firstStepParams: { geoLocation: { key: PICKUP, data: JAKARTA } },
      },
    });
    expect(tracked()).toEqual([expect.objectContaining({ 'Booking location': 'pickup' })]);
    // Remembering may finish after the picker has already gone back, hence the wait.
    await waitFor(() => expect(sandbox.world.recentPlaces[0]?.name).toBe(JAKARTA.address));
  });

  test('a place with an error stays, and tells it', async () => {
    const { sandbox } = await open(params);
    await check(SURABAYA);
    expect(shown()?.name).toBe('location_provider');
    expect(picker.selectedLocation).toMatchObject({ isOSAError: true, hasError: true });
    // The first step still has its own pickup.
    expect(getStore().getState().vehicle.firstStep.isShowPickupOSA).toBe(false);
    expect(sandbox.requests.some(({ path }) => path.endsWith('/locations'))).toBe(false);
  });

  test('the device’s position is shown first, and goes back when it is set', async () => {
    await open(params);
    const input = `${JAKARTA.latitude}, ${JAKARTA.longitude}`;
    await search({ input, isCurrentLocation: true, preventGoBack: true });
    expect(shown()?.name).toBe('location_provider');
    expect(picker.selectedLocation).toMatchObject({ address: JAKARTA.address });
    // Stands for the customer setting the shown place: this check has no preventGoBack, so it may
    // leave the picker.
    await check(picker.selectedLocation as PickedLocation);
    expect(shown()?.name).toBe('creation_stack');
  });

  // 10.5 and 106.7 make a valid point even with only a space between them, so the address is
  // looked up from the position. A latitude can't exceed 90, so "90.5,10" is searched as an
  // address.
  test.each([
    ['10.5 106.7', 'reverse?country=id&latlng=10.5%2C106.7'],
    ['90.5,10', 'geocode?country=id&address=90.5%2C10'],
  ])('"%s" is looked up by %s', async (input, address) => {
    const { sandbox } = await open(params);
    // The settings' country is used when the first step's pickup yields none, and it reaches the
    // service in lower case.
    await setSettings({ current_country_code: 'ID' });
    await search({ input });
    // Both sides are decoded, so that an encoded comma and a plain one compare as equal.
    expect(decodeURIComponent(sandbox.requests[0]?.path ?? '')).toContain(
      decodeURIComponent(address),
    );
  });
});

describe('for a form', () => {
  // Requires a postal code, which makes the otherwise accepted Jakarta address too vague.
  const VAGUE = { components_validation_1: ['postal_code'] };

  test('the saved locations get an exact address', async () => {
    const { sandbox } = await open({ from: 'MY_LOCATION_SCREEN', location: SURABAYA });
    await setSettings(VAGUE);
    await check(JAKARTA);
    expect(shown()?.name).toBe('location_provider');
    expect(picker.selectedLocation?.lazyAddressErr).toContain('more specific');

    // With no required parts left, the very same place passes.
    await setSettings({});
    await check(JAKARTA);
    // The form gets the position nested under `location`, not flat as a picked place has it.
    const { latitude, longitude, address, addressComponents } = JAKARTA;
    expect(shown()).toMatchObject({
      name: 'general_module',
      params: {
        stack: 'AddEditScreen',
        product: 'FTL',
        addLocationData: {
          address,
          location: { latitude, longitude },
          addressComponents,
          countryCode: 'id',
        },
      },
    });
    // For this caller neither the refused nor the accepted check sends a request.
    expect(sandbox.requests).toEqual([]);
  });

  test('the document return gets its address, and the picker closes', async () => {
    const { store, tracked } = await open({ from: 'DOCUMENT_RETURN_SCREEN_STEP_TWO' });
    // Without preventGoBack one search runs right through: the text is looked up, and the place is
    // checked and handed over.
    await search({ input: 'Melati Menteng' });
    expect(shown()?.name).toBe('portal_module');
    // Both flags have to be down again: a leftover isEntering would make getAddressAutocomplete
    // refuse all typing.
    expect(store.getState().vehicle).toMatchObject({
      documentReturn: { tempBookingTracking: { address: JAKARTA.address, name: '' } },
      locationProvider: { screenLoading: false, isEntering: false },
    });
    expect(tracked()).toEqual([expect.objectContaining({ 'Booking location': 'document return' })]);
  });
});

describe('for sea freight', () => {
  // A new door-to-door booking whose destination is still unknown; the tests below change single
  // fields of it.
  const lcl = { flow: 'create', isPickup: true, serviceType: 'D2D', dropOff: null } as const;
  const MAKASSAR = { address: 'Makassar', location: { latitude: -5.14, longitude: 119.44 } };
  test('a pickup is followed by its destination', async () => {
    await open({ from: 'LCL', locationIndex: -1, lcl });
    await check(JAKARTA);
    // The index moves from -1 to 0 and the accepted pickup travels in the params, so the picker
    // now asks for the other end.
    expect(shown()).toMatchObject({
      name: 'location_provider',
      params: {
        locationIndex: 0,
        lcl: { isPickup: false, pickup: { address: JAKARTA.address, isInside: true } },
      },
    });
  });

  test('the picker closes when both ends are known, and stays when one can’t be served', async () => {
    // As the destination is given beforehand, an accepted pickup completes the pair. A refused one
    // leaves the picker open for another try.
    await open({ from: 'LCL', locationIndex: -1, lcl: { ...lcl, dropOff: MAKASSAR } });
    await check(BANDUNG);
    expect(shown()?.name).toBe('location_provider');
    expect(picker.selectedLocation).toMatchObject({ isOSAError: true });
    await check(JAKARTA);
    expect(shown()?.name).toBe('portal_module');
  });

  test('a port needs no check', async () => {
    const { store } = await open({ from: 'LCL', locationIndex: -1, lcl });
    const [port] = PORTS;
    await act(async () => {
      // Dispatched directly, without checkLocation. The service type is left out to show that
      // choosing a port sets it to P2D.
      if (port) store.dispatch(selectPort(port, { ...lcl, serviceType: undefined }));
    });
    expect(shown()?.params).toMatchObject({ lcl: { pickup: port, serviceType: 'P2D' } });
  });
});
