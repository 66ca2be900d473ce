import { type RefObject, useEffect } from 'react';
import type { SharedValue } from 'react-native-reanimated';

type List = { getScrollableNode: () => unknown };

const MARK = 'data-held-scroll';

/** The gestures forbid the browser to scroll by what they lie on, whatever they are asked for. */
const allowScrolling = () => {
  if (document.getElementById(MARK)) return;
  const rule = document.createElement('style');
  rule.id = MARK;
  rule.textContent = `[${MARK}] * { touch-action: pan-y !important }`;
  document.head.append(rule);
};

/** Lets a list scroll by its draggable rows, but not while one of them is dragged. */
export const useHeldScroll = (list: RefObject<List | null>, isHeld: SharedValue<number>) => {
  useEffect(() => {
    const element = list.current?.getScrollableNode() as HTMLElement | undefined;
    const hold = (event: TouchEvent) => {
      if (isHeld.get() && event.cancelable) event.preventDefault();
    };
    allowScrolling();
    element?.setAttribute(MARK, '');
    element?.addEventListener('touchmove', hold, { passive: false });
    return () => element?.removeEventListener('touchmove', hold);
  }, [list, isHeld]);
};
