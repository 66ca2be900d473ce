/*
 * Lays out the booking detail: a header, a block of alerts with the tab bar beneath it, two
 * swipeable tabs, and a fixed bottom bar. The alert block floats over the pager, so its measured
 * height flows into the tabs' top padding and into useDetailTabs, which supplies the style that
 * moves the block. Tab presses and swipes both go through changeTab, and the index comes back to
 * the pager from the store. The stops are mounted late, on the first turn or swipe towards them.
 */
import { isOnGoingBooking } from '@common/booking/statusGroups';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { BOTTOM_BAR_HEIGHT } from '@common/ui/DuplicateSaveBar';
import { detailFrame, TAB_BAR_HEIGHT } from '@common/ui/detailFrame';
import { NotificationReminderBar } from '@common/ui/NotificationReminderBar';
import { leaveSwipes } from '@common/ui/Tab';
import { TabScrollContainer } from '@common/ui/TabScrollContainer';
import { useBookingStatus, useIsInbound } from '@vehicle/booking/hooks/fields';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabView as Pager } from 'react-native-tab-view';
import { Wrapper as DocumentTracking } from '../alerts/DocumentTrackingAlert';
import { WrapperReimbursementAlert } from '../alerts/ReimbursementAlert';
import { VendorTipping } from '../alerts/VendorTipping';
import { DriverStatus } from '../driverStatus/DriverStatus';
import { HeaderScreen } from '../header/HeaderScreen';
import { LocationTab } from '../locations/LocationTab';
import { SummaryTab } from '../summary/SummaryTab';
import { DuplicateSaveBtn } from './DuplicateSaveBtn';
import { TabItem } from './TabItem';
import { useDetailTabs } from './useDetailTabs';

/**
 * The order is a contract: index 0 is the summary and 1 the stops, here, in the check on tabIndex
 * below and in useDetailTabs. Keeping the array outside the component also keeps its objects the
 * same, which ROUTES.indexOf(route) relies on, as it compares by identity.
 */
const ROUTES: { key: 'summary' | 'locations' }[] = [{ key: 'summary' }, { key: 'locations' }];

/**
 * Reads the status in a component of its own, so this subscription does not make the whole TabView
 * render.
 */
const NotificationReminderBarWrapper = () => {
  const status = useBookingStatus();
  return (
    <NotificationReminderBar
      isOnNotificationCenter={false}
      isCancelledOrCompleted={!isOnGoingBooking(status)}
    />
  );
};

/**
 * Fills the top safe area in white; its zIndex keeps it drawn above siblings with a lower one.
 */
const TopView = () => <View style={[styles.topView, { height: useSafeAreaInsets().top }]} />;

const FixedBottomComponent = () => {
  const { bottom } = useSafeAreaInsets();
  // An inbound booking gets no duplicate or save buttons.
  if (useIsInbound()) return null;
  return (
    <View style={[detailFrame.bottomBar, { paddingBottom: bottom }]}>
      <DuplicateSaveBtn />
    </View>
  );
};

export const TabView = () => {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Both heights start at 0 and are filled in by onLayout, so the first render pads the tabs by
  // the tab bar alone. They are rounded so that fractions of a pixel do not set off another
  // render.
  const [heightExpanded, setHeightExpanded] = useState(0);
  const [bodyHeight, setBodyHeight] = useState(0);
  const { tabIndex, shift, changeTab, prepareOtherTabs, scrollProps } =
    useDetailTabs(heightExpanded);

  // The stops, with their photos, are drawn when the customer first turns to them.
  const [hasStops, setHasStops] = useState(false);
  // Setting state while rendering makes React run this component again at once, before the
  // children are drawn. The hasStops check stops it from looping. The flag never goes back to
  // false, so the stops stay mounted after the customer returns to the summary.
  if (tabIndex === 1 && !hasStops) setHasStops(true);

  // The padding keeps the first content clear of the floating block and tab bar. For the minimum
  // height, take a body of 600 and a block of 200: the content is at least 800 high, so it can
  // scroll by 800 - 600 = 200, exactly the height of the block.
  const content = {
    paddingTop: heightExpanded + TAB_BAR_HEIGHT,
    // However short a tab is, it can scroll the block away.
    minHeight: Math.max(height + (isIOS ? -65 : 20), bodyHeight + heightExpanded),
  };

  return (
    <View style={detailFrame.screen} testID="booking_detail">
      <TopView />
      <HeaderScreen />
      <View
        style={[detailFrame.body, { marginBottom: BOTTOM_BAR_HEIGHT + bottom }]}
        onLayout={({ nativeEvent }) => setBodyHeight(Math.round(nativeEvent.layout.height))}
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
            <NotificationReminderBarWrapper />
            <DriverStatus />
            <WrapperReimbursementAlert />
            <DocumentTracking />
            <VendorTipping />
          </View>
          <View style={detailFrame.tabBar}>
            <View accessibilityRole="tablist" style={detailFrame.track}>
              {ROUTES.map(({ key }, index) => (
                <TabItem
                  key={key}
                  title={key}
                  isSelected={index === tabIndex}
                  onFocus={() => changeTab(index)}
                />
              ))}
            </View>
          </View>
        </Animated.View>
        <Pager
          navigationState={{ index: tabIndex, routes: ROUTES }}
          initialLayout={{ width }}
          onIndexChange={changeTab}
          onSwipeStart={() => {
            // A swipe shows the neighbouring tab before the index changes, so the stops must be
            // mounted now or the customer would drag in an empty page.
            setHasStops(true);
            // The other tab is prepared at the start of the swipe for the same reason: it is
            // already in sight while the finger moves.
            prepareOtherTabs();
          }}
          pagerStyle={leaveSwipes}
          renderTabBar={() => null}
          renderScene={({ route }) => (
            <TabScrollContainer
              {...scrollProps(ROUTES.indexOf(route))}
              contentContainerStyle={content}
              keyboardShouldPersistTaps="handled"
              scrollEventThrottle={16}
              style={leaveSwipes}
              testID={`scroll_${route.key}`}
            >
              {route.key === 'summary' ? <SummaryTab /> : hasStops && <LocationTab />}
            </TabScrollContainer>
          )}
        />
      </View>
      <FixedBottomComponent />
    </View>
  );
};

const styles = StyleSheet.create({ topView: { zIndex: 3, backgroundColor: Colors.white } });
