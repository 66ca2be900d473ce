/*
 * Runs the app against a sandbox and checks what the live map draws, where its camera looks and
 * how often routes are asked for. `prepare` sets up a world with helpers bound to one shipment,
 * and `start` also opens the map. Shipment steps and driver positions are written on the sandbox's
 * side, so the screen has to learn of them by itself. Timers are faked, and the tests move time on
 * with `settled`.
 */
import { navigationRef } from '@common/navigation/navigation';
import { Colors } from '@common/ui/colors';
import { metresBetween } from '@common/utils/distance';
import { App } from '@maritime/App';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { StackActions } from '@react-navigation/native';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { write } from '@sandbox/world/booking/events';
import { type ShipmentStep, stepShipment } from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import { type ShipmentName, seededShipment } from '@sandbox/world/shipments/stories';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { MapMarker } from 'react-native-maps';

/**
 * The name must begin with `mock`: Jest lifts the mock above the imports and lets its factory use
 * only such outer variables.
 */
let mockIsIOS = false;
jest.mock('@common/platform/os', () => ({
  // A getter is read at each use, so a test can change the platform after the modules have loaded.
  get isIOS() {
    return mockIsIOS;
  },
}));

beforeEach(() => {
  mockIsIOS = false;
  // Microtasks stay real, so that work queued with them runs without the clock being moved.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * `Entry` hands its setter out, so that a test can start the app with launch props and take it
 * down with `undefined` while the test's root stays mounted.
 */
let setLaunch: (launch?: object) => void;
const Entry = () => {
  const [launch, set] = useState<object>();
  setLaunch = set;
  return launch && <App {...launch} route={{}} />;
};

const prepare = async (name: ShipmentName) => {
  const world = openSandbox({ market: 'ID' });
  const { sandbox, store } = world;
  const id = seededShipment(name);
  // A function, since the record changes with every step; a value read once would go stale.
  const record = () => detailOf(sandbox.world.shipments.get(id)!);
  await renderScreen(<Entry />);
  return {
    ...world,
    record,
    open: async (stack = 'LiveTracking') => {
      const navigationConfig = { stack, navigationFromModule: 'portal_module' };
      await act(async () => setLaunch({ navigationConfig, booking: { booking_id: id } }));
      await settled(100);
      await settled(300);
    },
    /** The screen learns of it as the customer's would: by the shipment's event. */
    step: async (...names: ShipmentStep[]) => {
      // All the steps are written before the wait, so several names in one call reach the screen
      // as a quick run.
      for (const one of names) stepShipment(sandbox, id, one);
      await settled();
      await settled(3000);
    },
    // The path is looked up at each call, because the driver belongs to the shipment's present
    // state.
    report: async (position: object) => {
      write(sandbox, `drivers/${record().ftlRelation?.driver?.id}`, position);
      await settled();
    },
    loadWith: async (fields: object) => {
      // The fields replace whole top-level keys of the sandbox's own record, so what an earlier
      // call changed does not carry over to the next.
      const body = { data: { ...record(), ...fields } };
      sandbox.trouble.replies = [{ path: '/detail', status: 200, body }];
      // `void` keeps `act` from waiting for the request itself; the wait below lets it finish.
      await act(async () => void store.dispatch(getBookingDetail()));
      await settled();
    },
    routeAnswers: (status: number, route?: object) => {
      // Replaces the whole list of prepared replies, so an answer set earlier no longer applies.
      sandbox.trouble.replies = [{ path: '/api/v1/routes', status, body: { route } }];
    },
    routesAsked: () => sandbox.requests.filter(({ path }) => path.includes('/v1/routes')).length,
  };
};

const start = async (name: ShipmentName) => {
  const world = await prepare(name);
  await world.open();
  return world;
};

const map = () => screen.getByTestId('shipment_live_map');
const drawn = (type: string) => map().queryAll((node) => node.type === type);
/**
 * The bubbles `truck_time` and `truck_no_signal` do not match, so they never show up in a scene.
 */
const MARKS = /^(pin_|port_(from|to)|goods_|(truck|vessel|inland)_marker)/;
/** The markers, then the lines by their colours. */
const scene = () =>
  [
    ...within(map())
      .queryAllByTestId(MARKS)
      .map(({ props }) => props.testID),
    ...drawn('MapPolyline').map(({ props }) =>
      props.strokeColor === Colors.emeraldGreen ? 'green' : 'grey',
    ),
  ].join(' ');
/**
 * Only the width of the region changes. `isGesture` tells the map whether a finger moved it or the
 * app did.
 */
const move = (event: string, longitudeDelta: number, isGesture = true) =>
  act(async () => map().props[event]({ ...map().props.region, longitudeDelta }, { isGesture }));
const routeName = () => navigationRef.getCurrentRoute()?.name;

/**
 * The goods stand before `port_from` here and before `port_to` in `ARRIVED`, while a second line
 * has turned green.
 */
const AT_PORT = 'pin_from goods_at_port port_from port_to pin_to green grey grey';
const ARRIVED = 'pin_from port_from goods_at_port port_to pin_to green green grey';

// The stages add up: each row goes on from the state the row before has left, and the empty first
// one checks the shipment as seeded. While a truck drives, only it, its target and one grey line
// are drawn, and the line goes when it arrives.
test.each<[ShipmentName, [ShipmentStep[], string][]]>([
  [
    'assigned',
    [
      [[], 'pin_from port_from port_to pin_to grey grey grey'],
      [['setOut'], 'truck_marker pin_from grey'],
      [['arriveAtPickup'], 'truck_marker pin_from'],
      [['pickUp'], 'truck_marker port_from grey'],
      [['arriveAtDepot'], 'truck_marker port_from'],
      [['unload'], AT_PORT],
      [['acceptGoods'], AT_PORT],
      [
        ['depart'],
        'pin_from port_from port_to pin_to vessel_marker goods_on_vessel green grey grey',
      ],
      [['berth'], ARRIVED],
      [['strip'], ARRIVED],
      [['driveInland'], 'port_to inland_marker pin_to grey'],
      [['deliver'], 'pin_from port_from port_to pin_to green green green'],
    ],
  ],
  [
    'portOldTimeline',
    [
      [[], 'pin_from port_to pin_to grey grey'],
      [['arriveAtDepot'], 'truck_marker port_from'],
      [['unload'], 'pin_from goods_at_port port_to pin_to grey grey'],
      [['acceptGoods', 'depart', 'berth'], 'pin_from goods_at_port port_to pin_to green grey'],
    ],
  ],
])('the map of "%s" follows the stages; nothing runs on after leaving', async (name, stages) => {
  const { open, step, sandbox } = await prepare(name);
  // The realtime client keeps timers of its own for as long as the app runs.
  await open('Full_receipt');
  // Takes the app down, lets ten minutes pass so that one-off timers can run out, and counts what
  // is left.
  const leave = async () => {
    await act(async () => setLaunch(undefined));
    await settled(600_000);
    return jest.getTimerCount();
  };
  // The count after a visit that never opened the map. The visit with the map has to come back to
  // the same number.
  const resting = await leave();

  await open('Full_receipt');
  await fireEvent.press(screen.getByTestId('btn_live_progress'));
  await settled(300);
  for (const [steps, expected] of stages) {
    await step(...steps);
    // The steps are put on both sides only so that a failure names the stage.
    expect([steps, scene()]).toEqual([steps, expected]);
  }

  // The map holds a single realtime subscription even after all the stages, so none has piled up
  // on the way.
  expect(sandbox.database.listened()).toHaveLength(1);
  expect(await leave()).toBe(resting);
  expect(sandbox.database.listened()).toEqual([]);
});

test('the driver is followed, and the time is asked for at the pace of the last answer', async () => {
  const { open, report, step, routeAnswers, routesAsked, sandbox } = await prepare('goingToPickup');
  const at = (latitude: number, online?: boolean) => report({ l: [latitude, 106.8], online });
  // Counts only the requests made during the wait, whatever came before.
  const askedWithin = async (milliseconds: number) => {
    const before = routesAsked();
    await settled(milliseconds);
    return routesAsked() - before;
  };
  await at(-6.3);
  await open();
  // This position came without `online`: the truck is drawn, but no route is asked for.
  expect([scene(), routesAsked()]).toEqual(['truck_marker pin_from grey', 0]);

  routeAnswers(500);
  await at(-6.29, true);
  // A failed request shows no time. The next report from an online driver brings a second one.
  expect([screen.queryByTestId('truck_time'), routesAsked()]).toEqual([null, 1]);
  routeAnswers(200, { travel_time: 45 });
  await at(-6.28, true);
  // 45 seconds are shown as one minute.
  expect(screen.getByTestId('truck_time')).toHaveTextContent('1mnt');

  const { region } = map().props;
  await at(-6.27, true);
  expect(map().props.region.latitudeDelta).toBeLessThan(region.latitudeDelta);
  // A missing coordinate, a text and no position at all: the truck stays at the last good place.
  // The count of 2 also shows that new positions alone bring no request once an answer is in.
  for (const l of [[-6.1], ['north', 106.8], null]) await report({ l, online: true });
  expect([drawn('MapMarker')[0]?.props.coordinate.latitude, routesAsked()]).toEqual([-6.27, 2]);

  routeAnswers(200, { travel_time: 25 });
  // With 45 seconds left the next request comes after two minutes, not a second sooner.
  expect([await askedWithin(119_000), await askedWithin(1000)]).toEqual([0, 1]);
  await settled(20_000);
  await at(-6.26);
  expect(screen.getByTestId('truck_no_signal')).toBeTruthy();
  // With 25 seconds left the pace is 30 seconds, 20 of which have passed above. Losing the signal
  // does not stop the timer.
  expect(await askedWithin(10_000)).toBe(1);

  await at(-6.25, true);
  routeAnswers(200, { distance: 100 });
  await settled(30_000);
  // An answer without a travel time takes the bubble away, and the next request follows within 15
  // seconds.
  expect([screen.queryByTestId('truck_time'), await askedWithin(15_000)]).toEqual([null, 1]);

  // The next leg has a timer of its own, which ends with the screen.
  routeAnswers(200, { travel_time: 5 });
  await step('arriveAtPickup', 'pickUp');
  expect(await askedWithin(15_000)).toBe(1);
  await act(async () => setLaunch(undefined));
  expect([await askedWithin(600_000), sandbox.database.listened()]).toEqual([0, []]);
});

test("Android's picture of the truck is taken anew when its bubble changes", async () => {
  const { step } = await start('goingToPickup');
  await settled(200);
  // Spied on only after the marker has settled, so that its first drawing does not count.
  const redraw = jest.spyOn(MapMarker.prototype, 'redraw');
  await step('goOffline');
  expect(redraw).toHaveBeenCalled();
});

test('a shipment that has lost its driver leaves the map', async () => {
  // The map is opened from the receipt, so that there is a screen to go back to.
  const { open, step } = await prepare('assigned');
  await open('Full_receipt');
  await fireEvent.press(screen.getByTestId('btn_live_progress'));
  await settled(300);
  expect(routeName()).toBe('LiveTracking');
  await step('driverCancel');
  expect(routeName()).toBe('Full_receipt');
});

test('under another screen the timeline closes, and a lost driver does not close that screen', async () => {
  const { step } = await start('assigned');
  await fireEvent.press(screen.getByTestId('current_stage'));
  // Hidden elements are included because the pushed screen covers the map; without them a timeline
  // left open would look closed.
  const timeline = () => screen.queryByTestId('stage_timeline', { includeHiddenElements: true });
  expect(timeline()).not.toBeNull();
  await act(async () => navigationRef.dispatch(StackActions.push('Full_receipt')));
  await settled(1000);
  expect([routeName(), timeline()]).toEqual(['Full_receipt', null]);
  await step('driverCancel');
  expect(routeName()).toBe('Full_receipt');
});

test('a cancelled shipment empties the map, and the camera stays', async () => {
  const { step } = await start('assigned');
  const { region } = map().props;
  await step('cancel');
  expect([scene(), map().props.region]).toEqual(['', region]);
});

test('what has no place is not drawn, and the camera gets no region without a centre', async () => {
  const { record, loadWith } = await start('assigned');
  const { pickupAddress, destinationAddresses } = record();
  const { region } = map().props;
  // Without a latitude there is no centre to work out, so the camera keeps the region it had.
  await loadWith({ headerStatusId: 3, pickupAddress: { location: { latitude: null } } });
  expect([scene(), map().props.region]).toEqual(['', region]);
  await loadWith({ headerStatusId: 9, destinationAddresses: null });
  expect(scene()).toBe('');
  // A pickup at the very place of its port gets no separate mark for that port.
  await loadWith({ pickupAddress: { ...pickupAddress, location: pickupAddress.port.location } });
  expect(scene()).toBe('pin_from port_to grey grey');
  await loadWith({ destinationAddresses: [{ ...destinationAddresses[0], port: null }] });
  expect(scene()).toBe('pin_from port_from grey');
});

test('the zoom is reported once, when the span has crossed a whole degree', async () => {
  const { host } = await start('goingToPickup');
  // Gives undefined, not 0, as long as nothing has been reported.
  const reports = () => JSON.stringify(host.callsOf('trackEvent')).match(/Zoom Map/g)?.length;
  await move('onRegionChangeComplete', 0.9);
  expect(reports()).toBeUndefined();
  await move('onRegionChangeComplete', 1.2);
  // The span is already past one degree, so widening it further must not report again.
  await move('onRegionChangeComplete', 3);
  expect(reports()).toBe(1);
});

test('on iOS dashes keep their length on the screen as the map zooms', async () => {
  mockIsIOS = true;
  const { record } = await start('atSea');
  const lines = () => drawn('MapPolyline').map(({ props }) => props);
  // The test's map has all places on one point.
  expect(lines().map(({ strokeWidth }) => strokeWidth)).toEqual([0, 2, 2]);

  // Stands for the zoom: the more points a degree takes, the closer the map is.
  let pointsADegree = 20;
  let fiber = map().unstable_fiber;
  // Climbs React's internal tree from the drawn map to the component instance that has
  // `pointForCoordinate`, so that its answer can be replaced.
  while (fiber && !fiber.stateNode?.pointForCoordinate) fiber = fiber.return;
  fiber!.stateNode.pointForCoordinate = async ({ longitude }: { longitude: number }) => ({
    x: longitude * pointsADegree,
    y: 0,
  });
  const { pickupAddress, destinationAddresses } = record();
  const [from, to] = [pickupAddress.port.location, destinationAddresses[0]!.port.location];
  // Turns the dash from metres into points: its share of the distance between the ports, times
  // their difference in longitude, times the points for a degree.
  const dashInPoints = () =>
    (lines()[1]?.lineDashPattern[0] / metresBetween(from, to)) *
    (to.longitude - from.longitude) *
    pointsADegree;

  await move('onRegionChangeComplete', 19, false);
  // At 20 points a degree a dash of 10 points spans half a degree. The first line, of width 0
  // while all places fell on one point, now gets its width.
  expect([dashInPoints(), lines()[0]?.strokeWidth]).toEqual([expect.closeTo(10), 3]);
  pointsADegree = 40;
  // Twice the zoom doubles the old dash to 20 points. It is measured anew only 300 ms after the
  // movement, which the waits of 299 and 1 pin down.
  await move('onRegionChange', 9);
  await settled(299);
  expect(dashInPoints()).toBeCloseTo(20);
  await settled(1);
  expect(dashInPoints()).toBeCloseTo(10);
});
