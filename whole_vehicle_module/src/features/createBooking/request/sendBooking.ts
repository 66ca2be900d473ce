import { isUnheard, unreadableAnswer } from '@common/api/replies';
import { isEarlierDone, isUnknown, makeSure, unknownOutcome } from '@common/api/unheard';
import type { MapPoint } from '@common/platform/map/types';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { now } from '@common/utils/now';
import { getPaymentDetailApi } from '@vehicle/booking/state/api';
import { handleErrorBookingEntryApi } from '@vehicle/core/bookingEntryErrors';
import { BOOKING_ENTRY_ERROR_CODE } from '@vehicle/core/enums';
import { ERROR_CODE } from '@vehicle/core/errors';
import { getNetworkInfo } from '@vehicle/core/network';
import { translate } from '@vehicle/translate';
import { createBookingApi, getLatestBookingsApi, updateBookingApi } from '../api';
import { checkNormalEdit } from '../state/selectors';
import { getCurrentLocation } from '../stops/location';
import { type BookingEntryRequest, buildBookingRequest } from './bookingRequest';

const POSITION_WAIT = 2000;

/** A booking doesn't wait long for it, and goes out without it. */
const findPosition = () =>
  new Promise<MapPoint | undefined>((resolve) => {
    const timer = setTimeout(resolve, POSITION_WAIT, undefined);
    getCurrentLocation()
      .then(resolve, () => resolve(undefined))
      .finally(() => clearTimeout(timer));
  });

/** The services' clocks may differ by as much, and nobody makes two bookings within it. */
const LEEWAY = 5000;

/** The booking that the customer has made since, as its own answer would have told it. */
const findMade = async (since: number, { user }: RootState, isPaidOnline: boolean) => {
  const latest = (await getLatestBookingsApi(selectCompanyId({ user })))?.data;
  const isTold = latest?.some(({ customer_id, created_at }) => customer_id && created_at);
  // To take it for not made would have it booked twice.
  if (!latest || (latest.length && !isTold)) throw unreadableAnswer();
  const made = latest.find(
    ({ customer_id, created_at }) =>
      isSameId(customer_id, user.id) && (created_at ?? 0) * 1000 > since - LEEWAY,
  );
  if (!made) return undefined;
  const payment = isPaidOnline ? (await getPaymentDetailApi(made.id))?.object?.payment : undefined;
  return { booking_id: made.id, payment };
};

const isQuoteGone = ({ status, errorCode }: ApiError) =>
  status === 404 || Number(errorCode) === BOOKING_ENTRY_ERROR_CODE.QUOTE_NOT_FOUND;

/** Where nobody has answered, the customer hears that it may have been made before she goes on. */
const explain = async (error: ApiError, isEdit: boolean): Promise<ApiError> => {
  const isTold = isEarlierDone(error) || error.status === ERROR_CODE.NETWORK_ERROR;
  if (isTold || !(isUnknown(error) || isUnheard(error))) return error;
  // Without a network the same request is offered again.
  const { isConnected } = await getNetworkInfo();
  if (!isConnected) return { status: ERROR_CODE.NETWORK_ERROR };
  return unknownOutcome(translate(isEdit ? 'yourBookingMayBeChanged' : 'yourBookingMayBeMade'));
};

type Headers = Parameters<typeof createBookingApi>[1];

const create = async (request: BookingEntryRequest, headers: Headers, state: RootState) => {
  const start = now();
  const find = () => findMade(start, state, Boolean(request.payment_attributes));
  // These change by themselves.
  const { quote_id, estimate_transit_times_attributes, ...choices } = request;
  const position = await findPosition();
  const booking_location_tracking_attributes = position && {
    latitude: position.latitude,
    longitude: position.longitude,
  };
  try {
    return await makeSure(
      () => createBookingApi({ ...request, booking_location_tracking_attributes }, headers),
      find,
      { subject: `booking ${state.user.id}`, content: JSON.stringify(choices) },
    );
  } catch (error) {
    // A phone may repeat a request by itself, and the second one finds the quote used.
    const made = isQuoteGone(error as ApiError) && (await find().catch(() => undefined));
    if (made) return made;
    throw error;
  }
};

const send = (state: RootState) => {
  const { app, createBooking } = state.vehicle;
  const { bookingId } = createBooking;
  const request = buildBookingRequest(state);
  const headers = { 'X-Visitor-Id': app.visitorId };
  const sending = bookingId
    ? makeSure(() => updateBookingApi(request, bookingId, headers))
    : create(request, headers, state);
  return sending.catch(async (error: ApiError) => {
    throw await explain(error, Boolean(bookingId));
  });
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
