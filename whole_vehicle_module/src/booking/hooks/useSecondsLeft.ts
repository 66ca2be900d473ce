import { getTimeDiff } from '@vehicle/booking/price/timeLeft';
import { useSyncExternalStore } from 'react';

const eachSecond = (onTick: () => void) => {
  const timer = setInterval(onTick, 1000);
  return () => clearInterval(timer);
};

/** Whole seconds until a time in seconds, and 0 after it. */
export const useSecondsLeft = (time: number) =>
  useSyncExternalStore(eachSecond, () => Math.max(getTimeDiff(time), 0));
