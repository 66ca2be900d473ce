/*
 * Checks the review of a driver's claims on a seeded booking, from the disputes and the total to
 * the time window, failed loads and the way out after confirming. Most tests open the booking in a
 * sandbox, render the screen and compare what it shows with the store or with the sandbox's own
 * records. Changes to those records are made before rendering, because the screen fetches its
 * claims when it mounts. The last test leaves the screen out and runs finishReview directly.
 */
import { openRoutes } from '@common/navigation/navigation';
import { confirmReimbursementsFTL } from '@common/state/actions';
import { Toast } from '@common/ui/Toast';
import { openBooking, renderTracking } from '@sandbox/openBooking';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { employeeOf } from '@sandbox/world/people';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { hideReimbursement } from '@vehicle/booking/state/actions';
import { setWentFrom } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { finishReview } from './finishReview';
import { ConfirmReimbursement, fetchReimbursementInfo } from './operations';
import { ReviewReimbursementScreen } from './ReviewReimbursementScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const employee = employeeOf('ID');
const BUSINESS = { customer: employee, companyId: employee.companies[0]?.id };
/**
 * The limit is in minutes: the window test below sees it close 3600 seconds after completion.
 */
const HOUR = { paid_reimbursement_confirmation_timeout_after: 60 };
/**
 * Completion times are in whole seconds, while Date.now() counts milliseconds.
 */
const ago = (seconds: number) => ({ completed_at: Math.floor(Date.now() / 1000) - seconds });

/**
 * The settings go into the store before the first render, so the window is judged by them from the
 * start.
 */
const review = async (options: Parameters<typeof openBooking>[1] = {}, settings: object = HOUR) => {
  const world = await openBooking('toReview', options);
  world.store.dispatch({ type: 'app/setServerConfig', payload: settings });
  await renderScreen(<ReviewReimbursementScreen />);
  await settled();
  return world;
};
const press = async (element: Parameters<typeof fireEvent.press>[0]) => {
  await fireEvent.press(element);
  await settled();
};
/**
 * Finds the claim by a text in its row, a name or an amount, and taps that row's check box. If
 * several rows match, the first is taken. A second call for the same claim takes the dispute back.
 */
const dispute = (name: string) =>
  press(
    screen
      .getAllByTestId('refund_item')
      .map((row) => within(row).queryByText(name) && within(row).getByTestId('cb_dispute'))
      .find(Boolean) as never,
  );
/**
 * Several prices share this test id; the last one on the screen is the total.
 */
const total = () => screen.getAllByTestId('price-bill').at(-1);
const hasConfirm = () => Boolean(screen.queryByText('Confirm'));

// Gate pass is the predefined claim, so its dispute leaves Rp 62.000 as it was. Porter takes off
// 12.000 and brings the free fees to 0, and a second tap restores the total.
test('a dispute moves the total and the free fees with it, but not that of a predefined claim', async () => {
  await review(BUSINESS);
  expect(total()).toHaveTextContent('Rp 62.000');
  await dispute('Gate pass');
  expect(total()).toHaveTextContent('Rp 62.000');
  await dispute('Porter');
  expect(screen.getByTestId('txt_free_fees')).toHaveTextContent('0');
  expect(total()).toHaveTextContent('Rp 50.000');
  await dispute('Porter');
  expect(total()).toHaveTextContent('Rp 62.000');
});

// The marks are the expected is_confirmed of the seeded toll and the added one. With "now" a
// single tap disputes both, leaving Rp 52.000; with "full_day" just the tapped toll goes, leaving
// Rp 71.000.
test.each([
  ['now', [false, false]],
  ['full_day', [true, false]],
])('of two tolls at a stop (%s), the server hears what the screen shows', async (type, marks) => {
  const { sandbox, store, id } = await openBooking('toReview', { fields: { time_type: type } });
  const tolls = sandbox.world.bookings.get(id)?.location_reimbursements?.at(-1)?.tolls ?? [];
  // A copy of the first toll with its own id and amount, so that the amount alone tells the two
  // rows apart.
  tolls.push({ ...tolls[0], id: 7, fees: 4000 } as never);
  store.dispatch({ type: 'app/setServerConfig', payload: HOUR });
  await renderScreen(<ReviewReimbursementScreen />);
  await settled();
  await dispute('Rp 4.000');
  expect(total()).toHaveTextContent(marks[0] ? 'Rp 71.000' : 'Rp 52.000');
  await act(async () => void store.dispatch(ConfirmReimbursement()));
  await settled();
  // tolls is the sandbox's own list, so this reads what the confirmation wrote there.
  expect(tolls.map(({ is_confirmed }) => is_confirmed)).toEqual(marks);
});

test('the dispute of a claim without an amount can be taken back', async () => {
  const { sandbox, id } = await openBooking('toReview');
  const [parking] = sandbox.world.bookings.get(id)?.location_reimbursements?.[0]?.parking ?? [];
  // At 0 the total cannot show whether the claim is disputed; the check box has to.
  Object.assign(parking ?? {}, { fees: 0 });
  await renderScreen(<ReviewReimbursementScreen />);
  await settled();
  await dispute('Parking');
  expect(screen.getAllByRole('checkbox')[0]).toBeChecked();
  await dispute('Parking');
  expect(screen.getAllByRole('checkbox')[0]).not.toBeChecked();
});

test('the close of the window takes Confirm and its popup, and leaves the check boxes', async () => {
  // Completed 3590 seconds ago, the booking has 10 seconds left of its 3600.
  const { store } = await review({ fields: ago(3590) });
  await press(screen.getByText('Confirm'));
  const layer = () => store.getState().vehicle.app.layerFullScreen;
  expect(layer()).toMatchObject({
    name: LAYER_NAME.REIMBURSEMENT_DRIVER,
    modalProps: { visible: true },
  });

  // Those 10 seconds pass with the popup open, so both the button and the popup must go without a
  // tap.
  await settled(10_000);
  expect(screen.getByText('Complete booking by reimbursing your driver.')).toBeTruthy();
  expect([hasConfirm(), layer().modalProps.visible]).toEqual([false, false]);
  expect(store.getState().vehicle.booking.detail?.need_confirmation).toBe(false);
  expect(screen.getAllByTestId('cb_dispute')).toHaveLength(4);

  // Unlike the end of the window, this action removes the check boxes and the notice about the
  // window as well.
  await act(async () => void store.dispatch(hideReimbursement()));
  expect(screen.queryByTestId(/cb_dispute|dispute_window/)).toBeNull();
});

// 7200 seconds are 120 minutes, past the limit of 60 but well within a company's day. Without a
// setting or a completion time there is nothing to measure against, and Confirm stays. The options
// are functions so that ago reads the clock when the case runs, not when the table is built.
test.each([
  ['a closed window', () => ({ fields: ago(7200) }), HOUR, false],
  ['a company, which has a day', () => ({ ...BUSINESS, fields: ago(7200) }), HOUR, true],
  ['no setting', () => ({ fields: ago(7200) }), {}, true],
  ['no time of completion', () => ({ fields: { completed_at: null } }), HOUR, true],
])('Confirm at opening, with %s', async (_, options, settings, isThere) => {
  await review(options(), settings);
  expect(hasConfirm()).toBe(isThere);
});

// The second reply arrives without an error but holds a lone stop with no claims; it too must
// offer Retry instead of Confirm. As times is 1, the retry gets the normal answer.
test.each([{ status: 502 }, { body: { location_reimbursements: [{ id: 1, tolls: [] }] } }])(
  'claims that did not come can be asked for again: %j',
  async (reply) => {
    const { sandbox } = await openBooking('toReview');
    sandbox.trouble.replies.push({ path: 'reimbursement_info', times: 1, ...reply });
    await renderScreen(<ReviewReimbursementScreen />);
    await settled();
    expect(hasConfirm()).toBe(false);
    await press(screen.getByText('Retry'));
    expect(total()).toHaveTextContent('Rp 71.000');
  },
);

// Here the booking itself fails to load, one step before its claims. An empty screen with Confirm
// would let the customer approve claims never shown.
test('a booking that failed to load never passes for one without claims', async () => {
  const world = openSandbox();
  const reply = { path: `bookings/${seededId('toReview')}?`, status: 502, times: 1 };
  world.sandbox.trouble.replies.push(reply);
  await renderTracking(world, 'toReview', { stack: 'ReviewReimbursementScreen' });
  expect(hasConfirm()).toBe(false);
  await press(screen.getByText('Retry'));
  expect(total()).toHaveTextContent('Rp 71.000');
});

test('a refused confirmation says so and stays; the next leads a company to its bookings', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const { sandbox, store } = await review(BUSINESS);
  // Refuses just the first confirmation, so the second tap on the same button goes through.
  sandbox.trouble.replies.push({ path: 'confirm', status: 422, body: { message: 'No' }, times: 1 });
  await press(screen.getByText('Confirm'));
  expect(toast).toHaveBeenCalledWith('No');
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBeFalsy();
  expect(openRoutes()).toEqual(['screen']);
  await press(screen.getByText('Confirm'));
  expect(openRoutes().at(-1)).toBe('general_module');
});

test('opened from my bookings, even a company tells the list and goes back to it', async () => {
  const { store, id } = await openBooking('toReview', BUSINESS);
  store.dispatch(setWentFrom('general_module'));
  // The claims have to be in the store before finishReview, as no screen fetches them here.
  await store.dispatch(fetchReimbursementInfo());
  const heard: unknown[] = [];
  // Stands in for dispatch. A thunk is run with listen itself, so the actions it dispatches inside
  // are heard too; a plain action goes on to the real store and is noted.
  const listen = (action: unknown): unknown =>
    typeof action === 'function'
      ? action(listen, store.getState)
      : heard.push(store.dispatch(action as never));
  const leave = jest.fn();
  listen(finishReview(leave));
  await settled();
  expect(heard).toContainEqual(confirmReimbursementsFTL({ id }));
  expect(leave).toHaveBeenCalledTimes(1);
  // The origin is cleared once used, so it does not steer a later exit.
  expect(store.getState().vehicle.app.wentFrom).toBe('');
});
