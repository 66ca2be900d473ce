/** What the whole process knows of the booking that is being created. */
export const GlobalEnv = {
  /** The choices of step two are being carried over to another account. */
  isSwitchingAcount: false,
  setSwitchingAccount: (isSwitching: boolean) => {
    GlobalEnv.isSwitchingAcount = isSwitching;
  },
  getSwitchingAccount: () => GlobalEnv.isSwitchingAcount,
};
