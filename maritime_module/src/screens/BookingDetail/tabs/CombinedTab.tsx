/*
 * Draws the loaded booking as three swipeable tabs, with a status block and tab bar lying over
 * them. The overlay is measured, and its height becomes the top padding of each tab's list, so
 * that content starts below it. useCollapsingTabs links the three lists with the overlay: it
 * supplies their scroll props and the style that shifts the block. Presses, swipes and the
 * summary's link to the packages all change the tab through onIndexChange, which keeps that
 * bookkeeping in step.
 */
import { BOTTOM_BAR_HEIGHT } from '@common/ui/DuplicateSaveBar';
import { detailFrame, TAB_BAR_HEIGHT } from '@common/ui/detailFrame';
import { leaveSwipes } from '@common/ui/Tab';
import { useCollapsingTabs, useScrolledTab } from '@common/ui/useCollapsingTabs';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabView as Pager } from 'react-native-tab-view';
import { DuplicateSaveBtn } from '../actions/DuplicateSaveBtn';
import { Detail } from '../locations/Detail';
import { ItemTab } from '../packages/ItemTab';
import { HeaderStatusInfo } from '../status/HeaderStatusInfo';
import { SummaryTab } from '../summary/SummaryTab';
import { DetailHeader } from './DetailHeader';
import { RefreshScrollView } from './RefreshScrollView';
import { ReimbursementAlert } from './ReimbursementAlert';
import { TabItem } from './TabItem';
import { useDetailParams } from './useDetailParams';

/**
 * The order here is the order on the screen and the meaning of an index. The keys must match those
 * of the scenes, and the scrolled tabs below must be listed in the same order.
 */
const ROUTES = [
  { key: 'summary', title: 'summary', event: MOENGAGE_EVT.SUMMARY_TAB } as const,
  { key: 'packages', title: 'package_plural', event: MOENGAGE_EVT.PACKGAES_TAB } as const,
  { key: 'locations', title: 'locations', event: MOENGAGE_EVT.LOCATIONS_TAB } as const,
];
/**
 * Position of the packages in ROUTES; the two must be changed together.
 */
const PACKAGES = 1;

/** The host may name a tab as text, or one that isn't there. */
const useFirstIndex = () => {
  // The text "2" becomes 2. A missing value becomes NaN and finds no route, just as 7 doesn't, so
  // both open the first tab.
  const index = Number(useDetailParams().activeIndex);
  return ROUTES[index] ? index : 0;
};

/** The loaded detail: three tabs under a status block that scrolls away. */
export const CombinedTab = ({ onRefresh }: { onRefresh: () => void }) => {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Only the value of the first render counts. Later changes of the parameter don't move the tab.
  const [activeIndex, setActiveIndex] = useState(useFirstIndex());
  const [heightExpanded, setHeightExpanded] = useState(0);
  const [bodyHeight, setBodyHeight] = useState(0);
  const summary = useScrolledTab();
  const packages = useScrolledTab();
  const locations = useScrolledTab();
  // scrollProps is asked by position in ROUTES, so a list out of order would give a tab the scroll
  // state of another.
  const { shift, prepareOtherTabs, leaveTab, scrollProps } = useCollapsingTabs(
    [summary, packages, locations],
    activeIndex,
    heightExpanded,
  );

  const onIndexChange = (index: number) => {
    // Pressing the open tab must not run the leaving step, as nothing is left.
    if (index === activeIndex) return;
    // Called before the index changes, while the tab being left is still the active one.
    leaveTab();
    setActiveIndex(index);
  };

  // The summary gets its own list's ref, which lets it scroll itself down to the price.
  const scenes = {
    summary: <SummaryTab moveTab={() => onIndexChange(PACKAGES)} scrollRef={summary.list} />,
    packages: <ItemTab />,
    locations: <Detail />,
  };

  // The lists run beneath the overlay, so this much of their top is hidden until they scroll. With
  // a window of 700, a body of 600 and a block of 140, the minimum height is the larger of 720 and
  // 740, thus 740.
  const coveredHeight = heightExpanded + TAB_BAR_HEIGHT;
  const content = {
    paddingTop: coveredHeight,
    paddingBottom: bottom,
    // However short a tab is, it can scroll the block away.
    minHeight: Math.max(height + 20, bodyHeight + heightExpanded),
  };

  return (
    <View style={detailFrame.screen} testID="shipment_detail">
      <DetailHeader />
      <View
        style={[detailFrame.body, { marginBottom: BOTTOM_BAR_HEIGHT + bottom }]}
        onLayout={({ nativeEvent: { layout } }) => {
          // A measure without width is skipped, as for the top block; taking its zero would shrink
          // the minimum height of the tabs.
          if (layout.width) setBodyHeight(Math.round(layout.height));
        }}
      >
        {/* What takes no press leaves the finger to the tab below, which scrolls. */}
        <Animated.View pointerEvents="box-none" style={[detailFrame.top, shift]}>
          <View
            pointerEvents="box-none"
            onLayout={({ nativeEvent: { layout } }) => {
              // Under another screen a browser measures nothing.
              if (layout.width) setHeightExpanded(Math.round(layout.height));
            }}
            testID="top_block"
          >
            <HeaderStatusInfo />
            <ReimbursementAlert />
          </View>
          <View style={detailFrame.tabBar}>
            <View accessibilityRole="tablist" style={detailFrame.track}>
              {ROUTES.map((route, index) => (
                <TabItem
                  key={route.key}
                  route={route}
                  index={index}
                  activeIndex={activeIndex}
                  onFocus={() => {
                    onIndexChange(index);
                    // Tracked on each press of a tab, even the open one. Swipes and the summary's
                    // link don't pass here and send no event.
                    MaritimeHostBridge.trackMoengageEvent(route.event);
                  }}
                />
              ))}
            </View>
          </View>
        </Animated.View>
        <Pager
          navigationState={{ index: activeIndex, routes: ROUTES }}
          initialLayout={{ width }}
          onIndexChange={onIndexChange}
          onSwipeStart={prepareOtherTabs}
          pagerStyle={leaveSwipes}
          renderTabBar={() => null}
          renderScene={({ route }) => (
            <RefreshScrollView
              {...scrollProps(ROUTES.indexOf(route))}
              contentContainerStyle={content}
              coveredHeight={coveredHeight}
              keyboardShouldPersistTaps="handled"
              onRefresh={onRefresh}
              scrollEventThrottle={16}
              style={leaveSwipes}
              testID={`scroll_${route.key}`}
            >
              {scenes[route.key]}
            </RefreshScrollView>
          )}
        />
      </View>
      <View style={[detailFrame.bottomBar, { paddingBottom: bottom }]}>
        <DuplicateSaveBtn />
      </View>
    </View>
  );
};
