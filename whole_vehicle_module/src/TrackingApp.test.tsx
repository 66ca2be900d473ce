/*
 * Runs `BookingTracking` against a sandbox with its own service, realtime events and fake clock.
 * The tests mount, change and remove entries with `show`, move bookings on with `step`, and make
 * replies slow, failing or malformed through `sandbox.trouble`. They then look at the store, the
 * open listeners, the number of requests and the screen. Time passes through `settled`, so waits
 * of many minutes cost nothing.
 */
import { navigationRef } from '@common/navigation/navigation';
import { setUserInfo } from '@common/state/actions';
import { endError } from '@common/state/showLoading';
import { joinRealtime, renderTracking } from '@sandbox/openBooking';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { changePayment, openPaymentOf } from '@sandbox/world/booking/payments';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import type { Booking, Payment } from '@sandbox/world/booking/types';
import { step } from '@sandbox/world/lifecycle';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import {
  reSubscribeFirebaseForBooking,
  unSubscribeFirebaseForBooking,
} from './booking/realtime/bookingListener';
import type { TrackingRouteParams } from './booking/routes';
import { LAYER_NAME } from './core/layerNames';
import { cancelAndSave } from './features/cancellation/cancel';
import { BookingTracking } from './TrackingApp';

// `queueMicrotask` stays real, so work queued with it runs without the clock being moved on.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

// A screen that asks for nothing by itself.
const stack = 'WebViewScreen';
/**
 * `others` is spread last, so it can replace `stack` as well as add a notification.
 */
const to = (name: StoryName, others?: object): TrackingRouteParams => ({
  stack,
  booking: { bookingId: seededId(name) },
  ...others,
});
const shownScreen = () => String(navigationRef.getCurrentRoute()?.name);

/**
 * Filled when `Entries` draws, so it can be called only after `renderScreen`.
 */
let setRoutes: (routes: TrackingRouteParams[]) => void;
/**
 * The index is the key. `show(a)` followed by `show(a, b)` keeps the first entry mounted and adds
 * one, `show(a)` followed by `show(b)` gives the same entry new params, and `show()` unmounts
 * both.
 */
const Entries = () => {
  const [routes, set] = useState<TrackingRouteParams[]>([]);
  setRoutes = set;
  return [0, 1].map(
    (place) => routes[place] && <BookingTracking key={place} route={{ params: routes[place] }} />,
  );
};

/** `show` mounts one entry for each of the routes, in their places. */
const start = async () => {
  // Realtime is joined before anything is drawn, so `listening` covers the screens from their
  // first subscription.
  const world = openSandbox();
  const listening = joinRealtime(world);
  await renderScreen(<Entries />);
  // Waits for the work and for what it sets off, so a test can check the state right after `run`
  // or `show`.
  const run = async (work: () => unknown) => {
    await act(async () => void work());
    await settled();
  };
  const show = (...routes: TrackingRouteParams[]) => run(() => setRoutes(routes));
  // `state` is a function because a value read here would be outdated after the next dispatch.
  return { ...world, listening, run, show, state: () => world.store.getState().vehicle };
};

// The first reply takes 3000 ms and its entry is gone by then. Waiting 5000 ms lets it arrive
// late, when it must neither replace the second booking nor open a listener.
test('of a slow booking that was left and the next one, only the next shows', async () => {
  const { sandbox, show, state, listening } = await start();
  sandbox.trouble.replies.push({ path: `/bookings/${seededId('searching')}`, delay: 3000 });
  await show(to('searching'));
  expect(screen.getByTestId('booking_placeholder')).toBeTruthy();
  await show();
  await show(to('accepted'));
  await settled(5000);
  expect(state().booking.detail?.id).toBe(seededId('accepted'));
  expect(listening()).toEqual([expect.stringContaining(`bookings/${seededId('accepted')}`)]);
});

// The notification and the expiry both leave traces in `app`, so comparing it with `before` shows
// that leaving the screens undoes them.
test('no listener, timer or state outlasts the screens', async () => {
  const { sandbox, show, run, state, listening } = await start();
  const before = state();
  await show(to('awaitingTransfer', { notification: { event: 'booking_updated' } }));
  // A booking with an open transfer has two listeners, one of them for the payment.
  expect(listening()).toHaveLength(2);
  await run(() => step(sandbox, seededId('awaitingTransfer'), 'expire'));
  await show();
  // Counted after leaving: a timer that was still alive would add requests during the following
  // minute.
  const asked = sandbox.requests.length;
  await settled(60_000);
  expect([listening(), sandbox.requests.length]).toEqual([[], asked]);
  const { booking, vendorTipping, app } = before;
  expect(state().booking).toEqual(booking);
  expect([state().vendorTipping, state().app]).toEqual([vendorTipping, app]);
});

// The first entry stays mounted below the second. When the second goes, the first has to get its
// booking back by itself, without new params and without staying on the placeholder.
test('the newest of two entries has the state, and gives it back', async () => {
  const { show, state } = await start();
  const first = to('searching');
  await show(first);
  await show(first, to('accepted'));
  expect(state().booking.detail?.id).toBe(seededId('accepted'));
  expect(state().vendorTipping.vendor_tipping_setting).toBeNull();
  await show(first);
  expect(state().booking.detail?.id).toBe(seededId('searching'));
  expect(screen.queryByTestId('booking_placeholder')).toBeNull();
});

// Both uses of `toReview` give the same booking id, so the entry stays and only its inner screen
// changes. `accepted` has another id, which starts a fresh visit on the default `stack`.
test('new parameters lead to another screen of the booking, or to another booking', async () => {
  const { show, state } = await start();
  await show(to('toReview'));
  await show(to('toReview', { stack: 'SubAccountScreen', notification: { event: 'news' } }));
  expect([shownScreen(), state().app.navigationEvent]).toEqual([
    'SubAccountScreen',
    { event: 'news' },
  ]);
  await show(to('accepted'));
  expect([shownScreen(), state().booking.detail?.id]).toEqual([stack, seededId('accepted')]);
});

test('the booking follows its events, but not while its listener is dropped', async () => {
  const { sandbox, show, run, state } = await start();
  const id = seededId('searching');
  await show(to('searching'));
  expect(state().booking.fireBaseData?.customerTimeoutAt).toBeGreaterThan(0);

  // The step `help` happens while nobody listens, so the status must stay as it was until the
  // listener is back.
  unSubscribeFirebaseForBooking();
  await run(() => step(sandbox, id, 'help'));
  expect(state().booking.detail?.status).toBe('locating_driver');
  await run(reSubscribeFirebaseForBooking);
  await run(() => step(sandbox, id, 'accept'));
  expect(state().booking.detail?.status).toBe('driver_accept_booking');
  expect(state().booking.fireBaseData?.customerTimeoutAt).toBe(0);
});

// The second `joinRealtime` makes the line take 5000 ms to stand. The driver accepts in between,
// so the status is still the old one at first and must be right once the line is up.
test('a driver who accepts before a slow line stands is not missed', async () => {
  const { show, state, ...world } = await start();
  joinRealtime(world, 5000);
  await show(to('searching'));
  step(world.sandbox, seededId('searching'), 'accept');
  expect(state().booking.detail?.status).toBe('locating_driver');
  await settled(5000);
  expect(state().booking.detail?.status).toBe('driver_accept_booking');
});

// One read fails with 500, which shows the error and leaves the old status. `times: 1` lets the
// read after `arrive` succeed, and that one brings the booking up to date.
test('news after which the booking cannot be read is told, and the next news brings it', async () => {
  const { sandbox, show, run, state, store } = await start();
  const id = seededId('searching');
  await show(to('searching'));
  sandbox.trouble.replies.push({ path: `bookings/${id}?`, status: 500, times: 1 });
  await run(() => step(sandbox, id, 'accept'));
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('ERROR');
  expect(state().booking.detail?.status).toBe('locating_driver');
  await run(() => step(sandbox, id, 'arrive'));
  expect(state().booking.detail?.locations?.[0]?.arrived_at).toBeTruthy();
});

// The first row is ten minutes offline, after which the booking has 30 s to come. The second is 3
// s of failing replies, with 6 s to recover.
test.each([
  { status: 4004, outage: 600_000, wait: 30_000 },
  { status: 500, outage: 3000, wait: 6000 },
])(
  'a cancellation that cannot be read (%j) is told once at most, and comes by itself soon after',
  async ({ status, outage, wait }) => {
    const { sandbox, show, run, state, store } = await start();
    const id = seededId('accepted');
    const isTold = () => Boolean(store.getState().setting.fullScreenLayout.viewModalName);
    await show(to('accepted'));
    // The 4004 is not sent as a reply; it only leads to the offline branch.
    if (status === 500) sandbox.trouble.replies.push({ path: `bookings/${id}?`, status });
    else sandbox.trouble.offline = true;
    await run(() => step(sandbox, id, 'cancel', { by: 'driver' }));
    // A 500 is told to the user, being offline is not.
    expect([state().booking.detail?.status, isTold()]).toEqual([
      'driver_accept_booking',
      status === 500,
    ]);
    // Takes the first message away, so that the last check fails if a second one was shown.
    store.dispatch(endError);
    await settled(outage);
    Object.assign(sandbox.trouble, { offline: false, replies: [] });
    await settled(wait);
    expect([state().booking.detail?.status, isTold()]).toEqual(['canceled', false]);
  },
);

// Both the payment (422) and the booking (404) are refused. After that, ten minutes must pass
// without a single further request.
test('what the service refuses is not asked for again', async () => {
  const { sandbox, show, run } = await start();
  const id = seededId('awaitingTransfer');
  sandbox.trouble.replies.push({ path: 'customer_payment', status: 422 });
  await show(to('awaitingTransfer'));
  sandbox.trouble.replies.push({ path: `bookings/${id}?include`, status: 404 });
  await run(() => step(sandbox, id, 'cancel'));
  const asked = sandbox.requests.length;
  await settled(600_000);
  expect(sandbox.requests).toHaveLength(asked);
});

// Both ends close the payment's listener, but only the expiry opens a popup; the empty name stands
// for none.
test.each([
  ['pay', 'paid', ''],
  ['expire', 'virtual_account_timeout', LAYER_NAME.PAYMENT_TIME_EXPIRED],
] as const)('the step "%s" ends a transfer as "%s"', async (name, status, popup) => {
  const world = openSandbox();
  const { id, listening } = await renderTracking(world, 'awaitingTransfer', { stack });
  await act(async () => void step(world.sandbox, id, name));
  await settled(300);
  const { booking, app } = world.store.getState().vehicle;
  expect([booking.payment?.status, app.layerFullScreen.name]).toEqual([status, popup]);
  expect(listening().join()).not.toContain('payments');
});

// The cancellation popup opens first and the payment fails afterwards. The end of the payment must
// not close a popup that isn't its own.
test.each(['awaitingTransfer', 'awaitingTip'] as const)(
  'the end of the payment that "%s" leaves open takes no question of a cancellation away',
  async (name) => {
    const { sandbox, store, id } = await renderTracking(openSandbox(), name, { stack });
    await act(async () => void store.dispatch(cancelAndSave()));
    await settled();
    const payment = openPaymentOf(sandbox, sandbox.world.bookings.get(id) as Booking) as Payment;
    await act(async () => changePayment(sandbox, payment, { status: 'failed' }));
    await settled(300);
    expect(store.getState().vehicle.app.layerFullScreen.name).toBe(LAYER_NAME.CANCEL_REASON);
  },
);

// The connection is back before Retry is pressed, so the press alone has to bring the booking.
test('opened offline, the booking comes with Retry', async () => {
  const { sandbox, show, state } = await start();
  sandbox.trouble.offline = true;
  await show(to('accepted'));
  sandbox.trouble.offline = false;
  await fireEvent.press(screen.getByText('Retry'));
  await settled();
  expect(state().booking.detail?.id).toBe(seededId('accepted'));
});

// The middle row is a 200 without a body, which must count as a failed load just like an error
// status.
test.each([
  ['BookingDetailScreen', 'accepted', 502, 'bookings/ID?'],
  ['BookingDetailScreen', 'accepted', 200, 'bookings/ID?'],
  ['LiveMapScreen', 'shared', 404, 'follow'],
] as const)('%s of "%s" offers a retry after a bare %d', async (stack, name, status, path) => {
  const { sandbox, show, state } = await start();
  const bookingId = seededId(name);
  // Puts the booking's id into the path; `follow` holds no "ID" and stays as it is. The reply is
  // used once, so the retry gets the real one.
  sandbox.trouble.replies.push({ path: path.replace('ID', `${bookingId}`), status, times: 1 });
  await show({ stack, booking: { bookingId, isInbound: name === 'shared' } });
  await fireEvent.press(screen.getByText('Retry'));
  await settled();
  expect(state().booking.detail?.id).toBe(bookingId);
  expect(screen.queryByTestId('booking_placeholder')).toBeNull();
});

// The retry here comes from the new token alone; nothing is pressed.
test('a booking refused to an old session comes when the same customer has signed in again', async () => {
  const { sandbox, show, run, store, state } = await start();
  const path = `bookings/${seededId('accepted')}?`;
  sandbox.trouble.replies.push({ path, status: 401, times: 1 });
  await show(to('accepted', { stack: 'BookingDetailScreen' }));
  expect(state().booking.detail).toBeNull();
  const { user } = store.getState();
  // Swaps the middle part of the token: "a.b.c" becomes "a.anew.c". The token differs while the
  // rest of the user stays the same.
  const access_token = user.access_token?.replace(/\.\w+\./, '.anew.');
  await run(() => store.dispatch(setUserInfo({ ...user, access_token })));
  expect(state().booking.detail?.id).toBe(seededId('accepted'));
});

const ID = seededId('accepted');
// Wrong kinds of value in the first row are tolerated and the booking is shown with its id. A bad
// `total_fees` or `company_id` makes the load fail, which offers Retry.
test.each([
  [{ status: [], locations: 7, driver: 'Agus', vehicle_type: [7], pickup_time: {} }, `${ID}`],
  [{ total_fees: 'a lot' }, 'Retry'],
  [{ company_id: {} }, 'Retry'],
])('a booking that comes with %j shows "%s"', async (fields, text) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { sandbox, show } = await start();
  // `fields` is spread last and so replaces the good values of the seeded booking.
  const object = { ...sandbox.world.bookings.get(ID), ...fields };
  sandbox.trouble.replies.push({ path: `bookings/${ID}?`, status: 200, body: { object } });
  await show(to('accepted', { stack: 'BookingDetailScreen' }));
  expect(screen.getByText(text)).toBeTruthy();
  warn.mockRestore();
});

// With every reply held back for 1000 ms, the first check sees the placeholder of a booking that
// is still loading. Without a booking nothing is under way, so the back button must be there, and
// customer service opens at once.
test('only a payment that is on its way has no way back', async () => {
  const { sandbox, show } = await start();
  sandbox.trouble.delay = 1000;
  await show(to('awaitingTransfer', { stack: 'PaymentDetailScreen' }));
  expect(screen.queryByTestId('backBtn')).toBeNull();
  await show({ stack: 'PaymentDetailScreen' });
  expect(screen.getByTestId('backBtn')).toBeTruthy();
  await show({ stack: 'CustomerServiceScreen', customerService: { defaultMessage: 'Hello' } });
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ defaultMessage: 'Hello' });
});
