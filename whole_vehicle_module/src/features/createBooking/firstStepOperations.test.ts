/*
 * Runs the first booking step against a sandboxed host and server. A scenario opens a sandbox,
 * dispatches the feature's thunks and actions, then checks the store, the requests that went out
 * or the events that were tracked. `sandbox.trouble` sets delays, failures and canned replies, and
 * has to be set before the dispatch it should affect. The scenarios go from finding a pickup,
 * through services and a change of vehicle, to the checks before step two and a switch of account.
 */
import { fullViewScreenAction } from '@common/state/actions';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox, settled } from '@sandbox/testing';
import { MARKETS } from '@sandbox/world/markets';
import { employeeOf, personOf } from '@sandbox/world/people';
import { setIsCreateFTLDeepLinkFlow } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { validateFirstStepDataAfterSwitchAccountThunk } from './account/accountSwitch';
import { trackNextButtonPress } from './reports/nextReports';
import {
  getCustomerEarliestBooking,
  getServicesData,
  loadMissingServices,
} from './services/loadServices';
import {
  setLocationCorrectionData,
  setLocationPickerList,
  setPickupLocation,
  setReturnDiscountCheck,
  setReturnDiscountLocation,
  setServiceSelected,
  setTimeTypeSelected,
  setVehicleSelected,
} from './state/firstStepSlice';
import { aQuickChoice, aService, aStop, aVehicle } from './state/fixtures';
import { checkLoginBeforeNextToStep2 } from './steps/loginGate';
import { onPrepareToNext } from './steps/prepareToNext';
import { getAddressByGeocode, getLastCompletedBooking } from './stops/findPickup';
import { checkToResetTimeType } from './time/timeTypeReset';

const [JAKARTA, BANDUNG] = MARKETS.ID.areas;
const HERE = { latitude: JAKARTA.latitude, longitude: JAKARTA.longitude };

/**
 * `firstStep`, `paths` and `events` are functions so that a test reads the state of the moment. A
 * value taken once at the start would miss what later dispatches change.
 */
const open = (options: HostOptions = {}) => {
  const all = openSandbox(options);
  const { store, sandbox, host } = all;
  const firstStep = () => store.getState().vehicle.firstStep;
  const paths = () => sandbox.requests.map(({ path }) => path);
  const events = (source: string) =>
    host.tracked().filter(({ trackingSource }) => trackingSource === source);
  return { ...all, dispatch: store.dispatch, firstStep, paths, events };
};

describe('a new booking starts', () => {
  test('where the last one did, in the country of today', async () => {
    const { dispatch, firstStep, events } = open();
    await dispatch(getLastCompletedBooking());
    expect(firstStep().pickupLocation).toMatchObject({
      key: 'location-picker-pickup',
      address: expect.stringContaining('Jakarta'),
      countryCode: 'ID',
      isOSAError: false,
    });
    expect(events('moengage')[0]).toMatchObject({
      eventName: 'Set Location',
      eventData: {
        'Location source': 'Default location',
        'Booking location': 'pickup',
        'Outside service area': false,
      },
    });
  });

  // The customer's home is ID but the market is TH, so a Bangkok address shows that the present
  // country decides. For the guest, the path check also proves that no last booking was asked for.
  test('where the customer is, when abroad or a guest', async () => {
    const abroad = open({ market: 'TH', customer: personOf('ID') });
    await abroad.dispatch(getLastCompletedBooking());
    expect(abroad.firstStep().pickupLocation.address).toContain('Bangkok');

    const guest = open({ customer: null });
    await guest.dispatch(getLastCompletedBooking());
    expect(guest.firstStep().pickupLocation.address).toContain('Jakarta');
    expect(guest.paths().join()).not.toContain('last_completed');
  });

  // The failed lookup ends as a null payload, and the pickup still gets a local address.
  test('also when the last booking can’t be had', async () => {
    const { dispatch, firstStep, sandbox } = open();
    sandbox.trouble.replies = [{ path: 'last_completed', status: 500 }];
    const { payload } = await dispatch(getLastCompletedBooking());
    expect(payload).toBeNull();
    expect(firstStep().pickupLocation.address).toContain('Jakarta');
  });

  // The prefill leaves the pickup empty for the link's own stops and clears the flag, so the flag
  // holds for one prefill.
  test('with the stops of the link that opened it', async () => {
    const { dispatch, firstStep, store } = open();
    dispatch(setIsCreateFTLDeepLinkFlow(true));
    await dispatch(getLastCompletedBooking());
    expect(firstStep().pickupLocation.address).toBe('');
    expect(store.getState().vehicle.app.isCreateFTLDeepLinkFlow).toBe(false);
  });

  test('with the pickup that was chosen while the last one was looked up', async () => {
    const { dispatch, firstStep, sandbox } = open();
    // The delay keeps the lookup open while the pickup is set. If the late reply were written
    // anyway, the pickup would no longer equal `aStop(0)`.
    sandbox.trouble.delay = 10;
    const prefill = dispatch(getLastCompletedBooking());
    dispatch(setPickupLocation(aStop(0)));
    await prefill;
    expect(firstStep().pickupLocation).toEqual(aStop(0));
  });

  test('by asking for location services, where they are off', async () => {
    const { dispatch, store, host, paths } = open();
    host.modules.HostBridge.isGPSEnabled = async () => false;
    // Fake timers cover the wait for the dialog. `finally` brings the real ones back even if the
    // wait fails, as later tests depend on them.
    jest.useFakeTimers();
    dispatch(getLastCompletedBooking());
    await settled(520).finally(jest.useRealTimers);
    expect(store.getState().vehicle.app.layerFullScreen).toMatchObject({
      name: LAYER_NAME.CONFIRMATION_DIALOG,
      childProps: { type: 'GPS' },
    });
    // With location services off, the question comes before any request.
    expect(paths()).toEqual([]);
  });
});

describe('a position becomes a pickup', () => {
  const reverse = (results: unknown[]) => ({ path: 'geocode/reverse', body: { results } });
  // Replaces the host's cached geocode with the given object, so a test can offer a partial or an
  // empty cache.
  const withCache = (cache: object) => {
    const all = open();
    all.host.modules.HostBridge.getCachedGeocode = (answer: (text: unknown) => void) =>
      answer(cache);
    return all;
  };

  // The coordinates 1, 2 are nowhere near Jakarta, so a Jakarta address can only come from the
  // host's answer, and the paths show that no geocoding request was made.
  test('by the host’s address, without a question', async () => {
    const { dispatch, firstStep, paths } = open();
    await dispatch(getAddressByGeocode({ latitude: 1, longitude: 2 }));
    expect(firstStep().pickupLocation.address).toContain('Jakarta');
    expect(paths().join()).not.toContain('geocode');
  });

  // The cache has a latitude but no longitude. Its 13.5 must not be paired with the longitude of
  // `HERE`, so the request and the stored pickup both have to carry the two values of `HERE`. An
  // empty result list leaves the address empty without marking the place as outside the area.
  test('by one whole pair of coordinates', async () => {
    const { dispatch, firstStep, sandbox, paths } = withCache({ lat: '13.5' });
    sandbox.trouble.replies = [reverse([])];
    await dispatch(getAddressByGeocode(HERE));
    expect(paths()[0]).toContain(`latlng=${HERE.latitude},${HERE.longitude}`);
    expect(firstStep().pickupLocation).toMatchObject({ ...HERE, address: '', isOSAError: false });
  });

  // With an empty cache and a failing server there is no address to be had. The pickup's latitude
  // is still 0, and the error view is shown.
  test('or says that it can’t', async () => {
    const { dispatch, firstStep, sandbox, store } = withCache({});
    sandbox.trouble.status = 500;
    await dispatch(getAddressByGeocode(HERE));
    expect(firstStep().pickupLocation.latitude).toBe(0);
    expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('ERROR');
  });
});

describe('services', () => {
  // The areas use `latitude` and `longitude`, while `getServicesData` takes `lat` and `lng`.
  const near = ({ latitude, longitude }: typeof HERE) => ({ lat: latitude, lng: longitude });

  test('come with their area, which is loaded once', async () => {
    const { dispatch, firstStep, store, paths } = open();
    await dispatch(getServicesData(near(HERE)));
    await settled();
    expect(firstStep()).toMatchObject({
      serviceSetting: { area_id: JAKARTA.id, time_zone: '+0700' },
      serviceAreaData: { id: JAKARTA.id, name: 'Jabodetabek' },
    });
    expect(firstStep().serviceList.length).toBeGreaterThan(3);
    expect(store.getState().setting.currentAreaId).toBe(JAKARTA.id);

    // However many ask for them at a time.
    const before = paths().length;
    // Two calls at once add a single path in total. So they share one request for the services,
    // and the area, already in the store, isn't asked for again.
    await Promise.all([1, 2].map(() => dispatch(getServicesData(near(HERE)))));
    await settled();
    expect(paths().slice(before)).toHaveLength(1);
  });

  test('of an earlier pickup don’t replace those of the last', async () => {
    const { dispatch, firstStep, sandbox } = open();
    // The first request goes out with a delay of 30 and the second with none, so the replies
    // arrive in reverse order. The delay must be changed after the first dispatch, not before it.
    sandbox.trouble.delay = 30;
    const first = dispatch(getServicesData(near(HERE)));
    sandbox.trouble.delay = 0;
    await dispatch(getServicesData(near(BANDUNG as typeof HERE)));
    // The older reply has to be in before the checks; otherwise they would pass without its having
    // had a chance to overwrite Bandung.
    await first;
    await settled();
    expect(firstStep().serviceSetting?.area_id).toBe(BANDUNG?.id);
    expect(firstStep().serviceAreaData?.id).toBe(BANDUNG?.id);
  });

  // Of three services, null and the one with an object as its id fall out, and the name 7 becomes
  // '7'. Of its five vehicles, null and `{}` fall out, while 2, 3 and 4 stay. Vehicle 3 has '30'
  // read as 30 and 'false' as false, and unreadable settings don't cost vehicle 4 its place.
  // `toMatchObject` compares array lengths too, so a leftover entry would fail the test.
  test('that can’t be read aren’t offered; the others are', async () => {
    const { dispatch, firstStep, sandbox } = open();
    const odd = { id: 2, quick_choices: {}, popups: [null, 7], booking_button_list: null };
    const settings = { minimum_pickup_time_schedule: '30', schedule_enabled: 'false' };
    const vehicle_types = [null, {}, odd, { id: 3, settings }, { id: 4, settings: 'none' }];
    const data = [null, { id: { a: 1 } }, { id: 1, name: 7, vehicle_types }];
    sandbox.trouble.replies = [{ path: 'service_types', status: 200, body: { data } }];
    // Service 1 with vehicle 2 is chosen before the load, so that the last check can tell whether
    // the selection survives a new list.
    dispatch(setServiceSelected(aService({ id: 1, vehicle_types: [aVehicle({ id: 2 })] })));
    await dispatch(getServicesData(near(HERE)));
    expect(firstStep().serviceList).toMatchObject([
      {
        name: '7',
        vehicle_types: [
          { id: 2, popups: [] },
          { id: 3, settings: { minimum_pickup_time_schedule: 30, schedule_enabled: false } },
          { id: 4 },
        ],
      },
    ]);
    expect(firstStep().vehicleSelected?.id).toBe(2);
  });

  test('stay as they are without an answer, and where nothing is served', async () => {
    const { dispatch, firstStep, sandbox, paths } = open();
    await dispatch(getServicesData(near(HERE)));
    const { serviceList } = firstStep();
    sandbox.trouble.status = 500;
    await dispatch(getServicesData(near(HERE)));
    // `toBe` asks for the very same array, so a failed load may not even replace the list with an
    // equal copy.
    expect(firstStep().serviceList).toBe(serviceList);

    // They are asked for again, once, when there is an answer to be had.
    sandbox.trouble.status = null;
    // The pickup moves to Bandung while the list is still Jakarta's, so the area id afterwards
    // shows that the services were really loaded anew.
    dispatch(setPickupLocation({ latitude: BANDUNG?.latitude, longitude: BANDUNG?.longitude }));
    dispatch(loadMissingServices);
    await settled();
    expect(firstStep().serviceSetting?.area_id).toBe(BANDUNG?.id);
    const asked = paths().length;
    // Nothing is missing any more, so a second dispatch must not send a request.
    dispatch(loadMissingServices);
    expect(paths()).toHaveLength(asked);

    await settled();
    // Counted after everything has settled, so that a request still under way isn't taken for one
    // of the next dispatch.
    const before = paths().length;
    // A pickup outside the service area stops the request, even though a valid position is passed
    // in.
    dispatch(setPickupLocation({ isOSAError: true }));
    await dispatch(getServicesData(near(HERE)));
    expect(paths()).toHaveLength(before);
  });
});

test('the booking that is under way belongs to the customer', async () => {
  const { dispatch, firstStep } = open();
  await dispatch(getCustomerEarliestBooking());
  expect(firstStep().ongoingBooking).toMatchObject({ status: 'delivery_in_progress' });

  // For a guest nothing may be requested at all, hence the empty list of paths.
  const guest = open({ customer: null });
  await guest.dispatch(getCustomerEarliestBooking());
  expect([guest.firstStep().ongoingBooking, guest.paths()]).toEqual([null, []]);
});

describe('another vehicle', () => {
  // Sets a time type, goes from the default vehicle to `selectedVehicle` and returns what is left
  // of the time type. A case opens its own sandbox, so no choice leaks into the next one.
  const change = (
    timeType: Parameters<typeof setTimeTypeSelected>[0],
    selectedVehicle = aVehicle(),
  ) => {
    const { dispatch, firstStep } = open();
    dispatch(setServiceSelected(aService()));
    dispatch(setTimeTypeSelected(timeType));
    dispatch(checkToResetTimeType({ selectedVehicle, preVehicle: aVehicle() }));
    return firstStep().timeTypeSelected;
  };
  // Has id 2, so it counts as another vehicle than the default fixture that the change starts
  // from.
  const offering = (...quick_choices: ReturnType<typeof aQuickChoice>[]) =>
    aVehicle({ id: 2, quick_choices });
  const quick = { type: 'schedule', quickChoice: aQuickChoice(1) } as const;

  // A row holds the title, the arguments of `change` and the expected time type, where null means
  // dropped. Quick choices are matched by content when the id differs: choice 1 becomes choice 7
  // if that is otherwise the same, but is dropped if 7 has another `schedule_time`.
  test.each<[string, Parameters<typeof change>, object | null]>([
    ['keeps an immediate pickup with the same promise', [{ type: 'now' }], { type: 'now' }],
    [
      'with another promise drops it',
      [{ type: 'now' }, aVehicle({ settings: { eta_within_time: 60 } })],
      null,
    ],
    ['with quick choices drops it', [{ type: 'now' }, offering(aQuickChoice(1))], null],
    ['keeps a time type that it offers', [{ type: 'full_day' }], { type: 'full_day' }],
    [
      'drops one that it doesn’t',
      [{ type: 'full_day' }, aVehicle({ settings: { full_day_enabled: false } })],
      null,
    ],
    ['keeps a quick choice', [quick, offering(aQuickChoice(1, { name_on_mobile: 'x' }))], quick],
    [
      'finds the same one under another id',
      [quick, offering(aQuickChoice(7))],
      { quickChoice: { id: 7 } },
    ],
    ['drops one that has no like', [quick, offering(aQuickChoice(7, { schedule_time: 5 }))], null],
  ])('%s', (_, given, expected) => {
    // `toMatchObject` doesn't accept null as the expected value, so dropped time types need their
    // own check.
    if (expected) expect(change(...given)).toMatchObject(expected);
    else expect(change(...given)).toBeNull();
  });
});

describe('before step two', () => {
  const proceed = jest.fn();
  // `proceed` is shared by the tests of this group, so its calls have to be cleared for the counts
  // to hold.
  beforeEach(() => proceed.mockClear());

  // The argument of `proceed` tells whether a login came in between: false for a customer already
  // signed in, true for a guest who has just done so.
  test('a customer goes on, a guest signs in first', () => {
    const { dispatch } = open();
    dispatch(checkLoginBeforeNextToStep2(proceed));
    expect(proceed).toHaveBeenCalledWith(false);

    const guest = open({ customer: null });
    const beforeLogin = jest.fn();
    guest.dispatch(checkLoginBeforeNextToStep2(proceed, beforeLogin));
    expect(beforeLogin).toHaveBeenCalled();
    // The one call is still the signed-in customer's. The guest's comes after `signIn`.
    expect(proceed).toHaveBeenCalledTimes(1);
    guest.host.signIn();
    expect(proceed).toHaveBeenLastCalledWith(true);
    expect(guest.events('appsflyer')[0]).toMatchObject({ eventName: 'Sign_In_Step1_Next_Press' });
    expect(guest.events('firebase')[0]).toMatchObject({ eventName: 'sign_in_step_1_next_press' });
  });

  test('a company with a saver waits for its services', async () => {
    const guest = open({ customer: null });
    guest.dispatch(setPickupLocation(aStop(0)));
    guest.dispatch(setVehicleSelected(aVehicle({ is_saver: true })));
    guest.dispatch(checkLoginBeforeNextToStep2(proceed));
    guest.host.modules.HostBridge.getUserInfo = () => undefined;
    guest.host.change({ companyId: 501 });
    // Either popup may be the one shown, so the first call found among both is used.
    const [login] = [
      ...guest.host.callsOf('showLoginPopupByStyle'),
      ...guest.host.callsOf('showLoginPopupAtStep1'),
    ];
    // The login callback is picked out by its type, which keeps the test independent of its
    // position among the arguments.
    const answer = login?.find((one) => typeof one === 'function') as (...args: unknown[]) => void;
    const user = { id: 1, company: { id: 501 } };
    // The user is put in the store before the popup answers, as the callback's work relies on the
    // state of the new account.
    guest.dispatch({ type: 'COMMON/SET_USER_INFO', payload: user });
    answer({ user }, 'sign_up');
    // The answer alone doesn't let the customer go on: the loading flag is up first and comes down
    // once the requests have settled.
    expect(proceed).not.toHaveBeenCalled();
    expect(guest.firstStep().loadingAfterLogin).toBe(true);
    await settled();
    expect(guest.firstStep().loadingAfterLogin).toBe(false);

    // A forgotten password takes another way: the answer leaves a callback in the settings, and
    // the test calls that to finish the login.
    answer(undefined, 'forgot_password');
    guest.store.getState().setting.forgotPasswordCallback?.(false);
    expect(proceed).toHaveBeenCalledWith(true);
  });

  test('its data is loaded, or the customer stays', async () => {
    const { dispatch, firstStep, sandbox } = open();
    dispatch(setServiceSelected(aService()));
    dispatch(setTimeTypeSelected({ type: 'now' }));
    sandbox.trouble.replies = [
      { path: 'extra_services', body: {} },
      { path: 'favorite_driver_amount', body: 3 },
      { path: 'check_locations', body: { cod_pod: 'new_gen_pod' } },
    ];
    // Not awaited at once, so that the loading flag can be seen while the data is still on its
    // way.
    const prepared = dispatch(onPrepareToNext(true));
    expect(firstStep().isShowScreenLoading).toBe(true);
    expect((await prepared).payload).toBe(true);
    expect(firstStep()).toMatchObject({
      isShowScreenLoading: false,
      locationCorrection: { cod_pod: 'new_gen_pod' },
      bookingCreating: { serviceId: 1101, vehicleId: 11011, timeType: 'now' },
    });

    // One failing request out of several is enough to keep the customer on the first step, though
    // the extras did arrive.
    sandbox.trouble.replies = [
      { path: 'extra_services', body: {} },
      { path: 'favorite_driver_amount', status: 500, body: {} },
    ];
    const told = jest.spyOn(fullViewScreenAction, 'showError');
    expect(await dispatch(onPrepareToNext())).toMatchObject({ payload: 'Error' });
    expect(told).toHaveBeenCalledTimes(1);
    // Now the canned replies are gone and the server fails as a whole. The spy's count runs on, so
    // 2 means one more message for this attempt, and the loading flag must be down again after a
    // failure.
    sandbox.trouble.status = 500;
    sandbox.trouble.replies = [];
    expect(await dispatch(onPrepareToNext())).toMatchObject({ payload: { status: 500 } });
    expect(told).toHaveBeenCalledTimes(2);
    expect(firstStep().isShowScreenLoading).toBe(false);
  });
});

// The stop starts with `needPod` true in both rows. It survives the switch under `new_gen_pod` and
// is reset to false under `cpod`.
test.each([
  ['new_gen_pod', true],
  ['cpod', false],
] as const)(
  'under %s, another account keeps the proof of delivery: %s',
  async (cod_pod, needPod) => {
    const { dispatch, firstStep, store } = open({ customer: employeeOf('ID') });
    dispatch(setLocationCorrectionData({ cod_pod }));
    dispatch(setLocationPickerList([aStop(1, { needPod: true })]));
    await store.dispatch(validateFirstStepDataAfterSwitchAccountThunk);
    expect(firstStep().locationPickerList).toMatchObject([{ needPod }]);
  },
);

test('another account may book fewer stops, and not in the past', async () => {
  const { dispatch, firstStep, store } = open({ customer: employeeOf('ID') });
  // Lowers the limit to 3 drop-offs before the switch, while four are entered below. The first
  // three have to remain, in their order.
  dispatch({
    type: 'app/setServerConfig',
    payload: { customer_number_dropping_of_destination: 3 },
  });
  dispatch(setPickupLocation(aStop(0, { needCod: true, codNote: 'x' })));
  dispatch(setLocationPickerList([1, 2, 3, 4].map((number) => aStop(number))));
  dispatch(setReturnDiscountLocation({ limit: 15 }));
  dispatch(setReturnDiscountCheck(true));
  // A fixed date long past, so the scheduled pickup is out of date whenever the test runs.
  dispatch(setTimeTypeSelected({ type: 'schedule', pickupTime: '2020-01-01T00:00:00Z' }));

  await store.dispatch(validateFirstStepDataAfterSwitchAccountThunk);
  const { pickupLocation, locationPickerList, ...rest } = firstStep();
  expect(locationPickerList.map(({ key }) => key)).toEqual([1, 2, 3].map((n) => aStop(n).key));
  // The cash-on-delivery and payer choices on the pickup go as well, and so do the return discount
  // and its location.
  expect(pickupLocation).toMatchObject({ needPod: false, isPayer: false, needCod: undefined });
  expect(rest).toMatchObject({
    isReturnDiscount: false,
    returnDiscountLocation: null,
    timeTypeSelected: null,
  });
});

test('Next tells what was chosen; a changed route first', () => {
  const { dispatch, events } = open({ customer: employeeOf('ID'), companyId: 501 });
  dispatch(setServiceSelected(aService()));
  dispatch(trackNextButtonPress);
  // Comparing with a list of one also proves that a single event was sent. Ids and distance are
  // sent as text, so company 501 becomes '501', whereas `drop_count` stays a number and a missing
  // time type becomes an empty string.
  expect(events('appsflyer')).toMatchObject([
    {
      eventName: 'Booking1_NextPress',
      eventData: {
        customer_type: 'BP',
        company_id: '501',
        service_type_id: '1101',
        time_type: '',
        drop_count: 1,
        distance: '0',
      },
    },
  ]);
});
