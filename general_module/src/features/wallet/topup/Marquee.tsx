/*
 * Slides its children sideways in a loop by laying equal copies in a row and moving the row left
 * by one copy's width. The jump back to the start can't be seen, because the second copy then
 * stands exactly where the first one began. Both widths come from layout events, so nothing moves
 * until the first copy has been measured.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

/**
 * Padding inside each copy, so the measured lap includes the gap and the copies stay evenly
 * spaced.
 */
const SPACING = 40;
/** A point with each frame. */
const MS_PER_POINT = 1000 / 60;

/** Moves its content sideways without end. */
export const Marquee = ({ children }: { children: ReactNode }) => {
  const [room, setRoom] = useState(0);
  const [lap, setLap] = useState(0);
  const shift = useSharedValue(0);

  useEffect(() => {
    if (!lap) return;
    shift.set(0);
    // The duration grows with the width, which keeps the speed the same for short and long
    // content: a lap of 120 points takes 2000 ms.
    const once = withTiming(-lap, { duration: lap * MS_PER_POINT, easing: Easing.linear });
    shift.set(withRepeat(once, -1));
    return () => cancelAnimation(shift);
  }, [lap, shift]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));

  // Enough copies to fill the window even at the end of a lap: room 300 and lap 120 give 3 besides
  // the first, 480 points in all, of which 360 remain after the shift. An unmeasured lap of 0
  // gives no copies and avoids the division.
  const repeats = Array.from({ length: lap && Math.ceil(room / lap) }, (_, index) => index);
  return (
    // Only here may a line be wider than its place.
    <ScrollView
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      style={styles.window}
    >
      <Animated.View style={[styles.band, moving]}>
        <View onLayout={({ nativeEvent }) => setLap(nativeEvent.layout.width)} style={styles.lap}>
          {children}
        </View>
        {repeats.map((repeat) => (
          <View key={repeat} aria-hidden style={styles.lap}>
            {children}
          </View>
        ))}
      </Animated.View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  window: { flex: 1 },
  band: { flexDirection: 'row' },
  lap: { paddingRight: SPACING },
});
