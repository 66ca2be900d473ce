/*
 * Runs the whole App against the sandbox host and its world, from launch through changes of
 * customer and host events to overlapping views and screens that throw. Most tests go through
 * launch, which resets the shared rootStore, renders, and returns once a route is open and the
 * host is heard; events sent earlier could find no listener. Tests then act through the host or
 * the store, and judge by the open routes, the state and the recorded requests. Where nothing may
 * change, they compare state objects by identity.
 */
import { Axios } from '@common/api/httpClient';
import { i18nInstance } from '@common/i18n/translate';
import { navigationRef, openRoute, openRoutes } from '@common/navigation/navigation';
import { crashReporter } from '@common/platform/crashReporter';
import type { HostEvent } from '@common/platform/hostModules';
import { setAppHeader, toggleFullScreenView, updateFirstStepLocation } from '@common/state/actions';
import { setStore } from '@common/state/store';
import { recentStore } from '@common/utils/recentStore';
import { news } from '@sandbox/host/news';
import { openSandbox, settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { employeeOf, personOf } from '@sandbox/world/people';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { BackHandler, View } from 'react-native';
import { App } from './App';
import { handleHostEvent } from './events/hostEventHandlers';
import { rootStore } from './store';

type Launch = Record<string, unknown>;

/** The app as the host mounts it, once it listens. */
const launch = async (options: Parameters<typeof openSandbox>[0] = {}, values: Launch = {}) => {
  const world = openSandbox(options);
  // The store is one module-wide object, so what an earlier test left in it has to be cleared
  // before the app is drawn.
  rootStore.dispatch({ type: 'COMMON/LOG_OUT' });
  setStore(rootStore);
  Axios.setStore(rootStore);
  const view = await render(<App {...world.host.launchValues(values)} />);
  await waitFor(() => expect(openRoutes()).not.toEqual([]));
  await waitFor(() => expect(world.host.isHeard()).toBe(true));
  await settled();
  // State is handed out as the getter, not as a snapshot, so a test that calls state() again after
  // an event sees the new state.
  return { ...world, view, state: rootStore.getState };
};

/**
 * The query stays part of the path, so a test can also read from the result which company was
 * asked for.
 */
const settingsRequests = (requests: { path: string }[]) =>
  requests.map(({ path }) => path).filter((path) => path.includes('customers/settings'));

// Besides keeping the output quiet, the console.log mock records its calls, and a later test
// searches them for secrets.
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});

describe('start', () => {
  // Each row gives the sandbox options, then the launch values, then the one route expected at the
  // bottom of the stack.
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

  test('knows the language before the host answers', async () => {
    // A language other than the launch value's is put in the store first. As getAllSettings gives
    // no answer below, 'en' can only have come from the launch values.
    rootStore.dispatch(setAppHeader({ 'Accept-Language': 'id' }));
    const { host } = openSandbox({ frontPage: true });
    host.modules.HostBridge.getAllSettings = () => {};
    await render(<App {...host.launchValues()} />);
    expect(rootStore.getState().setting.appHeader['Accept-Language']).toBe('en');
  });

  test('new launch values change the language of the texts, and nothing else', async () => {
    const { host, sandbox, state } = await launch({ frontPage: true });
    const { setting } = state();
    // Emptied in place, because the sandbox goes on recording into this same array. What it holds
    // later was asked for after this point.
    sandbox.requests.length = 0;
    host.change({ language: 'id' });
    await screen.rerender(<App {...host.launchValues()} />);
    await settled();
    expect(i18nInstance.language).toBe('id');
    // Identity is stricter than equality here: even an action that wrote the same settings again
    // would make a new object and fail.
    expect(state().setting).toBe(setting);
    expect(settingsRequests(sandbox.requests)).toEqual([]);
  });

  test('gets over launch values and answers that are no JSON', async () => {
    // Each launch value is broken in its own way. The app must then start as if they were absent,
    // so the route is the usual one for a start without front page.
    const broken = { navigationConfig: '{', notification: '[1', booking: 'x', header: '{"a"' };
    const { state, host } = await launch({ frontPage: false }, broken);
    expect(openRoutes()).toEqual(['creation_stack']);

    // The first step finds its pickup by itself, a moment after it opens.
    await waitFor(() => expect(state().vehicle.firstStep.pickupLocation?.address).toBeTruthy());
    await settled();
    const { vehicle, setting } = state();
    // These replace the bridge after a good start. The new render reads them, and the state
    // gathered before has to survive: same vehicle object, same area, same customer.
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
    await settled();
    // The settings of the first run are still in the store, and an unreadable answer on the second
    // start must not replace them with defaults.
    expect(state().setting.serverConfig).toBe(setting.serverConfig);
  });
});

test('shows only the inspector when asked for it', async () => {
  const { host } = openSandbox();
  // Rendered without launch, as the app asks the host for neither customer nor settings here, and
  // leaves by exitRN.
  await render(<App {...host.launchValues({ navigationConfig: { screen: 'Networking' } })} />);
  await settled();
  expect(['getUserInfo', 'getAllSettings'].flatMap(host.callsOf)).toEqual([]);
  await fireEvent.press(screen.getByText('Close'));
  expect(host.callsOf('exitRN')).toHaveLength(1);
});

describe('the customer changes', () => {
  test('another company brings its own settings', async () => {
    const { host, state, sandbox } = await launch({ customer: employeeOf('ID') });
    const [, second] = employeeOf('ID').companies;
    sandbox.requests.length = 0;
    await act(async () => host.switchCompany(second!.id));
    // One request is expected, not just at least one: the list must equal a single path that
    // carries the new company's id.
    await waitFor(() =>
      expect(settingsRequests(sandbox.requests)).toEqual([
        expect.stringContaining(`company_id=${second!.id}`),
      ]),
    );
    await waitFor(() => expect(state().user.joinedCompany?.id).toBe(second!.id));
    expect(Axios.getHeader().Authorization).toBe(state().user.access_token);
  });

  test('a switch to the account that is shown already renews its token, and ends', async () => {
    const { host, state } = await launch({ customer: employeeOf('ID') });
    // A switch normally shows the loading modal. It is opened by hand here, so that the empty name
    // below proves the switch took it away.
    await act(async () => rootStore.dispatch(toggleFullScreenView({ name: 'LOADING' })));
    // The token comes bare from the event and is stored with its scheme in front: 'new' becomes
    // 'Bearer new'.
    await act(async () => host.emit('COMMON/SWITCH_ACCOUNT', { company_id: 0, token: 'new' }));
    expect(state().user.access_token).toBe('Bearer new');
    expect(state().setting.fullScreenLayout.viewModalName).toBe('');
  });

  // One id is no number and the other belongs to none of the customer's companies. Both must close
  // the loading modal, though the user object stays the very same.
  test.each(['abc', 99_999])('a company that is not theirs (%s) changes nothing', async (id) => {
    const { host, state } = await launch({ customer: employeeOf('ID') });
    const { user } = state();
    await act(async () => rootStore.dispatch(toggleFullScreenView({ name: 'LOADING' })));
    await act(async () => host.emit('COMMON/SWITCH_ACCOUNT', { company_id: id, token: 'new' }));
    expect(state().user).toBe(user);
    expect(state().setting.fullScreenLayout.viewModalName).toBe('');
    expect(Axios.getHeader().Authorization).toBe(user.access_token);
  });

  test('an overtaken answer is dropped, a failure is shown', async () => {
    const { host, state, sandbox } = await launch({ customer: employeeOf('ID') });
    const [first, second] = employeeOf('ID').companies;
    const late = Promise.withResolvers<unknown>();
    // Bound before the spy is installed. Calling Axios.request from inside the mock would call the
    // mock again without end.
    const request = Axios.request.bind(Axios);
    // The first settings request gets the promise that the test resolves by hand, and later ones
    // go through to the sandbox.
    const slow = jest.fn(request).mockReturnValueOnce(late.promise);
    // The front page asks for its own things meanwhile.
    jest
      .spyOn(Axios, 'request')
      .mockImplementation((options) =>
        options.url?.endsWith('customers/settings') ? slow(options) : request(options),
      );
    await act(async () => host.switchCompany(first!.id));
    await act(async () => host.switchCompany(second!.id));
    await settled();
    // The first company's answer arrives after the second's has been dealt with. If the app took
    // answers in order of arrival, the country would now be 'LATE' instead of 'ID'.
    late.resolve({ current_country_code: 'LATE' });
    await settled();
    // Proves that the first switch did send its request, without which there would have been
    // nothing to overtake.
    expect(slow).toHaveBeenCalledTimes(2);
    expect(state().setting.serverConfig.current_country_code).toBe('ID');

    // From here the sandbox answers this path with status 500, and the text under error in the
    // body is what the modal has to show.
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
    // The maritime state keeps a user of its own beside the common one, so a sign-out has to empty
    // both.
    expect(state()).toMatchObject({ user: { id: '' }, maritime: { user: { id: '' } } });
    expect(Axios.getHeader().Authorization).toBeUndefined();

    await act(async () => host.signIn(personOf('PH')));
    expect(state().user.first_name).toBe('Maria');
  });

  test.each<[string, 'signOut' | 'signIn', string]>([
    ['nobody', 'signOut', ''],
    ['somebody else', 'signIn', 'Maria'],
  ])('a new view in which %s is signed in begins anew', async (_, change, name) => {
    const { host, view, state } = await launch({ frontPage: false });
    // Compares both conditions as a pair, so that a failure shows which of the two is lacking: the
    // pickup address or the list of services.
    const hasBegun = () => {
      const { pickupLocation, serviceList } = state().vehicle.firstStep;
      expect([Boolean(pickupLocation.address), serviceList.length > 0]).toEqual([true, true]);
    };
    await waitFor(hasBegun);
    await recentStore.addRecentlyLocation({ address: 'Home' });
    await view.unmount();
    // The change happens while no view is mounted. The new view has to notice by itself that the
    // customer in the store is no longer the one the host has.
    host[change](personOf('PH'));

    await render(<App {...host.launchValues()} />);
    await waitFor(() => expect(state().user.first_name).toBe(name));
    // Checked after the name, since the former customer's form would meet the same condition. The
    // form must have been emptied and then filled again.
    await waitFor(hasBegun);
    expect(await recentStore.getRecentlyLocationList()).toEqual([]);
  });

  test('whoever signs in when a session has expired finds nothing of the customer before', async () => {
    const { host, state } = await launch({ frontPage: true });
    await recentStore.addRecentlyLocation({ address: 'Home' });
    const booking = { bookingId: seededId('onTheWay') };
    await act(async () => openRoute('whole_vehicle_module', { booking }));
    await waitFor(() => expect(state().vehicle.booking.detail).toBeTruthy());
    // The same person signing in again keeps recent addresses and open routes. That sets apart the
    // next step, where another person must find none of them.
    await act(async () => host.signIn(personOf('ID')));
    expect(await recentStore.getRecentlyLocationList()).toHaveLength(1);
    expect(openRoutes()).toEqual(['portal_module', 'whole_vehicle_module']);

    await act(async () => host.signIn(personOf('PH')));
    await settled();
    expect(state().vehicle.booking.detail).toBeNull();
    expect(state().user.first_name).toBe('Maria');
    expect(Axios.getHeader().Authorization).toBe(state().user.access_token);
    expect(openRoutes()).toEqual(['portal_module']);
    expect(await recentStore.getRecentlyLocationList()).toEqual([]);
  });
});

describe('host events', () => {
  // Builds the push in the nested form the app has to unpack: notification is JSON text, and its
  // object is JSON text again, as are the options. An event field inside fields decides how the
  // push is treated.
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
  // Unlike the pushes above, this one carries plain objects, and the booking lies beside
  // navigationConfig instead of inside a notification.
  const sea = (booking?: Launch, stack?: string): HostEvent => ({
    type: 'NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING',
    payload: { navigationConfig: { module: 'maritime_module', stack }, booking },
  });
  // Names its booking by object_id and as text, where the other pushes use booking_id with a
  // number.
  const canceled = push({ object_id: '7', event: 'booking_canceled_by_assign_driver' });

  // Each row gives a title, whether there is a front page, the events in order, and the routes
  // open at the end. Without front page the bottom route is creation_stack, so the same push can
  // lead to another stack.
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
    [
      'a review is opened at once, with My bookings closed',
      true,
      [
        {
          type: 'NATIVE/GO_TO_REIMBURSEMENT_FTL',
          payload: { options: { wentFrom: 'myBookings', bookingID: 4 } },
        },
      ],
      ['portal_module', 'whole_vehicle_module'],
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
      'so does one that asks for a shipment',
      true,
      [sea({ booking_id: '' }, 'Full_receipt')],
      ['portal_module'],
    ],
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
    // Each event gets an act of its own, so the routes it opens are there before the next one is
    // handled. With chat, notification centre and chat again, the third returns to the first route
    // and drops the one above, leaving creation_stack and fresh_chat.
    for (const { type, payload } of events) await act(async () => host.emit(type, payload));
    expect(openRoutes()).toEqual(expected);
  });

  test('reach the modules, and tell the console no secrets', async () => {
    const { host, state } = await launch({ frontPage: false });
    await act(async () => {
      news.unreadSupportChat(host, 3);
      host.emit('NATIVE/UPDATE_FCM_TOKEN', { fcmToken: 'push' });
      // An update without a token must not wipe the one just set, so the header is still 'push'
      // below.
      host.emit('NATIVE/UPDATE_FCM_TOKEN', {});
      host.emit('NATIVE/GO_TO_REIMBURSEMENT_FTL', {
        options: { wentFrom: 'myBookings', bookingID: 4 },
      });
      host.emit('NATIVE/DEEPLINK/CREATE_FTL_BOOKING', { locations: [{ name: 'Depot' }] });
      // Sent last, because the check below looks for its screen on top of what the two events
      // before it opened.
      news.changePassword(host);
    });
    expect(state()).toMatchObject({
      setting: { freshChatUnreadMessage: 3, appHeader: { 'Fcm-Token': 'push' } },
    });
    expect(navigationRef.getRootState()?.routes.at(-1)).toMatchObject({
      name: 'user_profile_module',
      params: { stack: 'ChangePasswordScreen', options: { oldPassword: 'sandbox' } },
    });
    await waitFor(() => expect(state().vehicle.firstStep.pickupLocation.address).toBe('Depot'));
    // The type of an event may be logged, its payload may not. The words searched for are the old
    // password, the push token and the scheme of an access token.
    const lines = JSON.stringify(jest.mocked(console.log).mock.calls);
    expect(lines).toContain('NATIVE/OPEN_CHANGE_PASSWORD_SCREEN');
    expect(lines).not.toMatch(/sandbox|push"|Bearer/);
  });

  test('bring a link’s stops as bookings have them, but for cash and what others have saved', async () => {
    const { host, state } = await launch({ frontPage: false });
    // The latitude is text with a decimal comma and has to end up as the number -6.2. The place's
    // name becomes the address of the stop.
    const stop = { name: 'Depot', latitude: '-6,2', longitude: 106.8, recipient_name: 'Rina' };
    const cash = { need_cod: true, cod_invoice_fees: 9_999_999, cod_note: 'planted' };
    // Spread over stop below, so the null replaces 'Rina' and the recipient must come from
    // recipient_name_original. Likewise the text 'true' must become a boolean and the amount '2' a
    // number.
    const kept = {
      recipient_name: null,
      recipient_name_original: 'Sari',
      need_pod: 'true',
      pod_note: 'Two copies',
      extra_requirement_locations: [{ id: 3, extra_requirement_id: 12, selected_amount: '2' }],
    };
    // The first location becomes the pickup, the second the first entry of locationPickerList. The
    // ids 666 are easy to find again, should they be copied.
    const locations = [stop, { ...stop, ...kept, ...cash, id: 666, contact_id: 666 }];
    await act(async () => {
      host.emit('NATIVE/DEEPLINK/CREATE_FTL_BOOKING', { locations, round_trip_discount: 'false' });
    });
    const form = () => state().vehicle.firstStep;
    await waitFor(() => expect(form().locationPickerList[0]?.address).toBe('Depot'));
    expect(form()).toMatchObject({
      pickupLocation: { recipientName: 'Rina' },
      isReturnDiscount: false,
    });
    expect(form().locationPickerList[0]).toMatchObject({
      latitude: -6.2,
      recipientName: 'Sari',
      needPod: true,
      podNote: 'Two copies',
      extraRequirementLocations: [{ extra_requirement_id: 12, selected_amount: 2 }],
    });
    // Searches the whole list as text, so a forbidden value is found under whatever field name it
    // might have been kept.
    expect(JSON.stringify(form().locationPickerList)).not.toMatch(/666|9999999|planted/);
  });

  test('let a push about sea freight choose neither a web page nor who is signed in', async () => {
    const { host } = await launch({ frontPage: true });
    const evil = { uri: 'https://evil.example', accessToken: 'evil', oldPassword: 'evil' };
    for (const module of ['web_view', 'user_profile_module', 'portal_module']) {
      // The same values lie at the top level, under params and under options, so copying any of
      // these into the route would show.
      const push = { ...evil, screen: 'evil', params: evil, stack: 'evil', options: evil };
      const booking = { booking_id: 3 };
      await act(async () =>
        host.emit('NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING', {
          ...push,
          navigationConfig: { module },
          booking,
        }),
      );
      // The module does open and gets its booking. Without this check, a push that was simply
      // ignored would pass the search below as well.
      expect(navigationRef.getRootState()?.routes.at(-1)).toMatchObject({
        name: module,
        params: { booking },
      });
      expect(JSON.stringify(navigationRef.getRootState())).not.toContain('evil');
    }
  });

  // Gives type and payload as a pair, with as many stops as it is called with, to fit the rows of
  // the table below.
  const link = (...locations: unknown[]) => ['NATIVE/DEEPLINK/CREATE_FTL_BOOKING', { locations }];
  test('without their fields, or with unreadable ones, change nothing', async () => {
    const { state } = await launch({ frontPage: false, customer: employeeOf('ID') });
    const broken = [
      ['COMMON/SWITCH_ACCOUNT', '{'],
      ['COMMON/SWITCH_ACCOUNT', { company_id: 0 }],
      ['SWITCH_ACCOUNT_FAILURE', {}],
      ['NATIVE/GO_TO_REIMBURSEMENT_FTL', { options: { wentFrom: 'myBookings' } }],
      ['NATIVE/DEEPLINK/CREATE_FTL_BOOKING', '{'],
      ['NATIVE/DEEPLINK/CREATE_FTL_BOOKING', { locations: 'Depot' }],
      link({}),
      link({ name: { en: 'Depot' } }),
      link({ name: 'Depot', latitude: 'south', longitude: 106.8 }),
    ] as [string, unknown][];
    for (const [type, payload] of broken) {
      const { user } = state();
      await act(async () => {
        const before = state();
        // Calls the handler directly instead of going through the host, so state can be compared
        // right before and after it, with no other update in between.
        handleHostEvent({ type, payload });
        // Type and payload stand on both sides so that a failure names the row; the comparison
        // itself is the third entry.
        expect([type, payload, state() === before]).toEqual([type, payload, true]);
      });
      expect(state().user.access_token).toBe(user.access_token);
    }
  });

  test('sign-out leaves neither addresses nor unread messages to the next guest', async () => {
    const { host, state } = await launch({ frontPage: false });
    await act(async () => {
      news.unreadSupportChat(host, 3);
      // Not awaited, so the sign-out follows at once. The address must be gone all the same, and
      // not turn up in the list afterwards.
      recentStore.addRecentlyLocation({ address: 'Depot', recipientName: 'Sari' });
      host.emit('COMMON/LOG_OUT');
    });
    expect(await recentStore.getRecentlyLocationList()).toEqual([]);
    expect(state().setting.freshChatUnreadMessage).toBe(0);
  });

  test('a failed account switch can be tried again', async () => {
    const { host, state } = await launch({ customer: employeeOf('ID') });
    const accountId = employeeOf('ID').companies[0]!.id;
    await act(async () => host.emit('SWITCH_ACCOUNT_FAILURE', { accountId, atStep: 'x' }));
    await fireEvent.press(await screen.findByText('Retry'));
    // The retry hands the account and the step from the failure event back to the host, as one
    // call with these two arguments.
    expect(host.callsOf('switchAccountForNetWorking')).toEqual([[accountId, 'x']]);
    await waitFor(() => expect(screen.queryByText('Retry')).toBeNull());
    expect(state().user.company?.id).toBe(accountId);
  });
});

describe('with a form that has a destination', () => {
  // One test below goes over to fake timers, which would otherwise stay on for the tests after it,
  // also when it fails halfway.
  afterEach(() => jest.useRealTimers());

  // Launches without front page and writes a destination into the first stop. The pickup is
  // awaited first, since the first step fills it in on its own after opening.
  const fill = async () => {
    const app = await launch({ frontPage: false });
    const form = () => app.state().vehicle.firstStep;
    await waitFor(() => expect(form().pickupLocation.address).toBeTruthy(), { timeout: 5000 });
    const key = form().locationPickerList[0]!.key;
    await act(() =>
      rootStore.dispatch(updateFirstStepLocation({ key, data: { address: 'Depot' } })),
    );
    // The destination is a function too, so it reads the form as it is when called, and can show
    // whether the entry survived.
    return { ...app, destination: () => form().locationPickerList[0]?.address };
  };

  test('root views that overlap: the newest navigates and hears, whichever goes', async () => {
    const { host, destination } = await fill();
    // The key makes React treat each name as an App of its own. Leaving a name out of the list
    // unmounts that view, and the others stay mounted.
    const view = (key: string, values?: Launch) => <App key={key} {...host.launchValues(values)} />;
    const views = {
      first: view('first'),
      profile: view('profile', { navigationConfig: { module: 'user_profile_module' } }),
      second: view('second'),
    };
    // Switched on after fill, which waits in real time for the pickup.
    jest.useFakeTimers();
    const show = async (...names: (keyof typeof views)[]) => {
      await screen.rerender(<View>{names.map((name) => views[name])}</View>);
      await settled();
      await settled(150);
    };
    await show('first');
    // The view from fill has been replaced by a new tree, so the key is read again. 'Dock' differs
    // from the 'Depot' of fill, and finding it at the end shows that this later entry was kept.
    const { key } = rootStore.getState().vehicle.firstStep.locationPickerList[0]!;
    await act(() =>
      rootStore.dispatch(updateFirstStepLocation({ key, data: { address: 'Dock' } })),
    );

    await show('first', 'profile');
    const payload = { navigationConfig: { stack: 'MyBookingsScreen' } };
    await act(async () => host.emit('NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', payload));
    // Both views are mounted, but the push reaches the newer one: its route is added above the
    // profile.
    expect(openRoutes()).toEqual(['user_profile_module', 'general_module']);

    await show('first');
    // With the newer view gone, navigation points at the older again, whose stack shows no trace
    // of the push.
    expect(openRoutes()).toEqual(['creation_stack']);

    await show('first', 'second');
    // Now the older view goes first. Its unmount must not take away the navigation or the
    // listening that belong to the newer one.
    await show('second');
    await act(async () => news.notificationCentre(host));
    expect(openRoutes()).toEqual(['creation_stack', 'notification_center']);
    expect(destination()).toBe('Dock');
  });

  test('the back button closes a root view over another, and moves nothing beneath', async () => {
    // A Set keeps the order of subscription and lets remove delete exactly one listener, so it can
    // stand for the list that React Native keeps.
    const listeners = new Set<unknown>();
    jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    });
    const close = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
    const { host } = await fill();
    const first = <App key="first" {...host.launchValues()} />;
    const profile = host.launchValues({ navigationConfig: { module: 'user_profile_module' } });
    await screen.rerender(<View>{first}</View>);
    await settled();
    // Held before the second view mounts, because the shared ref then points to that view. The
    // container beneath can still be read through this variable.
    const beneath = navigationRef.current;
    const before = beneath?.getRootState();

    await screen.rerender(<View>{[first, <App key="profile" {...profile} />]}</View>);
    await settled();
    // React Native asks the newest back listener first and stops at the first that returns true.
    // Reversing the set and using some does the same.
    const newestFirst = [...listeners].reverse() as (() => boolean)[];
    const press = () => act(async () => void newestFirst.some((listener) => listener()));
    await press();
    // One press has to close the top view once and leave the stack beneath equal to what it was.
    expect([close.mock.calls.length, beneath?.getRootState()]).toEqual([1, before]);
    // The host takes it away a moment later.
    await press();
    // A second press before the view is gone must not close once more, which would take away the
    // view beneath as well.
    expect(close).toHaveBeenCalledTimes(1);
  });

  describe('what throws while it is drawn', () => {
    const WRONG = 'Oops something went wrong';
    // Spied on once for the whole group, so the calls have to be cleared before each test for the
    // counts to start at zero.
    const report = jest.spyOn(crashReporter, 'captureException');
    beforeEach(() => {
      report.mockClear();
      // React writes errors caught while drawing to console.error, which would fill the output
      // with failures that are meant.
      jest.spyOn(console, 'error').mockImplementation();
    });

    test('a screen: is reported, and leads back', async () => {
      const { destination } = await fill();
      // React cannot draw a plain object as text, so this title throws while the screen is drawn.
      // The cast gets it past the type check.
      await act(async () => openRoute('web_view', { title: {} as string }));
      expect(screen.getByText(WRONG)).toBeTruthy();
      expect(report).toHaveBeenCalledTimes(1);
      await fireEvent.press(screen.getByText('Go Back'));
      expect(openRoutes()).toEqual(['creation_stack']);
      expect(destination()).toBe('Depot');
    });

    test('the first step itself: keeps the form for another try', async () => {
      const { state, destination } = await fill();
      // Kept so that the good list can be offered again once the broken one has made the step
      // fail.
      const { serviceList, serviceSetting } = state().vehicle.firstStep;
      const offer = (data: unknown) =>
        act(() =>
          rootStore.dispatch({
            type: 'firstStep/setServiceList',
            payload: { ...serviceSetting, data },
          }),
        );
      // Services whose name is an object break the first step itself, with no route above it to go
      // back from. That is why it offers another try instead.
      await offer(serviceList.map((service) => ({ ...service, name: {} })));
      expect(screen.getByText(WRONG)).toBeTruthy();
      // The good list has to be in the store before the button is pressed, or the step would throw
      // again on the same data.
      await offer(serviceList);
      await fireEvent.press(screen.getByText('Try Again'));
      expect(screen.queryByText(WRONG)).toBeNull();
      expect(destination()).toBe('Depot');
    });

    test('a modal: is closed with a message, and the next one shows', async () => {
      const { state } = await fill();
      const show = (errorMsg: unknown) =>
        act(() =>
          rootStore.dispatch(toggleFullScreenView({ name: 'ERROR', errorMsg: errorMsg as string })),
        );
      await show({ code: 7 });
      expect(screen.getByText(WRONG)).toBeTruthy();
      // The modal's name is cleared as well as its drawing replaced, as otherwise the layout would
      // still count the broken modal as open.
      expect(state().setting.fullScreenLayout.viewModalName).toBe('');
      // A readable message afterwards shows that one failure does not keep later modals from being
      // drawn.
      await show('Closed today');
      expect(await screen.findByText('Closed today')).toBeTruthy();
    });

    test('a popup: is closed, and the step stays', async () => {
      const { state } = await fill();
      // A number for popup_items makes the popup throw while it is drawn, and the cast hides this
      // from the types.
      const childProps = { data: { popup_items: 7 } as never };
      await act(() =>
        rootStore.dispatch(openLayer({ name: LAYER_NAME.FIRST_STEP_EYE_POPUP, childProps })),
      );
      expect(report).toHaveBeenCalledTimes(1);
      expect(state().vehicle.app.layerFullScreen.name).toBe('');
      // The error is caught around the popup. Had it reached the step, the broken screen would
      // stand in its place.
      expect(screen.queryByTestId('broken_screen')).toBeNull();
    });
  });
});
