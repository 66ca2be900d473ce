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

export const signOut = operation('USER/SIGN_OUT', api.signOutApi);
export const editProfile = operation('USER/EDIT_PROFILE', api.editProfileApi);
export const changePassword = operation('USER/CHANGE_PASSWORD', api.changePasswordApi);
export const checkCouldDeleteProfile = operation('USER/CHECK_CAN_DELETE', api.checkCouldDeleteApi);
export const getDeleteReasonList = operation(
  'USER/GET_DELETE_REASON_LIST',
  api.getDeleteReasonsApi,
);
export const deleteAccount = operation('USER/DELETE_ACCOUNT', api.deleteAccountApi);
export const getUserInfo = operation('USER/GET_USER_INFO', api.getUserInfoApi);
