import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

type LoadingLayerProps = { color?: string; spinnerColor?: string; testID?: string };

/** Dims its parent under a spinner, and keeps touches away. */
export const LoadingLayer = ({
  color = Colors.socialApple033,
  spinnerColor = Colors.forest,
  testID,
}: LoadingLayerProps) => (
  <View
    style={[styles.layer, { backgroundColor: color }]}
    accessibilityViewIsModal
    accessibilityLabel={spoken('loading')}
    testID={testID}
  >
    <ActivityIndicator size="large" color={spinnerColor} />
  </View>
);

/** The darker layer over a screen that is still loading. */
export const Placeholder = () => (
  <LoadingLayer color="rgba(0, 0, 0, 0.5)" testID="screen_loading" />
);

const styles = StyleSheet.create({
  // Above the sheet of a popup.
  layer: { ...StyleSheet.absoluteFill, zIndex: 11, alignItems: 'center', justifyContent: 'center' },
});
