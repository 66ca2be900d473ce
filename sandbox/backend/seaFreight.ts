/*
 * Answers what a customer asks before booking sea freight: which ports there are, which places are
 * reached, and which contract joins two of them. The handlers turn the input into points and leave
 * the decision to the world's functions. The data routes demand the product line header through
 * one shared middleware, while the ports' pages open without it.
 */
import type { Point } from '@sandbox/world/markets';
import { checkPickup, contractBetween, isReached, PORTS } from '@sandbox/world/seaFreight';
import type { Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import { html } from 'hono/html';
import { must, service } from './common';
import { page } from './pages';
import type { Env } from './sandbox';

/** These addresses serve several products, and must be told which. */
export const forSeaFreight = createMiddleware<Env>(async (c, next) => {
  must(c.req.header('x-product-line') === 'lcl', 422, 'Name the product line');
  await next();
});

/** gateway/v1/setting/ports */
export const ports = service();
ports.get('/', forSeaFreight, (c) => c.json({ isSuccess: true, data: PORTS }));

/** Where a port's record leads. */
export const portPages = service();
portPages.get('/:id', (c) => {
  // An id that is not a number becomes NaN, which equals nothing, and so ends as not found.
  const port = PORTS.find(({ portId }) => portId === Number(c.req.param('id')));
  if (!port) return c.notFound();
  return page(
    c,
    `Port of ${port.portName}`,
    html`<p>${port.address}</p>
      <p>Bring your goods between 8:00 and 17:00, at least one day before the ship leaves.</p>`,
  );
});

/** gateway/v1/lcl/schedule */
export const schedule = service();
// Must stay above the routes: Hono runs handlers in the order they are registered, so a route
// placed before this line would answer without the header.
schedule.use(forSeaFreight);

schedule.get('/location/verify', (c) => {
  const point = { latitude: Number(c.req.query('lat')), longitude: Number(c.req.query('lng')) };
  return c.json({ data: { isInside: isReached(point) } });
});

type End = { location?: Partial<Point> | null } | null;
const isLocated = (point?: Partial<Point> | null): point is Point =>
  Boolean(point?.latitude && point.longitude);

schedule.post('/contract', async (c) => {
  const { pickupAddress, destinationAddresses } = await c.req.json<{
    pickupAddress?: End;
    destinationAddresses?: End[];
  }>();
  // Only the first destination counts. A missing end stays undefined here and is refused below
  // with 422, where reading it directly would throw.
  const [pickup, destination] = [pickupAddress, destinationAddresses?.[0]].map(
    (end) => end?.location,
  );
  must(isLocated(pickup) && isLocated(destination), 422, 'Say from where to where');
  return c.json({ data: { contractDetailId: contractBetween(pickup, destination) } });
});

/** core/lcl_api/v1 */
export const seaFreightAreas = service();
seaFreightAreas.use(forSeaFreight);

const numbers = (c: Context, key: string) => (c.req.queries(key) ?? []).map(Number);

seaFreightAreas.get('/check_locations', (c) => {
  const longitudes = numbers(c, 'locations[][lng]');
  // Latitudes and longitudes come as two lists, paired by position. A latitude without a partner
  // gets NaN, so the point keeps its place in the list.
  const points = numbers(c, 'locations[][lat]').map((latitude, index) => ({
    latitude,
    longitude: longitudes[index] ?? Number.NaN,
  }));
  must(points.length, 422, 'Say which locations');
  return c.json(checkPickup(points));
});
