/*
 * Checks how long the edit banner goes on showing a refusal, by sending taps to a sandbox store at
 * set times on a fake clock and reading the store just before and at the expected end.
 */
import { openSandbox } from '@sandbox/testing';
import { act, render, screen } from '@testing-library/react-native';
import { setBookingMode } from '@vehicle/core/appSlice';
import { DISABLED_TYPE, setDisabledEditType } from '@vehicle/core/editLock';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { Provider } from 'react-redux';
import { EditModeLabel } from './EditModeLabel';

const { SERVICE, VEHICLE, NONE } = DISABLED_TYPE;

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

// A repeated tap stores the value already there, so the timer from 0 still ends at 2000. A
// different value restarts it: 1500 + 2000 = 3500.
it.each([
  { name: 'two seconds after the tap', taps: [[0, VEHICLE]], until: 2000 },
  {
    name: 'no later for a repeated tap',
    taps: [
      [0, VEHICLE],
      [1500, VEHICLE],
    ],
    until: 2000,
  },
  {
    name: 'two seconds after a tap on something else',
    taps: [
      [0, SERVICE],
      [1500, VEHICLE],
    ],
    until: 3500,
  },
] as const)('stops refusing $name', async ({ taps, until }) => {
  const { store } = openSandbox();
  const refused = () => store.getState().vehicle.firstStep.disabledEditType;
  await render(
    <Provider store={store}>
      <EditModeLabel />
    </Provider>,
  );
  expect(screen.queryByText("You're in editing mode")).toBeNull();
  await act(() => store.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT)));
  expect(screen.getByText("You're in editing mode")).toBeTruthy();

  let now = 0;
  // Takes a time since the start, not a duration: from 1500, `waitUntil(1999)` advances the clock
  // by 499.
  const waitUntil = async (time: number) => {
    await act(() => jest.advanceTimersByTime(time - now));
    now = time;
  };
  for (const [time, type] of taps) {
    await waitUntil(time);
    await act(() => store.dispatch(setDisabledEditType(type)));
  }
  expect(
    screen.getByText('Vehicle Type cannot be edited', { includeHiddenElements: true }),
  ).toBeTruthy();
  // One millisecond before the end the refusal must still stand, which catches a timer that fires
  // early.
  await waitUntil(until - 1);
  expect(refused()).toBe(VEHICLE);
  await waitUntil(until);
  expect(refused()).toBe(NONE);
  // It slides away with its text.
  expect(
    screen.getByText('Vehicle Type cannot be edited', { includeHiddenElements: true }),
  ).toBeTruthy();
});
