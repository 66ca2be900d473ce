// The form for the address to which signed documents are sent by express mail.
import type { AddressComponent } from '@common/state/actions';
import type { Received, RootState } from '@common/state/types';
import { getDialCodeFromCountry } from '@common/utils/formatPrice';
import { parseDialCodePhone } from '@common/utils/phone';
import { getPhoneNumber } from '@vehicle/booking/formats';
import type { BookingTrackingRecord } from '@vehicle/core/types';
import type { DocumentReturnState } from '@vehicle/features/createBooking/returnAddress/documentReturnSlice';

export type Phone = { dialCode: string; phone: string };

export type DocumentReturnAddressValues = {
  name: string;
  phone: Phone;
  address: string;
  city: string;
  state: string;
  postalCode: string;
  optionalNoteToDriver: string;
  latitude?: number;
  longitude?: number;
  addressComponents?: AddressComponent[];
};
type Values = DocumentReturnAddressValues;

export type Marks = Partial<Record<keyof Values, boolean>>;

type Source = BookingTrackingRecord & Received<{ address_components: AddressComponent[] }>;

/** The address that is known already: the booking's, the form's, or the customer's default. */
export const getSource = ({ vehicle, user, setting }: RootState, fromDetail: boolean) => {
  const preset = user.id ? setting.serverConfig.document_return_address : undefined;
  const source = fromDetail
    ? vehicle.booking.detail?.booking_tracking
    : (vehicle.createBooking.bookingTracking ?? preset);
  return source as Source | null | undefined;
};

/** Without leading zeros and separators; a dial code that was typed with the number counts. */
export const cleanPhone = ({ dialCode, phone }: Phone): Phone => {
  const parsed = parseDialCodePhone(phone);
  return { phone: parsed.phone, dialCode: parsed.dialCode?.dial_code.slice(1) ?? dialCode };
};

export const toPhone = (text: string | null | undefined, country: string): Phone => {
  const parsed = getPhoneNumber(text ?? '', country);
  // Too short to be a number yet.
  return parsed.dialCode
    ? parsed
    : cleanPhone({ phone: parsed.phone, dialCode: getDialCodeFromCountry(country) });
};

export const fromSource = (source: Source | null | undefined, country: string): Values => ({
  name: source?.recipient_name ?? '',
  phone: toPhone(source?.recipient_phone, country),
  address: source?.address_1 ?? '',
  city: source?.city ?? '',
  state: source?.state ?? '',
  postalCode: source?.postal_code ?? '',
  optionalNoteToDriver: source?.notes ?? '',
  latitude: source?.latitude ?? undefined,
  longitude: source?.longitude ?? undefined,
  addressComponents: source?.address_components ?? undefined,
});

type HeldAddress = NonNullable<DocumentReturnState['tempBookingTracking']>;

/** With a place from the picker or the saved locations, or with what was typed before it was hidden. */
export const withHeldAddress = (values: Values, held: HeldAddress, country: string): Values => {
  const { addressComponents, location } = held;
  const partOf = (type: string) =>
    addressComponents?.find(({ types }) => types?.includes(type))?.long_name ?? '';
  const placed = {
    ...values,
    address: held.address ?? '',
    phone: held.phone ? toPhone(held.phone, country) : values.phone,
    latitude: location?.latitude,
    longitude: location?.longitude,
    addressComponents,
  };
  return held.isCaching
    ? {
        ...placed,
        name: held.name ?? '',
        city: held.city ?? '',
        state: held.state || partOf('administrative_area_level_1'),
        postalCode: held.postalCode ?? '',
        optionalNoteToDriver: held.optionalNoteToDriver ?? '',
      }
    : {
        ...placed,
        name: held.name || values.name,
        city: partOf('administrative_area_level_2'),
        state: partOf('administrative_area_level_1'),
        postalCode: partOf('postal_code'),
      };
};

/** City, state and postal code can't be filled before there is an address. */
export const findMissing = (values: Values): Marks => {
  const hasAddress = Boolean(values.address);
  return {
    name: !values.name,
    phone: !values.phone.phone,
    address: !hasAddress,
    city: hasAddress && !values.city,
    state: hasAddress && !values.state,
    postalCode: hasAddress && !values.postalCode,
  };
};
