// The sandbox's places, as the app holds them once they are chosen.
import { findPlaces, PLACES } from './world/places';

/** Each number is another place. */
export const placeAt = <Changes extends object>(number: number, changes?: Changes) => {
  const place = PLACES[number];
  if (!place) throw new Error(`There is no place ${number}`);
  const { name: address, latitude, longitude } = place;
  return { address, latitude, longitude, ...changes };
};

export const placeCalled = (text: string) => {
  const [place] = findPlaces(text);
  if (!place) throw new Error(`No place is called ${text}`);
  const { name: address, latitude, longitude, address_components: addressComponents } = place;
  return { address, latitude, longitude, addressComponents, countryCode: 'id' };
};
