/*
 * Takes a sea freight shipment from draft to booking and through later edits, all in the world's
 * map of shipments. A draft is changed in place until confirmation replaces it with a new record
 * under the same serial, which is booked and announced. After that an edit goes one of two ways:
 * the booking is given up and confirmed again, or it is changed while it stands, waiting for the
 * driver if the agreed job differs. Handlers that change a shipment do their checks first, so a
 * refused request leaves it as it was.
 */
import { HOUR } from '@sandbox/world/booking/facts';
import {
  chargesOf,
  hasReached,
  isChangeable,
  isFromDoor,
  isoOf,
  newShipment,
  numbersOf,
  routeOf,
} from '@sandbox/world/shipments/facts';
import { announceShipment, book, enter, reorder } from '@sandbox/world/shipments/lifecycle';
import { loadsOf } from '@sandbox/world/shipments/pricing';
import { detailOf, ownerOf } from '@sandbox/world/shipments/records';
import { isInWindow, timesOf } from '@sandbox/world/shipments/sailings';
import type { Order, Shipment } from '@sandbox/world/shipments/types';
import type { Context } from 'hono';
import { bodyOf, customerOf, must, refusal, service } from '../common';
import type { Env } from '../sandbox';
import { forSeaFreight } from '../seaFreight';
import { inIndonesia, ownShipment } from './access';
import { draftOrder, type SentOrder, wholeOrder } from './orders';

const FIRST_SERIAL = 20_001;
const CANCELED_TO_EDIT = 2;

/**
 * A guest has no caller, so both ids are null, and `draftOf` reads a null customer as a draft open
 * to anybody.
 */
const callersIds = (c: Context<Env>) => ({
  customerId: c.get('caller')?.customer.id ?? null,
  companyId: c.get('caller')?.company?.id ?? null,
});

const draftRecord = (shipment: Shipment) => {
  const { code, stopIds } = numbersOf(shipment);
  return {
    streamId: shipment.id,
    id: shipment.serial,
    code,
    account: ownerOf(shipment),
    addresses: [
      { addressType: 'Pickup', id: stopIds[0] },
      { addressType: 'Destination', id: stopIds[1] },
    ],
    appliedEvents: [
      { eventName: 'lcl-booking-created-event', createdAt: isoOf(shipment.reached.draft) },
    ],
  };
};

/**
 * These are the stop ids that `draftRecord` hands out, and the client must send them back in the
 * same roles: swapped ids are refused. Only the first destination is compared.
 */
const checkAddressIds = (shipment: Shipment, sent: SentOrder) => {
  const [pickup, destination] = numbersOf(shipment).stopIds;
  const areIts =
    sent.pickUpAddress?.id === pickup && sent.destinationAddresses?.[0]?.id === destination;
  must(areIts, 422, "The addresses are not this booking's");
};

/** A guest's draft is anybody's. What was cancelled to be edited is a draft again. */
const draftOf = (c: Context<Env>, sent: SentOrder) => {
  const draft = c.env.world.shipments.get(String(sent.id));
  must(draft, 404, 'Draft not found');
  const isHers = draft.customerId === null || draft.customerId === callersIds(c).customerId;
  must(isHers, 403, 'This draft is not yours');
  must(['draft', 'canceledToEdit'].includes(draft.phase), 409, 'This booking is confirmed already');
  checkAddressIds(draft, sent);
  return draft;
};

/**
 * The closing time must lie after now: at the very moment of closing, the sailing is refused.
 */
const checkSailing = (order: Order, now: number) =>
  must(timesOf(routeOf(order), order.sailingDay).closes > now, 422, 'This sailing has closed');

const checkPickup = ({ env: { world } }: Context<Env>, order: Order) => {
  const { pickupAt, sailingDay } = order;
  const { from } = routeOf(order);
  const { windows } = world.sea.switches;
  // An order without a pickup time passes, as there is nothing to compare. The `windows` switch is
  // read at each check, so a change to it counts from the next request on.
  const isOffered = !pickupAt || isInWindow(from, pickupAt, sailingDay, world.clock.now(), windows);
  must(isOffered, 422, 'There is no pickup at this time');
};

/** gateway/v1/lcl/booking: from the draft to the booking, and its edits. */
export const booking = service();

booking.post('/', forSeaFreight, async (c) => {
  const order = draftOrder(c, await bodyOf<SentOrder>(c));
  const { shipments, clock } = c.env.world;
  // One above the highest serial, and never below 20,001: with 20,001 and 20,005 in the map the
  // next is 20,006, and an empty map gives 20,001. Counting the entries instead could repeat a
  // serial where there are gaps.
  const serial = Math.max(FIRST_SERIAL, ...[...shipments.values()].map((one) => one.serial + 1));
  const draft = { ...newShipment(serial, order, clock.now()), ...callersIds(c) };
  shipments.set(draft.id, draft);
  return c.json(draftRecord(draft), 201);
});

booking.patch('/', forSeaFreight, async (c) => {
  const sent = await bodyOf<SentOrder>(c);
  const draft = draftOf(c, sent);
  // `draft` is the object held in the map, so it needs no second `set`.
  draft.order = draftOrder(c, sent);
  return c.json({ data: draftRecord(draft) });
});

booking.patch('/confirmation', forSeaFreight, async (c) => {
  customerOf(c);
  const sent = await bodyOf<SentOrder>(c);
  const draft = draftOf(c, sent);
  const { sea, clock, shipments } = c.env.world;
  // The pause stops confirmations alone. Drafts can still be made and changed, and standing
  // bookings edited.
  if (sea.switches.isSuspended) {
    throw refusal(423, 'New bookings are paused', { code: 4031, data: { popupType: 'ar_bp_snb' } });
  }
  const ids = callersIds(c);
  const order = wholeOrder(c, sent, ids.companyId);
  checkSailing(order, clock.now());
  checkPickup(c, order);
  // Only the serial and the version are carried over from the draft, so nothing else of a booking
  // cancelled for editing lives on. The ids and the version must come after `newShipment` to
  // replace what it set.
  const shipment = {
    ...newShipment(draft.serial, order, clock.now()),
    ...ids,
    version: draft.version,
  };
  shipments.set(shipment.id, shipment);
  book(shipment, clock.now());
  announceShipment(c.env, shipment);
  return c.json({ data: draftRecord(shipment) });
});

booking.get('/last-completed', (c) => {
  const { id } = customerOf(c);
  // `filter` makes a new list, so the sort leaves the map's order alone. The latest delivery comes
  // first, and having none is answered with null data, not with an error.
  const last = [...c.env.world.shipments.values()]
    .filter(({ customerId, phase }) => customerId === id && phase === 'delivered')
    .sort((one, other) => Number(other.reached.delivered) - Number(one.reached.delivered))[0];
  if (!last) return c.json({ data: null });
  const { serviceType, pickup } = last.order;
  return c.json({ data: { serviceType, countryCode: 'id', address: { pickup } } });
});

/**
 * Shared by both ways of editing. Ownership is checked before the phase, so a stranger is refused
 * without learning how far the booking has come.
 */
export const changeable = (c: Context<Env>) => {
  inIndonesia(c.req.header('country-code'));
  const shipment = ownShipment(c);
  must(isChangeable(shipment), 409, 'This booking can no longer be changed');
  return shipment;
};

/** Without a driver the booking is given up, and made anew. With one it stays. */
booking.patch('/:id/cancel-to-edit', forSeaFreight, (c) => {
  const shipment = changeable(c);
  must(isFromDoor(shipment), 422, 'A booking from a port is edited as it is');
  must(!shipment.proposed, 409, 'The driver has not answered your last edit');
  const { sea, clock } = c.env.world;
  // Without a driver the status is 2, and with one it is the shipment's own. A switch that is set
  // replaces either. Only 2 sends the booking back to be edited; any other value is reported and
  // changes nothing.
  const usual = shipment.truck.driver ? detailOf(shipment).statusId : CANCELED_TO_EDIT;
  const statusId = sea.switches.cancelToEdit ?? usual;
  if (statusId === CANCELED_TO_EDIT) {
    enter(shipment, 'canceledToEdit', clock.now());
    announceShipment(c.env, shipment);
  }
  return c.json({ data: { statusId, editBefore: isoOf(Number(shipment.order.pickupAt) - HOUR) } });
});

/** What the driver has agreed to. */
const jobOf = ({ pickup, pickupAt, items, hasLoading }: Order) =>
  JSON.stringify([pickup.location, pickupAt, loadsOf(items), hasLoading]);

booking.patch('/:id/edit', forSeaFreight, async (c) => {
  const shipment = changeable(c);
  const sent = await bodyOf<SentOrder>(c);
  must(sent.id === shipment.id, 422, 'Say which booking');
  must(!shipment.proposed, 409, 'The driver has not answered your last edit');
  checkAddressIds(shipment, sent);
  const quoted = wholeOrder(c, sent, shipment.companyId);
  // The charges already on the shipment are taken off the quoted freight: a quote of 500 with
  // charges of 80 is kept as 420.
  const order = { ...quoted, freight: quoted.freight - chargesOf(shipment) };
  must(order.serviceType === shipment.order.serviceType, 422, 'The service cannot be changed');
  // The sailing and the pickup are checked only when they change. Otherwise a small edit would
  // fail merely because the sailing has closed since the booking was made.
  if (order.sailingDay !== shipment.order.sailingDay) checkSailing(order, c.env.world.clock.now());
  if (order.pickupAt !== shipment.order.pickupAt) checkPickup(c, order);

  // Compared as text, so equal values count as the same job even in different objects. A new
  // sailing day alone makes no new job.
  const isNewJob = jobOf(order) !== jobOf(shipment.order);
  must(!isNewJob || !hasReached(shipment, 'goingToDepot'), 409, 'The goods have been picked up');
  // With a driver the new order waits in `proposed` while the old one stays in force, and further
  // edits are refused until it is answered. Without a driver, or with the job unchanged, it
  // applies at once.
  if (isNewJob && shipment.truck.driver) shipment.proposed = order;
  else reorder(shipment, order);
  announceShipment(c.env, shipment);
  return c.json({ data: detailOf(shipment) });
});
