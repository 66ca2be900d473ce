export const PICKUP_KEY = 'location-picker-pickup';
/** A drop-off's key goes on after it; the pickup's happens to begin like this too. */
export const PREFIX_DROP_OFF_KEY = 'location-picker-';
/** The return leg of a round trip. */
export const ROUND_TRIP_KEY = 'location-picker-round-trip';

export const LOCATION_TYPE = {
  PICKUP: 'PICKUP',
  DROP_OFF: 'DROP_OFF',
  RETURN_DISCOUNT: 'RETURN_DISCOUNT',
} as const;
export type LocationType = (typeof LOCATION_TYPE)[keyof typeof LOCATION_TYPE];
