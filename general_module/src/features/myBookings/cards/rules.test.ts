/*
 * Pins down the card rules as tables of cards and expected outcomes: who counts as inbound, who is
 * a stop's contact, what the driver block offers, when a search is shown and which left button
 * appears. The rules are plain functions, so no store or screen is set up. The driver's flags are
 * first turned into a short phrase, which keeps that table readable.
 */
import type { BookingCardRecord as Card } from '../types';
import {
  type CardContext,
  checkIsInboundBooking,
  driverBlockOf,
  isExternalTo,
  leftButtonOf,
  showsAssigning,
} from './rules';

// The customer's own id isn't enough: a company's booking is inbound to her private account, and
// her private booking is inbound to the company's. Ids match across strings and numbers, and a
// company of '0' counts as none.
test.each([
  [{ customer_id: '7', company_id: '0' }, undefined, false],
  [{ customer_id: 8 }, undefined, true],
  [{ customer_id: 8, company_id: '12' }, 12, false],
  [{ customer_id: 7, company_id: 13 }, 12, true],
  [{ customer_id: 7, company_id: 12 }, undefined, true],
  [{ customer_id: 7, company_id: null }, 12, true],
])('%j, seen by customer 7 of company %s, is inbound: %s', (card, id, isInbound) => {
  expect(checkIsInboundBooking(card, { id: 7, company: { id } })).toBe(isInbound);
});

// Two missing phones must not match as equal, or a customer without one would be the contact of
// each stop lacking it.
test('a customer without phone is not the contact of a stop without one', () => {
  expect(isExternalTo({ locations: [{ recipient_phone: null }] }, null)).toBe(true);
  expect(isExternalTo({ locations: [{}, { recipient_phone: '+62' }] }, '+62')).toBe(false);
});

const inbound = { isInboundCard: true };
/**
 * Spread into the rows below, where one more field at a time switches call and chat off.
 */
const review = { status: 'delivery_completed', need_confirmation: true };

test.each<[Card, CardContext, string | undefined]>([
  [{ status: 'delivery_in_progress' }, {}, 'full call chat'],
  [{ status: 'delivery_in_progress', chat_enable: false }, {}, 'full'],
  [{ status: 'driver_accept_booking' }, { ...inbound, isExternalBooking: true }, 'full call'],
  [{ status: 'delivery_in_progress' }, { ...inbound, keyView: 'past' }, 'short'],
  [{ status: 'delivery_completed' }, inbound, 'short'],
  [{ status: 'fleet_accept_booking' }, {}, 'short call chat'],
  [{ status: 'fleet_timeout', chat_enable: false }, {}, 'short chat'],
  [{ ...review, company_id: null }, {}, 'short call chat'],
  [{ ...review, company_id: 12 }, {}, 'short'],
  [{ ...review, reimbursement_status: 'disputed' }, {}, 'short'],
  [{ status: 'undeliverable' }, {}, undefined],
])('the driver of %j in %j: %s', (card, context, shown) => {
  // Chat is on unless the row says otherwise, because the card is spread after the default.
  const block = driverBlockOf({ chat_enable: true, ...card }, context);
  // `disableCallandChat` removes both buttons unless `disableCall` is set as well. So
  // `fleet_timeout` without chat still reads "short chat": the call alone is gone.
  const hasButtons = !block?.disableCallandChat || block.disableCall;
  const parts = block && [
    block.hasFullName ? 'full' : 'short',
    hasButtons && !block.disableCall && 'call',
    hasButtons && !block.disableChat && 'chat',
  ];
  expect(parts?.filter(Boolean).join(' ')).toBe(shown);
});

// The status is a searching one in each row, so the payment alone decides.
test.each([
  ['paid', true],
  ['initiated', false],
  ['presigned_timeout', false],
])('with the payment %s a driver is being found: %s', (status, shows) => {
  expect(showsAssigning({ status: 'assigning_driver', payment: { status } })).toBe(shows);
});

// Expected values follow the order text, live, reports. An expired payment wins even on an inbound
// card, and an inbound `completed` keeps its live map, as only `delivery_completed` removes the
// button there.
test.each([
  [{ statusId: 'approved', isPaymentExpired: true, ...inbound }, ['duplicate']],
  [{ statusId: 'delivery_in_progress', ...inbound }, ['liveMap', true, 'FTL']],
  [{ statusId: 'delivery_completed', ...inbound }, []],
  [{ statusId: 'completed', ...inbound }, ['liveMap', true, 'FTL']],
  [{ statusId: 'canceled_rebook' }, ['duplicate']],
  [{ statusId: 'driver_declined_booking' }, ['liveMap', true, 'FTL']],
  [{ statusId: null }, ['liveMap', true, 'FTL']],
  [{ statusId: 0, isLcl: true }, ['liveProgress', false, 'FTL']],
  [{ statusId: 7, isLcl: true }, ['liveProgress', true, 'FTL']],
  [{ statusId: 10, isLcl: true }, ['progress', true, 'LCL']],
  [{ statusId: 11, isLcl: true }, ['duplicate']],
])('the left button of %j', (card, button) => {
  expect(Object.values(leftButtonOf(card) ?? {})).toEqual(button);
});
