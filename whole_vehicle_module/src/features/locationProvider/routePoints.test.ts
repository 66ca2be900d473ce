/*
 * Checks which points make up a route once the picked place, always at 9, has replaced the pickup
 * or a drop-off, and where it then stands.
 */
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import { getLocationIndex, getRoutePoints } from './routePoints';

/** A stop of the first step; 0 is an empty row. */
const stop = (at: number, key = `row-${at}`): FirstStepLocation => ({
  key,
  type: 'DROP_OFF',
  address: String(at),
  latitude: at,
  longitude: at,
});
const NEW = stop(9);

// Third row: row-3 is at 1 in [0, 3], but the empty row drops out, so [1, 9] is sent and the index
// becomes 0.
test.each([
  ['a pickup comes first', PICKUP_KEY, 1, [2, 3], [9, 2, 3], -1],
  ['a drop-off takes its row’s place', 'row-3', 1, [2, 3], [1, 2, 9], 1],
  ['an empty row ahead of it is not sent', 'row-3', 1, [0, 3], [1, 9], 0],
  ['nor is an empty pickup', 'row-3', 0, [2, 3], [2, 9], 0],
  ['a place without a row counts as a pickup', 'gone', 1, [2], [9, 2], -1],
])('%s', (_, key, pickup, dropOffs, route, index) => {
  const stops = {
    pickupLocation: stop(pickup, PICKUP_KEY),
    locationPickerList: dropOffs.map((at) => stop(at)),
  };
  const found = getRoutePoints(NEW, getLocationIndex(key, stops), stops);
  expect(found.points.map(({ latitude }) => latitude)).toEqual(route);
  expect(found.index).toBe(index);
});
