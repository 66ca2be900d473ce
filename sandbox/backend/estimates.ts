/*
 * Prices a booking before it is placed or changed. `occasionOf` gathers what the price depends on
 * from the world and the caller, `priceBooking` works it out, and the result leaves either as a
 * bare tally or as a quote that is stored with its wishes and an expiry. A `Refusal` thrown
 * anywhere on the way is turned into JSON by the handler that `refusing` installs on both
 * services.
 */
import { routeKm } from '@sandbox/world/bookings';
import { beginPayment } from '@sandbox/world/lifecycle';
import type { Point } from '@sandbox/world/markets';
import { extrasOf } from '@sandbox/world/offers/extras';
import { fullDaySeconds, type Occasion, priceBooking } from '@sandbox/world/offers/pricing';
import { invalid, Refusal, stopsOf, type Wishes } from '@sandbox/world/offers/requests';
import type { Context } from 'hono';
import { companyOf, service } from './common';
import type { Env } from './sandbox';

/** Says a `Refusal` as most services do. */
const refusing = () =>
  service().onError((failure, c) => {
    // Anything but a `Refusal` is thrown on, so that an unexpected error does not pass for a
    // considered answer.
    if (!(failure instanceof Refusal)) throw failure;
    return c.json({ message: failure.message, statusCode: failure.status }, failure.status);
  });

export const occasionOf = (c: Context<Env>, bookingId?: number | null): Occasion => {
  const { offers, clock, settings, bookings } = c.env.world;
  const customer = c.get('caller')?.customer;
  const edited = bookingId ? bookings.get(bookingId) : undefined;
  // Editing needs a signed-in owner. An unknown booking has no `customer_id` to match and is
  // refused the same way, while a null or zero id means a new booking and skips the check.
  if (bookingId && (!customer || edited?.customer_id !== customer.id)) {
    throw new Refusal(401, 'This booking is somebody else’s', 4030);
  }
  // Only an explicit `false` turns this off; a missing setting counts as on.
  const pricesReimbursements = settings.enable_parking_tolls_feature !== false;
  return { offers, now: clock.now(), pricesReimbursements, customer, edited };
};

const TALLIED = [
  'currency',
  'total_distance',
  'transit_time',
  'worst_transit_time',
  'eta_locations_id',
  'distance_fees',
  'way_point_fees',
  'surge_ai',
  'surcharges_fees',
  'surcharges_adjustments',
] as const;

const answerTally = (c: Context<Env>, wishes: Wishes) => {
  // `flow` stands after the spread, so it overrides whatever flow the request named.
  const price = priceBooking({ ...wishes, flow: 'tally' }, occasionOf(c));
  const told = Object.fromEntries(TALLIED.map((field) => [field, price[field]]));
  // The tally takes the round trip discount off here: 100 less 10 is told as 90. The quote's
  // `object` carries `subtotal` as priced.
  const subtotal = price.subtotal - price.round_trip_discount_amount;
  return c.json({ object: { ...told, subtotal } });
};

/** tally/api/v1 */
export const tally = refusing();

tally.post('/bookings/calculate', async (c) => {
  const wishes = await c.req.json<Wishes>();
  if (c.req.query('only') !== 'routes') return answerTally(c, wishes);
  const stops = stopsOf(wishes);
  // After the slice, `index` points at the stop before `stop` in the full list, so three stops
  // give two legs. Distances are rounded to three decimals: 12.34567 becomes 12.346.
  const routes = stops.slice(1).map((stop, index) => ({
    distance: Math.round(routeKm([stops[index] as Point, stop]) * 1000) / 1000,
  }));
  return c.json({ object: { routes } });
});

tally.post('/bookings/calculate_fullday_transit_time', async (c) => {
  const wishes = await c.req.json<Wishes>();
  const { vehicle_type_id, full_day_selected_amount: days = 1 } = wishes;
  const catalogue = extrasOf(vehicle_type_id, 'full_day', companyOf(c, wishes.company_id));
  if (!catalogue || wishes.time_type !== 'full_day') throw invalid('Say which full day');
  // The extra is found by its name in the catalogue, so renaming it there would lose the overtime
  // hours here.
  const overtime = catalogue.extra_requirements_negative_position.data.find(
    ({ name }) => name === 'Overtime hour',
  );
  const hours = wishes.booking_extra_requirements_attributes?.find(
    ({ extra_requirement_id }) => extra_requirement_id === overtime?.id,
  )?.selected_amount;
  return c.json({ transit_time: fullDaySeconds(vehicle_type_id, days, hours) });
});

/** core/api/v4 */
export const pricing = refusing();

/**
 * Held by the module rather than a sandbox, so quote ids do not repeat between sandboxes in one
 * process.
 */
let quotesGiven = 0;

pricing.post('/pricing/calculate', async (c) => {
  const wishes = await c.req.json<Wishes & { enable_quote?: boolean }>();
  if (!wishes.enable_quote) return answerTally(c, wishes);

  const occasion = occasionOf(c, wishes.booking_id);
  const { edited, customer, now } = occasion;
  const price = priceBooking(wishes, occasion);
  const { quotes, switches } = c.env.world.offers;
  const quote_id = `quote-${++quotesGiven}`;
  // In seconds of the world's clock: at 1000 with `quoteSeconds` 300, the quote runs out at 1300.
  const expiresAt = now + switches.quoteSeconds;
  quotes.set(quote_id, { customerId: customer?.id, wishes, price, expiresAt });

  // A payment is begun only when an existing booking is edited with `is_ceb` and its price rises.
  const paysMore = edited && wishes.is_ceb && price.payment_changed_price_status === 'increase';
  const order = { amount: price.total_fees, terms: wishes.payment_attributes };
  // The stored quote keeps `extras` and `atStops`; only the answer goes without them.
  const { extras: _, atStops: __, ...object } = price;
  return c.json({
    quote_id,
    has_update_price: edited !== undefined && price.subtotal !== edited.subtotal,
    payment: paysMore ? beginPayment(c.env, edited, { ...order, purpose: 'edit' }) : null,
    object,
  });
});
