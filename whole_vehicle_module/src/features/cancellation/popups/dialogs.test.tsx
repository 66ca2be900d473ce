/*
 * Drives the cancellation dialogs through a sandboxed backend with seeded bookings, and checks
 * both what they say and what their buttons set off. Some tests render a dialog alone with a
 * mocked `onClose`; others render the layer host or the tracking screen, where one dialog has to
 * give way to the next. Time is faked throughout, and many cases rest on whether an answer, a tap
 * or a piece of news comes first, so the delays and waits belong together.
 */
import { navigationRef } from '@common/navigation/navigation';
import { openBooking, renderTracking } from '@sandbox/openBooking';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { step } from '@sandbox/world/lifecycle';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { fetchCustomerQuotePayment } from '@vehicle/booking/state/paymentLoads';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { askForReason, cancelBooking, feeWarning } from '../cancel';
import { cancelToEditThunk } from '../retry';
import { BookingCanceled, DriverAssigned, DriverNotAvailble } from './driverOutcomes';
import { EditBooking } from './EditBooking';
import { LetUsHelp } from './LetUsHelp';

/**
 * Shared by all dialogs rendered alone, hence cleared before each test.
 */
const close = jest.fn();
/**
 * Presses by visible text and then lets `wait` pass; a test that depends on a slower effect has to
 * pass a longer one.
 */
const press = async (text: string, wait = 300) => {
  await fireEvent.press(screen.getByText(text));
  await settled(wait);
};

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  close.mockClear();
});
afterEach(() => jest.useRealTimers());

const unavailable = (inputs = {}) => <DriverNotAvailble onClose={close} {...inputs} />;
const canceled = <BookingCanceled onClose={close} />;

// Two timeouts still allow another try and a third ends them, unless `forceCancelToEdit` ends them
// at once. For a cancelled booking, the texts depend on whether the driver had been chosen and
// whether a credit was given.
test.each([
  ['assigning', { number_driver_timeout: 2 }, unavailable(), ['New Driver', 'Try Again']],
  ['assigning', { number_driver_timeout: 3 }, unavailable(), ['Cancel & Save', 'New Booking']],
  ['assigning', {}, unavailable({ forceCancelToEdit: true }), ['Cancel & Save', 'New Booking']],
  ['declined', {}, unavailable({ isBlockingTime: true }), ['Edit Time', 'Re-assigning']],
  ['canceledByDriver', {}, canceled, [/added Rp 2.500 to/, 'Book With Later Time']],
  [
    'canceledByAssigned',
    { customer_sorry_credit_amount: 5 },
    canceled,
    [/^Sorry but/, 'New Booking'],
  ],
  [
    'fleetOnly',
    {},
    <DriverAssigned key="" title="" onClose={close} />,
    ['Plate number varies', /Fleet/],
  ],
] as const)('the outcome of %s with %j is told', async (story, fields, dialog, texts) => {
  // Comes before rendering, since the dialogs take their contents from the store.
  await openBooking(story, { fields });
  await renderScreen(dialog);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});

// The same button leads to different modes, depending on what lies under the booking's screen: its
// own form directly beneath gives `create`, while another screen in between gives
// `cancel_to_edit`.
test.each([
  ['made in the form below', [], 'create'],
  ["opened from my bookings, over another one's form", ['general_module'], 'cancel_to_edit'],
])('a driver is asked again for a booking %s', async (_, between, mode) => {
  const { store, id } = await openBooking('assigning');
  await renderScreen(unavailable());
  const form = { name: 'creation_stack', state: { routes: [{ name: 'BookingStepThreeScreen' }] } };
  // The booking's module comes last and `index` points at it, as if its screen were the one in
  // front.
  const routes = [form, ...between.map((name) => ({ name })), { name: 'whole_vehicle_module' }];
  const rootState = jest.spyOn(navigationRef, 'getRootState');
  rootState.mockReturnValue({ routes, index: routes.length - 1 } as never);
  await press('Try Again', 2000);
  // Restored before the expectations, so that a failing one can't leave the false routes to later
  // tests.
  rootState.mockRestore();
  const { app, createBooking } = store.getState().vehicle;
  expect([createBooking.bookingId, app.bookingMode]).toEqual([id, mode]);
});

test('help opens the chat over the dialog', async () => {
  const { host } = await openBooking('searching', { market: 'TH' });
  await renderScreen(<LetUsHelp onClose={close} />);
  await press('Get CS Help');
  expect(host.callsOf('openCsChatHelper')).toHaveLength(1);
  // The chat lies over the dialog, so the customer finds it again after the chat.
  expect(close).not.toHaveBeenCalled();
});

test('who declines help is asked whether to cancel, and told of the refund', async () => {
  const { store } = await openBooking('searching', { market: 'TH' });
  // The whole layer host is needed, because the press swaps one layer for another and a dialog
  // rendered alone would not show the second.
  await renderScreen(<LayerFullScreen />);
  const help = openLayer({ name: LAYER_NAME.LET_US_HELP, childProps: { paymentRefundFee: 900 } });
  await act(async () => store.dispatch(help));
  await press('Cancel & Save');
  expect(screen.getByText(/^Are you sure you want to cancel\? ฿ 900 will be/)).toBeTruthy();
});

// Both payments are still awaited, so it is the method that separates the cases: the first is a
// virtual account and can be paid further, the second is not and is sent to a new edit.
test.each([
  ['pay_by_credit_and_online_payment', 'virtual_account_created', /^Pending Edits Payment/],
  ['pay_by_online_payment_2c2p', 'presigned', /^To confirm any booking edits/],
])('an edit by %s whose payment is %s says %s, and sticks to it', async (method, status, text) => {
  const fields = { status: 'driver_accept_booking', payment_method_for_non_bp: method };
  const { store, sandbox } = await openBooking('paidByTransfer', { fields });
  // Loads a quote payment of the given status through the real fetch, so the store changes as it
  // would from the server.
  const quote = async (payment: object) => {
    const body = { object: { payment } };
    sandbox.trouble.replies = [{ path: 'customer_quote_payment', status: 200, body }];
    await store.dispatch(fetchCustomerQuotePayment());
  };
  await quote({ id: 1, status });
  await renderScreen(<EditBooking onClose={close} />);
  // The status changes while the dialog is open. A dialog that followed the store would now leave
  // the pending payment and show other words.
  await act(() => quote({ id: 1, status: 'failed' }));
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ['searching', true],
  ['paidByTransfer', true],
  ['accepted', false],
] as const)('an edit of %s says that it withdraws the booking: %s', async (story, isSaid) => {
  await openBooking(story);
  await renderScreen(<EditBooking onClose={close} />);
  expect(screen.queryByText(/withdrawn until you confirm/) !== null).toBe(isSaid);
});

// The reload of the payment is held up for 3000 and the dialog opens after 100, while the answer
// is still out. What was paid before must go on counting as paid.
test('an edit tells the refund of what is paid, also while the payment is asked for anew', async () => {
  const { store, sandbox } = await openBooking('paidByTransfer');
  sandbox.trouble.replies = [{ path: 'section_type=customer_payment', delay: 3000 }];
  store.dispatch(getBookingDetail({}));
  await settled(100);
  await renderScreen(<EditBooking onClose={close} />);
  // The first digit may not be 0, since a missing refund would be shown as a zero sum and must not
  // pass.
  expect(screen.getByText(/Rp [1-9][\d.]+ will be credited/)).toBeTruthy();
});

test('a second tap on Cancel that acts after the answer sends nothing', async () => {
  const { store, sandbox } = await openBooking('lateToCancel');
  // The answer takes 200 and `press` waits 300 by default, so the second tap falls after the
  // answer has arrived.
  sandbox.trouble.replies = [{ path: '/cancel', delay: 200 }];
  store.dispatch(openLayer(feeWarning(100)));
  await renderScreen(<LayerFullScreen />);
  await press('Cancel');
  await press('Cancel', 1000);
  expect(screen.getByText('Pay Cancel Fee')).toBeTruthy();
  // The dialog on screen would look right even after two cancellations, so the requests themselves
  // are counted.
  expect(sandbox.requests.filter(({ path }) => path.endsWith('/cancel'))).toHaveLength(1);
});

// The first two rows fail to bring any reasons, by an error and by an empty answer. In the third
// the list is there, but sending the chosen reason is refused.
test.each([
  ['cannot be loaded', { path: 'action_reasons', status: 502 }, undefined],
  ['are none', { path: 'action_reasons', status: 200, body: { data: null } }, undefined],
  ['are refused', { path: '/cancel', status: 422 }, 'I entered a wrong address'],
])('reasons that %s can be left', async (_, reply, reason) => {
  const { store, sandbox } = await openBooking('canceled');
  sandbox.trouble.replies = [reply];
  store.dispatch(askForReason({}));
  await renderScreen(<LayerFullScreen />);
  await settled();
  if (reason) await press(reason);
  // None of these failures may raise an error popup, as the booking is cancelled already and the
  // customer just needs a way out.
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBeFalsy();
  await press('Close');
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ tabSelected: 2 });
});

// Listening stops while the request to withdraw the booking runs, and has to resume when it is
// refused. Otherwise the screen would get no more news of a booking that is still alive.
test('a booking that could not be cancelled for editing is listened to again', async () => {
  const { store, sandbox, listening, id } = await renderTracking(
    openSandbox(),
    'awaitingTransfer',
    {
      stack: 'BookingDetailScreen',
    },
  );
  const before = listening();
  // Guards the comparison at the end, which would also hold if nothing had been listened to in the
  // first place.
  expect(before).toEqual(expect.arrayContaining([expect.stringContaining(`bookings/${id}`)]));
  sandbox.trouble.replies = [{ path: 'cancel_to_edit', status: 422, delay: 500 }];
  await act(async () => {
    // Dispatched twice on purpose: a second call finds listening already stopped and must not make
    // that the state to return to.
    store.dispatch(cancelToEditThunk);
    store.dispatch(cancelToEditThunk);
  });
  // At 100 the refusal, due after 500, is still on its way.
  await settled(100);
  expect(listening()).toEqual([]);
  await settled(500);
  // Sorted on both sides, because the order of subscribing again doesn't matter.
  expect(listening().sort()).toEqual(before.sort());
});

test("news of a fleet's cancelled booking doesn't take the fee off the screen", async () => {
  const { store, sandbox } = await renderTracking(openSandbox(), 'fleetOnly', {
    stack: 'BookingDetailScreen',
  });
  const body = { customer_pay_cancel_fee: true, cancel_log_id: 1 };
  sandbox.trouble.replies = [{ path: '/cancel', status: 200, body }];
  // The answer is awaited here, so the fee is on screen before the news of the cancellation comes
  // in.
  await act(() => store.dispatch(cancelBooking(100)));
  step(sandbox, seededId('fleetOnly'), 'cancel', { by: 'customer' });
  await settled(1000);
  expect(store.getState().vehicle.booking.detail?.status).toBe('canceled');
  expect(screen.getByText('Pay Cancel Fee')).toBeTruthy();
});

// The reverse order of the test above: the news arrives while the request is still running. Which
// dialog follows is known from the answer alone, so nothing may open before it.
test.each([
  ['searching', /^Before you cancel/],
  ['helped', /^Before you cancel/],
  ['fleetOnly', 'Pay Cancel Fee'],
] as const)('news that overtakes the cancellation of %s leaves %s to come', async (story, text) => {
  const { store, sandbox, id } = await renderTracking(openSandbox(), story, {
    stack: 'BookingDetailScreen',
  });
  const body = { customer_pay_cancel_fee: story === 'fleetOnly', cancel_log_id: 1 };
  // `customer_pay_cancel_fee` decides the outcome: true leads to the fee, false to the question
  // for a reason.
  sandbox.trouble.replies = [{ path: `${id}/cancel`, status: 200, body, delay: 2000 }];
  await act(async () => {
    store.dispatch(cancelBooking(100));
    step(sandbox, id, 'cancel', { by: 'customer' });
  });
  // Just short of the answer at 2000. The booking is cancelled by now, yet no layer is open.
  await settled(1999);
  expect(store.getState().vehicle.booking.detail?.status).toBe('canceled');
  expect(store.getState().vehicle.app.layerFullScreen.name).toBe('');
  await settled(1000);
  expect(screen.getByText(text)).toBeTruthy();
});
