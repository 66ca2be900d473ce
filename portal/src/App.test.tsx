/*
 * Renders the whole front page against a sandboxed host and servers, and checks what it shows,
 * what it requests and what it tells the host. A test starts its own world with `open`, steers the
 * servers through `sandbox.trouble`, then dispatches, navigates or presses and lets the work
 * settle before it looks. Time is faked, so delays and timeouts are part of what is checked. The
 * tests at the end call plain functions and render nothing.
 */
import { navigationRef, openRoute, openRoutes } from '@common/navigation/navigation';
import {
  creditReported,
  logoutAction,
  setUserInfo,
  updateAppCountryCode,
} from '@common/state/actions';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { employeeOf, tokenFor, userRecord } from '@sandbox/world/people';
import { act, fireEvent, screen } from '@testing-library/react-native';
import deployment from 'deployment-settings';
import { App } from './App';
import { getFeeString } from './core/money';
import type { RecentBookingRecord } from './core/types';
import { isDeeplinkOfKarvellon } from './core/utils';
import { newsRows } from './frontPage/widgets/content';
import { fetchBookingCards, getNumberOfOngoingBookings } from './state/operations';

// The fake clock must be in place before anything is rendered, as timers started on the real one
// would not follow it.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const CARDS = 'recent_bookings';

/**
 * The order matters: the canned cards and the country are set before rendering, because the page
 * loads as soon as it appears. A country set later could load the wallet once more and upset the
 * counts below.
 */
const open = async (options: HostOptions = {}, cards?: RecentBookingRecord[]) => {
  const world = openSandbox(options);
  const { sandbox, store } = world;
  if (cards) sandbox.trouble.replies = [{ path: CARDS, body: { data: cards } }];
  store.dispatch(updateAppCountryCode('ID'));
  await renderScreen(<App />);
  await settled();
  // The requests are read anew at each call, so a test can compare the counts before and after a
  // step.
  const asked = (part: string) =>
    sandbox.requests.map(({ path }) => path).filter((path) => path.includes(part));
  return { ...world, asked };
};

/**
 * `void` drops what the action returns, so the promise of a dispatched load is not awaited. That
 * lets a test act again, or look, while an answer is still under way.
 */
const change = async (action: () => unknown, milliseconds = 0) => {
  await act(async () => void action());
  await settled(milliseconds);
};
/**
 * There is no gesture to perform here, so the refresh control's handler is taken from the scroll
 * view's props and called directly.
 */
const pull = () =>
  change(() => screen.getByTestId('front_page_content').props.refreshControl.props.onRefresh());
// The drawer shows itself to screen readers by an animation, which doesn't run here.
const ALL = { includeHiddenElements: true };
/**
 * `getByTestId` throws when the view is missing, so a press on something that isn't drawn fails
 * the test at once.
 */
const press = async (testID: string, milliseconds = 0) => {
  await fireEvent.press(screen.getByTestId(testID, ALL));
  await settled(milliseconds);
};
/**
 * Absence gives null here instead of an error, but two views with the same identifier still throw.
 */
const has = (testID: string) => screen.queryByTestId(testID, ALL) !== null;

describe('loading', () => {
  it('keeps the page and the other cards when one cannot be drawn', async () => {
    // React logs an error that a boundary has caught; the mock keeps this expected one out of the
    // test's output.
    const logged = jest.spyOn(console, 'error').mockImplementation();
    const { store } = await open({}, [{ id: 1 }, { id: 2 }]);
    const payload = [{ id: 1, locations: 7 }, { id: 2 }];
    // The answer is made by hand, so it borrows the identifier of the latest load. With another
    // one it would count as overtaken and be dropped.
    const meta = { requestId: store.getState().portal.bookings.cardsRequest };
    // The 7 under `locations` makes the first card fail while it is drawn. Its place is taken by
    // `broken_card`, and the second card stays.
    await change(() => store.dispatch({ type: fetchBookingCards.fulfilled.type, meta, payload }));
    expect(['broken_card', 'card_2', 'front_page'].map(has)).toEqual([true, true, true]);
    logged.mockRestore();
  });

  it('loads for another account or sign-in, and the wallet also for another country', async () => {
    const customer = employeeOf('ID');
    const { store, asked } = await open({ customer });
    // Requests for the cards first, for the wallet second.
    const counts = () => [asked(CARDS).length, asked('get_wallets').length];
    await change(() => openRoute('wallet'));
    // Coming back from another screen is no reason to load: both counts stay at 1.
    await change(() => navigationRef.goBack());
    expect(counts()).toEqual([1, 1]);
    // Another country touches the wallet alone, from 1 to 2.
    await change(() => store.dispatch(updateAppCountryCode('TH')));
    expect(counts()).toEqual([1, 2]);
    await change(() => store.dispatch(setUserInfo(userRecord(customer, 501))));
    expect(counts()).toEqual([2, 3]);
    // The same customer, whose session had expired.
    const access_token = tokenFor(customer.id, 501, 1);
    // The account is the same and only the token differs, yet both are loaded again.
    await change(() => store.dispatch(setUserInfo({ ...userRecord(customer, 501), access_token })));
    expect(counts()).toEqual([3, 4]);
    // The personal account sends no query, so splitting at the question mark leaves undefined. The
    // two later requests name company 501.
    expect(asked(CARDS).map((path) => decodeURIComponent(path).split('?')[1])).toEqual([
      undefined,
      'company_ids[]=501',
      'company_ids[]=501',
    ]);
  });

  it('shows the credit after a top-up', async () => {
    const { store, sandbox } = await open();
    await change(() => openRoute('wallet'));
    await change(() => store.dispatch(creditReported()));
    // The new amount is put in place only after the report has settled, so 99,000 can come only
    // from a load made on the return to the front page.
    sandbox.trouble.replies = [
      { path: 'get_wallets', body: { credit_wallet: { amount: 99_000 } } },
    ];
    await change(() => navigationRef.goBack());
    expect(store.getState().portal.user.ewallet?.amount).toBe(99_000);
  });

  it('shows the next customer nothing of the one whose session expired', async () => {
    const { store, sandbox } = await open();
    // Answers now take a second, which leaves time to see the page after the change of customer
    // and before her own data arrives.
    sandbox.trouble.delay = 1000;
    await change(() => store.dispatch(setUserInfo(userRecord(employeeOf('ID')))));
    expect(['rcv_recent_bookings', 'btn_wallet'].map(has)).toEqual([false, false]);
    await settled(1000);
    expect(has('rcv_recent_bookings')).toBe(true);
    // Nor of her own account, once she acts for a company.
    await change(() => store.dispatch(setUserInfo(userRecord(employeeOf('ID'), 501))));
    // Still within that second, the change from her own account to company 501 has already removed
    // the cards.
    expect(has('rcv_recent_bookings')).toBe(false);
  });

  it('shows no company’s credit as the customer’s own while that is loaded', async () => {
    const customer = employeeOf('ID');
    const { store, sandbox } = await open({ customer, companyId: customer.companies[0]?.id });
    expect(store.getState().portal.user.ewallet).not.toBeNull();
    // The wallet's next load fails, so the null expected below can come only from the change of
    // account, not from an answer.
    sandbox.trouble.replies = [{ path: 'get_wallets', status: 500, times: 1 }];
    await change(() => store.dispatch(setUserInfo(userRecord(customer))));
    expect(store.getState().portal.user.ewallet).toBeNull();
  });

  it('loads anew for an account that was left and taken up again under another screen', async () => {
    const customer = employeeOf('ID');
    const { store } = await open({ customer });
    // The whole record is kept, token included, so that taking it up again is no new sign-in.
    const { user } = store.getState();
    await change(() => openRoute('creation_stack'));
    await change(() => store.dispatch(setUserInfo(userRecord(customer, 501))));
    // The account now equals the one the page first loaded for, but that data went when the
    // company was taken up. Comparing accounts on the return would find no difference and leave
    // the page empty.
    await change(() => store.dispatch(setUserInfo(user)));
    await change(() => navigationRef.goBack());
    expect(has('rcv_recent_bookings')).toBe(true);
    expect(store.getState().portal.user.ewallet).not.toBeNull();
  });

  it('shows no bookings after a pull that failed', async () => {
    const { sandbox } = await open();
    // The first round fails and must empty the list. The second has no canned reply, so the
    // sandbox answers by itself and the bookings come back.
    for (const replies of [[{ path: CARDS, status: 500 }], []]) {
      sandbox.trouble.replies = replies;
      await pull();
      expect(has('rcv_recent_bookings')).toBe(!replies.length);
    }
  });

  it('drops overtaken answers', async () => {
    const { store, sandbox } = await open();
    // With `times: 1` a reply serves a single request, so successive loads take the replies in the
    // order of the list.
    const answer = (id: number, delay: number) => ({
      path: CARDS,
      body: { data: [{ id }] },
      delay,
      times: 1,
    });
    sandbox.trouble.replies = [
      { path: CARDS, status: 500, delay: 100, times: 1 },
      answer(1, 900),
      answer(2, 500),
      answer(3, 100),
    ];
    await change(() => store.dispatch(fetchBookingCards()));
    await change(() => store.dispatch(fetchBookingCards()));
    await change(() => store.dispatch(fetchBookingCards()), 200);
    // The first load failed after 100 ms, when two newer ones were under way. An overtaken failure
    // must not clear the cards.
    expect(has('rcv_recent_bookings')).toBe(true);
    await settled(1000);
    // Booking 2 came after 500 ms and booking 1 after 900 ms. The later arrival belongs to the
    // earlier request, so it is ignored.
    expect(['card_1', 'card_2'].map(has)).toEqual([false, true]);

    await change(() => store.dispatch(fetchBookingCards()));
    // The sign-out happens while booking 3 is still 100 ms away; its answer must not fill the
    // emptied list.
    await change(() => store.dispatch(logoutAction()), 200);
    expect(store.getState().portal.bookings.bookings).toEqual([]);
  });

  it('asks once for a sign-in that has expired', async () => {
    const { store, sandbox, host } = await open({}, []);
    // Three loads in a row are refused. If each of them asked for the login screen there would be
    // at least three calls, not the two expected.
    sandbox.trouble.replies = [
      { path: 'booking_cards', status: 401, body: { message: 'Expired' } },
    ];
    for (let count = 0; count < 3; count += 1)
      await change(() => store.dispatch(getNumberOfOngoingBookings()), 300);
    // And once by the HTTP client.
    expect(host.calls.filter(({ operation }) => operation === 'showLoginScreen')).toHaveLength(2);
  });
});

describe('a card', () => {
  // The identifier is text here, while the chat request further down is expected to carry the
  // number 7.
  const driver = { id: '7', name: 'Agus', phone: '+62815' };
  const fleet_partner = { id: 9, name: 'Fleet' };
  const card = { id: 5, status: 'driver_accept_booking', driver };

  // Each row lays its fields over `card`. A call needs a phone number, so a driver with only an id
  // offers none. Chat follows `chat_enable`, except that `fleet_timeout` offers it without the
  // flag, and a completed delivery offers neither, whether `status` or `ftl_status` says so.
  it.each<[RecentBookingRecord, boolean, boolean]>([
    [{ chat_enable: true }, true, true],
    [{ chat_enable: true, driver: { id: 7 } }, false, true],
    [{}, false, false],
    [{ is_ltl: true }, true, false],
    [{ is_ltl: true, chat_enable: true, ftl_status: 'delivery_completed' }, false, false],
    [{ status: 'fleet_timeout' }, false, true],
    [{ status: 'delivery_completed', chat_enable: true }, false, false],
  ])('with %j offers call: %s, chat: %s', async (fields, call, chat) => {
    await open({}, [{ ...card, ...fields }]);
    expect([has('btn_card_call'), has('btn_card_chat')]).toEqual([call, chat]);
  });

  it('chats through the host, the contact layer or support', async () => {
    const { host, store, sandbox } = await open({}, [{ ...card, chat_enable: true }]);
    // Loads the same booking with other fields and presses its chat button, so the three ways can
    // be tried on one page.
    const chatWith = async (fields: RecentBookingRecord) => {
      sandbox.trouble.replies = [
        { path: CARDS, body: { data: [{ ...card, chat_enable: true, ...fields }] } },
      ];
      await change(() => store.dispatch(fetchBookingCards()));
      await press('btn_card_chat');
    };
    await chatWith({});
    // After a fleet timeout the press leads to support instead of a driver.
    await chatWith({ status: 'fleet_timeout' });
    expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('SUPPORT_CONTACT');
    await chatWith({ fleet_partner });
    expect(screen.getByText('Fleet Partner')).toBeTruthy();
    // The list must match in length too: only the first of the three presses went straight to the
    // host's chat.
    expect(host.callsOf('openDriverChat')).toMatchObject([
      [{ id: '5', ftl_relation_id: '5', driver: { id: 7 } }],
    ]);
    // Signing out must also take away a choice that is still open.
    await change(() => store.dispatch(logoutAction()));
    expect(has('contact_layer')).toBe(false);
  });

  it('counts unread messages anew with a pull, but not at its end', async () => {
    const { host } = await open({}, [{ ...card, chat_enable: true }]);
    expect(has('txt_card_unread')).toBe(false);
    host.change({ unread: { driver: 3, support: 0 } });
    await pull();
    expect(screen.getByTestId('txt_card_unread')).toHaveTextContent('3');
    // One count was made at the first load and one when the pull began. A third would mean that
    // the end of the pull counted again.
    expect(host.callsOf('unreadLCLMessageCount')).toHaveLength(2);
  });
});

describe('the side menu', () => {
  it('asks a guest to sign in, and the services for nothing', async () => {
    const { host, sandbox } = await open({ customer: null });
    // The menu is opened again for each row, and 600 ms are allowed for the drawer to move.
    for (const row of ['MyBookings', 'Notifications']) {
      await press('hamburger', 600);
      expect(['Wallet', 'btn_view_profile', 'btn_signin_up'].map(has)).toEqual([
        false,
        false,
        true,
      ]);
      await press(row, 600);
    }
    // These are the names used on iOS, where the notifications row asks for a popup of its own
    // style.
    expect(
      host.calls.map(({ operation }) => operation).filter((name) => name.includes('Login')),
    ).toEqual(['showLoginPopup', 'showLoginPopupByStyle']);
    // No screen was opened beside the front page, and no request was sent.
    expect([openRoutes(), sandbox.requests]).toEqual([['screen'], []]);
  });

  it('knows the personal account wherever it stands among the companies', async () => {
    const customer = employeeOf('ID');
    const { host, store } = await open({ customer });
    const user = userRecord(customer);
    const employs = [...user.employs].reverse();
    // With `company` null the personal account is the one in use, and its row is `company_0`.
    // Pressing that row must not ask for a switch, even though the list is now reversed.
    await change(() => store.dispatch(setUserInfo({ ...user, company: null, employs })));
    await press('hamburger', 600);
    await press('sme_label_layout');
    await press('company_0');
    expect(host.callsOf('switchAccount')).toHaveLength(0);
    await press(`company_${employs[0]?.company.id}`);
    expect(host.callsOf('switchAccount')).toHaveLength(1);

    // Nobody hears the host's answer here.
    const shown = () => store.getState().setting.fullScreenLayout.viewModalName;
    // The loading popup waits for an answer from the host. None comes, so within twenty seconds it
    // must give way to an error by itself.
    expect(shown()).toBe('LOADING');
    await settled(20_000);
    expect(shown()).toBe('ERROR');
  });

  it('takes nobody for a guest before the host has said so', async () => {
    const { store } = await open();
    await change(() => store.dispatch(setUserInfo({ id: '' })));
    await press('hamburger', 600);
    const shown = () => ['Wallet', 'btn_view_profile', 'btn_signin_up'].map(has);
    // Until the host has spoken the menu keeps the wallet row but shows neither the profile nor
    // the sign-in button. The sign-out settles it.
    expect(shown()).toEqual([true, false, false]);
    await change(() => store.dispatch(logoutAction()));
    expect(shown()).toEqual([false, false, true]);
  });

  it('opens the inspector after ten presses without a pause', async () => {
    const { host } = await open({ customer: null });
    await press('hamburger', 600);
    // Gaps of 900 ms keep the count going, while the 1000 ms after the ninth press start it over.
    // Presses 10 to 19 are then ten in a row, so the inspector opens at the nineteenth and not at
    // the tenth.
    for (let count = 1; count <= 19; count += 1) {
      expect(host.callsOf('showNetworkInspectorDialog')).toHaveLength(0);
      await press('txt_version', count === 9 ? 1000 : 900);
    }
    expect(host.callsOf('showNetworkInspectorDialog')).toHaveLength(1);
  });
});

it('takes a double press on a service for one', async () => {
  const { host } = await open({ customer: null });
  const card = screen.getByTestId('FTL0');
  await fireEvent.press(card);
  // Going back after the first press uncovers the card again, so the second press, 300 ms later,
  // must be refused for its timing.
  await change(() => navigationRef.goBack(), 300);
  await fireEvent.press(card);
  // A single press sends these three events; a second one that counted would send them again.
  expect(host.tracked().map(({ eventName }) => eventName)).toEqual([
    'New_Booking_Main_Services_Book_Vehicle',
    'select_ftl_front_page',
    'Select FTL On Front Page',
  ]);
});

// Two pieces share a row unless the first is `image_only`, which fills its row alone. In second
// place such a piece joins the row like the others, so the last case gives 2 and 1.
it.each([
  [
    ['top', 'top', 'top'],
    [2, 1],
  ],
  [
    ['image_only', 'top'],
    [1, 1],
  ],
  [
    ['bottom', 'image_only', 'top'],
    [2, 1],
  ],
])('lays the news %j out in rows of %j', (positions, rows) => {
  expect(
    newsRows(positions.map((image_position) => ({ image_position }))).map((row) => row.length),
  ).toEqual(rows);
});

it('takes no link for a short one while their host is unset', () => {
  const link = `https://${deployment.frontPage.shortLinkHost}/sea`;
  expect(isDeeplinkOfKarvellon(link)).toBe(true);
  // An unset mark has to be skipped, because every text includes an empty one and any link would
  // then pass.
  const setting = jest.replaceProperty(deployment.frontPage, 'shortLinkHost', '');
  expect([link, 'quelvantrope-user://new'].map(isDeeplinkOfKarvellon)).toEqual([false, true]);
  // The settings object is shared, so the value is put back for the tests that follow.
  setting.restore();
});

// The symbol decides both the separator and the side it stands on, and one that isn't known falls
// back to rupiah. The fraction of 1500.2 is not written.
it.each([
  ['', 'Rp 1.500'],
  ['฿', '฿ 1,500'],
  ['₱', '₱ 1,500'],
  ['₫', '1.500 ₫'],
])('writes money with the symbol "%s"', (symbol, text) => {
  expect(getFeeString(1500.2, symbol)).toBe(text);
});
