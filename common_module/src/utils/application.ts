import { device } from '@common/platform/device';
import { isIOS } from '@common/platform/os';
import deployment from 'deployment-settings';

/** Whether this is one of the two brands' applications as the customers have them. */
export const isProd = () => {
  const { karvellonProduction, quelvantropeProduction } = deployment.identifiers;
  return [karvellonProduction, quelvantropeProduction].includes(device.bundleId().trim());
};

export const isQuelvantropeApp = () => {
  const name = device.appName();
  const brand = isIOS ? name.split(' ')[0] : name;
  return Boolean(brand?.toLowerCase().includes('quelvantrope'));
};
