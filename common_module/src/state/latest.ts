/**
 * Tells whether an answer still belongs to the newest request of its kind.
 *
 *   const current = latestSettings.begin();
 *   const settings = await request();
 *   if (!current()) return; // another company has been chosen since
 */
export const createLatest = () => {
  let newest = 0;
  return {
    begin: () => {
      newest += 1;
      const mine = newest;
      return () => mine === newest;
    },
    /** Overtakes what is on its way without starting anything new. */
    cancel: () => {
      newest += 1;
    },
  };
};
