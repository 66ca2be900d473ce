/*
 * Feeds actions to the booking reducer and compares the resulting state, and also checks the
 * fields added by `withClientFields` and a selector for a stop's custom reimbursements. Each run
 * starts from the slice's initial state with a few fields laid over it. The tests on claims share
 * one fixture, which has to come back unchanged once a dispute is undone.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import * as actions from './actions';
import { bookingReducer, bookingSlice } from './bookingSlice';
import { withClientFields } from './clientFields';
import { getCustomReimbursementsByLocationId, type VehicleState } from './getters';
import type { VehicleBookingState } from './types';

/**
 * The actions run from left to right, each on the state that the last one left. The overlay is
 * shallow: a given `detail` replaces the initial one whole.
 */
const reduce = (state: Partial<VehicleBookingState>, ...sent: UnknownAction[]) =>
  sent.reduce(bookingReducer, { ...bookingSlice.getInitialState(), ...state });

test('unread messages of driver and fleet are added up', () => {
  // Only '3', a string, and 1 count, which gives 4; the other three keys are left out of the sum.
  const counts = { total: 5, freshchat: 2, driver: '3', fleet: 1, 'a-recipient-customer': 4 };
  expect(reduce({}, actions.updateUnreadMessages(counts)).unreadMessage).toEqual({
    ...counts,
    fleetAndDriverMsg: 4,
  });
});

test('a payment’s status goes to the edit’s payment when there is one', () => {
  const both = { payment: { status: 'paid' }, quotePayment: { status: 'presigned' } };
  expect(reduce(both, actions.updatePaymentStatus('failed'))).toMatchObject({
    payment: { status: 'paid' },
    quotePayment: { status: 'failed' },
  });
});

test('a late answer does not undo an edit’s payment, and a new edit’s replaces it', () => {
  const type = 'VEHICLE/GET_CUSTOMER_QUOTE_PAYMENT/fulfilled';
  const afterAnswer = (payload: object | null) =>
    reduce({ quotePayment: { id: 1, status: 'paid' } }, { type, payload, meta: {} }).quotePayment;
  // Null is an answer that has forgotten the payment, and the same id with 'presigned' is one from
  // before it was paid.
  for (const late of [null, { id: 1, status: 'presigned' }]) {
    expect(afterAnswer(late)).toEqual({ id: 1, status: 'paid' });
  }
  expect(afterAnswer({ id: 2 })).toEqual({ id: 2 });
});

test('a recipient counts the own failed stops only', () => {
  const locations = [7, 8].map((recipient_id) => ({ status: 'failed', recipient_id }));
  const followed = withClientFields({ locations }, true, { id: 7 });
  expect(withClientFields({ locations }).decilineLocationAmount).toBe(2);
  expect(followed.decilineLocationAmount).toBe(1);
  // No stop is marked as the payer's, so the field stays absent rather than false.
  expect(followed).not.toHaveProperty('isPayer');
});

describe('claims', () => {
  const claim = (id: number, reimbursement_name?: string) => ({
    id,
    reimbursement_name,
    is_confirmed: true,
  });
  const permit = { name: 'Permit', fees: 30 };
  // The total is 70 - 10 = 60: the permit's 30 is not part of it.
  const claimed = {
    reimbursement: {
      location_reimbursements: [
        { custom: [claim(1, 'Permit'), claim(2, 'Permit')] },
        { tolls: [claim(3), claim(4)], custom: [claim(5, 'Permit')] },
      ],
    },
    summaryReimbursement: {
      tolls: 70,
      custom: [permit],
      totalPredefined: [permit],
      freeFees: -10,
      total: 60,
    },
  };
  const disputed = ({ reimbursement }: VehicleBookingState) =>
    reimbursement?.location_reimbursements
      .flatMap(({ tolls, custom }) => [...(tolls ?? []), ...(custom ?? [])])
      .flatMap(({ id, is_confirmed }) => (is_confirmed ? [] : id));

  test('a disputed toll leaves the total, and comes back', () => {
    const toll = (fees: number) =>
      actions.onDisputeReimbursement({ type: 'tolls', position: 1, id: 4, fees });
    // The fees carry the sign: -50 takes tolls from 70 to 20 and the total from 60 to 10, and +50
    // puts both back.
    const state = reduce(claimed, toll(-50));
    expect(state.summaryReimbursement).toMatchObject({ tolls: 20, total: 10 });
    expect(disputed(state)).toEqual([4]);
    expect(reduce(state, toll(50))).toMatchObject(claimed);
  });

  // With 'schedule' one matching claim flips per stop, 1 and 5; with 'full_day' the first stop's
  // second match, 2, flips too.
  test.each([
    ['schedule', [1, 5]],
    ['full_day', [1, 2, 5]],
  ])('a predefined one (%s) flips at every stop and never moves the total', (time_type, ids) => {
    const flip = actions.onDisputeReimbursement({ type: 'predefined', field: 'Permit' });
    const state = reduce({ ...claimed, detail: { time_type } }, flip);
    expect(disputed(state)).toEqual(ids);
    expect(state.summaryReimbursement).toMatchObject({ custom: [{ fees: 0 }], total: 60 });
    expect(reduce(state, flip)).toMatchObject(claimed);
  });

  test('new free fees replace the old ones in the total', () => {
    const free = actions.updateFreeFeeReimbursement(-25);
    // 60 + 10 - 25 = 45, and the repeated action changes nothing more.
    expect(reduce(claimed, free, free).summaryReimbursement?.total).toBe(45);
  });

  test('a stop’s own kinds are merged, in the booking’s order', () => {
    const item = (kind: number, fees: number, photo_urls: string[] | null) => ({
      vehicle_type_reimbursement_id: kind,
      fees,
      photo_urls,
    });
    // Kind 1 occurs twice and becomes one entry of 25 with both photos. Kind 9 is not among the
    // booking's kinds and drops out.
    const custom = [item(1, 10, ['a']), item(9, 1, []), item(2, 5, null), item(1, 15, ['b'])];
    const detail = {
      custom_reimbursements_info: [{ id: 2 }, { id: 3 }, { id: 1 }],
      location_reimbursements: [null, { custom }],
    };
    const vehicle = { booking: reduce({ detail }) } as VehicleState;
    expect(getCustomReimbursementsByLocationId(vehicle, 0)).toEqual([]);
    expect(getCustomReimbursementsByLocationId(vehicle, 1)).toEqual([
      item(2, 5, null),
      item(1, 25, ['a', 'b']),
    ]);
  });
});
