/*
 * Holds the two pure steps on the form's record: merging in an address that was handed over, and
 * finding the fields that keep the record from being saved. Neither changes the record it is
 * given.
 */
import { type Country, getDialCodeInfo } from '@common/ui/countryList';
import { isValidPhoneNumber, withDialCode } from '@common/utils/phone';
import type { HandOverRecord, SavedLocationRecord } from '../types';
import { OptionalFields, RequireFields, splitPhone, validateOptionalField } from './validation';

/** While it is edited, `phone` holds the national number alone. */
export type FormRecord = SavedLocationRecord & { countryCodeObj: Country };
export type FormField = keyof FormRecord;

export const withHandOver = (
  held: FormRecord,
  handOver: HandOverRecord | null | undefined,
  language: string,
): FormRecord => {
  if (!handOver?.address) return held;
  // locationId is taken out by name so that the spread below doesn't carry it into the record.
  const { location, addressComponents, phone, locationId: _stop, ...fields } = handOver;
  const record = {
    ...held,
    ...fields,
    latitude: location?.latitude,
    longitude: location?.longitude,
    address_components: addressComponents,
  };
  // A number that is there keeps its country, wherever the place is.
  if (held.phone && !phone?.phoneNumber) return record;
  const local = getDialCodeInfo(handOver.countryCode, language);
  const number = withDialCode(phone?.phoneNumber ?? '', String(phone?.dialCode ?? ''));
  // Where the lookup gives no code for the place's country, the held country is the fallback.
  return { ...record, ...splitPhone(number, language, local.code ? local : held.countryCodeObj) };
};

/**
 * Required fields come first. An optional one passes when empty; a title of 254 characters passes
 * and one of 255 doesn't.
 */
export const findFaults = (record: FormRecord): FormField[] => [
  ...RequireFields.filter((field) =>
    field === 'phone'
      ? !isValidPhoneNumber(record.phone, record.countryCodeObj.code)
      : !record[field],
  ),
  ...OptionalFields.map(({ keyValue }) => keyValue).filter(
    (field) => !validateOptionalField(field, record[field]),
  ),
];
