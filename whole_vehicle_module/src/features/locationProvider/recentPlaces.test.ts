/*
 * Checks where recent places are kept and read: on the device for a guest, on the server for a
 * customer, with the device as a fallback. Each test opens a sandbox, saves and loads through the
 * two thunks, and causes trouble by setting a status, going offline or scripting a reply. Device
 * storage is shared between sandboxes, which lets a second one stand for a restart.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { openSandbox } from '@sandbox/testing';
import { personOf } from '@sandbox/world/people';
import { LocationProviderThunkAction } from './operations';

const { getRecentlyLocations, storeRecentLocation } = LocationProviderThunkAction;
const PLACE = { address: 'Jalan Melati 9', latitude: -6.2, longitude: 106.8 };
/** Degrees of latitude. */
const METRE = 1 / 111_195;

/**
 * `unwrap` makes a rejected thunk fail the test instead of passing as a result.
 */
const open = (options = {}) => {
  const all = openSandbox(options);
  const { store } = all;
  return {
    ...all,
    load: () => store.dispatch(getRecentlyLocations()).unwrap(),
    save: (location = {}, recentlyList: object[] = []) =>
      store
        .dispatch(storeRecentLocation({ location: { ...PLACE, ...location }, recentlyList }))
        .unwrap(),
  };
};

beforeEach(() => AsyncStorage.clear());

test('a guest’s recent places are the device’s', async () => {
  const { load, save, sandbox } = open({ customer: null });
  expect(await save()).toBe(true);
  // A latitude of 0 is refused, and so is a place that already has a `recentId`; the list keeps
  // just the first one.
  expect(await save({ latitude: 0 })).toBe(false);
  expect(await save({ recentId: 7 })).toBe(false);
  expect(await load()).toEqual([PLACE]);
  expect(sandbox.requests).toEqual([]);
});

test('a customer’s are the server’s; without it the device helps, and without network none', async () => {
  const { load, save, sandbox } = open();
  expect(await load()).toContainEqual(
    expect.objectContaining({ locationName: 'Shop', contactId: expect.any(Number) }),
  );
  await save();
  expect((await load())?.[0]).toMatchObject({ ...PLACE, recentId: expect.any(Number) });
  // With the server failing, saving still succeeds, because the device takes the place.
  sandbox.trouble.status = 500;
  expect(await save({ address: 'Not told' })).toBe(true);
  expect(await load()).toHaveLength(2);
  // `null` tells "could not load" apart from an empty list.
  sandbox.trouble.offline = true;
  expect(await load()).toBeNull();
});

test('a full device keeps no place from the server', async () => {
  const { load, save } = open();
  // Just the first write fails, and the server must still get the place.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('Full'));
  await save();
  expect((await load())?.[0]).toMatchObject(PLACE);
});

test('what the device keeps of one customer is read by nobody else after a restart', async () => {
  const loadAs = async (options: object) => {
    const { load, sandbox } = open(options);
    // The failing server forces the list to come from the device.
    sandbox.trouble.status = 500;
    return load();
  };
  await open().save();
  expect(await loadAs({ customer: null })).toEqual([]);
  expect(await loadAs({ customer: personOf('PH') })).toEqual([]);
  expect(await loadAs({})).toEqual([PLACE]);
  // The guest's save takes over the device's list, so the earlier customer finds it empty
  // afterwards.
  await open({ customer: null }).save({ address: 'Depot' });
  expect(await loadAs({ customer: null })).toEqual([{ ...PLACE, address: 'Depot' }]);
  expect(await loadAs({})).toEqual([]);
});

// The limit lies between the two: up to 20 metres the known place is updated, from 21 a new one is
// created.
test.each([
  [20, 'update_address_components'],
  [21, 'locations'],
])('a place %i metres from a known one is sent to %s', async (metres, address) => {
  const { save, sandbox, load } = open();
  const known = (await load()) ?? [];
  // Moves north only, where a metre is the same everywhere: 21 metres are about 0.000189 degrees.
  const latitude = (known[2]?.latitude ?? 0) + metres * METRE;
  await save({ latitude, longitude: known[2]?.longitude }, known);
  expect(sandbox.requests.at(-1)).toMatchObject({
    path: expect.stringMatching(`${address}$`),
    status: address === 'locations' ? 201 : 200,
  });
});

test('a position that is written as text is a number; a place without a readable one is left out', async () => {
  const { load, sandbox } = open();
  const locations = [
    { id: 1, latitude: '-6.2', longitude: '106.8' },
    { id: 2, latitude: { a: 1 }, longitude: '106.8' },
  ];
  // A scripted reply, as it takes a malformed position to show that one bad place doesn't spoil
  // the list.
  sandbox.trouble.replies = [{ path: 'locations', status: 200, body: { locations } }];
  expect(await load()).toEqual([expect.objectContaining({ latitude: -6.2, longitude: 106.8 })]);
});
