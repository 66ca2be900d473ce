/*
 * Lays out a row with a text or element on each side and, for receipts, a dashed line between
 * them. Each side goes through the same helper, which decides whether the content needs a `Text`
 * around it.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type TextProps } from './Text';
import { useTheme } from './theme';

export type InfoItemProps = {
  leftText?: ReactNode;
  rightText?: ReactNode;
  leftTextProps?: TextProps;
  rightTextProps?: TextProps;
  containerStyle?: StyleProp<ViewStyle>;
  leftContainerStyle?: StyleProp<ViewStyle>;
  rightContainerStyle?: StyleProp<ViewStyle>;
  /** Joins the two sides with a dashed line, as on a receipt. */
  isReceipt?: boolean;
  /**
   * Counts only together with `isReceipt`; without it the theme's dash colour is used.
   */
  lineDashColor?: string;
  /**
   * Follows the right text inside the same container, so it also shows when there is no text.
   */
  RightIcon?: ReactNode;
};

/**
 * An element is drawn as it is and ignores the text properties. Null and undefined draw nothing,
 * but 0 is kept: the test is against null, not for truth, so an amount of 0 still appears.
 */
const side = (content: ReactNode, props?: TextProps) =>
  isValidElement(content) ? content : content != null && <Text {...props}>{content}</Text>;

export const InfoItem = ({
  leftText,
  rightText,
  leftTextProps,
  rightTextProps,
  containerStyle,
  leftContainerStyle,
  rightContainerStyle,
  isReceipt = false,
  lineDashColor,
  RightIcon,
}: InfoItemProps) => {
  const { infoItem } = useTheme();
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={[styles.left, leftContainerStyle]}>{side(leftText, leftTextProps)}</View>
      {isReceipt && (
        <View style={styles.leader}>
          <View style={[styles.dashes, { borderColor: lineDashColor ?? infoItem.dashColor }]} />
        </View>
      )}
      <View style={[styles.right, rightContainerStyle]}>
        {side(rightText, rightTextProps)}
        {RightIcon}
      </View>
    </View>
  );
};

/**
 * Both sides may shrink, so long texts wrap instead of pushing each other out of the row. The
 * dashed line takes the room left over, but at least 16 points.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  left: { flexShrink: 1 },
  right: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 },
  // Only the upper edge of the dashed box shows: phones dash a whole border or none.
  leader: { flex: 1, minWidth: 16, height: 1, overflow: 'hidden' },
  dashes: { height: 2, borderWidth: 1, borderStyle: 'dashed' },
});
