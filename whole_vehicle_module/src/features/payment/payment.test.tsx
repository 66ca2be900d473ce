/*
 * Drives the payment screens, and the popups that follow them, in a sandboxed booking world under
 * fake timers, and reads the outcome from the rendered screen, the current route, the store and
 * the host's tracked events. A test takes a world, alters its payment records or queues answers in
 * `trouble.replies`, mounts a screen through `open` and moves the clock with `settled`. Whatever
 * the first load is to meet has to be in place before `open`. Once the screen is mounted, `take`
 * moves the booking on in the sandbox, and the app has to notice by itself.
 */
import { setServerConfig } from '@app/state/settingSlice';
import { navigationRef } from '@common/navigation/navigation';
import { renderTracking } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import { fileOf } from '@sandbox/world/booking/facts';
import { changePayment } from '@sandbox/world/booking/payments';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import { step } from '@sandbox/world/lifecycle';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { openPayment } from './openPayment';

// Faked timers let minutes of countdown pass at once. `queueMicrotask` stays real, so that work
// queued through it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
// Without this, a clock set by one test would outlast it.
afterEach(() => jest.useRealTimers());

type World = ReturnType<typeof openSandbox>;

const route = () => navigationRef.getCurrentRoute()?.name;
/**
 * Gives the sandbox's own record, so writing to it changes what later loads are answered with. The
 * purpose has to match as well, since one booking may have separate payments for itself, an edit
 * and a tip.
 */
const paymentOf = ({ sandbox }: World, name: StoryName, purpose = 'booking') => {
  const payment = [...sandbox.world.payments.values()].find(
    (one) => one.booking_id === seededId(name) && one.purpose === purpose,
  );
  if (!payment) throw new Error('There is no such payment');
  return payment;
};

/**
 * The default is evaluated at each call, so two calls without a world never share one. Passing
 * `undefined` for it has the same effect.
 */
const open = async (
  name: StoryName,
  world = openSandbox(),
  stack = 'PaymentDetailScreen',
  booking = {},
) => {
  const opened = await renderTracking(world, name, { stack, booking });
  const take = async (what: Parameters<typeof step>[2]) => {
    await act(async () => void step(world.sandbox, opened.id, what));
    await settled();
  };
  // Here `name` is the event's and hides the story's. A match gives a list of one and anything
  // else an empty list, so the data comes out in the order of tracking.
  const events = (name: string) =>
    world.host
      .tracked()
      .flatMap(({ eventName, eventData }) => (eventName === name ? [eventData] : []));
  return { ...opened, take, events };
};

test('the time runs down, and the screen leaves when it is over', async () => {
  const world = openSandbox();
  // Rounds the clock up to a whole second, 10.3 s to 11 s for instance, so that the seconds left
  // do not depend on when the test began.
  jest.setSystemTime(Math.ceil(Date.now() / 1000) * 1000);
  // With 62 seconds to go, the first reading after one second is 61, or "1m 1s". Two seconds later
  // it is 59, and after 59 more it is 0. Only the second after that leaves the screen.
  paymentOf(world, 'awaitingTransfer').expired_at = Date.now() / 1000 + 62;
  await open('awaitingTransfer', world);
  await settled(999);
  expect(screen.queryByTestId('txt_amount')).toBeNull();
  await settled(1);
  expect(screen.getByTestId('txt_time_left')).toHaveTextContent('1m 1s');
  await settled(2000);
  expect(screen.getByTestId('txt_time_left')).toHaveTextContent('59s');
  await settled(59_000);
  expect(screen.getByTestId('txt_time_left')).toHaveTextContent('0s');
  await settled(1000);
  expect(route()).toBe('BookingDetailScreen');
});

test('once paid it counts from 5 to 0, and leaves at the sixth second', async () => {
  const { take, events } = await open('awaitingTransfer');
  await settled(1000);
  await take('pay');
  expect(screen.getByText('Booking Details (5)')).toBeTruthy();
  expect(screen.queryByText('Payment Instructions')).toBeNull();
  await settled(5000);
  expect(screen.getByText('Booking Details (0)')).toBeTruthy();
  await settled(1000);
  expect(route()).toBe('BookingDetailScreen');
  // Nothing was pressed here: leaving by itself is tracked under the same event as the button,
  // told apart by `Screen`.
  expect(events('Payment - Booking Details button click')).toEqual([{ Screen: 'VA paid success' }]);
});

test('instructions open one by one or all at once, and an empty group is left out', async () => {
  const { events } = await open('awaitingTransfer');
  await settled(1000);
  expect(screen.queryByText('At the counter')).toBeNull();
  await fireEvent.press(screen.getByText('ATM'));
  expect(screen.getAllByText(/Check the amount/)).toHaveLength(1);
  await fireEvent.press(screen.getByText('Expand All'));
  expect(screen.getAllByText(/Check the amount/)).toHaveLength(3);
  expect(screen.queryByText('Expand All')).toBeNull();
  // A single row reports its title. Expanding all calls `reportExpanded` without a row, and its
  // missing data becomes `{}`.
  expect(events('Payment Instructions row expanded')).toEqual([{ Type: 'ATM' }, {}]);
});

test.each([
  ['booking', 'awaitingTransfer', 'customer_payment'],
  ['edit', 'editAwaitingPayment', 'customer_quote_payment'],
  ['tip', 'awaitingTip', 'customer_vendor_tipping'],
] as const)(
  'what is to be paid for a %s is asked for again, and never passes for paid',
  async (purpose, name, path) => {
    const world = openSandbox();
    // Without `times` the reply keeps being given until the list is emptied, so the first load
    // cannot recover by itself.
    const reply = { path, status: 502 };
    world.sandbox.trouble.replies.push(reply);
    await open(name, world);
    await settled(1000);
    expect(screen.getByText('Virtual Account')).toBeTruthy();
    expect(screen.queryByTestId('txt_amount')).toBeNull();
    // Has to be emptied before the press, or the retry would meet the same 502.
    world.sandbox.trouble.replies = [];
    await fireEvent.press(screen.getByText('Retry'));
    await settled(1000);
    const { amount } = paymentOf(world, name, purpose);
    // The Indonesian locale groups thousands with dots, so 21000 reads "21.000".
    expect(screen.getByTestId('txt_amount')).toHaveTextContent(`Rp ${amount.toLocaleString('id')}`);
    expect(screen.queryByTestId('ic_payment_paid')).toBeNull();
  },
);

test("a new tip's account shows once the bank has opened it", async () => {
  const world = openSandbox();
  // Takes the tip back to before its presign. Both fields change together, as an account number
  // belongs only to a payment that has been presigned.
  Object.assign(paymentOf(world, 'awaitingTip', 'tip'), { status: 'initiated', code: null });
  // The gateway has presigned it, and the booking's service has yet to learn of that.
  world.sandbox.trouble.replies = [{ path: '/presign', body: { host: '' } }];
  const { take } = await open('awaitingTip', world);
  await settled(1000);
  // An account that is still to come is a wait and not a failed load, so no retry may be offered.
  expect(screen.queryByText('Retry')).toBeNull();
  world.sandbox.trouble.replies = [];
  await take('presign');
  // Read only now, because the code was null until the presign step filled it in.
  const { code } = paymentOf(world, 'awaitingTip', 'tip');
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(String(code));
});

test('a tip that was presigned without an answer can be paid at once', async () => {
  const world = openSandbox();
  const tip = paymentOf(world, 'awaitingTip', 'tip');
  Object.assign(tip, { status: 'initiated', code: null });
  // The customer's side gets a 504 although the presign did go through. `loadPayment` therefore
  // fetches the payment once more after a failed presign, and fails only if it is still unsigned.
  world.sandbox.trouble.replies = [{ path: '/presign', status: 504, isLost: true }];
  await open('awaitingTip', world);
  await settled(1000);
  expect(screen.queryByText('Retry')).toBeNull();
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(String(tip.code));
});

test.each(['PaymentDetailScreen', 'Payment2c2pScreen'])(
  '%s is left when the booking is cancelled, and at once when it has been before',
  async (stack) => {
    const name = stack === 'PaymentDetailScreen' ? 'awaitingTransfer' : 'awaitingCard';
    const past = openSandbox();
    // Cancelled before the screen is mounted, so the route is checked with no time passing in the
    // test itself.
    step(past.sandbox, seededId(name), 'cancel');
    const { view } = await open(name, past, stack);
    expect(route()).toBe('BookingDetailScreen');
    // Both visits report to the one `navigationRef`, so the first has to be gone before the second
    // is mounted.
    await view.unmount();
    const { take } = await open(name, openSandbox(), stack);
    await settled(1000);
    await take('cancel');
    expect(route()).toBe('BookingDetailScreen');
  },
);

test('a payment that cannot be loaded leaves the way to the booking open', async () => {
  const world = openSandbox();
  world.sandbox.trouble.replies.push({ path: 'customer_payment', status: 404 });
  await open('awaitingTransfer', world);
  expect(screen.getByText('Virtual Account')).toBeTruthy();
  await fireEvent.press(screen.getByText('Booking Details'));
  expect(route()).toBe('BookingDetailScreen');
});

test.each([
  ['awaitingTransfer', 'PaymentDetailScreen', 'txt_amount'],
  ['awaitingCard', 'Payment2c2pScreen', 'card_page'],
] as const)(
  '%s can be paid when its booking failed to load at first',
  async (name, stack, shown) => {
    const world = openSandbox();
    // Fails a single time, so the load that follows the press on Retry gets the real booking.
    const lost = { path: `bookings/${seededId(name)}?`, status: 502, times: 1 };
    world.sandbox.trouble.replies.push(lost);
    await open(name, world, stack);
    await settled(1000);
    // `retry` first loads the booking again from the request kept in `failedLoad`, and only then
    // asks for the payment, which needs a known booking.
    await fireEvent.press(screen.getByText('Retry'));
    await settled(1000);
    expect(screen.getByTestId(shown)).toBeTruthy();
  },
);

test('a booking whose payment failed to load can be paid a moment later', async () => {
  const world = openSandbox();
  world.sandbox.trouble.replies.push({ path: 'customer_payment', status: 502, times: 3 });
  await open('awaitingTransfer', world, 'BookingDetailScreen');
  expect(screen.queryByTestId('btn_pay')).toBeNull();
  await settled(3000);
  // The first news has loaded the booking a second time, and only that load goes on.
  expect(world.sent('customer_payment')).toHaveLength(3);
  // The three failures are used up by the three requests counted above, so the next attempt brings
  // the payment and with it the button.
  await settled(6000);
  expect(screen.getByTestId('btn_pay')).toBeTruthy();
});

test('a booking can be paid soon after a long outage of its payment', async () => {
  const world = openSandbox();
  world.sandbox.trouble.replies = [{ path: 'customer_payment', status: 502 }];
  await open('awaitingTransfer', world, 'BookingDetailScreen');
  // Ten minutes of failures. However the pauses between attempts have grown by then, one has to
  // fall within the 30 seconds that follow.
  await settled(600_000);
  world.sandbox.trouble.replies = [];
  await settled(30_000);
  expect(screen.getByTestId('btn_pay')).toBeTruthy();
});

test('an unpaid booking is what the host opens when it says that more is to be paid', async () => {
  // The route has no purpose here, so `findDue` has to work out what is owed. It settles on the
  // booking's own payment because that is not paid.
  await open('awaitingTransfer', openSandbox(), 'PaymentDetailScreen', { needPayMore: true });
  await settled(1000);
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(/\d/);
});

test('a tip shows its own account, and the paid booking never passes for it', async () => {
  const world = openSandbox();
  const { code, amount } = paymentOf(world, 'awaitingTip', 'tip');
  const { take } = await open('awaitingTip', world);
  await settled(1000);
  expect(screen.getByTestId('txt_amount')).toHaveTextContent(`Rp ${amount.toLocaleString('id')}`);
  await fireEvent.press(screen.getByText('ATM'));
  // The instructions carry the account number in their text, and it has to be the tip's and not
  // that of the paid booking.
  expect(screen.getByText(new RegExp(`Enter ${code}`))).toBeTruthy();
  await take('accept');
  expect(route()).toBe('BookingDetailScreen');
});

test.each([{ status: 404 }, { status: 200, body: { object: { payment: null } } }])(
  'nothing that is paid passes for an edit’s payment, answered by %j',
  async (reply) => {
    const world = openSandbox();
    // With the tip paid too, the booking has two paid records that could be mistaken for the
    // edit's.
    step(world.sandbox, seededId('awaitingTip'), 'pay');
    world.sandbox.trouble.replies.push({ path: 'customer_quote_payment', ...reply });
    await open('awaitingTip', world, 'WebViewScreen');
    // Going through `openPayment` puts the purpose among the route's parameters, so only the
    // edit's payment is asked for and `findDue` is not used.
    await act(async () => void world.store.dispatch(openPayment('edit')));
    await settled();
    await settled(1000);
    expect(screen.getByText('Virtual Account')).toBeTruthy();
    expect(screen.queryByTestId('txt_amount')).toBeNull();
  },
);

test('a payment that the host opens once it is paid says so, also where no tip can be given', async () => {
  const world = openSandbox();
  // No tip payment can be read from this answer, so `findDue` falls back to the paid record of the
  // booking.
  const reply = { status: 200, body: { object: null } };
  world.sandbox.trouble.replies.push({ path: 'customer_vendor_tipping', ...reply });
  await open('paidByTransfer', world);
  await settled(1000);
  expect(screen.getByTestId('ic_payment_paid')).toBeTruthy();
});

test.each([
  ['awaitingTransfer', 'PaymentDetailScreen'],
  ['awaitingCard', 'Payment2c2pScreen'],
] as const)('%s can be paid after its presign has failed', async (name, screenName) => {
  const world = openSandbox();
  const payment = paymentOf(world, name);
  // Clears what either kind of payment gets from its presign: a transfer its `code`, a card its
  // `host`. The load then has to presign it again before anything can be shown.
  changePayment(world.sandbox, payment, { status: 'initiated', code: null, host: null });
  await open(name, world, 'BookingDetailScreen');
  await fireEvent.press(screen.getByTestId('btn_pay'));
  await settled(1000);
  expect(route()).toBe(screenName);
  const { code, host } = payment;
  // Whichever of the two applies must have been filled in again on the same record.
  expect(code ?? host).toMatch(/\d/);
  if (code) expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(code);
  else expect(screen.getByTestId('card_page').props.source.uri).toContain(host);
});

test('no swipe leaves the card page, where the close control asks first', async () => {
  await open('awaitingCard', undefined, 'BookingDetailScreen');
  await fireEvent.press(screen.getByTestId('btn_pay'));
  await settled(1000);
  let page = screen.getByTestId('card_page').parent;
  // Climbs from the card page to the nearest ancestor with a `screenId`, which holds the gesture
  // setting. If there is none, `page` ends as null and the expectation fails on `undefined`.
  while (page && !page.props.screenId) page = page.parent;
  expect(page?.props.gestureEnabled).toBe(false);
});

test('the bank is asked for an account once, and again by the next visit to the payment’s page', async () => {
  const world = openSandbox();
  const payment = paymentOf(world, 'awaitingTransfer');
  changePayment(world.sandbox, payment, { status: 'initiated', code: null });
  world.sandbox.trouble.replies = [{ path: '/pay/accounts', status: 500, times: 1 }];
  await open('awaitingTransfer', world, 'BookingDetailScreen');
  // A function, because the count is wanted at the moment of asking and not at the start.
  const asked = () =>
    world.sandbox.requests.filter(({ path }) => path.includes('/pay/accounts')).length;
  await fireEvent.press(screen.getByTestId('btn_pay'));
  // Thirty seconds on the page must not lead to a second request, although the first one failed
  // and the number stays blank.
  await settled(30_000);
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(/^$/);
  expect(asked()).toBe(1);
  await fireEvent.press(screen.getByText('Booking Details'));
  await settled(2000);
  // Coming back runs `loadPayment` again. It finds the account missing and restarts the payment's
  // slot, whose listener asks the bank once more.
  await fireEvent.press(screen.getByTestId('btn_pay'));
  await settled(1000);
  // If the account was never opened, "none" is looked for and not found, so a null code cannot
  // pass.
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(payment.code ?? 'none');
});

test('a tip’s account that the bank failed to open comes with the next visit', async () => {
  const world = openSandbox();
  const payment = paymentOf(world, 'awaitingTip', 'tip');
  changePayment(world.sandbox, payment, { status: 'initiated', code: null });
  world.sandbox.trouble.replies = [{ path: '/pay/accounts', status: 500, times: 1 }];
  for (const _ of [1, 2]) {
    const { view } = await open('awaitingTip', world);
    await settled(1000);
    // Only a visit that ended without a code is taken down. The one that got it stays mounted for
    // the check below.
    if (!payment.code) await view.unmount();
  }
  expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(payment.code ?? 'none');
});

describe('an edit that waits for its transfer', () => {
  // Reaches the edit's payment page as a customer would, from the edit button through the popup's
  // Pay. It also checks that the popup has gone and that the amount is the edit's, so tests built
  // on it start from a known state.
  const openEdited = async () => {
    const world = openSandbox();
    world.store.dispatch(setServerConfig({ ceb_enabled_feature: true }));
    const opened = await open('editAwaitingPayment', world, 'BookingDetailScreen');
    await fireEvent.press(screen.getByTestId('btn_edit_booking'));
    await settled(1000);
    await fireEvent.press(screen.getByText('Pay'));
    await settled(1300);
    const said = () => world.store.getState().vehicle.app.layerFullScreen.name;
    expect([said(), route()]).toEqual(['', 'PaymentDetailScreen']);
    expect(screen.getByTestId('txt_amount')).toHaveTextContent('Rp 21.000');
    return { ...opened, said };
  };

  test.each([
    [false, LAYER_NAME.CHANGES_CONFIRMED],
    // The driver has yet to agree.
    [true, ''],
  ])('is confirmed once it is paid, unless it is major (%s)', async (isMajor, layer) => {
    const { take, said, sandbox, id } = await openEdited();
    // Set before the payment is taken, because whether the confirmation shows is decided once the
    // edit is paid.
    Object.assign(fileOf(sandbox, { id }).unpaidEdit ?? {}, { isMajor });
    await fireEvent.press(screen.getByText('Booking Details'));
    await settled(2000);
    expect([said(), route()]).toEqual(['', 'BookingDetailScreen']);
    await take('pay');
    await settled(1000);
    expect(said()).toBe(layer);
  });

  test('keeps its own amount while its page says that it is paid', async () => {
    const { take, said } = await openEdited();
    await take('pay');
    expect(screen.getByTestId('ic_payment_paid')).toBeTruthy();
    expect(screen.getByTestId('txt_amount')).toHaveTextContent('Rp 21.000');
    expect(screen.getByTestId('txt_time_paid')).toHaveTextContent(/\d/);
    // The paid page counts down for six seconds before it leaves. The confirmation is looked for
    // only after one more, over the booking's details.
    await settled(6000);
    await settled(1000);
    expect([said(), route()]).toEqual([LAYER_NAME.CHANGES_CONFIRMED, 'BookingDetailScreen']);
  });

  test.each(['/presign', '/pay/accounts'])(
    'has its account opened later when %s has failed',
    async (path) => {
      const world = openSandbox();
      const payment = paymentOf(world, 'editAwaitingPayment', 'edit');
      // Puts the payment before its presign, so a visit needs both the presign and the opening of
      // the account. Either one fails once, and the second visit has to finish the work.
      Object.assign(payment, { status: 'created', code: null });
      world.sandbox.trouble.replies = [{ path, status: 500, times: 1 }];
      for (const _ of [1, 2]) {
        const { view } = await open('editAwaitingPayment', world);
        await settled(1000);
        if (!payment.code) await view.unmount();
      }
      expect(screen.getByTestId('txt_bank_number')).toHaveTextContent(payment.code ?? 'none');
    },
  );

  test('leaves nothing to be said of the next booking', async () => {
    // The rest of the result serves as the world of the next booking, so both are shown from the
    // same store and anything left over from the edit would be seen.
    const { take, view, ...world } = await openEdited();
    await take('pay');
    // Unmounted while the paid page is still counting, before the confirmation had its turn.
    await view.unmount();
    await open('accepted', world, 'BookingDetailScreen');
    await settled(2000);
    expect(world.said()).toBe('');
  });

  // Both ways through `findDue` must end at the edit: asked for first where the state tells of
  // one, or reached after the booking's own payment is found to be paid.
  test.each([true, false])('is what the host opens, needPayMore %s', async (needPayMore) => {
    const world = openSandbox();
    await open('editAwaitingPayment', world, 'PaymentDetailScreen', { needPayMore });
    await settled(1000);
    expect(screen.getByTestId('txt_amount')).toHaveTextContent('Rp 21.000');
    expect(screen.getByTestId('txt_time_left')).toBeTruthy();
  });

  test('can still be paid once the driver has loaded the goods', async () => {
    const world = openSandbox();
    const { take, view } = await open('editAwaitingPayment', world);
    await settled(1000);
    await take('sign');
    expect(route()).toBe('PaymentDetailScreen');
    await view.unmount();
    await open('editAwaitingPayment', world);
    await settled(1000);
    expect(screen.getByTestId('txt_amount')).toHaveTextContent('Rp 21.000');
  });

  test('ends with its account, and the booking goes on', async () => {
    const { take, said } = await openEdited();
    await take('expire');
    await settled(1300);
    expect([said(), route()]).toEqual([LAYER_NAME.PAYMENT_TIME_EXPIRED, 'BookingDetailScreen']);
    // `PaymentTimeExpired` picks this wording because the store holds an edit's payment. Otherwise
    // it would say that the booking itself has expired.
    expect(screen.getByText(/^We were unable to update your edit/)).toBeTruthy();
  });
});

// An https address goes to the page unchanged, while a plain http one is treated like a missing
// one.
test.each([
  ['https://cards.example/pay/1', 'https://cards.example/pay/1'],
  ['http://cards.example/pay/1', ''],
  [null, ''],
])('a card page at %s starts at "%s"', async (host, uri) => {
  const world = openSandbox();
  paymentOf(world, 'awaitingCard').host = host;
  await open('awaitingCard', world, 'Payment2c2pScreen');
  expect(screen.getByTestId('card_page').props.source).toEqual({ uri });
});

describe('a card page', () => {
  // The steps are taken in the order listed. A presign comes last, as the payment that it signs
  // has to exist first.
  const EDITED = ['accept', 'editDearer', 'presign'] as const;
  const TIPPED = ['tip', 'presign'] as const;
  // The steps apply to the story `paidByCard` alone. Without any, the world is simply a fresh one,
  // which is what the row for `awaitingCard` needs.
  const paidByCard = (...steps: Parameters<typeof step>[2][]) => {
    const world = openSandbox();
    for (const one of steps) step(world.sandbox, seededId('paidByCard'), one);
    return world;
  };

  test.each([
    ['the booking', 'awaitingCard', 'booking', []],
    ['an edit', 'paidByCard', 'edit', EDITED],
    ['a tip', 'paidByCard', 'tip', TIPPED],
  ] as const)('is what the host opens to pay %s', async (_, name, purpose, steps) => {
    // The host may open either screen, and both have to end on the card page.
    for (const stack of ['PaymentDetailScreen', 'Payment2c2pScreen']) {
      const world = paidByCard(...steps);
      // The booking is known by then, and that it is paid comes before what else there is to pay.
      world.sandbox.trouble.replies = [
        { path: 'customer_payment', delay: 100 },
        { path: 'customer_vendor_tipping', delay: 200 },
      ];
      const { view } = await open(name, world, stack);
      for (const _ of [1, 2, 3]) await settled(1000);
      expect(route()).toBe('Payment2c2pScreen');
      const { uri } = screen.getByTestId('card_page').props.source;
      // The address has to be that of the payment in question, since the booking's own card
      // payment has a page too.
      expect(uri).toContain(paymentOf(world, name, purpose).host);
      await view.unmount();
    }
  });

  test.each([
    ['an edit', EDITED, 'customer_quote_payment'],
    ['a tip', TIPPED, 'customer_vendor_tipping'],
    ['the page of a new tip', ['tip'] as const, '/presign'],
  ])('does not close as paid when %s could not be loaded', async (_, steps, path) => {
    const world = paidByCard(...steps);
    // For the row without a presign step, `presign` gives false and the payment is still unsigned
    // when fetched again, so the load ends in a failure. It must offer a retry and not fall back
    // to the paid booking.
    world.sandbox.trouble.replies = [{ path, status: 502 }];
    await open('paidByCard', world, 'Payment2c2pScreen');
    await settled(1000);
    world.sandbox.trouble.replies = [];
    await fireEvent.press(screen.getByText('Retry'));
    await settled(1000);
    expect(screen.getByTestId('card_page')).toBeTruthy();
  });

  // Pressing Close only raises the question, and the half second lets it appear before the booking
  // moves on.
  const askToLeave = async () => {
    await fireEvent.press(screen.getByLabelText('Close'));
    await settled(500);
  };

  test('of a tip closes, question and all, once a driver has accepted', async () => {
    const { take, store } = await open('paidByCard', paidByCard(...TIPPED), 'Payment2c2pScreen');
    await askToLeave();
    await take('accept');
    await settled(1000);
    const said = store.getState().vehicle.app.layerFullScreen.name;
    // Layer and route are compared together, since a question left standing over the booking's
    // details would be as wrong as a page that stays.
    expect([said, route()]).toEqual(['', 'BookingDetailScreen']);
  });

  test('asks no more whether to cancel a payment that has ended', async () => {
    const { take, store } = await open('awaitingCard', openSandbox(), 'Payment2c2pScreen');
    await askToLeave();
    // The payment ends while the question is still open, so there is nothing left to cancel.
    await take('pay');
    await settled(1000);
    const said = store.getState().vehicle.app.layerFullScreen.name;
    expect([said, route()]).toEqual(['', 'BookingDetailScreen']);
  });
});
