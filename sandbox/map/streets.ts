import type { Town } from './scenery';

/** Draws in km east and south of a town's centre. */
export type Pen = {
  moveTo: (x: number, y: number) => void;
  lineTo: (x: number, y: number) => void;
};
export type Box = { left: number; top: number; right: number; bottom: number };

/** The same for the same numbers, evenly between 0 and 1. */
const chance = (x: number, y: number, seed: number) => {
  let hash =
    Math.imul(x | 0, 374_761_393) ^ Math.imul(y | 0, 668_265_263) ^ Math.imul(seed, 974_711);
  hash = Math.imul(hash ^ (hash >>> 13), 1_274_126_177);
  return ((hash ^ (hash >>> 16)) >>> 0) / 4_294_967_296;
};

/** How far bending moves a street, in km. */
const BEND = 0.65;

/**
 * A town's streets are a grid that was turned and bent, each town in its own way. Finer streets lie
 * between the coarser ones, so that zooming in adds to what is there.
 */
export const streetsOf = ({ name, reach }: Town) => {
  const seed = [...name].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) | 0;
  const turn = chance(1, 1, seed) * 1.2 - 0.6;
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  const [p, q] = [chance(2, 1, seed) * 6, chance(3, 1, seed) * 6];

  /** Where a crossing of the straight grid lies in the town. */
  const place = (u: number, v: number): [number, number] => {
    const x = u + 0.42 * Math.sin(v * 0.6 + p) + 0.18 * Math.sin(u * 0.7 + v * 1.3 + q);
    const y = v + 0.42 * Math.sin(u * 0.55 + q) + 0.18 * Math.sin(v * 0.8 - u * 1.2 + p);
    return [x * cos - y * sin, x * sin + y * cos];
  };

  /** The part of the grid that may show in a box. */
  const gridIn = ({ left, top, right, bottom }: Box) => {
    const corners = [
      [left, top],
      [right, top],
      [left, bottom],
      [right, bottom],
    ].map(([x = 0, y = 0]) => [x * cos + y * sin, y * cos - x * sin]);
    const [us, vs] = [corners.map(([u = 0]) => u), corners.map(([, v = 0]) => v)];
    const edge = reach + BEND;
    return {
      left: Math.max(Math.min(...us) - BEND, -edge),
      right: Math.min(Math.max(...us) + BEND, edge),
      top: Math.max(Math.min(...vs) - BEND, -edge),
      bottom: Math.min(Math.max(...vs) + BEND, edge),
    };
  };

  /** Streets thin out towards the edge of the town. */
  const isBuilt = (u: number, v: number, i: number, j: number, kind: number, density: number) =>
    chance(i, j, seed + kind) < density * (1.25 - Math.hypot(u, v) / reach);

  /** Where a place of the town lies in the straight grid. */
  const gridAt = ([x, y]: [number, number]) => {
    let [u, v] = [x * cos + y * sin, y * cos - x * sin];
    for (let round = 0; round < 12; round += 1) {
      const [nearX, nearY] = place(u, v);
      const [dx, dy] = [x - nearX, y - nearY];
      u += dx * cos + dy * sin;
      v += dy * cos - dx * sin;
    }
    return [u, v] as [number, number];
  };

  return {
    /** From street to street: out to a main road, along it, and in again. */
    way: (from: [number, number], to: [number, number]) => {
      const [start, end] = [gridAt(from), gridAt(to)];
      const isAcross = Math.abs(end[0] - start[0]) > Math.abs(end[1] - start[1]);
      const flip = ([u, v]: [number, number]): [number, number] => (isAcross ? [v, u] : [u, v]);
      const [[u1, v1], [u2, v2]] = [flip(start), flip(end)];
      const snap = (value: number, spacing: number) => Math.round(value / spacing) * spacing;
      const isFar = Math.abs(v2 - v1) > 3;
      const main = snap((u1 + u2) / 2, isFar ? 2.2 : 0.55);
      const [out, back] = [snap(v1, 0.55), snap(v2, 0.55)];
      const corners: [number, number][] = [
        [u1, out],
        [main, out],
        [main, back],
        [u2, back],
      ];
      return corners.flatMap((corner, index) => {
        const [u, v] = corners[index - 1] ?? corner;
        const steps = Math.ceil(Math.hypot(corner[0] - u, corner[1] - v) / 0.25) || 1;
        return Array.from({ length: steps }, (_, step) => {
          const t = (step + 1) / steps;
          return place(...flip([u + (corner[0] - u) * t, v + (corner[1] - v) * t]));
        });
      });
    },
    /** `spacing` in km; each `coarser`th street belongs to the next coarser grid. */
    draw: (pen: Pen, box: Box, spacing: number, coarser: number, density: number) => {
      const grid = gridIn(box);
      const run = (isAcross: boolean) => {
        const [from, to, start, end] = isAcross
          ? [grid.top, grid.bottom, grid.left, grid.right]
          : [grid.left, grid.right, grid.top, grid.bottom];
        for (let i = Math.ceil(from / spacing); i <= to / spacing; i += 1) {
          if (i % coarser === 0) continue;
          let isDown = false;
          for (let j = Math.floor(start / spacing); j <= end / spacing; j += 1) {
            const [line, here] = [i * spacing, j * spacing];
            const [u, v] = isAcross ? [here, line] : [line, here];
            // Streets run on for a few crossings.
            if (!isBuilt(u, v, i, j >> 2, isAcross ? 1 : 2, density)) {
              isDown = false;
              continue;
            }
            if (!isDown) pen.moveTo(...place(u, v));
            isDown = true;
            const steps = Math.ceil(spacing / 0.5);
            for (let step = 1; step <= steps; step += 1) {
              const along = (spacing * step) / steps;
              pen.lineTo(...(isAcross ? place(u + along, v) : place(u, v + along)));
            }
          }
        }
      };
      run(true);
      run(false);
    },
    /** Some blocks between streets are parks. */
    drawParks: (pen: Pen, box: Box) => {
      const spacing = 1.1;
      const grid = gridIn(box);
      for (let i = Math.floor(grid.left / spacing); i <= grid.right / spacing; i += 1) {
        for (let j = Math.floor(grid.top / spacing); j <= grid.bottom / spacing; j += 1) {
          if (chance(i, j, seed + 5) > 0.04) continue;
          const [u, v] = [i * spacing, j * spacing];
          const wide = spacing * (chance(i, j, seed + 6) > 0.6 ? 2 : 1);
          pen.moveTo(...place(u, v));
          for (const [du, dv] of [
            [0.5, 0],
            [1, 0],
            [1, 0.5],
            [1, 1],
            [0.5, 1],
            [0, 1],
            [0, 0.5],
            [0, 0],
          ] as const) {
            pen.lineTo(...place(u + du * wide, v + dv * spacing));
          }
        }
      }
    },
  };
};
