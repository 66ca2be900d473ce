/*
 * Shows the strip that asks a customer to review reimbursements or to pay. A booking that needs
 * confirmation goes through `Review`, which works out the deadline and hands it to the countdown;
 * once that runs out in view, the same place shows the payment strip instead. Other bookings go
 * straight to the payment strip, which draws nothing when there is nothing to pay.
 */
import { confirmReimbursementsFTL } from '@common/state/actions';
import { isBpBooking } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { keepDateWhole } from '@common/ui/largeText';
import { now } from '@common/utils/now';
import { useClockText } from '@common/utils/useClockText';
import type { Product } from '@general/core/types';
import { myBookingsTranslate as t } from '@general/translate';
import { useState } from 'react';
import { getPaymentLabel } from '../../rules/dates';
import { getFeeString } from '../../rules/money';
import { isLclStatusInProgress } from '../../rules/predicates';
import type { BookingCardRecord } from '../../types';
import { payFromStrip, reviewReimbursements } from '../roads';
import { Strip, TEXT_SIZE } from './Strip';
import { TimeLeft } from './TimeLeft';

const BUSINESS_REVIEW_MINUTES = 1440;

/**
 * Minutes allowed for a private booking. A missing or non-numeric setting gives 0 instead of NaN,
 * so the deadline is then the completion time itself.
 */
const selectReviewMinutes = ({ setting }: RootState) =>
  Number(setting.serverConfig?.paid_reimbursement_confirmation_timeout_after) || 0;

type Props = { booking: BookingCardRecord; whichBooking: Product };

const PaymentSection = ({ booking, whichBooking }: Props) => {
  const { payment, is_paid, status_id, is_pay_now, country_code } = booking;
  const label = useClockText(() =>
    is_pay_now ? t('payNow') : getPaymentLabel(payment?.expired_at, country_code),
  );
  // This return has to stay below the clock hook, since React needs the same hooks on each render.
  if (!payment || is_paid || !isLclStatusInProgress(status_id)) return null;
  // With `||`, a remaining payment of 0 falls through to the total fees as well, not just a
  // missing one.
  const amount = booking.remaining_payment || booking.display_total_fees || 0;
  const fee = getFeeString(amount, booking.currency ?? 'rp');
  return (
    <Strip whichBooking={whichBooking} onPress={() => payFromStrip(booking)} testID="PaymentStrip">
      {label ? `${fee} (${keepDateWhole(label)})` : fee}
    </Strip>
  );
};

type SectionProps = Props & { deadline: number; onFinish: () => void };

const ReimbursementSection = ({ booking, whichBooking, deadline, onFinish }: SectionProps) => {
  // A deadline already past on mount shows the other text and no countdown. `onMissed` leads to
  // the same state later on, and confirms nothing.
  const [hasTime, setHasTime] = useState(() => deadline > now());
  return (
    <Strip
      whichBooking={whichBooking}
      onPress={() => reviewReimbursements(booking)}
      testID="ReimbursementStrip"
    >
      {t(hasTime ? 'reviewReimbursement' : 'clickToReviewReimbursement')}
      {hasTime && (
        <TimeLeft
          deadline={deadline}
          isBusiness={isBpBooking(booking)}
          size={TEXT_SIZE[whichBooking]}
          onFinish={onFinish}
          onMissed={() => setHasTime(false)}
        />
      )}
    </Strip>
  );
};

const Review = (props: Props) => {
  const { booking, whichBooking } = props;
  const dispatch = useAppDispatch();
  const privateMinutes = useAppSelector(selectReviewMinutes);
  const [isOver, setIsOver] = useState(false);
  if (isOver) return <PaymentSection {...props} />;

  const minutes = isBpBooking(booking) ? BUSINESS_REVIEW_MINUTES : privateMinutes;
  // Both sources are in seconds. A business vehicle booking completed at 1,000 ends at 1,000 +
  // 1440 * 60 = 87,400, a deadline of 87,400,000 ms. Without a time the deadline is 0, which
  // counts as past.
  const end =
    whichBooking === 'LCL'
      ? booking.reimbursements_timeout_at
      : booking.completed_at && booking.completed_at + minutes * 60;
  const deadline = (end ?? 0) * 1000;
  // Only a booking without a shipment id is confirmed from here; a shipment just moves on to its
  // payment strip.
  const onFinish = () => {
    setIsOver(true);
    if (!booking.lcl_booking_id) dispatch(confirmReimbursementsFTL({ id: booking.id }));
  };
  // `hasTime` and the countdown's start are read on mount, so a changed deadline needs a new key
  // to take effect.
  return <ReimbursementSection key={deadline} {...props} deadline={deadline} onFinish={onFinish} />;
};

/** Asks for the review of reimbursements or, after that, for a shipment's payment. */
export const PaymentAndReimbursement = (props: Props) => {
  const { need_confirmation, lcl_booking_id } = props.booking;
  return need_confirmation && (props.whichBooking === 'FTL' || lcl_booking_id) ? (
    <Review {...props} />
  ) : (
    <PaymentSection {...props} />
  );
};
