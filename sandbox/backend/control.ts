import { CUSTOMERS } from '@sandbox/world/people';
import { addManyContacts } from '@sandbox/world/savedPlaces';
import { service } from './common';
import { controlBookings } from './controlBookings';
import { NO_TROUBLE, type Trouble } from './sandbox';
import { controlShipments } from './shipments/control';

/** How the panel and the journeys turn the world: no service of the real back end. */
export const control = service();

control.route('/', controlBookings);
control.route('/', controlShipments);

control.get('/requests', (c) => c.json(c.env.requests));
control.get('/unanswered', (c) => c.json(c.env.unanswered));
control.get('/tickets', (c) => c.json(c.env.world.tickets));
control.get('/listened', (c) => c.json(c.env.database.listened()));
control.get('/realtime', (c) => c.json(c.env.database.get(c.req.query('path') ?? '') as object));

/** Sets what is named; an empty record ends all trouble. */
control.post('/trouble', async (c) => {
  const wanted = await c.req.json<Partial<Trouble>>();
  const base = Object.keys(wanted).length ? c.env.trouble : NO_TROUBLE;
  c.env.trouble = { ...base, ...wanted };
  return c.json(c.env.trouble);
});

/** Lays what is named over the offers: `{ switches: { gateway: 'down' }, credit: { 1001: 0 } }`. */
control.post('/offers', async (c) => {
  const wanted = await c.req.json<Record<string, object>>();
  const { switches, credit, cashback, favourites } = c.env.world.offers;
  const open = { switches, credit, cashback, favourites };
  for (const [name, held] of Object.entries(open)) Object.assign(held, wanted[name]);
  return c.json(open);
});

control.get('/contacts', (c) => c.json(c.env.world.contacts));

/** Gives a customer further saved locations. */
control.post('/contacts', async (c) => {
  const { customerId, count } = await c.req.json<{ customerId: number; count: number }>();
  const customer = CUSTOMERS.find(({ id }) => id === customerId);
  if (!customer) return c.notFound();
  addManyContacts(c.env.world.contacts, customer, count);
  return c.json({ ok: true });
});

control.post('/settings', async (c) => {
  Object.assign(c.env.world.settings, await c.req.json());
  return c.json(c.env.world.settings);
});

/** Changes a booking's fields, as the driver or the staff would. */
control.post('/bookings/:id', async (c) => {
  const booking = c.env.world.bookings.get(Number(c.req.param('id')));
  if (!booking) return c.notFound();
  return c.json(Object.assign(booking, await c.req.json()));
});

/** Writes a value into the realtime database. */
control.post('/realtime', async (c) => {
  const { path, value } = await c.req.json<{ path: string; value: unknown }>();
  c.env.database.set(path, value);
  return c.json({ ok: true });
});
