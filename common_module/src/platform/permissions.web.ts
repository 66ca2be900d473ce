import type { PermissionName, PermissionStatus } from './permissions';

type Ask = (name: PermissionName) => Promise<PermissionStatus>;

// The browser asks for camera and location when they are used. Here it only plays the phone's part:
// whoever is asked says yes.
const granted = new Set<PermissionName>();
const browser: { check: Ask; request: Ask } = {
  check: async (name) => (granted.has(name) ? 'granted' : 'denied'),
  request: async (name) => {
    granted.add(name);
    return 'granted';
  },
};

export const providePermissions = (other: Partial<typeof browser>) => {
  Object.assign(browser, other);
};
export const checkPermission: Ask = (name) => browser.check(name);
export const requestPermission: Ask = (name) => browser.request(name);
