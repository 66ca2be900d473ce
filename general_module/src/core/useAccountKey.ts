import { selectAccount } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import { useState } from 'react';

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
