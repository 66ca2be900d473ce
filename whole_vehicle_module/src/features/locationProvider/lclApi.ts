import { Axios } from '@common/api/httpClient';
import { readList } from '@common/api/replies';
import type { MapPoint } from '@common/platform/map/types';
import type { Id } from '@common/state/types';
import { API_URL } from '@vehicle/core/endpoints';
import type { LclServiceType, Port } from './types';

const headers = { 'x-product-line': 'lcl' };

/** The ports that are served; none when they can't be had. */
export const getPortsApi = async (): Promise<Port[]> => {
  try {
    const answer = await Axios.request<{ data?: Port[] | null } | null | undefined>({
      url: API_URL.GET_PORTS,
      headers,
    }).then(readList);
    return answer?.data ?? [];
  } catch {
    return [];
  }
};

type PickupRequest = { country_code: string; locations: { lat: number; lng: number }[] };

export const checkLCLPickupApi = ({ country_code, locations }: PickupRequest) => {
  // The service reads a list of records, which the client would number.
  const query = [
    ['country_code', country_code],
    ...locations.flatMap(({ lat, lng }) => [
      ['locations[][lat]', lat],
      ['locations[][lng]', lng],
    ]),
  ].map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='));
  return Axios.request<{ is_inside?: boolean | null; area_id?: Id | null } | null | undefined>({
    url: `${API_URL.CORE_API_END_POINT}/lcl_api/v1/check_locations?${query.join('&')}`,
    headers,
  });
};

export const checkLCLDropOffApi = (lat: number, lng: number) =>
  Axios.request<{ data?: { isInside?: boolean | null } | null } | null | undefined>({
    url: `${API_URL.GATEWAY_API_V1_END_POINT}/lcl/schedule/location/verify`,
    params: { lat, lng },
    headers,
  });

export type ContractEnd = { location: Partial<MapPoint>; address?: string };
type ContractRequest = {
  serviceType?: LclServiceType;
  pickup: ContractEnd;
  destination: ContractEnd;
};

/** The sea contract under which a booking between two places falls. */
export const getLCLContract = ({ serviceType, pickup, destination }: ContractRequest) =>
  Axios.request<{ data?: { contractDetailId?: number | null } | null } | null | undefined>({
    url: `${API_URL.GATEWAY_API_V1_END_POINT}/lcl/schedule/contract`,
    method: 'POST',
    data: { serviceType, pickupAddress: pickup, destinationAddresses: [destination] },
    headers,
  });
