import { divIcon, LayerGroup, type Map as LeafletMap, type Marker, marker } from 'leaflet';
import { currentGround, type GroundLabel } from './ground';

const LOOKS: Record<GroundLabel['look'], { size: number; css: string }> = {
  country: { size: 12, css: 'color:#8b9196;letter-spacing:1.5px;text-transform:uppercase' },
  city: { size: 14, css: 'color:#4d5358;font-weight:500' },
  town: { size: 12, css: 'color:#767c81' },
};
const HALO = '0 0 2px #fff, 0 0 2px #fff, 0 0 3px #fff, 0 0 4px #fff';

type Box = { x: number; y: number; halfWidth: number };
const LINE = 22;

/** Names of places. They keep their size while the ground is stretched. */
export class LabelLayer extends LayerGroup {
  private shown = new Map<GroundLabel, Marker>();

  override onAdd(map: LeafletMap) {
    super.onAdd(map);
    const pane = map.getPane('labels') ?? map.createPane('labels');
    Object.assign(pane.style, { zIndex: '250', pointerEvents: 'none' });
    map.on('moveend', this.place);
    this.place();
    return this;
  }

  override onRemove(map: LeafletMap) {
    map.off('moveend', this.place);
    return super.onRemove(map);
  }

  private place = () => {
    const map = this._map;
    const [zoom, view] = [map.getZoom(), map.getBounds().pad(0.4)];
    const taken: Box[] = [];
    const wanted = currentGround().labels.filter(
      ({ name, latitude, longitude, from, to, look }) => {
        if (zoom < from || zoom > to || !view.contains([latitude, longitude])) return false;
        const { x, y } = map.latLngToLayerPoint([latitude, longitude]);
        const halfWidth = (name.length * LOOKS[look].size * 0.62) / 2 + 4;
        const isFree = taken.every(
          (box) => Math.abs(box.y - y) > LINE || Math.abs(box.x - x) > box.halfWidth + halfWidth,
        );
        if (isFree) taken.push({ x, y, halfWidth });
        return isFree;
      },
    );
    for (const [label, drawn] of this.shown) {
      if (wanted.includes(label)) continue;
      this.removeLayer(drawn);
      this.shown.delete(label);
    }
    for (const label of wanted) {
      if (this.shown.has(label)) continue;
      const text = document.createElement('div');
      const { size, css } = LOOKS[label.look];
      text.textContent = label.name;
      text.style.cssText = `position:absolute;transform:translate(-50%,-50%);white-space:nowrap;font:${size}px Roboto-Medium,Roboto,sans-serif;text-shadow:${HALO};${css}`;
      const icon = divIcon({ html: text, className: '', iconSize: undefined });
      const drawn = marker([label.latitude, label.longitude], {
        icon,
        pane: 'labels',
        interactive: false,
        keyboard: false,
      });
      this.shown.set(label, drawn);
      this.addLayer(drawn);
    }
  };
}
