/*
 * Runs the slice, the requests and the card rules together in a sandbox that answers in place of
 * the server, under a fixed fake clock. Each test opens its own store through `open`, dispatches
 * with `run`, and then reads the state, the queries that were sent or the calls to the host.
 * Actions given to one `run` overlap, while separate calls follow each other. A delayed reply
 * stays out until the test lets that much time pass with `settled`.
 */
import { openLoginScreen } from '@common/host/login';
import {
  confirmReimbursementsFTL,
  confirmReimbursementsLCL,
  forceReloadBookings,
  logoutAction,
  setDefaultTabMyBooking,
  setUserInfo,
  updatePaymentFromWholeVehicle,
} from '@common/state/actions';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { openSandbox, settled } from '@sandbox/testing';
import { seededBatchId, seededId } from '@sandbox/world/booking/stories';
import { employeeOf, userRecord } from '@sandbox/world/people';
import type { Scope } from '../constants';
import { handleTallyETA } from '../rules/cardData';
import { handleFTLBooking } from '../rules/cardViews';
import type { BookingCardRecord as Card, MyBookingsFilter } from '../types';
import {
  deleteSubAccount,
  getBatchBookings,
  getBatchDetailById,
  getBookingById,
  getInboundBookings,
  getMyBookings,
  getSubAccounts,
  updateSubAccountTag,
} from './operations';
import * as slice from './slice';

const CARDS = 'get_booking_cards';
const SHOP = { id: 100_101, name: 'Shop' };
const batchId = seededBatchId();

// The fixed time is the same instant as `fromTime` 1_709_614_800 in the date filter below.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-03-05T05:00:00Z') }));
afterEach(() => jest.useRealTimers());

const open = (options?: Parameters<typeof openSandbox>[0]) => {
  const { sandbox, store, host } = openSandbox(options);
  const { dispatch } = store;
  // A function, not a value, as each dispatch that changes something makes a new state object.
  const held = () => store.getState().general.myBookings;
  // All actions are dispatched before the first wait, so a request in the list has not been
  // answered when the next action comes.
  const run = async (...actions: unknown[]) => {
    for (const action of actions) dispatch(action as never);
    await settled();
  };
  return {
    ...{ sandbox, store, host, held, run },
    list: (scope: Scope) => held().bookings[scope],
    card: (scope: Scope, id: number) =>
      held().bookings[scope].list?.find((one) => one.id === id) as Card,
    // Decoded, so that the expected texts can spell `include[]` plainly; a path without a query
    // gives an empty text.
    queries: () => sandbox.requests.map(({ path }) => decodeURIComponent(path.split('?')[1] ?? '')),
    // Holds for one request unless `times` says otherwise, so a test that needs the same trouble
    // twice has to ask for it twice.
    reply: (given: GivenReply) => sandbox.trouble.replies.push({ times: 1, ...given }),
  };
};
/**
 * Replaces the list and empties it first; add `scrollDownToRefresh` to keep the cards meanwhile.
 */
const load = (scope: Scope, more = {}) =>
  getMyBookings({ scope, loading: true, refreshing: true, ...more });
const byId = (id: number) => slice.insertFilter({ option: 'booking_id', key: String(id) });
const kind = (key: string) => ({ option: 'booking_type', key });

describe('what the lists ask for', () => {
  const TAB = 'scope=upcoming&per_page=5&sort_dir=asc&sort_by=pickup_time&include[]=payment';
  const INBOUND = 'scope=upcoming&per_page=5&sort_dir=asc&include[]=payment&booking_type=inbound';
  const TEXT = 'filter_option=driver_name&filter_key=Agus';
  const dateRange = { fromTime: 1_709_614_800, toTime: '2024-05-09' };
  // The dates go in front of the sort order, because the whole text is compared and so the order
  // of parameters counts.
  const DATED = TAB.replace('&sort_dir', '&from_time=5-Mar-24&to_time=9-May-24&sort_dir');

  // A list that the filter rules out sends nothing: `ftl` leaves out the inbound request, and
  // `inbound` the other one. A text search goes to both lists and drops `booking_type` from the
  // first, while a date range reaches the first alone.
  test.each<[MyBookingsFilter | null, string[]]>([
    [null, [`${TAB}&booking_type=outbound`, INBOUND]],
    [kind('all'), [`${TAB}&booking_type=all`, INBOUND]],
    [kind('ftl'), [`${TAB}&booking_type=ftl`]],
    [kind('inbound'), [INBOUND]],
    [{ option: 'driver_name', key: 'Agus' }, [`${TAB}&${TEXT}`, `${INBOUND}&${TEXT}`]],
    [{ dateRange }, [`${DATED}&booking_type=outbound`, INBOUND]],
  ])('with the filter %j', async (filter, expected) => {
    const { run, queries, list } = open();
    await run(slice.insertFilter(filter), load('upcoming'));
    await run(getInboundBookings({ isRefresh: true }));
    expect(queries()).toEqual(expected);
    // The list whose request was left out must still end as an array, since undefined would look
    // like one that never loaded.
    expect([list('upcoming').list, list('upcoming_inbound').list]).not.toContain(undefined);
  });

  test('a company is named once', async () => {
    const { run, queries, held } = open({ customer: employeeOf('ID'), companyId: 501 });
    // The booking lists name the company as `company_ids[]`, the tags as `company_id`, and each
    // query must hold it just once.
    await run(load('completed'));
    await run(getInboundBookings({ isRefresh: true }));
    await run(getSubAccounts());
    expect(queries()).toEqual([
      'scope=completed&per_page=5&sort_dir=desc&sort_by=updated_at&include[]=payment&company_ids[]=501',
      `${INBOUND}&company_ids[]=501`,
      'sort_by=position&sort_dir=asc&company_id=501',
    ]);
    expect(held().subAccounts.list).toHaveLength(8);
  });
});

test('pages follow the server’s text, once each, and part loads count but are not shown', async () => {
  const { run, list, sandbox } = open();
  const lengthsAtCallback: unknown[] = [];
  // Notes how many cards are in the state at the moment the callback runs.
  const cb = () => lengthsAtCallback.push(list('upcoming').list?.length);
  // Three scopes load at once without dropping each other, because each list keeps its own
  // `requestId`.
  await run(load('upcoming', { cb }), load('completed'), load('favorited'));
  expect([list('completed').list?.length, list('favorited').list?.length]).toEqual([5, 5]);
  while (list('upcoming').nextPage) {
    const { nextPage } = list('upcoming');
    const more = getMyBookings({ scope: 'upcoming', nextPage, cb });
    // The same page is asked for twice at once, as a list that reaches its end twice would do; it
    // must be fetched and added once.
    await run(more, more);
    expect(sandbox.requests.at(-1)?.path.endsWith(CARDS + nextPage)).toBe(true);
  }
  // The callback runs before the answer is stored: nothing is held at the first page, 5 cards at
  // the second and 10 at the third. A doubled page would show as a repeated number.
  expect(lengthsAtCallback.slice(0, 3)).toEqual([undefined, 5, 10]);
  // The one part load is in the server's total but not among the cards.
  expect(list('upcoming').list).toHaveLength(list('upcoming').total - 1);
});

test('a pull keeps the cards, and a further page does not overtake it', async () => {
  const { run, list, reply } = open();
  await run(load('completed'));
  const { nextPage } = list('completed');
  reply({ path: CARDS, delay: 500 });
  await run(load('completed', { scrollDownToRefresh: true }));
  // Sent while the pull is still out. If it took over the list's `requestId`, the pull's answer
  // would be thrown away.
  await run(getMyBookings({ scope: 'completed', nextPage }));
  expect(list('completed')).toMatchObject({ refreshing: true, list: { length: 5 } });
  await settled(500);
  // Five cards and the first page's `nextPage` show that the pull's answer replaced the list and
  // the further page added nothing.
  expect(list('completed')).toMatchObject({ refreshing: false, list: { length: 5 }, nextPage });
});

test('the late answer to an earlier filter is dropped, and its caller hears nothing', async () => {
  const { run, list, reply } = open();
  const cb = jest.fn();
  // Only the first request is slow, so its answer arrives after the one for the new filter.
  reply({ path: CARDS, delay: 500 });
  await run(load('upcoming', { cb }));
  await run(byId(seededId('tagged')), load('upcoming'));
  await settled(500);
  expect(list('upcoming').list?.map(({ id }) => id)).toEqual([seededId('tagged')]);
  expect(cb).not.toHaveBeenCalled();
});

test('a failed load says so and can be tried again; an empty one hides the search bar', async () => {
  const { run, list, reply } = open();
  reply({ path: CARDS, status: 500 });
  await run(load('favorited'));
  expect(list('favorited')).toMatchObject({ failed: true, loading: false, refreshing: false });
  // Null data counts as an empty page, not as a failure.
  reply({ path: CARDS, body: { data: null, pagination: null } });
  await run(load('favorited'));
  expect(list('favorited')).toMatchObject({ failed: false, list: [], isHideSearchBar: true });
  reply({ path: CARDS, body: {} });
  // Even a null date range leaves a filter record, and with one an empty list must keep the search
  // bar, or the filter couldn't be changed.
  await run(slice.setDateRangeFilter(null), load('favorited'));
  expect(list('favorited').isHideSearchBar).toBe(false);
});

test('a forced reload or another account empties the lists, and drops what is on its way', async () => {
  const { run, held, list, reply, store } = open();
  await run(load('upcoming'), getSubAccounts());
  // Same account with another name: the cards have to stay.
  await run(setUserInfo({ ...store.getState().user, name: 'Renamed' }));
  expect(list('upcoming').list).toHaveLength(5);

  const employee = (companyId: number) => setUserInfo(userRecord(employeeOf('ID'), companyId));
  // Each round fills one list and leaves the other waiting for its answer. The last round signs in
  // to the same company again, so there it is the logout that has to empty them.
  for (const news of [
    [forceReloadBookings()],
    [employee(501)],
    [employee(502)],
    [logoutAction(), employee(502)],
  ]) {
    await run(load('completed'));
    reply({ path: CARDS, delay: 500 });
    await run(load('upcoming'));
    await run(...news);
    await settled(500);
    // Undefined for `upcoming` proves that the late answer was not written after the reset.
    expect([list('upcoming').list, list('completed').list]).toEqual([undefined, undefined]);
  }
  expect(held().subAccounts.list).toEqual([]);
});

test('a payment’s end is written into its card, and a confirmation takes the card away', async () => {
  const { run, card, list } = open();
  const id = seededId('awaitingTransfer');
  // Filtered down to the one booking, so that the total is 1 before the confirmation.
  await run(byId(id), load('upcoming'));
  expect(handleFTLBooking(card('upcoming', id)).status).toBe('Waiting for payment');
  // The id is given as text here and as a number below; both must find the card.
  await run(slice.updatePaymentStatus({ bookingId: String(id), status: 'presigned_timeout' }));
  expect(handleFTLBooking(card('upcoming', id)).status).toBe('Payment Time Expired');
  await run(updatePaymentFromWholeVehicle({ id, paymentStatus: 'paid' }));
  expect(handleFTLBooking(card('upcoming', id)).status).toBe('Assigning');
  await run(load('upcoming'));
  const confirm = confirmReimbursementsFTL({ id: String(id) });
  // The second confirmation finds no card, and the total must not drop to -1.
  await run(confirm, confirm);
  expect(list('upcoming')).toMatchObject({ list: [], total: 0 });

  await run(slice.insertFilter(kind('ftl')), load('upcoming'));
  const [first, second, ...others] = list('upcoming').list ?? [];
  // Only the second card may go, and the rest must keep their order.
  await run(confirmReimbursementsFTL({ id: second?.id }));
  expect(list('upcoming').list).toEqual([first, ...others]);
});

test('a shipment whose reimbursements are confirmed stays, and asks no more', async () => {
  const { run, list } = open();
  await run(slice.insertFilter(kind('lcl')), load('upcoming'));
  // Loads every page, so that all shipments that ask for a confirmation are counted.
  while (list('upcoming').nextPage)
    await run(getMyBookings({ scope: 'upcoming', nextPage: list('upcoming').nextPage }));
  const asking = () => list('upcoming').list?.filter((one) => one.need_confirmation) ?? [];
  const [first, ...others] = asking();
  const count = list('upcoming').list?.length;
  // Without an id no card may change, not even one that lacks a `vesk_number`.
  await run(confirmReimbursementsLCL({}));
  expect(asking()[0]?.vesk_number).toMatch(/^VK/);
  await run(confirmReimbursementsLCL({ id: first?.vesk_number }));
  expect([asking(), list('upcoming').list?.length]).toEqual([others, count]);
});

test('a tag that is changed in a batch changes in the list below it too', async () => {
  const { run, card } = open();
  const id = seededId('batchOnTheRoad');
  // Puts the same booking into two lists, each with its own copy of the card.
  await run(byId(id), load('upcoming'), getBatchBookings({ batchId, refresh: true }));
  // Only the batch's card is handed over; the one in the other list has to be found by its id.
  await run(deleteSubAccount({ booking: card('batch', id), keyView: 'batch' }));
  expect(card('batch', id).sub_account_tag).toBeNull();
  expect(card('upcoming', id).sub_account_tag).toBeNull();
});

test('a batch is paged and narrowed by its bucket', async () => {
  const { run, held, list, card, sandbox } = open();
  const more = getBatchBookings({ batchId });
  await run(getBatchDetailById({ batchId }), getBatchBookings({ batchId, refresh: true }));
  await run(more, more);
  await run(more);
  // The details and two pages make three: neither the doubled page nor the call after the last
  // page sends anything.
  expect(sandbox.requests).toHaveLength(3);
  expect(list('batch')).toMatchObject({ list: { length: 6 }, total: 6, loading: false });
  expect(Object.entries(held().batchBooking?.statusSummaryV2 ?? {}).slice(0, 3)).toEqual([
    ['totalBookings', 6],
    ['arranging', 1],
    ['to_at_pickup', 2],
  ]);
  const projected = card('batch', seededId('batchOnTheRoad'));
  // The fields that `toCard` names, so a name added there changes this number.
  expect(Object.keys(projected)).toHaveLength(41);
  // The brand sits under `vehicle_attributes` in the server's record and is lifted one level up.
  expect(projected.vehicle?.vehicle_brand_name).toBe('Hauler 1500');
  expect(handleTallyETA(projected)).toBeDefined();

  // The bucket is read from the state, so it has to be selected before the batch is loaded again.
  await run(slice.selectBatchBookingType('canceled'), getBatchBookings({ batchId, refresh: true }));
  expect(list('batch').list?.map(({ id }) => id)).toEqual([seededId('batchCanceled')]);
});

test('a replacement is held while its screen is open', async () => {
  const { run, held } = open();
  const bookingId = seededId('replacedAgain');
  const booking = () => held().replacementBookingByIds[bookingId] as Card;
  await run(getBookingById({ bookingId }));
  expect(booking().related_booking_id).toBe(seededId('replacement'));
  // No list is loaded in this test, so the tag can only be written into the replacement itself.
  const change = { booking: booking(), keyView: 'replacement' } as const;
  await run(updateSubAccountTag({ ...change, subAccountTag: SHOP }));
  expect(booking().sub_account_tag?.sub_account_name).toBe('Shop');
  await run(deleteSubAccount(change));
  expect(booking().sub_account_tag).toBeNull();

  await run(slice.removeReplacementBooking(bookingId));
  expect(held().replacementBookingByIds).toEqual({});
});

test('a new tag changes nothing else of the card', async () => {
  const { run, held, card, reply } = open();
  const id = seededId('awaitingCard');
  await run(byId(id), load('upcoming'));
  reply({ path: 'sub_account_tag', delay: 500 });
  // The payment changes while the tag request is out, and the card handed to that request still
  // has the old status. Writing that card back whole would undo 'paid'.
  await run(
    updateSubAccountTag({ booking: card('upcoming', id), subAccountTag: SHOP, keyView: 'ongoing' }),
    slice.updatePaymentStatus({ bookingId: String(id), status: 'paid' }),
  );
  expect(held().fullListLoading.ongoing).toBe(true);
  await settled(500);
  expect(held().fullListLoading.ongoing).toBe(false);
  expect(card('upcoming', id)).toMatchObject({
    payment: { status: 'paid' },
    sub_account_tag: { sub_account_id: SHOP.id },
  });
});

// A success status without the tag in its body counts as a failure too. The 401 opens no dialog.
test.each([
  [{ body: { ok: true } }, "Can't not update the tag"],
  [{ status: 422, body: { message: 'Locked' } }, 'Locked'],
  [{ status: 401 }, undefined],
])('after the reply %j the tag stays, and the dialog says %s', async (given, message) => {
  const { run, held, card, reply, store } = open();
  const id = seededId('tagged');
  await run(byId(id), load('upcoming'));
  const booking = card('upcoming', id);
  const change = { booking, keyView: 'ongoing' } as const;
  const { error } = store.getState().general.app;
  reply({ path: 'sub_account_tag', ...given });
  await run(deleteSubAccount(change));
  // The very same error record: a removal that fails tells the user nothing.
  expect(store.getState().general.app.error).toBe(error);
  // The first reply was used up by the removal.
  reply({ path: 'sub_account_tag', ...given });
  await run(updateSubAccountTag({ ...change, subAccountTag: SHOP }));
  const { visible, message: told } = store.getState().general.app.error;
  expect(visible ? told : undefined).toBe(message);
  expect(card('upcoming', id).sub_account_tag).toEqual(booking.sub_account_tag);
  expect(held().fullListLoading.ongoing).toBe(false);
  // Waits out the quiet time that a 401 starts for the sign-in screen.
  await settled(6000);
});

test('a dropped request for the sign-in screen starts the quiet time anew', async () => {
  const { run, host } = open();
  const asked = () => host.calls.filter(({ operation }) => operation === 'showLoginScreen').length;
  // The quiet time of an earlier test's 401.
  await settled(6000);
  // The requests come at 0, 3000 and 6000 ms. If dropped ones didn't restart the quiet time, the
  // one at 6000 would open the screen a second time.
  for (const pause of [3000, 3000, 6000]) {
    await run(openLoginScreen());
    await settled(pause);
  }
  expect(asked()).toBe(1);
  await run(openLoginScreen());
  await settled(6000);
  expect(asked()).toBe(2);
});

test('filter, tab and tag search keep to their rules', async () => {
  const { run, held } = open();
  const dateRange = { fromTime: 1, toTime: 2 };
  // Clearing takes away the option and its key but leaves the date range.
  await run(byId(1), slice.insertFilter({ dateRange }), slice.clearKeyFilter());
  const { filter } = held();
  await run(slice.setDateRangeFilter(dateRange));
  expect(held().filter).toEqual({ dateRange });
  // The lists reload on a new record, also an equal one.
  expect(held().filter).not.toBe(filter);
  // Tab 7 doesn't exist, so the choice falls back to 0 instead of staying at 2.
  await run(slice.setDefaultTab(2), setDefaultTabMyBooking({ tabSelected: 7 }), getSubAccounts());
  expect(held().defaultTab).toBe(0);
  await run(slice.onSearchTag({ key: ' sHo ' }));
  expect(held().subAccounts.searchList).toMatchObject([SHOP]);
});
