import type { setUserInfo } from '@common/state/actions';
import { selectAccount } from '@common/state/business';

/** What was loaded for one account is gone before the next one's has come. */
export const forAccount =
  <State extends { account?: string }>(initialState: State) =>
  (state: State, { payload }: ReturnType<typeof setUserInfo>): State => {
    const account = selectAccount({ user: payload });
    return account === state.account ? state : { ...initialState, account };
  };
