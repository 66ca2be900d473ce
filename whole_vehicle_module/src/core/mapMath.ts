/*
 * Turns an encoded route string into map points, and a visible span of longitude into a zoom
 * level: 360 degrees give 0, 90 give 2.
 */
import type { MapPoint } from '@common/platform/map/types';

/** Decodes an encoded polyline with five decimal places. */
export const polylineDecode = (text?: string | null): MapPoint[] => {
  const points: MapPoint[] = [];
  let [position, latitude, longitude] = [0, 0, 0];

  const nextDelta = () => {
    let [value, shift, chunk] = [0, 0, 0];
    do {
      chunk = (text as string).charCodeAt(position) - 63;
      position += 1;
      value |= (chunk & 0x1f) << shift;
      shift += 5;
    } while (chunk >= 0x20);
    // The lowest bit holds the sign: `A` leaves 2 and gives 1, `@` leaves 1 and gives -1.
    return value & 1 ? ~(value >> 1) : value >> 1;
  };

  while (text && position < text.length) {
    latitude += nextDelta();
    longitude += nextDelta();
    points.push({ latitude: latitude / 1e5, longitude: longitude / 1e5 });
  }
  return points;
};

/** From the degrees of longitude that are visible. */
export const calculateZoomLevel = (span: number) => Math.log2(360 / span);
