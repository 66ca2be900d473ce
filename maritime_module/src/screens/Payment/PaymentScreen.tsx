/*
 * Shows the payment page of a booking and moves the customer off it once there is nothing left to
 * pay. The load and event hooks feed the booking state, from which the loaded, paid and cancelled
 * flags are read. `useVirtualAccount` obtains the account and yields either its readiness or a
 * rejection page, and the body is drawn from those results. Two ways out exist: `onBack` serves
 * the header and failed attempts, while `returnToBooking` serves the account details, the
 * countdown and a cancelled booking.
 */
import { WebView } from '@common/platform/WebView';
import { spoken } from '@common/ui/spoken';
import {
  BOOKING_STACK,
  type BookingScreens,
  useBookingNavigation,
} from '@maritime/core/navigation';
import {
  PAYMENT_STATUS,
  useBookingLoaded,
  usePaymentStatus,
} from '@maritime/state/bookingDetail/hooks';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { useListenBookingEvent } from '@maritime/state/bookingDetail/useListenBookingEvent';
import { useLoadDetail } from '@maritime/state/bookingDetail/useLoadDetail';
import { useSelector } from '@maritime/state/hooks';
import { selectIsPaid } from '@maritime/state/payment/selectors';
import { translate } from '@maritime/translate';
import { LoadingBookingPlaceholder } from '@maritime/ui/booking/LoadingBookingPlaceholder';
import { SupportHeader } from '@maritime/ui/booking/SupportHeader';
import { MaritimeColors } from '@maritime/ui/colors';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AccountDetails } from './AccountDetails';
import { BackTooltip, PaymentTransferedTooltip, WaitingPaymentTooltip } from './tooltips';
import { useVirtualAccount } from './useVirtualAccount';

/** Pays a shipment by transfer into a virtual account. */
export const PaymentScreen = () => {
  const { params } = useRoute<RouteProp<BookingScreens, 'Payment'>>();
  const navigation = useBookingNavigation();
  const { onBack, routeLength } = useBackDetail();
  useListenBookingEvent();
  const { isError } = useLoadDetail();
  const isLoaded = useBookingLoaded();
  const isPaid = useSelector(selectIsPaid);
  // Unlike the way back, this ends on the booking, wherever the customer came from.
  const returnToBooking = () => {
    // With `routeLength` at 2 this steps back; at 1 it resets to the booking detail instead.
    if (routeLength > 1) navigation.goBack();
    else navigation.reset([{ name: BOOKING_STACK.BOOKING_DETAIL }]);
  };
  // A failed load or a failed request for an account leaves through `onBack`, not through
  // `returnToBooking`.
  const { hasAccount, rejectionPage } = useVirtualAccount(onBack);

  // Its account stays open at the bank: nobody must pay for a cancelled booking.
  const isCanceled = usePaymentStatus() === PAYMENT_STATUS.NONE;
  // `returnToBooking` is a new function on each render. The effect event calls the latest one
  // without making it a dependency, so the effect below reacts to the status alone.
  const leaveCanceled = useEffectEvent(returnToBooking);
  useEffect(() => {
    if (isCanceled) leaveCanceled();
  }, [isCanceled]);

  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // each render.
  if (!isLoaded) return <LoadingBookingPlaceholder isError={isError} />;

  // The order decides what wins. A paid booking that still has an account number shows its account
  // details under the paid stamp, and the countdown appears only for a paid booking without one.
  // The spinner is left for the time when neither an account, a payment nor a rejection page is
  // known.
  const drawBody = () => {
    if (hasAccount) return <AccountDetails onReturn={returnToBooking} />;
    if (isPaid) return <BackTooltip onBack={returnToBooking} />;
    if (rejectionPage) {
      return <WebView isInert source={{ html: rejectionPage }} testID="gateway_page" />;
    }
    return (
      <ActivityIndicator
        size="large"
        color={MaritimeColors.grass}
        accessibilityLabel={spoken('loading')}
        style={styles.screen}
      />
    );
  };

  return (
    <View style={styles.screen} testID="shipment_payment">
      <SupportHeader
        title={params?.headerTitle || translate('virtualAccount')}
        onBackPress={onBack}
      />
      {isPaid ? <PaymentTransferedTooltip /> : <WaitingPaymentTooltip />}
      {drawBody()}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MaritimeColors.white } });
