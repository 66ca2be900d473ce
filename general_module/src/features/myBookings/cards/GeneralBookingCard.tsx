/*
 * Renders one booking as a coloured card with payment, header, locations and footer. The record is
 * first turned into a view by the LCL, inbound or FTL handler, and the parts draw from that view
 * or from the record itself. A tap on the card and the footer's own action both lead through
 * openBookingDetail to openBooking.
 */
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { useFirstPress } from '@common/utils/useFirstPress';
import { GeneralTracking } from '@general/core/analytics';
import { selectUser, useRootSelector } from '@general/core/hooks';
import { memo } from 'react';
import { KEY_VIEW, type KeyView } from '../constants';
import type { OpenBookingDetail } from '../opener';
import { handleTallyETA } from '../rules/cardData';
import { handleFTLBooking, handleInboundBooking, handleLCLBooking } from '../rules/cardViews';
import type { BookingCardRecord } from '../types';
import { CardFrame } from './CardFrame';
import { CardFooter } from './footer/CardFooter';
import { CardHeader } from './header/CardHeader';
import { LocationBlock } from './LocationBlock';
import { PaymentAndReimbursement } from './money/PaymentAndReimbursement';
import { PaymentFTLBlock } from './money/PaymentFTLBlock';
import { openBooking } from './roads';
import { checkIsInboundBooking, productOf } from './rules';

/**
 * In milliseconds; handed to useFirstPress for the card's taps.
 */
const QUIET_MS = 500;

const selectAddressTypes = ({ setting }: RootState) =>
  setting.serverConfig?.address_component_booking_card ?? undefined;

type Props = { item: BookingCardRecord; keyView: KeyView };

export const GeneralBookingCard = memo(({ item, keyView }: Props) => {
  // Only a past inbound card follows the user's record.
  const recipient = useAppSelector((state) => {
    // Selecting undefined for all other cards spares them a new render when the user's record
    // changes.
    const user = selectUser(state);
    return keyView === KEY_VIEW.PAST && checkIsInboundBooking(item, user) ? user : undefined;
  });
  const addressTypes = useRootSelector(selectAddressTypes, true);
  const press = useFirstPress(QUIET_MS);
  // Has to stay below the hooks, which must run in the same order on each render. A D2D record
  // without an id draws nothing.
  if (!item.id && item.service_type?.name === 'D2D') return null;

  const isLCL = !!item.lcl_booking_id;
  // LCL is tested first, so a past LCL booking gets the LCL view even when a recipient was found.
  // A record with neither an LCL id nor a recipient is treated as FTL.
  const view = isLCL
    ? handleLCLBooking(item)
    : recipient
      ? handleInboundBooking(item, recipient, keyView, addressTypes)
      : handleFTLBooking(item, addressTypes);
  // Past cards get no tally; spreading undefined into the header adds no props.
  const tally = keyView === KEY_VIEW.PAST ? undefined : handleTallyETA(item);

  // The frame and the footer share this one press. The frame passes live as false, while the
  // footer decides for itself.
  const openBookingDetail: OpenBookingDetail = (live) =>
    press(() => openBooking(item, keyView, live, !!recipient));
  const onPress = () => {
    // Tracking sits here and not in openBookingDetail, so opening from the footer doesn't record a
    // card selection through this handler.
    GeneralTracking.trackingSelectBookingCard(productOf(isLCL));
    openBookingDetail(false);
  };

  // The test ID prefers the LCL id: a record with lcl_booking_id 7 and id 3 becomes
  // booking_card_7.
  return (
    <CardFrame
      onPress={onPress}
      style={{ backgroundColor: view.bgColor, marginBottom: 10 }}
      testID={`booking_card_${item.lcl_booking_id || item.id}`}
    >
      <PaymentAndReimbursement booking={item} whichBooking="LCL" />
      <CardHeader
        bookingId={view.bookingId}
        status={view.status}
        iconUri={view.iconUri}
        relatedBookingId={view.relatedBookingId}
        isLCL={isLCL}
        {...tally}
      />
      <LocationBlock
        pickupLocation={view.pickupLocation}
        desLocation={view.desLocation}
        isInboundCard={view.isInboundCard}
      />
      <CardFooter
        item={item}
        keyView={keyView}
        bgColor={view.bgColor}
        isInboundCard={view.isInboundCard}
        openBookingDetail={openBookingDetail}
      />
      <PaymentFTLBlock booking={item} keyView={keyView} />
    </CardFrame>
  );
});
