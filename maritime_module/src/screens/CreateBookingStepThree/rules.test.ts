/*
 * Checks four independent rules with tables of cases: how a long service name breaks into lines,
 * which contact fields are in error, how a dial code is found, and which reimbursements are
 * listed. Each calls a plain function or selector, with no rendering and no shared state.
 */
import { initialForm } from '@maritime/state/createBooking/initialForm';
import { selectReimbursementRows } from '@maritime/state/createBooking/prices';
import type { MaritimeState } from '@maritime/state/hooks';
import { breakServiceName } from '@maritime/ui/amounts';
import { findErrors } from './contacts/contactForm';
import { phoneFieldsOf } from './contacts/phoneBook';

/**
 * `withSpaceAt(15)` is 15 letters, a space and 25 letters, 41 characters in all.
 */
const withSpaceAt = (at: number, length = 41) => `${'a'.repeat(at)} `.padEnd(length, 'b');

// A space at 10 or 15 becomes the break and drops out: 15 + 25 is one less than 41. With the space
// at 9 or 19 the first line has 18 characters and the sum stays 41. A name of 39 isn't broken.
test.each([
  [withSpaceAt(15), [15, 25]],
  [withSpaceAt(10), [10, 30]],
  [withSpaceAt(9), [18, 23]],
  [withSpaceAt(19), [18, 23]],
  [withSpaceAt(15, 39), [39]],
])('"%s" stands in lines of %j', (name, lengths) => {
  const lines = breakServiceName(name).split('\n');
  expect(lines.map(({ length }) => length)).toEqual(lengths);
});

// The limit lies between 17 and 18 digits. An empty pickup contact is an error only from a door.
test.each([
  [17, false, []],
  [18, false, ['desData.contactPhone']],
  [17, true, ['pickData.contactName', 'pickData.contactDialCode', 'pickData.contactPhone']],
])('a number of %i digits and no pickup contact, from a door: %s', (digits, isD2D, errors) => {
  const desData = {
    contactName: 'Andi',
    contactDialCode: '+62',
    contactPhone: '8'.repeat(digits),
    locationDetail: '',
  };
  expect(findErrors({ pickData: initialForm.pickupContact, desData }, isD2D)).toEqual(errors);
});

// A given code just loses its plus sign. Without one, the code is what precedes the local number
// in the whole number.
test.each([
  [{ phoneNumber: '8155500042', dialCode: '+62' }, undefined, '62'],
  [{ phoneNumber: '815550042', dialCode: '' }, '+66815550042', '66'],
])('for the parts %j of the number %s the code is %s', (parts, whole, contactDialCode) => {
  const { phoneNumber: contactPhone } = parts;
  expect(phoneFieldsOf(parts, whole)).toEqual({ contactPhone, contactDialCode });
});

// Of three entries only the second Tolls passes: the first isn't confirmed, and Ferry isn't among
// the booking's custom reimbursements. Gate has no fee entry and gives no row.
test.each([
  ['edit', true, [{ name: 'Tolls', fees: 20_000 }]],
  ['edit', false, []],
  ['duplicate', true, []],
])('reimbursements in the flow %s, confirmed: %s', (flow, isReimbursementConfirmed, rows) => {
  const reimbursements = [
    { reimbursement_name: 'Tolls', fees: 9000, isConfirmed: false },
    { reimbursement_name: 'Tolls', fees: 20_000, isConfirmed: true },
    { reimbursement_name: 'Ferry', fees: 5000, isConfirmed: true },
  ];
  const custom_reimbursements = [{ reimbursement_name: 'Tolls' }, { reimbursement_name: 'Gate' }];
  // The cast allows a partial state; a selector that reads another slice would find undefined
  // here.
  const state = {
    createBooking: { flow, serviceType: 'D2D', custom_reimbursements },
    bookingDetail: { ftlRelation: { isReimbursementConfirmed, reimbursements } },
  } as MaritimeState;
  expect(selectReimbursementRows(state)).toEqual(rows);
});
