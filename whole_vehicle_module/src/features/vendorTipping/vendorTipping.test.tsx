/*
 * Runs the life of a tip against the sandbox: adding, presigning, opening the account at the bank,
 * payment and expiry, and the cases where an answer fails, comes late or is lost. open renders a
 * booking story and loads the payment terms; its tip helper takes the steps of the popup one by
 * one, while other tests dispatch submitTip or addTip alone and leave the rest to the flow or the
 * listener. Counting the POST requests shows whether something was given or presigned twice.
 */
import { Axios } from '@common/api/httpClient';
import { openBooking, renderTracking } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import type { StoryName } from '@sandbox/world/booking/stories';
import { step } from '@sandbox/world/lifecycle';
import { act } from '@testing-library/react-native';
import { fetchVendorTippingSetting } from '@vehicle/booking/state/loads';
import { getPaymentTippingSetting } from '@vehicle/booking/state/paymentLoads';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { openPayment } from '@vehicle/features/payment/openPayment';
import { clearVendorTipping, updateTouchAddTip } from './actions';
import { submitTip } from './addTipFlow';
import { showVendorTippingPopup } from './openTipSheet';
import { addTip, presignPayment, verifyTippingAsyncThunk } from './operations';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const open = async (name: StoryName) => {
  const world = await renderTracking(openSandbox(), name, { stack: 'WebViewScreen' });
  const { dispatch, getState } = world.store;
  const tipping = () => getState().vehicle.vendorTipping;
  const amount = tipping().vendor_tipping_setting?.predefined_amounts?.at(-1) ?? 0;
  const run = async (work: () => unknown) => {
    await act(async () => void work());
    await settled();
  };
  await run(() => dispatch(getPaymentTippingSetting()));
  return {
    ...world,
    tipping,
    amount,
    run,
    /** As the popup does it. */
    tip: () =>
      run(async () => {
        await dispatch(verifyTippingAsyncThunk()).unwrap();
        await dispatch(addTip({ amount })).unwrap();
        // The flag has to be set before the presign, because the listener presigns an initiated
        // tip itself as long as the flag is false.
        dispatch(updateTouchAddTip(true));
        await dispatch(presignPayment);
      }),
    posts: () => world.sandbox.requests.filter(({ method }) => method === 'POST'),
  };
};

test('a tip by transfer is presigned once, posted to the bank once, and never reported', async () => {
  const { tip, tipping, posts, run, sandbox, id, amount, store, host, listening } =
    await open('paidByTransfer');
  await tip();
  expect(tipping().tipping_payment?.status).toBe('virtual_account_created');
  await run(() => step(sandbox, id, 'pay'));

  // Verified, added, presigned, opened.
  expect(posts().map(({ status }) => status < 300)).toEqual([true, true, true, true]);
  expect(store.getState().vehicle.booking.detail?.vendor_tipping_amount).toBe(amount);
  expect(JSON.stringify(host.tracked())).toContain('firebase_payment_tipping');
  // The listener takes presigned out of an event before tracking the rest, so no request body may
  // show up among the tracked events.
  expect(JSON.stringify(host.tracked())).not.toContain('requestBody');
  expect(listening().join()).not.toContain('payments');
});

test('a tip that nobody has presigned is presigned by its listener', async () => {
  const { run, store, amount, tipping, posts } = await open('paidByCard');
  // addTip alone leaves touchAddTip false, so the listener, on seeing initiated, dispatches
  // presignPayment. That makes the second POST.
  await run(() => store.dispatch(addTip({ amount })));
  const terms = store.getState().vehicle.booking.paymentSetting?.tippingSettings;
  const fee = {
    payment_service_setting_min_fee: terms?.minChargeValueForPercentType,
    minimum_amount: terms?.minimumAmountValue,
  };
  expect(posts()).toMatchObject([
    {
      body: {
        payment_attributes: { payment_type: 'virtual_account', virtual_account_attributes: fee },
      },
    },
    { path: expect.stringContaining('/card/id/presign') },
  ]);
  expect(tipping().tipping_payment).toMatchObject({
    status: 'presigned',
    host: expect.any(String),
  });
});

test.each([
  ['/presign', 'initiated'],
  ['/pay/accounts', 'presigned'],
])('a tip for which %s has failed gets its account when it is to be paid', async (path, status) => {
  const { tip, tipping, run, store, sandbox } = await open('paidByTransfer');
  // The failure happens once, so the tip stops at initiated or presigned; opening the payment
  // picks it up from there.
  sandbox.trouble.replies.push({ path, status: 502, times: 1 });
  await tip();
  expect(tipping().tipping_payment).toMatchObject({ status });
  await run(() => store.dispatch(openPayment('tip')));
  expect(tipping().tipping_payment?.code).toMatch(/\d/);
});

test('a tip is followed up to its expiry, also when a reload has failed', async () => {
  const { run, store, sandbox, id, tipping } = await open('awaitingTip');
  // The failed reload empties the offer, but the slice carries tipping_payment over, so the id
  // stays the same and its listener stays attached.
  sandbox.trouble.replies.push({ path: 'customer_vendor_tipping', status: 404, times: 1 });
  await run(() => store.dispatch(fetchVendorTippingSetting({})));
  expect(tipping()).toMatchObject({
    vendor_tipping_setting: null,
    tipping_payment: { status: 'virtual_account_created' },
  });
  await run(() => step(sandbox, id, 'expire'));
  // The expiry notice is shown by a timer 300 ms after the failed status arrives.
  await settled(300);
  expect(store.getState().vehicle.app.layerFullScreen.name).toBe(
    LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED,
  );
});

test('a refusal is kept for the popup, unless its booking has been left', async () => {
  const { store, sandbox } = await openBooking('searching');
  const body = { message: 'Too little' };
  sandbox.trouble.replies.push({ path: 'vendor_tippings', status: 406, body });
  const message = () => store.getState().vehicle.vendorTipping.minimumErrorMessage;
  store.dispatch(addTip({ amount: 1 }));
  await settled();
  expect(message()).toBe('Too little');
  store.dispatch(addTip({ amount: 1 }));
  // Clearing drops requestIds along with the message, so the answer to the second addTip is no
  // longer recognised as the booking's own and is ignored.
  store.dispatch(clearVendorTipping());
  await settled();
  expect(message()).toBeNull();
});

test('a tip whose news overtakes its answer is presigned once', async () => {
  const { run, store, sandbox, amount, tipping, posts } = await open('paidByTransfer');
  // The answer takes 3000 ms, and the reload after 1000 ms brings the payment first. When the
  // answer comes with the same id, the slice leaves the stored payment alone, so a status reached
  // meanwhile is not set back.
  sandbox.trouble.replies.push({ path: 'vendor_tippings', answerDelay: 3000 });
  await run(() => store.dispatch(submitTip(amount)));
  await settled(1000);
  await run(() => store.dispatch(fetchVendorTippingSetting({})));
  await settled(3000);
  expect(posts().filter(({ path }) => path.endsWith('presign'))).toHaveLength(1);
  expect(tipping().tipping_payment?.status).toBe('virtual_account_created');
});

test('a tip whose answer can’t be read has been added all the same, and is paid', async () => {
  const { run, store, amount, tipping, posts } = await open('paidByTransfer');
  // The real method is taken before the spy replaces it; calling Axios.request inside the mock
  // would call the mock again without end.
  const { request } = Axios;
  const odd = jest.spyOn(Axios, 'request').mockImplementation(async (options) => {
    const answer = await request.call(Axios, options);
    // The tip has been added by now; only its answer is given a shape in which payment is a list.
    return options.data && 'vendor_tipping_id' in options.data ? { payment: [answer] } : answer;
  });
  await run(() => store.dispatch(submitTip(amount)));
  await settled(1000);
  odd.mockRestore();
  expect(posts().filter(({ path }) => path.includes('vendor_tippings'))).toHaveLength(1);
  expect(tipping().tipping_payment?.status).toBe('virtual_account_created');
});

/**
 * The tip is added, but the app does not hear the answer, and this happens once.
 */
const LOST = { path: '/vendor_tippings', isLost: true, times: 1 };

test.each([
  ['searching', 'is found, and not given again', [LOST], ''],
  ['paidByTransfer', 'is found, and paid', [LOST], ''],
  // The phone has sent it once more by itself, and heard only what came of that.
  ['paidByTransfer', 'is found behind a refusal', [{ ...LOST, status: 422 }], ''],
  [
    'searching',
    'may be there: that is said, and the sheet closed',
    [LOST, { path: 'customer_vendor_tipping', status: 502 }],
    'ERROR',
  ],
] as const)('a tip whose answer was lost (%s) %s', async (name, _, replies, view) => {
  const { run, store, sandbox, amount, tipping, posts } = await open(name);
  const { dispatch, getState } = store;
  // Copies, so that whatever the sandbox does to a reply cannot reach LOST, which the rows share.
  sandbox.trouble.replies = replies.map((reply) => ({ ...reply }));
  await run(() => dispatch(showVendorTippingPopup()));
  await run(() => dispatch(submitTip(amount)));
  await settled(10_000);
  expect(posts().filter(({ path }) => path.includes('vendor_tippings'))).toHaveLength(1);
  expect(getState().vehicle.app.layerFullScreen.name).toBe('');
  expect(getState().setting.fullScreenLayout.viewModalName).toBe(view);
  // A tip paid online is checked by its status and any other by the count. In the ERROR case the
  // count is left out, since the reload that would bring it fails with 502.
  const isPaidOnline = name === 'paidByTransfer';
  if (isPaidOnline) expect(tipping().tipping_payment?.status).toBe('virtual_account_created');
  else if (!view) expect(tipping().tipping_times).toBe(1);
});

test('a tip that never arrived is not taken for the one before it, which has been paid since', async () => {
  const { tip, run, id, sandbox, store, amount, posts } = await open('paidByTransfer');
  await tip();
  // This holds back the setting that is reloaded after the payment, so the next tip starts while
  // the app still has the old one.
  sandbox.trouble.replies = [{ path: 'customer_vendor_tipping', answerDelay: 60_000 }];
  await run(() => step(sandbox, id, 'pay'));
  sandbox.trouble.replies = [{ path: '/vendor_tippings', status: 504, times: 1 }];
  const added = store.dispatch(addTip({ amount }));
  await settled(5000);
  expect((await added).type).toMatch(/rejected$/);
  // Four from the first tip, as in the transfer test above, and one for the tip that got 504.
  expect(posts()).toHaveLength(5);
});

test('a tip that turns out to have been added is told before another one is given', async () => {
  const { run, store, sandbox, amount, tipping, posts } = await open('searching');
  const give = async () => {
    await run(() => store.dispatch(submitTip(amount)));
    await settled(10_000);
    return store.getState().setting.fullScreenLayout.errorMsg;
  };
  sandbox.trouble.replies = [{ ...LOST }, { path: 'customer_vendor_tipping', status: 502 }];
  expect(await give()).toMatch("couldn't hear");
  sandbox.trouble.replies = [];
  await run(() => store.dispatch(fetchVendorTippingSetting({})));
  // The second try finds the tip of the first and sends nothing, so both counts stay at 1; only
  // the third sends a new one and brings them to 2.
  expect(await give()).toMatch('has been done after all');
  expect([posts().length, tipping().tipping_times]).toEqual([1, 1]);
  await give();
  expect([posts().length, tipping().tipping_times]).toEqual([2, 2]);
});
