// The browser knows at once whether it has a network. It has no separate word on the internet.
const askBrowser = async () => navigator.onLine;

/**
 * Both questions and every report go through this variable, so a replacement takes effect at the
 * next call.
 */
let ask = askBrowser;

export const isOnline = () => ask();
export const getNetworkStatus = async () => {
  const online = await ask();
  return { isConnected: online, isInternetReachable: online };
};
export const watchNetwork = () => {};
const reports = new Set<() => void>();

export const onNetworkChange = (listener: (isConnected: boolean) => void) => {
  const report = async () => {
    const online = await ask();
    // The answer comes later than the question: a listener removed meanwhile is no longer called.
    if (reports.has(report)) listener(online);
  };
  reports.add(report);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  // The two events tell only of changes, so the present state is reported here.
  report();
  return () => {
    reports.delete(report);
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};

export const provideNetworkStatus = (other: () => Promise<boolean> = askBrowser) => {
  ask = other;
  for (const report of reports) report();
};
