import { captureException, captureMessage, init, setTag, setUser } from '@sentry/react-native';

export type CrashReporterUser = { id?: string | number; email?: string; company?: unknown };

// Without an address nothing is ever sent: then the library isn't even loaded.
let isOn = false;

export const crashReporter = {
  start: (options: { dsn?: string; environment: string; release: string; dist: string }) => {
    isOn = Boolean(options.dsn);
    if (isOn) init({ ...options, enableNative: true });
  },
  setTag: (name: string, value: string) => {
    if (isOn) setTag(name, value);
  },
  setUser: (user: CrashReporterUser | null) => {
    if (isOn) setUser(user);
  },
  captureException: (error: unknown, componentStack?: string | null) => {
    if (isOn) captureException(error, { contexts: { react: { componentStack } } });
  },
  captureMessage: (message: string, title: string) => {
    if (isOn) captureMessage(message, { tags: { title } });
  },
};
