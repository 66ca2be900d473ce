/*
 * Lets a customer change her own booking: favourite, rating, a stop's contact or note, and cash or
 * documents on delivery. Each route finds the booking through `ownBooking` and makes its checks
 * before it writes, so a refused request leaves the booking as it was. Only the last one touches
 * the price, by the difference in the delivery fee, and announces the change.
 */
import { areReasons } from '@sandbox/world/booking/cancelling';
import { announce } from '@sandbox/world/booking/events';
import {
  amountOf,
  isCompleted,
  isOver,
  priceText,
  raise,
  TOTALS,
} from '@sandbox/world/booking/facts';
import type { Stop } from '@sandbox/world/booking/types';
import { areaAt } from '@sandbox/world/markets';
import { codPodFeeOf } from '@sandbox/world/offers/fare';
import { bodyOf, must, service } from '../common';
import { knownContact } from '../contacts';
import { ownBooking } from './access';

/** core/api/v3: what a customer can change of a booking without a new price. */
export const changes = service();

changes.put('/bookings/:id/favorite', async (c) => {
  const booking = ownBooking(c);
  const { id, marked_as_favorite } = await bodyOf(c);
  must(
    Number(id) === booking.id && typeof marked_as_favorite === 'boolean',
    422,
    'Say which booking, and whether it is a favourite',
  );
  booking.marked_as_favorite = marked_as_favorite;
  return c.json({ object: booking });
});

changes.put('/bookings/:id', async (c) => {
  const booking = ownBooking(c);
  const { rating, rating_reason_ids: reasons, review = '' } = await bodyOf(c);
  must(isCompleted(booking), 422, 'Only a completed booking can be rated');
  must(!booking.is_rated, 409, 'This booking has been rated already');
  // Compared strictly, so the text `"5"` is refused, as are 0 and 4.5.
  must([1, 2, 3, 4, 5].includes(rating as number), 422, 'Give one to five stars');
  // Reasons may be left out with any rating. If sent, they must be known ones and the rating 3 or
  // less: reasons with 4 stars get a 422.
  must(
    reasons === undefined || (Number(rating) <= 3 && areReasons(reasons, ['customer_rating'])),
    422,
    'These reasons do not go with the rating',
  );
  const object = { rating, review, is_rated: true };
  Object.assign(booking, object);
  return c.json({ object });
});

const LONGEST_NOTE = 255;

changes.put('/locations/:id/note', (c) => {
  const isIt = ({ id }: Stop) => id === Number(c.req.param('id'));
  const found = [...c.env.world.bookings.values()].find(({ locations }) => locations.some(isIt));
  // A stop's address does not name its booking, so that is searched for first. The 0 matters:
  // `undefined` would make `ownBooking` use the `id` in the address, which is the stop's.
  const booking = ownBooking(c, found?.id ?? 0);
  const stop = booking.locations.find(isIt) as Stop;
  const contactId = c.req.query('contact_id');
  // A contact takes precedence: a request with both a contact and a note changes the contact and
  // returns.
  if (contactId !== undefined) {
    const { id, location_name } = knownContact(c, contactId);
    Object.assign(stop, { contact_id: id, contact: { contact_id: id, location_name } });
    return c.json({ object: stop });
  }
  const description = c.req.query('description');
  // An empty note passes, which is how a note is cleared; only a missing one is refused.
  must(description !== undefined, 422, 'Say what the note is');
  must(description.length <= LONGEST_NOTE, 422, 'The note is too long');
  must(
    !isOver(booking) && !stop.arrived_at && !stop.signature_updated_at,
    422,
    'The driver has reached this location',
  );
  stop.description = description;
  return c.json({ object: stop });
});

type Papers = {
  locations_attributes: Partial<Stop>[];
  booking_tracking_attributes: Record<string, unknown>;
};
const RETURN_ADDRESS = ['recipient_name', 'recipient_phone', 'address_1', 'latitude', 'longitude'];

/**
 * Brings a sent stop and a stored one into the same form, so they can be compared field by field.
 * Without cash on delivery the amount becomes `null`, so a leftover amount does not count as a
 * change.
 */
const papersOf = (stop: Partial<Stop>) => ({
  need_cod: Boolean(stop.need_cod),
  need_pod: Boolean(stop.need_pod),
  cod_invoice_fees: stop.need_cod ? stop.cod_invoice_fees : null,
  cod_note: stop.cod_note ?? null,
  pod_note: stop.pod_note ?? null,
});

changes.put('/bookings/:id/update_cpod', async (c) => {
  const booking = ownBooking(c);
  const { locations_attributes: sent, booking_tracking_attributes: address } =
    await bodyOf<Papers>(c);
  must(!isOver(booking), 403, 'This booking can no longer be changed');
  must(sent?.length === booking.locations.length, 422, 'Send every stop');
  // Builds changed copies and leaves the stored stops alone, so that a refusal at the third stop
  // does not keep the changes of the first two.
  const wanted = booking.locations.map((stop, index) => {
    const asked = sent[index];
    must(asked?.id === stop.id, 422, 'Send the stops in their order');
    const [papers, before] = [papersOf(asked), papersOf(stop)];
    const cash = papers.cod_invoice_fees;
    must(!papers.need_cod || (typeof cash === 'number' && cash > 0), 422, 'Say how much cash');
    // The notes are left out of the comparison: they can still change after the driver has the
    // signature, the cash and document settings cannot.
    const isSame = (['need_cod', 'need_pod', 'cod_invoice_fees'] as const).every(
      (field) => papers[field] === before[field],
    );
    must(isSame || !stop.signature_updated_at, 403, 'The driver has left this stop already');
    return { ...stop, ...papers, format_fee_by_country: priceText(booking, Number(cash)) };
  });
  const isByCourier = Boolean(booking.new_gen_pod);
  if (isByCourier && wanted.some(({ need_pod }) => need_pod)) {
    // Every field of the return address must be filled, but only when a courier brings documents
    // back for at least one stop.
    const isWhole = RETURN_ADDRESS.every((field) => address?.[field]);
    must(isWhole, 422, 'Say where the documents go back to');
    // Later entries win: `pending` holds only if no status was stored before, and the address just
    // sent replaces the old one.
    booking.booking_tracking = {
      status: 'pending',
      ...(booking.booking_tracking as object),
      ...address,
    };
  }
  booking.locations = wanted;
  const area = areaAt(wanted[0] as Stop);
  const more = area
    ? codPodFeeOf(area, wanted, isByCourier) - amountOf(booking, 'cod_pod_fees')
    : 0;
  // Only the difference is passed on: if the fee was 20 and is now 30, the fee, the subtotal and
  // the totals each go up by 10. A lower fee gives a negative difference, and a first stop outside
  // the known areas gives 0.
  raise(booking, ['cod_pod_fees', 'subtotal', ...TOTALS], more);
  announce(c.env, booking);
  return c.json({ object: booking });
});
