import { provideNetworkStatus } from '@common/platform/network';
import type { ApiError } from '@common/state/types';
import { openSandbox } from '@sandbox/testing';
import { isUnknown, makeSure } from './unheard';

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
const STUCK = new Promise(() => {});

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
  expect([await end, left]).toEqual([outcome, []]);
});
