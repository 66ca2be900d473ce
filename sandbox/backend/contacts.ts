import { type Context, Hono } from 'hono';
import { callerOf, isForeignCompany, refuse, signedIn } from './common';
import type { Env } from './sandbox';

/** gateway/v1/catalog/contacts: the saved locations */
export const contacts = new Hono<Env>();
contacts.use(signedIn);

const own = (c: Context<Env>) =>
  c.env.world.contacts.filter(({ customer_id }) => customer_id === callerOf(c).id);

contacts.get('/search', (c) => {
  const { search_text = '', per_page, company_id } = c.req.query();
  if (isForeignCompany(c, company_id)) return refuse(c, 403, 'You do not belong to this company');
  const text = search_text.toLowerCase();
  const found = own(c).filter((contact) =>
    [contact.location_name, contact.address, contact.name].some((field) =>
      field.toLowerCase().includes(text),
    ),
  );
  const data = found
    .slice(0, Number(per_page) || 20)
    .map(({ id, location_name, address, name }) => ({ id, location_name, address, name }));
  return c.json({ data });
});

contacts.get('/:id', (c) => {
  const object = own(c).find(({ id }) => id === Number(c.req.param('id')));
  return object ? c.json({ object }) : refuse(c, 404, 'Saved location not found');
});
