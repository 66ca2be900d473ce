/*
 * Starts a call by handing the platform an address. It is WhatsApp's when the country code is 'id'
 * and the device can open it, else a `tel:` one.
 */
import { canOpenAddress, openAddress } from '@common/platform/openAddress';

const withoutSpaces = (phone: string) => phone.replaceAll(' ', '');

export const onDialCall = (phone = '') => openAddress(`tel:${withoutSpaces(phone)}`);

/** Indonesians call by WhatsApp where they have it. */
export const onCall = async (phone: string, countryCode?: string) => {
  const whatsApp = `whatsapp://send?phone=${withoutSpaces(phone)}`;
  const hasWhatsApp = countryCode === 'id' && (await canOpenAddress(whatsApp));
  return hasWhatsApp ? openAddress(whatsApp) : onDialCall(phone);
};
