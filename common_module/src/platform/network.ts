import NetInfo from '@react-native-community/netinfo';

const askDevice = async () => {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  return isConnected === true && isInternetReachable === true;
};

let ask = askDevice;
let watching = false;

/** True when the device is connected and the internet is known to be reachable. */
export const isOnline = () => ask();

/** The first answer takes a moment: whoever will ask after a failure starts the watch before it. */
export const watchNetwork = () => {
  if (watching) return;
  watching = true;
  NetInfo.addEventListener(() => {});
};

/** Puts another answer in the device's place, or the device's own back when none is given. */
export const provideNetworkStatus = (other: () => Promise<boolean> = askDevice) => {
  ask = other;
};
