/*
 * Joins two points by a drawn way. Each end is matched to a town; within one town the way follows
 * its streets, and between two it runs street to centre, highway, then centre to street. A
 * straight line is the fallback when an end has no town.
 */
import type { Point } from '../world/markets';
import { highways, type PlacedTown, project, STEPS, towns, unproject } from './projection';

/** In km from the town's centre. */
const within = ({ x, y, km }: PlacedTown, point: Point): [number, number] => {
  const [u, v] = project(point);
  return [(u - x) / km, (v - y) / km];
};

const alongStreets = (town: PlacedTown, from: Point, to: Point) =>
  town.streets
    .way(within(town, from), within(town, to))
    .map(([x, y]) => unproject([town.x + x * town.km, town.y + y * town.km]));

const alongHighway = (from: PlacedTown, to: PlacedTown) => {
  for (const { stops, line } of highways) {
    const [start, end] = [from, to].map(({ name }) => stops.findIndex((s) => s.name === name));
    if (start === undefined || end === undefined || start < 0 || end < 0) continue;
    // Stop i lies at index i * STEPS, and the + 1 keeps the last stop: if STEPS were 10, stops 3
    // and 1 would give slice(10, 31), a copy that can be reversed without touching the highway.
    const part = line.slice(Math.min(start, end) * STEPS, Math.max(start, end) * STEPS + 1);
    return (start < end ? part : part.reverse()).map(unproject);
  }
  return [];
};

const townAt = (point: Point) => {
  const away = (town: PlacedTown) => Math.hypot(...within(town, point)) / town.reach;
  const nearest = towns.reduce((best, town) => (away(town) < away(best) ? town : best));
  // Distance is measured in units of the town's own reach, so a point at 1.5 times the reach has
  // no town.
  return away(nearest) < 1.4 ? nearest : undefined;
};

/** The way by the streets and highways that the map shows. */
export const wayBetween = (from: Point, to: Point): Point[] => {
  const [start, end] = [townAt(from), townAt(to)];
  if (!start || !end) return [from, to];
  if (start === end) return [from, ...alongStreets(start, from, to), to];
  return [
    from,
    ...alongStreets(start, from, start),
    ...alongHighway(start, end),
    ...alongStreets(end, end, to),
    to,
  ];
};
