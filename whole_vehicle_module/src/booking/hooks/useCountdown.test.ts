/*
 * Runs useCountdown on fake timers and reads its text as time is moved on. The `count` helper
 * renders the hook and returns ways to wait in front of the screen or away from it. The cases
 * cover the first text, the single call at the end, time in the background and a closed screen.
 */
import { holdAppState } from '@sandbox/appState';
import '@sandbox/vehicleTexts';
import { act, renderHook } from '@testing-library/react-native';
import { useCountdown } from './useCountdown';

/**
 * Set anew before each test, it switches the app between background and active.
 */
let change: ReturnType<typeof holdAppState>;
beforeEach(() => {
  jest.useFakeTimers();
  change = holdAppState();
});
afterEach(() => void jest.useRealTimers());

const count = async (milliseconds: number) => {
  const onFinish = jest.fn();
  const { result, unmount } = await renderHook(() => useCountdown(milliseconds, onFinish));
  const wait = async (seconds: number) => {
    // Wrapped in act so that the tick has been rendered before the text is read.
    await act(async () => jest.advanceTimersByTime(seconds * 1000));
    return result.current.text;
  };
  const goAway = async (seconds: number) => {
    await change('background');
    await act(async () => jest.advanceTimersByTime(seconds * 1000));
    await change('active');
  };
  return { result, onFinish, wait, goAway, unmount };
};

// The first text is already one second down: 62,000 ms begin at 61 seconds, hence "1m 1s". Seconds
// are left out while hours remain.
test.each([
  [3_723_000, '1h 2m'],
  [62_000, '1m 1s'],
  [61_000, '1m 0s'],
  [60_000, '59s'],
  [-5000, ''],
])('%d ms begin with "%s"', async (milliseconds, text) => {
  expect((await count(milliseconds)).result.current.text).toBe(text);
});

test('counts to the end and tells once', async () => {
  const { result, onFinish, wait } = await count(5000);
  expect([result.current.text, await wait(1), await wait(2)]).toEqual(['4s', '3s', '1s']);
  expect(result.current.tickRef.current).toBe(1000);
  expect(onFinish).not.toHaveBeenCalled();
  expect([await wait(1), await wait(9)]).toEqual(['', '']);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('a new minute shows while hours are left', async () => {
  const { wait } = await count(3_723_000);
  // It begins at 1h 2m 2s. Two seconds later the minute still stands, and the third brings 1h 1m
  // 59s.
  expect([await wait(2), await wait(1), await wait(60)]).toEqual(['1h 2m', '1h 1m', '1h 0m']);
});

test('the time away counts, also when it was too long', async () => {
  const { onFinish, wait, goAway } = await count(60_000);
  await goAway(20);
  // From 59 seconds, 20 pass away and 1 in front, which leaves 38.
  expect(await wait(1)).toBe('38s');
  await goAway(100);
  expect(onFinish).toHaveBeenCalledTimes(1);
  expect(await wait(1)).toBe('');
  await goAway(100);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('a screen that has closed is not called', async () => {
  const { onFinish, unmount } = await count(5000);
  await unmount();
  jest.advanceTimersByTime(10_000);
  expect(onFinish).not.toHaveBeenCalled();
});
