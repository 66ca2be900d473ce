/*
 * Checks the way from the driver's claims to the bill, and from the customer's decision back to
 * the service. Most tests hand made-up stops straight to readClaims, through small builders, and
 * compare the stops and the summary that it returns. The last test opens a sandbox booking, loads
 * its claims, disputes one toll and confirms twice at once, then looks both at the requests sent
 * and at the booking the sandbox holds.
 */
import { openBooking } from '@sandbox/openBooking';
import type { Booking } from '@sandbox/world/booking/types';
import { onDisputeReimbursement } from '@vehicle/booking/state/actions';
import type { VehicleState } from '@vehicle/booking/state/getters';
import type { ReimbursementInfoRecord } from '@vehicle/booking/state/types';
import type { LocationReimbursement, ReimbursementItem } from '@vehicle/core/types';
import { ConfirmReimbursement, fetchReimbursementInfo } from './operations';
import { readClaims } from './readClaims';

const X = 7;
/**
 * A confirmed claim that can be disputed. The spread comes last, so a test can override either
 * flag.
 */
const claim = (fees: number, more: ReimbursementItem = {}) => ({
  fees,
  is_confirmed: true,
  can_dispute: true,
  ...more,
});
/**
 * Here is_confirmed follows the spread, so nothing in "more" can turn the claim back into a
 * confirmed one.
 */
const disputed = (fees: number, more: ReimbursementItem = {}) =>
  claim(fees, { ...more, is_confirmed: false });
const ofX = (fees: number) => claim(fees, { vehicle_type_reimbursement_id: X });

/**
 * Only the booking detail is filled in, and the cast hides the rest of the state, so code under
 * test that starts to read more of it needs more set up here.
 */
const read = (
  stops: LocationReimbursement[],
  detail = {},
  free_reimbursements?: ReimbursementInfoRecord['free_reimbursements'],
) =>
  readClaims({ booking: { detail } } as VehicleState, {
    location_reimbursements: stops,
    free_reimbursements,
  });

test('a kind that nobody claims is absent from the bill; one that is all disputed is 0', () => {
  // toStrictEqual also tells a missing key from one that is undefined, which is how the absence of
  // parking and waiting is proved.
  expect(read([{ tolls: [disputed(5)] }, {}]).summaryReimbursement).toStrictEqual({
    tolls: 0,
    custom: [],
    totalPredefined: [],
    freeFees: 0,
    total: 0,
  });
});

test('a claim on which nobody has decided stands', () => {
  const toll = claim(5, { is_confirmed: null });
  const { reimbursement, summaryReimbursement } = read([{ tolls: [toll], custom: [disputed(9)] }]);
  // The null has become true on the stop itself, so later code can treat is_confirmed as a plain
  // yes or no.
  expect(reimbursement.location_reimbursements[0]?.tolls).toEqual([claim(5)]);
  expect(summaryReimbursement.total).toBe(5);
});

// The disputed Porter of 1 adds nothing to the confirmed 1000. The total is 100 + 1000 = 1100,
// because Gate's 10 cannot be disputed.
test('custom claims make one row for each name, and predefined ones stay out of the total', () => {
  const porter = { reimbursement_name: 'Porter', position: 2 };
  const gate = { reimbursement_name: 'Gate', position: 2, can_dispute: false };
  const { reimbursement, summaryReimbursement: bill } = read([
    {
      custom: [
        disputed(1, porter),
        claim(10, gate),
        claim(100, { reimbursement_name: 'Tea', position: 1 }),
      ],
    },
    { custom: [claim(1000, { ...porter, position: 0 })] },
  ]);
  expect(bill.custom.map(({ name, fees }) => `${name} ${fees}`)).toEqual([
    'Tea 100',
    'Gate 10',
    'Porter 1000',
  ]);
  expect(bill).toMatchObject({ total: 1100, totalPredefined: [{ name: 'Gate', fees: 10 }] });
  // Within a stop the claims are put in order by position, and the disputed one keeps its place in
  // the list although the bill ignores it.
  expect(reimbursement.location_reimbursements[0]?.custom.map(({ fees }) => fees)).toEqual([
    100, 10, 1,
  ]);
});

// The disputed claim of 5 drops out of the fees in both cases. Without the booking's own figures
// the minutes are the 20 of the confirmed claim; with them, the 45 of over_waiting_time_intracity
// win.
test.each([
  [{}, 20, false],
  [{ waiting_time_intracity: 60, over_waiting_time_intracity: 45 }, 45, true],
])('the waiting at a stop becomes one entry: %j', (booking, minutes, is_confirmed) => {
  const waiting_time = [
    disputed(5, { waiting_time_minutes: 15 }),
    claim(10, { waiting_time_minutes: 20 }),
  ];
  const { reimbursement, summaryReimbursement } = read([{ waiting_time }], booking);
  expect(reimbursement.location_reimbursements[0]?.waiting_time).toEqual([
    { fees: 10, waiting_time_minutes: minutes, is_confirmed },
  ]);
  expect(summaryReimbursement).toMatchObject({
    extraWaitTime: 10,
    waitingTimeMinutes: minutes,
    total: 10,
  });
});

/**
 * With a cap of 1 the expected reductions still reach 60, so these cases also pin down that the
 * cap works as a switch.
 */
const CAPPED = { free_reimbursement_max_cap: 1 };
const FREE = {
  custom: [{ vehicle_type_reimbursement_id: X, free_value: 50 }],
  combinations: [{ vehicle_type_reimbursement_ids: [X], amount: 10 }],
  parking_tolls: 100,
};
const TWO_STOPS = [{ custom: [ofX(30)] }, { parking: [ofX(40)] }];
const ROAD = [{ parking: [claim(30), claim(-5)], tolls: [claim(20), disputed(9)] }];

// In the first case the type's fees are 30 + 40 = 70: its own allowance takes 50, and the
// combination takes 10 of the 20 left, giving -60. With both claims at one stop the custom 30 is
// found first and the 40 is not counted. The road case sums 30 + 20, the -5 counting as zero and
// the disputed 9 being left out.
test.each([
  ['an allowance and a combination, past the cap', TWO_STOPS, CAPPED, -60],
  ['no cap', TWO_STOPS, {}, 0],
  ['one claim of a type at each stop', [{ custom: [ofX(30)], parking: [ofX(40)] }], CAPPED, -30],
  ['a predefined claim', [{ custom: [{ ...ofX(30), can_dispute: false }] }], CAPPED, 0],
  ['the road on a full day', ROAD, { ...CAPPED, time_type: 'full_day' }, -50],
  ['the road on another booking', ROAD, CAPPED, 0],
])('free fees: %s', (_, stops, booking, freeFees) => {
  expect(read(stops, booking, FREE).summaryReimbursement.freeFees).toBe(freeFees);
});

// The service refuses a body that lacks a claim's id, or is of another form than its address.
test.each([
  ['toReview', false, 'locations/confirm'],
  ['toReview', true, 'confirm_reimbursements'],
  ['fullDayToReview', false, 'reimbursements/confirm'],
  ['fullDayToReview', true, 'confirm_reimbursements'],
] as const)('%s, dispatching %s: a disputed toll reaches %s, once', async (story, isOn, path) => {
  const { sandbox, store, id } = await openBooking(story);
  const settings = { enable_booking_dispatching_service: isOn };
  // The sandbox and the app's own config must agree on this setting, since it decides which
  // address and form of body the app uses.
  Object.assign(sandbox.world.settings, settings);
  store.dispatch({ type: 'app/setServerConfig', payload: settings });
  const stops = (sandbox.world.bookings.get(id) as Booking).location_reimbursements ?? [];
  // This is the sandbox's own object, so after the request its is_confirmed shows what the service
  // stored.
  const toll = stops.at(-1)?.tolls[0];

  await store.dispatch(fetchReimbursementInfo()).unwrap();
  store.dispatch(
    onDisputeReimbursement({ type: 'tolls', position: stops.length - 1, id: toll?.id, fees: -1 }),
  );
  // Both are dispatched before either settles, as with a double tap. The array match below also
  // checks the length, so a second PUT would fail it.
  await Promise.all([
    store.dispatch(ConfirmReimbursement()),
    store.dispatch(ConfirmReimbursement()),
  ]);

  const sent = sandbox.requests.filter(({ method }) => method === 'PUT');
  expect(sent).toMatchObject([{ path: expect.stringContaining(path), status: 200 }]);
  expect(toll?.is_confirmed).toBe(false);
  // The claims left alone must stay confirmed: a dispute of one toll may not spread to another
  // kind or stop.
  expect(stops[0]?.parking[0]?.is_confirmed).toBe(true);
  expect(stops.at(-1)?.waiting_time.every(({ is_confirmed }) => is_confirmed)).toBe(true);
});
