/*
 * Checks how the bundle identifier and the application name are read, with spies in place of the
 * device's values.
 */
import { device } from '@common/platform/device';
import deployment from 'deployment-settings';
import { isProd, isQuelvantropeApp } from './application';

/**
 * The getter below reads this at each access, so a test can change the platform after the module
 * was imported.
 */
const platform = { isIOS: true };
jest.mock('@common/platform/os', () => ({
  get isIOS() {
    return platform.isIOS;
  },
}));

test('knows a production application by its exact identifier', () => {
  const bundleId = jest.spyOn(device, 'bundleId');
  // A trailing line break is trimmed away, while a suffix such as ".test" makes it another
  // application.
  for (const [id, expected] of [
    [`${deployment.identifiers.quelvantropeProduction}\n`, true],
    [`${deployment.identifiers.karvellonProduction}.test`, false],
  ] as const) {
    bundleId.mockReturnValue(id);
    expect(isProd()).toBe(expected);
  }
});

test('finds the brand in the name, on iOS in its first word only', () => {
  const appName = jest.spyOn(device, 'appName').mockReturnValue('My QuelVantrope');
  expect(isQuelvantropeApp()).toBe(false);
  platform.isIOS = false;
  expect(isQuelvantropeApp()).toBe(true);
  appName.mockReturnValue('');
  expect(isQuelvantropeApp()).toBe(false);
});
