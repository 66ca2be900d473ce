/*
 * Lays out step one of a booking: a map or picture behind, the header on top, and a sheet with the
 * places, options, sailings and buttons. The sailings' state comes first, since both the Next
 * button and the folding of the cards depend on whether it is busy. Layout callbacks measure the
 * header, the room and the content, and from these the screen decides whether the cards scroll or
 * fold. Dragging the map slides the sheet away until the map comes to rest.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { BOOKING_FLOW, useBookingNavigation } from '@maritime/core/navigation';
import { useShowMapStepOne } from '@maritime/state/app/hooks';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { updateBookingFlow } from '@maritime/state/createBooking/createBookingSlice';
import { useDuplicateMode, useEditMode } from '@maritime/state/createBooking/hooks';
import { translate } from '@maritime/translate';
import { HeaderBooking } from '@maritime/ui/HeaderBooking';
import { MainBtn } from '@maritime/ui/MainBtn';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { useEffect, useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { card } from './components/card';
import { GradientMask } from './components/GradientMask';
import { Location } from './components/Location/Location';
import { MapWrapper } from './components/Map/MapWrapper';
import { OptionsRow } from './components/OptionsRow';
import { NoSchedule } from './components/Schedules/NoSchedule';
import { SchedulePlaceholder } from './components/Schedules/SchedulePlaceholder';
import { Schedules } from './components/Schedules/Schedules';
import { useCollapse } from './useCollapse';
import { useNext } from './useNext';
import { useOverflow } from './useOverflow';
import { useSailings } from './useSailings';

const ANIMATION_TIMING_CONFIG = { easing: Easing.ease, duration: 500 };
/**
 * Milliseconds after mount.
 */
const LAYOUT_ANIMATION_DELAY = 1000;
/** Room for the cards' shadows, which a scroll view would cut off. */
const SHADOW = 6;

/**
 * Picks the way out by flow, with editing checked before duplicating. Leaving a duplicate first
 * puts the flow back to CREATE, so that the state no longer says duplicate.
 */
const useBack = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const isEdit = useEditMode();
  const isDuplicate = useDuplicateMode();
  const { onBack, onBackDuplicateFlow } = useBackDetail();
  return () => {
    if (isEdit) return onBack();
    if (isDuplicate) {
      dispatch(updateBookingFlow(BOOKING_FLOW.CREATE));
      return onBackDuplicateFlow();
    }
    // With no screen left to go back to in this module, the host app takes over.
    if (navigation.canGoBack()) navigation.goBack();
    else MaritimeHostBridge.handleBackButtonNavigation();
  };
};

export const BookingStepOne = () => {
  const { bottom } = useSafeAreaInsets();
  const isEdit = useEditMode();
  const isMapShown = useShowMapStepOne();
  const { hasRoute, isLoading, isOffered, isBusy, loadAgain } = useSailings();
  const { handleNextPress, hasErrors, isChecking, isDisabled } = useNext(isBusy, loadAgain);
  // Cards that don't fit below the header scroll. Over the map they are folded away instead.
  const [headerHeight, setHeaderHeight] = useState(0);
  // The overflow must be known before useCollapse is called, because its second argument switches
  // folding off while the cards scroll.
  const { overflows, measureRoom, measureContent } = useOverflow();
  // Over the map the sheet has no top, so it is as high as its content and hangs from the bottom.
  // Without the map it fills the space from the header down. The height is 0 until the header's
  // first layout.
  const top = isMapShown ? undefined : headerHeight;
  // Scrolling and folding exclude each other, as both would answer the same vertical drag. With
  // the map shown this is false even when the cards overflow.
  const scrolls = !isMapShown && overflows;
  const { drag, areaStyle, measure } = useCollapse(isBusy, !scrolls);
  const onBack = useBack();

  const [isMapDragged, setMapDragged] = useState(false);
  // Far enough to clear the screen: with a height of 800 and a bottom inset of 34 the sheet moves
  // down 834. Both flags are needed, so that turning the map off in the middle of a drag brings
  // the sheet back.
  const drop = isMapShown && isMapDragged ? SCREEN_HEIGHT + bottom : 0;
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: withTiming(drop, ANIMATION_TIMING_CONFIG) }],
  }));

  // Animates the next layout change that comes after the delay, not the first layout of the
  // screen. Leaving earlier clears the timer.
  useEffect(() => {
    const timer = setTimeout(() => LayoutAnimation.easeInEaseOut(), LAYOUT_ANIMATION_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const renderSchedules = () => {
    // The order matters: without a route, or with loadAgain set, nothing shows, and "no schedule"
    // may appear only once loading is over.
    if (!hasRoute || loadAgain) return null;
    if (isLoading) return <SchedulePlaceholder isLoading timing={1} />;
    if (!isOffered) return <NoSchedule />;
    return (
      <View style={card.below}>
        <Animated.View testID="schedules" style={[styles.schedules, areaStyle]}>
          <View onLayout={measure}>
            <Schedules />
          </View>
        </Animated.View>
      </View>
    );
  };

  // The inner View around Schedules is what gets measured, since the animated one around it is
  // clipped while folding.
  return (
    <View style={styles.screen}>
      <MapWrapper
        renderMap={isMapShown}
        onDrag={() => setMapDragged(true)}
        onFinishDrag={() => setMapDragged(false)}
      />
      <View
        style={styles.header}
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
      >
        <HeaderBooking step={1} onBack={onBack} />
      </View>
      <Animated.View testID="shipment_sheet" style={[styles.sheet, { top, bottom }, slide]}>
        {isMapShown && <GradientMask />}
        <View style={[styles.room, !isMapShown && styles.fill]} onLayout={measureRoom}>
          <ScrollView
            scrollEnabled={scrolls}
            showsVerticalScrollIndicator={scrolls}
            style={styles.frame}
            onContentSizeChange={measureContent}
          >
            <GestureDetector gesture={drag} touchAction={scrolls ? 'auto' : 'pan-x'}>
              <View collapsable={false} style={styles.cards}>
                <View style={[card.plain, styles.places]}>
                  <Location hasErrors={hasErrors} />
                  <OptionsRow />
                </View>
                {renderSchedules()}
              </View>
            </GestureDetector>
          </ScrollView>
        </View>
        <View style={styles.buttons}>
          {isEdit && <MainBtn title="Back" testID="btn_back_shipment" onPress={onBack} />}
          <NextStepButton
            title={translate('next')}
            testID="btn_next_shipment_1"
            containerStyle={styles.next}
            loading={isChecking}
            disabled={isDisabled}
            onPressNextStep={handleNextPress}
          />
        </View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white },
  /** Over the map, large texts can make the cards higher than the room below it. */
  header: { zIndex: 1 },
  sheet: { position: 'absolute', left: 0, right: 0 },
  room: { justifyContent: 'flex-end', marginBottom: -SHADOW },
  fill: { flex: 1 },
  frame: { flexGrow: 0 },
  cards: { paddingVertical: SHADOW, paddingHorizontal: 10 },
  places: { paddingTop: 10, paddingHorizontal: 10 },
  schedules: { overflow: 'hidden', borderRadius: card.plain.borderRadius },
  buttons: { flexDirection: 'row', paddingVertical: 8, paddingHorizontal: 10 },
  next: { flex: 1 },
});
