/*
 * Runs checkLogin against a sandbox store whose native host is played by the test. The first test
 * presses with a customer signed in, so a callback runs at once unless the press comes too soon.
 * The second starts as a guest and answers the login popup itself, once by signing in and once
 * with a forgotten password.
 */
import { openSandbox } from '@sandbox/testing';
import { personOf } from '@sandbox/world/people';
import { LocationProviderThunkAction } from './operations';

const { checkLogin } = LocationProviderThunkAction;

// The gate remembers the last press of the test before.
let now = Date.now();
beforeEach(() => {
  // The gate is one per module and outlives a test, so the clock moves on by 60 s, well past its
  // 1000 ms window.
  now += 60_000;
  jest.useFakeTimers({ now, doNotFake: ['queueMicrotask', 'nextTick'] });
});
afterEach(() => {
  jest.runAllTimers();
  jest.useRealTimers();
});

test('a second press within a second does nothing, whichever control it was on', () => {
  const { store } = openSandbox();
  const [first, second, third] = [jest.fn(), jest.fn(), jest.fn()];
  store.dispatch(checkLogin(first));
  jest.advanceTimersByTime(800);
  store.dispatch(checkLogin(second));
  // The third press comes 2000 ms after the first and 1200 ms after the ignored one.
  jest.advanceTimersByTime(1200);
  store.dispatch(checkLogin(third));
  expect([first, second, third].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 1]);
});

test('a guest goes on after signing in, or after choosing a new password', () => {
  const { store, host } = openSandbox({ customer: null });
  const goOn = jest.fn();
  store.dispatch(checkLogin(goOn));
  expect(goOn).not.toHaveBeenCalled();
  host.signIn(personOf('ID'));
  expect(goOn).toHaveBeenCalledTimes(1);
  const events = host.callsOf('trackEvent').map(([event]) => JSON.stringify(event));
  // Signing in reports twice, each time with an AppsFlyer and a Firebase event.
  expect(events).toHaveLength(4);
  expect(events.join()).toContain('Sign_In_Saved_Location_Press');

  jest.advanceTimersByTime(1000);
  store.dispatch(checkLogin(goOn));
  // The popup's callback is taken from the last native call, so the test can give the answer
  // itself.
  const answer = host.calls.at(-1)?.args.find((one) => typeof one === 'function') as (
    ...args: unknown[]
  ) => void;
  answer({}, 'forgot_password');
  // A forgotten password only stores the callback; it runs when the stored function is called.
  expect(goOn).toHaveBeenCalledTimes(1);
  store.getState().setting.forgotPasswordCallback?.();
  expect(goOn).toHaveBeenCalledTimes(2);
});
