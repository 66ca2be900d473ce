/*
 * Writes place names over the map's ground as plain elements on one shared board. The board is
 * hidden when a zoom starts and filled anew after each move, since points reckoned for one zoom
 * level don't hold at the next. Names are taken in the ground's order, and one that would touch an
 * earlier name is left out.
 */
import { DomUtil, Layer, type Map as LeafletMap } from 'leaflet';
import { currentGround, type GroundLabel } from './ground';

const LOOKS: Record<GroundLabel['look'], { size: number; css: string }> = {
  country: { size: 12, css: 'color:#8b9196;letter-spacing:1.5px;text-transform:uppercase' },
  city: { size: 14, css: 'color:#4d5358' },
  town: { size: 12, css: 'color:#767c81' },
};
const TEXT =
  'position:absolute;transform:translate(-50%,-50%);white-space:nowrap;paint-order:stroke;-webkit-text-stroke:3px rgba(255,255,255,.85);font-family:Roboto-Medium,Roboto,sans-serif';

/** Lines of text keep so far apart. */
const LINE = 22;
type Box = { x: number; y: number; halfWidth: number };

/**
 * Names of places, which keep their size while the ground is stretched. They share one element:
 * markers would be moved one by one in every frame.
 */
export class LabelLayer extends Layer {
  private board = document.createElement('div');

  override onAdd(map: LeafletMap) {
    const pane = map.getPane('labels') ?? map.createPane('labels');
    // 250 lies between Leaflet's tiles at 200 and its lines at 400; without pointer events,
    // touches reach the map.
    Object.assign(pane.style, { zIndex: '250', pointerEvents: 'none' });
    pane.append(this.board);
    map.on('zoomstart', this.hide).on('moveend', this.place);
    this.place();
    return this;
  }

  override onRemove(map: LeafletMap) {
    map.off('zoomstart', this.hide).off('moveend', this.place);
    this.board.remove();
    return this;
  }

  private hide = () => {
    this.board.style.visibility = 'hidden';
  };

  private place = () => {
    const map = this._map;
    // Half a view more on each side keeps names ready for a drag, as they are placed only once it
    // ends.
    const [zoom, view] = [map.getZoom(), map.getBounds().pad(0.5)];
    const taken: Box[] = [];
    const texts = currentGround().labels.flatMap(
      ({ name, latitude, longitude, from, to, look }) => {
        if (zoom < from || zoom > to || !view.contains([latitude, longitude])) return [];
        const { size, css } = LOOKS[look];
        const { x, y } = map.latLngToLayerPoint([latitude, longitude]);
        // An estimate, without measuring: a city of 6 letters gives 6 * 14 * 0.62 / 2 + 4, about
        // 30 pixels to each side.
        const halfWidth = (name.length * size * 0.62) / 2 + 4;
        const isTaken = taken.some(
          (box) => Math.abs(box.y - y) < LINE && Math.abs(box.x - x) < box.halfWidth + halfWidth,
        );
        if (isTaken) return [];
        taken.push({ x, y, halfWidth });
        const text = DomUtil.create('div');
        text.textContent = name;
        text.style.cssText = `${TEXT};left:${x}px;top:${y}px;font-size:${size}px;${css}`;
        return text;
      },
    );
    this.board.replaceChildren(...texts);
    this.board.style.visibility = 'visible';
  };
}
