import { useSyncExternalStore } from 'react';

const onClock = (onTick: () => void) => {
  const timer = setInterval(onTick, 15_000);
  return () => clearInterval(timer);
};

/**
 * A text that changes with time, without any news of its booking: "Confirmed" becomes "Going To
 * Pickup", "2h remaining" becomes "1h 59m remaining". Only a changed text draws anew.
 */
export const useClockText = (read: () => string) => useSyncExternalStore(onClock, read);
