import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed } from '@common/booking/statusGroups';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { getWatchedPayment } from '../state/getters';
import { useIsPayBy2c2p, useTippingPaymentStatus } from './payment';
import { useVehicleSelector } from './store';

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

  const isPaidByCard = useIsPayBy2c2p();
  const tipStatus = useTippingPaymentStatus();
  const ownStatus = useVehicleSelector((vehicle) => getWatchedPayment(vehicle)?.status);
  const status = isTipping ? tipStatus : ownStatus;
  const hasEnded = status === PAYMENT_STATUS_ENUM.paid || isPaymentFailed(status);
  useEffect(() => {
    if (isPaidByCard && hasEnded) goToBookingDetail();
  }, [isPaidByCard, status, isTipping]);

  return { goToBookingDetail };
};
