/*
 * Shows the account to which a transfer is to be made, with the time left and the instructions,
 * and changes to a paid view once the payment is paid. usePaymentLoad starts things off, but the
 * payment itself is read from the store, so later changes there show without a reload. Effects on
 * that payment fetch the instructions or move on to the card page. A spinner covers the page at
 * first, while the effects already run.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { AppLoading } from '@common/ui/AppLoading';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { useIsPayBy2c2p } from '@vehicle/booking/hooks/payment';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { useGoToBookingDetail } from '@vehicle/booking/hooks/useGoToBookingDetail';
import { getPaymentOf, isDue, isPaid } from '@vehicle/booking/payments';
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
import { expiryOf } from './selectors';
import { usePaymentLoad } from './usePaymentLoad';

/** Time for the instructions to come, so that the page appears whole. */
const SPINNER_MS = 1000;

/** Pays a booking, an edit or a tip by transfer. The entry's listeners keep the payment current. */
export const PaymentDetailScreen = () => {
  const dispatch = useAppDispatch();
  const { replace } = useAppNavigation<TrackingScreens>();
  const { purpose, failure, retry } = usePaymentLoad();
  const { goToBookingDetail } = useGoToBookingDetail(purpose);
  // Without a purpose there is no payment to read, so the code below has to cope with an absent
  // one.
  const payment = useVehicleSelector((vehicle) => purpose && getPaymentOf(vehicle, purpose));
  const hasPaid = isPaid(payment);
  const isPaidByCard = useIsPayBy2c2p();
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    // A failure ends the spinner at once, and a missing purpose keeps it. With a purpose it ends
    // after 1000 ms, whether or not the instructions have come. A retry that clears the failure
    // while the purpose stays doesn't bring it back.
    if (failure || !purpose) return setLoading(!failure);
    const timer = setTimeout(() => setLoading(false), SPINNER_MS);
    return () => clearTimeout(timer);
  }, [purpose, failure]);

  // The host leads here to pay whatever is to be paid.
  const isForCardPage = isPaidByCard && isDue(payment) && !payment?.code;
  // Needs a card payment that is due and has no account number; a payment with a code stays here.
  // replace takes this page off the stack, so going back from the card page doesn't land here and
  // redirect again.
  useEffect(() => {
    if (isForCardPage) replace(ROOT_STACK.PAYMENT_2C2P_SCREEN, { purpose });
  }, [isForCardPage]);

  // They spell out the account's number, which the bank may give only later.
  const hasInstructions = Boolean(payment?.code) && !hasPaid;
  // The code is a dependency of its own: if one number gives way to another, hasInstructions stays
  // true, yet the instructions must be fetched again. Once paid, nothing more is fetched.
  useEffect(() => {
    if (!hasInstructions) return;
    if (purpose === 'tip') dispatch(fetchTippingInstruction());
    else dispatch(fetchVirtualAccountInstruction());
  }, [hasInstructions, payment?.code]);

  // Must stay below the hooks, which have to run in the same order on each render.
  if (loading) return <AppLoading />;
  // A failure is hidden once there is an account number, since the customer can still pay with it.
  // The two booking buttons take turns: the plain one until payment, the one that counts down
  // afterwards.
  return (
    <ScreenWrapper>
      <PaymentHeader isPaid={hasPaid} expiry={expiryOf(payment)} onExpired={goToBookingDetail} />
      <ScrollView contentContainerStyle={styles.body}>
        {payment && <VirtualAccountInfo payment={payment} />}
        {failure && !payment?.code && (
          <LoadFailure failure={failure} onRetry={retry} retryTestID="btn_retry_payment" />
        )}
        {!hasPaid && <BookingDetailButton onLeave={goToBookingDetail} />}
        {hasInstructions && <PaymentInstruction />}
      </ScrollView>
      {hasPaid && <BottomButton onLeave={goToBookingDetail} />}
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ body: { paddingBottom: 24 } });
