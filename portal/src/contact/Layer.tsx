/*
 * Lays its children over a backdrop whose opacity follows one shared value, `openness`, from 0 to
 * 1. Effects raise it while `visible` is set; `close` lowers it and calls `onClose` from a timer
 * when the fade is over. The owner decides what is shown, so it has to act on `onClose`.
 */
import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { onBackButton } from '@common/platform/backButton';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

type LayerProps = {
  children?: ReactNode;
  visible: boolean;
  onClose?: () => void;
  animatedTime?: number;
  backDropColor?: string;
  turnOnAnimated?: boolean;
};

/** Dims the front page. A touch beside the buttons closes it at once; the back key fades it first. */
export const Layer = ({
  children,
  visible,
  onClose,
  animatedTime = 300,
  backDropColor = 'rgba(1,1,1, 0.5)',
  turnOnAnimated = true,
}: LayerProps) => {
  const openness = useSharedValue(0);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isShown = useIsScreenShown();
  const backdrop = useAnimatedStyle(() => ({ opacity: openness.get() }));

  // As an effect event this reads the latest props without making the effects run again.
  const close = useEffectEvent(() => {
    if (!turnOnAnimated) return onClose?.();
    // A layer half open fades in half the time: 300 ms × 0.5 is 150 ms.
    const duration = animatedTime * openness.get();
    openness.set(withTiming(0, { duration }));
    // A second press replaces the waiting timer, so `onClose` isn't called twice.
    clearTimeout(closing.current);
    closing.current = setTimeout(() => onClose?.(), duration);
  });

  useEffect(() => {
    if (visible) openness.set(withTiming(1, { duration: animatedTime }));
    else close();
    return () => clearTimeout(closing.current);
  }, [visible, animatedTime, openness]);

  useEffect(() => {
    // Under another screen the layer must leave the back key alone.
    if (!isShown) return;
    return onBackButton(() => {
      close();
      return visible;
    });
  }, [visible, isShown]);

  if (!children) return null;
  return (
    <Pressable
      accessible={false}
      accessibilityViewIsModal
      onPress={onClose}
      style={StyleSheet.absoluteFill}
      testID="contact_layer"
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: backDropColor }, backdrop]}
      />
      {children}
    </Pressable>
  );
};
