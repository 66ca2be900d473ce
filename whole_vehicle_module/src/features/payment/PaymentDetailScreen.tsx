import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { AppLoading } from '@common/ui/AppLoading';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { useGoToBookingDetail } from '@vehicle/booking/hooks/useGoToBookingDetail';
import { getPaymentOf, isDue, isPaid, type PaymentPurpose } from '@vehicle/booking/payments';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { fetchVirtualAccountInstruction } from '@vehicle/booking/state/paymentLoads';
import { fetchTippingInstruction } from '@vehicle/features/vendorTipping/operations';
import { LoadFailure } from '@vehicle/ui/LoadFailure';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BookingDetailButton, BottomButton } from './components/buttons';
import { PaymentHeader } from './components/PaymentHeader';
import { PaymentInstruction } from './components/PaymentInstruction';
import { VirtualAccountInfo } from './components/VirtualAccountInfo';
import { getIsByCard } from './openPayment';
import { expiryOf } from './selectors';
import { usePaymentLoad } from './usePaymentLoad';

/** Time for the instructions to come, so that the page appears whole. */
const SPINNER_MS = 1000;

/** Pays a booking, an edit or a tip by transfer. The entry's listeners keep the payment current. */
export const PaymentDetailScreen = () => {
  const dispatch = useAppDispatch();
  const { replace } = useAppNavigation<TrackingScreens>();
  const { outcome, failure, purpose, retry } = usePaymentLoad();
  const { goToBookingDetail } = useGoToBookingDetail(outcome && purpose, Boolean(failure));
  const payment = useVehicleSelector((vehicle) => getPaymentOf(vehicle, purpose));
  // Held from before, it may be paid while another one is due, or have no account to pay into.
  const canShow = outcome === 'loaded' || (isDue(payment) && Boolean(payment?.code));
  const [shown, setShown] = useState<PaymentPurpose>();
  if (canShow && shown !== purpose) setShown(purpose);
  const isKnown = canShow || shown === purpose;
  const hasPaid = isKnown && isPaid(payment);
  const isByCard = useVehicleSelector((vehicle) => getIsByCard(vehicle, purpose));
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    if (outcome !== 'loaded') return setLoading(!outcome);
    const timer = setTimeout(() => setLoading(false), SPINNER_MS);
    return () => clearTimeout(timer);
  }, [outcome]);

  // The host leads here to pay whatever is to be paid.
  const isForCardPage = outcome === 'loaded' && isByCard && isDue(payment);
  useEffect(() => {
    if (isForCardPage) replace(ROOT_STACK.PAYMENT_2C2P_SCREEN, { purpose });
  }, [isForCardPage]);

  // They spell out the account's number, which the bank may give only later.
  useEffect(() => {
    if (outcome !== 'loaded' || hasPaid || isForCardPage) return;
    if (purpose === 'tip') dispatch(fetchTippingInstruction());
    else dispatch(fetchVirtualAccountInstruction());
  }, [outcome, payment?.code]);

  if (loading) return <AppLoading />;
  return (
    <ScreenWrapper>
      <PaymentHeader
        isPaid={hasPaid}
        expiry={isKnown ? expiryOf(payment) : undefined}
        onExpired={goToBookingDetail}
      />
      <ScrollView contentContainerStyle={styles.body}>
        {isKnown && payment && <VirtualAccountInfo payment={payment} />}
        {failure && !isKnown && (
          <LoadFailure failure={failure} onRetry={retry} retryTestID="btn_retry_payment" />
        )}
        {!hasPaid && <BookingDetailButton onLeave={goToBookingDetail} />}
        {!hasPaid && outcome === 'loaded' && <PaymentInstruction />}
      </ScrollView>
      {hasPaid && <BottomButton onLeave={goToBookingDetail} />}
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ body: { paddingBottom: 24 } });
