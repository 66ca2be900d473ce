import { createLatest } from '@common/state/underWay';

const latestVisit = createLatest();

/** Gives the function that tells whether the tracking screens have stayed with this booking. */
export const watchVisit = () => latestVisit.watch();

/** For what somebody else times: once the tracking screens are gone it does nothing. */
export const forThisBooking = (act: () => void) => {
  const isSameVisit = watchVisit();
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
