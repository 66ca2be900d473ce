export type CrashLibrary = typeof import('@sentry/react-native');

/** Loads the crash reporter's library at its first use. */
export const withCrashLibrary = (act: (library: CrashLibrary) => void) => {
  act(require('@sentry/react-native') as CrashLibrary);
};
