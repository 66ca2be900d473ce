import { Toast } from '@common/ui/Toast';
import { openBooking } from '@sandbox/openBooking';
import { setNotificationEvent } from '@vehicle/core/appSlice';
import { onSubmitNormalPodThunk } from './cpod';
import { submitRating, updatePreferenceListDriver } from './marks';
import { onReceiveFeePushNoti } from './reactions';
import { updateLocations } from './stopCommands';

test('the same mark on a driver takes it off again', async () => {
  const { store, sandbox } = await openBooking('delivered');
  const mark = async () => {
    await store.dispatch(updatePreferenceListDriver('banned')).unwrap();
    return store.getState().vehicle.booking.detail?.reference_type;
  };
  expect(await mark()).toBe('banned');
  expect(sandbox.requests.at(-1)?.body).not.toHaveProperty('_destroy');
  expect(await mark()).toBe('');
  expect(sandbox.requests.at(-1)?.body).toMatchObject({
    _destroy: true,
    customer_drivers_attributes: [{ destroy_all: true }],
  });
});

test('a rating that fails says so, and can be sent again', async () => {
  const { store, sandbox } = await openBooking('delivered');
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  sandbox.trouble.offline = true;
  await store.dispatch(submitRating({ rating: 5 }));
  expect(toast).toHaveBeenCalledWith(expect.stringMatching(/connection/i));
  sandbox.trouble.offline = false;
  await store.dispatch(submitRating({ rating: 5 }));
  expect(store.getState().vehicle.booking.detail).toMatchObject({ rating: 5, is_rated: true });
});

test('a note travels in the query', async () => {
  const { store, sandbox } = await openBooking('accepted');
  await store.dispatch(updateLocations({ note: 'A&B', position: 1 })).unwrap();
  expect(sandbox.requests.at(-1)?.path).toMatch(/\/note\?description=A%26B$/);
});

test('cash and proof of delivery: one note each, amounts as the market writes them', async () => {
  const { store, sandbox } = await openBooking('accepted');
  const done = jest.fn();
  const entries = {
    0: { need_pod: true, notes: 'Stamp', cod_invoice_fees: '5' },
    1: { need_cod: true, need_pod: true, notes: 'Invoice', cod_invoice_fees: '12.500,5' },
  };
  sandbox.trouble.replies.push({ path: 'update_cpod', status: 422, body: {}, times: 1 });
  await store.dispatch(onSubmitNormalPodThunk(entries, done));
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('ERROR');
  expect(done).not.toHaveBeenCalled();

  await store.dispatch(onSubmitNormalPodThunk(entries, done));
  const stops = store.getState().vehicle.booking.detail?.locations?.slice(0, 2);
  expect(stops?.map((stop) => [stop.pod_note, stop.cod_note, stop.cod_invoice_fees])).toEqual([
    ['Stamp', undefined, undefined],
    [undefined, 'Invoice', 12500.5],
  ]);
  expect([done.mock.calls.length, store.getState().setting.fullScreenLayout.viewModalName]).toEqual(
    [1, ''],
  );
});

test('received fees end the review of their own booking only', async () => {
  const { store, id } = await openBooking('toReview');
  const receive = async (object_id: string) => {
    store.dispatch(setNotificationEvent({ event: 'fees_received', object_id }));
    await store.dispatch(onReceiveFeePushNoti);
    return store.getState().vehicle.booking.detail?.hideReimbursement;
  };
  expect([await receive('1'), await receive(String(id))]).toEqual([undefined, true]);
});
