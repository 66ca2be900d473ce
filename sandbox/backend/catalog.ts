/*
 * Answers what the booking form needs to know before an entry is made: settings, services, areas,
 * popups and locations, along with two looks at the customer's own bookings. Places are resolved
 * to an area by position, and company ids are checked against the caller's companies before they
 * shape a reply. The routes only read the world.
 */
import { areaAt, MARKETS, type MarketCode, type Point } from '@sandbox/world/markets';
import { checkLocations, codPodOf } from '@sandbox/world/serviceAreas';
import { settingsFor } from '@sandbox/world/settings';
import { areaSettings, servicesAt } from '@sandbox/world/world';
import type { Context } from 'hono';
import { companyOf, customerOf, isForeignCompany, listOf, must, service, signedIn } from './common';
import type { Env } from './sandbox';

/** gateway/v1/catalog */
export const catalog = service();

catalog.get('/customers/settings', (c) => {
  const customer = c.get('caller')?.customer;
  const companyId = Number(c.req.query('company_id') ?? 0);
  // An id that is absent or 0 finds no company and still passes, which gives the private settings.
  // Any other number has to match one of the customer's companies.
  const company = customer?.companies.find(({ id }) => id === companyId);
  must(company || !companyId, 403, 'You do not belong to this company');

  const country = (c.req.header('country-code') ?? '').toUpperCase();
  // The header wins if it names a known market, then comes the customer's own country, then ID.
  // This also works for a caller who has not signed in.
  const market = country in MARKETS ? (country as MarketCode) : (customer?.country_code ?? 'ID');
  const settings = settingsFor(market, customer, company, c.req.header('accept-language'));
  // The world's settings are spread last, so they override those of the market.
  return c.json({ ...settings, ...c.env.world.settings });
});

const pointOf = (c: Context): Point => ({
  latitude: Number(c.req.query('lat')),
  longitude: Number(c.req.query('lng')),
});

catalog.get('/service_types', (c) => {
  const companyId = c.req.query('company_id');
  must(!isForeignCompany(c, companyId), 403, 'You do not belong to this company');
  // The position decides; area_id counts only when the position lies in no known area.
  const areaId = areaAt(pointOf(c))?.id ?? Number(c.req.query('area_id'));
  const services = servicesAt(areaId);
  must(services, 404, 'Nothing can be booked here');
  if (!Number(companyId)) return c.json(services);
  // Savers are for private customers.
  const data = services.data.map((service) => ({
    ...service,
    vehicle_types: service.vehicle_types.filter(({ is_saver }) => !is_saver),
  }));
  return c.json({ ...services, data });
});

/** What an area explains, by the code of the place where it is asked. */
const POPUPS: Record<string, [title: string, content: string]> = {
  ar_ad_dp_pe: ['Driver preferences', 'Your favourite drivers are asked first, for ten minutes.'],
  ar_ad_scht_pe: ['Free times', 'A driver can be booked between two other bookings.'],
  ar_fd_ts_est: ['Full day', 'The driver stays with you for eight hours within the zone.'],
  ar_non_fd_ts_est: ['Estimated time', 'It counts the way and ten minutes at each stop.'],
};

// Hono tries routes in the order they are registered, so this one must stay above /areas/:id,
// which would otherwise take check_correct_area for an id. A position outside the known areas
// gives false.
catalog.get('/areas/check_correct_area', (c) =>
  c.json({ correct_area: areaAt(pointOf(c))?.id === Number(c.req.query('area_id')) }),
);

catalog.get('/areas/:id', (c) => {
  const object = areaSettings(Number(c.req.param('id')));
  must(object, 404, 'Service area not found');
  return c.json({ object });
});

catalog.get('/areas/:id/popups', (c) => {
  const popup_type = c.req.query('popup_type') ?? '';
  const popup = POPUPS[popup_type];
  // An unknown type is answered with a null object, not with an error.
  if (!popup) return c.json({ object: null });
  const [title, content] = popup;
  const popup_items = [
    { item_type: `${popup_type}_title`, content: title },
    { item_type: `${popup_type}_content`, content },
  ];
  return c.json({ object: { popup_type, icon: '', popup_items } });
});

catalog.post('/locations/check_locations', async (c) => {
  const { locations, ...check } = await c.req.json<{
    locations?: { lat: number; lng: number }[];
    booking_type?: number;
    vehicle_type_id?: number;
    company_id?: number;
  }>();
  must(locations?.length, 422, 'Say which locations');
  must(!isForeignCompany(c, check.company_id), 403, 'Not your company');
  const points = locations.map(({ lat, lng }) => ({ latitude: lat, longitude: lng }));
  // For a private customer companyOf finds nothing, and codPodOf works from the switches alone.
  const codPod = codPodOf(companyOf(c, check.company_id), c.env.world.offers.switches);
  return c.json(checkLocations({ ...check, codPod, locations: points }));
});

/**
 * Sorted by pickup time, earliest first, on a copy of the world's bookings. Both routes below rely
 * on that order: findLast gives the latest completed booking and find the earliest one under way.
 */
const bookingsOf = (c: Context<Env>) =>
  [...c.env.world.bookings.values()]
    .filter(({ customer_id }) => customer_id === customerOf(c).id)
    .sort((one, other) => one.pickup_time - other.pickup_time);

catalog.get('/customers/me/bookings/last_completed', signedIn, (c) => {
  const last = bookingsOf(c).findLast(({ status }) => status === 'delivery_completed');
  const pickup = last?.locations[0];
  if (!last || !pickup) return c.json({ object: null });
  const { name, latitude: lat, longitude: lng, address_components: addressComponents } = pickup;
  const pickupLocation = { name, lat, lng, addressComponents };
  return c.json({ object: { pickupLocation, countryCode: last.country_code } });
});

const UNDER_WAY = ['locating_driver', 'driver_accept_booking', 'delivery_in_progress'];

catalog.get('/customers/me/earliest_booking', signedIn, (c) => {
  // An empty list keeps bookings of any company. A booking whose company_id is null counts as 0,
  // so company_ids=0 and company_ids=7 together keep private bookings and those of company 7.
  const companies = listOf(c, 'company_ids').map(Number);
  const object = bookingsOf(c).find(
    ({ status, company_id }) =>
      UNDER_WAY.includes(status) && (!companies.length || companies.includes(Number(company_id))),
  );
  return c.json({ object: object ?? null });
});
