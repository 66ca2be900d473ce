import { Axios } from '@common/api/httpClient';
import {
  logoutAction,
  setAppHeader,
  setUserInfo,
  updateAppCountryCode,
} from '@common/state/actions';
import type { AppHeader } from '@common/state/types';
import type { Middleware } from '@reduxjs/toolkit';

/** What an action changes of the headers that requests share. */
export const headersIn = (action: unknown): AppHeader | null | undefined => {
  if (setAppHeader.match(action)) return action.payload;
  if (setUserInfo.match(action) && 'access_token' in action.payload) {
    return { Authorization: action.payload.access_token };
  }
  if (logoutAction.match(action)) return { Authorization: undefined };
  if (updateAppCountryCode.match(action)) return { 'country-code': action.payload || undefined };
};

/**
 * Hands the HTTP client the settings' headers. It gets them before the state does, so that whoever
 * reacts to the new state already sends the new headers.
 */
export const requestHeaders: Middleware = () => (next) => (action) => {
  const headers = headersIn(action);
  if (headers) {
    const { Authorization, ...others } = headers;
    Axios.setHeader(others);
    if ('Authorization' in headers) Axios.setAuthorizationHeader(Authorization);
  }
  return next(action);
};
