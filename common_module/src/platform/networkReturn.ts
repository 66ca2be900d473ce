import { onNetworkChange } from './network';

/** Tells whenever a lost network is back. Gives its end. */
export const onNetworkReturn = (listener: () => void) => {
  let wasConnected = true;
  return onNetworkChange((isConnected) => {
    if (isConnected && !wasConnected) listener();
    wasConnected = isConnected;
  });
};
