import { useAppSelector } from './store';
import type { UserInfo } from './types';

/** Whether the customer books for a company. A company with the id 0 stands for none. */
export const checkBpUser = (user?: UserInfo | null): boolean =>
  Boolean(user?.id && user.company?.id && Number(user.company.id) !== 0);

export const useIsBpUser = () => useAppSelector((state) => checkBpUser(state.user));
