/*
 * Exercises the price load together with the loads around it: discount codes, full-day duration,
 * wallets and payment settings. A test readies a booking form at step two or three, changes
 * choices through slice actions, dispatches the loads and reads the outcome back through
 * selectors. Slow or broken answers are set up in `form.sandbox.trouble`, so they must be in place
 * before the dispatch they are meant for. Much of it is about order: which reply counts when
 * choices change, a newer request starts or the booking is cleared while one is on its way.
 */
import { i18nInstance } from '@common/i18n/translate';
import { updateAppCountryCode } from '@common/state/actions';
import {
  chooseExtra,
  contactsOf,
  type Form,
  readyForStepThree,
  readyForStepTwo,
} from '@sandbox/bookingForm';
import { settled } from '@sandbox/testing';
import { initStepThree } from '../confirm/stepThreeLoads';
import { getItems, getTotalExtraPrice } from '../extras/extraRules';
import { fetchExtraService } from '../extras/fetchExtraService';
import * as actions from '../state/createBookingSlice';
import * as first from '../state/firstStepSlice';
import { getGroup, getPayment, getPriceRecord, isPriceCurrent } from '../state/selectors';
import { checkingDiscount, fetchDistanceFeeV2 } from './fetchPrice';
import { fetchFulldayTransitTime } from './fullDayTransitTime';
import { fetchSettingByArea, getPaymentGateWaySetting } from './priceSettings';

/**
 * One text serves two ends: it picks which replies to disturb, and which sent requests to look at.
 */
const PRICE = '/pricing/calculate';
/**
 * The `!` only quiets the compiler. With no price held, the first field read from the result
 * throws and the test fails there.
 */
const priceOf = ({ getState }: Form) => getPriceRecord(getState().vehicle)!;
const isCurrent = ({ getState }: Form) => isPriceCurrent(getState().vehicle);

describe('the estimate with the extras is what the server asks', () => {
  // `unwrap` turns a failed request into a failed test. Without it, the sums below could be
  // compared with a price left from before.
  const agrees = async (form: Form) => {
    await form.dispatch(fetchDistanceFeeV2()).unwrap();
    const { tallyResponse, totalExtraPrice } = form.booking();
    // With extras of 0 the next check would hold even if extras were left out on both sides.
    expect(totalExtraPrice).toBeGreaterThan(0);
    // The estimate's subtotal leaves the extras out, while the server's subtotal has them in. For
    // instance, an estimate of 90 and extras of 15 must meet a server price of 105.
    expect(tallyResponse!.subtotal! + totalExtraPrice).toBe(priceOf(form).subtotal);
  };

  test('for three full days, also after the extras were loaded again', async () => {
    const form = await readyForStepTwo({ timeType: 'full_day' });
    chooseExtra(form, 'Helper', 2);
    chooseExtra(form, 'Thermal cover');
    chooseExtra(form, 'Fuel included');
    // Takes the first extra that has at least three pricings, and its third one. `extraId` is set
    // before the spread, so `id` in the result is that of the pricing, not of the extra.
    const [option] = getItems(getGroup(form.getState().vehicle, 'extra_requirements')).flatMap(
      ({ id, pricings }) => (pricings?.[2] ? { extraId: id, ...pricings[2] } : []),
    );
    // The whole fee is the gap here, because no option of this extra was picked earlier in the
    // test.
    form.dispatch(
      actions.onChangeExtraRequirementDropdown({
        mainKey: 'extra_requirements',
        extraId: option!.extraId,
        pricingId: option!.id,
        gapPrice: option!.fees!,
      }),
    );
    await agrees(form);

    // Goes from one day to two, then to three. Each round works out the extras for the coming
    // number of days and hands that total over with the action.
    for (const fullDaySelectedAmount of [2, 3]) {
      const size = { timeType: 'full_day', locationSize: 2, fullDaySelectedAmount } as const;
      const totalExtraPrice = getTotalExtraPrice(form.booking().extraServices, size);
      form.dispatch(actions.onChangeDayPricing({ actionType: 'inscrease', totalExtraPrice }));
    }
    await agrees(form);
    const total = form.booking().totalExtraPrice;
    // Loading the extras again replaces the list they were chosen from, so the chosen amounts and
    // the total for three days have to survive it.
    await form.dispatch(fetchExtraService());
    expect(form.booking().totalExtraPrice).toBe(total);
    await agrees(form);
  });

  test('for a long haul whose stops carry an extra', async () => {
    const form = await readyForStepTwo({ timeType: 'long_haul' });
    chooseExtra(form, 'Driver helps to load');
    chooseExtra(form, 'Loading at the stop', 3);
    const { pickupLocation, locationPickerList } = form.firstStep();
    // Gives each stop a different amount: 1 at the pickup, 2 at the next stop, and so on. A sum
    // that took one stop's amount for all of them would then not agree with the server.
    const stops = [pickupLocation, ...locationPickerList].map((stop, position) => ({
      ...stop,
      extraRequirementLocations: stop.extraRequirementLocations?.map((entry) => ({
        ...entry,
        selected_amount: position + 1,
      })),
    }));
    form.dispatch(first.updateLocations(stops));
    await agrees(form);
    await form.dispatch(fetchExtraService());
    await agrees(form);
  });
});

test('a price may be booked until another one is asked for, whoever the contacts are', async () => {
  const form = await readyForStepThree();
  const { dispatch } = form;
  dispatch(first.updateLocationsStepThreeAction({ ...contactsOf(form), payer_position: 1 }));
  expect(isCurrent(form)).toBe(true);

  const pickupTime = '2030-01-01T08:00Z';
  // These are functions, not promises, so that each change starts only after the round before has
  // ended with a current price.
  for (const change of [
    () => dispatch(fetchDistanceFeeV2()),
    () => dispatch(checkingDiscount({ code: 'SAVE10' })),
    () => dispatch(first.setTimeTypeSelected({ type: 'schedule', pickupTime })),
    () => dispatch(actions.onUnAssignDriver({ id: 1 })),
    () => dispatch(initStepThree),
  ]) {
    // Not awaited yet: the price must stop being current as soon as the change is dispatched, not
    // when its reply comes.
    const changed = change();
    expect(isCurrent(form)).toBe(false);
    await changed;
    // Brings a fresh price for the choices as they now are, which is also the starting point of
    // the next round.
    await dispatch(fetchDistanceFeeV2());
    expect(isCurrent(form)).toBe(true);
  }
});

test('a price that comes after its step three was left is not that of the next', async () => {
  const form = await readyForStepThree();
  const { subtotal } = priceOf(form);
  // The first price answers after 100 and the wallets after 200, so the old price lands while step
  // three is still opening. `times: 1` leaves later price requests without the delay.
  form.sandbox.trouble.replies = [
    { path: PRICE, delay: 100, times: 1 },
    { path: 'get_wallets', delay: 200 },
  ];
  const left = form.dispatch(fetchDistanceFeeV2());
  const helper = chooseExtra(form, 'Helper');
  const opened = form.dispatch(initStepThree);
  await left;
  // The old reply may neither count as the price nor end the loading that the newly opened step
  // has begun.
  expect([isCurrent(form), form.booking().pricingLoading]).toEqual([false, true]);
  await opened;
  // The difference is exactly one Helper, chosen after the first request had left, so this price
  // belongs to the second one.
  expect([isCurrent(form), priceOf(form).subtotal]).toEqual([true, subtotal! + helper.unit_price!]);
});

/**
 * Wraps the price in `object`, the field that the price load reads it from.
 */
const answerWith = (object: object) => ({ status: 200, body: { object } });

// The rows differ in how they mislead. An empty array is truthy but has no keys; `Number(true)` is
// 1, which would pass for a price; and "98.000" is 98 or 98 thousand, depending on the country.
test.each([
  ['fails', { status: 500 }],
  ['has no price in it', { status: 200, body: { quote_id: 'q' } }],
  ['has an empty price', answerWith([])],
  ['has a record for a total', answerWith({ total_fees: { value: 98_000 } })],
  ['has a yes for a total', answerWith({ total_fees: true })],
  ['can be read in two ways', answerWith({ total_fees: '98.000' })],
])('an answer that %s is said, and leaves nothing to book', async (_, reply) => {
  const form = await readyForStepThree();
  form.sandbox.trouble.replies = [{ path: PRICE, ...reply }];
  // Set by hand, so that the `false` expected below shows that the failure itself ended the
  // loading.
  form.dispatch(actions.setPricingLoading(true));
  await form.dispatch(fetchDistanceFeeV2());
  expect([isCurrent(form), form.shown(), form.booking().pricingLoading]).toEqual([
    false,
    'ERROR',
    false,
  ]);
});

test('a price that can’t be read says so in the customer’s language', async () => {
  const form = await readyForStepThree();
  form.sandbox.trouble.replies = [{ path: PRICE, ...answerWith({ total_fees: '98.000' }) }];
  await i18nInstance.changeLanguage('th');
  await form.dispatch(fetchDistanceFeeV2());
  // Switched back before the check: a failing `expect` throws, and the tests after it would run in
  // Thai. The stored message was made during the request, so it stays Thai.
  await i18nInstance.changeLanguage('en');
  expect(form.getState().setting.fullScreenLayout.errorMsg).toMatch(/^เราอ่าน/);
});

test('one that is written as text is a number; a line that can’t be read is left out', async () => {
  const form = await readyForStepThree();
  // Only the total is text that can be read, "98000.0" for 98000. A record as the fee of another
  // line costs just that line, not the whole price.
  const odd = { total_fees: '98000.0', out_of_service_area_fee: { value: 1 }, total_distance: [] };
  form.sandbox.trouble.replies = [{ path: PRICE, ...answerWith(odd) }];
  await form.dispatch(fetchDistanceFeeV2());
  expect([isCurrent(form), priceOf(form).total_fees]).toEqual([true, 98_000]);
  expect(priceOf(form).out_of_service_area_fee).toBeUndefined();
});

test('a late price is dropped, and the one that overtakes it keeps the credit', async () => {
  const form = await readyForStepThree();
  form.sandbox.trouble.replies = [{ path: PRICE, delay: 100, times: 1 }];
  // Held back by 100, so the request sent below without an argument overtakes it.
  const late = form.dispatch(fetchDistanceFeeV2({ useCredit: true }));
  const before = priceOf(form).subtotal!;
  const helper = chooseExtra(form, 'Helper', 1);
  const newer = await form.dispatch(fetchDistanceFeeV2()).unwrap();
  // Whoever waits for the overtaken request gets the very result of the newer one, not its own
  // outdated reply.
  expect(await late.unwrap()).toBe(newer);
  await settled();
  // The second request named no `useCredit`, yet the price has it on: the wish of the overtaken
  // one was carried over. Only an explicit `false`, as below, takes it back.
  expect(priceOf(form)).toMatchObject({ subtotal: before + helper.unit_price!, use_credit: true });
  expect(isCurrent(form)).toBe(true);

  await form.dispatch(fetchDistanceFeeV2({ useCredit: false }));
  expect(priceOf(form).credit_amount).toBe(0);
});

test('the price of a booking that was given up reaches no other', async () => {
  const { dispatch, booking } = await readyForStepTwo();
  const asked = dispatch(fetchDistanceFeeV2());
  dispatch(actions.clearStepTwoData());
  await asked;
  // The late reply must not write a price into the cleared state, nor switch off the loading flag
  // found there.
  expect(booking()).toMatchObject({ pricingLoading: true });
  expect(booking().pricing).toBeUndefined();
});

test('a code is held as typed, and priced only when it is valid', async () => {
  const form = await readyForStepThree();
  // Checks the code, asks for the price, and returns the body of the newest price request, since
  // earlier ones may have been sent too.
  const enter = async (code: string) => {
    await form.dispatch(checkingDiscount({ code }));
    await form.dispatch(fetchDistanceFeeV2());
    return form.sent('POST', PRICE).at(-1)?.body;
  };
  expect(await enter('Expired')).not.toHaveProperty('discount_code');
  expect(form.booking().discount).toMatchObject({ status: 'error' });
  // The request carries the code in lower case, while the state keeps "SAVE10" as it was entered.
  expect(await enter('SAVE10')).toMatchObject({ discount_code: 'save10' });
  expect(form.booking().discount).toMatchObject({ code: 'SAVE10', status: 'valid' });
  expect(priceOf(form).showSubtotal).toBe(true);
});

test.each<[string, Parameters<typeof readyForStepThree>[0], boolean]>([
  ['a private customer with credit', {}, true],
  ['a company that pays later', { company: 1, settings: { allow_post_payment: true } }, true],
  ['another company', { company: 1, settings: { allow_post_payment: false } }, false],
])('whether credit is offered to %s', async (_, options, isOffered) => {
  // Nothing is loaded yet, because the country has to be set first: the wallets are asked for by
  // the current country code.
  const form = await readyForStepThree({ ...options, load: false });
  form.dispatch(updateAppCountryCode('ID'));
  await form.dispatch(initStepThree);
  expect(priceOf(form).showUseCredit).toBe(isOffered);
});

test('a way to pay that has gone gives way to the default; one that can’t be loaded stays', async () => {
  const { dispatch, getState, booking, sandbox } = await readyForStepThree();
  dispatch(actions.selectePaymentMethod({ id: 'gone' }));
  // The loaded list has no method with the id "gone", so the choice falls back to the default.
  await dispatch(getPaymentGateWaySetting());
  expect(booking().paymentMethodSelected).toBe('cash-id');

  sandbox.trouble.offline = true;
  // A lost network is the one failure that these settings pass on to the caller, and the settings
  // held before remain.
  await expect(dispatch(fetchSettingByArea()).unwrap()).rejects.toMatchObject({ status: 4004 });
  expect(booking().settingByArea).toBeDefined();
  dispatch(actions.selectePaymentMethod({ id: 'va-smd' }));
  Object.assign(sandbox.trouble, { offline: false, status: 500 });
  // With a status of 500 the load ends without throwing, so `unwrap` succeeds, and the method
  // chosen before is still found.
  await dispatch(getPaymentGateWaySetting()).unwrap();
  expect(getPayment(getState().vehicle)?.id).toBe('va-smd');
});

test('overtime makes a full day longer, and so do more days', async () => {
  const form = await readyForStepTwo({ timeType: 'full_day' });
  const before = form.booking().tallyResponse!.transit_time!;
  chooseExtra(form, 'Overtime hour', 2);
  await form.dispatch(fetchFulldayTransitTime()).unwrap();
  // The duration is in seconds: two hours of overtime add 7200.
  expect(form.booking().tallyResponse?.transit_time).toBe(before + 2 * 3600);
  form.dispatch(actions.onChangeDayPricing({ actionType: 'inscrease', totalExtraPrice: 0 }));
  await form.dispatch(fetchFulldayTransitTime()).unwrap();
  // Counted from the first duration again: one more day and the two hours make 26 × 3600 = 93600
  // seconds. Each reply replaces the held duration, so nothing adds up twice.
  expect(form.booking().tallyResponse?.transit_time).toBe(before + (24 + 2) * 3600);
});
