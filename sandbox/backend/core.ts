import { MAP_STYLES } from '@sandbox/world/settings';
import { Hono } from 'hono';
import { callerOf, refuse, signedIn } from './common';
import type { Env } from './sandbox';

/** core/api/v3 */
export const core = new Hono<Env>();

core.get('/settings/map_style', (c) => c.json(MAP_STYLES));

const ownBooking = (c: Parameters<typeof callerOf>[0]) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  return booking?.customer_id === callerOf(c).id ? booking : undefined;
};

core.get('/bookings/:id', signedIn, (c) => {
  const booking = ownBooking(c);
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
