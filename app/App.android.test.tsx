/*
 * Runs the real App with isIOS set to false and the sandbox playing the host, to check that token,
 * headers and customer stay in step when the host answers late. With the text 'null' as header in
 * the launch values, the app has to ask for its headers through generateHeaderForApi. Tests hold
 * such an answer back, change the customer meanwhile, then let it go and compare the store with
 * Axios. They share one rootStore, which outlives an unmount, so some log out first while others
 * rely on what it kept.
 */
import { Axios } from '@common/api/httpClient';
import { navigationRef, openRoutes } from '@common/navigation/navigation';
import { updateFirstStepLocation } from '@common/state/actions';
import { setStore } from '@common/state/store';
import type { Host } from '@sandbox/host/host';
import { openSandbox } from '@sandbox/testing';
import { employeeOf, personOf, tokenFor } from '@sandbox/world/people';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { App } from './App';
import { rootStore } from './store';

jest.mock('@common/platform/os', () => ({ isIOS: false }));

test('on Android the host gives missing headers, learns of the subscription, and keeps step one for its customer', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { host } = openSandbox({ frontPage: false, language: 'id' });
  setStore(rootStore);
  await render(<App {...host.launchValues({ header: 'null' })} />);
  await waitFor(() => expect(host.callsOf('initFrontPageCompleted')).toHaveLength(1));
  expect(host.callsOf('generateHeaderForApi')).toHaveLength(1);
  expect(Axios.getHeader()).toMatchObject({
    'Accept-Language': 'id',
    Authorization: expect.stringMatching(/^Bearer /),
  });

  const [stop] = rootStore.getState().vehicle.firstStep.locationPickerList;
  const data = { recipientName: 'Sari' };
  await act(() => rootStore.dispatch(updateFirstStepLocation({ key: stop?.key ?? '', data })));
  // An empty list of stops must open the booking without wiping the form, which is why the
  // recipient set above is looked for again below.
  await act(async () => host.emit('NATIVE/DEEPLINK/CREATE_FTL_BOOKING', { locations: [] }));
  expect(openRoutes()).toEqual(['creation_stack']);
  expect(navigationRef.getRootState()?.routes[0]?.params).toMatchObject({
    newBooking: { locations: [] },
  });
  expect(rootStore.getState().vehicle.firstStep.locationPickerList).toMatchObject([data]);

  // Headers that come after the customer, and without her token, take nothing away.
  await screen.unmount();
  // The object itself is kept, so that the wait below can tell by identity that the host's answer
  // has replaced the user, even if the fields are equal.
  const { user } = rootStore.getState();
  let giveHeader = (_: string) => {};
  const ask = jest.spyOn(host.modules.HostBridge, 'generateHeaderForApi');
  // Catches the callback instead of answering, so the headers arrive when the test calls
  // giveHeader. Later asks reach the sandbox's own function again.
  ask.mockImplementationOnce((give: typeof giveHeader) => {
    giveHeader = give;
  });
  await render(<App {...host.launchValues({ header: 'null' })} />);
  await waitFor(() => expect(rootStore.getState().user).not.toBe(user));
  await act(async () => giveHeader('{"Accept-Language":"id"}'));

  // The host signs her out while it shows no view.
  expect(rootStore.getState().user.first_name).toBe('Sari');
  await screen.unmount();
  host.signOut();
  await render(<App {...host.launchValues({ header: 'null' })} />);
  await waitFor(() => expect(rootStore.getState().user).toMatchObject({ id: '', isGuest: true }));
});

test('a signed-in customer whose view opens again keeps her token until the host gives the headers', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { host } = openSandbox();
  setStore(rootStore);
  await render(<App {...host.launchValues()} />);
  await waitFor(() => expect(rootStore.getState().user.access_token).toBeTruthy());
  await screen.unmount();

  // The customer's answer is not released in this test, so the token seen after the new render can
  // come from nowhere but the store kept from the first view.
  host.hold('getUserInfo');
  let giveHeader = (_: string) => {};
  host.modules.HostBridge.generateHeaderForApi = (give: typeof giveHeader) => {
    giveHeader = give;
  };
  await render(<App {...host.launchValues({ header: 'null' })} />);
  expect(Axios.getHeader().Authorization).toBe(rootStore.getState().user.access_token);
  // She may have been signed out since, and the host have nothing to give.
  await act(async () => giveHeader(''));
  expect(Axios.getHeader().Authorization).toBeUndefined();
});

test.each<[string, (host: Host) => void]>([
  ['signed in', (host) => host.signIn(personOf('PH'))],
  ['signed in anew', (host) => host.signIn(employeeOf('ID'))],
  ['changed to a company', (host) => host.switchCompany(employeeOf('ID').companies[0]!.id)],
  ['signed out', (host) => host.signOut()],
])('late answers bring nobody back who has %s meanwhile, nor her token', async (_, change) => {
  jest.spyOn(console, 'log').mockImplementation();
  const { host } = openSandbox({ customer: employeeOf('ID') });
  rootStore.dispatch({ type: 'COMMON/LOG_OUT' });
  setStore(rootStore);
  // The order matters: headers are held before the first render, but the customer only once the
  // app listens. The second render then asks for a customer whose answer is already old when it is
  // given.
  const giveHeader = host.hold('generateHeaderForApi');
  const { rerender } = await render(<App {...host.launchValues({ header: 'null' })} />);
  await waitFor(() => expect(host.isHeard()).toBe(true));
  const giveUser = host.hold('getUserInfo');
  await rerender(<App {...host.launchValues({ header: 'null' })} />);
  await act(async () => change(host));
  // Read after the change and before the late answer, so it is the token that the late answer must
  // leave alone.
  const { access_token } = rootStore.getState().user;
  await act(async () => giveUser());
  expect(rootStore.getState().user.access_token).toBe(access_token);
  await act(async () => giveHeader());
  // Shows that the late headers were taken in at all. Without this, the token check below would
  // also pass if they had been dropped whole.
  expect(rootStore.getState().setting.appHeader['App-Version']).toBe('65');
  // A token of null in the store goes with a header that is absent, and toBe tells null from
  // undefined.
  expect(Axios.getHeader().Authorization).toBe(rootStore.getState().user.access_token ?? undefined);
});

test.each([
  ['a guest', {}],
  ['one whose sign-out was not heard', { id: 1001, access_token: 'Bearer former' }],
])('late headers leave %s the token to change a forgotten password', async (_, payload) => {
  jest.spyOn(console, 'log').mockImplementation();
  const { host } = openSandbox({ customer: null });
  rootStore.dispatch({ type: 'COMMON/LOG_OUT' });
  // The second row leaves an id and a former token in the store while the host has no customer, as
  // after a sign-out that happened unheard.
  rootStore.dispatch({ type: 'COMMON/SET_USER_INFO', payload });
  setStore(rootStore);
  const accessToken = `Bearer ${tokenFor(personOf('ID').id)}`;
  const stack = 'ChangePasswordScreen';
  const navigationConfig = { module: 'user_profile_module', stack, options: { accessToken } };
  const giveHeader = host.hold('generateHeaderForApi');
  await render(<App {...host.launchValues({ header: 'null', navigationConfig })} />);
  await waitFor(() => expect(Axios.getHeader().Authorization).toBe(accessToken));
  await act(async () => giveHeader());
  expect(Axios.getHeader()).toMatchObject({ 'App-Version': '65', Authorization: accessToken });
});

test('a host that tells of its customer whenever it is asked is not asked without an end', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { host } = openSandbox();
  setStore(rootStore);
  const { rerender } = await render(<App {...host.launchValues()} />);
  await waitFor(() => expect(host.isHeard()).toBe(true));
  type Ask = (give: (answer: string) => void) => void;
  // Taken before the bridge function is replaced below, so that the wrapper calls the sandbox's
  // function and not itself.
  const getUserInfo = host.modules.HostBridge.getUserInfo as Ask;
  const ask = jest.fn<void, Parameters<Ask>>((give) =>
    getUserInfo((answer) => {
      host.emit('COMMON/SET_USER_INFO', answer);
      // The event goes out before the answer, which waits for a timer. An app that asked again on
      // hearing the event would start the next round here.
      setTimeout(() => give(answer));
    }),
  );
  host.modules.HostBridge.getUserInfo = ask;
  await rerender(<App {...host.launchValues()} />);
  await act(() => new Promise((done) => setTimeout(done, 200)));
  expect(ask).toHaveBeenCalledTimes(1);
});
