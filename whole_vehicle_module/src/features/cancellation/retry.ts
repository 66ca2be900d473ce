// What a customer can do about a booking that has no driver: search again, or change it.

import { FTL_STATUS, FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { now } from '@common/utils/now';
import {
  reSubscribeFirebaseForBooking,
  unSubscribeFirebaseForBooking,
} from '@vehicle/booking/realtime/bookingListener';
import {
  reSubscribeFirebaseForPayment,
  unSubscribeFirebaseForPayment,
} from '@vehicle/booking/realtime/paymentListener';
import {
  cancelToEditApi,
  checkCancelApi,
  reAssignBookingApi,
  requestRecoveryApi,
  retryBookingApi,
} from '@vehicle/booking/state/api';
import { createBookingCommand } from '@vehicle/booking/state/createBookingCommand';
import { describeFailure, isDropped, reportMessage } from '@vehicle/booking/state/failures';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { fetchCustomerBriselStageInfo } from '@vehicle/booking/state/loads';
import { openLayer } from '@vehicle/core/appSlice';
import { POPUP_TYPE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { enterBookingAccount } from '../createBooking/account/bookingAccount';
import { prepareDataToEditThunk } from '../createBooking/again/bookingAgain';
import { getLeadMinutes } from '../createBooking/time/pickupTime';
import { isDispatching, isStillOpen } from './shared';

/**
 * Hands the error on unreported, so that whoever dispatches the command words the failure.
 * checkPickupTimeToRetryBookingThunk does so with a toast.
 */
const rethrow = (error: ApiError) => {
  throw error;
};

/** Customer service goes on looking. Who asks explains a 423 to the customer. */
export const retryBooking = createBookingCommand(
  'VEHICLE/RETRY_BOOKING',
  async (bookingId: Id) => (await retryBookingApi(bookingId))?.object,
  (error) => (error.status === 423 ? rethrow(error) : reportMessage(error)),
);

export const reAssignBookingAsyncThunk = createBookingCommand(
  'VEHICLE/RE_ASSIGN_BOOKING',
  (_, { bookingId }) => reAssignBookingApi(bookingId),
  rethrow,
);

export const requestRecovery = createBookingCommand(
  'VEHICLE/REQUEST_RECOVERY',
  (_, { bookingId }) => requestRecoveryApi(bookingId),
  rethrow,
);

export const cancelToEdit = createBookingCommand(
  'VEHICLE/CANCEL_TO_EDIT',
  async (_, { booking, bookingId, makeSure }) => {
    // Nothing is left to withdraw here. Returning without an error lets cancelAndEdit go straight
    // on to the form.
    if (booking.status === FTL_STATUS.canceled) return;
    // Gives true or undefined, not false: a record with a status other than cancel_to_edit yields
    // no result for makeSure rather than a negative one.
    const isWithdrawn = ({ status }: VehicleBookingRecord) =>
      status === FTL_STATUS.cancel_to_edit || undefined;
    await makeSure<unknown>(() => cancelToEditApi(bookingId), isWithdrawn);
  },
);

/** Gives false for a second tap, whose work the first one does. */
const cancelAndEdit: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  // An account that can't be entered also gives true: this is no second tap, so cancelToEditThunk
  // has to turn its listeners back on.
  if (!(await dispatch(enterBookingAccount))) return true;
  const bookingId = getState().vehicle.booking.detail?.id;
  const outcome = await dispatch(cancelToEdit());
  // A dropped command marks the second tap and gives false. After a real failure the answer is
  // true, and cancelToEditThunk restores what it had switched off.
  if (cancelToEdit.rejected.match(outcome)) return !isDropped(outcome.payload);
  // The request takes time, so the id from before it is compared with the booking open now. If the
  // customer has moved on, the form isn't filled.
  if (isStillOpen(getState(), bookingId)) await dispatch(prepareDataToEditThunk(true));
  return true;
};

/** Takes the booking back into the form. Its screens shall not hear of the cancellation. */
export const cancelToEditThunk: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const bookingId = getState().vehicle.booking.detail?.id;
  if (!bookingId) return;
  unSubscribeFirebaseForBooking();
  unSubscribeFirebaseForPayment();
  // After a second tap the listeners stay off: the first run still needs them so, and restores
  // them if its form doesn't open. If another booking or none is open by now, there is nothing
  // here to reconnect.
  if (!(await dispatch(cancelAndEdit)) || !isStillOpen(getState(), bookingId)) return;

  // The form has not opened: the booking stays on the screen, and may have changed meanwhile.
  reSubscribeFirebaseForBooking();
  reSubscribeFirebaseForPayment();
  await dispatch(getBookingDetail({}));
};

/**
 * In minutes, for when getLeadMinutes gives 0 or nothing.
 */
const USUAL_LEAD_MINUTES = 120;

const isPickupReachable = ({ time_type, pickup_time, vehicle_type }: VehicleBookingRecord) => {
  if (time_type === FTL_TIME_TYPE.IMMEDIATE) return true;
  const minutes =
    getLeadMinutes(time_type as FtlTimeType, vehicle_type?.settings) || USUAL_LEAD_MINUTES;
  // pickup_time is in seconds, now() in milliseconds. With 120 minutes of lead the pickup must lie
  // more than 7,200,000 ms ahead: at exactly two hours it no longer counts. A missing pickup_time
  // becomes NaN or 0 and fails too, which sends the customer to the edit.
  return Number(pickup_time) * 1000 > now() + minutes * 60_000;
};

/** Looks for another driver while one could still come in time; else the time must be changed. */
export const checkPickupTimeToRetryBookingThunk: AppThunk<Promise<void>> = async (
  dispatch,
  getState,
) => {
  const booking = getState().vehicle.booking.detail;
  if (!booking) return;
  if (!isPickupReachable(booking)) return void (await dispatch(cancelAndEdit));
  const outcome = await dispatch(reAssignBookingAsyncThunk());
  if (reAssignBookingAsyncThunk.rejected.match(outcome) && !isDropped(outcome.payload)) {
    Toast.show(describeFailure(outcome.payload ?? {}));
  }
};

/**
 * A booking with batch_id or is_major is searched for again as long as its pickup is reachable.
 * Any other goes to the edit, however far off its pickup is.
 */
export const retryBookingThunk: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { batch_id, is_major } = getState().vehicle.booking.detail ?? {};
  if (batch_id || is_major) await dispatch(checkPickupTimeToRetryBookingThunk);
  else await dispatch(cancelAndEdit);
};

/**
 * The stage picks the offer and canRecover its variant: 'extend_time' with true gives
 * booking_cancel_retry_later_time, with false, null or undefined the one ending in without_CSHelp.
 */
const offerFor = (stage: string, canRecover?: boolean | null) => {
  switch (stage) {
    case 'normal':
    case 'cs_cancel_normal':
    case 'customer_cancel_normal':
      return canRecover
        ? POPUP_TYPE.booking_cancel_one_more_try
        : POPUP_TYPE.booking_cancel_one_more_try_without_CSHelp;
    case 'extend_time':
    case 'cs_cancel_extend_time':
    case 'customer_cancel_extend_time':
      return canRecover
        ? POPUP_TYPE.booking_cancel_retry_later_time
        : POPUP_TYPE.booking_cancel_retry_later_time_without_CSHelp;
    default:
      return '';
  }
};

/** Customer service has given up its search: shows what is left to try. */
export const editFetchCheckingCancel: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const bookingId = getState().vehicle.booking.detail?.id;
  if (!bookingId) return;
  let popupType: string = POPUP_TYPE.booking_timeout;
  try {
    const { brisel_stage } = await dispatch(fetchCustomerBriselStageInfo(bookingId)).unwrap();
    const stage = brisel_stage?.popup?.popup_type;
    // No stage, or 'not_show', keeps booking_timeout and saves the second request.
    if (stage && stage !== 'not_show') {
      const terms = await checkCancelApi(bookingId, isDispatching(getState()));
      popupType = offerFor(stage, terms?.allowed_recovery);
    }
  } catch {
    // If either request fails, no popup opens, not even the one for the timeout.
    return;
  }
  if (!isStillOpen(getState(), bookingId)) return;
  const name = LAYER_NAME.COULD_NOT_ASSIGN_YOUR_BOOKING;
  dispatch(openLayer({ name, childProps: { popupType } }));
};
