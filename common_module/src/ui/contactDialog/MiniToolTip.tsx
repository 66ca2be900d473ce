/*
 * Shows a message in a dark bubble whose arrow points up at an anchor, inside a transparent modal.
 * A press anywhere, even on the bubble, closes it through `onClose`. The first draw is invisible
 * with the bubble at left 0; `onLayout` then stores its width, and the next draw places it with
 * `bubbleLeft` and makes it visible.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '../colors';
import { Text } from '../Text';

export type Anchor = { left: number; top: number };

/**
 * The arrow starts 8 above the bubble and is 9 high, so the two overlap by 1 and show no gap.
 */
const BELOW_ANCHOR = 14;
const MARGIN = 20;

/** Centred under the anchor where there is room, else towards the middle of the screen. */
const bubbleLeft = (width: number, anchorLeft: number, screenWidth: number) => {
  // On a screen 400 wide, a bubble of 100 has a half of 60. An anchor at 200 centres it with left
  // 140. An anchor at 30 is too near the left edge and gives left 10; one at 370 is too near the
  // right edge and gives left 290, so the bubble ends at 390, 20 beyond the anchor.
  const half = (width + MARGIN) / 2;
  if (half > anchorLeft) return anchorLeft - MARGIN;
  if (half + anchorLeft < screenWidth) return anchorLeft - half;
  return anchorLeft - width + MARGIN;
};

type MiniToolTipProps = { message: string; anchor: Anchor; onClose: () => void };

export const MiniToolTip = ({ message, anchor, onClose }: MiniToolTipProps) => {
  const screen = useWindowDimensions();
  // The bubble is laid out once unseen, for its width decides where it stands.
  const [width, setWidth] = useState<number>();
  const left = width === undefined ? 0 : bubbleLeft(width, anchor.left, screen.width);
  return (
    <NativeModal transparent onRequestClose={onClose}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, width === undefined && styles.unseen]}
        testID="tooltip"
      >
        <View
          onLayout={({ nativeEvent }) => setWidth((known) => known ?? nativeEvent.layout.width)}
          style={[
            styles.bubble,
            {
              top: anchor.top + BELOW_ANCHOR,
              left,
              maxWidth: screen.width / 2,
              maxHeight: screen.height / 2,
            },
          ]}
        >
          <Text size={14} medium color={Colors.white} style={styles.message}>
            {message}
          </Text>
        </View>
        <Svg
          width={16}
          height={9}
          viewBox="0 0 16 9"
          style={[styles.arrow, { left: anchor.left - 8, top: anchor.top + BELOW_ANCHOR - 8 }]}
        >
          <Path d="M0 9 8 0l8 9z" fill={Colors.lightBlack} />
        </Svg>
      </Pressable>
    </NativeModal>
  );
};

const styles = StyleSheet.create({
  unseen: { opacity: 0 },
  bubble: {
    position: 'absolute',
    padding: 14,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.lightBlack,
    backgroundColor: Colors.lightBlack,
  },
  message: { textAlign: 'center' },
  arrow: { position: 'absolute' },
});
