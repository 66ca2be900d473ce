/*
 * Runs the whole module against a sandbox backend with fake timers, and checks the lists, the
 * search, batches, replacements and tags. Most tests open a screen, script the backend's replies,
 * act through test IDs or list props, and then look at the screen, the store or the requests made.
 * Time moves only when a test lets it, so a delayed reply can be observed while it is still under
 * way. The tables at the end of the list tests call the wording helpers directly, without a
 * screen.
 */
import { navigationRef, openInnerScreen } from '@common/navigation/navigation';
import { forceReloadBookings } from '@common/state/actions';
import { forceOpenReimbursementAction } from '@general/core/appSlice';
import type { GeneralLaunchParams } from '@general/core/navigation';
import { GeneralModule } from '@general/GeneralModule';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { seededBatchId, seededId } from '@sandbox/world/booking/stories';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { batchPriceOf } from './batch/summary';
import { countKeyOf, emptyButtonOf, emptyKeyOf } from './lists/wording';
import { clearBookings, insertFilter } from './state/slice';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PAST = { stack: 'MyBookingsScreen', tabSelected: 1 };
const CARDS = 'get_booking_cards';

/**
 * Opens the module at a screen, by default the past tab. The result holds held and asked as
 * functions, so that each call reads the store and the request log as they are at that moment.
 */
const open = async (params: GeneralLaunchParams = PAST, replies: GivenReply[] = []) => {
  const opened = openSandbox();
  const { sandbox, store } = opened;
  // Replaces the replies given before instead of adding to them, so an earlier rule that wasn't
  // used up is gone after the next call.
  const give = (...given: GivenReply[]) => {
    sandbox.trouble = { ...sandbox.trouble, replies: given };
  };
  // Must come before the render, because the lists send their first requests as they mount.
  give(...replies);
  await renderScreen(<GeneralModule />, params);
  await settled(200);
  const held = () => store.getState().general.myBookings;
  const asked = (part: string) => sandbox.requests.filter(({ path }) => path.includes(part)).length;
  return { ...opened, give, held, asked };
};
const press = async (testID: string, wait = 0) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled(wait);
};
const list = (keyView = 'past') => screen.getByTestId(`list_${keyView}`);
/**
 * Calls the list's prop directly, as nothing scrolls here. The list has to be on screen: on the
 * failure page there is no such test ID and the lookup throws.
 */
const reachEnd = () => act(() => list().props.onEndReached());
const pull = () => act(() => list().props.refreshControl.props.onRefresh());
const go = async (name: string, params?: object) => {
  await act(() => openInnerScreen(name, params));
  await settled(600);
};

describe('the lists', () => {
  it('say that a first load has failed, and ask again for a page at the next look', async () => {
    const { give, held, asked } = await open(PAST, [
      { path: CARDS, status: 500, times: 1 },
      { path: 'sub_accounts', status: 500, times: 1 },
    ]);
    await press('btn_try_again');
    // Only the page of the active tab is built, so neither opening nor trying again may ask for
    // the upcoming bookings.
    expect(asked('scope=upcoming')).toBe(0);
    // The first request for sub-accounts failed too, and the retry asks for them along with the
    // cards.
    expect(held().subAccounts.list).not.toEqual([]);

    give({ path: CARDS, status: 500, times: 1 });
    await reachEnd();
    await settled(1000);
    // The failed page isn't asked for again by itself: nextPage hasn't changed, so the paging
    // effect doesn't run. The next reachEnd does it.
    expect(asked('?page=2')).toBe(1);

    give({ path: CARDS, delay: 100 });
    await reachEnd();
    // The reply takes 100 ms, so this second call finds a request under way and is dropped. That
    // leaves two requests for page 2 in all, the failed one and this one.
    await reachEnd();
    await settled(200);
    expect(asked('?page=2')).toBe(2);
    expect(held().bookings.completed.list).toHaveLength(10);
  });

  it('keep their cards through a pull, and page on after one that failed', async () => {
    const { give, held } = await open();
    give({ path: CARDS, status: 500, delay: 100, times: 1 });
    await pull();
    // The failing reply is still 100 ms away here, and the five cards must already be in view
    // during the pull.
    expect(screen.getAllByTestId(/^booking_card_/)).toHaveLength(5);
    await settled(200);
    await reachEnd();
    await settled();
    // Five cards kept from before and five from the second page: the failed pull must not lose the
    // link to the next page.
    expect(held().bookings.completed.list).toHaveLength(10);
  });

  it('go on while too few cards have come to fill the screen', async () => {
    const pageOf = (page: number, path: string) => {
      // Each page brings one card that is kept and one that the list leaves out, so the list grows
      // by one at a time.
      const data = [{ id: page }, { id: 10 + page, is_ltl: true }];
      return { path, status: 200, body: { data, pagination: { next_page: `?n=${page + 1}` } } };
    };
    const further = [2, 3, 4, 5, 6].map((page) => pageOf(page, `?n=${page}`));
    const { held } = await open(PAST, [pageOf(1, 'scope=completed'), ...further]);
    for (const _ of further) await settled();
    // Paging stops by itself at five cards, although a sixth page is on offer.
    expect(held().bookings.completed.list?.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5]);
  });

  it('go on past a page that has no card to show', async () => {
    const { give, held } = await open();
    // The link has to differ from the present one, because the paging effect runs on a change of
    // nextPage. Its suffix still leads to the real second page.
    const pagination = { total_count: 9, next_page: `${held().bookings.completed.nextPage}&on=1` };
    const body = { data: [{ id: 1, is_ltl: true }], pagination };
    give({ path: CARDS, status: 200, body, times: 1 });
    await reachEnd();
    await settled();
    // The page with nothing to show leaves the count at 5, equal to the count before, so usePaging
    // goes straight on. The scripted reply serves once, and the following request brings five real
    // cards.
    expect(held().bookings.completed.list).toHaveLength(10);
  });

  it('stay as they are when the customer comes back to them', async () => {
    const { sandbox } = await open();
    const { length } = sandbox.requests;
    await go('SearchBookingsScreen');
    await act(() => navigationRef.goBack());
    await settled(600);
    // The search opens on top of the list, which stays mounted, so coming back starts no load.
    expect(sandbox.requests).toHaveLength(length);
  });

  it.each([forceReloadBookings(), clearBookings(), insertFilter({ dateRange: null })])(
    'load once more after $type',
    async (action) => {
      const { store, asked } = await open();
      await act(() => store.dispatch(action));
      await settled();
      // One request from opening and one after the action. A third would mean that the filter
      // effect and the reload of an emptied list had both fired.
      expect(asked(CARDS)).toBe(2);
      expect(list()).toBeTruthy();
    },
  );

  // The second row has a total of 0 and still gets a text, because inbound bookings are checked
  // before the total.
  it.each([
    [0, false, false, ''],
    [0, true, true, 'outboundFound'],
    [1, true, false, 'bookingFound'],
    [2, false, false, 'bookings'],
  ])('count %i (filter %s, inbound %s) as "%s"', (total, hasFilter, showsInbound, key) => {
    expect(countKeyOf({ total, hasFilter, showsInbound })).toBe(key);
  });

  // The fourth row is the unknown customer: no sentence, but still a button. In the second row a
  // search is on, yet the button creates a booking, since the customer has none that a cleared
  // filter could show.
  it.each([
    ['saved', false, false, 'emptySavedBooking', undefined],
    ['saved', false, true, 'noBookingsToShow', 'createNewBooking'],
    ['past', false, true, 'hasNotBooking', 'createNewBooking'],
    ['past', undefined, false, '', 'createNewBooking'],
    ['past', true, true, 'noBookingsToShow', 'allPastBookings'],
    ['ongoing', true, false, 'noOngoingBookings', 'createNewBooking'],
  ] as const)(
    'word an empty %s (booked %s, search %s)',
    (keyView, hasBookings, isSearching, ...words) => {
      const empty = { keyView, hasBookings, isSearching, showsInbound: false };
      expect([emptyKeyOf(empty), emptyButtonOf(empty)]).toEqual(words);
    },
  );
});

describe('the search', () => {
  it('starts from the filter, and offers only what would change it', async () => {
    const { store, held } = await open();
    await act(() => store.dispatch(insertFilter({ option: 'job_order_number', key: 'PO' })));
    await go('SearchBookingsScreen');
    const button = () => screen.getByTestId('SearchBtn');
    expect(screen.getByTestId('number')).toHaveDisplayValue('PO');
    // The form holds just what the filter already says, so there is nothing to search for.
    expect(button()).toBeDisabled();
    await press('option-2');
    expect(button()).toBeDisabled();
    await press('option-5');
    await press('bookingType-lcl');
    // Pressing the option a second time must not lose the type chosen under it, as the resulting
    // filter shows.
    await press('option-5');
    await press('SearchBtn');
    expect(held().filter).toEqual({ option: 'booking_type', key: 'lcl' });
    expect(screen.getByText('LCL')).toBeTruthy();
  });

  it('takes no dates from a cancelled picker, and remembers those that were picked', async () => {
    const { host, held } = await open();
    const pick = async (range?: { fromTime: number; toTime: number }) => {
      await press('btn_pickup_date', 500);
      await press('pickup_date_1', 500);
      host.answerDates(range);
      await settled(500);
    };
    // An answer without a range stands for a cancelled picker, and must leave both the filter and
    // the remembered dates unset.
    await pick();
    expect([held().filter, held().dateRangeOption]).toEqual([undefined, undefined]);
    const dateRange = { fromTime: 1_709_640_000, toTime: 1_709_726_400 };
    await pick(dateRange);
    expect(held().filter).toEqual({ dateRange });
    await screen.unmount();
    // Leaving the screen drops the filter but keeps the picked dates for the next visit.
    expect([held().filter, held().dateRangeOption]).toEqual([undefined, dateRange]);
  });
});

it('opens a review that the host has asked for, once', async () => {
  const { store } = await open();
  await act(() => store.dispatch(forceOpenReimbursementAction({ bookingID: 7 })));
  // The action spells the field bookingID, while the screen's params carry it as bookingId.
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    params: { stack: 'ReviewReimbursementScreen', booking: { bookingId: 7 } },
  });
  await act(() => navigationRef.goBack());
  // Going back must end on the list. If the request stayed pending, the review would open again.
  expect(navigationRef.getCurrentRoute()?.name).toBe('MyBookingsScreen');
});

// Rp and ₫ group thousands with dots, the others with commas. The lowercase rp falls among the
// others, so the match is case-sensitive, and 1234.5 shows that fractions are rounded.
it.each([
  ['Rp', 1_500_000, 'Rp 1.500.000'],
  ['฿', 1234.5, '฿ 1,235'],
  ['₫', 2500, '₫ 2.500'],
  ['rp', 2500, 'rp 2,500'],
])('writes a batch price in %s', (currency, totalFee, text) => {
  expect(batchPriceOf({ currency, totalFee, statusSummaryV2: {} })).toBe(text);
});

it("draws a batch without a name or a price, and never with another one's summary", async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { give } = await open({ stack: 'AboutScreen' });
  await go('BatchBookingDetailScreen', { batchId: seededBatchId() });
  expect(screen.getByText('6 Total Bookings')).toBeTruthy();
  await press('backBtn');
  // Has a fee and a count but neither name nor currency, so the price is drawn as a dash while the
  // count of 3 still appears.
  const summary = { id: 5, total_fee: '1.500', bookings_count: 3 };
  give({ path: '/batches/', body: { object: summary }, times: 1 });
  await go('BatchBookingDetailScreen', { batchId: 5 });
  expect(screen.getByTestId('batchPricing')).toHaveTextContent('–');
  expect(screen.getByText('3 Total Bookings')).toBeTruthy();
  await press('backBtn');
  // Without times, this reply isn't limited to one request.
  give({ path: 'batch', status: 500 });
  await go('BatchBookingDetailScreen', { batchId: 6 });
  expect(screen.getByTestId('batchPricing')).toHaveTextContent('–');
  // The summary failed to load, so the label stands without a number. A 3 here would have been
  // left over from the batch opened before.
  expect(screen.getByText('Total Bookings')).toBeTruthy();
});

it('loads a replacement with a pull where its first load has failed', async () => {
  const bookingId = seededId('replacement');
  await open({ stack: 'AboutScreen' }, [{ path: `/bookings/${bookingId}`, status: 500, times: 1 }]);
  await go('ReplacementScreen', { bookingId });
  // The failed screen must still offer its pull. The scripted 500 is used up by then, so this load
  // succeeds.
  await act(() => screen.getByTestId('replacement').props.refreshControl.props.onRefresh());
  await settled();
  expect(screen.getByTestId(`booking_card_${bookingId}`)).toBeTruthy();
});

it('forgets the search and the order of tags on leaving', async () => {
  const { held } = await open({ stack: 'AboutScreen' });
  await go('SelectSubAccountTagScreen', { booking: { id: seededId('tagged') } });
  await press('btn_sort_tags', 500);
  await press('a-z-2', 500);
  await fireEvent.changeText(screen.getByTestId('input_search_tag'), 'a');
  await settled(300);
  expect(screen.getAllByTestId(/^tag_/).length).toBeGreaterThan(0);
  // The tags can't be sorted while a search is on, which is why the order is chosen before the
  // text is typed.
  expect(screen.getByTestId('btn_sort_tags')).toBeDisabled();
  await press('backBtn', 500);
  // Both values live in the store, which outlasts the screen, so leaving has to reset them: the
  // order to its default and the search results to undefined.
  expect(held().selectedSortTag.id).toBe('default-1');
  expect(held().subAccounts.searchList).toBeUndefined();
});
