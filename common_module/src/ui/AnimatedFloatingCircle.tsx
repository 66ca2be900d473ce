/*
 * Draws a circle that grows from its base width while its colour changes, again and again. After
 * its own delay an interval sets off the pulses, which drive two shared values, the progress and
 * the stacking height. The schedule begins anew at regular intervals and whenever the app becomes
 * active, and ends on unmount.
 */
import { useEffect } from 'react';
import { AppState } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

/** Timers drift apart, and with them the circles. */
const RESTART_EVERY = 300_000;

type AnimatedFloatingCircleProps = {
  initialZIndex?: number;
  delayTime: number;
  startColor: string;
  endColor: string;
  widthBase: number;
  viewCount: number;
  widthIncreaseBase: number;
  animationTime?: number;
};

/** One of several circles that spread like ripples, each new one above the others. */
export const AnimatedFloatingCircle = ({
  initialZIndex = 0,
  delayTime,
  startColor,
  endColor,
  widthBase,
  viewCount,
  widthIncreaseBase,
  animationTime = 3000,
}: AnimatedFloatingCircleProps) => {
  const progress = useSharedValue(0);
  const zIndex = useSharedValue(initialZIndex);

  // Runs once per mount: the timers keep the delay, duration and count of the first drawing.
  useEffect(() => {
    let delay: ReturnType<typeof setTimeout> | undefined;
    let beat: ReturnType<typeof setInterval> | undefined;

    const pulse = () => {
      progress.set(0);
      progress.set(withTiming(1, { duration: animationTime, easing: Easing.ease }));
      // With a `viewCount` of 3 and circles at 0, 1 and 2, the first pulse lifts 0 to 4, above the
      // other two.
      zIndex.set((before) => before + viewCount + 1);
    };
    const stop = () => {
      clearTimeout(delay);
      clearInterval(beat);
    };
    const start = () => {
      // A restart finds the old timers still running; left alone, they would pulse beside the new
      // ones.
      stop();
      delay = setTimeout(() => {
        pulse();
        beat = setInterval(pulse, animationTime);
      }, delayTime);
    };

    start();
    const restarts = setInterval(start, RESTART_EVERY);
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      zIndex.set(initialZIndex);
      start();
    });
    return () => {
      stop();
      clearInterval(restarts);
      watch.remove();
      cancelAnimation(progress);
    };
  }, []);

  // Scaled, not resized: no frame needs a layout.
  const size = widthBase + widthIncreaseBase * viewCount;
  // With a base of 40, an increase of 20 and 3 views, the size is 100: the scale runs from 0.4 to
  // 1 and is 0.7 halfway.
  const ripple = useAnimatedStyle(() => ({
    zIndex: zIndex.get(),
    backgroundColor: interpolateColor(progress.get(), [0, 1], [startColor, endColor]),
    transform: [{ scale: (widthBase + progress.get() * (size - widthBase)) / size }],
  }));

  return (
    <Animated.View
      style={[{ position: 'absolute', width: size, height: size, borderRadius: size / 2 }, ripple]}
    />
  );
};
