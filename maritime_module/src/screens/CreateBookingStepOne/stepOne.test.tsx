/*
 * Runs the whole app against the sandbox and follows the first booking step from choosing
 * addresses to reaching step two. Each test opens the app through open, dispatches the addresses
 * as the address screens would report them, and then reads the screen, the store, the route or the
 * requests sent. Time is faked, so a test decides how long the app has waited, and the exact
 * delays are part of what is checked.
 */
import { navigationRef } from '@common/navigation/navigation';
import { onReceiveDestination, onReceivePickup } from '@common/state/actions';
import { App } from '@maritime/App';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import type { LaunchBooking } from '@maritime/core/navigation';
import { updateDataFromDuplicateMode } from '@maritime/state/createBooking/createBookingSlice';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { type Place, placeById } from '@sandbox/world/places';
import { seededShipment } from '@sandbox/world/shipments/stories';
import { act, fireEvent, screen } from '@testing-library/react-native';

// Step two is left empty: the tests ask only whether its route was reached.
jest.mock('../CreateBookingStepTwo/BookingStepTwo', () => ({ BookingStepTwo: () => null }));

// queueMicrotask stays real, so that work queued with it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
// Also takes back the spy that open puts on the host bridge, so that calls do not add up from one
// test to the next.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

type World = ReturnType<typeof openSandbox>;

/**
 * The world is prepared before the first render, so that requests sent on opening already meet the
 * changed conditions. A hundred milliseconds have passed when it returns, which tests of the
 * loading view have to reckon with.
 */
const open = async (booking?: LaunchBooking, prepare?: (world: World) => void) => {
  const world = openSandbox();
  prepare?.(world);
  const track = jest.spyOn(MaritimeHostBridge, 'trackMoengageEvent');
  await renderScreen(<App header={{ 'Accept-Language': 'en' }} booking={booking} />);
  await settled(100);

  /** Without `isInside` nobody has checked the door yet. */
  const choose = async (end: 'pickup' | 'destination', city: string, isInside?: boolean) => {
    const { name: address, latitude, longitude } = placeById(`ID-${city}-0-0`) as Place;
    const receive = end === 'pickup' ? onReceivePickup : onReceiveDestination;
    // The cast lets undefined through, which stands for a door not yet checked and differs from
    // false.
    const door = { address, latitude, longitude, isInside: isInside as boolean };
    await act(async () => void world.store.dispatch(receive(door)));
    await settled();
  };
  return {
    ...world,
    choose,
    form: () => world.store.getState().maritime.createBooking,
    overlay: () => world.store.getState().setting.fullScreenLayout.viewModalName,
    // Collects the facts sent with each event that has Next in its name, in the order of the
    // presses.
    nexts: () =>
      track.mock.calls.flatMap(([event, facts]) => (event.includes('Next') ? [facts] : [])),
  };
};

const next = () => screen.getByTestId('btn_next_shipment_1');
const press = async (testID: string) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled();
};
const shown = () => navigationRef.getCurrentRoute()?.name;
/**
 * Returns the ends that show an error, pickup first whatever the order in which they were marked.
 */
const marked = () =>
  ['pickup', 'destination'].filter((end) => screen.queryByTestId(`shipment_${end}_error`));

test('Next marks a missing end, and waits a second for the sailings of a whole route', async () => {
  const { choose, nexts } = await open();
  await choose('pickup', 'Jakarta', true);
  await press('btn_next_shipment_1');
  expect(marked()).toEqual(['destination']);

  await choose('destination', 'Makassar', true);
  // One millisecond short of the second: the first card is already chosen, yet Next is still
  // disabled. The last millisecond frees it.
  await settled(999);
  expect(screen.getByTestId('sailing_card_0')).toBeSelected();
  expect(next()).toBeDisabled();
  await settled(1);
  await press('btn_next_shipment_1');
  expect(shown()).toBe('BookingStep2');
  expect(nexts()).toEqual([{ 'Can Proceed': false }, { 'Can Proceed': true }]);
});

test('a route without sailings says so, is asked for once, and leads nowhere', async () => {
  const { choose, sandbox } = await open(undefined, (world) => {
    world.sandbox.world.sea.switches.sailings = 'none';
  });
  await choose('pickup', 'Jakarta', true);
  await choose('destination', 'Makassar', true);
  await settled(2000);
  expect(screen.getByText(/No upcoming schedule/)).toBeTruthy();
  expect(next()).toBeDisabled();
  // An empty answer has to count as an answer. If it were taken for sailings not yet asked for,
  // the app would send the request again and again.
  expect(sandbox.requests.filter(({ path }) => path.endsWith('/vessel'))).toHaveLength(1);
});

test('a withdrawn shipment whose ship has gone waits for the customer to choose another', async () => {
  const { choose, store } = await open();
  // The booked voyage matches none that the sandbox offers, so nothing is chosen for the customer,
  // and Next stays disabled even after the second has passed.
  const sailings = { schedules: [{ vesselId: 'KM21', voyageNumber: 'V1' }] };
  const booked = { sailings, ports: [] };
  await act(async () => void store.dispatch(updateDataFromDuplicateMode({ booked })));
  await choose('pickup', 'Jakarta', true);
  await choose('destination', 'Makassar', true);
  await settled(1000);
  expect(next()).toBeDisabled();
  await press('sailing_card_1');
  await press('btn_next_shipment_1');
  expect(shown()).toBe('BookingStep2');
});

test('sailings that could not be loaded are not said to be none: Next asks again', async () => {
  const { choose, overlay } = await open(undefined, ({ sandbox }) => {
    // Just the first request fails, so the one that Next sends gets its sailings. The first press
    // therefore loads and stays on this step, and the second moves on.
    sandbox.trouble.replies = [{ path: '/vessel', status: 500, times: 1 }];
  });
  await choose('pickup', 'Jakarta', true);
  await choose('destination', 'Makassar', true);
  await settled(2000);
  expect([overlay(), screen.queryByText(/No upcoming schedule/)]).toEqual(['ERROR', null]);
  await press('btn_next_shipment_1');
  await settled(1000);
  expect(screen.getByTestId('sailing_card_0')).toBeSelected();
  await press('btn_next_shipment_1');
  expect(shown()).toBe('BookingStep2');
});

test.each([
  ['Jakarta', 'BookingStep2', []],
  ['Bandung', 'BookingStep1', ['pickup']],
])('the host checks an unchecked pickup in %s', async (city, route, wrong) => {
  // Neither end carries a verdict, so the press on Next has to fetch it. Jakarta passes; Bandung
  // is refused, which marks the pickup and keeps the customer on this step.
  const { choose } = await open();
  await choose('pickup', city);
  await choose('destination', 'Makassar');
  await press('btn_next_shipment_1');
  expect([shown(), marked()]).toEqual([route, wrong]);
});

test("the host's late verdict does not count for an address chosen since", async () => {
  const { choose, form, host } = await open();
  await choose('pickup', 'Jakarta');
  await choose('destination', 'Makassar');
  // The host now answers after 500 milliseconds, which leaves time to change the address while
  // Next is waiting. The verdict on Jakarta then arrives with Bandung in the form: it must neither
  // open step two nor be written to the new address, and Next has to be free again.
  host.state.late = 500;
  await press('btn_next_shipment_1');
  expect(next()).toBeDisabled();
  await choose('pickup', 'Bandung');
  await settled(500);
  expect([shown(), form().pickUpAddress?.checkedOSA]).toEqual(['BookingStep1', false]);
  expect(next()).toBeEnabled();
});

test("the customer's fling chooses sailings; the carousel's own move does not", async () => {
  const { choose, form } = await open();
  await choose('pickup', 'Jakarta', true);
  await choose('destination', 'Makassar', true);
  const tell = async (...events: string[]) => {
    for (const event of events) {
      // The row rests at 20 points, less than one card, which rounds up to position 1.
      const nativeEvent = { contentOffset: { x: 20 } };
      await fireEvent(screen.getByTestId('sailing_cards'), event, { nativeEvent });
    }
  };
  await tell('scrollBeginDrag', 'momentumScrollBegin', 'momentumScrollEnd');
  expect(form().activeSchedules).toEqual([1, 2]);
  await press('sailing_day_3');
  // The same rest without a drag before it. Had it counted as the customer's, the choice would
  // have gone back to 1 and 2; it stays at 3 and 4, where the tap on the date put it.
  await tell('momentumScrollBegin', 'momentumScrollEnd');
  expect(form().activeSchedules).toEqual([3, 4]);
});

test.each([
  ['assigned', 'edit', 'edit'],
  ['portBooked', 'edit', 'edit'],
  ['delivered', 'duplicate', 'duplicate'],
] as const)('%s, opened to %s, is filled behind the loading view', async (story, flow, became) => {
  const { form, overlay } = await open({ booking_id: seededShipment(story), flow });
  // The load is still running after the time that open lets pass. A second later the view is gone
  // and the form has its flow and two sailings.
  expect(overlay()).toBe('LOADING');
  await settled(1000);
  expect([overlay(), form().flow, form().activeSchedules.length]).toEqual(['', became, 2]);
  expect(next()).toBeEnabled();
});

test('a booking that an edit would withdraw is shown first, and stays unless that is agreed to', async () => {
  const { form, overlay, sandbox } = await open({
    booking_id: seededShipment('locating'),
    flow: 'edit',
  });
  await settled(1000);
  const withdrawals = () => sandbox.requests.filter(({ path }) => path.endsWith('cancel-to-edit'));
  // Nothing has been withdrawn yet: the receipt is on screen, and the request waits for the
  // customer to accept.
  expect([shown(), overlay(), withdrawals()]).toEqual(['Full_receipt', '', []]);
  await press('btn_popup_accept');
  await settled(1000);
  // Once the old booking is withdrawn there is nothing left to edit, so the form goes on as a
  // duplicate, with its sailings filled in.
  expect([shown(), form().flow, form().activeSchedules.length]).toEqual([
    'BookingStep1',
    'duplicate',
    2,
  ]);
  expect(withdrawals()).toHaveLength(1);
});

test('cargo at sea leaves the form of an edit empty; a failed load leaves its error', async () => {
  const late = await open({ booking_id: seededShipment('atSea'), flow: 'edit' });
  expect([late.overlay(), late.form().destinationAddress]).toEqual(['', null]);
  // The first app has to go before the second opens, or both would be on screen for the queries.
  await screen.unmount();
  const unknown = await open({ booking_id: 'none', flow: 'duplicate' });
  await settled(1000);
  expect(unknown.overlay()).toBe('ERROR');
  // Leaving after the failed load puts the flow back to create, so the next booking does not begin
  // as a duplicate.
  await press('backBtn');
  expect(unknown.form().flow).toBe('create');
});
