import type { MapPoint } from '@common/platform/map/types';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id, RootState } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import { handleErrorBookingEntryApi } from '@vehicle/core/bookingEntryErrors';
import { BOOKING_ENTRY_ERROR_CODE } from '@vehicle/core/enums';
import { ERROR_CODE } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import { createBookingApi, updateBookingApi } from '../api';
import { isPriceCurrent } from '../price/priceStatus';
import { checkNormalEdit } from '../state/selectors';
import { getCurrentLocation } from '../stops/location';
import { buildBookingRequest } from './bookingRequest';

const POSITION_WAIT = 2000;

/** A booking doesn't wait long for it, and goes out without it. */
const findPosition = () =>
  new Promise<MapPoint | undefined>((resolve) => {
    const timer = setTimeout(resolve, POSITION_WAIT, undefined);
    getCurrentLocation()
      .then(resolve, () => resolve(undefined))
      .finally(() => clearTimeout(timer));
  });

/** The quote of a booking or an edit whose answer was lost. If it has been used, that was made. */
const unheard = perStore<{ quote?: Id | null }>(() => ({}));

/** Where it may have been made already, the customer hears of it before confirming another. */
const warnOfSecond = (error: ApiError, isEdit: boolean, quote?: Id | null): ApiError => {
  const { status, errorCode } = error;
  // A gateway that gave up on the service doesn't know, either.
  const isUnanswered = status ? [502, 504].includes(status) : !errorCode;
  const isGone = status === 404 || Number(errorCode) === BOOKING_ENTRY_ERROR_CODE.QUOTE_NOT_FOUND;
  const isMade = isGone && Boolean(quote) && quote === unheard().quote;
  if (isUnanswered || status === ERROR_CODE.NETWORK_ERROR) unheard().quote = quote;
  if (!isUnanswered && !isMade) return error;
  const message = translate(isEdit ? 'yourBookingMayBeChanged' : 'yourBookingMayBeMade');
  return { ...error, status: isUnanswered ? 408 : 404, message };
};

const send = async (state: RootState) => {
  // The last guard: nobody is booked at a price that they haven't seen. It ends as the service's
  // own refusal would, with the offer to price again.
  if (!isPriceCurrent(state)) {
    throw { errorCode: BOOKING_ENTRY_ERROR_CODE.NEED_UPDATE_PRICE } satisfies ApiError;
  }
  const { app, createBooking } = state.vehicle;
  const { bookingId } = createBooking;
  const request = buildBookingRequest(state);
  const headers = { 'X-Visitor-Id': app.visitorId };
  const fail = (error: ApiError) => {
    throw warnOfSecond(error, Boolean(bookingId), request.quote_id);
  };
  if (bookingId) return updateBookingApi(request, bookingId, headers).catch(fail);

  const position = await findPosition();
  const booking_location_tracking_attributes = position && {
    latitude: position.latitude,
    longitude: position.longitude,
  };
  const located = { ...request, booking_location_tracking_attributes };
  return createBookingApi(located, headers).catch(fail);
};

/** Creates the booking, or changes the one that the form is about. It shows a refusal itself. */
export const createOrUpdateBookingThunk = createAppThunk(
  'VEHICLE/CREATE_BOOKING',
  async (_: undefined, { dispatch, getState, rejectWithValue }) => {
    const state = getState();
    try {
      return await send(state);
    } catch (error) {
      void handleErrorBookingEntryApi(
        error as ApiError,
        dispatch,
        checkNormalEdit(state.vehicle),
        state.vehicle.createBooking.suspendBookingPopup,
      );
      return rejectWithValue(error as ApiError);
    }
  },
);
