/*
 * Renders the creation app at step two over a sandbox form and drives it by presses and typed
 * text. Each test opens the screen through `open`, acts on its rows and popups, and then compares
 * the store, the pricing request or the current route with what the choices should give. Time is
 * faked, so every popup and delayed step is passed by an explicit wait. The running total is
 * checked against a fresh computation wherever `total` is called.
 */
import { navigationRef } from '@common/navigation/navigation';
import { type Form, type FormOptions, readyForStepTwo } from '@sandbox/bookingForm';
import { renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { CreationApp } from '@vehicle/CreationApp';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { openExplanation } from '@vehicle/features/createBooking/steps/openExplanation';
import sumBy from 'lodash/sumBy';
import { getTotalExtraPrice } from '../createBooking/extras/extraRules';
import { fetchExtraService } from '../createBooking/extras/fetchExtraService';
import { buildPricingRequest } from '../createBooking/request/priceRequest';
import { setAsisgnDriver, setMoreOptionsExpanded } from '../createBooking/state/createBookingSlice';
import { getBookingSize } from './extras/changeExtra';

// The clock has to be fake before the screen renders, because the tests below count on exact
// waits, such as 199 ms and then 1 ms more.
beforeEach(() => {
  jest.useFakeTimers();
  // The estimate's report prints itself.
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

/**
 * `prepare` runs after the form is ready but before the render, so the screen mounts with the
 * driver or the edit mode already in the state. The returned form is the handle to the same store
 * that the screen reads.
 */
const open = async (options: FormOptions = {}, prepare?: (form: Form) => unknown) => {
  const form = await readyForStepTwo(options);
  form.dispatch(setMoreOptionsExpanded({ value: true }));
  prepare?.(form);
  await renderScreen(<CreationApp route={{ params: { stack: 'BookingStepTwoScreen' } }} />);
  await settled();
  return form;
};
/**
 * The same test ids, such as 'add_icon' and 'ic_insurance', occur in several rows, so a query has
 * to be narrowed to one row first.
 */
const extra = (name: string) => within(screen.getByTestId(`extra_${name}`));
/**
 * `wait` is handed to `settled` after the press. A press that opens or closes a popup needs one
 * long enough for the next element to be there.
 */
const press = async (element: Parameters<typeof fireEvent.press>[0], wait = 0) => {
  await fireEvent.press(element);
  await settled(wait);
};
const box = (name: string) => screen.getByRole('checkbox', { name });
const route = () => navigationRef.getCurrentRoute();

/** The running total, which has to be what the choices come to. */
const total = ({ getState, booking }: Form) => {
  // The stored total is kept up change by change, while this one is computed anew from the
  // services and the booking size. A difference added twice or forgotten shows up as a mismatch
  // here, before a test compares any amounts.
  const whole = getTotalExtraPrice(booking().extraServices, getBookingSize(getState().vehicle));
  expect(booking().totalExtraPrice).toBe(whole);
  return whole;
};

it('keeps the total true through boxes, counters, options and days', async () => {
  const form = await open({ timeType: 'full_day' });
  const before = total(form);
  await press(box('Fuel included'));
  await press(extra('Helper').getByTestId('add_icon'));
  await press(extra('Night parking').getByTestId('ic_insurance'), 100);
  await press(screen.getByText('Guarded'));
  // One press on the terms box makes Confirm leave the options open, which the 'Coverage' check
  // proves. The second press lets Confirm through, and the popup closes within the 200 ms wait.
  await press(screen.getByTestId('cb_terms'));
  await press(screen.getByText('Confirm'));
  expect(screen.getByText('Coverage')).toBeTruthy();
  await press(screen.getByTestId('cb_terms'));
  await press(screen.getByText('Confirm'), 200);
  expect(screen.queryByText('Coverage')).toBeNull();
  // The three extras come to 145,000 for one day. Below, a second day doubles 68,000 and 43,000
  // but not 34,000, so the extras come to 256,000, plus the price of the day itself.
  expect(total(form) - before).toBe(68_000 + 43_000 + 34_000);

  await press(within(screen.getByTestId('full_days')).getByTestId('add_icon'), 200);
  const day = form.booking().extraServices?.full_day_pricing?.unit_price as number;
  expect(total(form) - before).toBe(day + 2 * (68_000 + 43_000) + 34_000);
  expect(screen.getByTestId('tv_tally_duration')).toHaveTextContent('34h');
});

it('offers no further days where the service sells none, but takes back what was chosen', async () => {
  const form = await open({ timeType: 'full_day' });
  const days = () => within(screen.getByTestId('full_days'));
  await press(days().getByTestId('add_icon'), 200);
  // The next answer for the extra services carries no day pricing, although a further day has
  // already been chosen. The row has to stay for as long as there is something to take back, with
  // its plus disabled and no 'Free' in place of the missing price.
  form.sandbox.trouble.replies = [{ path: 'extra_services', body: { full_day_pricing: null } }];
  await act(() => form.dispatch(fetchExtraService()));
  expect(days().getByTestId('add_icon')).toBeDisabled();
  expect(days().queryByText('Free')).toBeNull();
  await press(days().getByTestId('sub_icon'), 200);
  // Taking the added day back leaves the one day that the booking has anyway. With nothing more to
  // take back, and nothing on sale, the row disappears.
  expect(buildPricingRequest(form.getState()).full_day_selected_amount).toBe(1);
  expect(screen.queryByTestId('full_days')).toBeNull();
});

it('asks before a change costs the driver, and counts a change once that was agreed to twice', async () => {
  const form = await open({}, ({ dispatch }) => dispatch(setAsisgnDriver({ id: 1 })));
  const before = total(form);
  // With a driver assigned, the press only raises the question. The total may not move before the
  // answer, and 'Go Back' must leave it untouched.
  await press(box('Driver helps to load'), 400);
  await press(screen.getByText('Go Back'), 1000);
  expect(total(form)).toBe(before);

  await press(box('Driver helps to load'), 400);
  await press(screen.getByText('Proceed'), 500);
  // The box is pressed again 500 ms after the first 'Proceed'. If the second agreement undid the
  // first, the total would be back at `before`; if it were added again, it would be 34,000 higher
  // instead of 17,000.
  await press(box('Driver helps to load'), 400);
  await press(screen.getByText('Proceed'), 1000);
  expect(total(form)).toBe(before + 17_000);
  // This is the cost that the question warned about: agreeing to the change drops the assigned
  // driver.
  expect(form.booking().assignDriver).toBeUndefined();
});

it('leaves the stops as they were where a change of them is declined', async () => {
  const form = await open({ timeType: 'long_haul' }, ({ dispatch }) =>
    dispatch(setAsisgnDriver({ id: 1 })),
  );
  // Sums the chosen amounts over all stops as the pricing request would send them, so a declined
  // change is caught even if it left the running total alone but stayed in the stops.
  const atStops = () =>
    sumBy(buildPricingRequest(form.getState()).locations_attributes, (stop) =>
      sumBy(stop.extra_requirement_locations_attributes ?? [], 'selected_amount'),
    );
  const before = [total(form), atStops()];
  const addOne = async (answer: string) => {
    // The second round looks for 'None' again, so it also relies on the row having gone back to
    // its unchosen text after the first was declined.
    await press(extra('Loading at the stop').getByText('None'));
    await press(within(screen.getByTestId('stop_1')).getByTestId('add_icon'));
    await press(screen.getByText('Confirm'), 400);
    await press(screen.getByText(answer), 1000);
  };
  await addOne('Go Back');
  expect([total(form), atStops()]).toEqual(before);
  await addOne('Proceed');
  // One unit at one stop adds 26,000 to the total and 1 to the request. Leftovers of the declined
  // round would have given two units.
  expect([total(form), atStops()]).toEqual([(before[0] ?? 0) + 26_000, (before[1] ?? 0) + 1]);
});

it('puts the question about the driver in the place of the options', async () => {
  await open({}, ({ dispatch }) => dispatch(setAsisgnDriver({ id: 1 })));
  await press(extra('Goods protection').getByTestId('ic_insurance'), 100);
  await press(screen.getByText('Basic'));
  // The question can only be answered once the options have made way for it, hence the longer wait
  // after Confirm.
  await press(screen.getByText('Confirm'), 500);
  await press(screen.getByText('Proceed'), 800);
  // The row itself now names the option, so the choice survived the change from one popup to the
  // other.
  expect(extra('Goods protection').getByText('Basic')).toBeTruthy();
});

it('names a locked row while a booking is edited, and changes only the others', async () => {
  const form = await open({}, ({ dispatch }) => dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT)));
  const before = total(form);
  expect(screen.getByText('Edit Services')).toBeTruthy();
  expect(screen.getByText('Back')).toBeTruthy();
  // Pressing a locked row explains itself by name and changes no amount, while the row pressed at
  // the end still adds its 17,000.
  await press(screen.getByText('Thermal cover'));
  expect(screen.getByText('Thermal cover cannot be edited')).toBeTruthy();
  expect(box('Speaks English')).toBeDisabled();
  expect(total(form)).toBe(before);
  await press(box('Driver helps to load'));
  expect(total(form)).toBe(before + 17_000);
});

it('moves the reimbursements by each difference, and keeps what a company has locked', async () => {
  const { booking } = await open({ company: 2 });
  expect(screen.getByTestId('et_amount')).toHaveDisplayValue('17.000');
  expect(booking().totalReimbursment).toBe(17_000);
  await press(box('Ferry ticket'));
  // The total starts at 17,000 and the ferry ticket brings it to 51,000. Typing 12345 replaces the
  // 17,000, giving 46,345; '12.34' is then read as 1234, so 12,345 makes way for 1,234 and the
  // total ends at 35,234.
  await fireEvent.changeText(screen.getByTestId('et_amount'), '12345');
  await fireEvent.changeText(screen.getByTestId('et_amount'), '12.34');
  expect(screen.getByTestId('et_amount')).toHaveDisplayValue('1.234');
  expect(booking().totalReimbursment).toBe(34_000 + 1234);

  await press(box('Parking'));
  await press(box('Tolls'));
  expect(booking()).toMatchObject({ allow_parking_fees: true, allow_tolls_fees: null });
  await press(screen.getByTestId('add_icon[0]'), 100);
  expect(screen.getByText('Take Photo')).toBeTruthy();
  expect(screen.queryByTestId('removeIcon[0]')).toBeNull();
});

// Each case gives the form, the text to press in the row, and the route that follows. A null text
// means that the row must not be there at all. 'Learn More' expects the route to stay at step two,
// unlike the other texts, which lead to the document return screen.
it.each<[FormOptions, string | null, string | null]>([
  [{ company: 1, switches: { codPod: 'none' } }, null, null],
  [{ company: 2 }, 'Document Return or COD', 'document_return'],
  [{ company: 2, timeType: 'long_haul' }, 'Free', 'document_return'],
  [{}, 'Learn More', 'BookingStepTwoScreen'],
  [{ switches: { codPod: 'cpod' } }, null, null],
  [{ switches: { codPod: 'new_gen_pod' } }, 'Document Return', 'document_return'],
])('offers document return to %j as %j', async (options, text, leadsTo) => {
  await open(options);
  const row = screen.queryByTestId('document_return_row');
  expect(Boolean(row)).toBe(Boolean(text));
  if (!row || !text) return;
  await press(within(row).getByText(text));
  expect(route()?.name).toBe(leadsTo);
});

it('opens the link of an explanation in its own stack, once the popup has gone', async () => {
  const { dispatch } = await open();
  const link_url = 'https://example.com/terms';
  const item = {
    item_type: 'es_pe_content',
    content: 'See (terms).',
    link_text: '(terms)',
    link_url,
  };
  await act(() => dispatch(openExplanation({ popup_items: [item] })));
  // At 199 ms the popup is gone but the route is unchanged; one more millisecond brings the
  // navigation. The two checks pin the order: first close, then navigate.
  await press(screen.getByText('(terms)'), 199);
  expect(screen.queryByTestId('eye_popup')).toBeNull();
  expect(route()?.name).toBe('BookingStepTwoScreen');
  await settled(1);
  expect(route()).toMatchObject({ name: 'WebViewScreen', params: { uri: link_url } });
});
