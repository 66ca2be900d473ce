/*
 * Takes the customer on to the screen that suits the notification behind the opened booking. A
 * loaded status starts it; the event name in the store then picks the payment screen, live
 * tracking or no move. The name is cleared a little later, because another reader still needs it.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { setNotificationEventName } from '@maritime/state/bookingDetail/bookingDetailSlice';
import { beginWork } from '@maritime/state/bookingDetail/operations/bookingThunks';
import {
  bankOf,
  PAYMENT_STATUS,
  paymentStatusOf,
} from '@maritime/state/bookingDetail/rules/progress';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import { useEffect, useEffectEvent, useRef } from 'react';

/** The summary answers to the event's name as well. */
const FORGET_DELAY = 2000;

const screenFor = (booking: LclBookingDetail) => {
  switch (booking.notificationEventName) {
    case 'lcl_booking_goods_received_at_depot': {
      // An invoice has no bank, and so no account to pay into.
      const isDue = paymentStatusOf(booking) === PAYMENT_STATUS.ONGOING;
      // Both must hold: a payment that is ongoing but has no bank leaves the customer on the
      // detail.
      return isDue && bankOf(booking) ? BOOKING_STACK.PAYMENT : undefined;
    }
    case 'lcl_booking_goods_delivered_to_destination':
      return BOOKING_STACK.LIVE_TRACKING;
    default:
      return undefined;
  }
};

/** Follows the notification that opened the booking, once that is loaded. */
export const useNotificationNavigator = (loadedStatus?: string | null) => {
  const dispatch = useAppDispatch();
  const { navigate } = useBookingNavigation();
  const hasActed = useRef(false);

  const follow: AppThunk = (_, getState) => {
    const { booking, isOpen } = beginWork({ dispatch, getState });
    if (!booking.notificationEventName || hasActed.current) return;
    // Set before moving on, since the name stays in the store for 2000 ms more and a status change
    // in that time would navigate again. It holds until the screen unmounts.
    hasActed.current = true;
    const screen = screenFor(booking);
    if (screen) navigate(screen);
    // Also runs where no screen matched. Whether the booking is still open is asked when the timer
    // fires, not when it is set.
    setTimeout(() => isOpen() && dispatch(setNotificationEventName('')), FORGET_DELAY);
  };

  const onLoaded = useEffectEvent(() => dispatch(follow));
  useEffect(() => {
    if (loadedStatus) onLoaded();
  }, [loadedStatus]);
};
