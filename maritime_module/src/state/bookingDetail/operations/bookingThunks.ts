import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { isSameId } from '@common/utils/isSameId';
import { failureText, showError } from '@maritime/core/fullScreen';
import { createAsyncThunk } from '@reduxjs/toolkit';
import type { Answered } from '../actionTypes';
import type { LclBookingDetail } from '../types';

type Store = { dispatch: AppDispatch; getState: () => RootState };

const numberOf = ({ providerRelation }: LclBookingDetail) => providerRelation?.bookingNumber;

const isSame = (one?: Id | null, other?: Id | null) => !!one && isSameId(one, other);

/** The open booking, as it is now. By the time of an answer, another one may be open. */
export const beginWork = ({ dispatch, getState }: Store) => {
  const booking = getState().maritime.bookingDetail;
  const isOpen = () => {
    const open = getState().maritime.bookingDetail;
    // One that was opened by its number has no id until it is loaded.
    return isSame(booking.id, open.id) || isSame(numberOf(booking), numberOf(open));
  };
  return { dispatch, getState, booking, isOpen };
};

export type Work = ReturnType<typeof beginWork>;

/** A bare text tells of missing input: that is for the caller, and is never shown. */
type Failure = ApiError | string;

const createBookingThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: Failure;
  fulfilledMeta: Answered;
}>();

/** Overtakes what was read before it: that would take the change back. */
export const latestChange = createLatest();

const createOperation =
  (isChange: boolean) =>
  /** With a `fallback`, even an empty one, a failure opens the error view. */
  <Result, Arg = void>(
    type: string,
    run: (arg: Arg, work: Work) => Promise<Result>,
    fallback?: string,
  ) =>
    createBookingThunk<Result, Arg>(type, async (arg, thunk) => {
      const work = beginWork(thunk);
      try {
        const result = await run(arg, work);
        if (isChange) latestChange.cancel();
        return thunk.fulfillWithValue(result, { isOpen: work.isOpen() });
      } catch (error) {
        const failure = error as Failure;
        const isTold = fallback !== undefined && typeof failure !== 'string';
        if (isTold && (isChange || work.isOpen())) thunk.dispatch(showError(failure, fallback));
        return thunk.rejectWithValue(isChange ? failure : failureText(failure));
      }
    });

/** Its failure is no news once the booking has been left. */
export const createLoad = createOperation(false);

/** The customer counts on it, wherever she is by now. */
export const createChange = createOperation(true);
