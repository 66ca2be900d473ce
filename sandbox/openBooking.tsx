// Opens a seeded booking in a Jest test:
//
//   const { sandbox, store, id } = await openBooking('searching');
//   await renderScreen(<Summary />);
//
// or with the tracking screens, their popups and their listeners around it:
//
//   await renderTracking(openSandbox(), 'searching', { stack: 'BookingDetailScreen' });
import type { TrackingRouteParams } from '@vehicle/booking/routes';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { openSandbox, renderScreen, settled } from './testing';
import { STORIES, type Story, type StoryName, seededId } from './world/booking/stories';

// Loaded now and not when first used: it adds hooks, which can't be done inside a test.
require('./testing');

type World = ReturnType<typeof openSandbox>;

const door: { watchNode?: (node: string, onChange: (value: unknown) => void) => () => void } = {};

const requestFor = ({ host }: World, name: StoryName) => ({
  bookingId: seededId(name, host.state.customer ?? undefined),
  isInbound: (STORIES[name] as Story).traits?.includes('inbound'),
});

/** A fresh world whose store holds the booking and all that is loaded with it. Nothing listens. */
export const openBooking = async (
  name: StoryName,
  { fields, ...options }: Parameters<typeof openSandbox>[0] & { fields?: object } = {},
) => {
  const world = openSandbox(options);
  const request = requestFor(world, name);
  Object.assign(world.sandbox.world.bookings.get(request.bookingId) ?? {}, fields);
  await world.store.dispatch(getBookingDetail(request)).unwrap();
  await settled();
  return { ...world, id: request.bookingId };
};

/**
 * Joins the app's listeners straight to this world's database, past the realtime client and its
 * timers, at once or after some milliseconds. Gives what is listened to, without the root.
 */
export const joinRealtime = ({ sandbox: { database } }: World, wait = 0) => {
  const open = new Set<{ node: string }>();
  jest.doMock('@common/platform/realtimeDatabase', () => door);
  door.watchNode = (node, onChange) => {
    const listener = { node };
    let end: (() => void) | undefined;
    const begin = () => {
      end = database.listen(node, () => {
        const value = database.get(node);
        Promise.resolve().then(() => onChange(value));
      });
    };
    if (wait) setTimeout(begin, wait);
    else begin();
    open.add(listener);
    return () => {
      open.delete(listener);
      end?.();
    };
  };
  return () => [...open].map(({ node }) => node.replace(/^[^/]+\//, ''));
};

/** Draws the tracking entry as its route does, and waits for the booking. */
export const renderTracking = async (
  world: World,
  name: StoryName,
  { booking, ...others }: Omit<TrackingRouteParams, 'booking'> & { booking?: object } = {},
) => {
  const { BookingTracking } =
    require('@vehicle/TrackingApp') as typeof import('@vehicle/TrackingApp');
  const request = requestFor(world, name);
  const params = { ...others, booking: { ...request, ...booking } };
  const listening = joinRealtime(world);
  const view = await renderScreen(<BookingTracking route={{ params }} />);
  await settled();
  return { ...world, view, listening, id: request.bookingId };
};
