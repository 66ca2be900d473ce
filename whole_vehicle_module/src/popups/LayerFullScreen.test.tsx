/*
 * Drives the popup host through a sandbox store: popups are opened, closed and reset by actions,
 * then the screen and the popup's slot in the store are read back. Each test starts with a new
 * store, fake timers and a host without children. Fake time is moved on with pass, so the
 * milliseconds in a test say at which moment of an opening or closing it looks. The cases turn on
 * popups that follow each other, taps during a close, close handlers that openers bring, and
 * screens that lie over the host.
 */
import { navigationRef, openRoute } from '@common/navigation/navigation';
import { setUserInfo } from '@common/state/actions';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { withClientFields } from '@vehicle/booking/state/clientFields';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { closeLayer, openLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { OpenLayerRequest } from '@vehicle/core/layers';
import {
  addLocationPicker,
  setNumberOfLocations,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { announceNewPrice } from '@vehicle/features/stepThree/popups/announceNewPrice';
import { BackHandler, Platform, Text } from 'react-native';
import { LayerFullScreen } from './LayerFullScreen';

const IN_TRANSIT: OpenLayerRequest = { name: LAYER_NAME.DRIVER_IN_TRANSIT };
const MAINTENANCE: OpenLayerRequest = {
  name: LAYER_NAME.SERVER_MAINTENANCE,
  childProps: { message: 'Back soon' },
};

/**
 * Replaced before each test; the helpers below read it when they are called, so they reach the
 * current one.
 */
let store: ReturnType<typeof openSandbox>['store'];
/**
 * The async act also lets promises settle and React render what the timers changed.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const send = (action: Parameters<typeof store.dispatch>[0]) =>
  act(async () => void store.dispatch(action));
/**
 * Gives the sheet 450 ms to come up, so that what follows meets an open popup. Tests that look
 * earlier use send instead.
 */
const open = async (request: OpenLayerRequest) => {
  await send(openLayer(request));
  await pass(450);
};
/**
 * The name is '' while no popup is open; during a close the name stays and modalProps.visible is
 * already false.
 */
const slot = () => store.getState().vehicle.app.layerFullScreen;
/**
 * The backdrop reacts to the start of a touch, so the responder event is fired instead of a press.
 */
const tapAway = () => fireEvent(screen.getByTestId('bottom_sheet_outside'), 'responderGrant');

beforeEach(async () => {
  // Comes before the rendering, so that timers which the host sets while it mounts are fake too.
  jest.useFakeTimers();
  // The host logs a line when it unmounts.
  jest.spyOn(console, 'log').mockImplementation(() => {});
  store = openSandbox().store;
  await renderScreen(<LayerFullScreen />);
});
afterEach(() => jest.useRealTimers());

test('other modules open a popup by its number, and the next one takes its place', async () => {
  // Spelled out instead of built with openLayer: the type string and the numbers behind the names
  // are what other modules rely on, so renaming the slice or renumbering the names breaks them.
  await send({
    type: 'vehicle/app/openLayer',
    payload: { name: 47, modalProps: { turnOnAnimated: false } },
  });
  expect(screen.getByText("We've updated your price.")).toBeTruthy();
  const sheet = screen.getByTestId('bottom_sheet_outside');

  await send(openLayer(IN_TRANSIT));
  expect(screen.queryByText("We've updated your price.")).toBeNull();
  expect(screen.getByText('Driver In Transit')).toBeTruthy();
  // toBe compares identity: the sheet stays mounted and its content alone changes.
  expect(screen.getByTestId('bottom_sheet_outside')).toBe(sheet);
});

test("Android's screen reader finds the popup, and nothing beneath it", async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  // Leaves out what is hidden from accessibility, and so sees what a screen reader would.
  const read = (text: string) => screen.queryByText(text, { includeHiddenElements: false });
  // Rendered again because the host from beforeEach has no children that could be hidden.
  await renderScreen(
    <LayerFullScreen>
      <Text>My booking</Text>
    </LayerFullScreen>,
  );
  expect(read('My booking')).toBeTruthy();
  await open(IN_TRANSIT);
  expect(read('Driver In Transit')).toBeTruthy();
  expect(read('My booking')).toBeNull();
  platform.restore();
});

// The company's own limit goes before the general one. Four drop-offs exceed an own limit of 3, so
// the destinations change too; with 25 of its own, the general 3 doesn't count and the price alone
// is mentioned.
test.each([
  [3, 25, "We've updated your price and destinations."],
  [25, 3, "We've updated your price."],
])('four drop-offs, of which the company allows %i', async (own, ofOthers, text) => {
  await send(setUserInfo({ id: 1, company: { id: 7 }, employs: [{ company: { id: 7 } }] }));
  await send({
    type: 'app/setServerConfig',
    payload: {
      business_account_number_dropping_of_destination: ofOthers,
      joined_companies: [{ id: 7, business_account_number_dropping_of_destination: own }],
    },
  });
  // Three more beside the one that the form starts with make four.
  for (let added = 0; added < 3; added++) await send(addLocationPicker());
  await send(setNumberOfLocations());
  await open({ name: LAYER_NAME.UPDATE_PRICE });
  expect(screen.getByText(text)).toBeTruthy();
});

// A check of the name for truthiness would take the popup numbered 0 for none; the empty string is
// what marks a free slot.
test('the first popup has the number 0; no popup has no name', async () => {
  expect(screen.queryByTestId('bottom_sheet_outside')).toBeNull();
  const booking = { id: 1, recipient_dropoffs: [0], locations: [{}, {}] };
  const request = { bookingId: 1, isInbound: true };
  // Puts the booking in the store as if its request had succeeded, because the timeline draws from
  // there.
  await send(getBookingDetail.fulfilled({ object: withClientFields(booking, true) }, '', request));
  await open({ name: LAYER_NAME.TIMELINE });
  expect(screen.getByText('Driver dispatched')).toBeTruthy();
  await fireEvent.press(screen.getByTestId('backBtn'));
  await pass(400);
  expect(screen.queryByText('Driver dispatched')).toBeNull();
  expect(slot().name).toBe('');
});

// The second popup opens 150 ms into the first one's close. The reset that ends that close falls
// due later and must not clear a slot that has a new owner by then.
test.each([
  ['closed by its button', () => fireEvent.press(screen.getByText('Back'))],
  ['tapped away', tapAway],
])('the end of a popup that was %s leaves a newer one alone', async (_how, close) => {
  await open(IN_TRANSIT);
  await close();
  await pass(150);
  await send(openLayer(MAINTENANCE));
  await pass(1000);
  expect(screen.getByText('Back soon')).toBeTruthy();
  expect(slot().modalProps.visible).toBe(true);
  // It can be closed as any other.
  await tapAway();
  await pass(400);
  expect(slot().name).toBe('');
});

// After a button, a layer stays for a while to catch a second tap that would otherwise hit what
// lies beneath. It is there at 400 ms and gone at 550. A tap beside the popup needs none, and an
// earlier tap of that kind must not be remembered for the next popup, which the third case checks.
test.each([
  ["its button, whose second tap can't press it", () => fireEvent.press(screen.getByText('Back'))],
  ['a tap beside it', tapAway],
  [
    'a button that takes it down at once, where another was tapped away before',
    async () => {
      await tapAway();
      await pass(1000);
      await open(IN_TRANSIT);
      await send(resetLayer());
    },
  ],
])('what lies beneath a popup takes taps soon after %s', async (_how, close) => {
  await open(IN_TRANSIT);
  await close();
  await pass(400);
  // Compares the function itself, so the third case counts as a button although it calls tapAway
  // on the way.
  expect(screen.queryAllByTestId('kept_taps')).toHaveLength(close === tapAway ? 0 : 1);
  await pass(150);
  expect(screen.queryByTestId('kept_taps')).toBeNull();
});

// With an onClose among modalProps the host calls that one and leaves the slot filled; the opener
// has to send resetLayer.
test('an opener that listens to the close resets the popup itself', async () => {
  const onClose = jest.fn();
  await open({ ...IN_TRANSIT, modalProps: { onClose } });
  await tapAway();
  await pass(400);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(slot().name).toBe(LAYER_NAME.DRIVER_IN_TRANSIT);
});

// Unlike the toast, the note is drawn whatever modalProps.visible says, so closeLayer alone
// doesn't remove it.
test('a location’s note stays until the popup is reset', async () => {
  await open({
    name: LAYER_NAME.LOCATION_NOTE,
    childProps: { note: 'Gate 3', onSave: () => {} },
  });
  await send(closeLayer());
  await pass(1000);
  expect(screen.getByDisplayValue('Gate 3')).toBeTruthy();
  await send(resetLayer());
  expect(screen.queryByDisplayValue('Gate 3')).toBeNull();
});

test('a toast goes by itself', async () => {
  await send(
    openLayer({ name: LAYER_NAME.CUSTOM_TOAST, childProps: { content: 'saveSuccessfully' } }),
  );
  // Sent without the 450 ms of open, the toast is still there after 3900 ms and gone after 4100.
  await pass(3900);
  expect(screen.getByText('Save Successfully')).toBeTruthy();
  await pass(200);
  expect(slot().name).toBe('');
});

test('a button closes its dialog first, and acts once when that has gone', async () => {
  const todo = jest.fn();
  await open({ name: LAYER_NAME.CHANGING_BOOKING_DETAILS, childProps: { todo } });
  const button = screen.getByText('Proceed');
  await fireEvent.press(button);
  await fireEvent.press(button);
  expect(slot().modalProps.visible).toBe(false);
  await pass(790);
  expect(screen.queryByText('Proceed')).toBeNull();
  expect(todo).not.toHaveBeenCalled();
  // Beneath lies the button that would book without the change.
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('LOADING');
  await pass(20);
  expect(todo).toHaveBeenCalledTimes(1);
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('');
});

test('who has gone back can no longer proceed', async () => {
  const todo = jest.fn();
  await open({ name: LAYER_NAME.CHANGING_BOOKING_DETAILS, childProps: { todo } });
  await fireEvent.press(screen.getByText('Go Back'));
  await pass(100);
  // The dialog is still fading at 100 ms, so its other button can be hit; that press must be
  // dropped.
  await fireEvent.press(screen.getByText('Proceed'));
  await pass(2000);
  expect(todo).not.toHaveBeenCalled();
});

// An onClose among childProps takes the place of the default close. Nothing hides the dialog then,
// yet the button's action must not wait for a close that never comes.
test('a dialog whose close was replaced stays, and its button still acts', async () => {
  const [onClose, onPressFirstBtn] = [jest.fn(), jest.fn()];
  await open({
    name: LAYER_NAME.DEMAND_ADJUSTMENT,
    childProps: { firstTitleBtn: 'More', onPressFirstBtn, onClose },
  });
  await fireEvent.press(screen.getByText('More'));
  await pass(310);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onPressFirstBtn).toHaveBeenCalledTimes(1);
  expect(slot().modalProps.visible).toBe(true);
});

// The loading layout covers the screen from the press until the route has changed, here within 310
// ms.
test('the new price leads back to the first step', async () => {
  await act(async () => store.dispatch(announceNewPrice));
  await fireEvent.press(screen.getByText("We've updated your price."));
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('LOADING');
  await pass(310);
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'creation_stack',
    params: { stack: 'FirstStepScreen' },
  });
});

test('a popup outlasts a screen that covers it, and leaves the back button to that one', async () => {
  // Holds the back button's current listeners, so its size tells whether the popup claims the
  // button.
  const listening = new Set<unknown>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listening.add(listener);
    return { remove: () => listening.delete(listener) };
  });
  await open(MAINTENANCE);
  const message = screen.getByText('Back soon');
  expect(listening.size).toBe(1);
  await act(async () => openRoute('web_view', { uri: '' }));
  expect(listening.size).toBe(0);
  await act(async () => navigationRef.goBack());
  // The same node as before, so the popup was not mounted anew and kept its state.
  expect(screen.getByText('Back soon')).toBe(message);
  expect(listening.size).toBe(1);
});

test('a popup that opens under another screen waits until it can be seen', async () => {
  await open(MAINTENANCE);
  await act(async () => openRoute('web_view', { uri: '' }));
  await send(resetLayer());
  await open(MAINTENANCE);
  // Hidden elements are included, which proves that the popup isn't mounted at all while covered,
  // not just out of sight.
  expect(screen.queryByText('Back soon', { includeHiddenElements: true })).toBeNull();
  await act(async () => navigationRef.goBack());
  expect(screen.getByText('Back soon')).toBeTruthy();
});
