import { isUnheard, NO_NETWORK } from '@common/api/replies';
import { unknownOutcome } from '@common/api/unheard';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { STATUS_ID } from '../../../core/constants';
import { endLoading, openLoading } from '../../../core/fullScreen';
import { getRoadDistance } from '../../../core/routeInfo';
import { prepareCommonBookingParams } from '../../createBooking/requests/bookingBody';
import { getEditType } from '../../createBooking/rules/editType';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { parseDataFromDetailToCreate } from '../rules/toForm';
import type { CancelledToEdit, EditedBooking } from '../types';
import { createChange, type Traces } from './bookingThunks';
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

/** Where a driver has the booking, it is only held for the edit, and may be so again. */
const findWithdrawn = ({ statusId }: Traces) =>
  statusId === STATUS_ID.CANCELED_TO_EDIT ? { data: { statusId } } : undefined;

export const cancelToEdit = createChange<CancelledToEdit | undefined, Id>(
  TYPE.CANCEL_TO_EDIT,
  async (bookingId, { makeSure }) =>
    (await makeSure(() => api.cancelToEditApi(bookingId), findWithdrawn))?.data ?? undefined,
  { about: (bookingId) => bookingId },
);

const EDIT_FAILURE = 'Failed to edit booking';

/** An edit that the driver is asked about can't be sent again. Any other may be, and leaves no trace. */
const findAskedEdit = ({ statusId }: Traces) =>
  statusId === STATUS_ID.AWAITING_DRIVER_ACCEPT_CHANGE ? { data: { statusId } } : undefined;

export const editBookingAfterDriverAccept = createChange<EditedBooking | undefined>(
  TYPE.EDIT_BOOKING_AFTER_DRIVER_ACCEPT,
  async (_, { dispatch, getState, makeSure }) => {
    const body = prepareCommonBookingParams(getState().maritime, 'update');
    const { id } = body;
    if (!id) throw { message: EDIT_FAILURE };
    const content = JSON.stringify(body);
    dispatch(openLoading());
    const [{ port, location }] = body.destinationAddresses;
    // What can't be measured is left out: the edit is worth more, and a 0 would replace the booked one.
    body.detail.distanceFromPortToDestination = await getRoadDistance(
      port?.location,
      location,
    ).catch(() => undefined);
    const edit = () => api.editBookingAfterDriverAcceptApi(id, body);
    const reply = await makeSure(edit, findAskedEdit, content).catch((failure: ApiError) => {
      throw isUnheard(failure) && failure.status !== NO_NETWORK ? unknownOutcome() : failure;
    });
    dispatch(endLoading());
    return reply?.data ?? undefined;
  },
  {
    fallback: EDIT_FAILURE,
    after: ({ dispatch, isOpen }) => isOpen() && dispatch(getBookingDetail()),
  },
);
