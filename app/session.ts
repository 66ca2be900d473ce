import { Axios } from '@common/api/httpClient';
import { news } from '@common/api/read';
import { beginAtHome } from '@common/navigation/home';
import type { RootRouteState } from '@common/navigation/navigation';
import { outdateCoveredViews } from '@common/navigation/rootViews';
import { crashReporter } from '@common/platform/crashReporter';
import { fullViewScreenAction, logoutAction, setUserInfo } from '@common/state/actions';
import { customer } from '@common/state/answers';
import { selectAccount } from '@common/state/business';
import { endError, endLoading } from '@common/state/showLoading';
import { getStore } from '@common/state/store';
import type { UserInfo } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { recentStore } from '@common/utils/recentStore';
import type { Middleware } from '@reduxjs/toolkit';
import {
  AppHostBridge,
  type CompanySwitch,
  getUserInfoByPlatform,
  switchCompany,
} from './AppHostBridge';
import { withBearer } from './launchProps';
import { findOwnCompany, reportGuest } from './state/userSlice';

// Whoever signs in, switches or signs out overtakes what the host was asked before.
const latestUser = createLatest();

/** Takes over the customer, whose token goes out with requests from now on. */
const dispatchUserInfo = (user: UserInfo) => {
  latestUser.cancel();
  const { dispatch, getState } = getStore();
  const { joined_companies } = getState().setting.serverConfig;
  // What was refused to an expired session no longer is.
  if (!Axios.getHeader().Authorization) dispatch(endError);
  dispatch(setUserInfo({ ...user, joinedCompany: findOwnCompany(user, joined_companies) }));
};

/** Ends the session, and with it all screens but new copies of `kept`. */
export const signOut = (...kept: RootRouteState[]) => {
  const { dispatch } = getStore();
  dispatch(logoutAction());
  dispatch(fullViewScreenAction.hideAppLoading());
  beginAtHome(...kept);
};

/**
 * Whoever comes in a signed-in customer's place, as after an expired session, must find nothing of
 * that one, who is signed out first.
 */
export const signOutFormer = (id: unknown, leave: () => void = signOut) => {
  const { user } = getStore().getState();
  if (user.id && String(user.id) !== String(id)) leave();
};

const takeCustomer = news('customer', customer, (user) => {
  if (!user?.id) return;
  signOutFormer(user.id);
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
    if (!isCurrent() || !user) return;
    beforeTaken(user.id);
    if (user.id) takeCustomer(user);
    else getStore().dispatch(reportGuest());
  });
};

/** Takes over the company that the host has switched to, or the personal account. */
export const takeAccount = async (told: Record<string, unknown>) => {
  if (typeof told.token !== 'string' || !told.token) return;
  const { dispatch, getState } = getStore();
  const before = selectAccount(getState());
  const switched = await dispatch(switchCompany(told as CompanySwitch));
  if (switchCompany.fulfilled.match(switched)) dispatchUserInfo(switched.payload);
  // Whoever has asked waits under the loading view, which only another account's settings end.
  if (selectAccount(getState()) === before) dispatch(endLoading);
};

/** What is kept of a customer outside the state goes before she does. */
export const forgetCustomer: Middleware = () => (next) => (action) => {
  if (logoutAction.match(action)) {
    latestUser.cancel();
    recentStore.clear();
    crashReporter.setUser(null);
    outdateCoveredViews();
  }
  return next(action);
};
