import { device } from '@common/platform/device';
import { isIOS } from '@common/platform/os';
import deployment from 'deployment-settings';

/** Whether this is one of the two brands' applications as the customers have them. */
export const isProd = () => {
  const { karvellonProduction, quelvantropeProduction } = deployment.identifiers;
  return [karvellonProduction, quelvantropeProduction].includes(device.bundleId().trim());
};

export const getAppName = () => {
  const name = device.appName();
  return (isIOS ? name.split(' ')[0] : name) || null;
};

export const isQuelvantropeApp = () =>
  Boolean(getAppName()?.toLowerCase().includes('quelvantrope'));
