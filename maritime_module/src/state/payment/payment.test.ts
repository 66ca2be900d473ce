/*
 * Runs the payment thunks against the sandbox and checks the requests sent, the payment state and
 * the booking's flag. The cases go from a full payment with a later charge, through the ways an
 * opening can fail, to answers that arrive after the booking or the bank has changed. Delays run
 * on fake timers, so a test decides when a late answer lands.
 */
import { Axios } from '@common/api/httpClient';
import { logoutAction } from '@common/state/actions';
import { openShipment } from '@sandbox/openShipment';
import { settled } from '@sandbox/testing';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import { getBookingDetail, updatePaymentMethod } from '../bookingDetail/operations';
import { getBankList } from '../serverConfig/operations';
import { generateVirtualAccountId, getPaymentInstruction } from './operations';
import { selectPaymentInfo } from './selectors';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const start = async () => {
  const world = await openShipment('awaitingPayment');
  const onFailure = jest.fn();
  const generate = (isPartialPaid?: boolean) =>
    world.run(generateVirtualAccountId({ onFailure, isPartialPaid }));
  return { ...world, onFailure, generate, payment: () => world.state().payment };
};
/**
 * The state with no trace of a request: toEqual also fails on a leftover request id or account.
 */
const EMPTY = { paymentInstruction: [], requesting: false };

test('a shipment is paid into one account, and a later charge into another', async () => {
  const { generate, give, run, sent, payment, booking, sandbox, id, onFailure, state } =
    await start();
  const { detail, providerRelation } = booking();
  give({ path: '/presign', delay: 100, times: 1 });
  await generate();
  // The first opening still waits for its delayed presign, so this one joins it. The single
  // presign request below proves that.
  await generate();
  expect(payment().requesting).toBe(true);
  await settled(100);

  expect(sent('/presign')).toHaveLength(1);
  // The id is the start of a version 4 UUID, 8 + 1 + 4 + 1 + 2 = 16 characters, which is why its
  // third group is cut after two. The name must arrive percent-encoded, its space as %20.
  expect(sent('/presign')[0]?.body).toMatchObject({
    transactionId: expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]$/),
    content: { customerName: expect.stringMatching(/^\w+%20\w+/) },
  });
  expect(payment()).toMatchObject({
    requesting: false,
    confirmationContent: {
      paymentAmount: detail?.totalPrice,
      paymentInfo: `Payment-${providerRelation?.bookingNumber}`,
    },
  });
  expect(booking().detail?.isExistedVirtualAccount).toBe(true);

  const number = payment().confirmationContent?.virtualAccountNumber ?? '';
  await run(getPaymentInstruction(number));
  expect(payment().paymentInstruction.join()).toContain(number);

  // The first charge is paid already.
  for (const name of ['addCharge', 'pay', 'addCharge'] as const) stepShipment(sandbox, id, name);
  // Reloads the booking first, because the thunk takes the confirmed charges and the remaining
  // price from the state.
  await run(getBookingDetail());
  await generate(true);
  // Skips the first charge: being paid, it must not be registered with the second account.
  const [, charge] = booking().detail?.additionalServices ?? [];
  expect(sent('/create-va')[1]).toMatchObject({
    status: 200,
    body: {
      additionalServiceIds: [charge?.id],
      paymentInfo: `Add-${providerRelation?.bookingNumber}`,
    },
  });
  expect(onFailure).not.toHaveBeenCalled();

  // The same account may ask for another sum by now.
  Object.assign(sandbox.world.shipments.get(id)?.account ?? {}, { amount: 7000 });
  // The loaded amount no longer equals the opened account's, so the slice drops its own copy and
  // the selector falls back to the booking's 7000.
  await run(getBookingDetail());
  expect(selectPaymentInfo(state()).amount).toBe('Rp 7.000');
  await run(logoutAction());
  expect(payment()).toEqual(EMPTY);
});

test('the gateway gets none of our headers', async () => {
  const { generate, sent } = await start();
  // Sets a header on the shared client, so that the check below would notice if forwarding passed
  // it on.
  Axios.setHeader({ 'Accept-Language': 'id' });
  await generate();
  const names = Object.keys(sent('/pay/shipments')[0]?.headers ?? {});
  expect(names).toContain('x-signature');
  expect(names.join()).not.toMatch(/authorization|language|product/);
});

const told = (message: string) => [expect.objectContaining({ message })];

// Each row holds a gateway mode, a scripted reply and the exact arguments expected by onFailure.
// Only the html row expects a second argument, as only the rejection page is given a kind.
test.each([
  ['html', undefined, [expect.stringContaining('<html'), 'HTML_RESPONSE_REJECTION']],
  ['empty', undefined, told('Failed to create va')],
  ['down', undefined, [expect.objectContaining({ status: 503 })]],
  [undefined, { path: '/create-va', status: 500 }, told('Failed to create va')],
  [
    undefined,
    { path: '/presign', body: { host: 'http://bank.example/pay' } },
    told('Invalid payment gateway'),
  ],
  [
    undefined,
    { path: '/pay/shipments', body: { data: [{ payment_number: '8', payment_amount: '98.000' }] } },
    [expect.objectContaining({ message: expect.stringContaining('try again') })],
  ],
] as const)('no account comes of %s %j', async (gateway, reply, failure) => {
  const { generate, give, sandbox, onFailure, payment, booking, run } = await start();
  if (gateway) sandbox.world.sea.switches.gateway = gateway;
  if (reply) give(reply);
  expect((await generate()).type).toMatch(/rejected$/);
  expect(onFailure.mock.calls).toEqual([failure]);
  expect([payment(), booking().detail?.isExistedVirtualAccount]).toMatchObject([EMPTY, false]);
  // A reload shows that the service holds no account either, not just that the local flag stayed
  // down.
  await run(getBookingDetail());
  expect(booking().detail?.isExistedVirtualAccount).toBe(false);
});

// Undefined lets the gateway answer normally, 500 makes it fail; both answers arrive when another
// shipment is open.
test.each([undefined, 500])('a late answer (%p) stays with its own shipment', async (status) => {
  const { generate, give, open, run, payment, booking } = await start();
  // Both the opening and the steps are held back, since each has its own guard in the slice.
  give({ path: '/pay/shipments', status, delay: 100 }, { path: '/instructions', delay: 100 });
  await generate();
  await run(getPaymentInstruction('8808'));
  await open('portUnpaid');
  await settled(100);
  expect([payment(), booking().detail?.isExistedVirtualAccount]).toEqual([EMPTY, false]);
  await open('awaitingPayment');
  // After a success the account was registered although its shipment had been left, so the
  // reopened booking has it. After the 500 there was nothing to register.
  expect(booking().detail?.isExistedVirtualAccount).toBe(!status);
});

test.each([{ answerDelay: 100 }, { delay: 100 }])(
  "another bank never shows the old one's account, even one on its way: %j",
  async (lateness) => {
    const { generate, give, run, payment, booking, state } = await start();
    await run(getBankList());
    const changeBank = async () => {
      const held = booking().paymentMethod?.bankInfo?.bankCode;
      // Takes a bank other than the present one, so that the change is a real one.
      const bankInfo = state().serverConfig.banks.find(({ bankCode }) => bankCode !== held);
      await run(updatePaymentMethod(JSON.stringify({ method: 'Virtual Account', bankInfo })));
      await run(getBookingDetail());
      return bankInfo?.bankCode;
    };
    await generate();
    await changeBank();
    // The first half: an account that is already open goes away with its bank.
    expect(payment()).toEqual(EMPTY);

    give({ path: '/create-va', ...lateness, times: 1 });
    await generate();
    const bankCode = await changeBank();
    // The old bank's opening is still being registered here. This request waits behind it, finds
    // another bank code and opens its own account.
    await generate();
    await settled(100);
    expect(payment().confirmationContent?.bankCode).toBe(bankCode);
  },
);
