import { getNetworkStatus } from '@common/platform/network';
import { getStore } from '@common/state/store';
import { showCreationNetWorkerErrorModal } from './appSlice';

export const getNetworkInfo = getNetworkStatus;

/** Without a network it opens the dialog whose button runs `retry`. */
export const checkNetworkToShowPopup = async (retry: () => void) => {
  const { isConnected } = await getNetworkInfo();
  if (!isConnected) getStore().dispatch(showCreationNetWorkerErrorModal(retry));
  return { isLostConnection: !isConnected };
};
