import { readContact } from '@common/host/answers';
import { isIOS } from '@common/platform/os';
import { pickContact } from '@common/platform/phoneBook';
import { requestContactPermission } from '@common/utils/contactPermission';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { getDialCodeFromPhone } from '@maritime/core/utils';

export type PhoneParts = { phoneNumber?: string | null; dialCode?: string | null };

/** Lets the customer choose a contact from the phone book. Nothing when none is chosen. */
export const openPhoneContact = async () => {
  const picked = isIOS
    ? await pickContact()
    : readContact(await MaritimeHostBridge.selectContactFromPhone());
  return picked?.contact || picked?.selectedPhone ? picked : undefined;
};

/** Has the host split a number. Nothing when it can't be asked. */
export const splitPhone = (phone: string) =>
  new Promise<PhoneParts>((resolve) => MaritimeHostBridge.formatPhoneNumber(phone, resolve)).catch(
    () => undefined,
  );

export const phoneFieldsOf = ({ phoneNumber, dialCode }: PhoneParts, whole = phoneNumber) => ({
  contactPhone: phoneNumber ?? '',
  contactDialCode: dialCode?.replace('+', '') || getDialCodeFromPhone(whole),
});

/** Nothing after a refusal or a failure either: the contact can still be typed. */
export const askPhoneBook = async () => {
  if (!(await requestContactPermission())) return undefined;
  const picked = await openPhoneContact().catch(() => undefined);
  if (!picked) return undefined;
  const number = picked.selectedPhone?.number ?? '';
  const parts = await splitPhone(number);
  return parts && { contactName: picked.contact?.name ?? '', ...phoneFieldsOf(parts, number) };
};
