/*
 * Measures the great-circle distance between two points with the haversine formula, which takes
 * half of each difference in radians.
 */
import type { MapPoint } from '@common/platform/map/types';

const EARTH_RADIUS = 6_371_000;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres along the ground, on a round earth. */
export const metresBetween = (from: MapPoint, to: MapPoint) => {
  const latitude = toRadians(to.latitude - from.latitude) / 2;
  const longitude = toRadians(to.longitude - from.longitude) / 2;
  const chord =
    Math.sin(latitude) ** 2 +
    Math.cos(toRadians(from.latitude)) *
      Math.cos(toRadians(to.latitude)) *
      Math.sin(longitude) ** 2;
  // Rounding can lift the root just above 1 for opposite points, where the arcsine would be NaN.
  return 2 * EARTH_RADIUS * Math.asin(Math.min(Math.sqrt(chord), 1));
};
