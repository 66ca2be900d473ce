/*
 * Sends confirmations and edits through the app's own client to a fresh sandbox, and checks which
 * are refused and which status ids come back. Each test starts from a form filled in up to step
 * three, whose body the back end would accept, and then changes one thing in it or in the world.
 */
import { Axios } from '@common/api/httpClient';
import { MARITIME_API_URL, maritimeHeader } from '@maritime/core/endpoints';
import { confirmBookingApi } from '@maritime/state/createBooking/api';
import { atStepThree } from '../../shipmentForm';
import { openSandbox } from '../../testing';
import { stepShipment } from '../../world/shipments/lifecycle';

const patch = (id: string, action: string, data?: object) =>
  Axios.request({
    method: 'PATCH',
    url: `${MARITIME_API_URL.DRAFT}/${id}/${action}`,
    headers: maritimeHeader,
    data,
  });

test.each([
  [24, /price has changed/],
  [-1, /no pickup at this time/],
])('a pickup %i hours from the priced one is refused', async (hours, message) => {
  // A day's move changes the price, while an hour earlier keeps it, so that request gets as far as
  // the check of the pickup windows.
  const { body } = await atStepThree(openSandbox(), 'door');
  const pickupDate = new Date(
    Date.parse(String(body.pickupDate)) + hours * 3_600_000,
  ).toISOString();
  await expect(confirmBookingApi({ ...body, pickupDate })).rejects.toMatchObject({
    message: expect.stringMatching(message),
  });
});

test('a price that was never given, and a paused account, are refused', async () => {
  const { sandbox, body } = await atStepThree(openSandbox(), 'port');
  const cheap = { ...body, detail: { ...body.detail, totalPrice: 1000 } };
  await expect(confirmBookingApi(cheap)).rejects.toMatchObject({ status: 422 });
  // Switched on only now, because the pause is checked before the order is read: any earlier, the
  // cheap order would have met 423 as well.
  sandbox.world.sea.switches.isSuspended = true;
  await expect(confirmBookingApi(body)).rejects.toMatchObject({
    status: 423,
    data: { popupType: 'ar_bp_snb' },
  });
});

test('an edit makes the booking anew without a driver, and waits for one who has accepted', async () => {
  const { sandbox, body, id, kept } = await atStepThree(openSandbox(), 'door');
  await confirmBookingApi(body);
  expect(await patch(id, 'cancel-to-edit')).toMatchObject({ data: { statusId: 2 } });
  await confirmBookingApi(body);
  stepShipment(sandbox, id, 'accept');
  expect(await patch(id, 'cancel-to-edit')).toMatchObject({ data: { statusId: 3 } });
  expect(await patch(id, 'edit', body)).toMatchObject({ data: { statusId: 3 } });

  // The unchanged body above left the driver's job alone and kept status 3. An hour's move makes a
  // new job, which waits with status 10 and reaches the booking only once the driver accepts.
  const pickupDate = new Date(Date.parse(String(body.pickupDate)) + 3_600_000).toISOString();
  expect(await patch(id, 'edit', { ...body, pickupDate })).toMatchObject({
    data: { statusId: 10 },
  });
  stepShipment(sandbox, id, 'acceptChanges');
  expect(kept()).toMatchObject({ statusId: 3, pickupDate });
});
