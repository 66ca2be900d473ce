/*
 * Both requests go through the shared HTTP client: one posts the area's id as part of its URL, the
 * other reads the settings with its ids as query parameters.
 */
import { Axios } from '@common/api/httpClient';
import type { Id, ServerConfig } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';

/** Tells the server in which area the customer is. */
export const areaKeepTrackingApi = (areaId: Id) =>
  Axios.request({ url: API_URL.AREA_KEEP_TRACKING(areaId), method: 'POST' });

/**
 * Ids left out are not sent.
 */
export const getAppSettingsApi = (query: { area_id?: Id; company_id?: Id }) =>
  Axios.request<ServerConfig | undefined>({
    url: API_URL.GET_APP_SETTINGS,
    params: { include: ['booking_attachments'], include_fleet_driver: true, ...query },
  });
