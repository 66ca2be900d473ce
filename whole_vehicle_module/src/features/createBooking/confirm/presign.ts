import { VEHICLE_SCREENS } from '@common/navigation/routes';
import type { AppThunk, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import {
  listenPaymentFirebase,
  type PaymentScreen,
} from '@vehicle/booking/realtime/listenPaymentFirebase';
import { isSameCustomer } from '@vehicle/core/account';
import { translate } from '@vehicle/translate';
import { presignPayment2c2p, presignPaymentVA } from '../request/onlinePayment';
import type { PaymentToPresign } from '../state/types';
import { endLoading } from './endings';

const { BOOKING_DETAIL_SCREEN } = VEHICLE_SCREENS;

/** Gives the id under which the payment's events are told. */
type Presign = (
  payment: PaymentToPresign,
  bookingId: Id,
) => AppThunk<Promise<Id | null | undefined>>;

/**
 * Presigns a payment and leads to the screen that pays it. The booking exists by now: whatever goes
 * wrong leads to its detail, for Confirm would book a second time.
 */
const createHandOver =
  (presign: Presign) =>
  (
    payment: PaymentToPresign,
    bookingId: Id,
    loadBooking: Parameters<typeof listenPaymentFirebase>[2],
    goToScreen: (screen: PaymentScreen | typeof BOOKING_DETAIL_SCREEN) => void,
    isVirtualAccount: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    const paymentId = await dispatch(presign(payment, bookingId)).catch(() => undefined);

    const leave: typeof goToScreen = (screen) => {
      if (!isSameCustomer(before, getState())) return;
      dispatch(endLoading);
      goToScreen(screen);
    };
    const giveUp = () => leave(BOOKING_DETAIL_SCREEN);
    if (!paymentId) {
      Toast.show(translate('textErrorSomethingWentWrong'));
      return giveUp();
    }
    listenPaymentFirebase(paymentId, before.user.id, loadBooking, leave, isVirtualAccount, giveUp);
  };

export const handleAfterPresignPaymentForVA = createHandOver(
  (payment, bookingId) => async (dispatch) => {
    const reply = await dispatch(presignPaymentVA({ payment, bookingId })).unwrap();
    return reply?.requestBody?.reference_number;
  },
);

export const handleAfterPresignPaymentFor2c2p = createHandOver(
  (payment, bookingId) => async (dispatch) => {
    const reply = await dispatch(presignPayment2c2p({ payment, bookingId })).unwrap();
    return reply ? payment.id : undefined;
  },
);
