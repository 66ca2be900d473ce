// Connects a Jest test to the sandbox's host and back end, without a port:
//
//   const { host, sandbox, store } = openSandbox({ market: 'TH' });
//   await renderScreen(<WalletScreen />);
//   expect(await screen.findByText('฿ 1,500')).toBeTruthy();
import { Axios } from '@common/api/httpClient';
import { navigationRef } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { provideHost } from '@common/platform/hostModules';
import { provideNetworkStatus } from '@common/platform/network';
import { isIOS } from '@common/platform/os';
import { providePermissions } from '@common/platform/permissions';
import { providePosition } from '@common/platform/position';
import { getStore, setStore } from '@common/state/store';
import type { UserInfo } from '@common/state/types';
import { razTheme, ThemeProvider } from '@common/ui/theme';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { getAdapter } from 'axios';
import type { ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { answer } from './backend/backend';
import { createSandbox } from './backend/sandbox';
import { createHost, type HostOptions } from './host/host';
import { openSocket } from './realtime/socket';
import { userRecord } from './world/people';

export const BACKEND = 'http://127.0.0.1:4010';

let isListening = false;

/** The realtime client would keep its line, and the test run, open. */
afterAll(() => {
  if (!isListening) return;
  const { getDatabase, goOffline } =
    require('firebase/database') as typeof import('firebase/database');
  goOffline(getDatabase());
});

/** A fresh world, host and store, connected to the app's doors. The customer is signed in. */
export const openSandbox = (options: HostOptions & { now?: number } = {}) => {
  const sandbox = createSandbox(options.now);
  const host = createHost({ platform: isIOS ? 'ios' : 'android', ...options });
  provideHost(host);
  providePermissions(host.permissions);
  providePosition(async () => host.position());
  provideNetworkStatus(async () => !sandbox.trouble.offline);

  Object.assign(globalThis, {
    openSocket: (url: string) => {
      isListening = true;
      return openSocket(url, sandbox.database);
    },
  });

  const fetch = (input: RequestInfo | URL, init?: RequestInit) =>
    answer(sandbox, new Request(input, init), BACKEND);
  Axios.setAdapter(getAdapter('fetch', { env: { fetch } }));

  // Loaded here: a test may replace modules that the store stands on.
  const { createRootStore } = require('@app/store') as typeof import('@app/store');
  require('@app/texts');
  const store = createRootStore();
  setStore(store);
  Axios.setStore(store);

  const { customer, companyId } = host.state;
  if (customer) {
    const user: UserInfo = userRecord(customer, companyId);
    user.access_token = `Bearer ${user.access_token}`;
    Axios.setAuthorizationHeader(user.access_token);
    store.dispatch({ type: 'COMMON/SET_USER_INFO', payload: user });
  } else {
    Axios.setAuthorizationHeader();
  }
  return { sandbox, host, store };
};

const Stack = createNativeStackNavigator();
const Nothing = () => null;

/**
 * Draws a screen as the app would: with store, theme, texts and navigation. Root routes exist, and
 * draw nothing: `navigationRef.getCurrentRoute()` tells where a press has led.
 */
export const renderScreen = (screen: ReactElement, params?: object) =>
  render(
    <Provider store={getStore()}>
      <ThemeProvider theme={razTheme}>
        <GestureHandlerRootView style={{ flex: 1 }}>
          <SafeAreaProvider>
            <NavigationContainer ref={navigationRef}>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="screen" initialParams={params}>
                  {() => screen}
                </Stack.Screen>
                {Object.values(Modules).map((name) => (
                  <Stack.Screen key={name} name={name} component={Nothing} />
                ))}
              </Stack.Navigator>
            </NavigationContainer>
          </SafeAreaProvider>
        </GestureHandlerRootView>
      </ThemeProvider>
    </Provider>,
  );
