import type { Permission } from 'react-native-permissions';
import { isIOS } from './os';

export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';
export type PermissionName = 'notifications' | 'camera' | 'contacts' | 'location' | 'storage';

type Ask = (name: PermissionName) => Promise<PermissionStatus>;

const PERMISSIONS: Record<Exclude<PermissionName, 'notifications'>, Permission[]> = isIOS
  ? {
      camera: ['ios.permission.CAMERA'],
      contacts: ['ios.permission.CONTACTS'],
      location: ['ios.permission.LOCATION_ALWAYS', 'ios.permission.LOCATION_WHEN_IN_USE'],
      storage: [],
    }
  : {
      camera: ['android.permission.CAMERA'],
      contacts: ['android.permission.READ_CONTACTS'],
      location: [
        'android.permission.ACCESS_FINE_LOCATION',
        'android.permission.ACCESS_COARSE_LOCATION',
      ],
      storage: ['android.permission.WRITE_EXTERNAL_STORAGE'],
    };

/** One of several granted is enough, and only when none can be asked for are they blocked. */
const sumUp = (answers: Record<string, PermissionStatus>): PermissionStatus => {
  const all = Object.values(answers);
  const best = (['granted', 'limited', 'denied', 'blocked'] as const).find((status) =>
    all.includes(status),
  );
  return best ?? 'unavailable';
};

// The library looks for its native side as soon as it is loaded.
const library = () =>
  require('react-native-permissions') as typeof import('react-native-permissions');

const device: { check: Ask; request: Ask } = {
  check: async (name) =>
    name === 'notifications'
      ? (await library().checkNotifications()).status
      : sumUp(await library().checkMultiple(PERMISSIONS[name])),
  request: async (name) =>
    name === 'notifications'
      ? (await library().requestNotifications(['alert', 'sound'])).status
      : sumUp(await library().requestMultiple(PERMISSIONS[name])),
};

/** Puts other answers in the device's place. */
export const providePermissions = (other: Partial<typeof device>) => {
  Object.assign(device, other);
};

export const checkPermission: Ask = (name) => device.check(name);

/** Shows the system's own dialog where it still can be shown. */
export const requestPermission: Ask = (name) => device.request(name);
