/*
 * Checks the texts chosen for the wait and the rule for following a booking on the map, as tables
 * of bookings with their expected results. The rows spread a few shared bookings and change single
 * fields, which shows what turns each result.
 */
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { canFollow, getLocatingTexts } from './rules';

const SOON = 'thisWillTake1To3Minutes';
const DECLINED = 'reassigningYouBookingBecause';
const edited = { status: 'locating_driver', is_major: true };
const reviewed = { status: 'driver_accept_booking', is_major: true, review_changes_timeout_at: 9 };

// The rows tell false, null and a missing answer apart: null while locating gives the short wait,
// but a missing answer while recovering gives the longer explanation.
test.each<[VehicleBookingRecord, string, string]>([
  [reviewed, 'submittingEdits', 'waitinggForYourDriver'],
  [{ ...edited, canceled_by_driver: true }, 'holdOnAMoment', 'weAreReAssignningYourBooking'],
  [{ ...edited, driver_accept_changed_request: false }, 'holdOnAMoment', DECLINED],
  [{ ...edited, driver_accept_changed_request: null }, 'reassigning', SOON],
  [{ ...edited, status: 'recovering', driver_accept_changed_request: true }, 'reassigning', SOON],
  [{ ...edited, status: 'recovering' }, 'reassigning', DECLINED],
  [{ status: 'recovering', canceled_by_driver: true }, 'assigning', SOON],
])('the wait of %j is called %s', (booking, title, description) => {
  expect(getLocatingTexts(booking)).toEqual([title, description]);
});

const arrived = { status: 'delivery_in_progress', locations: [{}, { status: 'delivered' }] };

// Arrival closes the map only for an inbound booking. With locations null there is no last stop to
// have been reached, so the same booking can be followed again.
test.each<[VehicleBookingRecord, boolean]>([
  [reviewed, true],
  [{ ...reviewed, driver_accept_changed_request: true }, false],
  [arrived, true],
  [{ ...arrived, isInbound: true }, false],
  [{ ...arrived, isInbound: true, locations: null }, true],
  [{ status: 'delivery_completed' }, false],
])('%j can be followed on the map: %s', (booking, expected) => {
  expect(canFollow(booking)).toBe(expected);
});
