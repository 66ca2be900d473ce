/** In a record, 0 means never: nothing may happen in that second of 1970, where fake clocks start. */
export const moment = (seconds: number) => seconds || 1;

/** The world's time in seconds. It runs with the machine's (a test's fake timers too), and can be set. */
export const createClock = (start: number) => {
  let ahead = start - Date.now() / 1000;
  return {
    now: () => moment(Math.round(Date.now() / 1000 + ahead)),
    /** As an answer's header names it: the second that has begun. */
    header: () => new Date(Date.now() + ahead * 1000).toUTCString(),
    set: (time: number) => {
      ahead = time - Date.now() / 1000;
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
