import { logoutAction } from '@common/state/actions';
import { setPayMethod } from '@maritime/state/createBooking/createBookingSlice';
import { getBankList } from '@maritime/state/serverConfig/operations';
import { openShipment } from '@sandbox/openShipment';
import { settled } from '@sandbox/testing';
import { seededShipment } from '@sandbox/world/shipments/stories';
import { clearData, setBookingId, setBookingNumber } from '../bookingDetailSlice';
import { PAYMENT_STATUS } from '../rules/progress';
import { selectPaymentStatus, selectPriceBreakdown } from '../selectors';
import type { LocationReimbursements } from '../types';
import * as op from '.';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

describe('loading', () => {
  test('finds a shipment by its id or by its number, and asks nothing without either', async () => {
    const { booking, run, sandbox, overlay, id } = await openShipment('assigned');
    expect(booking()).toMatchObject({ id, paymentMethod: { method: 'Virtual Account' } });
    const number = booking().providerRelation?.bookingNumber ?? '';

    await run(clearData());
    sandbox.requests.length = 0;
    expect((await run(op.getBookingDetail())).payload).toBe('Empty id');
    expect([sandbox.requests, overlay().viewModalName]).toEqual([[], '']);

    await run(setBookingNumber(number));
    await run(op.getBookingDetail());
    expect(booking().id).toBe(id);
    expect(sandbox.requests[0]?.path).toMatch(/booking\/\/version$/);
  });

  test.each([
    [{ path: '/version', status: 500, body: { message: 'Down' } }, 'Down'],
    [{ path: '/version', status: 200, body: {} }, expect.stringContaining('try again')],
    [{ path: '/detail', status: 200, body: {} }, expect.stringContaining('try again')],
    [
      { path: '/detail', status: 200, body: { data: { id: 1 } } },
      expect.stringContaining('try again'),
    ],
  ])('%j is told, and keeps the last detail', async (reply, errorMsg) => {
    const { booking, run, give, overlay } = await openShipment('assigned');
    const before = booking();
    give(reply);
    expect((await run(op.getBookingDetail())).payload).toEqual(errorMsg);
    expect(overlay()).toMatchObject({ viewModalName: 'ERROR', errorMsg });
    expect(booking()).toBe(before);
  });

  test('an overtaken load gives its waiter the newer answer, and tells no failure', async () => {
    const { run, give, overlay, id } = await openShipment('assigned');
    give({ path: '/detail', status: 500, delay: 100, times: 1 });
    const first = await run(op.getBookingDetail());
    await run(op.getBookingDetail(), 100);
    expect(first.payload).toMatchObject({ id });
    expect(overlay().viewModalName).toBe('');
  });

  test('a detail that was read before a change does not take it back', async () => {
    const { booking, run, give } = await openShipment('assigned');
    give({ path: '/detail', answerDelay: 100, times: 1 });
    await run(op.getBookingDetail());
    await run(op.updateLocationNote({ addressType: 'Pickup', note: 'Blue gate' }), 100);
    expect(booking().pickupAddress?.note).toBe('Blue gate');
  });

  test('a shipment that has been left tells no failure', async () => {
    const { run, give, open, overlay, id } = await openShipment('assigned');
    give({ path: `${id}/detail`, status: 500, delay: 100 });
    await run(op.getBookingDetail());
    await open('atSea');
    await settled(100);
    expect(overlay().viewModalName).toBe('');
  });
});

test('late answers count for their own shipment, and never land on another', async () => {
  const { run, give, open, state, booking, id, store } = await openShipment('assigned');
  give({ path: id, answerDelay: 100 });
  await run(op.updateLocationNote({ addressType: 'Pickup', note: 'Blue gate' }));
  await run(op.saveBooking({ bookingId: id, isSaved: true }));
  await run(op.updatePaymentMethod('{"method":"Invoice"}'));
  await run(op.cancelBooking());
  await run(op.getBookingDetail());
  await open('fleetAssigned');
  await run(setPayMethod('typed since'));
  const before = state();
  await settled(500);
  expect(state()).toEqual(before);
  expect(booking().id).toBe(seededShipment('fleetAssigned'));

  give();
  await open('assigned');
  expect(booking()).toMatchObject({
    statusValue: 'Canceled',
    bookingMarkedAsFavorite: true,
    pickupAddress: { note: 'Blue gate' },
  });

  await open('atSea');
  give({ path: '/detail', answerDelay: 100 });
  await run(op.getBookingDetail());
  store.dispatch(logoutAction());
  await settled(100);
  expect([booking().id, state().driver.id]).toEqual(['', undefined]);
});

test('a shipment that is opened again is not given what another was asked for meanwhile', async () => {
  const { run, give, state, id } = await openShipment('assigned');
  give({ path: '/detail', answerDelay: 100 });
  await run(op.getBookingDetail());
  for (const opened of [seededShipment('fleetAssigned'), id]) {
    await run(clearData());
    await run(setBookingId(opened));
    if (opened !== id) await run(op.getBookingDetail());
  }
  await settled(100);
  expect(state().bookingDetail.id).toBe(id);
});

test('notes saved at once stay, also where one between them is refused', async () => {
  const { run, give, booking, open } = await openShipment('assigned');
  const notes = () => [booking().pickupAddress?.note, booking().destinationAddresses?.[0]?.note];
  give({ path: '/notes', delay: 100, times: 1 });
  await run(op.updateLocationNote({ addressType: 'Pickup', note: 'Blue gate' }));
  give({ path: '/notes', status: 500, times: 1 });
  await run(op.updateLocationNote({ addressType: 'Pickup', note: 'Red gate' }));
  await run(op.updateLocationNote({ addressType: 'Destination', note: 'Ring twice' }), 100);
  expect(notes()).toEqual(['Blue gate', 'Ring twice']);
  await open('assigned');
  expect(notes()).toEqual(['Blue gate', 'Ring twice']);
});

test.each(['fleetAssigned', 'assigned'] as const)(
  'a refused note takes no other with it once the shipment has been left for %s',
  async (opened) => {
    const { run, give, booking, open } = await openShipment('assigned');
    give(
      { path: '/notes', delay: 100, times: 1 },
      { path: '/notes', status: 500, times: 1 },
      { path: '/detail', delay: 500, times: 1 },
    );
    await run(op.updateLocationNote({ addressType: 'Pickup', note: 'Blue gate' }));
    await run(op.updateLocationNote({ addressType: 'Pickup', note: 'Red gate' }));
    await run(op.updateLocationNote({ addressType: 'Destination', note: 'Ring twice' }));
    await open(opened);
    await settled(500);
    await open('assigned');
    expect(booking()).toMatchObject({
      pickupAddress: { note: 'Blue gate' },
      destinationAddresses: [{ note: 'Ring twice' }],
    });
  },
);

test('cancelling empties the form; a refusal is told, and does not', async () => {
  const { run, sent, state, give, overlay } = await openShipment('assigned');
  await run(setPayMethod('Invoice'));
  // Also one that nobody has answered for.
  give({ path: '/cancel', status: 504, times: 1 });
  await run(op.cancelBooking(), 5000);
  expect(overlay().errorMsg).toBe('Failed to cancel booking');
  expect(state().createBooking.payMethod).toBe('Invoice');

  await run(op.cancelBooking());
  expect(sent('/cancel').map(({ status, body }) => [status, body])).toEqual([
    [504, {}],
    [200, {}],
  ]);
  expect(state().createBooking.payMethod).toBeUndefined();
});

const withdraw = (id: string) => op.cancelToEdit(id);
const cancel = () => op.cancelBooking();

test.each([
  ['locating', 'cancel-to-edit', 'lost', undefined, withdraw, 2],
  ['locating', 'cancel-to-edit', 'its repeat’s', 409, withdraw, 2],
  ['assigned', 'cancel', 'lost', undefined, cancel, 8],
  ['assigned', 'cancel', 'its repeat’s', 409, cancel, 8],
] as const)(
  '%s: an answer to %s that is %s is made good',
  async (name, path, _, status, change, statusId) => {
    const { run, give, sent, overlay, booking, open, id } = await openShipment(name);
    give({ path: `/${path}`, isLost: true, status, times: 1 });
    expect((await run(change(id), 1000)).type).toMatch(/fulfilled$/);
    expect([sent(`/${path}`).length, overlay().viewModalName]).toEqual([1, '']);
    await open(name);
    expect(booking().statusId).toBe(statusId);
  },
);

test('the bank is changed, and the truck sent on its way', async () => {
  const { run, booking, open, id, store } = await openShipment('assigned');
  await run(getBankList());
  const { banks } = store.getState().maritime.serverConfig;
  const bankInfo = banks.find(
    ({ bankCode }) => bankCode !== booking().paymentMethod?.bankInfo?.bankCode,
  );
  await run(op.updatePaymentMethod(JSON.stringify({ method: 'Virtual Account', bankInfo })));
  expect(booking().paymentMethod?.bankInfo).toEqual(bankInfo);
  await run(op.changeStageToGoingToPickup(id));
  await open('assigned');
  expect(booking()).toMatchObject({ headerStatusId: 2, paymentMethod: { bankInfo } });
});

test.each([true, false])('a disputed claim is not paid (dispatching: %p)', async (isOn) => {
  const { run, store, sandbox, booking, state, overlay, sent, open } =
    await openShipment('reimbursement');
  const setting = { enable_booking_dispatching_service: isOn };
  Object.assign(sandbox.world.settings, setting);
  store.dispatch({ type: 'app/setServerConfig', payload: setting });
  expect(selectPaymentStatus(state())).toBe(PAYMENT_STATUS.NOT_YET);

  const stops = (await run(op.fetchReimbursement())).payload as LocationReimbursements[];
  const [disputed, ...others] = stops.flatMap(({ custom }) => custom ?? []);
  const review = {
    data: [{ ...disputed, isChecked: true }, ...others],
    locationIds: stops.flatMap(({ id }) => id ?? []),
  };
  const confirming = run(op.confirmReimbursement(review));
  expect(overlay().viewModalName).toBe('LOADING');
  await confirming;
  expect(sent(isOn ? 'confirm_reimbursements' : 'reimbursements/confirm')).toHaveLength(1);
  expect([overlay().viewModalName, booking().ftlRelation?.isWaitingForUpdateReimburse]).toEqual([
    '',
    true,
  ]);

  await open('reimbursement');
  expect(selectPaymentStatus(state())).toBe(PAYMENT_STATUS.ONGOING);
  expect(others).not.toEqual([]);
  expect(selectPriceBreakdown(state()).reimbursements.map(({ id }) => id)).toEqual(
    others.map(({ id }) => id),
  );

  await run(op.confirmReimbursement(review));
  expect(overlay()).toMatchObject({
    viewModalName: 'ERROR',
    errorMsg: 'There is nothing to confirm',
  });
});

test('pictures and documents get their addresses, in one request each and once', async () => {
  const { run, booking, sent } = await openShipment('delivered');
  for (const _ of [1, 2]) {
    await run(op.parseDriverUploadImage());
    await run(op.parseElectronicPODImage());
  }
  expect(sent('download/url')).toHaveLength(2);
  const photo = booking().ftlRelation?.locations?.[1]?.proofPhotos?.[1];
  expect(photo?.imageUrl).toMatch(/^http.*document/);
  expect(booking().providerRelation?.electronicPodDocuments?.[0]?.uri).toMatch(/^http/);
});

test('the depot tells its instructions and then its breaks, unless it has no instructions', async () => {
  const { run, booking, give, sent } = await openShipment('portBooked');
  const load = () => run(op.getDepotInstruction(booking().pickupAddress?.depot?.cyId ?? ''));
  give({
    path: '/depo/',
    body: { data: { xPathInstructions: [], breakTimeTextCode: 'x' } },
    times: 1,
  });
  expect((await load()).payload).toBe('Failed to load depot instructions');
  expect(sent('dynamic-texts')).toEqual([]);
  await load();
  expect(booking().pickupAddress?.depot?.instructionDownloadUrl).toMatch(/^http/);
  expect(booking().breakTime?.[0]?.textLocale?.text).toBeTruthy();

  await run(op.getBookingDetail());
  expect(booking().breakTime).toBeTruthy();
});

test('the distance adds the three legs; the sea route is asked once, unless that fails', async () => {
  const { run, booking, give, sent, open } = await openShipment('assigned');
  const distance = async () => (await run(op.estimatePortsDistance())).payload;
  give(
    { path: '/route/origin', status: 500, times: 1 },
    { path: '/route/origin', body: { data: { distance: '700.2' } } },
    { path: '/routes', body: { route: { distance: 5 } } },
  );
  expect(await distance()).toBe('');
  expect(await distance()).toBe(Math.ceil(705.2 + Number(booking().detail?.distance)));
  await open('portBooked');
  expect(await distance()).toBe(706);
  await open('portAtSea');
  expect(await distance()).toBe(Number(booking().providerRelation?.totalnmile) + 5);
  expect(sent('/route/origin')).toHaveLength(2);
});
