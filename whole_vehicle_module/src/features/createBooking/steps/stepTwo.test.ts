/*
 * Drives the second booking step on a sandboxed form and checks what reaches the store, the
 * analytics calls and the requests sent. A case starts from readyForStepTwo, changes the form
 * through dispatched actions, and then runs nextToStepThree or the thunks for cash and proof on
 * delivery. A refused step throws nothing: it shows as an empty list of navigations, with a flag
 * in the state that tells the form what to display. Confirmations have to be awaited, because
 * their result is stored only after the thunk is done.
 */
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { chooseExtra, type Form, readyForStepTwo } from '@sandbox/bookingForm';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { getItems } from '../extras/extraRules';
import { checkOpenPanelEvent } from '../reports/stepReports';
import * as actions from '../state/createBookingSlice';
import { setLocationCorrectionData, updateTimeTypeSelected } from '../state/firstStepSlice';
import { getGroup, getLocationsSelector } from '../state/selectors';
import { handlePopupThunk, onConfirmPODCODThunk } from './codPodChoices';
import { nextToStepThree } from './nextToStepThree';

// The spies sit on shared utility objects, so one left in place would carry its calls over into
// the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Flattens the arguments of the navigate calls into one list: [] means the step was refused, and
 * one screen name means a single move with nothing else passed.
 */
const next = ({ dispatch }: Form) => {
  const navigate = jest.fn();
  dispatch(nextToStepThree({ navigate }));
  return navigate.mock.calls.flat();
};

/**
 * The item is looked up by the start of its name, and a name that isn't offered fails at item.id.
 * What is returned was read before the change, so it serves for the id and the unit amount, not
 * for the chosen value.
 */
const reimburse = ({ dispatch, getState }: Form, name: string, value: string | number) => {
  const items = getItems(getGroup(getState().vehicle, 'custom_reimbursements'));
  const item = items.find((one) => one.name?.startsWith(name))!;
  dispatch(actions.onChangeCustomReimbursement({ id: item.id, field: 'selected_amount', value }));
  return item;
};

/**
 * Read afresh at each call, since a list kept from before a dispatch would show the old stops.
 */
const stopsOf = ({ getState }: Form) => getLocationsSelector(getState().vehicle);

const ADDRESS = {
  name: 'Budi',
  address: 'Jalan Melati 1',
  phone: { dialCode: '62', phone: '8123456789' },
  city: 'Jakarta',
  state: 'Jakarta',
  postalCode: '10110',
  latitude: -6.2,
  longitude: 106.8,
};

describe('Next', () => {
  test('shows the field of an amount above its cap, and reports what was chosen once it goes on', async () => {
    const form = await readyForStepTwo();
    const extras = jest.spyOn(PinpointUtils, 'trackingExtraServices');
    const reimbursements = jest.spyOn(OpenPanelUtils, 'trackingReimbursements');
    const helper = chooseExtra(form, 'Helper', 2);
    const fee = reimburse(form, 'Entry fee', 3);
    // The dot groups thousands, so this is 85,001. It is refused, while 85,000 passes below: the
    // cap itself is still allowed.
    reimburse(form, 'Porters', '85.001');
    expect(next(form)).toEqual([]);
    // The amount's field lies among the further options, which therefore have to be unfolded for
    // the customer to see what stopped the step.
    expect(form.booking().isMoreOptionsExpended).toBe(true);
    expect(extras).not.toHaveBeenCalled();

    // Overwrites the amount of the same item, so the refused value is gone before the second try.
    const porters = reimburse(form, 'Porters', '85.000');
    expect(next(form)).toEqual(['BookingStepThreeScreen']);
    // An amount is the unit price times the quantity, here for two helpers. The list is exact, so
    // the refused try must not have reported anything either.
    expect(extras.mock.calls.flat()).toEqual([
      { extra_service_id: helper.id, amount: 2 * helper.unit_price!, quantity: 2 },
      // The photo is free, and chosen beforehand.
      { extra_service_id: expect.any(Number), amount: 0, quantity: 1 },
    ]);
    // The two kinds differ: the entry fee is counted, so 3 is multiplied by its amount, while the
    // sum typed for the porters is itself the amount, with quantity 1.
    expect(reimbursements.mock.calls.flat()).toEqual([
      { reimbursement_id: fee.id, amount: 3 * fee.amount!, quantity: 3 },
      { reimbursement_id: porters.id, amount: 85_000, quantity: 1 },
    ]);
  });

  test('takes over the time that was picked with the driver, in place of "in 2 hours"', async () => {
    const form = await readyForStepTwo();
    form.dispatch(updateTimeTypeSelected({ displayType: 'now', quickChoice: { id: 7 } }));
    // 09:30 at +07:00 is 02:30 in UTC, which is how the pickup time is expected below.
    const assignedTime = '2031-05-01T09:30:00+07:00';
    form.dispatch(actions.setAsisgnDriver({ id: 1, assignedTime, showBlock: true }));
    next(form);
    // The quick choice has to go along with "now"; left behind, it would fail this comparison.
    expect(form.firstStep().timeTypeSelected).toEqual({
      type: 'schedule',
      displayType: 'schedule',
      pickupTime: '2031-05-01T02:30:00.000Z',
    });
    // The time has moved to the first step and is no longer kept with the driver, who stays
    // assigned.
    expect(form.booking().assignDriver).toEqual({ id: 1, showBlock: false });
  });

  test('wants a whole return address for papers that a courier brings back', async () => {
    const form = await readyForStepTwo({ company: 1 });
    // The answers go by the position of the stop, so here the pickup needs no proof and the first
    // drop-off does.
    const proven = [{ need_pod: false }, { need_pod: true }];
    // One empty field is enough to make the address incomplete. Confirming doesn't hold it back;
    // only Next refuses, and turns on the validation of the address form.
    await form.dispatch(onConfirmPODCODThunk({ ...ADDRESS, city: '' }, proven, () => {}));
    expect(next(form)).toEqual([]);
    expect(form.getState().vehicle.documentReturn.forceValidate).toBe(true);

    await form.dispatch(onConfirmPODCODThunk(ADDRESS, proven, () => {}));
    // Fails as well if no request was sent, because toHaveProperty doesn't accept undefined, even
    // when negated.
    expect(form.sent('POST', 'calculate_cod_pod').at(-1)?.body).not.toHaveProperty('locations');
    expect(next(form)).toEqual(['BookingStepThreeScreen']);
  });
});

test('the steps’ durations are rounded, and rounded down for the campaigns', async () => {
  const { dispatch, host } = await readyForStepTwo();
  const report = jest.spyOn(PinpointUtils, 'trackingStep1ToStep2Success');
  // 150 seconds are 2.5 minutes, halfway on purpose: rounding gives the 3 expected by the first
  // report, rounding down the 2 of the second.
  dispatch(actions.setTallyData({ subtotal: 90, total_distance: 4, transit_time: 150 }));
  dispatch(checkOpenPanelEvent('step_1_to_step_2_success'));
  expect(report).toHaveBeenCalledWith({ total_fees: 90, distance: 4, duration: 3 });
  // The host's last call is searched as text, so the event's name has to come before its duration.
  expect(JSON.stringify(host.calls.at(-1))).toMatch(/Step 1 to Step 2 Success.*"Duration":2/);
});

describe('cash and proof on delivery', () => {
  test.each([
    [{}, 'vt_fd_s2'],
    [{ company: 2 }, undefined],
    [{ company: 2, timeType: 'full_day', dropOffs: 0 }, 'es_pe'],
  ] as const)('where they are not offered, %j is told %s', async (options, type) => {
    // The switch comes after the spread, so no row can turn the offer back on.
    const { dispatch, getState } = await readyForStepTwo({
      ...options,
      switches: { codPod: 'none' },
    });
    const open = jest.fn();
    dispatch(handlePopupThunk(open));
    // The popup is read from the full-screen layer. In the row that expects undefined there may be
    // no child props at all, hence the optional chaining.
    const { childProps } = getState().vehicle.app.layerFullScreen;
    expect((childProps?.popup as { popup_type: string })?.popup_type).toBe(type);
    expect(open).not.toHaveBeenCalled();
  });

  test('ask first when a driver is assigned', async () => {
    const { dispatch, getState } = await readyForStepTwo();
    dispatch(setLocationCorrectionData({ cod_pod: 'cpod' }));
    dispatch(actions.setAsisgnDriver({ id: 1 }));
    const open = jest.fn();
    dispatch(handlePopupThunk(open));
    // The dialog takes the place of the callback, which must not run before the customer has
    // agreed.
    expect(getState().vehicle.app.layerFullScreen.name).toBe(LAYER_NAME.CHANGING_BOOKING_DETAILS);
    expect(open).not.toHaveBeenCalled();
  });

  test('are stored with their fee, and taken back without a request', async () => {
    const form = await readyForStepTwo({ company: 2 });
    const done = jest.fn();
    const cash = { need_cod: true, cod_invoice_fees: '150.000', notes: 'Count it' };
    await form.dispatch(onConfirmPODCODThunk(undefined, { 1: cash }, done));
    // The typed "150.000" is stored as the number 150,000, and the answer under key 1 lands on the
    // stop at position 1.
    expect(stopsOf(form)[1]).toMatchObject({ codInvoiceFees: 150_000, codNote: 'Count it' });
    expect(form.booking().codPodFees).toBeGreaterThan(0);

    // No note is given this time: the one written for the cash has to move to the proof, and the
    // cash fields have to be emptied.
    const papers = { need_cod: false, need_pod: true };
    await form.dispatch(onConfirmPODCODThunk(undefined, { 1: papers }, done));
    expect(stopsOf(form)[1]).toMatchObject({
      codInvoiceFees: undefined,
      codNote: undefined,
      podNote: 'Count it',
    });

    await form.dispatch(onConfirmPODCODThunk(undefined, { 1: { need_pod: false } }, done));
    expect(form.booking().codPodFees).toBeUndefined();
    // Three confirmations but two requests: with neither cash nor proof left there is nothing to
    // calculate, and the fee is simply removed.
    expect(form.sent('POST', 'calculate_cod_pod')).toHaveLength(2);
    expect([done.mock.calls.length, form.shown()]).toEqual([3, '']);
  });

  // The amount is the same in each row. In the last one nothing is wrong with the connection, so
  // it is the amount that is refused.
  test.each([
    [{ offline: true }, 'ERROR'],
    [{ status: 503 }, ''],
    [{}, 'LIMIT_COD'],
  ])('are not stored at %j', async (trouble, shown) => {
    const form = await readyForStepTwo({ company: 2 });
    // Set only once the form is ready, because the trouble would otherwise hit the requests that
    // prepare it.
    Object.assign(form.sandbox.trouble, trouble);
    const done = jest.fn();
    const cash = { need_cod: true, cod_invoice_fees: 1e9 };
    await form.dispatch(onConfirmPODCODThunk(undefined, { 1: cash }, done));
    expect([form.shown(), stopsOf(form)[1]?.needCod]).toEqual([shown, undefined]);
    expect(done).not.toHaveBeenCalled();
  });
});
