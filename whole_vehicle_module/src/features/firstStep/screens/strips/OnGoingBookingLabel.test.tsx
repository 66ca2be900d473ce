/*
 * Tests the ongoing booking label together with its polling, on a faked clock and a sandbox
 * server. Each test opens the label through openLabel, lets seconds pass, and then counts the
 * requests made or reads the text on screen. The app is sent to the background and back through
 * go.
 */
import { navigationRef } from '@common/navigation/navigation';
import { holdAppState } from '@sandbox/appState';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { setOngoingBooking } from '@vehicle/features/createBooking/state/firstStepSlice';
import { useSharedValue } from 'react-native-reanimated';
import { OnGoingBookingLabel } from './OnGoingBookingLabel';

const NOW = Date.parse('2025-01-03T08:00:00.000Z');
const SECOND = 1000;

// The fake timers replace Date too, so the clock starts at NOW and moves along with every pass.
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
});
afterEach(() => {
  jest.useRealTimers();
});

/**
 * A shared value comes from a hook, so it needs a component around the label to be created in.
 */
const Panel = () => <OnGoingBookingLabel heightValue={useSharedValue(0)} />;

const openLabel = async (mode: 'create' | 'normal_edit' = BOOKING_MODE.CREATE) => {
  const { sandbox, store } = openSandbox({ now: NOW / SECOND });
  store.dispatch(setBookingMode(mode));
  const go = holdAppState();
  const view = await renderScreen(<Panel />);
  const pass = (seconds: number) =>
    act(async () => {
      // The async variant lets promises settle between timers, so a reply can set the next timer
      // within the same pass.
      await jest.advanceTimersByTimeAsync(seconds * SECOND);
    });
  // This second counts in the sums below: 57 more make 58, still short of the minute, and 4 more
  // make 62.
  await pass(1);
  return {
    sandbox,
    store,
    view,
    pass,
    polls: () => sandbox.requests.filter(({ path }) => path.includes('earliest_booking')).length,
    go,
  };
};

it('asks a minute after each answer, until the step closes', async () => {
  const { polls, pass, view, sandbox } = await openLabel();
  expect(polls()).toBe(1);
  await pass(57);
  expect(polls()).toBe(1);
  await pass(4);
  expect(polls()).toBe(2);

  // The next answer is on its way when the step closes.
  sandbox.trouble.replies = [{ path: 'earliest_booking', delay: 5 * SECOND }];
  await pass(60);
  expect(polls()).toBe(2);
  await view.unmount();
  await pass(300);
  // Only the poll already under way is added. A timer that had survived the close would have
  // brought several more in 300 seconds.
  expect(polls()).toBe(3);
});

it('goes by the clock when the customer comes back', async () => {
  const { polls, pass, go } = await openLabel();
  await pass(20);
  await go('background');
  // Moves the clock without running timers. By now 120 seconds have gone since the opening, more
  // than a minute, so the return asks at once.
  jest.setSystemTime(NOW + 120 * SECOND);
  await go('active');
  await pass(1);
  expect(polls()).toBe(2);

  // A return 10 seconds after a poll neither asks nor starts the minute anew: at 55 seconds the
  // count is still 2, and by 62 it is 3.
  await pass(9);
  await go('background');
  await go('active');
  await pass(45);
  expect(polls()).toBe(2);
  await pass(7);
  expect(polls()).toBe(3);
});

it('rests after a failure until the customer comes back', async () => {
  const { polls, pass, go, sandbox } = await openLabel();
  sandbox.trouble.replies = [{ path: 'earliest_booking', status: 500, times: 1 }];
  // The second poll fails after about a minute, and the four minutes left bring no other.
  await pass(300);
  expect(polls()).toBe(2);
  expect(screen.getByTestId('btn_ongoing_booking')).toBeTruthy();
  await go('background');
  await go('active');
  await pass(1);
  expect(polls()).toBe(3);
});

it('stays away while a booking is edited', async () => {
  const { polls, pass, go, store } = await openLabel(BOOKING_MODE.NORMAL_EDIT);
  // With a booking in the store, only the mode can be what keeps the label away.
  await act(async () => store.dispatch(setOngoingBooking({ id: 7 } as VehicleBookingRecord)));
  await go('background');
  await go('active');
  await pass(120);
  expect(polls()).toBe(0);
  expect(screen.queryByText('You have an ongoing booking')).toBeNull();
});

it('shows that a booking has set out as soon as its time has come, and opens its map', async () => {
  const { store, pass, sandbox } = await openLabel();
  // Offline, no answer can replace the booking that the test puts in the store.
  sandbox.trouble.offline = true;
  const booking = {
    id: 7,
    status: 'driver_accept_booking',
    time_type: 'schedule',
    pickup_time: (NOW + 100 * SECOND) / SECOND,
    locations: [{}],
  } as VehicleBookingRecord;
  await act(async () => store.dispatch(setOngoingBooking(booking)));
  expect(screen.getByText('7 • Confirmed')).toBeTruthy();
  // That makes 121 seconds since NOW, past the pickup at 100, and the status changes without any
  // change in the store.
  await pass(120);
  await fireEvent.press(screen.getByText('7 • Going To Pickup'));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'whole_vehicle_module',
    params: { stack: 'LiveMapScreen', isLiveMapLoading: true, booking: { bookingId: 7 } },
  });
});
