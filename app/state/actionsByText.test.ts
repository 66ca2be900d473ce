// The host, and a module that can't import the slice, write an action's type out: a renamed one
// would still compile. What shares its creator through the common module needs no line here.
import { onReceivePickup } from '@common/state/actions';
import { openSandbox } from '@sandbox/testing';
import get from 'lodash/get';
import { handleHostEvent } from '../events/hostEventHandlers';

// `mockImplementation()` without an argument makes `console.log` print nothing, so what is logged
// while an event is handled stays out of the test output.
beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

/**
 * A row holds the action's type as text, its payload, a lodash path into the root state and the
 * value expected there afterwards. That value must differ from what the set-up below leaves at the
 * path.
 */
const HEARD: [string, unknown, string, unknown][] = [
  [
    'VEHICLE/UPDATE_CHAT_UNREAD/NUMBER_OF_UNREAD',
    { 'driver-customer-7': 2, freshchat: 1, total: 3 },
    'vehicle.booking.unreadMessage.fleetAndDriverMsg',
    2,
  ],
  [
    'VEHICLE/FORCE_UPDATE_BOOKING',
    { action: 'needPayMore' },
    'vehicle.app.navigationEditFlowIOS.action',
    'needPayMore',
  ],
  [
    'BOOKING/REIMBURSEMENT_DRIVER_FEE_RECEIVED',
    { booking_id: 7 },
    'vehicle.app.navigationEvent',
    { booking_id: 7, event: 'fees_received' },
  ],
  ['ADDING_BOOKING_OUTSIDE_MEGA_ZONE', undefined, 'vehicle.map.isOutsideMGZ', true],
  ['GENERAL/FRESHCHAT/GET_BADGE_NUMBER', { number: 3 }, 'setting.freshChatUnreadMessage', 3],
  [
    'GENERAL/EDIT_ADDRESS_FIELD_ON_MY_LOCATION_FROM_NATIVE',
    { address: 'Depot' },
    'general.location.addressFromNative.address',
    'Depot',
  ],
  [
    'GENERAL/MY_BOOKINGS/CUSTOMER_CHANGE_MINOR_FTL_BOOKING',
    { bookingId: 7 },
    'general.app.layerFullScreen.childProps.data.bookingId',
    7,
  ],
  [
    'MARITIME/IS_INSIDE_LOCATION',
    { isInside: false },
    'maritime.createBooking.pickUpAddress.isInside',
    false,
  ],
  ['vehicle/app/openLayer', { name: 47 }, 'vehicle.app.layerFullScreen.name', 47],
  [
    'app/setServerConfig',
    { allow_post_payment: true },
    'setting.serverConfig.allow_post_payment',
    true,
  ],
  ['user/setJoinedCompanyInner', [{ id: 3 }, { id: 12 }], 'user.joinedCompany', { id: 12 }],
];

test.each(HEARD)('%s is heard with %j', (type, payload, path, expected) => {
  const { store } = openSandbox();
  // The last row needs this user: `setJoinedCompanyInner` looks for the company that the user
  // record names, so the id 12 picks `{ id: 12 }` out of a list that starts with `{ id: 3 }`.
  store.dispatch({ type: 'COMMON/SET_USER_INFO', payload: { id: 5, company: { id: 12 } } });
  store.dispatch(
    onReceivePickup({ address: 'Depot', latitude: -6.2, longitude: 106.8, isInside: true }),
  );
  // Without this check a row would also pass when its value was there already and the action was
  // heard by nobody.
  expect(get(store.getState(), path)).not.toEqual(expected);
  // The handler isn't given the store, so the row also proves that a host event finds its way to
  // the sandbox's store.
  handleHostEvent({ type, payload });
  expect(get(store.getState(), path)).toEqual(expected);
});
