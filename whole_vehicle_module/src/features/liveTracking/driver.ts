/*
 * Brings a driver's place into one shape, whether it comes from a realtime record or from the
 * booking itself. Both readers pass the coordinates through toPoint and give null when no point
 * results, so a returned position has usable coordinates and a normalised bearing.
 */
import type { MapPoint } from '@common/platform/map/types';
import type { DriverLocationRecord } from '@common/realtime/driverLocation';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getPositiveAngle, toPoint } from './geometry';

/** One that comes from the booking has no more than its place and bearing. */
export type DriverPosition = MapPoint &
  Pick<DriverLocationRecord, 'online' | 'last_offline_time' | 'vehicle_type_id'> & {
    bearing: number;
    fromFirebase?: boolean;
  };

/**
 * An id of 0 or an empty one falls through to the nested driver, and then to undefined.
 */
export const getFollowedDriverId = ({ driver_id, driver }: VehicleBookingRecord) =>
  driver_id || driver?.id || undefined;

/** Changes when a position or an ETA of before would be somebody else's. */
export const getFollowedKey = (booking: VehicleBookingRecord) =>
  `${booking.id}/${getFollowedDriverId(booking) ?? ''}`;

export const getLivePosition = (record: DriverLocationRecord | null): DriverPosition | null => {
  // A null record yields undefined coordinates here, so both cases end in the null below.
  const point = toPoint({ latitude: record?.l?.[0], longitude: record?.l?.[1] });
  if (!record || !point) return null;
  const { bearing, online, last_offline_time, vehicle_type_id } = record;
  return {
    ...point,
    bearing: getPositiveAngle(bearing),
    online,
    last_offline_time,
    vehicle_type_id,
    fromFirebase: true,
  };
};

export const getLastKnownPosition = ({ driver }: VehicleBookingRecord): DriverPosition | null => {
  const point = toPoint({
    latitude: driver?.last_known_position_lat,
    longitude: driver?.last_known_position_lng,
  });
  if (!point) return null;
  return { ...point, bearing: getPositiveAngle(driver?.last_known_position_bearing) };
};
