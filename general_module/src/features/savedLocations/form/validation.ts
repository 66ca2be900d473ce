import type { Country } from '@common/ui/countryList';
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

/** Whose a stored number is, without a name. Nothing unless it is in international form. */
export const getPhoneOrigin = (phone: string): Country | undefined => {
  const number = parse(phone);
  return (
    number && { code: number.country ?? '', dial_code: `+${number.countryCallingCode}`, name: '' }
  );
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
