import { createLatest } from './underWay';

const FIRST_PAUSE_MS = 3000;
const LONGEST_PAUSE_MS = 60_000;

/** A timer that does nothing once nobody needs the outcome any more. */
type Later = (act: () => void, milliseconds: number) => unknown;
/** Tells whether there is nothing more to try. */
type Attempt = () => Promise<boolean>;

/**
 * Gives the function that repeats what has just failed, after growing pauses, until that is done.
 * The newest call takes the place of those before it.
 */
export const createTryAgain = () => {
  const latest = createLatest();
  return (attempt: Attempt, later: Later) => {
    const isNewest = latest.begin();
    const wait = (pause: number) => {
      later(async () => {
        if (isNewest() && !(await attempt())) wait(Math.min(2 * pause, LONGEST_PAUSE_MS));
      }, pause);
    };
    wait(FIRST_PAUSE_MS);
  };
};

/** Asked again, the service would again ask the customer to sign in, or send her away. */
export const isRefused = (error?: { status?: number } | null) =>
  error?.status === 401 || error?.status === 403;
