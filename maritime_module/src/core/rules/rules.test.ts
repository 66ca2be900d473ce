/*
 * Checks the pure rules for files, amounts, days and contacts with inputs at their limits. Each
 * expectation calls a rule directly, so no store or screen is needed and the order of the tests
 * doesn't matter.
 */
import { getDayFromTimeAddress } from './days';
import { validateFileFromImagePicker, validateFileProof } from './files';
import {
  formatMetricsWithCommas,
  nonZeroNumberWithText,
  roundTextToNumberTwoDigit,
} from './numbers';
import { emailRex, hasBPAccount, validatePhoneAndName } from './texts';

test('a file is judged by its type first, then by its rounded size', () => {
  // One byte short of 5 MiB: the exact size is below the mark, and only rounding makes it too
  // large.
  const almost = 5 * 1024 * 1024 - 1;
  expect(validateFileProof({ type: 'application/pdf', size: 1000 })).toBe(true);
  expect(validateFileProof({ type: 'text/plain', size: almost })).toMatchObject({ type: 'size' });
  // The type is compared with its capitals here, so this file fails before its size counts. The
  // image picker's rule below accepts the same type and size.
  expect(validateFileProof({ type: 'image/PNG', size: almost })).toMatchObject({ type: 'type' });
  expect(validateFileFromImagePicker({ type: 'image/PNG', fileSize: almost })).toMatchObject({
    file: { name: 'screen_shoot.jpg', size: almost },
  });
});

test('amounts and durations', () => {
  expect(formatMetricsWithCommas('1234567.12345')).toBe('1,234,567.12345');
  const typed = ['1.', '1..', '-1', '0', 'x', '0.5'].map((text) =>
    nonZeroNumberWithText(text, true),
  );
  // "1." may still become a number and is kept, undefined refuses the key, and an empty string
  // clears the field.
  expect(typed).toEqual(['1.', undefined, undefined, '', '', '0.5']);
  // 1.005 * 100 is slightly below 100.5 in floating point. Cutting it to 15 digits first restores
  // 100.5, which rounds to 101 and gives 1.01.
  expect(['1.005', 'x'].map(roundTextToNumberTwoDigit)).toEqual(['1.01', 0]);
  // One second more than a day already counts as day 2.
  expect(['86401', 0, '1.5'].map((time) => getDayFromTimeAddress(time))).toEqual([2, '', '']);
});

test('contacts', () => {
  expect(['Sari.W@example.com', 'a..b@example.com'].map(emailRex)).toEqual([true, false]);
  const contact = { contactName: ' ', contactPhone: '81234567890', contactDialCode: '62' };
  expect(validatePhoneAndName(contact)).toMatchObject({ isPhoneError: false, isNameError: true });
  expect(validatePhoneAndName({ contactPhone: 'none' }).isPhoneError).toBe(true);
});

// An entry whose company is null still counts, while a company id of 0 doesn't. The last row fails
// for want of a user id.
test.each([
  [{ id: 1, employs: { values: [{ company: { id: '0' } }, { company: { id: 4 } }] } }, true],
  [{ id: 1, employs: [{ company: null }] }, true],
  [{ id: 1, employs: [{ company: { id: 0 } }] }, false],
  [{ id: 1, employs: null }, false],
  [{ employs: [{ company: { id: 4 } }] }, false],
])('%j works for a company: %p', (user, expected) => {
  expect(hasBPAccount(user as never)).toBe(expected);
});
