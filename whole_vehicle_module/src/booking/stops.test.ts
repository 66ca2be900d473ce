/*
 * Follows the driver and the recipient along made-up routes and checks which stop is next for
 * each, when the driver may be shown, and who a customer is to a booking. Routes are given as a
 * list of changes to the stops, the pickup first, and positions count from 0. The clock stands
 * still at `NOW`, so the limits in hours can be tested exactly.
 */
import { aBooking, type Stop } from '@sandbox/world/bookings';
import { aRoute } from '@sandbox/world/stops';
import { USER_ROLE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import * as stops from './stops';
import { getCurrentAccount, getUserRole, isPayer } from './userRole';

const NOW = 1_780_000_000;
const HOUR = 3600;
/**
 * Signed and delivered, which ends the stop for the driver too; `SIGNED` alone ends it only for
 * the recipient.
 */
const DONE = { has_signature: true, signature_updated_at: NOW - HOUR, status: 'delivered' };
const SIGNED = { has_signature: true, signature_updated_at: NOW - HOUR };

const route = (changes: Partial<Stop>[], wishes: Record<string, unknown> = {}) =>
  aBooking({ now: NOW, locations: aRoute(changes), ...wishes }) as VehicleBookingRecord;
/**
 * `mine` holds the positions of the recipient's own stops. Both the flag and the role are needed,
 * or the functions answer for the driver's stop.
 */
const asRecipient = (changes: Partial<Stop>[], mine: number[], wishes = {}) =>
  route(changes, {
    isInbound: true,
    userRole: USER_ROLE.RECIPIENT,
    recipient_dropoffs: mine,
    ...wishes,
  });

beforeEach(() => void jest.useFakeTimers({ now: NOW * 1000 }));
afterEach(() => void jest.useRealTimers());

test('the driver leaves a stop that is signed and finished, the recipient one that is either', () => {
  // The driver is still at stop 1, which lacks its status, while the recipient has moved on to
  // stop 2, so one stop comes first.
  const booking = asRecipient([DONE, SIGNED, {}], [1, 2]);
  expect(stops.getBookingCurrentDestinationIndex(booking)).toBe(1);
  expect(stops.getMyDestinationIndex(booking)).toBe(2);
  expect(stops.getMyCurrentDestinationLocation(booking)).toBe(booking.locations?.[2]);
  expect(stops.getNumberDestinationBeforeRecipient(booking)).toBe(1);
  expect(stops.getMyDestinationIndex({ ...booking, isInbound: false })).toBe(1);
});

test('a finished route has no current stop, and its recipient none before it', () => {
  const booking = asRecipient([DONE, DONE, DONE], [1]);
  // The search gives -1, which is raised to 0, so the index alone can't tell a finished route from
  // one at its pickup.
  expect(stops.getBookingCurrentDestinationIndex(booking)).toBe(0);
  expect(stops.getBookingCurrentDestinationLocation(booking)).toBeUndefined();
  expect(stops.getMyDestinationIndex(booking)).toBe(-1);
  // The recipient's -1 less the driver's 0 is -1, not 0, so the two aren't taken for the same
  // stop.
  expect(stops.isSameInboundAndOutboundDestination(booking)).toBe(false);
  expect(stops.isMyLastDestinationCompleted(booking)).toBe(true);
  expect(stops.getBookingCurrentDestinationIndex({})).toBe(0);
});

/**
 * `pickupIn` is in hours from `NOW`, and the wishes can replace any field after that.
 */
const accepted = (pickupIn: number, wishes: VehicleBookingRecord = {}) => ({
  ...route([{}, {}], { status: 'driver_accept_booking', pickup_time: NOW + pickupIn * HOUR }),
  ...wishes,
});
const hours = (sending_eta_sms_period: number) => ({ settings: { sending_eta_sms_period } });
/**
 * Takes the field away altogether: a stamp of 0 means unsigned, whereas a missing one counts as
 * signed.
 */
const withoutStamp = aRoute([{}, {}]).map(({ signature_updated_at: _, ...stop }) => stop);

// Two limits work together. At 2.1 hours the default of 2 has the driver leave in 0.1 hours, so
// nothing is shown. With 0 hours that default still applies and a pickup in one hour passes it,
// but the check for being too early takes the 0 as it is and hides the driver.
test.each<[string, VehicleBookingRecord, boolean]>([
  ['on the road', accepted(9, { status: 'delivery_in_progress' }), true],
  ['on a quick booking', accepted(9, { time_type: 'now', vehicle_type: {} }), true],
  ['from two hours ahead', accepted(2, { vehicle_type: {} }), true],
  ['not earlier', accepted(2.1, { vehicle_type: {} }), false],
  [
    'not earlier by the millisecond',
    accepted(2.1, { pickup_time: (NOW + 2.1 * HOUR) * 1000 }),
    false,
  ],
  ['from as early as the vehicle type has it', accepted(3, { vehicle_type: hours(3) }), true],
  ['never ahead with 0 hours', accepted(1, { vehicle_type: hours(0) }), false],
  [
    'when a stop came without its stamp',
    accepted(9, { vehicle_type: {}, locations: withoutStamp }),
    true,
  ],
])('the driver is shown %s', (_, booking, isShown) => {
  expect(stops.isShowDriver(booking)).toBe(isShown);
});

test('a recipient sees the driver after the pickup, and how many stops come first', () => {
  const status = 'delivery_in_progress';
  const atPickup = asRecipient([{}, {}, {}, {}], [3], { status });
  const onTheRoad = asRecipient([DONE, {}, {}, {}], [3], { status });
  const isNext = asRecipient([DONE, DONE, DONE, {}], [3], { status });
  // At the pickup the driver's index is 0, which hides the driver from a recipient even on a
  // running delivery.
  expect([atPickup, onTheRoad, isNext].map(stops.isShowDriver)).toEqual([false, true, true]);
  // The label reads `isShowDriver` from the record and doesn't work it out, so it is set by hand
  // here. Only `onTheRoad` has stops in between: the driver heads to 1, the recipient waits at 3.
  const labels = [atPickup, onTheRoad, isNext].map((booking) =>
    stops.isShowTrailingText({ ...booking, isShowDriver: true }),
  );
  expect(labels).toEqual([false, true, false]);
  expect(stops.isShowTrailingText(onTheRoad)).toBe(false);
});

test('who the customer is to a booking, and whether they pay', () => {
  const user = { id: 1, phone: '+62811' };
  const mine = { recipient_phone: user.phone, is_payer: true };

  // Owning the pickup at position 0 makes a sender, even with other stops besides.
  expect([[0, 2], [2], [], null].map((own) => getUserRole({ recipient_dropoffs: own }))).toEqual([
    USER_ROLE.SENDER,
    USER_ROLE.RECIPIENT,
    USER_ROLE.NONE,
    USER_ROLE.NONE,
  ]);
  expect(isPayer(asRecipient([{}, {}, { is_payer: true }], [2]), user)).toBe(true);
  // The phone fits and the stop pays, but it isn't among the recipient's own.
  expect(isPayer(asRecipient([{}, mine, {}], [2]), user)).toBe(false);
  expect(isPayer(asRecipient([mine, {}], [0, 1]), user)).toBe(true);
  expect(isPayer(asRecipient([{ is_payer: true }, {}], [0, 1]), user)).toBe(false);
  // A sender pays only by the pickup, so a paying stop further on doesn't count, even with the
  // sender's phone.
  expect(isPayer(asRecipient([{}, mine], [0, 1]), user)).toBe(false);

  const shared = asRecipient([{}, mine, {}], [1]);
  expect(stops.isExternalInboundBooking(shared, user.phone)).toBe(false);
  expect(stops.isExternalInboundBooking(shared, '+62899')).toBe(true);

  const employs = [{ company: { id: 1 } }, { company: { id: 2 }, is_selected: true }];
  // The selected employment wins over the first, which is only the fallback.
  expect(getCurrentAccount({ employs })).toBe(employs[1]);
  expect(getCurrentAccount({ employs: employs.slice(0, 1) })).toBe(employs[0]);
});
