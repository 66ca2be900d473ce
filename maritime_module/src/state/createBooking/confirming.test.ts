import { Axios } from '@common/api/httpClient';
import { setUserInfo } from '@common/state/actions';
import { fillShipmentContactsAndBank, toShipmentStepThree } from '@sandbox/shipmentForm';
import { openSandbox, settled } from '@sandbox/testing';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import type { Shipment } from '@sandbox/world/shipments/types';
import { MARITIME_API_URL, maritimeHeader } from '../../core/endpoints';
import { confirmBookingApi } from './api';
import { selectExtraService, setGoodInsuranceSelected, setPayMethod } from './createBookingSlice';
import { confirmBooking, fetchInitialStepThree } from './operations';
import { selectTargetPrices } from './prices';
import { prepareCommonBookingParams } from './requests/bookingBody';

const atStepThree = async (start: 'door' | 'port') => {
  const { sandbox, host, store } = openSandbox();
  await toShipmentStepThree(store.dispatch, start);
  fillShipmentContactsAndBank(store.dispatch);
  const state = () => store.getState().maritime;
  const body = prepareCommonBookingParams(state(), 'update');
  const id = String(body.id);
  const kept = () => detailOf(sandbox.world.shipments.get(id) as Shipment);
  const patch = (action: string, data?: object) =>
    Axios.request({
      method: 'PATCH',
      url: `${MARITIME_API_URL.DRAFT}/${id}/${action}`,
      headers: maritimeHeader,
      data,
    });
  return { sandbox, host, store, dispatch: store.dispatch, state, body, id, kept, patch };
};

test.each([
  ['door', 'Approved'],
  ['port', 'Booked'],
] as const)('from a %s, the service books at the total that was shown', async (start, status) => {
  const { sandbox, dispatch, state, kept } = await atStepThree(start);
  if (start === 'door') dispatch(selectExtraService());
  const { total } = selectTargetPrices(state());
  await dispatch(confirmBooking());
  await settled();
  expect(sandbox.requests.filter((request) => request.status >= 400)).toEqual([]);
  expect(kept()).toMatchObject({ statusValue: status, detail: { totalPrice: total } });
});

test('a confirmation whose answer was lost is not sent again, and the next shipment starts anew', async () => {
  const { sandbox, store, dispatch, state, body } = await atStepThree('port');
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
  const { sandbox, store, dispatch, state, kept } = await atStepThree('port');
  const confirm = async () => {
    const { type } = await dispatch(confirmBooking());
    await settled();
    return type.split('/').at(-1);
  };
  dispatch(setGoodInsuranceSelected(3));
  sandbox.trouble.replies = [{ path: 'insurances', status: 500, times: 1 }];
  expect(await confirm()).toBe('rejected');
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('ERROR');

  dispatch(setPayMethod('CLOSED'));
  expect([await confirm(), state().createBooking.payMethod]).toEqual(['rejected', undefined]);

  dispatch(setPayMethod('NSA'));
  const { total } = selectTargetPrices(state());
  expect(await confirm()).toBe('fulfilled');
  expect(kept()).toMatchObject({ goodsInsurance: { id: 3 }, detail: { totalPrice: total } });
});

test('without a pickup window the customer is told why, and no price is asked', async () => {
  const { sandbox, host, store, dispatch } = await atStepThree('door');
  sandbox.world.sea.switches.windows = 'none';
  await dispatch(fetchInitialStepThree({ isD2d: true }));
  await settled();
  expect(store.getState().setting.fullScreenLayout.errorMsg).toMatch(/port to door/i);
  expect(sandbox.requests.at(-1)?.path).toMatch(/pickup-time$/);
  expect(JSON.stringify(host.callsOf('trackEvent'))).toMatch(/Can't Get Pickup.+Vehicle Type ID/);
});

test.each([
  [24, /price has changed/],
  [-1, /no pickup at this time/],
])('a pickup %i hours from the priced one is refused', async (hours, message) => {
  const { body } = await atStepThree('door');
  const pickupDate = new Date(
    Date.parse(String(body.pickupDate)) + hours * 3_600_000,
  ).toISOString();
  await expect(confirmBookingApi({ ...body, pickupDate })).rejects.toMatchObject({
    message: expect.stringMatching(message),
  });
});

test('a price that was never given, and a paused account, are refused', async () => {
  const { sandbox, body } = await atStepThree('port');
  const cheap = { ...body, detail: { ...body.detail, totalPrice: 1000 } };
  await expect(confirmBookingApi(cheap)).rejects.toMatchObject({ status: 422 });
  sandbox.world.sea.switches.isSuspended = true;
  await expect(confirmBookingApi(body)).rejects.toMatchObject({
    status: 423,
    data: { popupType: 'ar_bp_snb' },
  });
});

test('an edit makes the booking anew without a driver, and waits for one who has accepted', async () => {
  const { sandbox, body, id, kept, patch } = await atStepThree('door');
  await confirmBookingApi(body);
  expect(await patch('cancel-to-edit')).toMatchObject({ data: { statusId: 2 } });
  await confirmBookingApi(body);
  stepShipment(sandbox, id, 'accept');
  expect(await patch('cancel-to-edit')).toMatchObject({ data: { statusId: 3 } });
  expect(await patch('edit', body)).toMatchObject({ data: { statusId: 3 } });

  const pickupDate = new Date(Date.parse(String(body.pickupDate)) + 3_600_000).toISOString();
  expect(await patch('edit', { ...body, pickupDate })).toMatchObject({ data: { statusId: 10 } });
  stepShipment(sandbox, id, 'acceptChanges');
  expect(kept()).toMatchObject({ statusId: 3, pickupDate });
});
