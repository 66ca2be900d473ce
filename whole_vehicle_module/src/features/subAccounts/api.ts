import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { readList } from '@common/api/replies';
import type { Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';

export type SubAccountRecord = { id: Id; name?: string | null };
export type SortParams = { sort_by: string; sort_dir: 'asc' | 'desc' };

export const getSubAccountsApi = (params: SortParams & { company_id?: Id }) =>
  Axios.request<{ data?: SubAccountRecord[] | null } | null | undefined>({
    url: API_URL.GET_SUB_ACCOUNTS,
    params,
  }).then(readList);

const tagOf = (bookingId: Id) => `${API_URL.BOOKINGS}/${segment(bookingId)}/sub_account_tag`;

export const updateSubAccountApi = (tag: { bookingId: Id; subAccountId: Id }) =>
  Axios.request({
    url: tagOf(tag.bookingId),
    method: 'PUT',
    data: { sub_account_tag_attributes: { sub_account_id: tag.subAccountId } },
  });

export const deleteSubAccountApi = ({ bookingId }: { bookingId: Id }) =>
  Axios.request({ url: tagOf(bookingId), method: 'DELETE' });
