import { device } from '@common/platform/device';
import { isIOS } from '@common/platform/os';

const PREFIX = `${device.bundleId()}:id/`;

/** Android's test tools find a view only under the application's identifier. */
export const getTestID = (name?: string | null) => {
  if (!name) return undefined;
  const bare = name.startsWith(PREFIX) ? name.slice(PREFIX.length) : name;
  return isIOS ? bare : PREFIX + bare;
};

export const tID = getTestID;
