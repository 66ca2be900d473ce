/*
 * Checks how a booking's record becomes first-step stops again, and which time type is offered
 * when it is booked again. Both functions are called directly on sample or bare records, so no
 * store takes part.
 */
import { aBooking } from '@sandbox/world/bookings';
import { getLocationsFromBooking, getTimeTypeToBookingAgain } from './bookingConversion';

const [pickup, dropOff] = aBooking().locations;

test('a booking’s stops come back with their own keys', () => {
  const extras = [
    { id: 1, extra_requirement_id: 5, selected_amount: 2, name: 'Helper', unit_price: 0 },
  ];
  // The empty name has to give way to the original one, which is why the third stop comes back as
  // Rina.
  const last = { ...dropOff!, id: 42, recipient_name: '', recipient_name_original: 'Rina' };
  const { locations } = aBooking({
    locations: [pickup!, dropOff!, { ...last, extra_requirement_locations: extras }],
  });
  const [first, second, third] = getLocationsFromBooking({ locations });
  expect(first).toMatchObject({ key: 'location-picker-pickup', type: 'PICKUP' });
  expect(second).toMatchObject({ address: dropOff!.name, type: 'DROP_OFF' });
  expect(third).toMatchObject({
    key: 'location-picker--42',
    recipientName: 'Rina',
    extraRequirementLocations: [{ extra_requirement_id: 5, selected_amount: 2 }],
  });
  expect(getLocationsFromBooking(null)).toEqual([]);

  // Without ids the key falls back on the index, so the last two keys end in -1 and -2 and stay
  // distinct.
  const unsaved = locations.map(({ id: _, ...location }) => location);
  const keys = getLocationsFromBooking({ locations: unsaved }).map(({ key }) => key);
  expect(new Set(keys).size).toBe(3);
});

test.each([
  ['full_day', {}, 1],
  ['full_day', { status: 'delivered', arrived_at: 5, signature_updated_at: 6 }, 1],
  ['full_day', { description: 'Back door' }, 2],
  ['schedule', {}, 2],
] as const)(
  'a %s booking that ends where it began (%j) has %s stops',
  (time_type, other, count) => {
    // The id and the driver's marks don't count in the comparison, but a description does, so
    // "Back door" keeps both stops.
    const locations = [pickup!, { ...pickup!, id: 2, ...other }];
    expect(getLocationsFromBooking({ time_type, locations })).toHaveLength(count);
  },
);

// With long_haul_enabled alone, long haul falls back on schedule. The last row returns the display
// type although its setting is off.
test.each<[string, string, Record<string, boolean>, string | undefined]>([
  ['now', '', { immediate_enabled: true }, 'now'],
  ['schedule', '', {}, undefined],
  ['long_haul', '', { show_long_haul_time_type: true, long_haul_enabled: true }, 'long_haul'],
  ['long_haul', '', { long_haul_enabled: true, schedule_enabled: true }, 'schedule'],
  ['long_haul', 'long_haul', {}, undefined],
  ['long_haul', 'full_day', { full_day_enabled: false }, 'full_day'],
])(
  '%s shown as "%s", with %j, is booked again as %s',
  (time_type, display_time_type, settings, again) => {
    const booking = { time_type, display_time_type, vehicle_type: { settings } };
    expect(getTimeTypeToBookingAgain(booking)).toBe(again);
  },
);
