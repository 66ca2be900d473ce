import { readContact } from '@common/host/answers';
import { isIOS } from '@common/platform/os';
import { pickContact } from '@common/platform/phoneBook';
import { VehicleNativeFunction } from './VehicleNativeFunction';

/** Lets the customer choose a contact from the phone book. Nothing when none is chosen. */
export const openPhoneContact = async () =>
  isIOS ? pickContact() : readContact(await VehicleNativeFunction.selectContactFromPhone());
