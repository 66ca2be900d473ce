/*
 * Pins down the operation names, arguments and order that NativeFunction sends to the host on each
 * platform. A fake host records every call in `calls` and answers callbacks, while
 * `platform.isIOS` switches the branch under test. Further tests take operations away from the
 * host, and check which address a phone call opens.
 */
import { provideHost } from '@common/platform/hostModules';
import { provideAddressOpener } from '@common/platform/openAddress';
import { onCall, onDialCall } from './calls';
import { NativeFunction } from './NativeFunction';

/**
 * The mock reads this through a getter, so a test can change platform after the modules have
 * loaded.
 */
const platform = { isIOS: true };
jest.mock('@common/platform/os', () => ({
  get isIOS() {
    return platform.isIOS;
  },
}));

let calls: unknown[][];
/**
 * The proxy has a function for whatever operation is asked for, so a wrong name shows up in the
 * recorded list and not as a missing operation.
 */
const modules = (answer?: unknown) => {
  const record = new Proxy(
    {},
    {
      get:
        (_, operation) =>
        (...args: unknown[]) => {
          // Callbacks are left out of the record, as the expected lists hold plain values only.
          calls.push([operation, ...args.filter((arg) => typeof arg !== 'function')]);
          // `ask` passes its callback last; calling it at once settles the promise.
          const callback = args.at(-1);
          if (typeof callback === 'function') callback(answer);
        },
    },
  );
  // Both names share one record, so the lists do not show which module was addressed.
  return { HostBridge: record, WholeVehicleModule: record };
};

beforeEach(() => {
  calls = [];
  // The 4 is what the Android counts below come from.
  provideHost({ modules: modules(4), events: jest.fn() });
});

const chat = {
  channel: 'c',
  booking: { id: 1 },
  isInbound: false,
  contactChatType: 'BOOKER_DRIVER',
};
/**
 * The empty channel at the end is answered without the host, so `checkChannelExisted` appears in
 * neither list.
 */
const use = async () => {
  NativeFunction.trackMoengageEvent('e', { a: 1 }, 'aws');
  NativeFunction.storeSettingsOnNative({ turn_on_front_page: true }, true);
  NativeFunction.openChat(chat);
  NativeFunction.removeOutside(7);
  NativeFunction.switchAccount(2, '');
  NativeFunction.switchAccountForNetworking(3, 1);
  return [
    await NativeFunction.getUnreadMessageByChannel('c'),
    await NativeFunction.getCSUnreadMessageCount(),
    await NativeFunction.checkChannelExisted(''),
  ];
};

test('speaks to iOS in records', async () => {
  platform.isIOS = true;
  expect(await use()).toEqual([0, undefined, false]);
  // `aws` has become `pinpoint`, and the two counts asked for left no call.
  expect(calls).toEqual([
    ['trackEvent', { eventName: 'e', eventData: { a: 1 }, trackingSource: 'pinpoint' }],
    ['updateSettings', { turn_on_front_page: true }, true],
    ['openChatScreen', 'c', { id: 1 }],
    ['removeOutside', 7],
    ['switchAccount', 2, ''],
    ['switchAccountForNetWorking', 3, 1],
  ]);
});

test('speaks to Android in JSON text', async () => {
  platform.isIOS = false;
  expect(await use()).toEqual([4, 4, false]);
  // Storing the settings takes two operations here because popups were asked for, and
  // removeOutside loses its 7.
  expect(calls).toEqual([
    ['trackEvent', '{"eventName":"e","eventData":{"a":1},"trackingSource":"aws"}'],
    ['saveCachedSetting', '{"turn_on_front_page":true}'],
    ['showForceUpdateAndRatingPopups', '{"turn_on_front_page":true}'],
    ['openChatScreen', '{"id":1}', false, 'BOOKER_DRIVER', ''],
    ['removeOutside'],
    ['switchAccount', 2, ''],
    ['switchAccount', 3, 1],
    ['getUnreadMessageByChannel', 'c'],
    ['getCSUnreadMessageCount'],
  ]);
});

// A one-way call only warns, the unread count falls back to 0, and the channel check rejects with
// false.
test('goes on when the host lacks an operation', async () => {
  platform.isIOS = false;
  const warning = jest.spyOn(console, 'warn').mockImplementation();
  provideHost({ modules: {}, events: jest.fn() });
  NativeFunction.showLoginScreen();
  expect(warning).toHaveBeenCalled();
  expect(await NativeFunction.getUnreadMessageByChannel('c')).toBe(0);
  await expect(NativeFunction.checkChannelExisted('c')).rejects.toBe(false);
});

test('calls by WhatsApp in Indonesia, where it is installed', async () => {
  const opened: string[] = [];
  // One answer is used up per question: true opens WhatsApp, false falls back to `tel:`, and the
  // third call finds none left, so the rejected question must also end in `tel:`.
  const answers = [true, false];
  provideAddressOpener({
    open: async (address) => opened.push(address),
    canOpen: async () => answers.shift() ?? Promise.reject(new Error('not asked for')),
  });
  await onCall('+62 81 2', 'id');
  await onCall('+62 81 2', 'id');
  await onCall('+62 81 2', 'id');
  await onCall('+66 81 2', 'th');
  await onDialCall();
  expect(opened).toEqual([
    'whatsapp://send?phone=+62812',
    'tel:+62812',
    'tel:+62812',
    'tel:+66812',
    'tel:',
  ]);
});
