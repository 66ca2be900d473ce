import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Timers stand still while the customer is elsewhere. */
const onClock = (onTick: () => void) => {
  const timer = setInterval(onTick, 15_000);
  const returns = AppState.addEventListener('change', onTick);
  return () => {
    clearInterval(timer);
    returns.remove();
  };
};

/**
 * A text that changes with time, without any other news: "Confirmed" becomes "Going To Pickup",
 * "1h 59m remaining" follows "2h remaining", "tomorrow" is "today" after midnight. Only a changed
 * text draws anew.
 */
export const useClockText = (read: () => string) => useSyncExternalStore(onClock, read);
