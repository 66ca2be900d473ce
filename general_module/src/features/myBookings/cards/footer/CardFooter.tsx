/*
 * Puts together the lower part of a booking card: the info block, the batch and sub-account
 * buttons, and the footer buttons. It works out from the record, the route and the store which of
 * these apply and hands the results down. The batch and sub-account flags serve twice, for their
 * buttons and to tell Info that something follows below.
 */
import { MY_BOOKING_STACK } from '@general/core/navigation';
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { OpenBookingDetail } from '../../opener';
import { isPaymentExpired } from '../../rules/predicates';
import { useMyBookings } from '../../state/selectors';
import type { BookingCardRecord } from '../../types';
import { type CardContext, hasPayFooter } from '../rules';
import { FooterButtonGroup } from './FooterButtonGroup';
import { GroupButtonSubPart } from './GroupButtonSubPart';
import { Info } from './Info';

type Props = CardContext & {
  item: BookingCardRecord;
  bgColor?: string;
  openBookingDetail: OpenBookingDetail;
};

/**
 * An inbound card never hides its buttons. A reimbursement to confirm hides them only for bookings
 * without an lcl_booking_id; a shipment loses them only to the payment footer.
 */
export const CardFooter = ({ openBookingDetail, ...card }: Props) => {
  const { item, bgColor, isInboundCard, keyView } = card;
  const isLcl = !!item.lcl_booking_id;
  const route = useRoute();
  // On the batch's own screen the batch button is left out.
  const hasBatch = route.name !== MY_BOOKING_STACK.BATCH_BOOKING_DETAIL && !!item.batch_id;
  // A tag on the record is enough, even while the list of sub-accounts is empty. Shipments and
  // inbound cards get false before either is looked at.
  const hasSubAccount = useMyBookings(
    ({ subAccounts }) =>
      !isLcl && !isInboundCard && (!!item.sub_account_tag || subAccounts.list.length > 0),
  );
  // The buttons give way to what asks for money at the card's foot.
  const hideButtonGroup =
    !isInboundCard && (hasPayFooter(item, keyView) || (!!item.need_confirmation && !isLcl));

  return (
    <>
      <View style={styles.info}>
        <Info {...card} hasSpace={hasBatch || hasSubAccount} />
      </View>
      <GroupButtonSubPart
        item={item}
        keyView={keyView}
        bgColor={bgColor}
        hasBatch={hasBatch}
        hasSubAccount={hasSubAccount}
      />
      <FooterButtonGroup
        bookingId={item.lcl_booking_id || item.id}
        statusId={item.status_id ?? item.status}
        veskNumber={item.vesk_number}
        isLcl={isLcl}
        isInboundCard={isInboundCard}
        isPaymentExpired={isPaymentExpired(item)}
        hideButtonGroup={hideButtonGroup}
        openBookingDetail={openBookingDetail}
      />
    </>
  );
};

const styles = StyleSheet.create({
  info: { paddingHorizontal: 10 },
});
