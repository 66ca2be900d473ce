import type { Booking } from '@sandbox/world/booking/types';
import type { Context } from 'hono';
import { customerOf, must } from '../common';
import type { Env } from '../sandbox';

const anyBooking = (c: Context<Env>, id: unknown) => {
  customerOf(c);
  const booking = c.env.world.bookings.get(Number(id));
  must(booking, 404, 'Booking not found');
  return booking;
};

const NOT_YOURS = 'You are not allowed to see this booking';

export const ownBooking = (c: Context<Env>, id: unknown = c.req.param('id')) => {
  const booking = anyBooking(c, id);
  must(booking.customer_id === customerOf(c).id, 403, NOT_YOURS);
  return booking;
};

export const followTokenOf = (c: Context<Env>, { id }: Booking) =>
  `follow-${id}-${customerOf(c).id}`;

/** The caller's own booking, or one that brings her something: then she is told her stops. */
export const knownBooking = (c: Context<Env>): Booking => {
  const booking = anyBooking(c, c.req.param('id'));
  const { id, phone } = customerOf(c);
  if (booking.customer_id === id) return booking;
  const recipient_dropoffs = booking.locations.flatMap((stop, index) =>
    stop.recipient_phone === phone ? [index] : [],
  );
  must(recipient_dropoffs.length, 403, NOT_YOURS);
  return { ...booking, recipient_dropoffs };
};

/** As `knownBooking`, but a recipient shows her follow token. Another booking's token opens nothing. */
export const followedBooking = (c: Context<Env>) => {
  const booking = knownBooking(c);
  const token = c.req.query('follow_token');
  const isOwn = booking.customer_id === customerOf(c).id;
  must(token === undefined ? isOwn : token === followTokenOf(c, booking), 403, NOT_YOURS);
  return booking;
};

/** Once the dispatching service has been switched on or off, only its side's addresses answer. */
export const checkDispatching = (c: Context<Env>) => {
  const isOn = c.env.world.settings.enable_booking_dispatching_service;
  const isAtGateway = c.req.path.startsWith('/gateway/');
  must(isOn === undefined || Boolean(isOn) === isAtGateway, 410, 'Another service does this now');
};
