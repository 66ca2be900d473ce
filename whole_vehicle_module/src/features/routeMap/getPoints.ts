import type { MapPoint } from '@common/platform/map/types';

const STEPS = 99;

/** An arc between two stops, which bows to the right of the way by a quarter of its length. */
export const getPoints = ([from, to]: [MapPoint, MapPoint]): MapPoint[] => {
  const control = {
    latitude: (from.latitude + to.latitude - (to.longitude - from.longitude)) / 2,
    longitude: (from.longitude + to.longitude + (to.latitude - from.latitude)) / 2,
  };
  return Array.from({ length: STEPS + 1 }, (_, step) => {
    const t = step / STEPS;
    const along = (axis: keyof MapPoint) =>
      (1 - t) ** 2 * from[axis] + 2 * (1 - t) * t * control[axis] + t ** 2 * to[axis];
    return { latitude: along('latitude'), longitude: along('longitude') };
  });
};
