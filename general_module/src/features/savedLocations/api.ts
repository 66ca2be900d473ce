/*
 * Sends the requests for saved locations and for recently used places. Listing, adding, updating
 * and fetching one location pass their answers through the readers, so callers get checked
 * records; deleting, copying, linking and storing a recent place hand back the response as it
 * came. Nothing is caught or kept here, so a failed request rejects to the caller.
 */
import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import type { Id, Received } from '@common/state/types';
import { type RecentPlace, toRecentPlaceBody } from '@common/utils/recentStore';
import { API_URL } from '@general/core/endpoints';
import { readLocation, readLocations } from './answers';
import type { ListRequest, SavedLocationRecord } from './types';

const contactAt = (id?: Id | null) => `${API_URL.MY_LOCATIONS}/${segment(id ?? '')}`;

/**
 * Without a company this asks for the personal locations. An answer with no readable `data` counts
 * as an empty list.
 */
const listOf = async (company_id?: Id) =>
  (
    await Axios.request({ url: API_URL.CONTACTS_SEARCH, params: { company_id } }).then(
      readLocations,
    )
  )?.data ?? [];

/**
 * A missing company always means the personal list, even for `business`. Any other fetch type with
 * a company joins both, personal first: 2 personal and 3 company records give 5, with repeats
 * kept. If either request fails, the whole call fails.
 */
export const myLocationsApi = async ({ companyId, fetchType }: ListRequest) => {
  if (fetchType === 'individual' || !companyId) return { data: await listOf() };
  if (fetchType === 'business') return { data: await listOf(companyId) };
  const personal = await listOf();
  return { data: [...personal, ...(await listOf(companyId))] };
};

export const addLocationApi = (data: SavedLocationRecord) =>
  Axios.request({ url: API_URL.MY_LOCATIONS, method: 'POST', data }).then(readLocation);

export const updateLocationApi = (data: SavedLocationRecord) =>
  Axios.request({ url: contactAt(data.id), method: 'PUT', data }).then(readLocation);

export const deleteLocationApi = (id: Id) =>
  Axios.request({ url: contactAt(id), method: 'DELETE' });

export type CopyRequest = { companyId: Id; ids: Id[] };

export const copyLocationApi = ({ companyId, ids }: CopyRequest) =>
  Axios.request<Received<{ object: unknown }> | null | undefined>({
    url: `${API_URL.MY_LOCATIONS}/copy`,
    method: 'POST',
    data: { company_id: companyId, contact_ids: ids },
  });

export const getLocationDetailApi = (id: Id) =>
  Axios.request({ url: API_URL.GET_CONTACT_DETAIL(id) }).then(readLocation);

export type LinkRequest = { locationId: Id; contactId?: Id };

export const updateContactLocationApi = ({ locationId, contactId }: LinkRequest) =>
  Axios.request({
    url: API_URL.UPDATE_CONTACT_NOTE(locationId),
    method: 'PUT',
    params: { contact_id: contactId },
  });

export const saveRecentlyLocationsApi = (place: RecentPlace) =>
  Axios.request({ url: API_URL.PLACES_LOCATIONS, method: 'POST', data: toRecentPlaceBody(place) });
