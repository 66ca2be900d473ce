/*
 * Runs the price card of step three against a sandbox server and checks that what is shown adds
 * up. Most tests open a form, work the controls by test ID, wait for things to settle, then
 * compare the sum of the rows with the total. Some go on to book and compare the total with the
 * booking kept in the sandbox. Failures, delays and odd prices are queued in sandbox.trouble
 * before the request that should meet them.
 */
import { navigationRef } from '@common/navigation/navigation';
import { Toast } from '@common/ui/Toast';
import { chooseExtra, contactsOf, type Form, readyForStepThree } from '@sandbox/bookingForm';
import { addUpRows, priceRows } from '@sandbox/priceCard';
import { renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { PriceBreakdown } from '@vehicle/features/bookingDetail/price/PriceBreakdown';
import { onConfirmBookingThunk } from '@vehicle/features/createBooking/confirm/confirmBooking';
import { updateLocationStepThreeThunk } from '@vehicle/features/createBooking/confirm/contactsForm';
import { getItems } from '@vehicle/features/createBooking/extras/extraRules';
import { fetchDistanceFeeV2 } from '@vehicle/features/createBooking/price/fetchPrice';
import { TallyBar } from '@vehicle/features/createBooking/price/TallyBar';
import { onChangeExtraRequirementDropdown } from '@vehicle/features/createBooking/state/createBookingSlice';
import { getGroup } from '@vehicle/features/createBooking/state/selectors';
import type { ExtrasGroup, PriceRecord } from '@vehicle/features/createBooking/state/types';
import { changeDays } from '@vehicle/features/stepTwo/extras/changeExtra';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { PriceBreakDown } from './PriceBreakDown';

beforeEach(() => {
  jest.useFakeTimers();
  // The estimate's report prints itself.
  jest.spyOn(console, 'log').mockImplementation();
});
// Restoring the mocks gives back console.log, and also Toast.show, which one test below replaces.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const PRICING = 'pricing/calculate';

/**
 * The tally bar and the layer host are drawn with the card, because tests read the bar's price and
 * press buttons in the dialogs.
 */
const draw = async () => {
  await renderScreen(
    <>
      <TallyBar screen="BookingStepThreeScreen" />
      <PriceBreakDown />
      <LayerFullScreen />
    </>,
  );
  await settled();
};

/**
 * With load off, the form comes without a price and the drawn screen asks for it. Its return value
 * gives access to the store, the sandbox and the requests sent.
 */
const open = async (options?: Parameters<typeof readyForStepThree>[0]) => {
  const form = await readyForStepThree({ ...options, load: false });
  await draw();
  return form;
};

/**
 * The wait is part of the check: a short one puts the next press close behind, a long one lets a
 * delayed reply arrive.
 */
const press = async (testID: string, wait = 600) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled(wait);
};

/**
 * Needs the box to be ticked first, and no checked code in it, since the same button would then
 * remove.
 */
const applyCode = async (code: string) => {
  await fireEvent.changeText(screen.getByTestId('edt_discount_code'), code);
  await press('apply_remove_discount');
};

/** The next price has these fields in place of its own. */
const reprice = async ({ sandbox, booking, dispatch }: Form, fields: PriceRecord) => {
  // The fields are spread last, so they win over the current price, and a null among them replaces
  // a real amount.
  const body = { object: { ...booking().pricing?.object, ...fields } };
  sandbox.trouble.replies.push({ path: PRICING, status: 200, body, times: 1 });
  // The void keeps act from waiting for the request; the settled call after it does the waiting.
  await act(async () => void dispatch(fetchDistanceFeeV2()));
  await settled();
};

/**
 * Takes the last option of the first extra that has options. The gap is the difference from the
 * option selected now: 300 against 100 gives 200. With none selected it would be NaN, so the
 * sandbox extra needs a default.
 */
const chooseDearestOption = ({ dispatch, getState }: Form, mainKey: ExtrasGroup) => {
  const extra = getItems(getGroup(getState().vehicle, mainKey)).find((one) => one.pricings?.length);
  const option = extra?.pricings?.at(-1);
  const before = extra?.pricings?.find(({ isSelected }) => isSelected);
  const gapPrice = Number(option?.fees) - Number(before?.fees);
  const choice = { mainKey, extraId: extra?.id, pricingId: option?.id, gapPrice };
  dispatch(onChangeExtraRequirementDropdown(choice));
};

const chooseExtras = (form: Form) => {
  chooseExtra(form, 'Driver helps to load');
  chooseExtra(form, 'Helper', 2);
  chooseExtra(form, 'Thermal cover');
  chooseDearestOption(form, 'extra_requirements');
};

/**
 * Two steps up from a single day give three, on top of the extras chosen before.
 */
const chooseThreeDays = (form: Form) => {
  chooseExtras(form);
  chooseExtra(form, 'Overtime hour', 2);
  chooseDearestOption(form, 'extra_requirements_negative_position');
  form.dispatch(changeDays('inscrease'));
  form.dispatch(changeDays('inscrease'));
};

/**
 * The contacts are filled in before confirming. The total comes from the sandbox's own record of
 * the booking, not from the screen, so comparing the two means something. If onBooked was never
 * called, reading its last call throws and the test fails here.
 */
const book = async (form: Form) => {
  const onBooked = jest.fn();
  await act(async () => {
    form.dispatch(updateLocationStepThreeThunk(contactsOf(form)));
    form.dispatch(onConfirmBookingThunk(onBooked));
  });
  await settled(3000);
  const id = Number(onBooked.mock.lastCall[0].bookingId);
  return { id, total: form.sandbox.world.bookings.get(id)?.total_fees };
};

// The failure is queued before drawing, because the first price is asked for by the screen. Rows
// without a colon carry no amount, such as the check boxes, and are filtered out.
test('a price that has failed is neither free nor 0', async () => {
  const { sandbox } = await readyForStepThree({ load: false });
  sandbox.trouble.replies.push({ path: PRICING, status: 500 });
  await draw();
  expect(priceRows().filter((row) => row.includes(':'))).toEqual([
    expect.stringMatching(/^Standard Fare.*: -$/),
    'Total: -',
  ]);
});

describe('one price, from the bar to the receipt', () => {
  // Each case pairs a form with one row that must be there, so that a sum that happens to fit
  // doesn't pass with that row missing.
  test.each([
    ['a van in Thailand', { market: 'TH', dropOffs: 3, choose: chooseExtras }, /^Helper x2: 280$/],
    [
      'three full days',
      { timeType: 'full_day', choose: chooseThreeDays },
      /^Night parking Guarded: 34\.000$/,
    ],
    ['a long haul', { timeType: 'long_haul', dropOffs: 2, choose: chooseExtras }, /: Start$/],
  ] as const)('%s', async (_, options, row) => {
    const form = await open(options);
    const { rows, total } = addUpRows();
    const bar = String(screen.getByTestId('tv_tally_price').props.children);
    expect(priceRows()).toContainEqual(expect.stringMatching(row));
    // The bar's text is stripped to its digits: 34.000 becomes 34000 and can be compared with the
    // total.
    expect([rows, Number(bar.replace(/\D/g, ''))]).toEqual([total, total]);

    const booked = await book(form);
    expect(booked.total).toBe(total);

    // The step's screen goes away first, so the rows added up next are those of the booking
    // detail.
    await screen.unmount();
    await form.dispatch(getBookingDetail({ bookingId: booked.id }));
    await renderScreen(<PriceBreakdown />);
    await settled();
    expect(addUpRows()).toMatchObject({ rows: total, total });
  });

  // The switches bring in demand, adjustment, tip and an unsettled earlier booking, so that the
  // discount code has many neighbours to be ordered among.
  test("a company's deductions stand in their order, and add up to the invoice", async () => {
    const form = await open({
      company: 2,
      roundTrip: true,
      switches: { demandShare: 0.2, adjustmentShare: -0.1, tipShare: 0.1, settlement: 'pending' },
    });
    await press('cb_discount_code');
    await applyCode('welcome');

    // Just the labels are compared, cut at the colon; the amounts are covered by the sums below.
    expect(priceRows().map((row) => row.split(':')[0])).toEqual([
      expect.stringMatching(/^Standard Fare [\d.]+ km$/),
      'Photo of the load',
      'Demand Adjustment',
      'Wears a safety vest',
      'Subtotal',
      'Tip for Vendor',
      'Porters at the stop',
      'Welcome Discount',
      'Return Discount',
      'Waiting time of an earlier booking',
      'Special Adjustment',
      'Business Discount',
      'Business Credit',
      'Use Discount Code',
      'Invoice',
    ]);
    // Two sums are checked: the rows above the subtotal make the subtotal, and the rows together
    // make the total.
    const { rows, total, subtotal, aboveSubtotal } = addUpRows();
    expect([rows, aboveSubtotal]).toEqual([total, subtotal]);
    expect(screen.queryByText('Payment Method')).toBeNull();
    expect((await book(form)).total).toBe(total);
  });
});

// One form goes through the steps in turn, so each expected total builds on the one before it.
test('a wrong code, a right one, credit below the price and a card: the total follows', async () => {
  const form = await open();
  const whole = addUpRows().total as number;
  const prices = () => form.sent('POST', PRICING).length;

  await press('cb_discount_code');
  await applyCode('nonsense');
  expect(screen.getByTestId('tv_discount_status')).not.toHaveTextContent('Discount code applied');
  expect(screen.getByTestId('edt_discount_code')).toBeDisabled();
  expect(addUpRows().total).toBe(whole);
  // The refused code never changed the price, so removing it must not send another pricing
  // request.
  const asked = prices();
  await press('apply_remove_discount');
  expect(prices()).toBe(asked);

  // The space at the end is typed on purpose: the field must show the trimmed code that was sent.
  await applyCode('SAVE10 ');
  expect(screen.getByTestId('edt_discount_code')).toHaveDisplayValue('SAVE10');
  expect(screen.getByText('Discount code applied')).toBeTruthy();
  // Ten percent is rounded before it is taken off: 100005 gives a discount of 10001 and leaves
  // 90004.
  const discounted = whole - Math.round(whole / 10);
  expect(addUpRows()).toMatchObject({ rows: discounted, total: discounted });
  // Quotes inside nested JSON come out escaped, so the backslashes are dropped to let the patterns
  // below match plain quotes.
  const events = JSON.stringify(form.host.callsOf('trackEvent')).replaceAll('\\', '');
  expect(events).toMatch(/"Discount Code":"nonsense","Discount Code Validation":"Invalid"/);
  expect(events).toMatch(/"Discount Code":"save10","Discount Code Validation":"Valid"/);

  const credit = form.booking().wallets?.creditAmount as number;
  // The second press follows after 100 ms and must not undo the first: the total below is still
  // lower by the credit.
  await press('cb_use_credit', 100);
  await press('cb_use_credit');
  expect(addUpRows()).toMatchObject({ rows: discounted - credit, total: discounted - credit });
  expect(screen.queryByTestId('ic_use_credit_wallet')).toBeNull();

  await press('payment_method_card-id');
  const { rows, total } = addUpRows();
  // The amount in this row must be the one in the sentence under the chosen method, so it is cut
  // out and looked up there.
  const fee = priceRows().find((row) => row.startsWith('Card Service: '));
  expect(screen.getByText(`A service fee of Rp ${fee?.split(': ')[1]} is added.`)).toBeTruthy();
  expect(total).toBeGreaterThan(discounted - credit);
  expect([rows, form.shown()]).toEqual([total, '']);
  expect((await book(form)).total).toBe(total);
});

// A total of 0 leaves nothing to pay, so the methods go. Unticking drops the stored discount but
// not the typed text, which is why the button reads Apply again.
test('a code that pays for all hides the ways to pay; unticked, it waits to be applied again', async () => {
  await open();
  await press('cb_discount_code');
  await applyCode('freeride');
  expect(screen.getByTestId('tv_total_fee')).toHaveTextContent('0');
  expect(screen.queryByText('Payment Method')).toBeNull();

  await press('cb_discount_code');
  expect(addUpRows().total).toBeGreaterThan(0);
  await press('cb_discount_code');
  expect(screen.getByTestId('edt_discount_code')).toHaveDisplayValue('freeride');
  expect(screen.getByTestId('apply_remove_discount')).toHaveTextContent('Apply');
});

// The check takes 5000 ms. The box is cleared about 600 ms after sending, and the wait of 6000
// then runs past the reply, which must change neither the total nor the discount.
test('on a slow line a code is not applied after the box was cleared', async () => {
  const form = await open();
  const { total } = addUpRows();
  form.sandbox.trouble.replies.push({ path: 'check_discount_code', delay: 5000 });
  await press('cb_discount_code');
  await applyCode('save10');
  await press('cb_discount_code', 6000);
  expect([addUpRows().total, form.booking().discount, form.shown()]).toEqual([
    total,
    undefined,
    '',
  ]);
});

// The three controls share one script: the press fails offline, the old total stays, and the retry
// must carry out the choice that was made.
test.each(['cb_use_credit', 'payment_method_card-id', 'apply_remove_discount'])(
  '%s without a network: no loading view stays, and the retry prices the choice',
  async (control) => {
    const form = await open();
    const { total } = addUpRows();
    // Done in each case, though just the last one sends the code, so that its button is there to
    // be pressed.
    await press('cb_discount_code');
    await fireEvent.changeText(screen.getByTestId('edt_discount_code'), 'save10');
    form.sandbox.trouble.offline = true;
    await press(control);
    const { isVisible, fn: retry } = form.getState().vehicle.app.networkErrorModalProps;
    expect([isVisible, form.shown(), addUpRows().total]).toEqual([true, '', total]);

    form.sandbox.trouble.offline = false;
    // The retry kept in the state is called directly, in place of pressing a button in the dialog.
    await act(async () => retry());
    await settled();
    // Credit, card fee and discount each move the total, so a changed total shows that the choice
    // was priced.
    expect(addUpRows().total).not.toBe(total);
    expect(form.shown()).toBe('');
  },
);

test('maintenance takes the loading view down, and leaves the box as it was', async () => {
  const form = await open();
  form.sandbox.trouble.replies.push({ path: PRICING, status: 503 });
  await press('cb_use_credit');
  expect(screen.getByText('Server Maintenance')).toBeTruthy();
  // The credit flag is read from the stored price, which the failed request must leave alone.
  expect([form.shown(), form.booking().pricing?.object?.use_credit]).toEqual(['', false]);
});

test('back with other extras, the old total waits behind the spinner', async () => {
  // Loading is left on here, so there is already a price when the extra is added, and it no longer
  // fits the form.
  const form = await readyForStepThree();
  chooseExtra(form, 'Helper');
  form.sandbox.trouble.replies.push({ path: PRICING, delay: 2000 });
  await draw();
  expect(screen.queryByTestId('tv_total_fee')).toBeNull();
  await settled(2000);
  expect(addUpRows().rows).toBe(addUpRows().total);
});

// Using credit asks for a second price while the switch is still on, so a notice for each price
// would show twice.
test('a removed tip is told once', async () => {
  const show = jest.spyOn(Toast, 'show').mockImplementation();
  await open({ switches: { tipRemoved: true } });
  await press('cb_use_credit');
  expect(show.mock.calls).toEqual([['Tip removed due to lack of credits.']]);
});

// The same setting gives a different stamp to a business account, and in both cases no method can
// be chosen.
test.each([
  [undefined, 'PAY CASH TO DRIVER'],
  [1, 'INVOICED - NO CASH'],
] as const)('without online payment, company %s reads %s', async (company, stamp) => {
  await open({ company, switches: { onlinePayment: false } });
  expect(screen.getByText(stamp)).toBeTruthy();
  expect(screen.queryByRole('radio')).toBeNull();
});

// The first radio button stands for the group, since one selector locks them together.
test('an edit locks credit and way to pay; after cancelling, the price decides', async () => {
  const form = await open();
  // The disabled state is read from either of two props, because the controls may report it in
  // different ways.
  const locks = () =>
    [screen.getByRole('checkbox', { name: 'Use Credits' }), screen.getAllByRole('radio')[0]].map(
      (control) =>
        Boolean(control?.props['aria-disabled'] ?? control?.props.accessibilityState.disabled),
    );
  await act(async () => void form.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT)));
  expect(locks()).toEqual([true, true]);
  await act(async () => void form.dispatch(setBookingMode(BOOKING_MODE.CANCEL_TO_EDIT)));
  expect(locks()).toEqual([false, false]);
  // Now the price itself forbids changing the method, while credit stays open: the two locks are
  // separate.
  await reprice(form, { disable_change_payment_method: true });
  expect(locks()).toEqual([false, true]);
});

// Puts rare fields into one price to fix their wording, sign and order. A reimbursement of 0 reads
// TBD, a hidden one has no row, and the adjustment of 500 and the paid 8000 are shown as
// deductions. Null distance fees read Free and a null total reads 0, unlike a failed price, which
// shows a dash.
test('the rows of an edited, paid booking', async () => {
  const form = await open();
  await reprice(form, {
    distance_fees: null,
    custom_reimbursements_info: [
      { reimbursement_name: 'Ferry', fees: 0 },
      { reimbursement_name: 'Hidden', fees: 5, hide_from_price_summary: true },
    ],
    free_reimbursements: -2000,
    free_reimbursement_max_cap: 9000,
    settlement_details: { status: 'rejected', amount: 700, transactions: [] },
    surcharges_adjustments: 500,
    payment_service_fee: 3000,
    payment_service_count: 3,
    tip_payment_service_fee: 100,
    paid_amount: 8000,
    refund_to_wallet: 200,
    top_up_to_wallet: 300,
    subtotal: null,
    total_fees: null,
  });
  expect(priceRows()).toEqual([
    expect.stringMatching(/km: Free$/),
    'Photo of the load: Free',
    'Subtotal: 0',
    'Ferry: TBD',
    'Free (Max 9.000): -2.000',
    'Multiple Events: 700',
    'Use Credits',
    'Special Adjustment: -500',
    'Online Payment Service x3: 3.000',
    'Tip Online Payment Service: 100',
    'Paid by Virtual Account: -8.000',
    'Refund to Karvellon Wallet: 200',
    'Top Up to Karvellon Wallet: 300',
    'Use Discount Code',
    'Total: 0',
  ]);
  // The rejected settlement keeps its row but is struck through.
  expect(screen.getByText('700')).toHaveStyle({ textDecorationLine: 'line-through' });
});

// A demand share is switched on so that the row has its icon. The layer's visible flag is checked
// while the web page is on top, and again after Back in the dialog.
test('the demand dialog stays under its page, and goes with Back', async () => {
  const form = await open({ switches: { demandShare: 0.2 } });
  const isShown = () => form.getState().vehicle.app.layerFullScreen.modalProps.visible;
  await press('ic_question');
  await fireEvent.press(screen.getByText('More Info'));
  await settled(300);
  expect([navigationRef.getCurrentRoute()?.name, isShown()]).toEqual(['web_view', true]);
  await act(async () => navigationRef.goBack());
  await fireEvent.press(screen.getByText('Back'));
  await settled(300);
  expect(isShown()).toBeFalsy();
});
