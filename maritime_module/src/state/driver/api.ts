/*
 * Requests that read a driver's preference for a company and save changes to such preferences.
 */
import { Axios } from '@common/api/httpClient';
import type { Id, Received } from '@common/state/types';
import { productHeader as headers, MARITIME_API_URL as URL } from '@maritime/core/endpoints';

/**
 * A company id that is null, empty or 0 is passed as undefined, not as a value.
 */
export const getDriverPreferenceApi = (driverId: Id, companyId?: Id | null) =>
  Axios.request<Received<{ status: string }> | null>({
    url: URL.DRIVER_PREFERENCE(driverId),
    headers,
    params: { company_id: companyId || undefined },
  });

export const changeDriverPreferenceApi = (data: { customer_drivers_attributes: object[] }) =>
  Axios.request({ method: 'PUT', url: URL.PREFERENCE_DRIVERS, headers, data });
