/*
 * Connects the shared collapsing-tab behaviour to the store's tab index and its request to scroll
 * to the top. What the shared hook returns is passed on, except for shownList and leaveTab, which
 * are used only here.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useCollapsingTabs, useScrolledTab } from '@common/ui/useCollapsingTabs';
import { setTabIndex } from '@vehicle/booking/state/actions';
import { setScrollToTopDetail } from '@vehicle/core/appSlice';
import { useEffect } from 'react';
import { selectScrollToTop, selectTabIndex } from '../selectors';

/** The two tabs. Which one is shown stands in the state, where popups can change it. */
export const useDetailTabs = (heightExpanded: number) => {
  const dispatch = useAppDispatch();
  const tabIndex = useAppSelector(selectTabIndex);
  const scrollToTop = useAppSelector(selectScrollToTop);
  const summary = useScrolledTab();
  const locations = useScrolledTab();
  // The order of the two lists must match the tab index.
  const { shownList, leaveTab, ...tabs } = useCollapsingTabs(
    [summary, locations],
    tabIndex,
    heightExpanded,
  );

  const changeTab = (index: number) => {
    if (index === tabIndex) return;
    // Leaving comes before the dispatch, while tabIndex still names the tab being left.
    leaveTab();
    dispatch(setTabIndex(index));
  };

  useEffect(() => {
    if (!scrollToTop) return;
    shownList.current?.scrollTo({ y: 0, animated: false });
    // Clearing the flag lets the next request change it again and so rerun this effect. It is
    // cleared even when no list is mounted to scroll.
    dispatch(setScrollToTopDetail(false));
  }, [scrollToTop]);

  return { ...tabs, tabIndex, changeTab };
};
