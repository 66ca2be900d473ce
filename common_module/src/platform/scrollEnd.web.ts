import { type RefObject, useEffect } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** The browser's lists know no momentum, but their elements tell when they rest. */
export const useScrollEnd = (
  list: RefObject<ScrollViewInstance | null>,
  onEnd: (x: number) => void,
) => {
  useEffect(() => {
    const element = list.current?.getScrollableNode() as HTMLElement | undefined;
    const tell = () => onEnd(element?.scrollLeft ?? 0);
    element?.addEventListener('scrollend', tell);
    return () => element?.removeEventListener('scrollend', tell);
  }, [list, onEnd]);
  return {};
};
