import { setUserInfo } from '@common/state/actions';
import { atStepThree } from '@sandbox/shipmentForm';
import { openSandbox, settled } from '@sandbox/testing';
import { confirmBookingApi } from './api';
import { selectExtraService, setGoodInsuranceSelected, setPayMethod } from './createBookingSlice';
import { confirmBooking, fetchInitialStepThree } from './operations';
import { selectTargetPrices } from './prices';

test.each([
  ['door', 'Approved'],
  ['port', 'Booked'],
] as const)('from a %s, the service books at the total that was shown', async (start, status) => {
  const { sandbox, dispatch, state, kept } = await atStepThree(openSandbox(), start);
  if (start === 'door') dispatch(selectExtraService());
  const { total } = selectTargetPrices(state());
  await dispatch(confirmBooking());
  await settled();
  expect(sandbox.requests.filter((request) => request.status >= 400)).toEqual([]);
  expect(kept()).toMatchObject({ statusValue: status, detail: { totalPrice: total } });
});

test('a confirmation whose answer was lost is not sent again, and the next shipment starts anew', async () => {
  const { sandbox, store, dispatch, state, body } = await atStepThree(openSandbox(), 'port');
  const confirm = async () => (await dispatch(confirmBooking())).type.split('/').at(-1);
  sandbox.trouble.replies = [{ path: 'confirmation', status: 502, times: 1 }];
  expect([await confirm(), state().createBooking.isBooked]).toEqual(['rejected', undefined]);
  // The host may report the customer at any time.
  dispatch(setUserInfo(store.getState().user));

  await confirmBookingApi(body);
  const sent = () => sandbox.requests.filter(({ path }) => path.endsWith('/confirmation')).length;
  const before = sent();
  expect([await confirm(), state().createBooking.isBooked]).toEqual(['fulfilled', true]);
  expect(sent()).toBe(before);
});

test('an insurance or a bank whose fee is not in the total is never sent', async () => {
  const { sandbox, store, dispatch, state, kept } = await atStepThree(openSandbox(), 'port');
  const confirm = async () => {
    const { type } = await dispatch(confirmBooking());
    await settled();
    return type.split('/').at(-1);
  };
  dispatch(setGoodInsuranceSelected(undefined));
  sandbox.trouble.replies = [{ path: 'insurances', status: 500, times: 1 }];
  expect(await confirm()).toBe('rejected');
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('ERROR');

  dispatch(setPayMethod('CLOSED'));
  expect([await confirm(), state().createBooking.payMethod]).toEqual(['rejected', undefined]);

  dispatch(setPayMethod('NSA'));
  const { total } = selectTargetPrices(state());
  expect(await confirm()).toBe('fulfilled');
  expect(kept()).toMatchObject({ goodsInsurance: { id: 1 }, detail: { totalPrice: total } });
});

test('who pays for a transfer is known before it is booked', async () => {
  const world = openSandbox();
  world.sandbox.trouble.replies = [{ path: 'setting/settings', status: 500, times: 1 }];
  const { dispatch, state, kept } = await atStepThree(world, 'port');
  expect((await dispatch(confirmBooking())).type).toMatch(/rejected$/);
  await settled();
  const { total, onlinePaymentService } = selectTargetPrices(state());
  expect(onlinePaymentService).toBeGreaterThan(0);
  await dispatch(confirmBooking());
  expect(kept().detail.totalPrice).toBe(total);
});

test('without a pickup window the customer is told why, and no price is asked', async () => {
  const { sandbox, host, store, dispatch } = await atStepThree(openSandbox(), 'door');
  sandbox.world.sea.switches.windows = 'none';
  await dispatch(fetchInitialStepThree({ isD2d: true }));
  await settled();
  expect(store.getState().setting.fullScreenLayout.errorMsg).toMatch(/port to door/i);
  expect(sandbox.requests.at(-1)?.path).toMatch(/pickup-time$/);
  expect(JSON.stringify(host.callsOf('trackEvent'))).toMatch(/Can't Get Pickup.+Vehicle Type ID/);
});
