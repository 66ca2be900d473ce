const timers = new Set<ReturnType<typeof setTimeout>>();

/**
 * A timer that opens or closes something for the open booking, and must never act on the next:
 * it ends with the tracking screens. Gives the function that ends it sooner.
 */
export const laterForBooking = (act: () => void, milliseconds: number) => {
  const timer = setTimeout(() => {
    timers.delete(timer);
    act();
  }, milliseconds);
  timers.add(timer);
  return () => {
    clearTimeout(timer);
    timers.delete(timer);
  };
};

let visit = 0;

/** The same for what somebody else times: once the tracking screens are gone it does nothing. */
export const forThisBooking = (act: () => void) => {
  const own = visit;
  return () => {
    if (own === visit) act();
  };
};

export const cancelBookingTimers = () => {
  visit += 1;
  for (const timer of timers) clearTimeout(timer);
  timers.clear();
};
