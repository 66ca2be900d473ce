import { routeKm } from '@sandbox/world/bookings';
import { type EstimateRequest, estimate } from '@sandbox/world/estimates';
import type { Point } from '@sandbox/world/markets';
import { type Context, Hono } from 'hono';
import { isForeignCompany, refuse } from './common';
import type { Env } from './sandbox';

type Body = Omit<EstimateRequest, 'stops'> & {
  locations_attributes?: Point[];
  company_id?: number;
  pickup_time?: string;
};

export const isPoint = (value: Partial<Point> | null | undefined): value is Point =>
  Math.abs(value?.latitude ?? Number.NaN) <= 90 && Math.abs(value?.longitude ?? Number.NaN) <= 180;

/** What an estimate is asked for, or why there can be none. */
const readRequest = async (c: Context<Env>) => {
  const { locations_attributes: stops = [], ...wishes } = await c.req.json<Body>();
  if (!stops.length || !stops.every(isPoint)) {
    return { refusal: refuse(c, 422, 'Say between which places') };
  }
  if (isForeignCompany(c, wishes.company_id)) {
    return { refusal: refuse(c, 403, 'You do not belong to this company') };
  }
  const pickup = wishes.pickup_time ? Date.parse(wishes.pickup_time) : 0;
  if (Number.isNaN(pickup)) return { refusal: refuse(c, 422, 'The pickup time is no time') };
  return { stops, wishes };
};

const answerEstimate = async (c: Context<Env>) => {
  const { refusal, stops, wishes } = await readRequest(c);
  if (refusal) return refusal;
  const object = estimate({ ...wishes, stops });
  return object ? c.json({ object }) : refuse(c, 422, 'Nobody drives there with this vehicle');
};

/** tally/api/v1 */
export const tally = new Hono<Env>();

tally.post('/bookings/calculate', async (c) => {
  if (c.req.query('only') !== 'routes') return answerEstimate(c);
  const { refusal, stops } = await readRequest(c);
  if (refusal) return refusal;
  const routes = stops.slice(1).map((stop, index) => ({
    distance: Math.round(routeKm([stops[index] as Point, stop]) * 1000) / 1000,
  }));
  return c.json({ object: { routes } });
});

/** core/api/v4 */
export const pricing = new Hono<Env>();

pricing.post('/pricing/calculate', answerEstimate);
