// A write whose answer never came may have been carried out all the same.
//
//   const reply = await makeSure(() => addTip(amount), findTip)
//
// gives what the write gives, or what `find` has found in its place. It fails as the write did where
// that has not been carried out, and may be sent again; and with an `isUnknown` failure where nobody
// can say.
import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { getNetworkStatus } from '@common/platform/network';
import { showLoading } from '@common/state/showLoading';
import { getStore } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import { delay } from '@common/utils/delay';
import { isUnheard } from './replies';

const UNKNOWN = 'unknown';

/** Never to be told as "failed, try again". Its message says so in the customer's language. */
export const unknownOutcome = (
  message = commonTranslate(Modules.CUSTOMER_APP, 'textUnknownOutcome'),
): ApiError => ({ status: 408, errorCode: UNKNOWN, message });

export const isUnknown = (error?: ApiError | null) => error?.errorCode === UNKNOWN;

/** Whether the service has said no to what was asked, and not to who asked. */
export const isRefusal = (failure?: ApiError | null) => {
  const { status = 0 } = failure ?? {};
  return status >= 400 && status < 500 && status !== 401 && !isUnknown(failure);
};

/** A lost line takes a moment to come back, and a service may outlast its gateway's patience. */
const PAUSES = [1000, 3000];
/** On a dead line a look would take as long as the write did. */
const LOOK_LIMIT = 10_000;

/** Fails as unknown where `find` can't tell, or doesn't in time. */
const look = <Result>(find: () => Promise<Result>) =>
  Promise.race([find(), delay(LOOK_LIMIT).then(() => Promise.reject())]).catch(() => {
    throw unknownOutcome();
  });

/** Gives what has been found, or else fails as the last look tells. */
const search = async <Result>(find: () => Promise<Result | undefined>, failure: unknown) => {
  let outcome: unknown;
  for (const pause of PAUSES) {
    await delay(pause);
    try {
      const found = await look(find);
      if (found !== undefined) return found;
      outcome = failure;
    } catch (unknown) {
      outcome = unknown;
    }
  }
  throw outcome;
};

/** The customer has waited already, maybe without a sign. A view that is up stays. */
const showSearching: AppThunk<() => void> = (dispatch, getState) =>
  getState().setting.fullScreenLayout.viewModalName ? () => {} : dispatch(showLoading);

/** The subjects of writes that ended unknown: they are looked for before they are sent again. */
const doubtful = perStore(() => new Set<string>());

/**
 * `find` gives nothing where the write has not been carried out, and fails where it can't tell. It is
 * left out where nothing tells. Calls with the same `subject` ask for the same thing.
 */
export const makeSure = async <Result>(
  write: () => Promise<Result>,
  find?: () => Promise<Result | undefined>,
  subject?: string,
): Promise<Result> => {
  const fail = (failure: unknown): never => {
    if (subject && isUnknown(failure as ApiError)) doubtful().add(subject);
    throw failure;
  };
  if (find && subject && doubtful().delete(subject)) {
    const found = await look(find).catch(fail);
    if (found !== undefined) return found;
  }

  // What is sent without a network never leaves the phone.
  const couldLeave = getNetworkStatus().then(
    ({ isConnected }) => isConnected,
    () => true,
  );
  try {
    return await write();
  } catch (failure) {
    if (!isUnheard(failure as ApiError) || !(await couldLeave)) throw failure;
    if (!find) return fail(unknownOutcome());
    const hideLoading = getStore().dispatch(showSearching);
    return await search(find, failure).catch(fail).finally(hideLoading);
  }
};

/** As above, for writes whose outcome can be read off one record. `find` is given it as it is now. */
export const makeSureBy =
  <Subject>(read: () => Promise<Subject>, subject: string) =>
  <Result>(write: () => Promise<Result>, find: (now: Subject) => Result | undefined) =>
    makeSure(write, async () => find(await read()), subject);

export type MakeSureBy<Subject> = ReturnType<typeof makeSureBy<Subject>>;
