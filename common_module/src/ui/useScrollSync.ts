/*
 * Carries the scroll offset of the active list over to the other lists, capped at the height that
 * the block loses when it collapses. With heights of 200 and 60 the cap is 140: an offset of 90
 * moves the others to 90, and one of 500 moves them no further than 140.
 */
import type { RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';

export type ScrollHandle = { scrollTo: (to: { y: number; animated: boolean }) => void };
type ScrollPair = { list: RefObject<ScrollHandle | null>; position: SharedValue<number> };
export type ScrollOffsetEvent = { nativeEvent: { contentOffset: { y: number } } };

type Heights = { heightCollapsed: number; heightExpanded: number };

/** For tabs under one block that scrolls away: whichever is shown next has it at the same place. */
export const useScrollSync = (
  pairs: ScrollPair[],
  { heightCollapsed, heightExpanded }: Heights,
) => {
  const sync = ({ nativeEvent }: ScrollOffsetEvent, activeIndex: number) => {
    const { y } = nativeEvent.contentOffset;
    const range = heightExpanded - heightCollapsed;
    pairs.forEach(({ list, position }, index) => {
      // With the block gone on both sides, the other list keeps its own deeper place; without
      // this, one at 300 would jump back to 140.
      const isHiddenForBoth = y > range && position.get() > range;
      if (index === activeIndex || isHiddenForBoth) return;
      list.current?.scrollTo({ y: Math.min(y, range), animated: false });
    });
  };
  return { sync };
};
