/*
 * Drives the location thunks against a sandboxed store and service, and checks both what they
 * return and what they leave in the slice. Several cases turn on order: one reply is slowed down,
 * another action overtakes it, and the late answer must be dropped without touching the newer
 * state. The `open` helper gives each test a fresh sandbox with shortcuts for typing, pinning and
 * reading the session tokens that were sent.
 */
import { Axios } from '@common/api/httpClient';
import { openSandbox } from '@sandbox/testing';
import { PLACES } from '@sandbox/world/places';
import {
  clearLocationProviderData,
  setIsPining,
  updateDashLineScaleIOS,
} from './locationProviderSlice';
import { LocationProviderThunkAction } from './operations';

const { getAddressAutocomplete, getPlaceDetail, enterPlacesSearch, onPinMap, getLocationDetail } =
  LocationProviderThunkAction;

const open = (options = {}) => {
  const all = openSandbox(options);
  const { store, sandbox } = all;
  return {
    ...all,
    // Reads the state anew at each call, since a snapshot taken before a dispatch would be stale.
    picker: () => store.getState().vehicle.locationProvider,
    /** The service's answer to addresses that contain `path` comes late. */
    slow: (path: string) => sandbox.trouble.replies.push({ path, delay: 60 }),
    type: (input: string, more = {}) =>
      store.dispatch(getAddressAutocomplete({ input, ...more })).unwrap(),
    pin: (latitude: number, longitude: number) => {
      // Pining is switched on first, so that a test can tell afterwards whether a found address
      // ended it.
      store.dispatch(setIsPining(true));
      return store.dispatch(onPinMap({ value: { latitude, longitude } })).unwrap();
    },
    // Collects the tokens in the order of the requests. The empty list makes flatMap skip a
    // request that carries none.
    sessions: () =>
      sandbox.requests.flatMap(({ path }) => /sessiontoken=([^&]+)/.exec(path)?.[1] ?? []),
  };
};
const [JAKARTA, OTHER] = PLACES as [(typeof PLACES)[0], (typeof PLACES)[0]];

describe('suggestions', () => {
  test('are places, then the customer’s own; an empty list says so', async () => {
    const { type, picker } = open();
    const found = await type('jalan pahl');
    // A prediction has a place id but no position yet; its coordinates stay 0 until the detail is
    // fetched.
    expect(found?.[0]).toMatchObject({ placeId: expect.any(String), latitude: 0, longitude: 0 });
    // A saved location is known by its contactId instead of a placeId, which tells the two kinds
    // apart in the merged list.
    expect(await type('wareh')).toContainEqual(
      expect.objectContaining({ locationName: 'Warehouse', contactId: expect.any(Number) }),
    );
    expect(await type('nowhere')).toEqual([]);
    expect(picker()).toMatchObject({ showEmptyPlaces: true, showMoreHelp: true });

    const few = await type('jalan');
    const many = await type('jalan', { isShowMore: true, isLoading: true });
    expect(many?.length).toBeGreaterThan(few?.length ?? 0);
    // With isLoading the screen is covered during the request, so the layer has to be gone once it
    // settles.
    expect(picker()).toMatchObject({ showMoreHelp: false, screenLoading: false });
  });

  test('of a guest hold no saved locations, and a failure is an empty list', async () => {
    const { type, sandbox } = open({ customer: null });
    expect(await type('mela')).toHaveLength(6);
    // Without a user id the search of saved locations is skipped, which leaves the autocomplete
    // call as the only request.
    expect(sandbox.requests).toHaveLength(1);
    // A failing service doesn't make the thunk reject, so unwrap still resolves.
    sandbox.trouble.status = 500;
    expect(await type('mela')).toEqual([]);
  });

  // Each row overtakes the slow request in another way. In all of them suggestionsRequest no
  // longer holds its id when the answer arrives, and that makes the thunk return null.
  test.each([
    ['another text', ({ type }: ReturnType<typeof open>) => type('kenanga')],
    [
      'an entered one',
      ({ store }: ReturnType<typeof open>) =>
        store.dispatch(enterPlacesSearch({ input: 'Kenanga' })),
    ],
    [
      'closing the picker',
      ({ store }: ReturnType<typeof open>) => store.dispatch(clearLocationProviderData()),
    ],
  ])('that come after %s are dropped', async (_, overtake) => {
    const all = open();
    all.slow('input=mela');
    // Not awaited, so that the request is still open when the other action runs.
    const late = all.type('mela');
    await overtake(all);
    expect(await late).toBeNull();
  });

  test('are refused while an entered text is looked up', async () => {
    const { type, store, sandbox, slow } = open();
    // Holds the entered search open, so that isEntering is still set when the typing starts.
    slow('address=');
    const entered = store.dispatch(enterPlacesSearch({ input: 'Melati' }));
    expect(await type('kena')).toBeNull();
    expect(sandbox.requests).toEqual([]);
    expect((await entered.unwrap())?.address).toBe(JAKARTA.name);
  });

  test('and sea freight name their purpose to the service', async () => {
    const { type, store } = open();
    const serverConfig = { enable_trial_kvln_maps: true, kvln_maps_trial_usecase_name: 'trial' };
    // A spy without an implementation of its own calls the real method, so the sandbox goes on
    // answering while the headers are recorded.
    const request = jest.spyOn(Axios, 'request');
    const headers = () => request.mock.calls[0]?.[0].headers;
    await type('mela', { isLCL: true });
    // With neither show-more nor a trial name the use case falls back to new_booking.
    expect(headers()).toEqual({ 'x-use-case': 'new_booking', 'x-product-line': 'lcl' });

    store.dispatch({ type: 'app/setServerConfig', payload: serverConfig });
    // The trial name replaces the fallback, but asking for more outranks the trial.
    for (const [isShowMore, useCase] of [
      [false, 'trial'],
      [true, 'show_more'],
    ] as const) {
      // Forgets the recorded calls but keeps the spy, so that the first call is the one of this
      // round.
      request.mockClear();
      await type('mela', { isShowMore });
      expect(headers()).toMatchObject({ 'x-use-case': useCase });
    }
    // Axios is shared with the tests that follow, so the spy has to be taken off.
    request.mockRestore();
  });
});

test('a search is one session, until its place is found', async () => {
  const { type, store, sandbox, sessions, picker } = open({ customer: null });
  await type('mela');
  const found = await type('melat');
  const { placeId = '' } = found?.[0] ?? {};

  // Fails once only, so the second try with the same place id gets through.
  sandbox.trouble.replies.push({ path: 'details', status: 500, times: 1 });
  // Failures reach the caller as a rejection with null, not as an error object.
  await expect(store.dispatch(getPlaceDetail({ placeId })).unwrap()).rejects.toBeNull();
  expect(picker().screenLoading).toBe(false);
  expect(await store.dispatch(getPlaceDetail({ placeId })).unwrap()).toMatchObject({
    id: 0,
    placeId,
    address: JAKARTA.name,
    countryCode: 'id',
    source: 'KV',
  });
  // The check that follows takes the layer away.
  expect(picker()).toMatchObject({ screenLoading: true, sessionToken: '' });
  await type('kena');
  // Five tokens are expected: two from typing, two from the detail calls and one from typing
  // afterwards. The first four are equal, as a failed detail keeps the session; the fifth differs,
  // as the found place emptied it.
  const [first, ...others] = sessions();
  expect(others).toEqual([first, first, first, expect.not.stringContaining(String(first))]);
});

test('a place that was chosen before another one is dropped', async () => {
  const { store, slow, picker, sandbox } = open();
  slow(`place_id=${JAKARTA.place_id}`);
  const late = store.dispatch(getPlaceDetail({ placeId: JAKARTA.place_id })).unwrap();
  const [saved] = sandbox.world.contacts;
  const detail = await store.dispatch(getLocationDetail(saved?.id ?? 0)).unwrap();
  expect(detail).toMatchObject({ contactId: saved?.id, locationName: 'Shop', countryCode: 'id' });
  // The two thunks drop an overtaken answer differently: getPlaceDetail rejects with null,
  // getLocationDetail resolves to null.
  await expect(late).rejects.toBeNull();
  expect(picker().screenLoading).toBe(false);
  expect(await store.dispatch(getLocationDetail(1)).unwrap()).toBeNull();
});

describe('the pin', () => {
  test('gets the address of its last position', async () => {
    const { pin, slow, picker } = open();
    // Slows the first position only, matched by its latitude, so the second pin is answered first.
    slow(`latlng=${JAKARTA.latitude}`);
    const late = pin(JAKARTA.latitude, JAKARTA.longitude);
    expect(await pin(OTHER.latitude, OTHER.longitude)).toMatchObject({
      address: OTHER.name,
      isFromMap: true,
      hasError: false,
    });
    expect(await late).toBeNull();
    // The late answer must not replace the place that the newer pin selected.
    expect(picker()).toMatchObject({ isPining: false, locationSelected: { address: OTHER.name } });
  });

  test('goes on locating where there is no address', async () => {
    const { pin, picker } = open();
    expect(await pin(-9, 90)).toBeNull();
    expect(picker()).toMatchObject({ isPining: true, locationSelected: null });
  });

  test('tells which parts of an address are missing, except to sea freight', async () => {
    const { store } = open();
    const payload = { components_validation_1: ['postal_code'] };
    store.dispatch({ type: 'app/setServerConfig', payload });
    // Both looks use the same point and settings, so the difference in the result comes from isLCL
    // alone.
    const look = (isLCL: boolean) => store.dispatch(onPinMap({ value: JAKARTA, isLCL })).unwrap();
    expect(await look(false)).toMatchObject({
      hasError: true,
      lazyAddressErr: expect.stringContaining('Please use a more specific address'),
    });
    expect(await look(true)).toMatchObject({ hasError: false, lazyAddressErr: '' });
  });
});

test('dashes on an iOS map are as long as ten of its points', () => {
  const { store, picker } = open();
  store.dispatch(updateDashLineScaleIOS({ latitudeDelta: 0.01 }));
  // This scale comes from the map height that the slice starts with; the next one follows a height
  // of 500.
  expect(picker().dashLineScaleIOS).toBe(25);
  store.dispatch({ type: 'locationProvider/setProviderMapHeight', payload: 500 });
  store.dispatch(updateDashLineScaleIOS({ latitudeDelta: 0.01 }));
  // A hundredth of a degree of latitude is about 1110 metres. Over 500 points that makes 2.22
  // metres a point, or 22.2 for ten.
  expect(picker().dashLineScaleIOS).toBeCloseTo(22.2);
});
