/*
 * Turns a place picked on the native side into the form's pickup data and derives the service type
 * from it. The presence of a port id makes it a port and the trip P2D; otherwise it is an address
 * and D2D. An address that cannot be read gives null data, yet still comes with D2D.
 */
import type { LclGeoPayload, Port } from '@common/booking/seaPlaces';
import { SERVICE_TYPE } from '@maritime/core/constants';
import type { LclLocationData, LclPortData } from '../types';

export const WHO_ENUM = { PICKUP: 0, KARVELLON: 1 } as const;

export const checkIsD2d = (serviceType?: string | null) => serviceType === SERVICE_TYPE.D2D;

/**
 * An empty or zero portId does not make a port, and null is accepted and gives false.
 */
export const isPort = (place: LclGeoPayload | Port): place is Port =>
  Boolean((place as Port | null)?.portId);

export const toLocationData = (place?: Partial<LclGeoPayload> | null): LclLocationData | null => {
  if (!place || typeof place !== 'object') {
    console.log('Location data from native is not an object');
    return null;
  }
  // Asks whether the keys exist, not whether they hold a value. The check above must come first,
  // because "in" throws on a plain string or number.
  if (!['address', 'latitude', 'longitude'].every((key) => key in place)) {
    console.log('Could not parse location address');
    return null;
  }
  return {
    address: place.address,
    location: { latitude: place.latitude, longitude: place.longitude },
    countryCode: place.countryCode,
    addressComponents: place.addressComponents,
    isInside: place.isInside,
    islandChangeDetected: place.islandChangeDetected,
    checkedOSA: place.isInside !== undefined && place.isInside !== null,
  };
};

/** A port that is offered is served. */
export const toPortData = (port: LclPortData): LclPortData => ({
  ...port,
  checkedOSA: true,
  isInside: true,
});

export const convertLocationDataFromNative = (place: LclGeoPayload | Port) =>
  isPort(place)
    ? { locationData: toPortData(place), serviceType: SERVICE_TYPE.P2D }
    : { locationData: toLocationData(place), serviceType: SERVICE_TYPE.D2D };
