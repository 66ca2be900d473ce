import type { LclDriver } from '../bookingDetail/types';

export type DriverPosition = {
  latitude: number;
  longitude: number;
  online: boolean;
  bearing: number;
};

export type PreferenceType = 'favorite' | 'banned';
export type PreferenceChange = { preferenceType: PreferenceType; actionType: 'add' | 'undo' };

/** The open booking's driver or, until there is one, its fleet. */
export type DriverState = LclDriver & {
  isDriver?: boolean;
  driverLocation?: DriverPosition;
  preferenceType: PreferenceType | null;
  online: boolean;
  /** The direction of travel, in degrees. */
  bearing: number;
};
