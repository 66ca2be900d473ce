/*
 * Makes twenty bookings from seeded dice, takes each through an edit that changes nothing and then
 * through a copy, and compares the results with the first booking. `book` fills the form with the
 * help of `choose` and books it; `essence` and the two key lists decide what has to be equal. One
 * dice object is handed through all the choices, so a roll that is added or moved changes what the
 * later rolls of that seed decide. The edit runs before the copy, and both use the same form and
 * sandbox.
 */
import { vehicleClearBooking } from '@common/state/actions';
import {
  bookForm,
  contactsOf,
  type Form,
  goToStepThree,
  readyForStepThree,
} from '@sandbox/bookingForm';
import { createDice, type Dice } from '@sandbox/dice';
import { changeRows } from '@sandbox/randomChoices';
import type { Booking } from '@sandbox/world/booking/types';
import { step } from '@sandbox/world/lifecycle';
import type { MarketCode } from '@sandbox/world/markets';
import { driversOf } from '@sandbox/world/offers/drivers';
import { fetchInitData } from '@vehicle/booking/state/fetchInitData';
import { getSubAccounts } from '@vehicle/features/subAccounts/operations';
import pick from 'lodash/pick';
import { initStepThree } from '../confirm/stepThreeLoads';
import { checkingDiscount, fetchDistanceFeeV2 } from '../price/fetchPrice';
import * as actions from '../state/createBookingSlice';
import { resetBookingCreationData, updateLocations } from '../state/firstStepSlice';
import { getPayment, getValueBySettingOrUser } from '../state/selectors';
import { getStops } from '../stops/stops';
import { prepareDataToDuplicateThunk, prepareDataToEditThunk } from './bookingAgain';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const methodIn = ({ getState }: Form) => getPayment(getState().vehicle)?.id;

const FILE = {
  document_uri: 'file:///list.png',
  document_file_name: 'list.png',
  document_content_type: 'image/png',
  document_file_size: 16,
};
const FEES = ['toll', 'parking', 'waitingTime'] as const;

/** What a customer may do on step two. */
const choose = (form: Form, dice: Dice, market: MarketCode, company?: number) => {
  const { dispatch, firstStep, getState } = form;
  changeRows(form, dice);
  dispatch(actions.setNoteToDriver(dice.pick(['Mind the step', ''])));
  dispatch(actions.setJobNumber({ data: dice.pick(['PO-7', '']) }));
  dispatch(actions.onSelectSignature(dice.isOdd()));
  if (firstStep().timeTypeSelected?.type !== 'now') {
    const { free, fleet } = driversOf(market);
    // Two of the four entries are undefined, so about half of the rolls name no driver and choose
    // between all and favorite instead.
    const driver = dice.pick([free, fleet, undefined, undefined]);
    if (driver) dispatch(actions.setAsisgnDriver({ ...driver, is_favorite_driver: true }));
    else dispatch(actions.setAssignDriverType(dice.pick(['all', 'favorite'])));
  }
  if (dice.isOdd()) dispatch(actions.setItemAttachment({ itemIndex: 2, data: FILE }));
  // Fee choices, cash and proof on delivery are only tried for companies.
  if (!company) return;
  for (const type of FEES) {
    // A locked fee is left alone, and no second roll is spent on its value.
    const isLocked = getValueBySettingOrUser(getState().vehicle, type, 'lockSetting');
    if (dice.isOdd() && !isLocked)
      dispatch(actions.setStaticReimbursements({ type, value: dice.isOdd() }));
  }
  // Index 0 is falsy, so the first stop gets neither cash nor proof, and no dice are rolled for
  // it. The fees differ by stop, 5001 at index 1 and 5002 at index 2, so that stops which change
  // places are noticed.
  const stops = getStops(firstStep()).map((stop, at) => ({
    ...stop,
    ...(at && dice.isOdd() && { needCod: true, codInvoiceFees: 5000 + at, codNote: 'Count' }),
    ...(at && dice.isOdd() && { needPod: true, podNote: 'Stamp' }),
  }));
  dispatch(updateLocations(stops));
};

/** A booking as somebody may make it. */
const book = async (seed: number) => {
  const dice = createDice(seed);
  const market = dice.pick(['ID', 'TH', 'PH', 'VN'] as const);
  const company = dice.pick([undefined, 1, 2] as const);
  // Only ID can roll long haul. Elsewhere schedule fills that slot too and has two chances in
  // four.
  const far = market === 'ID' ? 'long_haul' : 'schedule';
  const timeType = dice.pick(['schedule', 'full_day', 'now', far] as const);
  // Savers are for private persons, and not everywhere.
  const isQuick = market === 'ID' && !company && timeType === 'schedule' && dice.isOdd();
  const form = await readyForStepThree({
    isQuick,
    market,
    company,
    timeType,
    dropOffs: (timeType === 'full_day' ? 0 : 1) + dice.below(3),
    roundTrip: timeType !== 'long_haul' && dice.isOdd(),
    // Passed as a callback because it needs the form, which this function doesn't have until the
    // call resolves.
    choose: (it) => choose(it, dice, market, company),
  });
  const { dispatch, booking, getState, sandbox } = form;
  // Companies pick no method, so `chosenMethod` stays undefined for them and the test skips its
  // payment checks.
  const method = company ? undefined : dice.pick(booking().paymentSettings ?? []);
  if (method) dispatch(actions.selectePaymentMethod({ id: method.id }));
  // The tags are read from the state on the next line, so this load has to be finished first.
  await dispatch(getSubAccounts());
  const tag = dice.pick([undefined, ...getState().vehicle.subAccounts.ids]);
  if (tag) dispatch(actions.selectSubAccount(tag));
  if (dice.isOdd()) await dispatch(checkingDiscount({ code: 'save10' }));
  await dispatch(initStepThree);
  await dispatch(fetchDistanceFeeV2({ useCredit: dice.isOdd() }));
  // Read from the form after its loads and not taken from `method`, since the form may have
  // settled on one when none was picked.
  const chosenMethod = company ? undefined : methodIn(form);
  const { data } = contactsOf(form);
  for (const row of data) row.description = dice.pick(['', 'Gate 2']);
  // An index into `data`, hence the roll below its length: with two rows it is 0 or 1.
  const contacts = { data, payer_position: dice.below(data.length) };
  const booked = await bookForm(form, { contacts });
  const isOnline = booked.payment_method_for_non_bp.includes('online_payment');
  // Only a booking that is paid online goes through these two steps, in this order.
  const steps = isOnline ? (['presign', 'pay'] as const) : [];
  for (const name of steps) step(sandbox, booked.id, name);
  return { form, booked, chosenMethod, isWithdrawn: dice.isOdd() };
};

/** What is news, or the service's own. An edit doesn't say whether the route was optimised. */
const NEWS = [
  'id',
  'display_total_fees',
  'disable_change_payment_method',
  'paid_amount',
  'paid_at',
  'payment_changed_price_status',
  'created_at',
  'updated_at',
  'tally_info',
  'current_estimate_values',
  'original_estimate_values',
  'canceled_by_driver',
  'driver_accept_changed_request',
  'optimize_route',
];

/** What has to come back. */
const essence = (booking: Booking) => {
  // An immediate booking counts from the moment it is made, so its pickup time can't be expected
  // to repeat.
  const isNews = (key: string) =>
    NEWS.includes(key) || (key === 'pickup_time' && booking.display_time_type === 'now');
  // The replacer sees nested keys as well, so the ids of stops go along with the booking's own. A
  // key whose value becomes undefined is left out of the text.
  const text = JSON.stringify(booking, (key, value) => (isNews(key) ? undefined : value));
  // What has been paid is added back: 60 due with 40 paid equals 100 with nothing paid.
  // `paid_amount` itself is in NEWS and isn't compared.
  const total_fees = booking.total_fees + Number(booking.paid_amount);
  return { ...(JSON.parse(text) as Partial<Booking>), total_fees };
};

/** What a copy takes over. The rest is chosen anew. */
const COPIED = [
  'allow_parking_fees',
  'allow_tolls_fees',
  'allow_waiting_time_fees',
  'booking_badges',
  'booking_extra_requirements',
  'booking_extra_requirements_negative_position',
  'booking_tracking',
  'company_id',
  'custom_reimbursements',
  'display_time_type',
  'full_day_selected_amount',
  'locations',
  'pickup_time',
  'require_signatures',
  'round_trip_discount',
  'service_type',
  'sub_account_tag',
  'subtotal',
  'time_type',
  'vehicle_type',
];

test.each(Array.from({ length: 20 }, (_, seed) => seed))(
  'booking %i is the same after an edit that changes nothing, and when it is booked again',
  async (seed) => {
    const { form, booked, chosenMethod, isWithdrawn } = await book(seed);
    const { dispatch, sandbox } = form;
    // Both steps are emptied, so that what the edit shows has to come from the booking and not
    // from leftovers in the form.
    dispatch(actions.clearStepTwoData());
    dispatch(resetBookingCreationData());

    // Card becomes the only default, so a booking with another method fails below unless the edit
    // brings its own method back.
    for (const { method, settings } of sandbox.world.offers.paymentMethods) {
      settings.checkByDefault = method === 'card';
    }

    dispatch(vehicleClearBooking());
    const getBookingDetailParams = { bookingId: booked.id, shouldCallCustomerPayment: true };
    await dispatch(fetchInitData({ getBookingDetailParams }));
    if (isWithdrawn) {
      // Read before `cancelToEdit`, so that it is the amount as it stood before the withdrawal.
      const paid = Number(sandbox.world.bookings.get(booked.id)?.paid_amount ?? 0);
      step(sandbox, booked.id, 'cancelToEdit');
      // It lies in her wallet now, and would pay for the booking.
      sandbox.world.offers.credit[booked.customer_id]! -= paid;
    }
    dispatch(prepareDataToEditThunk(isWithdrawn));
    await goToStepThree(form);
    if (chosenMethod) expect(methodIn(form)).toBe(chosenMethod);
    // The edit is held to the whole record but for NEWS, the copy further down only to the keys in
    // COPIED.
    expect(essence(await bookForm(form))).toEqual(essence(booked));

    // The copy is made from a record that says shipped. `booking_tracking` is in COPIED, so the
    // copy's tracking is compared with that in `booked`.
    Object.assign(sandbox.world.bookings.get(booked.id)?.booking_tracking ?? {}, {
      status: 'shipped',
    });
    dispatch(prepareDataToDuplicateThunk(booked.id));
    await goToStepThree(form);
    // Cash can be paid at any stop.
    if (chosenMethod) dispatch(actions.selectePaymentMethod({ id: chosenMethod }));
    // The method may just have changed, so the price is fetched once more before the copy is
    // booked.
    await dispatch(fetchDistanceFeeV2());
    // `essence` goes first, so that news inside a copied field, such as the id of a stop, is gone
    // before the fields are picked.
    const copied = (booking: Booking) => pick(essence(booking), COPIED);
    expect(copied(await bookForm(form))).toEqual(copied(booked));
  },
);
