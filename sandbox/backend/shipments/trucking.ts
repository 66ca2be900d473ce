// The trucking leg's claims and its driver, which the core service answers for.
import { proofUrl } from '@sandbox/world/booking/facts';
import { depotAt } from '@sandbox/world/shipments/catalogue';
import { awaitsReview, numbersOf } from '@sandbox/world/shipments/facts';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import type { Context } from 'hono';
import { checkDispatching } from '../booking/access';
import { bodyOf, customerOf, isForeignCompany, must, service } from '../common';
import type { Env } from '../sandbox';
import { forSeaFreight } from '../seaFreight';
import { ifSeaFreight, ownShipmentBy } from './access';

/** By whole paths. */
export const trucking = service();

trucking.get(
  '/core/api/v3/bookings/:number/reimbursement_info',
  ifSeaFreight((c) => {
    // The number in this address is matched against the shipment's ftlId, as in the confirming
    // handlers below.
    const shipment = ownShipmentBy(c, 'ftlId');
    const { address, port } = shipment.order.pickup;
    // The position in stopIds is the stop's number, and claims refer to it. Stop 0 is the pickup
    // address and a later one is the depot at the port. With stopIds 71 and 72, a claim whose stop
    // is 1 is listed under location 72. A stop without claims keeps an empty list.
    const location_reimbursements = numbersOf(shipment).stopIds.map((id, stop) => ({
      id,
      name: stop ? depotAt(port).cyAddress : address,
      custom: shipment.claims
        .filter((claim) => claim.stop === stop)
        .map((claim) => ({
          id: claim.id,
          reimbursement_name: claim.name,
          fees: claim.fees,
          photo_urls: [proofUrl('receipt', claim.id, claim.name)],
          location_id: id,
          reimbursement_type: 'custom',
          vehicle_type_reimbursement_id: claim.kind,
        })),
    }));
    return c.json({ location_reimbursements });
  }),
);

/**
 * The two confirm addresses spell the same mark differently, so both spellings are optional here
 * and the handler is told which one to read.
 */
type Verdict = { id?: number; isConfirmed?: unknown; is_confirmed?: unknown };
type Sent = {
  reimbursements_attributes: Verdict[];
  locationsAttributes: { reimbursementsAttributes?: Verdict[] }[];
};

/**
 * Builds the handler for both confirm addresses. The mark names the field that holds the answer,
 * and read digs the list of verdicts out of that address's body shape.
 */
const confirming = (mark: keyof Verdict, read: (sent: Partial<Sent>) => Verdict[] | undefined) =>
  ifSeaFreight(async (c) => {
    checkDispatching(c);
    const shipment = ownShipmentBy(c, 'ftlId');
    // A body without the list counts as an empty one, which then fails at the first claim that
    // lacks a verdict.
    const verdicts = read(await bodyOf<Sent>(c)) ?? [];
    must(awaitsReview(shipment), 409, 'There is nothing to confirm');
    // Each claim needs a true or false of its own; verdicts for unknown ids are ignored. The new
    // list replaces the old one only after the whole map has passed, so a refused request leaves
    // no claim half confirmed.
    shipment.claims = shipment.claims.map((claim) => {
      const isConfirmed = verdicts.find(({ id }) => id === claim.id)?.[mark];
      must(typeof isConfirmed === 'boolean', 422, 'Say of each claim whether it is confirmed');
      return { ...claim, isConfirmed };
    });
    // The review ends after the verdicts are stored, so the step finds them on the shipment.
    stepShipment(c.env, shipment.id, 'endReview');
    return c.json({ success: true });
  });

trucking.put(
  '/core/api/v3/bookings/:number/reimbursements/confirm',
  confirming('is_confirmed', (sent) => sent.reimbursements_attributes),
);

// This body groups verdicts by stop. They are flattened into one list, since claims are found by
// id alone, and a stop without verdicts adds nothing.
trucking.put(
  '/gateway/v1/bookings/:number/confirm_reimbursements',
  confirming('isConfirmed', (sent) =>
    sent.locationsAttributes?.flatMap((stop) => stop.reimbursementsAttributes ?? []),
  ),
);

/**
 * Checks the company and the driver, then gives the key under which a preference is kept. Customer
 * 5 without a company and driver 9 make 5/0/9; for company 7 it is 5/7/9. Reading and writing both
 * use it, so they meet at the same entry.
 */
const preferenceKey = (c: Context<Env>, driverId: unknown, companyId: unknown) => {
  const { id } = customerOf(c);
  must(!isForeignCompany(c, companyId), 403, 'This company is not yours');
  // Any shipment in the world may supply the driver. One without a driver gives undefined, which
  // no converted number matches.
  const drivers = [...c.env.world.shipments.values()].map(({ truck }) => truck.driver?.id);
  must(drivers.includes(Number(driverId)), 404, 'There is no such driver');
  return `${id}/${Number(companyId) || 0}/${driverId}`;
};

trucking.get('/core/lcl_api/v1/drivers/:id/preference_status', forSeaFreight, (c) => {
  const key = preferenceKey(c, c.req.param('id'), c.req.query('company_id'));
  return c.json({ status: c.env.world.sea.preferences.get(key) ?? 'none' });
});

trucking.put(
  '/core/api/v3/preference_drivers',
  ifSeaFreight(async (c) => {
    const sent = await bodyOf<{ customer_drivers_attributes: Record<string, unknown>[] }>(c);
    // Only the first entry is read. Without one, item_type is undefined and the request gets 422.
    const { driver_id, company_id, item_type, _destroy } =
      sent.customer_drivers_attributes?.[0] ?? {};
    must(item_type === 'favorite' || item_type === 'banned', 422, 'Say which preference');
    const key = preferenceKey(c, driver_id, company_id);
    // A key holds one value, so a ban replaces a favorite and the reverse. Removal ignores which
    // of the two was stored, though the body must still name one.
    if (_destroy) c.env.world.sea.preferences.delete(key);
    else c.env.world.sea.preferences.set(key, item_type);
    return c.json({ success: true });
  }),
);
