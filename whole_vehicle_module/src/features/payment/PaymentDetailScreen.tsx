import { useAppDispatch } from '@common/state/store';
import { AppLoading } from '@common/ui/AppLoading';
import { useCheckIsPaid } from '@vehicle/booking/hooks/payment';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { useGoToBookingDetail } from '@vehicle/booking/hooks/useGoToBookingDetail';
import { fetchVirtualAccountInstruction } from '@vehicle/booking/state/paymentLoads';
import { fetchTippingInstruction } from '@vehicle/features/vendorTipping/operations';
import { ScreenWrapper } from '@vehicle/ui/ScreenWrapper';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BookingDetailButton, BottomButton } from './components/buttons';
import { PaymentHeader } from './components/PaymentHeader';
import { PaymentInstruction } from './components/PaymentInstruction';
import { VirtualAccountInfo } from './components/VirtualAccountInfo';
import { getPaymentExpiry, getQuotePayment, getShownPayment } from './selectors';
import { usePaymentLoad } from './usePaymentLoad';

/** Time for the instructions to come, so that the page appears whole. */
const SPINNER_MS = 1000;

/** Pays a booking, an edit or a tip by transfer. The entry's listeners keep the payment current. */
export const PaymentDetailScreen = () => {
  const dispatch = useAppDispatch();
  const { goToBookingDetail } = useGoToBookingDetail();
  const { outcome, purpose, payment: loaded } = usePaymentLoad();
  const payment = useVehicleSelector(getShownPayment);
  const isPaid = useCheckIsPaid();
  const expiry = useVehicleSelector(getPaymentExpiry);
  const quotePayment = useVehicleSelector(getQuotePayment);
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    if (outcome === 'failed') setLoading(false);
    if (outcome !== 'loaded') return;
    const timer = setTimeout(() => setLoading(false), SPINNER_MS);
    return () => clearTimeout(timer);
  }, [outcome]);

  // They spell out the account's number, which the bank may give only later.
  useEffect(() => {
    if (outcome !== 'loaded' || isPaid) return;
    if (purpose === 'tip') dispatch(fetchTippingInstruction());
    else dispatch(fetchVirtualAccountInstruction());
  }, [outcome, payment?.code]);

  // The booking's own payment is paid, and must not pass for a tip that a driver has overtaken, or
  // for an edit's payment that could not be loaded, or isn't there.
  const [hasServedTip, setHasServedTip] = useState(false);
  if (purpose === 'tip' && !hasServedTip) setHasServedTip(true);
  const isTipOver = hasServedTip && purpose !== 'tip';
  const isUnknown = isTipOver || (purpose === 'edit' && !loaded && !quotePayment);
  const paid = isPaid && !isUnknown;

  // A second step back would leave the booking as well.
  const hasLeft = useRef(false);
  const leave = () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    goToBookingDetail();
  };
  useEffect(() => {
    if (isTipOver) leave();
  }, [isTipOver]);

  if (loading) return <AppLoading />;
  return (
    <ScreenWrapper>
      <PaymentHeader isPaid={paid} expiry={isUnknown ? undefined : expiry} onExpired={leave} />
      <ScrollView contentContainerStyle={styles.body}>
        {payment && !isUnknown && <VirtualAccountInfo payment={payment} />}
        {!paid && <BookingDetailButton onLeave={leave} />}
        {!isPaid && outcome === 'loaded' && <PaymentInstruction />}
      </ScrollView>
      {paid && <BottomButton onLeave={leave} />}
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ body: { paddingBottom: 24 } });
