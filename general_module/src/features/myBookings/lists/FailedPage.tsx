import { LoadFailed } from '@common/ui/LoadFailed';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';

/** In the place of a list that didn't load. The button tries again, and so does a pull. */
export const FailedPage = ({ onRetry }: { onRetry: () => void }) => (
  <ScrollView
    contentContainerStyle={styles.content}
    refreshControl={<RefreshControl refreshing={false} onRefresh={onRetry} />}
  >
    <LoadFailed onRetry={onRetry} />
  </ScrollView>
);

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
