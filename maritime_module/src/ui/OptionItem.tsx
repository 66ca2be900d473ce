/*
 * Defines a menu's entry and draws it as a row that reports its key when pressed.
 */
import { Icons } from '@common/icons/Icons';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { MaritimeColors } from './colors';

/**
 * `Key` carries the exact key names from the entries to the handler, so a menu can be typed by its
 * own choices.
 */
export type Option<Key extends string = string> = {
  key: Key;
  label: string;
  /** "duplicate" or "trash-bin": any other shows no icon. */
  icon?: string;
  color?: string;
  disabled?: boolean;
};

/**
 * React keeps `key` for itself and does not pass it on as a prop, so the row gets its key as
 * `itemKey`.
 */
type OptionItemProps<Key extends string> = Omit<Option, 'key'> & {
  itemKey: Key;
  onPressItem?: (key: Key) => void;
};

/** One row of a three-dot menu. */
export const OptionItem = <Key extends string>({
  itemKey,
  label,
  icon,
  color,
  disabled,
  onPressItem,
}: OptionItemProps<Key>) => (
  <TouchableOpacity
    accessibilityRole="menuitem"
    disabled={disabled}
    onPress={() => onPressItem?.(itemKey)}
    style={styles.row}
    testID={`btnOption_${itemKey}`}
  >
    <View style={styles.icon}>
      {icon === 'duplicate' && <Icons.DuplicateIcon color={color} />}
      {icon === 'trash-bin' && <Icons.TrashIcon color={color} />}
    </View>
    <Text size={15} color={color} style={styles.label}>
      {label}
    </Text>
  </TouchableOpacity>
);

/**
 * On a screen 400 wide a row takes 160. The icon's column keeps its width when empty, so the
 * labels line up.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: (SCREEN_WIDTH * 2) / 5,
    minHeight: 44,
    paddingHorizontal: 14,
    backgroundColor: MaritimeColors.white,
  },
  icon: { width: 16, alignItems: 'center' },
  label: { flexShrink: 1 },
});
