/*
 * Runs the third booking step through the real stack and store against a sandboxed backend and
 * host. `open` fills a form that is ready to be confirmed, lets a test spoil part of it, and only
 * then renders. The tests press and type by test ID, then look at the route, the requests sent,
 * the overlay and the tracked verdicts. The clock is faked, so the waits given to `press` and
 * `settled` decide which moment of a request is looked at.
 */
import { navigationRef } from '@common/navigation/navigation';
import { Stack } from '@maritime/Stack';
import { setBookingId } from '@maritime/state/bookingDetail/bookingDetailSlice';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { toEditedForm } from '@maritime/state/bookingDetail/rules/toForm';
import * as change from '@maritime/state/createBooking/createBookingSlice';
import {
  confirmBooking,
  getPopupAreaBySectionThunk,
} from '@maritime/state/createBooking/operations';
import { fetchGoodInsurances } from '@maritime/state/serverConfig/operations';
import { maritimeI18n } from '@maritime/translate';
import type { GivenReply } from '@sandbox/backend/sandbox';
import { fillShipmentContactsAndBank, toShipmentStepThree } from '@sandbox/shipmentForm';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { stepShipment } from '@sandbox/world/shipments/lifecycle';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import dayjs from 'dayjs';

type Picker = { mode: string; onChange: (event: object) => void };
/**
 * Jest lets a hoisted mock factory refer to an outer variable only when its name begins with
 * `mock`.
 */
let mockPicker: Picker | undefined;
jest.mock('@common/platform/DateTimeDialog', () => ({
  DateTimeDialog: (props: Picker) => {
    // Without a dependency list the effect runs after every render, so `mockPicker` holds the
    // latest handler, and the cleanup empties it once the dialog is gone. React is required here
    // because the factory is hoisted above the imports.
    require('react').useEffect(() => {
      mockPicker = props;
      return () => {
        mockPicker = undefined;
      };
    });
    return null;
  },
}));
jest.mock('@common/platform/os', () => ({ isIOS: false }));

// `queueMicrotask` stays real, so work queued with it runs without the clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

type World = ReturnType<typeof openSandbox>;

const press = async (testID: string, wait = 0) => {
  await fireEvent.press(screen.getByTestId(testID));
  await settled(wait);
};
const type = async (testID: string, text: string) => {
  await fireEvent.changeText(screen.getByTestId(testID), text);
  await settled();
};
const textIn = (testID: string) => screen.getByTestId(testID).props.value;
const route = () => (navigationRef.getCurrentRoute() as { name: string }).name;
const confirm = (wait = 0) => press('btn_confirm_shipment', wait);

/**
 * `prepare` runs after the form is filled and before the first render, so it can undo any default
 * and queue replies for the requests the screen makes on mounting.
 */
const open = async (prepare?: (world: World) => unknown) => {
  const world = openSandbox();
  const { store, sandbox, host } = world;
  maritimeI18n.changeLanguage('en');
  await toShipmentStepThree(store.dispatch);
  fillShipmentContactsAndBank(store.dispatch);
  store.dispatch(change.setDynamicTextPolicy([true, true]));
  await prepare?.(world);
  await renderScreen(<Stack initialScreenName="BookingStep3" isOnGoingBooking={false} />);
  await settled(300);
  const state = () => store.getState().maritime;
  // The readers are functions because the store moves on during a test; a value taken here would
  // go stale.
  return {
    ...world,
    state,
    form: () => state().createBooking,
    overlay: () => store.getState().setting.fullScreenLayout,
    sent: (end: string) => sandbox.requests.filter(({ path }) => path.endsWith(end)).length,
    // A reply serves one request unless the test gives its own `times`, which the spread puts over
    // the default.
    answer: (reply: GivenReply) => sandbox.trouble.replies.push({ times: 1, ...reply }),
    // Reads the tracked verdicts in order out of the serialized calls: `"Can Proceed":true` gives
    // 'true'. `\W+` skips the quotes and the colon, escaped or not.
    verdicts: () =>
      [...JSON.stringify(host.callsOf('trackEvent')).matchAll(/Can Proceed\W+(\w+)/g)].map(
        ([, verdict]) => verdict,
      ),
  };
};

const pick = async (mode: 'date' | 'time', time: dayjs.Dayjs) => {
  // Fails at once when no dialog is open or the other one is, instead of sending the time to the
  // wrong handler.
  expect(mockPicker?.mode).toBe(mode);
  await act(async () =>
    mockPicker?.onChange({ type: 'set', nativeEvent: { timestamp: time.valueOf() } }),
  );
  await settled(300);
};
/**
 * One choice takes two dialogs, the day first and then the hour, and both are handed the same
 * moment.
 */
const pickUpAt = async (time: dayjs.Dayjs) => {
  await press('btn_pickup_time');
  await pick('date', time);
  await pick('time', time);
};

/** Books the form, has a driver accept it, and takes it up again. */
const asEdit = async ({ store, sandbox }: World) => {
  // Taken while the draft is still in the form; every step after the confirmation needs it.
  const id = String(store.getState().maritime.createBooking.draftBooking?.streamId);
  await store.dispatch(fetchGoodInsurances());
  await store.dispatch(confirmBooking());
  stepShipment(sandbox, id, 'accept');
  store.dispatch(setBookingId(id));
  await store.dispatch(getBookingDetail());
  // The form is refilled from the fetched detail, so it holds what the backend has and not what
  // was typed before.
  store.dispatch(
    change.updateDataFromEditMode(toEditedForm(store.getState().maritime.bookingDetail)),
  );
};

test('the blocks are checked in order, and only price and policies are reported', async () => {
  const { store, sent, verdicts } = await open(({ store }) => {
    store.dispatch(change.setPayMethod(undefined));
    store.dispatch(change.setDynamicTextPolicy([]));
  });
  const RED = { borderColor: 'rgb(244,67,54)' };
  // The insurance policy is unticked, so the check ends at the first block and the payment method
  // is not yet marked.
  await press('cb_insurance_policy');
  await confirm();
  expect(screen.getByTestId('btn_payment_method')).not.toHaveStyle(RED);

  await press('cb_insurance_policy');
  // With the policy ticked again the contacts fail. That path marks price and policies too, but
  // reports nothing, hence the red border and the empty verdicts.
  await type('edt_nameTo', '');
  await confirm();
  expect(screen.getByTestId('btn_payment_method')).toHaveStyle(RED);
  expect(verdicts()).toEqual([]);

  // Contacts pass now, so the missing payment method gives the first 'false'. Once it is set, the
  // policy that is still unticked gives the second.
  await type('edt_nameTo', 'Andi');
  await confirm();
  await act(async () => void store.dispatch(change.setPayMethod('SMD')));
  expect(screen.getByTestId('btn_payment_method')).not.toHaveStyle(RED);
  await press('cb_policy_1');
  await confirm();
  expect([verdicts(), sent('/confirmation')]).toEqual([['false', 'false'], 0]);

  await press('cb_policy_0');
  await confirm(500);
  expect(route()).toBe('Full_receipt');
});

test('without a draft there is nothing to confirm', async () => {
  const { store, overlay, sandbox, verdicts } = await open();
  await act(async () => void store.dispatch(change.setDraftBooking(null)));
  // Opening the step makes requests of its own; only the difference belongs to the press.
  const before = sandbox.requests.length;
  await confirm(1000);
  expect([overlay().viewModalName, sandbox.requests.length - before, verdicts()]).toEqual([
    '',
    0,
    [],
  ]);
});

test('a file that is still on its way holds Confirm up', async () => {
  const { store, sent } = await open(({ store }) =>
    store.dispatch(change.uploadStarted({ itemIndex: 0, fileIndex: 0, id: 'slow' })),
  );
  await confirm(1000);
  expect(sent('/confirmation')).toBe(0);
  // The end is matched to its start by `id`. An upload that ends without data frees the button as
  // well.
  await act(async () => void store.dispatch(change.uploadEnded({ id: 'slow', data: null })));
  await settled(300);
  await confirm(1000);
  expect(sent('/confirmation')).toBe(1);
});

test('a booking is confirmed once, however often the button is pressed', async () => {
  const { form, state, sent, answer, overlay, verdicts } = await open();
  const id = form().draftBooking?.streamId;
  // The second press comes while the reply is pending. The third comes after 1100 ms, when the
  // reply is in but the route has not changed yet; neither may send again.
  answer({ path: '/confirmation', delay: 1000 });
  await confirm();
  await confirm(1100);
  await confirm();
  expect([overlay().viewModalName, route()]).toEqual(['LOADING', 'BookingStep3']);
  await settled(500);
  expect([route(), state().bookingDetail.id]).toEqual(['Full_receipt', id]);
  expect([sent('/confirmation'), verdicts()]).toEqual([1, ['true']]);
  expect(overlay().viewModalName).toBeFalsy();
});

// A 200 whose body holds no booking has to count as a failure, just as the 500 does.
test.each([
  ['a refusal', { status: 500, body: { message: 'Try later' } }],
  ['an empty reply', { status: 200, body: {} }],
  ['a web page', { status: 200, body: '<html>Sign in</html>' }],
])('after %s the error stays up, and the customer can confirm again', async (_, reply) => {
  const { answer, overlay, verdicts } = await open();
  answer({ path: '/confirmation', ...reply });
  await confirm(4000);
  expect([overlay().viewModalName, route()]).toEqual(['ERROR', 'BookingStep3']);
  // The bad reply was good for one request, so this press gets the usual answer and the verdicts
  // read 'false', then 'true'.
  await confirm(500);
  expect([route(), verdicts()]).toEqual(['Full_receipt', ['false', 'true']]);
});

test("a paused account gets the area's own popup in place of the loading view", async () => {
  const { state, overlay } = await open(async ({ store, sandbox }) => {
    // Awaited before the switch is set, so this request is still answered as for an active
    // account.
    await store.dispatch(getPopupAreaBySectionThunk());
    sandbox.world.sea.switches.isSuspended = true;
  });
  await confirm(500);
  expect(state().app.layerFullScreen.name).toBe('eyePopup');
  expect(overlay().viewModalName).toBeFalsy();
});

test('a confirmation that comes late leaves the booking that was opened meanwhile alone', async () => {
  const { store, answer, state, overlay } = await open();
  answer({ path: '/confirmation', delay: 1000 });
  await confirm();
  // The step is gone and another booking is open before the reply arrives at 1000 ms. The reply
  // may still clear the draft and the loading view, but not replace the open booking's id.
  await screen.unmount();
  store.dispatch(setBookingId('another'));
  await settled(2000);
  expect([state().bookingDetail.id, state().createBooking.draftBooking]).toEqual(['another', null]);
  expect(overlay().viewModalName).toBeFalsy();
});

test('a time must lie in its window, and only another day asks for a price', async () => {
  const { form, sent } = await open();
  const earliest = dayjs(form().pickupTimeSelected);
  // The same day with the hour set to 15 is the last moment allowed; one minute more is turned
  // down and the form keeps `earliest`.
  const last = earliest.hour(15);
  await pickUpAt(last.add(1, 'minute'));
  expect(dayjs(form().pickupTimeSelected)).toEqual(earliest);
  // The button is not pressed again: after the refusal the date dialog is already back.
  await pick('date', last);
  await pick('time', last);
  // The one pricing request dates from the opening, as another hour of the same day adds none. The
  // next day makes it two.
  expect([dayjs(form().pickupTimeSelected), sent('/pricing')]).toEqual([last, 1]);
  await pickUpAt(earliest.add(1, 'day'));
  expect(sent('/pricing')).toBe(2);
});

test('a booking is never sent without its price, which another day brings after a failure', async () => {
  const { form, answer, sent } = await open();
  const day = dayjs(form().pickupTimeSelected);
  // Only the next pricing request fails, so going back to the first day later brings a price
  // again.
  answer({ path: '/pricing', status: 500 });
  await pickUpAt(day.add(1, 'day'));
  expect(screen.getByTestId('tv_total_price')).not.toHaveTextContent(/\d/);
  await confirm(500);
  expect(sent('/confirmation')).toBe(0);
  await pickUpAt(day);
  await settled(300);
  await confirm(500);
  expect(route()).toBe('Full_receipt');
});

test('an insurance whose fee is not in the total is never booked', async () => {
  const { overlay, sent } = await open(({ store, sandbox }) => {
    // The insurance is chosen but the list with its fee fails to load, so the total cannot contain
    // it and Confirm must send nothing.
    store.dispatch(change.setGoodInsuranceSelected(9));
    sandbox.trouble.replies.push({ path: '/insurances', status: 500 });
  });
  await confirm(500);
  expect([sent('/confirmation'), overlay().viewModalName]).toEqual([0, 'ERROR']);
});

test('a bank that is no longer offered is chosen anew before anything is sent', async () => {
  // A method is set, but it is not among those offered, so having some value is not enough to
  // pass.
  const { store, sent } = await open(({ store }) => store.dispatch(change.setPayMethod('GONE')));
  await confirm(500);
  expect(sent('/confirmation')).toBe(0);
  await act(async () => void store.dispatch(change.setPayMethod('SMD')));
  await confirm(500);
  expect(route()).toBe('Full_receipt');
});

test('the rows of the price add up to its total', async () => {
  await open(({ store }) => store.dispatch(change.setGoodInsuranceSelected(2)));
  await press('cb_loading_service');
  // Takes only texts made of digits and dots, where a dot parts the thousands: '75.000' becomes
  // 75000.
  const amounts = within(screen.getByTestId('section_price'))
    .getAllByText(/^[\d.]+$/)
    .map(({ children }) => Number(children.join('').replaceAll('.', '')));
  // The last amount is the total. It is taken off first, or it would be added to its own rows.
  const total = amounts.pop();
  // The first two rows are left out here; the sum below still covers them.
  expect(amounts.slice(2)).toEqual([75_000, 35_000, 4000]);
  expect(amounts.reduce((sum, amount) => sum + amount)).toBe(total);
});

test('terms that come only with this step have to be accepted', async () => {
  const { sent } = await open(({ store, sandbox }) => {
    store.dispatch(change.setDynamicTextPolicy([]));
    sandbox.trouble.replies.push({ path: 'dynamic', status: 500, times: 1 });
  });
  // One of two terms is ticked. The stored answers are empty, so a term without an answer has to
  // count as not accepted.
  await press('cb_policy_0');
  await confirm(1000);
  expect(sent('/confirmation')).toBe(0);
  await press('cb_policy_1');
  await confirm(1000);
  expect(sent('/confirmation')).toBe(1);
});

test('a choice without a fee has no policy to accept', async () => {
  await open(({ store, sandbox }) => {
    const body = { data: [{ id: 1, coverage: 'None', fee: null }] };
    sandbox.trouble.replies.push({ path: '/insurances', status: 200, body });
    // The policy is left unticked on purpose: with a null fee its box is not shown, and it must
    // not hold Confirm up unseen.
    store.dispatch(change.setCheckedInsurancePolicy(0));
  });
  expect(screen.queryByTestId('cb_insurance_policy')).toBeNull();
  expect(screen.queryByText(/Goods Insurance None|Free/)).toBeNull();
  await confirm(500);
  expect(route()).toBe('Full_receipt');
});

test('contacts are typed, pasted, picked or the customer herself, and kept on the way back', async () => {
  const { form, host } = await open();
  // Letters, blanks, dashes and the leading zero are dropped, which leaves 815.
  await type('edt_phoneTo', '0 81-a5');
  expect(textIn('edt_phoneTo')).toBe('815');
  // A pasted international number is split: 66 goes to the dial code button and the rest stays in
  // the field.
  await type('edt_phoneTo', '+66 81 234 5678');
  expect(textIn('edt_phoneTo')).toBe('812345678');
  expect(screen.getByTestId('btn_dialCodeTo')).toHaveTextContent('+66');
  await press('btn_phoneContactsTo');
  await press('btn_addMeFrom');
  expect(screen.getByTestId('btn_addMeFrom')).toBeDisabled();
  await press('cb_require_signature');

  // Going back is what writes the typed contacts into the store, so the form is read only after
  // this press.
  await press('backBtn');
  expect(form()).toMatchObject({
    pickupContact: { contactName: host.state.customer?.name, addMe: true },
    destinationContact: { contactName: 'Rina', contactPhone: '8155500042', contactDialCode: '62' },
    requireSignature: false,
  });
});

test('a contact that was kept without a calling code is marked', async () => {
  await open(({ store }) => {
    const form = store.getState().maritime.createBooking;
    // Only the calling code is emptied, so the mark on its button can have no other cause.
    const destinationContact = { ...form.destinationContact, contactDialCode: '' };
    store.dispatch(change.setContacts({ ...form, destinationContact }));
  });
  await confirm();
  expect(screen.getByTestId('btn_dialCodeTo')).toHaveStyle({ borderColor: 'rgb(244,67,54)' });
});

test('a minor edit is sent once, and its confirmation stands over the detail', async () => {
  const { state, sent } = await open(asEdit);
  // A changed name counts as minor: it is sent without a question, and the later presses must not
  // send it twice.
  await type('edt_nameTo', 'Budi');
  await confirm();
  await confirm(300);
  await confirm(100);
  expect([route(), sent('/edit')]).toEqual(['Full_receipt', 1]);
  // The receipt is reached first; its confirmation popup is looked for a little later.
  await settled(400);
  expect(state().app.layerFullScreen.childProps).toMatchObject({ title: 'Changes Confirmed' });
  expect(state().bookingDetail.destinationAddresses?.[0]?.contactName).toBe('Budi');
});

test('a major edit is asked about first; a refusal keeps the step, and waiting has no popup', async () => {
  const { state, sent, answer, overlay } = await open(asEdit);
  const submit = async () => {
    await confirm(1000);
    const popup = state().app.layerFullScreen.childProps as { onPressRightBtn: () => void };
    expect(popup).toMatchObject({ title: 'Submit Edits' });
    // Nothing is sent until the popup's right button is pressed, so the test calls its handler
    // directly.
    await act(async () => popup.onPressRightBtn());
    await settled(1000);
  };
  await press('cb_loading_service');
  answer({ path: '/edit', status: 500 });
  await submit();
  expect([overlay().viewModalName, route(), sent('/edit')]).toEqual(['ERROR', 'BookingStep3', 1]);
  await submit();
  // The second try is accepted, and an edit that has yet to be agreed to opens the receipt with no
  // popup over it.
  expect([route(), state().app.layerFullScreen.name]).toEqual(['Full_receipt', '']);
});
