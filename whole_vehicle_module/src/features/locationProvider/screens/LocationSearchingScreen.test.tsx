/*
 * Runs the whole picker against a sandbox server and a fake host, on fake timers. The tests go
 * through typing, slow and failing answers, going back, the map, phone book contacts, saved
 * locations and a guest's recents. Nearly all begin with open(), which renders the screen with the
 * params of the asking form, then act as the customer would and judge by visible rows, toasts,
 * sent requests, the store or the current route. Replies are delayed or broken through
 * sandbox.trouble, which has to be set before the action that sends the request.
 */
import { navigationRef } from '@common/navigation/navigation';
import { onBackButton } from '@common/platform/backButton';
import type { MapPoint } from '@common/platform/map/types';
import { providePhoneBook } from '@common/platform/phoneBook';
import { providePosition } from '@common/platform/position';
import { setLCLLocationContacts } from '@common/state/actions';
import { getStore } from '@common/state/store';
import { Toast } from '@common/ui/Toast';
import { recentStore } from '@common/utils/recentStore';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { addListener } from '@reduxjs/toolkit';
import { placeCalled } from '@sandbox/chosenPlaces';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { findPlaces } from '@sandbox/world/places';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import type { LocationProviderParams, PickedLocation } from '../types';
import { LocationSearchingScreen } from './LocationSearchingScreen';

/**
 * Back listeners in the order they were registered. Unsubscribing takes a listener out, so the
 * last one left belongs to what was mounted latest.
 */
const backListeners: (() => boolean)[] = [];
jest.mock('@common/platform/backButton', () => ({ onBackButton: jest.fn() }));
jest.mocked(onBackButton).mockImplementation((listener) => {
  backListeners.push(listener);
  return () => void backListeners.splice(backListeners.indexOf(listener), 1);
});
/**
 * Calls just the latest listener, and lets the promises it starts settle inside act.
 */
const pressBack = () => act(async () => backListeners.at(-1)?.());

const JAKARTA = placeCalled('melati menteng');
const SURABAYA = placeCalled('darmo surabaya');
const PICKUP = 'location-picker-pickup';
/**
 * Index -1 with the pickup key stands for the pickup; drop-offs count from 0.
 */
const FIRST_STEP = { from: 'FTL_FIRST_STEP', locationKey: PICKUP, locationIndex: -1 } as const;

/**
 * A customer's picker is ready once a first request has gone out. A guest may send none, so the
 * added 1 lets the wait pass at once.
 */
const open = async (params: LocationProviderParams = FIRST_STEP, guest = false) => {
  const all = openSandbox(guest ? { customer: null } : {});
  providePhoneBook(async () => all.host.contact());
  await renderScreen(<LocationSearchingScreen />, params);
  await waitFor(() =>
    expect(all.sandbox.requests.length + (guest ? 1 : 0)).toBeGreaterThanOrEqual(1),
  );
  // The texts searched for, in order, as they stand in the path and so still encoded. Other
  // requests are left out, which lets a test compare the whole list.
  const asked = () =>
    all.sandbox.requests.flatMap(({ path }) => /autocomplete\?input=([^&]*)/.exec(path)?.[1] ?? []);
  const tracked = () => all.host.tracked().map(({ eventName }) => eventName);
  return { ...all, asked, tracked };
};
const box = () => screen.getByTestId('et_search');
const type = (text: string) => fireEvent.changeText(box(), text);
const rows = () => screen.queryAllByTestId('tv_location_name').map((row) => row.props.children);
/**
 * The picker's own route is named "screen" here; "creation_stack" means that a place was handed to
 * the form.
 */
const shown = () => navigationRef.getCurrentRoute();
const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
beforeEach(() => {
  jest.useFakeTimers();
  toast.mockClear();
});
afterEach(() => jest.useRealTimers());

/** From now on the device takes its time to find out where it is, until the result is called. */
const slowPosition = () => {
  // Requests for the position pile up here, and the returned function answers the first with
  // Jakarta. Call slowPosition before the press that asks, or nothing will be waiting.
  const waiting: ((position: MapPoint) => void)[] = [];
  providePosition(() => new Promise((resolve) => waiting.push(resolve)));
  return () => act(async () => waiting[0]?.(JAKARTA as MapPoint));
};

describe('typing', () => {
  test('searches from the fourth letter, once the customer pauses', async () => {
    // "Mel" is too short to search but already hides the recents. "Mela" is overtaken after 400 ms
    // by "Melat", so a single search goes out.
    const { asked } = await open();
    expect(screen.getByText('Recently used')).toBeTruthy();
    await type('Mel');
    expect(screen.queryByText('Recently used')).toBeNull();
    await settled(800);
    await type('Mela');
    await settled(400);
    await type('Melat');
    await waitFor(() => expect(rows()[0]).toContain('Melati'));
    expect(asked()).toEqual(['Melat']);

    // Taken back before the pause was over.
    await type('Braga');
    // Two letters are below the limit, so the search that "Braga" had started to wait for has to
    // be dropped, not just delayed.
    await type('Br');
    await settled(900);
    // A position is looked up when it is entered.
    await type('10.5 106.7');
    await settled(900);
    expect(asked()).toEqual(['Melat']);
    expect(rows()).toEqual([]);
  });

  test('nothing found is said, until the box is empty again', async () => {
    await open();
    await type('xyzxyz');
    expect(await screen.findByTestId('txt_no_results')).toBeTruthy();
    await type('');
    expect(screen.queryByTestId('txt_no_results')).toBeNull();
    expect(screen.getByText('Recently used')).toBeTruthy();
  });

  test('the first correction of a chosen address searches nothing', async () => {
    const { asked } = await open({ ...FIRST_STEP, location: JAKARTA });
    const address = String(JAKARTA.address);
    expect(box().props.value).toBe(address);
    // One letter less than the chosen address: no search, and the recents stay. The second letter
    // taken away does search.
    await type(address.slice(0, -1));
    await settled(800);
    expect(asked()).toEqual([]);
    expect(screen.getByText('Recently used')).toBeTruthy();
    await type(address.slice(0, -2));
    await waitFor(() => expect(asked()).toHaveLength(1));
  });

  // Starts from the same chosen address as the test before, but the first change is a different
  // text and not a correction, so it isn't skipped.
  test('another address in its place, as when it is pasted, is searched at once', async () => {
    const { asked } = await open({ ...FIRST_STEP, location: JAKARTA });
    await type('Pasar Pagi');
    await waitFor(() => expect(asked()).toHaveLength(1));
  });

  test('without a network the dialog repeats the search', async () => {
    const { sandbox, asked, store } = await open();
    sandbox.trouble.offline = true;
    await type('Melati');
    const dialog = () => store.getState().vehicle.app.networkErrorModalProps;
    await waitFor(() => expect(dialog().isVisible).toBe(true));
    // Being offline is noticed before anything is sent, so the list stays empty. The dialog's fn
    // carries the search to repeat, which is why the network returns before it is called.
    expect(asked()).toEqual([]);
    sandbox.trouble.offline = false;
    await act(async () => dialog().fn());
    await waitFor(() => expect(rows()[0]).toContain('Melati'));
  });
});

describe('what takes time', () => {
  test('shows that it is on its way', async () => {
    const { sandbox } = await open();
    await waitFor(() => expect(screen.queryByTestId('list_loading')).toBeNull());
    sandbox.trouble.replies = [{ path: 'autocomplete', delay: 300 }];
    await type('Melati');
    // Checked right after typing, so the sign has to be there during the pause too, and not just
    // while the reply is delayed.
    expect(screen.getByTestId('waiting')).toBeTruthy();
    await waitFor(() => expect(rows()[0]).toContain('Melati'), { timeout: 3000 });
    expect(screen.queryByTestId('waiting')).toBeNull();
  });

  // Either action makes the pending request for the position outdated. The late answer must not
  // lead to an address look-up, which would replace what the customer is doing now.
  test.each([
    ['typed on', () => type('Braga')],
    ['opened the map', () => fireEvent.press(screen.getByTestId('btn_pin_on_map'))],
  ])('does not take the place of what the customer has %s for', async (_, goOn) => {
    const { sandbox } = await open();
    // Has to come before the press: from here on the position stays open until tell() is called.
    const tell = slowPosition();
    await fireEvent.press(screen.getByTestId('option-1'));
    expect(screen.getByTestId('waiting')).toBeTruthy();
    await goOn();
    await tell();
    expect(sandbox.requests.some(({ path }) => path.includes('reverse'))).toBe(false);
  });

  test('and fails is told', async () => {
    const { sandbox } = await open();
    // Two different failures follow: the details request answers 500, then a submitted text
    // matches nothing. Each has its own toast, and the picker must not stay blocked afterwards.
    sandbox.trouble.replies = [{ path: 'place/details', status: 500 }];
    await type('Melati');
    await fireEvent.press((await screen.findAllByTestId('location_item'))[0] as never);
    await waitFor(() => expect(toast).toHaveBeenCalledWith('Oops something went wrong'));
    await fireEvent(box(), 'submitEditing', { nativeEvent: { text: 'Nowhere at all' } });
    await waitFor(() => expect(toast).toHaveBeenCalledWith('No results, try again.'));
    expect(getStore().getState().vehicle.locationProvider.screenLoading).toBe(false);
  });

  test('and has no position is refused', async () => {
    const { sandbox } = await open();
    // The contact is found by name, but its details have no coordinates. A place without a
    // position can't be used, so it is refused and the loading cover goes away.
    const body = { object: { id: 1, address: 'Depot', latitude: null, longitude: null } };
    await type('Warehouse');
    await screen.findByText('Warehouse');
    sandbox.trouble.replies = [{ path: '/contacts/', body }];
    await fireEvent.press(screen.getByText('Warehouse'));
    await waitFor(() =>
      expect(toast).toHaveBeenCalledWith(expect.stringContaining('Address is not recognized')),
    );
    expect(screen.queryByTestId('location_loading')).toBeNull();
  });
});

describe('back', () => {
  test('hands a changed place back with its errors', async () => {
    await open({ ...FIRST_STEP, location: JAKARTA });
    await type('Darmo Surabaya');
    await type('Darmo Surabaya 1');
    await fireEvent.press(await screen.findByTestId('location_item'));
    // An error doesn't hold the customer back: the place returns with isOSAError set, and the form
    // has to deal with it.
    expect(await screen.findByText('Outside service area.')).toBeTruthy();
    await pressBack();
    expect(shown()).toMatchObject({
      name: 'creation_stack',
      params: { firstStepParams: { geoLocation: { key: PICKUP, data: { isOSAError: true } } } },
    });
  });

  // The form passes an earlier pickup and asks for the device's position as well. The position
  // wins, and isCurrentLocation tells the form where the place came from.
  test('hands back where the phone was found, in place of the earlier pickup', async () => {
    await open({ ...FIRST_STEP, location: SURABAYA, isFetchCurrentLocation: true });
    await waitFor(() => expect(box().props.value).toContain('Merdeka'));
    await pressBack();
    expect(shown()?.params).toMatchObject({
      firstStepParams: { geoLocation: { key: PICKUP, data: { isCurrentLocation: true } } },
    });
  });

  test('returns nothing once the address was cleared', async () => {
    const { tracked } = await open({ ...FIRST_STEP, location: { ...SURABAYA, isOSAError: true } });
    // Clearing removes the selected place along with its error, so back has nothing to return and
    // the route stays as it was.
    await fireEvent.press(screen.getByTestId('select_address_clear'));
    expect(screen.queryByText('Outside service area.')).toBeNull();
    expect(screen.getByText('Recently used')).toBeTruthy();
    expect(tracked()).toContain('Clear Location');
    await pressBack();
    expect(shown()?.name).toBe('screen');
  });

  test('waits for what is under way, and first closes what lies over the picker', async () => {
    const { store } = await open({ ...FIRST_STEP, location: { ...SURABAYA, isOSAError: true } });
    await fireEvent.press(screen.getByTestId('btn_more_info'));
    expect(store.getState().vehicle.app.osaModal).toMatchObject({
      isVisible: true,
      isPickup: true,
    });
    // The first press is used up by the explanation and leaves the picker open.
    await pressBack();
    expect(store.getState().vehicle.app.osaModal.isVisible).toBe(false);

    await fireEvent.press(screen.getByTestId('btn_pin_on_map'));
    // Sets the loading flag directly, with no request behind it, so it stays on during the press
    // and back has to be ignored.
    await act(
      async () => void store.dispatch({ type: 'locationProvider/setScreenLoading', payload: true }),
    );
    await pressBack();
    // The loading cover is modal for accessibility, so the map beside it counts as hidden and
    // needs the option to be found.
    expect(screen.getByTestId('choose_on_map', { includeHiddenElements: true })).toBeTruthy();
    expect(shown()?.name).toBe('screen');
  });
});

describe('the map', () => {
  const region = (place: PickedLocation) => ({
    latitude: place.latitude,
    longitude: place.longitude,
    latitudeDelta: 0.01,
    longitudeDelta: 0.01,
  });
  const map = () => screen.getByTestId('choose_on_map');
  // isGesture tells a move by the customer from one that the map made itself.
  const settle = (place: PickedLocation, isGesture: boolean) =>
    act(() => map().props.onRegionChangeComplete(region(place), { isGesture }));
  const drag = () => act(() => map().props.onPanDrag());
  const address = () => within(screen.getByTestId('map_address_bar')).getByTestId('txt_location');

  test('looks up the last place that the customer has moved it to', async () => {
    const { sandbox } = await open({ ...FIRST_STEP, location: SURABAYA });
    const lookUps = () => sandbox.requests.filter(({ path }) => path.includes('reverse'));
    await fireEvent.press(screen.getByTestId('btn_pin_on_map'));
    // The map comes to rest where the place already is, by gesture and by itself. Neither may
    // start a look-up, as the count of one further down confirms.
    await settle(SURABAYA, true);
    await settle(SURABAYA, false);
    expect(getStore().getState().vehicle.locationProvider.isPining).toBe(false);

    await drag();
    expect(screen.queryByTestId('drag_map_hint')).toBeNull();
    // The address is that of another place by now.
    expect(screen.getByTestId('btn_set_location')).toBeDisabled();
    await settle(placeCalled('braga bandung'), true);
    expect(address()).toHaveTextContent('Locating');
    // Still within the delay before a look-up. The next drag cancels the one for Bandung, so
    // Jakarta's is the only request.
    await settled(800);
    await drag();
    await settle(JAKARTA, true);
    await waitFor(() => expect(address()).toHaveTextContent(/Jakarta/), { timeout: 3000 });
    expect(lookUps()).toHaveLength(1);

    await fireEvent.press(screen.getByTestId('btn_set_location'));
    await waitFor(() => expect(shown()?.name).toBe('creation_stack'));
  });

  test('a look-up that still waits ends with it', async () => {
    const { sandbox } = await open({ ...FIRST_STEP, location: JAKARTA });
    await fireEvent.press(screen.getByTestId('btn_pin_on_map'));
    await drag();
    await settle(SURABAYA, true);
    // Pressing the address bar closes the map while the look-up is pending.
    await fireEvent.press(screen.getByTestId('map_address_bar'));
    // Twice the 800 ms after which the look-up was still waiting in the test before. The box must
    // keep the original address.
    await settled(1600);
    expect(sandbox.requests.some(({ path }) => path.includes('reverse'))).toBe(false);
    expect(box().props.value).toBe(JAKARTA.address);
  });

  // The picker opens without a place and the map finds one by itself. As the customer hasn't
  // chosen it, back leaves without handing it over.
  test('gives back no place that the customer has only looked at', async () => {
    await open(FIRST_STEP);
    await fireEvent.press(screen.getByTestId('btn_pin_on_map'));
    await waitFor(() => expect(address()).toHaveTextContent(/Jakarta/));
    await pressBack();
    expect(shown()?.name).toBe('screen');
  });
});

test.each([
  ['moved', () => act(() => screen.getByTestId('choose_on_map').props.onPanDrag())],
  ['closed', () => fireEvent.press(screen.getByTestId('map_address_bar'))],
])('a map that was %s meanwhile does not jump to the device', async (_, goOn) => {
  await open({ ...FIRST_STEP, location: SURABAYA });
  await fireEvent.press(screen.getByTestId('btn_pin_on_map'));
  // Slowed down only once the map is open, so that the answer held back belongs to the press on
  // the button.
  const tell = slowPosition();
  await fireEvent.press(await screen.findByTestId('btn_current_location'));
  await goOn();
  await tell();
  // Jumping to the device would set isPining; the late position must leave it alone.
  expect(getStore().getState().vehicle.locationProvider.isPining).toBe(false);
});

test('an open picker that is asked for another address starts afresh', async () => {
  await open({ ...FIRST_STEP, location: { ...SURABAYA, isOSAError: true } });
  await fireEvent.press(screen.getByTestId('btn_pin_on_map'));
  await act(async () => {
    const request = { from: 'DOCUMENT_RETURN_SCREEN_STEP_TWO', location: JAKARTA };
    // setParams merges into the present params, so the key and index of the earlier request have
    // to be cleared by name.
    navigationRef.setParams({
      ...request,
      locationKey: undefined,
      locationIndex: undefined,
    } as never);
  });
  expect(screen.getByTestId('tv_title_bar')).toHaveTextContent('Document Return');
  // The map was open and an error was set; the new request begins with the search and its own
  // address.
  expect(screen.queryByTestId('choose_on_map')).toBeNull();
  expect(box().props.value).toBe(JAKARTA.address);
});

describe('a contact from the phone book', () => {
  const pick = () => fireEvent.press(screen.getByTestId('option-3'));
  const lcl = { flow: 'create', isPickup: false } as const;

  // The name and number go to the stop in the store at once, and again with the place on the way
  // back.
  test('belongs to the stop', async () => {
    const { store } = await open({ ...FIRST_STEP, location: JAKARTA });
    await pick();
    await waitFor(() =>
      expect(store.getState().vehicle.firstStep.pickupLocation).toMatchObject({
        recipientName: 'Rina',
        recipientPhone: '+628155500042',
      }),
    );
    await pressBack();
    expect(shown()?.params).toMatchObject({
      firstStepParams: { geoLocation: { data: { recipientPhone: '+628155500042' } } },
    });
  });

  // All four spellings come out as 8162620042 with 62: the plus, the dial code, a leading zero and
  // the dash are removed, and an empty or null dial code still gives 62.
  test.each([
    [{ phoneNumber: '+628162620042', dialCode: '+62' }],
    [{ phoneNumber: '8162620042', dialCode: '+62' }],
    [{ phoneNumber: '0816-2620042', dialCode: '' }],
    [{ phoneNumber: '+628162620042', dialCode: null }],
  ])('goes to sea freight without its dial code: %j', async (answer) => {
    const { host, store } = await open({ from: 'LCL', locationIndex: 0, lcl });
    const effect = jest.fn();
    // Listens for the action itself, so its payload can be checked whether or not a reducer keeps
    // it.
    store.dispatch(addListener({ actionCreator: setLCLLocationContacts, effect }));
    // The host answers through a callback and with JSON text, not with an object.
    host.modules.HostBridge.getPhoneNumberComponents = (
      _: string,
      callback: (answer: string) => void,
    ) => callback(JSON.stringify(answer));
    await pick();
    await waitFor(() => expect(effect).toHaveBeenCalled());
    expect(effect.mock.calls[0][0].payload).toEqual({
      isPickup: false,
      data: { contactPhoneNumber: '8162620042', contactName: 'Rina', dialCode: '62' },
    });
  });
});

// The first place is complete, but checking it against the contract schedule fails. The second
// lacks a latitude and is refused as not recognized.
test.each([
  ['can’t be checked', {}, 'Oops something went wrong'],
  ['has no position', { latitude: undefined }, expect.stringContaining('not recognized')],
])('a saved location that %s leaves sea freight’s picker as it was', async (_, odd, told) => {
  const { sandbox } = await open({
    from: 'LCL',
    locationIndex: 0,
    lcl: { flow: 'edit', isPickup: false, serviceType: 'D2D', pickup: { address: 'Jakarta' } },
  });
  sandbox.trouble.replies = [{ path: 'schedule/contract', status: 500 }];
  await type('Pett');
  const location = { ...placeCalled('pettarani makassar'), ...odd };
  await act(async () => {
    // This is how the saved locations answer: they set params on the open picker. Its title and
    // the typed "Pett" must survive, since the place may be refused.
    navigationRef.setParams({
      from: 'MY_LOCATION_SCREEN',
      forLclCreation: true,
      location,
      lcl: undefined,
      locationIndex: undefined,
    } as never);
  });
  await waitFor(() => expect(toast).toHaveBeenCalledWith(told));
  expect(screen.getByTestId('tv_title_bar')).toHaveTextContent('Destination');
  expect(box().props.value).toBe('Pett');
});

// Stands at the top level, so it also runs before the tests above, and no recent place on the
// device carries over from one to the next.
beforeEach(() => AsyncStorage.clear());

// Five places are stored: four rows show at first, and the button disappears once the fifth is
// out.
test('a guest sees the first four places of the device, and the rest on request', async () => {
  openSandbox({ customer: null });
  for (const { name, latitude, longitude, place_id: placeId } of findPlaces('melati').slice(0, 5)) {
    await recentStore.addRecentlyLocation({ address: name, latitude, longitude, placeId });
  }
  const { sandbox } = await open(FIRST_STEP, true);
  await waitFor(() => expect(rows()).toHaveLength(4));
  await fireEvent.press(screen.getByTestId('btn_show_more'));
  expect(rows()).toHaveLength(5);
  expect(screen.queryByTestId('btn_show_more')).toBeNull();

  // All that is known of it was kept.
  await fireEvent.press(screen.getAllByTestId('location_item')[0] as never);
  // The stored place has its coordinates, so it can be handed over without asking the server for
  // details.
  await waitFor(() => expect(shown()?.name).toBe('creation_stack'));
  expect(sandbox.requests.some(({ path }) => path.includes('details'))).toBe(false);
});
