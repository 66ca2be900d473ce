/*
 * Checks the card rules through their finished texts, with the clock held at one moment. Small
 * builders make records for a status, a route or an estimate, and the tables run them through the
 * FTL, LCL and inbound views, the estimate badge and the formatters. The last test feeds the
 * sandbox server's cards through the same functions, to catch missing values that the handmade
 * records don't have.
 */
import { bookingCard } from '@common/booking/cardRecord';
import { i18nInstance } from '@common/i18n/translate';
import { openSandbox } from '@sandbox/testing';
import { listedFor } from '@sandbox/world/listed';
import { personOf } from '@sandbox/world/people';
import type { BookingCardRecord as Card } from '../types';
import { getDriverAndFleetInfo, handleTallyETA } from './cardData';
import {
  CANCELED_IMAGE,
  COMPLETED_IMAGE,
  getShortenAddress,
  handleFTLBooking,
  handleInboundBooking,
  handleLCLBooking,
} from './cardViews';
import {
  formatDate,
  formatDayRange,
  formatEtaTime,
  formatTimeFetchMyBooking,
  getPaymentLabel,
} from './dates';
import { getFeeString } from './money';

/**
 * In seconds, like the server's times; badge results are in milliseconds, so one hour appears
 * there as 3,600,000.
 */
const HOUR = 3600;
/** 9:05 on 5 March 2024. */
const NOW = 1_709_629_500;
/**
 * The same moment as ISO text, to show that a range may mix both forms.
 */
const text = (seconds: number) => new Date(seconds * 1000).toISOString();
/**
 * A stop that was reached and signed. Leaving out the signature makes it one where the van still
 * stands.
 */
const done = { arrived_at: true, signature_updated_at: NOW };

beforeEach(() => {
  // Jest wants milliseconds. A fixed clock keeps "today", the time left and the hours to a pickup
  // the same on each run.
  jest.useFakeTimers({ now: NOW * 1000 });
  require('@app/texts');
});
// Gives the real clock back, so that the frozen one doesn't outlast a test.
afterEach(() => jest.useRealTimers());

// The sign is taken off before rounding, so -2.5 becomes 3 and then "-Rp 3". Text that is no
// number ends as 0, and an empty symbol leaves no space in front.
test.each([
  [1234.5, 'Rp', 'Rp 1.235'],
  [-2.5, 'Rp', '-Rp 3'],
  ['x', 'Rp', 'Rp 0'],
  [1e6, '', '1,000,000'],
])('%s in "%s" reads %s', (amount, symbol, expected) => {
  expect(getFeeString(amount, symbol)).toBe(expected);
});

// The first two rows hold the line between undefined, which is now, and null, which is 1970.
// Sixteen hours after 9:05 is 1:05 the next day, so that range needs both dates. Thirty hours on
// is still tomorrow, while 48 hours on has to show its date.
test.each<[string, () => string]>([
  ['5-Mar-24', () => formatDate(undefined)],
  ['1-Jan-70', () => formatDate(null)],
  ['05-Mar-2024', () => formatDate(String(NOW), 3)],
  ['9:05 - 10:05, 5-Mar-24', () => formatDayRange(NOW, text(NOW + HOUR), 'ftl')],
  ['9:05 to 10:05, 5-Mar-24', () => formatDayRange(NOW, NOW + HOUR)],
  ['9:05, 5-Mar-24 to 1:05, 6-Mar-24', () => formatDayRange(NOW, NOW + 16 * HOUR, 'ftl')],
  ['1h 30m, 2h, 0m', () => [5_400_000, 7_200_000, 59_000].map(formatEtaTime).join(', ')],
  ['pay by 15:05, today', () => getPaymentLabel(NOW + 6 * HOUR, 'ID')],
  ['pay by 3:05 pm, tomorrow', () => getPaymentLabel(String(NOW + 30 * HOUR), 'PH')],
  ['pay by 9:05, 7-Mar-24', () => getPaymentLabel(NOW + 48 * HOUR, null)],
  ['', () => getPaymentLabel(0, 'ID')],
])('a time reads "%s"', (expected, format) => {
  expect(format()).toBe(expected);
});

test('cards translate the month, requests do not', async () => {
  await i18nInstance.changeLanguage('id');
  const texts = [formatDate('2024-05-09'), formatTimeFetchMyBooking('2024-05-09')];
  // Switched back before the assertion, so that a failure can't leave the other language on for
  // the tests that follow.
  await i18nInstance.changeLanguage('en');
  expect(texts).toEqual(['9-Mei-24', '9-May-24']);
});

/**
 * A pickup that many hours after NOW. An omitted period tests the default of one hour, and 0 tests
 * that zero is not taken for missing.
 */
const accepted = (hours: number, sending_eta_sms_period?: number): Card => ({
  status: 'driver_accept_booking',
  pickup_time: NOW + hours * HOUR,
  vehicle_type: { settings: { sending_eta_sms_period } },
});
/**
 * The stops of a van under way, in route order with the pickup first.
 */
const moving = (...data: object[]): Card => ({
  status: 'delivery_in_progress',
  locations: data,
});

// Many rows carry a second flag that would give another label, and so pin the order of the checks.
// The first one needs confirmation as well, yet the expired payment wins; the canceled one has
// both flags, and the customer comes first. A pickup 0.1 hours away stays "Confirmed" with a
// period of 0, because 0.1 is not below 0.
test.each<[string, Card, string?]>([
  [
    'Payment Time Expired',
    { ...accepted(1), need_confirmation: true, payment: { status: 'presigned_timeout' } },
    CANCELED_IMAGE,
  ],
  [
    'Waiting for payment',
    { status: 'approved', need_confirmation: true, payment: { status: 'initiated' } },
  ],
  ['Awaiting Reimbursement', { status: 'delivery_completed', need_confirmation: true }],
  ['Confirmed', { ...accepted(1), payment: { status: 'presigned' } }],
  ['Confirmed', { ...accepted(1), payment: { status: 'failed' } }],
  ['Going To Pickup', accepted(0.9)],
  ['Confirmed', accepted(0.1, 0)],
  ['At Pickup', { ...accepted(5), locations: [{ arrived_at: true }] }],
  ['Re-assigning', { status: 'locating_near_driver', canceled_by_driver: true }],
  ['Assigning', { status: 'locating_driver_timeout', canceled_by_driver: true }],
  [
    'You Canceled',
    { status: 'canceled', canceled_by_customer: true, canceled_by_driver: true },
    CANCELED_IMAGE,
  ],
  ['Completed', { status: 'delivery_completed' }, COMPLETED_IMAGE],
  ['completed', { status: 'completed' }],
  ['In Progress', moving()],
  ['Going To Destination 1', moving({ arrived_at: true }, {}, {})],
  ['At Destination', moving(done, { arrived_at: true })],
  ['Going To Destination 2', moving(done, done, {}, {})],
  // Nobody signed where the goods could not be delivered.
  ['Going To Destination 3', moving(done, { arrived_at: true }, done, {})],
])('the label "%s" of %j', (status, card, ...[iconUri]) => {
  // A row without a third cell expects no image, since iconUri is then undefined.
  const view = handleFTLBooking(card);
  expect([view.status, view.iconUri]).toEqual([status, iconUri]);
});

/**
 * Both offsets are in seconds. By default the plan is 10:05 and the current estimate 11:05 to
 * 12:05; a negative `late` puts the estimate before the plan, and a negative `planned` puts the
 * plan in the past.
 */
const estimated = (current_estimate_status: string | null, late = HOUR, planned = HOUR): Card => ({
  ...moving(done, {}),
  tally_info: {
    tally_enabled: true,
    current_estimate_status,
    original_estimate_values: [NOW + planned],
    current_estimate_values: [NOW + planned + late, NOW + planned + late + HOUR],
  },
});

// The two last cells are the pickup and the destination line, with undefined for a line that must
// be absent. The booking that found no driver has a cancel time on record and still shows none,
// because its status is outside the cancel-time group. A null estimate status has to show the
// plan, not an empty text.
test.each<[string, Card, string | undefined, string | undefined]>([
  ['an immediate booking', { status: 'approved', time_type: 'now' }, 'Pick up: ASAP', undefined],
  [
    'one that was canceled',
    { status: 'canceled', updated_at: NOW },
    undefined,
    'Canceled: 9:05, 5-Mar-24',
  ],
  [
    'one that found no driver',
    { status: 'assigning_driver_timeout', canceled_at: NOW },
    undefined,
    undefined,
  ],
  [
    'one without the time of its end',
    { status: 'completed', completed_at: null },
    'Pick up',
    'Completed',
  ],
  [
    'a van on schedule',
    estimated('on_schedule'),
    'Pick up (Actual): 9:05, 5-Mar-24',
    'Reach Final Stop By: 10:05, 5-Mar-24',
  ],
  [
    'a van of which nothing new is known',
    estimated(null),
    'Pick up (Actual): 9:05, 5-Mar-24',
    'Reach Final Stop By: 10:05, 5-Mar-24',
  ],
  [
    'a late van',
    estimated('late'),
    'Pick up (Actual): 9:05, 5-Mar-24',
    'Reach Final Stop By: 11:05 - 12:05, 5-Mar-24',
  ],
])('the time lines of %s', (_, card, ...times) => {
  const { pickupLocation, desLocation } = handleFTLBooking(card);
  expect([pickupLocation?.time, desLocation?.time]).toEqual(times);
});

// The same coordinates twice drop the row. A difference of 0.01 in longitude keeps it, with 2 as
// the index of the last of three stops. Two stops without coordinates must not pass for a return.
test('a full day that returns to its pickup has no destination row', () => {
  const rowFor = (...locations: object[]) =>
    handleFTLBooking({ time_type: 'full_day', locations }).desLocation;
  const place = { latitude: 1, longitude: 2 };
  expect(rowFor(place, place)).toBeUndefined();
  expect(rowFor(place, { ...place, longitude: 2.01 }, {})?.iconLabel).toBe(2);
  expect(rowFor({}, { name: 'Unplaced' })?.name).toBe('Unplaced');
});

// The types are asked for in the opposite order, one with a leading space, and a part without data
// lies between; the result still follows the address.
test('a short name keeps the order of the address', () => {
  const parts = [
    { long_name: 'Street', types: ['route'] },
    {},
    { long_name: 'Town', types: ['locality'] },
  ];
  expect(getShortenAddress([' locality', 'route'], parts)).toBe('Street, Town');
});

// The state alone is not enough. "Early" with an estimate an hour after the plan gives no badge,
// while "late" with one an hour before it keeps its badge and shows the size of the difference.
// "Remaining" needs a plan still ahead, and a booking that awaits confirmation has no badge at
// all.
test.each<[string, Card, string | undefined, number?]>([
  ['early', estimated('early', -HOUR), 'early', 3_600_000],
  ['called early, but late', estimated('early'), undefined],
  ['called late, but early', estimated('late', -HOUR), 'late', 3_600_000],
  ['with time left', estimated('remaining'), 'tallyRemaining', 3_600_000],
  ['with no time left', estimated('remaining', 0, -HOUR), undefined],
  ['over its time', estimated('over_time', 0, -HOUR), 'tallyOvertime', 3_600_000],
  ['delivered', { ...estimated('now'), need_confirmation: true }, undefined],
])('the estimate badge of a van %s', (_, card, tallyStatus, ...[eta]) => {
  const badge = handleTallyETA(card);
  expect([badge?.tallyStatus, badge?.eta]).toEqual([tallyStatus, eta]);
});

// A closing time of 0 leaves the caption alone instead of a date in 1970. The D2D row has the time
// type "now" and must show its pickup time all the same. Id 14 lies past the end of the labels and
// gives an empty status.
test.each<[Card, string[]]>([
  [{ status_id: 10, closing_time: 0 }, ['Awaiting Payment', 'Port A', 'Closing Time', 'Completed']],
  [
    { status_id: 11, closing_time: NOW, canceled_at: NOW },
    ['Canceled', 'Port A', 'Closing Time: 9:05, 5-Mar-24', 'Canceled: 9:05, 5-Mar-24'],
  ],
  [
    {
      status_id: 7,
      is_changed_timeline: true,
      service_type: { name: 'D2D' },
      time_type: 'now',
      pickup_time: NOW,
      arrive_final_destination: 'Friday',
    },
    ['On Ship', 'A', 'Pick up: 9:05, 5-Mar-24', 'Reach Final Stop By: Friday'],
  ],
  [{ status_id: 14 }, ['', 'Port A', 'Closing Time', '']],
])('the sea-freight card of %j', (card, expected) => {
  const view = handleLCLBooking({ ...card, locations: [{ name: 'A' }, { name: 'B' }] });
  const { status, pickupLocation: from, desLocation: to } = view;
  expect([status, from?.name, from?.time, to?.time]).toEqual(expected);
});

// 9:05 UTC is 17:05 in Makassar, eight hours ahead. The port's coordinates are what sets its
// clock.
test('a port closes by its own clock', () => {
  const makassar = { name: 'Makassar', latitude: -5.12, longitude: 119.41 };
  const view = handleLCLBooking({ closing_time: NOW, locations: [makassar] });
  expect(view.pickupLocation?.time).toBe('Closing Time: 17:05, 5-Mar-24');
});

// The pickup carries the phone "+62", so a user with that number is the contact and one with "+1"
// a recipient.
describe('an inbound card', () => {
  const pickup = { ...done, name: 'P', recipient_phone: '+62' };
  const signed = { ...done, name: 'A' };
  const ahead = { name: 'B', tally_info: { current_estimate_values: [NOW] } };
  const tally_info = { tally_enabled: true };

  // "hidden" appears where the tally is off. The recipient whose last drop-off is stop 1 of a
  // longer route still reads "Final Stop", as her own list decides. The contact with all stops
  // signed has no drop-offs listed, which leads to the blank row.
  test.each<[string, string | undefined, Card, object | undefined]>([
    ['before the pickup', '+1', { locations: [{}, ahead], recipient_dropoffs: [1] }, undefined],
    [
      'without phones, as a recipient',
      undefined,
      { locations: [done, {}, ahead], recipient_dropoffs: [2] },
      { name: 'B', time: 'hidden', iconLabel: 2 },
    ],
    [
      'at her last stop, which is not the last',
      '+1',
      { locations: [pickup, ahead, {}], recipient_dropoffs: [1], tally_info },
      { name: 'B', time: 'Reach Final Stop By: 9:05, 5-Mar-24', iconLabel: 1 },
    ],
    [
      'with her stops signed',
      '+1',
      { locations: [pickup, signed, ahead], recipient_dropoffs: [1] },
      { name: 'A', time: 'Completed: 9:05, 5-Mar-24', iconLabel: 1 },
    ],
    ['as the contact', '+62', { locations: [pickup, ahead] }, { name: 'B', iconLabel: 0 }],
    [
      'as the contact, all signed',
      '+62',
      { locations: [pickup, signed] },
      { name: '', time: '', iconLabel: 0 },
    ],
  ])('%s', (_, phone, card, row) => {
    // toEqual ignores undefined properties, so the contact's row may leave out its time.
    expect(handleInboundBooking(card, { phone }).desLocation).toEqual(row);
  });

  // No stop is signed here, so the completed time comes from the booking itself. The declined
  // booking has no cancel time and falls back on its last update.
  test.each<[Card, string, string, string | undefined]>([
    [
      { status: 'delivery_completed', completed_at: NOW },
      'Completed',
      COMPLETED_IMAGE,
      'Completed',
    ],
    [{ status: 'canceled', canceled_at: NOW }, 'Canceled', CANCELED_IMAGE, 'Canceled'],
    [
      { status: 'driver_declined_booking', updated_at: NOW },
      'Canceled',
      CANCELED_IMAGE,
      'Canceled',
    ],
    [{ status: 'assigning_driver_timeout' }, 'Canceled', CANCELED_IMAGE, undefined],
  ])('of the past: %j', (card, end, iconUri, caption) => {
    const stops = { locations: [{}, {}], recipient_dropoffs: [1] };
    // With no caption the expected time is undefined: the card reads canceled but has no time.
    expect(handleInboundBooking({ ...stops, ...card }, {}, 'past')).toMatchObject({
      status: `Inbound ${end}`,
      iconUri,
      desLocation: { time: caption && `${caption}: 9:05, 5-Mar-24` },
    });
  });
});

// The driver has no phone, so the fleet's is used beside the driver's name. A fleet without an id
// gives an empty text, not "undefined".
test('the driver block falls back on the fleet, field by field', () => {
  const card = { driver: { id: 1, name: 'Agus' }, fleet_partner: { name: 'Fleet', phone: '+62' } };
  expect(getDriverAndFleetInfo(card)).toMatchObject({
    driverName: 'Agus',
    phone: '+62',
    fleetId: '',
  });
});

test('every card that the server sends is read whole, and shows no missing value', () => {
  const customer = personOf('ID');
  for (const listed of listedFor(openSandbox().sandbox, { customer, companyIds: [] })) {
    const card = bookingCard(listed.card, 'card') as Card;
    // Makes sure that the record kept the field its status is read from; without it the views
    // would return an empty label and the check below would pass.
    expect(card).toHaveProperty(listed.kind === 'lcl' ? 'status_id' : 'status');
    const views = {
      ftl: () => handleFTLBooking(card, ['locality']),
      lcl: () => handleLCLBooking(card),
      inbound: () => handleInboundBooking(card, customer, listed.isOngoing ? undefined : 'past'),
    };
    const { status, pickupLocation: from, desLocation: to } = views[listed.kind]();
    const { firstText } = getDriverAndFleetInfo(card) ?? {};
    const texts = [status, from?.name, from?.time, to?.name, to?.time, firstText];
    // join writes a missing item as an empty text, so an absent row is fine here. What this
    // catches is "null", "undefined" or "NaN" pasted into a text, a NaN estimate, and a date in
    // 1970, which ends in "-70".
    expect([...texts, handleTallyETA(card)?.eta].join('|')).not.toMatch(/null|undefined|NaN|-70\b/);
  }
});
