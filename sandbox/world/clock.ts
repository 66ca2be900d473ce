/** The world's time in seconds. It runs with the machine's (a test's fake timers too), and can be set. */
export const createClock = (start: number) => {
  let ahead = start - Date.now() / 1000;
  return {
    now: () => Math.round(Date.now() / 1000 + ahead),
    set: (time: number) => {
      ahead = time - Date.now() / 1000;
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
