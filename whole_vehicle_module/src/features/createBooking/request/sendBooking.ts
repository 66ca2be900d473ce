import { isUnknown, makeSure, unknownOutcome } from '@common/api/unheard';
import type { MapPoint } from '@common/platform/map/types';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id, RootState } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import { handleErrorBookingEntryApi } from '@vehicle/core/bookingEntryErrors';
import { BOOKING_ENTRY_ERROR_CODE } from '@vehicle/core/enums';
import { ERROR_CODE } from '@vehicle/core/errors';
import { getNetworkInfo } from '@vehicle/core/network';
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

type Unheard = {
  quote?: Id | null;
  /** The customer who hasn't heard of it yet, and books no second one before. */
  untold?: Id | null;
};

/** The quote of a booking or an edit whose answer was lost. If it has been used, that was made. */
const unheard = perStore<Unheard>(() => ({}));

/** The customer hears that it may have been made already before confirming another. */
const warnOfSecond = (isEdit: boolean) => {
  unheard().untold = undefined;
  return unknownOutcome(translate(isEdit ? 'yourBookingMayBeChanged' : 'yourBookingMayBeMade'));
};

const explain = async (
  error: ApiError,
  { user, vehicle }: RootState,
  quote?: Id | null,
): Promise<ApiError> => {
  const { status, errorCode } = error;
  const isEdit = Boolean(vehicle.createBooking.bookingId);
  const isGone = status === 404 || Number(errorCode) === BOOKING_ENTRY_ERROR_CODE.QUOTE_NOT_FOUND;
  const isMade = isGone && Boolean(quote) && quote === unheard().quote;
  if (isMade) return { ...warnOfSecond(isEdit), status: 404 };
  if (!isUnknown(error)) return error;
  Object.assign(unheard(), { quote, untold: isEdit ? undefined : user.id });
  // Without a network the same request is offered again, and its quote is good for one booking.
  const { isConnected } = await getNetworkInfo();
  return isConnected ? warnOfSecond(isEdit) : { status: ERROR_CODE.NETWORK_ERROR };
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
  const fail = async (error: ApiError) => {
    throw await explain(error, state, request.quote_id);
  };
  if (bookingId) return makeSure(() => updateBookingApi(request, bookingId, headers)).catch(fail);

  const { quote, untold } = unheard();
  const isUntold = untold && untold === state.user.id;
  if (isUntold && quote !== request.quote_id) throw warnOfSecond(false);
  const position = await findPosition();
  const booking_location_tracking_attributes = position && {
    latitude: position.latitude,
    longitude: position.longitude,
  };
  const located = { ...request, booking_location_tracking_attributes };
  const reply = await makeSure(() => createBookingApi(located, headers)).catch(fail);
  unheard().untold = undefined;
  return reply;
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
