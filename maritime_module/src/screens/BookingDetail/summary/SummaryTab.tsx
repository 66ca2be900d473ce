/*
 * Stacks the summary, the schedule, the price and the edit and cancel buttons, and scrolls down to
 * the price when the tab was opened by a notification about a changed fee. The price block reports
 * its own position on layout, and that report, together with the event name in the store, sets off
 * the scroll.
 */
import { TAB_BAR_HEIGHT } from '@common/ui/detailFrame';
import type { ScrollHandle } from '@common/ui/useScrollSync';
import { type MaritimeState, useSelector } from '@maritime/state/hooks';
import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EditCancelBtn } from '../actions/EditCancelBtn';
import { useOpenDetailPopupByStatus } from '../hooks/useOpenDetailPopupByStatus';
import { PriceBreakdown } from '../price/PriceBreakdown';
import { Schedule } from './Schedule';
import { Summary } from './Summary';

const SCROLL_DELAY = 300;

const selectIsAboutFee = ({ bookingDetail }: MaritimeState) =>
  bookingDetail.notificationEventName === 'lcl_booking_change_fee';

type SummaryTabProps = {
  /** Opens the packages tab. */
  moveTab: () => void;
  scrollRef?: RefObject<ScrollHandle | null>;
};

export const SummaryTab = ({ moveTab, scrollRef }: SummaryTabProps) => {
  const isAboutFee = useSelector(selectIsAboutFee);
  // Zero stands for not measured yet, and holds the scroll back.
  const [priceOffset, setPriceOffset] = useState(0);
  useOpenDetailPopupByStatus();

  useEffect(() => {
    if (!isAboutFee || priceOffset <= 0) return undefined;
    const timer = setTimeout(
      () => scrollRef?.current?.scrollTo({ y: priceOffset + TAB_BAR_HEIGHT, animated: true }),
      SCROLL_DELAY,
    );
    // Each new measure cancels the waiting scroll and starts the delay anew, so only the last
    // position within it is used. Leaving the tab cancels it as well.
    return () => clearTimeout(timer);
  }, [isAboutFee, priceOffset, scrollRef]);

  return (
    <View style={styles.tab}>
      <Summary moveTab={moveTab} />
      <Schedule />
      <View
        onLayout={({ nativeEvent }) => setPriceOffset(nativeEvent.layout.y)}
        testID="price_block"
      >
        <PriceBreakdown />
      </View>
      <EditCancelBtn />
    </View>
  );
};

const styles = StyleSheet.create({ tab: { marginHorizontal: 10 } });
