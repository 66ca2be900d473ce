import { Axios } from '@common/api/httpClient';
import { FTL_STATUS, FTL_TIME_TYPE } from '@common/booking/enums';
import { duplicateFTLBooking, homeRoute } from '@common/navigation/home';
import { openRoute, resetRoutes } from '@common/navigation/navigation';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import { customerCancelFtlBooking } from '@common/state/actions';
import { checkBpUser } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, Id, ServerConfig } from '@common/state/types';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { API_URL } from '@vehicle/core/endpoints';
import { handleError } from '@vehicle/core/errors';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { checkIsInWorkingHour } from '../dates';
import { markAsFavoriteApi } from './api';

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
        await markAsFavoriteApi(id, { is_last_brisel_stage_cancel: true });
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

type WorkingHours = { date?: string; from?: string; to?: string };
const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

/** Whether somebody answers at customer service now. */
export const isCustomerServiceWorking = ({ cs_working_hours }: ServerConfig) => {
  const today = WEEKDAYS[new Date().getDay()];
  const hours = (cs_working_hours as WorkingHours[] | undefined)?.find(
    ({ date }) => date === today,
  );
  return checkIsInWorkingHour(hours?.from, hours?.to);
};

/** Customer service's chat about the booking; when nobody answers, its questions or its form. */
export const openAssistanceChat = (): AppThunk => (_dispatch, getState) => {
  const { vehicle, setting } = getState();
  const bookingId = vehicle.booking.detail?.id;
  if (bookingId && isCustomerServiceWorking(setting.serverConfig)) {
    VehicleNativeFunction.openCsChatHelper(bookingId);
  } else if (setting.serverConfig.show_customer_faqs) {
    openRoute('fresh_chat');
  } else {
    openRoute('customer_service');
  }
};

const TIME_TYPES: Record<string, string | undefined> = {
  [FTL_TIME_TYPE.IMMEDIATE]: 'Immediate',
  [FTL_TIME_TYPE.SCHEDULE]: 'Schedule',
  [FTL_TIME_TYPE.FULL_DAY]: 'Full day',
  [FTL_TIME_TYPE.LONG_HAUL]: 'Fixed Price Route',
};

type Choice = 'CS_HELP' | 'ONE_MORE_TRY' | 'RETRY_WITH_LATER_TIME';
const EVENTS: Record<Choice, string> = {
  CS_HELP: MOENGAGE_EVT.CUSTOMER_CHOOSE_CS_HELP,
  ONE_MORE_TRY: MOENGAGE_EVT.CUSTOMER_CHOOSES_ONE_MORE_TRY,
  RETRY_WITH_LATER_TIME: MOENGAGE_EVT.CUSTOMER_CHOOSES_RETRY_WITH_LATER_TIME,
};

/** Reports what the customer chose to do. */
export const trackChoice =
  (choice: Choice): AppThunk =>
  (_dispatch, getState) => {
    const { user, vehicle } = getState();
    const booking = vehicle.booking.detail;
    if (!booking) return;
    const { id, status, time_type, service_type, vehicle_type, batch_id } = booking;
    const data = {
      'Customer Type': checkBpUser(user) ? 'BP' : 'Non-BP',
      'Time Type': TIME_TYPES[time_type ?? ''],
      'Booking ID': id,
      'Service Type ID': service_type?.id,
      'Service Type Name': service_type?.name,
      'Vehicle Type ID': vehicle_type?.id,
      'Vehicle Type Name': vehicle_type?.name,
      'Booking Status': status,
      'Batch ID': batch_id || undefined,
    };
    VehicleNativeFunction.trackMoengageEvent(EVENTS[choice], data, 'moengage');
  };
