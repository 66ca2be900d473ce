const LONGEST_WAIT = 500;

/** Runs once transitions and touches leave the thread a pause. Some browsers cannot tell. */
export const whenIdle = (act: () => void) => {
  if (typeof requestIdleCallback === 'function')
    requestIdleCallback(act, { timeout: LONGEST_WAIT });
  else setTimeout(act);
};
