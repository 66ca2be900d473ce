/*
 * Moves a bar that is laid out just below the bottom edge by one shared vertical offset: up, a
 * pause, down, then a call to the owner. The sequence runs once per mount, so a new text in a bar
 * that is still mounted starts no new slide.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const HEIGHT = 59;
const slide = { duration: 500 };

type ToastBarProps = {
  text: string;
  /** Called once the toast has slid away. */
  closeModal: () => void;
};

/** A dark bar that slides up from the bottom edge, and away again by itself. */
export const ToastBar = ({ text, closeModal }: ToastBarProps) => {
  // With `bottom: -59`, an offset of 0 is just out of sight, -59 stands on the edge, and 59 is one
  // more height below it.
  const offset = useSharedValue(0);
  useEffect(() => {
    offset.set(
      withSequence(
        withTiming(-HEIGHT, slide),
        withDelay(
          3000,
          withTiming(HEIGHT, slide, (finished) => {
            'worklet';
            // The callback runs on the UI thread, so `closeModal` has to be scheduled on the
            // JavaScript one. A cancelled animation reports false and closes nothing.
            if (finished) scheduleOnRN(closeModal);
          }),
        ),
      ),
    );
  }, []);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return (
    <Animated.View accessibilityLiveRegion="polite" style={[styles.bar, moved]} testID="toast">
      <NormalText size={16} color={Colors.white}>
        {text}
      </NormalText>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -HEIGHT,
    zIndex: 10,
    pointerEvents: 'none',
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: Colors.black32,
  },
});
