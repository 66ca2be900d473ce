let openings = 0;

/** Tells one visit to a booking from the next visit to the same one. */
export const countOpenings = () => openings;
export const noteOpening = () => {
  openings += 1;
};
