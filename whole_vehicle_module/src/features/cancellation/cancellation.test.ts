/*
 * Runs the cancellation, retry and change flows against a sandbox server and a real store, and
 * judges them by the popup left open and the requests sent. A story names the state in which a
 * booking is opened; canned replies in sandbox.trouble then refuse, delay or lose single answers.
 * The clock is fake, so a flow that waits is dispatched without await and driven on with settled.
 * Awaiting such a dispatch directly would leave nobody to move the clock.
 */
import { Toast } from '@common/ui/Toast';
import { openBooking } from '@sandbox/openBooking';
import { settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { step } from '@sandbox/world/lifecycle';
import { clearBooking, setQuotePayment } from '@vehicle/booking/state/actions';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { setForceChangeConfirmPopUp } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { cancelAndSave, cancelBooking, confirmFinePayment, onPressCancelBooking } from './cancel';
import { openChangeConfirmPopup } from './changes';
import {
  cancelToEditThunk,
  checkPickupTimeToRetryBookingThunk,
  editFetchCheckingCancel,
} from './retry';

type World = Awaited<ReturnType<typeof openBooking>>;
const layerOf = ({ store }: World) => store.getState().vehicle.app.layerFullScreen;
/**
 * Reduces each writing request to its method, last path segment and status, such as "POST cancel
 * 200". Reads are left out, so an empty list means that nothing was changed.
 */
const changesOf = ({ sandbox }: World) =>
  sandbox.requests
    .filter(({ method, path }) => method !== 'GET' && path.includes('booking'))
    .map(({ method, path, status }) => `${method} ${path.split('/').at(-1)} ${status}`);
/**
 * Adds to the replies instead of replacing them, so one test can prepare several paths.
 */
const answerWith = ({ sandbox }: World, path: string, body: object) =>
  sandbox.trouble.replies.push({ path, status: 200, body });

/**
 * In seconds, as pickup_time is counted below; the fake clock wants milliseconds and multiplies it
 * back.
 */
const NOW = Date.UTC(2026, 11, 28, 5) / 1000;
// queueMicrotask stays real, so work queued with it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ now: NOW * 1000, doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

/**
 * Fee and recovery together, to show which of them wins: recovery while nobody has taken the
 * booking, the fee afterwards.
 */
const ALL = { allowed_cancel: true, allowed_recovery: true, penalty_fee: 50_000 };
const REFUND = { ...ALL, payment_refund_fee: 900 };

// The rows go through the choice from top to bottom. The first is sent to support although its
// terms allow cancelling, because delivery has begun. A null permission counts as a refusal. A
// fleet alone rules out recovery and brings up the 50,000. With a fee of 0 only the question is
// left, carrying the refund of 900.
test.each([
  ['inProgress', ALL, true, 'CONTACT_WITH_CS_TO_CANCEL', undefined],
  ['searching', { ...ALL, allowed_cancel: null }, true, 'CONTACT_WITH_CS_TO_CANCEL', undefined],
  ['searching', ALL, true, 'BOOKING_CANCELLATION', undefined],
  ['searching', REFUND, false, 'LET_US_HELP', { paymentRefundFee: 900 }],
  ['fleetOnly', ALL, true, 'LAST_MINUTE_CANCEL_FEE', { penaltyFee: 50_000 }],
  [
    'accepted',
    { ...REFUND, penalty_fee: 0 },
    true,
    'CONTACT_WITH_CS_TO_CANCEL',
    { isCancelAndSave: true, paymentRefundFee: 900 },
  ],
] as const)(
  'cancel on %s with %j, tipping %s, opens %s',
  async (story, terms, tip, name, inputs) => {
    const world = await openBooking(story);
    answerWith(world, 'check_cancelable', terms);
    await world.store.dispatch(onPressCancelBooking(tip));
    expect([layerOf(world).name, layerOf(world).childProps]).toEqual([LAYER_NAME[name], inputs]);
  },
);

test.each([true, false])('a late cancellation is sent once; dispatching %s', async (isOn) => {
  const world = await openBooking('lateToCancel');
  const { store, sandbox } = world;
  sandbox.world.settings.enable_booking_dispatching_service = isOn;
  // The setting has to be in the store as well, since isDispatching reads it from the state.
  store.dispatch({ type: 'app/setServerConfig', payload: sandbox.world.settings });
  // Both presses start before any answer, and together they may show up as one POST only.
  await Promise.all([store.dispatch(cancelBooking(7)), store.dispatch(cancelBooking(7))]);
  const { name, childProps } = layerOf(world);
  expect(name).toBe(LAYER_NAME.PAY_CANCEL_FEE);

  const confirm = () =>
    store.dispatch(confirmFinePayment({ cancelLogId: Number(childProps?.cancelLogId) }));
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const refusal = { status: 422, body: { message: 'Not now' } };
  // Used up by the first confirmation: that one gets 422 and shows the server's message, the
  // second gets through with 200.
  sandbox.trouble.replies = [{ path: 'fine_payment', ...refusal, times: 1 }];
  await confirm();
  expect(toast.mock.calls).toEqual([['Not now']]);
  toast.mockRestore();
  await confirm();
  expect(changesOf(world)).toEqual([
    'POST cancel 200',
    'PUT fine_payment 422',
    'PUT fine_payment 200',
  ]);
});

// The cancellation itself still goes out; only the popups of both flows are held back.
test('answers that come after the booking was left open nothing', async () => {
  const world = await openBooking('searching');
  const asking = [
    world.store.dispatch(onPressCancelBooking(true)),
    world.store.dispatch(cancelBooking(0)),
  ];
  // Runs before either answer can arrive, as nothing has been awaited since the two were sent.
  world.store.dispatch(clearBooking());
  await Promise.all(asking);
  expect(changesOf(world)).toEqual(['POST cancel 200']);
  expect(layerOf(world).name).toBe('');
});

test('a booking that is opened while another one is withdrawn is not edited in its place', async () => {
  const { sandbox, store } = await openBooking('searching');
  // The answer takes 1000 ms. The other booking is opened after 500, so the answer finds the wrong
  // one on the screen.
  sandbox.trouble.replies = [{ path: 'cancel_to_edit', answerDelay: 1000 }];
  store.dispatch(cancelToEditThunk);
  await settled(500);
  await store.dispatch(getBookingDetail({ bookingId: seededId('accepted') }));
  await settled(2000);
  expect(store.getState().vehicle.createBooking.bookingId).toBeUndefined();
});

test('a booking that was cancelled for want of a driver can be edited, and is not withdrawn', async () => {
  const world = await openBooking('helpFailed');
  world.store.dispatch(cancelToEditThunk);
  await settled(2000);
  expect(world.store.getState().vehicle.createBooking.bookingId).toBe(world.id);
  expect(changesOf(world)).toEqual([]);
});

// The fee is 0 because this way passes none to cancelBooking, even where the server wants one. The
// reason popup has no penaltyFee at all, hence undefined.
test.each([
  ['searching', LAYER_NAME.CANCEL_REASON, undefined],
  ['lateToCancel', LAYER_NAME.PAY_CANCEL_FEE, 0],
] as const)('"Cancel & Save" of %s asks the server for nothing else', async (story, name, fee) => {
  const world = await openBooking(story);
  // Counts what opening the booking has sent. Unlike changesOf, the comparison after it includes
  // reads, so a needless reload would fail the test too.
  const before = world.sandbox.requests.length;
  world.store.dispatch(cancelAndSave());
  await settled();
  expect(world.sandbox.requests.slice(before).map(({ path }) => path.split('/').at(-1))).toEqual([
    'cancel',
  ]);
  expect([layerOf(world).name, layerOf(world).childProps?.penaltyFee]).toEqual([name, fee]);
});

// Takes the branch of saveBooking that marks the booking and sends no cancellation.
test('a booking that is cancelled already is only saved', async () => {
  const world = await openBooking('canceledByAssigned');
  world.store.dispatch(cancelAndSave());
  await settled();
  expect(changesOf(world)).toEqual(['PUT favorite 200']);
});

// The first two rows pin the limit: 120 minutes ahead still goes to cancel_to_edit, 121 goes to
// retry. A booking for now is retried even though its pickup time passed 5 minutes ago.
test.each([
  ['schedule', { minimum_pickup_time_schedule: 0 }, 120, 'cancel_to_edit'],
  ['schedule', { minimum_pickup_time_schedule: 0 }, 121, 'retry'],
  ['full_day', { minimum_pickup_time_fullday: 30 }, 31, 'retry'],
  ['long_haul', { minimum_pickup_time_longhaul: 3 }, 180, 'cancel_to_edit'],
  ['now', {}, -5, 'retry'],
])('%s with %j, %s minutes ahead: %s', async (time_type, settings, minutes, call) => {
  const fields = { time_type, pickup_time: NOW + minutes * 60, vehicle_type: { settings } };
  const world = await openBooking('timedOut', { fields });
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  // Only the expected call is refused, so the toast proves that this one was made, and the flow
  // goes no further.
  world.sandbox.trouble.replies = [{ path: call, status: 422, body: { message: 'Not now' } }];
  await world.store.dispatch(checkPickupTimeToRetryBookingThunk);
  // The spaces around the name make it match as a whole word, whatever the method and status.
  expect(changesOf(world)).toEqual([expect.stringContaining(` ${call} `)]);
  expect(toast).toHaveBeenLastCalledWith('Not now');
  toast.mockRestore();
});

// Null and not_show both count as a timeout, while an unknown type ends in an empty popupType.
test.each([
  [null, true, 'booking_timeout'],
  ['not_show', true, 'booking_timeout'],
  ['cs_cancel_normal', true, 'booking_cancel_one_more_try'],
  ['customer_cancel_extend_time', false, 'booking_cancel_retry_later_time_without_CSHelp'],
  ['other', true, ''],
])(
  'help that ends in %s, recovery %s, offers %j',
  async (popup_type, allowed_recovery, popupType) => {
    const world = await openBooking('helpFailed');
    answerWith(world, 'brisel_stage_info', { object: { brisel_stage: { popup: { popup_type } } } });
    answerWith(world, 'check_cancelable', { allowed_recovery });
    await world.store.dispatch(editFetchCheckingCancel);
    expect(layerOf(world).childProps).toEqual({ popupType });
    // The last of them has no button.
    expect(layerOf(world).modalProps).not.toHaveProperty('allowCollapse', false);
  },
);

const AGREED = { is_major: true, driver_accept_changed_request: true };
const UNPAID = setQuotePayment({ id: 1, status: 'virtual_account_created' });

// The last column is the delay before the popup: 300 ms for a consent, 1000 for a paid edit,
// undefined where none may open. The second row fails because the consent is the same as before,
// so it is no news.
test.each([
  ['the driver agrees', AGREED, null, [], 300],
  ['the driver had agreed before', AGREED, true, [], undefined],
  ['an edit to be paid', { is_major: false }, null, [UNPAID], undefined],
  ['no edit', { is_major: false }, null, [], undefined],
  ['a paid edit', {}, null, [setForceChangeConfirmPopUp(true)], 1000],
])('changes are confirmed, or not: %s', async (_, fields, before, actions, wait) => {
  const world = await openBooking('accepted', { fields });
  const { store } = world;
  for (const action of actions) store.dispatch(action);
  store.dispatch(openChangeConfirmPopup(store.getState().vehicle.booking.detail ?? {}, before));
  // One millisecond before its time the popup must still be closed, and the next one must open it.
  // Without a wait this runs to 1999 ms, past both delays.
  await settled((wait ?? 2000) - 1);
  expect(layerOf(world).name).toBe('');
  if (!wait) return;
  await settled(1);
  expect(layerOf(world).name).toBe(LAYER_NAME.CHANGES_CONFIRMED);
  // The flag is spent by the popup, so one payment isn't announced twice.
  expect(store.getState().vehicle.app.forceChangeConfirmPopUp).toBe(false);
});

test.each([
  ['lateToCancel', 50_000, LAYER_NAME.PAY_CANCEL_FEE, undefined],
  ['accepted', 0, LAYER_NAME.CANCEL_REASON, undefined],
  // The phone has sent it once more by itself, and heard only what came of that.
  ['lateToCancel', 50_000, LAYER_NAME.PAY_CANCEL_FEE, 422],
  // It is on the company's invoice.
  ['lateToCancel', 50_000, LAYER_NAME.CANCEL_REASON, undefined, { company_id: 7 }],
] as const)(
  'a cancellation (%s) whose answer was lost goes on all the same',
  async (name, fee, layer, status, fields: object = {}) => {
    const world = await openBooking(name, { fields });
    const toast = jest.spyOn(Toast, 'show').mockImplementation();
    // A lost answer means that the server has cancelled but the phone isn't told, which is why the
    // POST is still listed with 200.
    world.sandbox.trouble.replies = [{ path: '/cancel', isLost: true, status, times: 1 }];
    world.store.dispatch(cancelBooking(fee));
    await settled(2000);
    expect(layerOf(world).name).toBe(layer);
    expect(changesOf(world)).toEqual(['POST cancel 200']);
    const isToPay = layer === LAYER_NAME.PAY_CANCEL_FEE;
    if (isToPay) expect(layerOf(world).childProps).toMatchObject({ penaltyFee: fee });
    expect(toast).not.toHaveBeenCalled();
    toast.mockRestore();
  },
);

test('a cancellation of which nothing was heard is looked for, not sent, by the next press', async () => {
  const world = await openBooking('lateToCancel');
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  // The cancellation loses its answer and the first two lookups fail, so the first press ends
  // knowing nothing and says so in a toast. The second press finds the booking cancelled and goes
  // on to the fee.
  world.sandbox.trouble.replies = [
    { path: '/cancel', isLost: true, times: 1 },
    { path: `bookings/${world.id}?`, status: 502, times: 2 },
  ];
  const press = async () => {
    world.store.dispatch(cancelBooking(50_000));
    await settled(5000);
    return layerOf(world).name;
  };
  // The elements are evaluated in order, so the second press begins only when the first has
  // settled.
  expect([await press(), await press()]).toEqual(['', LAYER_NAME.PAY_CANCEL_FEE]);
  expect(changesOf(world)).toEqual(['POST cancel 200']);
  expect(toast.mock.calls).toEqual([[expect.stringContaining("couldn't hear")]]);
  toast.mockRestore();
});

// The record then says canceled, but not by the customer, so cancelBooking gets no reply to go on
// with: one toast and no popup.
test('a booking that the driver cancels while nobody answers asks for no fee and no reason', async () => {
  const world = await openBooking('lateToCancel');
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  world.sandbox.trouble.replies = [{ path: '/cancel', status: 504, times: 1 }];
  world.store.dispatch(cancelBooking(50_000));
  await settled(500);
  // The loading cover stays while the outcome is being looked up, and must be gone once it is
  // known.
  expect(world.store.getState().setting.fullScreenLayout.viewModalName).toBe('LOADING');
  step(world.sandbox, world.id, 'cancel', { by: 'driver' });
  await settled(5000);
  expect([layerOf(world).name, toast.mock.calls.length]).toEqual(['', 1]);
  expect(world.store.getState().setting.fullScreenLayout.viewModalName).toBe('');
  toast.mockRestore();
});
