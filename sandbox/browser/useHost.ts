import type { Host } from '@sandbox/host/host';
import { useEffect, useState } from 'react';

/** Draws again after every call to the host and every change of its state. */
export const useHost = (host: Host) => {
  'use no memo';
  const [, draw] = useState(0);
  useEffect(() => {
    const redraw = () => void setTimeout(() => draw((times) => times + 1));
    // The app may have asked for one of the host's screens since the first drawing.
    redraw();
    return host.watch(redraw);
  }, [host]);
  return host.state;
};
