import { useState } from 'react';

/** True from the first time that `isSo` is. A popup that is never opened needn't be built. */
export const useHasBeen = (isSo: boolean) => {
  const [hasBeen, setHasBeen] = useState(isSo);
  if (isSo && !hasBeen) setHasBeen(true);
  return isSo || hasBeen;
};
