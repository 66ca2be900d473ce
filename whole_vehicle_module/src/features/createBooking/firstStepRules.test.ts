/*
 * Checks the rules of the first step as plain functions, without a store: pickup times, time
 * types, dollar amounts, routes, stops, and the choice that survives when services arrive. The
 * clock is frozen for each test, so limits and derived pickup times can be compared as exact
 * values. Stops, services and vehicles come from shared fixtures, and a case overrides only the
 * fields that matter to it.
 */
import type { VehicleTypeSettings } from '@vehicle/core/firstStepTypes';
import { calculateZoomLevel, polylineDecode } from '@vehicle/core/mapMath';
import { convertToUSD } from './reports/convertToUSD';
import { resolveSelection } from './services/selection';
import { CHECK_LAST_LEG, FIRST_STEP_MISSING } from './state/enums';
import { aQuickChoice, aService, aStop, aVehicle } from './state/fixtures';
import { checkDistancePickUpAndLastLeg, getRowIndexes, mergeLocations } from './stops/stops';
import { handleSwitchToLongHaul } from './time/longHaul';
import {
  getLatestPickupTime,
  getMinPickupMinutes,
  getMinPickupTime,
  getMinPickupTimeV2,
  isValidBookingTime,
} from './time/pickupTime';
import { convertTimeType, getTimeTypeString } from './time/timeTypes';

const NOW = Date.parse('2026-03-02T08:00:00Z');
const HOUR = 3_600_000;
// The fake clock also replaces `Date`, so code that asks for the current time gets `NOW`. It is
// set anew for each test because the hook below puts the real one back.
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

describe('the earliest pickup', () => {
  type Case = [type: Parameters<typeof getMinPickupMinutes>[0], VehicleTypeSettings | undefined];
  const lead = (...[type, settings]: Case) => [
    getMinPickupMinutes(type, settings),
    getMinPickupTimeV2(type, settings),
  ];

  // With no buffer set, or one of 0, a minute is added: 60 gives 61, while a buffer of 5 gives 65.
  // Long-haul settings count in hours, so 24 gives 24 × 60 + 1 = 1441. A limit that is null counts
  // as 0 ms, but one that is missing from the settings stays undefined. Immediate bookings start
  // from 120 minutes, and so do those without a type.
  test.each<[Case, minutes: number, milliseconds?: number]>([
    [['schedule', { minimum_pickup_time_schedule: 60 }], 61, HOUR],
    [
      ['schedule', { minimum_pickup_time_schedule: 60, buffer_time_for_pick_time_single: 5 }],
      65,
      HOUR,
    ],
    [['full_day', { minimum_pickup_time_fullday: 90 }], 91, 1.5 * HOUR],
    [['long_haul', { minimum_pickup_time_longhaul: 24 }], 1441, 24 * HOUR],
    [['now', { buffer_time_for_pick_time_single: 0 }], 121, 2 * HOUR],
    [['schedule', {}], 1, undefined],
    [['schedule', { minimum_pickup_time_schedule: null }], 1, 0],
    [['long_haul', { minimum_pickup_time_longhaul: null }], 1, 0],
    [['schedule', undefined], 1, 2 * HOUR],
    [[undefined, undefined], 121, 2 * HOUR],
  ])('%j leaves the pickers %d minutes, and is judged by %d ms', (given, ...expected) => {
    expect(lead(...given)).toEqual(expected);
    expect(getMinPickupTime(...given)).toBe(expected[0] * 60_000);
  });

  test('may be met to the millisecond; without one, any time will do', () => {
    expect(isValidBookingTime(NOW + HOUR, HOUR)).toBe(true);
    expect(isValidBookingTime(NOW + HOUR - 1, HOUR)).toBe(false);
    // An undefined limit accepts even a time that has passed.
    expect(isValidBookingTime(NOW - 1, getMinPickupTimeV2('schedule', {}))).toBe(true);
  });

  test('is not cut off by an area without a limit', () => {
    const earliest = new Date(NOW + HOUR);
    // Thirty days are 720 hours, counted from now and not from `earliest`, which is an hour later.
    expect(getLatestPickupTime(30, earliest)).toEqual(new Date(NOW + 720 * HOUR));
    expect(getLatestPickupTime(undefined, earliest)).toBeUndefined();
  });
});

test('time types have a name, and unknown ones are immediate', () => {
  expect(convertTimeType('immediate')).toBe('now');
  expect(convertTimeType('full_day')).toBe('full_day');
  expect(getTimeTypeString('other')).toBe('');
});

// Codes in either case are understood, as 'ID' and 'th' show. For 'sg', or no country at all, the
// amount comes back unchanged and unrounded.
test.each([
  [100_000, 'ID', 6],
  [100, 'th', 3.1],
  [50, 'sg', 50],
  [0.123, undefined, 0.123],
])('%d in %s are %d dollars', (amount, country, dollars) => {
  expect(convertToUSD(amount, country)).toBe(dollars);
});

test('routes are read from their encoded form', () => {
  expect(polylineDecode('_p~iF~ps|U_ulLnnqC_mqNvxq`@')).toEqual([
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 43.252, longitude: -126.453 },
  ]);
  expect(polylineDecode('')).toEqual([]);
  expect(calculateZoomLevel(360)).toBe(0);
});

describe('stops', () => {
  const pickup = aStop(0);
  const [first, second] = [aStop(1), aStop(2)];

  test('stand in route order; without drop-offs nobody returns', () => {
    expect(mergeLocations(pickup, [first, second], aStop(9))).toEqual([
      pickup,
      first,
      second,
      aStop(9),
    ]);
    expect(mergeLocations(pickup, [], aStop(9))).toEqual([pickup]);
  });

  test('keep their rows when an empty one stands between them', () => {
    // Has no address, yet it still takes up row 0 of the list.
    const empty = aStop(5, { address: '', latitude: 0, longitude: 0 });
    const rows = { pickupLocation: pickup, locationPickerList: [empty, first, second] };
    // The pickup is row -1 and `second` is row 2, because the empty row counts. The undefined stop
    // and `aStop(7)`, which isn't among the rows, give no index.
    expect(getRowIndexes([pickup, second, undefined, aStop(7)], rows)).toEqual([-1, 2]);
  });

  // A blank address counts as not entered even at the pickup's coordinates. Once there is an
  // address, the position decides and the name doesn't.
  test.each([
    [undefined, CHECK_LAST_LEG.LAST_LEG_IS_NOT_INPUTTED],
    [{ ...pickup, address: '' }, CHECK_LAST_LEG.LAST_LEG_IS_NOT_INPUTTED],
    [{ ...pickup, address: 'Elsewhere by name' }, CHECK_LAST_LEG.LAST_LEG_SAME_AS_PICK_UP],
    [{ ...pickup, longitude: 106.8001 }, CHECK_LAST_LEG.LAST_LEG_NOT_SAME_WITH_PICK_UP],
  ])('the last one against the pickup: %j', (last, expected) => {
    expect(checkDistancePickUpAndLastLeg(pickup, last)).toBe(expected);
  });
});

describe('when an area’s services arrive, the choice', () => {
  const vehicle = aVehicle();
  const other = aVehicle({ id: 2, settings: { schedule_enabled: false } });
  const scheduled = { type: 'schedule', displayType: 'schedule' } as const;
  const held = {
    serviceSelected: aService(),
    vehicleSelected: vehicle,
    timeTypeSelected: scheduled,
  };
  const nothing = { serviceSelected: null, vehicleSelected: null, timeTypeSelected: null };

  test('is made whole from its ids, which another service may have written as texts', () => {
    const bare = { ...held, serviceSelected: { id: '1101' }, vehicleSelected: { id: '11011' } };
    // The service with id 5 stands first, so a match by position would fail here.
    expect(resolveSelection(bare, [aService({ id: 5 }), aService()])).toEqual(held);
  });

  test('is gone with its service', () => {
    expect(resolveSelection(held, [aService({ id: 5 })])).toEqual(nothing);
    const none = { ...held, serviceSelected: null };
    // A choice of null must not match a service whose own id is missing.
    expect(resolveSelection(none, [{} as never])).toEqual(nothing);
  });

  test('moves to the only vehicle, with the time type that it still offers', () => {
    const service = aService({ vehicle_types: [other] });
    expect(resolveSelection(held, [service])).toEqual({
      serviceSelected: service,
      vehicleSelected: other,
      timeTypeSelected: null,
    });
    // With two vehicles, neither of them the held one, none is picked for the customer.
    const two = aService({ vehicle_types: [other, aVehicle({ id: 3 })] });
    expect(resolveSelection(held, [two]).vehicleSelected).toBeNull();
  });

  test('keeps a quick choice by its id, and gives it a time', () => {
    const quickChoice = aQuickChoice(1);
    // Only the id of the quick choice is held; the rest is filled in from the vehicle that
    // arrives. Its hour is added to 08:00, which gives the pickup time of 09:00.
    const quick = { ...held, timeTypeSelected: { ...scheduled, quickChoice: { id: 1 } } };
    const offering = (id: number) =>
      aService({ vehicle_types: [aVehicle({ quick_choices: [aQuickChoice(id)] })] });
    expect(resolveSelection(quick, [offering(1)]).timeTypeSelected).toEqual({
      type: 'schedule',
      displayType: 'now',
      quickChoice,
      pickupTime: '2026-03-02T09:00:00.000Z',
    });
    expect(resolveSelection(quick, [offering(2)]).timeTypeSelected).toBeNull();
  });
});

// At 08:00, 18:00 is 10 hours away and falls short of 12, while 21:00 is 13 hours away. The 720
// minutes of the quick choice are exactly 12 hours, which is enough.
test.each([
  ['immediate', { type: 'now' }, false],
  ['10 hours ahead', { type: 'schedule', pickupTime: '2026-03-02T18:00:00Z' }, false],
  ['13 hours ahead', { type: 'schedule', pickupTime: '2026-03-02T21:00:00Z' }, true],
  [
    'a quick choice of 12 hours',
    { type: 'schedule', quickChoice: aQuickChoice(1, { schedule_time: 720 }) },
    true,
  ],
  ['a quick choice of 1 hour', { type: 'schedule', quickChoice: aQuickChoice(1) }, false],
] as const)('a long haul that needs 12 hours, chosen %s', (_, timeTypeSelected, isAllowed) => {
  const selectedVehicle = aVehicle({ settings: { minimum_pickup_time_longhaul: 12 } });
  const { VALID_TIME_SWITCH_LONG_HAUL, INVALID_TIME_SWITCH_LONG_HAUL } = FIRST_STEP_MISSING;
  expect(handleSwitchToLongHaul({ selectedVehicle, timeTypeSelected })).toBe(
    isAllowed ? VALID_TIME_SWITCH_LONG_HAUL : INVALID_TIME_SWITCH_LONG_HAUL,
  );
  const isEditBooking = true;
  // In an edit the same choices all pass, even those too early for a new booking.
  expect(handleSwitchToLongHaul({ selectedVehicle, timeTypeSelected, isEditBooking })).toBe(
    VALID_TIME_SWITCH_LONG_HAUL,
  );
});
