/*
 * Checks which contact details a stop starts with, for a signed-in customer and for a guest, and
 * how an address loses its country. The contacts are computed from the sandbox's state without
 * rendering a form.
 */
import { readyForStepTwo } from '@sandbox/bookingForm';
import { getContacts } from './contacts';
import { formatAddressWithoutCountry } from './displayAddress';

test('the pickup and the way back start with the customer, a drop-off with nobody', async () => {
  const { getState } = await readyForStepTwo({
    market: 'TH',
    roundTrip: true,
    settings: { show_phone_number_to_driver: false },
  });
  const { name, phone } = getState().user;
  // The dial code is cut off the number because the row holds it in a field of its own.
  const own = {
    recipientName: name,
    recipientPhone: phone?.replace('+66', ''),
    contactDialCode: '66',
    matchUsername: true,
    matchPhone: true,
    matchDialCode: true,
    isHidenPhone: true,
  };
  const nobody = { recipientName: '', recipientPhone: '', matchPhone: false, isHidenPhone: false };
  expect(getContacts(getState())).toMatchObject([own, nobody, own]);
  // A new root object with the same slices must return the very same array, or components reading
  // it would render again for nothing.
  expect(getContacts({ ...getState() })).toBe(getContacts(getState()));
});

test('a guest starts with the country’s dial code', async () => {
  const { getState } = await readyForStepTwo({ market: 'VN', customer: null });
  expect(getContacts(getState())[0]).toMatchObject({ recipientPhone: '', contactDialCode: '84' });
});

// The first row keeps the country's name inside the street; the second loses the postal code that
// follows the country.
test.each([
  ['Jl. Indonesia Raya 5, Jakarta, Indonesia', 'Jl. Indonesia Raya 5, Jakarta'],
  ['Jl. Melati, Jakarta, Indonesia 10310', 'Jl. Melati, Jakarta'],
  ['Jl. Melati, Jakarta', 'Jl. Melati, Jakarta'],
])('%s without its country', (address, shown) => {
  const components = [{ long_name: 'Indonesia', short_name: 'ID', types: ['country'] }];
  expect(formatAddressWithoutCountry(components, address)).toBe(shown);
});
