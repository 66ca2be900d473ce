import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { guardScreen } from './ErrorBoundary';
import { SafeAreaView } from './SafeAreaView';

/** A white screen, whose content keeps clear of notches, status bar and home indicator. */
export const ScreenWrapper = ({ children }: { children?: ReactNode }) => (
  <SafeAreaView style={styles.ground}>
    {/* The keyboard containers take it that they stand in a view that begins below the notch. */}
    <View style={styles.content}>{children}</View>
  </SafeAreaView>
);

/** The `screenLayout` of a navigator whose screens need no such wrapper of their own. */
export const wrapScreen = (screen: Parameters<typeof guardScreen>[0]) => (
  <ScreenWrapper>{guardScreen(screen)}</ScreenWrapper>
);

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: Colors.white },
  content: { flex: 1 },
});
