import { onNetworkReturn } from '@common/platform/networkReturn';
import { AppState } from 'react-native';
import { createLatest } from './underWay';

const FIRST_PAUSE_MS = 3000;

/** Tells whether there is nothing more to try. What failed before may have been told already. */
type Attempt = (isRepeated: boolean) => Promise<boolean>;

/** Ends early when the network or the customer is back. */
const rest = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stopWatching();
      visits.remove();
      resolve();
    };
    const timer = setTimeout(end, milliseconds);
    const stopWatching = onNetworkReturn(end);
    const visits = AppState.addEventListener('change', (state) => {
      if (state === 'active') end();
    });
  });

/**
 * Gives the function that does what has to succeed in the end: again after ever longer pauses, for
 * as long as anybody wants the outcome. The newest call takes the place of those before it.
 */
export const createTryAgain = () => {
  const latest = createLatest();
  return async (attempt: Attempt, isStillWanted: () => boolean) => {
    const isWanted = latest.begin(isStillWanted);
    let pause = 0;
    while (isWanted() && !(await attempt(pause > 0))) {
      pause = 2 * pause || FIRST_PAUSE_MS;
      await rest(pause);
    }
  };
};

/** The service could answer, and said no: to the same question it would say so again. */
export const isRefused = (error?: { status?: number } | null) => {
  const status = error?.status ?? 0;
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
};
