import { isIOS } from '@common/platform/os';
import { type PickedContact, pickContact } from '@common/platform/phoneBook';
import { convertJSON } from '@common/utils/convertJSON';
import { VehicleNativeFunction } from './VehicleNativeFunction';

/** Lets the customer choose a contact from the phone book. Nothing when none is chosen. */
export const openPhoneContact = async () =>
  isIOS
    ? pickContact()
    : convertJSON<PickedContact>(await VehicleNativeFunction.selectContactFromPhone());
