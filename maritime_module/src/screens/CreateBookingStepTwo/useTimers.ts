import { useEffect, useState } from 'react';

/** `later(action, milliseconds)`: a timer that ends with the view that has set it. */
export const useTimers = () => {
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(
    () => () => {
      for (const timer of timers) clearTimeout(timer);
    },
    [timers],
  );
  return (action: () => void, milliseconds: number) => {
    const timer = setTimeout(() => {
      timers.delete(timer);
      action();
    }, milliseconds);
    timers.add(timer);
  };
};
