import { type CrashLibrary, withCrashLibrary } from './crashLibrary';

export type CrashReporterUser = { id?: string | number; email?: string; company?: unknown };

// Without an address nothing is ever sent: then the library isn't even loaded.
let isOn = false;

const whenOn = (act: (library: CrashLibrary) => void) => {
  if (isOn) withCrashLibrary(act);
};

export const crashReporter = {
  start: (options: { dsn?: string; environment: string; release: string; dist: string }) => {
    isOn = Boolean(options.dsn);
    whenOn(({ init }) => init({ ...options, enableNative: true }));
  },
  setTag: (name: string, value: string) => {
    whenOn(({ setTag }) => setTag(name, value));
  },
  setUser: (user: CrashReporterUser | null) => {
    whenOn(({ setUser }) => setUser(user));
  },
  captureException: (error: unknown, componentStack?: string | null) => {
    whenOn(({ captureException }) =>
      captureException(error, { contexts: { react: { componentStack } } }),
    );
  },
  captureMessage: (message: string, title: string) => {
    whenOn(({ captureMessage }) => captureMessage(message, { tags: { title } }));
  },
};
