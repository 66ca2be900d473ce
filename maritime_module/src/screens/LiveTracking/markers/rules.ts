import type { MapPoint } from '@common/platform/map/types';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { now } from '@common/utils/now';
import {
  calculateVesselRotation,
  DIRECTION,
  drawPolyLine,
  SHOWROUTE_SECTION,
} from '@maritime/core/seaRoute';
import { translate } from '@maritime/translate';
import type { Dayjs } from 'dayjs';

/** Seconds that the driver still needs. It is missing when the route service names none. */
export type Estimate = number | null | undefined;
/** The route service has not answered yet. */
export const NO_ESTIMATE = -9999;

const [MINUTE, HOUR, DAY] = [60, 3600, 86_400];

export const formatDataForBubble = (estimate: Estimate) => {
  if ((!estimate && estimate !== 0) || estimate === NO_ESTIMATE) return undefined;
  const seconds = Number(estimate);
  if (Number.isNaN(seconds)) return undefined;
  if (seconds >= DAY) {
    return { duration: Math.round(seconds / DAY), unitTime: translate('liveTracking.day') };
  }
  if (seconds >= HOUR) {
    const unitTime = translate('liveTracking.hr').toUpperCase();
    return { duration: Math.round(seconds / HOUR), unitTime };
  }
  const duration = Math.max(Math.round(seconds / MINUTE), 1);
  return { duration, unitTime: translate(duration > 1 ? 'liveTracking.mins' : 'liveTracking.min') };
};

/** Milliseconds until the route service is asked again. */
export const calculateScheduleForFetchMovingTime = (estimate: Estimate) => {
  const seconds = Number(estimate);
  if (seconds > 60) return 300_000;
  if (seconds > 30) return 120_000;
  return seconds > 10 ? 30_000 : 15_000;
};

const NOT_DEPARTED = 0.01;

/** In whole tenths, and 1 or more after the arrival. Without readable dates the ship has not left. */
export const calculatePercentDone = (arrival: Dayjs, departure: Dayjs) => {
  const start = departure.valueOf();
  const total = arrival.valueOf() - start;
  const elapsed = now() - start;
  if (Number.isNaN(total) || elapsed <= 0) return NOT_DEPARTED;
  return Math.floor((elapsed / total) * 10) / 10;
};

/** Where and how the vessel lies. It never stands on a port itself. */
export const placeVessel = (from: MapPoint, to: MapPoint, progress: number) => {
  const isWestbound = from.longitude > to.longitude;
  const [west, east] = isWestbound ? [to, from] : [from, to];
  const path = drawPolyLine([west, east], DIRECTION.STRANGE);
  const sailed =
    progress > 0.95 ? SHOWROUTE_SECTION - 1 : Math.max(Math.round(path.length * progress), 1);
  // Near the end it hangs behind its point, so that it doesn't run over the port.
  const along = progress < 0.7 ? 0.4 : 1;
  return {
    coordinate: path[isWestbound ? SHOWROUTE_SECTION - sailed : sailed] ?? from,
    anchor: { x: isWestbound ? 1 - along : along, y: 0.85 },
    rotation: calculateVesselRotation(west, east),
    isWestbound,
  };
};

/** Whether a label hangs below or above its point, and to which side it extends. */
export type LabelDirection = `${'down' | 'up'}-${'right' | 'left'}`;

/** A label grows towards the middle of the screen. */
export const directionAt = ({ x, y }: { x: number; y: number }): LabelDirection =>
  `${y <= SCREEN_HEIGHT / 2 ? 'down' : 'up'}-${x <= SCREEN_WIDTH / 2 ? 'right' : 'left'}`;
