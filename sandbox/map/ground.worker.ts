/*
 * Draws each requested tile on an offscreen canvas and posts the picture back under the id of its
 * request, by which the sender finds who is waiting.
 */
import type { GroundTile } from '@common/platform/map/ground';
import type { MapStyle } from '@common/state/types';
import { drawGround } from './drawGround';

export type TileRequest = {
  id: number;
  tile: GroundTile;
  size: number;
  density: number;
  styles: MapStyle[];
};
export type DrawnTile = { id: number; picture: ImageBitmap };

/** A stretched map shows seams unless neighbours overlap a little. */
const OVERLAP = 1;

self.onmessage = ({ data: { id, tile, size, density, styles } }: MessageEvent<TileRequest>) => {
  const length = (size + OVERLAP) * density;
  const canvas = new OffscreenCanvas(length, length);
  const context = canvas.getContext('2d');
  if (!context) return;
  // Drawing stays in tile units: size 256 at density 2 gets 514 pixels.
  context.scale(density, density);
  drawGround(context, tile, size, styles);
  const picture = canvas.transferToImageBitmap();
  self.postMessage({ id, picture } satisfies DrawnTile, { transfer: [picture] });
};
