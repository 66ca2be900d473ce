import { NativeFunction } from '../host/NativeFunction';
import { delay } from '../utils/delay';
import { fullViewScreenAction } from './actions';
import { until } from './store';
import type { AppThunk, Id } from './types';

/** For what the host doesn't answer. */
const HOST_PATIENCE = 20_000;

/**
 * Has the host sign in to another of the customer's accounts, under the loading view; 0 is the
 * personal one. Ends when that view does. `wait` lets a sheet close first.
 */
export const switchAccount =
  (accountId: Id, step = '', wait = 0): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(fullViewScreenAction.showAppLoading());
    if (wait) await delay(wait);
    NativeFunction.switchAccount(Number(accountId), step);
    const hasEnded = await until(
      ({ setting }) => setting.fullScreenLayout.viewModalName !== 'LOADING',
      HOST_PATIENCE,
    );
    if (!hasEnded) dispatch(fullViewScreenAction.showError());
  };
