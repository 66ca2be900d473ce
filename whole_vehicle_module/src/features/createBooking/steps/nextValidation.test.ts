/*
 * Runs the Next check of step one against a sandboxed store and backend, and pins down its
 * outcome, the state it leaves behind and the requests it sends. All but the last two tests go
 * through one helper, which fills in a complete step, overrides what the case is about, prepares
 * the two server replies and dispatches the thunk. Each press gets a sandbox of its own, so
 * nothing carries over between two presses in one test. The last two tests build the step by hand,
 * because they interfere during the check or read a rejected result.
 */
import type { GivenReply } from '@sandbox/backend/sandbox';
import { openSandbox } from '@sandbox/testing';
import { setBookingMode } from '@vehicle/core/appSlice';
import type {
  FirstStepLocation,
  LocationCorrection,
  ServiceType,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import { FIRST_STEP_MISSING } from '../state/enums';
import {
  resetBookingCreationData,
  setLocationPickerList,
  setPickupLocation,
  setServiceList,
  setServiceSelected,
  setTimeTypeSelected,
  setVehicleSelected,
} from '../state/firstStepSlice';
import { aQuickChoice, aService, aStop, aVehicle } from '../state/fixtures';
import { onFirstStepNext } from './nextValidation';

const { SERVICE, VEHICLE, TIME_TYPE, LOCATION, NONE, NEXT, INVALID_TIME_SWITCH_LONG_HAUL } =
  FIRST_STEP_MISSING;

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
const EMPTY = { address: '', latitude: 0, longitude: 0 };

/**
 * A key that is left out gets a default in the helper, while null stays null. So null is the way
 * to say that a choice hasn't been made.
 */
type Step = {
  services?: ServiceType[];
  service?: ServiceType | null;
  vehicle?: VehicleType | null;
  timeType?: TimeTypeSelection | null;
  pickup?: Partial<FirstStepLocation>;
  dropOffs?: FirstStepLocation[];
  /** What the server says of the stops. */
  answer?: LocationCorrection;
  /** Of each leg. */
  distances?: number[];
  settings?: Record<string, unknown>;
  isEdited?: boolean;
};

/** Presses Next on a step that is complete, apart from what is given. */
const pressNext = async (step: Step = {}) => {
  const { store, sandbox, host } = openSandbox();
  const { dispatch, getState } = store;
  const { services = [aService()], service = aService(), vehicle = aVehicle() } = step;
  const { timeType = { type: 'schedule', pickupTime: inMinutes(600) } } = step;
  const { distances = [5, 5, 5], answer = { is_inside: true } } = step;

  dispatch({ type: 'app/setServerConfig', payload: step.settings ?? { cs_working_hours: [] } });
  dispatch(setServiceList({ data: services, country_code: 'ID' }));
  dispatch(setServiceSelected(service));
  dispatch(setVehicleSelected(vehicle));
  dispatch(setTimeTypeSelected(timeType));
  dispatch(setPickupLocation(aStop(0, step.pickup)));
  // The defaults number the stops by their place in the route: aStop(0) is the pickup, and
  // aStop(1) and aStop(2) are the drop-offs.
  dispatch(setLocationPickerList(step.dropOffs ?? [aStop(1), aStop(2)]));
  if (step.isEdited) dispatch(setBookingMode('normal_edit'));

  const routes = distances.map((distance) => ({ distance }));
  const replies: GivenReply[] = [
    { path: 'bookings/calculate', body: { object: { routes } } },
    { path: 'check_locations', body: answer },
  ];
  sandbox.trouble.replies = replies;
  // unwrap throws when the check is rejected, so a failed request fails the case instead of
  // passing for an outcome.
  const outcome = await dispatch(onFirstStepNext()).unwrap();
  const { firstStep, app } = getState().vehicle;
  // Lists the names of the properties that are exactly true, stop by stop with the pickup first. A
  // flag in the fourth place thus belongs to the third drop-off, at index 2 of the list.
  const errors = [firstStep.pickupLocation, ...firstStep.locationPickerList].map((stop) =>
    Object.entries(stop).flatMap(([flag, value]) => (value === true ? flag : [])),
  );
  const requests = sandbox.requests.map(({ path }) => path);
  return { outcome, firstStep, sheet: app.osaModal, errors, requests, host };
};

describe('before the server is asked', () => {
  // Each row lacks more than the one thing it names, which fixes the order of the checks: service,
  // vehicle, time type, and the addresses last. With no services on offer, a missing service isn't
  // held against the customer.
  test.each<[string, Step, FIRST_STEP_MISSING]>([
    ['no service', { service: null, vehicle: null, timeType: null }, SERVICE],
    ['no vehicle', { vehicle: null, timeType: null }, VEHICLE],
    [
      'no vehicle, where no services are offered',
      { services: [], service: null, vehicle: null },
      VEHICLE,
    ],
    ['no time type', { timeType: null, pickup: EMPTY }, TIME_TYPE],
  ])('%s', async (_, step, expected) => {
    const { outcome, requests } = await pressNext(step);
    expect(outcome).toBe(expected);
    expect(requests).toEqual([]);
  });

  // The mark goes to all three stops, even to those that are complete. In the last row a latitude
  // of 0 makes one named drop-off incomplete, which is enough.
  test.each<[string, Step]>([
    ['pickup', { pickup: EMPTY }],
    ['drop-off', { dropOffs: [aStop(1, EMPTY), aStop(2, EMPTY)] }],
    ['position at the pickup', { pickup: { latitude: undefined, longitude: undefined } }],
    ['position at one drop-off of two', { dropOffs: [aStop(1), aStop(2, { latitude: 0 })] }],
  ])('without a %s every stop is marked', async (_, step) => {
    const { outcome, errors, requests } = await pressNext(step);
    expect(outcome).toBe(LOCATION);
    expect(errors).toEqual([['isEmptyErr'], ['isEmptyErr'], ['isEmptyErr']]);
    expect(requests).toEqual([]);
  });

  // The empty first row is dropped before the addresses are looked at, so aStop(3) ends up at
  // index 1 and gets its message there. aStop(2) has a component of the type asked for and gets
  // none. The message is only tested for a space, so its wording may change.
  test('addresses that are not exact enough are named, by their rows', async () => {
    const street = { types: ['route'], long_name: 'Jalan', short_name: 'Jalan' };
    const exact = { addressComponents: [street] };
    const { outcome, firstStep } = await pressNext({
      settings: { components_specific_address: ['route'] },
      pickup: exact,
      dropOffs: [aStop(1, EMPTY), aStop(2, exact), aStop(3)],
    });
    expect(outcome).toBe(LOCATION);
    expect(firstStep.locationPickerList.map((stop) => [stop.key, stop.lazyAddressErr])).toEqual([
      ['location-picker-2', undefined],
      ['location-picker-3', expect.stringContaining(' ')],
    ]);
  });
});

// The one drop-off row is empty and is removed, which leaves the pickup alone and no legs to
// measure.
test('a full day needs a pickup only', async () => {
  const dropOffs = [aStop(1, EMPTY)];
  const { outcome, firstStep } = await pressNext({
    timeType: { type: 'full_day', pickupTime: inMinutes(600) },
    dropOffs,
    distances: [],
  });
  expect([outcome, firstStep.locationPickerList]).toEqual([NEXT, []]);
});

// Without the empty row the route is the pickup and stops 2, 3 and 4, with distances 5, 5 and 0.
// The last leg has no way, so the mark belongs to aStop(4), third in the list. The request list
// shows that check_locations isn't asked after that.
test('no way between two addresses marks the later stop, in its row', async () => {
  const dropOffs = [aStop(1, EMPTY), aStop(2), aStop(3), aStop(4)];
  const { outcome, errors, requests } = await pressNext({ dropOffs, distances: [5, 5, 0] });
  expect([outcome, errors]).toEqual([LOCATION, [[], [], [], ['isDistanceErr']]]);
  expect(requests).toEqual([expect.stringContaining('bookings/calculate')]);

  // Here the zero lies between two stops with the same address, which is no error.
  const sameAddress = [aStop(2), aStop(3, { address: aStop(2).address })];
  expect((await pressNext({ dropOffs: sameAddress, distances: [5, 0] })).outcome).toBe(NEXT);
});

describe('a route with a fixed price', () => {
  const answer = { long_haul_address_valid: true };
  const offering = (show_long_haul_time_type: boolean) =>
    aVehicle({
      settings: {
        long_haul_enabled: true,
        show_long_haul_time_type,
        minimum_pickup_time_longhaul: 12,
      },
    });
  // The hours are set against minimum_pickup_time_longhaul, which is 12: 13 leaves enough time and
  // 10 doesn't.
  const at = (hours: number): TimeTypeSelection => ({
    type: 'schedule',
    pickupTime: inMinutes(hours * 60),
  });

  test.each([
    [true, 'long_haul'],
    [false, 'schedule'],
  ])(
    'becomes a long haul, and shows as one where that is offered: %s',
    async (isOffered, shown) => {
      // Neither row gives a displayType, yet one is expected in the state: long_haul where that is
      // offered, and otherwise the schedule the customer had chosen.
      const step = { answer, vehicle: offering(isOffered), timeType: at(13) };
      const { outcome, firstStep } = await pressNext(step);
      expect(outcome).toBe(NEXT);
      expect(firstStep).toMatchObject({
        timeTypeSelected: { type: 'long_haul', displayType: shown },
        locationCorrection: answer,
      });
    },
  );

  test('asks for a later time, unless the booking is edited', async () => {
    const step = { answer, vehicle: offering(true), timeType: at(10) };
    expect((await pressNext(step)).outcome).toBe(INVALID_TIME_SWITCH_LONG_HAUL);
    expect((await pressNext({ ...step, isEdited: true })).outcome).toBe(NEXT);
    // Too early for a scheduled booking as well: the long haul's own lead is the one to ask for.
    const soon = { ...step, timeType: at(0.1) };
    expect((await pressNext(soon)).outcome).toBe(INVALID_TIME_SWITCH_LONG_HAUL);
  });

  // The pickup is 100 hours ahead, so the rule on early times lets it through and the switch is
  // reached. That switch ends the press, so is_inside isn't acted on and the answer isn't stored.
  test('that is none any more becomes a scheduled booking, which is checked at the next press', async () => {
    const { outcome, firstStep } = await pressNext({
      answer: { is_inside: true, change_longhaul_to_schedule: true },
      timeType: { type: 'long_haul', displayType: 'schedule', pickupTime: inMinutes(6000) },
    });
    expect(outcome).toBe(NONE);
    const scheduled = { type: 'schedule', displayType: 'schedule' };
    expect(firstStep.timeTypeSelected).toMatchObject(scheduled);
    expect(firstStep.locationCorrection).toBeNull();
  });
});

describe('a pickup time', () => {
  // The pickup is 90 minutes ahead and the lead is 120, so the first row is refused with its time
  // type as the outcome. Each of the other rows gives a reason for the rule not to object.
  const vehicle = aVehicle({ settings: { minimum_pickup_time_schedule: 120 } });
  const timeType = { type: 'schedule', pickupTime: inMinutes(90) } as const;
  const quickChoice = aQuickChoice(4);

  test.each<[string, Step, unknown]>([
    ['that is too early', {}, 'schedule'],
    ['that is edited', { isEdited: true }, NEXT],
    ['of a quick choice', { timeType: { ...timeType, quickChoice } }, NEXT],
    ['of an immediate booking', { timeType: { ...timeType, type: 'now' } }, NEXT],
    [
      'without a rule, in the past',
      { vehicle: { id: 1, settings: {} }, timeType: { ...timeType, pickupTime: inMinutes(-5) } },
      NEXT,
    ],
  ])('%s', async (_, step, expected) => {
    expect((await pressNext({ vehicle, timeType, ...step })).outcome).toBe(expected);
  });
});

describe('an immediate booking into the extended area', () => {
  const timeType = { type: 'now' } as const;
  // The position is put in both lists, because the rule looks for a stop that is in the two of
  // them. is_inside lets a case without an objection end in NEXT.
  const at = (position: number) => ({
    is_inside: true,
    extended_list: [position],
    outside_list: [position],
  });
  const dropOffAllowed = { allow_drop_off_inside_extend_area_for_immediate_booking: true };
  const pickupAsked = { allow_pickup_inside_extend_area_for_scheduled_booking: true };

  test.each<[string, number, Record<string, unknown>, FIRST_STEP_MISSING]>([
    ['a drop-off', 2, {}, NONE],
    ['a drop-off that is allowed', 2, dropOffAllowed, NEXT],
    ['the pickup', 0, {}, NEXT],
    ['the pickup, with its switch on', 0, pickupAsked, NONE],
  ])('%s', async (_, position, settings, expected) => {
    const { outcome, sheet } = await pressNext({ timeType, settings, answer: at(position) });
    expect(outcome).toBe(expected);
    if (expected === NEXT) return expect(sheet.isVisible).toBe(false);
    // For position 2 the sheet gets the second drop-off with locationIndex 1, and for the pickup
    // at 0 the index is -1.
    expect(sheet).toMatchObject({
      isVisible: true,
      isOSA: false,
      isChangeTimeType: true,
      locationKey: aStop(position).key,
      locationIndex: position - 1,
      location: { address: aStop(position).address },
      screen: 'FirstStepScreen',
    });
  });
});

describe('the area', () => {
  const notice = { is_inside: true, oos_popup_content: ['It costs more'] };

  test('lets the booking pass, with a notice that is accepted once', async () => {
    const first = await pressNext({ answer: notice });
    expect(first).toMatchObject({
      outcome: NONE,
      sheet: { isVisible: true, isOSA: false, screen: 'FirstStepScreen' },
      firstStep: { locationCorrection: notice },
    });
    // This press has a new sandbox, so the acceptance is given as a flag on a stop. One flagged
    // stop settles it for the whole route.
    const dropOffs = [aStop(1, { isSkipCheckExtService: true })];
    expect((await pressNext({ answer: notice, dropOffs })).outcome).toBe(NEXT);
  });

  // Position 3 in the answer is the third drop-off, so the flag is expected in the fourth entry of
  // errors. A full day has a flag of its own and ends in NONE instead of LOCATION.
  test.each([
    ['schedule', 'isOSAError', LOCATION],
    ['full_day', 'isFMZErr', NONE],
  ] as const)('refuses stops of a %s booking', async (type, flag, expected) => {
    const { outcome, errors, sheet, firstStep } = await pressNext({
      timeType: { type, pickupTime: inMinutes(600) },
      dropOffs: [aStop(1), aStop(2), aStop(3)],
      answer: { is_inside: false, outside_list: [3] },
    });
    expect([outcome, errors]).toEqual([expected, [[], [], [], [flag]]]);
    expect(sheet).toMatchObject({
      isVisible: true,
      isOSA: type === 'schedule',
      isFMZErr: type === 'full_day',
      countryCode: 'ID',
    });
    expect(firstStep.locationCorrection).toBeNull();
  });
});

test('an answer about stops that have been given up changes nothing', async () => {
  const { store, sandbox } = openSandbox();
  const { dispatch, getState } = store;
  dispatch(setServiceSelected(aService()));
  dispatch(setTimeTypeSelected({ type: 'now' }));
  dispatch(setPickupLocation(aStop(0)));
  dispatch(setLocationPickerList([aStop(1)]));
  sandbox.trouble.replies = [
    { path: 'check_locations', body: { change_longhaul_to_schedule: true } },
  ];
  // The press isn't awaited here, so the reset comes while the check is under way. The late answer
  // asks for a scheduled booking, and the step must still equal its state right after the reset.
  const checked = dispatch(onFirstStepNext());
  dispatch(resetBookingCreationData());
  const fresh = getState().vehicle.firstStep;
  expect((await checked).payload).toBe(NONE);
  expect(getState().vehicle.firstStep).toEqual(fresh);
});

test.each([
  [500, 'ERROR'],
  [503, ''],
])('a check that fails with %d keeps the customer on the step', async (status, view) => {
  const { store, sandbox } = openSandbox();
  const { dispatch, getState } = store;
  dispatch(setServiceSelected(aService()));
  dispatch(setTimeTypeSelected({ type: 'now' }));
  dispatch(setPickupLocation(aStop(0)));
  dispatch(setLocationPickerList([aStop(1)]));
  sandbox.trouble.status = status;

  // No unwrap here: the rejected action carries the error as its payload, and unwrap would throw
  // it.
  const { payload } = await dispatch(onFirstStepNext());
  expect(payload).toMatchObject({ status });
  const { vehicle, setting } = getState();
  expect(vehicle.firstStep.isShowScreenLoading).toBe(false);
  expect(setting.fullScreenLayout.viewModalName).toBe(view);
  expect(vehicle.app.layerFullScreen.modalProps.visible).toBe(status === 503);
});
