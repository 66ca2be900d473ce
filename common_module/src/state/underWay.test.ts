/*
 * Checks the rules for calls that overlap: which request may still act, whose outcome a waiting
 * caller receives, and what a second call about the same subject does. Answers are mostly held
 * back through `later`, so that a test sets the order in which they come. An empty object serves
 * as a new store before each test.
 */
import { setStore } from './store';
import type { AppStore } from './types';
import { createLatest, createShared } from './underWay';

beforeEach(() => setStore({} as AppStore));

/** An answer that comes when it is told to. */
const later = <Value>() => {
  let answer: (value: Value | Promise<Value>) => void = () => {};
  // The resolver is only there once `ask` has been called; an answer given earlier is lost.
  const ask = jest.fn((_previous?: Value) => new Promise<Value>((resolve) => (answer = resolve)));
  return { ask, answer: (value: Value | Promise<Value>) => answer(value) };
};

test('the newest may act until it is cancelled; who only watches overtakes nothing', () => {
  const latest = createLatest();
  let isWanted = true;
  const first = latest.begin();
  const second = latest.begin(() => isWanted);
  const watching = latest.watch();
  // `begin` has counted to 2, so the first, which holds 1, is overtaken, while the watcher holds 2
  // like the second.
  expect([first(), second(), watching()]).toEqual([false, true, true]);
  isWanted = false;
  expect([second(), watching()]).toEqual([false, true]);
  latest.cancel();
  expect(watching()).toBe(false);
});

test('whoever waits for an overtaken load goes on with the newest, at once and after it', async () => {
  const loads = createShared<string>();
  const order: string[] = [];
  const wait = (name: string, load: () => Promise<string>, subject?: string) =>
    loads.newest(load, subject).then((answer) => order.push(`${name} ${answer}`));
  const other = later<string>();
  const all = [
    wait('never', () => new Promise(() => {})),
    wait('failed', () => Promise.reject('old')),
    wait('other', other.ask, 'another subject'),
    wait('last', async () => 'new'),
  ];
  other.answer('own');
  await Promise.all(all);
  // Outcomes pass along a chain: `never` was promised that of `failed`, and `failed` that of
  // `last`. The answer therefore reaches them in reverse order, and the rejection 'old' comes too
  // late to count.
  expect(order.filter((line) => line !== 'other own')).toEqual([
    'last new',
    'failed new',
    'never new',
  ]);
  expect(order).toContain('other own');
  await expect(loads.newest(() => Promise.reject('down'))).rejects.toBe('down');
});

test('a second press joins, or waits its turn; another store has nothing to do with it', async () => {
  const writes = createShared<number>();
  const [first, second, third] = [later<number>(), later<number>(), later<number>()];
  // Subjects are compared as strings, so 7 and '7' are the same.
  const joined = [writes.join(first.ask, 7), writes.join(second.ask, '7')];
  const queued = writes.queue(third.ask, 7);
  expect([second.ask, third.ask].map((ask) => ask.mock.calls.length)).toEqual([0, 0]);

  setStore({} as AppStore);
  expect(writes.underWay(7)).toBeUndefined();
  expect(await writes.join(async () => 2, 7)).toBe(2);
  expect(writes.underWay(7)).toBeUndefined();

  first.answer(1);
  expect(await Promise.all(joined)).toEqual([1, 1]);
  expect(third.ask).toHaveBeenCalledWith(1);
  third.answer(3);
  expect(await queued).toBe(3);
});
