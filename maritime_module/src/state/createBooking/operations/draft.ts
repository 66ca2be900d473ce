/*
 * Keeps the draft behind the form in step with the service: creates it, updates it, and tells
 * whether it has become a booking. Both creating and updating build their body from the current
 * state and pass the answer to updateDraftBooking, which stores the ids that later requests need.
 * They do so only if the form still wants that answer. Failures of these two are shown here and
 * also returned as rejections, so a caller needn't show them again.
 */
import { isRefusal } from '@common/api/unheard';
import { systemAlert } from '@common/platform/alert';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { STATUS_ID } from '@maritime/core/constants';
import { failureText, showError } from '@maritime/core/fullScreen';
import { findBooking } from '@maritime/state/bookingDetail/api';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { setDraftBooking } from '../createBookingSlice';
import { prepareCommonBookingParams } from '../requests/bookingBody';
import type { CreatedBooking } from '../types';
import { isAwaited } from './awaited';

export const CANNOT_CREATE = 'Cannot create booking';

export const updateDraftBooking = createAppThunk<void, CreatedBooking | null | undefined>(
  TYPE.UPDATE_DRAFT_BOOKING,
  (booking, { dispatch }) => {
    // An answer without addresses leaves the held draft as it was.
    if (!booking?.addresses) return;
    const { streamId, account, id, code, appliedEvents } = booking;
    // Copied first, because reverse works in place. When an address type occurs twice, the last
    // one listed wins.
    const latestFirst = [...booking.addresses].reverse();
    // Whatever isn't of type Pickup counts as the destination. A lone pickup with id 11 gives 11
    // for the pickup and empty text for the destination.
    const idOf = (isPickup: boolean) =>
      latestFirst.find((one) => (one?.addressType === 'Pickup') === isPickup)?.id ?? '';
    const created = appliedEvents?.find(
      (event) => event?.eventName === 'lcl-booking-created-event',
    );
    dispatch(
      setDraftBooking({
        streamId,
        pickupId: idOf(true),
        destinationId: idOf(false),
        account,
        id,
        code,
        createdAt: created?.createdAt,
      }),
    );
  },
);

/**
 * The null and undefined entries cover a booking that wasn't found or has no status.
 */
const STILL_TO_CONFIRM: unknown[] = [STATUS_ID.DRAFT, STATUS_ID.CANCELED_TO_EDIT, null, undefined];

/** The service doesn't show a draft. */
export const isBooked = async (bookingId: Id) => {
  const booking = await findBooking({ bookingId }).catch((failure: ApiError) => {
    // A refusal is read as not booked yet. Any other failure is rethrown, since it leaves the
    // question open.
    if (isRefusal(failure)) return undefined;
    throw failure;
  });
  return !STILL_TO_CONFIRM.includes(booking?.statusId);
};

export const createBooking = createAppThunk<CreatedBooking>(
  TYPE.CREATE_BOOKING,
  async (_, thunk) => {
    const { dispatch, getState, rejectWithValue } = thunk;
    try {
      const body = prepareCommonBookingParams(getState().maritime, 'create');
      const booking = await api.createBookingApi(body);
      if (!booking) throw { message: CANNOT_CREATE };
      // An overtaken answer isn't stored, though the caller still receives its booking.
      if (isAwaited(TYPE.CREATE_BOOKING, thunk)) await dispatch(updateDraftBooking(booking));
      return booking;
    } catch (failure) {
      dispatch(showError(failure, CANNOT_CREATE));
      return rejectWithValue(failure as ApiError);
    }
  },
);

export const updateBooking = createAppThunk<CreatedBooking | undefined>(
  TYPE.UPDATE_BOOKING,
  async (_, { dispatch, getState, rejectWithValue }) => {
    try {
      const body = prepareCommonBookingParams(getState().maritime, 'update');
      if (!body.id) throw { message: CANNOT_CREATE };
      const booking = (await api.updateBookingApi(body))?.data ?? undefined;
      // The draft may have been replaced or dropped during the request, and the answer belongs
      // only to the one it was sent for.
      const isHeld = getState().maritime.createBooking.draftBooking?.streamId === body.id;
      if (isHeld) await dispatch(updateDraftBooking(booking));
      return booking;
    } catch (failure) {
      dispatch(showError(failure));
      return rejectWithValue(failure as ApiError);
    }
  },
);

/**
 * Unlike the thunks above, this one throws after its alert, so the caller must handle the
 * rejection. The callback runs only on success.
 */
export const editBookingHasDriver =
  (onEdited?: () => void): AppThunk<Promise<unknown>> =>
  async (_, getState) => {
    const reply = await api
      .editBookingHasDriverApi(prepareCommonBookingParams(getState().maritime, 'update'))
      .catch((failure: ApiError) => {
        systemAlert(
          `Error ${failure.status ?? ''}`,
          JSON.stringify(failureText(failure, 'Cannot edit booking')),
        );
        throw failure;
      });
    onEdited?.();
    return reply;
  };
