import { type Read, record, shown, time } from '@common/api/read';
import type { FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { onNetworkChange } from '@common/platform/network';
import { isIOS } from '@common/platform/os';
import { listen, watchDelay } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import { createTryAgain, isRefused } from '@common/state/tryAgain';
import type { AppThunk, Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { useAppChange } from '@common/utils/useAppChange';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect } from 'react';
import { useBookingId, useCustomerId } from '../hooks/fields';
import { useVehicleSelector } from '../hooks/store';
import { setFirebaseData } from '../state/actions';
import { getBookingDetail } from '../state/getBookingDetail';
import type { VehicleState } from '../state/getters';
import { getPaymentTippingSetting } from '../state/paymentLoads';
import { laterForBooking } from '../state/timers';
import type { SearchTimeouts } from '../state/types';
import { isBookingPayByOnlinePayment } from '../stops';
import { bookingSlot } from './slots';

/** Any new value means that the booking has changed, even an unreadable one. Times are seconds. */
const bookingEvent = shown(
  record({ cs_finding_driver_timeout_at: shown(time), customer_timeout_at: shown(time) }),
);
type BookingEventRecord = NonNullable<Read<typeof bookingEvent>>;

const reload =
  (isRepeated = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const outcome = await dispatch(getBookingDetail({ isRepeated }));
    if (getBookingDetail.fulfilled.match(outcome)) dispatch(getPaymentTippingSetting());
  };

const isSearching = oneOf<FtlStatus>(
  'locating_driver',
  'assigning_driver',
  'cs_finding_driver',
  'recovering',
);

/** The loaded booking, if paid, still looks for a driver, and its event knows of no search any more. */
const isOutdated = (booking: VehicleBookingRecord, search: SearchTimeouts) => {
  const isUnpaid = isBookingPayByOnlinePayment(booking) && !booking.paid_at;
  const isOver = !search.customerTimeoutAt && !search.csFindingDriverTimeoutAt;
  return isSearching(booking.status) && isOver && !isUnpaid;
};

const onBookingEvent =
  (bookingId: Id, value: BookingEventRecord | null, isNews: boolean): AppThunk =>
  (dispatch, getState) => {
    const { detail } = getState().vehicle.booking;
    // Another booking has been asked for, and the views have yet to learn of it.
    if (!detail || !isSameId(detail.id, bookingId)) return;
    const search = {
      csFindingDriverTimeoutAt: value?.cs_finding_driver_timeout_at || 0,
      customerTimeoutAt: value?.customer_timeout_at || 0,
    };
    dispatch(setFirebaseData(search));
    if (isNews || isOutdated(detail, search)) dispatch(reload());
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
      const isLate = watchDelay();
      return listen(path, (news: unknown) => {
        const value = news === null ? null : (bookingEvent(news, 'booking event') ?? {});
        // The first value is what has just been loaded. On Android a missing node doesn't count.
        const isSkipped = !hasSkipped && (value !== null || isIOS);
        if (isSkipped) hasSkipped = true;
        dispatch(onBookingEvent(bookingId, value, !isSkipped || isLate()));
      });
    });
  }, [bookingId, customerId]);
};

/** What was refused waits for the customer to sign in. */
const getIsBehind = ({ booking: { detail, failedLoad } }: VehicleState) =>
  Boolean(detail && failedLoad && !isRefused(failedLoad));

/** The news is gone by the time that its booking can be read again. Tells whether nothing is missing. */
const catchUp: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  const isBehind = () => getIsBehind(getState().vehicle);
  if (isBehind()) await dispatch(reload(true));
  return !isBehind();
};

const catchUpLater = createTryAgain();

/** Makes up for a reload that failed: after a while, and when the network or the customer is back. */
export const useCatchUp = () => {
  const dispatch = useAppDispatch();
  const isBehind = useVehicleSelector(getIsBehind);
  useEffect(() => {
    if (isBehind) catchUpLater(() => dispatch(catchUp), laterForBooking);
  }, [isBehind]);
  useEffect(() => onNetworkChange((isConnected) => isConnected && dispatch(catchUp)), []);
  useAppChange({ onActiveCallback: () => dispatch(catchUp) });
};

export const unSubscribeFirebaseForBooking = bookingSlot.drop;

/** Undoes `unSubscribeFirebaseForBooking`, when the booking stays after all. */
export const reSubscribeFirebaseForBooking = bookingSlot.resume;
