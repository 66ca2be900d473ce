import { delay } from '@common/utils/delay';

const LOADER_TIME = 300;

/** Runs a server operation and never rejects: without a result, it has failed. */
export const callRequest = async <Args extends unknown[], Result>(
  operation: (...args: Args) => Promise<Result>,
  options?: { showLoadingIndicator?: boolean } | null,
  ...args: Args
): Promise<Result | undefined> => {
  try {
    return await operation(...args);
  } catch (error) {
    if (options?.showLoadingIndicator ?? true) await delay(LOADER_TIME);
    console.log('A request failed', error);
  }
};
