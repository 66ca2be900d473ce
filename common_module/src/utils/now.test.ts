/*
 * Plays answers with chosen dates and headers to the clock correction, on fake timers. The
 * correction lives in the module and outlasts each test, so what one call has learnt is the
 * starting point of the next.
 */
import { askTime, now } from './now';

const MINUTE = 60_000;

// The 400 ms matter: a Date header names whole seconds, so the time told lies a little behind the
// real one.
beforeEach(() => jest.useFakeTimers({ now: Date.parse('2027-03-04T09:00:00.400Z') }));

/** The services' clock is ahead by so much. Tells by how much the app's then is. */
const ask = (ahead: number, took = 200, headers = {}, method = 'GET') => {
  const hear = askTime(method);
  const date = new Date(Date.now() + ahead).toUTCString();
  jest.advanceTimersByTime(took);
  hear({ date, ...headers });
  return now() - Date.now();
};

test.each([
  ['right', 0],
  ['20 minutes slow', 20 * MINUTE],
  ['35 minutes fast', -35 * MINUTE],
])('on a phone that is %s, a slow answer shifts nothing', (_, ahead) => {
  for (const took of [200, 40_000]) expect(Math.abs(ask(ahead, took) - ahead)).toBeLessThan(1000);
});

test.each([
  { 'cache-control': 'public, max-age=3600' },
  { 'cache-control': 'max-age=0, private, must-revalidate', etag: 'W/"1"' },
  { age: '40' },
])('an answer that may have been kept only tells that it is no earlier: %j', (headers) => {
  // A fresh answer from a service in step with the phone brings any earlier correction back to 0
  // before the case itself.
  expect(ask(0)).toBe(0);
  expect(ask(-60 * MINUTE, 5, headers)).toBe(0);
  expect(ask(60 * MINUTE, 5, headers)).toBeGreaterThan(59 * MINUTE);
});

test.each([
  ['GET', { 'cache-control': 'max-age=0, private' }, -60],
  ['POST', { etag: 'W/"1"' }, -60],
  ['GET', { date: undefined }, 0],
])('an answer to %s with %j shifts the clock by %d minutes', (method, headers, minutes) => {
  expect(ask(0)).toBe(0);
  // toBe tells -0 from 0, and adding 0 turns the first into the second.
  expect(Math.round(ask(-60 * MINUTE, 5, headers, method) / MINUTE) + 0).toBe(minutes);
});
