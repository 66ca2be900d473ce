import type { MapStyle } from '@common/state/types';

/** A square of the map in the usual web projection: at zoom z the world is 2^z of them wide. */
export type GroundTile = { x: number; y: number; zoom: number };

/** A name on the map, between two zoom levels. */
export type GroundLabel = {
  name: string;
  latitude: number;
  longitude: number;
  from: number;
  to: number;
  look: 'country' | 'city' | 'town';
};

export type Ground = {
  labels: GroundLabel[];
  /** Shown where nothing has been drawn yet. */
  background: (styles: MapStyle[]) => string;
  /**
   * Draws a tile of `size` by `size` points and a little of what lies to the right and below, with
   * `density` pixels to the point.
   */
  draw: (
    tile: GroundTile,
    size: number,
    density: number,
    styles: MapStyle[],
  ) => Promise<ImageBitmap | undefined>;
};

const BARE: Ground = { labels: [], background: () => '#f4f3ef', draw: async () => undefined };

let load = (): Ground => BARE;

/** The browser has no map provider: whoever opens the app there brings land, water and roads. */
export const provideGround = (loadGround: () => Ground) => {
  load = loadGround;
};

export const currentGround = () => load();
