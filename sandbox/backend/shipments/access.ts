import { numbersOf } from '@sandbox/world/shipments/facts';
import type { Shipment } from '@sandbox/world/shipments/types';
import type { Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import { customerOf, must } from '../common';
import type { Env } from '../sandbox';

const isSeaFreight = (c: Context) => c.req.header('x-product-line') === 'lcl';

/** For an address that vehicles use too: what does not name sea freight is left to their service. */
export const ifSeaFreight = (answer: (c: Context<Env>) => Response | Promise<Response>) =>
  createMiddleware<Env>(async (c, next) => (isSeaFreight(c) ? answer(c) : next()));

export const inIndonesia = (code: unknown) =>
  must(String(code).toLowerCase() === 'id', 422, 'Sea freight is offered in Indonesia');

export const languageOf = (c: Context) => c.req.header('accept-language') ?? 'en';

const own = (c: Context<Env>, shipment?: Shipment) => {
  const { id, companies } = customerOf(c);
  must(shipment && shipment.phase !== 'draft', 404, 'Booking not found');
  const isHers =
    shipment.customerId === id || companies.some((one) => one.id === shipment.companyId);
  must(isHers, 403, 'You are not allowed to see this booking');
  return shipment;
};

export const ownShipment = (c: Context<Env>, id: unknown = c.req.param('id')) =>
  own(c, c.env.world.shipments.get(String(id)));

/** By the number of the carrier or of the trucking leg, which the address names `number`. */
export const ownShipmentBy = (c: Context<Env>, kind: 'bookingNumber' | 'ftlId') =>
  own(
    c,
    [...c.env.world.shipments.values()].find(
      (one) => String(numbersOf(one)[kind]) === c.req.param('number'),
    ),
  );
