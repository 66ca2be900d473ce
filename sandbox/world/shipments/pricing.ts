import { routeKm } from '../bookings';
import type { Point } from '../markets';
import { travelSeconds } from '../roads';
import { depotAt, depotPoint } from './catalogue';
import { type Route, seaKm } from './sailings';
import type { Item } from './types';

/** One line of packages: kilograms and centimetres of each. */
export type Load = { weight: number; quantity: number; dimensions: number[] };

export const loadsOf = (items: Item[]): Load[] =>
  items.map(({ weight, unitQuantity, length, width, height }) => ({
    weight,
    quantity: unitQuantity,
    dimensions: [length, width, height],
  }));

const TRUCKS = [
  { id: 61, name: 'Pickup Box', tons: 1, cbm: 4, factor: 1 },
  { id: 62, name: 'Engkel Box', tons: 2.2, cbm: 9, factor: 1.6 },
  { id: 63, name: 'Fuso Box', tons: 8, cbm: 30, factor: 3 },
];
export const ADMIN_FEE = 50_000;

const measure = (loads: Load[]) => {
  const sum = (of: (load: Load) => number) =>
    loads.reduce((total, load) => total + of(load) * load.quantity, 0);
  return {
    tons: sum(({ weight }) => weight / 1000),
    cbm: sum(({ dimensions }) => dimensions.reduce((volume, side) => (volume * side) / 100, 1)),
  };
};

/** The smallest that takes it. None when it is more than a part of a container. */
export const truckFor = (loads: Load[]) => {
  const { tons, cbm } = measure(loads);
  return TRUCKS.find((truck) => truck.tons >= tons && truck.cbm >= cbm);
};

const rounded = (amount: number) => Math.round(amount / 1000) * 1000;
export const roadKm = (points: Point[]) => Math.round(routeKm(points) * 10) / 10;

export const loadingFee = (loads: Load[]) => rounded(75_000 * (truckFor(loads)?.factor ?? 1));

type Wish = {
  route: Route;
  loads: Load[];
  destination: Point;
  door?: Point;
  /** Of the pickup, from 0 for Sunday. Trucks get dearer through the week. */
  weekday?: number;
};

const truckingOf = ({ route, loads, weekday = 0 }: Wish, door: Point) => {
  const way = [door, depotPoint(route.from)];
  const { id, factor = 1 } = truckFor(loads) ?? {};
  const ratio = 1 + weekday / 50;
  const distanceFees = rounded(roadKm(way) * 5000 * factor);
  return {
    fees: rounded((150_000 * factor + distanceFees) * ratio),
    vehicleTypeId: id,
    timeType: 'schedule',
    distance: roadKm(way),
    distanceFees,
    travelTime: travelSeconds(way),
    ratio,
    extraServiceFees: loadingFee(loads),
  };
};

/** By tons or cubic metres, whichever is more, and for one at least. */
export const quoteFor = (wish: Wish) => {
  const { route, loads, destination, door } = wish;
  const { tons, cbm } = measure(loads);
  const sellingRate = rounded(300_000 + seaKm(route) * 250);
  const inland = 100_000 + roadKm([route.to.location, destination]) * 4000;
  const truckingData = door ? truckingOf(wish, door) : null;
  const oceanAndLandFreight =
    rounded(sellingRate * Math.max(tons, cbm, 1) + inland) + (truckingData?.fees ?? 0);
  const { cyId, cyLat, cyLong, cyAddress } = depotAt(route.from);
  return {
    totalPrice: oceanAndLandFreight + ADMIN_FEE,
    oceanAndLandFreight,
    truckingData,
    contractData: { adminFee: ADMIN_FEE, sellingRate, cyId, cyLat, cyLong, cyAddress },
  };
};

/** Names a price that was given, so that a booking can be held to it. */
export const quoteKey = ({ route, loads, destination, door, weekday }: Wish, total: number) =>
  JSON.stringify([route.from.portId, destination, measure(loads), door && [door, weekday], total]);
