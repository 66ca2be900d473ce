/*
 * Shows the bookings of one batch under a header with the batch's id and name. The list component
 * waits until the app is idle, then requests the batch's details and its first page. Both arrive
 * through the store, where the filter section reads the details and the card list the bookings.
 * Leaving the screen clears the batch from the store again.
 */
import { useBackRN } from '@common/navigation/navigation';
import { whenIdle } from '@common/platform/idle';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useGeneralParams } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { ListLoading } from '@general/ui/ListLoading';
import { useEffect, useEffectEvent } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { KEY_VIEW, type KeyView } from '../constants';
import { CardList } from '../lists/CardList';
import { FullListLoading } from '../lists/FullListLoading';
import { getBatchBookings, getBatchDetailById } from '../state/operations';
import { useMyBookings } from '../state/selectors';
import { clearBatchBooking } from '../state/slice';
import { SupportHeader } from '../ui/SupportHeader';
import { FilterSection } from './FilterSection';

const BookingList = ({ batchId, keyView }: { batchId: Id; keyView: KeyView }) => {
  const dispatch = useAppDispatch();
  const held = useMyBookings(({ bookings }) => bookings.batch);

  // Starts the list anew, whereas loadPage below asks with refresh false to continue it.
  const onRefresh = () => void dispatch(getBatchBookings({ batchId, refresh: true }));
  // An effect event sees the latest props without being a dependency, so the effect below needn't
  // list onRefresh, which is new on each render.
  const open = useEffectEvent(() => {
    dispatch(getBatchDetailById({ batchId }));
    onRefresh();
  });
  useEffect(() => {
    // The idle callback may come after the screen has closed or the batch has changed. The flag
    // belongs to this one run of the effect, so a late callback does nothing and can't refill what
    // the cleanup has cleared.
    let isOpen = true;
    whenIdle(() => isOpen && open());
    return () => {
      isOpen = false;
      dispatch(clearBatchBooking());
    };
  }, [dispatch, batchId]);

  // A refresh swaps the whole list for the placeholder, so the list is mounted afresh afterwards.
  // Loading without a refresh keeps the cards and shows the spinner.
  if (held.refreshing) return <ListLoading />;
  return (
    <View style={styles.fill}>
      <CardList
        held={held}
        keyView={keyView}
        top={10}
        loadPage={() => dispatch(getBatchBookings({ batchId, refresh: false }))}
        refreshControl={<RefreshControl refreshing={held.loading} onRefresh={onRefresh} />}
      />
      <FullListLoading keyView={keyView} />
    </View>
  );
};

export const BatchBookingDetailScreen = () => {
  const { batchId, batchName, keyView } = useGeneralParams<'BatchBookingDetailScreen'>();
  const { goBack } = useBackRN();
  // Without a batch id just the header appears and nothing is requested. A missing keyView falls
  // back to BATCH.
  return (
    <View style={styles.screen} testID="batch_screen">
      <SupportHeader
        onBackPress={goBack}
        titleContainerStyle={styles.title}
        renderTitle={
          <>
            <Text size={14} color={Colors.warmGrey} accessibilityRole="header">
              {batchId ? myBookingsTranslate('batchId', { value: batchId }) : ''}
            </Text>
            {batchName ? (
              <Text size={16} numberOfLines={1} style={styles.name} testID="batchID">
                {batchName}
              </Text>
            ) : null}
          </>
        }
      />
      {batchId ? (
        <View style={styles.fill}>
          <FilterSection batchId={batchId} />
          <BookingList batchId={batchId} keyView={keyView ?? KEY_VIEW.BATCH} />
        </View>
      ) : null}
    </View>
  );
};

/**
 * The fill style also matters to the filter section: its dropdown is laid over the view that holds
 * both the filter and the list.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.whiteSix },
  fill: { flex: 1 },
  title: { paddingVertical: 4, paddingHorizontal: 24 },
  name: { width: '80%', textAlign: 'center' },
});
