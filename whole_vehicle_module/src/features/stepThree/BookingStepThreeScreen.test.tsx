/*
 * Runs the third booking step against a sandbox server and host, from the press of Confirm to the
 * screen or layer it leads to. Each test opens a prepared form through open, acts by way of press,
 * confirm or the store, and then checks the route, the requests sent and the view shown over the
 * form. Later tests cover repeated presses, gateway trouble, the time a driver has to accept an
 * edit, and changes of the billing account.
 */
import { navigationRef } from '@common/navigation/navigation';
import { fullViewScreenAction, setUserInfo } from '@common/state/actions';
import { contactsOf, type Form, readyForStepThree } from '@sandbox/bookingForm';
import { renderScreen, settled } from '@sandbox/testing';
import { driversOf } from '@sandbox/world/offers/drivers';
import { employeeOf, tokenFor } from '@sandbox/world/people';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openLayer, setBookingMode } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { updateLocationStepThreeThunk } from '../createBooking/confirm/contactsForm';
import type { BookingCreatedInfo } from '../createBooking/confirm/types';
import { fetchDistanceFeeV2 } from '../createBooking/price/fetchPrice';
import * as actions from '../createBooking/state/createBookingSlice';
import { BookingStepThreeScreen } from './BookingStepThreeScreen';
import { afterBooking } from './confirm/afterBooking';

// Fake timers let the long waits below go by without real time. The void keeps the hook from
// returning the jest object, as Jest accepts only a promise or undefined from a hook.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const ENTRY = 'booking-entry/bookings';

/**
 * The contacts are filled in before the screen is rendered, so the form starts complete.
 * LayerFullScreen is rendered beside the screen because the layers that the tests open appear
 * there.
 */
const open = async (options: Parameters<typeof readyForStepThree>[0] = {}) => {
  const form = await readyForStepThree({ load: false, ...options });
  form.dispatch(updateLocationStepThreeThunk(contactsOf(form)));
  await renderScreen(
    <>
      <BookingStepThreeScreen />
      <LayerFullScreen />
    </>,
  );
  await settled();
  return form;
};

const press = async (text: string, wait = 0) => {
  await fireEvent.press(screen.getByText(text));
  await settled(wait);
};
/**
 * The default wait outlasts the quiet period of Confirm, so that a following press counts again.
 */
const confirm = (wait = 2500) => press('Confirm Booking', wait);
const route = () => navigationRef.getCurrentRoute() as { name: string; params?: object };

/**
 * The price is fetched after the method has been set, so that Confirm starts from a price asked
 * for with that method.
 */
const payBy = async ({ dispatch }: Form, method: string) => {
  await act(async () => {
    dispatch(actions.selectePaymentMethod({ id: method }));
    await dispatch(fetchDistanceFeeV2());
  });
};

// The last two rows differ only in the failing presign request: the same card then leads to the
// booking's detail instead of the payment screen, since the booking itself has been made.
test.each([
  ['ID', 'cash-id', '', 'BookingDetailScreen'],
  ['TH', 'cash-th', '', 'BookingDetailScreen'],
  ['PH', 'cash-ph', '', 'BookingDetailScreen'],
  ['VN', 'cash-vn', '', 'BookingDetailScreen'],
  ['ID', 'va-smd', '', 'PaymentDetailScreen'],
  ['ID', 'card-id', '', 'Payment2c2pScreen'],
  ['ID', 'card-id', 'presign', 'BookingDetailScreen'],
] as const)('%s, %s, failing "%s": Confirm leads to %s', async (market, method, path, stack) => {
  const form = await open({ market });
  await payBy(form, method);
  if (path) form.sandbox.trouble.replies.push({ path, status: 500 });
  await confirm();
  // The sandbox may hold other bookings, so the highest id with this recipient at the second stop
  // is taken as the new one. If none matches, Math.max gives -Infinity and the route check fails.
  const bookingId = Math.max(
    ...[...form.sandbox.world.bookings.values()]
      .filter(({ locations }) => locations[1]?.recipient_name === 'Recipient 1')
      .map(({ id }) => id),
  );
  expect(route()).toMatchObject({
    name: 'whole_vehicle_module',
    params: { stack, booking: { bookingId } },
  });
  expect(form.shown()).not.toBe('LOADING');
});

const DETAIL = { params: { stack: 'BookingDetailScreen' } };
const payment = { id: 1 } as BookingCreatedInfo['payment'];
test.each<[Partial<BookingCreatedInfo>, object, LAYER_NAME | '', accounts?: number]>([
  [{ isMajor: true, paymentType: 'cash' }, DETAIL, ''],
  [{ isMajor: true, paymentType: 'pay_by_credit_and_online_payment', payment }, DETAIL, '', 1],
  [{ paymentType: 'cash' }, { name: 'general_module' }, ''],
  [{ paymentType: 'pay_by_online_payment' }, DETAIL, LAYER_NAME.CHANGES_CONFIRMED],
  [{ isNormalEdit: false, paymentType: 'barter', payment }, DETAIL, ''],
])('%j leaves the form and its loading view', async (info, expected, layer, accounts = 0) => {
  const { dispatch, getState, shown, sent } = await open();
  // The edit mode and the loading view are set first, so that "create" and an empty view
  // afterwards show that afterBooking has reset them.
  await act(() => {
    dispatch(setBookingMode('normal_edit'));
    dispatch(fullViewScreenAction.showAppLoading());
    dispatch(afterBooking({ bookingId: 7, isNormalEdit: true, isMajor: false, ...info }));
  });
  await settled(300);
  const { bookingMode, layerFullScreen } = getState().vehicle.app;
  expect(route()).toMatchObject(expected);
  expect([shown(), bookingMode, layerFullScreen.name]).toEqual(['', 'create', layer]);
  expect(sent('POST', 'virtual-account/id/presign')).toHaveLength(accounts);
});

test('every press of Confirm starts its quiet period again', async () => {
  const { host } = await open();
  await fireEvent.changeText(screen.getAllByTestId('text_recipient_name')[1]!, '');
  // Emptying the name makes each check fail, and a failed check leaves one ConfirmPressFailed in
  // the host's calls. Counting these shows how many presses got through.
  const checks = () => JSON.stringify(host.calls).match(/ConfirmPressFailed/g)?.length;
  // The presses come at 0, 1500, 3000 and 4500 ms and give one check between them. A period
  // counted from the first press alone would have let another through by the last.
  for (const wait of [1500, 1500, 1500, 2000]) await confirm(wait);
  expect(checks()).toBe(1);
  await confirm();
  expect(checks()).toBe(2);
});

test.each([
  ['down', 'Payment Gateway Issues'],
  ['newFees', /A price update has occurred/],
] as const)(
  'a gateway that is "%s" books nothing, and OK asks for a new price',
  async (gateway, said) => {
    const form = await open();
    await payBy(form, 'card-id');
    form.sandbox.world.offers.switches.gateway = gateway;
    await confirm();
    screen.getByText(said);
    // Counted after Confirm, so that the one request added below can only come from OK.
    const prices = form.sent('POST', 'pricing/calculate').length;
    await press('OK', 2500);
    expect(form.sent('POST', 'pricing/calculate')).toHaveLength(prices + 1);
    expect([form.sent('POST', ENTRY), form.shown(), screen.queryByText(said)]).toEqual([
      [],
      '',
      null,
    ]);
  },
);

// The seconds are rounded to the nearest minute: 89 / 60 is 1.48 and gives 1, 90 / 60 is 1.5 and
// gives 2. No setting reads as 0.
test.each([
  [89, '1 minute'],
  [90, '2 minutes'],
  [null, '0 minute'],
])('a driver who has %s s to accept an edit has "%s"', async (ceb_waiting_accept_timer, text) => {
  const { dispatch } = await open({ settings: { ceb_waiting_accept_timer } });
  await act(() => dispatch(openLayer({ name: LAYER_NAME.SUBMIT_EDITS })));
  screen.getByText(text);
});

describe('the billing account', () => {
  const customer = employeeOf('ID');
  // Rows count from 0. Row 0 is the account already in use here, and row 2 is the customer's
  // second company, companies[1].
  const choose = async (row: number) => {
    await fireEvent.press(screen.getByTestId('btn_change_account'));
    await fireEvent.press(screen.getAllByTestId('radioButton')[row]!);
    await press('Save', 600);
  };

  test('is not switched to itself; a host that does nothing gives Confirm back', async () => {
    const { host, shown, sent, dispatch } = await open({ customer });
    await choose(0);
    expect([host.callsOf('switchAccount'), shown()]).toEqual([[], '']);

    // Nobody hears the host's answer here.
    await choose(2);
    expect(host.callsOf('switchAccount')).toEqual([[customer.companies[1]?.id, 'FTL step 3']]);
    // Confirm waits for the switch that was asked for. After 19 s it is still loading, one more
    // second brings the error, and nothing has been booked. Once the error is hidden, the next
    // press books.
    await confirm(19_000);
    expect([shown(), sent('POST', ENTRY)]).toEqual(['LOADING', []]);
    await settled(1000);
    expect(shown()).toBe('ERROR');
    await act(() => dispatch(fullViewScreenAction.hideAppLoading()));
    await confirm();
    expect(sent('POST', ENTRY)).toHaveLength(1);
  });

  test('stays, and can be booked for, after Go Back at the question about the driver', async () => {
    const { host, sent } = await open({
      customer,
      // With a driver assigned, choosing another account first raises a question, which Go Back
      // then answers.
      choose: ({ dispatch }) => {
        dispatch(actions.setAssignDriverType('assign'));
        dispatch(actions.setAsisgnDriver(driversOf('ID').free));
      },
    });
    await choose(1);
    await press('Go Back', 1000);
    await confirm();
    expect([host.callsOf('switchAccount').length, sent('POST', ENTRY).length]).toEqual([0, 1]);
  });

  test("with another account's token is set right by the host before anything is booked", async () => {
    const { host, sent, shown, dispatch, getState } = await open({ company: 2 });
    // The token is made from the customer's own id while the form is for a company. Confirm must
    // therefore ask the host to switch, and send no booking yet.
    await act(() => {
      const access_token = `Bearer ${tokenFor(customer.id)}`;
      dispatch(setUserInfo({ ...getState().user, access_token }));
    });
    await confirm();
    expect([host.callsOf('switchAccount'), shown(), sent('POST', ENTRY)]).toEqual([
      [[customer.companies[1]?.id, 'FTL step 3']],
      'LOADING',
      [],
    ]);
  });
});
