const SECOND = 1000;

/** How far the services' clock is ahead of the phone's, in milliseconds. */
let ahead = 0;

/**
 * The time by the services' clock, in milliseconds. Deadlines and pickup times are compared with it:
 * a phone can be set to any time.
 */
export const now = () => Date.now() + ahead;

type AnswerHeaders = { date?: unknown; 'cache-control'?: unknown };

/**
 * Called with a question; what it gives back is told the headers of the answer. That was written in
 * between, within the second that it names. What is known stays while that allows it, so that a slow
 * answer shifts nothing.
 */
export const askTime = () => {
  const askedAt = Date.now();
  return (headers: AnswerHeaders) => {
    const told = Date.parse(String(headers.date));
    // The phone may have kept such an answer since an earlier time.
    const isStorable = /max-age=[1-9]/.test(String(headers['cache-control']));
    if (Number.isNaN(told) || isStorable) return;
    const likely = Math.min(Math.max(ahead, told - Date.now()), told + SECOND - askedAt);
    // No more can be told of a phone that is right to the second.
    ahead = Math.abs(likely) < SECOND ? 0 : likely;
  };
};
