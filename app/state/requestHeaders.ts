import { Axios } from '@common/api/httpClient';
import { updateAppCountryCode } from '@common/state/actions';
import type { Middleware } from '@reduxjs/toolkit';
import { setAppHeader, updateFcmToken } from './settingSlice';

/**
 * Keeps the HTTP client's headers in step with the settings. They change before the state does, so
 * that whoever reacts to the new state already sends the new headers.
 */
export const requestHeaders: Middleware = () => (next) => (action) => {
  if (setAppHeader.match(action) && action.payload?.Authorization) {
    Axios.setAuthorizationHeader(action.payload.Authorization);
  }
  if (updateFcmToken.match(action) && action.payload !== undefined) {
    Axios.setHeader({ 'Fcm-Token': action.payload });
  }
  if (updateAppCountryCode.match(action)) {
    Axios.setHeader({ 'country-code': action.payload || undefined });
  }
  return next(action);
};
