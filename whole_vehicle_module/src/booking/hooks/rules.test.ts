/*
 * Checks the plain rules behind the booking hooks by handing them small booking records, so
 * neither a store nor a rendered component is needed. Tables cover the contact buttons, the
 * subtotal and the edit button; a last test follows the estimates a recipient gets. Each record
 * names just the fields its case depends on.
 */
import type { VehicleBookingRecord as Booking } from '@vehicle/core/types';
import { getContactButtons, hasSubTotal, isEditable, parseTally } from './rules';

/**
 * A booking seen by a recipient whose one stop is at position 1. The given fields are spread last,
 * so a case can replace the phone number.
 */
const followed = (stop: object): Booking => ({
  isInbound: true,
  recipient_dropoffs: [1],
  locations: [{}, { recipient_phone: '+621', ...stop }],
});
const done = { status: 'delivery_completed', chat_enable: true };
const driving = { status: 'delivery_in_progress' };

// The columns after the booking are call, then chat. The viewer's number is '+621', so '+622' and
// null stand for a stop with another number or none.
test.each<[Booking, boolean, boolean]>([
  [{ status: 'locating_driver', chat_enable: true }, false, false],
  [{ status: 'canceled', chat_enable: true }, true, true],
  [{ ...driving, ...followed({}) }, true, true],
  [{ ...driving, ...followed({ recipient_phone: '+622' }) }, true, false],
  [{ ...driving, ...followed({ status: 'delivered', signature_updated_at: 1 }) }, false, false],
  [{ ...done, ...followed({ recipient_phone: null }) }, false, true],
  [{ ...done, need_confirmation: true, company_id: '0' }, true, true],
  [{ ...done, need_confirmation: true, company_id: 4 }, false, false],
])('call and chat of %j', (booking, showCall, showChat) =>
  expect(getContactButtons(booking, '+621')).toEqual({ showCall, showChat }),
);

// An empty list is truthy and counts, while tolls of 5 do not count without `allow_tolls_fees`.
test.each<[Booking, boolean]>([
  [{ custom_reimbursements_info: [] }, true],
  [{ credit_amount: -1 }, true],
  [{ discount_id: 1, discount_amount: -1 }, false],
  [{ tolls_fees: 5, custom_reimbursements_info: null }, false],
])('subtotal of %j', (booking, isShown) => expect(hasSubTotal(booking)).toBe(isShown));

test.each<[Booking, boolean]>([
  [{ status: 'locating_driver', is_major: true }, false],
  [{ status: 'assigning_driver', is_major: true }, true],
  [{ status: 'assigning_driver', is_driver_cancel: true }, false],
  [{ status: 'booked' }, false],
])('editing %j', (booking, may) => expect(isEditable(booking, {})).toBe(may));

test('a recipient has the estimate of the own stop, until it is signed', () => {
  const tally_info = { current_estimate_values: [5] };
  const estimate = (booking: Booking) =>
    parseTally({ current_estimate_values: [9], ...booking }).currentETAValues;
  expect(estimate({ tally_info: {} })).toEqual([9]);
  expect(estimate(followed({ tally_info }))).toEqual([5]);
  // Once signed, the estimate is gone; it does not fall back to the booking's own [9].
  expect(estimate(followed({ tally_info, signature_updated_at: 1 }))).toBeUndefined();
});
