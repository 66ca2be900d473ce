import type { Host } from '@sandbox/host/host';
import { useEffect, useState } from 'react';

/** Draws again after every call to the host and every change of its state. */
export const useHost = (host: Host) => {
  'use no memo';
  const [, draw] = useState(0);
  useEffect(() => host.watch(() => setTimeout(() => draw((times) => times + 1))), [host]);
  return host.state;
};
