/*
 * Shows a customer the drivers she can ask for by name, and lets her add favourites. For the lists
 * and the search, `asked` turns the vehicle type in the query into a vehicle and its market, and
 * `preferenceDriver` shapes what is found; the routes for a single driver look him up by the path.
 * Favourites are ids under `world.offers.favourites`, which the last route replaces and the others
 * read afresh on each request. The routes all pass `signedIn` before their handler runs.
 */
import { proofUrl } from '@sandbox/world/booking/facts';
import {
  busyTimesOf,
  driversOf,
  fleetIdOf,
  referralCodeOf,
  shortcomingsOf,
} from '@sandbox/world/offers/drivers';
import { findVehicle } from '@sandbox/world/offers/fare';
import type { Driver } from '@sandbox/world/people';
import type { Context } from 'hono';
import { customerOf, must, service, signedIn } from './common';
import type { Env } from './sandbox';

const PER_PAGE = 10;
const SLOT_MINUTES = 30;

const favouriteIds = (c: Context<Env>) => c.env.world.offers.favourites[customerOf(c).id] ?? [];

/**
 * Compares as numbers, so an id may come as text. An `undefined` argument triggers the default and
 * reads the path instead.
 */
const driverOf = (c: Context<Env>, id: unknown = c.req.param('id')) =>
  c.env.world.drivers.find((driver) => driver.id === Number(id));

/** The vehicle that is being booked, and the caller's favourites who drive in its market. */
const asked = (c: Context<Env>) => {
  // An unknown vehicle leaves the market undefined. No driver's country matches that, so
  // `favourites` is then empty.
  const found = findVehicle(c.req.query('vehicle_type_id'));
  // An id without a driver in the world is dropped, so the result can be shorter than the saved
  // list.
  const favourites = favouriteIds(c)
    .flatMap((id) => driverOf(c, id) ?? [])
    .filter(({ country_code }) => country_code === found?.market);
  return { ...found, favourites };
};

/**
 * A driver with shortcomings is still described; `is_requirement_met` tells the reader that he
 * does not qualify.
 */
const preferenceDriver = (c: Context<Env>, driver: Driver, vehicle_type_name: string) => {
  const fleet_partner_id = fleetIdOf(driver);
  return {
    id: driver.id,
    name: driver.name,
    referral_code: referralCodeOf(driver),
    // Some have no photo.
    driver_image_url: driver.id % 3 ? proofUrl('portrait', driver.id) : 'missing.png',
    fleet_partner_id,
    fleet_partner_name: fleet_partner_id ? driver.name : null,
    driver_type: fleet_partner_id ? 'fleet' : 'individual',
    badges: [],
    is_requirement_met: shortcomingsOf(driver).length === 0,
    is_favorite_driver: favouriteIds(c).includes(driver.id),
    vehicles: [{ vehicle_type_name, vehicle_attributes: { plate_number: driver.plate_number } }],
  };
};

/** gateway/v1/catalog: the drivers whom a customer can ask for. */
export const drivers = service();

// Leaves out favourites with shortcomings, so this can be lower than the `total_count` of the list
// below.
drivers.get('/customers/me/favorite_driver_amount', signedIn, (c) =>
  c.json(asked(c).favourites.filter((driver) => !shortcomingsOf(driver).length).length),
);

drivers.get('/customers/me/preference_drivers', signedIn, (c) => {
  const { vehicle, market, favourites } = asked(c);
  must(vehicle && market, 422, 'Say for which vehicle');
  const page = Number(c.req.query('page') ?? 1);
  // A page exists if its first entry does. With 25 favourites, page 3 starts at 20 and gets a
  // link, while page 4 would start at 30 and gives null, as does page 0.
  const pageAt = (number: number) =>
    number >= 1 && (number - 1) * PER_PAGE < favourites.length
      ? `?vehicle_type_id=${vehicle.id}&page=${number}`
      : null;
  const { free } = driversOf(market);
  return c.json({
    data: favourites
      .slice((page - 1) * PER_PAGE, page * PER_PAGE)
      .map((driver) => preferenceDriver(c, driver, vehicle.name)),
    pagination: {
      page,
      per_page: PER_PAGE,
      total_count: favourites.length,
      next_page: pageAt(page + 1),
      previous_page: pageAt(page - 1),
    },
    message: null,
    recently_assigned_driver_id: favouriteIds(c).includes(free.id) ? free.id : null,
  });
});

drivers.get('/drivers/search', signedIn, (c) => {
  const { vehicle, market } = asked(c);
  must(vehicle, 422, 'Say for which vehicle');
  // The code must match exactly and within the vehicle's market; no match is an empty list, not a
  // 404.
  const data = c.env.world.drivers
    .filter((one) => one.country_code === market)
    .filter((one) => referralCodeOf(one) === c.req.query('referral_code'))
    .map((driver) => preferenceDriver(c, driver, vehicle.name));
  return c.json({ data });
});

drivers.get('/drivers/:id/blocked_times', signedIn, (c) => {
  const driver = driverOf(c);
  must(driver, 404, 'There is no such driver');
  // The world counts in seconds, `Date` in milliseconds.
  const written = (seconds: number) => new Date(seconds * 1000).toISOString();
  const data = busyTimesOf(driver, c.env.world.clock.now()).map(([start, end]) => ({
    start_at: written(start),
    end_at: written(end),
  }));
  return c.json({ data, step: SLOT_MINUTES });
});

drivers.post('/drivers/:id/check_requirement', signedIn, (c) => {
  const driver = driverOf(c);
  must(driver, 404, 'There is no such driver');
  // The type stays `missing` even for a driver who lacks nothing; the empty `messages` tells that.
  return c.json({ message_type: 'missing', messages: shortcomingsOf(driver) });
});

/** core/api/v3/preference_drivers */
export const favouriteDrivers = service();

favouriteDrivers.put('/', signedIn, async (c) => {
  const { customer_drivers_attributes: entries = [] } = await c.req.json<{
    customer_drivers_attributes?: { item_type?: string; driver_id?: number }[];
  }>();
  // Entries for another list or an unknown driver are skipped, and the request is refused only if
  // none remain. The default of 0 keeps an absent id from reaching `driverOf` as undefined, which
  // would make it read the path.
  const added = entries.flatMap(({ item_type, driver_id = 0 }) =>
    item_type === 'favorite' ? (driverOf(c, driver_id)?.id ?? []) : [],
  );
  must(added.length, 422, 'Say which driver');
  // The Set keeps the old order and adds only what is new: [4, 7] with 7 and 9 added becomes [4,
  // 7, 9].
  c.env.world.offers.favourites[customerOf(c).id] = [...new Set([...favouriteIds(c), ...added])];
  return c.json({ success: true });
});
