/*
 * These tests drive the maritime state through a sandboxed store: a test lines up replies,
 * dispatches an action, lets time pass and then checks either the requests that went out or the
 * state that came of them. Every test begins with `start`, which ties its helpers to a store of
 * its own. Replies have to be given before the dispatch that needs them. Several tests leave a
 * delayed reply on its way while they change the user or the form, to see that late answers do no
 * harm.
 */
import { logoutAction, onReceivePickup, setUserInfo } from '@common/state/actions';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { openSandbox, settled } from '@sandbox/testing';
import { persistStore } from 'redux-persist';
import { calculateTrafficBufferTime } from '../core/routeInfo';
import { getTotalDistance } from '../core/rules/maps';
import { closeLayer, openLayer, setAppData } from './app/appSlice';
import { setGoodInsuranceSelected } from './createBooking/createBookingSlice';
import { addLocation, fetchMyLocation } from './location/operations';
import {
  getConfigurationAppApi,
  getDisclaimersApi,
  getImageFromAWSPathApi,
  getLocationTypesApi,
} from './serverConfig/api';
import * as load from './serverConfig/operations';
import { selectDimensionConfig } from './serverConfig/selectors';
import { setApplicationConfig } from './serverConfig/serverConfigSlice';
import { getEWallet } from './user/wallet';

// Delays run on the fake clock and cost no real time. `queueMicrotask` stays real, so callbacks
// queued with it run without that clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

/**
 * `state` and `config` are functions because the store replaces its state: a value read once would
 * go on showing the time before the next dispatch.
 */
const start = () => {
  const { sandbox, store } = openSandbox();
  // A new call replaces the earlier replies, so a step that needs two of them has to pass both at
  // once.
  const give = (...replies: typeof sandbox.trouble.replies) => {
    sandbox.trouble.replies = replies;
  };
  // The cast lets plain functions through as thunks. The dispatch itself is not awaited: with 0
  // milliseconds, `run` comes back while a delayed reply is still under way.
  const run = async (action: unknown, milliseconds = 0) => {
    store.dispatch(action as never);
    await settled(milliseconds);
  };
  const asked = (part: string) => sandbox.requests.filter(({ path }) => path.includes(part));
  const state = () => store.getState().maritime;
  return { store, give, run, asked, state, config: () => state().serverConfig };
};

const text = (textCode: string, ...texts: string[]) => ({
  textCode,
  text: 'Title',
  textItems: texts.map((text) => ({ textLocale: { text } })),
});
/**
 * The company is what sets an employee apart from a private person, such as `{ id: 8 }` further
 * down.
 */
const employee = { id: 7, company: { id: 3 } };

test('requests go out as the service expects them', async () => {
  const { run, asked } = start();
  await run(load.fetchDynamicTextSetting());
  await run(load.fetchHandlingUnits());
  await run(load.getBankList());
  await run(() => getImageFromAWSPathApi(['k1', 'a&b']).catch(() => {}));

  // The query is compared whole, so the order of the codes and the closing `&` count. Nobody is
  // signed in, hence the ending `NonBP`.
  expect(asked('dynamic-texts')[0]?.path.split('?')[1]).toBe(
    'codes=tolls_and_parking&codes=goods_insurance&codes=lcl_disclaimer&codes=goods_description&codes=goods_insurance_policy_NonBP&',
  );
  expect(asked('package-units?culture=id-ID')[0]?.headers).toMatchObject({
    authorization: expect.stringContaining('Bearer '),
    'country-code': 'id',
    'x-product-line': 'lcl',
  });
  // A missing header and an empty one both come out as `''`. The single entry also shows that the
  // banks were asked for once.
  expect(asked('/id/banks').map(({ headers }) => headers.authorization || '')).toEqual(['']);
  expect(asked('download/url?&streamId=k1&streamId=a%26b')).toHaveLength(1);
});

// A row holds a part of the address and what to dispatch. The slash in `a/b` must be escaped to
// stay within one path segment, and two requests for `en` made together must share one call.
test.each<[string, unknown]>([
  ['configuration/settings/customer/a%2Fb', () => getConfigurationAppApi('a/b').catch(() => {})],
  [
    'location-types?culture=th-TH',
    () => getLocationTypesApi({ languageCode: 'th' }).catch(() => {}),
  ],
  ['lcl_disclaimer/locale/en', () => Promise.allSettled(['en', 'en'].map(getDisclaimersApi))],
  ['credit_accounts/credit_amounts?country_code=id', getEWallet()],
])('%s is asked for once, as sea freight', async (address, action) => {
  const { run, asked } = start();
  await run(action);
  expect(asked(address).map(({ headers }) => headers['x-product-line'])).toEqual(['lcl']);
});

const leg = { distance: { value: 61_500 }, duration: { text: '80 mins' } };

// Both calls get the same body: the distance reads `routes`, the factor reads `result`. A result
// of 25 makes 1 + 25 / 100 = 1.25, while null or a failure leaves the neutral factor 1 and a
// distance and duration of 0.
test.each([
  [200, { status: 'OK', routes: [{ legs: [leg] }], result: 25 }, [61.5, 80, 1.25]],
  [200, { status: 'ZERO_RESULTS', routes: [], result: null }, [0, 0, 1]],
  [500, {}, [0, 0, 1]],
])('a drive that is answered with %i %j', async (status, body, expected) => {
  const { give } = start();
  give({ path: 'directions/json', status, body }, { path: 'traffic_buffers', status, body });
  const point = { latitude: -6.2, longitude: 106.8 };
  // Kept without awaiting, because `settled` must first let the replies through.
  const answers = Promise.all([
    getTotalDistance(point, point),
    calculateTrafficBufferTime({ pickupTime: '2024-05-05T09:00', countryCode: 'id' }),
  ]);
  await settled();
  const [{ distance, duration }, factor] = await answers;
  expect([distance, duration, factor]).toEqual(expected);
});

test('a limit that the settings lack or spoil falls back', async () => {
  const { run, state } = start();
  // '5' is read as the number 5 and 800 stays as it is. 'long' is no number, so the upper length
  // falls back to 9,999,999, as do the limits that are not listed at all.
  const config = {
    MinLengthOfItem: { value: '5' },
    MaxLengthOfItem: { value: 'long' },
    MaxWeightOfItem: { value: 800 },
  };
  await run(setApplicationConfig(config));
  expect(selectDimensionConfig(state())).toMatchObject({
    length: { minValue: 5, maxValue: 9_999_999 },
    unitQuantity: { minValue: 0, maxValue: 9_999_999 },
    weight: { minValue: 0.0001, maxValue: 800 },
  });
});

test('settings replace the defaults, stay text, and preset the proof of delivery', async () => {
  const { give, run, state, config } = start();
  // The commodity comes twice, and the later '2' wins. Only the fee turns into a number; 'true'
  // stays text in the settings, yet sets the form's switch to a real `true`.
  const data = [
    { key: 'transaction_fee_vesk', value: '4500' },
    { key: 'default_commodity', value: '1' },
    { key: 'default_commodity', value: '2' },
    { key: 'default_check_electronic_pod_nonbp', value: 'true' },
  ];
  give({ path: 'setting/settings', status: 200, body: { data } });
  await run(load.fetchLCLSettings());
  expect(config().veskSettings).toEqual({
    transaction_fee_vesk: 4500,
    default_commodity: '2',
    default_check_electronic_pod_nonbp: 'true',
  });
  expect(state().createBooking.electronicPodSelected).toBe(true);
});

// A success without data counts as a failure too: the old entries stay and only `isError` changes.
test.each([
  { status: 500, body: {} },
  { status: 200, body: { data: null } },
])('a list keeps its entries after %j', async (reply) => {
  const { give, run, config } = start();
  const data = [{ id: 1, aliasName: 'Rice' }];
  give({ path: 'commodities', status: 200, body: { data } });
  await run(load.fetchCommodities());
  give({ path: 'commodities', ...reply });
  await run(load.fetchCommodities());
  expect(config().commodities).toEqual({ data, isError: true });
});

test('an employee gets the texts for companies, and a private person no preset of theirs', async () => {
  const { give, run, asked, state } = start();
  await run(setUserInfo(employee));
  await run(load.fetchDynamicTextSetting());
  expect(asked('goods_insurance_policy_BP')).toHaveLength(1);

  const data = [{ key: 'default_check_electronic_pod_bp', value: 'true' }];
  // The settings are asked for as an employee but arrive 100 ms later, when a person without a
  // company has taken over. The company's preset must not reach that person's form.
  give({ path: 'setting/settings', status: 200, body: { data }, delay: 100 });
  await run(load.fetchLCLSettings());
  await run(setUserInfo({ id: 8 }), 100);
  expect(state().createBooking.electronicPodSelected).toBe(false);
});

test('the first insurance is chosen unless the form has one of the list', async () => {
  const { give, run, state, config } = start();
  give({ path: 'insurances', status: 200, body: { data: [{ id: 1 }, { id: 2 }] }, delay: 100 });
  await run(load.fetchGoodInsurances());
  // Insurance 2 is picked while the list is still loading. As the list contains it, the arrival
  // must not put the first entry, 1, in its place.
  await run(setGoodInsuranceSelected(2), 100);
  expect(state().createBooking.goodsInsurance).toBe(2);

  // Neither an empty list nor null may wipe the two known insurances or the choice.
  for (const data of [[], null]) {
    give({ path: 'insurances', status: 200, body: { data } });
    await run(load.fetchGoodInsurances());
    expect(config().goodInsurances).toHaveLength(2);
    expect(state().createBooking.goodsInsurance).toBe(2);
  }

  // The new list lacks 2, so the choice moves to its first entry, 9.
  give({ path: 'insurances', status: 200, body: { data: [{ id: 9 }] } });
  await run(load.fetchGoodInsurances());
  expect(state().createBooking.goodsInsurance).toBe(9);
});

test('foot notes get their lines, under their own service type', async () => {
  const { give, run, config } = start();
  // Both spellings of the line break turn into a newline. The second note has no title and no
  // items; `toEqual` ignores undefined fields, so its key is enough.
  const data = [text('a', 'one<br />two<br/>three'), { textCode: 'b', textItems: null }];
  give({ path: 'foot-note', status: 200, body: { data } });
  await run(load.fetchFootNotes('P2D'));
  expect(config().footNotes).toEqual({
    D2D: [],
    P2D: [{ key: 'a', title: 'Title', description: 'one\ntwo\nthree' }, { key: 'b' }],
  });
});

test('without cancel reasons the popup is told, and so is the customer', async () => {
  const { give, run, store } = start();
  const cb = jest.fn();
  give({ path: 'cancel-reasons', status: 500, body: {} });
  await run(load.fetchCancelReasonsLCL({ cb }));
  // The callback must run even though the request failed. The message lies outside the maritime
  // state, so it is read from the whole store.
  expect(cb).toHaveBeenCalledTimes(1);
  expect(store.getState().setting.fullScreenLayout.errorMsg).toBe('Cannot get reasons');
});

test('saved places, own first, are gone after signing out, even those on their way', async () => {
  const { give, run, state } = start();
  // The customer's own places answer 100 ms later and still have to stand before the company's.
  give(
    { path: 'company_id=3', status: 200, body: { data: [{ id: 'firm' }] } },
    { path: 'contacts', status: 200, body: { data: [{ id: 'own' }] }, delay: 100 },
  );
  await run(setUserInfo(employee));
  await run(fetchMyLocation(), 200);
  expect(state().location.locations).toEqual([{ id: 'own' }, { id: 'firm' }]);
  // The new place is taken from `object`, not from `data`, and goes to the end of the list.
  give({ path: 'contacts', status: 200, body: { object: { id: 'new' }, data: [{}] }, delay: 100 });
  await run(addLocation({ name: 'Pier 1' }), 100);
  expect(state().location.locations[2]).toEqual({ id: 'new' });

  // Both requests are still waiting for their delayed replies at sign-out. The 200 ms after it let
  // them arrive, and the list must stay empty.
  await run(addLocation({ name: 'Pier 2' }));
  await run(fetchMyLocation());
  await run(logoutAction(), 200);
  expect(state().location.locations).toEqual([]);
});

test('only a pickup that is known to lie outside opens the popup; any other closes it', () => {
  const { store, state } = start();
  const layer = () => state().app.layerFullScreen;
  // Closing keeps the layer's name and only hides it, whereas a pickup that is not outside clears
  // the name as well.
  store.dispatch(openLayer({ name: 'mapOptions' }));
  store.dispatch(closeLayer());
  expect(layer()).toEqual({ name: 'mapOptions', modalProps: { visible: false } });
  store.dispatch(onReceivePickup({ isInside: false }));
  expect(layer()).toMatchObject({ name: 'outsideOfService', modalProps: { visible: true } });
  // Without `isInside` nothing is known about the place, which must not count as outside.
  store.dispatch(onReceivePickup({ portId: 1, islandId: 1 }));
  expect(layer().name).toBe('');
});

test('only the country survives a restart, whatever an earlier version has kept', async () => {
  const first = start();
  const persistor = persistStore(first.store);
  await settled(100);
  await first.run(setAppData({ country_code: 'id', language: 'th' }), 100);
  // Writes what is still pending, so that the storage can be read right after.
  await persistor.flush();
  const kept = JSON.parse((await AsyncStorage.getItem('persist:app')) ?? '{}');
  expect(kept).not.toHaveProperty('language');
  // The quotes are doubled because redux-persist serialises each field by itself before the whole.
  await AsyncStorage.setItem('persist:app', JSON.stringify({ ...kept, language: '"th"' }));

  // A new store stands for the restart; the storage is what links it to the first.
  const second = start();
  persistStore(second.store);
  await settled(100);
  expect(second.state().app).toMatchObject({ country_code: 'id', language: '' });
});
