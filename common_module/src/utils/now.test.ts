import { askTime, now } from './now';

const MINUTE = 60_000;

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2027-03-04T09:00:00.400Z') }));

/** The services' clock is ahead by so much. Tells by how much the app's then is. */
const ask = (ahead: number, took = 200, headers = {}) => {
  const hear = askTime();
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

test('an answer that the phone may have kept, or one without a time, says nothing', () => {
  expect(ask(0)).toBe(0);
  expect(ask(-60 * MINUTE, 5, { 'cache-control': 'public, max-age=3600' })).toBe(0);
  expect(ask(-60 * MINUTE, 5, { date: undefined })).toBe(0);
  expect(ask(MINUTE, 5, { 'cache-control': 'max-age=0, private' })).toBeGreaterThan(0);
});
