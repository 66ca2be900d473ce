import { news } from '@common/api/read';
import { isRecord } from '@common/api/replies';
import { crashReporter } from '@common/platform/crashReporter';
import { logoutAction, setUserInfo } from '@common/state/actions';
import { customer } from '@common/state/answers';
import { checkBpUser } from '@common/state/business';
import { getStore } from '@common/state/store';
import type { RootState, UserInfo } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { isSameId } from '@common/utils/isSameId';
import { recentStore } from '@common/utils/recentStore';
import type { Middleware } from '@reduxjs/toolkit';
import { AppHostBridge, getUserInfoByPlatform } from './AppHostBridge';
import { withBearer } from './launchProps';
import { reportGuest } from './state/userSlice';

// Whoever signs in, switches or signs out overtakes what the host was asked before.
const latestUser = createLatest();

/** Takes over the customer, whose token goes out with requests from now on. */
export const dispatchUserInfo = (user: UserInfo) => {
  latestUser.cancel();
  const { dispatch, getState } = getStore();
  const companies = getState().setting.serverConfig.joined_companies;
  const joinedCompany = checkBpUser(user)
    ? companies?.find(({ id }) => isSameId(id, user.company?.id))
    : undefined;
  dispatch(setUserInfo({ ...user, joinedCompany }));
};

const takeCustomer = news('customer', customer, (user) => {
  if (!user?.id) return;
  crashReporter.setUser({ id: user.id, email: user.email ?? undefined, company: user.company });
  dispatchUserInfo({ ...user, access_token: withBearer(user.access_token) });
});

/** Reads the host's user record. One without an id changes nothing. */
export const parseUserToken = (answer: unknown) => takeCustomer(getUserInfoByPlatform(answer));

/** Asks the host who is signed in. `beforeTaken` gets the id, or none for a guest. */
export const requestUser = (beforeTaken: (id: unknown) => void) => {
  const isCurrent = latestUser.begin();
  AppHostBridge.getUserInfo((answer) => {
    const user = getUserInfoByPlatform(answer);
    if (!isCurrent() || !isRecord(user)) return;
    beforeTaken(user.id);
    if (user.id) takeCustomer(user);
    else getStore().dispatch(reportGuest());
  });
};

/** What is kept of a customer outside the state goes before she does, or another takes her place. */
export const forgetCustomer: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { id } = getState().user;
    const isOther = setUserInfo.match(action) && id && !isSameId(action.payload.id, id);
    if (isOther || logoutAction.match(action)) recentStore.clear();
    if (logoutAction.match(action)) {
      latestUser.cancel();
      crashReporter.setUser(null);
    }
    return next(action);
  };
