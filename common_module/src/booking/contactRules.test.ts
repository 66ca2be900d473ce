/*
 * Checks which contact rows a booker or a recipient gets, which actions they carry and which
 * channel a chat opens. One booking serves nearly all tests, and each varies the user, the
 * direction or the switches. Rows are compared as short texts, so a missing action shows up as a
 * missing word.
 */
import { env, selectEnvironment } from '@common/env';
import { provideHost } from '@common/platform/hostModules';
import {
  askChannel,
  type ContactBooking,
  type ContactDialogRow,
  getChannelId,
  handleData,
  handleOtherData,
} from './contactRules';

const booker = { id: 7, phone: '007' };
/**
 * The first stop is signed and delivered, which makes the stop at index 1 the current one.
 * `recipient_dropoffs` names that same index, so the customer with the phone 021 is a listed
 * recipient.
 */
const booking: ContactBooking = {
  id: 123,
  customer_id: 7,
  customer_phone: '007',
  driver: { id: 45, phone: '045' },
  recipient_dropoffs: [1],
  locations: [
    { has_signature: true, status: 'delivered', recipient_id: 20, recipient_phone: '020' },
    { recipient_id: 21, recipient_phone: '021' },
    { recipient_id: 22, recipient_phone: '022' },
  ],
};
const common = {
  booking,
  isInbound: false,
  setting: {},
  user: booker,
  showFleetAndDriver: false,
  // Gives the key back, so the expected texts are translation keys.
  translate: (key: string) => key,
};

/** "title: chat sms call", by the actions that a row has. */
const shown = (rows: ContactDialogRow[]) =>
  rows.map(({ mainText, onPressChat, onPressSms, onPressCall }) =>
    [`${mainText}:`, onPressChat && 'chat', onPressSms && 'sms', onPressCall && 'call']
      .filter(Boolean)
      .join(' '),
  );

// The last two rows have no channel for different reasons: user id 0 counts as missing, and
// DRIVER_FLEET is not a known chat type.
test.each([
  ['prod', 'BOOKER_DRIVER', 'production-123-45'],
  ['stg', 'BOOKER_DRIVER', 'staging-123-45'],
  ['dev3', 'BOOKER_FLEET', 'dev3-fleet-booking-9-123'],
  ['dev3', 'RECIPIENT_DRIVER', 'dev3-recipient-driver-123-21-45'],
  ['dev3', 'BOOKER_RECIPIENT', 'dev3-recipient-customer-123-21-7'],
  ['dev3', 'RECIPIENT_BOOKER', undefined],
  ['dev3', 'DRIVER_FLEET', undefined],
] as const)('in %s a %s chat has the channel %s', (name, contactChatType, channel) => {
  // Has to come before `getChannelId`, which reads the environment when it is called.
  selectEnvironment({ ...env, env: name });
  const ids = { bookingId: 123, driverId: 45, fleetId: 9, recipientId: 21, bookerId: 7, userId: 0 };
  expect(getChannelId({ ...ids, contactChatType })).toBe(channel);
});

test('the booker reaches the current stop, and the others in the group below', async () => {
  expect(shown(await handleData(common))).toEqual(['destination 1: chat sms call']);
  // Destination 1 is absent because the main list has it already. Without the network switch the
  // other stops can only be called.
  expect(shown(await handleOtherData(common))).toEqual([
    'driver: chat call',
    'pickup: call',
    'destination 2: call',
  ]);
  const setting = { enableNetWorkEffect: true };
  expect(shown(await handleOtherData({ ...common, setting }))[1]).toBe('pickup: chat sms call');
});

test('a signed stop that is neither delivered nor given up is still the current one', async () => {
  // The same signed stop as before, with only its status changed from delivered to arrived.
  const locations = [{ ...booking.locations?.[0], status: 'arrived' }];
  const rows = await handleData({ ...common, booking: { ...booking, locations } });
  expect(shown(rows)).toEqual(['pickup: chat sms call']);
});

test('a recipient whom no stop names may call but not chat', async () => {
  const inbound = { ...common, isInbound: true };
  // Customer 21 has the phone of the stop that `recipient_dropoffs` names; customer 99 has a phone
  // that no stop has.
  expect(shown(await handleData({ ...inbound, user: { id: 21, phone: '021' } }))).toEqual([
    'booker: chat call',
    'driver: chat call',
  ]);
  expect(shown(await handleData({ ...inbound, user: { id: 99, phone: '099' } }))).toEqual([
    'booker: call',
    'driver: call',
  ]);
});

// A fleet partner needs `beta` to be chatted with, and either `beta` or a driver to be listed at
// all. So a partner with neither gives an empty list.
test.each([
  [{ id: 9, beta: true }, true, ['driver: chat call', 'fleetPartner: chat call']],
  [{ id: 9 }, true, ['driver: chat call', 'fleetPartner: call']],
  [{ id: 9 }, false, []],
  [{ id: 9, beta: true }, false, ['fleetPartner: chat call']],
])('fleet partner %j with a driver: %s', async (fleet, hasDriver, expected) => {
  // The front page's record holds no stops.
  const driver = hasDriver ? booking.driver : null;
  const record = { id: 123, driver, fleet_partner: fleet };
  // Support chat is switched on, yet no support row is expected, as `showFleetAndDriver` leaves it
  // out.
  const setting = { enableIndividualChatService: true };
  const rows = await handleData({ ...common, setting, booking: record, showFleetAndDriver: true });
  expect(shown(rows)).toEqual(expected);
});

test('support follows the switches of the kind of customer', async () => {
  const user = { ...booker, company: { id: 5 } };
  // One switch is on for each kind of customer, and a different one, so a mix-up would show the
  // wrong action.
  const setting = { enableBusinessCallService: true, enableIndividualChatService: true };
  // Support is the last row of the list.
  const support = async (customer: typeof booker) =>
    shown(await handleData({ ...common, setting, user: customer })).at(-1);
  expect(await support(user)).toBe('karvellonSupport: call');
  expect(await support(booker)).toBe('karvellonSupport: chat');
});

test('on an iPhone a count of 0 says that the channel exists', async () => {
  const row = { channelId: 'a', mainText: '', shouldCheckIsExistedChannel: true };
  // The key's presence counts, not its value: `a` is there with 0, while a map that holds just `b`
  // says that `a` doesn't exist.
  expect(await askChannel(row, { a: 0 })).toEqual({ unread: 0, isExisted: true });
  expect(await askChannel(row, { b: 3 })).toEqual({ unread: 0, isExisted: false });
});

test('a chat opens the channel in the host', async () => {
  selectEnvironment({ ...env, env: 'prod' });
  const openChatScreen = jest.fn();
  provideHost({ modules: { WholeVehicleModule: { openChatScreen } }, events: jest.fn() });
  // The driver's row comes first in this group.
  const [driver] = await handleOtherData(common);
  driver?.onPressChat?.();
  expect(openChatScreen).toHaveBeenCalledWith('production-123-45', booking);
});
