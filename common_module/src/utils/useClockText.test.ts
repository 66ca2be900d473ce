/*
 * Moves a fake clock past midnight and checks that the text follows, by timer and by return.
 */
import { holdAppState } from '@sandbox/appState';
import { act, renderHook } from '@testing-library/react-native';
import { useClockText } from './useClockText';

test('a day is told anew after midnight, and at once when the customer comes back', async () => {
  jest.useFakeTimers({ now: Date.parse('2027-03-04T23:59:50Z') });
  const go = holdAppState();
  // Character 9 of an ISO time is the day's last digit: '4' in 2027-03-04.
  const { result } = await renderHook(() => useClockText(() => new Date().toISOString()[9] ?? ''));
  expect(result.current).toBe('4');
  await act(async () => jest.advanceTimersByTime(15_000));
  expect(result.current).toBe('5');

  // Setting the time runs no timers, so the '6' can come from the return alone.
  jest.setSystemTime(Date.parse('2027-03-06T08:00:00Z'));
  await go('active');
  expect(result.current).toBe('6');
});
