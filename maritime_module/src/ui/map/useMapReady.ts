import { useEffect, useState } from 'react';

const READY_DELAY = 300;

/** Markers and lines wait until the map has been laid out. */
export const useMapReady = () => {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), READY_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isReady;
};
