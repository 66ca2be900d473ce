import { type Read, record, shown, time } from '@common/api/read';
import { isUnassigned } from '@common/booking/statusGroups';
import { isIOS } from '@common/platform/os';
import { listen } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { useEffect } from 'react';
import { useBookingId, useCustomerId } from '../hooks/fields';
import { setFirebaseData } from '../state/actions';
import { reloadBooking } from '../state/getBookingDetail';
import { getPaymentTippingSetting } from '../state/paymentLoads';
import { bookingSlot } from './slots';

/** Any new value means that the booking has changed, even an unreadable one. Times are seconds. */
const bookingEvent = shown(
  record({ cs_finding_driver_timeout_at: time, customer_timeout_at: time }),
);
type BookingEventRecord = NonNullable<Read<typeof bookingEvent>>;

const onBookingEvent =
  (bookingId: Id, value: BookingEventRecord | null, isFirst: boolean): AppThunk =>
  (dispatch, getState) => {
    // Another booking may have been asked for, and the views have yet to learn of it.
    const { detail } = getState().vehicle.booking;
    if (!isSameId(detail?.id, bookingId)) return;
    dispatch(
      setFirebaseData({
        csFindingDriverTimeoutAt: value?.cs_finding_driver_timeout_at || 0,
        customerTimeoutAt: value?.customer_timeout_at || 0,
      }),
    );
    // A driver may have accepted between the load and the first news, with no other for a long time.
    if (isFirst && !isUnassigned(detail?.status)) return;
    dispatch(reloadBooking(() => dispatch(getPaymentTippingSetting())));
  };

/** Keeps the open booking up to date. Any number of views may ask: there is one listener. */
export const useFirebaseBookingEvent = () => {
  const dispatch = useAppDispatch();
  const bookingId = useBookingId();
  const customerId = useCustomerId();

  useEffect(() => {
    if (!bookingId) return;
    const path = ['customers', customerId, 'bookings', bookingId];
    return bookingSlot.want(path, () => {
      let isHeard = false;
      return listen(path, (news: unknown) => {
        const value = news === null ? null : (bookingEvent(news, 'booking event') ?? {});
        // The first value tells what has just been loaded. On Android a missing node doesn't.
        const isFirst = !isHeard && (value !== null || isIOS);
        if (isFirst) isHeard = true;
        dispatch(onBookingEvent(bookingId, value, isFirst));
      });
    });
  }, [bookingId, customerId]);
};

export const unSubscribeFirebaseForBooking = bookingSlot.drop;

/** Undoes `unSubscribeFirebaseForBooking`, when the booking stays after all. */
export const reSubscribeFirebaseForBooking = bookingSlot.resume;
