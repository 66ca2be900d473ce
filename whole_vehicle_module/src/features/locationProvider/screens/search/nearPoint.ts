import type { MapPoint } from '@common/platform/map/types';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';

/** As the places service takes the position that it searches around. */
export const toNearPoint = (position?: MapPoint | null) =>
  isLocated(position) ? `${position.latitude}, ${position.longitude}` : undefined;
