/*
 * Counts quick presses in a ref, so counting causes no render, and a restarted timer clears the
 * count after a pause.
 */
import { useEffect, useRef } from 'react';

const useTimerWatchDog = (windowMs: number) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a pending timer when the component unmounts.
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    refresh: (onTimeout: () => void) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(onTimeout, windowMs);
    },
    cancel: () => clearTimeout(timer.current),
  };
};

/** The press handler of a gesture of `count` presses, each within `windowMs` of the one before. */
export const useContinuousClicksHandler = (
  count: number,
  windowMs: number,
  { onContinuousClicksSuccessful }: { onContinuousClicksSuccessful: () => void },
) => {
  const presses = useRef(0);
  const { refresh, cancel } = useTimerWatchDog(windowMs);
  const startOver = () => {
    presses.current = 0;
  };
  return () => {
    presses.current += 1;
    // Only the gaps count: ten presses 900 ms apart succeed within a 1000 ms window, though they
    // take 8.1 seconds.
    if (presses.current < count) return refresh(startOver);
    cancel();
    startOver();
    onContinuousClicksSuccessful();
  };
};
