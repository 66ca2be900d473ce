import { Colors } from '@common/ui/colors';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A white disc at the top of a popup, which leaves half of its size free above itself. */
export const RoundBadge = ({ size, children }: { size: number; children: ReactNode }) => (
  <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2 }]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
});
