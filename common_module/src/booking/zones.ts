export type Place = { latitude?: number | null; longitude?: number | null } | null | undefined;
type Border = [latitude: number, longitude: number][];

/** From south to north: where central time begins, between Java and Bali and across Borneo. */
const CENTRAL: Border = [
  [-90, 114.9],
  [-8.65, 114.9],
  [-8.5, 114.47],
  [-8.12, 114.425],
  [-7.6, 114.7],
  [-7.5, 116.35],
  [-5.4, 116.5],
  [-4.9, 114.1],
  [-3.2, 114.38],
  [-1.9, 115.3],
  [-1.1, 115.78],
  [-0.7, 115.4],
  [0.1, 114.8],
  [0.65, 115.05],
  [0.7, 113.95],
  [90, 113.95],
];

/** Where eastern time begins, between Celebes and the Moluccas. */
const EASTERN: Border = [
  [-90, 125.55],
  [-4.8, 125.55],
  [-2.7, 124.7],
  [-2.1, 124.1],
  [-1.5, 124.1],
  [1.8, 126],
  [3.5, 127.7],
  [90, 127.7],
];

const isEastOf = (border: Border, latitude: number, longitude: number) => {
  const next = border.findIndex(([north]) => north > latitude);
  const [from, to] = border.slice(next - 1);
  if (!from || !to) return false;
  const share = (latitude - from[0]) / (to[0] - from[0]);
  return longitude >= from[1] + share * (to[1] - from[1]);
};

/** Hours from UTC. They never change: there is no summer time. */
export const zoneOf = (place: Place) => {
  const latitude = place?.latitude ?? Number.NaN;
  const longitude = place?.longitude ?? Number.NaN;
  const isInIndonesia = latitude > -12 && latitude < 7 && longitude > 94 && longitude < 142;
  if (!isInIndonesia) return undefined;
  if (isEastOf(EASTERN, latitude, longitude)) return 9;
  return isEastOf(CENTRAL, latitude, longitude) ? 8 : 7;
};
