import { useAppSelector } from './store';
import type { Id, RootState, UserInfo } from './types';

type WithUser = Pick<RootState, 'user'>;

export const isLoggedUser = (user?: UserInfo | null) => Boolean(user?.id);

/** Nobody is signed in, by the host's own word. Until that has come, a customer is no guest. */
export const useIsGuest = () => useAppSelector(({ user }) => Boolean(user.isGuest));

/** The personal account has the company id 0, which stands for none. */
export const getCompanyId = <Value>(id: Value) => (id === 0 || id === '0' ? null : id);

/** Whether two ids stand for the same company, or both for none. */
export const isSameCompany = (one?: Id | null, other?: Id | null) =>
  String(one || 0) === String(other || 0);

/** Whether the customer books for a company. A company with the id 0 stands for none. */
export const checkBpUser = (user?: UserInfo | null): boolean =>
  Boolean(user?.id && user.company?.id && Number(user.company.id) !== 0);

/** Whether a company is invoiced for it. The customer who looks at it may act for another account. */
export const isBpBooking = (booking?: { company_id?: Id | null } | null) =>
  !isSameCompany(booking?.company_id);

/** The company that the customer acts for. A private customer has none, whatever the host writes. */
export const selectCompanyId = ({ user }: WithUser): Id | undefined =>
  checkBpUser(user) ? (user.company?.id ?? undefined) : undefined;

/** Who is signed in, and for which company. Empty for a guest. */
export const selectAccount = ({ user }: WithUser) =>
  user.id ? `${user.id}/${selectCompanyId({ user }) ?? 0}` : '';

export const useIsBpUser = () => useAppSelector((state) => checkBpUser(state.user));
