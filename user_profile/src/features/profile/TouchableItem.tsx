/*
 * Draws a pressable row with a label and an optional icon. The separator belongs to the view
 * around the touchable, so it is not part of the pressed area.
 */
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { Colors, commonStyles } from '@profile/ui/styles';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type TouchableItemProps = {
  label: string;
  labelColor?: string;
  iconRight?: ReactNode;
  /**
   * Off unless given, unlike in `DetailItem`.
   */
  hasBottomSeparator?: boolean;
  onPress: () => void;
};

export const TouchableItem = ({
  label,
  labelColor = Colors.black,
  iconRight,
  hasBottomSeparator,
  onPress,
}: TouchableItemProps) => (
  <View style={hasBottomSeparator && commonStyles.separator}>
    <Touchable onPress={onPress} style={styles.row}>
      <Text h6 color={labelColor} style={styles.label}>
        {label}
      </Text>
      {iconRight}
    </Touchable>
  </View>
);

/**
 * The label takes all the spare width, which pushes the icon to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: 16, gap: 8 },
  label: { flex: 1 },
});
