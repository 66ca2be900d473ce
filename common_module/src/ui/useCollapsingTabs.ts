import { readScrollOffset } from '@common/platform/scrollOffset';
import { useRef } from 'react';
import {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { type ScrollHandle, type ScrollOffsetEvent, useScrollSync } from './useScrollSync';

export const useScrolledTab = () => {
  const list = useRef<ScrollHandle>(null);
  const position = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    // Under another screen a browser measures nothing, and comes back where it was.
    if (layoutMeasurement?.height !== 0) position.set(contentOffset.y);
  });
  const onLayout = () => {
    const y = readScrollOffset(list.current);
    if (y !== undefined) position.set(y);
  };
  return { list, position, onScroll, onLayout };
};

type ScrolledTab = ReturnType<typeof useScrolledTab>;

const at = (y: number): ScrollOffsetEvent => ({ nativeEvent: { contentOffset: { y } } });

/** Tabs that scroll by themselves, under one block that scrolls away with the shown one. */
export const useCollapsingTabs = (
  tabs: [ScrolledTab, ...ScrolledTab[]],
  tabIndex: number,
  heightExpanded: number,
) => {
  const isFlung = useSharedValue(false);
  const tabAt = (index: number) => tabs[index] ?? tabs[0];
  const { list, position } = tabAt(tabIndex);
  const { sync } = useScrollSync(tabs, { heightCollapsed: 0, heightExpanded });

  const shift = useAnimatedStyle(
    () => ({ transform: [{ translateY: -Math.min(position.get(), heightExpanded) }] }),
    [position, heightExpanded],
  );

  /** Also without a fling: a wheel or a screen reader scrolls, and tells of no end. */
  const prepareOtherTabs = () => {
    const y = position.get();
    sync(at(isFlung.get() ? Math.min(y, heightExpanded) : y), tabIndex);
  };

  /** To be called just before another tab is shown. */
  const leaveTab = () => {
    prepareOtherTabs();
    isFlung.set(false);
  };

  const scrollProps = (index: number) => {
    const tab = tabAt(index);
    // The tab that was left may still run out, and must not move the one that is shown.
    const rest = (event: ScrollOffsetEvent) => index === tabIndex && sync(event, tabIndex);
    return {
      ref: tab.list,
      onScroll: tab.onScroll,
      onLayout: tab.onLayout,
      onScrollEndDrag: rest,
      onMomentumScrollBegin: () => isFlung.set(true),
      onMomentumScrollEnd: (event: ScrollOffsetEvent) => {
        isFlung.set(false);
        rest(event);
      },
    };
  };

  return { shownList: list, shift, prepareOtherTabs, leaveTab, scrollProps };
};
