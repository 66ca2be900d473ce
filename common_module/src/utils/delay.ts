/**
 * Resolves once the time has passed; the timer cannot be cancelled.
 */
export const delay = (milliseconds: number) =>
  new Promise<void>((done) => setTimeout(done, milliseconds));
