/*
 * Runs the driver choice through the whole creation app with fake timers, from the second booking
 * step on. The tests press what the customer sees, then check the store, the route and the
 * requests that were sent. The last table checks the summary text of unmet requirements by itself.
 */
import { navigationRef } from '@common/navigation/navigation';
import { type Form, type FormOptions, readyForStepTwo } from '@sandbox/bookingForm';
import { renderScreen, settled } from '@sandbox/testing';
import { driversOf } from '@sandbox/world/offers/drivers';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { CreationApp } from '@vehicle/CreationApp';
import { setTimeTypeSelected } from '../createBooking/state/firstStepSlice';
import { summarize } from './popups/RequirementsNotMet';

const { free, fleet } = driversOf('ID');

beforeEach(() => {
  jest.useFakeTimers();
  // The estimate's report prints itself.
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

/**
 * The prepare step runs on the ready form before the app is rendered, so the first render already
 * sees what it dispatched.
 */
const open = async (options: FormOptions = {}, prepare?: (form: Form) => unknown) => {
  const form = await readyForStepTwo(options);
  prepare?.(form);
  await renderScreen(<CreationApp route={{ params: { stack: 'BookingStepTwoScreen' } }} />);
  await settled();
  return form;
};
/**
 * The wait is for delays and late replies that follow the press.
 */
const press = async (text: string, wait = 0, where: Pick<typeof screen, 'getByText'> = screen) => {
  await fireEvent.press(where.getByText(text));
  await settled(wait);
};
/**
 * The same label can stand on several rows, so the search is kept to the row of one driver.
 */
const assign = ({ id }: { id: number }, wait = 0) =>
  press('Assign', wait, within(screen.getByTestId(`driver_${id}`)));
const route = () => navigationRef.getCurrentRoute()?.name;

it('assigns a fleet without asking for its times', async () => {
  const form = await open();
  // The list opens after the delay of 200 in chooseDriverType, so the wait has to cover it.
  await press('Assign', 200);
  await assign(fleet);
  expect(route()).toBe('BookingStepTwoScreen');
  expect(screen.getByText('Plate number varies')).toBeTruthy();
  expect(form.sent('GET', 'blocked_times')).toHaveLength(0);
});

it('asks once for two taps, and drops the answer when the customer has left', async () => {
  const form = await open();
  await press('Assign', 200);
  // The reply is held for 3000 ms. The second tap comes after 500, while the first request is
  // still running, and the wait of 4000 after leaving lets the late answer arrive.
  form.sandbox.trouble.replies.push({ path: 'blocked_times', delay: 3000 });
  await assign(free, 500);
  await assign(free);
  await act(() => navigationRef.goBack());
  await settled(4000);
  expect(form.sent('GET', 'blocked_times')).toHaveLength(1);
  expect(form.booking().assignDriver).toBeUndefined();
  expect(route()).toBe('BookingStepTwoScreen');
});

it('schedules a quick booking at the time that it has, for the favourites', async () => {
  // One day ahead, to tell later that the change to a schedule kept this very time.
  const pickupTime = new Date(Date.now() + 86_400_000).toISOString();
  const form = await open({ timeType: 'now' }, ({ dispatch }) =>
    dispatch(setTimeTypeSelected({ type: 'now', pickupTime })),
  );
  await press('Favorite', 400);
  await press('Keep Quick', 1000);
  // Keeping the quick booking leaves the type as it was, so the next press on Favorite is not
  // ignored as a repeat and asks again.
  expect(form.booking().assignDriverType).toBe('all');

  await press('Favorite', 400);
  await press('Change to Schedule', 1000);
  expect(form.firstStep().timeTypeSelected).toMatchObject({ type: 'schedule', pickupTime });
  expect(form.booking().assignDriverType).toBe('favorite');
  // Still on the second step: with favourites at hand no list is opened.
  expect(route()).toBe('BookingStepTwoScreen');
});

// Three messages are all named; of four, the first two are named and the rest counted. Null gives
// an empty text.
it.each([
  [null, ''],
  [{ message_type: 'missing', messages: ['A', 'B', 'C'] }, 'Missing: A, B, C.'],
  [{ message_type: 'other', messages: ['A & B', 'C', 'D', 'E'] }, 'Reason: A & B, C and 2 other.'],
])('sums up %j', (unmet, summary) => expect(summarize(unmet)).toBe(summary));
