/*
 * Looks up one place by address or coordinate and turns it into the shape that the first step
 * stores. A component counts as the country only if that is the first of its types, and nulls from
 * the service become undefined.
 */
import type { AddressComponent } from '@common/state/actions';
import type { PickedLocation } from '@vehicle/core/firstStepTypes';
import { type GeocodingResult, getAddressByGeocodeApi, getLocationByAddress } from '../placesApi';

/** In lower case. */
export const countryOf = (components?: AddressComponent[] | null) =>
  components?.find(({ types }) => types?.[0] === 'country')?.short_name?.toLowerCase();

/** A place as the places service describes it. */
export const toPlace = (found: GeocodingResult): PickedLocation => ({
  addressComponents: found.addressComponents ?? undefined,
  countryCode: countryOf(found.addressComponents),
  latitude: found.location?.latitude ?? undefined,
  longitude: found.location?.longitude ?? undefined,
  address: found.addressName ?? undefined,
});

/** The place at an address, or at a coordinate of the form "1.5,2.5". */
export const getLocationData = async (
  text: string,
  isCoordinate = false,
  countryCode?: string | null,
  isLCL = false,
) => {
  // A failed request and an empty result both end as null, so callers can't tell them apart.
  try {
    const answer = await (isCoordinate
      ? getAddressByGeocodeApi({ latlng: text, countryCode, isLCL })
      : getLocationByAddress({ address: text, countryCode, isLCL }));
    // Only the first result is used, in the service's own order.
    const found = answer?.results?.[0];
    return found ? toPlace(found) : null;
  } catch {
    return null;
  }
};
