/*
 * Lays out the front page as a fixed header above one scrolling column of widgets. A pull to
 * refresh raises a single flag, which the spinner shows and the booking strip receives, so that
 * parts deeper down can reload their own data along with the list. ForceReloadBookingCards draws
 * nothing: it stands in the column only for its effect, which loads the bookings when the account
 * changes.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fetchBookingCards } from '../state/operations';
import { BookingCards } from './bookingCards/BookingCards';
import { ForceReloadBookingCards } from './ForceReloadBookingCards';
import { Header } from './widgets/Header';
import { Statistic } from './widgets/Statistic';
import { WhatNews } from './widgets/WhatNews';
import { WidgetService } from './widgets/WidgetService';

/** The front page. */
export const Home = () => {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const [refreshing, setRefreshing] = useState(false);

  const refresh = async () => {
    setRefreshing(true);
    // Awaited so that the flag stays raised while the request runs. DriverInfo acts on the flag
    // turning true.
    await dispatch(fetchBookingCards());
    setRefreshing(false);
  };

  return (
    <View style={styles.page} testID="front_page">
      <Header />
      <ScrollView
        refreshControl={
          <RefreshControl refreshing={refreshing} onRefresh={refresh} colors={[Colors.grassTwo]} />
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 28 }]}
        testID="front_page_content"
      >
        <ForceReloadBookingCards />
        <WidgetService />
        <BookingCards refreshing={refreshing} />
        <Statistic />
        <WhatNews />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.paleGrey },
  content: { gap: 22, paddingTop: 16 },
});
