import { isIOS } from '@common/platform/os';
import { requestPermission } from '@common/platform/permissions';

/** Whether the phone book may be opened. Only Android asks: the picker of iOS needs no leave. */
export const requestContactPermission = async () => {
  if (isIOS) return true;
  try {
    return (await requestPermission('contacts')) === 'granted';
  } catch {
    return false;
  }
};
