/*
 * Drives the load of the open booking through a sandbox server with fake time, and checks which
 * requests go out and what the store ends up holding. Most tests start loads without awaiting
 * them, let `settled` move things on, and then read `held` and `paths`. Overlapping loads are the
 * main subject: a late answer, a booking that was left and a repeated tap must not disturb what is
 * shown now.
 */
import { logoutAction } from '@common/state/actions';
import { openBooking } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import { step } from '@sandbox/world/lifecycle';
import { USER_ROLE } from '@vehicle/core/enums';
import { updateFavoriteBooking } from '../commands/marks';
import { clearBooking } from './actions';
import { DROPPED } from './failures';
import { getBookingDetail } from './getBookingDetail';

// Microtasks stay real, so promises and queued work go on without the clock being moved, while
// delays and pauses wait for it.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const open = () => {
  const world = openSandbox();
  const { store, sandbox } = world;
  return {
    ...world,
    // Hands back the dispatched promise at once, so a test can start a second load while the first
    // is still under way.
    load: (name: StoryName, isInbound = false) =>
      store.dispatch(getBookingDetail({ bookingId: seededId(name), isInbound, loading: true })),
    held: () => store.getState().vehicle.booking,
    paths: () => sandbox.requests.map(({ path }) => path),
  };
};

// Each row lists its sections in alphabetical order, because the requests are sorted before they
// are compared. An inbound booking has none: the step that starts the further loads returns early
// for it.
test.each<[StoryName, string[]]>([
  ['searching', ['customer_vendor_tipping']],
  ['helped', ['customer_brisel_stage_info', 'customer_vendor_tipping']],
  ['accepted', ['customer_driver']],
  ['awaitingTransfer', ['customer_payment', 'customer_payment_status', 'customer_vendor_tipping']],
  ['shared', []],
])('"%s" is followed by the sections %j', async (name, sections) => {
  const { load, paths } = open();
  load(name, name === 'shared');
  await settled();
  // A request without a section, such as the read of the booking itself, yields an empty list and
  // so drops out.
  const asked = paths().flatMap((path) => path.match(/section_type=(\w+)/)?.[1] ?? []);
  expect(asked.sort()).toEqual(sections);
});

test('a recipient asks for the token once, and never sends it for another booking', async () => {
  const { load, held, paths, store } = open();
  load('shared', true);
  load('shared', true);
  await settled();
  store.dispatch(getBookingDetail({}));
  await settled();
  const { followToken, detail } = held();
  expect(detail).toMatchObject({ isInbound: true, isPayer: true, userRole: USER_ROLE.RECIPIENT });
  // The first request is the one for the token, which both loads share. Each of them then reads
  // the booking with it, and so does the third load, which names no booking and takes the held
  // record's id.
  expect(paths().map((path) => path.includes(`follow_token=${followToken}`))).toEqual([
    false,
    true,
    true,
    true,
  ]);

  load('accepted');
  await settled();
  expect(held()).toMatchObject({ followToken: '', detail: { isInbound: false } });
  // Skips the four requests made for the shared booking, so only those for the accepted one are
  // searched.
  expect(paths().slice(4).join()).not.toContain('follow_token');
});

test.each([200, 500])('a slow answer (%i) about an earlier booking is dropped', async (status) => {
  const { load, held, sandbox, store } = open();
  const late = { path: `/bookings/${seededId('searching')}`, delay: 1000 };
  // For 200 the answer is merely late; for 500 it is late and a failure as well.
  sandbox.trouble.replies.push(status === 200 ? late : { ...late, status });
  const first = load('searching');
  load('accepted');
  await settled(2000);
  expect((await first).payload).toBe(DROPPED);
  expect(held().detail?.id).toBe(seededId('accepted'));
  // This booking's status would normally start the tipping load. That it did not shows that the
  // follow-up was skipped, just as the missing modal shows that the failure was not reported.
  expect(store.getState().vehicle.vendorTipping.vendor_tipping_setting).toBeNull();
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBeFalsy();
});

test('who waited for an overtaken load goes on with the newer one, which counts once', async () => {
  const { load, held, sandbox } = open();
  const id = seededId('searching');
  // The first read gets this fixed answer after 900 ms, and only once. The second read finds the
  // booking as it is after the driver has accepted.
  const stale = { object: { id, status: 'locating_driver' } };
  sandbox.trouble.replies.push({ path: `/${id}?`, status: 200, body: stale, delay: 900, times: 1 });
  const first = load('searching');
  await settled();
  step(sandbox, id, 'accept');
  load('searching');
  await settled();
  expect((await first.unwrap())?.object.status).toBe('driver_accept_booking');
  // Moves the clock past the 900 ms, so the outdated answer does arrive and has its chance to
  // overwrite the newer record.
  await settled(1000);
  expect(held()).toMatchObject({ loading: false, detail: { status: 'driver_accept_booking' } });
  expect(held().preDriverId).toBeUndefined();
});

test.each([
  ['the booking is closed', clearBooking],
  ['the customer has signed out', logoutAction],
])('nothing arrives once %s, and without an id nobody is asked', async (_, leave) => {
  const { load, held, sandbox, store, paths } = open();
  sandbox.trouble.delay = 500;
  load('searching');
  store.dispatch(leave());
  // Leaving has removed the held record, so a load without an id finds no booking to ask about and
  // is rejected before any request.
  await expect(store.dispatch(getBookingDetail({})).unwrap()).rejects.toBe(DROPPED);
  await settled(2000);
  expect(held()).toMatchObject({ detail: null, loading: true });
  // The one request belongs to the first load.
  expect(paths()).toHaveLength(1);
});

test('a double tap writes once, and the answer stays with its own booking', async () => {
  const { store, sandbox, id } = await openBooking('delivered');
  // Holds the answer back long enough for the second tap and the move to another booking to come
  // before it.
  sandbox.trouble.replies.push({ path: '/favorite', delay: 500 });
  store.dispatch(updateFavoriteBooking({ markedAsFavorite: true }));
  store.dispatch(updateFavoriteBooking({ markedAsFavorite: true }));
  store.dispatch(getBookingDetail({ bookingId: seededId('canceled') }));
  await settled(1000);
  expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  expect(sandbox.world.bookings.get(id)?.marked_as_favorite).toBe(true);
  // The open booking is now the cancelled one, which must not take over the mark meant for the
  // booking before it.
  expect(store.getState().vehicle.booking.detail?.marked_as_favorite).toBeFalsy();
});
