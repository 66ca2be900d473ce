import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from './colors';

/** Covers the screen until there is something to show. */
export const AppLoading = () => (
  <View style={styles.cover}>
    <ActivityIndicator size="large" color={Colors.forest} />
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
});
