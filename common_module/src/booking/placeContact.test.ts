/*
 * Follows a stop's contact through a change of place: parts equal to what the last place brought
 * are dropped, the others are kept, and the new place's parts are laid over them. In the table
 * SHOP is what the place before had brought, and each row gives the contact held, the one given
 * and the result.
 */
import { changePlaceContact, type PlaceContact } from './placeContact';

const SHOP = { name: 'Dewi', phone: '+628155500401', detail: 'Gate 3' };
const DEPOT = { name: 'Rudi', phone: '+628155500402', detail: 'Ramp' };

test.each<[string, PlaceContact, PlaceContact, PlaceContact]>([
  ['what the place brought goes', SHOP, {}, {}],
  [
    'also once a form has written it in its own way',
    { ...SHOP, phone: '8155500401', dialCode: '62' },
    {},
    {},
  ],
  ['what was typed stays', { ...SHOP, name: 'Sari' }, {}, { name: 'Sari' }],
  [
    'a typed number keeps its dial code',
    { ...SHOP, phone: '8155500401', dialCode: '66' },
    {},
    { phone: '8155500401', dialCode: '66' },
  ],
  ['another place brings its own', SHOP, DEPOT, DEPOT],
  [
    'it leaves alone what it says nothing of',
    { detail: 'Door B' },
    { name: 'Rudi', detail: '' },
    {
      name: 'Rudi',
      detail: 'Door B',
    },
  ],
])('%s', (_, held, given, expected) => {
  // toEqual ignores keys that are undefined, which matters here: a kept phone without a dial code
  // comes back with `dialCode: undefined`.
  expect(changePlaceContact(held, SHOP, given).contact).toEqual(expected);
});

// Without its leading 0 the local number is 8155500401, the national part of the first number
// held. A missing country code rules no match out.
test('a number without its dial code is the one that a form has completed', () => {
  const local = { phone: '08155500401' };
  expect(changePlaceContact({ phone: '+628155500401' }, local, {}).contact).toEqual({});
  expect(changePlaceContact({ phone: '+628155500409' }, local, {}).contact).not.toEqual({});
});

test('a place that is handed back with a typed contact has not brought that', () => {
  // Only the name differs from SHOP, so it alone counts as typed; `brought` then holds the phone
  // and detail, which the second change removes.
  const held = { ...SHOP, name: 'Sari' };
  const { contact, brought } = changePlaceContact(held, SHOP, held);
  expect(contact).toEqual(held);
  expect(changePlaceContact(contact, brought, {}).contact).toEqual({ name: 'Sari' });
});
