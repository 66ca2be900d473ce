import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { isSameAccount } from '@vehicle/core/account';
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
  /** Requests that differ in this ask for different things, and don't overtake each other. */
  topicOf?: (argument: Argument) => string;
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
  { idOf, opens, topicOf, ask, follow, fail = rethrow }: Steps<Result, Argument>,
) => {
  const loads = createShared<Result>();
  const keyOf = (argument: Argument) => (topicOf ? `${type} ${topicOf(argument)}` : type);

  const bookingIdOf = (argument: Argument, { vehicle: { booking } }: RootState) =>
    idOf?.(argument) || booking.detail?.id;
  const isOther = (bookingId: Id, { vehicle: { booking } }: RootState) =>
    Boolean(booking.openId) && booking.openId !== String(bookingId);
  const isNewest = (argument: Argument, requestId: string, { vehicle }: RootState) =>
    vehicle.booking.requests[keyOf(argument)] === requestId;

  const run = async (argument: Argument, tools: Tools, requestId: string): Promise<Result> => {
    const asked = tools.getState();
    const [answer] = await Promise.allSettled([ask(argument, tools)]);
    const state = tools.getState();
    if (!isNewest(argument, requestId, state) || isOther(tools.bookingId, state)) throw DROPPED;
    if (!isSameAccount(asked, state)) return run(argument, tools, requestId);
    if (answer.status === 'rejected') return fail(answer.reason, argument);
    follow?.(answer.value, argument, tools);
    return answer.value;
  };

  return createAsyncThunk<Result, Argument, Config>(
    type,
    async (argument, { dispatch, getState, requestId, rejectWithValue }) => {
      const bookingId = bookingIdOf(argument, getState());
      if (!bookingId || !isNewest(argument, requestId, getState())) return rejectWithValue(DROPPED);
      const tools = { bookingId, dispatch, getState };
      return loads
        .newest(() => run(argument, tools, requestId), `${keyOf(argument)} ${bookingId}`)
        .catch(rejectWithValue);
    },
    {
      getPendingMeta: ({ arg }, { getState }) => {
        const bookingId = bookingIdOf(arg, getState());
        const counts = bookingId && (opens || !isOther(bookingId, getState()));
        return counts ? { load: keyOf(arg), bookingId } : {};
      },
    },
  );
};
