// A jump to a letter lands on rows that were never drawn, so their heights are settled beforehand.
import type { SavedLocationRecord } from '../types';

export const ROW = {
  name: { fontSize: 16, lineHeight: 22 },
  address: { fontSize: 14, lineHeight: 19 },
  padding: 12,
  left: 16,
  /** Clear of the letters along the edge. */
  right: 38,
  largestScale: 1.5,
} as const;

/** In font sizes, and rather too wide than too narrow. */
const widthOf = (text: string) => {
  const count = (kind: RegExp) => text.match(kind)?.length ?? 0;
  const stacked = count(/[\u0e31\u0e34-\u0e3a\u0e47-\u0e4e]/g);
  return (
    0.56 * (text.length - stacked) +
    0.14 * count(/[A-Zmw]/g) +
    0.44 * count(/[\u2e80-\uffff]/g) -
    0.26 * count(/[ ,.ijl]/g)
  );
};

type Room = { width: number; fontScale: number };

export const rowHeightOf = (location: SavedLocationRecord, { width, fontScale }: Room) => {
  const scale = Math.min(fontScale, ROW.largestScale);
  const heightOf = (text: string, { fontSize, lineHeight }: (typeof ROW)['name' | 'address']) => {
    const isWrapped = widthOf(text) * fontSize * scale > width - ROW.left - ROW.right;
    return lineHeight * scale * (isWrapped ? 2 : 1);
  };
  return Math.ceil(
    heightOf(location.location_name ?? '', ROW.name) +
      heightOf(location.address ?? '', ROW.address) +
      2 * ROW.padding,
  );
};
