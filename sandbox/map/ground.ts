import type { Ground, GroundLabel } from '@common/platform/map/ground';
import { colorsOf } from './colors';
import type { DrawnTile, TileRequest } from './ground.worker';
import { COUNTRIES, DISTRICTS, TOWNS } from './scenery';

/** The more important come first: where two names would overlap, the later one is left out. */
const labels: GroundLabel[] = [
  ...COUNTRIES.map((country) => ({ ...country, from: 3, to: 5.6, look: 'country' as const })),
  ...TOWNS.toSorted((one, other) => other.reach - one.reach).map((town) => ({
    ...town,
    from: town.reach > 15 ? 4.6 : 6.6,
    to: town.reach > 15 ? 11.6 : 13,
    look: town.reach > 15 ? ('city' as const) : ('town' as const),
  })),
  ...DISTRICTS.map((district) => ({ ...district, from: 10.8, to: 17, look: 'town' as const })),
];

/** Tiles are drawn beside the app, which stays free to follow the finger. */
const worker = new Worker(new URL('./ground.worker', import.meta.url));
const waiting = new Map<number, (picture: ImageBitmap) => void>();
worker.onmessage = ({ data: { id, picture } }: MessageEvent<DrawnTile>) => {
  waiting.get(id)?.(picture);
  waiting.delete(id);
};
let last = 0;

export const ground: Ground = {
  labels,
  background: (styles) => colorsOf(styles).landscape,
  draw: (tile, size, density, styles) =>
    new Promise((resolve) => {
      last += 1;
      waiting.set(last, resolve);
      worker.postMessage({ id: last, tile, size, density, styles } satisfies TileRequest);
    }),
};
