import { now } from '@common/utils/now';
import { useEffect, useRef, useState } from 'react';
import { useAppChange } from './useAppChange';

const SECOND = 1000;
const MINUTE = 60_000;
const HOUR = 3_600_000;

/** Seconds are shown in the last hour only: before, nothing but a new minute draws anew. */
const isShownAs = (left: number, shown: number) =>
  left > HOUR && Math.floor(left / MINUTE) === Math.floor(shown / MINUTE);

/**
 * Counts milliseconds down to a deadline, second by second, and tells once that it has come: as
 * missed, if the customer was outside the application. The time is read at the first drawing, and
 * shown from one second less; below 0 it is over.
 */
export const useTimeLeft = (milliseconds: number, onFinish: () => void, onMissed = onFinish) => {
  const [left, setLeft] = useState(milliseconds - SECOND);
  // The same for callers that look between two drawings.
  const tickRef = useRef(left);
  const [zeroAt] = useState(() => now() + left);
  /** None once it is over. */
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const latest = useRef({ onFinish, onMissed });
  useEffect(() => {
    latest.current = { onFinish, onMissed };
  });

  const stop = () => clearInterval(timer.current);
  const show = (time: number, end: 'onFinish' | 'onMissed') => {
    tickRef.current = time;
    if (time >= SECOND) return setLeft((shown) => (isShownAs(time, shown) ? shown : time));
    stop();
    timer.current = undefined;
    setLeft(-1);
    latest.current[end]();
  };
  const start = () => {
    timer.current = setInterval(() => show(tickRef.current - SECOND, 'onFinish'), SECOND);
  };

  useEffect(() => {
    if (milliseconds > 0) start();
    return stop;
  }, []);

  useAppChange({
    onBackgroundCallback: stop,
    onActiveCallback: () => {
      if (!timer.current) return;
      stop();
      show(zeroAt - now(), 'onMissed');
      if (timer.current) start();
    },
  });

  return { left, tickRef };
};
