import { Axios } from '@common/api/httpClient';
import { navigationRef, openInnerScreen } from '@common/navigation/navigation';
import { IsRootCovered } from '@common/navigation/rootViews';
import { fullViewScreenAction, setUserInfo, toggleFullScreenView } from '@common/state/actions';
import { getStore } from '@common/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openSandbox, settled } from '@sandbox/testing';
import { act, render, waitFor } from '@testing-library/react-native';
import { resetLayer, setBookingMode } from '@vehicle/core/appSlice';
import { latestFilling } from '@vehicle/features/createBooking/again/fillFirstStep';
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

const tree = (route: string, screen: string, open: string[] = [route], isCovered = false) => {
  const others = open.filter((name) => name !== route);
  return (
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
                {screen === 'FirstStepScreen' && (
                  <Inner.Screen name="BookingStepThreeScreen" component={Nothing} />
                )}
              </Inner.Navigator>
            )}
          </Root.Screen>
          {others.map((name) => (
            <Root.Screen key={name} name={name} component={Nothing} />
          ))}
        </Root.Navigator>
        <IsRootCovered value={isCovered}>
          <AppController />
        </IsRootCovered>
      </NavigationContainer>
    </Provider>
  );
};
const show = (...shown: Parameters<typeof tree>) => render(tree(...shown));

test.each([
  ['creation_stack', 'BookingStepTwoScreen', 8, { isUserChanged: true, layer: 47 }],
  ['creation_stack', 'FavoriteOrAssignedDriverScreen', 8, { isUserChanged: true, layer: 47 }],
  ['creation_stack', 'BookingStepTwoScreen', '', { isUserChanged: true, layer: '' }],
  ['creation_stack', 'FirstStepScreen', 8, { isUserChanged: true, layer: '' }],
  ['general_module', 'BookingStepTwoScreen', 8, { isUserChanged: false, layer: '' }],
])('%s on %s, new customer %j: %j', async (route, screen, id, expected) => {
  const { store, sandbox } = openSandbox();
  await show(route, screen);
  store.dispatch(fullViewScreenAction.showAppLoading());
  await act(async () => store.dispatch(setUserInfo({ id })));
  await waitFor(() => expect(store.getState().setting.fullScreenLayout.viewModalName).toBe(''));

  const { app, firstStep } = store.getState().vehicle;
  const { isUserChanged } = firstStep;
  expect({ isUserChanged, layer: app.layerFullScreen.name }).toEqual(expected);
  expect(sandbox.requests.some(({ path }) => path.includes('company_id'))).toBe(false);
});

test('a guest who signs in from another screen changes the booking under it', async () => {
  const { store } = openSandbox();
  await show('creation_stack', 'FirstStepScreen', ['creation_stack', 'location_provider']);
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await waitFor(() => expect(store.getState().vehicle.firstStep.isUserChanged).toBe(true));
});

test.each([
  [['creation_stack', 'document_return'], 'creation_stack', 47],
  [['creation_stack', 'customer_service'], 'customer_service', 47],
  [['creation_stack', 'whole_vehicle_module'], 'whole_vehicle_module', ''],
  [['whole_vehicle_module', 'creation_stack'], 'creation_stack', 47],
])('a new account under %j leads to %s', async (open, expected, layer) => {
  const { store } = openSandbox();
  await show('creation_stack', 'BookingStepThreeScreen', open);
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await waitFor(() => expect(store.getState().vehicle.firstStep.isUserChanged).toBe(true));
  expect(store.getState().vehicle.app.layerFullScreen.name).toBe(layer);
  expect(navigationRef.getCurrentRoute()?.name).toBe(
    expected === 'creation_stack' ? 'BookingStepThreeScreen' : expected,
  );
});

test('a new account holds without its settings, and only once', async () => {
  const { store, sandbox } = openSandbox();
  const settings = { path: 'customers/settings', status: 500, body: { error: 'No' } };
  sandbox.trouble.replies = [settings];
  await show('creation_stack', 'BookingStepThreeScreen');
  const getLayer = () => store.getState().vehicle.app.layerFullScreen.name;
  await act(async () => store.dispatch(setUserInfo({ id: 8, access_token: 'first' })));
  await waitFor(() => expect(getLayer()).toBe(47));
  expect(store.getState().setting.fullScreenLayout.errorMsg).toBe('No');

  store.dispatch(resetLayer());
  sandbox.trouble.replies = [];
  sandbox.requests.length = 0;
  await act(async () => store.dispatch(setUserInfo({ id: 8, access_token: 'second' })));
  await settled();
  expect(sandbox.requests.some(({ path }) => path.includes('customers/settings'))).toBe(true);
  expect(getLayer()).toBe('');
});

test('the former account’s driver and defaults go; the new one’s settings come in the end', async () => {
  const { store, sandbox } = openSandbox();
  const { user, setting } = store.getState();
  const driver = () => store.getState().vehicle.createBooking.assignDriver?.id;
  const note = () => store.getState().setting.serverConfig.default_note;
  await show('creation_stack', 'FirstStepScreen');
  store.dispatch(setAsisgnDriver({ id: 7001 }));
  store.dispatch(setServerConfig({ ...setting.serverConfig, default_note: 'Former' }));
  jest.useFakeTimers();
  const reply = { path: 'customers/settings', times: 1 };
  sandbox.trouble.replies = [
    { ...reply, status: 503 },
    { ...reply, status: 200, body: { default_note: 'New' } },
  ];
  await act(async () => store.dispatch(setUserInfo({ ...user, company: { id: 7 } })));
  await settled();
  expect([driver(), note()]).toEqual([undefined, undefined]);
  await settled(4000);
  jest.useRealTimers();
  expect(note()).toBe('New');
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('');

  await act(async () => store.dispatch(setUserInfo(user)));
  store.dispatch(setAsisgnDriver({ id: 7002 }));
  await settled();
  expect(driver()).toBe(7002);
});

test('a switch there and back ends as soon as the settings have come', async () => {
  const { store, sandbox } = openSandbox();
  await show('creation_stack', 'FirstStepScreen');
  const { user } = store.getState();
  store.dispatch(setAsisgnDriver({ id: 7001 }));
  store.dispatch(fullViewScreenAction.showAppLoading());
  sandbox.trouble.replies = [{ path: 'customers/settings', delay: 100 }];
  await act(async () => store.dispatch(setUserInfo({ ...user, company: { id: 7 } })));
  await act(async () => store.dispatch(setUserInfo(user)));
  await settled();
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('');
  expect(store.getState().vehicle.firstStep.isUserChanged).toBe(false);
  expect(store.getState().vehicle.createBooking.assignDriver?.id).toBe(7001);
});

test('who signs in and is at step three before the settings have come hears of it', async () => {
  const { store, sandbox } = openSandbox();
  sandbox.trouble.replies = [{ path: 'customers/settings', delay: 100, times: 1 }];
  await show('creation_stack', 'FirstStepScreen');
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await act(async () => openInnerScreen('BookingStepThreeScreen'));
  await waitFor(() => expect(store.getState().vehicle.app.layerFullScreen.name).toBe(47));
});

test('an edit that is opened before the settings have come stays one', async () => {
  const { store, sandbox } = openSandbox();
  sandbox.trouble.replies = [{ path: 'customers/settings', delay: 100, times: 1 }];
  await show('creation_stack', 'BookingStepThreeScreen');
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  latestFilling.begin();
  store.dispatch(setBookingMode('normal_edit'));
  await settled();
  expect(store.getState().vehicle.firstStep.isUserChanged).toBe(false);
});

test('a new account in the middle of an edit leads back to its booking', async () => {
  const { store } = openSandbox();
  await show('creation_stack', 'BookingStepThreeScreen', [
    'whole_vehicle_module',
    'creation_stack',
  ]);
  store.dispatch(initValues({ bookingId: 5 }));
  store.dispatch(setBookingMode('normal_edit'));
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'whole_vehicle_module',
      params: { booking: { bookingId: 5 } },
    }),
  );
  expect(store.getState().vehicle.app).toMatchObject({
    bookingMode: 'create',
    layerFullScreen: { name: '' },
  });
});

test('a covered view follows a new account when it is uncovered', async () => {
  const { store, sandbox } = openSandbox();
  const view = await show('creation_stack', 'FirstStepScreen', undefined, true);
  await act(async () => store.dispatch(setUserInfo({ id: 8 })));
  await settled();
  expect(sandbox.requests.some(({ path }) => path.includes('customers/settings'))).toBe(false);
  await view.rerender(tree('creation_stack', 'FirstStepScreen'));
  await waitFor(() => expect(store.getState().vehicle.firstStep.isUserChanged).toBe(true));
});

test('the settings’ answer leaves a sheet open', async () => {
  const { store, sandbox } = openSandbox();
  await show('portal_module', 'HomeScreen');
  await act(async () => {
    store.dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));
    store.dispatch(setUserInfo({ id: 8 }));
  });
  await waitFor(() =>
    expect(sandbox.requests.some(({ path }) => path.includes('customers/settings'))).toBe(true),
  );
  await settled();
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBe('SUPPORT_CONTACT');
});

test('an id that only changes its form is the same customer', async () => {
  const { store } = openSandbox();
  const request = jest.spyOn(Axios, 'request').mockResolvedValue([]);
  store.dispatch(setUserInfo({ id: 8 }));
  await show('portal_module', 'HomeScreen');
  await act(async () => store.dispatch(setUserInfo({ id: '8' })));
  expect(request.mock.calls.map(([{ url }]) => url?.split('/').pop())).toEqual(['map_style']);
  expect(store.getState().setting.mapStyles).toBeNull();
});
