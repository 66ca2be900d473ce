/*
 * Asks the server for the road route between two points and for the traffic expected at a pickup
 * time. A failed route request reaches the caller, while a failed traffic request is absorbed and
 * counts as no delay.
 */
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

/**
 * Undefined when the reply is empty or has no route; a failed request still rejects.
 */
export const getRoadDistance = async (...ends: Parameters<typeof getRouteInfo>) =>
  (await getRouteInfo(...ends))?.route?.distance;

export const trafficBufferApi = (pickupTime: string, countryCode: string) =>
  Axios.request<Received<{ result: number }> | null>({
    url: `${MARITIME_API_URL.TRAFFIC_BUFFER}/`,
    headers: productHeader,
    params: { pickup_time: pickupTime, country_code: countryCode },
  });

export type Drive = { pickupTime: string; countryCode: string };

/** The factor by which traffic lengthens a drive; 1 when nobody can say. */
export const calculateTrafficBufferTime = async ({ pickupTime, countryCode }: Drive) => {
  // A failure becomes an empty reply, so an estimate never breaks for want of traffic data.
  const reply = await trafficBufferApi(pickupTime, countryCode).catch(() => undefined);
  // The result is a percentage: 25 gives 1.25. A missing or non-numeric one becomes 0, which
  // leaves the factor at 1.
  return 1 + (Number(reply?.result) || 0) / 100;
};
