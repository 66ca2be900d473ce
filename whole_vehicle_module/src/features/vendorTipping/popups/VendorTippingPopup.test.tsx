/*
 * Drives the tip popup through a sandboxed booking, from typing an amount to the payment screen,
 * and compares what the customer sees with what is sent. Each test calls open first, which renders
 * a story, shows the popup and returns probes that read the store, the request log and the tracked
 * events when called. Time is faked, so delays and loading views are stepped through in
 * milliseconds. Failing replies and switched terms are set after open, so that the popup itself
 * opens normally.
 */
import { openInnerScreen } from '@common/navigation/navigation';
import { fullViewScreenAction } from '@common/state/actions';
import { renderTracking } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { fetchVendorTippingSetting } from '@vehicle/booking/state/loads';
import { showVendorTippingPopup } from '../openTipSheet';

// queueMicrotask stays real, so work queued with it runs without the fake clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

/**
 * Taking the pauses one by one lets a timer that is set during one of them run in the next.
 */
const pass = async (...pauses: number[]) => {
  for (const pause of pauses) await settled(pause);
};

const open = async (name: StoryName) => {
  const world = await renderTracking(openSandbox(), name, { stack: 'WebViewScreen' });
  const { store, sandbox, host } = world;
  // The promise of a thunk is not awaited, so a test can look at the screen while the work is
  // still under way.
  const run = async (action: unknown) => {
    await act(async () => void store.dispatch(action as never));
    await settled();
  };
  await run(showVendorTippingPopup());
  await settled(400);
  return {
    ...world,
    run,
    tips: () => sandbox.requests.filter(({ path }) => path.includes('vendor_tippings')),
    fullScreen: () => store.getState().setting.fullScreenLayout.viewModalName,
    closes: () => host.tracked().filter(({ eventName }) => eventName === 'Add Tip Popup Closed'),
  };
};

const type = (text: string) => fireEvent.changeText(screen.getByTestId('edit_amount'), text);
const submit = () => fireEvent.press(screen.getByRole('button', { name: 'Add Tip' }));

// Only digits are kept: '1.5' becomes 15, and 'Rp 21,000' becomes 21.000, which equals a suggested
// amount and so checks its radio. 170.000 is the highest amount that passes; one more gives the
// message and sends nothing, and a lone 0 leaves the field empty.
test.each([
  ['170000', '170.000', 170_000],
  ['1.5', '15', 15],
  ['Rp 21,000', '21.000', 21_000],
  ['170001', '170.001', 'The maximum amount is Rp 170.000'],
  ['0', '', 'Required'],
])('typed %s, it shows "%s" and comes to %s', async (typed, shown, outcome) => {
  const { tips } = await open('searching');
  await type(typed);
  expect(screen.getByTestId('edit_amount').props.value).toBe(shown);
  expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(
    outcome === 21_000 ? 1 : 0,
  );
  await submit();
  await settled(300);
  if (typeof outcome === 'string') expect(screen.getByText(outcome)).toBeTruthy();
  expect(tips()).toMatchObject(typeof outcome === 'string' ? [] : [{ body: { amount: outcome } }]);
});

test('without a cap no amount is accepted', async () => {
  const { sandbox, run } = await open('searching');
  // The setting has no max_cap, so getTipCap gives 0 and even 1 is above it.
  const body = { object: { vendor_tipping_setting: { id: 1 } } };
  sandbox.trouble.replies.push({ path: 'customer_vendor_tipping', status: 200, body });
  await run(fetchVendorTippingSetting({}));
  await type('1');
  expect(screen.getByText('The maximum amount is Rp 0')).toBeTruthy();
});

test('a double tap tips once, and the close is reported once', async () => {
  const { tips, closes, fullScreen } = await open('searching');
  await type('20000');
  await submit();
  await settled(200);
  await submit();
  await pass(100, 200, 500);
  expect([tips().length, closes().length, fullScreen()]).toEqual([1, 1, '']);
});

test('a tip does not go to a booking that was opened meanwhile', async () => {
  const { tips, run, fullScreen } = await open('searching');
  await type('20000');
  await submit();
  // The other booking is loaded before the submit has got as far as its request, so the tip has to
  // be dropped.
  await run(getBookingDetail({ bookingId: seededId('tipped') }));
  await settled(300);
  expect([tips(), fullScreen()]).toEqual([[], '']);
});

test('a failure stays to be read, and so does the amount', async () => {
  const { sandbox, fullScreen } = await open('searching');
  sandbox.trouble.replies.push({ path: 'vendor_tippings', status: 500 });
  await type('20000');
  await submit();
  await pass(300, 500);
  expect(fullScreen()).toBe('ERROR');
  expect(screen.getByTestId('edit_amount').props.value).toBe('20.000');
});

test('changed terms replace the sheet, and OK loads them', async () => {
  const { sandbox, tips, closes, fullScreen } = await open('paidByTransfer');
  // The terms change while the popup is open, so the submit ends in a notice and no tip is sent.
  sandbox.world.offers.switches.gateway = 'newFees';
  await type('20000');
  await submit();
  await pass(300, 300);
  expect(screen.getByText('Action Needed')).toBeTruthy();
  const before = sandbox.requests.length;
  await fireEvent.press(screen.getByText('OK'));
  await settled(300);
  expect(fullScreen()).toBe('LOADING');
  await settled(300);
  expect(JSON.stringify(sandbox.requests.slice(before))).toContain('customer_payment');
  expect([tips(), closes(), fullScreen()]).toEqual([[], [], '']);
});

test.each([
  ['its own loading view', false, ''],
  ['no later one', true, 'LOADING'],
])('six seconds after the presign it hides %s', async (_, isShownAgain, left) => {
  const { run, fullScreen } = await open('paidByTransfer');
  await type('20000');
  await submit();
  await pass(300, 5999);
  expect(fullScreen()).toBe('LOADING');
  // A loading view shown in the last millisecond is a new one, and the timer of the presign must
  // leave it standing.
  if (isShownAgain) await run(fullViewScreenAction.showAppLoading());
  await settled(1);
  expect(fullScreen()).toBe(left);
});

test.each([
  ['failed', [{ path: 'presign', status: 502, times: 1 }], [502, 200]],
  ['succeeded', [], [200]],
])('after a presign that %s, the payment screen has an account', async (_, replies, presigns) => {
  const { sandbox } = await open('paidByTransfer');
  sandbox.trouble.replies.push(...replies);
  await type('20000');
  await submit();
  await pass(300, 6000);
  await act(async () => openInnerScreen('PaymentDetailScreen'));
  await pass(0, 1000);
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(/^8808\d+$/);
  expect(screen.getByText('Payment Instructions')).toBeTruthy();
  // A failed presign is made up for by a second one, hence 502 and then 200; after a good one no
  // other is sent.
  const sent = sandbox.requests.filter(({ path }) => path.endsWith('presign'));
  expect(sent.map(({ status }) => status)).toEqual(presigns);
});
