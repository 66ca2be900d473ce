import type { Id, Received } from '@common/state/types';

/** The detail reply may spell the names in camel case. */
export type ReceivedComponent = Received<{
  types: string[];
  long_name: string;
  short_name: string;
  longName: string;
  shortName: string;
}>;

/** A named address with the person to ask for there. The server calls it a contact. */
export type SavedLocationRecord = Received<{
  id: Id;
  location_name: string;
  address: string;
  /** The host may hand over text. */
  latitude: number | string;
  longitude: number | string;
  address_components: ReceivedComponent[];
  name: string;
  /** In international form. */
  phone: string;
  address_detail: string;
  title: string;
  email: string;
  company_name: string;
  contact_type: string;
  /** Absent or 0 for a personal location. */
  company_id: Id;
}>;

/** What another screen or the host fills the form with. Further fields are sent along. */
export type HandOverRecord = Received<{
  address: string;
  location: Pick<SavedLocationRecord, 'latitude' | 'longitude'>;
  addressComponents: ReceivedComponent[];
  countryCode: string;
  phone: Received<{ phoneNumber: string; dialCode: string }>;
  name: string;
  /** The stop of a booking that the new location is to be linked to. */
  locationId: Id;
}>;

export type ListRequest = { companyId?: Id; fetchType: 'individual' | 'business' | 'both' };
