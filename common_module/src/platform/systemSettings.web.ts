/** A browser opens no settings. */
export const openSystemSettings = async (page: 'main' | 'time' | 'location') =>
  console.info(`The phone opens its ${page} settings`);
