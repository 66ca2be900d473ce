/*
 * Asks the customer to finish an online payment: it names the method, counts down when the payment
 * has an expiry, and offers a button that opens the payment. The payment and the method's name
 * come from the store, and the country serves to format the price. Nothing is rendered for other
 * methods, without a payment id, or once paid_at is set.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { PROVIDER_PAYMENT } from '@common/booking/payment';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { useSecondsLeft } from '@common/utils/useSecondsLeft';
import { useCountryCode } from '@vehicle/booking/hooks/fields';
import { useIsOnlinePaymentMethod } from '@vehicle/booking/hooks/payment';
import { getTimeDiff, getTimeLabel } from '@vehicle/booking/price/timeLeft';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { selectPaymentServiceName } from '@vehicle/features/liveTracking/selectors';
import { openPayment } from '@vehicle/features/payment/openPayment';
import { translate } from '@vehicle/translate';
import { TouchableOpacity, View } from 'react-native';
import { styles } from '../alerts/styles';
import { selectPayment } from '../selectors';

const CountDownText = ({ expiredAt }: { expiredAt: number }) => {
  const { minutes: minute, seconds: second } = getTimeLabel(
    useSecondsLeft(() => getTimeDiff(expiredAt)),
  );
  // In the last minute the translated form with minutes gives way to bare seconds, so 45 seconds
  // left read as 45s and not as zero minutes and 45 seconds.
  const value = Number(minute) > 0 ? translate('minuteSecond', { minute, second }) : `${second}s`;
  return (
    <NormalText size={14} medium color={Colors.tomato} testID="txt_time_left">
      {translate('timeLeft', { value })}
    </NormalText>
  );
};

export const WaitingForPayment = () => {
  const dispatch = useAppDispatch();
  const payment = useAppSelector(selectPayment);
  const methodName = useAppSelector(selectPaymentServiceName);
  const country = useCountryCode();
  const isPaidOnline = useIsOnlinePaymentMethod();
  // The checks stand below the hooks, which must run in the same number on each render.
  if (!isPaidOnline || !payment?.id || payment.paid_at) return null;

  const { status, provider, amount, expired_at } = payment;
  // The bank has not opened the account yet. The payment's page asks it again.
  const isOpening =
    provider?.toLowerCase() === PROVIDER_PAYMENT.PROVIDER_VESK &&
    status === PAYMENT_STATUS_ENUM.presigned;

  // The click is tracked before the payment opens. The button stays pressable while it reads
  // 'processing', so the customer can still reach the payment's page.
  const pay = () => {
    const event = MOENGAGE_EVT.PAY_FOR_BOOKING_BUTTON_CLICK;
    VehicleNativeFunction.trackMoengageEvent(event, { Screen: 'Booking Detail' }, 'moengage');
    dispatch(openPayment('booking'));
  };

  // The price is formatted only from a finite amount. A missing amount or NaN shows 'processing'
  // instead, the same text as while the account is being opened.
  return (
    <View pointerEvents="box-none" style={styles.band}>
      <View pointerEvents="none" style={styles.row}>
        <NormalText size={14} medium style={styles.fill}>
          {methodName}
        </NormalText>
        {expired_at ? <CountDownText expiredAt={expired_at} /> : null}
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={pay}
        style={styles.button}
        testID="btn_pay"
      >
        <NormalText size={16} medium>
          {isOpening || !Number.isFinite(amount)
            ? translate('processing')
            : translate('payWithValue', { value: formatPriceByCountryV2(amount, country, false) })}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};
