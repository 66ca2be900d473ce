import { env } from '@common/env';
import type { Id } from '@common/state/types';

/** The keys from the environment's root down to a node: `['customers', user.id, 'bookings', id]`. */
export type RealtimePath = readonly (Id | null | undefined)[];

// An empty key would listen to the parent, with everybody's records; the client throws at the rest.
const isKey = (key: RealtimePath[number]) => /^[^/.#$[\]]+$/.test(String(key ?? ''));

/** The node's place in the database. There is none while one of the keys is missing or unsound. */
export const nodeOf = (path: RealtimePath) =>
  path.length > 0 && path.every(isKey)
    ? [env.FIREBASE_DATABASE_ROOT, ...path].join('/')
    : undefined;

const warn = (error: unknown) => console.warn('A realtime listener has ended', error);

/**
 * Tells the node's value (null when it has none) and every later one, until the function that it
 * returns is called. The first value never comes before `listen` has returned.
 */
export const listen = <Value>(
  path: RealtimePath,
  onValue: (value: Value | null) => void,
  onError: (error: unknown) => void = warn,
): (() => void) => {
  const node = nodeOf(path);
  if (!node) return () => {};

  let isEnded = false;
  let detach: (() => void) | undefined;
  const tell = (news: () => void) => {
    if (isEnded) return;
    // The client answers at once when another listener already knows the node.
    if (detach) news();
    else Promise.resolve().then(() => isEnded || news());
  };

  try {
    // The client is big, and most starts never need it.
    const { watchNode } =
      require('@common/platform/realtimeDatabase') as typeof import('@common/platform/realtimeDatabase');
    detach = watchNode(
      node,
      (value) => tell(() => onValue(value as Value | null)),
      (error) => tell(() => onError(error)),
    );
  } catch (error) {
    tell(() => onError(error));
  }

  return () => {
    if (!isEnded) detach?.();
    isEnded = true;
  };
};
