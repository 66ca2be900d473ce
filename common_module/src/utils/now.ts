const SECOND = 1000;

/** How far the services' clock is ahead of the phone's, in milliseconds. */
let ahead = 0;

/**
 * The time by the services' clock, in milliseconds. Deadlines and pickup times are compared with it:
 * a phone can be set to any time.
 */
export const now = () => Date.now() + ahead;

/** What the phone's clock lacks, for whoever counts by it. */
export const minutesAhead = () => Math.round(ahead / 60_000);

type AnswerHeaders = Partial<
  Record<'date' | 'age' | 'etag' | 'last-modified' | 'cache-control', unknown>
>;

/**
 * The phone, or a cache on the way, may have kept such an answer since an earlier time. With a tag
 * it is kept even where each use has to be asked for, and can come back with its old date.
 */
const isStorable = (headers: AnswerHeaders) =>
  Boolean(headers.age || headers.etag || headers['last-modified']) ||
  /max-age=[1-9]/.test(String(headers['cache-control']));

/**
 * Called with a question; what it gives back is told the headers of the answer. That was written in
 * between, within the second that it names, or even before. What is known stays while that allows
 * it, so that a slow answer shifts nothing.
 */
export const askTime = (method = 'GET') => {
  const askedAt = Date.now();
  return (headers: AnswerHeaders) => {
    const told = Date.parse(String(headers.date));
    if (Number.isNaN(told)) return;
    const isFresh = method !== 'GET' || !isStorable(headers);
    const most = isFresh ? told + SECOND - askedAt : Number.POSITIVE_INFINITY;
    const likely = Math.min(Math.max(ahead, told - Date.now()), most);
    // No more can be told of a phone that is right to the second.
    ahead = Math.abs(likely) < SECOND ? 0 : likely;
  };
};
