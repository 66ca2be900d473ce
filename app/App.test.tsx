import { Axios } from '@common/api/httpClient';
import { i18nInstance } from '@common/i18n/translate';
import { navigationRef, openRoutes } from '@common/navigation/navigation';
import type { HostEvent } from '@common/platform/hostModules';
import { setStore } from '@common/state/store';
import { news } from '@sandbox/host/news';
import { openSandbox } from '@sandbox/testing';
import { employeeOf, personOf } from '@sandbox/world/people';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { App } from './App';
import { rootStore } from './store';

type Launch = Record<string, unknown>;

/** The app as the host mounts it, once it listens. */
const launch = async (options: Parameters<typeof openSandbox>[0] = {}, values: Launch = {}) => {
  const world = openSandbox(options);
  rootStore.dispatch({ type: 'COMMON/LOG_OUT' });
  setStore(rootStore);
  Axios.setStore(rootStore);
  const view = await render(<App {...world.host.launchValues(values)} />);
  await waitFor(() => expect(openRoutes()).not.toEqual([]));
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  return { ...world, view, state: rootStore.getState };
};

const settingsRequests = (requests: { path: string }[]) =>
  requests.map(({ path }) => path).filter((path) => path.includes('customers/settings'));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});

describe('start', () => {
  test.each([
    ['the front page', { frontPage: true }, {}, 'portal_module'],
    ['a new booking', { frontPage: false }, {}, 'creation_stack'],
    [
      'the profile',
      { frontPage: true },
      { navigationConfig: { module: 'user_profile_module', stackName: 'ChangePasswordScreen' } },
      'user_profile_module',
    ],
  ])('opens %s', async (_, options, values, route) => {
    await launch(options, values);
    expect(openRoutes()).toEqual([route]);
  });

  test('takes language, token and customer from the host', async () => {
    const { state } = await launch({ market: 'TH', language: 'th' });
    expect(i18nInstance.language).toBe('th');
    expect(state().user).toMatchObject({ first_name: 'Malee' });
    expect(state().user.access_token).toMatch(/^Bearer /);
    expect(Axios.getHeader().Authorization).toBe(state().user.access_token);
    expect(state().setting.serverConfig.current_country_code).toBe('TH');
    expect(state().vehicle.firstStep.serviceList).not.toEqual([]);
  });

  test('gets over launch values and answers that are no JSON', async () => {
    const broken = { navigationConfig: '{', notification: '[1', booking: 'x', header: '{"a"' };
    const { state, host } = await launch({ frontPage: false }, broken);
    expect(openRoutes()).toEqual(['creation_stack']);

    const { vehicle, setting } = state();
    host.modules.HostBridge.getCachedServiceType = (answer: (text: string) => void) => answer('{');
    host.modules.HostBridge.getUserInfo = (answer: (text: string) => void) => answer('<html>');
    await screen.rerender(<App {...host.launchValues(broken)} />);
    expect(state().vehicle).toBe(vehicle);
    expect(state().setting.currentAreaId).toBe(setting.currentAreaId);
    expect(state().user.first_name).toBe('Sari');

    // The host closes the view and opens it again, in the same run.
    host.modules.HostBridge.getAllSettings = (answer: (text: string) => void) => answer('{');
    await screen.unmount();
    await render(<App {...host.launchValues(broken)} />);
    expect(state().setting.serverConfig).toBe(setting.serverConfig);
  });

  test('shows only the inspector when asked for it', async () => {
    const { host } = openSandbox();
    await render(<App {...host.launchValues({ navigationConfig: { screen: 'Networking' } })} />);
    expect(host.calls).toEqual([]);
    await fireEvent.press(screen.getByText('Close'));
    expect(host.calls.map(({ operation }) => operation)).toEqual(['exitRN']);
  });
});

describe('the customer changes', () => {
  test('another company brings its own settings', async () => {
    const { host, state, sandbox } = await launch({ customer: employeeOf('ID') });
    const [, second] = employeeOf('ID').companies;
    sandbox.requests.length = 0;
    await act(async () => host.switchCompany(second!.id));
    await waitFor(() =>
      expect(settingsRequests(sandbox.requests)).toEqual([
        expect.stringContaining(`company_id=${second!.id}`),
      ]),
    );
    await waitFor(() => expect(state().user.joinedCompany?.id).toBe(second!.id));
    expect(Axios.getHeader().Authorization).toBe(state().user.access_token);
  });

  test.each(['abc', 99_999])('a company that is not theirs (%s) changes nothing', async (id) => {
    const { host, state } = await launch({ customer: employeeOf('ID') });
    const { user } = state();
    await act(async () => host.emit('COMMON/SWITCH_ACCOUNT', { company_id: id, token: 'new' }));
    expect(state().user).toBe(user);
    expect(Axios.getHeader().Authorization).toBe(user.access_token);
  });

  test('an overtaken answer is dropped, a failure is shown', async () => {
    const { host, state, sandbox } = await launch({ customer: employeeOf('ID') });
    const [first, second] = employeeOf('ID').companies;
    const slow = jest.spyOn(Axios, 'request').mockImplementationOnce(
      () =>
        new Promise((resolve) => {
          setTimeout(() => resolve({ current_country_code: 'LATE' }), 100);
        }),
    );
    await act(async () => host.switchCompany(first!.id));
    await act(async () => host.switchCompany(second!.id));
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    expect(slow).toHaveBeenCalledTimes(2);
    expect(state().setting.serverConfig.current_country_code).toBe('ID');

    sandbox.trouble.replies = [{ path: 'customers/settings', status: 500, body: { error: 'No' } }];
    await act(async () => host.switchCompany(0));
    await waitFor(() =>
      expect(state().setting.fullScreenLayout).toMatchObject({
        viewModalName: 'ERROR',
        errorMsg: 'No',
      }),
    );
  });

  test('the host’s sign-out leaves one route and nobody’s data', async () => {
    const { host, state } = await launch({ frontPage: true });
    await act(async () => news.notificationCentre(host));
    expect(openRoutes()).toEqual(['portal_module', 'notification_center']);

    await act(async () => host.signOut());
    expect(openRoutes()).toEqual(['portal_module']);
    expect(state()).toMatchObject({ user: { id: '' }, maritime: { user: { id: '' } } });
    expect(Axios.getHeader().Authorization).toBeUndefined();

    await act(async () => host.signIn(personOf('PH')));
    expect(state().user.first_name).toBe('Maria');
  });
});

describe('host events', () => {
  const push = (
    fields: Launch,
    stack = 'BookingDetailScreen',
    options: Launch = {},
  ): HostEvent => ({
    type: 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING',
    payload: {
      navigationConfig: { stack, options: JSON.stringify(options) },
      notification: JSON.stringify({ object: JSON.stringify(fields) }),
    },
  });
  const sea = (booking?: Launch): HostEvent => ({
    type: 'NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING',
    payload: { navigationConfig: { module: 'maritime_module' }, booking },
  });
  const canceled = push({ object_id: '7', event: 'booking_canceled_by_assign_driver' });

  test.each<[string, boolean, HostEvent[], string[]]>([
    [
      'a push opens its booking',
      true,
      [push({ booking_id: 7 })],
      ['portal_module', 'whole_vehicle_module'],
    ],
    ['a push without booking does nothing', true, [push({})], ['portal_module']],
    [
      'received fees are only told',
      true,
      [push({ booking_id: 7, event: 'fees_received' })],
      ['portal_module'],
    ],
    [
      'a tapped one opens the booking',
      true,
      [push({ booking_id: 7, event: 'fees_received' }, 'X', { clicked: true })],
      ['portal_module', 'whole_vehicle_module'],
    ],
    [
      'my bookings lie over what is open',
      true,
      [push({}, 'MyBookingsScreen')],
      ['portal_module', 'general_module'],
    ],
    ['a cancelled booking shows its sheet', true, [canceled], ['portal_module']],
    [
      'or its detail, when a booking is open',
      true,
      [push({ booking_id: 7 }), canceled],
      ['portal_module', 'whole_vehicle_module'],
    ],
    [
      'what lies over the front page is replaced',
      true,
      [push({ booking_id: 7 }), { type: 'NATIVE/DEEPLINK/FAVORITE_DRIVER' }, sea()],
      ['portal_module', 'maritime_module'],
    ],
    [
      'an open route is returned to',
      false,
      [
        { type: 'NATIVE/GO_TO_FRESH_CHAT' },
        { type: 'NATIVE/GO_TO_NOTIFICATION_CENTER' },
        { type: 'NATIVE/GO_TO_FRESH_CHAT' },
      ],
      ['creation_stack', 'fresh_chat'],
    ],
    ['without front page a sea push needs a booking', false, [sea()], ['creation_stack']],
    [
      'a sea push opens its module',
      false,
      [sea({ booking_id: 3 })],
      ['creation_stack', 'maritime_module'],
    ],
    [
      'nothing that can be read',
      false,
      [
        { type: 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', payload: '{' },
        { type: 'NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', payload: { notification: '[' } },
        { type: 'COMMON/SWITCH_ACCOUNT' },
        { type: 'COMMON/SET_USER_INFO', payload: 'x' },
        { type: 'AUTHENTICATION/SET_FORGOT_PASSWORD_CALLBACK' },
        { type: 'NATIVE/GO_TO_STEP_ONE' },
      ],
      ['creation_stack'],
    ],
  ])('%s', async (_, frontPage, events, expected) => {
    const { host } = await launch({ frontPage });
    for (const { type, payload } of events) await act(async () => host.emit(type, payload));
    expect(openRoutes()).toEqual(expected);
  });

  test('reach the modules, and tell the console no secrets', async () => {
    const { host, state } = await launch({ frontPage: false });
    await act(async () => {
      news.unreadSupportChat(host, 3);
      host.emit('NATIVE/UPDATE_FCM_TOKEN', { fcmToken: 'push' });
      host.emit('NATIVE/UPDATE_FCM_TOKEN', {});
      host.emit('NATIVE/GO_TO_REIMBURSEMENT_FTL', {
        options: { wentFrom: 'myBookings', bookingID: 4 },
      });
      host.emit('NATIVE/DEEPLINK/CREATE_FTL_BOOKING', { locations: [{ name: 'Depot' }] });
      news.changePassword(host);
    });
    expect(state()).toMatchObject({
      setting: { freshChatUnreadMessage: 3, appHeader: { 'Fcm-Token': 'push' } },
      general: { app: { forceOpenReimbursement: { bookingID: 4 } } },
      vehicle: { app: { isCreateFTLDeepLinkFlow: true } },
    });
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'user_profile_module',
      params: { stack: 'ChangePasswordScreen', options: { oldPassword: 'sandbox' } },
    });
    const lines = JSON.stringify(jest.mocked(console.log).mock.calls);
    expect(lines).toContain('NATIVE/OPEN_CHANGE_PASSWORD_SCREEN');
    expect(lines).not.toMatch(/sandbox|push"|Bearer/);
  });

  test('a failed account switch can be tried again', async () => {
    const { host, state } = await launch({ customer: employeeOf('ID') });
    const accountId = employeeOf('ID').companies[0]!.id;
    await act(async () => host.emit('SWITCH_ACCOUNT_FAILURE', { accountId, atStep: 'x' }));
    await fireEvent.press(await screen.findByText('Retry'));
    expect(host.callsOf('switchAccountForNetWorking')).toEqual([[accountId, 'x']]);
    await waitFor(() => expect(screen.queryByText('Retry')).toBeNull());
    expect(state().user.company?.id).toBe(accountId);
  });
});
