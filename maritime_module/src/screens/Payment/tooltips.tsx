import { unbroken } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FORMAT_TYPE, formatDate } from '../../core/dates';
import { useIsPaynow } from '../../state/bookingDetail/hooks';
import { usePaymentDeadlineTime, usePaymentInfo } from '../../state/payment/hooks';
import { translate } from '../../translate';
import { MaritimeColors } from '../../ui/colors';
import { PaidStamp } from '../../ui/PaidStamp';

const RETURN_SECONDS = 10;

export const WaitingPaymentTooltip = () => {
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
  const isOver = seconds === 0;
  const back = useEffectEvent(onBack);

  useEffect(() => {
    if (isOver) return void back();
    const timer = setInterval(() => setSeconds((left) => Math.max(left - 1, 0)), 1000);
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
