/*
 * Fills in the contact fields for both ends of a trip from what is held, the logged-in user and
 * the depot. The pickup builds on the destination's rules and adds two sources of its own.
 */
import type { UserInfo } from '@common/state/types';
import {
  getDialCodeFromPhone,
  getPhoneWithoutDialCode,
  isAddMe,
  isLoggedUser,
} from '@maritime/core/utils';
import type { LclContact, LclDepot } from '../types';

type Held = Partial<LclContact> | null | undefined;
type User = UserInfo | null | undefined;

/**
 * A name or a phone is enough. A location detail alone names nobody, so the customer is still
 * filled in beside it.
 */
const isNamed = (held: Held) => Boolean(held?.contactName || held?.contactPhone);

/**
 * Someone who is named keeps their own dial code, even a missing one, which becomes empty here.
 * The default is for an unnamed contact.
 */
export const getInitDesData = (held: Held, user: User, dialCode: string): LclContact => ({
  contactName: held?.contactName ?? '',
  contactPhone: held?.contactPhone ?? '',
  contactDialCode: isNamed(held) ? (held?.contactDialCode ?? '') : dialCode,
  addMe: isLoggedUser(user) && isAddMe({ ...held, user }),
  locationDetail: held?.locationDetail ?? '',
});

/** At a port it is the depot's person in charge. At a door, the customer unless another is named. */
export const getInitPickupData = (
  held: Held,
  user: User,
  dialCode: string,
  isPortPickup: boolean,
  depot?: LclDepot | null,
): LclContact => {
  if (isPortPickup) {
    return {
      contactName: depot?.picName ?? '',
      contactPhone: getPhoneWithoutDialCode(depot?.picPhoneNumber),
      contactDialCode: getDialCodeFromPhone(depot?.picPhoneNumber),
      addMe: true,
      locationDetail: depot?.notes ?? '',
    };
  }
  const contact = getInitDesData(held, user, dialCode);
  if (isNamed(held) || !isLoggedUser(user)) {
    // Unlike a destination, a pickup contact who is named without a dial code gets the default
    // one.
    return { ...contact, contactDialCode: contact.contactDialCode || dialCode };
  }
  return {
    ...contact,
    contactName: user?.name ?? '',
    contactPhone: getPhoneWithoutDialCode(user?.phone),
    addMe: true,
  };
};
