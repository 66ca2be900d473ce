// Brings a test to the second or third step of a booking, through the app's own operations:
//
//   const form = await readyForStepTwo({ market: 'TH', company: 2, timeType: 'full_day' });
//   await renderScreen(<BookingStepTwoScreen />);
import type { FtlTimeType } from '@common/booking/enums';
import type { AppDispatch } from '@common/state/types';
import { getDefaultPod } from '@vehicle/core/account';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE, PICKUP_KEY, PREFIX_DROP_OFF_KEY } from '@vehicle/core/locationKeys';
import { setVisitorThunk } from '@vehicle/features/createBooking/account/visitor';
import { createBookingApi } from '@vehicle/features/createBooking/api';
import { onConfirmBookingThunk } from '@vehicle/features/createBooking/confirm/confirmBooking';
import {
  type ContactsForm,
  updateLocationStepThreeThunk,
} from '@vehicle/features/createBooking/confirm/contactsForm';
import { endLoading } from '@vehicle/features/createBooking/confirm/endings';
import { initStepThree } from '@vehicle/features/createBooking/confirm/stepThreeLoads';
import type { BookingCreatedInfo } from '@vehicle/features/createBooking/confirm/types';
import { getItems, getPriceForExtra } from '@vehicle/features/createBooking/extras/extraRules';
import { fetchTally } from '@vehicle/features/createBooking/price/fetchTally';
import { getServicesData } from '@vehicle/features/createBooking/services/loadServices';
import { onChangeExtraService } from '@vehicle/features/createBooking/state/createBookingSlice';
import { FIRST_STEP_MISSING } from '@vehicle/features/createBooking/state/enums';
import * as first from '@vehicle/features/createBooking/state/firstStepSlice';
import * as read from '@vehicle/features/createBooking/state/selectors';
import { onFirstStepNext } from '@vehicle/features/createBooking/steps/nextValidation';
import { onPrepareToNext } from '@vehicle/features/createBooking/steps/prepareToNext';
import { getContacts } from '@vehicle/features/createBooking/stops/contacts';
import type { HostOptions } from './host/host';
import { openSandbox, settled } from './testing';
import { distanceKm, MARKETS, type MarketCode } from './world/markets';
import type { Switches } from './world/offers/offers';
import { employeeOf } from './world/people';
import { PLACES, type Place } from './world/places';

// Imports load on first use, which is too late for the hooks that it adds to the test file.
require('./testing');

export type FormOptions = HostOptions & {
  /** The market's employee books, for the first company (courier return) or the second (cash). */
  company?: 1 | 2;
  /** Scheduled unless told otherwise. A long haul goes by truck, in Indonesia. */
  timeType?: FtlTimeType;
  /** By a saver, within an hour. */
  isQuick?: boolean;
  /** Two days ahead unless told otherwise. */
  pickupTime?: Date;
  /** One unless told otherwise. */
  dropOffs?: number;
  roundTrip?: boolean;
  /** Over the server's own. */
  settings?: Record<string, unknown>;
  switches?: Partial<Switches>;
};

const TWO_DAYS = 48 * 3_600_000;

/** A signed-in customer with her settings, and no booking begun. */
export const openForm = async ({ company, settings, switches, ...options }: FormOptions = {}) => {
  const customer = employeeOf(options.market ?? 'ID');
  const account = company && { customer, companyId: customer.companies[company - 1]?.id };
  const { sandbox, host, store, sent } = openSandbox({ ...options, ...account });
  Object.assign(sandbox.world.settings, settings);
  Object.assign(sandbox.world.offers.switches, switches);
  // Its quiet period is the whole process's, and would answer with an earlier test's booking.
  createBookingApi.cancel();
  const { getState } = store;
  const dispatch: AppDispatch = store.dispatch;
  const { updateNewSettingForWallet } = require('@app/settings') as typeof import('@app/settings');
  await dispatch(updateNewSettingForWallet());

  return {
    sandbox,
    host,
    store,
    dispatch,
    getState,
    booking: () => getState().vehicle.createBooking,
    firstStep: () => getState().vehicle.firstStep,
    sent,
    /** What lies over the screens: "LOADING", "ERROR", or the empty text. */
    shown: () => getState().setting.fullScreenLayout.viewModalName ?? '',
  };
};
export type Form = Awaited<ReturnType<typeof openForm>>;

const routeIn = (market: MarketCode, dropOffs: number, isLongHaul: boolean) => {
  const { areas } = MARKETS[market];
  const around = (area = areas[0]) => PLACES.filter((place) => distanceKm(area, place) < 20);
  const [pickup, ...near] = around();
  const others = isLongHaul ? around(areas.at(-1)) : near.reverse();
  return [pickup as Place, ...others.slice(0, dropOffs)];
};

const toStop = (place: Place, position: number, needPod: boolean): FirstStepLocation => ({
  key: position ? `${PREFIX_DROP_OFF_KEY}${position}` : PICKUP_KEY,
  type: position ? LOCATION_TYPE.DROP_OFF : LOCATION_TYPE.PICKUP,
  address: place.name,
  latitude: place.latitude,
  longitude: place.longitude,
  addressComponents: place.address_components,
  countryCode: place.country_code,
  ...(needPod && { needPod }),
});

/** Next of the first step, as it is filled now: also after an edit or a duplicate has filled it. */
export const leaveFirstStep = async ({ dispatch }: Form) => {
  await settled();
  // The estimate's report prints itself.
  const { log } = console;
  console.log = () => {};
  await dispatch(fetchTally({}));
  console.log = log;
  const outcome = await dispatch(onFirstStepNext()).unwrap();
  if (outcome !== FIRST_STEP_MISSING.NEXT) throw new Error(`The first step says ${outcome}`);
  await dispatch(onPrepareToNext(false)).unwrap();
  dispatch(first.setNumberOfLocations());
};

/** The first step is filled and left: step two has all that it shows. */
export const readyForStepTwo = async ({
  timeType: type = 'schedule',
  isQuick = false,
  pickupTime = new Date(Date.now() + TWO_DAYS),
  dropOffs = 1,
  roundTrip,
  ...options
}: FormOptions = {}) => {
  const form = await openForm(options);
  const { dispatch, getState, firstStep } = form;
  const needPod = getDefaultPod(getState());
  const [pickup, ...others] = routeIn(options.market ?? 'ID', dropOffs, type === 'long_haul').map(
    (place, position) => toStop(place, position, needPod),
  ) as [FirstStepLocation, ...FirstStepLocation[]];
  dispatch(setVisitorThunk());
  dispatch(first.setPickupLocation(pickup));
  dispatch(first.setLocationPickerList(others));
  await dispatch(getServicesData({ lat: pickup.latitude, lng: pickup.longitude }));

  const [chosen] = firstStep().serviceList.flatMap((service) =>
    (service.vehicle_types ?? [])
      .filter(({ is_saver }) => Boolean(is_saver) === isQuick)
      .filter(({ settings }) => isQuick || settings?.full_day_enabled)
      .filter(({ settings }) => type !== 'long_haul' || settings?.long_haul_enabled)
      .map((vehicle) => ({ service, vehicle })),
  );
  if (!chosen) throw new Error(`No vehicle can be booked for ${type}`);
  dispatch(first.setServiceSelected(chosen.service));
  dispatch(first.setVehicleSelected(chosen.vehicle));
  const quickChoice = chosen.vehicle.quick_choices?.[0];
  const soon = new Date(Date.now() + (quickChoice?.schedule_time ?? 0) * 60_000);
  const time = type === 'now' ? undefined : (quickChoice ? soon : pickupTime).toISOString();
  const displayType = quickChoice && 'now';
  dispatch(first.setTimeTypeSelected({ type, displayType, quickChoice, pickupTime: time }));
  if (roundTrip) {
    dispatch(first.setReturnDiscountCheck(true));
    dispatch(first.setReturnDiscountLocation({ limit: 15 }));
  }
  await leaveFirstStep(form);
  return form;
};

type StepThreeOptions = FormOptions & {
  /** What the customer does on step two. */
  choose?: (form: Form) => unknown;
  /** False leaves the price, and what comes with it, to the screen. */
  load?: boolean;
};

/** Step three with its price. The contacts are still to be given: see `contactsOf`. */
export const readyForStepThree = async ({
  choose,
  load = true,
  ...options
}: StepThreeOptions = {}) => {
  const form = await readyForStepTwo(options);
  await choose?.(form);
  if (load) await form.dispatch(initStepThree);
  return form;
};

/** Sets a box or a counter, as its row does. Gives the extra. */
export const chooseExtra = ({ dispatch, getState }: Form, name: string, value = 1) => {
  const { vehicle } = getState();
  const size = {
    timeType: read.getTimeType(vehicle),
    fullDaySelectedAmount: read.getFullDaySelectedAmount(vehicle),
    totalWorkingDay: read.getTotalWorkingDay(vehicle) ?? 1,
    locationSize: read.getLocationSize(vehicle),
  };
  for (const mainKey of ['extra_requirements', 'extra_requirements_negative_position'] as const) {
    const extra = getItems(read.getGroup(vehicle, mainKey)).find((one) => one.name === name);
    if (!extra) continue;
    const gapPrice =
      getPriceForExtra({ ...size, extra: { ...extra, selected_amount: value } }) -
      getPriceForExtra({ ...size, extra });
    const field = 'selected_amount';
    dispatch(onChangeExtraService({ mainKey, id: extra.id, field, value, gapPrice }));
    return extra;
  }
  throw new Error(`No extra is called ${name}`);
};

/** The contacts form, with "Recipient 1" and so on wherever nobody is named yet. */
export const contactsOf = ({ getState }: Form): ContactsForm => {
  const data = getContacts(getState()).map((row, position) => ({
    ...row,
    recipientName: row.recipientName || `Recipient ${position}`,
    recipientPhone: row.recipientPhone || `81234567${String(position).padStart(2, '0')}`,
  }));
  return {
    data,
    payer_position: Math.max(
      data.findIndex((row) => row.is_payer),
      0,
    ),
  };
};

/** The first step has just been filled by an edit or a duplicate, and is left. */
export const leaveFilledStep = async (form: Form) => {
  await settled(500);
  // What the step does at a new pickup.
  const { latitude: lat, longitude: lng } = form.firstStep().pickupLocation;
  await form.dispatch(getServicesData({ lat, lng }));
  await leaveFirstStep(form);
};

/** From there to the price. */
export const goToStepThree = async (form: Form) => {
  await leaveFilledStep(form);
  await form.dispatch(initStepThree);
};

/** Confirms, and gives what the next screen is told. Nothing, where the booking was not made. */
export const confirmForm = async (
  form: Form,
  { contacts = contactsOf(form), operation = onConfirmBookingThunk } = {},
) => {
  let booked: BookingCreatedInfo | undefined;
  form.dispatch(updateLocationStepThreeThunk(contacts));
  form.dispatch(
    operation((info) => {
      booked = info;
      form.dispatch(endLoading);
    }),
  );
  await settled(3000);
  return booked;
};

/** The same, and gives the server's record. */
export const bookForm = async (form: Form, options?: Parameters<typeof confirmForm>[1]) => {
  const made = await confirmForm(form, options);
  const booking = form.sandbox.world.bookings.get(Number(made?.bookingId));
  if (!booking) throw new Error(`Not booked: ${form.shown()}`);
  return structuredClone(booking);
};
