/*
 * Runs the tag operations against a sandbox server and checks the store, the requests sent and the
 * server's own booking. The cases cover answers arriving out of order, a guest without an account,
 * and a success status whose body confirms nothing.
 */
import { openSandbox, settled } from '@sandbox/testing';
import { employeeOf } from '@sandbox/world/people';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { deleteSubAccount, getSubAccounts, updateSubAccountTag } from './operations';
import { setSortTag, sorts } from './subAccountSlice';

test('a company’s tags stand in the order that was asked for last', async () => {
  const customer = employeeOf('ID');
  const { sandbox, store } = openSandbox({ customer, companyId: customer.companies[0]!.id });
  // The first request is held up by 100 ms, so its answer comes after that of the second. The late
  // answer must not replace the newer order, in which 'Branch 10' stands first.
  sandbox.trouble.replies = [{ path: 'sort_by=position', delay: 100 }];
  store.dispatch(getSubAccounts());
  store.dispatch(setSortTag(sorts[1]));
  store.dispatch(getSubAccounts());
  await settled();
  const { ids, list } = store.getState().vehicle.subAccounts;
  expect(list?.[ids[0]!]?.name).toBe('Branch 10');
});

test('a guest has none, and asks nobody', async () => {
  const { sandbox, store } = openSandbox({ customer: null });
  await store.dispatch(getSubAccounts());
  expect([store.getState().vehicle.subAccounts.list, sandbox.requests]).toEqual([{}, []]);
});

test('a tag is set and removed only when the answer’s body says so', async () => {
  const { sandbox, store } = openSandbox();
  const { dispatch, getState } = store;
  // Picks a booking of the customer's own, without a company, directly from the sandbox, so the
  // server's side can be checked later through the same object.
  const own = [...sandbox.world.bookings.values()].find(
    ({ customer_id, company_id }) => customer_id === getState().user.id && !company_id,
  );
  await dispatch(getBookingDetail({ bookingId: own!.id }));
  const [tag] = await dispatch(getSubAccounts()).unwrap();
  // The id goes in as a string, yet the payload has to carry the id and name of the listed tag.
  expect(await dispatch(updateSubAccountTag(String(tag!.id)))).toMatchObject({
    payload: { sub_account_id: tag!.id, sub_account_name: tag!.name },
    meta: { bookingId: own!.id },
  });

  // Two answers with status 200 and an empty body are queued, one for the update and one for the
  // removal. Both must be rejected, and the server's tag is still there afterwards.
  sandbox.trouble.replies = [{ path: '/sub_account_tag', status: 200, body: {}, times: 2 }];
  await expect(dispatch(updateSubAccountTag(tag!.id)).unwrap()).rejects.toEqual({
    message: "Can't not update the tag",
  });
  await expect(dispatch(deleteSubAccount()).unwrap()).rejects.toBeDefined();
  expect(own!.sub_account_tag).toBeTruthy();
  // The queued answers are used up, so this removal reaches the sandbox and clears the tag both
  // there and in the store.
  await dispatch(deleteSubAccount()).unwrap();
  expect(own!.sub_account_tag).toBeNull();
  expect(getState().vehicle.booking.detail?.sub_account_tag).toBeNull();
});
