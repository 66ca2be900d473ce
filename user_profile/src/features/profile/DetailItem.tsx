/*
 * Draws one row of a details list, with a small label above a value and an optional icon to the
 * right. With `isAction` set, the line holding the value and icon becomes a button, while the
 * label stays outside it.
 */
import { Text } from '@common/ui/Text';
import { Colors, commonStyles } from '@profile/ui/styles';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

type DetailItemProps = {
  label?: string;
  value?: string | null;
  /**
   * On by default, so the last row of a list has to switch it off.
   */
  hasBottomSeparator?: boolean;
  rightIcon?: ReactNode;
  isAction?: boolean;
  onActionPress?: () => void;
  /**
   * Serves as the accessibility hint, and has no effect without `isAction`.
   */
  actionLabel?: string;
};

export const DetailItem = ({
  label,
  value,
  hasBottomSeparator = true,
  rightIcon,
  isAction,
  onActionPress,
  actionLabel,
}: DetailItemProps) => {
  // A row without a label is dropped whole, even if it has a value.
  if (!label) return null;
  const line = (
    <View style={styles.line}>
      <Text h6 color={Colors.black} style={styles.value}>
        {value}
      </Text>
      {rightIcon}
    </View>
  );
  return (
    <View style={[styles.item, hasBottomSeparator && commonStyles.separator]}>
      <Text h7 color={Colors.gray}>
        {label}
      </Text>
      {isAction ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityHint={actionLabel}
          activeOpacity={0.4}
          hitSlop={10}
          onPress={onActionPress}
        >
          {line}
        </TouchableOpacity>
      ) : (
        line
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  item: { marginHorizontal: 16, paddingVertical: 10, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 24, gap: 8 },
  value: { flex: 1 },
});
