import { onBackButton } from '@common/platform/backButton';
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  usePanGesture,
} from 'react-native-gesture-handler';
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from './sizes';

const SETTLE_MS = 100;
const easing = Easing.inOut(Easing.quad);

export type BottomSheetProps = {
  /** Without content nothing is drawn, but opening, closing and the back button go on. */
  children?: ReactNode;
  visible?: boolean;
  /** Called after every close, whatever started it, so also for a sheet that is already closed. */
  onClose?: () => void;
  /** Dragging the content down and tapping above it close the sheet. */
  allowCollapse?: boolean;
  /** Tapping above the content closes the sheet even without `allowCollapse`. */
  allowCloseByPressBack?: boolean;
  shouldAvoidKeyboard?: boolean;
  keyboardBehavior?: 'padding' | 'nothing' | (string & {});
  showFullScreen?: boolean;
  /** Milliseconds of a full open or close. */
  animatedTime?: number;
  /** Points of a downward drag from which a release closes the sheet. */
  collapseHeight?: number;
  backDropColor?: string;
  turnOnAnimated?: boolean;
  /** Without `turnOnAnimated` only the closing is immediate. */
  alwaysSlidesIn?: boolean;
  /** Another screen lies over the sheet's: the back button is that one's. */
  isCovered?: boolean;
  testID?: string;
};

type KeyboardAvoidingProps = Pick<
  BottomSheetProps,
  'children' | 'shouldAvoidKeyboard' | 'keyboardBehavior' | 'showFullScreen'
>;

const KeyboardAvoidingViewConfig = ({
  children,
  shouldAvoidKeyboard,
  keyboardBehavior,
  showFullScreen,
}: KeyboardAvoidingProps) =>
  shouldAvoidKeyboard ? (
    <KeyboardAvoidingView
      behavior={keyboardBehavior === 'padding' ? 'padding' : undefined}
      style={showFullScreen ? styles.fill : styles.shrink}
    >
      {children}
    </KeyboardAvoidingView>
  ) : (
    children
  );

export const BottomSheet = ({
  children,
  visible,
  onClose,
  allowCollapse = true,
  allowCloseByPressBack = false,
  shouldAvoidKeyboard = true,
  keyboardBehavior = 'padding',
  showFullScreen = false,
  animatedTime = 300,
  collapseHeight = 100,
  backDropColor = 'rgba(1,1,1, 0.5)',
  turnOnAnimated = true,
  alwaysSlidesIn = false,
  isCovered = false,
  testID,
}: BottomSheetProps) => {
  const isVisible = Boolean(visible);
  // From 0 (closed) to SCREEN_HEIGHT (open). It lives on the display side; all that is drawn
  // follows from it.
  const openAmount = useSharedValue(0);
  const touchedDownAt = useSharedValue(0);

  // A close tells the owner it began with: by its end, the owner may be showing something else.
  const tellClosed = () => onClose?.();

  const onFinishOpening = () => {
    setTimeout(() => openAmount.set(SCREEN_HEIGHT), SETTLE_MS);
  };

  const onOpenModal = () => {
    if (!turnOnAnimated && !alwaysSlidesIn) return onFinishOpening();
    openAmount.set(
      withTiming(SCREEN_HEIGHT, { duration: animatedTime, easing }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(onFinishOpening);
      }),
    );
  };

  const onCloseModal = () => {
    if (!turnOnAnimated) return tellClosed();
    const duration = (animatedTime * openAmount.get()) / SCREEN_HEIGHT;
    openAmount.set(
      withTiming(0, { duration, easing }, () => {
        'worklet';
        scheduleOnRN(tellClosed);
      }),
    );
  };

  const latestClose = useRef(onCloseModal);
  useLayoutEffect(() => {
    latestClose.current = onCloseModal;
  });

  useEffect(() => {
    if (isVisible) onOpenModal();
    else onCloseModal();
  }, [isVisible]);

  useEffect(() => {
    if (isCovered) return;
    return onBackButton(() => {
      latestClose.current();
      return isVisible;
    });
  }, [isVisible, isCovered]);

  const drag = usePanGesture({
    testID: 'bottom_sheet_drag',
    enabled: allowCollapse,
    minDistance: 10,
    // The library counts its translation from the moment of activation, some points later.
    onBegin: ({ absoluteY }) => {
      'worklet';
      touchedDownAt.set(absoluteY);
    },
    onUpdate: ({ absoluteY }) => {
      'worklet';
      const dragged = absoluteY - touchedDownAt.get();
      if (dragged > 0) openAmount.set(SCREEN_HEIGHT - dragged);
    },
    onDeactivate: ({ absoluteY, canceled }) => {
      'worklet';
      if (absoluteY - touchedDownAt.get() < collapseHeight || canceled) {
        openAmount.set(withTiming(SCREEN_HEIGHT, { duration: animatedTime / 3, easing }));
      } else {
        scheduleOnRN(onCloseModal);
      }
    },
  });

  const backdrop = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      openAmount.get(),
      [0, SCREEN_HEIGHT],
      ['transparent', backDropColor],
    ),
  }));
  const panel = useAnimatedStyle(() => ({
    transform: [{ translateY: SCREEN_HEIGHT - openAmount.get() }],
  }));

  if (!children) return null;

  const canTapAway = allowCollapse || allowCloseByPressBack;
  return (
    // A root of its own, so that it can be dragged in a modal window, too.
    <GestureHandlerRootView
      style={styles.layer}
      testID={testID}
      // On its way out it still keeps touches from the screen beneath, and takes no second tap.
      pointerEvents={isVisible ? 'auto' : 'box-only'}
      accessibilityViewIsModal
      onAccessibilityEscape={canTapAway ? onCloseModal : undefined}
    >
      <Animated.View style={[StyleSheet.absoluteFill, backdrop]} />
      <Animated.View style={[StyleSheet.absoluteFill, panel]}>
        {!showFullScreen && (
          <View
            style={styles.fill}
            testID="bottom_sheet_outside"
            // The grant comes with the touch-down, not with the release.
            onStartShouldSetResponder={() => canTapAway}
            onResponderGrant={onCloseModal}
          />
        )}
        <KeyboardAvoidingViewConfig
          shouldAvoidKeyboard={shouldAvoidKeyboard}
          keyboardBehavior={keyboardBehavior}
          showFullScreen={showFullScreen}
        >
          <GestureDetector gesture={drag}>
            <View style={[styles.content, showFullScreen && styles.fill]}>{children}</View>
          </GestureDetector>
        </KeyboardAvoidingViewConfig>
      </Animated.View>
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 10 },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  content: { width: SCREEN_WIDTH, flexShrink: 1 },
});
