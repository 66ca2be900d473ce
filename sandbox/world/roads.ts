import { wayBetween } from '../map/way';
import { routeKm } from './bookings';
import type { Point } from './markets';

const CITY_KMH = 26;
const COUNTRY_KMH = 48;
const CITY_KM = 40;
const MINUTES_AT_STOP = 12;

/** Through the city first, then along the country roads, with a while at each stop on the way. */
export const travelSeconds = (points: Point[]) => {
  const km = routeKm(points);
  const hours = Math.min(km, CITY_KM) / CITY_KMH + Math.max(km - CITY_KM, 0) / COUNTRY_KMH;
  return Math.round(hours * 60 + Math.max(points.length - 2, 0) * MINUTES_AT_STOP) * 60;
};

export const roadThrough = (points: Point[]): Point[] =>
  points.flatMap((point, index) => {
    const previous = points[index - 1];
    return previous ? wayBetween(previous, point).slice(1) : [point];
  });

const encodeNumber = (value: number) => {
  let rest = value < 0 ? ~(value << 1) : value << 1;
  let text = '';
  while (rest >= 0x20) {
    text += String.fromCharCode((0x20 | (rest & 0x1f)) + 63);
    rest >>= 5;
  }
  return text + String.fromCharCode(rest + 63);
};

/** With five decimal places, each point told from the one before it. */
export const encodePolyline = (points: Point[]) => {
  const rounded = points.map(({ latitude, longitude }) => [
    Math.round(latitude * 1e5),
    Math.round(longitude * 1e5),
  ]);
  return rounded
    .flatMap(([latitude = 0, longitude = 0], index) => {
      const [previousLatitude = 0, previousLongitude = 0] = rounded[index - 1] ?? [];
      return [latitude - previousLatitude, longitude - previousLongitude];
    })
    .map(encodeNumber)
    .join('');
};

/** Positions of the points in a short order: it starts with 0, and untangles what crosses itself. */
export const shortOrder = (points: Point[], isReturning = false) => {
  const lengthOf = (order: number[]) => {
    const way = isReturning ? [...order, 0] : order;
    return routeKm(way.map((position) => points[position] as Point));
  };
  let best = points.map((_, position) => position);
  for (let isBetter = true; isBetter; ) {
    isBetter = false;
    for (let start = 1; start < best.length - 1; start += 1) {
      for (let end = start + 1; end < best.length; end += 1) {
        const middle = best.slice(start, end + 1).reverse();
        const turned = [...best.slice(0, start), ...middle, ...best.slice(end + 1)];
        if (lengthOf(turned) < lengthOf(best) - 1e-9) {
          best = turned;
          isBetter = true;
        }
      }
    }
  }
  return best;
};
