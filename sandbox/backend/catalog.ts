import { MARKETS, type MarketCode } from '@sandbox/world/markets';
import { settingsFor } from '@sandbox/world/settings';
import { Hono } from 'hono';
import { refuse } from './common';
import type { Env } from './sandbox';

/** gateway/v1/catalog */
export const catalog = new Hono<Env>();

catalog.get('/customers/settings', (c) => {
  const customer = c.get('caller')?.customer;
  const companyId = Number(c.req.query('company_id') ?? 0);
  const company = customer?.companies.find(({ id }) => id === companyId);
  if (companyId && !company) return refuse(c, 403, 'You do not belong to this company');

  const country = (c.req.header('country-code') ?? '').toUpperCase();
  const market = country in MARKETS ? (country as MarketCode) : (customer?.country_code ?? 'ID');
  return c.json({ ...settingsFor(market, customer, company), ...c.env.world.settings });
});
