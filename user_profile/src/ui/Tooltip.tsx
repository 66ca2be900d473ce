import { shadowStyle } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Colors } from './styles';

const HIDDEN = -125;
const SHOWN_MS = 3000;

/** An error that slides in over the top of its parent. */
export const Tooltip = ({ visible = false, message }: { visible?: boolean; message?: string }) => {
  const top = useSharedValue(HIDDEN);
  useEffect(() => {
    top.set(withTiming(visible ? 0 : HIDDEN));
    if (visible && message) AccessibilityInfo.announceForAccessibility(message);
  }, [visible, message]);
  // A long message is higher than the way that it slides.
  const position = useAnimatedStyle(() => ({
    top: top.get(),
    opacity: top.get() > HIDDEN ? 1 : 0,
  }));

  return (
    <Animated.View
      aria-hidden={!visible}
      pointerEvents="none"
      style={[styles.banner, position]}
      testID="profile_tooltip"
    >
      <Text h6 color={Colors.black}>
        {message}
      </Text>
    </Animated.View>
  );
};

/** The inputs of a `Tooltip`, and a function that shows a message in it for three seconds. */
export const useTooltip = () => {
  const [tooltip, setTooltip] = useState({ visible: false, message: '' });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const show = (message: string) => {
    setTooltip({ visible: true, message });
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setTooltip({ visible: false, message }), SHOWN_MS);
  };
  return [tooltip, show] as const;
};

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 2,
    minHeight: 56,
    justifyContent: 'center',
    padding: 16,
    backgroundColor: Colors.white,
    borderBottomWidth: 4,
    borderBottomColor: Colors.tomato,
    ...shadowStyle.ELEVATION_8,
  },
});
