import { type MakeSureBy, makeSureBy } from '@common/api/unheard';
import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createLatest, createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { showError } from '../../../core/fullScreen';
import type { Answered, AskedBooking } from '../actionTypes';
import { findBooking } from '../api';
import { isOpenBooking } from '../bookingDetailSlice';
import type { LclBookingDetail } from '../types';

/** A bare text tells of missing input: that is for the caller, and is never shown. */
type Failure = ApiError | string;

type Store = { dispatch: AppDispatch; getState: () => RootState };

export type Work = Store & {
  /** The open booking, as it was when the work began. */
  booking: LclBookingDetail;
  asked: AskedBooking;
  isOpen: () => boolean;
};

export const beginWork = ({ dispatch, getState }: Store, bookingId?: Id): Work => {
  const booking = getState().maritime.bookingDetail;
  const asked = bookingId
    ? { bookingId }
    : { bookingId: booking.id, bookingNumber: booking.providerRelation?.bookingNumber };
  const isOpen = () => isOpenBooking(getState().maritime.bookingDetail, asked);
  return { dispatch, getState, booking, asked, isOpen };
};

export const answered = ({ asked, isOpen }: Work): Answered => ({ ...asked, isOpen: isOpen() });

const createBookingThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: Failure;
  fulfilledMeta: Answered;
}>();

type Run<Result, Arg> = (arg: Arg, work: Work) => Promise<Result>;

/** With a `fallback`, even an empty one, a failure opens the error view. */
type Telling = { fallback?: string };

const tell = ({ dispatch }: Store, failure: Failure, { fallback }: Telling) => {
  if (fallback !== undefined && typeof failure !== 'string') dispatch(showError(failure, fallback));
};

type LoadOptions = Telling & { rejectWith?: (failure: Failure) => Failure };

/** Of a booking's runs only the newest counts, for everybody who waits, while that is open. */
export const createLoad = <Result, Arg = void>(
  type: string,
  run: Run<Result, Arg>,
  options: LoadOptions = {},
) => {
  const loads = createShared<Result>();
  return createBookingThunk<Result, Arg>(type, async (arg, thunk) => {
    const work = beginWork(thunk);
    const subject = work.asked.bookingId || work.asked.bookingNumber;
    try {
      const result = await loads.newest(() => run(arg, work), subject);
      return thunk.fulfillWithValue(result, answered(work));
    } catch (error) {
      const failure = error as Failure;
      if (work.isOpen()) tell(thunk, failure, options);
      return thunk.rejectWithValue(options.rejectWith?.(failure) ?? failure);
    }
  });
};

/** Each change overtakes it: what was read before may be older than what the device holds. */
export const latestDetail = createLatest();

type ChangeOptions<Arg> = Telling & {
  /** The booking that the argument names; else it is the open one. */
  about?: (arg: Arg) => Id;
  /** Calls that this makes alike share one request. By default all calls for a booking do. */
  distinctBy?: (arg: Arg) => unknown;
  /** Follows a success. A detail that was asked for earlier would be asked for again. */
  after?: (work: Work) => void;
};

/** What can tell of a booking that a change has been made. */
export type Traces = Pick<LclBookingDetail, 'statusId'>;

type ChangeWork = Work & {
  /** For a write that mustn't run twice: if nobody answers, its outcome is read off the booking. */
  makeSure: MakeSureBy<Traces>;
};

/** Its answer always counts, for the booking that it was sent for. */
export const createChange = <Result, Arg = void>(
  type: string,
  run: (arg: Arg, work: ChangeWork) => Promise<Result>,
  options: ChangeOptions<Arg> = {},
) => {
  const changes = createShared<Result>();
  return createBookingThunk<Result, Arg>(type, async (arg, thunk) => {
    const work = beginWork(thunk, options.about?.(arg));
    const subject = JSON.stringify([work.asked.bookingId, options.distinctBy?.(arg)]);
    const read = (): Promise<Traces> => findBooking(work.asked);
    const makeSure = makeSureBy(read, `${type} ${subject}`, work.booking);
    try {
      const result = await changes.join(async () => {
        const answer = await run(arg, { ...work, makeSure });
        latestDetail.cancel();
        options.after?.(work);
        return answer;
      }, subject);
      return thunk.fulfillWithValue(result, answered(work));
    } catch (failure) {
      tell(thunk, failure as Failure, options);
      return thunk.rejectWithValue(failure as Failure);
    }
  });
};
