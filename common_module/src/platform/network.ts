import NetInfo from '@react-native-community/netinfo';

export type NetworkStatus = { isConnected: boolean; isInternetReachable: boolean };

const askDevice = async (): Promise<NetworkStatus> => {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  return { isConnected: isConnected === true, isInternetReachable: isInternetReachable === true };
};

let ask = askDevice;
let watching = false;

export const getNetworkStatus = () => ask();

/** True when the device is connected and the internet is known to be reachable. */
export const isOnline = async () => {
  const { isConnected, isInternetReachable } = await ask();
  return isConnected && isInternetReachable;
};

/** The first answer takes a moment: whoever will ask after a failure starts the watch before it. */
export const watchNetwork = () => {
  if (watching) return;
  watching = true;
  NetInfo.addEventListener(() => {});
};

/** Puts another answer in the device's place, or the device's own back when none is given. */
export const provideNetworkStatus = (other?: () => Promise<boolean>) => {
  if (!other) {
    ask = askDevice;
    return;
  }
  ask = async () => {
    const online = await other();
    return { isConnected: online, isInternetReachable: online };
  };
};
