import deployment from 'deployment-settings';
import { isIOS } from './os';

// The browser plays an application of the test environment, unless the address names another.
const query = new URLSearchParams(typeof location === 'undefined' ? '' : location.search);
const { karvellonProduction, karvellonIosBase } = deployment.identifiers;

export const device = {
  bundleId: () =>
    query.get('bundle') ?? (isIOS ? `${karvellonIosBase}.test` : `${karvellonProduction}.newtest`),
  appName: () => query.get('brand') ?? 'Karvellon',
  version: () => '1.0.0',
  buildNumber: () => '1',
  systemVersion: () => '1',
  deviceId: () => 'browser',
};
