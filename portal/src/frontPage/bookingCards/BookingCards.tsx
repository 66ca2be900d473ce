/*
 * Shows the recent bookings as a horizontal strip that snaps card by card, with a link to the full
 * list. Records pass through hasCard before they are drawn, and each card has a boundary of its
 * own, so that one record that fails to render need not take its neighbours along. Without any
 * records the section disappears, heading included.
 */
import { Colors } from '@common/ui/colors';
import { CardBoundary } from '@common/ui/ErrorBoundary';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { MOENGAGE_EVT } from '@portal/core/constants';
import { openMyBookings } from '@portal/core/destinations';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import type { RecentBookingRecord } from '@portal/core/types';
import { useBookingList } from '@portal/state/hooks';
import { translate } from '@portal/translate';
import { FlatList, StyleSheet } from 'react-native';
import { MARGIN, Section } from '../Section';
import { BookingCard, CARD_GAP, CARD_WIDTH } from './BookingCard';
import { hasCard } from './cardViews';

/**
 * Uses || so that 0 and an empty string fall through like a missing value: { id: 7 } gives "7",
 * and a record with neither number nor id is keyed by its position.
 */
const keyOf = ({ vesk_number, id }: RecentBookingRecord, index: number) =>
  String(vesk_number || id || index);

const seeAll = () => {
  PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_SEE_ALL_ON_FRONT_PAGE);
  openMyBookings();
};

/** The strip of recent bookings. */
export const BookingCards = ({ refreshing }: { refreshing: boolean }) => {
  const records = useBookingList();
  if (!records.length) return null;
  return (
    <Section
      title={translate('recentBooking')}
      action={
        <Touchable onPress={seeAll} hitSlop={14} testID="btn_see_all">
          <Text medium size={14} color={Colors.greenSecondary}>
            {translate('seeAll')}
          </Text>
        </Touchable>
      }
    >
      <FlatList
        horizontal
        data={records.filter(hasCard)}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <CardBoundary record={item}>
            <BookingCard
              item={item}
              refreshing={refreshing}
              shouldShowFullWidth={records.length === 1}
            />
          </CardBoundary>
        )}
        initialNumToRender={2}
        windowSize={5}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={CARD_WIDTH + CARD_GAP}
        style={styles.strip}
        contentContainerStyle={styles.cards}
        testID="rcv_recent_bookings"
      />
    </Section>
  );
};

/**
 * The strip cancels the section's margin so that cards scroll up to the screen's edges, and
 * returns it as padding inside the scrolled content. Every card carries a right margin of 15, the
 * last one too, so the right padding is only 20 - 15 = 5.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: -MARGIN },
  cards: { paddingLeft: MARGIN, paddingRight: MARGIN - CARD_GAP },
});
