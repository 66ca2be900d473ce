import { Axios } from '@common/api/httpClient';
import type { Received } from '@common/state/types';
import { MARITIME_API_URL, productHeader } from './endpoints';

type End = Received<{ latitude: number; longitude: number }> | null | undefined;
export type RouteInfo = Received<{ route: Received<{ distance: number; travel_time: number }> }>;

/** The way by road between two points. */
export const getRouteInfo = <Reply = RouteInfo>(origin: End, destination: End) =>
  Axios.request<Reply | null>({
    url: MARITIME_API_URL.ROAD_ROUTE,
    headers: { ...productHeader, 'x-use-case': 'eta' },
    params: {
      travel_mode: 'driving',
      origin_lat: origin?.latitude,
      origin_lng: origin?.longitude,
      destination_lat: destination?.latitude,
      destination_lng: destination?.longitude,
    },
  });
