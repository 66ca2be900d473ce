/*
 * Decides what stands at the foot of a whole-vehicle card: a payment footer with its countdown,
 * the request to review reimbursements, or nothing. The footer comes first, so a card with a
 * payment due shows no review. While mounted it follows the payment through the Firebase hook, and
 * it writes a timeout to the store when the countdown ends in view.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isBpBooking } from '@common/state/business';
import { useAppDispatch } from '@common/state/store';
import { myBookingsTranslate as t } from '@general/translate';
import { type KeyView, PROVIDER_NAME } from '../../constants';
import { getFeeString } from '../../rules/money';
import { updatePaymentStatus } from '../../state/slice';
import type { BookingCardRecord } from '../../types';
import { useFirebasePaymentBookings } from '../../useFirebasePaymentBookings';
import { payFromFooter } from '../roads';
import { hasPayFooter } from '../rules';
import { PaymentAndReimbursement } from './PaymentAndReimbursement';
import { Strip, TEXT_SIZE } from './Strip';
import { TimeLeft } from './TimeLeft';

type Booking = { booking: BookingCardRecord };

const PaymentFooterFTL = ({ booking }: Booking) => {
  const { id, payment, currency } = booking;
  const dispatch = useAppDispatch();
  useFirebasePaymentBookings(payment?.id, id);

  const isTransfer = payment?.provider?.toLowerCase() === PROVIDER_NAME.PROVIDER_VESK;
  // Only a presigned transfer is processing. The strip then has no press action and shows no time,
  // yet the countdown goes on and can still end in a timeout.
  const isProcessing = isTransfer && payment?.status === PAYMENT_STATUS_ENUM.presigned;
  // From seconds to milliseconds. A missing expiry gives 0, a deadline that has already passed.
  const deadline = (payment?.expired_at ?? 0) * 1000;
  // The status written depends on the provider: a transfer gets the virtual account's timeout, any
  // other payment the presigned one.
  const onFinishCountdown = () => {
    const status =
      PAYMENT_STATUS_ENUM[isTransfer ? 'virtual_account_timeout' : 'presigned_timeout'];
    dispatch(updatePaymentStatus({ bookingId: String(id), status }));
  };

  return (
    <Strip
      whichBooking="FTL"
      onPress={isProcessing ? undefined : () => payFromFooter(booking)}
      testID="PaymentFTL"
    >
      {isProcessing
        ? t('processing')
        : t('payFee', { fee: getFeeString(payment?.amount, currency ?? 'Rp') })}
      <TimeLeft
        key={deadline}
        deadline={deadline}
        isBusiness={isBpBooking(booking)}
        size={TEXT_SIZE.FTL}
        isSilent={isProcessing}
        // None is written for a deadline that passes while the customer is away: she may have paid in
        // the bank's app, and the list is loaded anew when she comes back.
        onFinish={onFinishCountdown}
      />
    </Strip>
  );
};

type Props = Booking & { keyView: KeyView; isInboundCard?: boolean };

/** The foot of a whole-vehicle card. Cards that ask for nothing read no state here. */
export const PaymentFTLBlock = ({ booking, keyView, isInboundCard }: Props) => {
  if (hasPayFooter(booking, keyView, isInboundCard)) {
    // Another payment id mounts the footer anew, so nothing held for the former payment is carried
    // over.
    return <PaymentFooterFTL key={booking.payment?.id} booking={booking} />;
  }
  // Shipments get no strip from here. As `need_confirmation` is true past this line, the strip
  // below starts with the review.
  if (booking.lcl_booking_id || booking.need_confirmation !== true) return null;
  return <PaymentAndReimbursement booking={booking} whichBooking="FTL" />;
};
