import { fullViewScreenAction } from '@common/state/actions';
import { getStore } from '@common/state/store';
import type { AppThunk, Company, Id, UserInfo } from '@common/state/types';
import { delay } from '@common/utils/delay';
import { isSameAccount } from '@vehicle/core/account';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { Images } from '@vehicle/ui/images';
import { endLoading, showSomethingWentWrong } from '../createBooking/confirm/endings';

/** A company without a photo shows none; a person gets the placeholder. */
export const getAvatar = (photo?: string | null, companyTypeId?: Id | null) => {
  if (photo && photo !== 'missing.png') return { uri: photo };
  return { uri: companyTypeId ? '' : Images.noAvatar };
};

/** One text for each account. The hosts name the personal one by 0, or by the customer's own id. */
export const getAccountKey = (company: Company | null | undefined, user: UserInfo) => {
  const id = String(company?.id || 0);
  return id === String(user.id) && !company?.company_type_id ? '0' : id;
};

/** The host's switch has no answer: it is heard of only if it happens, or fails aloud. */
const PATIENCE = 20_000;

/** Has the host sign in to another account, under the loading view. Ends when that view does. */
export const switchAccountThunk =
  (accountId: Id, wait = 0): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(fullViewScreenAction.showAppLoading());
    if (wait) await delay(wait);
    const before = getState();

    await new Promise<void>((done) => {
      const timer = setTimeout(() => dispatch(showSomethingWentWrong()), PATIENCE);
      const look = () => {
        const now = getState();
        if (now.setting.fullScreenLayout.viewModalName !== 'LOADING') {
          stop();
          clearTimeout(timer);
          done();
        } else if (
          now.user.access_token !== before.user.access_token &&
          isSameAccount(before, now)
        ) {
          // Only the token was out of step. Another account's settings end the loading themselves.
          dispatch(endLoading);
        }
      };
      const stop = getStore().subscribe(look);
      VehicleNativeFunction.switchAccount(Number(accountId), 'FTL step 3');
      look();
    });
  };
