/*
 * Exercises the `Axios` client through axios's own fetch adapter, with `serve` in place of the
 * network. A test sets `answer` to choose the response and reads the latest request from `sent`.
 * `beforeEach` renews the answer, the adapter, the host and the network status. The client itself
 * is shared, so its headers, token, store and sign-in pause carry over from one test to the next.
 */
import { env } from '@common/env';
import { provideHost } from '@common/platform/hostModules';
import { provideNetworkStatus } from '@common/platform/network';
import type { AppStore, Id } from '@common/state/types';
import { getAdapter } from 'axios';
import { Axios } from './httpClient';
import { unreadableAnswer } from './replies';

jest.mock('@common/platform/os', () => ({ isIOS: false }));

const showLoginScreen = jest.fn();
let answer: { status: number; body?: unknown };
let sent: Request;

/**
 * Replies with `answer` as it stands when the request arrives, so a test must set it beforehand.
 * Text goes out unchanged, which allows pages and XML; other bodies become JSON.
 */
const serve = async (input: URL | Request | string) => {
  sent = input as Request;
  const { status, body } = answer;
  return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
};

/**
 * Turns a rejection into a plain result that a test can compare. A request that succeeds gives its
 * body instead.
 */
const failureOf = (status: number, body?: unknown, url = `${env.ROOT_API}/x`) => {
  answer = { status, body };
  return Axios.request({ url }).catch((failure: unknown) => failure);
};

// Lets the tests step over the pause between two login screens without waiting.
jest.useFakeTimers();

beforeEach(() => {
  showLoginScreen.mockClear();
  answer = { status: 200, body: {} };
  Axios.setAdapter(getAdapter('fetch', { env: { fetch: serve } }));
  provideHost({ modules: { HostBridge: { showLoginScreen } }, events: jest.fn() });
  provideNetworkStatus(async () => true);
});

test('gives the body and puts list parameters into one pair of brackets', async () => {
  answer.body = { id: 7 };
  // Both spellings must come out alike: `ids` gains its brackets, and 'company_ids[]' doesn't get
  // a second pair.
  const params = { ids: [1, 2], 'company_ids[]': [12] };
  expect(await Axios.request({ url: `${env.ROOT_API}/x`, params })).toEqual({ id: 7 });
  expect(decodeURIComponent(sent.url)).toBe(`${env.ROOT_API}/x?ids[]=1&ids[]=2&company_ids[]=12`);
});

// Each case gives a title, the HTTP status, the body and the expected error. In the second one the
// body's 409 wins over the HTTP status 400, and its `code` comes back as `errorCode`. Of several
// messages the texts are joined by line breaks and the empty record is left out.
test.each<[string, number, unknown, object]>([
  ['a message hides the code', 400, { message: 'No', code: 1 }, { message: 'No', status: 400 }],
  [
    'without a message the body names the status',
    400,
    { error: 'Taken', code: 4500, statusCode: 409 },
    { message: 'Taken', status: 409, errorCode: 4500 },
  ],
  ['a text body', 503, 'Down', { message: 'Down', status: 503 }],
  ['no body', 500, '', { message: '', status: 500 }],
  ['a record for a message', 500, { error: { code: 7 } }, { message: '', status: 500 }],
  [
    'several messages',
    400,
    { message: ['No', {}, 'Never'] },
    { message: 'No\nNever', status: 400 },
  ],
  ['a proxy’s page', 502, '\n<html><h1>Bad Gateway</h1></html>', { message: '', status: 502 }],
  ['a page that claims success', 200, '<!DOCTYPE html><p>Wi-Fi', unreadableAnswer()],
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
  // A check that fails itself doesn't count as a lost network, so the server's own answer is
  // reported.
  provideNetworkStatus(() => Promise.reject(new Error('broken')));
  expect(await failureOf(500, { message: 'No' })).toEqual({ status: 500, message: 'No' });
});

test('asks for sign-in once for a burst of refused requests', async () => {
  const bookings = `${env.ROOT_API}/booking-entry/bookings`;
  // This code at the bookings address is a 401 that must not open the login screen.
  await failureOf(401, { code: 4030 }, bookings);
  expect(showLoginScreen).not.toHaveBeenCalled();

  await Promise.all([failureOf(401), failureOf(401), failureOf(401, { code: 4031 }, bookings)]);
  expect(showLoginScreen).toHaveBeenCalledTimes(1);

  // By now the pause is over, so the next refusal opens the screen again.
  jest.advanceTimersByTime(2500);
  await failureOf(401);
  expect(showLoginScreen).toHaveBeenCalledTimes(2);
});

test('keeps the shared headers, and drops a token that the server calls expired', async () => {
  Axios.setAuthorizationHeader('Bearer t');
  Axios.setHeader({ 'country-code': 'ID', 'Accept-Language': 'id' });
  // Setting undefined removes the header, and the others stay.
  Axios.setHeader({ 'country-code': undefined });
  await failureOf(401, { error: 'Who are you?' });
  expect(sent.headers.get('authorization')).toBe('Bearer t');
  expect(sent.headers.get('accept-language')).toBe('id');
  expect(sent.headers.has('country-code')).toBe(false);

  expect(await failureOf(401, { error: '401 Unauthorized' })).toMatchObject({ status: 401 });
  expect(Axios.getHeader()).not.toHaveProperty('Authorization');
});

test('names the area to the catalogue only', async () => {
  // The store hands out this same object, so a change to `currentAreaId` below is seen without
  // another `setStore`.
  const setting = { currentAreaId: null as Id | null };
  Axios.setStore({ getState: () => ({ setting, user: {} }) } as AppStore);
  const areaSentTo = async (url: string) => {
    await Axios.request({ url });
    return sent.headers.get('area-id');
  };
  expect(await areaSentTo(`${env.ROOT_API}/v1/catalog/x`)).toBe(null);
  setting.currentAreaId = 5;
  expect(await areaSentTo(`${env.ROOT_API}/v1/catalog/x`)).toBe('5');
  // The area is still 5 here: it is the path outside the catalogue that keeps the header away.
  expect(await areaSentTo(`${env.ROOT_API}/x`)).toBe(null);
});

test('tells the version of an answer, and that somebody else has changed it', async () => {
  const change = () => Axios.makeApiRequest('put', `${env.ROOT_API}/x`, { a: 1 });
  // `makeApiRequest` gives the data together with the status, where `request` gives the body
  // alone.
  expect(await change()).toMatchObject({ data: {}, status: 200 });
  answer = { status: 412, body: { message: 'No', code: 3 } };
  // For a 412 a fixed text replaces the server's 'No', while its code is kept.
  await expect(change()).rejects.toMatchObject({
    message: 'Precondition Failed: Resource has been modified by another user.',
    status: 412,
    code: 3,
  });
});

// Neither body is JSON, yet each comes back unchanged; being text isn't enough to make an answer
// unreadable, as an HTML page is.
test.each(['2.14.0', '<?xml version="1.0"?><PostResponse/>'])('%s is a reply', async (body) => {
  expect(await failureOf(200, body)).toBe(body);
});

describe('the tokens', () => {
  const EXPIRED = { error: '401 Unauthorized' };
  const tokensSent = () => [sent.headers.get('authorization'), sent.headers.get('fcm-token')];

  beforeEach(() => {
    // Outlasts the pause that an earlier test may have begun, which would hold back a login screen
    // expected here.
    jest.advanceTimersByTime(60_000);
    Axios.setAuthorizationHeader('Bearer old');
    Axios.setHeader({ 'Fcm-Token': 'push', 'Accept-Language': 'id' });
  });

  test('go to the service alone, and only its refusal counts', async () => {
    // The same refusal is tried at a foreign address and then at the service's own, so the address
    // alone makes the difference.
    await failureOf(401, EXPIRED, 'https://bank.example/pay');
    expect(tokensSent()).toEqual([null, null]);
    expect(showLoginScreen).not.toHaveBeenCalled();

    await failureOf(401, EXPIRED);
    expect(tokensSent()).toEqual(['Bearer old', 'push']);
    expect(showLoginScreen).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['https://desk.example/tickets', 'Basic abc'],
    [`${env.ROOT_API}/banks`, ''],
  ])('give way to the request’s own at %s, and outlive its refusal', async (url, Authorization) => {
    // An `Authorization` given with the request takes the place of the shared token even when it
    // is empty. The refusal then concerns that value, so the shared token has to survive it.
    answer = { status: 401, body: EXPIRED };
    await Axios.request({ url, headers: { Authorization } }).catch(() => {});
    expect(sent.headers.get('authorization')).toBe(Authorization);
    expect(Axios.getHeader().Authorization).toBe('Bearer old');
  });

  test('stay away from a prepared request, as do the other shared headers', async () => {
    // The address is the service's own, so it is `ownHeadersOnly` that keeps the tokens out.
    await Axios.request({ url: env.ROOT_API, headers: { Signature: 's' }, ownHeadersOnly: true });
    expect(sent.headers.get('signature')).toBe('s');
    expect([...tokensSent(), sent.headers.get('accept-language')]).toEqual([null, null, null]);
  });

  test('a late refusal of the old one leaves a new sign-in alone', async () => {
    // Not awaited on purpose: the new token is set while this request, which carries the old one,
    // is still under way.
    const late = failureOf(401, EXPIRED);
    Axios.setAuthorizationHeader('Bearer new');
    expect(await late).toMatchObject({ status: 401 });
    expect(sent.headers.get('authorization')).toBe('Bearer old');
    expect(Axios.getHeader().Authorization).toBe('Bearer new');
    expect(showLoginScreen).not.toHaveBeenCalled();
  });
});
