import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed } from '@common/booking/statusGroups';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppSelector } from '@common/state/store';
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

const { BOOKING_DETAIL_SCREEN } = VEHICLE_SCREENS;

/** Leads from a payment screen back to the booking, by itself once a card payment has ended. */
export const useGoToBookingDetail = (isTipping = false) => {
  const navigation = useAppNavigation();
  const { name, params } = useRoute();
  const previousScreen = (params as { previousScreen?: string } | undefined)?.previousScreen;

  const goToBookingDetail = () => {
    if (name === BOOKING_DETAIL_SCREEN) return;
    if (previousScreen === BOOKING_DETAIL_SCREEN) navigation.goBack();
    else navigation.reset([{ name: BOOKING_DETAIL_SCREEN }]);
  };

  const isPaidByCard = useAppSelector(({ vehicle }) =>
    Boolean(vehicle.booking.detail?.payment_method_for_non_bp?.includes('payment_2c2p')),
  );
  const status = useAppSelector(({ vehicle: { booking, vendorTipping } }) => {
    if (isTipping) return vendorTipping.tipping_payment?.status;
    return (booking.isEditFlow ? booking.quotePayment : booking.payment)?.status;
  });
  const hasEnded = status === PAYMENT_STATUS_ENUM.paid || isPaymentFailed(status);
  useEffect(() => {
    if (isPaidByCard && hasEnded) goToBookingDetail();
  }, [isPaidByCard, status, isTipping]);

  return { goToBookingDetail };
};
