/*
 * Checks the booking detail rules through their public functions and selectors, with small
 * hand-made bookings that hold only the fields a case needs. Tables of rows cover status, payment,
 * timeline and locked fields, and single tests cover the schedule, the prices and the way back
 * into the form. Several expectations rest on fallbacks, so a changed default shows up here.
 */
import { HEADER_STATUS as HEADER } from '@maritime/core/constants';
import type { MaritimeState } from '@maritime/state/hooks';
import { selectActualSchedule, selectPriceBreakdown } from '../selectors';
import type { LclBookingDetail } from '../types';
import { editFieldsOf } from './editFields';
import { statusLabelOf, timeLeftLabel } from './labels';
import { activeStageOf, cargoAtDepotOf, paymentStatusOf, progressOf } from './progress';
import { parseDataFromDetailToCreate } from './toForm';

/**
 * The cast lets a state with nothing but the booking stand in for the whole, which works as long
 * as the selectors under test read no other slice.
 */
const stateOf = (bookingDetail: LclBookingDetail) => ({ bookingDetail }) as MaritimeState;
const paid = { detail: { paymentStatus: 'Paid' } };
const inReview = { reviewTimeoutAt: '2030-01-01' };

// The payment column shows the order of the checks: a canceled booking gives 0 even when paid, and
// a paid one gives 3 before its goods are accepted. With a review deadline set, accepted goods
// stay at 1 until the claims are confirmed, then give 2.
test.each<[number, LclBookingDetail, cargo: number, payment: number]>([
  [-1, {}, 1, 1],
  [HEADER.ASSIGNING, {}, 0, 1],
  [HEADER.AT_DEPOT, paid, 1, 3],
  [HEADER.CANCELED, paid, 1, 0],
  [HEADER.SUBMITTING_EDITS, {}, 1, 1],
  [HEADER.GOODS_ACCEPTANCE, { ftlRelation: inReview }, 2, 1],
  [HEADER.GOODS_ACCEPTANCE, { ftlRelation: { ...inReview, isReimbursementConfirmed: true } }, 2, 2],
  [HEADER.STRIPPING, { ftlRelation: null }, 3, 2],
])('status %i with %j: cargo %i, payment %i', (headerStatusId, fields, ...expected) => {
  const booking = { headerStatusId, ...fields };
  expect([cargoAtDepotOf(booking), paymentStatusOf(booking)]).toEqual(expected);
});

// At sea, the older timeline still reports stage 3, because it follows the stage marked as
// running, while the newer one goes by the header status and finds stage 6.
test.each([
  [false, HEADER.GOING_TO_DEPOT, 3, 0, 'Going To Loading Port'],
  [true, HEADER.GOING_TO_DEPOT, 3, 1, 'Going To Loading Port'],
  [false, HEADER.AT_SEA, 3, 0, 'At Sea'],
  [true, HEADER.AT_SEA, 6, 2, 'On Ship'],
  [true, HEADER.GOING_TO_DESTINATION, 8, 3, 'Inland Delivery'],
  [false, HEADER.COMPLETED, 8, 4, 'Completed'],
  [true, HEADER.ASSIGNING, undefined, 0, 'Assigning'],
  [true, -1, undefined, 0, ''],
])(
  'newer timeline %p, status %i: stage %p, %i legs done',
  (isChangedTimeLine, headerStatusId, ...expected) => {
    // Only stage 3 is marked as running, whatever the header status of the row.
    const stages = [1, 3, 6, 8].map((stageId) => ({ stageId, status: stageId === 3 ? 1 : 2 }));
    const booking = { headerStatusId, stages, detail: { isChangedTimeLine } };
    // Counts the true flags, which is not the level itself: level 3 at sea sets two of them, and
    // level 5 sets all four.
    const legs = Object.values(progressOf(booking)).filter(Boolean).length;
    expect([activeStageOf(booking)?.stageId, legs, statusLabelOf(booking)]).toEqual(expected);
  },
);

test('the time left changes its form at a minute and after an hour', () => {
  expect([3661, 3600, 60, 59, 0, Number.NaN].map(timeLeftLabel)).toEqual([
    '1h 1m',
    '60m 0s',
    '1m 0s',
    '59s',
    null,
    null,
  ]);
});

test('the sailing is the booked one until the carrier names a vessel', () => {
  const schedule = { schedules: [{ vesselName: 'Booked', closingDate: 'planned' }] };
  const closingTime = '2024-05-04T09:00:00';
  const named = { vesselId: 7, vesselDeparture: '2024-05-05T08:05:00', etb: '2024-05-09T14:00:00' };
  // A closing time alone makes no sailing, so without a booked schedule the result is empty.
  expect(selectActualSchedule(stateOf({ providerRelation: { closingTime } }))).toEqual({});
  expect(selectActualSchedule(stateOf({ schedule, providerRelation: { closingTime } }))).toEqual({
    vesselName: 'Booked',
    closingDate: '9:00, 4-May-24',
  });
  // The booked name must not leak in once a vessel is named, hence the empty strings. The absent
  // closing date is undefined in the result, which toEqual ignores.
  expect(selectActualSchedule(stateOf({ schedule, providerRelation: named }))).toEqual({
    vesselId: 7,
    vesselName: '',
    voyageNumber: '',
    berthingDate: '14:00, 9-May-24',
    scheduleDate: '5-May-24',
    scheduleDay: 'Sun',
    scheduleTime: '08:05',
  });
});

test('a loading fee counts only with the service, and missing prices are 0', () => {
  const priced = (detail: LclBookingDetail['detail']) => selectPriceBreakdown(stateOf({ detail }));
  expect(priced(null)).toMatchObject({ totalPrice: 0, customerCurrency: 'Rp', reimbursements: [] });
  // The same fee of 5 is given both times, so only the flag can turn it into 0.
  const fees = [false, true].map(
    (loadingServicesSelected) =>
      priced({ loadingServicesSelected, extraLoadingServicesFee: 5 }).extraLoadingServicesFee,
  );
  expect(fees).toEqual([0, 5]);
});

test('a booking with gaps still gives a whole form', () => {
  // The broken address text must end in the catch branch and give a list, and the zero quantity
  // must become 1 while the zero length becomes blank.
  const form = parseDataFromDetailToCreate({
    serviceType: 'D2D',
    pickupAddress: { jsonAddress: '{broken', note: null },
    items: [{ unitQuantity: 0, length: 0, weight: 12.5, itemAttachmentFiles: null }],
  });
  expect(form).toMatchObject({
    pickUpAddress: { addressComponents: [], location: { latitude: 0, longitude: 0 } },
    pickupContact: { locationDetail: '', addMe: false },
    items: [{ unitQuantity: '1', length: '', weight: '12.5', itemAttachmentFiles: [] }],
  });
  // With no address text at all, the parser reads an empty object instead, so the result is {} and
  // not [].
  expect(form.destinationAddress.addressComponents).toEqual({});
  // Without a pickup date the form takes the current time. A missing value would parse to NaN and
  // fail the comparison.
  expect(Date.now() - Date.parse(form.pickupTimeSelected ?? '')).toBeLessThan(5000);
});

test('a pickup time comes back into the form as the clock there shows it', () => {
  // The clock at these coordinates is eight hours ahead of UTC, so 00:30Z becomes 08:30, written
  // without an offset.
  const pickupAddress = { location: { latitude: -5.15, longitude: 119.43 } };
  const booking = {
    serviceType: 'D2D',
    pickupAddress,
    pickupDate: '2030-01-02T00:30:00Z',
  } as const;
  expect(parseDataFromDetailToCreate(booking).pickupTimeSelected).toBe('2030-01-02T08:30:00');
});

/**
 * The default deadline lies one day after the moment the table below uses as now, so packages stay
 * open unless a row says otherwise.
 */
const door = (stop: object, allowToEditBookingTime = '2030-01-02'): LclBookingDetail => ({
  serviceType: 'D2D',
  allowToEditBookingTime,
  ftlRelation: { locations: [stop] },
});

// The schedule is locked in each door row because hasShip is left at its default of true.
test.each<[string, LclBookingDetail | undefined, string]>([
  ['a new booking', undefined, ''],
  ['from a port', { serviceType: 'P2D' }, 'serviceType pickupTime loadingServices'],
  ['from a door', door({}), 'schedule serviceType'],
  ['after the deadline', door({}, '2029-12-31'), 'schedule serviceType packages'],
  ['with the driver there', door({ arrivedAt: 'x' }), 'schedule serviceType packages'],
  [
    'once picked up',
    door({ arrivedAt: 'x', completedAt: 'x' }),
    'pickup des schedule serviceType packages pickupTime loadingServices pickupContact requireSignature',
  ],
])('what is locked: %s', (_, booking, locked) => {
  const fields = Object.entries(editFieldsOf(booking, Date.parse('2030-01-01')));
  // Names come out in the order in which editFieldsOf lists its keys, so reordering them there
  // breaks these strings.
  expect(fields.flatMap(([name, isOpen]) => (isOpen ? [] : name)).join(' ')).toBe(locked);
});
