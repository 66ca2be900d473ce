import '@sandbox/vehicleTexts';
import { aBooking, type Stop } from '@sandbox/world/bookings';
import { aRoute } from '@sandbox/world/stops';
import { USER_ROLE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getBookingTimelineData } from './timeline';

const NOW = 1_780_000_000; // 20:26, 28-May-26
const HOUR = 3600;
const DONE = { has_signature: true, signature_updated_at: NOW - HOUR, status: 'delivered' };
const ROAD = 'delivery_in_progress';

const shared = (status: string, stops: Partial<Stop>[], wishes: VehicleBookingRecord = {}) => ({
  ...aBooking({ now: NOW, status, locations: aRoute(stops), vehicle_type: {} }),
  isInbound: true,
  userRole: USER_ROLE.SENDER,
  ...wishes,
});
const received = (...recipient_dropoffs: number[]) => ({
  userRole: USER_ROLE.RECIPIENT,
  recipient_dropoffs,
});

const MARKS = { COMPLETED: '✓', IN_PROGRESS: '…', PENDING: '' };
/** "✓PICKUP", "…DIVIDER 1-2", "DELIVERY_NUMBER 3". */
const draw = (booking: VehicleBookingRecord) =>
  getBookingTimelineData(booking).map(({ type, status, index, from, to }) =>
    [MARKS[status] + type, index ?? (from && `${from}-${to}`)].filter(Boolean).join(' '),
  );

beforeEach(() => void jest.useFakeTimers({ now: NOW * 1000 }));
afterEach(() => void jest.useRealTimers());

test('only a shared booking has a timeline', () => {
  expect(draw(shared(ROAD, [{}, {}], { isInbound: false }))).toEqual([]);
  expect(draw(shared(ROAD, [{}, {}], { userRole: USER_ROLE.NONE }))).toHaveLength(3);
});

const accepted = (pickupIn: number, time_type = 'schedule') =>
  shared('driver_accept_booking', [{}, {}], { pickup_time: NOW + pickupIn * HOUR, time_type });

test.each<[string, VehicleBookingRecord, string]>([
  ['is being assigned', shared('locating_driver', [{}, {}]), '…BOOKED DRIVER_DISPATCH PICKUP'],
  ['waits for its driver', accepted(5), '✓BOOKED …DRIVER_DISPATCH PICKUP'],
  ['has its driver on the way', accepted(1), '✓BOOKED ✓DRIVER_DISPATCH …PICKUP'],
  ['is quick', accepted(5, 'now'), '✓BOOKED ✓DRIVER_DISPATCH …PICKUP'],
])('a booking that %s', (_, booking, steps) => {
  expect(draw(booking).join(' ')).toBe(`${steps} DELIVERY_TO`);
});

test('the sender follows every stop', () => {
  const first = ['✓BOOKED', '✓DRIVER_DISPATCH'];
  expect(draw(shared(ROAD, [{}, {}, {}]))).toEqual([
    ...first,
    '…PICKUP',
    'DELIVERY_NUMBER 1',
    'DELIVERY_NUMBER 2',
  ]);
  const after = ['✓PICKUP', '✓DELIVERY_NUMBER 1'];
  expect(draw(shared(ROAD, [DONE, DONE, {}]))).toEqual([...first, ...after, '…DELIVERY_NUMBER 2']);
  for (const status of [ROAD, 'delivery_completed', 'canceled']) {
    const stops = status === ROAD ? [DONE, DONE, DONE] : [{}, {}, {}];
    expect(draw(shared(status, stops))).toEqual([...first, ...after, '✓DELIVERY_NUMBER 2']);
  }
});

test("a recipient sees others' stops as one", () => {
  const mine = shared(ROAD, [DONE, {}, {}, {}, {}], received(3));
  expect(draw(mine).slice(2)).toEqual(['✓PICKUP', '…DIVIDER 1-2', 'DELIVERY_NUMBER 3']);
  expect(getBookingTimelineData(mine).slice(2)).toMatchObject([
    { isNextItemDivider: true },
    {},
    { isPreviousDivider: true, isShowNumberIcon: false },
  ]);
  const two = shared(ROAD, [DONE, DONE, {}, {}, {}], received(2, 4));
  expect(draw(two).slice(3)).toEqual([
    '✓DIVIDER 1-1',
    '…DELIVERY_NUMBER 2',
    'DIVIDER 3-3',
    'DELIVERY_NUMBER 4',
  ]);
});

test('each step tells its time', () => {
  const times = (booking: VehicleBookingRecord) =>
    getBookingTimelineData(booking).map(({ dateTime }) => dateTime);
  const wishes = { accepted_at: NOW - 3 * HOUR, pickup_time: NOW };
  const dispatched = ['17:26, 28-May-26', '18:26, 28-May-26'];
  expect(times(shared(ROAD, [{}, {}], wishes))).toEqual([...dispatched, '20:26, 28-May-26', '']);
  const tally_info = { current_estimate_values: [NOW + HOUR] };
  expect(times(shared(ROAD, [DONE, { tally_info }], wishes))).toEqual([
    ...dispatched,
    // The signing, once the pickup is signed.
    '19:26, 28-May-26',
    '21:26, 28-May-26',
  ]);
  const late = times(shared(ROAD, [{}, {}], { ...wishes, accepted_at: NOW - HOUR }));
  expect(late.slice(0, 2)).toEqual(['19:26, 28-May-26', '19:26, 28-May-26']);
});
