/*
 * Tests the sandbox's own test tools through the app's real doors: its HTTP client, host bridge,
 * navigation and realtime client. Each test opens a fresh world, acts on it, and checks what comes
 * out at the other end. The order within a test matters where an answer is late, since the checks
 * count what has arrived by then.
 */
import { Axios } from '@common/api/httpClient';
import { env } from '@common/env';
import { navigationRef, openRoute } from '@common/navigation/navigation';
import { callHost } from '@common/platform/hostModules';
import { realtimeDatabase } from '@common/platform/realtimeDatabase';
import { useAppSelector } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { onValue, ref } from 'firebase/database';
import { mountRootView, openSandbox, renderScreen, settled } from './testing';
import { employeeOf } from './world/people';

const Greeting = () => {
  const name = useAppSelector(({ user }) => user.first_name);
  return <Text onPress={() => openRoute('wallet')}>Hello {name}</Text>;
};

test('a screen has the customer, the texts and somewhere to go', async () => {
  openSandbox({ market: 'TH' });
  await renderScreen(<Greeting />);
  await fireEvent.press(await screen.findByText('Hello Malee'));
  await act(async () => {});
  expect(navigationRef.getCurrentRoute()?.name).toBe('wallet');
});

test('the back end knows who asks, and can be told to fail', async () => {
  const { sandbox } = openSandbox({ customer: employeeOf('PH') });
  const settings = () => Axios.request({ url: `${env.CATALOG_V1}/customers/settings` });
  expect(await settings()).toMatchObject({ current_country_code: 'PH' });

  // The planned reply replaces the normal answer for a matching path, and its error text becomes
  // the message of the rejection. Offline, the app's client reports its own status 4004 instead of
  // one from the back end.
  sandbox.trouble.replies = [{ path: 'customers/settings', status: 503, body: { error: 'Busy' } }];
  await expect(settings()).rejects.toMatchObject({ status: 503, message: 'Busy' });
  sandbox.trouble.offline = true;
  await expect(settings()).rejects.toMatchObject({ status: 4004 });
});

test('settled waits for late answers, and under fake timers for those whose time has come', async () => {
  const { sandbox } = openSandbox();
  sandbox.trouble.delay = 60;
  const answered = jest.fn();
  const ask = () => Axios.request({ url: `${env.CATALOG_V1}/customers/settings` }).then(answered);
  // The second request starts only once the first is answered, so `settled` has to outlast two
  // delays of 60 ms, including the short gap between them when nothing is open.
  ask().then(ask);
  await settled();
  expect(answered).toHaveBeenCalledTimes(2);

  jest.useFakeTimers();
  try {
    ask();
    // One millisecond short of the delay, the answer must still be on its way; the next one makes
    // 59 + 1 = 60 and brings it.
    await settled(59);
    expect(answered).toHaveBeenCalledTimes(2);
    await settled(1);
    expect(answered).toHaveBeenCalledTimes(3);
  } finally {
    // In `finally`, so that a failed check does not leave the later tests on fake timers.
    jest.useRealTimers();
  }
});

test('the whole app is mounted, and removed again', async () => {
  const { host } = openSandbox({ frontPage: false });
  const { view, unmount } = await mountRootView(host);
  expect(await view.findByText('Economy')).toBeTruthy();
  await waitFor(() => expect(host.isHeard()).toBe(true));
  await unmount();
  expect(host.isHeard()).toBe(false);
});

test('the host notes its calls and answers in its platform’s form', async () => {
  const { host } = openSandbox({ platform: 'android' });
  const answered = jest.fn();
  callHost('HostBridge', 'getUserInfo', answered);
  // The host's answer comes in a microtask, not during the call.
  await Promise.resolve();
  expect(JSON.parse(answered.mock.calls[0][0])).toMatchObject({ first_name: 'Sari' });
  expect(host.callsOf('getUserInfo')).toHaveLength(1);
});

test('the realtime client hears what the world writes', async () => {
  const { sandbox } = openSandbox();
  const path = 'staging/driver_locations/7001';
  const heard = jest.fn();
  onValue(ref(realtimeDatabase(), path), (snapshot) => heard(snapshot.val()));
  // An absent value is heard as null. Waiting for it shows that the listener is joined before the
  // write, so the next value must come as a change.
  await waitFor(() => expect(heard).toHaveBeenLastCalledWith(null));
  sandbox.database.set(`${path}/bearing`, 90);
  // The write is to a child, yet the listener above it hears the whole record.
  await waitFor(() => expect(heard).toHaveBeenLastCalledWith({ bearing: 90 }));
});
