import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { AppLoading } from '@common/ui/AppLoading';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { useGoToBookingDetail } from '@vehicle/booking/hooks/useGoToBookingDetail';
import { getIsTipOver, getPaymentOf, isDue, isPaid } from '@vehicle/booking/payments';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { fetchVirtualAccountInstruction } from '@vehicle/booking/state/paymentLoads';
import { fetchTippingInstruction } from '@vehicle/features/vendorTipping/operations';
import { ScreenWrapper } from '@vehicle/ui/ScreenWrapper';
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
  const { outcome, purpose } = usePaymentLoad();
  const { goToBookingDetail } = useGoToBookingDetail(outcome && purpose);
  const payment = useVehicleSelector((vehicle) => getPaymentOf(vehicle, purpose));
  const isTipOver = useVehicleSelector(getIsTipOver) && purpose === 'tip';
  const hasPaid = isPaid(payment);
  const isByCard = useVehicleSelector((vehicle) => getIsByCard(vehicle, purpose));
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    if (outcome === 'failed') setLoading(false);
    if (outcome !== 'loaded') return;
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

  useEffect(() => {
    if (isTipOver) goToBookingDetail();
  }, [isTipOver]);

  if (loading) return <AppLoading />;
  return (
    <ScreenWrapper>
      <PaymentHeader isPaid={hasPaid} expiry={expiryOf(payment)} onExpired={goToBookingDetail} />
      <ScrollView contentContainerStyle={styles.body}>
        {payment && <VirtualAccountInfo payment={payment} />}
        {!hasPaid && <BookingDetailButton onLeave={goToBookingDetail} />}
        {!hasPaid && outcome === 'loaded' && <PaymentInstruction />}
      </ScrollView>
      {hasPaid && <BottomButton onLeave={goToBookingDetail} />}
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ body: { paddingBottom: 24 } });
