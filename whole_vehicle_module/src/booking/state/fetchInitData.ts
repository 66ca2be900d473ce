import { createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { showNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { getNetworkInfo } from '@vehicle/core/network';
import { DROPPED } from './failures';
import { type BookingRequest, getBookingDetail } from './getBookingDetail';

/**
 * Loads the booking that is to be shown. Without a network the live map's dialog offers a retry.
 * Aborted in time, it opens no booking.
 */
export const fetchInitData = createAppThunk(
  'APP/INIT_FETCH',
  async (
    { getBookingDetailParams }: { getBookingDetailParams: BookingRequest },
    { dispatch, rejectWithValue, signal },
  ) => {
    try {
      const { isConnected } = await getNetworkInfo();
      if (signal.aborted) return rejectWithValue(DROPPED);
      if (!isConnected) return void dispatch(showNetWorkerErrorModal());
      return await dispatch(getBookingDetail(getBookingDetailParams)).unwrap();
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);
