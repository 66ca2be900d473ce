/*
 * Lays a screen's children inside the safe area on white. The outer view carries the colour, so
 * the white also reaches behind the insets.
 */
import { Colors } from '@common/ui/colors';
import { SafeAreaView } from '@common/ui/SafeAreaView';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export const ScreenWrapper = ({ children }: { children?: ReactNode }) => (
  <View style={[styles.fill, styles.ground]}>
    <SafeAreaView style={styles.fill}>{children}</SafeAreaView>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ground: { backgroundColor: Colors.white },
});
