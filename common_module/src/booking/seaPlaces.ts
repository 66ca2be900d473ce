// What the address picker and the sea-freight booking form tell each other.
import type { AddressComponent } from '@common/state/actions';
import type { Id } from '@common/state/types';

/** One end of a sea-freight booking: a door, or a port with its `portId`. */
export type LclAddress = {
  address?: string;
  location?: { latitude?: number; longitude?: number };
  addressComponents?: AddressComponent[];
  countryCode?: string;
  isInside?: boolean;
  islandChangeDetected?: boolean;
  checkedOSA?: boolean;
  portId?: Id | null;
};

/** As the service sends it. The sea-freight form gets it whole. */
export type Port = LclAddress & {
  portId: Id;
  portName?: string | null;
  islandId: Id;
  islandName?: string | null;
  /** A page about the port. */
  infoLink?: string | null;
};

/** A chosen door as the sea-freight booking form takes it. */
export type LclGeoPayload = {
  address?: string;
  latitude?: number;
  longitude?: number;
  addressComponents?: AddressComponent[];
  /** In lower case. */
  countryCode?: string;
  contactName?: string;
  contactPhoneNumber?: string;
  /** Of that number. Without one the form keeps its own. */
  dialCode?: string | null;
  locationDetail?: string;
  isInside: boolean;
  islandChangeDetected?: boolean;
};
