import { useSyncExternalStore } from 'react';

const eachSecond = (onTick: () => void) => {
  const timer = setInterval(onTick, 1000);
  return () => clearInterval(timer);
};

/** Follows a number of seconds down to 0. `read` works it out from the clock. */
export const useSecondsLeft = (read: () => number) =>
  useSyncExternalStore(eachSecond, () => Math.max(read(), 0));
