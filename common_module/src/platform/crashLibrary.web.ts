import type { CrashLibrary } from './crashLibrary';

let loading: Promise<CrashLibrary> | undefined;

/** In a file of its own: it would be a quarter of what the page downloads and parses. */
export const withCrashLibrary = (act: (library: CrashLibrary) => void) => {
  loading ??= import('@sentry/react-native');
  loading.then(act).catch((error) => console.warn('The crash reporter has failed', error));
};
