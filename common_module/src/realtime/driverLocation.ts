import type { Id } from '@common/state/types';

/** What the realtime database holds of a driver. */
export type DriverLocationRecord = {
  /** Latitude and longitude. */
  l?: (number | null)[] | null;
  bearing?: number | null;
  online?: boolean | null;
  /** Seconds. */
  last_offline_time?: number | null;
  vehicle_type_id?: Id | null;
};
