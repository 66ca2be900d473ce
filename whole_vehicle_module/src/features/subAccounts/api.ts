/*
 * Sends the requests for the tags: one reads the account's list, and two set or remove the tag at
 * a single booking's address.
 */
import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer, identified, list, type Read, record, shown, text } from '@common/api/read';
import type { Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';

const subAccount = identified({ name: text });
export type SubAccountRecord = Read<typeof subAccount>;
type SortParams = { sort_by: string; sort_dir: 'asc' | 'desc' };

/**
 * Only this answer is checked for its shape. The two requests that change a tag hand back the
 * plain response, so the caller has to judge from its body whether the change was made.
 */
export const getSubAccountsApi = (params: SortParams & { company_id?: Id }) =>
  Axios.request({ url: API_URL.GET_SUB_ACCOUNTS, params }).then(
    answer('sub-accounts', record({ data: list(shown(subAccount)) })),
  );

const tagOf = (bookingId: Id) => `${API_URL.BOOKINGS}/${segment(bookingId)}/sub_account_tag`;

export const updateSubAccountApi = (tag: { bookingId: Id; subAccountId: Id }) =>
  Axios.request({
    url: tagOf(tag.bookingId),
    method: 'PUT',
    data: { sub_account_tag_attributes: { sub_account_id: tag.subAccountId } },
  });

export const deleteSubAccountApi = ({ bookingId }: { bookingId: Id }) =>
  Axios.request({ url: tagOf(bookingId), method: 'DELETE' });
