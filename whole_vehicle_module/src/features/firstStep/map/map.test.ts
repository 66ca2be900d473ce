/*
 * Checks the geometry of the map without drawing it: legs and their colour, the curve between two
 * stops, the labels of the pins, and the space the camera leaves free. Places lie along the
 * equator, where distances in kilometres turn into degrees of longitude by one factor.
 */
import { aStop, aVehicle } from '@vehicle/features/createBooking/state/fixtures';
import { getPoints } from '@vehicle/features/routeMap/getPoints';
import { getLegs } from '@vehicle/features/routeMap/legs';
import { getPins } from '@vehicle/features/routeMap/stopPins';
import { getFitInsets, getRoutePoints } from './camera';

/**
 * One degree on the equator is about 111.195 km, so `at(10.5)` lies 10.5 km east. Its latitude is
 * slightly off zero because a zero coordinate counts as no place.
 */
const KM = 1 / 111.195;
/** A stop so many km east of the pickup, on the equator. */
const at = (km: number) => ({ latitude: 0.0001, longitude: 100 + km * KM });
const NOWHERE = { latitude: 0, longitude: 0 };

describe('the legs between stops', () => {
  // The first stop doubles as the pickup from which the zone is measured.
  const outside = (stops: (typeof NOWHERE)[], isFullDay = true, radius = 10_000) =>
    getLegs(stops, stops[0], { isFullDay, radius }).map(({ isOutSide }) => isOutSide);

  // The end of a leg decides: 10.5 km is beyond the 10 km radius, while a leg from 12 km to 9 km
  // ends inside. A stop without a place removes the legs on both sides instead of joining its
  // neighbours.
  test.each([
    ['red where one ends beyond the zone', [at(0), at(3), at(10.5)], [false, true]],
    ['green on the way back into the zone', [at(0), at(12), at(9)], [true, false]],
    ['not drawn to a stop without a place', [at(0), NOWHERE, at(3)], []],
    ['none for a pickup alone', [at(0)], []],
  ])('are %s', (_, stops, expected) => expect(outside(stops)).toEqual(expected));

  // With a radius of 0, a stop 1 km away is beyond it, but the pickup itself, at distance 0, is
  // not.
  test('are red in full-day bookings only, and all of them without a radius', () => {
    expect(outside([at(0), at(50)], false)).toEqual([false]);
    expect(outside([at(0), at(1), at(0)], true, 0)).toEqual([true, false]);
  });

  // Four stops give legs 0, 1 and 2. Hiding stop 1 takes away legs 0 and 1, and the remaining one
  // keeps its number in the key.
  test('leave out the two at a stop that is being moved', () => {
    const options = { isFullDay: false, radius: 0, hiddenStop: 1 };
    const legs = getLegs([at(0), at(1), at(2), at(3)], at(0), options);
    expect(legs.map(({ key }) => key)).toEqual(['flight-path-2']);
  });

  // The way leads east, so its right side is south: over one degree the latitude dips to about
  // -0.25, with both ends kept exact.
  test('bow to the right of the way', () => {
    const points = getPoints([NOWHERE, { latitude: 0, longitude: 1 }]);
    expect(points).toHaveLength(100);
    expect(points[0]).toEqual(NOWHERE);
    expect(points.at(-1)).toEqual({ latitude: 0, longitude: 1 });
    expect(Math.min(...points.map(({ latitude }) => latitude))).toBeCloseTo(-0.25, 3);
  });
});

describe('the pins', () => {
  // Gives the number for a numbered pin and the type for any other.
  const labels = (...args: Parameters<typeof getPins>) =>
    getPins(...args).map(({ type, index }) => (type === 'order' ? index : type));

  // Numbers follow the position in the list, so a skipped or hidden stop leaves a gap.
  test('number the stops, also past one without a place', () => {
    expect(labels([aStop(1), aStop(2, NOWHERE), aStop(3)])).toEqual([1, 3]);
    expect(labels([aStop(1), aStop(2)], { hidden: 0 })).toEqual([2]);
  });

  test('say "TO" at a single stop, unless the driver returns', () => {
    expect(labels([aStop(1)])).toEqual(['to']);
    expect(labels([aStop(1)], { isRoundTrip: true })).toEqual([1]);
    expect(labels(undefined)).toEqual([]);
  });
});

describe('the camera', () => {
  // The base case: two rows and no extra bars, which gives 202 at the top and 312 at the bottom.
  const shown = {
    locationPickerList: [aStop(1), aStop(2)],
    isReturnDiscount: false,
    serviceAreaData: null,
    vehicleSelected: null,
    ongoingBooking: null,
  };
  const oneRow = { locationPickerList: [aStop(1)] };
  const tally = { vehicleSelected: aVehicle({ settings: { tally_enabled: true } }) };

  // Expected values are top and bottom. Editing adds 26 at the top; a second row, or the way back,
  // adds 90 at the bottom, the estimate 65 and an ongoing booking 61. Without any stop the panel
  // is 50 lower than with one row, and the estimate adds nothing: 222 - 50 = 172.
  test.each([
    ['two rows', {}, false, [202, 312]],
    ['one row', oneRow, false, [202, 222]],
    ['one row and the way back', { ...oneRow, isReturnDiscount: true }, false, [202, 312]],
    ['a booking that is edited', {}, true, [228, 312]],
    ['an estimate by the vehicle type alone', tally, false, [202, 377]],
    ['an estimate without a stop', { ...tally, locationPickerList: [] }, false, [202, 172]],
    ['an ongoing booking', { ongoingBooking: { id: 1 } }, false, [202, 373]],
  ])('keeps clear of what lies on the map: %s', (_, changes, isEditing, expected) => {
    const { top, right, bottom, left } = getFitInsets({ ...shown, ...changes }, isEditing);
    expect([top, bottom]).toEqual(expected);
    expect([left, right]).toEqual([20, 20]);
  });

  // The middle stop has longitude 0 and is dropped.
  test('looks at stops with a place only', () => {
    expect(getRoutePoints([aStop(0), aStop(1, { longitude: 0 }), aStop(2)])).toHaveLength(2);
  });
});
