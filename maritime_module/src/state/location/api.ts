/*
 * Reads and adds contacts at the core service. Lists are fetched per owner, the customer or a
 * company, and joined here into one.
 */
import { Axios } from '@common/api/httpClient';
import { readList } from '@common/api/replies';
import type { Id } from '@common/state/types';
import { MARITIME_API_URL, productHeader } from '@maritime/core/endpoints';
import type { SavedLocation } from './locationSlice';

const getContacts = async (companyId?: Id) => {
  const reply = await Axios.request<{ data?: SavedLocation[] | null } | null>({
    url: MARITIME_API_URL.CONTACTS,
    headers: productHeader,
    params: { per_page: 10_000, company_id: companyId },
  }).then(readList);
  // A null reply or null data becomes an empty list, so the spread below cannot fail on it.
  return reply?.data ?? [];
};

type Whose = { companyId?: Id | null; fetchType: 'individual' | 'business' | 'both' };

export const myLocationsApi = async ({ companyId, fetchType }: Whose) => {
  // Without a company id, each fetch type comes down to the customer's own contacts.
  if (fetchType === 'individual' || !companyId) return { data: await getContacts() };
  if (fetchType === 'business') return { data: await getContacts(companyId) };
  // The second request starts after the first has answered, and a failure of either rejects the
  // whole call.
  return { data: [...(await getContacts()), ...(await getContacts(companyId))] };
};

export const addLocationApi = (data: object) =>
  Axios.request<{ object?: SavedLocation | null } | null>({
    method: 'POST',
    url: MARITIME_API_URL.CONTACTS,
    headers: productHeader,
    data,
  });
