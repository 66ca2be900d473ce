/*
 * Lays a draggable sheet over the lower edge of the map. useSheet supplies one shared position,
 * from 0 when closed to maxHeight when open, and the arrow, the lower section and the strip at the
 * bottom all take their look from it. Whether the price is hidden is settled first, as the open
 * height depends on it. For inbound bookings with a trailing text the measured height is also
 * stored and the map's label placed anew.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { useDebounced } from '@common/utils/useDebounced';
import { useBgColorByBookingTimeType } from '@vehicle/booking/hooks/timeTypeColors';
import { isUsedCash } from '@vehicle/booking/stops';
import { isPayer } from '@vehicle/booking/userRole';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { type MapRef, useTrailingSide } from '../map/useTrailingSide';
import { setViewSize } from '../mapSlice';
import { BottomSection } from './BottomSection';
import { TopSection } from './TopSection';
import { useIsOpen, useSheet } from './useSheet';

/**
 * The inbound heights differ by 30 points, the room for the price row. Since the lower section is
 * cut off at this height, the numbers have to follow any change to its rows.
 */
const getMaxHeight = (isInbound: boolean, isHidePrice: boolean) => {
  if (!isInbound) return 360;
  return isHidePrice ? 276 : 306;
};

type PullTagProps = {
  position: SharedValue<number>;
  maxHeight: number;
  bgColor: string;
  onPress: () => void;
};

const PullTag = ({ position, maxHeight, bgColor, onPress }: PullTagProps) => {
  // The arrow makes half a turn as the sheet opens: with a maxHeight of 360, position 0 gives 180
  // degrees, 180 gives 90 and 360 gives 0. Clamping stops it from turning further if the position
  // overshoots.
  const turned = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(position.get(), [0, maxHeight], [180, 0], 'clamp')}deg` }],
  }));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={spoken('moreInformation')}
      aria-expanded={useIsOpen(position)}
      hitSlop={12}
      onPress={onPress}
      style={styles.tag}
      testID="ivArrowBottomSheet"
    >
      <Icons.PullTagIcon fill={bgColor} />
      <Animated.View style={[styles.arrow, turned]}>
        <Icons.ChevronDown fill={Colors.white} />
      </Animated.View>
    </Pressable>
  );
};

type LiveTrackingFooterProps = {
  booking: VehicleBookingRecord;
  mapRef: MapRef;
  /** The screen's lower safe-area inset. */
  bottom: number;
};

/** The sheet over the map's lower edge: the driver, and pulled up, the booking in short. */
export const LiveTrackingFooter = ({ booking, mapRef, bottom }: LiveTrackingFooterProps) => {
  const dispatch = useAppDispatch();
  const bgColor = useBgColorByBookingTimeType();
  const isInbound = Boolean(booking.isInbound);
  const isOwnBill = useAppSelector(({ user }) => isPayer(booking, user));
  // An inbound booking shows its price only to a viewer who pays and only when cash is used; other
  // bookings show it regardless.
  const isHidePrice = isInbound && !(isOwnBill && isUsedCash(booking));
  const maxHeight = getMaxHeight(isInbound, isHidePrice);
  const { position, drag, onTap } = useSheet(maxHeight);

  const placeLabel = useTrailingSide(mapRef);
  // A drag changes the layout many times over, so the report is debounced by 100 ms. The height is
  // stored before the label is placed.
  const reportHeight = useDebounced((bottomHeight: number) => {
    if (!isInbound || !booking.isShowTrailingText) return;
    dispatch(setViewSize({ bottomHeight }));
    placeLabel();
  }, 100);

  // The strip fills the safe area and fades from the booking's colour to white, matching the lower
  // section as it opens above it.
  const blended = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(position.get(), [0, maxHeight], [bgColor, Colors.white]),
  }));

  // The outer Pressable lets a tap on free space move the sheet, but is kept from screen readers
  // and the tab key; the tag is the button they reach. `collapsable={false}` keeps the View in the
  // native tree, where the gesture needs it.
  return (
    <GestureDetector gesture={drag}>
      <View
        collapsable={false}
        onLayout={({ nativeEvent }) => reportHeight(nativeEvent.layout.height)}
        style={styles.footer}
        testID="live_tracking_footer"
      >
        <Pressable accessible={false} tabIndex={-1} onPress={onTap}>
          <PullTag position={position} maxHeight={maxHeight} bgColor={bgColor} onPress={onTap} />
          <TopSection booking={booking} bgColor={bgColor} />
          <BottomSection
            booking={booking}
            bgColor={bgColor}
            isHidePrice={isHidePrice}
            position={position}
          />
          <Animated.View style={[{ height: bottom }, blended]} />
        </Pressable>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 2 },
  // Sunk by a point, or a hair of map would show between tag and sheet. On a short screen the open
  // sheet reaches up to the header, and its tag would cover the title.
  tag: {
    alignSelf: 'center',
    alignItems: 'center',
    marginBottom: SCREEN_HEIGHT < 600 ? -12 : -1,
    zIndex: 1,
  },
  arrow: { position: 'absolute' },
});
