import { extrasOf } from '@sandbox/world/extras';
import { areaAt, MARKETS, type Point } from '@sandbox/world/markets';
import { Hono } from 'hono';
import { isForeignCompany, refuse, signedIn } from './common';
import type { Env } from './sandbox';

/** gateway/v1/catalog: what step two of a booking asks for. */
export const extras = new Hono<Env>();

extras.get('/vehicle_types/:id/extra_services', (c) => {
  const companyId = c.req.query('company_id');
  if (isForeignCompany(c, companyId)) return refuse(c, 403, 'You do not belong to this company');
  const isCompany = Boolean(Number(companyId));
  const offered = extrasOf(Number(c.req.param('id')), c.req.query('time_type'), isCompany);
  return offered ? c.json(offered) : refuse(c, 404, 'There is no such vehicle');
});

extras.get('/customers/me/favorite_driver_amount', signedIn, (c) => {
  const country = (c.req.query('country_code') ?? '').toUpperCase();
  return c.json(c.env.world.drivers.filter(({ country_code }) => country_code === country).length);
});

type Stop = { need_cod?: boolean; need_pod?: boolean; cod_invoice_fees?: number } & Point;
const MOST_CASH = 50;

extras.post('/locations/calculate_cod_pod', async (c) => {
  const { locations = [], document_handling } = await c.req.json<{
    locations?: Stop[];
    document_handling?: Point;
  }>();
  const place = document_handling ?? locations[0];
  const area = place && areaAt(place);
  if (!area) return refuse(c, 422, 'Say for which stops');
  const { base, rounding } = MARKETS[area.country_code].rates;
  const cash = locations.reduce((sum, { cod_invoice_fees = 0 }) => sum + cod_invoice_fees, 0);
  if (cash > base * MOST_CASH) {
    return c.json({ error_message: `A driver carries ${base * MOST_CASH} at most` });
  }
  const needy = locations.filter(({ need_cod, need_pod }) => need_cod || need_pod).length;
  const fees = base * 0.1 * (document_handling ? 2 : needy);
  return c.json({ fees: Math.round(fees / rounding) * rounding });
});
