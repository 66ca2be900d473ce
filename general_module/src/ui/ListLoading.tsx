/*
 * Renders a large spinner, centred in the height that its flex parent leaves over, with a spoken
 * label so that screen readers announce the wait too.
 */
import { spoken } from '@common/ui/spoken';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '../core/colors';

/** Stands in a list's place while it loads. */
export const ListLoading = () => (
  <ActivityIndicator
    size="large"
    color={Colors.forest}
    accessibilityLabel={spoken('loading')}
    style={styles.middle}
    testID="list_loading"
  />
);

const styles = StyleSheet.create({
  middle: { flex: 1, padding: 24, alignItems: 'center', justifyContent: 'center' },
});
