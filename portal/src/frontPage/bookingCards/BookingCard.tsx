/*
 * Draws one recent booking as a pressable card and opens its detail screen. A record with an
 * lcl_booking_id counts as LCL and any other as FTL, and the same test picks both the view builder
 * and the destination. The builder reduces the record to texts and a colour, while the footer gets
 * the record itself.
 */
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { FTL_TIME_TYPE, MOENGAGE_EVT } from '@portal/core/constants';
import { navigateToFTL, navigateToLCL } from '@portal/core/destinations';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import type { RecentBookingRecord } from '@portal/core/types';
import { Pressable, StyleSheet } from 'react-native';
import { CardHeader } from './CardHeader';
import { handleFTLBooking, handleLCLBooking } from './cardViews';
import { Footer } from './footers/Footer';
import { LocationBlock } from './LocationBlock';

/**
 * The list snaps by this width plus the gap, so a change here moves the snapping too. On a
 * 400-wide screen a card takes 316 and the step is 331.
 */
export const CARD_WIDTH = SCREEN_WIDTH * 0.79;
export const CARD_GAP = 15;

type BookingCardProps = {
  item: RecentBookingRecord;
  refreshing: boolean;
  shouldShowFullWidth: boolean;
};

export const BookingCard = ({ item, refreshing, shouldShowFullWidth }: BookingCardProps) => {
  const { bgColor, bookingId, status, pickupLocation, desLocation } = item.lcl_booking_id
    ? handleLCLBooking(item)
    : handleFTLBooking(item);
  // 40 is the page margin of 20 on both sides, so a lone card on a 400-wide screen is 360 wide.
  const width = shouldShowFullWidth ? SCREEN_WIDTH - 40 : CARD_WIDTH;

  // Shared by the outer and the inner pressable. The innermost one takes the press, so it is
  // tracked once. A record without either id is tracked but opens nothing.
  const open = () => {
    PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_A_BOOKING);
    if (item.lcl_booking_id) navigateToLCL(item.lcl_booking_id, item.vesk_number);
    else if (item.id) navigateToFTL(item.id);
  };

  // A screen reader can't reach buttons inside a button: for it, the stops stand for the card.
  return (
    <Pressable
      accessible={false}
      onPress={open}
      style={[styles.card, { width, backgroundColor: bgColor }]}
      testID={`card_${bookingId}`}
    >
      <CardHeader status={status} bookingId={bookingId} />
      <Pressable
        accessibilityRole="button"
        onPress={open}
        style={({ pressed }) => [styles.stops, pressed && styles.pressed]}
      >
        <LocationBlock
          pickupLocation={pickupLocation}
          desLocation={desLocation}
          isFullday={item.time_type === FTL_TIME_TYPE.FULL_DAY}
        />
      </Pressable>
      <Footer item={item} refreshing={refreshing} bgColor={bgColor} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  card: { marginRight: CARD_GAP, borderRadius: 14, overflow: 'hidden' },
  stops: { flexGrow: 1 },
  pressed: { opacity: 0.7 },
});
