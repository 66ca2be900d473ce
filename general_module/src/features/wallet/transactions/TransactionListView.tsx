/*
 * Lists the transactions of one reason and shows the state of their loading. Rows, filter and
 * flags are all read from the store, and the callbacks only ask the parent for a refresh or for
 * more. A spinner covers the list during a load marked isLoading, while a refresh uses the list's
 * own indicator.
 */
import { useAppSelector } from '@common/state/store';
import { LoadFailed } from '@common/ui/LoadFailed';
import { spoken } from '@common/ui/spoken';
import { leaveSwipes } from '@common/ui/Tab';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import type { Reason } from '../constants';
import type { WalletTransaction } from '../state/answers';
import { selectList } from '../state/selectors';
import { TransactionItem } from './TransactionItem';

/** Exactly 0 can be missed by a fraction of a point. */
const VERY_END = 0.01;

/**
 * Kept outside the component, so that the list gets the same function on every render.
 */
const renderItem = ({ item }: { item: WalletTransaction }) => (
  <TransactionItem transaction={item} />
);

const EmptyList = () => (
  <View style={styles.empty}>
    <Text size={16} color={Colors.warmGreyTwo}>
      {translate('walletDetail.noTransactions')}
    </Text>
  </View>
);

type TransactionListViewProps = { reason: Reason; onRefresh: () => void; onLoadMore: () => void };

export const TransactionListView = ({
  reason,
  onRefresh,
  onLoadMore,
}: TransactionListViewProps) => {
  // The filter is read only for the list's key: changing either its category or its time mounts a
  // new list, which also drops the old scroll position.
  const { data, filter, isLoading, refreshing, hasFailed, nextPage } = useAppSelector((state) =>
    selectList(state, reason),
  );
  // Used only when there are no rows and neither a load nor a refresh is running, so "no
  // transactions" isn't claimed too early. A failure with rows already present isn't shown here.
  // Trying again goes through the same callback as a pull.
  const whenEmpty = hasFailed ? <LoadFailed onRetry={onRefresh} /> : <EmptyList />;
  return (
    <View style={styles.fill}>
      <FlatList
        // Another filter's rows begin at the top.
        key={`${filter.category} ${filter.time}`}
        data={data}
        renderItem={renderItem}
        refreshing={refreshing}
        onRefresh={onRefresh}
        // Unset while a first page is awaited, so that an end reached meanwhile is told afterwards.
        onEndReached={nextPage && !isLoading && !refreshing ? onLoadMore : undefined}
        onEndReachedThreshold={VERY_END}
        ListEmptyComponent={isLoading || refreshing ? undefined : whenEmpty}
        contentContainerStyle={styles.rows}
        style={leaveSwipes}
        testID={`list_${reason}`}
      />
      {isLoading && (
        <ActivityIndicator
          size="large"
          color={Colors.forest}
          accessibilityLabel={spoken('loading')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

/**
 * The content grows to at least the list's height; without that, the empty message would have no
 * space in which to be centred.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  rows: { flexGrow: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
