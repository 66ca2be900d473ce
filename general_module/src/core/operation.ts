/*
 * Wraps a server call in a thunk that first asks mayStart, then runs, and on failure passes the
 * error on as the rejected value.
 */
import { openLoginScreen } from '@common/host/login';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, RootState } from '@common/state/types';
import { showFailure } from './failure';

export type Tools = { getState: () => RootState; dispatch: AppDispatch; requestId: string };

/** Rejects with the failure record; a 401 also leads to the host's login screen. */
export const createOperation = <Result, Arg = void>(
  type: string,
  run: (arg: Arg, tools: Tools) => Promise<Result>,
  mayStart: (arg: Arg, state: RootState) => boolean = () => true,
  { showsFailure = false } = {},
) =>
  createAppThunk<Result, Arg>(
    type,
    async (arg, tools) => {
      try {
        // The await is needed: a promise returned bare would reject outside this try, skipping the
        // catch.
        return await run(arg, tools);
      } catch (error) {
        const failure = error as ApiError;
        // A 401 takes this branch even when showsFailure is set, so no message is dispatched for
        // it.
        if (failure.status === 401) tools.dispatch(openLoginScreen());
        else if (showsFailure) tools.dispatch(showFailure(failure));
        return tools.rejectWithValue(failure);
      }
    },
    { condition: (arg, { getState }) => mayStart(arg, getState()) },
  );
