/*
 * Tests the button that leads from the first step to the second, against a sandboxed store, host
 * and server. openStep fills in a complete step, apart from what a test leaves out or changes, and
 * renders the button in a real navigator with the full-day and network popups beside it. Whatever
 * the button would shake or open is recorded as a list of reactions. The tests press it and then
 * check the reactions, the store, the requests sent and the screen reached.
 */
import { innerScreen } from '@common/navigation/navigation';
import { setUserInfo } from '@common/state/actions';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type {
  LocationCorrection,
  ServiceSetting,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { getServicesData } from '@vehicle/features/createBooking/services/loadServices';
import {
  setLocationPickerList,
  setPickupLocation,
  setServiceList,
  setServiceSelected,
  setTimeTypeSelected,
  setVehicleSelected,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import {
  aService,
  aStop,
  aVehicle,
  servicesLoaded,
} from '@vehicle/features/createBooking/state/fixtures';
import { CreationNetworkErrorModal } from '@vehicle/features/liveTracking/popups/NetworkErrorModal';
import { MapValueProvider, type MapValues, useMapValues } from '@vehicle/ui/MapValueProvider';
import { Text } from 'react-native';
import { FullDayConfirmPopup } from './FullDayConfirmPopup';
import { NextButton } from './NextButton';

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
/**
 * Worked out when the tests are loaded. Ten hours ahead leaves ample room, so the time doesn't
 * become too early while they run.
 */
const SCHEDULED: TimeTypeSelection = { type: 'schedule', pickupTime: inMinutes(600) };

/**
 * A field left out gets a complete default in openStep, whereas null stays null and stands for
 * something not chosen.
 */
type Step = {
  vehicle?: VehicleType | null;
  timeType?: TimeTypeSelection | null;
  setting?: ServiceSetting;
  answer?: LocationCorrection;
  isGuest?: boolean;
};

const Stack = createNativeStackNavigator();

/** The button, among what it can move. */
const Watched = ({ onReaction }: { onReaction: (reaction: string) => void }) => {
  const values: MapValues = useMapValues();
  // The spies replace methods on the very object that the context hands to the button, so the
  // button has to be rendered below the same provider. Their mocks record the name and run no
  // animation.
  for (const name of ['startServiceErr', 'startVehicleErr', 'startPickerErr'] as const) {
    jest.spyOn(values, name).mockImplementation(() => onReaction(name));
  }
  values.timeTypePressRef.current = () => onReaction('time types');
  // The callback is stored as it is, so the reaction recorded is the argument the button passes,
  // such as 'schedule' or 'long_haul'.
  values.chooseTimeRef.current = onReaction;
  return <NextButton />;
};

/** The button on a step that is complete, apart from what is given. */
const openStep = async (step: Step = {}) => {
  const { store, sandbox, host } = openSandbox(step.isGuest ? { customer: null } : {});
  // Defaults apply to undefined only. A test can thus pass null for the vehicle or the time type
  // and have it reach the store.
  const { vehicle = aVehicle(), timeType = SCHEDULED, answer = { is_inside: true } } = step;
  store.dispatch(setPickupLocation(aStop(0)));
  // servicesLoaded is built from the current state, so the pickup has to be in the store before
  // it. The service and vehicle are chosen after the list has arrived.
  store.dispatch(servicesLoaded(store.getState(), { data: [aService()], ...step.setting }));
  // A null vehicle makes the service null as well, which is why such a step complains of the
  // service and not of the vehicle.
  store.dispatch(setServiceSelected(vehicle && aService()));
  store.dispatch(setVehicleSelected(vehicle));
  store.dispatch(setTimeTypeSelected(timeType));
  store.dispatch(setLocationPickerList([aStop(1)]));
  // These replies are in place before the button is rendered. Tests add their own to the same
  // list, at the front where theirs has to be met first.
  sandbox.trouble.replies = [
    { path: 'bookings/calculate', body: { object: { routes: [{ distance: 5 }] } } },
    { path: 'check_locations', body: answer },
  ];

  const reactions: string[] = [];
  await renderScreen(
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="FirstStepScreen">
        {() => (
          <MapValueProvider>
            <Watched onReaction={(reaction) => reactions.push(reaction)} />
            <FullDayConfirmPopup />
            <CreationNetworkErrorModal />
          </MapValueProvider>
        )}
      </Stack.Screen>
      <Stack.Screen name="BookingStepTwoScreen">{() => <Text>Step two</Text>}</Stack.Screen>
    </Stack.Navigator>,
  );
  return {
    store,
    sandbox,
    host,
    reactions,
    app: () => store.getState().vehicle.app,
    firstStep: () => store.getState().vehicle.firstStep,
    // Splitting a text at a name gives one part more than the name occurs: two tracked presses
    // give three parts, hence the minus one.
    presses: () =>
      JSON.stringify(host.callsOf('trackEvent')).split('Booking1_NextPress').length - 1,
  };
};

const press = () => fireEvent.press(screen.getByTestId('btn_next_step_1'));
const isOnStepTwo = () => innerScreen() === 'BookingStepTwoScreen';

// In outside_list, 1 is the first stop after the pickup, which is 0. The last column is the one
// reaction expected.
test.each<[string, Step, string]>([
  ['a missing service shakes', { vehicle: null }, 'startServiceErr'],
  ['a missing time type opens the choice', { timeType: null }, 'time types'],
  ['a wrong stop shakes', { answer: { outside_list: [1] } }, 'startPickerErr'],
  [
    'a time that is too early is chosen again',
    { timeType: { type: 'schedule', pickupTime: inMinutes(5) } },
    'schedule',
  ],
  [
    'a fixed-price route needs a later time',
    { timeType: { type: 'now' }, answer: { long_haul_address_valid: true } },
    'long_haul',
  ],
])('%s, and nothing loads any more', async (_, step, expected) => {
  const { reactions, firstStep } = await openStep(step);
  await press();
  // Comparing the whole list also proves that nothing else reacted, for instance that a missing
  // service doesn't open the time types too.
  await waitFor(() => expect(reactions).toEqual([expected]));
  expect(firstStep().isShowScreenLoading).toBe(false);
  expect(isOnStepTwo()).toBe(false);
});

test('a complete step leads to the next one', async () => {
  const { firstStep } = await openStep();
  await press();
  expect(await screen.findByText('Step two')).toBeTruthy();
  // The two locations are the pickup and the single stop that openStep sets.
  expect(firstStep()).toMatchObject({ numberOfLocations: 2, isShowScreenLoading: false });
});

// Every wait counts from the press before it, ignored or not. The third press comes 1800 ms after
// the first and is still ignored, since only 900 ms have passed since the second; a full 1000 ms
// of quiet lets the fourth through. A new time type then lifts the wait at once, so the fifth
// counts after 0 ms.
test('of quick presses only the first counts, until something else is chosen', async () => {
  jest.useFakeTimers();
  const { store, presses } = await openStep({ vehicle: null });
  const pressAfter = async (wait: number) => {
    await act(() => jest.advanceTimersByTime(wait));
    await press();
    return presses();
  };
  expect(await pressAfter(0)).toBe(1);
  expect(await pressAfter(900)).toBe(1);
  expect(await pressAfter(900)).toBe(1);
  expect(await pressAfter(1000)).toBe(2);
  await act(() => store.dispatch(setTimeTypeSelected({ type: 'now' })));
  expect(await pressAfter(0)).toBe(3);
  jest.useRealTimers();
});

describe('a full day', () => {
  const items = [{ item_type: 'vt_fd_title', content: 'Yours for the day' }];
  // The popup hangs on the vehicle because that is where FirstStepEyePopup looks for a full day's
  // texts.
  const popups = [{ popup_type: 'vt_fd_s1', popup_items: items }];
  const timeType: TimeTypeSelection = { type: 'full_day', pickupTime: inMinutes(600) };

  // Runs after a failed test too, so fake timers don't leak into the next one.
  afterEach(() => jest.useRealTimers());

  test('is agreed to once; going back leaves nothing behind', async () => {
    jest.useFakeTimers();
    const { firstStep, sandbox } = await openStep({ timeType, vehicle: aVehicle({ popups }) });
    await press();
    await fireEvent.press(await screen.findByText('Back'));
    expect(firstStep()).toMatchObject({
      fullDayConfirmPopup: { visible: false },
      isShowScreenLoading: false,
    });
    expect(isOnStepTwo()).toBe(false);

    // The button ignores a press that follows another too closely, so the second attempt has to
    // wait for this second to pass.
    await settled(1000);
    await press();
    await waitFor(() => expect(firstStep().fullDayConfirmPopup.visible).toBe(true));
    // The element is kept from before the first tap. The second tap thus lands on the popup while
    // it is going away, when there should be no onNext left to run.
    const agree = screen.getByText('Continue');
    await fireEvent.press(agree);
    await fireEvent.press(agree);
    expect(await screen.findByText('Step two')).toBeTruthy();
    // Reaching step two alone wouldn't reveal a double start. A single request for the extra
    // services does.
    const loads = sandbox.requests.filter(({ path }) => path.includes('extra_services'));
    expect(loads).toHaveLength(1);
  });

  test('without an explanation goes straight on', async () => {
    await openStep({ timeType });
    await press();
    expect(await screen.findByText('Step two')).toBeTruthy();
  });
});

test('a phone in another time zone is set right first', async () => {
  // The setting is spread over the loaded services, so the check is switched on by the server's
  // answer and not by the app.
  const { app, firstStep } = await openStep({
    setting: { check_time_zone: true, time_zone: '+0700' },
  });
  await press();
  // The dialog is looked for in the store, because openStep renders nothing that would draw the
  // full-screen layer.
  await waitFor(() =>
    expect(app().layerFullScreen).toMatchObject({
      name: LAYER_NAME.CONFIRMATION_DIALOG,
      childProps: { type: 'TIME_ZONE' },
    }),
  );
  expect(firstStep().isShowScreenLoading).toBe(false);
  expect(isOnStepTwo()).toBe(false);
});

test('without a network the press is made again', async () => {
  const { sandbox, firstStep, presses } = await openStep();
  sandbox.trouble.offline = true;
  await press();
  const retry = await screen.findByText('Retry');
  // The network has to be back before Retry is pressed, as the retry goes through the whole press
  // again. That is why two presses are tracked.
  sandbox.trouble.offline = false;
  await fireEvent.press(retry);
  expect(await screen.findByText('Step two')).toBeTruthy();
  expect(presses()).toBe(2);
  expect(firstStep().isShowScreenLoading).toBe(false);
});

test('services that could not be loaded are asked for again', async () => {
  const { store, sandbox, firstStep, reactions } = await openStep({ vehicle: null });
  store.dispatch(setServiceList({ data: [] }));
  // The failure goes in front and serves once, for the load started below. The press then finds
  // the good reply at the end of the list and has a service to ask for.
  sandbox.trouble.replies.unshift({ path: 'service_types', status: 500, times: 1 });
  sandbox.trouble.replies.push({ path: 'service_types', body: { data: [aService()] } });
  await act(() => store.dispatch(getServicesData({ lat: 1, lng: 1 })));
  await press();
  await waitFor(() => expect(reactions).toEqual(['startServiceErr']));
  expect(firstStep().serviceList).toHaveLength(1);
});

test('waits for the services of a new pickup, and goes on with nothing of the one before', async () => {
  const { store, sandbox, firstStep, reactions } = await openStep();
  // The new pickup offers two vehicles, neither of them the one chosen before, so the customer has
  // to choose again.
  const offered = aService({ vehicle_types: [aVehicle({ id: 7 }), aVehicle({ id: 8 })] });
  sandbox.trouble.replies.push({ path: 'service_types', body: { data: [offered] }, delay: 300 });
  const load = () => {
    store.dispatch(setPickupLocation(aStop(5)));
    return store.dispatch(getServicesData({ lat: aStop(5).latitude, lng: aStop(5).longitude }));
  };
  // The load is deliberately not awaited yet: its reply takes 300 ms, and the press must fall
  // within that time. A single request at the end shows that the button waited for this load and
  // started none of its own.
  const loading = load();
  await press();
  await act(() => loading);
  await waitFor(() => expect(reactions).toEqual(['startVehicleErr']));
  expect(firstStep().vehicleSelected).toBeNull();
  expect(sandbox.requests.filter(({ path }) => path.includes('service_types'))).toHaveLength(1);
});

test('a pickup that is not served has no services to wait for, and is told of as such', async () => {
  // Index 0 is the pickup itself, so the location check agrees with the error that the stop
  // already carries.
  const { store, app, reactions } = await openStep({ answer: { outside_list: [0] } });
  store.dispatch(setPickupLocation(aStop(5, { isOSAError: true })));
  await press();
  await waitFor(() => expect(reactions).toEqual(['startPickerErr']));
  expect(app().osaModal).toMatchObject({ isVisible: true, isOSA: true });
});

test.each([
  ['has named as such', true],
  ['has said nothing of', false],
])('a guest whom the host %s signs in before the next step', async (_, isNamed) => {
  const { store, host, firstStep } = await openStep({ isGuest: true });
  if (!isNamed) await act(() => store.dispatch(setUserInfo({ id: '' })));
  await press();
  await waitFor(() => expect(host.state.screen).toBe('login'));
  expect(firstStep().isShowScreenLoading).toBe(false);
  // The button isn't pressed again after signing in. The step has to go on by itself once the host
  // reports the customer.
  await act(() => host.signIn());
  expect(await screen.findByText('Step two')).toBeTruthy();
});

test('an edited booking can be left', async () => {
  const { store, app } = await openStep();
  // The Back button depends on the booking mode: it is absent while creating, appears with an
  // edit, and a press on it returns the mode to CREATE.
  expect(screen.queryByText('Back')).toBeNull();
  await act(() => store.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT)));
  await fireEvent.press(screen.getByText('Back'));
  expect(app().bookingMode).toBe(BOOKING_MODE.CREATE);
});
