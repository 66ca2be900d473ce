// Writes the coast that the browser's map shows: exact around the sandbox's cities, and rougher the
// farther from them. node scripts/draw-coast.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { feature } from 'topojson-client';
import './typescript.mjs';

const { CITIES } = await import('../sandbox/world/places.ts');

/** Parts of a degree in which the file counts. */
const PRECISION = 500;
const towns = CITIES.map(({ districts }) => districts[0].slice(1));

/** How far, in degrees, the drawn coast may lie from the real one. */
const tolerance = ([longitude, latitude]) => {
  const distances = towns.map(([lat, lng]) => Math.hypot(lat - latitude, lng - longitude));
  const away = Math.min(...distances);
  return Math.min(0.001 + Math.max(away - 0.7, 0) * 0.0025, 0.25);
};

const offLine = ([x, y], [ax, ay], [bx, by]) => {
  const [dx, dy] = [bx - ax, by - ay];
  const length = dx * dx + dy * dy;
  const along = length ? Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / length)) : 0;
  return Math.hypot(x - ax - along * dx, y - ay - along * dy);
};

/** Keeps the points without which a line would stray too far. */
const simplify = (line) => {
  const kept = new Set([0, line.length - 1]);
  const parts = [[0, line.length - 1]];
  while (parts.length) {
    const [from, to] = parts.pop();
    let [worst, at] = [1, -1];
    for (let index = from + 1; index < to; index += 1) {
      const off = offLine(line[index], line[from], line[to]) / tolerance(line[index]);
      if (off > worst) [worst, at] = [off, index];
    }
    if (at < 0) continue;
    kept.add(at);
    parts.push([from, at], [at, to]);
  }
  return line.filter((_, index) => kept.has(index));
};

const span = (values) => Math.max(...values) - Math.min(...values);
const widthOf = (ring) => span(ring.map(([x]) => x));
const heightOf = (ring) => span(ring.map(([, y]) => y));

/** An island on the date line would become a thread around the world. */
const isWhole = (ring) => widthOf(ring) < 300 || heightOf(ring) > 10;

/** One number of an encoded polyline: five bits a character, the lowest first. */
const encode = (step) => {
  let rest = step < 0 ? ~(step << 1) : step << 1;
  let text = '';
  for (; rest >= 0x20; rest >>= 5) text += String.fromCharCode((0x20 | (rest & 0x1f)) + 63);
  return text + String.fromCharCode(rest + 63);
};

/** A ring as an encoded polyline that counts in parts of a degree. */
const encodeRing = (ring) => {
  let [x, y] = [0, 0];
  return ring
    .map((point) => {
      const [nextX, nextY] = point.map((degrees) => Math.round(degrees * PRECISION));
      const text = encode(nextY - y) + encode(nextX - x);
      [x, y] = [nextX, nextY];
      return text;
    })
    .join('');
};

const atlas = createRequire(import.meta.url).resolve('world-atlas/land-10m.json');
const world = JSON.parse(readFileSync(atlas, 'utf8'));
const { features } = feature(world, world.objects.land);
const islands = features
  .flatMap(({ geometry }) => geometry.coordinates)
  .map((polygon) => polygon[0])
  .filter(isWhole)
  .filter((ring) => Math.max(widthOf(ring), heightOf(ring)) > 6 * tolerance(ring[0]))
  // Two halves, so that the closed line has two ends to measure from.
  .map((ring) => {
    const half = ring.length >> 1;
    return [...simplify(ring.slice(0, half + 1)), ...simplify(ring.slice(half)).slice(1)];
  })
  .filter((ring) => ring.length > 3);

const coast = { precision: PRECISION, islands: islands.map(encodeRing) };
writeFileSync(
  new URL('../sandbox/map/coast.json', import.meta.url),
  `${JSON.stringify(coast, null, 2)}\n`,
);
console.log(`${islands.length} islands, ${islands.flat().length} points`);
