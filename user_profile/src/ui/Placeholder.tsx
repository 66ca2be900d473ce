/*
 * Draws a half-transparent dark layer with a large spinner in its centre; it has no props or
 * state, so the parent shows and hides it by mounting it.
 */
import { spoken } from '@common/ui/spoken';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from './styles';

/** Covers its parent while a request is on its way. */
export const Placeholder = () => (
  <View style={styles.overlay} testID="profile_loading">
    <ActivityIndicator
      size="large"
      color={Colors.grassFour}
      accessibilityLabel={spoken('loading')}
    />
  </View>
);

/**
 * Among siblings, 100 puts the layer above the header (1) and the tooltip (2).
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blurBlack,
  },
});
