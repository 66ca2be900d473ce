/*
 * Drives `makeSure` through writes that fail, with a scripted `find` that tells what each later
 * look sees. The clock is faked, because `makeSure` pauses before it looks and limits how long a
 * look may take. So a test starts the call, runs the timers out and only then awaits the result.
 * Later calls with the same subject check what was remembered of the earlier write.
 */
import { provideNetworkStatus } from '@common/platform/network';
import type { ApiError } from '@common/state/types';
import { openSandbox } from '@sandbox/testing';
import { isEarlierDone, isUnknown, makeSure } from './unheard';

beforeEach(() => {
  openSandbox();
  jest.useFakeTimers();
});
afterEach(() => {
  provideNetworkStatus();
  jest.useRealTimers();
});

const LOST: ApiError = { message: 'Network Error' };
const DOWN = new Error('Down');
/**
 * Never settles, so only the time limit on a look can end it.
 */
const STUCK = new Promise(() => {});

// `looks` holds what successive looks meet: undefined is "nothing found", DOWN is thrown. The last
// look decides, so DOWN then undefined ends as LOST, while undefined then DOWN ends as unknown.
test.each<
  [what: string, failure: ApiError, looks: unknown[], outcome: unknown, isOnline?: boolean]
>([
  ['was refused', { status: 422 }, [], { status: 422 }],
  ['never left the phone', { status: 4004 }, [], { status: 4004 }, false],
  ['was carried out', LOST, ['done'], 'done'],
  ['was carried out late', { status: 504 }, [undefined, 'done'], 'done'],
  ['can be seen later', { status: 4004 }, [DOWN, 'done'], 'done'],
  ['was not carried out', LOST, [DOWN, undefined], LOST],
  ['can’t be seen', LOST, [undefined, DOWN], 'unknown'],
  ['can’t be seen on a dead line', LOST, [STUCK, STUCK], 'unknown'],
])('a write that %s', async (_, failure, looks, outcome, isOnline = true) => {
  provideNetworkStatus(async () => isOnline);
  // Copied because `shift` would empty the table's own row.
  const left = [...looks];
  const find = async () => {
    const seen = left.shift();
    if (seen === DOWN) throw seen;
    return seen;
  };
  const end = makeSure(() => Promise.reject(failure), find).catch((error) =>
    isUnknown(error) ? 'unknown' : error,
  );
  await jest.runAllTimersAsync();
  // An empty `left` proves that no look was saved. A refused or unsent write has none to begin
  // with.
  expect([await end, left]).toEqual([outcome, []]);
});

// `look` is what the earlier write's `find` meets once the next call comes, and `ends` are the
// results of two further calls. A network error keeps the earlier write remembered, so both calls
// stay unknown and nothing is sent.
test.each<[what: string, look: unknown, ends: unknown[], writes: number]>([
  ['has been carried out since', 'done', ['done', 'new'], 1],
  ['was not carried out', undefined, ['new', 'new'], 2],
  ['can’t be asked for', { message: 'Network Error' }, ['unknown', 'unknown'], 0],
  // She has been told twice, and decides.
  ['can’t be read', DOWN, ['unknown', 'new'], 1],
])('a write that %s is looked for before the next one is sent', async (_, seen, ends, writes) => {
  const about = { subject: 'tip', content: '5' };
  let isFirst = true;
  const write = jest.fn(async () => 'new');
  const find = async () => {
    // During the first call nothing is found, so it fails as LOST and stays remembered.
    if (isFirst) return undefined;
    if (typeof seen === 'object') throw seen;
    return seen;
  };
  const tell = (error: ApiError) => (isUnknown(error) ? 'unknown' : error);
  const lost = makeSure(() => Promise.reject(LOST), find, about).catch(tell);
  await jest.runAllTimersAsync();
  expect(await lost).toBe(LOST);
  isFirst = false;
  const next = () => makeSure<unknown>(write, find, about).catch(tell);
  // The calls run one after the other, as the second depends on what the first has forgotten.
  expect([await next(), await next()]).toEqual(ends);
  expect(write).toHaveBeenCalledTimes(writes);
});

test('an earlier write is not taken for another one about the same', async () => {
  let found: string | undefined;
  const give = (write: () => Promise<string>, content: string) =>
    makeSure(write, async () => found, { subject: 'tip', content }).catch((error) => error);
  const lost = give(() => Promise.reject(LOST), '5');
  await jest.runAllTimersAsync();
  await lost;
  found = 'done';
  const write = async () => 'new';
  expect(isEarlierDone(await give(write, '9'))).toBe(true);
  expect(await give(write, '9')).toBe('new');

  // Found by its own search, this write is forgotten at once, so the next one with other content
  // is simply sent.
  const foundAtOnce = give(() => Promise.reject(LOST), '5');
  await jest.runAllTimersAsync();
  expect([await foundAtOnce, await give(write, '9')]).toEqual(['done', 'new']);
});
