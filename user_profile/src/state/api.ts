/*
 * Sends the requests of the profile module; the store is reached only through `operations.ts`,
 * which wraps these functions. The replies with a customer or the deletion reasons pass through a
 * reader first, and the others are returned as they come. Editing the profile and changing the
 * password use the same address with different bodies.
 */
import { Axios } from '@common/api/httpClient';
import { answer, record, shown } from '@common/api/read';
import { readList } from '@common/api/replies';
import { appendFile } from '@common/platform/formFile';
import { customer } from '@common/state/answers';
import type { Received } from '@common/state/types';
import { API_URL } from '../core/endpoints';
import type { DeleteReason, ProfileEdit, UserDeleteData } from './types';

export const signOutApi = () => Axios.request({ method: 'DELETE', url: API_URL.SIGN_OUT });

export const editProfileApi = async (fields: ProfileEdit) => {
  const data = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    // An empty string is still sent, so a cleared field reaches the server, while null and
    // undefined are left out. The avatar is awaited so that it is in the form before the request
    // starts.
    if (typeof value === 'string') data.append(name, value);
    else if (value) await appendFile(data, name, value);
  }
  // A form field holds text, so the list is sent as JSON here.
  data.append('include', JSON.stringify(['company', 'employs']));
  const headers = { 'Content-Type': 'multipart/form-data' };
  // By then it is saved: an answer that can't be read is no failure.
  return Axios.request({ method: 'PUT', url: API_URL.EDIT_USER, headers, data }).then(
    answer('saved profile', record({ object: shown(customer) })),
  );
};

export const changePasswordApi = (passwords: { oldPassword: string; newPassword: string }) =>
  Axios.request({
    method: 'PUT',
    url: API_URL.EDIT_USER,
    data: { current_password: passwords.oldPassword, password: passwords.newPassword },
  });

export const checkCouldDeleteApi = () => Axios.request({ url: API_URL.CAN_DELETE_ACCOUNT });

export const getDeleteReasonsApi = () =>
  Axios.request<Received<{ data: (DeleteReason | null)[] }> | null>({
    url: API_URL.GET_REASON_LIST,
  })
    .then(readList)
    .catch((failure) => {
      console.log('The reasons for deletion were not loaded', failure);
      // Without this the operation would count as fulfilled, with no list in it.
      throw failure;
    });

export const deleteAccountApi = (data: UserDeleteData & { password: string }) =>
  Axios.request({ method: 'DELETE', url: API_URL.DELETE_ACCOUNT, data });

export const getUserInfoApi = () =>
  Axios.request({
    url: API_URL.GET_USER_INFO,
    params: { include: ['company', 'employs', 'has_bookings'] },
  }).then(answer('profile', record({ object: customer })));
