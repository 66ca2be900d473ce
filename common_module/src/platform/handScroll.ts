import { type RefObject, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export type HandScrollListeners = {
  onScroll?: (x: number, isByHand: boolean) => void;
  /** Where the list has come to rest after the customer flung it. */
  onFling?: (x: number) => void;
};

/** For a horizontal list that must tell the customer's moves from those of its own `scrollTo`. */
export const useHandScroll = (
  list: RefObject<ScrollViewInstance | null>,
  { onScroll, onFling }: HandScrollListeners,
) => {
  const isByHand = useRef(false);
  const isFlung = useRef(false);
  return {
    scrollTo: (x: number) => {
      isByHand.current = false;
      isFlung.current = false;
      list.current?.scrollTo({ x });
    },
    listProps: {
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: ScrollEvent) =>
        onScroll?.(nativeEvent.contentOffset.x, isByHand.current),
      onScrollBeginDrag: () => {
        isByHand.current = true;
      },
      // The phones also report momentum for a move of the list's own.
      onMomentumScrollBegin: () => {
        isFlung.current = isByHand.current;
      },
      onMomentumScrollEnd: ({ nativeEvent }: ScrollEvent) => {
        if (!isFlung.current) return;
        isFlung.current = false;
        onFling?.(nativeEvent.contentOffset.x);
      },
    },
  };
};
