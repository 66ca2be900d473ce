import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type DrawerItemProps = {
  icon: ReactNode;
  label: string;
  isFocused: boolean;
  onPress: () => void;
  testID?: string;
};

export const DrawerItem = ({ icon, label, isFocused, onPress, testID }: DrawerItemProps) => (
  <Touchable
    onPress={onPress}
    accessibilityState={{ selected: isFocused }}
    style={[styles.row, isFocused && styles.focused]}
    testID={testID}
  >
    <View style={styles.icon}>{icon}</View>
    <Text
      size={16}
      medium={isFocused}
      color={isFocused ? Colors.greenSecondary : Colors.lightBlack}
      numberOfLines={1}
      style={styles.label}
    >
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.grayBorder,
  },
  focused: { backgroundColor: Colors.grassTen },
  icon: { width: 30, marginRight: 16, alignItems: 'center' },
  label: { flex: 1 },
});
