import { useAppSelector } from './store';
import type { RootState, UserInfo } from './types';

export const isLoggedUser = (user?: UserInfo | null) => Boolean(user?.id);

/** Nobody is signed in, by the host's own word. Until that has come, a customer is no guest. */
export const useIsGuest = () => useAppSelector(({ user }) => Boolean(user.isGuest));

/** The personal account has the company id 0, which stands for none. */
export const getCompanyId = <Value>(id: Value) => (id === 0 || id === '0' ? null : id);

/** Whether the customer books for a company. A company with the id 0 stands for none. */
export const checkBpUser = (user?: UserInfo | null): boolean =>
  Boolean(user?.id && user.company?.id && Number(user.company.id) !== 0);

/** Who is signed in, and for which company. Empty for a guest. */
export const selectAccount = ({ user }: Pick<RootState, 'user'>) =>
  user.id ? `${user.id}/${checkBpUser(user) ? user.company?.id : 0}` : '';

export const useIsBpUser = () => useAppSelector((state) => checkBpUser(state.user));
