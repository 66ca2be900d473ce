/*
 * Draws the title line above the inbound cards: the number of inbound bookings, the filter's date
 * range if one is set, and a row of dots that follows the swiped card. Number and range come from
 * the store, while the active index is local state that the holder of the ref moves.
 */
import { Colors } from '@common/ui/colors';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { myBookingsTranslate as t } from '@general/translate';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDateRangeFilter } from '../../rules/dates';
import { useMyBookings } from '../../state/selectors';

/**
 * At most five dots. With 8 cards loaded, indexes 0 to 4 light a dot; from index 5 on the row
 * turns transparent but keeps its room, so the header doesn't change its size.
 */
const DOTS = [0, 1, 2, 3, 4];

/** The header holds the index, so that a swipe draws no card anew. */
export type InboundHeaderHandle = { setActivateIndex: (index: number) => void };

type Props = { loaded: number; ref: Ref<InboundHeaderHandle> };

export const InboundHeader = ({ loaded, ref }: Props) => {
  // The total in the store, which can exceed `loaded` while further pages are still to come.
  const count = useMyBookings(({ bookings }) => bookings.upcoming_inbound.total);
  const dateRange = useMyBookings(({ filter }) => filter?.dateRange);
  const [activeIndex, setActivateIndex] = useState(0);
  // React keeps a state setter the same for the component's life, so the handle can be built once.
  useImperativeHandle(ref, () => ({ setActivateIndex }), []);

  return (
    <View style={[styles.header, dateRange ? styles.stacked : styles.row]}>
      <Text medium size={15} testID="inbound_title">
        {t('inbound', { count }).toLowerCase()}
        {dateRange && (
          <Text size={15}>{` (${keepDateWhole(formatDateRangeFilter(dateRange))})`}</Text>
        )}
      </Text>
      {loaded > 1 && (
        <View style={[styles.dots, activeIndex >= DOTS.length && styles.hidden]}>
          {DOTS.slice(0, loaded).map((index) => (
            <View
              key={index}
              style={[styles.dot, index !== activeIndex && styles.faint]}
              testID={`inbound_dot_${index}`}
            />
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { marginBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  stacked: { gap: 5 },
  dots: { flexDirection: 'row', gap: 4 },
  hidden: { opacity: 0 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.greenSecondary },
  faint: { opacity: 0.3 },
});
