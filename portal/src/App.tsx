/*
 * Draws the contact layer after the navigator, so that it lies over whichever screen is open.
 */
import { StyleSheet, View } from 'react-native';
import { TopLayer } from './contact/TopLayer';
import { Navigation } from './Navigation';

export const App = () => (
  <View style={styles.full}>
    <Navigation />
    <TopLayer />
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
