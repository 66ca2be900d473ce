import { wayBetween } from '../../map/way';
import { distanceKm, MARKETS, type Point } from '../markets';
import { type Driver, driversIn } from '../people';
import { PLACES } from '../places';
import { fileOf, isOnTheRoad, nextStopOf, proofUrl } from './facts';
import type { Booking, Scene } from './types';

/** A driver is in one place: those of bookings that run at the same time have ids of their own. */
export const reliefDriver = (booking: Booking, number: number): Driver => {
  const own = driversIn(booking.country_code);
  return { ...(own[number % own.length] as Driver), id: booking.id * 100 + (number % 100) };
};

/** The chosen driver, or one who has nothing to do and hasn't had this booking yet. */
export const freeDriver = (scene: Scene, booking: Booking): Driver => {
  const { drivers, bookings } = scene.world;
  const { formerDriverIds } = fileOf(scene, booking);
  const chosen = drivers.find(({ id }) => id === booking.assign_driver_booking?.driver_id);
  if (chosen && !formerDriverIds.includes(chosen.id)) return chosen;
  const busy = [...bookings.values()].filter(isOnTheRoad).map(({ driver }) => driver?.id);
  const free = drivers.find(
    ({ id, name, country_code }) =>
      country_code === booking.country_code &&
      name !== booking.driver?.name &&
      ![...busy, ...formerDriverIds].includes(id),
  );
  return free ?? reliefDriver(booking, formerDriverIds.length + 50);
};

export const fleetOf = ({ country_code }: Booking) => {
  const { areas, dialCode } = MARKETS[country_code];
  return {
    id: 6000 + areas[0].id,
    name: `${areas[0].name} Cargo Fleet`,
    phone: `${dialCode}2155500900`,
    photo_url: proofUrl('fleet', areas[0].id),
    beta: false,
  };
};

/** A place a few minutes from the stop: the nearer for a booking's first driver. */
const placeNear = (stop: Point, number: number): Point => {
  const near = PLACES.filter(({ latitude }) => Math.abs(latitude - stop.latitude) < 0.3)
    .map((place) => ({ place, km: distanceKm(place, stop) }))
    .filter(({ km }) => km > 1.5 && km < 30)
    .sort((one, other) => one.km - other.km);
  const { latitude, longitude } = near[(number * 3) % near.length]?.place ?? {
    latitude: stop.latitude + 0.02,
    longitude: stop.longitude,
  };
  return { latitude, longitude };
};

export const removeDriver = (scene: Scene, booking: Booking) => {
  const file = fileOf(scene, booking);
  if (booking.driver) file.formerDriverIds.push(booking.driver.id);
  Object.assign(file, { leg: undefined, offlineSince: undefined });
  Object.assign(booking, {
    driver: null,
    driver_id: null,
    vehicle: null,
    fleet_partner: null,
    accepted_at: null,
    reference_type: '',
  });
  const stop = nextStopOf(booking);
  if (stop) stop.arrived_at = null;
};

export const giveDriver = (scene: Scene, booking: Booking, driver: Driver) => {
  const file = fileOf(scene, booking);
  const { plate_number } = driver;
  const vehicle = {
    plate_number,
    vehicle_attributes: {
      plate_number,
      vehicle_brand_name: 'Hauler 1500',
      vehicle_make: 'Hauler',
      vehicle_model: '1500',
      vehicle_color: 'White',
    },
    vehicle_attributes_array: [{ key: 'vehicle_brand_name', value: 'Hauler 1500' }],
  };
  Object.assign(booking, {
    driver: {
      ...driver,
      driver_image_url: driver.driver_image_url || proofUrl('portrait', driver.id),
      vehicles: [vehicle],
    },
    driver_id: driver.id,
    vehicle,
    accepted_at: scene.world.clock.now(),
  });
  const stop = nextStopOf(booking);
  if (stop) file.leg = { from: placeNear(stop, file.formerDriverIds.length), share: 0 };
};

const bearingOf = (from: Point, to: Point) => {
  const east = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180);
  return Math.round((Math.atan2(east, to.latitude - from.latitude) * 180) / Math.PI + 360) % 360;
};

/** The point at a share of the way by the roads, and the heading there. */
const along = (from: Point, to: Point, share: number) => {
  if (share <= 0 || share >= 1) {
    const { latitude, longitude } = share <= 0 ? from : to;
    return { latitude, longitude, bearing: bearingOf(from, to) };
  }
  const way = wayBetween(from, to);
  const pieces = way.slice(1).map((end, index) => {
    const start = way[index] as Point;
    return { start, end, km: distanceKm(start, end) };
  });
  let left = share * pieces.reduce((sum, { km }) => sum + km, 0);
  for (const { start, end, km } of pieces) {
    if (left < km) {
      return {
        latitude: start.latitude + ((end.latitude - start.latitude) * left) / km,
        longitude: start.longitude + ((end.longitude - start.longitude) * left) / km,
        bearing: bearingOf(start, end),
      };
    }
    left -= km;
  }
  return { latitude: to.latitude, longitude: to.longitude, bearing: 0 };
};

export const positionOf = (scene: Scene, booking: Booking) => {
  const { leg } = fileOf(scene, booking);
  const stop = nextStopOf(booking);
  return leg && stop && isOnTheRoad(booking) ? along(leg.from, stop, leg.share) : undefined;
};
