import { makeSure, unlessDone } from '@common/api/unheard';
import type { ApiError } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import * as api from './api';

const operation = <Reply, Argument = void>(
  type: string,
  call: (argument: Argument) => Promise<Reply>,
) =>
  createAsyncThunk<Reply, Argument, { rejectValue: ApiError }>(
    type,
    (argument, { rejectWithValue }) => call(argument).catch(rejectWithValue),
  );

/** Nothing tells whether these have been carried out: they fail as unknown when nobody answers. */
const orUnknown =
  <Reply, Argument>(call: (argument: Argument) => Promise<Reply>) =>
  (argument: Argument) =>
    makeSure(() => call(argument));

export const signOut = operation('USER/SIGN_OUT', api.signOutApi);
export const editProfile = operation('USER/EDIT_PROFILE', api.editProfileApi);
export const changePassword = operation(
  'USER/CHANGE_PASSWORD',
  orUnknown((passwords: { oldPassword: string; newPassword: string }) =>
    unlessDone(
      () => api.changePasswordApi(passwords),
      // Only where the new one is in force already is it taken for the old one.
      () => api.changePasswordApi({ ...passwords, oldPassword: passwords.newPassword }),
    ),
  ),
);
export const checkCouldDeleteProfile = operation('USER/CHECK_CAN_DELETE', api.checkCouldDeleteApi);
export const getDeleteReasonList = operation(
  'USER/GET_DELETE_REASON_LIST',
  api.getDeleteReasonsApi,
);
export const deleteAccount = operation('USER/DELETE_ACCOUNT', orUnknown(api.deleteAccountApi));
export const getUserInfo = operation('USER/GET_USER_INFO', api.getUserInfoApi);
