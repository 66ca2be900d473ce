/*
 * Answers the app's searches for addresses in two versions of the places service, and keeps each
 * customer's recent places. The searches only read the world's places and differ mainly in the
 * shape of their answers. Recent places live in one list for all customers, so each route there
 * picks out the caller's own, and the order of that list is the order in which they are shown.
 */
import { distanceKm, type Point } from '@sandbox/world/markets';
import { addressAt, findPlaces, isServed, type Place, placeById } from '@sandbox/world/places';
import type { RecentPlace } from '@sandbox/world/savedPlaces';
import type { Context } from 'hono';
import { customerOf, must, service, signedIn } from './common';
import type { Env } from './sandbox';

/** places/api/v2 */
export const places = service();

/**
 * Accepts only version 4, in lower case.
 */
const UUID = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;
const SHOWN = 6;
const SHOWN_MORE = 20;

/**
 * Reads "13.7,100.5" as latitude and longitude. A missing text, a single number, a third part or
 * something that is no number gives undefined; the range is not checked.
 */
const readPoint = (text = ''): Point | undefined => {
  const [latitude, longitude, ...rest] = text.split(',').map(Number);
  const isPoint = Number.isFinite(latitude) && Number.isFinite(longitude) && rest.length === 0;
  return isPoint ? ({ latitude, longitude } as Point) : undefined;
};

/**
 * Turns "th|id" into two countries. Without the parameter the filter drops the empty text and
 * leaves an empty list.
 */
const countriesOf = (c: Context) => (c.req.query('country') ?? '').split('|').filter(Boolean);

const resultOf = (place: Place) => ({
  placeId: place.place_id,
  // What lies outside our areas we know from others.
  source: isServed(place) ? 'KV' : 'DG',
  addressName: place.name,
  addressComponents: place.address_components,
  location: { latitude: place.latitude, longitude: place.longitude },
});

const detailOf = (id: string) => {
  const place = placeById(id);
  must(place, 404, 'Place not found');
  return { results: [resultOf(place)] };
};

places.get('/place/autocomplete', (c) => {
  const { input, sessiontoken = '', bias_position } = c.req.query();
  must(input, 422, 'Say what to look for');
  must(UUID.test(sessiontoken), 422, 'A search needs a session');
  const near = readPoint(bias_position);
  const found = findPlaces(input, countriesOf(c));
  // Sorting has to come before the cut below, or near places further down the list would be lost.
  // Without a readable position the order of the search stays.
  if (near) found.sort((one, other) => distanceKm(near, one) - distanceKm(near, other));
  const count = c.req.header('x-use-case') === 'show_more' ? SHOWN_MORE : SHOWN;
  const predictions = found
    .slice(0, count)
    .map(({ name, place_id }) => ({ label: name, place_id }));
  return c.json({ predictions });
});

places.get('/place/details', (c) => {
  const { place_id = '', sessiontoken = '' } = c.req.query();
  must(UUID.test(sessiontoken), 422, 'A search needs a session');
  return c.json(detailOf(place_id));
});

// Takes the first match only. Finding nothing is no error here but an empty list, unlike the
// details of an unknown id.
places.get('/geocode', (c) => {
  const [place] = findPlaces(c.req.query('address') ?? '', countriesOf(c));
  return c.json({ results: place ? [resultOf(place)] : [] });
});

places.get('/geocode/reverse', (c) => {
  const point = readPoint(c.req.query('latlng'));
  must(point, 422, 'Give a latitude and a longitude');
  const place = addressAt(point);
  return c.json({ results: place ? [resultOf(place)] : [] });
});

/** places/api/v1/place: one address answers a search, and the question about one of its places */
export const firstPlaces = service();

firstPlaces.get('/autocomplete', (c) => {
  const { input, place_id, sessiontoken = '' } = c.req.query();
  must(UUID.test(sessiontoken), 422, 'A search needs a session');
  // An id wins over a search text, and the text may then be missing.
  if (place_id) return c.json(detailOf(place_id));
  must(input, 422, 'Say what to look for');
  // This version names the text "description" where the other says "label", and shows up to 20
  // places at once.
  const predictions = findPlaces(input, countriesOf(c))
    .slice(0, SHOWN_MORE)
    .map(({ name, place_id }) => ({ description: name, place_id }));
  return c.json({ predictions });
});

/** places/api/v1/locations: what the customer has used before, newest first */
export const recentPlaces = service();
// Has to stand before the routes, as it only guards those registered after it.
recentPlaces.use(signedIn);

const MOST_RECENT = 20;
/**
 * Takes the request first and the place second, so that the result can be handed straight to a
 * filter.
 */
const isOwn = (c: Context<Env>) => (one: RecentPlace) => one.customer_id === customerOf(c).id;

recentPlaces.get('/', (c) => {
  const locations = c.env.world.recentPlaces.filter(isOwn(c)).slice(0, MOST_RECENT);
  return c.json({ locations });
});

// The new id is one above the highest of all customers: 3 and 7 give 8, and the 0 makes the first
// id 1 when the list is empty.
recentPlaces.post('/', async (c) => {
  const sent = await c.req.json<Partial<RecentPlace>>();
  const { name, latitude, longitude } = sent;
  must(name && latitude && longitude, 422, 'A place has a name and a position');
  const { world } = c.env;
  const location: RecentPlace = {
    id: Math.max(0, ...world.recentPlaces.map(({ id }) => id)) + 1,
    customer_id: customerOf(c).id,
    contact_id: sent.contact_id ?? null,
    name,
    location_name: sent.location_name ?? null,
    address_components: sent.address_components ?? [],
    latitude,
    longitude,
    country_code: sent.country_code ?? '',
  };
  // A saved location is listed once, however often it is used.
  const isOther = (one: RecentPlace) =>
    !location.contact_id || one.contact_id !== location.contact_id || !isOwn(c)(one);
  // Putting the new place in front is what keeps the list newest first. An older entry goes only
  // if it has the same contact and the same customer.
  world.recentPlaces = [location, ...world.recentPlaces.filter(isOther)];
  return c.json({ location }, 201);
});

recentPlaces.post('/update_address_components', async (c) => {
  const sent = await c.req.json<Pick<RecentPlace, 'id' | 'address_components'>>();
  // Searching among the caller's own places makes another customer's id a 404. The place found is
  // the stored one, so the change below lasts.
  const location = c.env.world.recentPlaces.filter(isOwn(c)).find(({ id }) => id === sent.id);
  must(location, 404, 'Place not found');
  location.address_components = sent.address_components;
  return c.json({ location });
});
