/*
 * Plays the account flows of the profile module against the sandbox: signing out, editing,
 * changing a password and deleting the account. A test begins with `open`, which renders the app
 * and hands back the host, the store and the requests sent. It then taps by label and checks what
 * the screen shows, what went out and what the host was told. Timers are fake, so a delay passes
 * only when a test lets it with `settled`.
 */
import { Axios } from '@common/api/httpClient';
import { navigationRef, type RootParams } from '@common/navigation/navigation';
import { setForgotPasswordCallback } from '@common/state/actions';
import { recentStore } from '@common/utils/recentStore';
import type { HostOptions } from '@sandbox/host/host';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { employeeOf, personOf } from '@sandbox/world/people';
import { fireEvent, screen } from '@testing-library/react-native';
import { App } from './App';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Takes the last match, since a label can be in the tree more than once, as with a button and the
 * dialog above it. Each tap settles before the next label is looked up, because it may be what
 * brings that label in.
 */
const press = async (...labels: string[]) => {
  for (const label of labels) {
    await fireEvent.press(screen.getAllByText(label).at(-1)!);
    await settled();
  }
};
const type = (name: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(name), text);

/**
 * Without `params` it goes in through the menu, as a customer does; with them the module opens
 * directly on the given `stack`.
 */
const open = async (options?: HostOptions, params?: RootParams['user_profile_module']) => {
  const opened = openSandbox(options);
  const serverConfig = { allow_user_delete_account: true };
  opened.store.dispatch({ type: 'app/setServerConfig', payload: serverConfig });
  await renderScreen(<App route={{ params }} />);
  // `App` holds its screens back for 50 ms; before that there is nothing to press.
  await settled(50);
  if (!params) await press('Manage Your Account');
  // Refuses one request to the path. It has to be queued right before the step it is meant for, or
  // an earlier request uses it up.
  const fail = (path: string) =>
    opened.sandbox.trouble.replies.push({ path, status: 500, body: { message: 'Down' }, times: 1 });
  return { ...opened, fail };
};

const saveNewPassword = async () => {
  await type('New Password', 'secret-2');
  await type('Confirm New Password', 'secret-2');
  // Pressed twice, yet the tests that count requests expect a single PUT from it.
  await press('Save Changes', 'Save Changes');
  await settled(500);
};
const closeDialog = () => fireEvent.press(screen.getByTestId('dialog_backdrop'));
const CHANGED = 'Your password has successfully been changed.';

test('a refused sign-out still forgets the customer, and tells the host 200 ms later', async () => {
  const { host, store, fail } = await open();
  await recentStore.addRecentlyLocation({ address: 'Home' });
  fail('sign_out');
  await press('Sign Out', 'Log out');
  expect(Axios.getHeader().Authorization).toBeUndefined();
  // Searches the whole store as text, so her name or token left in any part of it is found.
  expect(JSON.stringify(store.getState())).not.toMatch(/Wijaya|Bearer/);
  expect(await recentStore.getRecentlyLocationList()).toEqual([]);
  // The host must not hear of it at once: the call is due only after the 200 ms below.
  expect(host.callsOf('onUserSignedOut')).toHaveLength(0);
  await settled(200);
  expect(host.callsOf('onUserSignedOut')).toHaveLength(1);
});

test('two quick saves of a partial account go back once', async () => {
  // The missing email makes the account a partial one, and the first save stops at the required
  // field without a request.
  const { host, sandbox, sent } = await open({ customer: { ...personOf('ID'), email: '' } });
  await press('Edit Profile', 'Save Changes');
  expect(screen.getByText('This field is required')).toBeTruthy();
  expect(sent('PUT')).toHaveLength(0);
  await settled(500);

  await type('Email Address', 'new@example.com');
  // Keeps the first save unanswered while the second is pressed, so both go out and both succeed.
  sandbox.trouble.delay = 100;
  await press('Save Changes', 'Save Changes');
  await settled(100);
  await settled(400);
  await settled(100);
  expect(sent('PUT').map(({ status }) => status)).toEqual([200, 200]);
  expect(host.state.customer?.email).toBe('new@example.com');
  expect(host.callsOf('trackMoEngagePartialToFullAccount')).not.toHaveLength(0);
  // One step back from the form leads here; a second would have left this screen.
  expect(navigationRef.getCurrentRoute()?.name).toBe('ProfileOptionsScreen');
});

test('outside working hours the chat leads to the form', async () => {
  await open();
  await press('Edit Profile', 'sari.wijaya@example.com', 'Chat with CS');
  await settled(800);
  // The form opens with the message for the field that was tapped, here the email address.
  expect(navigationRef.getCurrentRoute()?.params).toEqual({
    stack: 'CustomerServiceScreen',
    customerService: { defaultMessage: 'I want to change my email address' },
  });
});

test('a changed password is a success even when the customer cannot be loaded', async () => {
  const { sent, fail } = await open();
  await press('Change Password');
  await type('Old Password', 'sandbox');
  // Queued after the form has opened, so that it hits the loading that follows the change and not
  // the one at the start.
  fail('catalog/customers/me');
  await saveNewPassword();
  expect(screen.getByText(CHANGED)).toBeTruthy();
  expect(sent('PUT')).toHaveLength(1);
});

test('after a forgotten password, Save repeats only what has failed', async () => {
  const params = { stack: 'ChangePasswordScreen', options: { oldPassword: '1234' } };
  const { host, sandbox, store, sent, fail } = await open(
    { customer: employeeOf('ID'), companyId: 501 },
    params,
  );
  const func = jest.fn();
  store.dispatch(setForgotPasswordCallback({ func }));
  // Has to equal the `oldPassword` in `params`, which stands in for the field the customer would
  // fill in.
  sandbox.world.accounts[1002] = { password: '1234' };
  fail('catalog/customers/me');
  await saveNewPassword();
  expect(screen.getByText('Down')).toBeTruthy();
  await closeDialog();
  await press('Save Changes');
  // Still one PUT after the second Save: the password was already changed, and only loading the
  // customer is repeated.
  expect(sent('PUT')).toHaveLength(1);

  await closeDialog();
  expect(host.callsOf('onUserChangedPasswordAfterForgot')).toHaveLength(1);
  await settled(300);
  // The waiting callback is told of the success once, and is then taken out of the store so that
  // it can't run again.
  expect(func.mock.calls).toEqual([[true]]);
  expect(store.getState().setting.forgotPasswordCallback).toBeUndefined();
});

test('a forgotten password whose change went unanswered doesn’t keep her on the screen', async () => {
  const params = { stack: 'ChangePasswordScreen', options: { oldPassword: '1234' } };
  const { sandbox } = await open({}, params);
  sandbox.world.accounts[1001] = { password: '1234' };
  // The first save gets no reply, so no success may show; the second one has to end in it,
  // although she can't enter another old password.
  sandbox.trouble.replies.push({ path: 'customers/me', isLost: true, times: 1 });
  await saveNewPassword();
  expect(screen.queryByText(CHANGED)).toBeNull();
  await closeDialog();
  await press('Save Changes');
  expect(screen.getByText(CHANGED)).toBeTruthy();
});

test('a refused deletion check is told as a title and a description', async () => {
  await open({ customer: employeeOf('ID') });
  await press('More', 'Delete Account');
  expect(screen.getByText('This account cannot be deleted yet')).toBeTruthy();
  expect(screen.getByText(/^It belongs to a company\. Ask/)).toBeTruthy();
});

test('a deletion sends the reasons in their order, and its failure shows for three seconds', async () => {
  const { sent, fail } = await open();
  await press(
    'More',
    'Delete Account',
    'I have another account',
    'I no longer send goods',
    'Continue',
  );
  await press('Yes, I want to permanently delete my account and associated data.', 'Continue');
  await type('Password', 'sandbox');
  await press('Delete Account & Data');
  // Closed before the request goes out: that takes it back.
  await fireEvent.press(screen.getByLabelText('Close'));
  await settled(500);
  expect(sent('DELETE')).toHaveLength(0);

  // The password isn't typed again: the body below shows that it outlasted the closed dialog.
  await press('Continue');
  fail('delete_account');
  await press('Delete Account & Data');
  await settled(500);
  // The order counts here: the same ids as 1, 3 would fail.
  expect(sent('DELETE')[0]?.body).toEqual({ delete_reason_ids: [3, 1], password: 'sandbox' });
  expect(screen.getByText(/^Something went wrong/)).toBeTruthy();
  await settled(3000);
  expect(screen.queryByText(/^Something went wrong/)).toBeNull();
});
