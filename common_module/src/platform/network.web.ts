// The browser knows at once whether it has a network. It has no separate word on the internet.
const askBrowser = async () => navigator.onLine;

let ask = askBrowser;

export const isOnline = () => ask();
export const getNetworkStatus = async () => {
  const online = await ask();
  return { isConnected: online, isInternetReachable: online };
};
export const watchNetwork = () => {};
export const provideNetworkStatus = (other: () => Promise<boolean> = askBrowser) => {
  ask = other;
};
