/*
 * Checks what AppController does to a booking in progress when the signed-in account changes. Each
 * test prepares a store, mounts the controller beside a small navigator with chosen open routes,
 * and dispatches a user. It then waits for the effects before it reads the state, the current
 * route or the recorded requests. The store is prepared before show, which takes its own from
 * getStore at the moment it renders.
 */
import { Axios } from '@common/api/httpClient';
import { navigationRef } from '@common/navigation/navigation';
import { fullViewScreenAction, setUserInfo, toggleFullScreenView } from '@common/state/actions';
import { getStore } from '@common/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { contactsOf, readyForStepThree } from '@sandbox/bookingForm';
import { openSandbox, settled } from '@sandbox/testing';
import { act, render, waitFor } from '@testing-library/react-native';
import { setBookingMode } from '@vehicle/core/appSlice';
import { onConfirmBookingThunk } from '@vehicle/features/createBooking/confirm/confirmBooking';
import { updateLocationStepThreeThunk } from '@vehicle/features/createBooking/confirm/contactsForm';
import {
  initValues,
  setAsisgnDriver,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import { Provider } from 'react-redux';
import { AppController } from './AppController';
import { setServerConfig } from './state/settingSlice';

const Root = createNativeStackNavigator();
const Inner = createNativeStackNavigator();
const Nothing = () => null;

/**
 * Mounts the controller with the routes of open already on the stack, the last one on top. Only
 * route gets an inner navigator, which starts on screen; the rest draw nothing. With
 * ['creation_stack', 'general_module'] the creation stack lies under general_module.
 */
const show = (route: string, screen: string, open: string[] = [route]) => {
  // These need a screen as well: the stack router drops routes of an initial state whose names the
  // navigator does not declare.
  const others = open.filter((name) => name !== route);
  return render(
    <Provider store={getStore()}>
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: open.map((name) => ({ name })) }}
      >
        <Root.Navigator>
          <Root.Screen name={route}>
            {() => (
              <Inner.Navigator>
                <Inner.Screen name={screen} component={Nothing} />
              </Inner.Navigator>
            )}
          </Root.Screen>
          {others.map((name) => (
            <Root.Screen key={name} name={name} component={Nothing} />
          ))}
        </Root.Navigator>
        <AppController />
      </NavigationContainer>
    </Provider>,
  );
};

// The price is announced, as layer 47, only where a screen with a price was open and the new id is
// truthy. An empty id still marks the user as changed but opens no layer, and so does the first
// step, which shows no price. In the last row no creation stack is open, so the booking stays as
// it was.
test.each([
  ['creation_stack', 'BookingStepTwoScreen', 8, { isUserChanged: true, layer: 47 }],
  ['creation_stack', 'FavoriteOrAssignedDriverScreen', 8, { isUserChanged: true, layer: 47 }],
  ['creation_stack', 'BookingStepTwoScreen', '', { isUserChanged: true, layer: '' }],
  ['creation_stack', 'FirstStepScreen', 8, { isUserChanged: true, layer: '' }],
  ['general_module', 'BookingStepTwoScreen', 8, { isUserChanged: false, layer: '' }],
])('%s on %s, new customer %j: %j', async (route, screen, id, expected) => {
  const { store, sandbox } = openSandbox();
  await show(route, screen);
  store.dispatch(setAsisgnDriver({ id: 7001 }));
  // Gives the wait below something to see end, since applyNewAccount dispatches endLoading.
  // Without it the name could be empty from the beginning, and the checks would run before the
  // settings are answered.
  store.dispatch(fullViewScreenAction.showAppLoading());
  await act(async () => store.dispatch(setUserInfo({ id })));
  await waitFor(() => expect(store.getState().setting.fullScreenLayout.viewModalName).toBe(''));

  const { app, firstStep, createBooking } = store.getState().vehicle;
  const { isUserChanged } = firstStep;
  // resetAssignDriver and changeUserAtStepOne are dispatched together, so the flag tells whether
  // driver 7001 must be gone or still there.
  expect(createBooking.assignDriver?.id).toBe(isUserChanged ? undefined : 7001);
  expect({ isUserChanged, layer: app.layerFullScreen.name }).toEqual(expected);
  // These users have no company, so no request may name one.
  expect(sandbox.requests.some(({ path }) => path.includes('company_id'))).toBe(false);
});

// The creation stack lies under another route here. Under general_module the booking is carried
// over and its price announced. With whole_vehicle_module on top applyNewAccount returns early, so
// the flag stays false and no layer opens.
test.each([
  ['general_module', [true, 47]],
  ['whole_vehicle_module', [false, '']],
])('whoever signs in on %s changes the booking under it: %j', async (over, expected) => {
  const { store } = openSandbox();
  await show('creation_stack', 'BookingStepThreeScreen', ['creation_stack', over]);
  store.dispatch(fullViewScreenAction.showAppLoading());
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await waitFor(() => expect(store.getState().setting.fullScreenLayout.viewModalName).toBe(''));
  const { app, firstStep } = store.getState().vehicle;
  expect([firstStep.isUserChanged, app.layerFullScreen.name]).toEqual(expected);
});

test('without its settings a new account still takes the booking over, and finds nothing of the former', async () => {
  const { store, sandbox } = openSandbox();
  await show('creation_stack', 'BookingStepThreeScreen');
  const { user, setting } = store.getState();
  // Marked with one word, in a plain field and in a nested one, so that the last check can search
  // for it.
  const former = { default_note: 'Former', document_return_address: { recipient_name: 'Former' } };
  store.dispatch(setServerConfig({ ...setting.serverConfig, ...former }));
  store.dispatch(setAsisgnDriver({ id: 7001 }));
  // The settings request fails, yet the takeover must still happen: its callback may not depend on
  // a good answer.
  sandbox.trouble.replies = [{ path: 'customers/settings', status: 500, body: { error: 'No' } }];
  // The user stays the same and only the company changes, which is enough to make another account.
  await act(async () => store.dispatch(setUserInfo({ ...user, company: { id: 7 } })));
  await waitFor(() => expect(store.getState().setting.fullScreenLayout.errorMsg).toBe('No'));
  const { app, firstStep, createBooking } = store.getState().vehicle;
  expect([firstStep.isUserChanged, app.layerFullScreen.name]).toEqual([true, 47]);
  expect(createBooking.assignDriver?.id).toBeUndefined();
  // Searching the whole record as JSON finds the word at any depth, the nested address included.
  expect(JSON.stringify(store.getState().setting.serverConfig)).not.toContain('Former');
});

test('Confirm books nothing for a new account at the price of the former one', async () => {
  const form = await readyForStepThree({ company: 1 });
  await show('creation_stack', 'BookingStepThreeScreen');
  // The settings are held back, so that Confirm is pressed while those of the new account are
  // still on their way.
  form.sandbox.trouble.replies = [{ path: 'customers/settings', delay: 2000 }];
  // Without a company the same customer acts as a private person, which is another account than
  // the one with company 1.
  await act(async () => form.dispatch(setUserInfo({ ...form.getState().user, company: null })));
  form.dispatch(updateLocationStepThreeThunk(contactsOf(form)));
  await act(async () => form.dispatch(onConfirmBookingThunk(() => {})));
  // Waiting for the second calculation lets Confirm get as far as the price. Read sooner, the
  // empty list below would prove little.
  await waitFor(() => expect(form.sent('POST', 'pricing/calculate')).toHaveLength(2));
  expect(form.sent('POST', 'booking-entry/bookings')).toEqual([]);
});

test('a new account in the middle of an edit leads back to its booking', async () => {
  const { store } = openSandbox();
  // The creation stack has to be on top. In the reverse order applyNewAccount would return before
  // it asks whether a booking is being edited.
  await show('creation_stack', 'BookingStepThreeScreen', [
    'whole_vehicle_module',
    'creation_stack',
  ]);
  // Booking 5 in this mode takes the leaveEdit branch, which returns before the driver is reset
  // and the price announced.
  store.dispatch(initValues({ bookingId: 5 }));
  store.dispatch(setBookingMode('normal_edit'));
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'whole_vehicle_module',
      params: { booking: { bookingId: 5 } },
    }),
  );
  // Leaving the edit also puts the mode back to create. No price layer opens, although step three
  // was showing and the new id is truthy.
  expect(store.getState().vehicle.app).toMatchObject({
    bookingMode: 'create',
    layerFullScreen: { name: '' },
  });
});

test('the settings’ answer leaves a sheet open', async () => {
  const { store, sandbox } = openSandbox();
  await show('portal_module', 'HomeScreen');
  // Both dispatches share one act, so the sheet is already open when the account effect runs.
  await act(async () => {
    store.dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));
    store.dispatch(setUserInfo({ id: 8 }));
  });
  await waitFor(() =>
    expect(sandbox.requests.some(({ path }) => path.includes('customers/settings'))).toBe(true),
  );
  // The request having been sent is not enough: its answer has to be handled too, as that is when
  // endLoading is dispatched. It must not close a sheet with a name of its own.
  await settled();
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('SUPPORT_CONTACT');
});

test('an id that only changes its form is the same customer', async () => {
  const { store } = openSandbox();
  const request = jest.spyOn(Axios, 'request').mockResolvedValue([]);
  // Set before the mount, so lastAccount starts with this account and the first effect asks for no
  // settings.
  store.dispatch(setUserInfo({ id: 8 }));
  await show('portal_module', 'HomeScreen');
  // The string and the number must give one and the same account. Otherwise the list below would
  // hold a settings request beside map_style, which is asked for on mount.
  await act(async () => store.dispatch(setUserInfo({ id: '8' })));
  expect(request.mock.calls.map(([{ url }]) => url?.split('/').pop())).toEqual(['map_style']);
  expect(store.getState().setting.mapStyles).toBeNull();
});
