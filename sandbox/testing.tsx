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
import { act, configure, render } from '@testing-library/react-native';
import { getAdapter } from 'axios';
import type { ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { answer } from './backend/backend';
import { createSandbox } from './backend/sandbox';
import { createHost, type Host, type HostOptions } from './host/host';
import { openSocket } from './realtime/socket';
import { userRecord } from './world/people';

const BACKEND = 'http://127.0.0.1:4010';

// What is waited for may have to be loaded first.
configure({ asyncUtilTimeout: 10_000 });

/**
 * The realtime client would keep its line to an earlier world, and the test run, open. It may have
 * no line yet, and would wait for good for the time of a test that is over.
 */
const endRealtime = () => {
  if (!require.cache[require.resolve('firebase/app')]) return;
  const { deleteApp, getApps } = require('firebase/app') as typeof import('firebase/app');
  for (const app of getApps()) void deleteApp(app);
};
afterAll(endRealtime);

let hosts: Host[] = [];

/** The app swallows most of what the host refuses. A test that means it empties `host.mistakes`. */
afterEach(() => {
  const mistakes = hosts.flatMap((host) => host.mistakes);
  hosts = [];
  if (mistakes.length) throw new Error(`The host refused calls:\n${mistakes.join('\n')}`);
});

/** Requests on their way, and how many have come back. */
let traffic = { open: 0, moves: 0 };

/** A fresh world, host and store, connected to the app's doors. The customer is signed in. */
export const openSandbox = (options: HostOptions & { now?: number } = {}) => {
  const sandbox = createSandbox(options.now);
  const host = createHost({ platform: isIOS ? 'ios' : 'android', ...options });
  hosts.push(host);
  provideHost(host);
  providePermissions(host.permissions);
  providePosition(async () => host.position());
  provideNetworkStatus(async () => !sandbox.trouble.offline);

  endRealtime();
  Object.assign(globalThis, {
    openSocket: (url: string) => openSocket(url, sandbox.database),
  });

  const own = { open: 0, moves: 0 };
  traffic = own;
  const fetch = async (input: RequestInfo | URL, init?: RequestInit) => {
    own.open += 1;
    try {
      return await answer(sandbox, new Request(input, init), BACKEND);
    } finally {
      own.open -= 1;
      own.moves += 1;
    }
  };
  Axios.setAdapter(getAdapter('fetch', { env: { fetch } }));

  // Loaded here: a test may replace modules that the store stands on.
  const { createRootStore } = require('@app/store') as typeof import('@app/store');
  require('@app/texts');
  const store = createRootStore();
  setStore(store);
  Axios.setStore(store);

  const { customer, companyId } = host.state;
  Axios.setAuthorizationHeader();
  if (customer) {
    const user: UserInfo = userRecord(customer, companyId);
    user.access_token = `Bearer ${user.access_token}`;
    store.dispatch({ type: 'COMMON/SET_USER_INFO', payload: user });
  } else {
    store.dispatch({ type: 'user/reportGuest' });
  }
  /** The answered requests whose method and address hold all these parts, oldest first. */
  const sent = (...parts: string[]) =>
    sandbox.requests.filter(({ method, path }) =>
      parts.every((part) => `${method} ${path}`.includes(part)),
    );
  return { sandbox, host, store, sent };
};

// `settled` would wait for good on a timer that nobody runs.
if ('clock' in setTimeout) throw new Error("Import '@sandbox/testing' at the top of the test file");
const realTimeout = setTimeout;
const QUIET_TURNS = 3;
const MOST_TURNS = 5000;

/**
 * Waits until nothing more happens by itself: requests are answered, the state rests, all is drawn.
 * Under `jest.useFakeTimers()`, `settled(500)` also lets 500 ms pass, and an answer that is later
 * than that stays on its way. Under real timers it waits for late answers too.
 */
export const settled = async (milliseconds = 0) => {
  const isFake = 'clock' in setTimeout;
  if (milliseconds && !isFake) throw new Error('Time passes only under jest.useFakeTimers()');
  const look = () => [traffic.moves, hosts.at(-1)?.calls.length, getStore().getState()];

  const rest = async () => {
    for (let turn = 0, quiet = 0; quiet < QUIET_TURNS; turn += 1) {
      if (turn > MOST_TURNS) throw new Error('The app does not come to rest');
      const before = look();
      await act(async () => {
        if (isFake) await jest.advanceTimersByTimeAsync(0);
        await new Promise((done) => realTimeout(done));
      });
      const isStill = look().every((value, index) => value === before[index]);
      quiet = isStill && (isFake || !traffic.open) ? quiet + 1 : 0;
    }
  };

  await rest();
  if (!milliseconds) return;
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
  await rest();
};

const Nothing = () => null;

/**
 * Draws a screen as the app would: with store, theme, texts and navigation. Root routes exist, and
 * draw nothing: `navigationRef.getCurrentRoute()` tells where a press has led.
 */
export const renderScreen = (screen: ReactElement, params?: object) => {
  const Stack = createNativeStackNavigator();
  return render(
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
};

/**
 * Mounts the whole app as the host does, on the app's own store. Called again, it puts a second
 * root view beside the first. `update` hands new launch values to the mounted view.
 */
export const mountRootView = async (host: Host, values: Record<string, unknown> = {}) => {
  const { App } = require('@app/App') as typeof import('@app/App');
  const { rootStore } = require('@app/store') as typeof import('@app/store');
  setStore(rootStore);
  Axios.setStore(rootStore);
  const view = await render(<App {...host.launchValues(values)} />);
  await settled();
  const update = async (others: Record<string, unknown> = {}) => {
    await view.rerender(<App {...host.launchValues(others)} />);
    await settled();
  };
  return { view, update, unmount: view.unmount, store: rootStore };
};
