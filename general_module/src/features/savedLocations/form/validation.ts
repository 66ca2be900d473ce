import { type Country, getDialCodeInfo } from '@common/ui/countryList';
import { phoneUtils } from '@common/utils/phone';

export const LONGEST_TEXT = 255;

export const RequireFields = [
  'location_name',
  'address',
  'name',
  'countryCodeObj',
  'phone',
] as const;

export const OptionalFields = [
  { placeholder: 'contactTitle', keyValue: 'title', icon: 'BusinessCard' },
  { placeholder: 'contactEmail', keyValue: 'email', icon: 'Envelope' },
  { placeholder: 'company', keyValue: 'company_name', icon: 'Home' },
] as const;
type OptionalField = (typeof OptionalFields)[number]['keyValue'];

const parse = (phone?: string | null, region?: string) => {
  try {
    return phoneUtils.parse(phone ?? '', region);
  } catch {
    return undefined;
  }
};

/** A number as the form shows it. Without a dial code in front it is one of the given country. */
export const splitPhone = (phone: string, language: string, otherwise: Country) => {
  const number = parse(phone);
  if (!number) return { phone, countryCodeObj: otherwise };
  const countryCodeObj = getDialCodeInfo(number.country, language);
  return { phone: number.number.replace(countryCodeObj.dial_code, ''), countryCodeObj };
};

/** The number as it is stored. */
export const getPhoneNumber = (phone: string | null | undefined, { code }: Country) =>
  // Not the table's dial code: on the islands that share "+1" it holds part of the number.
  parse(phone, code)?.number ?? '';

const EMAIL = /^[\w+.\\%-]{1,256}@[a-z\d][a-z\d\\-]{0,64}(\.[a-z\d][a-z\d\\-]{0,25})+$/i;

export const isEmailValid = (text: string) => EMAIL.test(text);

export const validateOptionalField = (field: OptionalField, value?: string | null) => {
  if (!value) return true;
  return field === 'email' ? isEmailValid(value) : value.length < LONGEST_TEXT;
};
