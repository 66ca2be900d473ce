/*
 * Draws placeholder bars with a highlight that slides across them until the real texts arrive. One
 * shared value moves the highlight of all the bars, so they stay in step. To a screen reader the
 * group is a single element that says it is loading.
 */
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { useEffect, useId } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

const Bar = ({ x, width = '100%' }: { x: SharedValue<number>; width?: DimensionValue }) => {
  // The fill finds its gradient by id, so each bar gets one of its own and does not depend on the
  // gradient of another.
  const id = useId();
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  return (
    <View style={[styles.bar, { width }]}>
      <Animated.View style={[styles.highlight, slide]}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
              <Stop offset={0} stopColor="#fff" stopOpacity={0} />
              <Stop offset={0.5} stopColor="#F2F8FC" />
              <Stop offset={0.8} stopColor="#fff" stopOpacity={0} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </Animated.View>
    </View>
  );
};

/** Shimmers where the assistant's texts will stand. */
export const WaitingTime = () => {
  const x = useSharedValue(0);
  useEffect(() => {
    // Each pass runs from 0 to half the screen width in 1400 ms, 200 on a screen 400 wide. The -1
    // repeats it without end, and as no reverse is asked for, it starts again from 0.
    x.set(withRepeat(withTiming(SCREEN_WIDTH / 2, { duration: 1400 }), -1));
    // An endless repeat does not finish by itself, so it is cancelled when the bars unmount.
    return () => cancelAnimation(x);
  }, []);

  return (
    <View accessible accessibilityLabel={spoken('loading')} style={styles.bars}>
      <Bar x={x} />
      <Bar x={x} />
      <Bar x={x} width="50%" />
      <View style={styles.box}>
        <Bar x={x} />
      </View>
      <Bar x={x} />
      <Bar x={x} width="25%" />
    </View>
  );
};

const styles = StyleSheet.create({
  bars: { gap: 5 },
  bar: { height: 22, borderRadius: 5, overflow: 'hidden', backgroundColor: Colors.socialApple005 },
  highlight: { width: '40%', height: '100%' },
  box: { padding: 10, borderRadius: 5, backgroundColor: Colors.socialApple01 },
});
