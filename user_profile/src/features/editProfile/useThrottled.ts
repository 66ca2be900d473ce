import { throttle } from '@common/utils/throttle';
import { useEffect, useState } from 'react';

const createThrottled = (milliseconds: number) => {
  let newest: () => unknown;
  return {
    run: throttle(() => void newest(), milliseconds),
    follow: (action: () => unknown) => {
      newest = action;
    },
  };
};

/** A press acts at once; further ones within the window run the newest `action` once, at its end. */
export const useThrottled = (action: () => unknown, milliseconds: number) => {
  const [{ run, follow }] = useState(() => createThrottled(milliseconds));
  useEffect(() => follow(action));
  return run;
};
