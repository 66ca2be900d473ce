/*
 * Plays bookings through a sandbox and checks the records as well as the realtime nodes written
 * for them. step takes one named step, tick does what is due at this moment, and wait moves the
 * world's clock and takes the steps on the way. The helpers read a seeded booking, its event node
 * and its driver's position from the current sandbox, so they work only after the setup has run.
 */
import { createSandbox, type Sandbox } from '../backend/sandbox';
import { fileOf, HOUR, MINUTE } from './booking/facts';
import { seedBooking } from './booking/seeds';
import { STORY_NAMES, type StoryName, seededId } from './booking/stories';
import type { Booking, Stop } from './booking/types';
import { openBooking, possibleSteps, step, tick, wait } from './lifecycle';
import { distanceKm, type Point } from './markets';
import { employeeOf, personOf } from './people';

let sandbox: Sandbox;
// The clock measures its offset from Date.now(), so the fake timers come first and then move the
// world's time as they advance.
beforeEach(() => {
  jest.useFakeTimers();
  sandbox = createSandbox();
});
afterEach(() => jest.useRealTimers());

/**
 * This is the live record: later steps show in it without another lookup.
 */
const seed = (name: StoryName) => sandbox.world.bookings.get(seededId(name)) as Booking;
const node = (path: string) => sandbox.database.get(`staging/${path}`) as Record<string, unknown>;
const eventOf = ({ id, customer_id }: Booking) => node(`customers/${customer_id}/bookings/${id}`);
/**
 * The node's l holds the latitude first, then the longitude.
 */
const placeOf = ({ driver }: Booking) => {
  const [latitude, longitude] = node(`drivers/${driver?.id}`).l as number[];
  return { latitude, longitude } as Point;
};

test('a booking goes from its search to its proofs, and each step is told', () => {
  const booking = seed('searching');
  const [pickup, last] = booking.locations as [Stop, Stop];
  expect(eventOf(booking).customer_timeout_at).toBeGreaterThan(sandbox.world.clock.now());

  step(sandbox, booking.id, 'accept');
  // The comparison is of the whole node, so the search's customer_timeout_at has to be gone.
  expect(eventOf(booking)).toEqual({
    status: 'driver_accept_booking',
    version: expect.any(Number),
  });
  // Taken before the drive: the place to compare distances, the event to show that a quiet step
  // writes nothing, not even a new version.
  const [accepted, start] = [eventOf(booking), placeOf(booking)];
  step(sandbox, booking.id, 'drive', { share: 0.8 });
  expect(distanceKm(placeOf(booking), pickup)).toBeLessThan(distanceKm(start, pickup));
  expect(eventOf(booking)).toEqual(accepted);

  // Signing without arriving first works, as leaving a stop records the arrival itself.
  step(sandbox, booking.id, 'sign');
  step(sandbox, booking.id, 'arrive');
  expect(eventOf(booking).status).toBe('delivery_in_progress');
  expect(distanceKm(placeOf(booking), last)).toBe(0);

  step(sandbox, booking.id, 'sign');
  expect(eventOf(booking).status).toBe('delivery_completed');
  expect(booking.locations[1]?.proof_of_delivery_photos).not.toHaveLength(0);
  expect(() => step(sandbox, booking.id, 'cancel')).toThrow('cannot cancel');
});

test('a new booking lives by itself only in a living world', () => {
  // Opened before the world is alive, it gets no livedAt, and tick leaves it alone.
  const still = openBooking(sandbox, { time_type: 'now' }).booking;
  sandbox.world.isAlive = true;
  const living = openBooking(sandbox, { time_type: 'now' }).booking;
  const statuses = new Set([living.status]);
  // A tick takes one step at most per booking. Accepting takes 10 seconds, and each of two stops
  // about 77: twelve strides of 5, 5 to arrive, 12 to sign. That makes 164 of the 300 seconds.
  for (let second = 0; second < 5 * MINUTE; second += 1) {
    jest.advanceTimersByTime(1000);
    tick(sandbox);
    statuses.add(living.status);
  }
  // A set keeps the order of insertion, so this checks the sequence too.
  expect([...statuses]).toEqual([
    'locating_driver',
    'driver_accept_booking',
    'delivery_in_progress',
    'delivery_completed',
  ]);
  expect(still.status).toBe('locating_driver');
});

test('no driver takes an unpaid booking; paying starts the search, waiting ends the payment', () => {
  const [paid, left] = [seed('awaitingTransfer'), seed('awaitingCard')];
  const paymentEventOf = (booking: Booking) =>
    node(`customers/1001/events/payments/${fileOf(sandbox, booking).payments.booking?.id}`);
  expect(possibleSteps(sandbox, paid)).not.toContain('accept');
  expect(eventOf(paid).customer_timeout_at).toBeUndefined();

  step(sandbox, paid.id, 'pay');
  expect(paymentEventOf(paid)).toEqual({ status: 'paid', stream_id: paid.id });
  expect(eventOf(paid).customer_timeout_at).toBeDefined();

  // tick lets payments expire even for a booking that doesn't live by itself. No account number
  // was given out yet, hence 'presigned_timeout'.
  jest.advanceTimersByTime(30 * MINUTE * 1000);
  tick(sandbox);
  expect(paymentEventOf(left).status).toBe('presigned_timeout');
  expect(possibleSteps(sandbox, left)).not.toContain('pay');
});

// Nobody acts here; wait takes the steps that fall due. An unanswered edit, for one, is declined
// after five minutes, and the new search removes the driver.
test.each<[StoryName, number, object]>([
  ['searching', 10, { status: 'locating_driver' }],
  ['searching', 15, { status: 'locating_driver_timeout' }],
  ['assigning', 15, { status: 'assigning_driver_timeout', number_driver_timeout: 1 }],
  ['helped', 30, { status: 'canceled', canceled_status_was: 'cs_finding_driver' }],
  ['editAwaitingDriver', 5, { status: 'locating_driver', driver: null }],
  ['toReview', 60, { need_confirmation: false }],
])('%s, %i minutes later', (name, minutes, expected) => {
  wait(sandbox, minutes * MINUTE);
  expect(seed(name)).toMatchObject(expected);
});

test("a company's booking that is withdrawn for its edit gives its credit back", () => {
  const booking = sandbox.world.bookings.get(seededId('searching', employeeOf('ID'))) as Booking;
  const { cashback } = sandbox.world.offers;
  const company = Number(booking.company_id);
  const before = cashback[company] as number;
  // Set by hand, so exactly 500 must move to the company's wallet and leave the record.
  booking.cashback_credit_used = 500;
  step(sandbox, booking.id, 'cancelToEdit');
  expect([cashback[company], booking.cashback_credit_used]).toEqual([before + 500, 0]);
});

test('who takes over has a node and a place of his own', () => {
  const booking = seed('inProgress');
  // Copied first, because the step changes this same record.
  const before = { id: booking.driver_id, place: placeOf(booking) };
  step(sandbox, booking.id, 'takeOver');
  expect(booking.driver_id).not.toBe(before.id);
  expect(placeOf(booking)).not.toEqual(before.place);
});

test('every seed can take each step that it offers, and its time runs out without a fault', () => {
  for (const name of STORY_NAMES) {
    for (const next of possibleSteps(sandbox, seed(name))) {
      // A fresh booking for each step, or one step would change what the next one finds.
      const booking = seedBooking(sandbox, name, personOf('ID'));
      step(sandbox, booking.id, next);
      // A sum with a missing amount gives NaN without throwing, so it is looked for in the
      // record's own fields.
      const faults = Object.keys(booking).filter((field) => Number.isNaN(booking[field]));
      // The names are compared along, so that a failure tells which seed and step it was.
      expect([name, next, faults]).toEqual([name, next, []]);
    }
  }
  // Passes when nothing throws: a step that falls due but isn't possible would.
  wait(sandbox, 48 * HOUR);
});

test('the seeds are those of the start, whenever they are first looked at, and also in 1970', () => {
  const start = sandbox.world.clock.now();
  sandbox.world.clock.set(start + 5 * HOUR);
  // Looked up five hours later, the seed is still dated from the start.
  expect(seed('searching').created_at).toBeLessThan(start);
  for (const now of [0, 300]) expect(createSandbox(now).world.bookings.size).toBeGreaterThan(0);
});
