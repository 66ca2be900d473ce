import { provideHost } from '@common/platform/hostModules';
import { getShortenAddress, VehicleNativeFunction as Host } from './VehicleNativeFunction';

const platform = { isIOS: true };
jest.mock('@common/platform/os', () => ({
  get isIOS() {
    return platform.isIOS;
  },
}));

let calls: unknown[][];
/** A host that notes its calls and gives every callback the same answer. */
const answering = (answer?: unknown) => {
  calls = [];
  const moduleOf = (name: string) =>
    new Proxy(
      {},
      {
        get:
          (_, operation) =>
          (...args: unknown[]) => {
            calls.push([`${name}.${String(operation)}`, ...args]);
            for (const arg of args) if (typeof arg === 'function') arg(answer);
            return answer;
          },
      },
    );
  const modules = { HostBridge: moduleOf('H'), WholeVehicleModule: moduleOf('V') };
  provideHost({ modules, events: jest.fn() });
};

beforeEach(() => answering());

const done = expect.any(Function);
const callback = () => {};
const booking = { id: 7, isInbound: true };
const unread = { ftl_relation_id: '7', driver_id: 'x', fleet_id: '' };
const date = { value: '1', callback, mode: 'date', maximumDate: 3, minimumDate: 30 };

// Operation, what iOS gets, what Android gets.
test.each<[string, () => unknown, unknown[] | undefined, unknown[] | undefined]>([
  ['an event', () => Host.trackMoengageEvent('a', {}, 'aws'), ...event()],
  [
    'zone',
    () => Host.isBookingOutSideMGZ(7),
    ['H.isBookingOutSideMGZ', 7],
    ['H.isBookingOutSideMGZ', '7'],
  ],
  [
    'unread',
    () => Host.unreadLCLMessageCount(unread, callback),
    ['H.unreadLCLMessageCount', { ...unread, driver_id: 0 }, done],
    ['H.unreadLCLMessageCount', JSON.stringify(unread), done],
  ],
  [
    'total',
    () => Host.getTotalUnreadMessageOfBooking(booking, callback),
    undefined,
    ['V.getTotalUnreadMessageOfBooking', JSON.stringify(booking), true, done],
  ],
  ['setup', () => Host.setupUnreadChat(booking), ['V.setupUnreadChat', booking, false], undefined],
  [
    'help',
    () => Host.openCsChatHelper(7, 'Hi'),
    ['H.openCsChatHelper', 7, 'Hi'],
    ['H.openCsChatHelper', '7'],
  ],
  [
    'late cancel',
    () => Host.openFreshChatFromLastMinuteCancelDialog(7, 'Hi'),
    ['H.openCsChatHelper', 7, 'Hi'],
    ['H.openFreshChatFromLastMinuteCancelDialog', '7'],
  ],
  [
    'login for locations',
    () => Host.openLoginPopupStep1('myLocations', callback),
    ['H.showLoginPopupByStyle', 'toSavedLocations', 'myLocations', done],
    ['H.showLoginPopupAtStep1', true, done, done],
  ],
  [
    'login at step one',
    () => Host.openLoginPopupStep1('ftlStep1', callback),
    ['H.showLoginPopupByStyle', 'createBooking', 'ftlStep1', done],
    ['H.showLoginPopupAtStep1', false, done, done],
  ],
  [
    'login',
    () => Host.openLoginPopup(callback),
    ['H.showLoginPopup', done],
    ['H.showLoginPopup', -1, done, done],
  ],
  [
    'menu login',
    () => Host.showLoginPopupFromLeftMenu('MyBookings', callback),
    ['H.showLoginPopupByStyle', 'toLogin', '', done],
    ['H.showLoginPopupFromLeftMenu', 'MyBookings', done],
  ],
  [
    'verify',
    () => Host.showVerifyPhoneNumberPopup(callback),
    ['H.showVerifyPhoneNumberPopup', done],
    undefined,
  ],
  [
    'upgrade',
    () => Host.upgradeToNormalAccount(callback),
    ['H.upgradeToNormalAccount', done],
    ['V.upgradeToNormalAccount', done],
  ],
  [
    'date',
    () => Host.showAndroidDatePicker({ ...date, color: '#fff', label: '' }),
    ['V.openDateTimePicker', '1', 'date', 0, 3, 30, '#fff', '', done],
    ['V.openDateTimePicker', '1', 'date', 0, 3, 30, '#fff', '', done],
  ],
  ['area', () => Host.updateAreaIdForIOS(3), ['H.updateAreaId', 3], undefined],
  [
    'chat by tag',
    () => Host.openChatCsByTag('tag', '', 'Live', 'id'),
    ['H.openChatCsByTag', 'tag', '', 'Live'],
    ['H.openChatCSByTag', 'tag', 'id', 'Live', ''],
  ],
  [
    'chat by tag, without a channel',
    () => Host.openChatCsByTag('tag', undefined, 'Live', 'id'),
    ['H.openChatCsByTag', 'tag', undefined, 'Live'],
    ['H.openChatCSByTag', 'tag', 'id', 'Live', ''],
  ],
])('%s reaches each host in its own form', (_, run, ios, android) => {
  platform.isIOS = true;
  run();
  expect(calls).toEqual(ios ? [ios] : []);
  answering();
  platform.isIOS = false;
  run();
  expect(calls).toEqual(android ? [android] : []);
});

function event(): [unknown[], unknown[]] {
  const sent = (trackingSource: string) => ({ eventName: 'a', eventData: {}, trackingSource });
  return [
    ['H.trackEvent', sent('pinpoint')],
    ['H.trackEvent', JSON.stringify(sent('aws'))],
  ];
}

test('a position is one only with both numbers, and only on Android', () => {
  const got = jest.fn();
  platform.isIOS = false;
  for (const latitude of [-6.2, 0]) {
    answering(JSON.stringify({ latitude, longitude: 106.8 }));
    Host.getAndroidCurrentLocation(got);
  }
  platform.isIOS = true;
  Host.getAndroidCurrentLocation(got);
  expect(got.mock.calls).toEqual([[{ latitude: -6.2, longitude: 106.8 }], [undefined], []]);
});

test('a host that fails is answered for', async () => {
  provideHost({ modules: {}, events: jest.fn() });
  const onFailure = jest.fn();
  Host.showLoginPopup({ onSuccess: callback, onFailure });
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(await Host.isGPSEnabled()).toBe(false);
  expect(await Host.getCachedGeocode()).toBeUndefined();
  expect(() => Host.unreadLCLMessageCount(unread, callback)).not.toThrow();
});

test('an address is shortened to the wanted parts', () => {
  const part = (long_name: string, ...types: string[]) => ({ long_name, short_name: '', types });
  const addressComponents = [
    part('Jalan Melati', 'route'),
    part('Jakarta', 'locality', 'political'),
    part('Jakarta', 'administrative_area_level_1'),
    part('Indonesia', 'country'),
  ];
  const shorten = (...shortenAddress: string[]) =>
    getShortenAddress({ shortenAddress, addressComponents, name: 'Shop' });
  expect(shorten('country', ' locality ', 'administrative_area_level_1')).toBe(
    'Jakarta, Jakarta, Indonesia',
  );
  expect(shorten('postal_code')).toBe('Shop');
  expect(shorten()).toBe('Shop');
});
