// The teal band tells who holds the goods: at the head of the detail, and under the live map.
import { Colors } from '@common/ui/colors';
import { Text, type TextProps } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

export const BandText = ({ style, ...props }: TextProps) => (
  <Text h6 color={Colors.white} style={[commonStyle.passive, style]} {...props} />
);

export const RoundButton = (props: Omit<ComponentProps<typeof Touchable>, 'style'>) => (
  <Touchable hitSlop={6} style={styles.round} {...props} />
);

type BandButtonProps = {
  title: string;
  onPress: () => void;
  /** How much of it lies under the phone's home indicator. */
  inset?: number;
  testID: string;
};

/** The strip at the foot of the band. */
export const BandButton = ({ title, inset = 0, ...button }: BandButtonProps) => (
  <Touchable style={[styles.strip, { paddingBottom: STRIP_PADDING + inset }]} {...button}>
    <BandText medium size={16}>
      {title}
    </BandText>
  </Touchable>
);

const STRIP_PADDING = 12;

// In the detail the band lies over the tabs: a finger that misses its buttons scrolls them.
export const commonStyle = StyleSheet.create({
  container: { backgroundColor: Colors.tealBlue, pointerEvents: 'box-none' },
  block: { paddingHorizontal: 16, paddingVertical: 12, gap: 4, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1, alignItems: 'flex-start', gap: 4, pointerEvents: 'box-none' },
  passive: { pointerEvents: 'none' },
});

const styles = StyleSheet.create({
  round: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.socialApple015,
  },
  strip: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingTop: STRIP_PADDING,
    backgroundColor: Colors.socialApple02,
  },
});
