/*
 * Runs the opening operation against a sandbox server and checks what reaches the store. Each test
 * calls `open` for its own sandbox, dispatches `load` and then looks at the store or at the log of
 * requests. The cases are a booking that loads, a phone without a network, and a booking that the
 * server does not find.
 */
import { openSandbox } from '@sandbox/testing';
import { aBooking } from '@sandbox/world/bookings';
import { personOf } from '@sandbox/world/people';
import { USER_ROLE } from '@vehicle/core/enums';
import { fetchInitData } from './fetchInitData';

const open = () => {
  const all = openSandbox({ platform: 'ios' });
  const request = (path: string) =>
    all.sandbox.requests.filter((one) => one.path.includes(path)).map((one) => one.path);
  return { ...all, request, setting: () => all.store.getState().setting };
};

describe('the booking to show', () => {
  const load = (bookingId: number, isInbound = false) =>
    fetchInitData({ getBookingDetailParams: { bookingId, loading: true, isInbound } });

  test('is loaded, for a recipient with the right to follow it', async () => {
    const { sandbox, store } = open();
    const own = aBooking({ id: 5 });
    const [pickup, dropOff] = aBooking({ id: 6, customer: personOf('TH') }).locations;
    // The drop-off's recipient gets the phone of booking 5's customer, so booking 6, ordered by
    // somebody else, counts that customer as its recipient.
    const mine = { ...dropOff!, recipient_phone: own.customer_phone };
    const foreign = aBooking({ id: 6, customer: personOf('TH'), locations: [pickup!, mine] });
    sandbox.world.bookings.set(5, own).set(6, foreign);

    expect(await store.dispatch(load(5)).unwrap()).toMatchObject({ object: { id: 5 } });
    expect(store.getState().vehicle.booking.detail).toMatchObject({ id: 5, isInbound: false });
    await store.dispatch(load(6, true));
    expect(store.getState().vehicle.booking.detail).toMatchObject({
      id: 6,
      isInbound: true,
      userRole: USER_ROLE.RECIPIENT,
    });
  });

  test('offers a retry without a network, and asks nobody', async () => {
    const { sandbox, store } = open();
    sandbox.trouble.offline = true;
    // Being offline fulfils the operation with undefined instead of rejecting it, so a caller has
    // to be ready for no reply.
    expect(await store.dispatch(load(5)).unwrap()).toBeUndefined();
    expect(store.getState().vehicle.app).toMatchObject({
      isShowNetworkErrorModal: true,
      networkErrorModalProps: { isVisible: false },
    });
    expect(sandbox.requests).toEqual([]);
  });

  test('tells what went wrong', async () => {
    const { store, setting } = open();
    const missing = store.dispatch(load(404)).unwrap();
    // The error is shown full screen and also thrown on unchanged, so whoever awaits the load
    // still gets its status and message.
    await expect(missing).rejects.toEqual({ status: 404, message: 'Booking not found' });
    expect(setting().fullScreenLayout).toMatchObject({ errorMsg: 'Booking not found' });
  });
});
