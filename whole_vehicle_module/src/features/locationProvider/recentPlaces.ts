/*
 * Keeps the places chosen lately and hands them to the picker. Reading branches on whether a user
 * id is in the state: without one the device list answers, with one the server is asked first and
 * the device list steps in when that fails. Storing writes to the device first, then for a
 * customer either updates the known recent nearby or saves a new one. A separate singleton holds
 * whichever list was last set, outside React.
 */
import { createAppThunk } from '@common/state/store';
import { metresBetween } from '@common/utils/distance';
import { recentStore } from '@common/utils/recentStore';
import { getNetworkInfo } from '@vehicle/core/network';
import {
  getRecentlyLocationsApi,
  type RecentLocation,
  saveRecentlyLocationsApi,
  updateRecentlyLocationsApi,
} from '@vehicle/features/createBooking/placesApi';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import pick from 'lodash/pick';
import type { PickedLocation } from './types';

/**
 * These alone reach the device when a place is remembered. Neither id nor contactId is among them,
 * so what is stored here passes the contactId filter on reading.
 */
const STORED_FIELDS = [
  'latitude',
  'longitude',
  'address',
  'recentId',
  'recipientPhone',
  'recipientName',
  'addressComponents',
  'shortenAddress',
  'countryCode',
  'source',
  'contact',
  'contactDialCode',
  'address_detail',
  'locationName',
  'placeId',
] as const satisfies (keyof PickedLocation)[];

/** Metres within which two places are one. */
const SAME_PLACE = 20;

/** The open picker's recent places, for operations that run outside its screen. */
class LocationProviderStore {
  private static instance?: LocationProviderStore;
  private recentlyLocations: PickedLocation[] = [];

  static getInstance() {
    LocationProviderStore.instance ??= new LocationProviderStore();
    return LocationProviderStore.instance;
  }

  setRecentlyLocations(places: PickedLocation[]) {
    this.recentlyLocations = places;
  }
  getRecentlyLocations() {
    return this.recentlyLocations;
  }
}

export const locationProviderData = LocationProviderStore.getInstance();

/**
 * The server's nulls become undefined, and its name ends up in address. Filling recentId matters:
 * it makes storeRecentLocation skip the place when it is picked again.
 */
const toRecentPlace = (recent: RecentLocation): PickedLocation => ({
  id: recent.id,
  contactId: recent.contact_id,
  address: recent.name ?? undefined,
  locationName: recent.location_name ?? undefined,
  addressComponents: recent.address_components ?? undefined,
  latitude: recent.latitude ?? undefined,
  longitude: recent.longitude ?? undefined,
  recentId: recent.id,
  countryCode: recent.country_code ?? undefined,
});

const getPlacesOfDevice = async () => {
  const places = (await recentStore.getRecentlyLocationList()) as PickedLocation[];
  return places.filter(({ contactId }) => !contactId);
};

/** A guest's are kept on the device, a customer's by the server. Null without a connection to it. */
export const getRecentlyLocations = createAppThunk(
  'LOCATION_PROVIDER/GET_RECENTLY_LOCATIONS',
  async (_: undefined, { getState }): Promise<PickedLocation[] | null> => {
    if (!getState().user.id) return getPlacesOfDevice();
    try {
      if (!(await getNetworkInfo()).isConnected) return null;
      const answer = await getRecentlyLocationsApi();
      if (answer?.locations) return answer.locations.map(toRecentPlace);
    } catch {
      // What the device knows is better than nothing.
    }
    // Reached after a failure and after an answer without locations. An empty list is an answer,
    // so a customer with no recents gets [] and not the device's places.
    return getPlacesOfDevice();
  },
);

const isNear = (one: PickedLocation, other: PickedLocation) => {
  const [from, to] = [one, other].map(({ latitude, longitude }) => ({
    latitude: latitude ?? Number.NaN,
    longitude: longitude ?? Number.NaN,
  }));
  // Rounded before comparing: 20.4 metres still counts as the same place, 20.5 becomes 21 and
  // doesn't.
  return from && to ? Math.round(metresBetween(from, to)) <= SAME_PLACE : false;
};

type RecentPlaceRequest = { location: PickedLocation; recentlyList: PickedLocation[] };

/** Remembers a chosen place. Answers whether it was new; a failure is nobody's concern. */
export const storeRecentLocation = createAppThunk(
  'LOCATION_PROVIDER/STORE_RECENTLY_LOCATION',
  async ({ location, recentlyList }: RecentPlaceRequest, { getState }) => {
    if (!isLocated(location) || location.recentId) return false;
    try {
      // The device comes before the server, so a failed request leaves the place remembered here.
      // If this write throws, the server isn't asked either.
      await recentStore.addRecentlyLocation(pick(location, STORED_FIELDS));
      if (!getState().user.id) return true;
      // Takes the first recent in range, which needn't be the nearest.
      const known = recentlyList.find((recent) => isNear(recent, location));
      if (known) {
        const { addressComponents = [] } = location;
        await updateRecentlyLocationsApi(known.recentId ?? 0, addressComponents);
      } else {
        await saveRecentlyLocationsApi(location);
      }
    } catch {
      // The place was chosen all the same.
    }
    return true;
  },
);
