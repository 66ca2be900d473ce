/*
 * Turns an entry into a new booking or into changes to an existing one. Both routes go through
 * accept, which checks the entry, prices it, builds the record and settles quote and credit; the
 * route then hands the result to the lifecycle. A Refusal thrown on the way becomes a JSON reply
 * in the error handler.
 */
import type { Booking } from '@sandbox/world/booking/types';
import { editBooking, openBooking } from '@sandbox/world/lifecycle';
import {
  confirmedPrice,
  type Entry,
  recordOf,
  SUSPENDED,
  spendCredit,
} from '@sandbox/world/offers/entry';
import { findVehicle } from '@sandbox/world/offers/fare';
import { invalid, Refusal } from '@sandbox/world/offers/requests';
import type { Context } from 'hono';
import { customerOf, service, signedIn } from './common';
import { occasionOf } from './estimates';
import type { Env } from './sandbox';

/** gateway/v1/booking-entry: where a booking is made and changed. */
export const bookingEntry = service().onError((failure, c) => {
  // Other failures, such as the HTTPException from customerOf, are passed on, because they are not
  // shaped here.
  if (!(failure instanceof Refusal)) throw failure;
  const { status: statusCode, message, code } = failure;
  const data = { popupType: 'ar_bp_snb' };
  // A suspended customer gets the text under message along with popup data; other refusals carry
  // it under error.
  if (code === SUSPENDED) return c.json({ message, statusCode, code, data }, statusCode);
  return c.json({ error: message, statusCode, code }, statusCode);
});

const FINISHED = ['delivery_completed', 'completed', 'undeliverable'];

/** Checks and prices an entry; nothing has changed yet when it is refused. */
const accept = async (c: Context<Env>, bookingId?: number) => {
  const { world } = c.env;
  const entry = await c.req.json<Entry>();
  const customer = customerOf(c);
  const occasion = { ...occasionOf(c, bookingId), customer };
  const { edited } = occasion;
  // A missing company counts as 0 on both sides, so a private entry needs a caller without a
  // company. An entry for company 12 passes only if the caller is signed in for company 12.
  if (Number(entry.company_id ?? 0) !== (c.get('caller')?.company?.id ?? 0)) {
    throw new Refusal(401, 'You are signed in for another account', 4030);
  }
  if (edited && FINISHED.includes(edited.status)) {
    throw new Refusal(403, 'This booking can no longer be changed');
  }
  const price = confirmedPrice(entry, world, occasion);
  // An unknown vehicle type yields an empty object and is refused below, together with a vehicle
  // of another service.
  const { vehicle, service, market } = findVehicle(entry.vehicle_type_id) ?? {};
  if (!vehicle || !service || service.id !== entry.service_type_id) {
    throw invalid('This vehicle belongs to another service');
  }
  if (entry.sub_account_tag_attributes && !entry.sub_account_tag_attributes.sub_account_id) {
    throw new Refusal(422, 'There is no such sub-account', 4200);
  }
  const record = {
    ...recordOf(entry, price, world, customer, edited),
    visitor_id: c.req.header('x-visitor-id') ?? null,
  };

  // The world changes from here on, so a new check belongs above this line; otherwise a refused
  // entry would already have lost its quote or spent credit.
  world.offers.quotes.delete(String(entry.quote_id));
  spendCredit(world, price, entry.company_id || customer.id, edited);
  const terms = price.payment_method_for_non_bp.includes('online') && entry.payment_attributes;
  // Without an order no payment is asked for. That holds for other ways of paying, for missing
  // payment attributes and for a total of 0, as when credit covers the price.
  const order = terms && price.total_fees ? { amount: price.total_fees, terms } : undefined;
  return { record, order, price, edited, customer, market, service, vehicle };
};

bookingEntry.post('/bookings', signedIn, async (c) => {
  const { record, order, customer, market, service, vehicle } = await accept(c);
  const wishes = { ...record, customer, market, service, vehicleType: vehicle };
  const { booking, payment = null } = openBooking(c.env, wishes, order);
  return c.json({ booking_id: booking.id, payment });
});

// The pattern admits digits only, so the id always converts to a number.
bookingEntry.put('/bookings/:id{[0-9]+}', signedIn, async (c) => {
  const { record, order, price, service, vehicle, ...rest } = await accept(
    c,
    Number(c.req.param('id')),
  );
  const edited = rest.edited as Booking;
  // The vehicle type is rebuilt whole, while the service type keeps those fields of the old
  // booking that are not named here.
  const changes = {
    ...record,
    vehicle_type: { id: vehicle.id, name: vehicle.name, settings: vehicle.settings },
    service_type: {
      ...edited.service_type,
      id: service.id,
      name: service.name,
      active_icon_url: service.active_icon_url,
    },
  };
  const { booking, payment = null } = editBooking(c.env, edited, changes, {
    isMajor: price.is_major,
    order,
  });
  return c.json({ booking_id: booking.id, payment });
});
