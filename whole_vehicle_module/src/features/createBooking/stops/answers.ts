// What the services say of places. One that can't be read isn't offered, and a stop has to have a
// position that can be sent.
import { addressComponents } from '@common/api/addressComponents';
import {
  code,
  id,
  identified,
  list,
  number,
  position,
  record,
  shown,
  text,
} from '@common/api/read';

const geocodingResult = record({
  placeId: text,
  source: text,
  addressName: text,
  addressComponents,
  location: record(position),
});
export const geocoding = record({ results: list(shown(geocodingResult)) });

export const lastCompletedBooking = record({
  pickupLocation: shown(
    record({ name: text, lat: position.latitude, lng: position.longitude, addressComponents }),
  ),
  countryCode: text,
});

export const predictions = record({
  predictions: list(shown(record({ label: text, place_id: code() }))),
});

export const recentLocations = record({
  locations: list(
    shown(
      identified({
        contact_id: id,
        /** The address. */
        name: text,
        location_name: text,
        address_components: addressComponents,
        ...position,
        country_code: text,
      }),
    ),
  ),
});

export const savedLocation = identified({
  location_name: text,
  address: text,
  name: text,
  ...position,
  address_components: addressComponents,
});

/** Positions in the points sent; the first one stands for the start. */
export const optimizedRoute = record({
  routes: list(number),
  steps: record({ encoded_polyline: text }),
});

/** One for each leg. */
export const legs = record({ routes: list(record({ distance: number }), {}) });
