/*
 * Converts between latitude and longitude and the flat world square, and uses that to place the
 * towns and highways of the scenery. Both are worked out once, on loading, and every tile then
 * draws from the same positions.
 */
import type { Point } from '../world/markets';
import { HIGHWAYS, TOWNS } from './scenery';
import { streetsOf } from './streets';

const EQUATOR_KM = 40_075;

/** In the web's projection the world is 1 wide and 1 high. */
export type Spot = [x: number, y: number];

export const project = ({ latitude, longitude }: Point): Spot => {
  const sine = Math.sin((latitude * Math.PI) / 180);
  // Latitude 0 and longitude 0 give [0.5, 0.5]; north is a smaller y. The poles have no finite y.
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
};

export const unproject = ([x, y]: Spot): Point => ({
  latitude: (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI,
  longitude: (x - 0.5) * 360,
});

/** The width of a km there, as a part of the world's. */
export const kmAt = (latitude: number) => 1 / (EQUATOR_KM * Math.cos((latitude * Math.PI) / 180));

/**
 * Two points make 24 spots and the end point, 25 in all.
 */
export const STEPS = 24;

/** A smooth line through all the points, with so many steps from one to the next. */
export const curve = (points: Point[], bends = 0): Spot[] => {
  const way = points.map(project);
  const line = way.slice(0, -1).flatMap((from, index) => {
    const to = way[index + 1] ?? from;
    const [before, after] = [way[index - 1] ?? from, way[index + 2] ?? to];
    const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
    return Array.from({ length: STEPS }, (_, step): Spot => {
      const t = step / STEPS;
      const at = (axis: 0 | 1) =>
        0.5 *
        (2 * from[axis] +
          (to[axis] - before[axis]) * t +
          (2 * before[axis] - 5 * from[axis] + 4 * to[axis] - after[axis]) * t * t +
          (3 * from[axis] - before[axis] - 3 * to[axis] + after[axis]) * t * t * t);
      // The sway is zero at t = 0, so the line still passes through each point. It grows with the
      // distance between the two points.
      const sway = bends * length * Math.sin(t * Math.PI) * Math.sin(t * 9 + index * 2);
      return [at(0) + sway, at(1) - sway];
    });
  });
  return [...line, ...way.slice(-1)];
};

export const towns = TOWNS.map((town) => {
  const [x, y] = project(town);
  return { ...town, x, y, km: kmAt(town.latitude), streets: streetsOf(town) };
});
export type PlacedTown = (typeof towns)[number];

export const highways = HIGHWAYS.map((stops) => ({ stops, line: curve(stops, 0.03) }));
