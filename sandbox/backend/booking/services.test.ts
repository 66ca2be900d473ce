/*
 * Checks what can be done with a single booking, through whole HTTP requests: reading, cancelling,
 * rating, tipping, paying, and settling claims. The stories supply bookings in known states, and
 * `call` sends a line such as `GET /path` as customer 1001 unless other headers are given. One
 * table covers single requests by their status; the longer tests follow a course of requests where
 * the order matters, often trying the refused ones first to show that they change nothing. Results
 * are read from the replies, from the world and from the database of events.
 */
import { fileOf } from '@sandbox/world/booking/facts';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import type { Booking, Payment, StopClaims } from '@sandbox/world/booking/types';
import { step } from '@sandbox/world/lifecycle';
import { tokenFor } from '@sandbox/world/people';
import { answer } from '../backend';
import { HELPDESK_CREDENTIAL } from '../helpdesk';
import { createSandbox, type Sandbox } from '../sandbox';

/**
 * Given to the backend as its outside address, so the links in its replies start with it.
 */
const ADDRESS = 'http://sandbox/w/own';
const CORE = '/core/api/v3';
const at = (name: StoryName, rest = '') => `${CORE}/bookings/${seededId(name)}${rest}`;
const section = (name: StoryName, type: string) =>
  `${CORE}/customers/bookings/${seededId(name)}?section_type=${type}`;

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});
/**
 * Gives the booking held in the world itself, so a test can see there what a request has changed.
 */
const seed = (name: StoryName) => sandbox.world.bookings.get(seededId(name)) as Booking;

const call = async (line: string, body?: unknown, headers: object = {}) => {
  // Cutting the outside address away lets a `host` from a reply be called just like a plain path.
  const [method, path = ''] = line.replace(ADDRESS, '').split(' ');
  const request = new Request(`http://sandbox${path}`, {
    method,
    body: typeof body === 'string' ? body : JSON.stringify(body),
    headers: { authorization: tokenFor(1001), 'content-type': 'application/json', ...headers },
  });
  const reply = await answer(sandbox, request, ADDRESS);
  const text = await reply.text();
  // A reply that starts with `<` is a page and stays text; the rest must be JSON, or the parsing
  // fails the test.
  return { status: reply.status, body: text.startsWith('<') ? text : JSON.parse(text) };
};

const tip = (amount: number, more?: object) => ({ amount, vendor_tipping_id: 11, ...more });
/**
 * Added to a tip, this asks for a payment of its own by virtual account.
 */
const ONLINE = {
  payment_attributes: {
    payment_type: 'virtual_account',
    virtual_account_attributes: { bank_code: 'SMD' },
  },
};
const cancelOf = (name: StoryName) => ({ booking_id: seededId(name), save_booking: true });
/**
 * Ends at the open parameter, so each row adds its time. A `+` stands for a space there, and `%2B`
 * for the plus of the time zone.
 */
const BUFFER = `${CORE}/traffic_buffers?country_code=ID&pickup_time=`;

// Several rows come in pairs that differ in one thing, such as the booking's state, the stop or
// the amount, and so mark where a rule begins. Each row has its own sandbox, so a retry or rating
// that succeeds does not disturb the rows after it.
test.each<[number, string, unknown?]>([
  [404, `GET ${CORE}/bookings/undefined`],
  [403, `GET ${CORE}/bookings/900001`],
  [403, `GET ${CORE}/bookings/900001/get_follow_token`],
  [403, `GET ${at('shared')}`],
  [403, `GET ${at('inProgress', '?follow_token=follow-800030-1001')}`],
  [403, `GET ${section('shared', 'depart_info')}`],
  [200, `GET ${section('shared', 'customer_live_tracking')}`],
  [422, `GET ${section('searching', 'nothing')}`],
  [403, `POST ${at('shared', '/cancel')}`, cancelOf('shared')],
  [422, `POST ${at('inProgress', '/cancel')}`, cancelOf('inProgress')],
  [422, `PUT ${at('searching', '/cancel')}`, { cancelation_reason_ids: [21] }],
  [422, `PUT ${at('delivered', '/cancel_to_edit')}`],
  [200, `PUT ${at('timedOut', '/cancel_to_edit')}`],
  [422, `POST ${at('accepted', '/retry')}`],
  [200, `POST ${at('declined', '/retry')}`],
  [200, `POST ${at('helpFailed', '/cs_finding_driver')}`],
  [422, `PUT ${at('inProgress')}`, { rating: 5 }],
  [422, `PUT ${at('delivered')}`, { rating: 4, rating_reason_ids: ['8'] }],
  [200, `PUT ${at('delivered')}`, { rating: 3, rating_reason_ids: ['8', '10'], review: '' }],
  [409, `PUT ${at('fullDayDelivered')}`, { rating: 5 }],
  [422, `PUT ${CORE}/locations/80001301/note?description=Late`],
  [200, `PUT ${CORE}/locations/80001302/note?description=`],
  [403, `PUT ${at('delivered', '/update_cpod')}`, {}],
  [
    422,
    `PUT ${at('tagged', '/sub_account_tag')}`,
    { sub_account_tag_attributes: { sub_account_id: 50101 } },
  ],
  [403, 'GET /gateway/v1/catalog/customers/me/sub_accounts?company_id=501'],
  [422, `POST ${at('searching', '/vendor_tippings')}`, tip(9_000_000)],
  [422, `POST ${at('accepted', '/vendor_tippings')}`, tip(10_000)],
  [200, `POST ${at('searching', '/vendor_tippings')}`, tip(10_000)],
  [422, `POST ${at('paidByTransfer', '/vendor_tippings')}`, tip(10_000)],
  [406, `POST ${at('paidByTransfer', '/vendor_tippings')}`, tip(100, ONLINE)],
  [409, `POST ${at('awaitingTip', '/vendor_tippings')}`, tip(10_000, ONLINE)],
  [422, `GET ${BUFFER}2026-12-360+08:00:00+%2B07:00`],
  [200, `GET ${BUFFER}2026-12-26+08:00:00+%2B07:00`],
  [422, 'GET /places/api/v1/routes/direction?origin_lat=-6.2&origin_lng=106.8'],
  [
    422,
    'POST /tally/api/v1/bookings/800001/calculate?author_type=customer&duration=NaN&distance=0',
  ],
])('%i for %s', async (status, line, body = undefined) => {
  expect((await call(line, body)).status).toBe(status);
});

test('a recipient reads with her token what she asks for, and is told her stop', async () => {
  // The token can be fetched without having one, while the table above shows the record of this
  // same booking refused with 403 when no token is sent.
  const { follow_token } = (await call(`GET ${at('shared', '/get_follow_token')}`)).body;
  const read = async (query: string) =>
    (await call(`GET ${at('shared')}?follow_token=${follow_token}&${query}`)).body.object;
  const record = await read('include[]=locations');
  expect(record).toMatchObject({ recipient_dropoffs: [2], locations: { length: 4 } });
  // The driver is a related field, sent only to those who include it, and this request included
  // the locations alone.
  expect(record.driver).toBeUndefined();
  // `toEqual` allows no further fields, so this also shows that the id is left out.
  expect(await read('only[]=status')).toEqual({ status: 'delivery_in_progress' });
});

// The switch decides which of two services handles cancellations. `root` is the one that should
// answer and `other` the one that should refuse.
test.each([
  [true, '/gateway/v1/booking-entry', CORE],
  [false, CORE, '/gateway/v1/booking-entry'],
])(
  'a late cancellation with dispatching %s: once, with fee and reason',
  async (isOn, root, other) => {
    sandbox.world.settings.enable_booking_dispatching_service = isOn;
    const { id } = seed('lateToCancel');
    const cancel = (where: string) =>
      call(`POST ${where}/bookings/${id}/cancel`, cancelOf('lateToCancel'));
    expect(
      (await call(`GET ${root}/bookings/${id}/check_cancelable`)).body.penalty_fee,
    ).toBeGreaterThan(0);
    // The refusal with 410 must leave the booking open, or the proper request on the next line
    // would fail.
    expect((await cancel(other)).status).toBe(410);
    const { customer_pay_cancel_fee, cancel_log_id: log } = (await cancel(root)).body;
    expect(customer_pay_cancel_fee).toBe(true);
    // The booking is canceled by now, so asking again is refused and no second fee arises.
    expect((await cancel(root)).status).toBe(422);

    const status = 'customer_paid';
    // The gateway takes the id of the log in the body, the core service in its path.
    const fine = isOn
      ? await call(`PUT /gateway/v1/bookings/${id}/cancel_logs/fine_payment`, {
          status,
          bookingCancelLogID: log,
        })
      : await call(`PUT ${CORE}/booking_cancel_logs/${log}/fine_payment`, { status, id: log });
    expect(fine.status).toBe(200);
    // The reasons are sent after the cancellation, by PUT on the path that took the POST.
    await call(`PUT ${root}/bookings/${id}/cancel`, { cancelation_reason_ids: [31] });
    expect(fileOf(sandbox, { id }).cancelLog).toMatchObject({ isPaid: true, reasonIds: [31] });
  },
);

/**
 * Must name the booking's own customer, as the gateway compares the three values with the booking.
 */
const OWNER = { 'x-owner': 'customer', 'x-owner-id': '1001', 'x-use-case': 'bookings' };
/**
 * One body serves both ways to pay: the bank's code is checked for accounts and the remark for
 * cards. `content` replaces single fields, so a test can spoil just one. The `id` in the path is
 * the country for a card and a fixed part of the address for an account.
 */
const presign = (way: string, payment: Payment, content?: object, headers: object = OWNER) => {
  const { id, booking_id, amount, bank_code } = payment;
  const body = {
    action: 'payment',
    streamId: booking_id,
    transactionId: id,
    content: { amount, bankCode: bank_code, remark: 'Payment', ...content },
  };
  return call(`POST /gateway/v2/payment-gateway/${way}/id/presign`, body, headers);
};
const tipOnline = async (name: StoryName): Promise<Payment> =>
  (await call(`POST ${at(name, '/vendor_tippings')}`, tip(20_000, ONLINE))).body.payment;
/**
 * Reads what the customer is told of the payment, which is kept apart from the payment in the
 * world.
 */
const eventOf = ({ id }: Payment) =>
  sandbox.database.get(`staging/customers/1001/events/payments/${id}`);

test('a virtual account is presigned once, and opened once by the request as it was signed', async () => {
  const payment = await tipOnline('paidByTransfer');
  // Three requests are refused first: for a wrong amount, for missing owner headers, and for the
  // wrong way to pay. The payment must come through them unchanged, since the proper request after
  // them still succeeds.
  expect((await presign('virtual-account', payment, { amount: 1 })).status).toBe(422);
  expect((await presign('virtual-account', payment, {}, {})).status).toBe(400);
  expect((await presign('card', payment)).status).toBe(422);
  const presigned = (await presign('virtual-account', payment)).body;
  expect(eventOf(payment)).toMatchObject({ status: 'presigned', presigned });
  expect((await presign('virtual-account', payment)).status).toBe(409);

  const { host, requestBody } = presigned;
  // An empty value is needed here because `call` would otherwise add the customer's token, which
  // the bank refuses.
  const unsigned = { authorization: '' };
  const headers = { ...presigned.headers, ...unsigned };
  expect(host.startsWith(ADDRESS)).toBe(true);
  // With the token still sent the answer is 400; without it, but also without the signed headers,
  // it is 403. Only the signed headers with no token open the account.
  expect((await call(`POST ${host}`, requestBody)).status).toBe(400);
  expect((await call(`POST ${host}`, requestBody, unsigned)).status).toBe(403);
  const { account_number } = (await call(`POST ${host}`, requestBody, headers)).body;
  // Exactly the same request again: the signature fits, but the account has been opened.
  expect((await call(`POST ${host}`, requestBody, headers)).status).toBe(409);
  expect(eventOf(payment)).toMatchObject({ status: 'virtual_account_created' });
  const query = `virtualAccountNumber=${account_number}&bankCode=${payment.bank_code}`;
  const groups = await call(
    `GET /gateway/v3/payment-gateway/virtual-account/id/instructions?${query}`,
  );
  expect(groups.body[0].items[0].content).toContain(account_number);

  // An opened account is not yet a paid one, so the tip is absent from the booking until the
  // payment step.
  expect(seed('paidByTransfer').vendor_tipping_amount).toBeUndefined();
  step(sandbox, payment.booking_id, 'pay');
  expect(seed('paidByTransfer').vendor_tipping_amount).toBe(20_000);
});

test.each([
  ['pay', 'decline', 'paid'],
  ['decline', 'pay', 'failed'],
])('on the card page, %s is final', async (first, second, status) => {
  const payment = await tipOnline('paidByCard');
  const { host } = (await presign('card', payment)).body;
  expect(host.startsWith(ADDRESS)).toBe(true);
  expect((await call(`GET ${host}`)).body).toContain('Pay by card');
  // The second outcome is sent to a payment that is already settled, so the status must still be
  // that of the first.
  for (const outcome of [first, second]) await call(`POST ${host}`, `outcome=${outcome}`);
  expect(eventOf(payment)).toMatchObject({ status });
});

const claimsIn = async (name: StoryName): Promise<StopClaims[]> =>
  (await call(`GET ${at(name, '/reimbursement_info')}`)).body.location_reimbursements;

test('a disputed toll leaves the total, once', async () => {
  const stops = await claimsIn('toReview');
  // Worked out before confirming, because the total changes then. Tolls are disputed at all stops
  // but a single one is deducted here, so the story must hold no other toll with a fee. Were that
  // one missing too, the result would be NaN and the comparison would fail.
  const expected = seed('toReview').total_fees - Number(stops.at(-1)?.tolls[0]?.fees);
  // Tolls, parking and waiting take one mark for a whole stop, while custom claims are listed with
  // their ids.
  const locationsAttributes = stops.map(({ id, custom }) => ({
    id,
    tollsConfirmed: false,
    parkingConfirmed: true,
    waitingTimeConfirmed: true,
    reimbursementsAttributes: custom.map((claim) => ({ id: claim.id, isConfirmed: true })),
  }));
  const confirm = () =>
    call(`PUT /gateway/v1/bookings/${seededId('toReview')}/confirm_reimbursements`, {
      locationsAttributes,
    });
  // The second call waits for the first, and finds nothing left to confirm.
  expect([(await confirm()).status, (await confirm()).status]).toEqual([200, 409]);
  expect(seed('toReview')).toMatchObject({ total_fees: expected, need_confirmation: false });
});

test('a full day is confirmed only with the id of every claim', async () => {
  // Sends back the marks that the server gave, from all four kinds of claims, since a full day has
  // no marks for a whole stop.
  const marks = (await claimsIn('fullDayToReview'))
    .flatMap((stop) => [...stop.tolls, ...stop.parking, ...stop.waiting_time, ...stop.custom])
    .map(({ id, is_confirmed }) => ({ id, is_confirmed }));
  const confirm = (reimbursements_attributes: object[]) =>
    call(`PUT ${at('fullDayToReview', '/reimbursements/confirm')}`, {
      id: seededId('fullDayToReview'),
      reimbursements_attributes,
    });
  // The number of entries is right, but the first claim's id is gone, so the count alone must not
  // be enough. The complete list then succeeds, which shows that the refusal closed nothing.
  expect((await confirm([...marks.slice(1), { is_confirmed: true }])).status).toBe(422);
  expect((await confirm(marks)).status).toBe(200);
});

test('cash on delivery is a number, at a stop that is still to come', async () => {
  const booking = seed('inProgress');
  // All stops are sent as they are but the one at `position`, which asks for cash.
  const ask = (position: number, cod_invoice_fees: unknown) =>
    call(`PUT ${at('inProgress', '/update_cpod')}`, {
      locations_attributes: booking.locations.map((stop, index) =>
        index === position ? { ...stop, need_cod: true, cod_invoice_fees } : stop,
      ),
    });
  // `'1.500'` is refused with 422 because it is text, though it looks like an amount; the first
  // stop is refused with 403 because it is no longer to come.
  expect([(await ask(1, '1.500')).status, (await ask(0, 1500)).status]).toEqual([422, 403]);
  await ask(1, 1500);
  // `booking` was fetched before the requests, so the change must be made on that same object.
  // 1500 is shown the Indonesian way, with a point for thousands.
  expect(booking.locations[1]).toMatchObject({ need_cod: true, format_fee_by_country: 'Rp 1.500' });
});

test('the helpdesk takes its own credential, and no customer’s token', async () => {
  const ticket = {
    subject: 'Hi',
    description: '<div>Hi</div>',
    email: 'a@b.id',
    priority: 1,
    source: 7,
    status: 2,
  };
  const send = (headers?: object) => call('POST /helpdesk/api/v2/tickets', ticket, headers);
  // With no headers given, `call` sends the customer's token, and the helpdesk does not accept it.
  expect((await send()).status).toBe(401);
  expect((await send({ authorization: HELPDESK_CREDENTIAL })).status).toBe(201);
  // One ticket and not two: the refused request left nothing behind.
  expect(sandbox.world.tickets).toHaveLength(1);
});
