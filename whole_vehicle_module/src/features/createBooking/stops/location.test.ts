/*
 * Checks how the app asks for the location permission on both platforms, how it reads the
 * position, and how the map is centred and moved. The sandbox's host plays the phone: its state
 * tells which system prompt is open, and answerPermission closes it. One call of open stands for
 * one start of the app, with a new store, while AsyncStorage carries over between two starts
 * within a test.
 */
import type { PermissionStatus } from '@common/platform/permissions';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { openSandbox, settled } from '@sandbox/testing';
import {
  ASIA_CENTER,
  getCurrentLocation,
  getDefaultCenterLocation,
  safeAnimateCamera,
  showLocationPermissionPopupThunk,
} from './location';

// A plain object, so that setPlatform can change isIOS while the tests run.
jest.mock('@common/platform/os', () => ({ isIOS: true }));
/**
 * Jest moves the mocks above this line and lets a factory use outside variables only if their
 * names start with "mock".
 */
const mockOpenRoute = jest.fn();
jest.mock('@common/navigation/navigation', () => ({
  ...jest.requireActual('@common/navigation/navigation'),
  // The wrapper reads mockOpenRoute when a route is opened; naming it directly could read it
  // before it is set.
  openRoute: (...route: unknown[]) => mockOpenRoute(...route),
}));

const setPlatform = (platform: 'ios' | 'android') =>
  Object.assign(jest.requireMock('@common/platform/os'), { isIOS: platform === 'ios' });

/**
 * The platform is set before the sandbox opens, so that nothing starts up under the previous one.
 */
const open = (platform: 'ios' | 'android', location: PermissionStatus) => {
  setPlatform(platform);
  const opened = openSandbox({ location });
  const { store } = opened;
  const onDone = jest.fn();
  const onAnswered = jest.fn();
  // Without a follower the thunk gets undefined, which makes it open the address picker.
  const ask = (skipWhenBlocked = false, isAnswerFollowed = true) =>
    store.dispatch(
      showLocationPermissionPopupThunk(
        onDone,
        isAnswerFollowed ? onAnswered : undefined,
        skipWhenBlocked,
      ),
    );
  const outcome = () => ({
    done: onDone.mock.calls.length,
    answered: onAnswered.mock.calls.length,
    wasAsked: store.getState().setting.didShowLocationPermissionPopup,
    explains: store.getState().vehicle.app.isLocationPermissionCustomPopupVisible,
  });
  return { ...opened, ask, outcome };
};

// The mark for the custom popup stays in storage and would turn a first start into a second one.
beforeEach(async () => {
  mockOpenRoute.mockClear();
  await AsyncStorage.clear();
});

test.each([
  ['ios', 'granted', false, { done: 1, wasAsked: false, explains: false }],
  ['ios', 'blocked', true, { done: 1, wasAsked: false, explains: false }],
  ['ios', 'blocked', false, { done: 0, wasAsked: true, explains: true }],
  ['android', 'granted', false, { done: 1, wasAsked: false, explains: false }],
  ['android', 'blocked', true, { done: 1, wasAsked: false, explains: false }],
  // Explained at the next start only.
  ['android', 'blocked', false, { done: 0, wasAsked: true, explains: false }],
] as const)('on %s, %s, going on without it: %s', async (platform, status, skips, expected) => {
  const { ask, outcome, host } = open(platform, status);
  await ask(skips);
  expect(outcome()).toEqual({ ...expected, answered: 0 });
  // Neither a granted nor a blocked permission may bring up the system's prompt.
  expect(host.state.screen).toBeNull();
});

test('on Android a blocked permission is explained from the second start on', async () => {
  // The first start only leaves the mark in storage, which the second one then finds.
  await open('android', 'blocked').ask();
  const second = open('android', 'blocked');
  await second.ask();
  expect(second.outcome()).toMatchObject({ done: 0, explains: true });
});

test.each([true, false])('the phone asks once in a run, allowed: %s', async (isAllowed) => {
  const { ask, outcome, host } = open('ios', 'denied');
  // Not awaited yet: the promise settles only after the prompt is answered below.
  const asking = ask();
  await settled();
  expect(host.state.screen).toBe('location');
  host.answerPermission(isAllowed);
  await asking;
  // A refusal is followed up just like a consent, and on iOS it isn't explained right away.
  expect(outcome()).toEqual({ done: 0, answered: 1, wasAsked: true, explains: false });
  // The store remembers that the prompt was shown, so this time onDone runs directly and the count
  // of answers stays at 1.
  await ask();
  expect(outcome()).toMatchObject({ done: 1, answered: 1 });
});

test('without anything to follow, the answer leads to the pickup’s address picker', async () => {
  const { ask, host } = open('android', 'denied');
  const asking = ask(false, false);
  await settled();
  host.answerPermission(false);
  await asking;
  expect(mockOpenRoute).toHaveBeenCalledWith(
    'location_provider',
    expect.objectContaining({ locationIndex: -1, isFetchCurrentLocation: false }),
  );
});

test.each(['ios', 'android'] as const)(
  '%s tells its position, and never asks for it',
  async (os) => {
    const { host } = open(os, 'granted');
    expect(await getCurrentLocation()).toEqual(host.position());
    // While denied, a prompt could still be shown, so this is the state in which an unwanted one
    // would appear.
    host.change({ location: 'denied' });
    expect(await getCurrentLocation()).toBeUndefined();
    expect(host.state.screen).toBeNull();
  },
);

// Both halves must be numbers: "-6.2" has no longitude, so its latitude is dropped too and the
// whole fallback is used.
test.each([
  ['-6.2,106.8', { latitude: -6.2, longitude: 106.8, isFallback: false }],
  ['abc', { ...ASIA_CENTER, isFallback: true }],
  ['-6.2', { ...ASIA_CENTER, isFallback: true }],
  [undefined, { ...ASIA_CENTER, isFallback: true }],
])('a map opens at %p', (text, expected) => {
  expect(getDefaultCenterLocation(text)).toEqual(expected);
});

test('the camera stops before it moves, and a closed map does no harm', async () => {
  const moves: unknown[] = [];
  const map = {
    getCamera: async () => ({ zoom: 3 }),
    setCamera: (camera: object) => moves.push(camera),
    animateCamera: (camera: object) => moves.push(camera),
  };
  await safeAnimateCamera({ current: map }, { zoom: 12 });
  // Setting the present camera, zoom 3, ends a running movement; the move to zoom 12 has to come
  // after it.
  expect(moves).toEqual([{ zoom: 3 }, { zoom: 12 }]);
  // A camera that can't be read and a map that is gone both leave the list at its two moves,
  // without an error.
  await safeAnimateCamera({ current: { ...map, getCamera: () => Promise.reject() } }, { zoom: 1 });
  await safeAnimateCamera({ current: null }, {});
  expect(moves).toHaveLength(2);
});
