/*
 * Covers the path of a phone number from typed text to a dial code and a national number, and back
 * to the international form. It also checks the country table that the splitting relies on, the
 * pause before a field is answered, and which regions accept a number.
 */
import { countryDialCode } from './countries';
import {
  createPhoneFormatter,
  debounceFormatThePhone,
  parseDialCodePhone,
  phoneUtils,
  withDialCode,
} from './phone';

test('the country table names every country in three languages', () => {
  expect(countryDialCode).toHaveLength(246);
  const unnamed = countryDialCode.filter(({ name }) => !(name.id && name.en && name.th));
  expect(unnamed).toEqual([{ code: 'AN', dial_code: '+599', name: {} }]);
  expect(countryDialCode.find(({ code }) => code === 'VN')?.name).toEqual({
    id: 'Viet Nam',
    en: 'Vietnam',
    th: 'เวียดนาม',
  });
});

// The first entry whose dial code starts the text wins, so "+1876" is split after "+1" and the 876
// stays with the number. Only a leading plus counts: "62+812" loses its plus and is read as a
// national number.
test.each([
  ['+62 0812-3456', '8123456', 'ID'],
  ['0812-3456', '8123456', undefined],
  ['62+812', '62812', undefined],
  ['+44 7700', '7700', 'GG'],
  ['+1876 555', '876555', 'CA'],
  ['+47 406', '406', 'BV'],
  ['', '', undefined],
])('splits %j', (text, phone, code) => {
  const split = parseDialCodePhone(text);
  expect([split.phone, split.dialCode?.code]).toEqual([phone, code]);
});

// A number with its own dial code keeps it, also when that is written with "00", as "006591234567"
// shows. No region is found under 1242, so the given code and number are joined as they are.
test.each([
  ['0815-123 4567', '62', '+628151234567'],
  ['8151234567', '+62', '+628151234567'],
  ['+66812345678', '62', '+66812345678'],
  // In Italy the 0 belongs to the number.
  ['06 123456', '39', '+3906123456'],
  ['112', '62', '+62112'],
  ['006591234567', '62', '+6591234567'],
  // Part of this dial code belongs to the number.
  ['5551234', '+1242', '+12425551234'],
  ['', '62', ''],
])('puts %s behind +%s', (phone, dialCode, whole) => {
  expect(withDialCode(phone, dialCode)).toBe(whole);
});

// The second text of the sender replaces the first within the 500 ms, so one call arrives, without
// the leading 0. The receiver has another callback and thus a timer of its own. A single digit is
// never answered.
test('each phone field is answered when its own typing pauses', () => {
  jest.useFakeTimers();
  const [sender, receiver] = [jest.fn(), jest.fn()];
  debounceFormatThePhone('08', sender);
  debounceFormatThePhone('0812', sender);
  debounceFormatThePhone('+6681', receiver);
  const format = createPhoneFormatter();
  const digit = jest.fn();
  format('8', digit);
  jest.advanceTimersByTime(500);
  expect(sender.mock.calls).toEqual([['812', '']]);
  expect(receiver.mock.calls).toEqual([['81', '66', expect.objectContaining({ code: 'TH' })]]);
  expect(digit).not.toHaveBeenCalled();
});

test('knows the numbers of a region', () => {
  const number = phoneUtils.parse('0812 3456 7890', 'id');
  expect([number.countryCallingCode, number.nationalNumber]).toEqual(['62', '81234567890']);
  expect(phoneUtils.isValidForRegion(number, 'ID')).toBe(true);
  expect(phoneUtils.isValidForRegion(number, 'TH')).toBe(false);
  // The dial code "+44" is found as Guernsey's, and most who have it live in Great Britain.
  expect(phoneUtils.isValidForRegion(phoneUtils.parse('07400 123456', 'GG'), 'GG')).toBe(true);
  // "+47" is found as an uninhabited island's, and is Norway's.
  expect(phoneUtils.isValidForRegion(phoneUtils.parse('+47 406 12 345'), 'BV')).toBe(true);
  // A national number cannot be read without a region.
  expect(() => phoneUtils.parse('0812 3456 7890')).toThrow();
  expect([phoneUtils.getCallingCode('vn'), phoneUtils.getRegion(62)]).toEqual(['84', 'ID']);
  expect(() => phoneUtils.getRegion(0)).toThrow();
});
