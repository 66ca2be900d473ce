/*
 * Renders the dialog for an ended driver search against a sandboxed backend, and checks which
 * buttons it offers, how a delay is worded and what a failed retry shows. `show` sets up the
 * clock, store and screen, and `tryAgain` builds on it to press the retry button and wait for the
 * answer. The clock is faked from `show` until `tryAgain` or the `afterEach` hook restores it.
 */
import type { Trouble } from '@sandbox/backend/sandbox';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { aBooking } from '@sandbox/world/bookings';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { CouldNotAssignYourBooking, delayText } from './CouldNotAssignYourBooking';

/**
 * Has to fall on a Monday, since the working hours below name no other day.
 */
const MONDAY = '2026-12-28';
const cs_working_hours = [{ date: 'mon', from: '08:00', to: '17:00' }];

const show = async (popupType: string, time = '10:00') => {
  // The clock is set before the sandbox opens and the dialog renders, because whether help is
  // offered depends on the hour. Real `queueMicrotask` lets queued work run without the clock
  // being advanced.
  jest.useFakeTimers({ now: new Date(`${MONDAY}T${time}:00Z`), doNotFake: ['queueMicrotask'] });
  const world = openSandbox();
  const object = aBooking({ status: 'canceled' }) as unknown as VehicleBookingRecord;
  world.store.dispatch(getBookingDetail.fulfilled({ object }, '', { bookingId: object.id ?? '' }));
  world.store.dispatch({ type: 'app/setServerConfig', payload: { cs_working_hours } });
  await renderScreen(<CouldNotAssignYourBooking popupType={popupType} />);
  return world;
};
const buttons = () =>
  ['first', 'second', 'third'].flatMap((place) => {
    // The query returns an empty list for a missing button where a `getBy` query would throw, so a
    // dialog without buttons yields [].
    const [box] = screen.queryAllByTestId(`popup_${place}_btn`);
    return box ? [box] : [];
  });

afterEach(() => jest.useRealTimers());

test.each([
  ['booking_cancel_one_more_try', '10:00', ['Cancel & Save', 'CS Help', 'One More Try']],
  ['booking_cancel_one_more_try', '18:00', ['Cancel & Save', 'One More Try']],
  ['booking_cancel_one_more_try_without_CSHelp', '10:00', ['Cancel & Save', 'One More Try']],
  [
    'booking_cancel_retry_later_time',
    '10:00',
    ['Cancel & Save', 'CS Help', 'Retry With Later Time'],
  ],
  ['booking_timeout', '10:00', ['Cancel & Save', 'Retry']],
  ['', '10:00', []],
])('%s at %s offers %j', async (popupType, time, offered) => {
  await show(popupType, time);
  // Looking up the texts alone would miss a button too many.
  expect(buttons()).toHaveLength(offered.length);
  for (const text of offered) expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  [5400, '1.5 hours'],
  [7200, '2 hours'],
  [3600, '1 hour'],
  [3900, '1.1 hours'],
  [2700, '45 minutes'],
  [undefined, '1 minute'],
])('a pickup %s seconds later is %s later', (seconds, text) => {
  openSandbox();
  expect(delayText(seconds)).toBe(text);
});

const tryAgain = async (trouble: Partial<Trouble>) => {
  const { sandbox, store } = await show('booking_cancel_one_more_try', '18:00');
  // Trouble starts after the dialog is up, so it meets the retry and not the rendering.
  Object.assign(sandbox.trouble, trouble);
  await fireEvent.press(screen.getByText('One More Try'));
  await act(async () => jest.advanceTimersByTime(310));
  jest.useRealTimers();
  await settled();
  return store;
};

test('a refused retry says why', async () => {
  const data = { popupType: 'ar_bp_snb' };
  const body = { code: 4031, statusCode: 423, message: 'Too many tries', data };
  const store = await tryAgain({ replies: [{ path: 'cs_finding_driver', status: 423, body }] });
  expect(store.getState().vehicle.app.layerFullScreen).toMatchObject({
    name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
    childProps: { data: { popup_items: [{ content: 'Too many tries' }] } },
  });
});

test('a retry that fails is told once, in words for customers', async () => {
  const lost = await tryAgain({ offline: true });
  expect(lost.getState().setting.fullScreenLayout.errorMsg).toMatch(/^Unable to connect/);

  const closed = await tryAgain({ replies: [{ path: 'cs_finding_driver', status: 503 }] });
  expect(closed.getState().vehicle.app.layerFullScreen.name).toBe(LAYER_NAME.SERVER_MAINTENANCE);
  // An empty name shows that no error popup came on top of the maintenance layer.
  expect(closed.getState().setting.fullScreenLayout.viewModalName).toBe('');
});
