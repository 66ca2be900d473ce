// The detail's band and the live map's header and footer, side by side, as a shipment travels.
import { navigationRef } from '@common/navigation/navigation';
import * as clipboard from '@common/platform/clipboard';
import { Toast } from '@common/ui/Toast';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import * as phoneLinks from '@maritime/core/phoneLinks';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { setDriverLocation } from '@maritime/state/driver/driverSlice';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import { type ShipmentStep, stepShipment } from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { HeaderStatusInfo } from '../BookingDetail/status/HeaderStatusInfo';
import { Footer } from './footer/Footer';
import { Header } from './header/Header';

// Time stands still until a test moves it, so delays can be checked to the millisecond;
// `queueMicrotask` stays real.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const { Navigator, Screen } = createNativeStackNavigator();
/**
 * Shared by the whole file and counted in one test, so another test that presses the back button
 * would need to clear it.
 */
const onBack = jest.fn();
/**
 * An empty Payment screen gives the navigation a place to arrive at, without the requests of the
 * real one.
 */
const Nothing = () => null;
/**
 * Band and footer use the same test ids, such as `callIcon`, so the band gets a wrapper with an id
 * of its own for scoped queries.
 */
const SideBySide = () => (
  <>
    <View testID="band">
      <HeaderStatusInfo />
    </View>
    <Header onBackPress={onBack} />
    <Footer />
  </>
);

/**
 * Opens a named shipment in the sandbox, mounts the three parts and lets the first loads finish.
 * The returned helpers act on that one shipment.
 */
const start = async (name: ShipmentName) => {
  const world = await openShipment(name);
  await renderScreen(
    <Navigator screenOptions={{ headerShown: false }}>
      <Screen name="LiveTracking" component={SideBySide} />
      <Screen name="Payment" component={Nothing} />
    </Navigator>,
  );
  await settled();
  // `void` drops the promise of the dispatched action, so `act` doesn't wait for a reply;
  // `settled` then lets it arrive and be drawn.
  const send = async (action: unknown) => {
    await act(async () => void world.store.dispatch(action as never));
    await settled();
  };
  // Several steps are followed by a single reload, so the screen sees the last state and none of
  // those between.
  const step = async (...names: ShipmentStep[]) => {
    for (const one of names) stepShipment(world.sandbox, world.id, one);
    await send(getBookingDetail());
  };
  /** Loads the shipment once more, with these fields in place of its own. */
  const answer = async (fields: object) => {
    // The spread is shallow: a field such as `providerRelation` replaces the whole nested object,
    // and whatever the test leaves out of it is gone.
    const data = { ...detailOf(world.sandbox.world.shipments.get(world.id)!), ...fields };
    world.give({ path: '/detail', status: 200, body: { data } });
    await send(getBookingDetail());
  };
  return { ...world, send, step, answer };
};

/**
 * Looked up anew at each call, so a query never works on an area from before a reload. `footer`
 * also throws if the footer is missing, which makes its presence part of each check that uses it.
 */
const band = () => within(screen.getByTestId('band'));
const footer = () => within(screen.getByTestId('shipment_footer'));
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

/**
 * Turns the test ids found into a short word: `block_driver` and `callIcon` give `driver+call`,
 * `locating_driver` gives `locating`, and an area without a match gives an empty string.
 */
const blockIn = (area: ReturnType<typeof within>) =>
  area
    .queryAllByTestId(/^(block_|locating_driver|callIcon)/)
    .map(({ props }) => props.testID.replace(/^block_|_driver$|Icon$/, ''))
    .join('+');

/**
 * One line of a table: band, footer and the first text of the stage row, or an empty string where
 * there is no such row.
 */
const shown = () => {
  const row = screen.queryByTestId('current_stage');
  const stage = row ? within(row).getAllByText(/./)[0]?.props.children : '';
  return [blockIn(band()), blockIn(footer()), stage];
};

/**
 * `opened` is no step of the shipment; it stands for the state before the first one.
 */
type Row = [step: ShipmentStep | 'opened', band: string, footer: string, stage: string];

const CALL = 'driver+call';
/**
 * Both timelines end alike, so these rows close either voyage.
 */
const INLAND: Row[] = [
  ['driveInland', 'ground', 'ground', 'Inland Delivery'],
  ['deliver', 'ground', 'ground', 'Inland Delivery'],
];
const NEWER_VOYAGE: Row[] = [
  ['depart', 'vessel', 'vessel', 'On Ship'],
  ['berth', 'vessel', 'vessel', 'At Destination Port'],
  ['strip', 'vessel', 'vessel', 'Stripping'],
  ...INLAND,
];
const OLDER_VOYAGE: Row[] = [
  ['depart', 'vessel', 'vessel', 'At Sea'],
  ['berth', 'vessel', 'vessel', 'Destination Port'],
  ...INLAND,
];

// From door to door, `acceptGoods` is the step at which the two areas part: the band already shows
// the vessel while the footer keeps the driver until `depart`. From port to door both change
// together at `arriveAtDepot`.
test.each<[string, ShipmentName, Row[]]>([
  [
    'door to door, newer timeline',
    'locating',
    [
      ['opened', 'locating', '', ''],
      ['accept', CALL, CALL, 'Booked'],
      ['setOut', CALL, CALL, 'Booked'],
      ['arriveAtPickup', CALL, CALL, 'Pickup'],
      ['pickUp', CALL, CALL, 'Pickup'],
      ['arriveAtDepot', CALL, CALL, 'At Loading Port'],
      ['unload', 'driver', 'driver', 'At Loading Port'],
      ['acceptGoods', 'vessel', CALL, 'Goods Submission'],
      ...NEWER_VOYAGE,
    ],
  ],
  [
    'door to door, older timeline',
    'oldTimeline',
    [
      ['opened', 'locating', '', 'Booked'],
      ['accept', CALL, CALL, 'Booked'],
      ['setOut', CALL, CALL, 'Vehicle Dispatched'],
      ['arriveAtPickup', CALL, CALL, 'Pickup'],
      ['pickUp', CALL, CALL, 'Loading Port'],
      ['arriveAtDepot', CALL, CALL, 'Loading Port'],
      ['unload', 'driver', 'driver', 'Goods Acceptance'],
      ['acceptGoods', 'vessel', 'driver', 'Goods Acceptance'],
      ...OLDER_VOYAGE,
    ],
  ],
  [
    'port to door, newer timeline',
    'portBooked',
    [
      ['opened', 'depot', 'depot', 'Booked'],
      ['arriveAtDepot', 'vessel', 'vessel', 'At Loading Port'],
      ['unload', 'vessel', 'vessel', 'At Loading Port'],
      ['acceptGoods', 'vessel', 'vessel', 'Goods Submission'],
      ...NEWER_VOYAGE,
    ],
  ],
  [
    'port to door, older timeline',
    'portOldTimeline',
    [
      ['opened', 'depot', 'depot', 'Booked'],
      ['arriveAtDepot', 'vessel', 'vessel', 'Loading Port'],
      ['unload', 'vessel', 'vessel', 'Goods Acceptance'],
      ['acceptGoods', 'vessel', 'vessel', 'Goods Acceptance'],
      ...OLDER_VOYAGE,
    ],
  ],
])('%s: band, footer and stage row at every step', async (_, name, rows) => {
  const { step } = await start(name);
  // Collected over the whole journey and compared once at the end, so a failure shows the full
  // table and not just the first wrong row.
  const seen: unknown[] = [];
  for (const [one] of rows) {
    if (one !== 'opened') await step(one);
    seen.push([one, ...shown()]);
    // Catches values that leaked into a text and placeholders that were never filled.
    expect(screen.queryByText(/undefined|null|NaN|\{\{/)).toBeNull();
    // Each comparison checks both ways: the note is there at its own step and absent at the
    // others. The port journeys have no `accept` row, so there the second note may not appear at
    // all.
    expect(Boolean(screen.queryByText(/^Tracking is not/))).toBe(one === 'driveInland');
    expect(Boolean(screen.queryByText(/^Live tracking available/))).toBe(one === 'accept');
    expect(Boolean(screen.queryByText('Progress'))).toBe(one === 'deliver');
  }
  expect(seen).toEqual(rows);
});

test('a cancelled shipment keeps its way back and its driver, but offers nothing more', async () => {
  const { step, answer } = await start('assigned');
  // The timeline is opened before the cancelling, so its absence afterwards shows that it was
  // closed.
  await press('current_stage');
  await step('cancel');
  expect(shown()).toEqual(['driver', CALL, '']);
  expect(screen.queryByTestId('btn_live_progress')).toBeNull();
  expect(screen.queryByTestId('stage_timeline')).toBeNull();
  await press('backBtn');
  expect(onBack).toHaveBeenCalledTimes(1);

  // The ship's id is all this relation holds, and it is enough for the band to name the vessel.
  await answer({ providerRelation: { vesselId: 'SRI' } });
  expect(band().getByText('Ship ID: SRI')).toBeTruthy();
});

test('the depot of a cancelled shipment is still called by its number', async () => {
  // The stub keeps the test from dialling and records the numbers.
  const call = jest.spyOn(phoneLinks, 'openCall').mockImplementation(() => undefined);
  const { step, booking, answer } = await start('portBooked');
  const phone = booking().pickupAddress?.depot?.picPhoneNumber ?? '';
  await fireEvent.press(footer().getByTestId('btn_call_depot'));
  await step('cancel');
  // The button is gone from the whole screen, so the call now starts from the number itself in the
  // band.
  expect(screen.queryByTestId('btn_call_depot')).toBeNull();
  await fireEvent.press(band().getByText(phone));
  // Two entries: one from the footer's button before the cancelling, one from the band after it.
  expect(call.mock.calls).toEqual([[phone], [phone]]);

  await answer({ pickupAddress: { depot: null }, headerStatusId: 1 });
  // The pattern matches a text of at least one character, so the band has to be without words.
  expect(band().queryByText(/./)).toBeNull();
});

test('the band says why it waits, and a fleet cannot be marked', async () => {
  const { step, answer } = await start('fleetAssigned');
  expect([blockIn(band()), screen.queryByText('Favorite or ban')]).toEqual([CALL, null]);
  await step('driverCancel');
  expect(band().getByText('Hold on a moment...')).toBeTruthy();
  await answer({ statusId: 10, headerStatusId: 12 });
  expect(band().getByText('Submitting Edits...')).toBeTruthy();
});

test('the chat opens once for a double tap, and its badge follows while the truck moves', async () => {
  const chat = jest.spyOn(MaritimeHostBridge, 'openDriverChat');
  const { host, send } = await start('goingToPickup');
  await fireEvent.press(band().getByTestId('chatIcon'));
  // Even 900 ms after the first tap the second one must not open another chat.
  await settled(900);
  await fireEvent.press(band().getByTestId('chatIcon'));
  expect(chat).toHaveBeenCalledTimes(1);

  expect(screen.queryByTestId('txt_unread_chat')).toBeNull();
  host.change({ unread: { driver: 4, support: 0 } });
  // The unread count changes at the host, outside the store; after this new position the footer
  // must show it.
  await send(setDriverLocation({ latitude: -6, longitude: 106, online: true, bearing: 0 }));
  expect(footer().getByTestId('txt_unread_chat')).toHaveTextContent('4');
});

test('the footer names as much of the truck as is known, and offers chat only where it is on', async () => {
  const { answer } = await start('assigned');
  // Returns the driver block's texts from top to bottom, for a truck of which parts may be
  // unknown.
  const lines = async (vehicle: object | null, vehicleType: object | null) => {
    await answer({ ftlRelation: { driver: { id: 1, name: 'Budi' }, vehicle, vehicleType } });
    const block = within(footer().getByTestId('block_driver'));
    return block.getAllByText(/./).map(({ props }) => props.children);
  };
  expect(await lines({ licencePlate: 'B 1', truckMake: 'Kencana' }, { name: 'Box' })).toEqual([
    'Box - B 1',
    'Kencana - ',
    'Budi',
  ]);
  // With neither vehicle nor type the first two lines vanish altogether, and the name remains.
  expect(await lines(null, null)).toEqual(['Budi']);
  expect([blockIn(footer()), screen.queryByTestId('chatIcon')]).toEqual([CALL, null]);
});

test('the footer copies the booking number', async () => {
  // Resolving to true stands for a successful copy, after which the toast is expected.
  const copy = jest.spyOn(clipboard, 'copyText').mockResolvedValue(true);
  const toast = jest.spyOn(Toast, 'show').mockImplementation(() => undefined);
  const { booking } = await start('atSea');
  await press('copyIcon');
  expect(copy.mock.calls).toEqual([[booking().providerRelation?.bookingNumber]]);
  expect(toast.mock.calls).toEqual([['Copied']]);
});

test('on the older timeline the final price closes the timeline and leads to the payment', async () => {
  const { step } = await start('portOldTimeline');
  await step('arriveAtDepot', 'unload', 'acceptGoods');
  await press('current_stage');
  await press('stage_5');
  // The move to the payment comes 200 ms after the press: at 199 the live map is still the current
  // route, and one more millisecond brings the change.
  await settled(199);
  expect(navigationRef.getCurrentRoute()?.name).toBe('LiveTracking');
  await settled(1);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Payment');
});
