/*
 * Runs the handler for failed booking requests against a sandbox store and reads back the
 * full-screen view, its error text and the popup layer. `fail` starts each case in the loading
 * view, fires the handler and returns a reader, so a test can move the fake clock and look again.
 * The tables pair a failure with its text, or with its popup and the two moments at which the
 * screen changes.
 */
import { fullViewScreenAction } from '@common/state/actions';
import { openSandbox } from '@sandbox/testing';
import { handleErrorBookingEntryApi } from './bookingEntryErrors';
import { LAYER_NAME } from './layerNames';

const BACK_SOON = 'We will be back online in a few minutes.';
const STOPPED = 'Unfortunately the process has stopped, please try again';

type Failure = Parameters<typeof handleErrorBookingEntryApi>[0];

const fail = (failure: Failure, popup?: Parameters<typeof handleErrorBookingEntryApi>[3]) => {
  const { store } = openSandbox();
  store.dispatch(fullViewScreenAction.showAppLoading());
  // Not awaited, because the handler's waits end only when a test advances the clock. A rule
  // without a wait has already dispatched everything when this call returns.
  void handleErrorBookingEntryApi(failure, store.dispatch, false, popup);
  return () => {
    const { vehicle, setting } = store.getState();
    return {
      view: setting.fullScreenLayout.viewModalName,
      error: setting.fullScreenLayout.errorMsg,
      layer: vehicle.app.layerFullScreen,
      scrolls: vehicle.app.scrollToTopStep3,
    };
  };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[Failure, string]>([
  [{ status: 422, message: 'Too heavy' }, 'Too heavy'],
  [{ status: 422 }, BACK_SOON],
  [{ status: 500, message: 'Stack trace' }, BACK_SOON],
  [{ status: 403, message: 'Not allowed' }, 'Not allowed'],
  [{ status: 423, message: 'Locked' }, 'Locked'],
  [{ status: 400, errorCode: 4600, message: 'Bad request' }, 'Bad request'],
  [{ message: 'anything' }, STOPPED],
])('%j is shown over the screen', (failure, error) => {
  // Read without moving the clock, so the error must appear at once. An empty layer name means
  // that no popup is open.
  expect(fail(failure)()).toMatchObject({ view: 'ERROR', error, layer: { name: '' } });
});

test('a wrong discount code also leads to its field, whatever the status', () => {
  // Status 503 alone would open the maintenance popup; code 4500 has to win over it.
  const shown = fail({ status: 503, errorCode: 4500 });
  expect(shown()).toMatchObject({ view: 'ERROR', scrolls: true });
});

test('without a network nothing is said here', async () => {
  const shown = fail({ status: 4004, errorCode: 4500 });
  // Runs out every pending timer, so that a late popup would be noticed too.
  await jest.runAllTimersAsync();
  expect(shown()).toMatchObject({ view: 'LOADING', layer: { name: '' } });
});

// Failure, popup, when the loading view goes, when the popup comes.
test.each<[Failure, LAYER_NAME, number, number]>([
  [{ status: 404, message: 'New price' }, LAYER_NAME.FORCE_REFRESH_DIALOG, 1000, 2000],
  [
    { status: 503, errorCode: 4401, message: BACK_SOON },
    LAYER_NAME.FORCE_REFRESH_DIALOG,
    1000,
    2000,
  ],
  [{ status: 200, statusCode: 503, message: BACK_SOON }, LAYER_NAME.SERVER_MAINTENANCE, 0, 1000],
  [{ status: 405, message: 'No licence' }, LAYER_NAME.INVALID_ASSIGN_DRIVER, 500, 1000],
])('%j opens popup %s in time', async (failure, name, hidden, opened) => {
  const shown = fail(failure);
  // With `hidden` at 0 the loading view must be gone before the clock moves at all.
  if (hidden) {
    await jest.advanceTimersByTimeAsync(hidden - 1);
    expect(shown().view).toBe('LOADING');
    await jest.advanceTimersByTimeAsync(1);
  }
  expect(shown()).toMatchObject({ view: '', layer: { name: '' } });
  // `opened` counts from the call, not from the hiding. For 1000 and 2000 this advances 999 ms, to
  // 1999, where the popup must still be closed; one more opens it.
  await jest.advanceTimersByTimeAsync(opened - hidden - 1);
  expect(shown().layer.name).toBe('');
  await jest.advanceTimersByTimeAsync(1);
  expect(shown().layer).toMatchObject({ name, childProps: { message: failure.message } });
});

test('a suspended account gets the server’s popup, or its message', () => {
  const failure = { status: 423, message: 'Suspended', data: { popupType: 'ar_bp_snb' } };
  const popup = { popup_type: 'ar_bp_snb', popup_items: [] };
  expect(fail(failure, popup)().layer).toMatchObject({
    name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
    childProps: { data: popup, isShowButtons: true, positiveText: 'OK' },
  });
  // Without a popup from the server, one is built around the failure's message as its single
  // content item.
  expect(fail(failure)().layer.childProps?.data).toEqual({
    popup_type: 'ar_bp_snb',
    icon: '',
    popup_items: [{ item_type: 'content', content: 'Suspended' }],
  });
});
