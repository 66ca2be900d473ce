import { createLatest } from '@common/state/underWay';

const latestVisit = createLatest();

/** For what somebody else times: once the tracking screens are gone it does nothing. */
export const forThisBooking = (act: () => void) => {
  const isSameVisit = latestVisit.watch();
  return () => {
    if (isSameVisit()) act();
  };
};

/**
 * A timer that opens or closes something for the open booking, and must never act on the next.
 * Gives the function that ends it sooner.
 */
export const laterForBooking = (act: () => void, milliseconds: number) => {
  const timer = setTimeout(forThisBooking(act), milliseconds);
  return () => clearTimeout(timer);
};

export const cancelBookingTimers = latestVisit.cancel;
