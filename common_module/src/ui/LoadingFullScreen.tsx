/*
 * Lays a half-transparent layer with a spinner over its parent; the owner mounts it for as long as
 * the work lasts.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { spoken } from './spoken';

/** Dims its parent and keeps touches away while something is under way. */
export const LoadingFullScreen = () => (
  <View style={styles.layer} accessibilityViewIsModal accessibilityLabel={spoken('loading')}>
    <ActivityIndicator size="small" color={Colors.forest} style={styles.indicator} />
  </View>
);

/**
 * The layer has no `zIndex`, so it must be drawn after the siblings it is to cover.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  indicator: { transform: [{ scale: 2.2 }] },
});
