import type { AddressComponent } from '@common/state/actions';
import type { UserInfo } from '@common/state/types';
import { validatePhoneNumberWithCountry } from '../formats';
import { getCountryCodeByDialCodeV2 } from '../utils';

const EMAIL =
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/;
const LIKE_EMAIL = /[\w.-]+@[\w.-]+\.[\w-]+/;
const LIKE_PHONE = /\+?\(?\d{1,3}\)?[-\s.]?\d{3}[-\s.]?\d{4,15}/;

export const emailRex = (value: unknown) => EMAIL.test(String(value).toLowerCase());
export const pwdRex = (value: string) => /^.{6,}$/.test(value);

export const isContainEmailOrPhone = (text?: string | null) =>
  LIKE_EMAIL.test(text ?? '') || LIKE_PHONE.test(text ?? '');

export const isStringEmpty = (value?: unknown) => typeof value !== 'string' || !value.trim();

export const truncateString = <Value>(value: Value | '' = '', length = 0) =>
  String(value).length > length ? `${String(value).slice(0, length)}...` : value;

export const formatStringWithCommas = (text = '') => text.replaceAll('\n', ', \n');

const fullName = (user?: UserInfo | null) =>
  user?.first_name && user.last_name ? `${user.first_name} ${user.last_name}` : '';

export const checkNameCustomer = (user?: UserInfo | null) => fullName(user) || user?.name || '';

export const checkNameCustomerAddMe = (user?: UserInfo | null) =>
  `${fullName(user) && '(Me) '}${checkNameCustomer(user)}`;

export const getShortAddress = ([first, second]: AddressComponent[] = []) =>
  first && second ? `${first.short_name} ${second.short_name}` : '';

export const validatePhoneAndName = (contact: {
  contactName?: string;
  contactPhone?: string;
  contactDialCode?: string;
}) => {
  const region = getCountryCodeByDialCodeV2(contact.contactDialCode);
  const isPhoneError = !validatePhoneNumberWithCountry(contact.contactPhone ?? '', region);
  const isNameError = isStringEmpty(contact.contactName);
  return { isPhoneError, isNameError, isError: isPhoneError || isNameError };
};
