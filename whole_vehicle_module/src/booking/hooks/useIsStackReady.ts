import { useEffect, useState } from 'react';

/** A stack that is led on while it mounts falls back to its first screen. */
export const useIsStackReady = () => {
  const [isReady, setReady] = useState(false);
  useEffect(() => setReady(true), []);
  return isReady;
};
