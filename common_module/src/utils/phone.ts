import parsePhoneNumber, {
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  type PhoneNumber,
} from 'libphonenumber-js/max';
import metadata from 'libphonenumber-js/metadata.max.json';
import { useEffect, useState } from 'react';
import { type CountryDialCodeRecord, countryDialCode } from './countries';
import { getDialCodeFromCountry } from './formatPrice';
import { debounce } from './throttle';

/** Many phone books have "00" in front of a dial code, as it is dialled. */
const withPlus = (text: string) => text.replace(/^\s*00/, '+');

const asRegion = (region?: string | null) => region?.trim().toUpperCase() as CountryCode;

/** The rules of the world's phone numbers. A number or region that makes no sense throws. */
export const phoneUtils = {
  /** Without a region, only the international form ("+62...", "0062...") can be read. */
  parse: (text: string, region?: string | null): PhoneNumber => {
    const number = parsePhoneNumber(withPlus(text), asRegion(region));
    if (!number) throw new Error('This is no phone number');
    return number;
  },

  /** Regions with the same calling code vouch for each other: the country table mixes them up. */
  isValidForRegion: (number: PhoneNumber, region: string) => {
    const own = asRegion(region);
    // The table also has regions without numbers of their own.
    const isKnown = isSupportedCountry(own);
    return (
      number.isValid() && (!isKnown || number.countryCallingCode === getCountryCallingCode(own))
    );
  },

  /** "62" for "ID". */
  getCallingCode: (region: string): string => getCountryCallingCode(asRegion(region)),

  /** The main region of a calling code: "ID" for 62. */
  getRegion: (callingCode: number | string): string => {
    const region = metadata.country_calling_codes[callingCode]?.[0];
    if (!region) throw new Error('No region has this calling code');
    return region;
  },
};

export const isValidPhoneNumber = (phone: string | null | undefined, region: string) => {
  try {
    return phoneUtils.isValidForRegion(phoneUtils.parse(phone ?? '', region), region);
  } catch {
    return false;
  }
};

/** The number's own calling code, or else the market's. */
export const getDialCodeFromPhone = (phone = '', country?: string | null): string => {
  try {
    return phoneUtils.parse(phone).countryCallingCode;
  } catch {
    return getDialCodeFromCountry(country);
  }
};

/** A number that is not in the international form stays as it is. */
export const getPhoneWithoutDialCode = (phone = ''): string => {
  try {
    return phoneUtils.parse(phone).nationalNumber;
  } catch (error) {
    console.log('getPhoneWithoutDialCode', error);
    return phone;
  }
};

/** A number and its dial code. One that has a dial code in front keeps that, whatever is given. */
export const splitDialCode = (phone: string, given = ''): { dialCode: string; phone: string } => {
  const dialCode = given.replace('+', '');
  try {
    const region = dialCode && phoneUtils.getRegion(dialCode);
    const { countryCallingCode, nationalNumber } = phoneUtils.parse(phone, region);
    return { dialCode: countryCallingCode, phone: nationalNumber };
  } catch {
    return { dialCode, phone };
  }
};

/** Some numbers have their dial code in front, others beside them. A code alone is no phone. */
export const withDialCode = (phone = '', dialCode = '') => {
  if (!phone || !dialCode || phone.startsWith('+')) return phone;
  const split = splitDialCode(phone, dialCode);
  return `+${split.dialCode}${split.phone}`;
};

/** The national number of a typed or pasted one, and the country of its dial code if it has one. */
export const parseDialCodePhone = (text = '') => {
  const cleaned = text.replace(/[^\d+]/g, '').replace(/(?!^)\+/g, '');
  const dialCode = countryDialCode.find(({ dial_code }) => cleaned.startsWith(dial_code));
  const phone = cleaned
    .slice(dialCode?.dial_code.length ?? 0)
    .replace(/\D/g, '')
    .replace(/^0+/, '');
  return { phone, dialCode };
};

type PhoneCallback = (phone: string, dialCode: string, country?: CountryDialCodeRecord) => void;

const formatThePhone = (text: string | undefined, callback: PhoneCallback) => {
  if (text !== undefined && /^\d*$/.test(text)) {
    if (text.length > 1) callback(text.replace(/^0+/, ''), '');
    return;
  }
  const { phone, dialCode } = parseDialCodePhone(text);
  callback(phone, dialCode?.dial_code.slice(1) ?? '', dialCode);
};

/** Splits a number once its customer has stopped typing. Each phone field has one of its own. */
export const createPhoneFormatter = () => debounce(formatThePhone, 500);

/** The formatter of the phone field that is drawn. It falls silent with the field. */
export const usePhoneFormatter = () => {
  const [format] = useState(createPhoneFormatter);
  useEffect(() => format.cancel, [format]);
  return format;
};

const formatters = new WeakMap<PhoneCallback, ReturnType<typeof createPhoneFormatter>>();

/**
 * As above, for callers with a lasting callback: calls with the same one wait for each other. A
 * field that makes a new callback whenever it is drawn takes `usePhoneFormatter`.
 */
export const debounceFormatThePhone = (text: string | undefined, callback: PhoneCallback) => {
  const format = formatters.get(callback) ?? createPhoneFormatter();
  formatters.set(callback, format);
  format(text, callback);
};
