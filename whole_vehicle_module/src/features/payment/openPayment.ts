import { openInnerScreen } from '@common/navigation/navigation';
import type { AppThunk } from '@common/state/types';
import { getIsPayBy2c2p } from '@vehicle/booking/hooks/payment';
import { getPaymentOf, type PaymentPurpose } from '@vehicle/booking/payments';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { forThisBooking } from '@vehicle/booking/state/timers';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

/** The one way from a booking to what is to be paid for it, at once or after some milliseconds. */
export const openPayment =
  (purpose: PaymentPurpose, wait = 0): AppThunk =>
  (_dispatch, getState) => {
    const { vehicle } = getState();
    // A card's page may have no address yet. Only an account has a number.
    const isByCard = getIsPayBy2c2p(vehicle) && !getPaymentOf(vehicle, purpose)?.code;
    const screen = isByCard ? ROOT_STACK.PAYMENT_2C2P_SCREEN : ROOT_STACK.PAYMENT_DETAIL_SCREEN;
    const open = () => openInnerScreen(screen, { purpose });
    if (wait) VehicleNativeFunction.delay(wait, forThisBooking(open));
    else open();
  };
