import { useBackRN } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { LoadFailed } from '@common/ui/LoadFailed';
import { useGeneralParams } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { ListLoading } from '@general/ui/ListLoading';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { GeneralBookingCard } from './cards/GeneralBookingCard';
import { KEY_VIEW } from './constants';
import { tellIfFailed, useReloadWhenCleared, useReturn } from './lists/loading';
import { getBookingById } from './state/operations';
import { useMyBookings } from './state/selectors';
import { removeReplacementBooking } from './state/slice';

const Replacement = ({ bookingId }: { bookingId: Id }) => {
  const dispatch = useAppDispatch();
  const booking = useMyBookings((state) => state.replacementBookingByIds[bookingId]);
  const wasAsked = useMyBookings((state) => bookingId in state.replacementRequestIds);
  const [hasFailed, setFailed] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  const latest = useRef('');

  const load = async () => {
    setFailed(false);
    const request = dispatch(getBookingById({ bookingId }));
    latest.current = request.requestId;
    if (booking) tellIfFailed(request);
    const outcome = await request;
    if (latest.current !== request.requestId) return;
    setFailed(getBookingById.rejected.match(outcome));
    setRefreshing(false);
  };
  const open = useEffectEvent(load);
  useEffect(() => {
    open();
    return () => {
      dispatch(removeReplacementBooking(bookingId));
    };
  }, [dispatch, bookingId]);
  useReloadWhenCleared(!booking && !wasAsked, load);
  useReturn(load);

  const refresh = () => {
    setRefreshing(true);
    load();
  };
  const waiting = hasFailed ? <LoadFailed onRetry={load} /> : <ListLoading />;
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      {booking ? <GeneralBookingCard item={booking} keyView={KEY_VIEW.REPLACEMENT} /> : waiting}
    </ScrollView>
  );
};

/** The booking that has taken another one's place. */
export const ReplacementScreen = () => {
  const { bookingId } = useGeneralParams<'ReplacementScreen'>();
  const { goBack } = useBackRN();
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
