import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { DROPPED } from './failures';

export type Tools = { bookingId: Id; dispatch: AppDispatch; getState: () => RootState };

/** What the slice learns of a load that has started. */
export type LoadMeta = { load?: string; bookingId?: Id };

type Config = {
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: ApiError;
  pendingMeta: LoadMeta;
};

type Steps<Result, Argument> = {
  /** The booking that the argument names; without one, the held record's. */
  idOf?: (argument: Argument) => Id | null | undefined;
  /** Makes its booking the open one. Any other load is only for the booking that is open. */
  opens?: boolean;
  /** Asks the server. */
  ask: (argument: Argument, tools: Tools) => Promise<Result>;
  /** Runs only for an answer that counts, just before it is stored. */
  follow?: (result: Result, argument: Argument, tools: Tools) => void;
  /** Runs only for a failure that counts. It throws what the load is to be rejected with. */
  fail?: (error: ApiError, argument: Argument) => Result;
};

const rethrow = (error: ApiError) => {
  throw error;
};

/**
 * An operation that loads something of the open booking. Only the newest request counts, and
 * whoever waits for an earlier one gets its outcome. Once the booking has been left, the load is
 * rejected with `DROPPED` and shows nothing.
 */
export const createBookingLoad = <Result, Argument = void>(
  type: string,
  { idOf, opens, ask, follow, fail = rethrow }: Steps<Result, Argument>,
) => {
  const loads = createShared<Result>();
  const bookingIdOf = (argument: Argument, { vehicle: { booking } }: RootState) =>
    idOf?.(argument) || booking.detail?.id;

  return createAsyncThunk<Result, Argument, Config>(
    type,
    async (argument, { dispatch, getState, requestId, rejectWithValue }) => {
      const bookingId = bookingIdOf(argument, getState());
      // A booking that is left, or gives way to another, takes its requests along.
      const isNewest = () => getState().vehicle.booking.requests[type] === requestId;
      if (!bookingId || !isNewest()) return rejectWithValue(DROPPED);

      const tools = { bookingId, dispatch, getState };
      const run = async () => {
        const [answer] = await Promise.allSettled([ask(argument, tools)]);
        if (!isNewest()) throw DROPPED;
        if (answer.status === 'rejected') return fail(answer.reason, argument);
        follow?.(answer.value, argument, tools);
        return answer.value;
      };
      return loads.newest(run, bookingId).catch(rejectWithValue);
    },
    {
      getPendingMeta: ({ arg }, { getState }) => {
        const bookingId = bookingIdOf(arg, getState());
        const { openId } = getState().vehicle.booking;
        const isOther = Boolean(openId) && openId !== String(bookingId);
        return bookingId && (opens || !isOther) ? { load: type, bookingId } : {};
      },
    },
  );
};
