import type { Id, RootState } from '@common/state/types';

type WithUser = Pick<RootState, 'user'>;

/** The company that the customer books for; none for a private one. */
export const getCompanyId = ({ user }: WithUser): Id | undefined => user.company?.id || undefined;

/** Whether the same customer still books for the same company. */
export const isSameAccount = (one: WithUser, other: WithUser) =>
  one.user.id === other.user.id && one.user.company?.id === other.user.company?.id;

/** Some companies want every delivery proven. */
export const getDefaultPod = ({ user }: WithUser) =>
  Boolean(user.joinedCompany?.check_pod_by_default);
