/*
 * Answers two requests over a list of two to 26 points, one putting them in the order that
 * `shortOrder` finds and the other keeping the order given, and sends back the road through them
 * as an encoded polyline.
 */
import type { Point } from '@sandbox/world/markets';
import { isPoint } from '@sandbox/world/offers/requests';
import { encodePolyline, roadThrough, shortOrder } from '@sandbox/world/roads';
import { must, service } from './common';

/** places/api/v2/routes */
export const routes = service();

type Body = { points?: Point[]; optimize_return?: boolean };
const MOST_POINTS = 26;

const isRoute = (points: Point[]) =>
  points.length >= 2 && points.length <= MOST_POINTS && points.every(isPoint);

routes.post('/optimize', async (c) => {
  const { points = [], optimize_return } = await c.req.json<Body>();
  must(isRoute(points), 422, 'Give two to 26 points');
  const order = shortOrder(points, optimize_return);
  // `order` holds positions in the sent list: [0, 2, 1] gives the first, third and second point.
  const way = order.map((position) => points[position] as Point);
  return c.json({ routes: order, steps: { encoded_polyline: encodePolyline(roadThrough(way)) } });
});

routes.post('/direction', async (c) => {
  const { points = [] } = await c.req.json<Body>();
  must(isRoute(points), 422, 'Give two to 26 points');
  return c.json({ encoded_polyline: encodePolyline(roadThrough(points)) });
});
