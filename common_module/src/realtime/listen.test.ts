/*
 * Checks `listen` and `useListen` against the sandbox's database, where paths start at the root
 * `staging`. News arrive asynchronously, so each test waits for an expected value before it claims
 * that another callback stayed silent.
 */
import { openSandbox } from '@sandbox/testing';
import { renderHook, waitFor } from '@testing-library/react-native';
import { listen, type RealtimePath } from './listen';
import { useListen } from './useListen';

// The client keeps its one line for the whole file.
const { database } = openSandbox().sandbox;
const hears = (heard: jest.Mock, value: unknown) =>
  waitFor(() => expect(heard).toHaveBeenLastCalledWith(value));

test('tells the value and its changes until it is ended, and only its own end counts', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const endFirst = listen(['vans', 1], first);
  await hears(first, null);

  const endSecond = listen(['vans', 1], second);
  // The node is already known through the first listener, yet its value must wait until `listen`
  // has returned.
  expect(second).not.toHaveBeenCalled();
  await hears(second, null);

  endFirst();
  database.set('staging/vans/1', { bearing: 90 });
  await hears(second, { bearing: 90 });
  // The one call is the early null; a listener that was still attached would have had the bearing
  // as its second.
  expect(first).toHaveBeenCalledTimes(1);
  endSecond();
});

test('a key that is missing, empty or more than one key attaches nothing', async () => {
  const [heard, sound] = [jest.fn(), jest.fn()];
  const paths: RealtimePath[] = [
    [],
    ['vans', ''],
    ['vans', null],
    ['vans', '1/2'],
    ['vans', 'a.b'],
  ];
  // `heard` also stands in for the error callback, so an error from an unsound path would show up
  // as a call too.
  for (const path of paths) listen(path, heard, heard);
  const end = listen(['vans', 2], sound);
  await hears(sound, null);
  expect(heard).not.toHaveBeenCalled();
  end();
});

test('a view follows its path, and a new drawing attaches nothing anew', async () => {
  database.set('staging/trucks', { a: 'first', b: 'second' });
  const heard = jest.fn();
  const { rerender, unmount } = await renderHook(
    (id: string) => useListen(['trucks', id], (value) => heard(value)),
    { initialProps: 'a' },
  );
  await hears(heard, 'first');
  await rerender('a');
  await rerender('b');
  database.set('staging/trucks/a', 'changed');
  await hears(heard, 'second');
  await unmount();

  // The hook is unmounted, so a listener of its own proves that the late value did arrive before
  // the calls are counted.
  const witness = jest.fn();
  const end = listen(['trucks', 'b'], witness);
  database.set('staging/trucks/b', 'late');
  await hears(witness, 'late');
  expect(heard.mock.calls).toEqual([['first'], ['second']]);
  end();
});
