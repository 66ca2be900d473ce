/*
 * Lists a customer's shipments, shows one, moves it a step, lays a seeded one anew and sets the
 * sea switches. The handlers look the shipment up in the world's map and leave each change to the
 * world's own functions, then answer with the result, so the caller needs no second request to see
 * it.
 */
import { CUSTOMERS } from '@sandbox/world/people';
import { numbersOf } from '@sandbox/world/shipments/facts';
import {
  possibleShipmentSteps,
  type ShipmentStep,
  stepShipment,
} from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import { seedShipment } from '@sandbox/world/shipments/seeds';
import { SHIPMENT_STORIES, type ShipmentName } from '@sandbox/world/shipments/stories';
import type { Shipment } from '@sandbox/world/shipments/types';
import type { Context } from 'hono';
import { must, service } from '../common';
import type { Env } from '../sandbox';

/** The shipments' steps and switches, for those who reach the world over a port. */
export const controlShipments = service();

const summaryOf = (shipment: Shipment) => {
  const story = shipment.story as ShipmentName | undefined;
  return {
    id: shipment.id,
    title: story ? SHIPMENT_STORIES[story].title : `New: ${numbersOf(shipment).bookingNumber}`,
    phase: shipment.phase,
    story,
    steps: possibleShipmentSteps(shipment),
  };
};
/**
 * Taken from the function's result, so the type follows whatever `summaryOf` returns.
 */
export type ShipmentSummary = ReturnType<typeof summaryOf>;

const shipmentOf = (c: Context<Env>) => {
  const shipment = c.env.world.shipments.get(c.req.param('id') ?? '');
  must(shipment, 404, 'There is no such shipment');
  return shipment;
};

/** What the customer has booked herself, the newest first, and then her seeds. */
controlShipments.get('/customers/:id/shipments', (c) => {
  const all = [...c.env.world.shipments.values()]
    .filter(
      ({ customerId, phase }) => customerId === Number(c.req.param('id')) && phase !== 'draft',
    )
    .map(summaryOf);
  // A map lists its entries in the order they were first added, so reversing puts the newest
  // first. Setting an existing key again does not move it.
  return c.json([
    ...all.filter(({ story }) => !story).reverse(),
    ...all.filter(({ story }) => story),
  ]);
});

controlShipments.get('/shipments/:id', (c) => c.json(detailOf(shipmentOf(c))));

controlShipments.post('/shipments/:id/step', async (c) => {
  const { name } = await c.req.json<{ name: ShipmentStep }>();
  const shipment = shipmentOf(c);
  const { id, phase } = shipment;
  // The type of `name` is not checked at run time, so this also refuses unknown steps. A step
  // listed in an earlier summary is refused too if the shipment has moved on since.
  must(possibleShipmentSteps(shipment).includes(name), 409, `${id} (${phase}) cannot ${name}`);
  return c.json(detailOf(stepShipment(c.env, id, name)));
});

controlShipments.post('/shipments/:id/reset', (c) => {
  const { story, customerId } = shipmentOf(c);
  const customer = CUSTOMERS.find(({ id }) => id === customerId);
  // Only a shipment with a story can be laid anew, and its customer must be one of `CUSTOMERS`,
  // since `seedShipment` needs the whole record and not just the id.
  must(story && customer, 404, 'This shipment is no seed');
  return c.json(detailOf(seedShipment(c.env, story as ShipmentName, customer)));
});

/** Lays what is named over the switches: `{ windows: 'gap' }`. */
controlShipments.post('/sea', async (c) =>
  c.json(Object.assign(c.env.world.sea.switches, await c.req.json())),
);
