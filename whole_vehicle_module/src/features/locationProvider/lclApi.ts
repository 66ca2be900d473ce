/*
 * Talks to the sea-freight services: the list of ports, whether a pickup or a drop-off is served,
 * and the contract between two places. Each answer goes through a reader before it is used. Only
 * the port list absorbs its failures; the other calls reject, and their callers decide what that
 * means.
 */
import { inBrackets } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import {
  answer,
  flag,
  id,
  list,
  number,
  position,
  type Reader,
  record,
  shown,
  text,
} from '@common/api/read';
import type { MapPoint } from '@common/platform/map/types';
import { API_URL } from '@vehicle/core/endpoints';
import type { LclServiceType, Port } from './types';

const headers = { 'x-product-line': 'lcl' };

const port = record({
  portId: id,
  portName: text,
  islandName: text,
  location: record(position),
}) as Reader<Port>;
/**
 * Ports are read one by one, so an entry without a readable position is left out instead of
 * spoiling the list.
 */
const ports = answer('sea ports', record({ data: list(shown(port)) }));

/** The ports that are served; none when they can't be had. */
export const getPortsApi = async (): Promise<Port[]> => {
  try {
    // The `await` has to stay inside the `try`: a promise returned as it is would reject past the
    // `catch`.
    return (await Axios.request({ url: API_URL.GET_PORTS, headers }).then(ports))?.data ?? [];
  } catch {
    return [];
  }
};

type PickupRequest = { country_code: string; locations: { lat: number; lng: number }[] };

export const checkLCLPickupApi = (query: PickupRequest) =>
  Axios.request({
    url: `${API_URL.CORE_API_END_POINT}/lcl_api/v1/check_locations?${inBrackets(query)}`,
    headers,
  }).then(answer('sea pickup', record({ is_inside: flag, area_id: id })));

export const checkLCLDropOffApi = (lat: number, lng: number) =>
  Axios.request({
    url: `${API_URL.GATEWAY_API_V1_END_POINT}/lcl/schedule/location/verify`,
    params: { lat, lng },
    headers,
  }).then(answer('sea drop-off', record({ data: record({ isInside: flag }) })));

export type ContractEnd = { location: Partial<MapPoint>; address?: string };
/**
 * One destination is given here, but the service takes a list, so it is sent as a list of one.
 */
type ContractRequest = {
  serviceType?: LclServiceType;
  pickup: ContractEnd;
  destination: ContractEnd;
};

/** The sea contract under which a booking between two places falls. */
export const getLCLContract = ({ serviceType, pickup, destination }: ContractRequest) =>
  Axios.request({
    url: `${API_URL.GATEWAY_API_V1_END_POINT}/lcl/schedule/contract`,
    method: 'POST',
    data: { serviceType, pickupAddress: pickup, destinationAddresses: [destination] },
    headers,
  }).then(answer('sea contract', record({ data: record({ contractDetailId: number }) })));
