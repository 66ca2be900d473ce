import { isRecord } from '@common/api/replies';
import { getStore } from '@common/state/store';
import AsyncStorage from '@react-native-async-storage/async-storage';

const KEY = 'recentPlaces';
const MOST = 20;

export type RecentPlace = {
  latitude?: number;
  longitude?: number;
  address?: string;
  recentId?: string | number;
  /** Only saved contacts have one. */
  contactId?: string | number;
  recipientPhone?: string;
  recipientName?: string;
  addressComponents?: unknown;
  shortenAddress?: string;
  countryCode?: string;
  source?: string;
  contact?: unknown;
  contactDialCode?: string;
  address_detail?: string;
  locationName?: string;
  placeId?: string;
};

/** The place as the places service keeps it for a customer. */
export const toRecentPlaceBody = (place: { [Field in keyof RecentPlace]?: unknown }) => ({
  name: place.address,
  latitude: place.latitude,
  longitude: place.longitude,
  country_code: place.countryCode,
  address_components: place.addressComponents,
  location_name: place.locationName,
  pic_name: place.recipientName,
  pic_number: place.recipientPhone,
  address_detail: place.address_detail,
  contact_id: place.contactId,
});

/** Whose places are asked for or written; empty for a guest. */
const readCustomerId = () => String(getStore().getState().user.id || '');

/** Nobody reads another one's, also when the app was closed while the customer changed. */
const read = async (customerId: string): Promise<RecentPlace[]> => {
  try {
    const kept: unknown = JSON.parse((await AsyncStorage.getItem(KEY)) ?? 'null');
    const isOwn = isRecord(kept) && kept.customerId === customerId;
    return isOwn && Array.isArray(kept.places) ? kept.places.filter(isRecord) : [];
  } catch {
    return [];
  }
};

const isSame = (one: RecentPlace, other: RecentPlace) =>
  one.latitude === other.latitude &&
  one.longitude === other.longitude &&
  one.address === other.address;

// One after the other, so that two places picked at once are both kept.
let writing: Promise<void> = Promise.resolve();

/** The places that the customer last used on this device, newest first. */
export const recentStore = {
  getRecentlyLocationList: async () => {
    await writing;
    return read(readCustomerId());
  },
  /** Never fails: a full device must not keep the place from the server. */
  addRecentlyLocation: (place: RecentPlace) => {
    const customerId = readCustomerId();
    const write = async () => {
      const others = (await read(customerId)).filter((other) => !isSame(other, place));
      const places = [place, ...others].slice(0, MOST);
      await AsyncStorage.setItem(KEY, JSON.stringify({ customerId, places }));
    };
    writing = writing.then(write).catch(() => {});
    return writing;
  },
  /** Also of a place that is still being written. Never fails. */
  clear: () => {
    writing = writing.then(() => AsyncStorage.removeItem(KEY)).catch(() => {});
  },
};
