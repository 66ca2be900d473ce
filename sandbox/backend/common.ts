import type { Customer } from '@sandbox/world/people';
import type { Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import type { Env } from './sandbox';

export const refuse = (c: Context, status: 400 | 401 | 403 | 404 | 409 | 422, message: string) =>
  c.json({ message, statusCode: status }, status);

/** For what only a signed-in customer may do. */
export const signedIn = createMiddleware<Env>(async (c, next) => {
  if (!c.get('caller')) return c.json({ error: 'Please sign in' }, 401);
  await next();
});

export const callerOf = (c: Context<Env>) => (c.get('caller') as { customer: Customer }).customer;

/** Whether the caller books for a company that is not hers. */
export const isForeignCompany = (c: Context<Env>, companyId: unknown) =>
  Boolean(Number(companyId)) &&
  !c.get('caller')?.customer.companies.some(({ id }) => id === Number(companyId));

/** The caller's company of that id. */
export const companyOf = (c: Context<Env>, companyId: unknown) =>
  c.get('caller')?.customer.companies.find(({ id }) => id === Number(companyId));

/** Texts of the query whose key may carry brackets. */
export const listOf = (c: Context, key: string) => [
  ...(c.req.queries(key) ?? []),
  ...(c.req.queries(`${key}[]`) ?? []),
];

export const addresses = new WeakMap<Request, string>();

/** Where the caller reaches this world, for addresses that don't travel in the reply. */
export const addressOf = (c: Context) => addresses.get(c.req.raw) ?? '';
