import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

type CircularProgressBarProps = {
  activeColor: string;
  passiveColor: string;
  radius: number;
  percent?: number;
  /** Milliseconds for the whole disc. Read once. */
  duration: number;
  onEndAnimation?: () => void;
};

/** A disc that fills clockwise from the top, and is gone when it is full. */
export const CircularProgressBar = ({
  activeColor,
  passiveColor,
  radius,
  percent = 100,
  duration,
  onEndAnimation,
}: CircularProgressBarProps) => {
  const share = useSharedValue(0);
  const [hasEnded, setHasEnded] = useState(false);

  const end = useEffectEvent(() => {
    setHasEnded(true);
    onEndAnimation?.();
  });
  useEffect(() => {
    const goal = percent / 100;
    const time = Math.max(0, duration * goal) || 0;
    // It tells a time, also to those who want less motion.
    const timing = { duration: time, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    share.set(withTiming(goal, timing));
    const timer = setTimeout(() => end(), time);
    return () => {
      clearTimeout(timer);
      cancelAnimation(share);
    };
  }, []);

  // A ring as thick as the radius is a disc, and one dash of it a sector.
  const length = Math.PI * radius;
  const sector = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - share.get()) }));

  if (hasEnded) return null;
  return (
    <View style={styles.disc} testID="progress_disc">
      <Svg width={2 * radius} height={2 * radius}>
        <Circle cx={radius} cy={radius} r={radius} fill={passiveColor} />
        <AnimatedCircle
          cx={radius}
          cy={radius}
          r={radius / 2}
          fill="none"
          stroke={activeColor}
          strokeWidth={radius}
          strokeDasharray={`${length} ${length}`}
          animatedProps={sector}
        />
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({ disc: { zIndex: 1000, transform: [{ rotate: '-90deg' }] } });
