/*
 * Draws one row of the side menu, for menu entries and accounts alike: an icon with an optional
 * badge, a label and an optional tag on the right. It keeps no state; focus, count and tag come
 * from the caller.
 */
import { Colors } from '@common/ui/colors';
import { lineLimit } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { joined } from '../core/utils';

export type DrawerItemProps = {
  icon: ReactNode;
  label: string;
  isFocused?: boolean;
  onPress: () => void;
  /**
   * Left out or 0, no badge is drawn. The badge shows 9 as "9" and 10 as "9+", while the
   * accessibility label is built from the full number.
   */
  unreadNumber?: number;
  /**
   * An empty tag gives `null`, because React Native doesn't allow a bare string inside a `View`.
   */
  rightTag?: string;
  testID?: string;
};

export const DrawerItem = ({
  icon,
  label,
  isFocused = false,
  onPress,
  unreadNumber = 0,
  rightTag,
  testID,
}: DrawerItemProps) => (
  <Touchable
    onPress={onPress}
    accessibilityLabel={joined([label, unreadNumber, rightTag], ', ')}
    accessibilityState={{ selected: isFocused }}
    style={[styles.row, isFocused && styles.focused]}
    testID={testID}
  >
    <View style={styles.icon}>
      {icon}
      {unreadNumber > 0 && (
        <View style={styles.badge}>
          <Text h8 bold color={Colors.white} allowFontScaling={false} testID="txt_unread">
            {unreadNumber > 9 ? '9+' : unreadNumber}
          </Text>
        </View>
      )}
    </View>
    <Text
      size={16}
      medium={isFocused}
      color={isFocused ? Colors.greenSecondary : Colors.lightBlack}
      numberOfLines={lineLimit(1)}
      style={styles.label}
    >
      {label}
    </Text>
    {rightTag ? (
      <View style={styles.tag}>
        <Text size={12} medium maxFontSizeMultiplier={1.2}>
          {rightTag}
        </Text>
      </View>
    ) : null}
  </Touchable>
);

/**
 * The badge starts at the middle of the 30 wide icon box and ends at 35, within the 14 of margin
 * before the label. Its size is fixed at 20, so its text is kept from growing with the system's
 * font size.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.grayTwo,
  },
  focused: { backgroundColor: Colors.grassTen },
  icon: { width: 30, marginRight: 14, alignItems: 'center' },
  label: { flex: 1, paddingVertical: 6 },
  badge: {
    position: 'absolute',
    top: -7,
    left: 15,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: Colors.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.tomatoSecondary,
  },
  tag: {
    marginLeft: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: Colors.yellowTag,
  },
});
