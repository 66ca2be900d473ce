/*
 * Checks how a picked place is described to others: the label of its source, and the form in which
 * sea freight receives it. The phone number gets the most attention, first in the converted
 * payload and then in the store of the booking form.
 */
import { onReceiveDestination } from '@common/state/actions';
import { openSandbox } from '@sandbox/testing';
import { convertToLCLGeo } from './lclLocation';
import { getLocationSource } from './useLocationProviderBack';

// The rows also fix the precedence: a recent place that is a contact too counts as recent, and a
// contact from the map as a contact.
test.each([
  [{ recentId: 1, contactId: 2 }, 'Recently used'],
  [{ contactId: 2, isFromMap: true }, 'My location (saved location)'],
  [{ isFromMap: true }, 'Choose from map'],
  [{ source: 'DG' }, 'Location search - Google'],
  [{}, 'Location search - DB'],
])('%j comes from: %s', (place, source) => {
  expect(getLocationSource(place)).toBe(source);
});

test('a place for sea freight has its contact without the dial code', async () => {
  const { host } = openSandbox();
  const place = {
    address: 'Jalan Melati 3',
    countryCode: 'id',
    recipientPhone: '+62 811 2222 333',
  };
  const geo = await convertToLCLGeo(place);
  // The code and the spaces go: `+62 811 2222 333` becomes `8112222333`.
  expect(geo).toMatchObject({ contactPhoneNumber: '8112222333', isInside: true });
  expect(await convertToLCLGeo({ isOSAError: true })).toMatchObject({
    contactPhoneNumber: undefined,
    isInside: false,
  });
  // A number that the host can't read is handed over as it is.
  delete (host.modules.HostBridge as Record<string, unknown>).getPhoneNumberComponents;
  expect(await convertToLCLGeo(place)).toMatchObject({ contactPhoneNumber: '+62 811 2222 333' });
});

test('the number of a place reaches the sea-freight form with its own dial code', async () => {
  const { store } = openSandbox();
  // The calls share one store, so each starts from the contact that the one before left. No
  // country is given, yet +66 must not be taken for the default `id`.
  const choose = async (recipientPhone?: string) => {
    const geo = await convertToLCLGeo({ address: 'Jalan Melati 3', recipientPhone });
    store.dispatch(onReceiveDestination(geo));
    return store.getState().maritime.createBooking.destinationContact;
  };
  expect(await choose('+66812345678')).toMatchObject({
    contactDialCode: '66',
    contactPhone: '812345678',
  });
  // A place that tells nothing of it leaves it as it is.
  expect(await choose()).toMatchObject({ contactPhone: '812345678' });
  expect(await choose('+628112222333')).toMatchObject({
    contactDialCode: '62',
    contactPhone: '8112222333',
  });
});
