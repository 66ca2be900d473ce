import '@sandbox/vehicleTexts';
import { aBooking } from '@sandbox/world/bookings';
import { aRoute } from '@sandbox/world/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getTallyStatus, isShowTallyView } from './tallyStatus';

const NOW = 1_780_000_000;
/** As the server writes times, `minutes` from now. */
const inMinutes = (minutes: number) => [new Date((NOW + minutes * 60) * 1000).toISOString()];

const booking = (wishes: VehicleBookingRecord): VehicleBookingRecord => ({
  ...aBooking({ now: NOW, status: 'delivery_in_progress' }),
  tally_enabled: true,
  vehicle_type_transit_time_enabled: true,
  ...wishes,
});
const estimates = (current_estimate_status: string, original?: number, current?: number) => ({
  current_estimate_status,
  original_estimate_values: original === undefined ? [] : inMinutes(original),
  current_estimate_values: current === undefined ? [] : inMinutes(current),
});

beforeEach(() => void jest.useFakeTimers({ now: NOW * 1000 }));
afterEach(() => void jest.useRealTimers());

test.each<[string, VehicleBookingRecord]>([
  ['Early by 1h 5m', estimates('early', 65, 0)],
  ['', estimates('early', 10, 10)],
  ['2h late', estimates('late', 0, 120)],
  ['', estimates('late', undefined, 120)],
  ['2h remaining', estimates('remaining', 120)],
  ['2h 10m overtime', estimates('over_time', -130)],
  ['On Schedule', estimates('on_schedule')],
  ['Now', estimates('now')],
  ['Waiting For Pickup', { ...estimates('late', 0, 120), status: 'booked' }],
  ['', { tally_info: estimates('late', 0, 120) }],
  ['', { ...estimates('now'), status: 'delivery_completed' }],
])('the estimate reads "%s"', (text, wishes) => {
  expect(getTallyStatus(booking(wishes))).toBe(text);
});

test('the estimate read in stamps is the same', () => {
  const [original, current] = [NOW + 3900, NOW];
  for (const unit of [1, 1000]) {
    const record = booking({
      current_estimate_status: 'early',
      original_estimate_values: [original * unit],
      current_estimate_values: [current * unit],
    });
    expect(getTallyStatus(record)).toBe('Early by 1h 5m');
  }
});

test('no estimate is shown while the driver waits at the pickup', () => {
  const waiting = {
    ...estimates('waiting_for_pickup'),
    status: 'booked',
    locations: aRoute([{ arrived_at: NOW }, {}]),
  };
  expect(isShowTallyView(booking(waiting))).toBe(false);
  expect(isShowTallyView(booking({ ...waiting, status: 'delivery_in_progress' }))).toBe(true);
  expect(isShowTallyView(booking({ ...waiting, status: 'booked', locations: [] }))).toBe(true);
  expect(isShowTallyView(booking({ ...estimates('now'), tally_enabled: false }))).toBe(false);
  expect(isShowTallyView(booking({ tally_info: estimates('now') }))).toBe(false);
});
