import { makeSure, unlessDone } from '@common/api/unheard';
import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getBookingDetailApi } from './api';
import type { Tools } from './createBookingLoad';
import { DROPPED, objectOf, reportAloud } from './failures';

/** The booking that an outcome belongs to: it may no longer be the open one. */
export type CommandMeta = { bookingId?: Id };

type Config = {
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: ApiError;
  fulfilledMeta: CommandMeta;
};

type CommandTools = Tools & {
  /** As it was when the command began. */
  booking: VehicleBookingRecord;
  /** For a write that mustn't run twice: if nobody answers, its outcome is read off the booking. */
  makeSure: <Result>(
    write: () => Promise<Result>,
    find: (now: VehicleBookingRecord) => Result | undefined,
  ) => Promise<Result>;
};

/**
 * An operation that changes the open booking at the server. Without a booking, and while the very
 * same is on its way, it sends nothing and is rejected with `DROPPED`. `fail` throws what the
 * command is to be rejected with.
 */
export const createBookingCommand = <Result, Argument = void>(
  type: string,
  send: (argument: Argument, tools: CommandTools) => Promise<Result>,
  fail: (error: ApiError, tools: CommandTools) => Result = reportAloud,
) => {
  const commands = createShared<Result>();
  return createAsyncThunk<Result, Argument, Config>(
    type,
    async (argument, { dispatch, getState, fulfillWithValue, rejectWithValue }) => {
      const booking = getState().vehicle.booking.detail;
      const key = JSON.stringify([booking?.id, argument]);
      if (!booking?.id || commands.underWay(key)) return rejectWithValue(DROPPED);

      const bookingId = booking.id;
      const tools: CommandTools = {
        booking,
        bookingId,
        dispatch,
        getState,
        makeSure: (write, find) => {
          const look = async () => find(objectOf(await getBookingDetailApi(bookingId)));
          return makeSure(() => unlessDone(write, look), look, { subject: `${type} ${key}` });
        },
      };
      try {
        const result = await commands.join(
          () => send(argument, tools).catch((error) => fail(error, tools)),
          key,
        );
        return fulfillWithValue<Result>(result, { bookingId }) as never;
      } catch (error) {
        return rejectWithValue(error as ApiError);
      }
    },
  );
};
