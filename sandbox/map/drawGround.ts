/*
 * Paints one square map tile onto a canvas, from the land up: built-up areas, parks, rivers,
 * streets, highways, lakes, and the sea last. Shapes that don't depend on the tile are prepared
 * once, when the module loads, in coordinates where the whole world is 1 wide. Each call works out
 * which part of the world the tile shows, skips what lies outside it and converts the rest to tile
 * units. The later layers cover the earlier ones, so the order of the steps matters.
 */
import type { GroundTile } from '@common/platform/map/ground';
import type { MapStyle } from '@common/state/types';
import { polylineDecode } from '@vehicle/core/mapMath';
import GeoJSONVT from 'geojson-vt';
import type { Point } from '../world/markets';
import coast from './coast.json';
import { colorsOf } from './colors';
import { curve, highways, kmAt, type PlacedTown, type Spot, towns } from './projection';
import { LAKES, RIVERS, type Town } from './scenery';
import type { Box, Pen } from './streets';

/** The islands, cut into tiles and simplified for each zoom level. */
const land = new GeoJSONVT(
  {
    type: 'MultiPolygon',
    coordinates: coast.islands.map((island) => [
      polylineDecode(island).map(({ latitude, longitude }) =>
        [longitude, latitude].map((value) => (value * 1e5) / coast.precision),
      ),
    ]),
  },
  { maxZoom: 20, indexMaxZoom: 4, tolerance: 2 },
);

type Line = { points: Spot[]; box: Box };

/**
 * Here y grows to the south, so the top is the smallest y. Without points the box is inside out
 * and touches nothing.
 */
const boxOf = (points: Spot[]): Box => {
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  return { left, right, top: Math.min(...ys), bottom: Math.max(...ys) };
};

const lineThrough = (points: Spot[]): Line => ({ points, box: boxOf(points) });

const spotsOf = (numbers: number[]): Point[] =>
  Array.from({ length: numbers.length / 2 }, (_, index) => ({
    latitude: numbers[index * 2] ?? 0,
    longitude: numbers[index * 2 + 1] ?? 0,
  }));

const roads = highways.map(({ line }) => lineThrough(line));
const rivers = RIVERS.map(({ width, course }) => ({
  width,
  ...lineThrough(curve(spotsOf(course), 0.04)),
}));
/**
 * The first point is added again at the end, so that the curve comes back to where it began.
 */
const lakes = LAKES.map((shore) => lineThrough(curve(spotsOf([...shore, ...shore.slice(0, 2)]))));

const touches = (one: Box, other: Box) =>
  one.left < other.right &&
  one.right > other.left &&
  one.top < other.bottom &&
  one.bottom > other.top;

/** Draws a tile of `size` by `size` units. */
export const drawGround = (
  canvas: OffscreenCanvasRenderingContext2D,
  { x, y, zoom }: GroundTile,
  size: number,
  styles: MapStyle[],
) => {
  const colors = colorsOf(styles);
  const across = 2 ** zoom;
  // The width of the whole world in tile units: 256 × 1024 = 262,144 for a tile of 256 at zoom 10.
  // A tile of 512 at that zoom has level 11 below, and so shows more detail.
  const scale = size * across;
  /** The zoom level of a map that shows the tile at its size. */
  const level = zoom + Math.log2(size / 256);
  /** A little more than the tile, so that lines and edges go on in its neighbour. */
  const margin = 12 / scale;
  const view: Box = {
    left: x / across - margin,
    top: y / across - margin,
    right: (x + 1) / across + margin,
    bottom: (y + 1) / across + margin,
  };
  // From world to tile: with size 256, zoom 3 and x = 5, a u of 0.65 lands at 1331.2 − 1280 =
  // 51.2.
  const onTile = ([u, v]: Spot): Spot => [u * scale - x * size, v * scale - y * size];
  // Only adds to the current path, so the caller begins it and can put several lines into one fill
  // or stroke.
  const trace = ({ points }: Line) => {
    canvas.moveTo(...onTile(points[0] ?? [0, 0]));
    for (const point of points) canvas.lineTo(...onTile(point));
  };
  const paint = (fill: string, draw: () => void) => {
    canvas.fillStyle = fill;
    canvas.beginPath();
    draw();
    canvas.fill();
  };
  // Strokes the same path twice, so that 0.75 of the edge colour shows on either side. A line
  // thinner than 2 has no room for that and is drawn once, in the edge colour.
  const stroke = (edge: string, color: string, width: number, draw: () => void) => {
    canvas.beginPath();
    draw();
    if (width >= 2) {
      canvas.strokeStyle = edge;
      canvas.lineWidth = width + 1.5;
      canvas.stroke();
    }
    canvas.strokeStyle = width >= 2 ? color : edge;
    canvas.lineWidth = width;
    canvas.stroke();
  };
  /** Roads grow slower than the map. */
  const wide = (width: number) => Math.max(width * 1.42 ** (level - 16), 0.7);
  canvas.lineJoin = 'round';
  canvas.lineCap = 'round';

  paint(colors.landscape, () => canvas.rect(0, 0, size + 2, size + 2));

  // The box reaches 2 km past the town's streets. The x and y in here are the town's and hide
  // those of the tile.
  const near = towns.filter(({ x, y, km, reach }) => {
    const edge = km * (reach + 2);
    return touches(view, { left: x - edge, right: x + edge, top: y - edge, bottom: y + edge });
  });
  /** A pen and a view in km around a town. */
  const within = ({ x: left, y: top, km }: PlacedTown): [Pen, Box] => [
    {
      moveTo: (dx, dy) => canvas.moveTo(...onTile([left + dx * km, top + dy * km])),
      lineTo: (dx, dy) => canvas.lineTo(...onTile([left + dx * km, top + dy * km])),
    },
    {
      left: (view.left - left) / km,
      right: (view.right - left) / km,
      top: (view.top - top) / km,
      bottom: (view.bottom - top) / km,
    },
  ];

  if (level >= 6) {
    paint(colors.town, () => {
      for (const town of near) drawOutline(town, within(town)[0]);
    });
  }
  if (level >= 11) {
    paint(colors.park, () => {
      for (const town of near) {
        const [pen, box] = within(town);
        town.streets.drawParks(pen, box);
      }
    });
  }

  canvas.strokeStyle = colors.water;
  for (const river of rivers) {
    if (level < 6 || !touches(view, river.box)) continue;
    // Metres become km, then a part of the world, then tile units. A river of 320 m is about 2.1
    // wide at level 10; at level 8 it would be 0.5 and is raised to 1.2.
    const width = (river.width / 1000) * kmAt(0) * scale;
    canvas.lineWidth = Math.max(width, river.width > 200 ? 1.2 : 0.6);
    canvas.beginPath();
    trace(river);
    canvas.stroke();
  }

  const streets = (spacing: number, coarser: number, density: number, width: number) =>
    stroke(colors.roadEdge, colors.road, width, () => {
      for (const town of near) town.streets.draw(...within(town), spacing, coarser, density);
    });
  // From far away streets are a texture, not lines to follow.
  canvas.globalAlpha = level < 11 ? 0.55 : 1;
  // Finer streets go first, so that the coarser ones cover them where they meet. Each spacing is
  // four times the one before (0.1375, 0.55, 2.2, 8.8), which is why every fourth street is left
  // to the next call.
  if (level >= 15) streets(0.1375, 4, 0.72, wide(3.4));
  if (level >= 13) streets(0.55, 4, 0.85, wide(4.4));
  if (level >= 10) streets(2.2, 4, 1, wide(8));
  if (level >= 9) streets(8.8, 99, 2, wide(10));
  canvas.globalAlpha = 1;

  if (level >= 5) {
    // At level 10 `wide(12)` is about 1.5, so highways are a single line in the edge colour there.
    stroke(colors.highwayEdge, colors.highway, wide(12), () => {
      for (const road of roads) if (touches(view, road.box)) trace(road);
    });
  }

  paint(colors.water, () => {
    for (const lake of lakes) if (touches(view, lake.box)) trace(lake);
  });
  // The sea covers what was drawn into it.
  canvas.fillStyle = colors.water;
  canvas.beginPath();
  // The rectangle and the islands form one path. Under the even-odd rule the open sea lies inside
  // one shape and is filled, while an island lies inside two and stays as painted.
  canvas.rect(-4, -4, size + 8, size + 8);
  // A tile without any land has no features here and becomes all water.
  for (const { type, ...part } of land.getTileRaw(zoom, x, y)?.features ?? []) {
    if (type !== 3 || !('geometry' in part)) continue;
    for (const ring of part.geometry) {
      if (typeof ring === 'number') continue;
      for (let at = 0; at < ring.length; at += 2) {
        // Rings are flat lists of x and y on a grid of 4096: 2048 becomes 128 on a tile of 256.
        const [u, v] = [((ring[at] ?? 0) * size) / 4096, ((ring[at + 1] ?? 0) * size) / 4096];
        if (at) canvas.lineTo(u, v);
        else canvas.moveTo(u, v);
      }
      canvas.closePath();
    }
  }
  canvas.fill('evenodd');
};

/** The built-up land of a town. */
const drawOutline = ({ name, reach }: Town, pen: Pen) => {
  // The shape depends only on the name's length and the reach, so neighbouring tiles agree on it.
  // The radius stays between 0.55 and 0.89 of the reach.
  const seed = name.length;
  for (let step = 0; step <= 48; step += 1) {
    const angle = (step / 48) * 2 * Math.PI;
    const bulge = Math.sin(angle * 3 + seed) * 0.1 + Math.sin(angle * 5 + seed * 2) * 0.07;
    const radius = reach * (0.72 + bulge);
    const [x, y] = [Math.cos(angle) * radius, Math.sin(angle) * radius];
    if (step) pen.lineTo(x, y);
    else pen.moveTo(x, y);
  }
};
