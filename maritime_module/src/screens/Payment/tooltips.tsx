/*
 * Holds the notices of the payment page: a bar asking for payment, a stamp for a payment received,
 * and a countdown that returns the customer. The first two read the booking and payment state
 * themselves, while the countdown keeps its own seconds and calls the function it is given.
 */
import { unbroken } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { FORMAT_TYPE, formatDate } from '@maritime/core/dates';
import { useIsPaynow } from '@maritime/state/bookingDetail/hooks';
import { usePaymentDeadlineTime, usePaymentInfo } from '@maritime/state/payment/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { PaidStamp } from '@maritime/ui/PaidStamp';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const RETURN_SECONDS = 10;

export const WaitingPaymentTooltip = () => {
  // An overdue booking is asked to pay now, so the deadline is left out of its text.
  const isOverdue = useIsPaynow();
  const deadline = unbroken(usePaymentDeadlineTime());
  return (
    <View style={styles.due}>
      <Text size={14} color={MaritimeColors.white} style={styles.centred}>
        {isOverdue ? translate('payNow') : `${translate('payBy')} ${deadline}.`}
      </Text>
    </View>
  );
};

export const PaymentTransferedTooltip = () => {
  const { bankName, paidTime } = usePaymentInfo();
  return (
    <PaidStamp bankName={bankName} paidTime={formatDate(paidTime, FORMAT_TYPE.HOUR_DATE_FORMAT)} />
  );
};

export const BackTooltip = ({ onBack }: { onBack: () => void }) => {
  const [seconds, setSeconds] = useState(RETURN_SECONDS);
  // The effect depends on this flag rather than on the seconds, so one interval serves the whole
  // countdown: 10, 9 and so on to 0. Then the flag flips, the cleanup stops the interval and
  // `back` runs.
  const isOver = seconds === 0;
  // The caller passes a new function on each render; as an effect event it neither restarts the
  // countdown nor goes stale.
  const back = useEffectEvent(onBack);

  useEffect(() => {
    if (isOver) return void back();
    const timer = setInterval(() => setSeconds((left) => Math.max(left - 1, 0)), 1000);
    // Leaving the page early also stops the timer, so `back` does not run afterwards.
    return () => clearInterval(timer);
  }, [isOver]);

  return (
    <Text italic size={14} style={styles.centred} testID="tv_taking_you_back">
      {translate('takingYouBack', { time: seconds })}
    </Text>
  );
};

const styles = StyleSheet.create({
  due: { paddingVertical: 10, paddingHorizontal: 16, backgroundColor: MaritimeColors.tomato },
  centred: { textAlign: 'center' },
});
