import { checkBpUser } from '@common/state/business';
import type { RootState, UserInfo } from '@common/state/types';
import { USER_ROLE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { isNullOrEmptyArray } from './dates';

export { isLoggedUser } from '@common/state/business';

export const getUserInfo = ({ user }: Pick<RootState, 'user'>): UserInfo => user;

/** Whether the customer books for a company. */
export const isBpUser = checkBpUser;

/** The company account that the customer has chosen, or else the first. */
export const getCurrentAccount = (user?: UserInfo | null) =>
  user?.employs?.find(({ is_selected }) => is_selected) ?? user?.employs?.[0];

export const getUserRole = ({ recipient_dropoffs }: VehicleBookingRecord): USER_ROLE => {
  if (isNullOrEmptyArray(recipient_dropoffs)) return USER_ROLE.NONE;
  return recipient_dropoffs?.includes(0) ? USER_ROLE.SENDER : USER_ROLE.RECIPIENT;
};

export const isPayer = (
  { locations, recipient_dropoffs }: VehicleBookingRecord,
  user: UserInfo,
): boolean => {
  if (locations?.length !== recipient_dropoffs?.length) {
    return Boolean(
      locations?.some(({ is_payer }, index) => is_payer && recipient_dropoffs?.includes(index)),
    );
  }
  // The customer has every stop: only the sender can be told by the phone.
  const payer = locations?.findIndex(({ is_payer }) => is_payer);
  return payer === 0 && locations?.[0]?.recipient_phone === user.phone;
};
