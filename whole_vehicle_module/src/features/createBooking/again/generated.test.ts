import { vehicleClearBooking } from '@common/state/actions';
import {
  chooseExtra,
  contactsOf,
  type Form,
  leaveFirstStep,
  readyForStepThree,
} from '@sandbox/bookingForm';
import { createDice } from '@sandbox/dice';
import { settled } from '@sandbox/testing';
import type { Booking } from '@sandbox/world/booking/types';
import { step } from '@sandbox/world/lifecycle';
import { driversOf } from '@sandbox/world/offers/drivers';
import { fetchInitData } from '@vehicle/booking/state/fetchInitData';
import { onConfirmBookingThunk } from '../confirm/confirmBooking';
import { updateLocationStepThreeThunk } from '../confirm/contactsForm';
import { endLoading } from '../confirm/endings';
import { initStepThree } from '../confirm/stepThreeLoads';
import { getServicesData } from '../services/loadServices';
import * as actions from '../state/createBookingSlice';
import { resetBookingCreationData, updateLocations } from '../state/firstStepSlice';
import { getPayment } from '../state/selectors';
import { getStops } from '../stops/stops';
import { prepareDataToDuplicateThunk, prepareDataToEditThunk } from './bookingAgain';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const confirm = async (form: Form) => {
  let id = 0;
  form.dispatch(updateLocationStepThreeThunk(contactsOf(form)));
  form.dispatch(
    onConfirmBookingThunk(({ bookingId }) => {
      id = Number(bookingId);
      form.dispatch(endLoading);
    }),
  );
  await settled(1000);
  const booked = form.sandbox.world.bookings.get(id);
  if (!booked) throw new Error(`Not booked: ${form.shown()}`);
  return structuredClone(booked);
};

const methodIn = ({ getState }: Form) => getPayment(getState().vehicle)?.id;

const goToStepThree = async (form: Form) => {
  await settled(500);
  const { latitude: lat, longitude: lng } = form.firstStep().pickupLocation;
  await form.dispatch(getServicesData({ lat, lng }));
  await leaveFirstStep(form);
  await form.dispatch(initStepThree);
};

/** A booking as somebody may make it. */
const book = async (seed: number) => {
  const dice = createDice(seed);
  const market = dice.pick(['ID', 'TH', 'PH', 'VN'] as const);
  const company = dice.pick([undefined, 1, 2] as const);
  const form = await readyForStepThree({
    market,
    company,
    dropOffs: 1 + dice.below(3),
    roundTrip: dice.isOdd(),
    choose: (it) => {
      const { dispatch, firstStep } = it;
      chooseExtra(it, 'Helper', dice.below(3));
      dispatch(actions.setNoteToDriver(dice.pick(['Mind the step', ''])));
      const { free, fleet } = driversOf(market);
      const driver = dice.pick([free, fleet, undefined, undefined]);
      if (driver) dispatch(actions.setAsisgnDriver({ ...driver, is_favorite_driver: true }));
      else dispatch(actions.setAssignDriverType(dice.pick(['all', 'favorite'])));
      if (company !== 2) return;
      const stops = getStops(firstStep()).map((stop, at) => ({
        ...stop,
        ...(at && dice.isOdd() && { needCod: true, codInvoiceFees: 5000 + at, codNote: 'Count' }),
        ...(at && dice.isOdd() && { needPod: true, podNote: 'Stamp' }),
      }));
      dispatch(updateLocations(stops));
    },
  });
  const method = company ? undefined : dice.pick(form.booking().paymentSettings ?? []);
  if (method) form.dispatch(actions.selectePaymentMethod({ id: method.id }));
  await form.dispatch(initStepThree);
  const chosenMethod = company ? undefined : methodIn(form);
  const booked = await confirm(form);
  const isOnline = booked.payment_method_for_non_bp.includes('online_payment');
  const steps = isOnline ? (['presign', 'pay'] as const) : [];
  for (const name of steps) step(form.sandbox, booked.id, name);
  return { form, booked, chosenMethod, isWithdrawn: dice.isOdd() };
};

/** What has to come back, of the same booking or of a copy. */
const essence = (booking: Booking, isCopy = false) => ({
  subtotal: booking.subtotal,
  extras: booking.booking_extra_requirements.map((extra) => [extra.name, extra.selected_amount]),
  isRoundTrip: booking.round_trip_discount,
  stops: booking.locations.map(({ id: _, ...stop }) => stop),
  ...(!isCopy && {
    note: booking.note,
    driver: [booking.assign_driver_booking, booking.send_first_to_favorite],
  }),
});

test.each(Array.from({ length: 20 }, (_, seed) => seed))(
  'booking %i is the same after an edit that changes nothing, and when it is booked again',
  async (seed) => {
    const { form, booked, chosenMethod, isWithdrawn } = await book(seed);
    const { dispatch, sandbox } = form;
    dispatch(actions.clearStepTwoData());
    dispatch(resetBookingCreationData());

    for (const { method, settings } of sandbox.world.offers.paymentMethods) {
      settings.checkByDefault = method === 'card';
    }

    dispatch(vehicleClearBooking());
    const getBookingDetailParams = { bookingId: booked.id, shouldCallCustomerPayment: true };
    await dispatch(fetchInitData({ getBookingDetailParams }));
    if (isWithdrawn) step(sandbox, booked.id, 'cancelToEdit');
    dispatch(prepareDataToEditThunk(isWithdrawn));
    await goToStepThree(form);
    if (chosenMethod) expect(methodIn(form)).toBe(chosenMethod);
    expect(essence(await confirm(form))).toEqual(essence(booked));

    dispatch(prepareDataToDuplicateThunk(booked.id));
    await goToStepThree(form);
    expect(essence(await confirm(form), true)).toEqual(essence(booked, true));
  },
);
