/*
 * Holds the text line, the round button and the styles that the blocks share.
 */
import { Colors } from '@common/ui/colors';
import { lineLimit } from '@common/ui/largeText';
import type { TextProps } from '@common/ui/Text';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { CardText } from '../CardText';

/** One line of a block. An empty one takes no place. */
export const InfoLine = (props: TextProps) =>
  props.children ? (
    <CardText size={14} numberOfLines={lineLimit(1)} style={blockStyles.line} {...props} />
  ) : null;

/**
 * Props come last here and in InfoLine, so a style passed in replaces the default one instead of
 * adding to it. hitSlop widens the 36 point circle to a touch area of 52.
 */
export const RoundButton = (props: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="button" hitSlop={8} style={blockStyles.round} {...props} />
);

export const blockStyles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 10 },
  lines: { flex: 1, gap: 2 },
  line: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  round: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.socialApple02,
  },
});
