/*
 * Shows its children in a native window over a backdrop, and animates both in and out. `isVisible`
 * starts the animations, while `isDrawn` keeps the window mounted until the closing one has ended.
 * Three shared values carry the motion: the content's progress, the backdrop's progress and the
 * distance dragged. Swipes, backdrop taps and the back button only tell the owner, who closes the
 * window by changing `isVisible`.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  usePanGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from './sizes';

/**
 * In points. A drag of exactly 100 springs back; it has to be more.
 */
const SWIPE_AWAY = 100;

export type ModalProps = {
  isVisible?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * The string and the list are both tested by their length, so an empty list turns swiping off.
   */
  swipeDirection?: 'down' | readonly 'down'[];
  onSwipeComplete?: () => void;
  onBackdropPress?: () => void;
  onBackButtonPress?: () => void;
  /** Lets a scrolling view inside have the finger until it is back at its top. */
  propagateSwipe?: boolean;
  /**
   * The owner must keep this up to date from the scrolling view, as it is what blocks the swipe.
   */
  scrollOffset?: number;
  /** Accepted and without effect: the display side always drives the animations. */
  scrollOffsetMax?: number;
  useNativeDriverForBackdrop?: boolean;
  backdropColor?: string;
  backdropOpacity?: number;
  backdropTransitionOutTiming?: number;
  animationIn?: 'slideInUp' | 'fadeIn';
  animationOut?: 'slideOutDown' | 'fadeOut';
  animationInTiming?: number;
  animationOutTiming?: number;
  testID?: string;
};

/** A window over the whole screen. Its owner opens and closes it. */
export const Modal = ({
  isVisible = false,
  children,
  style,
  swipeDirection,
  onSwipeComplete,
  onBackdropPress,
  onBackButtonPress,
  propagateSwipe = false,
  scrollOffset = 0,
  backdropColor = 'black',
  backdropOpacity = 0.7,
  backdropTransitionOutTiming = 300,
  animationIn = 'slideInUp',
  animationOut = 'slideOutDown',
  animationInTiming = 300,
  animationOutTiming = 300,
  testID,
}: ModalProps) => {
  // Stays drawn until the closing animation has ended.
  const [isDrawn, setDrawn] = useState(isVisible);
  // Set during rendering, not in an effect, so that React draws the opened window at once without
  // first finishing a pass in which it is missing.
  if (isVisible && !isDrawn) setDrawn(true);

  // Both run from 0, closed, to 1, open. They are separate because the backdrop may take another
  // time to leave than the content.
  const content = useSharedValue(0);
  const backdrop = useSharedValue(0);
  const dragged = useSharedValue(0);
  // Chosen anew for each direction: with `fadeIn` and `slideOutDown` the window fades in and
  // slides out.
  const slides = (isVisible ? animationIn : animationOut).startsWith('slide');

  // Depends on `isVisible` alone, so a new duration does not restart an animation that is under
  // way.
  useEffect(() => {
    if (isVisible) {
      // A window that was swiped away still holds its last distance and would otherwise open that
      // much too low.
      dragged.set(0);
      backdrop.set(withTiming(1, { duration: animationInTiming }));
      content.set(withTiming(1, { duration: animationInTiming }));
      return;
    }
    backdrop.set(withTiming(0, { duration: backdropTransitionOutTiming }));
    content.set(
      withTiming(0, { duration: animationOutTiming }, (finished) => {
        'worklet';
        // Opening again in mid-close replaces this animation, which then ends with `finished`
        // false, and the window stays drawn. The state belongs to the JavaScript side, hence
        // `scheduleOnRN`.
        if (finished) scheduleOnRN(setDrawn, false);
      }),
    );
  }, [isVisible]);

  // With `propagateSwipe` and an offset of 40 the finger scrolls the content; at 0 the same
  // movement drags the window.
  const canSwipe = Boolean(swipeDirection?.length) && !(propagateSwipe && scrollOffset > 0);
  const swiped = () => onSwipeComplete?.();
  const swipe = usePanGesture({
    enabled: canSwipe,
    activeOffsetY: 10,
    failOffsetY: -5,
    // Upward movement counts as 0, so the window never rises above its place.
    onUpdate: ({ translationY }) => {
      'worklet';
      dragged.set(Math.max(translationY, 0));
    },
    onDeactivate: ({ translationY, canceled }) => {
      'worklet';
      // After a completed swipe `dragged` keeps its value, so the closing slide goes on from where
      // the finger let go. A shorter or cancelled one returns to 0.
      if (translationY > SWIPE_AWAY && !canceled) scheduleOnRN(swiped);
      else dragged.set(withTiming(0, { duration: 150 }));
    },
  });

  // The backdrop clears as the window is pulled down: on a screen 800 high, a drag of 200 turns
  // 0.7 into 0.7 × 0.75 = 0.525.
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: backdrop.get() * backdropOpacity * (1 - dragged.get() / SCREEN_HEIGHT),
  }));
  // A slide moves by the missing progress: at 0.25 on a screen 800 high the content stands 600
  // below its place, plus whatever was dragged. A fade leaves the position to the drag alone.
  const contentStyle = useAnimatedStyle(() => ({
    opacity: slides ? 1 : content.get(),
    transform: [{ translateY: dragged.get() + (slides ? (1 - content.get()) * SCREEN_HEIGHT : 0) }],
  }));

  return (
    <NativeModal
      visible={isDrawn}
      transparent
      animationType="none"
      onRequestClose={onBackButtonPress}
    >
      <GestureHandlerRootView
        style={styles.fill}
        testID={testID}
        // On its way out it takes no second tap, which would meet another row by now.
        pointerEvents={isVisible ? 'auto' : 'none'}
      >
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }, backdropStyle]}
        >
          <Pressable
            accessible={false}
            onPress={onBackdropPress}
            style={styles.fill}
            testID="modal_backdrop"
          />
        </Animated.View>
        <GestureDetector gesture={swipe}>
          <Animated.View
            accessibilityViewIsModal
            onAccessibilityEscape={onBackButtonPress}
            // In a browser, "box-none" would give the children back what the root takes.
            pointerEvents={isVisible ? 'box-none' : 'none'}
            style={[styles.content, style, contentStyle]}
          >
            {children}
          </Animated.View>
        </GestureDetector>
      </GestureHandlerRootView>
    </NativeModal>
  );
};

/**
 * The margin is a twentieth of the screen's width, 20 on a screen of 400. The caller's `style`
 * comes later in the list, so a full-width sheet can set it to 0.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, justifyContent: 'center', margin: SCREEN_WIDTH * 0.05 },
});
