/*
 * Runs the wallet's screens against a sandbox backend and checks what is drawn, what the store
 * holds and which requests went out. Tests start with `open`, which builds the world and renders
 * the stack, and then drive it by presses, dispatched loads and events written to the sandbox
 * database. Replies that are queued through `give` or `prepare` replace the sandbox's own answers,
 * to make them fail, arrive late or carry odd data. Time is faked, so `settled` with a number of
 * milliseconds decides whether a delayed answer has arrived yet.
 */
import { Axios } from '@common/api/httpClient';
import { navigationRef } from '@common/navigation/navigation';
import { provideAddressOpener } from '@common/platform/openAddress';
import { logoutAction, setUserInfo, switchAccountAction } from '@common/state/actions';
import type { GivenReply } from '@sandbox/backend/sandbox';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { employeeOf, personOf, userRecord } from '@sandbox/world/people';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getLoadTransaction } from './state/loads';
import { payTopup } from './state/payment';
import { selectDetail, selectList } from './state/selectors';
import { WalletNavigationStack } from './WalletNavigationStack';

const THAI = personOf('TH');
/**
 * Writing an amount to this node tells the app that a payment of the private customer has been
 * credited.
 */
const EVENT_NODE = `staging/customers/${THAI.id}/events/wallet`;
/**
 * The description comes back in the failure popup as "Reason: No funds".
 */
const DECLINED = {
  transactionDetail: { paymentResultDetails: { code: '51', description: 'No funds' } },
};

// The fixed date keeps the offered years at 2026 to 2023; the tests choose 2025 and 2024 from
// them.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T05:00:00Z') }));
afterEach(() => jest.useRealTimers());

type World = ReturnType<typeof openSandbox>;

/**
 * `prepare` runs before the first render, so replies it queues already apply to the requests made
 * on opening. A reply given after `open` comes too late for those.
 */
const open = async (options: HostOptions = {}, prepare?: (world: World) => void) => {
  const world = openSandbox({ market: 'TH', ...options });
  prepare?.(world);
  await renderScreen(<WalletNavigationStack />);
  await settled(100);
  const { sandbox, store } = world;
  return {
    ...world,
    // `path` needs to be just a part of the request's address, and `times` limits how many
    // requests get the reply.
    give: (reply: GivenReply) => sandbox.trouble.replies.push(reply),
    rows: (reason: 'credits' | 'settlements' = 'credits') =>
      selectList(store.getState(), reason).data,
    // An empty `viewModalName` in here means that no layer is open.
    layer: () => store.getState().setting.fullScreenLayout,
  };
};

const press = async (testID: string) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled();
};
/**
 * Stops short of paying, so that a test can look at the form or leave it with an amount typed in.
 */
const enterAmount = async (text: string) => {
  await press('btn_add_funds');
  await press('btn_online_topup');
  await fireEvent.changeText(screen.getByTestId('edt_amount'), text);
};
const pay = async (text = '500') => {
  await enterAmount(text);
  await press('btn_pay');
};
/**
 * Stands in for the web view, reporting that the page at `url` has finished loading.
 */
const loadPage = (url: string) =>
  fireEvent(screen.getByTestId('wallet_page'), 'loadEnd', { nativeEvent: { url }, url });
/**
 * The default customer sees the wallet's detail under `ListWalletScreen` itself. An employee picks
 * a wallet first and is then on `WalletDetailScreen`, which is why the expected routes differ
 * between tests.
 */
const route = () => (navigationRef.getCurrentRoute() as { name: string }).name;

describe('transactions', () => {
  test('both lists load at once, and each keeps its own filter', async () => {
    const { sent } = await open();
    // The part that the expected requests share; cutting it off leaves the reason and the filter
    // to compare.
    const start = `/core/api/v3/credit_accounts/transactions?country_code=TH&credit_amount_id=3006&account_type=customer&id=${THAI.id}&page=1&search%5Breason_type%5D=`;
    await fireEvent.press(screen.getByText('Settlements'));
    await press('btn_filter_settlements');
    for (const option of ['last30Days', '2025', 'credit']) {
      await press(`btn_filter_option_${option}`);
    }

    const year = 'search%5Bto_date%5D=12/31/2025&search%5Bfrom_date%5D=01/01/2025';
    // Four requests, though three options are pressed after the two first loads: `last30Days` is
    // already chosen and asks for nothing. A year replaces the period by its first and last day,
    // and `credit` then adds to the year instead of replacing it.
    expect(sent('/transactions').map(({ path }) => path.replace(start, ''))).toEqual([
      'credits&search%5Bperiod%5D=30',
      'settlements&search%5Bperiod%5D=30',
      `settlements&${year}`,
      `settlements&${year}&search%5Bamount_type%5D=deposits`,
    ]);
    expect(screen.getByText('Credit (2025)')).toBeTruthy();
    // The credits list is behind the other tab by now, so it is only found with hidden elements
    // included.
    expect(screen.getByText('All (Last 30 days)', { includeHiddenElements: true })).toBeTruthy();
  });

  test('a further page is asked for once, and does not land in another filter’s list', async () => {
    const { store, give, sent, rows } = await open();
    // Keeps the second page waiting long enough for the filter to change before it arrives.
    give({ path: 'page=2', answerDelay: 3000 });
    // Both dispatches happen before any answer, so the second must notice that a page is already
    // being fetched.
    await act(async () => {
      store.dispatch(getLoadTransaction({ reason: 'credits' }));
      store.dispatch(getLoadTransaction({ reason: 'credits' }));
    });
    await press('btn_filter_credits');
    await press('btn_filter_option_credit');
    const deposits = rows();
    await settled(3000);

    expect(sent('page=2')).toHaveLength(1);
    // `toBe` compares the array itself: the late page may not even cause an equal copy to be
    // stored.
    expect(rows()).toBe(deposits);
    expect(deposits.every(({ amount }) => Number(amount) > 0)).toBe(true);
  });

  test('a year that can’t be loaded doesn’t show another one’s', async () => {
    const { give, rows } = await open();
    await press('btn_filter_credits');
    // Only the first request for 2024 fails; the rows of the last 30 days must not stay under the
    // new label.
    give({ path: '/transactions', status: 500, times: 1 });
    await press('btn_filter_option_2024');
    expect(rows()).toEqual([]);
    expect(screen.getByText(/went wrong/, { includeHiddenElements: true })).toBeTruthy();
    // While the retry is still waiting, nobody knows whether there are rows, so the list may not
    // claim that there are none.
    give({ path: '/transactions', answerDelay: 3000 });
    await press('btn_try_again');
    expect(screen.queryByText('No Transactions', { includeHiddenElements: true })).toBeNull();
  });

  test('a late answer for one wallet changes nothing in the next', async () => {
    const { give } = await open({ customer: employeeOf('TH') });
    // The Indonesian wallet is left before its transactions arrive, and they come in while the
    // Thai one is open.
    give({ path: 'transactions?country_code=ID', delay: 3000 });
    await press('btn_wallet_ID');
    await press('backBtn');
    await press('btn_wallet_TH');
    await settled(3000);
    expect(screen.getByTestId('tv_creditsAvailable')).toHaveTextContent('฿ 0');
    await press('backBtn');
    // The Thai balance of 0 must not have been written to the other wallet's row in the list
    // either.
    expect(screen.getByTestId('btn_wallet_ID')).not.toHaveTextContent(/ 0$/);
  });

  test('empty fields show as nothing, and a missing balance as 0', async () => {
    // One row is missing altogether and one has empty fields. The body has no `credit_amount`,
    // which counts as a balance of 0, unlike a balance that is there but can't be read.
    const body = { data: [null, { created_at: null, amount: null, reason: null, credit_used: 0 }] };
    await open({}, ({ sandbox }) => sandbox.trouble.replies.push({ path: '/transactions', body }));
    expect(screen.getByTestId('tv_creditsAvailable')).toHaveTextContent('฿ 0');
    expect(screen.getAllByTestId('tv_amount')[0]).toHaveTextContent('–');
    // 1970 would appear if an empty date were read as time 0, and "credits used" if a use of 0 got
    // a line of its own.
    expect(screen.queryByText(/1970|NaN|undefined|null|credits used/)).toBeNull();
  });

  test('an amount that can’t be read is not 0, and takes nothing else with it', async () => {
    // Keeps warnings about the unreadable amounts out of the test's output.
    jest.spyOn(console, 'warn').mockImplementation();
    const wallet = { id: 3006, amount: { value: 5 }, country_code: 'TH', currency: '฿' };
    const body = { data: [{ amount: '1.500', reason: 'Refund' }, { amount: '-20.0' }] };
    // The transactions reply is used twice, once for each of the two lists that load on opening.
    // The refresh below then gets the reply with a readable balance.
    const { give, store } = await open({}, ({ sandbox }) =>
      sandbox.trouble.replies.push(
        { path: '/credit_amounts', body: { data: [wallet] } },
        { path: '/transactions', body: { ...body, credit_amount: { amount: true } }, times: 2 },
      ),
    );
    // Neither the object in the wallet nor `true` in the transactions is a number, so the balance
    // is unknown and shown as a dash.
    expect(screen.getByTestId('tv_creditsAvailable')).toHaveTextContent('–');
    expect(screen.getByTestId('tv_settlements')).toHaveTextContent('–');
    expect(screen.queryByText('No Transactions', { includeHiddenElements: true })).toBeNull();

    give({ path: '/transactions', body: { ...body, credit_amount: { amount: '640.0' } } });
    await act(() => store.dispatch(getLoadTransaction({ reason: 'credits', isRefresh: true })));
    expect(screen.getByTestId('tv_creditsAvailable')).toHaveTextContent('฿ 640');
    // `1.500` can't be read and becomes a dash, while the row beside it keeps its -20.
    expect(screen.getAllByTestId('tv_amount').map(({ props }) => props.children)).toEqual([
      '–',
      '-20',
    ]);
  });
});

describe('a top-up by card', () => {
  test('charges what the button shows, once', async () => {
    const { store, sent } = await open();
    // The comma is dropped as a thousands separator wherever it stands, so this is 101. The button
    // shows 104, as the fee is added to it.
    await enterAmount('1,01');
    expect(screen.getByText('Pay ฿ 104')).toBeTruthy();
    const push = jest.fn();
    // Acts like a double tap: the second payment starts before the first has been answered.
    await act(async () => {
      store.dispatch(payTopup({ push }));
      store.dispatch(payTopup({ push }));
    });
    await settled();

    // The request carries the total from the button, not the typed 101, and the ID that the store
    // holds for this top-up.
    expect(sent('/th/presign').map(({ body }) => body)).toEqual([
      {
        action: 'payment',
        transactionId: selectDetail(store.getState()).topup.topUpUUID,
        streamId: String(THAI.id),
        content: { amount: 104, remark: 'Payment to Karvellon' },
      },
    ]);
    expect(push).toHaveBeenCalledTimes(1);
  });

  // In each case there is no page that may be opened: the request is refused, the answer has no
  // `host`, or the address isn't HTTPS. The loading layer must close all the same, and the typed
  // amount stays for another try.
  test.each([
    ['a refusal', { status: 422, body: { message: 'No cards today' } }],
    ['no page', { body: {} }],
    ['an unencrypted page', { body: { host: 'http://cards.example/pay' } }],
  ])('%s opens nothing, and the amount is kept', async (_, reply) => {
    const { give, layer, store } = await open();
    give({ path: '/presign', ...reply });
    await pay('1500');
    expect(layer().viewModalName).toBe('');
    expect(selectDetail(store.getState()).topup.topUpValue).toBe('1500');
    expect(route()).toBe('ListWalletScreen');
  });

  test('a wallet that is left takes its loading layer along', async () => {
    const { give, layer } = await open({ customer: employeeOf('TH') });
    await press('btn_wallet_TH');
    // The answer is still on its way when the wallet is left. It may neither leave the layer over
    // the list nor open the card page later.
    give({ path: '/presign', delay: 3000 });
    await pay();
    expect(layer().viewModalName).toBe('LOADING');
    await press('backBtn');
    expect(layer().viewModalName).toBe('');
    await settled(3000);
    expect(route()).toBe('ListWalletScreen');
  });

  test('two final page loads go back once; the retry is a new payment of the same amount', async () => {
    const { give, sent, store } = await open({ customer: employeeOf('TH') });
    await press('btn_wallet_TH');
    await act(async () => {
      store.dispatch(setUserInfo({ ...store.getState().user, company: { id: 0 } }));
    });
    await pay();
    give({ path: '/transaction/', body: DECLINED, delay: 500 });
    // The form's page is not a final one. Each load of `/info/` asks for the transaction, hence
    // two requests below, but only one of the two answers may navigate; a second step back would
    // end on the list of wallets.
    for (const url of ['https://cards.example/form', '/info/', '/info/']) await loadPage(url);
    await settled(500);

    expect(sent('/transaction/')).toHaveLength(2);
    expect(route()).toBe('WalletDetailScreen');
    // The `s` flag lets the dot match line breaks within the message.
    expect(screen.getByText(/transaction for ฿ 500 .*Reason: No funds/s)).toBeTruthy();

    await press('btn_retry');
    type Sent = { transactionId: string; content: object };
    // Both payments charge 513 for the typed 500. The retry needs an ID of its own, and `toEqual`
    // also fails if it carries a `typeAccount`.
    const [first, second] = sent('/presign').map(({ body }) => body as Sent);
    const content = { amount: 513, remark: 'Payment to Karvellon' };
    expect(first?.content).toEqual({ ...content, typeAccount: 'BP' });
    expect(second?.content).toEqual(content);
    expect(second?.transactionId).not.toBe(first?.transactionId);
    expect(route()).toBe('WalletDetailWebView');
  });

  test('an earlier card’s late failure is not the next payment’s', async () => {
    const { give } = await open();
    await pay();
    // The first payment's refusal arrives 3 seconds later, when the page for the 700 is already
    // open.
    give({ path: '/transaction/', body: DECLINED, delay: 3000 });
    await loadPage('/info/');
    await press('backBtn');
    await pay('700');
    await settled(3000);
    expect(route()).toBe('WalletDetailWebView');
    // A popup could be waiting underneath the card page, so hidden elements are searched first;
    // after going back, the visible ones are enough.
    expect(screen.queryByText('Payment Failed', { includeHiddenElements: true })).toBeNull();
    await press('backBtn');
    expect(screen.queryByText('Payment Failed')).toBeNull();
  });

  test('a late failure doesn’t offer to pay what is being typed by then', async () => {
    const { give } = await open();
    await pay();
    give({ path: '/transaction/', body: DECLINED, delay: 3000 });
    await loadPage('/info/');
    await press('backBtn');
    // Nothing is paid here. A failure popup at this moment would offer a retry while the form
    // holds 9000, not the 500 that was refused.
    await enterAmount('9000');
    await settled(3000);
    expect(screen.queryByText('Payment Failed', { includeHiddenElements: true })).toBeNull();
  });

  // The result must hold whether the success popup is still open or already closed when the
  // refusal arrives.
  test.each([false, true])(
    'no late failure follows a success (dismissed: %s)',
    async (dismisses) => {
      const { give, sandbox } = await open();
      await pay();
      give({ path: '/transaction/', body: DECLINED, delay: 3000 });
      await loadPage('/info/');
      // The credit is reported while the transaction request is still waiting, and it alone closes
      // the card page.
      await act(async () => sandbox.database.set(EVENT_NODE, { amount: 500 }));
      await settled(100);
      expect(route()).toBe('ListWalletScreen');
      if (dismisses) await press('btn_view_wallet');
      await settled(3000);

      expect(screen.queryByText('Payment Failed')).toBeNull();
      // The refusal may neither replace an open success popup nor bring back a dismissed one.
      expect(screen.queryAllByText('Funds Added')).toHaveLength(dismisses ? 0 : 1);
    },
  );

  test('a payment that is credited after all is not made again', async () => {
    const { give, sandbox } = await open();
    await pay();
    give({ path: '/transaction/', body: DECLINED });
    await loadPage('/info/');
    // Holds back the page for the retry, so that the credit for the first payment can overtake it.
    // When the page's address arrives after that, it must not be opened.
    give({ path: '/presign', answerDelay: 1000 });
    await press('btn_retry');
    await act(async () => sandbox.database.set(EVENT_NODE, { amount: 500 }));
    await settled(1000);
    expect(route()).toBe('ListWalletScreen');
    expect(screen.getByText('Funds Added')).toBeTruthy();
  });

  test('a company’s waiting event is shown at once, and it alone is removed', async () => {
    const customer = employeeOf('TH');
    const companyId = customer.companies[0]?.id;
    const events = `staging/company/${companyId}/customers/${customer.id}/events`;
    // The event is stored before the app starts, as if the credit had come while it was closed.
    // Company events have a path of their own, apart from `EVENT_NODE`.
    const { sandbox, layer } = await open({ customer, companyId }, (world) =>
      world.sandbox.database.set(events, { wallet: { amount: 700, fee: 18 }, other: 1 }),
    );
    await settled(100);
    expect(screen.getByText('฿ 700')).toBeTruthy();
    // Only `wallet` is taken out; its sibling under the same node has to survive.
    expect(sandbox.database.get(events)).toEqual({ other: 1 });
    expect(layer().viewModalName).toBe('');
  });

  test('terms that can’t be loaded open nothing, nor do those of a wallet that was left', async () => {
    const { give, layer } = await open({ customer: employeeOf('TH') });
    await press('btn_wallet_TH');
    // The form needs the top-up settings first, so a failure must close the loading layer without
    // opening the choice of payment.
    give({ path: '/top_up/settings', status: 500, times: 1 });
    await press('btn_add_funds');
    expect(layer().viewModalName).toBe('');
    expect(screen.queryByTestId('btn_online_topup')).toBeNull();

    // This time the settings do arrive, but for the Thai wallet, while the Indonesian one is open.
    give({ path: '/top_up/settings', delay: 1000 });
    await press('btn_add_funds');
    await press('backBtn');
    await press('btn_wallet_ID');
    await settled(1000);
    expect(screen.queryByTestId('btn_online_topup')).toBeNull();
    expect(layer().viewModalName).toBe('');
  });
});

describe('a bank transfer', () => {
  const openTransfer = async () => {
    await press('btn_add_funds');
    await press('btn_bank_transfer');
    await settled(300);
  };

  // The first company's details are held back for 3 seconds, and the second company's own request
  // fails. The late answer is then the only one with an account number, and it must not be shown
  // for the second company.
  test('never shows the virtual account of the account before', async () => {
    const customer = employeeOf('ID');
    const [first, second] = customer.companies.map(({ id }) => id);
    const { store, give } = await open({ market: 'ID', customer, companyId: first }, (world) => {
      world.sandbox.trouble.replies.push({ path: '/customers/me?', answerDelay: 3000, times: 1 });
      const serverConfig = { allow_add_funds_for_bp: true };
      world.store.dispatch({ type: 'app/setServerConfig', payload: serverConfig });
    });
    give({ path: '/customers/me?', status: 500 });
    await act(async () => {
      const user = userRecord(customer, second);
      // The header is set before the dispatches, so that requests they set off already go out as
      // the new user.
      Axios.setAuthorizationHeader(`Bearer ${user.access_token}`);
      store.dispatch(switchAccountAction({ company_id: second }));
      store.dispatch(setUserInfo(user));
    });
    await settled(3000);
    await openTransfer();
    expect(screen.getByText(/BCA sub-account/)).toBeTruthy();
    expect(screen.queryByText(/^55501/)).toBeNull();
  });

  test('the form for a Philippine deposit gets the customer’s details encoded', async () => {
    const opened = jest.fn(async () => {});
    provideAddressOpener({ open: opened });
    // Unencoded, the `&` in this name would add a parameter to the query and the `#` would cut off
    // the rest.
    await open({ market: 'PH' }, ({ store }) =>
      store.dispatch(setUserInfo({ ...store.getState().user, name: 'A&companyId=1 #' })),
    );
    await openTransfer();
    await press('btn_verify_deposit');
    const query =
      '?customerId=1201&customerName=A%26companyId%3D1%20%23&mobileNumber=%2B63955501201';
    expect(opened).toHaveBeenCalledWith(expect.stringContaining(`/verify-deposit${query}`));
    // Opening the form also closes the transfer popup.
    expect(screen.queryByTestId('bank_transfer')).toBeNull();
  });
});

test('a sign-out empties the open wallet, and asks nobody to sign in', async () => {
  const { store, sandbox, rows } = await open();
  // The number is taken now because the array goes on growing; a sign-out that reloads anything
  // would make it longer.
  const before = sandbox.requests.length;
  await act(async () => {
    store.dispatch(logoutAction());
  });
  await settled(100);
  expect(rows()).toEqual([]);
  expect(screen.queryByTestId('tv_creditsAvailable')).toBeNull();
  expect(sandbox.requests).toHaveLength(before);
});

test('a wallet that could not be loaded is asked for again', async () => {
  await open({}, ({ sandbox }) =>
    sandbox.trouble.replies.push({ path: '/credit_amounts', status: 500, times: 1 }),
  );
  await press('btn_try_again');
  // An unknown balance is a bare dash without a symbol, so a leading ฿ shows that the second
  // attempt brought an amount.
  expect(screen.getByTestId('tv_creditsAvailable')).toHaveTextContent(/^฿/);
});
