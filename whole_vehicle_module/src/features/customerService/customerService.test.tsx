/*
 * Tests the customer service ticket from the form down to the request that reaches a sandboxed
 * server. The first tests dispatch the submission directly and look at the request or the toast,
 * the table checks which account and routing a build and country get, and the last one goes
 * through the rendered screen. The toast is replaced by a spy before each test, so a failure shows
 * as a recorded call.
 */
import { Axios } from '@common/api/httpClient';
import { device } from '@common/platform/device';
import { Toast } from '@common/ui/Toast';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { employeeOf } from '@sandbox/world/people';
import { fireEvent, screen } from '@testing-library/react-native';
import deployment from 'deployment-settings';
import { CustomerServiceScreen } from './CustomerServiceScreen';
import { getHelpdesk } from './helpdesk';
import { submitFreshdeskTicket } from './submitFreshdeskTicket';

const { karvellonProduction, quelvantropeProduction } = deployment.identifiers;
/**
 * The values hold HTML, replacement patterns such as $1 and $&, and a template placeholder. All of
 * them have to arrive as plain text, neither expanded nor filled in.
 */
const FORM = {
  fullName: 'A <i> $1',
  emailAddress: 'a@b.co',
  phoneNumber: '1',
  message: ' <b> $& {{name}}',
};
const FAILED = "Oops, your message didn't get through. Can you try again?";

let toast: jest.SpyInstance;
beforeEach(() => {
  toast = jest.spyOn(Toast, 'show').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('a ticket goes escaped, and with nothing of the session', async () => {
  const { sandbox, store } = openSandbox();
  // Puts session headers on the shared client, so that the exact comparison below fails if one of
  // them travels to the helpdesk.
  Axios.setHeader({ 'Fcm-Token': 'push', 'Accept-Language': 'th' });
  store.dispatch({ type: 'app/setAppHeader', payload: { 'App-Version': '2.1' } });
  await store.dispatch(submitFreshdeskTicket(FORM));

  const [ticket] = sandbox.world.tickets;
  // The subject keeps the name as typed; only the description is escaped. The time has to carry
  // its offset from UTC.
  expect(ticket?.subject).toMatch(
    /^Offline message from A <i> \$1\/v2\.1\(2\.1\) on \d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/,
  );
  // Three pieces mean that the escaped name and version occur exactly twice in the description.
  expect(ticket?.description.split('A &lt;i&gt; $1/v2.1(2.1)')).toHaveLength(3);
  expect(ticket?.description).toContain('> &lt;b&gt; $&amp; {{name}}</div>');
  // The user agent is left out of the comparison; any other additional header would fail it.
  const { 'user-agent': _, ...headers } = sandbox.requests.at(-1)?.headers ?? {};
  expect(headers).toEqual({
    authorization: `Basic ${btoa('sandbox:sandbox')}`,
    tag: 'FreshdeskApiWrapper',
    'content-type': 'application/json; charset=utf8',
    accept: 'application/json',
  });
});

test('a ticket of which nothing is heard can be sent again', async () => {
  const { sandbox, store } = openSandbox();
  // The request goes out but its reply is lost, which the customer sees as the same failure
  // message.
  sandbox.trouble.replies = [{ path: '/tickets', isLost: true }];
  await store.dispatch(submitFreshdeskTicket(FORM));
  expect(toast.mock.calls).toEqual([[FAILED]]);
});

test('a build without an account sends nothing, and says so', async () => {
  const { sandbox, store } = openSandbox();
  jest.spyOn(device, 'bundleId').mockReturnValue(karvellonProduction);
  await store.dispatch(submitFreshdeskTicket(FORM));
  expect(sandbox.requests).toEqual([]);
  expect(toast.mock.calls).toEqual([[FAILED]]);
  expect(store.getState().setting.fullScreenLayout.viewModalName).toBeFalsy();
});

// The country is matched in either case, and an empty one leads to the "id" account. In the last
// row the build decides: "TH" doesn't lead to the "th" account there.
test.each([
  [
    karvellonProduction,
    'PH',
    'ph',
    { type: 'Others', responder_id: 2, custom_fields: { email: 'a@b.co' } },
  ],
  [karvellonProduction, 'th', 'th', { type: 'Manual Recovery- Successful', group_id: 1 }],
  [karvellonProduction, '', 'id', { type: 'Hotline-Freshdesk Shuttle', responder_id: 2 }],
  [quelvantropeProduction, 'TH', 'quelvantrope', { type: 'Others' }],
])('%s files tickets from "%s" with %s', (identifier, country, host, routing) => {
  // Each account is its own host name, so the host in the result shows which one was picked.
  const accounts = ['ph', 'th', 'id', 'quelvantrope'].map((name) => [
    name,
    { host: name, user: 'key', password: 'X', groupId: 1, responderId: 2 },
  ]);
  jest.replaceProperty(deployment, 'helpdesk', Object.fromEntries(accounts));
  jest.spyOn(device, 'bundleId').mockReturnValue(identifier);
  expect(getHelpdesk(country, 'a@b.co')).toMatchObject({ host, routing });
});

test('the form marks what is empty, and keeps what was typed when the helpdesk refuses', async () => {
  const customer = employeeOf('ID');
  const company = customer.companies[0];
  const { sandbox, host } = openSandbox({ customer, companyId: company?.id });
  await renderScreen(<CustomerServiceScreen />, { defaultMessage: 'New phone' });
  // The customer is an employee, so the name field starts with the company's name.
  expect(screen.getByDisplayValue(company?.name ?? '')).toBeTruthy();

  await fireEvent.changeText(screen.getByPlaceholderText('Phone number'), '');
  await fireEvent.press(screen.getByText('Submit'));
  await settled();
  expect(screen.getByTestId('ic_error')).toHaveAccessibleName('Phone number: Required');
  // An empty field stops the submission before any request is made.
  expect(sandbox.requests).toEqual([]);

  sandbox.trouble.status = 401;
  // A single space counts as filled in, so the form is sent this time and meets the 401.
  await fireEvent.changeText(screen.getByPlaceholderText('Phone number'), ' ');
  await fireEvent.press(screen.getByText('Submit'));
  await settled();
  expect(toast.mock.calls).toEqual([[FAILED]]);
  expect(screen.getByDisplayValue('New phone')).toBeTruthy();
  // A 401 from the helpdesk concerns its own account and not the customer's session, so it must
  // not open the login screen.
  expect(host.callsOf('showLoginScreen')).toEqual([]);
});
