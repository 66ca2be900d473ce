/*
 * Exercises the first step's logic against a sandboxed store and backend, mostly without drawing
 * the real screen. The prefill thunk is dispatched directly, while the controller and the
 * preparation hook are mounted in components that show nothing, so that their effects run. Results
 * are read from the store or from the sandbox's list of requests. Cases that depend on the
 * prefill's pause use fake timers, which are put back after each test.
 */
import { Axios } from '@common/api/httpClient';
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import {
  changeUserAtStepOne,
  updateAppCountryCode,
  updateFirstStepLocation,
} from '@common/state/actions';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { employeeOf, personOf, userRecord } from '@sandbox/world/people';
import { act, screen, waitFor } from '@testing-library/react-native';
import { openLayer, setBookingMode, setIsCreateFTLDeepLinkFlow } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { OpenLayerRequest } from '@vehicle/core/layers';
import { renewBooking } from '@vehicle/features/createBooking/again/renewBooking';
import {
  resetBookingCreationData,
  setPickupLocation,
  setReturnDiscountCheck,
  setTimeTypeSelected,
  setVehicleSelected,
  updateDropOffs,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { aStop, aVehicle } from '@vehicle/features/createBooking/state/fixtures';
import { getMapLinkUrl } from '@vehicle/features/createBooking/stops/mapLink';
import { FirstStepController } from './FirstStepController';
import { cancelPrefill, fetchLastCompletedBooking } from './prefill';
import { useFirstStepPreparationHooks } from './useFirstStepPreparationHooks';

type Opened = ReturnType<typeof openSandbox>;
const firstStep = ({ store }: Opened) => store.getState().vehicle.firstStep;
/**
 * Counts the requests whose path contains the given part, so a test can prove that a call was not
 * made at all.
 */
const asked = ({ sandbox }: Opened, part: string) =>
  sandbox.requests.filter(({ path }) => path.includes(part)).length;

afterEach(() => jest.useRealTimers());

describe('the pickup of a new booking', () => {
  it('is the last one', async () => {
    const opened = openSandbox();
    await opened.store.dispatch(fetchLastCompletedBooking);
    expect(firstStep(opened).pickupLocation.address).toContain('Jakarta');
  });

  it('is the last one again once a link has been applied', async () => {
    const opened = openSandbox();
    const { dispatch } = opened.store;
    dispatch(setIsCreateFTLDeepLinkFlow(true));
    await dispatch(renewBooking({ locations: [{ name: 'Depot' }, { name: 'Shop' }] }));
    // The reset removes the stops the link brought, so the address found afterwards can only come
    // from the new lookup.
    dispatch(resetBookingCreationData());
    await dispatch(fetchLastCompletedBooking);
    expect(firstStep(opened).pickupLocation.address).toContain('Jakarta');
  });

  const choose = ({ store }: Opened) =>
    store.dispatch(updateFirstStepLocation({ key: 'location-picker-pickup', data: aStop(0) }));

  it.each<[string, (opened: Opened) => void]>([
    ['a pickup has been chosen', choose],
    ['another booking is copied', ({ store }) => store.dispatch(setBookingMode('duplicate'))],
    ['the step has closed', cancelPrefill],
  ])('is not looked for once %s', async (_, change) => {
    jest.useFakeTimers();
    const opened = openSandbox();
    const filling = opened.store.dispatch(fetchLastCompletedBooking);
    // At 50 ms the prefill is still within its 500 ms pause. Its check of the booking mode uses
    // the state from the start, so a change made now has to be caught by the loop's condition,
    // before any request goes out.
    await settled(50);
    change(opened);
    const before = firstStep(opened).pickupLocation;
    await settled(1000);
    await filling;
    expect(firstStep(opened).pickupLocation).toEqual(before);
    expect(asked(opened, 'last_completed')).toBe(0);
  });

  it('is that of the customer whom the host names late', async () => {
    jest.useFakeTimers();
    const opened = openSandbox({ customer: null });
    opened.sandbox.trouble.delay = 30;
    const filling = opened.store.dispatch(fetchLastCompletedBooking);
    // 510 ms is just past the 500 ms pause, so the first round is under way with nobody signed in.
    // The customer set next makes the account differ when that round ends, and the loop goes round
    // once more.
    await settled(510);
    const payload = userRecord(personOf('ID'));
    Axios.setAuthorizationHeader(`Bearer ${payload.access_token}`);
    opened.store.dispatch({ type: 'COMMON/SET_USER_INFO', payload });
    await settled(2000);
    await filling;
    expect(asked(opened, 'last_completed')).toBe(1);
  });

  it('waits for the network', async () => {
    const opened = openSandbox();
    opened.sandbox.trouble.offline = true;
    await opened.store.dispatch(fetchLastCompletedBooking);
    const { isVisible, fn } = opened.store.getState().vehicle.app.networkErrorModalProps;
    expect(isVisible).toBe(true);
    opened.sandbox.trouble.offline = false;
    // Calls the retry that the prefill handed to the network popup. It returns no promise to
    // await, hence the waitFor below.
    fn();
    await waitFor(() => expect(firstStep(opened).pickupLocation.address).toBeTruthy());
  });
});

const openController = async (customer?: ReturnType<typeof employeeOf>) => {
  const opened = openSandbox(customer && { customer, companyId: customer.companies[0]?.id });
  // The pickup is set before the controller mounts, so it counts as the starting position and not
  // as a move that would load services.
  opened.store.dispatch(setPickupLocation(aStop(0)));
  await renderScreen(<FirstStepController />);
  // Dispatches all the actions within one act, which lets the controller's effects settle before
  // the test looks at the store.
  const dispatch = (...actions: Parameters<Opened['store']['dispatch']>[0][]) =>
    act(async () => actions.forEach((action) => void opened.store.dispatch(action)));
  return { ...opened, dispatch };
};

describe('the way back is offered', () => {
  const roundTrip = (...accounts: string[]) =>
    aVehicle({ settings: { enable_round_trip: accounts } });
  const stops = (count: number) => Array.from({ length: count }, (_, index) => aStop(index + 1));
  // Has the pickup's coordinates under a key of its own, as a drop-off that leads back to the
  // start.
  const back = { ...aStop(0), key: 'location-picker-back' };

  type Case = {
    accounts?: string[];
    type?: FtlTimeType;
    dropOffs?: ReturnType<typeof stops>;
    isBusiness?: boolean;
  };
  // The last two rows mark the limit: 15 drop-offs leave no room for a way back, but 14 plus a
  // return to the pickup already contain one, so the offer stands although the list is just as
  // long.
  it.each<[string, boolean, Case]>([
    ['to private customers', true, {}],
    ['not where only companies have it', false, { accounts: ['bp'] }],
    ['to companies', true, { accounts: ['bp'], isBusiness: true }],
    ['not to companies where only others have it', false, { isBusiness: true }],
    ['not for a full day', false, { type: FTL_TIME_TYPE.FULL_DAY }],
    ['not at a fixed price', false, { type: FTL_TIME_TYPE.LONG_HAUL }],
    [
      'not before there is a destination',
      false,
      { dropOffs: [aStop(1, { latitude: 0, longitude: 0 })] },
    ],
    ['not when no stop can be added', false, { dropOffs: stops(15) }],
    ['when the last of all stops is the pickup', true, { dropOffs: [...stops(14), back] }],
  ])('%s', async (_, isOffered, given) => {
    const { accounts = ['nonbp'], type = FTL_TIME_TYPE.SCHEDULE, dropOffs = stops(1) } = given;
    const opened = await openController(given.isBusiness ? employeeOf('ID') : undefined);
    // Begins with a vehicle open to both kinds of account and a scheduled time. The second batch
    // then narrows the accounts or changes the type, so those refusals show an offer being
    // withdrawn, not merely one that never came.
    await opened.dispatch(
      setReturnDiscountCheck(true),
      updateDropOffs(dropOffs),
      setVehicleSelected(roundTrip('bp', 'nonbp')),
      setTimeTypeSelected({ type: FTL_TIME_TYPE.SCHEDULE }),
    );
    await opened.dispatch(
      setVehicleSelected(roundTrip(...accounts)),
      setTimeTypeSelected({ type }),
    );
    expect(firstStep(opened).isReturnDiscountVisible).toBe(isOffered);
  });

  it('and ends with the offer', async () => {
    const opened = await openController();
    const [vehicle, type] = [roundTrip('nonbp'), FTL_TIME_TYPE.SCHEDULE];
    await opened.dispatch(
      updateDropOffs(stops(1)),
      setVehicleSelected(vehicle),
      setTimeTypeSelected({ type }),
    );
    await opened.dispatch(setReturnDiscountCheck(true));
    // As a link names it, until its services come.
    await opened.dispatch(setVehicleSelected({ id: vehicle.id }));
    // A vehicle known only by its id has no settings to judge by, and the customer's choice must
    // survive that gap. It ends only once the full vehicle is back with a full day, which rules
    // the way back out.
    expect(firstStep(opened).isReturnDiscount).toBe(true);
    await opened.dispatch(
      setVehicleSelected(vehicle),
      setTimeTypeSelected({ type: FTL_TIME_TYPE.FULL_DAY }),
    );
    expect(firstStep(opened).isReturnDiscount).toBe(false);
  });
});

// Follows the list through 1, 0, 1 and 2 entries. In the last step the second stop has latitude 0
// and doesn't count as located, yet the first one does, so both are kept.
it('needs no destination for a full day, and one for anything else', async () => {
  const opened = await openController();
  const count = () => firstStep(opened).locationPickerList.length;
  await opened.dispatch(setTimeTypeSelected({ type: FTL_TIME_TYPE.FULL_DAY }));
  expect(count()).toBe(0);
  await opened.dispatch(setTimeTypeSelected({ type: FTL_TIME_TYPE.SCHEDULE }));
  expect(count()).toBe(1);
  await opened.dispatch(
    updateDropOffs([aStop(1), aStop(2, { latitude: 0 })]),
    setTimeTypeSelected({ type: FTL_TIME_TYPE.FULL_DAY }),
  );
  expect(count()).toBe(2);
});

it('loads the services of a pickup that has moved', async () => {
  const opened = await openController();
  expect(asked(opened, 'service_types')).toBe(0);
  // Moving to 0, 0 is a change of position but not a located place, so the count stays at 0; only
  // the next move asks for services, once.
  await opened.dispatch(setPickupLocation({ latitude: 0, longitude: 0 }));
  expect(asked(opened, 'service_types')).toBe(0);
  await opened.dispatch(setPickupLocation(aStop(3)));
  await waitFor(() => expect(asked(opened, 'service_types')).toBe(1));
});

it('goes on as a new booking after a change of account', async () => {
  const opened = await openController();
  // Starts from DUPLICATE so that the return to CREATE is visible, and checks that the flag is
  // lowered again, ready for another change.
  await opened.dispatch(setBookingMode(BOOKING_MODE.DUPLICATE), changeUserAtStepOne(true));
  expect(opened.store.getState().vehicle.app.bookingMode).toBe(BOOKING_MODE.CREATE);
  expect(firstStep(opened).isUserChanged).toBe(false);
});

/**
 * Mounts the preparation hook alone with a prefill that does nothing, leaving only its own setup
 * and cleanup to observe.
 */
const Step = () => {
  useFirstStepPreparationHooks(() => {});
  return null;
};

it.each<OpenLayerRequest>([
  { name: LAYER_NAME.LOCATION_NOTE, childProps: { note: '', onSave: () => {} } },
  { name: LAYER_NAME.FORCE_REFRESH_DIALOG, childProps: { message: 'The price has changed' } },
])(
  'takes popup $name of a later step along, which would stand over another booking',
  async (popup) => {
    const { store } = openSandbox();
    await renderScreen(<Step />);
    await act(async () => void store.dispatch(openLayer(popup)));
    await screen.unmount();
    // An empty name means that no layer is open: unmounting the step has closed the popup.
    expect(store.getState().vehicle.app.layerFullScreen.name).toBe('');
  },
);

// The store's country is TH, which the row with an empty code falls back to. The ID rows show that
// the code's case makes no difference, and that a language foreign to the country, such as th
// there, gives the English page. The pattern is anchored at its end, so is_destination must be
// present for a drop-off and absent for a pickup.
it.each([
  ['th', 'th', 'karvellon/th/delivery/service-area/'],
  ['', 'en', 'karvellon/th/en/delivery/service-area/'],
  ['ID', 'id', 'karvellon/id/satu-kendaraan-area-layanan/'],
  ['id', 'th', 'karvellon/id/en/smart-trucking/service-area/'],
  ['PH', 'en', 'quelvantrope/blog/quelvantrope-service-areas/'],
])('the service areas of %j in %s', (countryCode, language, expected) => {
  const { store } = openSandbox();
  store.dispatch(updateAppCountryCode('TH'));
  store.dispatch({ type: 'app/setAppHeader', payload: { 'Accept-Language': language } });
  expect(getMapLinkUrl({ countryCode })).toMatch(
    new RegExp(`${expected}\\?hide_address_checker=true&is_destination=true$`),
  );
  expect(getMapLinkUrl({ countryCode, isPickup: true })).toMatch(
    new RegExp(`${expected}\\?hide_address_checker=true$`),
  );
});
