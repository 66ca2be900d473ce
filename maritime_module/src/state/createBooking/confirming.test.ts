import { Axios } from '@common/api/httpClient';
import { fillShipmentContactsAndBank, toShipmentStepThree } from '@sandbox/shipmentForm';
import { openSandbox, settled } from '@sandbox/testing';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import { detailOf } from '@sandbox/world/shipments/records';
import type { Shipment } from '@sandbox/world/shipments/types';
import { MARITIME_API_URL, maritimeHeader } from '../../core/endpoints';
import { confirmBookingApi } from './api';
import { selectExtraService } from './createBookingSlice';
import { confirmBooking } from './operations';
import { selectTargetPrices } from './prices';
import { prepareCommonBookingParams } from './requests/bookingBody';

const atStepThree = async (start: 'door' | 'port') => {
  const { sandbox, store } = openSandbox();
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
  return { sandbox, dispatch: store.dispatch, state, body, id, kept, patch };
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
