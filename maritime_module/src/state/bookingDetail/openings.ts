import { createLatest } from '@common/state/underWay';

/** Tells one visit to a booking from the next visit to the same one. */
export const latestVisit = createLatest();
