/*
 * Small rules for text and contact data: pattern checks, names to display, shortened text and the
 * check of a contact form. They are pure functions that accept missing values in most places and
 * answer with false or an empty string, so callers can pass store data directly. The phone check
 * and the company check lean on the module's shared helpers.
 */
import type { AddressComponent } from '@common/state/actions';
import type { UserInfo } from '@common/state/types';
import { validatePhoneNumberWithCountry } from '../formats';
import { getCompanyId, getCountryCodeByDialCodeV2, isLoggedUser } from '../utils';

const EMAIL =
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/;
/**
 * Neither this pattern nor the next is tied to the start or end, so they find a contact inside a
 * longer text.
 */
const LIKE_EMAIL = /[\w.-]+@[\w.-]+\.[\w-]+/;
const LIKE_PHONE = /\+?\(?\d{1,3}\)?[-\s.]?\d{3}[-\s.]?\d{4,15}/;

export const emailRex = (value: unknown) => EMAIL.test(String(value).toLowerCase());
/**
 * Six characters or more, spaces included, but no line break, which the dot doesn't match.
 */
export const pwdRex = (value: string) => /^.{6,}$/.test(value);

export const isContainEmailOrPhone = (text?: string | null) =>
  LIKE_EMAIL.test(text ?? '') || LIKE_PHONE.test(text ?? '');

export const isStringEmpty = (value?: unknown) => typeof value !== 'string' || !value.trim();

/**
 * The dots come on top of the length: "abcdef" with length 3 gives "abc...". A value that fits is
 * returned with its own type, not as a string.
 */
export const truncateString = <Value>(value: Value | '' = '', length = 0) =>
  String(value).length > length ? `${String(value).slice(0, length)}...` : value;

export const formatStringWithCommas = (text = '') => text.replaceAll('\n', ', \n');

/**
 * Both names are required. With only one of them the callers fall back to `name`.
 */
const fullName = (user?: UserInfo | null) =>
  user?.first_name && user.last_name ? `${user.first_name} ${user.last_name}` : '';

export const checkNameCustomer = (user?: UserInfo | null) => fullName(user) || user?.name || '';

/**
 * The mark depends on the full name, so a user known only by `name` gets none.
 */
export const checkNameCustomerAddMe = (user?: UserInfo | null) =>
  `${fullName(user) && '(Me) '}${checkNameCustomer(user)}`;

type Employs = NonNullable<UserInfo['employs']>;

/** Whether the customer works for any company. A host may hand the list over wrapped in `values`. */
export const hasBPAccount = (user?: UserInfo | null) => {
  const employs = user?.employs as Employs | { values?: Employs } | null | undefined;
  const list = (Array.isArray(employs) ? employs : employs?.values) ?? [];
  // A missing company is looked up as an empty string, and only a null answer rules an entry out.
  const isCompany = ({ company }: Employs[number]) => getCompanyId(company?.id ?? '') !== null;
  return isLoggedUser(user) && list.some(isCompany);
};

type CountryRow = [string, string, string, (number | null)?, (string[] | null)?];

export const formatCountriesData = (rows: CountryRow[]) =>
  rows.map(([name, iso2, dialCode, priority, areaCodes]) => ({
    name,
    iso2,
    dialCode,
    priority: priority ?? 0,
    areaCodes: areaCodes ?? null,
  }));

export const getShortAddress = ([first, second]: AddressComponent[] = []) =>
  first && second ? `${first.short_name} ${second.short_name}` : '';

export const validatePhoneAndName = (contact: {
  contactName?: string;
  contactPhone?: string;
  contactDialCode?: string;
}) => {
  // Without a dial code the helper uses its default, 84. A code it can't find gives an empty
  // region.
  const region = getCountryCodeByDialCodeV2(contact.contactDialCode);
  const isPhoneError = !validatePhoneNumberWithCountry(contact.contactPhone ?? '', region);
  const isNameError = isStringEmpty(contact.contactName);
  return { isPhoneError, isNameError, isError: isPhoneError || isNameError };
};
