import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { watchSight } from '@common/platform/sight';
import { type RefObject, useEffect, useState } from 'react';
import type { ViewInstance } from 'react-native';

/** Lists keep hundreds of cards drawn: only what the customer can see may move. */
export const useIsInSight = (view: RefObject<ViewInstance | null>) => {
  const isScreenShown = useIsScreenShown();
  const [isInWindow, setIsInWindow] = useState(false);
  useEffect(() => {
    if (isScreenShown && view.current) return watchSight(view.current, setIsInWindow);
  }, [isScreenShown, view]);
  return isScreenShown && isInWindow;
};
