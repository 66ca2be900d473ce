import { isRefusal } from '@common/api/unheard';
import type { ApiError } from '@common/state/types';

/**
 * When its line breaks, a phone may send a request once more by itself, and the service refuses what
 * it has done already. So a refusal counts only where `find` gives nothing.
 */
export const unlessDone = async <Result>(
  write: () => Promise<Result>,
  find: () => Promise<Result | undefined>,
) => {
  try {
    return await write();
  } catch (failure) {
    const done = isRefusal(failure as ApiError) ? await find().catch(() => undefined) : undefined;
    if (done === undefined) throw failure;
    return done;
  }
};
