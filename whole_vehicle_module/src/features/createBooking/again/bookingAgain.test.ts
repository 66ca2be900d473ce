/*
 * Runs edits, duplicates and links against a sandbox service, from the filled form to the request
 * that leaves it. Most cases first make a real booking through the form, clear the form, open the
 * booking's detail, and then start the thunk under test. What counts is the body that was sent and
 * the record that the sandbox holds afterwards. Each test gets fake timers, so waits and pickup
 * times depend on a clock that the tests move themselves.
 */
import { updateFirstStepLocation, vehicleClearBooking } from '@common/state/actions';
import {
  chooseExtra,
  confirmForm,
  type Form,
  goToStepThree,
  leaveFilledStep,
  openForm,
  readyForStepThree,
} from '@sandbox/bookingForm';
import { settled } from '@sandbox/testing';
import { tagOf } from '@sandbox/world/booking/tags';
import { step } from '@sandbox/world/lifecycle';
import { driversOf } from '@sandbox/world/offers/drivers';
import { fetchInitData } from '@vehicle/booking/state/fetchInitData';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { setBookingMode } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { getSubAccounts } from '@vehicle/features/subAccounts/operations';
import { onConfirmProceed } from '../confirm/confirmBooking';
import { endLoading } from '../confirm/endings';
import { initStepThree } from '../confirm/stepThreeLoads';
import { getItems } from '../extras/extraRules';
import { checkingDiscount, fetchDistanceFeeV2 } from '../price/fetchPrice';
import * as actions from '../state/createBookingSlice';
import {
  resetBookingCreationData,
  updateExtraRequirements,
  updateTimeTypeSelected,
} from '../state/firstStepSlice';
import { getGroup } from '../state/selectors';
import { prepareDataToDuplicateThunk, prepareDataToEditThunk } from './bookingAgain';
import { renewBooking } from './renewBooking';

// The fake clock also covers Date, which is what lets tests jump hours ahead with setSystemTime.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/**
 * Picks out the requests that save a booking: a POST makes one, a PUT changes one.
 */
const ENTRY = 'booking-entry/bookings';

/**
 * Touches each kind of choice that has to survive the way into a record and back: plain extras,
 * one with a price list, reimbursements, a badge, a note and the signature.
 */
const chooseMuch = async (form: Form) => {
  const { dispatch, getState } = form;
  const { vehicle } = getState();
  chooseExtra(form, 'Helper', 2);
  chooseExtra(form, 'Photo of the load', 0);
  const mainKey = 'extra_requirements';
  // Finds the first extra that is chosen by price option instead of by amount, and takes the last
  // of its options.
  const cover = getItems(getGroup(vehicle, mainKey)).find(({ pricings }) => pricings?.length);
  const pricingId = cover?.pricings?.at(-1)?.id;
  dispatch(actions.onChangeExtraRequirementDropdown({ mainKey, extraId: cover?.id, pricingId }));
  const field = 'selected_amount';
  // Takes the first and the third reimbursement. The fallback of 0 only satisfies the types when
  // the list is absent.
  const [fee = 0, , porters = 0] = getGroup(vehicle, 'custom_reimbursements')?.ids ?? [];
  dispatch(actions.onChangeCustomReimbursement({ id: fee, field, value: 2 }));
  // This amount is text where the one before is a number, so both forms go through the round trip.
  dispatch(actions.onChangeCustomReimbursement({ id: porters, field, value: '20.000' }));
  const [id = 0] = getGroup(vehicle, 'vehicle_type_badges')?.ids ?? [];
  dispatch(actions.onChangeExtraService({ mainKey: 'vehicle_type_badges', id, field, value: 1 }));
  dispatch(actions.setNoteToDriver('Mind the step'));
  dispatch(actions.onSelectSignature(true));
};

/**
 * Replaces a plain choice by amounts that belong to stops, which is the case that sumUpStops has
 * to add up again.
 */
const loadAtStops = async (form: Form) => {
  await chooseMuch(form);
  const { id } = chooseExtra(form, 'Loading at the stop', 3);
  // The 3 chosen above is split as 2, 0 and 1, so that the sum agrees and one stop has none.
  const data = [{ selected_amount: 2 }, { selected_amount: 0 }, { selected_amount: 1 }];
  form.dispatch(updateExtraRequirements({ extraRequirementId: id, data }));
};

/** A booking that was made with many choices and is open, beside an empty form. */
const booked = async (options: Parameters<typeof readyForStepThree>[0] = {}) => {
  // The options are spread last, so a test can replace the choices, or pass choose as undefined to
  // make a booking without them.
  const form = await readyForStepThree({ dropOffs: 2, choose: chooseMuch, ...options });
  const { dispatch, sandbox } = form;
  // The discount goes in before the price is fetched, so that the price reckons with it.
  await dispatch(checkingDiscount({ code: 'save10' }));
  await dispatch(fetchDistanceFeeV2({ useCredit: true }));
  const bookingId = Number((await confirmForm(form))?.bookingId);
  // Both steps are emptied, so whatever the form holds later must have come from the loaded
  // booking.
  dispatch(actions.clearStepTwoData());
  dispatch(resetBookingCreationData());
  await dispatch(getBookingDetail({ bookingId }));
  // This is the sandbox's own record, not a copy: tests alter it to change what the service knows,
  // and read it again after an edit.
  const record = sandbox.world.bookings.get(bookingId)!;
  // The body that created the booking, kept as the measure for what a later request should repeat.
  const first = form.sent('POST', ENTRY)[0]?.body as Record<string, unknown>;
  return { ...form, bookingId, record, first };
};

test.each([{}, { timeType: 'full_day' }, { roundTrip: true }, { timeType: 'now' }] as const)(
  'a duplicate of %j books the same again, without what was that booking’s own',
  async (options) => {
    const form = await booked(options);
    form.dispatch(prepareDataToDuplicateThunk(form.bookingId));
    await goToStepThree(form);
    const copy = await confirmForm(form);

    const { first } = form;
    // The first POST was sent by booked() itself, so the copy is the second.
    const body = form.sent('POST', ENTRY)[1]?.body;
    // The original had a note, and it must not come along. Extras, reimbursements and badges must
    // equal those of the first request.
    expect(body).toMatchObject({
      replicated_booking_source_attributes: { source_id: form.bookingId },
      require_signatures: true,
      round_trip_discount: first.round_trip_discount,
      booking_extra_requirements_attributes: first.booking_extra_requirements_attributes,
      booking_reimbursements_attributes: first.booking_reimbursements_attributes,
      booking_badges_attributes: first.booking_badges_attributes,
      note: null,
    });
    expect(body).not.toHaveProperty('discount_code');
    const record = form.sandbox.world.bookings.get(Number(copy?.bookingId));
    // Compares stops by name and recipient, as the copy is a booking of its own.
    const people = ({ locations }: typeof form.record) =>
      locations.map((stop) => [stop.name, stop.recipient_name, stop.recipient_phone]);
    expect(record?.id).not.toBe(form.bookingId);
    expect(people(record!)).toEqual(people(form.record));
    // The discount is not copied, so the subtotal is compared and not the total.
    expect(record?.subtotal).toBe(form.record.subtotal);
  },
);

test('what was booked within an hour is so again, from now on', async () => {
  const form = await booked({ isQuick: true });
  // Three hours on, the original pickup time has passed, so a copied time could not pass this
  // test.
  jest.setSystemTime(Date.now() + 3 * 3_600_000);
  form.dispatch(prepareDataToDuplicateThunk(form.bookingId));
  await goToStepThree(form);
  const copy = form.sandbox.world.bookings.get(Number((await confirmForm(form))?.bookingId));
  expect(copy?.quick_choice_id).toBe(form.record.quick_choice_id);
  // Pickup times are in seconds. A precision of -2 allows a difference of less than 50 seconds
  // from the hour.
  expect(Number(copy?.pickup_time) - Date.now() / 1000).toBeCloseTo(3600, -2);
});

test('a new address in a duplicate takes along the contact of the saved location before it', async () => {
  const form = await booked();
  // The contact id ties this stop to a saved location. After both addresses are replaced, it alone
  // still has its recipient.
  Object.assign(form.record.locations[1]!, { contact_id: 10012 });
  form.dispatch(prepareDataToDuplicateThunk(form.bookingId));
  await settled(500);
  const data = { address: 'New', latitude: -6.2, longitude: 106.8 };
  const stops = () => form.firstStep().locationPickerList;
  for (const { key } of stops()) form.dispatch(updateFirstStepLocation({ key, data }));
  expect(stops().map((stop) => stop.recipientName)).toEqual([undefined, 'Recipient 2']);
});

describe('an edit', () => {
  test.each([
    {},
    { timeType: 'full_day' },
    { timeType: 'now' },
    { roundTrip: true },
    { timeType: 'long_haul', choose: loadAtStops },
  ] as const)('of %j that changes nothing costs the same, and is sent at once', async (options) => {
    const form = await booked(options);
    // The edit changes the record in place, so the state before it has to be cloned to compare
    // with.
    const before = structuredClone(form.record);
    form.dispatch(prepareDataToEditThunk(false));
    await goToStepThree(form);
    expect(form.booking().pricing?.object?.total_fees).toBe(before.total_fees);

    // A minor edit returns its result from the first confirmation, without the page that asks.
    expect(await confirmForm(form)).toMatchObject({ isNormalEdit: true, isMajor: false });
    // Matching an array also checks its length, so this proves that exactly one PUT was sent. The
    // stops go by their ids, which makes them the same stops and not new ones.
    expect(form.sent('PUT', ENTRY)).toMatchObject([
      {
        status: 200,
        headers: { 'x-visitor-id': before.visitor_id },
        body: {
          is_ceb: true,
          note: 'Mind the step',
          discount_code: 'save10',
          use_credit: true,
          pickup_time: expect.any(String),
          locations_attributes: before.locations.map(({ id }) => ({ id })),
        },
      },
    ]);
    // Extras, stops and the extras at stops must all keep their ids; a service that dropped and
    // made them again would give new ones.
    const idsOf = ({ locations, booking_extra_requirements: extras }: typeof before) => [
      extras.map(({ id }) => id),
      locations.map((stop) => [stop.id, stop.extra_requirement_locations?.map(({ id }) => id)]),
    ];
    expect(idsOf(form.record)).toEqual(idsOf(before));
  });

  test('of the time asks first, and then sends one change', async () => {
    const form = await booked();
    // Tagged since the detail was loaded.
    form.record.sub_account_tag = tagOf(form.record);
    await form.dispatch(getSubAccounts());
    form.dispatch(prepareDataToEditThunk(false));
    await settled(200);
    const pickupTime = new Date(Date.now() + 5 * 86_400_000).toISOString();
    form.dispatch(updateTimeTypeSelected({ pickupTime }));
    await goToStepThree(form);
    // The first confirmation sends nothing and opens the layer that asks; onConfirmProceed stands
    // for the customer's yes.
    expect(await confirmForm(form)).toBeUndefined();
    expect(form.getState().vehicle.app.layerFullScreen.name).toBe(LAYER_NAME.SUBMIT_EDITS);

    expect(await confirmForm(form, { operation: onConfirmProceed })).toMatchObject({
      isMajor: true,
    });
    // The tag exists only on the record, not in the detail that was loaded earlier. The request
    // must still name its id, along with the sub-account.
    const { id, sub_account_id } = form.record.sub_account_tag;
    expect(form.sent('PUT', ENTRY)).toMatchObject([
      { body: { pickup_time: pickupTime, sub_account_tag_attributes: { id, sub_account_id } } },
    ]);
  });

  test('of what was booked within an hour keeps its time, however near, also when Confirm has to load the price', async () => {
    const form = await booked({ isQuick: true });
    const { pickup_time } = form.record;
    // After 40 minutes the pickup is only about 20 minutes away, nearer than a new booking within
    // an hour would be.
    jest.setSystemTime(Date.now() + 40 * 60_000);
    form.dispatch(prepareDataToEditThunk(false));
    await leaveFilledStep(form);
    // Step three was not loaded beforehand, so this confirmation only fetches the price. The next
    // one sends the edit.
    expect(await confirmForm(form)).toBeUndefined();
    expect(await confirmForm(form)).toMatchObject({ isNormalEdit: true, isMajor: false });
    expect(form.record.pickup_time).toBe(pickup_time);
  });

  test('to "within an hour" counts from when Confirm has had to load the price', async () => {
    const form = await booked({ isQuick: true });
    form.dispatch(prepareDataToEditThunk(false));
    await settled(500);
    // A function, because the clock moves between its uses and the hour has to be counted from the
    // latest time.
    const soon = () => Date.now() + 3_600_000;
    jest.setSystemTime(Date.now() + 20 * 60_000);
    form.dispatch(updateTimeTypeSelected({ pickupTime: new Date(soon()).toISOString() }));
    await leaveFilledStep(form);
    // The time was chosen at minute 20 for minute 80, and the clock now stands at minute 90. The
    // chosen time has passed, so the request has to name about minute 150.
    jest.setSystemTime(Date.now() + 70 * 60_000);
    await confirmForm(form);
    await confirmForm(form, { operation: onConfirmProceed });
    const sent = form.sent('PUT', ENTRY)[0]?.body as { pickup_time: string };
    // In minutes, with a precision of 0, the difference must stay below half a minute.
    expect((Date.parse(sent.pickup_time) - soon()) / 60_000).toBeCloseTo(0, 0);
  });

  test('that makes it a full day names the extras that it had, though their choice is dropped', async () => {
    const form = await booked();
    const idOf = ({ booking_extra_requirements: extras }: typeof form.record) =>
      extras.find(({ name }) => name === 'Helper')?.id;
    const before = idOf(form.record);
    form.dispatch(prepareDataToEditThunk(false));
    await settled(500);
    // The new time type drops the choice of extras, so Helper is chosen once more and the price
    // fetched again before confirming.
    form.dispatch(updateTimeTypeSelected({ type: 'full_day', displayType: 'full_day' }));
    await goToStepThree(form);
    chooseExtra(form, 'Helper');
    await form.dispatch(fetchDistanceFeeV2());
    await confirmForm(form, { operation: onConfirmProceed });
    expect(form.sent('PUT', ENTRY)).toMatchObject([{ status: 200 }]);
    // The extra has the id it had before, so it was changed and not added a second time.
    expect([form.record.time_type, idOf(form.record)]).toEqual(['full_day', before]);
  });

  /** With two helpers, and open in its detail. One of the detail's loads may fail. */
  const paidByCard = async (failing?: string) => {
    const form = await booked({
      choose: (it) => {
        chooseExtra(it, 'Helper', 2);
        it.dispatch(actions.selectePaymentMethod({ id: 'card-id' }));
      },
    });
    const { bookingId, dispatch, sandbox } = form;
    // Takes the booking through payment to acceptance, so that the card has really paid for the
    // first two helpers.
    for (const name of ['presign', 'pay', 'accept'] as const) step(sandbox, bookingId, name);
    // Clears the open booking, so that the detail and its payment are loaded from the service,
    // where the given failure can strike.
    dispatch(vehicleClearBooking());
    if (failing) sandbox.trouble.replies = [{ path: failing, status: 500 }];
    const getBookingDetailParams = { bookingId, shouldCallCustomerPayment: true };
    await dispatch(fetchInitData({ getBookingDetailParams }));
    await settled();
    // The failure is meant for the detail's loads alone; requests after this point get through
    // again.
    sandbox.trouble.replies = [];
    dispatch(endLoading);
    return form;
  };

  // The booking was paid with two helpers: a third costs more, the same two cost nothing further,
  // and one costs less.
  test.each([
    [3, true],
    [2, false],
    [1, false],
  ])(
    'of a booking paid by card, to %i helpers, asks for the difference alone',
    async (helpers, paysMore) => {
      const form = await paidByCard();
      const { dispatch } = form;
      dispatch(prepareDataToEditThunk(false));
      await goToStepThree(form);
      chooseExtra(form, 'Helper', helpers);
      // Step three was loaded before the number of helpers changed, so it is loaded again for the
      // new price.
      await dispatch(initStepThree);

      const total = form.booking().pricing?.object?.total_fees ?? 0;
      const edited = await confirmForm(form);
      // The total of an edit is what remains to be paid, so it is above 0 only for the third
      // helper.
      expect(total > 0).toBe(paysMore);
      expect(edited?.paymentType).toBe('pay_by_credit_and_online_payment_2c2p');
      // Without a difference there is no payment to hand on, though the payment type stays that of
      // the card.
      expect(edited?.payment?.amount).toBe(paysMore ? total : undefined);
      expect(form.sent('POST', 'card-id/available').at(-1)?.body).toMatchObject({ ceb: true });
      // The payment is handed to the caller in the result and is no part of the saved booking.
      expect(form.sent('PUT', ENTRY)[0]?.body).not.toHaveProperty('payment_attributes');
    },
  );

  // The first two rows fail while step three loads again, the last one already while the detail
  // loads the payment.
  test.each([
    ['settings_by_area', ''],
    ['payment-gateway/setting/customer', ''],
    ['its own payment', 'section_type=customer_payment'],
  ])('of a booking paid by card is paid so after a failure of %s', async (path, failing) => {
    const form = await paidByCard(failing);
    form.dispatch(prepareDataToEditThunk(false));
    await goToStepThree(form);
    chooseExtra(form, 'Helper', 3);
    form.sandbox.trouble.replies = [{ path, status: 500 }];
    await form.dispatch(initStepThree);
    const edited = await confirmForm(form);
    expect(edited?.paymentType).toBe('pay_by_credit_and_online_payment_2c2p');
    expect(edited?.payment?.amount).toBeGreaterThan(0);
  });

  test.each([
    [2, ''],
    [3, LAYER_NAME.PAYMENT_GAYWAY_ISSUSE],
  ])(
    'of a booking paid by card, to %i helpers, is sent without that card unless it costs more',
    async (helpers, layer) => {
      const form = await paidByCard('payment-gateway');
      const { offers } = form.sandbox.world;
      // The card that paid is no longer offered, and the payment loads of the detail have failed
      // as well.
      offers.paymentMethods = offers.paymentMethods.filter(({ id }) => id !== 'card-id');
      form.dispatch(prepareDataToEditThunk(false));
      await goToStepThree(form);
      chooseExtra(form, 'Helper', helpers);
      await form.dispatch(initStepThree);
      await confirmForm(form);
      expect(form.getState().vehicle.app.layerFullScreen.name).toBe(layer);
      // With three helpers there is money to collect and no card for it, so nothing is sent. With
      // two, the edit goes out once.
      expect(form.sent('PUT', ENTRY)).toHaveLength(layer ? 0 : 1);
    },
  );

  // In the second row the booking can't be fetched, so the form has to be filled from the detail
  // that is open.
  test.each([
    ['', []],
    [', also where it can’t be loaded again', [{ path: 'core/api/v3/bookings/', status: 500 }]],
  ])('after a cancellation brings the same booking back%s', async (_, replies) => {
    const form = await booked();
    step(form.sandbox, form.bookingId, 'cancel', { by: 'customer' });
    form.sandbox.trouble.replies = replies;
    form.dispatch(prepareDataToEditThunk(true));
    await goToStepThree(form);
    // An edit after cancellation closes the open booking once the form is filled.
    expect(form.getState().vehicle.booking.detail).toBeNull();
    // Forgets earlier calls to the host, so that the check below sees only those of the
    // confirmation.
    form.host.calls.length = 0;
    expect(await confirmForm(form)).toMatchObject({
      bookingId: form.bookingId,
      isNormalEdit: false,
    });

    const body = form.sent('PUT', ENTRY)[0]?.body as Record<string, unknown>;
    expect(body).not.toHaveProperty('is_ceb');
    // The extras are sent just as when the booking was first made.
    expect(body.booking_extra_requirements_attributes).toEqual(
      form.first.booking_extra_requirements_attributes,
    );
    // The same booking comes back, so the host must not hear of a new one.
    expect(JSON.stringify(form.host.calls)).not.toContain('create_new_booking');
  });

  test('of a withdrawn booking is for its driver, also where the service tells his name alone', async () => {
    const { free } = driversOf('ID');
    const choose = ({ dispatch }: Form) => dispatch(actions.setAsisgnDriver(free));
    const form = await booked({ choose });
    // Leaves the service with a driver's name and no id. The id can then come only from the form.
    Object.assign(form.record, {
      assign_driver_booking: { driver_name: free.name },
      send_first_to_favorite: undefined,
    });
    step(form.sandbox, form.bookingId, 'cancelToEdit');
    // As it was when the booking was made.
    form.dispatch(actions.setAsisgnDriver(free));
    form.dispatch(prepareDataToEditThunk(true));
    await settled(500);
    expect(form.booking().assignDriver).toMatchObject({ id: free.id });

    // Now the form no longer knows the driver either. The detail has to be fetched again, because
    // the edit above closed it and the thunk does nothing without an open booking.
    form.dispatch(actions.clearStepTwoData());
    await form.dispatch(getBookingDetail({ bookingId: form.bookingId }));
    form.dispatch(prepareDataToEditThunk(true));
    await settled(500);
    // The form still fills when the driver can't be identified; only the type of assignment stays
    // null.
    expect(form.booking()).toMatchObject({ bookingId: form.bookingId, assignDriverType: null });
  });

  test('of a withdrawn booking leaves out the driver of the form that lay below it', async () => {
    const { free, busy } = driversOf('ID');
    const choose = ({ dispatch }: Form) => dispatch(actions.setAsisgnDriver(free));
    const form = await booked({ choose });
    step(form.sandbox, form.bookingId, 'cancelToEdit');
    // A different driver is left in the form, and the booking's own must win over him.
    form.dispatch(actions.setAsisgnDriver(busy));
    form.dispatch(prepareDataToEditThunk(true));
    await settled(500);
    expect(form.booking().assignDriver?.id).toBe(free.id);
  });

  // A reply with a status shows an error, while a request that never arrived offers to try again.
  test.each([
    [{ status: 500 }, 'ERROR', false],
    [{ offline: true }, '', true],
  ])('that can’t begin at %j says so', async (trouble, shown, offersRetry) => {
    const form = await booked();
    Object.assign(form.sandbox.trouble, trouble);
    form.dispatch(prepareDataToEditThunk(false));
    await settled(200);
    // The mode is still create, because it changes only after the booking has loaded.
    const { bookingMode, networkErrorModalProps } = form.getState().vehicle.app;
    expect([form.shown(), networkErrorModalProps.isVisible, bookingMode]).toEqual([
      shown,
      offersRetry,
      'create',
    ]);
  });
});

describe('a link', () => {
  test('leads to a booking with the extra that it offers', async () => {
    // Made without extras, so a Helper in the new booking can only come from the link.
    const form = await booked({ choose: undefined });
    const { locations, service_type, vehicle_type, pickup_time } = form.record;
    // The sandbox numbers extras by vehicle type: type 5 would have its helper at 5002.
    const helper = vehicle_type.id * 1000 + 2;
    form.dispatch(
      renewBooking({
        locations,
        time_type: 'schedule',
        pickup_time,
        service_type_id: service_type.id,
        vehicle_type_id: vehicle_type.id,
        upgradeOption: String(helper),
      }),
    );
    await goToStepThree(form);
    const renewed = await confirmForm(form);
    expect(form.sandbox.world.bookings.get(Number(renewed?.bookingId))).toMatchObject({
      pickup_time,
      booking_extra_requirements: expect.arrayContaining([
        expect.objectContaining({ name: 'Helper', selected_amount: 1 }),
      ]),
    });
  });

  test('that comes during an edit makes a new booking, and leaves the edited one alone', async () => {
    const form = await booked();
    form.dispatch(prepareDataToEditThunk(false));
    await settled(500);
    const { locations, service_type, vehicle_type, pickup_time } = form.record;
    // The link arrives in create mode, while the form still holds the booking that was being
    // edited.
    form.dispatch(setBookingMode('create'));
    form.dispatch(
      renewBooking({ locations, service_type, vehicle_type, pickup_time, time_type: 'schedule' }),
    );
    await goToStepThree(form);
    await confirmForm(form);
    // One POST made the original and one the new booking; a PUT would mean that the edit had
    // leaked into it.
    expect([form.sent('PUT', ENTRY).length, form.sent('POST', ENTRY).length]).toEqual([0, 2]);
  });

  test('that makes no sense leaves no loading view', async () => {
    const form = await openForm();
    // A null stop makes the filling fail, and the cast lets it past the types.
    form.dispatch(renewBooking({ locations: [null as never] }));
    await settled(500);
    expect(form.shown()).toBe('ERROR');
  });
});
