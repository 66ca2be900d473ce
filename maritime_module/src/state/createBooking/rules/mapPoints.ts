/*
 * Places the pins of a route on the map and picks the region that shows them. Coordinates are
 * first read as numbers, then pins that coincide are moved apart, while the region is computed
 * from the unmoved points.
 */
import type { MapPoint } from '@common/platform/map/types';
import { getRegionForCoordinates } from '@maritime/core/seaRoute';
import isEqual from 'lodash/isEqual';
import type { LclPoint } from '../types';

type Place = LclPoint | null | undefined;

const toPoint = (place: Place): MapPoint | undefined => {
  // Number(null) would be 0, a real coordinate, so a missing value is made NaN first. The sum
  // below is NaN as soon as one of the two is.
  const latitude = Number(place?.latitude ?? Number.NaN);
  const longitude = Number(place?.longitude ?? Number.NaN);
  return Number.isNaN(latitude + longitude) ? undefined : { latitude, longitude };
};

/** A few metres aside when it lies on one of the others, so that both pins can be seen. */
const clearOf = (point: MapPoint | undefined, others: (MapPoint | undefined)[], by: number) =>
  point && others.some((other) => isEqual(other, point))
    ? { latitude: point.latitude - by, longitude: point.longitude - by }
    : point;

export const getMapPoints = (...places: [Place, Place, Place, Place, device: Place]) => {
  const [pickup, departPort, destination, berthingPort, device] = places.map(toPoint);
  const start = pickup ?? departPort;

  const framed = () => {
    // Pickup and destination are the same point, so the port is framed instead of the destination.
    // Two missing ports also count as equal, which leaves the pickup alone.
    if (pickup && isEqual(pickup, destination) && isEqual(departPort, berthingPort)) {
      return departPort ? [pickup, departPort] : [pickup];
    }
    // Without a destination or a berthing port just the start is framed. The device counts only
    // when neither pickup nor departure port is known.
    return start && destination && berthingPort ? [start, destination] : [start ?? device];
  };

  return {
    frLandPoint: pickup,
    frPortPoint: clearOf(departPort, [pickup], 0.00001),
    desLandPoint: clearOf(destination, [pickup], 0.00002),
    desPortPoint: clearOf(berthingPort, [destination, departPort], 0.00002),
    regionPoint: getRegionForCoordinates(framed()),
  };
};
