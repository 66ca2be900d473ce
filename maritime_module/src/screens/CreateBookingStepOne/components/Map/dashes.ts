/*
 * Measures the legs side by side and raises dashes under 90 metres to 90. A leg without a result
 * gets no entry.
 */
import { type Leg, type LegName, measureDash, type Projection } from '@maritime/ui/map/legs';

export type Dashes = Partial<Record<LegName, number>>;

const SHORTEST_DASH_METRES = 90;

export const measureDashes = async (map: Projection, legs: Leg[]) => {
  const dashes: Dashes = {};
  await Promise.all(
    legs.map(async ({ name, from, to }) => {
      const dash = await measureDash(map, from, to);
      if (dash !== undefined) dashes[name] = Math.max(dash, SHORTEST_DASH_METRES);
    }),
  );
  return dashes;
};
