/*
 * Shows a reminder that slides in from the right, opens an explanation when tapped and goes away
 * when swiped to the right. One shared value, `swipeTranslateX`, carries the entrance, the drag
 * and the exit, and the opacity is derived from it. The gesture runs in worklets, so the final
 * dismissal has to be handed back to the JavaScript thread. `wasSwiped` links the two ways of
 * touching, so that a swipe is not also taken for a tap.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH, shadowStyle } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import type { TrackingScreens } from '@vehicle/booking/routes';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { removeOutsideMGZ } from '../mapSlice';
import { selectIsOutsideMGZ, selectServerConfig } from '../selectors';

type WithBooking = { booking: VehicleBookingRecord };

/**
 * Plays the scales one after another: `through(0.8, 0.85, 0.8)` shrinks, gives way a little and
 * shrinks again.
 */
const through = (...scales: number[]) => withSequence(...scales.map((scale) => withTiming(scale)));

const Reminder = ({ booking }: WithBooking) => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation<TrackingScreens>();
  const config = useAppSelector(selectServerConfig);
  // Starts a full screen width to the right, where the box is out of sight until the effect below
  // brings it in.
  const swipeTranslateX = useSharedValue(SCREEN_WIDTH);
  const scaleBox = useSharedValue(1);
  const wasSwiped = useSharedValue(false);
  const touchedDownAt = useSharedValue(0);

  useEffect(() => {
    swipeTranslateX.set(withTiming(0, { duration: 2000 }));
  }, []);

  const explain = () => {
    // The link of the vehicle type goes before the general one, and `||` lets an empty text fall
    // through as well. Without either a tap does nothing.
    const uri =
      booking.vehicle_type?.full_day_megazone_blog_link || config.full_day_megazone_blog_link;
    // A browser ends a drag of the mouse with a click.
    if (!uri || wasSwiped.get()) return;
    const title = translate('outSideFullDayRadius');
    navigation.navigate(VEHICLE_SCREENS.WEB_VIEW_SCREEN, { uri, title });
  };
  // Tells both the store and the native side. Also reached directly from the accessibility action,
  // since a screen reader's user cannot be expected to swipe; the box then leaves without the
  // slide.
  const dismiss = () => {
    dispatch(removeOutsideMGZ());
    VehicleNativeFunction.removeOutside(booking.id ?? undefined);
  };

  const swipe = usePanGesture({
    testID: 'outside_zone_swipe',
    activeOffsetX: [-10, 10],
    // The library counts its translation from the moment of activation, some points later.
    onBegin: ({ absoluteX }) => {
      'worklet';
      touchedDownAt.set(absoluteX);
      // Reset with each touch, or a tap after a swipe that sprang back would no longer open the
      // explanation.
      wasSwiped.set(false);
    },
    onUpdate: ({ absoluteX, changeX }) => {
      'worklet';
      wasSwiped.set(true);
      const travel = absoluteX - touchedDownAt.get();
      // Only travel to the right of the first touch moves the box, and steps of half a point or
      // less are ignored. A drag to the left still counts as a swipe and suppresses the tap.
      if (travel > 0 && Math.abs(changeX) > 0.5) swipeTranslateX.set(travel);
    },
    onDeactivate: () => {
      'worklet';
      scaleBox.set(withTiming(1));
      // On a screen 400 wide, a box at 200 springs back and one at 201 leaves.
      if (swipeTranslateX.get() <= SCREEN_WIDTH / 2) return swipeTranslateX.set(withSpring(0));
      swipeTranslateX.set(
        withTiming(SCREEN_WIDTH, undefined, (isFinished) => {
          // `isFinished` is false when another animation takes over, for example because the box
          // was caught again on its way out; the reminder then stays.
          if (isFinished) scheduleOnRN(dismiss);
        }),
      );
    },
  });

  // Fades with the distance: on a screen 400 wide the box is half transparent at 140 and invisible
  // from 280 on. The clamp keeps the opacity from going below 0 further out.
  const moved = useAnimatedStyle(() => ({
    opacity: interpolate(swipeTranslateX.get(), [0, 0.7 * SCREEN_WIDTH], [1, 0], 'clamp'),
    transform: [{ translateX: swipeTranslateX.get() }, { scale: scaleBox.get() }],
  }));

  // A missing or unreadable radius becomes 0, so the text never shows "NaN".
  const radius = Number(config.full_day_megazone_main_radius) || 0;
  return (
    <GestureDetector gesture={swipe}>
      <Animated.View style={[styles.box, moved]} testID="outside_zone_label">
        <Pressable
          accessibilityRole="link"
          accessibilityActions={[{ name: 'dismiss', label: spoken('close') }]}
          onAccessibilityAction={({ nativeEvent }) => {
            if (nativeEvent.actionName === 'dismiss') dismiss();
          }}
          onPressIn={() => scaleBox.set(through(0.8, 0.85, 0.8))}
          onPressOut={() => scaleBox.set(wasSwiped.get() ? withTiming(1) : through(1, 0.95, 1))}
          onPress={explain}
        >
          <View style={styles.row}>
            <Icons.OutsideMegaZoneIcon width={20} height={22} />
            <Text size={14} style={styles.text}>
              {translate('outSideFullDayYellowLabel', { value: radius })}
            </Text>
          </View>
          <View style={styles.hint}>
            <Text size={10} color={Colors.blackTwo} style={styles.text}>
              {translate('tapOrSwipeToDismiss')}
            </Text>
            <Icons.ChevronRight width={10} height={10} color={Colors.blackTwo} />
          </View>
        </Pressable>
      </Animated.View>
    </GestureDetector>
  );
};

/** Slides in when a full-day booking has left its zone, until the customer swipes it away. */
export const OutSideMGZLabel = ({ booking }: WithBooking) => {
  const isOutside = useAppSelector(selectIsOutsideMGZ);
  // May be 0 or undefined when there are no stops; the ternary below turns that into null, as a
  // bare 0 must not be rendered outside a `Text`.
  const hasZone = booking.time_type === FTL_TIME_TYPE.FULL_DAY && booking.locations?.length;
  return isOutside && hasZone ? <Reminder booking={booking} /> : null;
};

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 15,
    left: 15,
    right: 15,
    zIndex: 2,
    borderRadius: 4,
    backgroundColor: Colors.yellowTag,
    ...shadowStyle.ELEVATION_2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  text: { flex: 1 },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: Colors.socialApple01,
  },
});
