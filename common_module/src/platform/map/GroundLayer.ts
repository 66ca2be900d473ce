import type { MapStyle } from '@common/state/types';
import { type Coords, type DoneCallback, GridLayer } from 'leaflet';
import { currentGround } from './ground';

const SIZE = 256;
/** Sharp on phones' screens, and between two zoom levels, where tiles are stretched. */
const DENSITY = 2;
/** More would be drawn in vain when the map is moved on. */
const AT_ONCE = 3;

type Job = { tile: HTMLCanvasElement; coords: Coords; done: DoneCallback };

/** Land, water and roads. */
export class GroundLayer extends GridLayer {
  private jobs: Job[] = [];
  private drawing = 0;

  constructor(private styles: MapStyle[]) {
    super({ tileSize: SIZE, updateWhenIdle: false, updateWhenZooming: false, keepBuffer: 2 });
    this.on('tileunload', ({ tile }) => {
      this.jobs = this.jobs.filter((job) => (job.tile as HTMLElement) !== tile);
    });
  }

  protected override createTile(coords: Coords, done: DoneCallback) {
    const tile = document.createElement('canvas');
    this.jobs.push({ tile, coords, done });
    // Leaflet wants the tile back before it is done.
    queueMicrotask(this.work);
    return tile;
  }

  private work = async () => {
    if (this.drawing >= AT_ONCE) return;
    const job = this.jobs.shift();
    if (!job) return;
    this.drawing += 1;
    const { tile, coords, done } = job;
    // The map goes round the world.
    const across = 2 ** coords.z;
    const x = ((coords.x % across) + across) % across;
    const place = { x, y: coords.y, zoom: coords.z };
    const picture = await currentGround().draw(place, SIZE, DENSITY, this.styles);
    this.drawing -= 1;
    if (picture) {
      Object.assign(tile, { width: picture.width, height: picture.height });
      Object.assign(tile.style, {
        width: `${picture.width / DENSITY}px`,
        height: `${picture.height / DENSITY}px`,
      });
      tile.getContext('bitmaprenderer')?.transferFromImageBitmap(picture);
    }
    done(undefined, tile);
    this.work();
  };
}
