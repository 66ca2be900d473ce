import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type IconBadgeProps = { children?: ReactNode; size?: number; style?: StyleProp<ViewStyle> };

/** A round badge that stands half above the upper edge of what follows it. */
export const IconBadge = ({ children, size = 64, style }: IconBadgeProps) => (
  <View
    style={[
      styles.badge,
      { width: size, height: size, borderRadius: size / 2, marginBottom: -size / 2 },
      style,
    ]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  badge: {
    zIndex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
