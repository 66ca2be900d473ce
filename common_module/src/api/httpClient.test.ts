import { provideHost } from '@common/platform/hostModules';
import { provideNetworkStatus } from '@common/platform/network';
import type { AppStore, Id } from '@common/state/types';
import { getAdapter } from 'axios';
import { Axios } from './httpClient';

jest.mock('@common/platform/os', () => ({ isIOS: false }));

const showLoginScreen = jest.fn();
let answer: { status: number; body?: unknown };
let sent: Request;

const serve = async (input: URL | Request | string) => {
  sent = input as Request;
  const { status, body } = answer;
  return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
};

const failureOf = (status: number, body?: unknown, url = 'http://api/x') => {
  answer = { status, body };
  return Axios.request({ url }).catch((failure: unknown) => failure);
};

beforeEach(() => {
  jest.useFakeTimers();
  answer = { status: 200, body: {} };
  Axios.setAdapter(getAdapter('fetch', { env: { fetch: serve } }));
  provideHost({ modules: { HostBridge: { showLoginScreen } }, events: jest.fn() });
  provideNetworkStatus(async () => true);
});

test('gives the body and puts list parameters into one pair of brackets', async () => {
  answer.body = { id: 7 };
  const params = { ids: [1, 2], 'company_ids[]': [12] };
  expect(await Axios.request({ url: 'http://api/x', params })).toEqual({ id: 7 });
  expect(decodeURIComponent(sent.url)).toBe('http://api/x?ids[]=1&ids[]=2&company_ids[]=12');
});

test.each<[string, number, unknown, object]>([
  ['a message hides the code', 400, { message: 'No', code: 1 }, { message: 'No', status: 400 }],
  [
    'without a message the body names the status',
    400,
    { error: 'Taken', code: 4500, statusCode: 409 },
    { message: 'Taken', status: 409, errorCode: 4500 },
  ],
  ['a text body', 503, 'Down', { message: 'Down', status: 503 }],
  ['no body', 500, '', { status: 500 }],
  [
    'a refused booking keeps its data',
    423,
    { code: '4031', message: '', data: { popupType: 'ar_bp_snb' } },
    { message: '', data: { popupType: 'ar_bp_snb' } },
  ],
])('maps a failure: %s', async (_, status, body, expected) => {
  expect(await failureOf(status, body)).toEqual(expected);
});

test('reports a lost network whatever the server said', async () => {
  provideNetworkStatus(async () => false);
  expect(await failureOf(500, { message: 'No' })).toEqual({
    status: 4004,
    message: 'network error',
  });
  provideNetworkStatus(() => Promise.reject(new Error('broken')));
  expect(await failureOf(500, { message: 'No' })).toEqual({ status: 500, message: 'No' });
});

test('asks for sign-in once for a burst of refused requests', async () => {
  const bookings = 'http://api/booking-entry/bookings';
  await failureOf(401, { code: 4030 }, bookings);
  expect(showLoginScreen).not.toHaveBeenCalled();

  await Promise.all([failureOf(401), failureOf(401), failureOf(401, { code: 4031 }, bookings)]);
  expect(showLoginScreen).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(2500);
  await failureOf(401);
  expect(showLoginScreen).toHaveBeenCalledTimes(2);
});

test('keeps the shared headers, and drops a token that the server calls expired', async () => {
  Axios.setAuthorizationHeader('Bearer t');
  Axios.setHeader({ 'country-code': 'ID', 'Accept-Language': 'id' });
  Axios.setHeader({ 'country-code': undefined });
  await failureOf(401, { error: 'Who are you?' });
  expect(sent.headers.get('authorization')).toBe('Bearer t');
  expect(sent.headers.get('accept-language')).toBe('id');
  expect(sent.headers.has('country-code')).toBe(false);

  expect(await failureOf(401, { error: '401 Unauthorized' })).toMatchObject({ status: 401 });
  expect(Axios.getHeader()).not.toHaveProperty('Authorization');
});

test('names the area to the catalogue only', async () => {
  const setting = { currentAreaId: null as Id | null };
  Axios.setStore({ getState: () => ({ setting }) } as AppStore);
  const areaSentTo = async (url: string) => {
    await Axios.request({ url });
    return sent.headers.get('area-id');
  };
  expect(await areaSentTo('http://api/v1/catalog/x')).toBe(null);
  setting.currentAreaId = 5;
  expect(await areaSentTo('http://api/v1/catalog/x')).toBe('5');
  expect(await areaSentTo('http://api/x')).toBe(null);
});

test('tells the version of an answer, and that somebody else has changed it', async () => {
  const change = () => Axios.makeApiRequest('put', 'http://api/x', { a: 1 });
  expect(await change()).toMatchObject({ data: {}, status: 200 });
  answer = { status: 412, body: { message: 'No', code: 3 } };
  await expect(change()).rejects.toMatchObject({
    message: 'Precondition Failed: Resource has been modified by another user.',
    status: 412,
    code: 3,
  });
});
