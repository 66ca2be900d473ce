import type { MapPoint } from '@common/platform/map/types';

/** As the places service takes the position that it searches around. */
export const toNearPoint = (position?: MapPoint | null) =>
  position?.latitude && position.longitude
    ? `${position.latitude}, ${position.longitude}`
    : undefined;
