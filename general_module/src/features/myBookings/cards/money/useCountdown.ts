import { now } from '@common/utils/now';
import { useAppChange } from '@common/utils/useAppChange';
import { myBookingsTranslate as t } from '@general/translate';
import { useEffect, useRef, useState } from 'react';
import { MILLIS_IN_1_HOUR } from '../../constants';

const SECOND = 1000;
const MINUTE = 60_000;

const textOf = (left: number) => {
  if (!(left >= 0)) return '';
  const hour = Math.floor(left / MILLIS_IN_1_HOUR);
  const minute = Math.floor((left % MILLIS_IN_1_HOUR) / MINUTE);
  if (hour) return t('tallyHourMinute', { hour, minute });
  const seconds = t('tallySeconds', { seconds: Math.floor((left % MINUTE) / SECOND) });
  return minute ? `${t('tallyMinute', { minute })} ${seconds}` : seconds;
};

/**
 * Counts down from one second less than `remaining`, which is read once. `onFinish` is for a
 * deadline that comes before the customer's eyes. One that passes while the application is away
 * calls `onMissed` on return, as anything may have happened meanwhile; the common `useTimeLeft`
 * doesn't tell the two apart.
 *
 * Until the last hour only a new minute draws anew. `shownAt` is the time that was left then.
 */
export const useCountdown = (remaining: number, onFinish: () => void, onMissed?: () => void) => {
  const [shownAt, setShownAt] = useState(remaining - SECOND);
  const tickRef = useRef(shownAt);
  const ticker = useRef<ReturnType<typeof setInterval>>(undefined);
  const isPaused = useRef(false);
  const [zeroAt] = useState(() => now() + remaining - SECOND);
  const latest = useRef({ onFinish, onMissed, shownAt });
  useEffect(() => {
    latest.current = { onFinish, onMissed, shownAt };
  });

  const stop = () => {
    clearInterval(ticker.current);
    ticker.current = undefined;
  };
  const tick = () => {
    tickRef.current -= SECOND;
    const left = tickRef.current;
    if (left < SECOND) stop();
    if (left >= 0 && left < SECOND) latest.current.onFinish();
    else if (left <= MILLIS_IN_1_HOUR || textOf(left) !== textOf(latest.current.shownAt))
      setShownAt(left);
  };
  const start = () => {
    if (tickRef.current >= 0) ticker.current = setInterval(tick, SECOND);
  };

  useEffect(() => {
    start();
    return stop;
  }, []);

  useAppChange({
    onBackgroundCallback: () => {
      if (!ticker.current) return;
      stop();
      isPaused.current = true;
    },
    onActiveCallback: () => {
      // A card that was first drawn in the background was never paused, but its timer stood still.
      if (!isPaused.current && !ticker.current) return;
      stop();
      isPaused.current = false;
      tickRef.current = zeroAt - now();
      if (tickRef.current >= SECOND) return start();
      setShownAt(-1);
      latest.current.onMissed?.();
    },
  });

  return { text: textOf(shownAt), shownAt, tickRef };
};
