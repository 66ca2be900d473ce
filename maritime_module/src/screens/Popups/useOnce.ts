import { useRef } from 'react';

const REST_MS = 1000;

/**
 * A closing popup's buttons can still be pressed while it slides out. The same view may be given a
 * new request at once: another `subject` is another question.
 */
export const useOnce = <Args extends unknown[]>(
  act: (...args: Args) => void,
  subject?: unknown,
) => {
  const last = useRef<{ at: number; subject: unknown }>(undefined);
  return (...args: Args) => {
    const at = Date.now();
    if (last.current && last.current.subject === subject && at - last.current.at < REST_MS) return;
    last.current = { at, subject };
    act(...args);
  };
};
