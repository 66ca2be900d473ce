import { type Context, Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Env } from './sandbox';

/** The routes of one service. */
export const service = () => new Hono<Env>();

export const refusal = (status: ContentfulStatusCode, message: string, more?: object) =>
  new HTTPException(status, {
    res: Response.json({ message, statusCode: status, ...more }, { status }),
  });

/** Refuses unless it holds. */
export function must(holds: unknown, status: ContentfulStatusCode, message: string): asserts holds {
  if (!holds) throw refusal(status, message);
}

/** Nothing of it can be relied on. */
export const bodyOf = async <Body = Record<string, unknown>>(c: Context) => {
  const body: unknown = await c.req.json().catch(() => null);
  must(typeof body === 'object' && body, 400, 'The body is no JSON record');
  return body as Partial<Body>;
};

/** Whoever has not signed in is refused. */
export const customerOf = (c: Context<Env>) => {
  const customer = c.get('caller')?.customer;
  if (!customer) throw refusal(401, 'Please sign in', { error: 'Please sign in' });
  return customer;
};

/** For what only a signed-in customer may do. */
export const signedIn = createMiddleware<Env>((c, next) => {
  customerOf(c);
  return next();
});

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
