import { readScrollOffset } from '@common/platform/scrollOffset';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { type ScrollHandle, type ScrollOffsetEvent, useScrollSync } from '@common/ui/useScrollSync';
import { setTabIndex } from '@vehicle/booking/state/actions';
import { setScrollToTopDetail } from '@vehicle/core/appSlice';
import { useEffect, useRef } from 'react';
import {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { selectScrollToTop, selectTabIndex } from '../selectors';

const useScrolledTab = () => {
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

const at = (y: number): ScrollOffsetEvent => ({ nativeEvent: { contentOffset: { y } } });

/** Two tabs that scroll by themselves, under one block that scrolls away with the shown one. */
export const useCollapsingTabs = (heightExpanded: number) => {
  const dispatch = useAppDispatch();
  const tabIndex = useAppSelector(selectTabIndex);
  const scrollToTop = useAppSelector(selectScrollToTop);
  const summary = useScrolledTab();
  const locations = useScrolledTab();
  const isFlung = useSharedValue(false);
  const { list, position } = tabIndex === 0 ? summary : locations;
  const { sync } = useScrollSync([summary, locations], { heightCollapsed: 0, heightExpanded });

  const shift = useAnimatedStyle(
    () => ({ transform: [{ translateY: -Math.min(position.get(), heightExpanded) }] }),
    [position, heightExpanded],
  );

  /** Also without a fling: a wheel or a screen reader scrolls, and tells of no end. */
  const prepareOtherTab = () => {
    const y = position.get();
    sync(at(isFlung.get() ? Math.min(y, heightExpanded) : y), tabIndex);
  };

  const changeTab = (index: number) => {
    if (index === tabIndex) return;
    prepareOtherTab();
    isFlung.set(false);
    dispatch(setTabIndex(index));
  };

  useEffect(() => {
    if (!scrollToTop) return;
    list.current?.scrollTo({ y: 0, animated: false });
    dispatch(setScrollToTopDetail(false));
  }, [scrollToTop]);

  const scrollProps = (index: number) => {
    const tab = index === 0 ? summary : locations;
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

  return { tabIndex, shift, changeTab, prepareOtherTab, scrollProps };
};
