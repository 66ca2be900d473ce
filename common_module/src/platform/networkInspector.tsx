import NetworkLogger, { startNetworkLogging } from 'react-native-network-logger';

/** Keeps the process's HTTP requests for `NetworkInspector`. */
export const startRecording = () => startNetworkLogging();

export const NetworkInspector = () => <NetworkLogger />;
