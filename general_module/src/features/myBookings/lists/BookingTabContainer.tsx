/*
 * Draws the tab bar, the search strip and a swipeable pager, all steered by one tab index held in
 * the store. A press on a tab and a swipe both dispatch setDefaultTab, and the new index comes
 * back through the selector to move bar, pager and strip together. Each tab keeps its own scroll
 * offset, written by its list, and the strip follows the offset of the active tab. A page is built
 * when its tab first becomes active and stays built from then on.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { leaveSwipes } from '@common/ui/Tab';
import { GeneralTracking } from '@general/core/analytics';
import { myBookingsTranslate } from '@general/translate';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { TabView } from 'react-native-tab-view';
import { KEY_VIEW } from '../constants';
import { getScopeFromTabIndex } from '../rules/predicates';
import { SearchBar } from '../search/SearchBar';
import { useMyBookings } from '../state/selectors';
import { setDefaultTab } from '../state/slice';
import { ScopeBookingList } from './ScopeBookingList';
import { TabBarItem } from './TabBarItem';
import { useQuickReturn } from './useQuickReturn';

/**
 * The order is the tab index: 0 is ongoing, 1 past, 2 saved. The routes and the lookup in strips
 * rely on it, and getScopeFromTabIndex is given the same numbers.
 */
const TABS = [KEY_VIEW.ON_GOING, KEY_VIEW.PAST, KEY_VIEW.SAVED] as const;
const LAYOUT = { width: SCREEN_WIDTH };
const noTabBar = () => null;

export const BookingTabContainer = () => {
  const dispatch = useAppDispatch();
  const activeIndex = useMyBookings((state) => state.defaultTab);
  const [routes] = useState(() =>
    TABS.map((key, index) => ({ key, index, title: myBookingsTranslate(key) })),
  );
  const changeTab = (index: number) => dispatch(setDefaultTab(index));

  // The pager's own laziness would also create a page that it only slides past.
  const [created, setCreated] = useState([activeIndex]);
  // Setting state while rendering makes React render again at once, and the includes check ends
  // the loop. Starting from [0], a move to tab 2 gives [0, 2], so page 1 stays empty.
  if (!created.includes(activeIndex)) setCreated([...created, activeIndex]);

  // One hook call per tab, in a fixed order as React requires. The keys must equal the KEY_VIEW
  // values, because strips is read by them.
  const strips = { ongoing: useQuickReturn(), past: useQuickReturn(), saved: useQuickReturn() };
  const { offset } = strips[TABS[activeIndex] ?? KEY_VIEW.ON_GOING];
  // The offset counts upwards, hence the minus sign: an offset of 40 draws the strip 40 points
  // higher.
  const pushedUp = useAnimatedStyle(() => ({ transform: [{ translateY: -offset.get() }] }));

  // A list that is loaded anew begins at its top, where a hidden strip would leave a gap.
  const isLoaded = useMyBookings(({ bookings }) =>
    Boolean(bookings[getScopeFromTabIndex(activeIndex)].list),
  );
  const revealStrip = useEffectEvent(() => {
    for (const key of TABS) strips[key].reveal();
  });
  // Runs on mount, on a change of tab, and whenever the active list is emptied or filled. It
  // reveals the strips of all tabs, not just the active one.
  useEffect(() => revealStrip(), [activeIndex, isLoaded]);
  // Reports the tab that the screen opens on as well as later changes.
  useEffect(() => GeneralTracking.trackingSelectMyBookingTab(activeIndex), [activeIndex]);

  return (
    <>
      <View accessibilityRole="tablist" style={styles.bar}>
        {routes.map((route) => (
          <TabBarItem
            key={route.key}
            route={route}
            index={route.index}
            activeIndex={activeIndex}
            isSelected={route.index === activeIndex}
            changeTab={changeTab}
          />
        ))}
      </View>
      <View style={styles.pages}>
        <Animated.View style={[styles.strip, pushedUp]}>
          <SearchBar activeIndex={activeIndex} />
        </Animated.View>
        <TabView
          navigationState={{ index: activeIndex, routes }}
          onIndexChange={changeTab}
          initialLayout={LAYOUT}
          pagerStyle={leaveSwipes}
          renderTabBar={noTabBar}
          renderScene={({ route: { key, index } }) =>
            created.includes(index) && (
              <ScopeBookingList
                scope={getScopeFromTabIndex(index)}
                keyView={key}
                handleScroll={strips[key].handleScroll}
                onMomentumScrollEnd={strips[key].onMomentumScrollEnd}
              />
            )
          }
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingTop: 2,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  pages: { flex: 1, overflow: 'hidden' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
