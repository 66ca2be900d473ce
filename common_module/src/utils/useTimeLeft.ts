import { now } from '@common/utils/now';
import { useEffect, useRef, useState } from 'react';
import { useAppChange } from './useAppChange';

const SECOND = 1000;

/**
 * Counts milliseconds down to a deadline, second by second, and tells once that it has come. Time
 * that the customer spends outside the application counts too. The time is read at the first
 * drawing, and shown from one second less; below 0 it is over.
 */
export const useTimeLeft = (milliseconds: number, onFinish: () => void) => {
  const [left, setLeft] = useState(milliseconds - SECOND);
  // The same for callers that look between two drawings.
  const tickRef = useRef(left);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const leftAppAt = useRef<number>(undefined);
  const finish = useRef(onFinish);
  useEffect(() => {
    finish.current = onFinish;
  });

  const stop = () => {
    clearInterval(timer.current);
    timer.current = undefined;
  };
  const end = () => {
    stop();
    setLeft(-1);
    finish.current();
  };
  const tick = () => {
    tickRef.current -= SECOND;
    if (tickRef.current < SECOND) end();
    else setLeft(tickRef.current);
  };
  const start = () => {
    timer.current = setInterval(tick, SECOND);
  };

  useEffect(() => {
    start();
    return stop;
  }, []);

  useAppChange({
    onBackgroundCallback: () => {
      if (!timer.current) return;
      stop();
      leftAppAt.current = now();
    },
    onActiveCallback: () => {
      if (leftAppAt.current === undefined) return;
      tickRef.current -= now() - leftAppAt.current;
      leftAppAt.current = undefined;
      // The deadline may have passed meanwhile.
      if (tickRef.current < SECOND) end();
      else start();
    },
  });

  return { left, tickRef };
};
