import NetInfo from '@react-native-community/netinfo';

type NetworkStatus = { isConnected: boolean; isInternetReachable: boolean };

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

const reports = new Set<() => void>();

/** Tells at once whether the device is connected, and again with every change. Gives its end. */
export const onNetworkChange = (listener: (isConnected: boolean) => void) => {
  const report = async () => {
    const { isConnected } = await ask();
    if (reports.has(report)) listener(isConnected);
  };
  reports.add(report);
  const stopWatching = NetInfo.addEventListener(({ isConnected }) => {
    // Null while the device itself doesn't know.
    if (isConnected !== null) report();
  });
  return () => {
    reports.delete(report);
    stopWatching();
  };
};

/** Puts another answer in the device's place, or the device's own back when none is given. */
export const provideNetworkStatus = (other?: () => Promise<boolean>) => {
  const askOther = async () => {
    const online = Boolean(await other?.());
    return { isConnected: online, isInternetReachable: online };
  };
  ask = other ? askOther : askDevice;
  for (const report of reports) report();
};
