import type { MapPoint } from '@common/platform/map/types';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { isBeyond } from './fullDayZone';

type Place = Partial<MapPoint>;

export type Leg = {
  key: string;
  startPoint: MapPoint;
  endPoint: MapPoint;
  /** Ends too far from the pickup for a full-day booking. */
  isOutSide: boolean;
};

/** Keeps a leg between two stops at one place from having no length. */
const NUDGE = 0.0000001;

/** The way from stop to stop; `hiddenStop` is being moved, and so the legs at it are left out. */
export const getLegs = (
  stops: Place[],
  pickup: Place | null | undefined,
  { isFullDay, radius, hiddenStop }: { isFullDay: boolean; radius: number; hiddenStop?: number },
): Leg[] =>
  stops.slice(1).flatMap((end, index) => {
    const start = stops[index];
    if (hiddenStop === index || hiddenStop === index + 1 || !isLocated(start) || !isLocated(end)) {
      return [];
    }
    const endPoint = { latitude: end.latitude - NUDGE, longitude: end.longitude - NUDGE };
    const isOutSide = isFullDay && isBeyond(radius, pickup, end);
    return [{ key: `flight-path-${index}`, startPoint: start, endPoint, isOutSide }];
  });
