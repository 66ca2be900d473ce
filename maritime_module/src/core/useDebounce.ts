import { useEffect, useState } from 'react';

/** Follows the value once it has stayed the same for `delay` milliseconds. */
export const useDebounce = <Value>(value: Value, delay: number) => {
  const [settled, setSettled] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
};
