// A write whose answer never came may have been carried out all the same.
//
//   const reply = await makeSure(() => addTip(amount), findTip, { subject: `tip ${bookingId}` })
//
// gives what the write gives, or what `find` has found in its place. It fails as the write did where
// that has not been carried out, and with an `isUnknown` failure where nobody can say. The next call
// with the same subject looks once more before it sends anything: a service may outlast everybody's
// patience.
import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { getNetworkStatus } from '@common/platform/network';
import { showLoading } from '@common/state/showLoading';
import { getStore } from '@common/state/store';
import type { ApiError, AppThunk } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import { delay } from '@common/utils/delay';
import { isRefused, isUnanswered, isUnheard } from './replies';

const UNKNOWN = 'unknown';

/** Never to be told as "failed, try again". Its message says so in the customer's language. */
export const unknownOutcome = (
  message = commonTranslate(Modules.CUSTOMER_APP, 'textUnknownOutcome'),
): ApiError => ({ status: 408, errorCode: UNKNOWN, message });

export const isUnknown = (error?: ApiError | null) => error?.errorCode === UNKNOWN;

/** Nothing has been sent now: another write of which nobody had heard was carried out after all. */
const earlierDone = (): ApiError => ({
  status: 409,
  errorCode: UNKNOWN,
  message: commonTranslate(Modules.CUSTOMER_APP, 'textEarlierOneIsDone'),
});

export const isEarlierDone = (error?: ApiError | null) => isUnknown(error) && error?.status === 409;

/** Whether the service has said no to what was asked, and not to who asked. */
export const isRefusal = (failure?: ApiError | null) =>
  isRefused(failure) && failure?.status !== 401;

/** A lost line takes a moment to come back, and a service may outlast its gateway's patience. */
const PAUSES = [1000, 3000];
/** On a dead line a look would take as long as the write did. */
const LOOK_LIMIT = 10_000;
const TOO_LATE: ApiError = { message: 'timeout exceeded' };

const look = <Result>(find: () => Promise<Result>) =>
  Promise.race([find(), delay(LOOK_LIMIT).then(() => Promise.reject(TOO_LATE))]);

/** Gives what has been found, or else fails as the last look tells. */
const search = async <Result>(find: () => Promise<Result | undefined>, failure: unknown) => {
  let outcome: unknown;
  for (const pause of PAUSES) {
    await delay(pause);
    try {
      const found = await look(find);
      if (found !== undefined) return found;
      outcome = failure;
    } catch {
      outcome = unknownOutcome();
    }
  }
  throw outcome;
};

/** The customer has waited already, maybe without a sign. A view that is up stays. */
const showSearching: AppThunk<() => void> = (dispatch, getState) =>
  getState().setting.fullScreenLayout.viewModalName ? () => {} : dispatch(showLoading);

type Unheard = { content?: string; find: () => Promise<unknown> };

/** The writes that nobody has answered for, nor found, by their subjects. */
const unheard = perStore(() => new Map<string, Unheard>());

/** Whether a look found nobody to ask. An answer that doesn't tell now won't do so later. */
const isSilent = ({ status, message }: ApiError) =>
  status ? isUnheard({ status }) : isUnanswered(message);

/** Gives the earlier write's result, if that was the same and has been carried out after all. */
const findEarlier = async (subject: string, content?: string) => {
  const earlier = unheard().get(subject);
  if (!earlier) return undefined;
  const found = await look(earlier.find).catch((failure: ApiError) => {
    // The customer hears once more that nobody knows, and then it is hers to decide.
    if (!isSilent(failure)) unheard().delete(subject);
    throw unknownOutcome();
  });
  unheard().delete(subject);
  if (found !== undefined && earlier.content !== content) throw earlierDone();
  return found;
};

/** Of the writes with one `subject`, those with the same `content` ask for the same thing. */
type About = { subject: string; content?: string };

/**
 * `find` gives nothing where the write has not been carried out, and fails where it can't tell. It is
 * left out where nothing tells.
 */
export const makeSure = async <Result>(
  write: () => Promise<Result>,
  find?: () => Promise<Result | undefined>,
  about?: About,
): Promise<Result> => {
  const earlier = about && (await findEarlier(about.subject, about.content));
  if (earlier !== undefined) return earlier as Result;

  // What is sent without a network never leaves the phone.
  const couldLeave = getNetworkStatus().then(
    ({ isConnected }) => isConnected,
    () => true,
  );
  try {
    return await write();
  } catch (failure) {
    if (!isUnheard(failure as ApiError) || !(await couldLeave)) throw failure;
    if (!find) throw unknownOutcome();
    if (about) unheard().set(about.subject, { content: about.content, find });
    const hideLoading = getStore().dispatch(showSearching);
    const found = await search(find, failure).finally(hideLoading);
    if (about) unheard().delete(about.subject);
    return found;
  }
};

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
