import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { CardBoundary } from '@common/ui/ErrorBoundary';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { SCOPE, type Scope } from '../../constants';
import { getInboundBookings } from '../../state/operations';
import { useMyBookings } from '../../state/selectors';
import { identityOf } from '../../state/slice';
import type { BookingCardRecord } from '../../types';
import { CARD_GAP, CARD_WIDTH, InboundBookingCard } from './InboundBookingCard';
import { InboundHeader, type InboundHeaderHandle } from './InboundHeader';

const HALF_SHOWN = { itemVisiblePercentThreshold: 50 };
// Where the last card rests, with the spinner beside it: on most phones just short of the very end.
const AT_THE_END = 0.06;

type Shown = { viewableItems: { index?: number | null }[] };

const Carousel = ({ list }: { list: BookingCardRecord[] }) => {
  const dispatch = useAppDispatch();
  const { loading, refreshing, nextPage } = useMyBookings(
    ({ bookings }) => bookings.upcoming_inbound,
  );
  const header = useRef<InboundHeaderHandle>(null);
  const cards = useRef<FlatList<BookingCardRecord>>(null);

  useEffect(() => {
    if (!refreshing) return;
    header.current?.setActivateIndex(0);
    cards.current?.scrollToOffset({ offset: 0 });
  }, [refreshing]);

  // The list takes no other function later, also not when every view is drawn anew.
  const [onShown] = useState(() => ({ viewableItems }: Shown) => {
    const index = viewableItems[0]?.index;
    if (index != null) header.current?.setActivateIndex(index);
  });

  const onLoadMore = () => {
    if (!loading && nextPage) dispatch(getInboundBookings({ nextPage, loading: true }));
  };

  const isAlone = list.length === 1;
  return (
    <View>
      <InboundHeader ref={header} loaded={list.length} />
      <FlatList
        ref={cards}
        horizontal
        data={list}
        keyExtractor={identityOf}
        renderItem={({ item }) => (
          <CardBoundary record={item}>
            <InboundBookingCard item={item} shouldShowFullWidth={isAlone} />
          </CardBoundary>
        )}
        scrollEnabled={!isAlone}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={CARD_WIDTH + CARD_GAP}
        viewabilityConfig={HALF_SHOWN}
        onViewableItemsChanged={onShown}
        onEndReached={onLoadMore}
        onEndReachedThreshold={AT_THE_END}
        // Were it to go with a failed page, the list would reach its end again, and ask without end.
        ListFooterComponent={
          nextPage ? <ActivityIndicator size="large" color={Colors.grassFive} /> : undefined
        }
        ListFooterComponentStyle={styles.footer}
        style={styles.list}
        testID="inbound_list"
      />
    </View>
  );
};

/** Other customers' bookings that bring goods to this one, above the ongoing list. */
export const InboundBookingList = ({ scope }: { scope: Scope }) => {
  const list = useMyBookings(({ bookings }) =>
    scope === SCOPE.UP_COMING ? bookings.upcoming_inbound.list : undefined,
  );
  return list?.length ? <Carousel list={list} /> : null;
};

const styles = StyleSheet.create({
  list: { marginRight: -CARD_GAP, marginBottom: 10 },
  footer: { justifyContent: 'center', paddingRight: CARD_GAP },
});
