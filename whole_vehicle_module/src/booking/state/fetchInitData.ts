import { createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { showNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { getNetworkInfo } from '@vehicle/core/network';
import { type BookingRequest, getBookingDetail } from './getBookingDetail';

/** Loads the booking that is to be shown. Without a network the live map's dialog offers a retry. */
export const fetchInitData = createAppThunk(
  'APP/INIT_FETCH',
  async (
    { getBookingDetailParams }: { getBookingDetailParams: BookingRequest },
    { dispatch, rejectWithValue },
  ) => {
    try {
      const { isConnected } = await getNetworkInfo();
      if (isConnected) return await dispatch(getBookingDetail(getBookingDetailParams)).unwrap();
      dispatch(showNetWorkerErrorModal());
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);
