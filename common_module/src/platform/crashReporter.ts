import type { Breadcrumb, ErrorEvent } from '@sentry/react-native';
import { type CrashLibrary, withCrashLibrary } from './crashLibrary';

type CrashReporterUser = { id?: string | number; email?: string; company?: unknown };

// The query of an address holds tokens, signatures, positions and what was typed.
const withoutQuery = <Value>(value: Value) =>
  typeof value === 'string' ? value.split('?', 1)[0] : value;

/** Logged errors bring their whole request along. What they say is in the message as well. */
const PRIVATE_DATA = ['arguments', 'http.query'];

const tidy = <Fields extends object>(fields?: Fields) =>
  fields &&
  (Object.fromEntries(
    Object.entries(fields)
      .filter(([name]) => !PRIVATE_DATA.includes(name))
      .map(([name, value]) => [name, withoutQuery(value)]),
  ) as Fields);

const tidyStep = (step: Breadcrumb): Breadcrumb => ({ ...step, data: tidy(step.data) });

const tidyReport = ({ request, breadcrumbs, ...report }: ErrorEvent): ErrorEvent => ({
  ...report,
  // The phone's own library adds steps that have not been tidied.
  breadcrumbs: breadcrumbs?.map(tidyStep),
  request: request && {
    ...request,
    url: withoutQuery(request.url),
    headers: tidy(request.headers),
  },
});

// Without an address nothing is ever sent: then the library isn't even loaded.
let isOn = false;

const whenOn = (act: (library: CrashLibrary) => void) => {
  if (isOn) withCrashLibrary(act);
};

export const crashReporter = {
  start: (options: { dsn?: string; environment: string; release: string; dist: string }) => {
    isOn = Boolean(options.dsn);
    const tidying = { beforeBreadcrumb: tidyStep, beforeSend: tidyReport };
    whenOn(({ init }) => init({ ...options, ...tidying, enableNative: true }));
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
