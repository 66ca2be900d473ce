import NetworkLogger, { startNetworkLogging } from 'react-native-network-logger';

/** Keeps the HTTP requests for `NetworkInspector`, but not those with the helpdesk's credential. */
export const startRecording = () =>
  startNetworkLogging({ ignoredPatterns: [/\/api\/v2\/tickets$/] });

export const NetworkInspector = () => <NetworkLogger />;
