/*
 * Holds the building blocks that the sea footers are made of. Frame sets the layout, with
 * FooterLine and Row inside it for the texts and RoundButton in its buttons slot. The style sheet
 * at the end is shared by them.
 */
import { Colors } from '@common/ui/colors';
import { lineLimit } from '@common/ui/largeText';
import { Text, type TextProps } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The corner radius is half of this, 40 / 2 = 20, which makes the button a circle.
 */
export const BUTTON_SIZE = 40;

type FrameProps = { children: ReactNode; buttons?: ReactNode; testID: string };

/** Lines on the left, round buttons on the right. */
export const Frame = ({ children, buttons, testID }: FrameProps) => (
  <View style={styles.frame} testID={testID}>
    <View style={styles.lines}>{children}</View>
    {buttons}
  </View>
);

/**
 * Empty text gives null, so callers may pass '' for a missing value without leaving a blank line.
 * The props are spread last and can override the defaults.
 */
export const FooterLine = (props: TextProps) =>
  props.children ? (
    <Text
      size={13}
      color={Colors.white}
      numberOfLines={lineLimit(1)}
      style={styles.line}
      {...props}
    />
  ) : null;

export const Row = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

type RoundButtonProps = { label: string; onPress: () => void; children: ReactNode; testID: string };

/**
 * With a hitSlop of 4 on each side, the 40 wide button takes touches over 48.
 */
export const RoundButton = ({ label, onPress, children, testID }: RoundButtonProps) => (
  <Touchable
    accessibilityLabel={label}
    onPress={onPress}
    hitSlop={4}
    style={styles.button}
    testID={testID}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 82,
    paddingHorizontal: 14,
    paddingVertical: 10,
    backgroundColor: Colors.socialApple015,
  },
  lines: { flex: 1, gap: 3 },
  line: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.socialApple033,
  },
});
