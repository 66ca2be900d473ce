import { fullViewScreenAction } from '@common/state/actions';
import type { AppThunk } from '@common/state/types';
import { endInFailure } from './endings';

/** The stores in which a booking is on its way. The loading view is no lock: errors replace it. */
const busy = new WeakSet<object>();

export const isConfirming: AppThunk<boolean> = (_dispatch, getState) => busy.has(getState);

/**
 * Runs a part of Confirm under the loading view, unless one is running. After a lost network the
 * customer can have the same part run again.
 */
export const attempt =
  (part: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (busy.has(getState)) return;
    busy.add(getState);
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      await dispatch(part);
    } catch (error) {
      await dispatch(endInFailure(error, () => dispatch(attempt(part))));
    } finally {
      busy.delete(getState);
    }
  };
