import { type Read, record, shown, time } from '@common/api/read';
import { onNetworkChange } from '@common/platform/network';
import { isIOS } from '@common/platform/os';
import { listen } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { useAppChange } from '@common/utils/useAppChange';
import { useEffect } from 'react';
import { useBookingId, useCustomerId } from '../hooks/fields';
import { setFirebaseData } from '../state/actions';
import { getBookingDetail } from '../state/getBookingDetail';
import { getPaymentTippingSetting } from '../state/paymentLoads';
import { bookingSlot } from './slots';

/** Any new value means that the booking has changed, even an unreadable one. Times are seconds. */
const bookingEvent = shown(
  record({ cs_finding_driver_timeout_at: shown(time), customer_timeout_at: shown(time) }),
);
type BookingEventRecord = NonNullable<Read<typeof bookingEvent>>;

const onBookingEvent =
  (bookingId: Id, value: BookingEventRecord | null, isNews: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Another booking has been asked for, and the views have yet to learn of it.
    if (String(getState().vehicle.booking.detail?.id) !== String(bookingId)) return;
    dispatch(
      setFirebaseData({
        csFindingDriverTimeoutAt: value?.cs_finding_driver_timeout_at || 0,
        customerTimeoutAt: value?.customer_timeout_at || 0,
      }),
    );
    if (!isNews) return;
    const outcome = await dispatch(getBookingDetail({ bookingId, loading: false }));
    if (getBookingDetail.fulfilled.match(outcome)) dispatch(getPaymentTippingSetting());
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
      let hasSkipped = false;
      return listen(path, (news: unknown) => {
        const value = news === null ? null : (bookingEvent(news, 'booking event') ?? {});
        // The first value is what has just been loaded. On Android a missing node doesn't count.
        const isSkipped = !hasSkipped && (value !== null || isIOS);
        if (isSkipped) hasSkipped = true;
        dispatch(onBookingEvent(bookingId, value, !isSkipped));
      });
    });
  }, [bookingId, customerId]);
};

/** The news is gone by the time that its booking can be read again. */
const catchUp: AppThunk = (dispatch, getState) => {
  const { failedLoad, detail } = getState().vehicle.booking;
  if (failedLoad && detail) dispatch(getBookingDetail({}));
};

/** Makes up for a reload that failed, when the network or the customer is back. */
export const useCatchUp = () => {
  const dispatch = useAppDispatch();
  useEffect(() => onNetworkChange((isConnected) => isConnected && dispatch(catchUp)), []);
  useAppChange({ onActiveCallback: () => dispatch(catchUp) });
};

export const unSubscribeFirebaseForBooking = bookingSlot.drop;

/** Undoes `unSubscribeFirebaseForBooking`, when the booking stays after all. */
export const reSubscribeFirebaseForBooking = bookingSlot.resume;
