import type { RootState } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { placeAt } from '@sandbox/chosenPlaces';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox } from '@sandbox/testing';
import { employeeOf } from '@sandbox/world/people';
import { servicesAt } from '@sandbox/world/world';
import { getAccountType } from '@vehicle/core/account';
import { setBookingMode } from '@vehicle/core/appSlice';
import type { ServiceType } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { getDestinationLimit } from './account/accountRules';
import { onSwitchAccountThunk } from './account/onSwitchAccount';
import { prepareDataToDuplicateThunk } from './again/bookingAgain';
import { renewBooking } from './again/renewBooking';
import { fetchFavoriteDriverAmount, updateAssignDriverType } from './drivers/favoriteDrivers';
import { fetchCalculateCodPod, initPodCodStepTwo } from './extras/codPod';
import { fetchExtraService } from './extras/fetchExtraService';
import {
  setDefaultNoteAndAttachment,
  setNoteAndAttacmentsInSwitchAccount,
} from './extras/noteAndAttachments';
import * as actions from './state/createBookingSlice';
import * as first from './state/firstStepSlice';
import { aStop } from './state/fixtures';
import { GlobalEnv } from './state/GlobalEnv';
import { showChangeBookingRequirementIfNeeded } from './steps/changeGuard';
import { checkOSAPickupThunk, updateFirstStepLocationThunk } from './stops/pickedLocation';

afterEach(() => jest.restoreAllMocks());

const SERVICES = servicesAt(11) as unknown as { data: ServiceType[] };
const [, VAN, , TRUCK] = SERVICES.data;

/** A first step that is complete. */
const open = (options?: HostOptions, service = VAN!) => {
  const { sandbox, store, host } = openSandbox(options);
  const { dispatch, getState } = store;
  dispatch(first.setServiceList(SERVICES));
  dispatch(first.setServiceSelected(service));
  dispatch(first.setTimeTypeSelected({ type: 'schedule', pickupTime: '2030-01-01T08:00:00Z' }));
  dispatch(first.setPickupLocation(aStop(0, placeAt(0))));
  dispatch(first.setLocationPickerList([aStop(1, placeAt(20))]));
  const booking = () => getState().vehicle.createBooking;
  const firstStep = () => getState().vehicle.firstStep;
  return { sandbox, host, dispatch, getState, booking, firstStep };
};
const EMPLOYEE = { customer: employeeOf('ID'), companyId: employeeOf('ID').companies[0]!.id };

const idOf = (state: RootState['vehicle']['createBooking'], name: string) => {
  const extras = state.extraServices?.extra_requirements?.data;
  return extras?.ids.find((id) => extras.byId[id]?.name === name) ?? '';
};
const choose = (state: RootState['vehicle']['createBooking'], name: string, amount: number) => {
  const id = idOf(state, name);
  const list = state.extraServices!.extra_requirements!.data;
  const byId = { ...list.byId, [id]: { ...list.byId[id]!, selected_amount: amount } };
  const extra_requirements = { data: { ...list, byId } };
  return actions.initValues({
    ...state,
    extraServices: { ...state.extraServices, extra_requirements },
  });
};

describe('extras', () => {
  test('are loaded for the vehicle, and loaded again with what was chosen', async () => {
    const { dispatch, booking } = open();
    await dispatch(fetchExtraService());
    expect(booking()).toMatchObject({ stepTwoValue: { isLoading: true }, totalExtraPrice: 0 });

    dispatch(choose(booking(), 'Helper', 2));
    await dispatch(fetchExtraService());
    const helper =
      booking().extraServices?.extra_requirements?.data.byId[idOf(booking(), 'Helper')];
    expect(helper?.selected_amount).toBe(2);
    expect(booking().totalExtraPrice).toBe(2 * helper!.unit_price!);
  });

  test('start anew when the booking has become another one', async () => {
    const { dispatch, booking } = open();
    await dispatch(fetchExtraService());
    dispatch(choose(booking(), 'Helper', 2));
    dispatch(first.checkResetExtraServices({ vehicleId: 1 }));
    dispatch(first.checkResetExtraServices({ vehicleId: 2 }));
    await dispatch(fetchExtraService());
    expect(booking().totalExtraPrice).toBe(0);
  });

  test('follow the customer to another account, by their master ids', async () => {
    const { dispatch, booking } = open({ customer: EMPLOYEE.customer });
    await dispatch(fetchExtraService());
    dispatch(choose(booking(), 'Helper', 2));
    const privateId = idOf(booking(), 'Helper');

    const { customer, companyId } = EMPLOYEE;
    const company = customer.companies.find(({ id }) => id === companyId);
    dispatch({ type: 'COMMON/SET_USER_INFO', payload: { ...customer, company } });
    GlobalEnv.setSwitchingAccount(true);
    await dispatch(fetchExtraService());
    const id = idOf(booking(), 'Helper');
    expect(id).not.toBe(privateId);
    expect(booking().extraServices?.extra_requirements?.data.byId[id]?.selected_amount).toBe(2);
    expect(booking().hasReimbursements).toBe(true);
    expect(GlobalEnv.isSwitchingAcount).toBe(false);
  });

  test('of a long haul stand at each stop; other bookings have none there', async () => {
    const { dispatch, firstStep } = open({}, TRUCK);
    dispatch(first.setTimeTypeSelected({ type: 'long_haul' }));
    await dispatch(fetchExtraService());
    const entries = () =>
      firstStep().locationPickerList[0]?.extraRequirementLocations?.map(({ name }) => name);
    expect(entries()).toEqual(['Loading at the stop']);
    dispatch(first.setTimeTypeSelected({ type: 'schedule' }));
    await dispatch(fetchExtraService());
    expect(entries()).toBeUndefined();
  });

  test('that can’t be loaded are reported', async () => {
    const { sandbox, dispatch, booking, getState } = open();
    sandbox.trouble.replies = [{ path: 'extra_services', status: 422, body: { message: 'Busy' } }];
    const { meta } = await dispatch(fetchExtraService());
    expect(meta.requestStatus).toBe('rejected');
    expect(booking().stepTwoValue.isLoading).toBe(false);
    expect(getState().setting.fullScreenLayout).toMatchObject({ errorMsg: 'Busy' });
  });
});

describe('the driver', () => {
  test.each([
    ['now', 9, null, 'all'],
    ['schedule', 5, null, 'favorite'],
    ['schedule', 4, null, 'all'],
    ['schedule', 9, 'all', 'all'],
  ] as const)('%s, %i favourites, %s before: %s', async (type, favorites, held, expected) => {
    const { dispatch, booking } = open();
    dispatch({ type: 'app/setServerConfig', payload: { cs_working_hours: [] } });
    dispatch(first.setTimeTypeSelected({ type }));
    dispatch(actions.setAssignDriverType(held ?? undefined));
    await dispatch(updateAssignDriverType(favorites));
    expect(booking().assignDriverType).toBe(expected);
  });

  test('favourites are counted by the service', async () => {
    const { dispatch, booking } = open();
    dispatch(first.setServiceList({ ...SERVICES, area_id: 11, country_code: 'ID' }));
    await dispatch(fetchFavoriteDriverAmount());
    expect(booking().favoriteDriverAmount).toBeGreaterThan(0);
    expect(booking().assignDriverType).toBe('favorite');
  });

  test('who was picked is given up before the booking changes, if the customer agrees', () => {
    const { dispatch, booking, getState } = open();
    const change = jest.fn();
    dispatch(showChangeBookingRequirementIfNeeded(change));
    expect(change).toHaveBeenCalledTimes(1);

    dispatch(actions.setAsisgnDriver({ id: 7001 }));
    dispatch(showChangeBookingRequirementIfNeeded(change));
    const { name, childProps } = getState().vehicle.app.layerFullScreen;
    expect(name).toBe(LAYER_NAME.CHANGING_BOOKING_DETAILS);
    expect(change).toHaveBeenCalledTimes(1);

    (childProps as { todo: () => void }).todo();
    expect(booking().assignDriver).toBeUndefined();
    expect(booking().assignDriverType).toBe('all');
    expect(change.mock.lastCall[0].vehicle.createBooking.assignDriver).toEqual({ id: 7001 });

    dispatch(actions.setAsisgnDriver({ id: 7001 }));
    dispatch(setBookingMode('normal_edit'));
    dispatch(showChangeBookingRequirementIfNeeded(change));
    expect(change).toHaveBeenCalledTimes(3);
  });
});

describe('cash and proof on delivery', () => {
  const needy = [aStop(1, placeAt(20, { needPod: true }))];

  test.each<[string | undefined, string, boolean, HostOptions]>([
    ['cpod', 'a company', true, EMPLOYEE],
    ['cpod', 'a private person, whom no row tells of it', false, {}],
    ['new_gen_pod', 'papers without an address', false, {}],
    [undefined, 'anybody', false, {}],
  ])('by the scheme %s for %s: %s', async (cod_pod, _, isOffered, options) => {
    const { dispatch, booking, firstStep } = open(options);
    dispatch(first.setLocationPickerList(needy));
    dispatch(first.setLocationCorrectionData({ cod_pod }));
    await dispatch(initPodCodStepTwo());
    expect(firstStep().locationPickerList[0]?.needPod).toBe(isOffered);
    expect(Boolean(booking().codPodFees)).toBe(isOffered);

    dispatch(first.setLocationPickerList([aStop(1, placeAt(20))]));
    await dispatch(initPodCodStepTwo());
    expect(booking().codPodFees).toBeUndefined();
  });

  test('papers travel back to the address of the settings', async () => {
    const { dispatch, booking } = open();
    const { latitude, longitude } = placeAt(3);
    const payload = { document_return_address: { latitude, longitude, city: 'Jakarta' } };
    dispatch({ type: 'app/setServerConfig', payload });
    dispatch(first.setLocationPickerList(needy));
    dispatch(first.setLocationCorrectionData({ cod_pod: 'new_gen_pod' }));
    await dispatch(initPodCodStepTwo());
    expect(booking()).toMatchObject({ bookingTracking: { city: 'Jakarta' } });
    expect(booking().codPodFees).toBeGreaterThan(0);
  });

  test('too much cash is refused in the server’s words', async () => {
    const { dispatch, getState } = open();
    const { latitude, longitude } = placeAt(20);
    const stop = { latitude, longitude, need_cod: true, need_pod: false, cod_invoice_fees: 1e9 };
    await dispatch(fetchCalculateCodPod({ locations: [stop], disablePopup: true }));
    expect(getState().setting.fullScreenLayout.viewModalName).toBeFalsy();
    await dispatch(fetchCalculateCodPod({ locations: [stop] }));
    expect(getState().setting.fullScreenLayout.viewModalName).toBe('LIMIT_COD');
  });
});

test('an account’s return address leaves with it, one’s own stays', () => {
  const { dispatch, getState, booking } = open();
  const setAccount = (latitude: number) => {
    const document_return_address = { latitude, longitude: 1, recipient_name: 'Office' };
    dispatch({ type: 'app/setServerConfig', payload: { document_return_address } });
  };
  const confirm = (latitude: number, name: string) =>
    dispatch(actions.updateBookingTracking({ latitude, longitude: 1, name }));
  const switchTo = (latitude: number) => {
    setAccount(latitude);
    setNoteAndAttacmentsInSwitchAccount(dispatch, getState);
    return booking().bookingTracking?.latitude;
  };
  setAccount(1);
  setDefaultNoteAndAttachment(dispatch, getState());
  confirm(1, 'Office');
  expect(switchTo(2)).toBeUndefined();
  confirm(2, 'Me');
  expect(switchTo(3)).toBe(2);
});

test('an account’s own note and files come once, and leave with it', () => {
  const { dispatch, getState, booking } = open();
  const setAccount = (default_note: string, ids: number[]) =>
    dispatch({
      type: 'app/setServerConfig',
      payload: { default_note, booking_attachments: ids.map((id) => ({ id })) },
    });
  const switchTo = (...account: Parameters<typeof setAccount>) => {
    setAccount(...account);
    setNoteAndAttacmentsInSwitchAccount(dispatch, getState);
  };
  const held = () => [booking().note, booking().itemAttachmentFiles?.map(({ id }) => id)];
  setAccount('Ring twice', [1]);
  setDefaultNoteAndAttachment(dispatch, getState());
  setAccount('Ring', [2]);
  setDefaultNoteAndAttachment(dispatch, getState());
  expect(held()).toEqual(['Ring twice', [1, undefined, undefined]]);

  dispatch(actions.setItemAttachment({ itemIndex: 2, data: { id: 9 } }));
  switchTo('Knock', [2, 3]);
  expect(held()).toEqual(['Knock', [2, 3, 9]]);
  dispatch(actions.setNoteToDriver('Knock, and wait'));
  switchTo('', []);
  expect(held()).toEqual(['Knock, and wait', [9, undefined, undefined]]);

  // Where they don't all fit in, the account's own come first, and the customer hears of it.
  dispatch(actions.setItemAttachment({ itemIndex: 1, data: { id: 8 } }));
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  switchTo('Ring twice', [4, 5]);
  expect(held()).toEqual(['Knock, and wait', [4, 5, 9]]);
  expect(toast).toHaveBeenCalledTimes(1);
});

test.each<[string, HostOptions, Record<string, unknown>, number, string]>([
  ['a guest', { customer: null }, {}, 15, 'nonbp'],
  ['a private customer', {}, { customer_number_dropping_of_destination: 3 }, 3, 'nonbp'],
  ['without a limit', {}, { customer_number_dropping_of_destination: 0 }, 15, 'nonbp'],
  [
    'an employee',
    EMPLOYEE,
    {
      joined_companies: [
        { id: String(EMPLOYEE.companyId), business_account_number_dropping_of_destination: 40 },
      ],
    },
    40,
    'bp',
  ],
  ['an unknown company', EMPLOYEE, { customer_number_dropping_of_destination: 3 }, 15, 'bp'],
])('%s: how many stops, and which account', (_, options, settings, limit, account) => {
  const { dispatch, getState } = open(options);
  dispatch({ type: 'app/setServerConfig', payload: { cs_working_hours: [], ...settings } });
  expect(getDestinationLimit(getState())).toBe(limit);
  expect(getAccountType(getState().user)).toBe(account);
});

test('a company may want every delivery proven', () => {
  const { dispatch, firstStep } = open(EMPLOYEE);
  const joined = [{ id: EMPLOYEE.companyId, check_pod_by_default: true }];
  dispatch({ type: 'user/setJoinedCompanyInner', payload: joined });
  const data = placeAt(30, { needPod: false });
  const { key } = firstStep().locationPickerList[0]!;
  dispatch(updateFirstStepLocationThunk({ data, key }));
  expect(firstStep().locationPickerList[0]).toMatchObject({ address: data.address, needPod: true });
});

test('a pickup that was given up warns of nothing, however late its check ends', async () => {
  const { dispatch, firstStep } = open();
  const saved = dispatch(checkOSAPickupThunk({ address: 'At sea', latitude: 0.5, longitude: 90 }));
  dispatch(updateFirstStepLocationThunk({ data: placeAt(30), key: 'location-picker-pickup' }));
  await saved;
  expect(firstStep()).toMatchObject({ pickupLocation: placeAt(30), isShowPickupOSA: false });
});

test('another account takes the booking over without its price, and keeps the driver chosen since', async () => {
  const { dispatch, booking, getState, firstStep } = open();
  const own = {
    ...{ codPodFees: 5, bookingId: 9, batchId: 2, subAccountSelected: 3, subAccountTagId: 4 },
    ...{ pricing: { quote_id: 'q' }, isPriced: true, useCreditAsked: true },
    wallets: { creditAmount: 900 },
  };
  dispatch(actions.initValues({ ...own, note: 'Mine', totalExtraPrice: 7 }));
  dispatch(actions.setAsisgnDriver({ id: 7001 }));
  await dispatch(onSwitchAccountThunk);
  expect(booking()).toMatchObject({ note: 'Mine', totalExtraPrice: 7, assignDriver: { id: 7001 } });
  expect(Object.keys(own).filter((field) => field in booking())).toEqual([]);
  expect(getState().vehicle.app.visitorId).toMatch(/^[\da-f-]{36}$/);
  expect(firstStep().serviceSelected?.id).toBe(VAN?.id);
  expect(GlobalEnv.isSwitchingAcount).toBe(true);
  GlobalEnv.setSwitchingAccount(false);
});

describe('booking again', () => {
  const openWith = (changes: Record<string, unknown> = {}) => {
    const opened = open();
    const { id } = opened.host.state.customer!;
    const source = [...opened.sandbox.world.bookings.values()].find(
      ({ customer_id, time_type }) => customer_id === id && time_type === 'schedule',
    )!;
    Object.assign(source, changes);
    const duplicate = () => opened.dispatch(prepareDataToDuplicateThunk(source.id, true));
    const isLoading = () => opened.getState().setting.fullScreenLayout.viewModalName === 'LOADING';
    return { ...opened, source, duplicate, isLoading };
  };

  test('copies stops, time and extras, and whose copy it is', async () => {
    const extras = [{ extra_requirement_id: 12, id: 1, selected_amount: 2 }];
    const stop = {
      extra_requirement_locations: [{ extra_requirement_id: 13, selected_amount: 2 }],
    };
    const { source, duplicate, booking, firstStep, getState, isLoading } = openWith({
      booking_extra_requirements: extras,
      round_trip_discount: true,
      booking_tracking: { id: 4, city: 'Jakarta' },
    });
    for (const location of source.locations) Object.assign(location, stop);
    await duplicate();
    expect(getState().vehicle.app.bookingMode).toBe('duplicate');
    expect(firstStep().pickupLocation.address).toBe(source.locations[0]?.name);
    expect(firstStep().returnDiscountLocation?.address).toBe(source.locations[0]?.name);
    expect(new Date(firstStep().timeTypeSelected!.pickupTime!).getTime()).toBe(
      source.pickup_time * 1000,
    );
    expect(booking()).toMatchObject({
      replicatedBookingId: source.id,
      assignDriverType: 'all',
      bookingTracking: { city: 'Jakarta' },
    });
    expect(booking().bookingTracking).not.toHaveProperty('id');
    const { ids, byId } = booking().extraServices!.extra_requirements!.data;
    expect(ids).toEqual([12, 13]);
    expect(byId[13]?.selected_amount).toBe(2 * source.locations.length);
    expect(isLoading()).toBe(false);

    // The next copy goes no way back.
    source.round_trip_discount = false;
    await duplicate();
    expect(firstStep().returnDiscountLocation).toBeNull();
  });

  test.each([
    ['has a price of its own', { booking_type: 'customized_total_price' }, 200],
    ['can’t be loaded', {}, 500],
  ])('leaves the form alone when the booking %s', async (_, changes, status) => {
    const { sandbox, source, duplicate, firstStep, isLoading } = openWith(changes);
    if (status !== 200) sandbox.trouble.replies = [{ path: `/bookings/${source.id}`, status }];
    const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
    const before = firstStep().pickupLocation;
    await duplicate();
    expect(toast).toHaveBeenCalledTimes(status === 200 ? 1 : 0);
    expect(firstStep().pickupLocation).toEqual(before);
    expect(isLoading()).toBe(false);
  });

  test('from a link fills the first step and chooses the extra that it offers', async () => {
    const { dispatch, booking, firstStep, source, isLoading } = openWith();
    dispatch(first.setReturnDiscountLocation({ limit: 15 }));
    dispatch(first.setReturnDiscountCheck(true));
    await dispatch(
      renewBooking({
        locations: source.locations,
        time_type: 'full_day',
        pickup_time: 1_900_000_000,
        preServiceTypeId: 1103,
        vehicle_type_id: 11031,
        upgradeOption: '12',
      }),
    );
    expect(firstStep()).toMatchObject({
      pickupLocation: { address: source.locations[0]?.name },
      returnDiscountLocation: null,
      serviceSelected: { id: 1103 },
      vehicleSelected: { id: 11031 },
      timeTypeSelected: {
        type: 'full_day',
        displayType: 'schedule',
        pickupTime: '2030-03-17T17:46:40.000Z',
        isDataFromDeepLink: true,
      },
    });
    const { extra_requirements } = booking().extraServices ?? {};
    expect(extra_requirements?.data.byId[12]?.selected_amount).toBe(1);
    expect(isLoading()).toBe(false);

    await dispatch(renewBooking({ time_type: 'now', pickup_time: 1_900_000_000 }));
    expect(firstStep().timeTypeSelected).toEqual({ type: 'now', displayType: 'now' });
  });
});
