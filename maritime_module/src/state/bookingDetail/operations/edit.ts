import { createAppThunk } from '@common/state/store';
import type { Id } from '@common/state/types';
import { endLoading, openLoading } from '../../../core/fullScreen';
import { getRoadDistance } from '../../../core/routeInfo';
import { requireQuote } from '../../createBooking/operations';
import { prepareCommonBookingParams } from '../../createBooking/requests/bookingBody';
import { getEditType } from '../../createBooking/rules/editType';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { parseDataFromDetailToCreate } from '../rules/toForm';
import type { CancelledToEdit, EditedBooking } from '../types';
import { createChange } from './bookingThunks';
import { getBookingDetail } from './loads';

type EditHandlers = { onHandleMajor: () => void; onHandleMinor: () => void };

/** A major edit is one that the driver must accept. An edit without a difference counts as minor. */
export const checkEditBookingType = createAppThunk<void, EditHandlers>(
  TYPE.CHECK_EDIT_BOOKING_TYPE,
  ({ onHandleMajor, onHandleMinor }, { getState }) => {
    try {
      const { bookingDetail, createBooking } = getState().maritime;
      const type = getEditType(parseDataFromDetailToCreate(bookingDetail), createBooking);
      (type === 'Major' ? onHandleMajor : onHandleMinor)();
    } catch (failure) {
      console.log(failure);
    }
  },
);

export const cancelToEdit = createChange<CancelledToEdit | undefined, Id>(
  TYPE.CANCEL_TO_EDIT,
  async (bookingId) => (await api.cancelToEditApi(bookingId))?.data ?? undefined,
  { about: (bookingId) => bookingId },
);

const EDIT_FAILURE = 'Failed to edit booking';

/** Without a quote it sends nothing and asks for the price again: the customer then presses anew. */
export const editBookingAfterDriverAccept = createChange<EditedBooking | undefined>(
  TYPE.EDIT_BOOKING_AFTER_DRIVER_ACCEPT,
  async (_, { dispatch, getState }) => {
    const body = prepareCommonBookingParams(getState().maritime, 'update');
    if (!body.id) throw { message: EDIT_FAILURE };
    if (!dispatch(requireQuote())) throw 'No quote';
    dispatch(openLoading());
    const [{ port, location }] = body.destinationAddresses;
    // What can't be measured is left out: the edit is worth more, and a 0 would replace the booked one.
    body.detail.distanceFromPortToDestination = await getRoadDistance(
      port?.location,
      location,
    ).catch(() => undefined);
    const reply = await api.editBookingAfterDriverAcceptApi(body.id, body);
    dispatch(endLoading());
    return reply?.data ?? undefined;
  },
  {
    fallback: EDIT_FAILURE,
    after: ({ dispatch, isOpen }) => isOpen() && dispatch(getBookingDetail()),
  },
);
