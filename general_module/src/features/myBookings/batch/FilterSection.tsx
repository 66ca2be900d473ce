/*
 * Shows the batch's price and lets the customer narrow its bookings to one status bucket. Price,
 * buckets and counts come from the batch summary in the store, and so does the chosen bucket; only
 * the dropdown's open state is local. Choosing a bucket closes the dropdown, stores the choice and
 * reloads the list from its start.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { myBookingsTranslate } from '@general/translate';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { STATUS_SUMMARY_V2 } from '../constants';
import { getBatchBookings } from '../state/operations';
import { useMyBookings } from '../state/selectors';
import { selectBatchBookingType } from '../state/slice';
import { Choice } from '../ui/Choice';
import { batchPriceOf, bucketTitleOf } from './summary';

/** The price, and the buckets. Their dropdown covers all that this view's parent holds. */
export const FilterSection = ({ batchId }: { batchId: Id }) => {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const selected = useMyBookings((state) => state.batchBookingFilter);
  // The store may still hold another batch's summary. Comparing ids keeps that batch's price and
  // counts from showing here.
  const summary = useMyBookings(({ batchBooking }) =>
    isSameId(batchBooking?.id, batchId) ? batchBooking : undefined,
  );
  // Until the summary arrives, TOTAL is the only bucket on offer, and its title carries no count.
  const buckets = summary ? Object.keys(summary.statusSummaryV2) : [STATUS_SUMMARY_V2.TOTAL];

  const choose = (bucket: string) => {
    setOpen(false);
    // The choice has to be stored before the load is dispatched, because the load is given the
    // batch and the refresh flag but not the bucket.
    dispatch(selectBatchBookingType(bucket));
    dispatch(getBatchBookings({ batchId, refresh: true }));
  };

  // A fragment adds no view of its own, so the absolutely placed dropdown is measured against the
  // parent and can cover the booking list too. The area below the choices is a button that closes
  // the dropdown and leaves the bucket as it was.
  return (
    <>
      <View style={styles.row}>
        <View>
          <Text size={13} color={Colors.warmGreyTwo}>
            {myBookingsTranslate('batchPrice')}
          </Text>
          <Text medium size={16} testID="batchPricing">
            {batchPriceOf(summary)}
          </Text>
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={() => setOpen(true)}
          style={styles.button}
          testID="searchingValue"
        >
          <Text size={14} style={styles.bucket}>
            {bucketTitleOf(selected, summary)}
          </Text>
          <Icons.ChevronDown />
        </TouchableOpacity>
      </View>
      {isOpen && (
        <View accessibilityViewIsModal style={styles.dropdown} testID="batch_buckets">
          <ScrollView accessibilityRole="radiogroup" bounces={false} style={styles.panel}>
            {buckets.map((bucket) => (
              <Choice
                key={bucket}
                title={bucketTitleOf(bucket, summary)}
                checked={bucket === selected}
                onPress={() => choose(bucket)}
                testID={`bucket_${bucket}`}
              />
            ))}
          </ScrollView>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={spoken('close')}
            onPress={() => setOpen(false)}
            style={styles.outside}
          />
        </View>
      )}
    </>
  );
};

/**
 * The dropdown needs its zIndex because the list is a later sibling and would otherwise be drawn
 * over it. The panel grows no taller than its choices, and the area outside takes the rest but
 * keeps at least 48, so a long list of buckets still leaves room to tap it away.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  button: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
  },
  bucket: { flexShrink: 1 },
  dropdown: { ...StyleSheet.absoluteFill, zIndex: 12, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: { flexGrow: 0, backgroundColor: Colors.white },
  outside: { flexGrow: 1, minHeight: 48 },
});
