import { Axios } from '@common/api/httpClient';
import { news } from '@common/api/read';
import { beginAtHome } from '@common/navigation/home';
import { crashReporter } from '@common/platform/crashReporter';
import {
  fullViewScreenAction,
  logoutAction,
  setUserInfo,
  switchAccountAction,
} from '@common/state/actions';
import { customer } from '@common/state/answers';
import { checkBpUser, selectAccount } from '@common/state/business';
import { endError, endLoading } from '@common/state/showLoading';
import { getStore } from '@common/state/store';
import type { UserInfo } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { isSameId } from '@common/utils/isSameId';
import { recentStore } from '@common/utils/recentStore';
import type { Middleware } from '@reduxjs/toolkit';
import { type CompanySwitch, getUserInfoByPlatform, switchCompany } from './AppHostBridge';
import { withBearer } from './launchProps';
import { reportGuest } from './state/userSlice';

/** Takes over the customer, whose token goes out with requests from now on. */
const dispatchUserInfo = (user: UserInfo) => {
  const { dispatch, getState } = getStore();
  const { joined_companies } = getState().setting.serverConfig;
  // What an expired session was refused no longer is.
  if (!Axios.getHeader().Authorization) dispatch(endError);
  const joinedCompany = checkBpUser(user)
    ? joined_companies?.find(({ id }) => Number(id) === Number(user.company?.id))
    : undefined;
  dispatch(setUserInfo({ ...user, joinedCompany }));
};

/** Ends the session, and with it all open screens. */
export const signOut = () => {
  const { dispatch } = getStore();
  dispatch(logoutAction());
  dispatch(fullViewScreenAction.hideAppLoading());
  beginAtHome();
};

const takeCustomer = news('customer', customer, (user) => {
  const { dispatch, getState } = getStore();
  if (!user?.id) return void dispatch(reportGuest());
  const former = getState().user.id;
  // Whoever signs in when another's session has expired must find nothing of that one.
  if (former && !isSameId(former, user.id)) signOut();
  crashReporter.setUser({ id: user.id, email: user.email ?? undefined, company: user.company });
  dispatchUserInfo({ ...user, access_token: withBearer(user.access_token) });
});

/** Reads the host's user record. One without an id leaves a signed-in customer as she is. */
export const parseUserToken = (answer: unknown) => takeCustomer(getUserInfoByPlatform(answer));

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

/** Overtaken when somebody signs in, is signed out, or acts for another account. */
export const latestAccount = createLatest();

/** What is kept of a customer outside the state goes before she does. */
export const forgetCustomer: Middleware = () => (next) => (action) => {
  if (logoutAction.match(action) || switchAccountAction.match(action)) latestAccount.cancel();
  if (logoutAction.match(action)) {
    recentStore.clear();
    crashReporter.setUser(null);
  }
  return next(action);
};
