/*
 * Draws the card of an inbound booking. `handleInboundBooking` derives the texts and colours from
 * the record and the user; header and locations are fed from that view, while the footer also gets
 * the record itself. A tap on the card and the footer's buttons go through the same
 * `openBookingDetail`. The sizes exported here also set the step by which the list snaps.
 */
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { useUser } from '@general/core/hooks';
import isEqual from 'lodash/isEqual';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { OpenBookingDetail } from '../../opener';
import { handleTallyETA } from '../../rules/cardData';
import { handleInboundBooking } from '../../rules/cardViews';
import type { BookingCardRecord } from '../../types';
import { CardFrame } from '../CardFrame';
import { CardFooter } from '../footer/CardFooter';
import { CardHeader } from '../header/CardHeader';
import { LocationBlock } from '../LocationBlock';
import { openVehicle } from '../roads';
import { isExternalTo } from '../rules';

/**
 * On a screen 400 wide a card takes 332 and the gap 15, so the list moves by 347 and part of the
 * next card stays visible. The `amongOthers` style must use the same two values, or the cards
 * would drift away from the snapping points.
 */
export const CARD_WIDTH = SCREEN_WIDTH * 0.83;
export const CARD_GAP = 15;

type Props = { item: BookingCardRecord; shouldShowFullWidth: boolean };

const Card = ({ item, shouldShowFullWidth }: Props) => {
  const user = useUser();
  const view = handleInboundBooking(item, user);
  // The card's own tap passes `false`; the footer chooses `live` for itself.
  const openBookingDetail: OpenBookingDetail = (live) => openVehicle(item, live, true);
  return (
    <CardFrame
      onPress={() => openBookingDetail(false)}
      style={[
        shouldShowFullWidth ? styles.alone : styles.amongOthers,
        { backgroundColor: view.bgColor },
      ]}
      testID={`inbound_card_${item.id}`}
    >
      <CardHeader
        bookingId={view.bookingId}
        status={view.status}
        iconUri={view.iconUri}
        isInboundBooking
        {...handleTallyETA(item)}
      />
      <LocationBlock
        pickupLocation={view.pickupLocation}
        desLocation={view.desLocation}
        shouldHideTime={shouldShowFullWidth}
        isInboundCard
      />
      <CardFooter
        item={item}
        bgColor={view.bgColor}
        isInboundCard
        isExternalBooking={isExternalTo(item, user.phone)}
        openBookingDetail={openBookingDetail}
      />
    </CardFrame>
  );
};

/** A reload brings new records, most of them with the same content. */
export const InboundBookingCard = memo(Card, isEqual);

/**
 * A lone card fills the screen but for 20, 380 of 400, and needs no gap after it.
 */
const styles = StyleSheet.create({
  alone: { width: SCREEN_WIDTH - 20 },
  amongOthers: { width: CARD_WIDTH, marginRight: CARD_GAP },
});
