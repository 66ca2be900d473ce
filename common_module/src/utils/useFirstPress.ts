import { debounce } from '@common/utils/throttle';
import { useState } from 'react';

/** `press(action)` acts at once, unless there was another press in the last `quietMs`. */
export const useFirstPress = (quietMs: number) => {
  const [press] = useState(() =>
    debounce((action: () => void) => action(), quietMs, { leading: true, trailing: false }),
  );
  return press;
};
