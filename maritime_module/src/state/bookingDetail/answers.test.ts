/*
 * Checks how the readers in answers.ts treat odd data, mostly by loading a whole shipment with a
 * changed detail. Three outcomes are told apart: a value is put in its usual form, a harmless
 * oddity is dropped and the shipment opens, or the answer is refused because it would mislead
 * about payment. The last two tests call the readers directly, without a store.
 */
import { openShipment } from '@sandbox/openShipment';
import '@sandbox/testing';
import { detailOf } from '@sandbox/world/shipments/records';
import type { Shipment } from '@sandbox/world/shipments/types';
import merge from 'lodash/merge';
import { pickupWindows } from '../createBooking/answers';
import { shipment } from './answers';
import { getBookingDetail } from './operations';
import { selectPaymentStatus } from './selectors';

/**
 * Months count from 0 here, so 2 is March: this is the same moment as ISO.
 */
const SPRING = Date.UTC(2027, 2, 4, 9);
const ISO = '2027-03-04T09:00:00.000Z';

/**
 * Opens a shipment, lays `change` over its detail, serves that as the next answer and loads again.
 * lodash's merge writes into its first argument, hence the clone.
 */
const answeredWith = async (change: object) => {
  const world = await openShipment('reimbursement');
  const booked = world.sandbox.world.shipments.get(world.id) as Shipment;
  world.give({ path: '/detail', body: { data: merge(structuredClone(detailOf(booked)), change) } });
  // The order matters: `before` is read ahead of the load, because an object's fields are
  // evaluated from top to bottom.
  return { ...world, before: world.booking(), outcome: await world.run(getBookingDetail()) };
};

// Stamps may be milliseconds or, as text, seconds; both end as ISO, while a time without a zone
// stays as written. '98000.0' becomes a number, but '1.250.000' is kept as text, which the reader
// of a price line allows.
test.each<[string, object, object]>([
  [
    'stamps',
    { pickupDate: SPRING, ftlRelation: { reviewTimeoutAt: String(SPRING / 1000) } },
    { pickupDate: ISO, ftlRelation: { reviewTimeoutAt: ISO } },
  ],
  ['a time without a zone', { pickupDate: '2027-03-04T09:00' }, { pickupDate: '2027-03-04T09:00' }],
  ['a time with slashes', { pickupDate: '2027/03/04 09:00' }, { pickupDate: '2027/03/04 09:00' }],
  [
    'amounts as text',
    { detail: { totalPrice: '98000.0', adminFee: '1.250.000' } },
    { detail: { totalPrice: 98_000, adminFee: '1.250.000' } },
  ],
  [
    'odd fields that change nothing',
    {
      requestedAt: 'soon',
      detail: { distance: 'far', onlinePaymentServiceFee: { value: 1 } },
      ftlRelation: { vehicle: 'KD 110', locations: [{ proofPhotos: {} }] },
      pickupAddress: { contactName: { first: 'Ani' } },
      goodsInsurance: { fee: 'free' },
    },
    { headerStatusId: 6, requestedAt: undefined, goodsInsurance: { fee: null } },
  ],
  [
    'no known stage, place or packages',
    {
      headerStatusId: 'at sea',
      stages: 'none',
      pickupAddress: { location: { latitude: 'south' } },
      items: [7],
      schedule: { schedules: [{ scheduleDate: 20_270_304 }] },
    },
    { statusValue: 'In Progress' },
  ],
])('%s: the shipment opens', async (_, change, expected) => {
  // Compares only the fields that are listed, so each row names just what its change touches.
  expect((await answeredWith(change)).booking()).toMatchObject(expected);
});

// '98.000' is refused for the total, which has no fallback to text as a price line has. The other
// two fields are marked as needed, so an unreadable value fails the whole answer.
test.each([
  { detail: { totalPrice: '98.000' } },
  { detail: { paymentStatus: { id: 3 } } },
  { ftlRelation: { reviewTimeoutAt: 'soon' } },
])('%j would be untrue: the last detail stays, and the customer is told', async (change) => {
  const { before, booking, overlay, outcome, state } = await answeredWith(change);
  expect(outcome.type).toMatch(/rejected$/);
  // The very same object: the refused answer changed nothing in the booking.
  expect(booking()).toBe(before);
  expect(overlay().errorMsg).toMatch(/try again/);
  expect(selectPaymentStatus(state())).toBe(1);
});

test('a record where the page draws a text is left out', () => {
  const port = { portName: 'Priok', address: { en: 'Dock 4' } };
  const file = { fileName: 'a.png', contentType: { type: 'image' } };
  const told = { id: 5, pickupAddress: { port }, items: [{ itemAttachmentFiles: [file] }] };
  // Only the unreadable field goes; its neighbours, such as the port's name, stay.
  expect(shipment(told, 'shipment')).toEqual({
    id: 5,
    pickupAddress: { port: { portName: 'Priok' } },
    items: [{ itemAttachmentFiles: [{ fileName: 'a.png' }] }],
  });
});

test('pickup windows keep their days, also when these are numbers', () => {
  // One end is a number and the other text, and both come out as the same ISO time. A day that is
  // null keeps its key.
  const window = { earliestTimeAtDepot: SPRING, lastTimeAtDepot: ISO };
  const days = { '2027-03-04': window, '2027-03-05': null };
  expect(pickupWindows({ pickupWindows: days }, 'windows').pickupWindows).toEqual({
    '2027-03-04': { earliestTimeAtDepot: ISO, lastTimeAtDepot: ISO },
    '2027-03-05': null,
  });
});
