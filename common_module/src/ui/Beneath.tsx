import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

type BeneathProps = { isCovered: boolean; children: ReactNode };

/**
 * What a sheet covers. Android knows no modal views: its screen reader would go on reading beneath
 * the sheet, and press what it finds there.
 */
export const Beneath = ({ isCovered, children }: BeneathProps) => (
  <View
    collapsable={false}
    importantForAccessibility={
      Platform.OS === 'android' && isCovered ? 'no-hide-descendants' : undefined
    }
    style={styles.fill}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
