import { createAppOperation } from '@common/state/store';
import { showNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { getNetworkInfo } from '@vehicle/core/network';
import { DROPPED } from './failures';
import { type BookingRequest, getBookingDetail } from './getBookingDetail';

/**
 * Loads the booking that is to be shown. Without a network the live map's dialog offers a retry.
 * Aborted in time, it opens no booking.
 */
export const fetchInitData = createAppOperation(
  'APP/INIT_FETCH',
  async (
    { getBookingDetailParams }: { getBookingDetailParams: BookingRequest },
    { dispatch, signal },
  ) => {
    const { isConnected } = await getNetworkInfo();
    if (signal.aborted) throw DROPPED;
    if (!isConnected) return void dispatch(showNetWorkerErrorModal());
    return dispatch(getBookingDetail(getBookingDetailParams)).unwrap();
  },
);
