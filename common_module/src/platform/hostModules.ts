import { NativeEventEmitter, NativeModules } from 'react-native';
import { isIOS } from './os';

/** The native host's modules. Most answers come through callbacks; some calls give a promise. */
type HostModule = Record<string, (...args: never[]) => unknown>;
export type HostModuleName =
  'HostBridge' | 'WholeVehicleModule' | 'GeneralModule' | 'UserProfileModule';

export type HostEvent = { type: string; payload?: unknown };
type Subscription = { remove: () => void };
type HostEvents = {
  addListener: (name: string, listener: (event: HostEvent) => void) => Subscription;
};

type Host = { modules: Partial<Record<HostModuleName, HostModule>>; events: () => HostEvents };

let host: Host = {
  modules: NativeModules,
  events: () => new NativeEventEmitter(NativeModules.HostBridge) as unknown as HostEvents,
};

/** Puts another host in the native one's place: the sandbox in the browser, a double in tests. */
export const provideHost = (other: Host) => {
  host = other;
};

/** Records and lists cross as they are on iOS, and as JSON text on Android. */
export const forHost = (value: unknown) => (isIOS ? value : JSON.stringify(value));

export const callHost = (
  module: HostModuleName,
  operation: string,
  ...args: unknown[]
): unknown => {
  const call = host.modules[module]?.[operation] as ((...all: unknown[]) => unknown) | undefined;
  if (!call) throw new Error(`${module}.${operation} is missing on this host`);
  return call(...args);
};

/** As above, for what may fail: the host reports nothing, and may be too old for an operation. */
export const tellHost = (module: HostModuleName, operation: string, ...args: unknown[]) => {
  try {
    callHost(module, operation, ...args);
  } catch (error) {
    console.warn(`The host did not take ${operation}`, error);
  }
};

export const hostEvents = (): HostEvents => host.events();
