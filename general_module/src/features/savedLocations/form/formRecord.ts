import { type Country, getDialCodeInfo } from '@common/ui/countryList';
import { isValidPhoneNumber } from '@common/utils/phone';
import type { HandOverRecord, ReceivedComponent, SavedLocationRecord } from '../types';
import { getPhoneOrigin, OptionalFields, RequireFields, validateOptionalField } from './validation';

/** While it is edited, `phone` holds the national number alone. */
export type FormRecord = SavedLocationRecord & { countryCodeObj: Country };
export type FormField = keyof FormRecord;

export type Draft = {
  /** Without a country of its own, the number is one of the customer's market. */
  record: SavedLocationRecord & { countryCodeObj?: Country };
  /** What the address warning is about. */
  judged?: ReceivedComponent[] | null;
  /** The address of the last hand-over. */
  handedAddress?: string;
  /** The fields that the last Save found fault with, and that haven't been changed since. */
  marks: FormField[];
};

export const findCountry = (
  value: string | null | undefined,
  language: string,
  field?: 'dial_code',
) =>
  // The table has names in three languages only.
  [language, 'en'].map((one) => getDialCodeInfo(value, one, field)).find(({ code }) => code);

/**
 * Of the countries that share its dial code, the number's own: but the table knows a few dial codes
 * with the area, and some countries not at all.
 */
const countryOf = (phone: string, language: string) => {
  const origin = getPhoneOrigin(phone);
  const own = findCountry(origin?.code, language);
  return own?.dial_code === origin?.dial_code
    ? own
    : (findCountry(origin?.dial_code, language, 'dial_code') ?? origin);
};

export const startDraft = (data: SavedLocationRecord | undefined, language: string): Draft => {
  if (!data?.phone) return { record: { ...data }, marks: [] };
  const countryCodeObj = countryOf(data.phone, language);
  const phone = data.phone.replace(countryCodeObj?.dial_code ?? '', '');
  return { record: { ...data, phone, countryCodeObj }, judged: data.address_components, marks: [] };
};

/** That of the address, unless the number comes from elsewhere. */
const findPhoneCountry = ({ countryCode, phone }: HandOverRecord, language: string) => {
  const local = findCountry(countryCode, language);
  const dialCode = phone?.phoneNumber && `+${String(phone.dialCode ?? '').replace('+', '')}`;
  if (local?.dial_code === dialCode) return local;
  return findCountry(dialCode, language, 'dial_code') ?? local;
};

export const withHandOver = (
  draft: Draft,
  handOver: HandOverRecord | null | undefined,
  language: string,
): Draft => {
  if (!handOver?.address) return draft;
  const { location, addressComponents, phone, locationId: _stop, ...fields } = handOver;
  // The same address with another pin leaves what was typed since.
  const isNew = handOver.address !== draft.handedAddress;
  const record = {
    ...draft.record,
    latitude: location?.latitude,
    longitude: location?.longitude,
    address_components: addressComponents,
    ...(isNew && fields),
  };
  // A number that is there keeps its country, wherever the place is.
  if (isNew && (phone?.phoneNumber || !record.phone)) {
    record.phone = phone?.phoneNumber;
    record.countryCodeObj = findPhoneCountry(handOver, language) ?? record.countryCodeObj;
  }
  return {
    record,
    judged: addressComponents,
    handedAddress: handOver.address,
    marks: draft.marks.filter((field) => field !== 'address'),
  };
};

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
