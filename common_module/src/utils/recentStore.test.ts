/*
 * Checks the stored list of recent places against the mocked device storage: its order, its limit
 * of 20, writes that overlap, and content that is damaged.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { openSandbox } from '@sandbox/testing';
import { recentStore } from './recentStore';

const place = (address: string, locationName?: string) => ({
  latitude: 13.7,
  longitude: 100.5,
  address,
  locationName,
});

test('keeps the last places, newest first and each once, also when they come at once', async () => {
  openSandbox();
  await AsyncStorage.setItem('recentPlaces', 'broken');
  // Each write waits for the one before, so none of the 25 overwrites another; the places 24 down
  // to 5 remain.
  await Promise.all(
    Array.from({ length: 25 }, (_, n) => recentStore.addRecentlyLocation(place(`${n}`))),
  );
  // Position and address alone decide whether a place is the same, so the new name replaces the
  // old entry and moves it to the front.
  await recentStore.addRecentlyLocation(place('20', 'Depot'));
  const places = await recentStore.getRecentlyLocationList();
  expect(places).toHaveLength(20);
  expect(places.slice(0, 3)).toEqual([place('20', 'Depot'), place('24'), place('23')]);
  expect(places.filter(({ address }) => address === '20')).toHaveLength(1);
});

test('what cannot be read is left out', async () => {
  openSandbox({ customer: null });
  const kept = { customerId: '', places: [null, place('Depot'), 'Shop'] };
  await AsyncStorage.setItem('recentPlaces', JSON.stringify(kept));
  await recentStore.addRecentlyLocation(place('Pier'));
  expect(await recentStore.getRecentlyLocationList()).toEqual([place('Pier'), place('Depot')]);
});
