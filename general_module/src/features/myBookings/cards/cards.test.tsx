/*
 * Runs the booking cards against the sandbox with a fixed clock, and checks where taps lead, what
 * bare records show and how deadlines pass. Cards draws the list that the store holds, load fills
 * it by dispatching finished actions, and show does both and waits. Tests move time by hand, so
 * the seconds in the expected texts follow from the numbers given to the records. A second load
 * updates cards that are already mounted, which several cases depend on.
 */
import { navigationRef, openRoutes, resetRoutes } from '@common/navigation/navigation';
import { provideAddressOpener } from '@common/platform/openAddress';
import { updatePaymentFromWholeVehicle } from '@common/state/actions';
import { getStore } from '@common/state/store';
import * as texts from '@general/translate';
import { holdAppState } from '@sandbox/appState';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { KeyView } from '../constants';
import { useMyBookings } from '../state/selectors';
import { updatePaymentStatus } from '../state/slice';
import type { BookingCardRecord as Card } from '../types';
import { GeneralBookingCard } from './GeneralBookingCard';

let world: ReturnType<typeof openSandbox>;
let changeAppState: ReturnType<typeof holdAppState>;

// Records built inside a test count their deadlines from Date.now(), so the fake clock has to come
// first.
beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-05T03:00:00Z') });
  world = openSandbox();
  changeAppState = holdAppState();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * The list is the upcoming one whatever the keyView. Keys stay the same over a reload, so a card
 * keeps its state.
 */
const Cards = ({ keyView }: { keyView: KeyView }) =>
  useMyBookings(({ bookings }) => bookings.upcoming.list)?.map((item) => (
    <GeneralBookingCard key={item.id ?? item.lcl_booking_id} item={item} keyView={keyView} />
  ));

/**
 * The pending and fulfilled actions carry the same meta, like one finished request, so nothing has
 * to be fetched.
 */
const load = (...list: Card[]) => {
  const meta = { requestId: 'load', arg: { refreshing: true, scrollDownToRefresh: true } };
  const payload = { list, total: list.length, nextPage: '' };
  getStore().dispatch({ type: 'GENERAL/GET_MY_BOOKINGS/pending', meta });
  getStore().dispatch({ type: 'GENERAL/GET_MY_BOOKINGS/fulfilled', meta, payload });
};
const show = async (cards: Card[], keyView: KeyView = 'ongoing') => {
  load(...cards);
  await renderScreen(<Cards keyView={keyView} />);
  await settled();
};
/**
 * By default a lookup skips what is hidden from accessibility and would throw.
 */
const tap = (testID: string) =>
  fireEvent.press(screen.getByTestId(testID, { includeHiddenElements: true }));
const opened = () => navigationRef.getCurrentRoute();
const held = () => getStore().getState().general;
const beAway = async (milliseconds: number) => {
  await changeAppState('background');
  await settled(milliseconds);
  await changeAppState('active');
};

/**
 * left is in milliseconds and expired_at in seconds, so 2500 gives a deadline 2.5 s from now. more
 * replaces top-level fields as a whole, so changes to single payment fields go in the third
 * argument.
 */
const unpaid = (left: number, more?: Card, payment?: Card['payment']): Card => ({
  id: 1,
  status: 'locating_driver',
  currency: 'Rp',
  payment: {
    id: 'p1',
    status: 'initiated',
    provider: 'VESK',
    amount: 25000,
    expired_at: (Date.now() + left) / 1000,
    ...payment,
  },
  ...more,
});
const shipment: Card = {
  lcl_booking_id: 'sea-1',
  vesk_number: 'VK1',
  service_type: { name: 'P2D' },
  status_id: 7,
};
const driven: Card = {
  id: 2,
  status: 'delivery_in_progress',
  chat_enable: true,
  driver: { id: '12', name: 'Agus Pratama', phone: '+62 811' },
};

describe('opening', () => {
  const from = { navigationFromModule: 'general_module' };
  const vehicle = (stack: string, more?: object) => ({
    name: 'whole_vehicle_module',
    params: { stack, booking: { isInbound: false, isEditFlow: false, ...more } },
  });
  const sea = (stack: string, more?: object) => ({
    name: 'maritime_module',
    params: { navigationConfig: { stack, ...from }, booking: { booking_id: 'sea-1', ...more } },
  });

  // Each row gives the button, the card, its list and the route expected on top. toMatchObject
  // compares only the fields named, so a row states what sets its case apart. leftBtn, for one,
  // opens the live map for a van on its way, but the details for an approved one.
  test.each<[string, Card, KeyView, object]>([
    ['leftBtn', driven, 'ongoing', vehicle('LiveMapScreen', { bookingId: 2 })],
    ['leftBtn', { id: 2, status: 'approved' }, 'ongoing', vehicle('BookingDetailScreen')],
    ['rightBtn', driven, 'past', vehicle('BookingDetailScreen', { isInbound: true })],
    ['PaymentFTL', unpaid(0), 'ongoing', vehicle('PaymentDetailScreen')],
    ['PaymentFTL', unpaid(0, {}, { host: 'page' }), 'ongoing', vehicle('Payment2c2pScreen')],
    ['PaymentFTL', unpaid(0, {}, { status: 'presigned' }), 'ongoing', { name: 'screen' }],
    [
      'ReimbursementStrip',
      { id: 2, need_confirmation: true },
      'saved',
      vehicle('ReviewReimbursementScreen'),
    ],
    ['leftBtn', shipment, 'ongoing', sea('LiveTracking', { isOnGoing: true })],
    ['rightBtn', shipment, 'saved', sea('Full_receipt', { isOnGoing: false })],
    ['leftBtn', { ...shipment, status_id: 11 }, 'past', sea('BookingStep1', { flow: 'duplicate' })],
    ['PaymentStrip', { ...shipment, payment: {} }, 'ongoing', sea('Payment')],
    [
      'ReimbursementStrip',
      { ...shipment, need_confirmation: true },
      'ongoing',
      sea('Review_Reimbursement'),
    ],
  ])('%s on the card %j', async (testID, card, keyView, route) => {
    await show([card], keyView);
    await tap(testID);
    expect(opened()).toMatchObject(route);
  });

  // The lowest route has the same name as the one to open. Three entries at the end show that a
  // new one is pushed instead of going back to it.
  test('a van lies over the list, also where another one lies below', async () => {
    await show([driven]);
    await act(() => resetRoutes({ name: 'whole_vehicle_module' }, { name: 'screen' } as never));
    await settled();
    await tap('rightBtn');
    expect(openRoutes()).toEqual(['whole_vehicle_module', 'screen', 'whole_vehicle_module']);
  });

  // The card opens the details at 0 ms, and the taps at about 300 and 600 ms change nothing. The
  // one at about 1200 ms opens the live map. The ignored taps are tracked too, which makes four.
  test('the card and its buttons share one quiet period, and every tap is reported', async () => {
    await show([driven]);
    await tap('booking_card_2');
    await settled(300);
    await tap('leftBtn');
    await settled(300);
    await tap('leftBtn');
    expect(opened()?.params).toMatchObject({ stack: 'BookingDetailScreen' });
    await settled(600);
    await tap('leftBtn');
    expect(opened()?.params).toMatchObject({ stack: 'LiveMapScreen' });
    expect(world.host.callsOf('trackEvent')).toHaveLength(4);
  });
});

// The text found first proves that cards were drawn; without it the absence checks would also pass
// on an empty screen.
test('bare records show no missing value, and a door-to-door one without id nothing', async () => {
  await show([
    { id: 3, status: 'delivery_completed', driver: {}, need_confirmation: true },
    { ...shipment, vesk_number: null, payment: {}, locations: null },
    { lcl_booking_id: 'sea-2', service_type: { name: 'D2D' } },
  ]);
  expect(screen.getByText('Click to review reimbursement')).toBeTruthy();
  expect(screen.queryByText(/undefined|null|NaN|\(\)/)).toBeNull();
  expect(screen.queryByTestId('booking_card_sea-2')).toBeNull();
});

test('chat leads to the host, to the choice of driver or fleet, or to support', async () => {
  await show([driven]);
  await tap('chatIcon');
  const [[sent]] = world.host.callsOf('openDriverChat') as [[unknown]];
  // The request may arrive as text or as an object. Ids change type on the way: '12' becomes 12
  // and 2 becomes '2'.
  expect(typeof sent === 'string' ? JSON.parse(sent) : sent).toMatchObject({
    driver: { id: 12 },
    ftl_relation_id: '2',
    options: { wentFrom: 'myBookings', bookingID: 2 },
  });

  // With a driver and a fleet both known, the popup opens instead.
  await act(() => load({ ...driven, fleet_partner: { id: '5' } }));
  await tap('chatIcon');
  expect(held().app.contactPopup.booking?.fleet_partner?.id).toBe(5);

  await act(() => load({ ...driven, status: 'fleet_timeout' }));
  await tap('chatIcon');
  expect(getStore().getState().setting.fullScreenLayout.viewModalName).toBe('SUPPORT_CONTACT');
  // Only the first of the three chat taps reached the host. The reloads kept the block mounted, so
  // the unread count was asked once.
  expect(world.host.callsOf('openDriverChat')).toHaveLength(1);
  expect(world.host.callsOf('unreadLCLMessageCount')).toHaveLength(1);
});

test('the chat button counts the unread messages', async () => {
  // Must be set before show, since the count is asked only when the block mounts.
  world.host.change({ unread: { driver: 3, support: 0 } });
  await show([driven]);
  expect(screen.getByTestId('unreadBadge')).toHaveTextContent('3');
});

test('the driver and the depot are dialled', async () => {
  const open = jest.fn();
  provideAddressOpener({ open });
  await show([driven, { ...shipment, status_id: 1, lcl_depot: { contact_phone: '021 55' } }]);
  await tap('callIcon');
  await tap('callDepot');
  expect(open.mock.calls).toEqual([['tel:+62811'], ['tel:02155']]);
});

test('a remaining time is the same after a reload and stops at 0, and overtime counts up from its own estimate', async () => {
  // seconds counts from the moment of the call: 180 is an estimate three minutes ahead, -120 one
  // that passed two minutes ago, which 60 s later makes 3m overtime.
  const estimated = (current_estimate_status: string, seconds: number): Card => ({
    ...driven,
    tally_info: {
      tally_enabled: true,
      current_estimate_status,
      original_estimate_values: [Date.now() / 1000 + seconds],
    },
  });
  // Kept in a constant so that the reload brings a new object with the same estimate. After 60 of
  // the 180 s both draws read 2m; 180 s later the estimate is 60 s past, and the text stays at 0.
  const card = estimated('remaining', 180);
  await show([card]);
  await settled(60_000);
  expect(screen.getByText('2m remaining')).toBeTruthy();
  await act(() => load({ ...card }));
  expect(screen.getByText('2m remaining')).toBeTruthy();
  await settled(180_000);
  expect(screen.getByText('0m remaining')).toBeTruthy();
  await act(() => load(estimated('over_time', -120)));
  await settled(60_000);
  expect(screen.getByText('3m overtime')).toBeTruthy();
});

describe('deadlines', () => {
  // The text runs one second below the time left, so 2.5 s reads 1s. A second later 1.5 s remain
  // and the payment expires, in the store as well as on the card.
  test('a payment expires on the tick in its last second', async () => {
    await show([unpaid(2500)]);
    expect(screen.getByText('Pay Rp 25.000 (1s left)')).toBeTruthy();
    await settled(1000);
    expect(screen.getByText('PAYMENT TIME EXPIRED')).toBeTruthy();
    expect(screen.getByText('Duplicate')).toBeTruthy();
    expect(held().myBookings.bookings.upcoming.list?.[0]?.payment?.status).toBe(
      'virtual_account_timeout',
    );
  });

  // Without a company the limit is 10 minutes, with one it is an hour. Both cases start just above
  // it and reach it after one second.
  test.each([
    [null, 602_000, '10m 0s'],
    [12, 3_602_000, '1h 0m'],
  ])('company %s: the time turns red in time', async (company_id, left, text) => {
    await show([unpaid(left, { company_id })]);
    expect(screen.getByTestId('timeLeft')).toHaveStyle({ color: '#282828' });
    await settled(1000);
    expect(screen.getByTestId('timeLeft')).toHaveTextContent(`(${text} left)`);
    expect(screen.getByTestId('timeLeft')).toHaveStyle({ color: 'red' });
  });

  test('a tick draws nothing but its own text', async () => {
    await show([unpaid(65_000)]);
    // The spy comes after the first draw, so it records only what the tick asks for. A key beyond
    // these three would mean that more than the timer text was drawn again.
    const asked = jest.spyOn(texts, 'myBookingsTranslate');
    await settled(1000);
    const keys = new Set(asked.mock.calls.map(([key]) => key));
    expect([...keys].sort()).toEqual(['tallyMinute', 'tallySeconds', 'timeLeft']);
  });

  // Of 66 s, 30 pass away and 1 after the return, so 35 are left and the text reads 34s.
  test('time away counts, and a deadline that passes there expires nothing', async () => {
    await show([unpaid(66_000)]);
    await beAway(30_000);
    await settled(1000);
    expect(screen.getByText(' (34s left)')).toBeTruthy();

    // The deadline passes 25 s before this return. The strip loses its time but still asks for the
    // payment.
    await beAway(60_000);
    await settled(2000);
    expect(screen.getByText('Pay Rp 25.000')).toBeTruthy();
  });

  test('a card that is first drawn in the background catches up on return', async () => {
    AppState.currentState = 'background';
    await show([unpaid(66_000, { currency: '฿' })]);
    // Moves the date without firing timers, unlike beAway, so the card has to work out the time
    // left anew on return.
    jest.setSystemTime(Date.now() + 30_000);
    await changeAppState('active');
    await settled(1000);
    expect(screen.getByText('Pay ฿ 25,000 (34s left)')).toBeTruthy();
  });

  test('a payment that has failed is over, and asks for nothing', async () => {
    await show([unpaid(5500)]);
    await act(() => {
      // Some five seconds were left, so the failed status ends the payment and not the clock. The
      // id is text here, although the record holds the number 1.
      getStore().dispatch(updatePaymentStatus({ bookingId: '1', status: 'failed' }));
    });
    expect(screen.queryByTestId('PaymentFTL')).toBeNull();
    expect(screen.getByText('PAYMENT TIME EXPIRED')).toBeTruthy();
    expect(screen.getByText('Duplicate')).toBeTruthy();
  });

  test('a payment settled in the booking gives way, and a later one is asked for', async () => {
    await show([unpaid(60_000)]);
    await act(() => {
      getStore().dispatch(updatePaymentFromWholeVehicle({ id: 1, paymentStatus: 'paid' }));
    });
    expect(screen.queryByTestId('PaymentFTL')).toBeNull();
    expect(screen.getByText('ASSIGNING')).toBeTruthy();
    // The same booking with another payment id: the paid state of p1 must not hold back the
    // request for p2.
    await act(() => load(unpaid(31_000, {}, { id: 'p2' })));
    expect(screen.getByText('Pay Rp 25.000 (30s left)')).toBeTruthy();
  });

  test('at a review’s end a van leaves the list, and a shipment asks for its payment', async () => {
    const end = Date.now() / 1000 + 3;
    const due = { need_confirmation: true, company_id: 12 };
    // A van's review ends 1440 minutes after completed_at, so that is set a day before end, while
    // the shipment names its end directly. Both have 3 s left and read 2s.
    await show([
      { ...due, id: 2, completed_at: end - 1440 * 60 },
      {
        ...due,
        ...shipment,
        reimbursements_timeout_at: end,
        payment: {},
        is_pay_now: true,
        remaining_payment: 5000,
      },
    ]);
    expect(screen.getAllByText('Review reimbursements (2s left)')).toHaveLength(2);
    await settled(2000);
    expect(screen.queryByTestId('booking_card_2')).toBeNull();
    expect(screen.getByText('rp 5.000 (pay now)')).toBeTruthy();
  });
});
