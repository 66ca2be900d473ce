import { useEffect, useLayoutEffect, useRef } from 'react';

/** Runs the newest `action` once the calls have paused, and never after its view has gone. */
export const useDebounced = <Values extends unknown[]>(
  action: (...values: Values) => void,
  pause: number,
) => {
  const newest = useRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    newest.current = action;
  });
  useEffect(() => () => clearTimeout(timer.current), []);
  return (...values: Values) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(...values), pause);
  };
};
