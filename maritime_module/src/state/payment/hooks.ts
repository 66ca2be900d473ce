/*
 * Gives screens the payment's data and its two side effects: hearing of failed presigns and moving
 * on to the payment. The data come from the payment selectors, the customer's name from the user.
 * The effects are tied to the mounted screen, the second also to its focus.
 */
import { useListen } from '@common/realtime/useListen';
import type { Received } from '@common/state/types';
import { useClockText } from '@common/utils/useClockText';
import { toTimeLabel } from '@maritime/core/dates';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useBookingId, useBookingLoaded } from '../bookingDetail/hooks';
import { useSelector } from '../hooks';
import { useUser } from '../serverConfig/hooks';
import { selectDeadline, selectOpenedAccountNumber, selectPaymentInfo } from './selectors';

export const usePaymentInfo = () => {
  const payment = useSelector(selectPaymentInfo);
  const { name } = useUser();
  return { ...payment, customerName: name ?? '' };
};

export type PaymentDisplayInfo = ReturnType<typeof usePaymentInfo>;

/** "14:00, tomorrow", which after midnight is today. */
export const usePaymentDeadlineTime = () => {
  const deadline = useSelector(selectDeadline);
  return useClockText(() => toTimeLabel(deadline));
};

export const useVirtualAccountNumber = () => useSelector(selectOpenedAccountNumber);

type PaymentEvent = Received<{ eventName: string; errorMessage: string }>;

/** Tells of each failed presign of the booking that is open at mount, earlier ones included. */
export const useListenPaymentProvider = (onFailure: (failure: { message: string }) => void) => {
  const { id: userId } = useUser();
  const bookingId = useBookingId();
  // Held in state so that the path keeps its first value: a screen that stays mounted goes on
  // listening to the booking it started with.
  const [path] = useState(['customers', userId, 'bookings', bookingId, 'events']);
  const seen = useRef(new Set<string>());

  useListen<Record<string, PaymentEvent | null>>(path, (events) => {
    for (const [key, event] of Object.entries(events ?? {})) {
      if (seen.current.has(key)) continue;
      // Each update brings the whole record, so keys are remembered, whatever the event's name.
      // With a seen, an update holding a and b handles b only.
      seen.current.add(key);
      if (event?.eventName === 'payment-presigned-failed-event') {
        onFailure({ message: event.errorMessage ?? '' });
      }
    }
  });
};

/** Leads from the focused screen to the payment, once the booking has an account. */
export const usePaymentNavigation = () => {
  const navigation = useBookingNavigation();
  const isFocused = useIsFocused();
  const { virtualAccountNumber, status } = usePaymentInfo();
  // Until the booking is loaded, the number is a stand-in.
  const number = useBookingLoaded() ? virtualAccountNumber : undefined;
  // An effect event reads the newest number, focus and navigation without making them reasons to
  // run.
  const open = useEffectEvent(() => {
    if (number && isFocused) navigation.navigate(BOOKING_STACK.PAYMENT);
  });
  // Runs at mount and when the number or the status changes. Focus is left out on purpose of the
  // list: going back from the payment would otherwise lead straight to it again.
  useEffect(() => open(), [number, status]);
};
