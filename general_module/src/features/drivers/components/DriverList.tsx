/*
 * Shows any of the slice's driver lists by name, with its loading, empty and failed states, while
 * the caller supplies the rows and the reload callbacks. The first load replaces the whole list,
 * whereas a refresh keeps the rows in view. ScreenLoading is a separate layer that a screen adds
 * beside the list while a change is being made.
 */
import { Colors } from '@common/ui/colors';
import { LoadFailed } from '@common/ui/LoadFailed';
import { Text } from '@common/ui/Text';
import { ListLoading } from '@general/ui/ListLoading';
import { LoadingLayer } from '@general/ui/Placeholder';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { useDriverList } from '../hooks';
import type { ListName, PreferenceDriver } from '../types';

const EmptyList = ({ text }: { text: string }) => (
  <View style={styles.empty}>
    <Text size={16} color={Colors.warmGreyTwo} style={styles.text}>
      {text}
    </Text>
  </View>
);

export const ScreenLoading = ({ screen }: { screen: ListName }) =>
  useDriverList(screen).screenLoading ? (
    <LoadingLayer
      color="rgba(0, 0, 0, 0.4)"
      spinnerColor={Colors.white}
      testID="drivers_changing"
    />
  ) : null;

type DriverListProps = {
  name: ListName;
  renderItem: ListRenderItem<PreferenceDriver>;
  emptyText: string;
  /** Without it the list can't be pulled. */
  onRefresh?: () => void;
  onRetry: () => void;
};

export const DriverList = ({
  name,
  renderItem,
  emptyText,
  onRefresh,
  onRetry,
}: DriverListProps) => {
  // A failure shows up only where there are no rows: the slice keeps the old list when a load
  // fails, so after a failed refresh the drivers stay and no retry is offered.
  const { loading, list, refreshing, hasFailed } = useDriverList(name);
  if (loading) return <ListLoading />;
  return (
    <FlatList
      data={list}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
      ListEmptyComponent={
        hasFailed ? <LoadFailed onRetry={onRetry} /> : <EmptyList text={emptyText} />
      }
      refreshing={refreshing}
      onRefresh={onRefresh}
      bounces={Boolean(onRefresh)}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      testID={`rcv_${name}_drivers`}
    />
  );
};

/**
 * Without flexGrow the content would be no taller than its rows, and the empty text couldn't be
 * centred in the free height.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 10, padding: 12 },
  empty: { flex: 1, justifyContent: 'center', padding: 12 },
  text: { textAlign: 'center' },
});
