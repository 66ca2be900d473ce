import type { MapPoint } from '@common/platform/map/types';
import { metresBetween } from '@common/utils/distance';

/** A heading between 0 and 360. A driver who tells none points north. */
export const getPositiveAngle = (angle?: number | string | null) =>
  ((Number(angle) || 0) + 360) % 360;

/** The angle that shows `heading` and is reached from `from` by the smaller turn. */
export const nearestAngle = (from: number, heading: number) =>
  from + ((((heading - from) % 360) + 540) % 360) - 180;

/** Whole metres. */
export const getDriverDistanceFromLastToCurrentLocation = (
  last?: MapPoint | null,
  current?: MapPoint | null,
) => (last && current ? Math.round(metresBetween(last, current)) : undefined);

type Coordinate = number | string | null | undefined;

/** The bare point of a stop or a driver. A coordinate of 0 means that the place is not known. */
export const toPoint = (
  place?: { latitude?: Coordinate; longitude?: Coordinate } | null,
): MapPoint | undefined => {
  const [latitude, longitude] = [Number(place?.latitude), Number(place?.longitude)];
  return latitude && longitude ? { latitude, longitude } : undefined;
};
