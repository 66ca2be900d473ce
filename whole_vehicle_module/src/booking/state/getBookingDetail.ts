import { createAppThunk } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { handleError } from '@vehicle/core/errors';
import { getBookingDetailApi, getFollowTokenApi } from './api';

export type BookingRequest = {
  bookingId: Id;
  /** Shared with the customer by its sender. */
  isInbound?: boolean;
  loading?: boolean;
  shouldCallCustomerPayment?: boolean;
};

/** Loads the booking that is shown, and tells the customer when that fails. */
export const getBookingDetail = createAppThunk(
  'VEHICLE/GET_BOOKING_DETAIL',
  async ({ bookingId, isInbound }: BookingRequest, { rejectWithValue }) => {
    try {
      const token = isInbound ? (await getFollowTokenApi(bookingId)).follow_token : undefined;
      const reply = await getBookingDetailApi(bookingId, token);
      return reply?.object?.id ? reply : undefined;
    } catch (error) {
      const { status, message } = error as ApiError;
      if (status === 403 && message) Toast.show(message);
      handleError(status, message);
      return rejectWithValue(error as ApiError);
    }
  },
);
