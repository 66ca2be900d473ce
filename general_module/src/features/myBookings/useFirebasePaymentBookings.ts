/*
 * Listens to the realtime events of one payment and writes each new status into the card of its
 * booking. While the whole-vehicle state holds the same booking, nothing is attached here; once it
 * lets go, listening starts, and it ends on unmount.
 */
import { code, id, news, type Read, record } from '@common/api/read';
import { listen } from '@common/realtime/listen';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { selectUser } from '@general/core/hooks';
import { useEffect, useEffectEvent } from 'react';
import { selectVehicleBookingId } from './state/selectors';
import { updatePaymentStatus } from './state/slice';

/**
 * The booking's id is read under either spelling.
 */
const paymentEvent = record({ stream_id: id, streamId: id, status: code() });
type PaymentEvent = Read<typeof paymentEvent>;

/** Writes a payment's news into its card for as long as the caller stands. */
export const useFirebasePaymentBookings = (
  paymentId: Id | null | undefined,
  bookingId: Id | null | undefined,
) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => selectUser(state).id);
  // The whole-vehicle module follows the payment of its own booking.
  const isHeld = useAppSelector((state) => {
    // The `Boolean` check comes first so that, with no held booking, the result is false whatever
    // `bookingId` is.
    const heldId = selectVehicleBookingId(state);
    return Boolean(heldId) && isSameId(heldId, bookingId);
  });

  // An effect event sees the latest `bookingId` when news arrives, without being a reason to
  // attach again.
  const hear = useEffectEvent((event: PaymentEvent | null) => {
    if (!event?.status) return;
    // `||` also passes over an empty or zero id, so the caller's `bookingId` is used when the
    // event names no booking.
    const paidId = event.stream_id || event.streamId || bookingId;
    dispatch(updatePaymentStatus({ bookingId: String(paidId), status: event.status }));
  });
  const attach = useEffectEvent(() =>
    listen(
      ['customers', userId, 'events', 'payments', paymentId],
      news('payment event', paymentEvent, hear),
    ),
  );
  // Only a change of `isHeld` runs this again: turning true detaches through the cleanup, turning
  // false attaches anew.
  useEffect(() => {
    if (isHeld) return;
    const detach = attach();
    return () => {
      detach();
      if (__DEV__) console.log('======DEINIT FIREBASE IN GENERAL======');
    };
  }, [isHeld]);
};
