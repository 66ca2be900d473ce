/*
 * Shows how a booking is paid, as a stamp or as a band for an online payment already made.
 * usePaymentType gathers the facts from the booking and leaves the decision to getPaymentType. A
 * type leads to the stamp with its label; no type leads to the band, which stays away until
 * paid_at is set.
 */
import { ColorBand } from '@common/ui/ColorBand';
import { keepDateWhole } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { formatDayRange } from '@vehicle/booking/dates';
import { useBookingField, useIsBpBooking } from '@vehicle/booking/hooks/fields';
import { useIsOnlinePaymentMethod } from '@vehicle/booking/hooks/payment';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import {
  getPaymentLabelKey,
  getPaymentType,
  type PaymentType,
} from '@vehicle/booking/price/paymentType';
import { translate } from '@vehicle/translate';
import { PayStamp } from '@vehicle/ui/price/PayStamp';
import { PRICE_GAP } from '@vehicle/ui/price/PriceRows';
import { PaidIcon } from '@vehicle/ui/price/priceImages';
import { StyleSheet, View } from 'react-native';
import { useGatewayTexts } from './useAmounts';

/** None for a private booking that is paid online. */
export const usePaymentType = () =>
  getPaymentType({
    isBpUser: useIsBpBooking(),
    isOnlinePaymentMethod: useIsOnlinePaymentMethod(),
    totalFees: useBookingField('total_fees'),
    creditAmount: useBookingField('credit_amount'),
    displayTotalFees: useBookingField('display_total_fees'),
    discountAmount: useBookingField('discount_amount'),
  });

const NormalPayment = ({ type }: { type: PaymentType }) => (
  <PayStamp text={translate(getPaymentLabelKey(type))} />
);

const NonBpPaidByOnlinePayment = () => {
  const paidAt = useBookingField('paid_at');
  const payment = useVehicleSelector(({ booking }) => booking.payment);
  // Wins over the name built below, and an empty one gives way to it as well as a missing one.
  const name = useGatewayTexts()?.serviceTypeName;
  if (!paidAt) return null;
  // One provider gets the general online label, any other the virtual account label with the bank.
  // Filtering first means that a missing bank_name leaves just the label, without a trailing " -
  // ".
  const ownName =
    payment?.provider === '2C2P'
      ? translate('onlinePayments')
      : [translate('virtualAccount'), payment?.bank_name].filter(Boolean).join(' - ');
  // An empty result drops the whole line, label included.
  const time = keepDateWhole(formatDayRange(paidAt));
  return (
    <View style={styles.band}>
      <ColorBand from="#f0faf0" to="#ffffff" />
      <View testID="ic_payment_paid">
        <PaidIcon />
      </View>
      <NormalText size={12} style={styles.method} testID="txt_bank_info">
        {name || ownName}
      </NormalText>
      {time ? (
        <NormalText medium size={12} style={styles.time} testID="txt_time_paid">
          {[translate('paymentTime'), time].join(': ')}
        </NormalText>
      ) : null}
    </View>
  );
};

/**
 * The band is a component of its own, so its hooks run only for a booking without a payment type.
 */
export const PaidByAndPayStatus = () => {
  const type = usePaymentType();
  return type ? <NormalPayment type={type} /> : <NonBpPaidByOnlinePayment />;
};

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    marginTop: PRICE_GAP,
    marginHorizontal: -PRICE_GAP,
    paddingTop: 20,
    paddingHorizontal: PRICE_GAP,
  },
  method: { marginTop: 20, textAlign: 'center' },
  time: { marginTop: 4, textAlign: 'center' },
});
