/*
 * Defines the shapes and names that the driver operations, rules and hooks share. The list names
 * tie them together: they key the slice's lists as well as the action types in OPERATION.
 */
import type { Id, Received } from '@common/state/types';

/**
 * Only id can be relied on. Removals work with drivers that carry little else, and the rules allow
 * for a null or absent name.
 */
export type PreferenceDriver = { id: Id } & Received<{
  name: string;
  referral_code: string;
  approve_status: string;
  /** "missing.png" stands for none. */
  driver_image_url: string;
  fleet_partner_id: Id;
  fleet_partner_name: string;
  preferences_info: Received<{ service_type_names: string[]; vehicle_type_names: string[] }>;
  is_available: boolean;
  rating: number;
  current_vehicle: Received<{
    vehicle_type_name: string;
    vehicle_attributes: Received<{ vehicle_brand_name: string; vehicle_color: string }>;
  }>;
}>;

/** The two lists that the customer keeps. */
export type KeptList = 'favorites' | 'banned';
export type ListName = KeptList | 'recent';

export type LoadOptions = { loading?: boolean; refreshing?: boolean; referral_code?: string };

export const PREFERENCE_VIEW = {
  FAVORITE: 'FAVORITE',
  BANNED: 'BANNED',
  ON_SEARCH: 'ON_SEARCH',
} as const;
/**
 * Derived from the keys, which must therefore stay equal to their values for comparisons with
 * PREFERENCE_VIEW to hold.
 */
export type PreferenceView = keyof typeof PREFERENCE_VIEW;

/** The operations' action types, by which the slice follows them without loading them. */
export const OPERATION = {
  load: { favorites: 'FavoriteDrivers', banned: 'BannedDrivers', recent: 'GET_RECENT_DRIVERS' },
  add: { favorites: 'AddFavoriteDrivers', banned: 'AddBannedDrivers' },
  remove: { favorites: 'UnfavoriteDrivers', banned: 'UnbannedDrivers' },
} as const;
