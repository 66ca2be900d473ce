/*
 * Lets an outside caller watch bookings and push them along: list a customer's bookings, crowd her
 * list, run a lifecycle step, shift a payment's deadline, reset a seed or move the clock. The
 * handlers find a customer or booking by the number in the path and act on the one world in
 * `c.env`, so the next reader of that world meets the change. A summary's `steps` come from the
 * same `possibleSteps` that guards the step route, so what a listing offers is what that route
 * accepts while the state stays as it is.
 */
import { addCrowd } from '@sandbox/world/booking/crowd';
import { fileOf, isOpen } from '@sandbox/world/booking/facts';
import { openPaymentOf } from '@sandbox/world/booking/payments';
import { seedBooking } from '@sandbox/world/booking/seeds';
import { STORIES, STORY_NAMES, seededId } from '@sandbox/world/booking/stories';
import type { Booking, Payment } from '@sandbox/world/booking/types';
import {
  possibleSteps,
  type StepName,
  type StepOptions,
  setLiving,
  step,
  wait,
} from '@sandbox/world/lifecycle';
import { listedFor } from '@sandbox/world/listed';
import { CUSTOMERS, type Customer } from '@sandbox/world/people';
import { must, service } from './common';
import type { Sandbox } from './sandbox';

/** The lifecycle's steps and its clock, for those who reach the world over a port. */
export const controlBookings = service();

const summaryOf = (sandbox: Sandbox, booking: Booking, title: string) => ({
  id: booking.id,
  title,
  status: booking.status,
  story: fileOf(sandbox, booking).story,
  isLiving: Boolean(fileOf(sandbox, booking).livedAt),
  steps: possibleSteps(sandbox, booking),
});
export type BookingSummary = ReturnType<typeof summaryOf>;

/** What the customer has booked herself, the newest first, and then her seeds. */
const summariesFor = (sandbox: Sandbox, customer: Customer) => {
  const { bookings } = sandbox.world;
  // A Map yields its values in order of insertion, which is why reversing `made` at the end puts
  // the newest first. Bookings whose file names a story are left out, because the seeds are
  // gathered separately below.
  const made = [...bookings.values()]
    .filter((one) => one.customer_id === customer.id && !fileOf(sandbox, one).story)
    .map((one) => summaryOf(sandbox, one, `New: ${one.vehicle_type.name}, ${one.id}`));
  // Seeds keep the order of `STORY_NAMES`. One that is not in the world gives an empty array,
  // which `flatMap` drops.
  const seeded = STORY_NAMES.flatMap((name) => {
    const booking = bookings.get(seededId(name, customer));
    return booking ? summaryOf(sandbox, booking, STORIES[name].title) : [];
  });
  return [...made.reverse(), ...seeded];
};

controlBookings.get('/customers/:id/bookings', (c) => {
  // A path that is no number becomes NaN, which equals no id, so it ends as not found too.
  const customer = CUSTOMERS.find(({ id }) => id === Number(c.req.param('id')));
  return customer ? c.json(summariesFor(c.env, customer)) : c.notFound();
});

/** Fills the Ongoing tab up to `count` cards, of which `countingDown` show a deadline. */
controlBookings.post('/customers/:id/cards', async (c) => {
  const customer = CUSTOMERS.find(({ id }) => id === Number(c.req.param('id')));
  if (!customer) return c.notFound();
  const wanted = await c.req.json<{ count?: number; countingDown?: number; companyId?: number }>();
  const { count = 200, countingDown = 20, companyId } = wanted;
  const reader = { customer, companyIds: companyId ? [companyId] : [] };
  const shown = listedFor(c.env, reader).filter(
    ({ card, kind, isOngoing }) => isOngoing && kind !== 'inbound' && !card.is_ltl,
  );
  // A card counts down if it awaits confirmation or, for `ftl` alone, if its payment is still
  // open.
  const counting = shown.filter(
    ({ card, kind }) =>
      card.need_confirmation || (kind === 'ftl' && isOpen(card.payment as Payment)),
  );
  // Only the shortfall is added and no card is taken away: 200 wanted with 150 shown adds 50, with
  // 210 shown it adds none. Deadlines are topped up by the same rule, so 20 wanted with 5 counting
  // asks for 15 more.
  const added = Math.max(0, count - shown.length);
  addCrowd(c.env, reader, added, Math.max(0, countingDown - counting.length));
  return c.json({ added });
});

/** `{ seconds: 8 }` leaves so long for the open payment. */
controlBookings.post('/bookings/:id/deadline', async (c) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  // An unknown booking leaves `payment` undefined and so meets the same 409 as a booking with
  // nothing to pay.
  const payment = booking && openPaymentOf(c.env, booking);
  must(payment, 409, 'There is no open payment');
  const { seconds } = await c.req.json<{ seconds: number }>();
  // Counted from the world's clock, not the machine's: at 1000, 8 seconds give 1008.
  payment.expired_at = c.env.world.clock.now() + seconds;
  return c.json(payment);
});

controlBookings.get('/bookings/:id', (c) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  return booking ? c.json(booking) : c.notFound();
});

controlBookings.post('/bookings/:id/step', async (c) => {
  const { name, ...options } = await c.req.json<{ name: StepName } & StepOptions>();
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  if (!booking) return c.notFound();
  const { id, status } = booking;
  // The check has to precede `step`, so that a step which the booking's present state does not
  // allow is refused before anything changes.
  must(
    possibleSteps(c.env, booking).includes(name),
    409,
    `Booking ${id} (${status}) cannot ${name}`,
  );
  return c.json(step(c.env, id, name, options));
});

controlBookings.post('/bookings/:id/living', async (c) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  if (!booking) return c.notFound();
  const { isLiving } = await c.req.json<{ isLiving: boolean }>();
  setLiving(c.env, booking, isLiving);
  return c.json({ isLiving });
});

controlBookings.post('/bookings/:id/reset', (c) => {
  // The id is traced back to its story and customer by trying each pair. The booking itself is not
  // looked up, so it need not be in the world to be seeded again.
  for (const customer of CUSTOMERS) {
    const name = STORY_NAMES.find((one) => seededId(one, customer) === Number(c.req.param('id')));
    if (name) return c.json(seedBooking(c.env, name, customer));
  }
  return c.notFound();
});

/** `{ wait: 600 }` lets time pass; `{ set: time }` only moves the hands; `isAlive` is for new bookings. */
controlBookings.post('/clock', async (c) => {
  const wanted = await c.req.json<{ wait?: number; set?: number; isAlive?: boolean }>();
  const { world } = c.env;
  // The hands are set before time passes, so a body with both waits from the new time. Zero counts
  // as absent for either, while `isAlive: false` is heeded because `??` passes over only null and
  // undefined.
  if (wanted.set) world.clock.set(wanted.set);
  if (wanted.wait) wait(c.env, wanted.wait);
  world.isAlive = wanted.isAlive ?? world.isAlive;
  return c.json({ now: world.clock.now(), isAlive: world.isAlive });
});
