/*
 * Serves a shipment that has been made and takes the small changes to it: its notes, its payment
 * method, its bookmark, its cancelling and the driver's setting out. A client first asks for the
 * version and builds the path of the record from the answer. Handlers look the shipment up through
 * the access helpers before they touch it, and change it in place or through the lifecycle. Where
 * a handler edits the shipment's order itself, it announces the change afterwards.
 */
import { billOf, isBooked, isCanceled, isPaid, numbersOf } from '@sandbox/world/shipments/facts';
import {
  announceShipment,
  possibleShipmentSteps,
  reorder,
  stepShipment,
} from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import { cancelReasons } from '@sandbox/world/shipments/texts';
import { bodyOf, customerOf, must, service } from '../common';
import { forSeaFreight } from '../seaFreight';
import { ownShipment, ownShipmentBy } from './access';
import { changeable } from './booking';
import { bankCodeOf, type SentEnd } from './orders';

/**
 * Both the answer to the version requests and a part of the record's paths, so the two change
 * together.
 */
const VERSION = 'v2';
const AT = '/v1/lcl/booking/:id';

/** gateway: a shipment that exists. Its record is served only under the version that was told. */
export const record = service();

// The empty segment is where the id would stand. A shipment sought by its number has no id yet, so
// being a customer is enough.
record.get('/v1/lcl/booking//version', forSeaFreight, (c) => {
  customerOf(c);
  return c.text(VERSION);
});

record.get(`${AT}/version`, forSeaFreight, (c) => {
  ownShipment(c);
  return c.text(VERSION);
});

record.get(`/${VERSION}/lcl/booking/number/:number`, forSeaFreight, (c) =>
  c.json({ data: detailOf(ownShipmentBy(c, 'bookingNumber')) }),
);

record.get(`/${VERSION}/lcl/booking/:id/detail`, forSeaFreight, (c) =>
  c.json({ data: detailOf(ownShipment(c)) }),
);

record.patch(`${AT}/going-to-pickup`, forSeaFreight, (c) => {
  const shipment = ownShipment(c);
  // Repeating the request once the driver is on the way succeeds without taking the step a second
  // time.
  if (shipment.phase !== 'goingToPickup') {
    const canSetOut = possibleShipmentSteps(shipment).includes('setOut');
    must(canSetOut, 409, 'No driver is waiting to set out');
    stepShipment(c.env, shipment.id, 'setOut');
  }
  return c.json({ isSuccess: true });
});

record.patch(`${AT}/location/notes`, forSeaFreight, async (c) => {
  const shipment = ownShipment(c);
  const sent = await bodyOf<{ pickupAddress: SentEnd; destinationAddresses: SentEnd[] }>(c);
  const [pickup, destination] = [sent.pickupAddress, sent.destinationAddresses?.[0]];
  const [pickupId, destinationId] = numbersOf(shipment).stopIds;
  // Both stops must be named by their own ids, in the right places. Otherwise a missing address
  // would wipe its note, since a missing note is stored as empty.
  must(pickup?.id === pickupId && destination?.id === destinationId, 422, 'Send both addresses');
  must(isBooked(shipment), 409, 'This booking has been cancelled');
  // A proposed order may be waiting beside the current one. The notes go into both, so they are
  // kept whichever of the two stands in the end.
  for (const order of [shipment.order, shipment.proposed]) {
    if (!order) continue;
    order.pickup.note = pickup.note ?? '';
    order.destination.note = destination.note ?? '';
  }
  announceShipment(c.env, shipment);
  return c.json({ isSuccess: true });
});

record.patch(`${AT}/payment-method`, forSeaFreight, async (c) => {
  const shipment = ownShipment(c);
  // The method is read before the state of the bill, so an unusable one gives 422 even on a
  // booking that is already paid.
  const bankCode = bankCodeOf((await bodyOf(c)).paymentMethod, shipment.companyId);
  must(!isCanceled(shipment) && !isPaid(shipment), 409, 'There is nothing to pay');
  const { proposed } = shipment;
  reorder(shipment, { ...shipment.order, bankCode });
  // The new bank goes into the proposed order too, or accepting that order would bring back the
  // old one. Without a proposal the empty value stays as it is.
  shipment.proposed = proposed && { ...proposed, bankCode };
  announceShipment(c.env, shipment);
  return c.json({ data: { totalPrice: billOf(shipment).total } });
});

record.patch(`${AT}/cancel`, forSeaFreight, async (c) => {
  const shipment = changeable(c);
  const { cancelReasonId } = await bodyOf(c);
  const isKnown = cancelReasons(true, 'en').some(({ id }) => id === cancelReasonId);
  // A reason may be left out, but one that is sent must be known; null counts as sent.
  must(cancelReasonId === undefined || isKnown, 422, 'There is no such reason');
  return c.json({ data: detailOf(stepShipment(c.env, shipment.id, 'cancel')) });
});

record.patch(`${AT}/bookmark`, forSeaFreight, async (c) => {
  const shipment = ownShipment(c);
  const { isBookmark } = await bodyOf(c);
  // Asks for a real boolean, because the string "false" would be truthy.
  must(typeof isBookmark === 'boolean', 422, 'Say whether it is to be saved');
  shipment.isBookmarked = isBookmark;
  return c.json({ isSuccess: true });
});
