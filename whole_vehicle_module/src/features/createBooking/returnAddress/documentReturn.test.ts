/*
 * Drives the return-address slice and its look-up through a sandbox store, and compares the
 * slice's whole state after each round. The tests turn on order: a look-up reads the stored
 * address when it starts, while a form or a newer look-up may arrive before its answer does.
 * Comparing with `toEqual` also shows that fields which should have gone hold nothing any more.
 */
import { updateContactFromMyLocationsToDocumentReturn } from '@common/state/actions';
import { openSandbox } from '@sandbox/testing';
import { PLACES } from '@sandbox/world/places';
import { DocumentReturnActions } from './documentReturnSlice';
import { DocumentReturnThunkAction } from './getPlaceDetails';

const { setAddressFromPickLocation, storeTempBookingTracking, setPhoneContact } =
  DocumentReturnActions;
const { getPlaceDetails } = DocumentReturnThunkAction;
/**
 * The cast checks nothing at run time: the tests need at least two places.
 */
const [HOME, OFFICE] = PLACES as [(typeof PLACES)[0], (typeof PLACES)[0]];
const FORM = { name: 'Sari', address: OFFICE.name, city: 'Jakarta', latitude: 1, longitude: 2 };
const PICKED = {
  address: OFFICE.name,
  location: { latitude: 1, longitude: 2 },
  addressComponents: OFFICE.address_components,
  countryCode: 'id',
};

/**
 * The stored address is HOME from the start, but only in the server config. `look` passes false,
 * so the booking being created is consulted and not a booked one.
 */
const open = (options = {}) => {
  const all = openSandbox(options);
  const { store } = all;
  const payload = { document_return_address: { address_1: HOME.name } };
  store.dispatch({ type: 'app/setServerConfig', payload });
  return {
    ...all,
    state: () => store.getState().vehicle.documentReturn,
    look: () => store.dispatch(getPlaceDetails({ navigateFromDetail: false })).unwrap(),
  };
};

test('the stored address is looked up, and its parts go with the form', async () => {
  const { store, state, look } = open();
  await look();
  const { address_components: addressComponents } = HOME;
  // The mark of the awaited request is gone as well.
  expect(state()).toEqual({ addressComponents });

  const phone = { dialCode: '62', phone: '' };
  store.dispatch(storeTempBookingTracking({ ...FORM, phone }));
  // Without a number the dial code alone is not stored. The parts have moved from the slice's top
  // level into the form.
  const stored = { name: 'Sari', city: 'Jakarta', phone: '', isCaching: true, addressComponents };
  expect(state()).toEqual({ tempBookingTracking: expect.objectContaining(stored) });
  // A second save finds the parts in the earlier form; "62" and "812" become "+62812".
  store.dispatch(storeTempBookingTracking({ ...FORM, phone: { ...phone, phone: '812' } }));
  expect(state().tempBookingTracking).toMatchObject({ phone: '+62812', addressComponents });
});

test('a picked address takes the place of all that was typed, also of a late answer', async () => {
  const { store, state, look, sandbox } = open();
  store.dispatch(storeTempBookingTracking(FORM));
  // A form in the state would end the look-up before it asks.
  store.dispatch(DocumentReturnActions.clearDocumentReturn());
  const late = look();
  // The reducer doesn't store the country code, so it is not expected.
  const { countryCode: _, ...address } = PICKED;
  store.dispatch(setAddressFromPickLocation(PICKED));
  await late;
  expect(state()).toEqual({ tempBookingTracking: { name: '', phone: '', ...address } });

  // Now that a form is held, the look-up answers null without any request.
  const asked = sandbox.requests.length;
  expect(await look()).toBeNull();
  expect(sandbox.requests).toHaveLength(asked);
});

test('the parts are those of the last address, however late an earlier answer comes', async () => {
  const { store, state, look, sandbox } = open();
  // Only the first geocoding reply is slow, so the answer for HOME comes after that for OFFICE.
  sandbox.trouble.replies.push({ path: 'geocode', delay: 60, times: 1 });
  const late = look();
  const payload = { document_return_address: { address_1: OFFICE.name } };
  store.dispatch({ type: 'app/setServerConfig', payload });
  // The second look-up replaces the awaited request id, which turns the first answer into null.
  await Promise.all([look(), late]);
  expect(state()).toEqual({ addressComponents: OFFICE.address_components });
});

test('a saved location replaces a contact from the phone', () => {
  const { store, state } = open();
  store.dispatch(setPhoneContact({ phoneNumber: '812' }));
  expect(state().phoneContact).toEqual({ phoneNumber: '812', dialCode: '', name: '' });
  store.dispatch(updateContactFromMyLocationsToDocumentReturn({ address: HOME.name }));
  expect(state()).toEqual({ tempBookingTracking: { address: HOME.name } });
});

test('a guest’s documents go where the service area says', async () => {
  const { store, look } = open({ customer: null });
  // The config names HOME, but without a user id only the area's settings count, and none are held
  // yet.
  expect(await look()).toBeNull();
  const payload = { settings: { document_return_address: { address_1: OFFICE.name } } };
  store.dispatch({ type: 'BOOKING_CREATION/GET_SERVICE_AREA_DATA/fulfilled', payload });
  expect(await look()).toMatchObject({ address: OFFICE.name });
});
