/*
 * Checks that the header's title follows the clock by itself: the booking is rendered once, a
 * minute passes, and the title is read again.
 */
import { openSandbox, renderScreen } from '@sandbox/testing';
import { aBooking } from '@sandbox/world/bookings';
import { act, screen } from '@testing-library/react-native';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { LiveMapHeader } from './LiveMapHeader';

/**
 * In seconds, like the booking's times; the fake clock takes milliseconds, hence the factor 1000
 * below.
 */
const NOW = 1_780_000_000;
const HOUR = 3600;

beforeEach(() => void jest.useFakeTimers({ now: NOW * 1000 }));
afterEach(() => void jest.useRealTimers());

const tallied = { tally_enabled: true, vehicle_type_transit_time_enabled: true };

// Title before and after one minute. The pickup is 2 h and 50 s away, so 60 seconds carry it
// across the two-hour mark, to 1 h 59 min 50 s, and the title changes.
test.each<[string, VehicleBookingRecord, string, string]>([
  [
    'the time that remains',
    {
      ...tallied,
      status: 'delivery_in_progress',
      current_estimate_status: 'remaining',
      original_estimate_values: [NOW + 2 * HOUR],
    },
    '2h remaining',
    '1h 59m remaining',
  ],
  [
    'a booking whose driver sets out',
    { status: 'driver_accept_booking', time_type: 'schedule', pickup_time: NOW + 2 * HOUR + 50 },
    'Confirmed',
    'Going To Pickup',
  ],
  [
    'a status that has no estimate',
    { ...tallied, status: 'fleet_timeout', current_estimate_status: 'waiting_for_pickup' },
    'Confirmed',
    'Confirmed',
  ],
])('follows %s without any news of the booking', async (_what, wishes, before, after) => {
  openSandbox();
  const booking = { ...aBooking({ now: NOW }), ...wishes } as VehicleBookingRecord;
  await renderScreen(<LiveMapHeader booking={booking} />);
  expect(screen.getByTestId('topBarTitleLarge')).toHaveTextContent(before);
  // Just the clock moves: no new props and no action, so a changed title must come from the
  // header's own timer.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(screen.getByTestId('topBarTitleLarge')).toHaveTextContent(after);
});
