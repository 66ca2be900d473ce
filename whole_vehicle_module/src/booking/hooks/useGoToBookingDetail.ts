import { isPaymentFailed } from '@common/booking/statusGroups';
import { useAppNavigation } from '@common/navigation/navigation';
import { useEffect } from 'react';
import { getPaymentOf, isPaid, type PaymentPurpose } from '../payments';
import { ROOT_STACK, type TrackingScreens } from '../routes';
import { useIsPayBy2c2p } from './payment';
import { useVehicleSelector } from './store';
import { useKnown } from './useKnown';

/**
 * Leads from a payment screen back to the booking, by itself once a card payment has ended. Which
 * one that is may not be known yet.
 */
export const useGoToBookingDetail = (purpose?: PaymentPurpose) => {
  const { returnTo } = useAppNavigation<TrackingScreens>();
  // A detail that lies below knows by itself what is news.
  const known = useKnown();
  const goToBookingDetail = () =>
    returnTo(ROOT_STACK.BOOKING_DETAIL_SCREEN, { known: known.current });

  const isPaidByCard = useIsPayBy2c2p();
  const hasEnded = useVehicleSelector((vehicle) => {
    const payment = purpose && getPaymentOf(vehicle, purpose);
    return isPaid(payment) || isPaymentFailed(payment?.status);
  });
  useEffect(() => {
    if (isPaidByCard && hasEnded) goToBookingDetail();
  }, [isPaidByCard, hasEnded]);

  return { goToBookingDetail };
};
