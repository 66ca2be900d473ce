/*
 * Exercises the wait for a fresh payment against a sandboxed realtime database, and the presigned
 * request to the bank on its own. `start` builds the world for payment 'p' of customer 1 and
 * records in `steps` what the wait called; the tests write statuses, then compare the steps and,
 * in places, the requests and the listeners left.
 */
import { Axios } from '@common/api/httpClient';
import { env } from '@common/env';
import { listen } from '@common/realtime/listen';
import { joinRealtime } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import { endFreshPayment, listenPaymentFirebase } from './listenPaymentFirebase';
import { postPresigned } from './presigned';
import { paymentSlot } from './slots';

// The wait lives in the module, so one left open would keep its timer and the borrowed slot into
// the next test.
afterEach(endFreshPayment);

test.each([
  [`${env.ROOT_API}/bank`, ['x-signature']],
  ['https://bank.example/open', ['x-signature']],
  ['http://bank.example/open', undefined],
  [`${env.ROOT_API}.bank.example/open`, undefined],
  [null, undefined],
])('a request presigned for %s goes out with %j', async (host, names) => {
  openSandbox();
  // A default header of the app, which must be absent from the names sent because only the
  // request's own headers may go out.
  Axios.setHeader({ 'App-Version': '1' });
  let sent: string[] | undefined;
  Axios.setAdapter(async (config) => {
    sent = ['authorization', 'app-version', 'x-signature'].filter((one) => config.headers.has(one));
    return { data: {}, status: 200, statusText: '', headers: {}, config };
  });
  await postPresigned({ host, headers: { 'x-signature': 's' }, requestBody: {} }).catch(() => {});
  // Undefined means that the adapter was never reached: a refused host throws before the request
  // is made.
  expect(sent).toEqual(names);
});

const start = ({ isVirtualAccount = true, bank = 200 } = {}) => {
  const world = openSandbox();
  const { database, trouble, requests } = world.sandbox;
  const listening = joinRealtime(world);
  const steps: string[] = [];
  trouble.replies.push({ path: '/bank', status: bank, body: {} });
  const presigned = { host: `${env.ROOT_API}/bank`, requestBody: { amount: 1 } };
  const begin = (load = async () => void steps.push('load')) =>
    listenPaymentFirebase(
      'p',
      1,
      load,
      (screen) => steps.push(screen),
      isVirtualAccount,
      () => steps.push('failure'),
    );
  const tell = async (status: string) => {
    const node = `${env.FIREBASE_DATABASE_ROOT}/customers/1/events/payments/p`;
    database.set(node, { status, presigned });
    await settled();
  };
  return { begin, tell, steps, listening, requests };
};

// In the first row both `created` and `presigned` ask for the post, but the same request is sent
// once. In the second the bank's refusal opens the detail screen without waiting for the account.
test.each([
  [{}, ['created', 'presigned', 'virtual_account_created'], 1, ['load', 'PaymentDetailScreen']],
  [{ bank: 500 }, ['presigned'], 1, ['load', 'PaymentDetailScreen']],
  [{ isVirtualAccount: false }, ['initiated', 'presigned'], 0, ['load', 'Payment2c2pScreen']],
  [{}, ['failed'], 0, ['failure']],
])('a fresh payment %j that goes through %j', async (options, statuses, posts, outcome) => {
  const { begin, tell, steps, listening, requests } = start(options);
  begin();
  for (const status of statuses) await tell(status);
  expect([steps, requests.length, listening()]).toEqual([outcome, posts, []]);
});

test('a fresh payment comes before the open booking’s, which is followed again afterwards', async () => {
  const { begin, tell, steps, listening } = start({ isVirtualAccount: false });
  const letGo = paymentSlot.want(['open'], () => listen(['open'], () => {}));
  begin();
  expect(listening()).toEqual(['customers/1/events/payments/p']);
  await tell('presigned');
  expect([steps, listening()]).toEqual([['load', 'Payment2c2pScreen'], ['open']]);
  // The slot is shared by the module, so the wish must be taken back.
  letGo?.();
});

test('a booking that failed to load leads to its detail, and does not block the next payment', async () => {
  const { begin, tell, steps } = start();
  begin(() => Promise.reject(new Error('offline')));
  await tell('virtual_account_created');
  // The node still holds the last status, so the second wait hears it on attaching and needs no
  // new write.
  begin();
  await settled();
  expect(steps).toEqual(['failure', 'load', 'PaymentDetailScreen']);
});
