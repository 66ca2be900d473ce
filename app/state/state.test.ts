/*
 * Checks the root state from outside: a test dispatches actions and reads back the state, the HTTP
 * client's headers or the device's storage. Most tests open a sandbox store of their own. The last
 * one uses the application's `rootStore` and its `persistor`, since it looks at what is really
 * written. The HTTP client is one imported object, so its headers aren't bound to a single
 * sandbox.
 */
import { Axios } from '@common/api/httpClient';
import {
  logoutAction,
  setCreditInfo,
  setForgotPasswordCallback,
  setUserInfo,
  toggleFullScreenView,
  updateAppCountryCode,
  updateAppCurrentAreaId,
} from '@common/state/actions';
import type { UserInfo } from '@common/state/types';
import { openContactPopup } from '@general/core/appSlice';
import { getFavoriteDrivers } from '@general/features/drivers/operations';
import { fetchNotificationCategory } from '@general/features/notifications/notificationSlice';
import { fetchMyLocation } from '@general/features/savedLocations/operations';
import { searchAddressInContact } from '@general/features/savedLocations/search/searchAddressSlice';
import { getListWallets } from '@general/features/wallet/state/loads';
import { INITIAL_GOOD_ITEM, setGoodItems } from '@maritime/state/createBooking/createBookingSlice';
import {
  fetchBookingCards,
  getNumberOfOngoingBookings,
  getSettingNotifications,
  getWallet,
} from '@portal/state/operations';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { openSandbox } from '@sandbox/testing';
import { persistor, rootStore } from '../store';
import {
  setAppHeader,
  setInitData,
  setMapStyles,
  setServerConfig,
  updateFcmToken,
} from './settingSlice';
import { logout, setJoinedCompany, setJoinedCompanyInner, setUser } from './userSlice';

/**
 * The company's id is text here, while the lists of joined companies below give it as a number.
 */
const employee: UserInfo = { id: 5, company: { id: '12' } };

// A row gives its name, whether the user is a business one, the companies on offer, the id looked
// for and the id expected. '12' finds 12 but '012' doesn't, so ids are compared as texts and not
// by their numeric value.
test.each([
  ['the same number as text', true, [{ id: 12 }], '12', 12],
  ['a leading zero is another text', true, [{ id: 12 }], '012', undefined],
  ['a private person has none', false, [{ id: 12 }], '12', undefined],
])('the joined company: %s', (_, isBp, joinedCompany, id, expected) => {
  const { store } = openSandbox();
  // This action brings the business flag and the company along, so no user has to be stored first.
  store.dispatch(setJoinedCompany({ isBp, joinedCompany, company: { id } }));
  expect(store.getState().user.joinedCompany?.id).toBe(expected);

  // `setJoinedCompanyInner` reads both from the state instead, so the user must be stored before
  // it. Storing the user also replaces the whole record, which removes the company found in the
  // first half.
  store.dispatch(setUser({ ...employee, company: isBp ? { id } : { id: '0' } }));
  store.dispatch(setJoinedCompanyInner(joinedCompany));
  expect(store.getState().user.joinedCompany?.id).toBe(expected);
});

test('an answer that cannot be stored ends its load as a failure', () => {
  const { store } = openSandbox();
  const asked = { loading: true };
  // The load has to be running first, otherwise `loading: false` at the end would prove nothing.
  store.dispatch(getFavoriteDrivers.pending('1', asked));
  // `JSON.parse` returns `any`, which lets the null entries past the type checker as a real reply
  // would bring them.
  const answer = getFavoriteDrivers.fulfilled(JSON.parse('[null, null]'), '1', asked);
  // The error still reaches whoever dispatched, although `unstoredAnswers` has already turned the
  // answer into a rejection for the state.
  expect(() => store.dispatch(answer)).toThrow(TypeError);
  const { favorites } = store.getState().general.driver;
  expect(favorites).toMatchObject({ loading: false, hasFailed: true });
});

test('a new customer replaces the whole record', () => {
  const { store } = openSandbox();
  store.dispatch(setUser(employee));
  // The signed-out record has fields such as `name: ''` that `employee` lacks. A merge would keep
  // them and fail here.
  expect(store.getState().user).toEqual(employee);
  expect(store.getState().maritime.user).toEqual(employee);
});

test('the two sign-outs differ in what they clear', () => {
  const { store } = openSandbox();
  store.dispatch(setUser(employee));
  store.dispatch(setCreditInfo({ amount: 1 }));
  // `logout` empties the root's user record alone, so the maritime module still has its copy with
  // the id 5 until `logoutAction` comes.
  store.dispatch(logout());
  expect(store.getState()).toMatchObject({ user: { id: '' }, maritime: { user: { id: 5 } } });

  store.dispatch(logoutAction());
  expect(store.getState().maritime.user.id).toBe('');
  expect(store.getState().setting.creditInfo).toBeUndefined();
});

test('a sign-out leaves nothing that the customer has loaded or typed', async () => {
  const { store } = openSandbox();
  const { dispatch, getState } = store;
  const { user } = getState();
  // The state to compare with is taken after a first sign-out, not at the start: signing out
  // leaves the guest record, whose `isGuest` the initial record doesn't have.
  dispatch(logoutAction());
  const empty = getState();
  dispatch(setUserInfo(user));
  // Each load is awaited, so its answer is stored before the sign-out. One that came later would
  // fill the state again and blur what is tested.
  await dispatch(fetchMyLocation({ fetchType: 'both' }));
  await dispatch(searchAddressInContact('a'));
  await dispatch(fetchNotificationCategory());
  await dispatch(getListWallets());
  await dispatch(getWallet());
  await dispatch(getSettingNotifications());
  await dispatch(fetchBookingCards());
  await dispatch(getNumberOfOngoingBookings());
  dispatch(openContactPopup({ booking: { id: 1 } }));
  dispatch(setGoodItems([{ ...INITIAL_GOOD_ITEM, description: 'Shirts' }]));
  dispatch(logoutAction());
  // The whole state is compared, so a field added to one of these slices and forgotten at sign-out
  // shows up here.
  expect(getState()).toEqual(empty);
});

test('settings keep a record, whatever the host gives', () => {
  const { store } = openSandbox();
  const frontPage = { background_image: 'a' };
  store.dispatch(setInitData({ serverConfig: { show_customer_faqs: true }, frontPage }));
  // Neither of these two empty values may wipe what is stored.
  store.dispatch(setServerConfig(null));
  store.dispatch(setAppHeader(undefined));
  expect(store.getState().setting).toMatchObject({
    serverConfig: { show_customer_faqs: true },
    appHeader: { 'Accept-Language': 'id' },
  });

  // The configuration given above had no `cs_working_hours`, so finding the empty list shows that
  // the initial configuration is back.
  store.dispatch(setInitData({ serverConfig: null, frontPage: null }));
  expect(store.getState().setting).toMatchObject({
    serverConfig: { cs_working_hours: [] },
    frontPage,
  });
});

test('request headers follow the settings', () => {
  const { store } = openSandbox();
  // The token is sent without a prefix or any other change.
  store.dispatch(setAppHeader({ Authorization: 'as it is' }));
  store.dispatch(updateFcmToken('push'));
  store.dispatch(updateFcmToken(undefined));
  store.dispatch(updateAppCountryCode('TH'));
  expect(Axios.getHeader()).toMatchObject({
    Authorization: 'as it is',
    'Fcm-Token': 'push',
    'country-code': 'TH',
  });

  // Empty texts differ by field: the country's header is taken away, the area becomes null, and
  // the push token is stored as the empty text itself.
  store.dispatch(updateAppCountryCode(''));
  store.dispatch(updateAppCurrentAreaId(''));
  store.dispatch(updateFcmToken(''));
  expect(Axios.getHeader()['country-code']).toBeUndefined();
  expect(store.getState().setting).toMatchObject({
    currentAreaId: null,
    currentCountryCode: null,
    appHeader: { 'Fcm-Token': '' },
  });
});

test('one full-screen view replaces the other, with all that it said', () => {
  const { store } = openSandbox();
  store.dispatch(toggleFullScreenView({ name: 'ERROR', errorMsg: 'No' }));
  store.dispatch(toggleFullScreenView({ name: '' }));
  // `toEqual` ignores keys that are undefined, so this holds although the reducer writes
  // `errorMsg` and `modalProps` without a value.
  expect(store.getState().setting.fullScreenLayout).toEqual({ viewModalName: '' });

  store.dispatch(setForgotPasswordCallback({ func: jest.fn() }));
  store.dispatch(setForgotPasswordCallback({}));
  expect(store.getState().setting.forgotPasswordCallback).toBeUndefined();
});

test('only the map styles and sea freight’s country stay on the device', async () => {
  // The user and the configuration are set so that they would turn up in the storage if they were
  // kept.
  rootStore.dispatch(setUser(employee));
  rootStore.dispatch(setServerConfig({ turn_on_front_page: true }));
  rootStore.dispatch(setMapStyles([{ featureType: 'road' }]));
  // redux-persist writes with a delay; reading before the flush could find nothing yet.
  await persistor.flush();
  const saved = JSON.parse((await AsyncStorage.getItem('persist:setting')) ?? '{}');
  // redux-persist turns each kept key into JSON by itself and then the record as a whole, hence
  // the text inside the parsed object. `_persist` is its own bookkeeping.
  expect(saved).toEqual({ mapStyles: '[{"featureType":"road"}]', _persist: expect.anything() });
  expect(await AsyncStorage.getAllKeys()).toEqual(['persist:app', 'persist:setting']);
});
