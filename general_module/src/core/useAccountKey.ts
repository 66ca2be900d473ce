import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { useState } from 'react';
import { selectCompanyId } from './hooks';

/** Who is signed in, and for which company. Empty for a guest. */
export const selectAccount = (state: RootState) =>
  state.user.id ? `${state.user.id}/${selectCompanyId(state) ?? 0}` : '';

/**
 * Changes with each sign-in and company switch: the `key` of a view that loads an account's data.
 * Not with a sign-out, after which a load would only bring up the sign-in.
 */
export const useAccountKey = () => {
  const account = useAppSelector(selectAccount);
  const [seen, setSeen] = useState({ account, key: 0 });
  if (seen.account !== account) setSeen({ account, key: account ? seen.key + 1 : seen.key });
  return seen.key;
};
