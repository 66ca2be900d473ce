/*
 * Tells the customer's scrolling from that of `scrollTo` by one flag: a wheel or touch move sets
 * it, `scrollTo` clears it, and both callbacks depend on it.
 */
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import type { HandScrollListeners } from './handScroll';

/** The browser's lists know neither drags nor momentum: any move by finger or wheel is a fling. */
export const useHandScroll = (
  list: RefObject<ScrollViewInstance | null>,
  { onScroll, onFling }: HandScrollListeners,
) => {
  const isByHand = useRef(false);
  const tellRest = useEffectEvent((x: number) => onFling?.(x));

  // The list must be mounted by now: without an element nothing is listened to, and `onFling`
  // stays silent.
  useEffect(() => {
    const element = list.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return;
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    const takeOver = () => {
      isByHand.current = true;
    };
    element.addEventListener('wheel', takeOver, options);
    element.addEventListener('touchmove', takeOver, options);
    // The flag stays set after a rest, so further moves count as the customer's until the next
    // `scrollTo`.
    element.addEventListener(
      'scrollend',
      () => isByHand.current && tellRest(element.scrollLeft),
      options,
    );
    // One abort removes all three listeners.
    return () => listening.abort();
  }, [list]);

  return {
    scrollTo: (x: number) => {
      // Cleared before the move, so that its scroll events already report false.
      isByHand.current = false;
      list.current?.scrollTo({ x });
    },
    listProps: {
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        onScroll?.(nativeEvent.contentOffset.x, isByHand.current),
    },
  };
};
