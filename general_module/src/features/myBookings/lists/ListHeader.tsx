/*
 * Heads a list with the inbound bookings and a line that counts the tab's own. The kind of booking
 * in the filter decides which of the two parts appear, while the count line takes its wording from
 * the total, the filter and whether inbound bookings are present.
 */
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { myBookingsTranslate } from '@general/translate';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { InboundBookingList } from '../cards/inbound/InboundBookingList';
import { BOOKING_KEY, KEY_VIEW, type KeyView, type Scope } from '../constants';
import { formatDateRangeFilter } from '../rules/dates';
import { kindOf } from '../state/api';
import { useMyBookings } from '../state/selectors';
import { useShowsInbound } from './useShowsInbound';
import { countKeyOf } from './wording';

type ListHeaderProps = { scope: Scope; keyView: KeyView };

/**
 * With a total of 0 and no inbound bookings the key is empty. The picked dates follow in brackets
 * only when something was counted, so "outboundFound" with a total of 0 stands without them.
 */
const CountLine = ({ scope, keyView }: ListHeaderProps) => {
  const filter = useMyBookings((state) => state.filter);
  const total = useMyBookings(({ bookings }) => bookings[scope].total);
  const showsInbound = useShowsInbound(keyView);
  const key = countKeyOf({ total, hasFilter: Boolean(filter), showsInbound });
  return (
    <Text medium size={15} style={styles.count} testID={`count_${keyView}`}>
      {myBookingsTranslate(key, { count: total }).toLowerCase()}
      {total > 0 && filter?.dateRange ? (
        <Text size={15}>{` (${keepDateWhole(formatDateRangeFilter(filter.dateRange))})`}</Text>
      ) : null}
    </Text>
  );
};

/** In a browser the tabs would take a swipe of the inbound cards for their own. */
const keepSwipe = (event: GestureResponderEvent) => event.stopPropagation();

export const ListHeader = ({ scope, keyView }: ListHeaderProps) => {
  const kind = useMyBookings(({ filter }) => kindOf(filter));
  // A filter for inbound bookings leaves nothing else to count on the ongoing tab. On the other
  // tabs the count line stays.
  const isInboundOnly = kind === BOOKING_KEY.INBOUND && keyView === KEY_VIEW.ON_GOING;
  return (
    <>
      {kind !== BOOKING_KEY.LCL && (
        <View onTouchMove={keepSwipe}>
          <InboundBookingList scope={scope} />
        </View>
      )}
      {!isInboundOnly && <CountLine scope={scope} keyView={keyView} />}
    </>
  );
};

const styles = StyleSheet.create({ count: { marginBottom: 10 } });
