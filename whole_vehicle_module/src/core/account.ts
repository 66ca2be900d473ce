import { checkBpUser, selectAccount } from '@common/state/business';
import type { RootState, UserInfo } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';

type WithUser = Pick<RootState, 'user'>;

/** As a vehicle type's settings name the customer's account. */
export const getAccountType = (user?: UserInfo | null) => (checkBpUser(user) ? 'bp' : 'nonbp');

/** Whether nobody else has signed in since, nor the customer out. The host may name her only then. */
export const isSameCustomer = (before: WithUser, after: WithUser) =>
  !before.user.id || isSameId(before.user.id, after.user.id);

/** Whether the same customer still books for the same company. */
export const isSameAccount = (one: WithUser, other: WithUser) =>
  selectAccount(one) === selectAccount(other);

/** Some companies want every delivery proven. */
export const getDefaultPod = ({ user }: WithUser) =>
  Boolean(user.joinedCompany?.check_pod_by_default);
