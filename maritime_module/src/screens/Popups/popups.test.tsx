/*
 * Tests the popups through the host that shows them, on a store and a server played by the
 * sandbox. A test opens a popup by dispatching a request, presses what the user would read, and
 * then checks the state, the requests sent or the screen. The rules for cancelling, review times
 * and commodities are called directly. Timers are fake, so the waits passed to settled decide how
 * far a slide or a delay has come at each press.
 */
import { navigationRef } from '@common/navigation/navigation';
import { onReceivePickup, setUserInfo } from '@common/state/actions';
import type { OpenLayerRequest } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { CARGO_AT_DEPOT_ENUM } from '@maritime/state/bookingDetail/hooks';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import * as load from '@maritime/state/serverConfig/operations';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { isCancellable, reviewTimeText } from './change/rules';
import { findCommodities, placeholderOf } from './creation/commodities';
import { LayerFullScreen } from './LayerFullScreen';

// Left real, queueMicrotask runs its work without the fake clock having to move.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

/**
 * Prepares a world with the named shipment. The banks are loaded before rendering, so tests can
 * take bank names from the state. The slot is the name of the layer being shown, and an empty text
 * when there is none.
 */
const start = async (name: ShipmentName = 'assigned') => {
  const world = await openShipment(name);
  await world.run(load.getBankList());
  await renderScreen(<LayerFullScreen />);
  const send = async (action: unknown) => {
    // The void drops what dispatch returns, so act doesn't wait for a thunk's promise; the settled
    // call after it gives the thunk its time.
    await act(async () => void world.store.dispatch(action as never));
    await settled(500);
  };
  const show = (request: OpenLayerRequest) => send(openLayer(request));
  const slot = () => world.state().app.layerFullScreen.name;
  return { ...world, send, show, slot };
};

/**
 * The default wait of 1000 ms outlasts a closing popup. A wait of 0 lets the next press hit a
 * popup that is still on its way out.
 */
const press = async (text: string | RegExp, wait = 1000) => {
  await fireEvent.press(screen.getByText(text));
  await settled(wait);
};

const hoursAhead = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

// The bookings are functions so that their dates are counted from the fake clock of the running
// test, not from when the table is built. That clock stands still, so hoursAhead(0) is exactly now
// and pins the limit: with a truck assigned, the pickup must lie strictly ahead. Without a truck,
// even a past pickup can be cancelled.
test.each<[string, () => LclBookingDetail, boolean]>([
  ['no truck yet, pickup past', () => ({ pickupDate: hoursAhead(-1) }), true],
  ['a truck, pickup ahead', () => ({ pickupDate: hoursAhead(1), ftlRelation: {} }), true],
  ['a truck, pickup now', () => ({ pickupDate: hoursAhead(0), ftlRelation: {} }), false],
  [
    'picked up early',
    () => ({ pickupDate: hoursAhead(1), ftlRelation: { locations: [{ completedAt: 'x' }] } }),
    false,
  ],
  [
    'brought to the depot',
    () => ({ pickupDate: hoursAhead(1), ftlRelation: { status: 'delivery_completed' } }),
    false,
  ],
])('a door booking with %s', (_, booking, expected) => {
  const door = { ...booking(), serviceType: 'D2D' } as const;
  expect(isCancellable(door, CARGO_AT_DEPOT_ENUM.NOT_YET)).toBe(expected);
});

test('the review time is always in minutes', () => {
  // Part minutes are dropped, so 59 seconds make 0 minutes; 7200 seconds stay 120 minutes instead
  // of becoming hours; and zero gives an empty text.
  expect([59, 7200, 0].map(reviewTimeText)).toEqual(['0 minutes', '120 minutes', '']);
});

// The two numbers are the expected calls of onOpenReason and the expected chat openings. A booked
// shipment leads to the reasons, one at sea to the chat.
test.each([
  ['portBooked', 'Cancel & Save', 1, 0],
  ['portAtSea', 'Chat', 0, 1],
] as const)('cancelling %s offers "%s", once', async (name, button, reasons, chats) => {
  const { show, host, slot } = await start(name);
  const onOpenReason = jest.fn();
  await show({ name: 'cancelConfirmation', childProps: { onOpenReason } });
  // No wait here, so the second press comes while the popup is closing; the counts below must not
  // double.
  await press(button, 0);
  await press(button);
  expect(onOpenReason).toHaveBeenCalledTimes(reasons);
  expect(host.calls.filter((call) => call.operation === 'openChatCSByBookingId')).toHaveLength(
    chats,
  );
  expect(slot()).toBe('');
});

test('a popup that is asked for while another slides out stays', async () => {
  const { show, slot } = await start();
  await show({ name: 'scheduleExplanation' });
  // After 100 ms the first popup is still sliding out. When its slide ends, it must not empty the
  // slot that mapOptions has taken meanwhile.
  await press('Got It', 100);
  await show({ name: 'mapOptions' });
  await settled(1000);
  expect(slot()).toBe('mapOptions');
  expect(screen.getByText('Show Map')).toBeTruthy();
});

test('after a popup that closes without a slide, nothing covers the screen and the next one stays', async () => {
  const { show, slot } = await start();
  // Without the animation there is no slide whose end could tidy up, so the slot and the backdrop
  // must be clear right after the press.
  await show({ name: 'electronicPODPopup', modalProps: { turnOnAnimated: false } });
  await press('Electronic POD', 0);
  expect(slot()).toBe('');
  expect(screen.queryByTestId('bottom_sheet_outside')).toBeNull();
  await show({ name: 'mapOptions' });
  // Gives any late clean-up of the first popup time to run, which would show as an empty slot.
  await settled(1000);
  expect(slot()).toBe('mapOptions');
});

test('a private customer gets the banks at once; the chosen one again changes nothing', async () => {
  const { show, state, slot } = await start();
  // Takes the second bank of the list.
  const [, bank] = state().serverConfig.banks;
  await show({ name: 'paymentMethodCreate' });
  expect(screen.queryByText('Invoice')).toBeNull();
  // The default wait is well past the 100 ms that PaymentMethod lets pass before closing, so the
  // slot is already empty in the next check.
  await press(String(bank?.bankName));
  expect([state().createBooking.payMethod, slot()]).toEqual([bank?.bankCode, '']);

  // Now the stored bank is pressed again: select returns early, and the popup is expected to stay
  // open.
  await show({ name: 'paymentMethodCreate' });
  await press(String(bank?.bankName));
  expect(slot()).toBe('paymentMethodCreate');
});

test('a company may pay by invoice', async () => {
  const { show, send, state, store } = await start();
  // The company must be set before the popup opens, as it makes the user a business user and
  // brings the page with the invoice row.
  await send(setUserInfo({ ...store.getState().user, company: { id: 7 } }));
  await show({ name: 'paymentMethodCreate' });
  await press('Invoice');
  expect(state().createBooking.payMethod).toBe('Invoice');
});

test('a booking changes its bank only for another one, and a refusal stays on screen', async () => {
  const { show, state, booking, sent, give, overlay } = await start();
  const held = booking().paymentMethod?.bankInfo?.bankCode;
  const other = state().serverConfig.banks.find(({ bankCode }) => bankCode !== held);
  // Called without a label, it confirms the bank that was marked on opening.
  const choose = async (label?: string | null) => {
    await show({ name: 'selectPayMethodDetail' });
    if (label) await press(label);
    await press('Continue');
  };

  // An unchanged bank closes the popup without any request.
  await choose();
  expect(sent('payment-method')).toHaveLength(0);

  // The failure is served once, so the first attempt is refused and the same choice goes through
  // the second time. In between, the booking must still hold its old bank; otherwise the second
  // attempt would count as unchanged and send nothing.
  give({ path: 'payment-method', status: 500, body: { message: 'Not now' }, times: 1 });
  await choose(other?.bankName);
  expect(overlay().viewModalName).toBe('ERROR');
  expect(booking().paymentMethod?.bankInfo?.bankCode).toBe(held);

  await choose(other?.bankName);
  expect(overlay().viewModalName).toBe('');
  expect(booking().paymentMethod?.bankInfo).toEqual(other);
});

test('the chosen insurance changes places with the first, and counts at Confirm', async () => {
  const { show, run, state } = await start();
  await run(load.fetchGoodInsurances());
  const list = state().serverConfig.goodInsurances;
  const before = state().createBooking.goodsInsurance;
  await show({ name: 'selectGoodInsurance', childProps: { selectedInsurance: list[2] } });
  const rows = screen.getAllByRole('radio');
  // Each pair is a row on screen and the place in the list it should show: with list[2] selected,
  // row 0 shows list[2], row 1 stays, and row 2 shows list[0].
  for (const [row, position] of [2, 1, 0].entries()) {
    expect(rows[row]).toHaveTextContent(String(list[position]?.coverage), { exact: false });
  }

  await press(String(list[1]?.coverage));
  // The tap alone must leave the store as it was; the new id arrives with Confirm.
  expect(state().createBooking.goodsInsurance).toBe(before);
  await press('Confirm');
  expect(state().createBooking.goodsInsurance).toBe(list[1]?.id);
});

test('a pickup outside the area leads back to the picker, until one inside comes', async () => {
  const { send, slot } = await start();
  // The popup isn't opened by hand here: receiving a pickup marked as outside is enough to bring
  // it up.
  await send(onReceivePickup({ address: 'Far away', isInside: false }));
  expect(screen.getByText('Change Pickup Address')).toBeTruthy();
  await press('Choose Port to Door');
  // Choosing among ports reaches the picker as isShowPortAsDefault: true.
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'location_provider',
    params: { from: 'LCL', locationIndex: -1, lcl: { isShowPortAsDefault: true, flow: 'create' } },
  });
  // Going to the picker leaves the popup in its slot; the pickup inside the area, received next,
  // is what empties it.
  expect(slot()).toBe('outsideOfService');
  await send(onReceivePickup({ address: 'Near', isInside: true }));
  expect(slot()).toBe('');
});

test('commodities are found by their remarks too, the current one first', () => {
  const rice = { id: 1, aliasName: 'Rice (dry food)' };
  const tea = { id: 2, aliasName: 'Tea and coffee (packed dry food)' };
  const list = [rice, { id: 3, aliasName: null }, tea];
  // Both remarks contain "dry" whatever the case, and tea moves ahead as the current one. The
  // entry with a null alias counts as empty text and doesn't match.
  expect(findCommodities(list, 'DRY', tea)).toEqual([tea, rice]);
  // Tea is current but doesn't match "rice", so it isn't added to the results.
  expect(findCommodities(list, 'rice', tea)).toEqual([rice]);
  // The first result keeps the space that stood before the removed remark. The second alias is cut
  // at 25 characters, which takes its closing parenthesis away, so the rest of the remark stays.
  expect([rice, tea].map(placeholderOf)).toEqual(['Rice ', 'Tea and coffee (packed dr...']);
});

test('a double tap makes a favourite once, and the next visit undoes it', async () => {
  const { show, state } = await start();
  await show({ name: 'driverPreference' });
  // The second press follows with no wait and must be dropped, since a press on the favourite that
  // counts takes the preference back, as the last lines show.
  await press('Favorite Driver', 0);
  await press('Favorite Driver');
  expect(state().driver.preferenceType).toBe('favorite');
  // The popup is opened anew after a full second, so this press counts again and clears the
  // preference to null.
  await show({ name: 'driverPreference' });
  await press('Favorite Driver');
  expect(state().driver.preferenceType).toBeNull();
});
