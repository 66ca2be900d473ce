import { createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { showNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { getNetworkInfo } from '@vehicle/core/network';
import { DROPPED } from './failures';
import { type BookingRequest, getBookingDetail } from './getBookingDetail';
import { fetchCustomerPayment } from './paymentLoads';

/**
 * Loads the booking that is to be shown, and waits for its payment if that is asked for. Without a
 * network the live map's dialog offers a retry. Aborted in time, it opens no booking.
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
      const reply = await dispatch(getBookingDetail(getBookingDetailParams)).unwrap();
      if (getBookingDetailParams.shouldCallCustomerPayment) {
        await dispatch(fetchCustomerPayment.arrival);
      }
      return reply;
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);
