import { areaAt, type Point } from '@sandbox/world/markets';
import { MAP_STYLES } from '@sandbox/world/settings';
import { servicesAt } from '@sandbox/world/world';
import { Hono } from 'hono';
import { callerOf, refuse, signedIn } from './common';
import type { Env } from './sandbox';

/** core/api/v3 */
export const core = new Hono<Env>();

core.get('/settings/map_style', (c) => c.json(MAP_STYLES));

core.get('/service_areas/current', (c) => {
  const [latitude, longitude] = [c.req.query('latitude'), c.req.query('longitude')].map(Number);
  const area = areaAt({ latitude, longitude } as Point);
  // So it says that nobody goes there.
  return c.json({ object: area ? { id: area.id, name: area.name } : { id: 0 } });
});

core.post('/service_areas/:id/keep_track', (c) => {
  const isKnown = servicesAt(Number(c.req.param('id')));
  return isKnown ? c.json({ object: null }) : refuse(c, 404, 'Service area not found');
});

const ownBooking = (c: Parameters<typeof callerOf>[0]) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  return booking?.customer_id === callerOf(c).id ? booking : undefined;
};

/** A recipient may follow a booking that belongs to its sender, and is told the own stops. */
const followedBooking = (c: Parameters<typeof callerOf>[0]) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  const { phone } = callerOf(c);
  const recipient_dropoffs = booking?.locations.flatMap((stop, index) =>
    stop.recipient_phone === phone ? [index] : [],
  );
  return booking && recipient_dropoffs?.length ? { ...booking, recipient_dropoffs } : undefined;
};
const followToken = (bookingId: number) => `follow-${bookingId}`;

core.get('/bookings/:id/get_follow_token', signedIn, (c) => {
  const booking = followedBooking(c);
  if (!booking) return refuse(c, 403, 'This booking was not shared with you');
  return c.json({ follow_token: followToken(booking.id) });
});

core.get('/bookings/:id', signedIn, (c) => {
  const token = c.req.query('follow_token');
  const shared = token ? followedBooking(c) : undefined;
  const booking = shared && token === followToken(shared.id) ? shared : ownBooking(c);
  if (!booking) return refuse(c, 404, 'Booking not found');
  // The assignment is told by the customer's own address only.
  const { assign_driver_booking: _, ...object } = booking;
  return c.json({ object });
});

core.get('/customers/bookings/:id', signedIn, (c) => {
  const booking = ownBooking(c);
  return booking ? c.json({ object: booking }) : refuse(c, 404, 'Booking not found');
});

core.put('/bookings/:id/favorite', signedIn, async (c) => {
  const booking = ownBooking(c);
  if (!booking) return refuse(c, 404, 'Booking not found');
  const { id, marked_as_favorite } = await c.req.json<Record<string, unknown>>();
  if (Number(id) !== booking.id || typeof marked_as_favorite !== 'boolean') {
    return refuse(c, 422, 'Say which booking, and whether it is a favourite');
  }
  booking.marked_as_favorite = marked_as_favorite;
  return c.json({ object: booking });
});
