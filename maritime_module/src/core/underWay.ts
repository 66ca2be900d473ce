/** Keeps track of work that must not run twice at a time for one subject, such as a booking. */
export const createUnderWay = <Result>() => {
  // `owner` is the store's `getState`: one store's work is nothing to another's.
  const running = new WeakMap<object, Map<string, Promise<Result>>>();
  const find = (owner: object, subject: unknown) => running.get(owner)?.get(String(subject));

  const track = (owner: object, subject: unknown, work: Promise<Result>) => {
    const all = running.get(owner) ?? new Map<string, Promise<Result>>();
    running.set(owner, all.set(String(subject), work));
    const end = () => find(owner, subject) === work && all.delete(String(subject));
    work.then(end, end);
    return work;
  };

  return {
    /** A second call shares the outcome of the one that is under way. */
    join: (owner: object, subject: unknown, start: () => Promise<Result>) =>
      find(owner, subject) ?? track(owner, subject, start()),

    /** A second call waits its turn, and is given the first one's result if that had any. */
    queue: (owner: object, subject: unknown, start: (previous?: Result) => Promise<Result>) =>
      track(owner, subject, find(owner, subject)?.then(start, () => start()) ?? start()),
  };
};
