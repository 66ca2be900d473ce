import { isPaymentFailed } from '@common/booking/statusGroups';
import { useAppNavigation } from '@common/navigation/navigation';
import { useEffect } from 'react';
import { getIsPayingOver, getPaymentOf, isPaid, type PaymentPurpose } from '../payments';
import { ROOT_STACK, type TrackingScreens } from '../routes';
import { getIsPayBy2c2p } from './payment';
import { useVehicleSelector } from './store';
import { useIsStackReady } from './useIsStackReady';

/**
 * Leads from a payment screen back to the booking: by itself once a card payment has ended, or
 * nothing can be paid any more. What is to be paid may not be known yet.
 */
export const useGoToBookingDetail = (purpose?: PaymentPurpose) => {
  const { returnTo } = useAppNavigation<TrackingScreens>();
  const goToBookingDetail = () => returnTo(ROOT_STACK.BOOKING_DETAIL_SCREEN);

  const hasEnded = useVehicleSelector((vehicle) => {
    const payment = purpose && getPaymentOf(vehicle, purpose);
    const isSettled = isPaid(payment) || isPaymentFailed(payment?.status);
    return (getIsPayBy2c2p(vehicle) && isSettled) || getIsPayingOver(vehicle, purpose);
  });
  const isStackReady = useIsStackReady();
  useEffect(() => {
    if (hasEnded && isStackReady) goToBookingDetail();
  }, [hasEnded, isStackReady]);

  return { goToBookingDetail };
};
