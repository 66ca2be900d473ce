/*
 * Builds the requests that read favourite or banned drivers, read recent drivers, and change the
 * kept lists. Both reads ask for the same fields and pass their reply through readList, the update
 * through readSuccess. A failed request skips these readers and rejects to the caller.
 */
import { Axios } from '@common/api/httpClient';
import { readList, readSuccess } from '@common/api/replies';
import type { Id, Received } from '@common/state/types';
import { API_URL } from '@general/core/endpoints';
import type { PreferenceDriver } from './types';

const BASE_QUERY = {
  include_fleet_driver: true,
  only: [
    'id',
    'name',
    'referral_code',
    'approve_status',
    'driver_image_url',
    'fleet_partner_id',
    'fleet_partner_name',
    'preferences_info',
    'is_available',
    'rating',
    'current_vehicle',
  ],
  include: ['driver.current_vehicle'],
};

export type ItemType = 'favorite' | 'banned';
export type ListReply = Received<{ data: PreferenceDriver[] }> | null;
export type UpdateReply = Received<{ success: boolean; message: string }>;

export type UpdateBody = {
  customer_drivers_attributes: {
    driver_id: Id;
    item_type: ItemType;
    fleet_partner_id?: Id;
    /** Takes the fleet's other drivers off the list, too. */
    destroy_all?: true;
  }[];
  item_type: ItemType;
  _destroy: boolean;
  company_id?: Id;
};

/**
 * The query is spread last, so a key it shared with BASE_QUERY would replace the one there.
 */
export const getDriverPreferencesApi = (query: {
  item_type: ItemType;
  company_id?: Id;
  referral_code?: string;
  section_type?: 'manage_banned';
}) =>
  Axios.request<ListReply>({
    url: API_URL.DRIVER_PREFERENCES,
    params: { ...BASE_QUERY, ...query },
  }).then(readList);

export const getRecentDriversApi = (query: { company_id?: Id }) =>
  Axios.request<ListReply>({
    url: API_URL.RECENT_DRIVERS,
    params: { ...BASE_QUERY, ...query },
  }).then(readList);

/**
 * The field selection goes along only when _destroy is set; otherwise the body is sent without
 * query parameters.
 */
export const updateDriverPreferenceApi = (data: UpdateBody) =>
  Axios.request<UpdateReply | null>({
    method: 'PUT',
    url: API_URL.UPDATE_DRIVER_LIST,
    params: data._destroy ? BASE_QUERY : undefined,
    data,
  }).then(readSuccess);
