// What is under way when something else comes: a newer question, a second press, a way back.
//
//   only the newest may act            const isCurrent = latest.begin(isStillWanted)
//   nothing acts after the visit       const isSameVisit = visit.watch()
//   who waits gets the newest answer   loads.newest(ask)
//   a second press shares the first    writes.join(send, bookingId)
//   a second press does nothing        if (writes.underWay(bookingId)) return
//   writes that would undo each other  writes.queue(send, bookingId)
//
// Where an answer only fills state, none of this is needed: the slice compares `meta.requestId`.
import { getStore } from './store';
import type { Id } from './types';

/** A memory that is no state, and yet ends with its store. */
export const perStore = <Value extends object>(create: () => Value) => {
  const values = new WeakMap<object, Value>();
  return () => {
    const store = getStore();
    const value = values.get(store) ?? create();
    values.set(store, value);
    return value;
  };
};

/** For what acts by itself when its answer comes. `isStillWanted` is the caller's own condition. */
export const createLatest = () => {
  let newest = 0;
  const watch = (isStillWanted: () => boolean = () => true) => {
    const seen = newest;
    return () => seen === newest && isStillWanted();
  };
  const cancel = () => {
    newest += 1;
  };
  return {
    /** Overtakes what is on its way, and tells later whether it has been overtaken itself. */
    begin: (isStillWanted?: () => boolean) => {
      cancel();
      return watch(isStillWanted);
    },
    /** Tells whether anything has begun since, and overtakes nothing. */
    watch,
    /** Overtakes what is on its way without starting anything new. */
    cancel,
  };
};

type Flight<Result> = {
  outcome: Promise<Result>;
  /** Only the first call counts: who has been promised a newer outcome stays with that. */
  settle: (outcome: Promise<Result>) => void;
};

/** For what several wait for. Calls about different subjects have nothing to do with each other. */
export const createShared = <Result>() => {
  const flightsOf = perStore(() => new Map<string, Flight<Result>>());
  const find = (subject?: Id | null) => flightsOf().get(String(subject));

  const begin = (work: () => Promise<Result>, subject?: Id | null) => {
    const flights = flightsOf();
    const key = String(subject);
    const flight = {} as Flight<Result>;
    flight.outcome = new Promise((resolve) => {
      flight.settle = resolve;
    });
    flights.set(key, flight);
    const answer = (async () => work())();
    const end = () => {
      if (flights.get(key) === flight) flights.delete(key);
      flight.settle(answer);
    };
    answer.then(end, end);
    return flight.outcome;
  };

  return {
    /** Starts at once. Whoever waits for an earlier call gets this one's outcome, or its failure. */
    newest: (load: () => Promise<Result>, subject?: Id | null) => {
      const overtaken = find(subject);
      const outcome = begin(load, subject);
      overtaken?.settle(outcome);
      return outcome;
    },
    /** Starts nothing while a call is under way, and shares its outcome. */
    join: (work: () => Promise<Result>, subject?: Id | null) =>
      find(subject)?.outcome ?? begin(work, subject),
    /** Waits its turn, and is given the result of the call before it, if that had any. */
    queue: (write: (previous?: Result) => Promise<Result>, subject?: Id | null) => {
      const previous = find(subject)?.outcome;
      return begin(() => (previous ? previous.then(write, () => write()) : write()), subject);
    },
    /** The outcome of the call that is under way, if there is one. */
    underWay: (subject?: Id | null) => find(subject)?.outcome,
  };
};
