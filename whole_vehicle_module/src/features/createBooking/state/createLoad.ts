import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { isSameAccount } from '@vehicle/core/account';
import { handleError } from '@vehicle/core/errors';
import type { Load } from './outcomes';

type Tools<Argument> = { argument: Argument; dispatch: AppDispatch; getState: () => RootState };

type Steps<Reply, Result, Argument> = {
  /** Where it says no, nothing happens at all. */
  isNeeded?: (state: RootState, argument: Argument) => boolean;
  /** Asks the server, and changes nothing. */
  ask: (state: RootState, tools: Tools<Argument>) => Promise<Reply>;
  /** Runs only for an answer that counts. `asked` is the state at the time of the request. */
  take: (reply: Reply, tools: Tools<Argument> & { asked: RootState }) => Result;
  /** Runs only for a failure that counts. It throws what the operation is to be rejected with. */
  fail?: (error: ApiError, tools: Tools<Argument>) => Result;
};

export const reportFailure = (error: ApiError): never => {
  handleError(error.status, error.message);
  throw error;
};

/** The form has been cleared, or the choice taken back. With no status, nobody reports it. */
export const ABANDONED: ApiError = {};

/**
 * An operation that loads something for the booking form. Only the newest request counts: whoever
 * waits for an earlier one gets the newest one's outcome. What was asked for another account than
 * the present one is asked again.
 */
export const createLoad = <Reply, Result, Argument>(
  { type, topic }: Load<Result, Argument>,
  { isNeeded, ask, take, fail = reportFailure }: Steps<Reply, Result, Argument>,
) => {
  const loads = createShared<Result>();

  const run = async (tools: Tools<Argument>, requestId: string): Promise<Result> => {
    const asked = tools.getState();
    const [answer] = await Promise.allSettled([(async () => ask(asked, tools))()]);
    const state = tools.getState();
    if (state.vehicle.createBooking.requests[topic] !== requestId) throw ABANDONED;
    if (!isSameAccount(asked, state)) return run(tools, requestId);
    return answer.status === 'fulfilled'
      ? take(answer.value, { ...tools, asked })
      : fail(answer.reason, tools);
  };

  return createAppThunk<Result, Argument>(
    type,
    (argument, { dispatch, getState, requestId, rejectWithValue }) =>
      loads
        .newest(() => run({ argument, dispatch, getState }, requestId))
        .catch((error: ApiError) => rejectWithValue(error)) as Promise<Result>,
    { condition: (argument, { getState }) => isNeeded?.(getState(), argument) },
  );
};

/** An operation whose answer goes to its caller alone. It shows its own failure. */
export const createRequest = <Result, Argument = undefined>(
  type: string,
  ask: (state: RootState, argument: Argument) => Promise<Result>,
) =>
  createAppThunk<Result, Argument>(
    type,
    (argument, { getState, rejectWithValue }) =>
      ask(getState(), argument)
        .catch(reportFailure)
        .catch((error: ApiError) => rejectWithValue(error)) as Promise<Result>,
  );
