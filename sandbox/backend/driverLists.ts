/*
 * Keeps two lists of driver ids for each customer, favourites and banned, and offers the drivers
 * who are on neither. Readings take the ids from `listsOf` and the people from `knownDrivers`,
 * then pass through `answer`, which drops fleets unless asked and shapes each record. The update
 * checks its whole body first, then rewrites both lists and marks the caller's bookings with those
 * drivers, so that lists and bookings agree.
 */
import { proofUrl } from '@sandbox/world/booking/facts';
import { approvalOf, fleetIdOf, referralCodeOf } from '@sandbox/world/offers/drivers';
import type { Driver } from '@sandbox/world/people';
import type { Context } from 'hono';
import { bodyOf, customerOf, isForeignCompany, listOf, must, service } from './common';
import type { Env } from './sandbox';

const VEHICLES = [
  ['Van', 'Kargo L3', 'white'],
  ['Pickup', 'Ranger 150', 'red'],
  ['Box Truck', 'Atlas 40', null],
] as const;

/**
 * Builds the full record first and trims it at the end, so a new field is open to the `only`
 * filter without further work.
 */
const recordOf = (c: Context<Env>, driver: Driver) => {
  const fleet_partner_id = fleetIdOf(driver);
  // The remainder ties a driver to one vehicle for good: id 7 gives 7 % 3 = 1, the Pickup. The
  // fallback serves an index outside the table, as a negative id would give.
  const [vehicle_type_name, vehicle_brand_name, vehicle_color] =
    VEHICLES[driver.id % VEHICLES.length] ?? VEHICLES[0];
  const record = {
    id: driver.id,
    name: driver.name,
    referral_code: referralCodeOf(driver),
    approve_status: approvalOf(driver),
    driver_image_url: driver.id % 3 ? proofUrl('portrait', driver.id) : 'missing.png',
    fleet_partner_id,
    fleet_partner_name: fleet_partner_id ? driver.name : null,
    preferences_info: {
      service_type_names: ['Whole Vehicle'],
      vehicle_type_names: fleet_partner_id ? VEHICLES.map(([name]) => name) : [vehicle_type_name],
    },
    is_available: true,
    rating: driver.rating,
    current_vehicle: listOf(c, 'include').includes('driver.current_vehicle')
      ? { vehicle_type_name, vehicle_attributes: { vehicle_brand_name, vehicle_color } }
      : null,
  };
  // An empty `only` lets the whole record through. Otherwise just the named keys stay, and a name
  // that the record lacks is ignored.
  const only = listOf(c, 'only');
  return Object.fromEntries(
    Object.entries(record).filter(([key]) => !only.length || only.includes(key)),
  );
};

const answer = (c: Context<Env>, drivers: Driver[]) => {
  // Only the exact text `true` brings in drivers who have a fleet id.
  const withFleets = c.req.query('include_fleet_driver') === 'true';
  const told = drivers.filter((driver) => withFleets || !fleetIdOf(driver));
  return c.json({ data: told.map((driver) => recordOf(c, driver)) });
};

const bookingsOf = (c: Context<Env>) =>
  [...c.env.world.bookings.values()].filter(({ customer_id }) => customer_id === customerOf(c).id);

/** The drivers of the caller's market, and those who have stood in on her bookings. */
const knownDrivers = (c: Context<Env>) => {
  const { country_code } = customerOf(c);
  const regular = c.env.world.drivers.filter((one) => one.country_code === country_code);
  // A driver seen on a booking but not among the regulars has only an id and a name to give, so
  // the rest of his record, rating and country included, is borrowed from the first regular.
  const relief = bookingsOf(c).flatMap(({ driver }) =>
    driver && !regular.some(({ id }) => id === driver.id)
      ? [{ ...(regular[0] as Driver), id: driver.id, name: driver.name }]
      : [],
  );
  // Keyed by id, so a driver who stood in on several bookings appears once.
  return { regular, all: [...regular, ...new Map(relief.map((one) => [one.id, one])).values()] };
};

/** Both lists of the caller: the same ones that the booking's second step reads. */
const listsOf = (c: Context<Env>, companyId: unknown) => {
  const { id } = customerOf(c);
  // The company decides only whether the caller is let in; the lists themselves are kept under the
  // customer's id.
  must(!isForeignCompany(c, companyId), 403, 'You do not belong to this company');
  const { offers, banned } = c.env.world;
  return { favorite: offers.favourites[id] ?? [], banned: banned[id] ?? [] };
};

/** The drivers whom a customer prefers, bans, or has lately been driven by. */
export const driverLists = service();

driverLists.get('/core/api/v3/preference_drivers', (c) => {
  const { item_type, referral_code, company_id } = c.req.query();
  const lists = listsOf(c, company_id);
  must(item_type === 'favorite' || item_type === 'banned', 422, 'Say which list');
  // A referral code overrides the list: it finds a driver who is on neither, though `item_type`
  // must still be valid.
  const isWanted = (driver: Driver) =>
    referral_code ? referralCodeOf(driver) === referral_code : lists[item_type].includes(driver.id);
  return answer(c, knownDrivers(c).all.filter(isWanted));
});

driverLists.get('/gateway/v1/catalog/customers/me/available_drivers', (c) => {
  const listed = Object.values(listsOf(c, c.req.query('company_id'))).flat();
  const unlisted = knownDrivers(c).regular.filter(({ id }) => !listed.includes(id));
  // `filter` has made a new array, so reversing it in place leaves the world's order alone.
  return answer(c, unlisted.reverse());
});

type Update = {
  customer_drivers_attributes: {
    item_type?: string;
    driver_id?: unknown;
    fleet_partner_id?: unknown;
    destroy_all?: boolean;
  }[];
  item_type: string;
  company_id: unknown;
  _destroy: boolean;
};

driverLists.put('/core/api/v3/preference_drivers/update_preference_list_drivers', async (c) => {
  const { customer_drivers_attributes: entries, item_type, ...body } = await bodyOf<Update>(c);
  const lists = listsOf(c, body.company_id);
  must(item_type === 'favorite' || item_type === 'banned', 422, 'Say which list');
  must(entries?.length, 422, 'Say which driver');
  const { all } = knownDrivers(c);
  // The entries are all checked before anything is written, so one bad entry refuses the whole
  // update and leaves no half of it behind.
  const drivers = entries.map((entry) => {
    // Each entry must repeat the list named outside, and may say `destroy_all` only when the body
    // says `_destroy`.
    const isAlike = entry.item_type === item_type && (body._destroy || !entry.destroy_all);
    must(isAlike, 422, 'Say it alike twice');
    must(entry.fleet_partner_id !== 0, 422, 'There is no such fleet partner');
    const driver = all.find(({ id }) => id === Number(entry.driver_id));
    must(driver, 404, 'There is no such driver');
    return driver;
  });

  // An empty mark means removal: it matches neither list below, and it clears `reference_type` on
  // the bookings.
  const mark = body._destroy ? '' : item_type;
  // This refusal comes with status 200.
  if (mark === 'favorite' && drivers.some((driver) => approvalOf(driver) === 'inactive')) {
    return c.json({ success: false });
  }
  const ids = drivers.map(({ id }) => id);
  for (const booking of bookingsOf(c)) {
    if (booking.driver && ids.includes(booking.driver.id)) booking.reference_type = mark;
  }
  // The ids leave both lists and then join the end of the marked one, so a driver is not left on
  // both. With favourites [1, 2] and banned [3], marking 3 as favourite gives [1, 2, 3] and []. A
  // removal takes him off both, whichever list was named.
  const changed = (name: keyof typeof lists) => [
    ...lists[name].filter((id) => !ids.includes(id)),
    ...(name === mark ? ids : []),
  ];
  const { id } = customerOf(c);
  c.env.world.offers.favourites[id] = changed('favorite');
  c.env.world.banned[id] = changed('banned');
  return c.json({ success: true });
});
