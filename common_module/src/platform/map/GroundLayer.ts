import type { MapStyle } from '@common/state/types';
import { type Coords, type DoneCallback, GridLayer } from 'leaflet';
import { currentGround } from './ground';

const SIZE = 256;
/** Sharp on phones' screens, and between two zoom levels, where tiles are stretched. */
const DENSITY = 2;
/** Neighbours overlap a little: a stretched map would show its seams. */
const OVERLAP = 1;
/** What drawing may take of a frame, in ms, so that the map follows the finger. */
const BUDGET = 4;

type Job = { run: () => void; tile: HTMLElement };

/** Land, water and roads, drawn a few tiles at a time. */
export class GroundLayer extends GridLayer {
  private jobs: Job[] = [];
  private frame = 0;

  constructor(private styles: MapStyle[]) {
    super({ tileSize: SIZE, updateWhenIdle: false, updateWhenZooming: false, keepBuffer: 2 });
    this.on('tileunload', ({ tile }) => {
      this.jobs = this.jobs.filter((job) => job.tile !== tile);
    });
    this.on('remove', () => {
      cancelAnimationFrame(this.frame);
      this.frame = 0;
      this.jobs = [];
    });
  }

  protected override createTile({ x, y, z }: Coords, done: DoneCallback) {
    const tile = document.createElement('div');
    const canvas = document.createElement('canvas');
    const length = SIZE + OVERLAP;
    canvas.width = length * DENSITY;
    canvas.height = length * DENSITY;
    canvas.style.width = `${length}px`;
    canvas.style.height = `${length}px`;
    tile.append(canvas);
    const run = () => {
      const context = canvas.getContext('2d');
      if (context) {
        context.scale(DENSITY, DENSITY);
        // The map goes round the world.
        const across = 2 ** z;
        const column = ((x % across) + across) % across;
        currentGround().draw(context, { x: column, y, zoom: z }, SIZE, this.styles);
      }
      done(undefined, tile);
    };
    this.jobs.push({ run, tile });
    if (!this.frame) this.frame = requestAnimationFrame(this.work);
    return tile;
  }

  private work = () => {
    const start = performance.now();
    do this.jobs.shift()?.run();
    while (this.jobs.length && performance.now() - start < BUDGET);
    this.frame = this.jobs.length ? requestAnimationFrame(this.work) : 0;
  };
}
