/*
 * Runs the booking flow against the sandbox: real thunks fill, price and send a form, and the
 * tests then read the requests that went out and the bookings that the sandbox world holds. The
 * helpers keep the order that the flow needs, with contacts saved before booking and the price
 * fetched after a choice that affects it. That order matters because book compares the booked
 * total with the price in the state.
 */
import { providePosition } from '@common/platform/position';
import { chooseExtra, contactsOf, type Form, readyForStepThree } from '@sandbox/bookingForm';
import { settled } from '@sandbox/testing';
import { driversOf } from '@sandbox/world/offers/drivers';
import { setBookingMode } from '@vehicle/core/appSlice';
import { getSubAccounts } from '@vehicle/features/subAccounts/operations';
import { createBookingApi } from '../api';
import { updateLocationStepThreeThunk } from '../confirm/contactsForm';
import { getItems } from '../extras/extraRules';
import { uploadAttachmentThunk } from '../extras/uploadAttachments';
import { checkingDiscount, fetchDistanceFeeV2 } from '../price/fetchPrice';
import * as actions from '../state/createBookingSlice';
import { getGroup, getPriceRecord } from '../state/selectors';
import { presignPayment2c2p, presignPaymentVA, validPaymentMethodThunk } from './onlinePayment';
import { createOrUpdateBookingThunk } from './sendBooking';

/**
 * Creating and changing a booking are both looked up under this path, so the method tells them
 * apart.
 */
const ENTRY = '/booking-entry/bookings';

afterEach(() => {
  createBookingApi.cancel();
  // The test about two confirmations installs fake timers and doesn't remove them itself, so they
  // would stay on for the tests after it.
  jest.useRealTimers();
});

/**
 * Takes the form past the contacts of step three and waits for them, so what it returns can be
 * booked at once.
 */
const ready = async (options?: Parameters<typeof readyForStepThree>[0]) => {
  const form = await readyForStepThree(options);
  await form.dispatch(updateLocationStepThreeThunk(contactsOf(form)));
  return form;
};

/** Books, and makes sure that it is at the total on screen. */
const book = async (form: Form, method = 'POST') => {
  // unwrap throws on a refusal, so a failed booking ends the test with its own error.
  const reply = await form.dispatch(createOrUpdateBookingThunk()).unwrap();
  const bookingId = Number(reply?.booking_id);
  // A reply without an id gives NaN here, no booking is found, and the comparison of totals fails.
  const booked = form.sandbox.world.bookings.get(bookingId);
  expect(booked?.total_fees).toBe(getPriceRecord(form.getState().vehicle)?.total_fees);
  // The last request is taken, since the same form may have sent others before it.
  const { body, headers } = form.sent(method, ENTRY).at(-1)!;
  return { bookingId, payment: reply?.payment, body: body as Record<string, unknown>, headers };
};

/**
 * The method is selected first, because the price request carries its fee settings; pricing before
 * that would give a total without them.
 */
const payBy = (form: Form, id: string) => {
  form.dispatch(actions.selectePaymentMethod({ id }));
  return form.dispatch(fetchDistanceFeeV2());
};

test('a booking carries what was chosen, at the price that was shown', async () => {
  const form = await ready({ settings: { enable_parking_tolls_feature: true } });
  const { dispatch, getState } = form;
  const helper = chooseExtra(form, 'Helper', 2);
  // The first reimbursement is counted in units and the third takes a typed sum; the second is
  // skipped.
  const [counted, , typed] = getItems(getGroup(getState().vehicle, 'custom_reimbursements'));
  const field = 'selected_amount';
  dispatch(actions.onChangeCustomReimbursement({ id: counted!.id, field, value: 3 }));
  // The dot separates thousands: this text has to arrive as 12,500 with unit 1, while the counted
  // one above arrives as unit 3 at its own amount.
  dispatch(actions.onChangeCustomReimbursement({ id: typed!.id, field, value: '12.500' }));
  dispatch(actions.setNoteToDriver('Back door'));
  const { id: driver_id } = driversOf('ID').free;
  dispatch(actions.setAsisgnDriver({ id: driver_id, fleet_partner_id: null }));
  const [tag] = await dispatch(getSubAccounts()).unwrap();
  dispatch(actions.selectSubAccount(tag!.id));
  await dispatch(checkingDiscount({ code: 'Save10' }));
  // Priced last, when the extras, reimbursements and discount are all in place, so that the total
  // covers them.
  await dispatch(fetchDistanceFeeV2({ useCredit: true }));

  const { body, headers } = await book(form);
  // The code keeps the case it was typed in, unlike in the price request, which lowers it.
  expect(body).toMatchObject({
    note: 'Back door',
    discount_code: 'Save10',
    use_credit: true,
    optimize_route: false,
    booking_extra_requirements_attributes: expect.arrayContaining([
      expect.objectContaining({ extra_requirement_id: helper.id, selected_amount: 2 }),
    ]),
    booking_reimbursements_attributes: [
      { vehicle_type_reimbursement_id: counted!.id, unit: 3, amount: counted!.amount },
      { vehicle_type_reimbursement_id: typed!.id, unit: 1, amount: 12_500 },
    ],
    sub_account_tag_attributes: { sub_account_id: tag!.id, sub_account_name: tag!.name },
    estimate_transit_times_attributes: [{ eta: expect.stringMatching(/\.\d{3}Z$/) }],
    booking_location_tracking_attributes: { latitude: expect.any(Number) },
  });
  // toEqual overlooks undefined but not null, so the null fleet partner must not be sent as null.
  expect(body.assign_driver_booking_attributes).toEqual({ driver_id });
  expect(headers['x-visitor-id']).toBeTruthy();
});

test('a company’s defaults stand in for what was not touched', async () => {
  const form = await ready({ company: 2, timeType: 'now' });
  const [badge] = getItems(getGroup(form.getState().vehicle, 'company_badges')).slice(-1);
  const mainKey = 'company_badges';
  // Clears the last company badge. The expected list is empty, and as array lengths are compared,
  // this proves that the badge isn't sent.
  form.dispatch(
    actions.onChangeExtraService({ mainKey, id: badge!.id, field: 'selected_amount', value: 0 }),
  );
  // Only parking is set by hand. Tolls come out true and waiting time false without being touched.
  form.dispatch(actions.setStaticReimbursements({ type: 'parking', value: true }));
  await form.dispatch(fetchDistanceFeeV2());
  const { body, headers } = await book(form);
  expect(body).toMatchObject({
    allow_tolls_fees: true,
    allow_parking_fees: true,
    allow_waiting_time_fees: false,
    booking_badges_attributes: [],
    related_attachment_ids: [1],
  });
  // A booking for now has no pickup time, and the key has to be absent, not just empty.
  expect(body).not.toHaveProperty('pickup_time');
  expect(headers).not.toHaveProperty('x-visitor-id');
});

test('an edit is put to its booking, without its day’s extras', async () => {
  const form = await ready({
    timeType: 'full_day',
    choose: (stepTwo) => {
      chooseExtra(stepTwo, 'Fuel included');
      // A form that wasn't filled from the booking couldn't name it.
      chooseExtra(stepTwo, 'Photo of the load', 0);
    },
  });
  const made = await book(form);
  // The mode and the booking id are set before pricing, since the price request of an edit carries
  // both. The id is also what makes the booking go out as a PUT instead of a POST.
  form.dispatch(setBookingMode('normal_edit'));
  form.dispatch(actions.setBookingId(made.bookingId));
  await form.dispatch(fetchDistanceFeeV2());
  const { body, bookingId } = await book(form, 'PUT');
  expect(bookingId).toBe(made.bookingId);
  expect(body).toMatchObject({ is_ceb: true, full_day_selected_amount: 1 });
  expect(body).not.toHaveProperty('optimize_route');
  // Counts are compared, not entries: the edit has to send exactly one extra fewer than the
  // creation did.
  const count = (sent: typeof body) => (sent.booking_extra_requirements_attributes as []).length;
  expect(count(body)).toBe(count(made.body) - 1);
});

test('two confirmations make one booking, and wait two seconds at most for a position', async () => {
  const form = await ready();
  // Installed only after the form is ready, so that filling it still runs on real timers.
  jest.useFakeTimers();
  // This position never arrives, so only the timeout can let the booking go out.
  providePosition(() => new Promise(() => {}));
  const both = [1, 2].map(() => form.dispatch(createOrUpdateBookingThunk()).unwrap());
  // Exactly the time that a booking waits for a position; with less, both confirmations would
  // still be pending.
  await settled(2000);
  const [one, other] = await Promise.all(both);
  // toBe asks for the very same object, so the second confirmation shares the first one's reply
  // instead of getting an equal one.
  expect(other).toBe(one);
  expect(form.sent('POST', ENTRY)).toHaveLength(1);
  expect(form.sent('POST', ENTRY)[0]?.body).not.toHaveProperty(
    'booking_location_tracking_attributes',
  );
});

test.each([
  ['va-smd', 'ID', presignPaymentVA, { paymentInfo: expect.stringMatching(/^Payment-\d+$/) }],
  ['card-th', 'TH', presignPayment2c2p, { remark: 'Payment to Karvellon' }],
] as const)('a payment by %s is presigned for the total', async (id, market, presign, content) => {
  const form = await ready({ market });
  await payBy(form, id);
  const { bookingId, payment, body } = await book(form);
  const { settings } = form.sandbox.world.offers.paymentMethods.find((one) => one.id === id)!;
  // The fee is worked out from what comes back.
  expect(body.payment_attributes).toMatchObject({
    virtual_account_attributes: {
      payment_service_setting_min_fee: settings.minChargeValueForPercentType,
      payment_service_setting_max_fee: settings.maxChargeValueForPercentType,
    },
  });
  // Presigning comes after booking because it needs the booking id and the payment from the reply.
  await form.dispatch(presign({ bookingId, payment: payment! })).unwrap();
  // The customer has to be charged the total that was on screen, the method's fee included.
  const amount = getPriceRecord(form.getState().vehicle)?.total_fees;
  expect(form.sent('POST', '/presign')[0]?.body).toMatchObject({ content: { ...content, amount } });
});

test.each([
  ['cash-id', 'down', 'create', 'CREATE_BOOKING_WITH_NO_PAYMENT'],
  ['card-id', 'up', 'create', 'CREATE_BOOKING_ONLINE_PAYMENT'],
  ['card-id', 'down', 'create', 'PAYMENT_GAYWAY_ISSUE'],
  ['card-id', 'newFees', 'create', 'FORCE_REFRESH_PRICING'],
  ['card-id', 'confused', 'create', 'UNKNOWN_ERROR'],
  ['card-id', 'confused', 'normal_edit', 'CREATE_BOOKING_ONLINE_IN_EDIT_MODE'],
] as const)('%s with the gateway %s, to %s: %s', async (id, gateway, mode, outcome) => {
  const form = await ready();
  await payBy(form, id);
  // The gateway changes only after the method was chosen and priced, so the change is first met by
  // the check itself.
  form.sandbox.world.offers.switches.gateway = gateway;
  // The price isn't fetched again for the new mode and shows no increase, which is why a confused
  // gateway doesn't stop the edit.
  form.dispatch(setBookingMode(mode));
  expect(await form.dispatch(validPaymentMethodThunk()).unwrap()).toBe(outcome);
});

test('a refused file fails the upload, and the retry sends only what is missing', async () => {
  const form = await ready();
  const file = (name: string) => ({
    document_uri: `file:///${name}`,
    document_file_name: name,
    document_content_type: 'image/png',
    document_file_size: `file:///${name}`.length,
  });
  // The empty item in the middle checks that results keep their positions: it has nothing to
  // upload and gives -1.
  form.dispatch(actions.setItemAttachments([file('a.png'), {}, file('refuse.png')]));
  await expect(form.dispatch(uploadAttachmentThunk()).unwrap()).rejects.toMatchObject({
    status: 403,
  });
  // Only the refused file is replaced. The first one is already uploaded and must not be sent
  // again, so there are three PUTs in all: 200, 403 and 200.
  form.dispatch(actions.setItemAttachment({ itemIndex: 2, data: file('b.png') }));
  const [one, none, other] = await form.dispatch(uploadAttachmentThunk()).unwrap();
  expect(none).toBe(-1);

  const puts = form.sent('PUT', '/uploads/');
  expect(puts.map(({ status }) => status)).toEqual([200, 403, 200]);
  expect(puts[0]?.headers).toMatchObject({ 'content-type': 'application/octet-stream' });
  // The upload goes out without the authorization header.
  expect(puts[0]?.headers).not.toHaveProperty('authorization');
  // The -1 of the empty item is left out, and the two real ids keep their order.
  expect((await book(form)).body.related_attachment_ids).toEqual([one, other]);
});
