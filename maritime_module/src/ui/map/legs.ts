import type { MapHandle, MapPoint } from '@common/platform/map/types';
import { metresBetween } from '@common/utils/distance';
import { DIRECTION, type Direction } from '@maritime/core/seaRoute';

export type RoutePoints = Partial<
  Record<'frLandPoint' | 'frPortPoint' | 'desPortPoint' | 'desLandPoint', MapPoint>
>;
export type LegName = 'pickup' | 'sea' | 'destination' | 'driver';
export type Leg = { name: LegName; from: MapPoint; to: MapPoint; direction?: Direction };

/** Those whose ends are known. The two on land bend to opposite sides. */
export const legsOf = (points: RoutePoints, isD2D: boolean): Leg[] => {
  const leg = (name: LegName, from?: MapPoint, to?: MapPoint, direction?: Direction) =>
    from && to ? [{ name, from, to, direction }] : [];
  return [
    ...(isD2D ? leg('pickup', points.frLandPoint, points.frPortPoint, DIRECTION.DOWN) : []),
    ...leg('sea', points.frPortPoint, points.desPortPoint),
    ...leg('destination', points.desPortPoint, points.desLandPoint, DIRECTION.UP),
  ];
};

/** Tells where a place lies on the screen. */
export type Projection = Pick<MapHandle, 'pointForCoordinate'>;

const DASH_POINTS = 10;

/**
 * iOS measures dashes in metres of ground: this one has its usual length on the screen at the map's
 * zoom. There is none for a leg whose ends lie on the same point of the screen.
 */
export const measureDash = async (map: Projection, from: MapPoint, to: MapPoint) => {
  const [a, b] = await Promise.all([map.pointForCoordinate(from), map.pointForCoordinate(to)]);
  const onScreen = Math.hypot(a.x - b.x, a.y - b.y);
  return onScreen ? (DASH_POINTS * Math.round(metresBetween(from, to))) / onScreen : undefined;
};
