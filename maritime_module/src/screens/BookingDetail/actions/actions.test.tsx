/*
 * Runs the edit, save and cancel buttons against a sandbox service, from the press to the requests
 * sent and the screen reached. Fake timers make the waits exact, so several cases count
 * milliseconds to prove what has not happened yet. Replies set per path stand for refusals, empty
 * lists and slow answers.
 */
import { hideLoading } from '@maritime/core/fullScreen';
import { showShipment } from '@sandbox/showShipment';
import { settled } from '@sandbox/testing';
import type { Shipment } from '@sandbox/world/shipments/types';
import { act, fireEvent, screen } from '@testing-library/react-native';

// queueMicrotask stays real, so work queued there runs without the clock being moved on.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const REASONS = '/cancel-reasons';

const open = async (...opening: Parameters<typeof showShipment>) => {
  const shown = await showShipment(...opening);
  const ask = () => shown.press('btn_cancel_booking', 600);
  const confirm = (milliseconds = 600) => shown.press('Cancel & Save', milliseconds);
  // One body for each cancel request: the length tells how many were sent, and an empty object is
  // a cancellation without a reason.
  const cancellations = () => shown.sent(`${shown.id}/cancel`).map(({ body }) => body);
  return { ...shown, ask, confirm, cancellations };
};

/**
 * A proposed order, even one equal to the present one, counts as an edit under way and locks both
 * buttons.
 */
const editPending = (shipment: Shipment) => Object.assign(shipment, { proposed: shipment.order });

test.each([
  ['assigned', undefined, [true, true]],
  ['assigned', editPending, [false, false]],
  ['awaitingPayment', undefined, [false, true]],
  ['delivered', undefined, []],
  ['canceled', undefined, []],
] as const)('%s (%p) offers edit and cancel as %j', async (name, prepare, enabled) => {
  await open(name, { prepare });
  // The query returns an empty list where the buttons are absent, which is what the delivered and
  // cancelled rows expect. Otherwise the order is edit, then cancel.
  const buttons = screen.queryAllByTestId(/^btn_(edit|cancel)_booking/);
  expect(buttons.map(({ props }) => !props.accessibilityState?.disabled)).toEqual(enabled);
});

test('a booking without a driver is withdrawn for an edit only once that is agreed to', async () => {
  const { press, sent } = await open('locating');
  await press('btn_edit_booking', 600);
  expect(screen.getByText(/withdrawn until you confirm it again/)).toBeTruthy();
  expect(sent('cancel-to-edit')).toHaveLength(0);
  await press('btn_popup_accept');
  expect(sent('cancel-to-edit')).toHaveLength(1);
});

test('Save changes its label only when the service agrees', async () => {
  const { press } = await open('assigned', {
    replies: [{ path: '/bookmark', status: 500, times: 1 }],
  });
  await press('btn_save');
  // The first save gets the one refusal; the second press goes through.
  expect(screen.queryByText('Saved')).toBeNull();
  await press('btn_save');
  expect(screen.getByText('Saved')).toBeTruthy();
});

test('a reason cancels once, after 400 ms, and the booking is saved', async () => {
  const { ask, confirm, cancellations, shipment, route, state } = await open('assigned');
  await ask();
  await confirm();
  const reason = screen.getByText('I booked by mistake');
  await fireEvent.press(reason);
  await fireEvent.press(reason);
  // One millisecond short of the 400 that useCancelBooking waits, so nothing may have been sent.
  // The next one completes it, and the two presses yield a single request.
  await settled(399);
  expect(cancellations()).toEqual([]);
  await settled(1);
  expect(cancellations()).toEqual([{ cancelReasonId: 2 }]);
  expect([shipment.isBookmarked, state().bookingDetail.id]).toEqual([true, '']);
  expect(route()).toMatchObject({ name: 'general_module', params: { tabSelected: 2 } });
});

test('dismissing the reasons cancels without one; a refusal leaves all as it was', async () => {
  const { ask, confirm, press, cancellations, overlay, route, sent, id, sandbox } =
    await open('portBooked');
  sandbox.trouble.replies = [{ path: `${id}/cancel`, status: 500 }];
  await ask();
  await confirm();
  await press('reason_overlay', 400);
  // The 400 ms given to the press cover the delay, so the request has gone out, without a reason,
  // and been refused. The thunk returns there, before it would save the booking or leave the
  // screen.
  expect(cancellations()).toEqual([{}]);
  expect([overlay().errorMsg, route().name]).toEqual(['Cannot cancel booking', 'Full_receipt']);
  expect(sent('/bookmark')).toEqual([]);
});

test.each([[[]], [null]])('a confirmation waits for the reasons, and %j cancels', async (data) => {
  const { ask, confirm, cancellations } = await open('locating', {
    replies: [{ path: REASONS, status: 200, body: { data }, delay: 2000 }],
  });
  await ask();
  await confirm(1000);
  expect(cancellations()).toEqual([]);
  // The reply takes 2000 ms, of which 600 passed after the question and 1000 after the
  // confirmation. These 400 bring the list; the next 400 are the delay before the request.
  await settled(400);
  await settled(400);
  expect(cancellations()).toEqual([{}]);
});

test('a confirmation without a list does not count for the next press', async () => {
  const { ask, confirm, cancellations, overlay, sandbox, store } = await open('locating', {
    replies: [{ path: REASONS, status: 500 }],
  });
  await ask();
  expect(overlay()).toMatchObject({ viewModalName: 'ERROR', errorMsg: 'Cannot get reasons' });
  await act(async () => void store.dispatch(hideLoading()));
  await confirm();

  // Both loads have failed by now, and the second failure withdrew the confirmation. The empty
  // list that now arrives would cancel at once if that were still in force.
  sandbox.trouble.replies = [{ path: REASONS, status: 200, body: { data: [] } }];
  await settled(1000);
  await ask();
  await settled(1000);
  expect(cancellations()).toEqual([]);
});

test('a confirmation asks once more for reasons that did not load', async () => {
  const { ask, confirm, store } = await open('assigned', {
    replies: [{ path: REASONS, status: 500, times: 1 }],
  });
  await ask();
  await act(async () => void store.dispatch(hideLoading()));
  // The first load used up the one failure. Confirming starts another, since the earlier one
  // failed and no list is there.
  await confirm();
  expect(screen.queryByText('I booked by mistake')).toBeTruthy();
});

test.each([
  ['hears that nothing was cancelled', false, 'Cannot cancel booking'],
  ['hears nothing where the booking has been cancelled meanwhile', true, undefined],
])('who leaves before the reasons have come %s', async (_, isCanceled, message) => {
  const { ask, confirm, press, step, overlay, cancellations } = await open('assigned', {
    replies: [{ path: REASONS, delay: 9000 }],
  });
  await ask();
  await confirm();
  // Cancels from outside the screen, so the header status already reads cancelled when the leave
  // effect asks for it.
  if (isCanceled) await step('cancel');
  await press('backBtn', 400);
  expect([cancellations(), overlay().errorMsg]).toEqual([[], message]);
});

test('a customer who leaves during the wait hears that nothing was cancelled', async () => {
  const { ask, confirm, press, shipment, route, overlay } = await open('assigned');
  await ask();
  await confirm();
  await press('I booked by mistake');
  // The reason is picked, but the customer goes back within the 400 ms. When they are over the
  // booking is no longer the open one, so no request is sent and the error is shown instead.
  await press('backBtn', 400);
  expect([shipment.phase, overlay().errorMsg]).toEqual(['confirmed', 'Cannot cancel booking']);
  expect(route().params).toMatchObject({ tabSelected: 0 });
});
