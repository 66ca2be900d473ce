/*
 * Answers the live map with travel times, roads and traffic buffers, and acknowledges reports of a
 * trip's length. The two route queries share endsOf, which turns the query into an origin and a
 * destination. Nothing is stored here: a report is checked and then only confirmed.
 */
import { MARKETS, type Point } from '@sandbox/world/markets';
import { roadThrough, travelSeconds } from '@sandbox/world/roads';
import type { Context } from 'hono';
import { must, service } from '../common';
import { knownBooking } from './access';

/** What the live map asks of places, core and tally, by whole paths. */
export const tracking = service();

/**
 * Reads origin_lat, origin_lng, destination_lat and destination_lng, and returns the origin first.
 * A missing value becomes NaN and is refused.
 */
const endsOf = (c: Context) =>
  ['origin', 'destination'].map((end): Point => {
    const [latitude, longitude] = ['lat', 'lng'].map((axis) =>
      Number(c.req.query(`${end}_${axis}`)),
    );
    must(latitude && longitude, 422, `Say where the ${end} is`);
    return { latitude, longitude };
  });

const isMarket = (code = '') => Object.hasOwn(MARKETS, code.toUpperCase());

tracking.get('/places/api/v2/routes', (c) => {
  must(c.req.query('travel_mode') === 'driving', 422, 'Say how the way is travelled');
  must(isMarket(c.req.header('x-country-code')), 422, 'Say in which country');
  return c.json({ route: { travel_time: travelSeconds(endsOf(c)) } });
});

tracking.get('/places/api/v1/routes/direction', (c) => c.json(roadThrough(endsOf(c))));

/**
 * Captures the date and the hour as written, without converting the offset. The plus sign must
 * arrive as %2B, since a bare one in a query is decoded to a space.
 */
const LOCAL_TIME = /^(\d{4}-\d\d-\d\d) (\d\d):\d\d:\d\d [+-]\d\d:\d\d$/;
const RUSH_HOURS = [7, 8, 16, 17, 18];

/** In percent. */
tracking.get('/core/api/v3/traffic_buffers', (c) => {
  // Text that doesn't match leaves no day, so Date.parse gives NaN and the request is refused. A
  // pickup at 18:59 still has hour 18 and gets 15; one at 19:00 gets 0.
  const [, day = '', hour] = LOCAL_TIME.exec(c.req.query('pickup_time') ?? '') ?? [];
  must(Date.parse(day), 422, 'The pickup time cannot be read');
  must(isMarket(c.req.query('country_code')), 422, 'Say in which country');
  return c.json({ result: RUSH_HOURS.includes(Number(hour)) ? 15 : 0 });
});

tracking.post('/tally/api/v1/bookings/:id/calculate', (c) => {
  knownBooking(c);
  const { author_type, duration, distance } = c.req.query();
  const areAmounts = [duration, distance].every((text) => text && Number(text) >= 0);
  must(author_type === 'customer' && areAmounts, 422, 'Say who reports, how long and how far');
  return c.json({ success: true });
});
