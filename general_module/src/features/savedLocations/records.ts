/*
 * Turns a saved location into what a booking's stop takes, reading its position and address
 * components on the way. Both conversions accept incomplete records and leave out what they can't
 * read.
 */
import { position, record, shown } from '@common/api/read';
import type { AddressComponent } from '@common/state/actions';
import type { SavedLocationRecord } from './types';

const readPosition = shown(record(position));

/** Nothing, unless both are there and can be read: the host may hand over text. */
export const positionOf = (saved: SavedLocationRecord) => {
  const { latitude, longitude } = readPosition(saved, 'saved location') ?? {};
  // The comparison is with null, as 0 is a proper coordinate on the equator or the prime meridian.
  return latitude == null || longitude == null ? undefined : { latitude, longitude };
};

export const componentsOf = (record: SavedLocationRecord): AddressComponent[] | undefined =>
  record.address_components?.map((component) => ({
    types: component.types ?? [],
    long_name: component.long_name ?? component.longName ?? '',
    short_name: component.short_name ?? component.shortName ?? '',
  }));

/** The location as a stop of a booking takes it. */
export const toLocationItem = (record: SavedLocationRecord) => {
  // The raw coordinates are taken out of `others`, so that an unreadable one can't slip through
  // when `positionOf` gives nothing.
  const {
    id,
    phone,
    name,
    location_name,
    address,
    address_detail,
    address_components: _components,
    latitude: _latitude,
    longitude: _longitude,
    ...others
  } = record;
  const addressComponents = componentsOf(record);
  const country = addressComponents?.find(({ types }) => types[0] === 'country');
  // The order matters: the fields named below the spreads win over those of the same name in
  // `others`. The record's own id moves to `contactId`, and `id` becomes 0.
  return {
    ...others,
    ...positionOf(record),
    id: 0,
    contactId: id ?? undefined,
    address: address ?? undefined,
    addressComponents,
    countryCode: country?.short_name.toLowerCase(),
    recipientPhone: phone ?? undefined,
    recipientName: name ?? undefined,
    locationName: location_name ?? undefined,
    description: address_detail ?? undefined,
  };
};
