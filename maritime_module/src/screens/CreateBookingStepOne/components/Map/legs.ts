/*
 * Splits a route into legs and works out how long their dashes must be on the ground. The legs run
 * in travel order, and both functions leave out what can't be drawn or measured.
 */
import type { MapHandle, MapPoint } from '@common/platform/map/types';
import { metresBetween } from '@common/utils/distance';
import { DIRECTION, type Direction } from '../../../../core/seaRoute';

export type RoutePoints = Partial<
  Record<'frLandPoint' | 'frPortPoint' | 'desPortPoint' | 'desLandPoint', MapPoint>
>;
type LegName = 'pickup' | 'sea' | 'destination';
export type Leg = { name: LegName; from: MapPoint; to: MapPoint; direction?: Direction };
export type Dashes = Partial<Record<LegName, number>>;

/** Those whose ends are known. The two on land bend to opposite sides. */
export const legsOf = (points: RoutePoints, isD2D: boolean): Leg[] => {
  // Returns a list of one or none, so that the spreads below simply skip a leg with an unknown
  // end.
  const leg = (name: LegName, from?: MapPoint, to?: MapPoint, direction?: Direction) =>
    from && to ? [{ name, from, to, direction }] : [];
  return [
    ...(isD2D ? leg('pickup', points.frLandPoint, points.frPortPoint, DIRECTION.DOWN) : []),
    ...leg('sea', points.frPortPoint, points.desPortPoint),
    ...leg('destination', points.desPortPoint, points.desLandPoint, DIRECTION.UP),
  ];
};

const DASH_POINTS = 10;
const SHORTEST_DASH_METRES = 90;

/** iOS measures dashes in metres of ground: these look alike on the screen at the map's zoom. */
export const measureDashes = async (map: Pick<MapHandle, 'pointForCoordinate'>, legs: Leg[]) => {
  // Ends 5000 m and 200 screen points apart give 10 × 5000 / 200 = 250 m. At 200 m and 400 points
  // the result is 5 m, raised to 90. Ends that fall on the same screen point are skipped, as the
  // division would fail.
  const dashes: Dashes = {};
  await Promise.all(
    legs.map(async ({ name, from, to }) => {
      const [a, b] = await Promise.all([map.pointForCoordinate(from), map.pointForCoordinate(to)]);
      const onScreen = Math.hypot(a.x - b.x, a.y - b.y);
      if (!onScreen) return;
      const dash = (DASH_POINTS * metresBetween(from, to)) / onScreen;
      dashes[name] = Math.max(dash, SHORTEST_DASH_METRES);
    }),
  );
  return dashes;
};
