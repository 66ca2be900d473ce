/*
 * Puts together one page of transactions for a given reason: a bar with the current filter above
 * the list. It starts the first load itself and gives the list its callbacks for refreshing and
 * for loading more. The rows never pass through here, because the loads are only dispatched and
 * the list reads its state from the store.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { Reason } from '../constants';
import { getLoadTransaction } from '../state/loads';
import { selectFilter } from '../state/selectors';
import { toggleOpenFilter } from '../state/slice';
import { filterLabel } from './filterOptions';
import { TransactionListView } from './TransactionListView';

/**
 * Shows the filter of its own reason, so the two pages can differ. The button sends no reason
 * along: the filter popup works on the reason selected in the store.
 */
const WalletDateSelectView = ({ reason }: { reason: Reason }) => {
  const dispatch = useAppDispatch();
  const filter = useAppSelector((state) => selectFilter(state, reason));
  return (
    <View style={styles.bar}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => dispatch(toggleOpenFilter(true))}
        style={styles.filter}
        testID={`btn_filter_${reason}`}
      >
        <Text medium size={14} color={Colors.forest} numberOfLines={1} style={styles.label}>
          {filterLabel(filter)}
        </Text>
        <Icons.ArrowDownIcon width={10} height={10} color={Colors.black} />
      </TouchableOpacity>
      <Text size={14} color={Colors.warmGreyTwo}>
        {translate('walletDetail.amount')}
      </Text>
    </View>
  );
};

export const TransactionContainer = ({ reason }: { reason: Reason }) => {
  const dispatch = useAppDispatch();
  // Loads when the page mounts, and again if it is given another reason.
  useEffect(() => {
    // The flags tell the three kinds of load apart: isLoading for this first one, isRefresh true
    // for a pull, isRefresh false for the next page.
    dispatch(getLoadTransaction({ isLoading: true, reason }));
  }, [dispatch, reason]);

  return (
    <View style={styles.page} testID={`transactions_${reason}`}>
      <WalletDateSelectView reason={reason} />
      <TransactionListView
        reason={reason}
        onRefresh={() => dispatch(getLoadTransaction({ isRefresh: true, reason }))}
        onLoadMore={() => dispatch(getLoadTransaction({ isRefresh: false, reason }))}
      />
    </View>
  );
};

/**
 * The filter and its label may both shrink, so a long label is cut off before it pushes the arrow
 * or the amount heading out of the bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: Colors.whiteSix,
  },
  filter: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 50 },
  label: { flexShrink: 1 },
});
