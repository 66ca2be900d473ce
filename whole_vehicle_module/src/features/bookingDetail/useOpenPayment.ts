import { useAppNavigation } from '@common/navigation/navigation';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { forThisBooking } from '@vehicle/booking/state/timers';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

type PaymentScreen = 'Payment2c2pScreen' | 'PaymentDetailScreen';

/** Opens a payment screen that returns to the detail, at once or after some milliseconds. */
export const useOpenPayment = () => {
  const { navigate } = useAppNavigation<TrackingScreens>();
  return (screen: PaymentScreen, wait = 0) => {
    const open = () => navigate(screen, { previousScreen: ROOT_STACK.BOOKING_DETAIL_SCREEN });
    if (wait) VehicleNativeFunction.delay(wait, forThisBooking(open));
    else open();
  };
};
