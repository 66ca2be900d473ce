/*
 * Lays content over the screen on a darkening background, with one shared value that runs between
 * 0 and 1 for both colour and content. `AppModal` decides whether `Overlay` is mounted at all. The
 * parent owns `visible`: a press on the backdrop or the accessibility escape only calls
 * `onBackdropPress`, and nothing closes unless the parent then changes the prop.
 */
import { useHasBeen } from '@common/utils/useHasBeen';
import { type ReactNode, useEffect } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { SCREEN_HEIGHT } from './sizes';
import { spoken } from './spoken';

export type AppModalProps = {
  visible?: boolean;
  children?: ReactNode;
  onBackdropPress?: () => void;
  /**
   * Without the backdrop, only the accessibility escape still calls `onBackdropPress`.
   */
  useDefaultBackdrop?: boolean;
  /** The content fades in place instead of sliding up. */
  isFadedAnimation?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

const Overlay = ({
  visible = false,
  children,
  onBackdropPress,
  useDefaultBackdrop = true,
  isFadedAnimation = false,
  contentContainerStyle,
}: AppModalProps) => {
  // Starts at 0 even when mounted visible, so the first opening is animated too.
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.set(withTiming(visible ? 1 : 0, { duration: 500 }));
  }, [visible]);

  const overlay = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      shown.get(),
      [0, 1],
      ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.8)'],
    ),
  }));
  // Hidden content lies a full screen height lower; at 0.5 it is half a screen down and half
  // transparent.
  const content = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: isFadedAnimation ? 0 : (1 - shown.get()) * SCREEN_HEIGHT }],
  }));

  // Touches and accessibility follow `visible`, not the animation: the screen below can be used as
  // soon as hiding begins, while the overlay is still fading.
  return (
    <Animated.View
      style={[styles.overlay, overlay]}
      pointerEvents={visible ? 'auto' : 'none'}
      accessibilityViewIsModal={visible}
      aria-hidden={!visible}
      onAccessibilityEscape={onBackdropPress}
      testID="app_modal"
    >
      {useDefaultBackdrop && (
        <Pressable
          accessible={Boolean(onBackdropPress)}
          accessibilityRole="button"
          accessibilityLabel={spoken('close')}
          onPress={onBackdropPress}
          style={styles.backdrop}
          testID="app_modal_backdrop"
        />
      )}
      <Animated.View style={[styles.content, contentContainerStyle, content]}>
        {children}
      </Animated.View>
    </Animated.View>
  );
};

/**
 * An overlay inside the current screen. Hidden, it stays where it is, unseen, and lets every touch
 * through. It costs nothing until it is first shown or given content.
 */
export const AppModal = (props: AppModalProps) => {
  // Children alone are enough, so content given while hidden is mounted before it is shown.
  const isNeeded = useHasBeen(Boolean(props.visible || props.children));
  return isNeeded ? <Overlay {...props} /> : null;
};

/**
 * The backdrop takes the height that the content leaves, which puts the content at the bottom;
 * content that is too tall may shrink.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 9999, overflow: 'hidden' },
  backdrop: { flex: 1 },
  content: { flexShrink: 1 },
});
