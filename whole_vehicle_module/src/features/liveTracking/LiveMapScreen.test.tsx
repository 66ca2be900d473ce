/*
 * Runs the whole tracking app against a sandbox backend and follows a booking through its life:
 * ETA, driver position, map framing, recipient's view, and the screens it leads to. Nearly every
 * test starts with follow(), which opens a seeded story and returns the means to move it on:
 * take() performs a lifecycle step, report() places a driver message in the database. Time is
 * faked, so a test lets minutes pass with settled() and then counts requests or reads the map
 * state. Canned replies are matched in order, hence the tests that unshift theirs to get ahead of
 * the defaults.
 */
import { setServerConfig } from '@app/state/settingSlice';
import { navigationRef } from '@common/navigation/navigation';
import type { ServerConfig } from '@common/state/types';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import type { Booking } from '@sandbox/world/booking/types';
import { type StepName, type StepOptions, step } from '@sandbox/world/lifecycle';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { BookingTracking } from '@vehicle/TrackingApp';
import PlatformMap from 'react-native-maps';
import { setViewSize } from './mapSlice';
import { calculateTrailingTextAction } from './mapWatcher';

const MINUTE = 60_000;
/**
 * The question mark keeps ETA requests apart from those to /routes/direction, whose path begins
 * the same way.
 */
const ETA = '/routes?';
const DEPARTURE = 'depart_info';
const ROAD = '/routes/direction';

type Start = {
  /** Seconds that the roads' service names, whatever the way. */
  eta?: number;
  /**
   * They go ahead of the default replies, so one for the same path wins.
   */
  replies?: GivenReply[];
  config?: ServerConfig;
  /**
   * Written into the sandbox's booking before the screen opens, so the first load already has
   * them.
   */
  fields?: Partial<Booking>;
};

const follow = async (
  story: StoryName,
  { eta = 2700, replies = [], config, fields }: Start = {},
) => {
  const { sandbox, store, host, sent } = openSandbox();
  const id = seededId(story);
  // This is the sandbox's own record, not a copy. A test may change it later, and the app learns
  // of it with the next step that makes it load the booking.
  const record = Object.assign(sandbox.world.bookings.get(id) as Booking, fields);
  if (config) store.dispatch(setServerConfig(config));
  sandbox.trouble.replies.push(
    ...replies,
    { path: 'traffic_buffers', status: 200, body: {} },
    { path: ETA, status: 200, body: { route: { travel_time: eta } } },
  );
  // The shared story is the one opened as a recipient; in the others the customer looks at their
  // own booking.
  const booking = { bookingId: id, isInbound: story === 'shared' };
  const view = await renderScreen(<BookingTracking route={{ params: { booking } }} />);
  await settled(200);

  return {
    sandbox,
    store,
    host,
    record,
    view,
    map: () => store.getState().vehicle.map,
    sent,
    // The step happens on the backend's side; the short wait lets the news reach the app and the
    // screen.
    take: async (name: StepName, options?: StepOptions) => {
      step(sandbox, id, name, options);
      await settled(10);
    },
    // The default id is read at each call, so after a takeover a plain report() speaks for the new
    // driver. Both roots are written, so it does not matter which one the app listens to.
    report: async (value: object, driverId = record.driver?.id) => {
      for (const root of ['staging', 'production']) {
        sandbox.database.set(`${root}/drivers/${driverId}`, value);
      }
      await settled(10);
    },
  };
};

const bubble = () => screen.getByTestId('eta_bubble');
const route = () => navigationRef.getCurrentRoute()?.name;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the ETA', () => {
  test('includes the traffic, goes to the tally, and is asked for again by its rung', async () => {
    const replies = [{ path: 'traffic_buffers', status: 200, body: { result: 20 } }];
    // 2250 seconds plus 20 percent of traffic make 2700, which is 45 minutes. The bubble and the
    // tally request must both carry that lengthened value.
    const { sent, view } = await follow('inProgress', { eta: 2250, replies });
    expect(bubble()).toHaveTextContent('45MIN');
    expect(sent('/calculate')[0]?.path).toContain('author_type=customer&duration=2700&distance=0');

    // With 45 minutes to go the next request is due after five: none may come within them, and
    // exactly one in the second that follows.
    const atStart = sent(ETA).length;
    await settled(5 * MINUTE);
    expect(sent(ETA)).toHaveLength(atStart);
    await settled(1000);
    expect(sent(ETA)).toHaveLength(atStart + 1);
    expect(sent(DEPARTURE)).toEqual([]);

    // The timer has to end with the screen, or a closed map would go on asking.
    await view.unmount();
    await settled(10 * MINUTE);
    expect(sent(ETA)).toHaveLength(atStart + 1);
  });

  test('is for the roads that the vehicle may take', async () => {
    const { sent, record, take } = await follow('onTheWay');
    expect(sent(ETA).at(-1)?.path).not.toContain('avoid_mode');

    // The changed vehicle type reaches the app with the steps below, and the request after the
    // signature has to carry it.
    const settings = { ...record.vehicle_type.settings, route_options_avoid: ['tolls', 'ferries'] };
    record.vehicle_type = { ...record.vehicle_type, settings };
    await take('arrive');
    await take('sign');
    // The comma may be escaped in the address, so the path is decoded before the comparison.
    expect(decodeURIComponent(sent(ETA).at(-1)?.path ?? '')).toContain('avoid_mode=tolls,ferries');
  });

  test('rests while the driver waits at the stop, and goes on for the next one', async () => {
    const { sent, take } = await follow('onTheWay', { eta: 30 });
    // Half a minute is shown as 1MIN, not as 0.
    expect(bubble()).toHaveTextContent('1MIN');

    await take('arrive');
    await settled(7000);
    expect(bubble()).toHaveTextContent('--');
    const [etas, departures] = [sent(ETA).length, sent(DEPARTURE).length];
    // While the driver waits, the departure question repeats every seven seconds: ten turns add
    // ten of those and not a single ETA request.
    for (let turn = 0; turn < 10; turn += 1) await settled(7000);
    expect(sent(ETA)).toHaveLength(etas);
    expect(sent(DEPARTURE)).toHaveLength(departures + 10);

    await take('sign');
    expect(sent(ETA)).toHaveLength(etas + 1);
    expect(bubble()).toHaveTextContent('1MIN');
  });

  // Answers one request after the delay and is then used up, so later requests fall through to the
  // replies behind it.
  const late = (travel_time: number, delay: number) => {
    const body = { route: { travel_time } };
    return { path: ETA, status: 200, body, delay, times: 1 };
  };

  test('for a stop that has been signed meanwhile is dropped', async () => {
    // The first request would bring 9000 seconds after 5 s, but the signature comes earlier and
    // asks anew, with 2400 seconds due after 8 s. At 5 s the old answer arrives and must leave
    // etaTime undefined; 3 s later the new one gives 2400 / 60 = 40 minutes.
    const { take, map, sandbox } = await follow('onTheWay', { replies: [late(9000, 5000)] });
    sandbox.trouble.replies.unshift(late(2400, 8000));
    await take('sign');
    await settled(5000);
    expect(map().etaTime).toBeUndefined();
    await settled(3000);
    expect(map().etaTime).toBe(2400);
    expect(bubble()).toHaveTextContent('40MIN');
  });

  test('goes on after a time without a network, or without word from the driver', async () => {
    const { sandbox, sent, report } = await follow('inProgress');
    const asked = () => sent(ETA).length;
    const l = [-6.2, 106.8];

    await report({ l, online: false });
    await settled(10 * MINUTE);
    const atLoss = asked();
    // Ten silent minutes are made up for with one request, not with one for each turn that was
    // missed.
    await report({ l, online: true });
    await settled(MINUTE);
    expect(asked()).toBe(atLoss + 1);

    sandbox.trouble.offline = true;
    await settled(10 * MINUTE);
    sandbox.trouble.offline = false;
    await settled(MINUTE + 1000);
    expect(asked()).toBe(atLoss + 2);
    // The recovery starts the usual five-minute wait afresh, so four more minutes bring nothing.
    await settled(4 * MINUTE);
    expect(asked()).toBe(atLoss + 2);
  });

  test('gives way to the no-signal icon when the driver has been away long enough', async () => {
    const config = { enable_no_signal_icon: true, time_limit_to_display_no_signal_icon: 15 };
    const { report } = await follow('inProgress', { config });
    // The database holds last_offline_time in whole seconds, while Date.now() counts milliseconds.
    const offlineFor = (minutes: number) =>
      report({
        l: [-6.2, 106.8],
        online: false,
        last_offline_time: Math.floor((Date.now() - minutes * MINUTE) / 1000),
      });

    // Ten of the 15 minutes are already over. Two seconds before the remaining five have passed
    // there is no icon yet, and then it appears without any new report.
    await offlineFor(10);
    await settled(5 * MINUTE - 2000);
    expect(screen.queryByTestId('no_signal')).toBeNull();
    await settled(2000);
    expect(screen.getByTestId('no_signal')).toBeTruthy();

    await report({ l: [-6.2, 106.8], online: true });
    expect(screen.queryByTestId('no_signal')).toBeNull();
    // The icon is back at once here, although the new absence has lasted 0 minutes.
    await offlineFor(0);
    expect(screen.getByTestId('no_signal')).toBeTruthy();
  });
});

describe('the driver', () => {
  test('stays in place for a position of 0, and for a reload of the booking', async () => {
    const { report, take, map, sent } = await follow('inProgress');
    // A bearing of -90 is stored as 270. The next two reports, one with latitude 0 and one without
    // a position, must not move the driver.
    await report({ l: [-6.3, 106.9], bearing: -90, online: true });
    await report({ l: [0, 106.7] });
    await report({ online: true });
    expect(map().driverLocation).toMatchObject({ latitude: -6.3, longitude: 106.9, bearing: 270 });
    expect(sent(ROAD)).toEqual([]);

    // The claim reloads the booking; the position known from the live database has to survive
    // that.
    await take('claim');
    expect(map().driverLocation?.fromFirebase).toBe(true);
  });

  test('who has handed over is forgotten', async () => {
    const { record, report, take, map, sandbox } = await follow('inProgress');
    const formerId = record.driver?.id;
    // The new driver's ETA request fails on purpose. Otherwise its answer would fill etaTime again
    // and hide whether the old value was dropped.
    sandbox.trouble.replies.unshift({ path: ETA, status: 500 });
    await take('takeOver');
    expect(map()).toMatchObject({ etaTime: undefined, initETAValue: false });
    expect(screen.getByText(/New Driver Assigned/i)).toBeTruthy();

    await report({ l: [-6.4, 106.4] });
    // A late word from the former driver must not move the marker, so the latitude stays at -6.4.
    await report({ l: [-6.5, 106.5] }, formerId);
    expect(map().driverLocation?.latitude).toBe(-6.4);
  });

  test('is not shown long before the pickup: the stops are', async () => {
    await follow('accepted');
    expect(screen.getByText('Live tracking available 2 hour(s) before pickup')).toBeTruthy();
    expect(screen.queryByTestId('driver_marker')).toBeNull();
    expect(screen.container.queryAll(({ type }) => type === 'MapPolyline')).toHaveLength(2);
  });
});

test('the map opens on the driver and the stop ahead, and then stays as it is', async () => {
  // The spy sits on the prototype because the map instance is created during the render. Spying
  // twice returns the same spy, so mockClear removes calls that other tests left in it.
  const fit = jest.spyOn(PlatformMap.prototype, 'fitToCoordinates').mockClear();
  const { take, report, record } = await follow('onTheWay');
  // Nothing is laid out in a test, so the map is told its size by hand.
  await fireEvent(screen.getByTestId('map'), 'layout', {
    nativeEvent: { layout: { width: 375, height: 600 } },
  });
  const { latitude, longitude } = record.locations[0]!;
  expect(fit.mock.calls[0]?.[0]).toEqual([{ latitude, longitude }, expect.anything()]);

  // A distant position and a new next stop would both be reasons to frame the map again, yet the
  // customer's view must be left alone: one call in total.
  await report({ l: [-7.2, 107.8], online: true });
  await take('sign');
  await settled(200);
  expect(fit).toHaveBeenCalledTimes(1);
});

describe('a recipient', () => {
  test('sees the road only when their stop is next, and only the newest one', async () => {
    const { take, report, sent, map, sandbox } = await follow('shared');
    expect(screen.getByText('1 stops before your location')).toBeTruthy();
    expect(screen.queryByTestId('eta_bubble')).toBeNull();
    expect(sent(ROAD)).toEqual([]);

    await take('sign');
    const road = (latitude: number) => [{ latitude, longitude: 106 }];
    // The first report gets the slow road and the second the quick one. The older answer thus
    // arrives last, and must not replace road(2).
    sandbox.trouble.replies.unshift(
      { path: ROAD, status: 200, body: road(1), delay: 3000, times: 1 },
      { path: ROAD, status: 200, body: road(2), times: 1 },
    );
    await report({ l: [-6.21, 106.8], online: true });
    await report({ l: [-6.22, 106.8], online: true });
    await settled(3000);
    expect(map().directions).toEqual(road(2));
  });

  test('keeps the label on the screen, also after the map has failed to answer', async () => {
    const { store, map } = await follow('shared');
    const size = { mapHeight: 600, bottomHeight: 300, trailingWidth: 80, trailingHeight: 40 };
    const sideAt = async (callback: () => Promise<{ x: number; y: number }>) => {
      await act(async () => {
        store.dispatch(setViewSize(size));
        store.dispatch(calculateTrailingTextAction({ callback }));
      });
      await settled();
      return map().trailingPosition;
    };
    // A map that rejects gives BOTTOM. The loop afterwards shows that one failure does not block
    // later calculations.
    expect(await sideAt(() => Promise.reject(new Error('No map')))).toBe('BOTTOM');
    // Points on the map with the side expected for a label of 80 by 40: at y 150 it still goes
    // above, at y 44 it moves below; near the left edge it goes to the right, and far beyond the
    // right edge to the left.
    for (const [x, y, side] of [
      [200, 256, 'TOP'],
      [200, 150, 'TOP'],
      [200, 44, 'BOTTOM'],
      [84, 260, 'RIGHT'],
      [9000, 0, 'LEFT'],
    ] as const) {
      expect(await sideAt(async () => ({ x, y }))).toBe(side);
    }
  });
});

// Story, steps taken, and the screen where it ends. A completed booking leads to creation_stack,
// but to the detail once it has been claimed.
test.each<[StoryName, StepName[], string]>([
  ['searching', [], 'BookingDetailScreen'],
  ['toReview', [], 'BookingDetailScreen'],
  ['inProgress', ['complete'], 'creation_stack'],
  ['inProgress', ['claim', 'complete'], 'BookingDetailScreen'],
  ['shared', ['sign', 'sign'], 'BookingDetailScreen'],
  ['onTheWay', ['dropOut'], 'BookingDetailScreen'],
  ['onTheWay', ['cancelToEdit'], 'BookingDetailScreen'],
])('%s, then %s: leads to %s without a word', async (story, steps, destination) => {
  const { take, store } = await follow(story);
  for (const name of steps) await take(name);
  expect(route()).toBe(destination);
  // Gives a popup time to open; checked at once, the test could pass too early.
  await settled(300);
  expect(store.getState().vehicle.app.layerFullScreen.name).toBe('');
});

test('the map stays while a stop is left, also when the last one was served first', async () => {
  const { take } = await follow('severalStops');
  // Stop 4 is signed out of turn. The end is judged by the stops that are left, not by whether the
  // last one is done.
  await take('sign', { stop: 4 });
  expect(route()).toBe('LiveMapScreen');
  await take('complete');
  expect(route()).toBe('creation_stack');
});

test.each([
  ['driver', LAYER_NAME.CANCELED_BOOKING],
  ['customer', ''],
  ['staff', LAYER_NAME.CANCELED_BOOKING],
] as const)('after the cancellation by the %s, the popup is %j', async (by, layer) => {
  const { take, store } = await follow('onTheWay');
  await take('cancel', { by });
  expect(route()).toBe('BookingDetailScreen');
  // The popup may follow the change of screen, so the layer is read after a pause.
  await settled(300);
  expect(store.getState().vehicle.app.layerFullScreen.name).toBe(layer);
});

test.each([
  ['on the map', false],
  ['on the detail', true],
])('a recipient who is served %s has no map to fall back to', async (_, isOnDetail) => {
  const { take } = await follow('shared');
  // With the detail open, the map's controls may count as hidden, so hidden elements are searched
  // too.
  const press = async (testID: string) => {
    await fireEvent.press(screen.getByTestId(testID, { includeHiddenElements: true }));
    await settled(10);
  };
  if (isOnDetail) await press('btnDetails');
  await take('sign');
  await take('sign');
  // Searching hidden elements proves that the map has left the stack and is not just covered by
  // the detail.
  expect(screen.queryByTestId('live_tracking_footer', { includeHiddenElements: true })).toBeNull();

  await press('btn_live_map');
  expect(route()).toBe('BookingDetailScreen');
});

test('the chat opens at once for a driver, and asks whom when there is a fleet too', async () => {
  const { host, record, take, store } = await follow('inProgress');
  const chats = () => host.calls.filter(({ operation }) => operation === 'openDriverChat');
  await fireEvent.press(screen.getByTestId('btnChat'));
  expect(chats()).toHaveLength(1);

  // The partner is put on the backend's record; the claim below makes the app load it.
  Object.assign(record, { fleet_partner: { id: 7, name: 'Cargo Fleet' } });
  await take('claim');
  await fireEvent.press(screen.getByTestId('btnChat'));
  // Still one: the second press opened the popup instead of another chat.
  expect(chats()).toHaveLength(1);
  expect(store.getState().vehicle.app.contactPopup).toEqual({
    visible: true,
    showFleetAndDriver: true,
  });
});

test('a booking full of nulls shows none of them', async () => {
  await follow('nulls');
  expect(screen.getByTestId('txtBookingId')).toBeTruthy();
  // These words turn up when a missing value is joined into a text or a sum. Hidden elements are
  // searched as well, so a covered part cannot conceal one.
  expect(screen.queryByText(/undefined|null|NaN/, { includeHiddenElements: true })).toBeNull();
});
