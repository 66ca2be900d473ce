import { useEffect, useState } from 'react';

const FADE_MS = 500;

/** The value while there is one, and the last one until what shows it has faded out. */
export const useLinger = <Value>(value: Value | undefined) => {
  const [last, setLast] = useState(value);
  if (value !== undefined && value !== last) setLast(value);
  useEffect(() => {
    if (value !== undefined) return;
    const timer = setTimeout(() => setLast(undefined), FADE_MS);
    return () => clearTimeout(timer);
  }, [value]);
  return value ?? last;
};
