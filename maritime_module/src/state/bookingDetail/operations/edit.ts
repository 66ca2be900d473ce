import { createAppThunk } from '@common/state/store';
import { endLoading, openLoading } from '@maritime/core/fullScreen';
import { measured } from '@maritime/state/createBooking/operations/confirm';
import { prepareCommonBookingParams } from '@maritime/state/createBooking/requests/bookingBody';
import { getEditType } from '@maritime/state/createBooking/rules/editType';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { parseDataFromDetailToCreate } from '../rules/toForm';
import type { EditedBooking } from '../types';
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

const EDIT_FAILURE = 'Failed to edit booking';

export const editBookingAfterDriverAccept = createChange<EditedBooking | undefined>(
  TYPE.EDIT_BOOKING_AFTER_DRIVER_ACCEPT,
  async (_, { dispatch, getState, isOpen }) => {
    const body = prepareCommonBookingParams(getState().maritime, 'update');
    if (!body.id) throw { message: EDIT_FAILURE };
    dispatch(openLoading());
    const reply = await api.editBookingAfterDriverAcceptApi(body.id, await measured(body));
    dispatch(endLoading());
    // Once this edit has its outcome.
    setTimeout(() => isOpen() && dispatch(getBookingDetail()));
    return reply?.data ?? undefined;
  },
  EDIT_FAILURE,
);
