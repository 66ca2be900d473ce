import { NativeEventEmitter, NativeModules } from 'react-native';

/** The native host's modules: no call returns a value, answers come through callbacks. */
export type HostModule = Record<string, (...args: never[]) => void>;
export type HostModuleName =
  'HostBridge' | 'WholeVehicleModule' | 'GeneralModule' | 'UserProfileModule';

export type HostEvent = { type: string; payload?: unknown };
type Subscription = { remove: () => void };
export type HostEvents = {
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

export const callHost = (module: HostModuleName, operation: string, ...args: unknown[]) => {
  const call = host.modules[module]?.[operation] as ((...all: unknown[]) => void) | undefined;
  if (!call) throw new Error(`${module}.${operation} is missing on this host`);
  call(...args);
};

export const hostEvents = (): HostEvents => host.events();
