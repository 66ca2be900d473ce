import type { MapPoint, MapRegion } from '@common/platform/map/types';
import { getMyCurrentDestinationLocation, isEarlyToTracking } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { toPoint } from '../geometry';

/** What the map opens on: the driver and the stop ahead, or all stops while it is too early. */
export const getPlacesToFit = (booking: VehicleBookingRecord, driver?: MapPoint | null) => {
  const stops =
    isEarlyToTracking(booking) && !booking.isInbound
      ? (booking.locations ?? [])
      : [getMyCurrentDestinationLocation(booking)];
  return [...stops, booking.isShowDriver ? driver : null].flatMap((place) => toPoint(place) ?? []);
};

/** Some 500 metres. Fitted to a single place, a map would show one roof. */
const SMALLEST_SPAN = 0.005;

export const getRegionOf = (places: MapPoint[]): MapRegion | undefined => {
  if (places.length === 0) return;
  const along = (axis: keyof MapPoint) => {
    const values = places.map((place) => place[axis]);
    const [low, high] = [Math.min(...values), Math.max(...values)];
    return [(low + high) / 2, Math.max(high - low, SMALLEST_SPAN)] as const;
  };
  const [latitude, latitudeDelta] = along('latitude');
  const [longitude, longitudeDelta] = along('longitude');
  return { latitude, longitude, latitudeDelta, longitudeDelta };
};

/** The places, and room around them where they lie close together. */
export const withRoom = (places: MapPoint[]): MapPoint[] => {
  const region = getRegionOf(places);
  if (!region || Math.max(region.latitudeDelta, region.longitudeDelta) > SMALLEST_SPAN) {
    return places;
  }
  return [-0.5, 0.5].map((side) => ({
    latitude: region.latitude + side * SMALLEST_SPAN,
    longitude: region.longitude + side * SMALLEST_SPAN,
  }));
};
