/*
 * Mounts real nested navigators with bare screens, starts them from a chosen set of routes and
 * checks where the back and payment hooks lead. The screens draw nothing; while rendering they put
 * their hook's callback into a variable of this module, which the tests then call. Results are
 * read through the same `navigationRef` that is given to the container. The first part uses the
 * sandbox's store, the payment part a small one of its own.
 */
import { navigationRef, openRoutes } from '@common/navigation/navigation';
import { globalVariableService } from '@common/state/globalVariables';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore, type Store } from '@reduxjs/toolkit';
import { openSandbox } from '@sandbox/testing';
import { act, render } from '@testing-library/react-native';
import { setNotificationEvent } from '@vehicle/core/appSlice';
import { Provider } from 'react-redux';
import type { PaymentPurpose } from '../payments';
import { useBackDetail } from './useBackDetail';
import { useGoToBookingDetail } from './useGoToBookingDetail';

const Root = createNativeStackNavigator();
const Inner = createNativeStackNavigator();
const Nothing = () => null;

/**
 * Does nothing until a screen has rendered and replaced it, so a test must call `open` first.
 */
let back = () => {};
let goToBookingDetail = () => {};
/**
 * `Payment` reads this while rendering, so a test must set it before the screen opens. It goes
 * back to "booking" after each test.
 */
let purpose: PaymentPurpose = 'booking';
afterEach(() => (purpose = 'booking'));
/**
 * Used for both the map and the detail screen, so `back` belongs to whichever rendered last.
 */
const Detail = () => {
  back = useBackDetail().onBack;
  return null;
};
const Payment = () => {
  goToBookingDetail = useGoToBookingDetail(purpose).goToBookingDetail;
  return null;
};

const Creation = () => (
  <Inner.Navigator>
    <Inner.Screen name="FirstStepScreen" component={Nothing} />
    <Inner.Screen name="BookingStepThreeScreen" component={Nothing} />
  </Inner.Navigator>
);
const Tracking = () => (
  <Inner.Navigator>
    <Inner.Screen name="LiveMapScreen" component={Detail} />
    <Inner.Screen name="BookingDetailScreen" component={Detail} />
    <Inner.Screen name="PaymentDetailScreen" component={Payment} />
  </Inner.Navigator>
);

type Route = { name: string; params?: object; state?: { routes: Route[] } };
/**
 * The last screen named lies on top: `at(name, 'A', 'B')` opens on B with A below it.
 */
const at = (name: string, ...screens: string[]): Route => ({
  name,
  state: { routes: screens.map((screen) => ({ name: screen })) },
});

const open = (routes: Route[], store: Store) =>
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} initialState={{ routes }}>
        <Root.Navigator>
          <Root.Screen name="portal_module" component={Nothing} />
          <Root.Screen name="creation_stack" component={Creation} />
          <Root.Screen name="whole_vehicle_module" component={Tracking} />
          <Root.Screen name="general_module" component={Nothing} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );
/**
 * Lists the open root routes, then the focused screen. A root without screens of its own is
 * therefore named twice when it is on top: "portal_module portal_module" is a single route.
 */
const where = () => {
  return [...openRoutes(), navigationRef.getCurrentRoute()?.name].join(' ');
};

const MAP = at('whole_vehicle_module', 'LiveMapScreen');
const MAP_AND_DETAIL = at('whole_vehicle_module', 'LiveMapScreen', 'BookingDetailScreen');
const FIRST_STEP = at('creation_stack', 'FirstStepScreen');
/**
 * Differs from `FIRST_STEP` by the step on top, and that decides the way back: from here to my
 * bookings, from the other to the first step.
 */
const THIRD_STEP = at('creation_stack', 'FirstStepScreen', 'BookingStepThreeScreen');
const PORTAL = { name: 'portal_module' };
// This flag lives outside the store, so a new store would not clear it for the next test.
afterEach(() => globalVariableService.setIsTurnOnFP(false));

type Way = { from: Route[]; to: string; notified?: true; frontPage?: true };
const notified = true;
// Each row gives the routes at the start, bottom first, and the text expected from `where`. The
// same map over the portal leads to the portal, but with a notification to the first step, or to
// the front page if that is turned on.
test.each<[string, Way]>([
  ['to the screen before', { from: [PORTAL, MAP], to: 'portal_module portal_module' }],
  [
    'within the booking',
    { from: [PORTAL, MAP_AND_DETAIL], to: 'portal_module whole_vehicle_module LiveMapScreen' },
  ],
  [
    'to my bookings from one that was just made',
    { from: [THIRD_STEP, MAP], to: 'creation_stack general_module general_module' },
  ],
  ['to the first step', { from: [FIRST_STEP, MAP], to: 'creation_stack FirstStepScreen' }],
  [
    'to my bookings when nothing lies below',
    { from: [MAP], to: 'creation_stack general_module general_module' },
  ],
  [
    'within the booking of a notification',
    { from: [MAP_AND_DETAIL], notified, to: 'whole_vehicle_module LiveMapScreen' },
  ],
  [
    'to the first step from a notification',
    { from: [PORTAL, MAP], notified, to: 'creation_stack FirstStepScreen' },
  ],
  [
    'to the front page from a notification',
    {
      from: [PORTAL, THIRD_STEP, MAP],
      notified,
      frontPage: true,
      to: 'portal_module portal_module',
    },
  ],
])('back leads %s', async (_, { from, to, notified, frontPage = false }) => {
  globalVariableService.setIsTurnOnFP(frontPage);
  const { store } = openSandbox();
  // Dispatched before rendering, so the hook finds the notification from its first render on.
  if (notified) store.dispatch(setNotificationEvent({ event: 'accepted' }));
  await open(from, store);
  // The async `act` lets the navigation settle before the routes are read.
  await act(async () => back());
  expect(where()).toBe(to);
});

describe('a payment screen', () => {
  type Payments = { booking: object; vendorTipping?: object };
  const pay = async (vehicle: Payments, ...screens: string[]) => {
    // Empty `app` and `vendorTipping` slices are filled in, so a test names only what matters to
    // it.
    const stateOf = (wanted: Payments) => ({ vehicle: { app: {}, vendorTipping: {}, ...wanted } });
    const store = configureStore({
      // An action with a payload replaces the whole vehicle state, whatever its type. The store's
      // own first action has none and keeps the starting state.
      reducer: (state = stateOf(vehicle), action: { type: string; payload?: Payments }) =>
        action.payload ? stateOf(action.payload) : state,
    });
    // The payment screen goes on top of the screens named; with none, it is the only one in its
    // stack.
    await open([at('whole_vehicle_module', ...screens, 'PaymentDetailScreen')], store);
    return store;
  };
  const card = { detail: { payment_method_for_non_bp: 'payment_2c2p' } };
  const PAYMENT = 'whole_vehicle_module PaymentDetailScreen';
  const DETAIL = 'whole_vehicle_module BookingDetailScreen';

  test('closes when a card payment has ended', async () => {
    const store = await pay({ booking: { ...card, payment: { status: 'initiated' } } });
    // A payment that has merely begun must not close the screen; only the change below does.
    expect(where()).toBe(PAYMENT);
    const payload = { booking: { ...card, payment: { status: 'paid' } } };
    await act(async () => store.dispatch({ type: 'paid', payload }));
    expect(where()).toBe(DETAIL);
  });

  test('closes at once when the payment of an edit had ended before', async () => {
    // For an edit the status comes from `quotePayment`, and a failed payment counts as ended just
    // like a paid one. No dispatch follows: the state at opening is enough.
    purpose = 'edit';
    await pay({ booking: { ...card, quotePayment: { status: 'failed' } } });
    expect(where()).toBe(DETAIL);
  });

  test('stays for any other method, until it is left', async () => {
    const detail = { payment_method_for_non_bp: 'virtual_account' };
    // The status is already "paid", so only the payment method keeps the screen open here.
    await pay({ booking: { detail, payment: { status: 'paid' } } }, 'LiveMapScreen');
    expect(where()).toBe(PAYMENT);
    await act(async () => goToBookingDetail());
    expect(where()).toBe(DETAIL);
    // The detail has replaced the whole stack, the map included, so going back cannot reach the
    // payment again.
    expect(navigationRef.canGoBack()).toBe(false);
  });
});
