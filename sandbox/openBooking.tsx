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

type World = ReturnType<typeof openSandbox>;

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
  const view = await renderScreen(<BookingTracking route={{ params }} />);
  await settled();
  return { ...world, view, id: request.bookingId };
};
