/*
 * The header texts, the texts of shared bookings and the display values from `./bookingInfo` are
 * checked here against a clock that stands still at `NOW`. Most cases start from one sandbox
 * booking, and each row of a table names just the fields that decide its text, so a row reads as a
 * rule. The expectations are the finished English texts, so a changed translation fails here as
 * well as changed logic. The language is shared between the tests, and the one that changes it has
 * to change it back.
 */
import '@sandbox/vehicleTexts';
import { i18nInstance } from '@common/i18n/translate';
import { aBooking } from '@sandbox/world/bookings';
import { aRoute } from '@sandbox/world/stops';
import { USER_ROLE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import * as info from './bookingInfo';
import { getInboundPickupStatus, getInboundStatus, getStatusHeader } from './status';

/**
 * In seconds, like the stamps of the records. It is 20:26:40 in UTC, so the expected clock times
 * hold only where dates are formatted in UTC.
 */
const NOW = 1_780_000_000; // 20:26, 28-May-26
const HOUR = 3600;
const arrived = { arrived_at: NOW };
const signed = { has_signature: true, signature_updated_at: NOW };

/**
 * The wishes are spread last and win over the sandbox's own values. The empty vehicle type leaves
 * out the tracking hours, so a row that depends on them has to bring its own.
 */
const booking = (wishes: VehicleBookingRecord): VehicleBookingRecord => ({
  ...aBooking({ now: NOW, vehicle_type: {} }),
  ...wishes,
});

// Jest wants milliseconds, hence the factor. With the clock frozen, a pickup at exactly `NOW`
// tests the boundary itself and can't slip past it during the run.
beforeEach(() => void jest.useFakeTimers({ now: NOW * 1000 }));
afterEach(() => void jest.useRealTimers());

/**
 * One hour ahead and without tracking hours, this is still "Confirmed"; the rows below add the one
 * thing that changes it.
 */
const accepted = { status: 'driver_accept_booking', pickup_time: NOW + HOUR };
/**
 * The same status gives two texts: with a time limit for the review it is "Submitting Edits",
 * without one it falls through to "Confirmed".
 */
const edited = { status: 'fleet_timeout', is_major: true };
/**
 * Takes the changes to each stop in order, the pickup first, so the number in an expected text is
 * the position in this list.
 */
const onTheRoad = (...stops: Parameters<typeof aRoute>[0]) => ({
  status: 'delivery_in_progress',
  locations: aRoute(stops),
});
/**
 * With the pickup an hour away, 2 hours put the departure an hour into the past, so the driver is
 * going; 0.5 hours leave it half an hour ahead, so the booking is only confirmed.
 */
const ahead = (sending_eta_sms_period: number) => ({
  vehicle_type: { settings: { sending_eta_sms_period } },
});

// The optional third entry is the payment's status. Several rows combine fields on purpose to pin
// down which one wins: a failed payment over a completed delivery, and the driver's cancelling
// over the customer's.
test.each<[string, VehicleBookingRecord, string?]>([
  ['Payment Time Expired', { status: 'delivery_completed' }, 'presigned_timeout'],
  ['Payment Time Expired', accepted, 'failed'],
  ['Waiting for payment', { status: 'locating_driver' }, 'initiated'],
  ['Assigning', { status: 'locating_driver', isInbound: true }, 'initiated'],
  ['Submitting Edits', { ...edited, review_changes_timeout_at: NOW }],
  ['Confirmed', edited],
  ['At Pickup', { ...accepted, time_type: 'now', locations: aRoute([arrived, {}]) }],
  ['Going To Pickup', { ...accepted, time_type: 'now' }],
  ['Going To Pickup', { ...accepted, ...ahead(2) }],
  ['Confirmed', { ...accepted, ...ahead(0.5) }],
  ['Confirmed', accepted],
  ['Going To Pickup', { ...accepted, pickup_time: NOW }],
  ['Awaiting Reimbursement', { status: 'completed', need_confirmation: true }],
  ['Driver Canceled', { status: 'canceled', canceled_by_driver: true, canceled_by_customer: true }],
  ['You Canceled', { status: 'un_listed', canceled_by_customer: true }],
  ['Canceled', { status: 'cancel_to_edit', canceled_by_driver: true }],
  ['Re-assigning', { status: 'assigning_driver', canceled_by_driver: true }],
  ['', { status: 'undeliverable' }],
  ['In Progress', { status: 'in_progress', locations: [] }],
  ['Going To Destination', onTheRoad(signed, {})],
  ['Going To Destination', onTheRoad(arrived, {})],
  ['At Destination', onTheRoad(signed, arrived)],
  ['Going To Destination 1', onTheRoad({}, {}, {}, {})],
  ['At Destination 1', onTheRoad(signed, arrived, {}, {})],
  ['Going To Destination 2', onTheRoad(signed, { ...arrived, ...signed }, {}, {})],
  // Nobody signed where the goods could not be delivered.
  ['Going To Destination 3', onTheRoad(signed, arrived, { ...arrived, ...signed }, {})],
])('the header says "%s"', (text, ...[wishes, payment]) => {
  // The rest pattern leaves `payment` undefined in rows of two entries. `true` asks for
  // "Re-assigning", which the "Assigning" rows don't get, as neither flag for it is set in them.
  expect(getStatusHeader(booking(wishes), true, payment)).toBe(text);
});

test('the header without a booking, on the live map, and in another language', async () => {
  expect(getStatusHeader(undefined)).toBe('');
  const declined = booking({ status: 'assigning_driver', canceled_by_driver: true });
  // The driver canceled here too, but without the second argument the header keeps to the plain
  // "Assigning".
  expect(getStatusHeader(declined)).toBe('Assigning');
  await i18nInstance.changeLanguage('id');
  const indonesian = getStatusHeader(declined);
  // Goes back to English before the expectation, so that a failure there doesn't leave the later
  // tests in Indonesian.
  await i18nInstance.changeLanguage('en');
  expect(indonesian).not.toMatch(/Assigning|bookingStatus/);
});

test('a shared booking is told to its sender and its recipients in their own way', () => {
  // The own stop is the one at position 1, so the route's last stop can stay open while the
  // recipient is already done.
  const shared = { status: 'delivery_in_progress', recipient_dropoffs: [1] };
  // Both the stamp and the status are needed: a stop that is merely signed doesn't complete the
  // recipient's part.
  const delivered = { ...signed, status: 'delivered' };
  const told = (userRole: USER_ROLE, ...stops: Parameters<typeof aRoute>[0]) => {
    const seen = booking({ ...shared, userRole, locations: aRoute(stops) });
    return [getInboundStatus(seen), getInboundPickupStatus(seen)];
  };
  expect(told(USER_ROLE.SENDER, {}, {}, {})).toEqual(['To Pickup', 'Inbound']);
  expect(told(USER_ROLE.SENDER, signed, {}, {})).toEqual(['Ongoing Delivery', 'Inbound']);
  expect(told(USER_ROLE.RECIPIENT, signed, {}, {})).toEqual(['Incoming Delivery', 'Inbound']);
  expect(told(USER_ROLE.RECIPIENT, signed, delivered, {})).toEqual([
    'Completed',
    'Inbound Completed',
  ]);
});

// The first argument is the stamp of the signature. At 0 the time type and the time asked for
// decide; otherwise the actual time is told, even for an immediate booking.
test('the pickup time, asked for or signed', () => {
  expect(info.handleFtlPickup(0, 'now', NOW)).toBe('Pickup: ASAP');
  expect(info.handleFtlPickup(0, 'schedule', NOW)).toBe('Pickup: 20:26, 28-May-26');
  expect(info.handleFtlPickup(NOW, 'now', 0)).toBe('Pick Up (Actual): 20:26, 28-May-26');
});

/**
 * Each source of the estimate has its own hour, so the text shows which one was read: 20:26 to
 * 21:26 is the original, 21:26 the current one and 19:26 the last arrival.
 */
const tallied = {
  status: 'delivery_in_progress',
  tally_enabled: true,
  original_estimate_values: [NOW, NOW + HOUR],
  tally_info: { current_estimate_values: [NOW + HOUR], last_drop_off_arrived_at: NOW - HOUR },
};
// A `canceled_at` of 0 counts as no stamp, and `updated_at` takes its place.
test.each<[string, VehicleBookingRecord]>([
  ['', accepted],
  ['Completed: 20:26, 28-May-26', { status: 'completed', completed_at: NOW }],
  // Without a stamp there is no date to tell.
  ['Completed', { status: 'completed', completed_at: null }],
  ['Canceled: 20:26, 28-May-26', { status: 'canceled', canceled_at: 0, updated_at: NOW }],
  ['Canceled', { status: 'canceled', canceled_at: null, updated_at: null }],
  ['Reach Final Stop By: 20:26 - 21:26, 28-May-26', { ...tallied, status: 'locating_driver' }],
  ['Reach Final Stop By: 20:26 - 21:26, 28-May-26', tallied],
  ['Reach Final Stop By: 21:26, 28-May-26', { ...tallied, current_estimate_status: 'late' }],
  ['Reach Final Stop By: 19:26, 28-May-26', { ...tallied, current_estimate_status: 'now' }],
  ['', { ...tallied, tally_enabled: false }],
])('the final stop says "%s"', (text, wishes) => {
  expect(info.handleReachFinalStopTimeForOutBound(booking(wishes))).toBe(text);
});

test('an address is shortened to the parts that are wanted', () => {
  const part = (long_name: string, ...types: string[]) => ({ long_name, short_name: '', types });
  const location = {
    name: 'Somewhere',
    address_components: [
      part('12', 'street_number'),
      part('Main Road', 'route'),
      part('Old Town', 'political', 'locality'),
      part('Country', 'country'),
    ],
  };
  // The order of the wanted types doesn't matter, as the parts keep the order of the address. "Old
  // Town" is found by its second type, and where nothing matches the location's name is given.
  const shorten = (...types: string[]) => info.getShortenAddress(location, types);
  expect(shorten('street_number', 'route')).toBe('12 Main Road');
  expect(shorten('locality', 'street_number', 'route')).toBe('12 Main Road, Old Town');
  expect([shorten(), shorten('plus_code')]).toEqual(['Somewhere', 'Somewhere']);
  expect(info.getShortenAddress(undefined, ['route'])).toBe('');
});

test('the way of a booking: where it ends, how far it is and what it costs', () => {
  const [pickup, ...rest] = aRoute([{}, {}, {}, {}, {}]);
  const five = booking({ locations: [pickup!, ...rest], total_distance: 1234.56, currency: 'Rp' });
  // The label is the position of the last stop: of five stops, counted from 0 at the pickup, that
  // is 4.
  expect(info.getLocationBlockData(five).desLocation?.iconLabel).toBe(4);
  expect(info.getDistanceAndFee({ ...five, display_total_fees: 85_000 })).toEqual({
    distance: { first: '1.234,6', second: 4 },
    price: { first: '85.000', second: undefined },
  });
  // A full-day booking that comes back to its pickup has no destination to show, and so neither a
  // distance nor a number of stops.
  const roundTrip = booking({ time_type: 'full_day', locations: [pickup!, pickup!] });
  expect(info.getLocationBlockData(roundTrip).desLocation).toBeUndefined();
  expect(info.getDistanceAndFee(roundTrip).distance).toEqual({ first: 0, second: 0 });

  // Only stop 2 has an estimate and it is the recipient's own, so the test fails if the route's
  // last stop, at 3, is taken instead.
  const tally_info = { original_estimate_values: [NOW] };
  const received = { isInbound: true, userRole: USER_ROLE.RECIPIENT, recipient_dropoffs: [2] };
  const inbound = { ...booking({ locations: aRoute([{}, {}, { tally_info }, {}]) }), ...received };
  expect(info.getLocationBlockData(inbound).desLocation).toMatchObject({
    time: 'Reach Stop By: 20:26, 28-May-26',
    iconLabel: 2,
  });
});

test('a fleet stands in for the driver it has yet to name', () => {
  const fleet_partner = { id: 7, name: 'Fleet', phone: '+62', photo_url: 'fleet.png' };
  const vehicle_type = { name: 'Van' };
  // Without a plate number the first text keeps its trailing space, and ids come out as text, with
  // an empty one for the missing driver.
  const found = info.getDriverAndFleetInfo({ vehicle_type, fleet_partner, driver: null });
  expect(found).toMatchObject({
    driverId: '',
    fleetId: '7',
    driverName: 'Fleet',
    firstText: 'Van ',
  });
  const vehicle = {
    vehicle_attributes: { plate_number: 'B 1' },
    vehicle_attributes_array: [{ key: 'vehicle_brand_name', value: 'Brand' }],
  };
  expect(info.getDriverAndFleetInfo({ vehicle_type, vehicle })).toMatchObject({
    firstText: 'Van - B 1',
    secondText: 'Brand',
  });
});
