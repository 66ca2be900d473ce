/*
 * Turns each API function into an operation that can be dispatched, and whose outcome `userSlice`
 * and the screens can match. The names must stay distinct, or the reducers could not tell the
 * operations apart.
 */
import { createAppOperation } from '@common/state/store';
import * as api from './api';

export const signOut = createAppOperation('USER/SIGN_OUT', api.signOutApi);
export const editProfile = createAppOperation('USER/EDIT_PROFILE', api.editProfileApi);
export const changePassword = createAppOperation('USER/CHANGE_PASSWORD', api.changePasswordApi);
export const checkCouldDeleteProfile = createAppOperation(
  'USER/CHECK_CAN_DELETE',
  api.checkCouldDeleteApi,
);
export const getDeleteReasonList = createAppOperation(
  'USER/GET_DELETE_REASON_LIST',
  api.getDeleteReasonsApi,
);
export const deleteAccount = createAppOperation('USER/DELETE_ACCOUNT', api.deleteAccountApi);
/**
 * `userSlice` does not listen to this one, so it does not raise `loading`.
 */
export const getUserInfo = createAppOperation('USER/GET_USER_INFO', api.getUserInfoApi);
