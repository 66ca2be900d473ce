/*
 * Tests the shipment services from outside, by sending requests through the same answer function
 * for every path, and checks the replies against the world's own records. Each test starts with a
 * new sandbox holding the seeded shipments, so no test sees the changes of another. Where a
 * request is not the point, the tests step a shipment directly and read its detail.
 */
import { tokenFor } from '@sandbox/world/people';
import { courseOf, numbersOf } from '@sandbox/world/shipments/facts';
import { type ShipmentStep, stepShipment } from '@sandbox/world/shipments/lifecycle';
import { cardOf, detailOf } from '@sandbox/world/shipments/records';
import { type ShipmentName, seededShipment } from '@sandbox/world/shipments/stories';
import type { Shipment } from '@sandbox/world/shipments/types';
import { answer } from '../backend';
import { createSandbox, type Sandbox } from '../sandbox';

const ADDRESS = 'http://sandbox';
const BOOKING = '/gateway/v1/lcl/booking';
const at = (name: ShipmentName, rest: string) => `${BOOKING}/${seededShipment(name)}/${rest}`;
/**
 * The usual caller, customer 1001, who owns the shipments used here. Tests that need another
 * caller replace the authorization or leave headers out.
 */
const OWN = { authorization: tokenFor(1001), 'x-product-line': 'lcl', 'country-code': 'id' };

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});
/**
 * Gives the live object in the world, not a reply, so it shows what later requests do to it. Call
 * it inside a test, after the sandbox has been made.
 */
const seed = (name: ShipmentName) => sandbox.world.shipments.get(seededShipment(name)) as Shipment;

/**
 * Takes the method and path as one line, such as "GET /path". The address is stripped first, so a
 * full URL out of an earlier reply can be called as it is. Without a body, JSON.stringify gives
 * undefined and the request carries none, which GET requires.
 */
const call = async (line: string, body?: unknown, headers: Record<string, string> = OWN) => {
  const [method, path = ''] = line.replace(ADDRESS, '').split(' ');
  const request = new Request(ADDRESS + path, { method, body: JSON.stringify(body), headers });
  const reply = await answer(sandbox, request, ADDRESS);
  // Not every reply is JSON: the version is plain text, so the content type decides how the body
  // is read.
  const isJson = reply.headers.get('content-type')?.includes('json');
  return { status: reply.status, body: await (isJson ? reply.json() : reply.text()) };
};

// The columns are the expected status, the request, its body and its headers. Leaving the headers
// out means the usual caller; an empty object means no headers at all, which is why that row
// expects 422 for a public list.
test.each<[number, string, unknown?, Record<string, string>?]>([
  [401, `GET ${at('atSea', 'version')}`, undefined, { 'x-product-line': 'lcl' }],
  [403, `GET ${at('atSea', 'version')}`, undefined, { ...OWN, authorization: tokenFor(1002) }],
  [422, 'GET /gateway/v1/setting/commodities', undefined, {}],
  [404, `PATCH ${BOOKING}/confirmation`, { id: 'unknown' }],
  [409, `PATCH ${BOOKING}/confirmation`, { id: seededShipment('assigned') }],
  [409, `PATCH ${at('atSea', 'cancel')}`, {}],
  [409, `PATCH ${at('locating', 'going-to-pickup')}`],
  [422, `PATCH ${at('portBooked', 'cancel-to-edit')}`],
  [422, `PATCH ${at('assigned', 'payment-method')}`, { paymentMethod: '{"method":"Invoice"}' }],
  [422, `PATCH ${at('assigned', 'location/notes')}`, { pickupAddress: { id: 1 } }],
  [200, `PATCH ${at('assigned', 'cancel')}`, { cancelReasonId: 5 }],
  [200, `PATCH ${at('assigned', 'going-to-pickup')}`],
  [200, 'GET /gateway/v1/setting/depo/408'],
  [200, 'GET /gateway/v1/setting/cancel-reasons?category=D2D&subCategory=AF'],
  [200, 'GET /gateway/v1/setting/foot-note/service-type/P2D'],
  [200, 'GET /gateway/v1/setting/route/origin/IDPRI/destination/IDMAK'],
  [200, 'GET /core/api/v3/service_areas/3'],
])('%i: %s', async (...[status, line, body, headers]) => {
  expect((await call(line, body, headers)).status).toBe(status);
});

test('a shipment is found by its number alone, and its files can be fetched', async () => {
  // The version comes first because it is a part of the path of the record.
  const { body: version } = await call(`GET ${BOOKING}//version`);
  const { bookingNumber } = numbersOf(seed('delivered'));
  const { data } = (await call(`GET /gateway/${version}/lcl/booking/number/${bookingNumber}`)).body;
  const keys = [
    data.ftlRelation.driver.imgObjectKey,
    data.items[0].itemAttachmentFiles[1].streamId,
  ];
  // Joining with the parameter's name repeats it: keys a and b give streamId=a&streamId=b.
  const { body } = await call(`GET /gateway/v1/download/url?&streamId=${keys.join('&streamId=')}`);
  expect(body).toHaveLength(2);
  for (const { value } of body) expect((await call(`GET ${value}`)).status).toBe(200);
});

/**
 * The steps in the order a shipment takes them. One that starts at a port skips the truck, and the
 * old timeline has no strip step between berth and the drive inland.
 */
const TRUCK = ['accept', 'setOut', 'arriveAtPickup', 'pickUp'];
const DEPOT = ['arriveAtDepot', 'unload', 'acceptGoods', 'depart', 'berth'];
const END = ['driveInland', 'deliver'];

// Each pair is the header status and the stage under way after one step, so 12 steps give 12 pairs
// in the first row. "5:" means that no stage is under way at that moment.
test.each<[ShipmentName, string[], string]>([
  [
    'locating',
    [...TRUCK, ...DEPOT, 'strip', ...END],
    '1:1 2:1 3:3 4:3 5:4 5: 6:5 7:6 8:7 13:10 9:8 10:',
  ],
  ['oldTimeline', [...TRUCK, ...DEPOT, ...END], '1:1 2:2 3:3 4:4 5:4 5:5 6:5 7:6 8:7 9:8 10:'],
  ['portBooked', [...DEPOT, 'strip', ...END], '5:4 5: 6:5 7:6 8:7 13:10 9:8 10:'],
])('%s passes every header status and stage, and tells of each', (name, steps, expected) => {
  const shipment = seed(name);
  const told = jest.fn();
  // Listening starts before the first step, so that no event is missed.
  sandbox.database.listen(`staging/lcl_bookings/customers/1001/${shipment.id}/events`, told);
  // The steps change the same shipment one after another, so map must run them in this order, and
  // a step out of turn would spoil all that follow.
  const seen = steps.map((step) => {
    const { headerStatusId, stages } = detailOf(
      stepShipment(sandbox, shipment.id, step as ShipmentStep),
    );
    const underWay = stages.filter(({ status }) => status === 1).map(({ stageId }) => stageId);
    // An array in a template is joined with commas, so two stages under way at once would show as
    // "5:4,5" and fail the comparison.
    return `${headerStatusId}:${underWay}`;
  });
  expect(seen.join(' ')).toBe(expected);
  expect(told).toHaveBeenCalledTimes(courseOf(shipment).length);
  expect(cardOf(shipment)).toMatchObject({ status_id: 10, is_paid: false, is_pay_now: true });
});

test('a disputed claim lowers the bill, which is then paid into an account', async () => {
  const shipment = seed('reimbursement');
  const leg = `/core/api/v3/bookings/${numbersOf(shipment).ftlId}`;
  const before = detailOf(shipment).detail.totalPrice;
  const presign = (amount: number) =>
    call(
      'POST /gateway/v1/payment-gateway/virtual-account/id/presign',
      { streamId: shipment.id, transactionId: 't1', content: { amount, bankCode: 'SMD' } },
      { ...OWN, 'x-owner-id': '1001' },
    );
  // Nothing can be paid until the reimbursements are settled. The refusal comes before the
  // transfer is stored, so t1 is still unused afterwards.
  expect((await presign(before)).status).toBe(409);

  const { location_reimbursements: stops } = (await call(`GET ${leg}/reimbursement_info`)).body;
  // The first claim of the two stops is disputed and the others are confirmed.
  const reimbursements_attributes = [...stops[0].custom, ...stops[1].custom].map(
    ({ id }, index) => ({
      id,
      is_confirmed: index > 0,
    }),
  );
  await call(`PUT ${leg}/reimbursements/confirm`, { reimbursements_attributes });
  // The bill has gone down by now, so the old total is no longer the amount due. This refusal
  // leaves t1 free as well.
  expect((await presign(before)).status).toBe(422);

  // The disputed claim was 10,000, so presigning succeeds at exactly that much less.
  const { host, headers, requestBody } = (await presign(before - 10_000)).body;
  // The usual headers add an authorization to the signature, which the gateway refuses. The next
  // call sends the signed headers alone.
  expect((await call(`POST ${host}`, requestBody, { ...headers, ...OWN })).status).toBe(400);
  const [{ payment_number }] = (await call(`POST ${host}`, requestBody, headers)).body.data;
  await call(`POST ${at('reimbursement', 'create-va')}`, {
    transactionId: 't1',
    virtualAccountNumber: payment_number,
  });
  expect(detailOf(shipment).detail.currentVirtualAccountNumber).toBe(payment_number);

  const paymentMethod = JSON.stringify({
    method: 'Virtual Account',
    bankInfo: { bankCode: 'KTL' },
  });
  // The account was opened at another bank, so changing the bank must leave the booking without a
  // current account.
  await call(`PATCH ${at('reimbursement', 'payment-method')}`, { paymentMethod });
  expect(detailOf(shipment).detail.isExistedVirtualAccount).toBe(false);
});

test('a driver is banned, and the ban is undone', async () => {
  const driver_id = seed('assigned').truck.driver?.id;
  // Sends the same ban, with or without the mark that removes it, and then asks for the status
  // that results.
  const statusAfter = async (more?: object) => {
    await call('PUT /core/api/v3/preference_drivers', {
      customer_drivers_attributes: [{ driver_id, item_type: 'banned', ...more }],
    });
    return (await call(`GET /core/lcl_api/v1/drivers/${driver_id}/preference_status`)).body.status;
  };
  // Array elements are evaluated from left to right, each await finishing before the next begins,
  // so the ban is in place before it is undone.
  expect([await statusAfter(), await statusAfter({ _destroy: true })]).toEqual(['banned', 'none']);
});
