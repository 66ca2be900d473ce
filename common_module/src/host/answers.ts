// What hosts say of the phone, its place and its phone book: as records, or as their JSON text.
import { addressComponents } from '@common/api/addressComponents';
import {
  answer,
  position,
  type Reader,
  record,
  shown,
  shownPosition,
  text,
} from '@common/api/read';
import { convertJSON } from '@common/utils/convertJSON';

const reader = <Value>(name: string, read: Reader<Value>) => {
  const readAnswer = answer(name, shown(read));
  return (told: unknown) => readAnswer(convertJSON(told));
};

/** A count that the host gives as a number or as its digits. Anything else is none. */
export const readCount = (told: unknown) => {
  const isCount = typeof told === 'number' || typeof told === 'string';
  return isCount && /^\d+$/.test(String(told)) ? Number(told) : undefined;
};

export const readPosition = reader('position', record(position));

/** The device's last position with its address. The hosts name the fields in two ways. */
export const readGeocode = reader(
  'cached address',
  record({
    addressName: text,
    primaryText: text,
    addressComponents,
    address_components: addressComponents,
    location: shown(record(position)),
    lat: shownPosition.latitude,
    lng: shownPosition.longitude,
    country_code: text,
    countryCode: text,
  }),
);

export const readPhoneParts = reader('phone parts', record({ phoneNumber: text, dialCode: text }));

export const readContact = reader(
  'contact',
  record({
    contact: record({ name: text }),
    selectedPhone: record({ number: text }),
  }),
);
