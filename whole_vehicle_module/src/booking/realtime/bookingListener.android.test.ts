/*
 * Plays the Android case of the booking's listener, where an empty node is no first value: it
 * mounts the tracking screen twice, empties the node in between, then writes events and counts the
 * booking's loads.
 */
import { env } from '@common/env';
import { renderTracking } from '@sandbox/openBooking';
import { openSandbox, settled } from '@sandbox/testing';
import { act } from '@testing-library/react-native';

jest.mock('@common/platform/os', () => ({ isIOS: false }));

beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

test('a missing node reloads the booking, and its first value is skipped', async () => {
  const world = openSandbox();
  const { database, requests } = world.sandbox;
  const first = await renderTracking(world, 'accepted', { stack: 'WebViewScreen' });
  const node = `${env.FIREBASE_DATABASE_ROOT}/${first.listening()[0]}`;
  await first.view.unmount();
  database.set(node, null);

  const loads = () => requests.filter(({ path }) => path.includes('include')).length;
  const before = loads();
  await renderTracking(world, 'accepted', { stack: 'WebViewScreen' });
  await settled();
  expect(loads() - before).toBe(2);

  // The null heard on attaching already cost a reload, so 100 counts as the first value and is
  // stored without one. 200 reloads, and the unreadable text resets the timeout to 0 yet reloads
  // too.
  for (const [event, timeout, count] of [
    [{ customer_timeout_at: 100 }, 100, 2],
    [{ customer_timeout_at: 200 }, 200, 3],
    ['changed', 0, 4],
  ]) {
    await act(async () => database.set(node, event));
    await settled();
    const { customerTimeoutAt } = world.store.getState().vehicle.booking.fireBaseData ?? {};
    expect([customerTimeoutAt, loads() - before]).toEqual([timeout, count]);
  }
});
