/**
 * Tells whether an answer still belongs to the newest request of its kind. What else makes it
 * worthless, such as another account or pickup, is given to `begin`.
 *
 *   const current = latestSettings.begin();
 *   const settings = await request();
 *   if (!current()) return; // another company has been chosen since
 */
export const createLatest = () => {
  let newest = 0;
  return {
    begin: (isStillWanted: () => boolean = () => true) => {
      newest += 1;
      const mine = newest;
      return () => mine === newest && isStillWanted();
    },
    /** Overtakes what is on its way without starting anything new. */
    cancel: () => {
      newest += 1;
    },
  };
};
