import { Axios } from '@common/api/httpClient';
import { FTL_STATUS } from '@common/booking/enums';
import { duplicateFTLBooking, homeRoute } from '@common/navigation/home';
import { resetRoutes } from '@common/navigation/navigation';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { customerCancelFtlBooking } from '@common/state/actions';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';
import { handleError } from '@vehicle/core/errors';
import { updateFavoriteBookingApi } from './api';

// What a customer can do about a booking that found no driver.

/** Asks the server to go on looking. Who asks explains a 423 to the customer. */
export const retryBooking = createAppThunk(
  'VEHICLE/RETRY_BOOKING',
  async (bookingId: Id, { rejectWithValue }) => {
    try {
      const reply = await Axios.request<{ object?: { remove_tipping?: boolean } } | undefined>({
        url: API_URL.RETRY_BOOKING(bookingId),
        method: 'POST',
      });
      return reply?.object;
    } catch (error) {
      const { status, message } = error as ApiError;
      if (status !== 423) handleError(status, message);
      return rejectWithValue(error as ApiError);
    }
  },
);

const SAVED_TAB = 2;

/** Ends the search for a driver and keeps the booking among the saved ones. */
export const cancelAndSave = createAppThunk(
  'VEHICLE/CANCEL_AND_SAVE',
  async (_: undefined, { dispatch, getState, rejectWithValue }) => {
    const { id, status } = getState().vehicle.booking.detail ?? {};
    if (!id) return;
    try {
      if (status === FTL_STATUS.canceled) {
        await updateFavoriteBookingApi({
          id,
          marked_as_favorite: true,
          is_last_brisel_stage_cancel: true,
        });
      } else {
        const data = { booking_id: id, save_booking: true };
        await Axios.request({ url: API_URL.CANCEL_BOOKING(id), method: 'POST', data });
      }
    } catch (error) {
      const { status: failure, message } = error as ApiError;
      handleError(failure, message);
      return rejectWithValue(error as ApiError);
    }
    resetRoutes(
      { name: homeRoute() },
      {
        name: Modules.GENERAL_MODULE,
        params: { stack: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN, tabSelected: SAVED_TAB },
      },
    );
    dispatch(customerCancelFtlBooking());
  },
);

/** Brings the booking back into the form. The server lets go of one that is still running. */
export const cancelToEdit = createAppThunk(
  'VEHICLE/CANCEL_TO_EDIT',
  async (_: undefined, { getState, rejectWithValue }) => {
    const { id, status } = getState().vehicle.booking.detail ?? {};
    if (!id) return;
    try {
      if (status !== FTL_STATUS.canceled) {
        await Axios.request({ url: API_URL.CANCEL_TO_EDIT(id), method: 'PUT' });
      }
    } catch (error) {
      const { status: failure, message } = error as ApiError;
      handleError(failure, message);
      return rejectWithValue(error as ApiError);
    }
    duplicateFTLBooking(id);
  },
);
