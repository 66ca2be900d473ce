import { callHost } from '../platform/hostModules';
import { delay } from '../utils/delay';
import { fullViewScreenAction } from './actions';
import { selectAccount } from './business';
import { endLoading } from './showLoading';
import { getStore } from './store';
import type { AppThunk, Id } from './types';

/** The host's switch has no answer: it is heard of only if it happens, or fails aloud. */
const PATIENCE = 20_000;

/**
 * Has the host sign in to another of the customer's accounts, under the loading view; 0 is the
 * personal one. Ends when that view does. `wait` lets a sheet close first.
 */
export const switchAccount =
  (accountId: Id, step = '', wait = 0): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(fullViewScreenAction.showAppLoading());
    if (wait) await delay(wait);
    const before = getState();

    await new Promise<void>((done) => {
      const fail = () => dispatch(fullViewScreenAction.showError());
      const timer = setTimeout(fail, PATIENCE);
      const look = () => {
        const now = getState();
        if (now.setting.fullScreenLayout.viewModalName !== 'LOADING') {
          stop();
          clearTimeout(timer);
          done();
        } else if (
          now.user.access_token !== before.user.access_token &&
          selectAccount(now) === selectAccount(before)
        ) {
          // Only the token was out of step. Another account's settings end the loading themselves.
          dispatch(endLoading);
        }
      };
      const stop = getStore().subscribe(look);
      try {
        callHost('HostBridge', 'switchAccount', Number(accountId), step);
      } catch {
        fail();
      }
      look();
    });
  };
