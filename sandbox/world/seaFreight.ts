import { areaAt, distanceKm, type Point } from './markets';

export type Port = {
  portId: number;
  /** Its code in the carrier's timetable. */
  unPortId: string;
  portName: string;
  portNameId: string;
  cityName: string;
  address: string;
  islandId: number;
  islandName: string;
  infoLink: string;
  location: Point;
};

type Row = [name: string, city: string, island: string, latitude: number, longitude: number];

const ROWS: Row[] = [
  ['Belawan', 'Medan', 'Sumatra', 3.7859, 98.6947],
  ['Dwikora', 'Pontianak', 'Kalimantan', -0.0209, 109.3306],
  ['Makassar', 'Makassar', 'Sulawesi', -5.1226, 119.4081],
  ['Panjang', 'Bandar Lampung', 'Sumatra', -5.4695, 105.3178],
  ['Semayang', 'Balikpapan', 'Kalimantan', -1.2715, 116.8073],
  ['Tanjung Emas', 'Semarang', 'Java', -6.9437, 110.4247],
  ['Tanjung Perak', 'Surabaya', 'Java', -7.2029, 112.7325],
  ['Tanjung Priok', 'Jakarta', 'Java', -6.1041, 106.8866],
  ['Trisakti', 'Banjarmasin', 'Kalimantan', -3.3347, 114.5583],
];
const ISLANDS = ['Java', 'Sumatra', 'Kalimantan', 'Sulawesi'];

/** By name, so that an island's ports stand apart. */
export const PORTS: Port[] = ROWS.map(([name, city, islandName, latitude, longitude], index) => ({
  portId: 301 + index,
  unPortId: `ID${name.replace('Tanjung ', '').slice(0, 3).toUpperCase()}`,
  portName: name,
  portNameId: name,
  cityName: city,
  address: `Container depot, gate ${(index % 4) + 1}, Port of ${name}, ${city}, Indonesia`,
  islandId: ISLANDS.indexOf(islandName) + 1,
  islandName,
  infoLink: `/pictures/ports/${301 + index}`,
  location: { latitude, longitude },
}));

/** Where the clocks are an hour ahead of Jakarta's. */
const CENTRAL_TIME = ['Balikpapan', 'Banjarmasin', 'Makassar'];

/** In seconds from UTC. */
export const zoneOf = ({ cityName }: Port) => (CENTRAL_TIME.includes(cityName) ? 8 : 7) * 3600;

/** How far our trucks drive from a port. */
const REACH_KM = 60;

export const nearestPort = (point: Point) =>
  PORTS.reduce((best, port) =>
    distanceKm(port.location, point) < distanceKm(best.location, point) ? port : best,
  );

export const isReached = (point: Point) =>
  distanceKm(nearestPort(point).location, point) <= REACH_KM;

/** Sea freight is fetched from a door where a port is near. */
export const checkPickup = (points: Point[]) => ({
  is_inside: points.length > 0 && points.every(isReached),
  area_id: points[0] ? (areaAt(points[0])?.id ?? null) : null,
});

/** One contract for each pair of islands. */
export const contractBetween = (pickup: Point, destination: Point) =>
  9000 + nearestPort(pickup).islandId * 10 + nearestPort(destination).islandId;
