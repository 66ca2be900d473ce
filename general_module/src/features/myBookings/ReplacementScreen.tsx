/*
 * Shows one booking as a card that can be pulled to refresh. The inner component loads it into the
 * store by its id, reads it back from there, and removes it on leaving; until the record arrives a
 * loading list stands in.
 */
import { useBackRN } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { useGeneralParams } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { ListLoading } from '@general/ui/ListLoading';
import { useEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { GeneralBookingCard } from './cards/GeneralBookingCard';
import { KEY_VIEW } from './constants';
import { getBookingById } from './state/operations';
import { useMyBookings } from './state/selectors';
import { removeReplacementBooking } from './state/slice';

const Replacement = ({ bookingId }: { bookingId: Id }) => {
  const dispatch = useAppDispatch();
  // Undefined until the load has stored the record, and again after removal. The render below
  // relies on this to choose between card and loading list.
  const booking = useMyBookings((state) => state.replacementBookingByIds[bookingId]);
  const [isRefreshing, setRefreshing] = useState(false);
  useEffect(() => {
    dispatch(getBookingById({ bookingId }));
    // Runs on unmount and before the effect repeats for another id, and removes the entry of the
    // id it was loaded for, so that replacements don't pile up in the store.
    return () => {
      dispatch(removeReplacementBooking(bookingId));
    };
  }, [dispatch, bookingId]);

  const refresh = async () => {
    // Tracked here and not in the store, so the spinner shows for a pull but not for the first
    // load.
    setRefreshing(true);
    await dispatch(getBookingById({ bookingId }));
    setRefreshing(false);
  };
  return (
    <ScrollView
      testID="replacement"
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      {booking ? (
        <GeneralBookingCard item={booking} keyView={KEY_VIEW.REPLACEMENT} />
      ) : (
        <ListLoading />
      )}
    </ScrollView>
  );
};

/** The booking that has taken another one's place. */
export const ReplacementScreen = () => {
  const { bookingId } = useGeneralParams<'ReplacementScreen'>();
  const { goBack } = useBackRN();
  // The key remounts the inner component when the id changes, so a running spinner isn't carried
  // over to the next booking. Without an id just the header is shown.
  return (
    <View style={styles.screen} testID="replacement_screen">
      <Header title={myBookingsTranslate('title')} onBackPress={goBack} />
      {bookingId ? <Replacement key={bookingId} bookingId={bookingId} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.whiteSix },
  content: { flexGrow: 1, padding: 10 },
});
