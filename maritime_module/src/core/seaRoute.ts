// Plane geometry in degrees, for the lines and the vessel on the maps.
import type { MapPoint, MapRegion } from '@common/platform/map/types';

/** The side to which a line bends: north, south, or not at all. */
export const DIRECTION = { UP: 'UP', DOWN: 'DOWN', STRANGE: 'STRANGE' } as const;
export type Direction = keyof typeof DIRECTION;

export const SHOWROUTE_CURVE = 0.25;
export const SHOWROUTE_SECTION = 40;

const BEND = { UP: -SHOWROUTE_CURVE, DOWN: SHOWROUTE_CURVE, STRANGE: 0 };
const CLOSE_UP = { latitudeDelta: 0.1, longitudeDelta: 0.1 };

type Maybe<Point> = Point | null | undefined;

const between = (from: MapPoint, to: MapPoint, share: number): MapPoint => ({
  latitude: from.latitude * (1 - share) + to.latitude * share,
  longitude: from.longitude * (1 - share) + to.longitude * share,
});

const curve = (from: MapPoint, to: MapPoint, bend: number) => {
  const handleAt = (share: number) => {
    const { latitude, longitude } = between(from, to, share);
    return {
      latitude: latitude - bend * Math.abs(to.longitude - from.longitude),
      longitude: longitude + bend * (to.latitude - from.latitude),
    };
  };
  const first = handleAt(0.25);
  const second = handleAt(0.75);
  return Array.from({ length: SHOWROUTE_SECTION + 1 }, (_, step) => {
    const t = step / SHOWROUTE_SECTION;
    const middle = between(first, second, t);
    return between(
      between(between(from, first, t), middle, t),
      between(middle, between(second, to, t), t),
      t,
    );
  });
};

/** The legs bend to either side in turn. Without a direction they stay as they are. */
export const drawPolyLine = (points: Maybe<MapPoint>[], direction?: Direction): MapPoint[] => {
  if (!points.every((point): point is MapPoint => Boolean(point))) return [];
  if (!direction) return points;
  return points.flatMap((from, leg) => {
    const to = points[leg + 1];
    return to ? curve(from, to, BEND[direction] * (-1) ** leg) : [];
  });
};

/** The services write a missing coordinate as 0. */
const isKnown = (point: Maybe<Partial<MapPoint>>): point is MapPoint =>
  Boolean(point?.latitude && point.longitude);

/** The bare point of a place that is known. */
export const knownPoint = (point: Maybe<Partial<MapPoint>>): MapPoint | undefined =>
  isKnown(point) ? { latitude: point.latitude, longitude: point.longitude } : undefined;

const span = (values: number[]) => {
  const least = Math.min(...values);
  const most = Math.max(...values);
  return { middle: (least + most) / 2, size: most - least };
};

/** A single point that is not known gives a region without a centre. */
export const getRegionForCoordinates = (
  points: Maybe<Partial<MapPoint>>[] = [],
): (Partial<MapPoint> & Omit<MapRegion, keyof MapPoint>) | false => {
  if (points.length === 1) return { ...points[0], ...CLOSE_UP };
  if (!isKnown(points[0]) || !isKnown(points[1])) return false;
  const known = points.filter(isKnown);
  const northSouth = span(known.map(({ latitude }) => latitude));
  const eastWest = span(known.map(({ longitude }) => longitude));
  return {
    latitude: northSouth.middle,
    longitude: eastWest.middle,
    latitudeDelta: northSouth.size * 2,
    longitudeDelta: eastWest.size * 1.5,
  };
};

/** In degrees, from the western end of the leg to the eastern. A leg of no length runs east. */
export const calculateVesselRotation = (from: MapPoint, to: MapPoint) => {
  const slope = (to.longitude - from.longitude) / (to.latitude - from.latitude);
  if (Number.isNaN(slope)) return 180;
  return (Math.atan(slope) * 180) / Math.PI + (from.latitude >= to.latitude ? 90 : -90);
};

export const calculateVesselPoint = (from: MapPoint, to: MapPoint) => between(from, to, 0.5);
