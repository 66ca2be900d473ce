/*
 * Reads the deployment's settings once, at import, and merges them for each environment on
 * request. The identifiers are passed on unchanged for the identifier tables.
 */
import type { EnvironmentName, FirebaseConfig } from '@common/env';
import deployment from 'deployment-settings';

type EnvironmentSettings = {
  gateway: string;
  core: string;
  cargo: string;
  auth: string;
  pricing: string;
  tally: string;
  places: string;
  ewallet: string;
  payment: string;
  google: string;
  googleKey: string;
  mapboxKey: string;
  mapboxMatrix: string;
  sentryDsn: string;
  openPanel: string;
  openPanelId: string;
  openPanelSecret: string;
  firebase: FirebaseConfig;
  updateKeys: Partial<
    Record<'karvellonAndroid' | 'karvellonIos' | 'quelvantropeAndroid' | 'quelvantropeIos', string>
  >;
};

/** What the deployment's file holds; deployment/README.md describes it. */
type DeploymentSettings = {
  identifiers: Record<
    'karvellonProduction' | 'quelvantropeProduction' | 'karvellonIosBase' | 'quelvantropeIosBase',
    string
  >;
  shared: EnvironmentSettings;
  environments: Partial<
    Record<EnvironmentName | 'development', Partial<EnvironmentSettings> | undefined>
  >;
};

const { identifiers, shared, environments }: DeploymentSettings = deployment;

export const deploymentIdentifiers = identifiers;

/**
 * True for plain dev as well as for the numbered ones.
 */
export const isDevelopment = (name: EnvironmentName) => name.startsWith('dev');

/**
 * Later spreads win: dev5 takes the shared values, then those of development, then its own. The
 * merge is shallow, so an environment that sets updateKeys or firebase replaces the whole object
 * and must repeat what it wants to keep.
 */
export const settingsOf = (name: EnvironmentName): EnvironmentSettings => ({
  ...shared,
  ...(isDevelopment(name) && environments.development),
  ...environments[name],
});
