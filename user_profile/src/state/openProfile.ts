import { setAppHeader } from '@common/state/actions';
import type { AppThunk } from '@common/state/types';
import { setNavigationOptions, setUser } from './userSlice';

/** Makes the working copy of the customer. A token among the options goes before the stored one. */
export const openProfile =
  (options?: Record<string, unknown> | null): AppThunk =>
  (dispatch, getState) => {
    const { user, setting } = getState();
    const { accessToken, ...others } = options ?? {};
    const token = typeof accessToken === 'string' ? accessToken : '';
    dispatch(setUser({ ...user, access_token: token || setting.appHeader.Authorization }));
    if (options) dispatch(setNavigationOptions(others));
    if (token) dispatch(setAppHeader({ Authorization: token }));
  };
